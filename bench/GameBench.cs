/*
 * Runs the client in a child process for each window size and checks what an idle tick and an idle
 * frame allocate. run starts the children one after another with the arguments that lead to
 * runMeasured, and learns only the exit code: 0 within limits, 1 otherwise. runMeasured sets the
 * window size before measure creates the GameRun, whose renderer takes its size from Host.
 */
using System.Diagnostics;
using System.Globalization;

namespace Vorlan.Bench;

/// <summary>The whole client on a map of the practice server: a quiet tick and a quiet frame leave no garbage.</summary>
public static class GameBench
{
    private const int warmUpTicks = 500;
    private const int measuredTicks = 500;

    public const string map = "--map";

    private static readonly string[] sizes = ["1024x600", "1920x1080", "3840x2160"];

    /// <summary>Each size has a process of its own, since a client keeps the size with which it began.</summary>
    public static void run(Table table)
    {
        foreach (string size in sizes)
        {
            Console.WriteLine();
            Console.WriteLine($"Window of {size}, without a graphics card; what it takes to bring the picture to the screen comes on top");
            using var process = Process.Start(Environment.ProcessPath!, [map, size]);
            process.WaitForExit();
            if (process.ExitCode != 0) table.fail();
        }
        Console.WriteLine();
    }

    public static int runMeasured(string size)
    {
        DebugLog.output = (_, _) => { };
        string[] sides = size.Split('x');
        (Host.windowWidth, Host.windowHeight) = (int.Parse(sides[0], CultureInfo.InvariantCulture), int.Parse(sides[1], CultureInfo.InvariantCulture));
        var table = new Table();
        measure(table);
        return table.isWithinLimits ? 0 : 1;
    }

    private static void measure(Table table)
    {
        using var game = new GameRun();
        var main = game.main;
        game.download();
        LocalStore.saveString("acc", "practice");
        LocalStore.saveString("pass", "practice");
        GameView.serverSelectScreen.buildButtons();
        game.play();

        var tickBytes = new List<long>();
        var frameBytes = new List<long>();
        // Negative ticks are the warm-up: they go through the same steps but leave no figures.
        for (int tick = -warmUpTicks; tick < measuredTicks; tick++)
        {
            long atStart = GC.GetAllocatedBytesForCurrentThread();
            main.onEvent(repaint: false);
            long before = GC.GetAllocatedBytesForCurrentThread();
            main.onFixedStep();
            long between = GC.GetAllocatedBytesForCurrentThread();
            main.onEvent(repaint: true);
            long after = GC.GetAllocatedBytesForCurrentThread();
            game.picture.finish();
            Thread.Sleep(1);
            if (tick < 0) continue;
            tickBytes.Add(between - before);
            // Both onEvent calls together, without the tick between them: counters of 100, 140,
            // 150 and 210 give 10 bytes for the tick and 60 + 40 = 100 for the frame.
            frameBytes.Add(after - between + before - atStart);
        }
        // These get the same running client, so they come after the quiet figures are gathered.
        StandingBench.run(table, game);
        BusyMap.run(table, game);
        if (Host.windowWidth == 1024) CrowdBench.run(table, game);

        // Somebody speaks or a leaf falls now and then, so the usual tick counts, not the busiest.
        table.add($"quiet tick on map {MapTiles.mapId}: bytes allocated", median(tickBytes), 0);
        table.add($"quiet frame on map {MapTiles.mapId}: bytes allocated", median(frameBytes), 0);
    }

    /// <summary>
    /// Sorts the caller's list in place. Of 500 figures it takes the 251st; an empty list would
    /// throw.
    /// </summary>
    private static long median(List<long> numbers)
    {
        numbers.Sort();
        return numbers[numbers.Count / 2];
    }
}
