using System.Drawing;
using System.Runtime.InteropServices;
using System.Text;
using Entry = Vorlan.Main;

namespace Vorlan;

/// <summary>Opens the window and runs the loop that calls the entry class.</summary>
public static class Program
{
    public const int ticksPerSecond = 30;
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
        // Without a console Windows would write the log in its old code page.
        Console.OutputEncoding = Encoding.UTF8;
        StartOptions options;
        try
        {
            options = StartOptions.parse(args, Host.windowWidth, Host.windowHeight);
            if (options.servers != null) ServerSelectScreen.useListForThisRun(options.servers);
        }
        catch (FormatException failure)
        {
            refuse(failure.Message + Environment.NewLine + StartOptions.usage);
            return wrongUsage;
        }
        if (options.dataFolder != null) LocalStore.keepBelow(options.dataFolder);

        SdlWindow window;
        try
        {
            window = new SdlWindow("Vorlan", options.width, options.height);
        }
        catch (InvalidOperationException failure)
        {
            refuse($"""
                The window can't be opened: {failure.Message}
                The client needs a display. On a machine without one, start it in a virtual screen (xvfb-run), or set
                SDL_VIDEODRIVER=dummy to run it unseen.
                """);
            return 1;
        }
        using (window)
        {
            showSplash(window, options);
            window.showIcon();
            connect(window, options);
            using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, endInGoodOrder);
            using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, endInGoodOrder);
            run(window);
        }
        // The sounds are decoded with the library.
        AudioPlayer.loader?.Join();
        SdlWindow.endLibrary();
        return exitCode;
    }

    /// <summary>Says why the client doesn't start. On Windows it has no console.</summary>
    private static void refuse(string reason)
    {
        Console.Error.WriteLine(reason);
        if (OperatingSystem.IsWindows()) SdlWindow.showError("Vorlan", reason);
    }

    private static void connect(SdlWindow window, StartOptions options)
    {
        Host.windowWidth = options.width;
        Host.windowHeight = options.height;
        Host.renderer = window.picture;
        if (DesktopKeyStore.open() is { } store) PasswordVault.useStore(store);
        Host.createAudioSource = SdlAudioSource.create;
        // Nobody waits for them: they would more than double the start.
        started += AudioPlayer.startLoading;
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

    private static void run(SdlWindow window)
    {
        var entry = new Entry();
        entry.onStart();
        var loop = new GameLoop(window, entry);
        SdlWindow.held = loop.runHeldFrame;
        // The entry class lets its first ticks pass. Nobody needs to wait for them.
        while (isRunning && !entry.setupDone) entry.onFixedStep();
        while (isRunning)
        {
            if (isClosingAsked) Entry.exit();
            loop.runFrame();
            started?.Invoke();
            started = null;
            loop.waitForNextFrame();
        }
    }

    /// <summary>The white with which the logo screen begins. The client is loaded while it stands.</summary>
    private static void showSplash(SdlWindow window, StartOptions options)
    {
        window.picture.fill(new Rectangle(0, 0, options.width, options.height), new Color(1, 1, 1));
        window.showPicture();
        shown?.Invoke();
    }

    /// <summary>Runs on a thread of its own, so it only leaves word for the loop.</summary>
    private static void endInGoodOrder(PosixSignalContext signal)
    {
        signal.Cancel = true;
        isClosingAsked = true;
    }
}
