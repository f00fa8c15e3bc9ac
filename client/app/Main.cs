using System.Globalization;

namespace Vorlan;

/// <summary>
/// The one class that the window's loop calls: at the start, on every tick, on every frame and at the end. It keeps
/// the switches of the platform and hands each call to the client's parts in a fixed order.
/// </summary>
public class Main
{
    public const sbyte PC_VERSION = 4;
    public const sbyte IP_APPSTORE = 5;
    public const sbyte WINDOWSPHONE = 6;
    public const sbyte IP_JB = 3;
    private const int ignoredTicks = 9;
    private const int animationSteps = 9;
    private const string deviceRecord = "deviceId";

    public static Main? main;
    public static Graphics g = null!;
    public static AppShell midlet = null!;
    /// <summary>The folder of the application's resources.</summary>
    public const string res = "res";
    public static string mainThreadName = "";
    public static bool started;
    /// <summary>Always on once the game runs. What asks for the opposite is for phones.</summary>
    public static bool isPC;
    public static bool isWindowsPhone;
    public static bool isIPhone;
    public static bool IphoneVersionApp;
    public static string IMEI = "";
    public static int numberQuit = 1;
    public static int typeClient = PC_VERSION;
    /// <summary>Counts the ticks from 0 to 8 and again: paints choose animation frames by it.</summary>
    public static int f;
    public static bool isResume;
    public static bool isQuitApp;

    public long fixedTickCount;
    public bool setupDone;
    private bool hasQuit;

    /// <summary>Whether the calling thread is the one that ticks and paints.</summary>
    public static bool isMainThread() => (Thread.CurrentThread.Name ?? "") == mainThreadName;

    public void onStart()
    {
        if (started) return;
        if (Thread.CurrentThread.Name != "Main") Thread.CurrentThread.Name = "Main";
        mainThreadName = "Main";
        isPC = !OperatingSystem.IsAndroid() && !OperatingSystem.IsIOS();
        started = true;
    }

    /// <summary>One tick of the game.</summary>
    public void onFixedStep()
    {
        guard("LocalStore: ", LocalStore.update);
        if (++fixedTickCount <= ignoredTicks) return;
        main ??= this;
        if (!isSetUp()) return;
        guard("NativeKeyboard: ", NativeKeyboard.update);
        guard("GameView: ", updateCanvas);
        guard("Controller: ", Controller.update);
        guard("Image: ", Image.update);
        guard("ImageTransform: ", ImageTransform.update);
        guard("AudioPlayer: ", AudioPlayer.update);
        guard("HttpTextFetcher: ", HttpTextFetcher.update);
        f = (f + 1) % animationSteps;
    }

    /// <summary>Runs the set-up once. When it fails the client can't go on: it says why and ends.</summary>
    private bool isSetUp()
    {
        if (setupDone || hasQuit) return setupDone;
        try
        {
            setsizeChange();
        }
        catch (Exception failure)
        {
            hasQuit = true;
            DebugLog.failure("The client can't start: ", failure);
            Host.showError("The client can't start: " + failure.Message);
            Host.quit(1);
        }
        return setupDone;
    }

    private static readonly Action updateCanvas = () => AppShell.canvas.update();
    private static readonly Action readInput = () => main!.handleInput();
    private static readonly Action dispatchMessages = () => GameSession.getInstance().update();
    private static readonly Action dispatchSecondMessages = () => NetSession.getInstance().update();
    private static readonly Action paintCanvas = () => AppShell.canvas.paint(g);

    /// <summary>
    /// Each frame has two events: one with its input before the ticks, and one for the paint after them. Both hand out
    /// the messages that arrived.
    /// </summary>
    public void onEvent(bool repaint)
    {
        if (!setupDone) return;
        if (!repaint) guard("Input: ", readInput);
        guard("GameSession: ", dispatchMessages);
        guard("NetSession: ", dispatchSecondMessages);
        if (!repaint) return;
        guard("Paint: ", paintCanvas);
        g.reset();
    }

    public void onPause(bool paused)
    {
        isResume = !paused;
        if (paused && GameView.isWaiting()) isQuitApp = true;
        closeKeyBoard();
        if (isQuitApp) exit();
    }

