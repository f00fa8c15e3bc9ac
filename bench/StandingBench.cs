/*
 * Measures by turns, for two seconds each over three rounds, a window that only reads input and
 * waits, and a game loop that runs whole frames. The lowest share of each counts, since a
 * disturbance can only raise a round. Their difference goes to the table and may be at most 3
 * points.
 */
using System.Diagnostics;
using static SDL.SDL3;

namespace Vorlan.Bench;

/// <summary>What a player who stands still costs, beyond the same library's window that shows nothing.</summary>
public static class StandingBench
{
    private const int rounds = 3;
    private const double mostPercent = 3;
    private static readonly TimeSpan roundTime = TimeSpan.FromSeconds(2);

    public static void run(Table table, GameRun game)
    {
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "dummy");
        using var window = new SdlWindow("", Host.windowWidth, Host.windowHeight);
        var loop = new GameLoop(window, game.main);
        var (standing, nothing) = (double.MaxValue, double.MaxValue);
        for (int round = 0; round < rounds; round++)
        {
            nothing = Math.Min(nothing, measure(() =>
            {
                window.readInput();
                SdlWindow.wait(GameLoop.frameTime);
            }));
            standing = Math.Min(standing, measure(() =>
            {
                loop.runFrame();
                loop.waitForNextFrame();
            }));
        }
        // runFrame left Host.renderer on a picture of this loop, whose window is disposed on
        // return.
        Host.renderer = game.picture;
        table.add($"standing still: {standing:0.0} % of a core, an empty window {nothing:0.0} %", standing - nothing, mostPercent);
    }

    /// <summary>The share of a core in percent.</summary>
    private static double measure(Action frame)
    {
        // Work done divided by time passed: 60 ms of work in 2000 ms gives 3 %.
        double before = OwnTime.workedMs;
        long start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start) < roundTime) frame();
        return (OwnTime.workedMs - before) / Stopwatch.GetElapsedTime(start).TotalMilliseconds * 100;
    }
}
