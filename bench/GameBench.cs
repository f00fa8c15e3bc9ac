using System.Diagnostics;
using System.Globalization;
using Vorlan.Practice;

namespace Vorlan.Bench;

/// <summary>The whole client on a map of the practice server: a quiet tick and a quiet frame leave no garbage.</summary>
public static class GameBench
{
    private const int warmUpTicks = 500;
    private const int measuredTicks = 500;
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(60);

    public const string map = "--map";

    /// <summary>Runs in a process of its own: a client keeps its size.</summary>
    public static int runMeasured(string size)
    {
        DebugLog.output = (_, _) => { };
        string[] sides = size.Split('x');
        (Host.windowWidth, Host.windowHeight) = (int.Parse(sides[0], CultureInfo.InvariantCulture), int.Parse(sides[1], CultureInfo.InvariantCulture));
        var table = new Table();
        run(table);
        return table.isWithinLimits ? 0 : 1;
    }

    public static void run(Table table)
    {
        string folder = Directory.CreateTempSubdirectory("vorlan-bench").FullName;
        LocalStore.folder = folder;
        using var server = new PracticeServer(new PracticeOptions());
        ServerSelectScreen.useListForThisRun(server.ServerList(Language.English));
        using var renderer = SdlRenderer.offscreen(Host.windowWidth, Host.windowHeight);
        Host.renderer = renderer;
        var main = new Main();
        main.onStart();
        LocalStore.saveString("acc", "practice");
        LocalStore.saveString("pass", "practice");

        runUntil(main, () => ServerSelectScreen.downloadButton != null);
        ServerSelectScreen.downloadButton!.performAction();
        runUntil(main, () => ServerSelectScreen.dataReady && GameView.currentDialog == null);
        GameView.serverSelectScreen.buttons[0].performAction();
        runUntil(main, () => GameView.currentScreen is GameScreen && !Char.isLoadingMap);

        var tickBytes = new List<long>();
        var frameBytes = new List<long>();
        for (int tick = -warmUpTicks; tick < measuredTicks; tick++)
        {
            long atStart = GC.GetAllocatedBytesForCurrentThread();
            main.onEvent(repaint: false);
            long before = GC.GetAllocatedBytesForCurrentThread();
            main.onFixedStep();
            long between = GC.GetAllocatedBytesForCurrentThread();
            main.onEvent(repaint: true);
            long after = GC.GetAllocatedBytesForCurrentThread();
            renderer.finish();
            Thread.Sleep(1);
            if (tick < 0) continue;
            tickBytes.Add(between - before);
            frameBytes.Add(after - between + before - atStart);
        }
        BusyMap.run(table, main, renderer);
        GameSession.getInstance().close();
        NetSession.getInstance().close();
        Directory.Delete(folder, recursive: true);

        // Somebody speaks or a leaf falls now and then, so the usual tick counts, not the busiest.
        table.add($"quiet tick on map {MapTiles.mapId}: bytes allocated", median(tickBytes), 0);
        table.add($"quiet frame on map {MapTiles.mapId}: bytes allocated", median(frameBytes), 0);
    }

    private static long median(List<long> numbers)
    {
        numbers.Sort();
        return numbers[numbers.Count / 2];
    }

    private static void runUntil(Main main, Func<bool> isSo)
    {
        long start = Stopwatch.GetTimestamp();
        while (!isSo())
        {
            if (Stopwatch.GetElapsedTime(start) > patience) throw new TimeoutException($"The client stays on {GameView.currentScreen}");
            main.onEvent(repaint: false);
            main.onFixedStep();
            main.onEvent(repaint: true);
            Thread.Sleep(1);
        }
    }
}
