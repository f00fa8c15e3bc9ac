namespace Vorlan.Bench;

/// <summary>The figures, each with the most it may be.</summary>
public sealed class Table
{
    public bool isWithinLimits { get; private set; } = true;

    /// <summary>Notes that another table had a figure beyond its limit.</summary>
    public void fail() => isWithinLimits = false;

    public void add(string what, double figure, double limit)
    {
        bool isFine = figure <= limit;
        isWithinLimits &= isFine;
        Console.WriteLine($"{what,-70}{figure,10:0.##}   at most {limit:0.##}{(isFine ? "" : "   TOO MUCH")}");
    }
}
