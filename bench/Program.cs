namespace Vorlan.Bench;

/// <summary>Measures what must stay fast. Each figure is a ratio or a count, so that it holds on any machine.</summary>
public static class Program
{
    public static int Main(string[] args)
    {
        var table = new Table();
        FrameBench.run(table);
        return table.isWithinLimits ? 0 : 1;
    }
}
