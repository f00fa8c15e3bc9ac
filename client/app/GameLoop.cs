using System.Diagnostics;
using System.Drawing;
using Entry = Vorlan.Main;

namespace Vorlan;

/// <summary>Calls the entry class for one frame after another.</summary>
public sealed class GameLoop(SdlWindow window, Entry entry)
{
    /// <summary>After a stall this many ticks are made up for in a frame; the rest is dropped.</summary>
    private const int maxCatchUpTicks = 5;
    private const double tickMs = 1000.0 / Program.ticksPerSecond;
    public static readonly TimeSpan frameTime = TimeSpan.FromSeconds(1.0 / 60);
    private static readonly TimeSpan unseenTime = TimeSpan.FromMilliseconds(tickMs);

    private readonly Unseen unseen = new();
    private long lastFrame = Stopwatch.GetTimestamp();
    private double dueMs;

    /// <summary>Input first, then the ticks that are due, then the paint, so that a frame shows what was just done.</summary>
    public void runFrame()
    {
        countTime();
        window.takeText(placeOf(TextField.activeField));
        window.readInput();
        entry.onEvent(repaint: false);
        Host.endFrame();
        tickAndPaint();
    }

    /// <summary>While the player moves the window or changes its size.</summary>
    public void runHeldFrame()
    {
        countTime();
        window.picture.forget();
        tickAndPaint();
    }

    private void countTime()
    {
        dueMs += Stopwatch.GetElapsedTime(lastFrame).TotalMilliseconds * Program.timeScale;
        lastFrame = Stopwatch.GetTimestamp();
    }

    private void tickAndPaint()
    {
        for (int ticks = 0; dueMs >= tickMs && ticks < maxCatchUpTicks; ticks++)
        {
            entry.onFixedStep();
            dueMs -= tickMs;
        }
        if (dueMs >= tickMs) dueMs = 0;
        Motion.tickShare = dueMs / tickMs;

        bool isSeen = window.isSeen;
        Host.renderer = isSeen ? window.picture : unseen;
        entry.onEvent(repaint: true);
        if (isSeen) window.showPicture();
    }

    public void waitForNextFrame() => SdlWindow.wait((window.isSeen ? frameTime : unseenTime) - Stopwatch.GetElapsedTime(lastFrame));

    private static Rectangle? placeOf(TextField? field) => field == null
        ? null
        : new Rectangle(field.x * Graphics.zoom, field.y * Graphics.zoom, field.width * Graphics.zoom, field.height * Graphics.zoom);
}