    public void onQuit()
    {
        if (hasQuit) return;
        hasQuit = true;
        DebugLog.warning("APP QUIT");
        guard("GameSession: ", GameSession.getInstance().close);
        guard("NetSession: ", NetSession.getInstance().close);
        if (isPC) Host.quit(0);
    }

    /// <summary>The one-time set-up: everything that needs the window's size, in the order in which it builds on itself.</summary>
    public static void setsizeChange()
    {
        if (main!.setupDone) return;
        guard("Unfinished records: ", LocalStore.clearUnfinished);
        ScreenScale.initScreenSize();
        IMEI = isPC ? loadDeviceId() : "";
        isPC = true;
        typeClient = IphoneVersionApp ? IP_APPSTORE : PC_VERSION;
        g = new Graphics();
        midlet = new AppShell();
        MapTiles.loadImages();
        UiPainter.loadImages();
        PopUp.loadImages();
        GameScreen.loadImages();
        PlayerInfoTicker.getInstance().init();
        GamePanel.loadImages();
        CommandMenu.loadImages();
        SoundManager.getInstance().loadSounds(MapTiles.mapId);
        main.setupDone = true;
    }

    /// <summary>Hands the frame's input to the canvas, in logical coordinates and game keys.</summary>
    public void handleInput()
    {
        if (Host.focusLost) GameView.releaseAll();
        int x = (int)(Host.pointerX / Graphics.zoom);
        int y = Graphics.verticalShift + (int)(Host.pointerY / Graphics.zoom);
        if (Host.pointerPressed) GameView.onPointerPressed(x, y);
        if (Host.pointerHeld) GameView.onPointerDragged(x, y);
        if (Host.pointerReleased) GameView.onPointerReleased(x, y);

        bool isControlHeld = Host.controlHeld;
        foreach (var key in Host.keyEvents)
        {
            if (key.text != null)
            {
                GameView.onTextInput(key.text);
                continue;
            }
            // Control may be up again since the key went down.
            Host.controlHeld = key.control;
            if (key.pressed && GameView.takeForText(key)) continue;
            int code = codeOf(key);
            if (code == 0) continue;
            if (key.pressed) GameView.onKeyPressed(code);
            else GameView.onKeyReleased(code);
        }
        Host.controlHeld = isControlHeld;

        if (!isPC) return;
        GameView.onMouseWheel((int)(Host.wheelDelta * 10));
        GameView.onMouseMoved((int)Host.pointerX / Graphics.zoom, (int)Host.pointerY / Graphics.zoom);
    }

    private static int codeOf(in KeyEvent key) => (key.pressed && key.shift, key.key) switch
    {
        (true, '-') => '_',
        (true, '2') => '@',
        _ => KeyCodeMap.getKey(key.key),
    };

    public static void closeKeyBoard()
    {
        if (!OnScreenKeyboard.visible || TextField.sharedKeyboard == null) return;
        TextField.sharedKeyboard.active = false;
        TextField.sharedKeyboard = null;
    }

    /// <summary>Ends the client in good order.</summary>
    public static void exit()
    {
        if (!isPC) return;
        if (main != null) main.onQuit();
        else Host.quit(0);
    }

    /// <summary>Drops the stored pictures when they were made for another zoom.</summary>
    public static void doClearRMS()
    {
        if (!isPC) return;
        int storedZoom = LocalStore.loadByteRecord("lastZoomlevel");
        if (storedZoom == Graphics.zoom) return;
        if (storedZoom != -1) LocalStore.clearPictureRecords();
        LocalStore.saveByteRecord("lastZoomlevel", Graphics.zoom);
    }

    /// <summary>A random id of this installation, made once. It stays on this machine.</summary>
    private static string loadDeviceId()
    {
        if (LocalStore.loadString(deviceRecord) is { Length: > 0 } stored) return stored;
        string id = Guid.NewGuid().ToString("N", CultureInfo.InvariantCulture);
        LocalStore.saveString(deviceRecord, id);
        return id;
    }

    /// <summary>A failure ends its own step only; the next steps and the next tick go on.</summary>
    private static void guard(string prefix, Action step)
    {
        try
        {
            step();
        }
        catch (Exception failure)
        {
            DebugLog.failure(prefix, failure);
        }
    }
}
