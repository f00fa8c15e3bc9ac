namespace Vorlan.Bench;

/// <summary>Measures what must stay fast. Each figure is a ratio or a count, so that it holds on any machine.</summary>
public static class Program
{
    public static int Main(string[] args)
    {
        if (args is [StartBench.emptyWindow or StartBench.splash or StartBench.client]) return StartBench.runMeasured(args[0]);
        if (args is [LoginBench.login]) return LoginBench.runMeasured();
        if (args is [GameBench.map, var size]) return GameBench.runMeasured(size);
        DebugLog.output = (_, _) => { };
        var table = new Table();
        StartBench.run(table);
        LoginBench.run(table);
        FrameBench.run(table);
        TextBench.run(table);
        GameBench.run(table);
        NetBench.run(table);
        return table.isWithinLimits ? 0 : 1;
    }
}
