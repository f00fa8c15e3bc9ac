namespace Vorlan.Bench;

/// <summary>The figures, each with the most it may be.</summary>
public sealed class Table
{
    public bool isWithinLimits { get; private set; } = true;

    public void add(string what, double figure, double limit)
    {
        bool isFine = figure <= limit;
        isWithinLimits &= isFine;
        Console.WriteLine($"{what,-70}{figure,10:0.##}   at most {limit:0.##}{(isFine ? "" : "   TOO MUCH")}");
    }
}
