namespace Vorlan.Bench;

/// <summary>
/// One tick and one paint of a map that grows ever fuller. Both should make no garbage, and cost in step with the numbers;
/// only the check for covered names, every 20 ticks, compares everybody with everybody.
/// </summary>
public static class CrowdBench
{
    private const int rounds = 400;

    public static void run(Table table, GameRun game)
    {
        Console.WriteLine("characters  monsters   tick us  bytes   paint us  bytes");
        foreach (int count in new[] { 10, 100, 1000 })
        {
            BusyMap.crowd(count, count / 2);
            measure(game.main.onFixedStep);
            measure(paint);
            var (tickTime, tickBytes) = measure(game.main.onFixedStep);
            var (paintTime, paintBytes) = measure(paint);
            Console.WriteLine($"{count,10}{count / 2,10}{tickTime,10:F1}{tickBytes,7}{paintTime,11:F1}{paintBytes,7}");
        }
        FrameBench.compare(table, "1,000 characters", game.picture, () => game.main.onEvent(repaint: true), 1.5);

        void paint()
        {
            game.picture.forget();
            game.main.onEvent(repaint: true);
            game.picture.finish();
        }
    }

    /// <summary>Mean time of a round in microseconds, and the bytes that the last round allocated.</summary>
    private static (double microseconds, long bytes) measure(Action step)
    {
        double ms = 0;
        long bytes = 0;
        for (int i = 0; i < rounds; i++)
        {
            var time = new OwnTime();
            long before = GC.GetAllocatedBytesForCurrentThread();
            step();
            bytes = GC.GetAllocatedBytesForCurrentThread() - before;
            ms += time.elapsedMs;
        }
        return (ms * 1000 / rounds, bytes);
    }
}
