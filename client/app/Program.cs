using System.Diagnostics;
using System.Drawing;
using System.Runtime.InteropServices;
using Entry = Vorlan.Main;

namespace Vorlan;

/// <summary>Opens the window and runs the loop that calls the entry class.</summary>
public static class Program
{
    public const int ticksPerSecond = 30;
    /// <summary>After a stall this many ticks are made up for in a frame; the rest is dropped.</summary>
    public const int maxCatchUpTicks = 5;
    private const int framesPerSecond = 60;
    private const double tickMs = 1000.0 / ticksPerSecond;
    private const int wrongUsage = 2;

    /// <summary>How fast the game's time runs: the add-on sets it from 1 to 3.</summary>
    public static double timeScale = 1;

    /// <summary>Called once, when the window shows its first picture, and once when the client has drawn one of its own.</summary>
    public static Action? shown;
    public static Action? started;

    private static bool isRunning = true;
    private static volatile bool isClosingAsked;
    private static int exitCode;

    public static int Main(string[] args)
    {
        StartOptions options;
        try
        {
            options = StartOptions.parse(args, Host.windowWidth, Host.windowHeight);
            if (options.servers != null) ServerSelectScreen.useListForThisRun(options.servers);
        }
        catch (FormatException failure)
        {
            Console.Error.WriteLine(failure.Message);
            Console.Error.WriteLine(StartOptions.usage);
            return wrongUsage;
        }
        if (options.dataFolder != null) LocalStore.folder = options.dataFolder;

        SdlWindow window;
        try
        {
            window = new SdlWindow("Vorlan", options.width, options.height);
        }
        catch (InvalidOperationException failure)
        {
            Console.Error.WriteLine($"""
                The window can't be opened: {failure.Message}
                The client needs a display. On a machine without one, start it in a virtual screen (xvfb-run), or set
                SDL_VIDEODRIVER=dummy to run it unseen.
                """);
            return 1;
        }
        using (window)
        {
            showSplash(window, options);
            connect(window, options);
            using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, endInGoodOrder);
            using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, endInGoodOrder);
            run(window);
        }
        SdlWindow.endLibrary();
        return exitCode;
    }

    private static void connect(SdlWindow window, StartOptions options)
    {
        Host.windowWidth = options.width;
        Host.windowHeight = options.height;
        Host.renderer = window.renderer;
        if (DesktopKeyStore.open() is { } store) PasswordVault.useStore(store);
        Host.createAudioSource = SdlAudioSource.create;
        Host.openLink = SdlWindow.openLink;
        Host.readClipboard = SdlWindow.readClipboard;
        Host.quit = code =>
        {
            exitCode = code;
            isRunning = false;
        };
        Host.showError = text => SdlWindow.showError("Vorlan", text);
        window.closing = Entry.exit;
    }

    /// <summary>Input first, then the ticks that are due, then the paint, so that a frame shows what was just done.</summary>
    private static void run(SdlWindow window)
    {
        var entry = new Entry();
        entry.onStart();
        long lastFrame = Stopwatch.GetTimestamp();
        // The entry class lets its first ticks pass. Nobody needs to wait for them.
        while (isRunning && !entry.setupDone) entry.onFixedStep();
        var frameTime = TimeSpan.FromSeconds(1.0 / framesPerSecond);
        var unseenTime = TimeSpan.FromMilliseconds(tickMs);
        var unseen = new Unseen();
        double dueMs = 0;
        while (isRunning)
        {
            dueMs += Stopwatch.GetElapsedTime(lastFrame).TotalMilliseconds * timeScale;
            lastFrame = Stopwatch.GetTimestamp();

            if (isClosingAsked) Entry.exit();
            window.takeText(placeOf(TextField.activeField));
            window.readInput();
            entry.onEvent(repaint: false);
            Host.endFrame();

            for (int ticks = 0; dueMs >= tickMs && ticks < maxCatchUpTicks; ticks++)
            {
                entry.onFixedStep();
                dueMs -= tickMs;
            }
            if (dueMs >= tickMs) dueMs = 0;
            Motion.tickShare = dueMs / tickMs;

            bool isSeen = window.isSeen;
            Host.renderer = isSeen ? window.renderer : unseen;
            if (isSeen) window.beginPicture();
            entry.onEvent(repaint: true);
            if (isSeen) window.showPicture();
            if (entry.setupDone && started != null)
            {
                started();
                started = null;
            }
            SdlWindow.wait((isSeen ? frameTime : unseenTime) - Stopwatch.GetElapsedTime(lastFrame));
        }
    }

    /// <summary>The white with which the logo screen begins. The client is loaded while it stands.</summary>
    private static void showSplash(SdlWindow window, StartOptions options)
    {
        window.beginPicture();
        window.renderer.fill(new Rectangle(0, 0, options.width, options.height), new Color(1, 1, 1));
        window.showPicture();
        shown?.Invoke();
    }

    private static Rectangle? placeOf(TextField? field) => field == null
        ? null
        : new Rectangle(field.x * Graphics.zoom, field.y * Graphics.zoom, field.width * Graphics.zoom, field.height * Graphics.zoom);

    /// <summary>Runs on a thread of its own, so it only leaves word for the loop.</summary>
    private static void endInGoodOrder(PosixSignalContext signal)
    {
        signal.Cancel = true;
        isClosingAsked = true;
    }
}
