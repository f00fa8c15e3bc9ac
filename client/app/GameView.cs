namespace Vorlan;

/// <summary>
/// The canvas: everything that screens, dialogs and panels share, and the order in which they are updated and painted.
/// Nearly all of it is static; the one object exists to listen to commands.
/// </summary>
public partial class GameView : ActionListener
{
    private const int lastTick = 10000;
    private const int idleLimitMs = 20000;
    private const int keyboardShift = 94;

    /// <summary>Current time in milliseconds, refreshed every fifth tick.</summary>
    public static long timeNow;

    /// <summary>Counts the updates from 1 and starts again after 10000; animations are timed by it.</summary>
    public static int gameTick;

    /// <summary>True for a tick that is the present one or the one before; never for one from before the counter began anew.</summary>
    public static bool isJustNow(int tick) => gameTick - tick is 0 or 1;

    /// <summary>True for one update at least every 780 ms; <see cref="pulse7800"/> every 7800 ms.</summary>
    public static bool pulse780;
    public static bool pulse7800;
    private static long lastPulse780;
    private static long lastPulse7800;

    /// <summary>Lowered by one each update; the message handlers set it.</summary>
    public static int countdown;

    /// <summary>Size of the screen in logical pixels.</summary>
    public static int width;
    public static int height;
    public static int halfWidth;
    public static int halfHeight;
    /// <summary>Always on, also with a mouse: it works as a finger does.</summary>
    public static bool isTouch;
    public static bool isWide240;
    public static bool isNarrow;

    public static bool lowGraphic;
    public static bool isPlaySound = true;
    public static bool digitKeysInGame = true;

    /// <summary>The ground of the map is still on its way: nobody can stand there yet.</summary>
    private static bool isMapWithoutGround => Char.isLoadingMap && LinkState.now.pendingMapInfo != null;
    public static int keyboardTicks;

    public static GameView instance = null!;
    public static Screen? currentScreen;
    public static DialogBase? currentDialog;
    public static CommandMenu menu = null!;
    public static MessageDialog messageDialog = null!;
    public static InputDialog inputDialog = null!;
    public static UiPainter uiPainter = null!;
    public static WaitPicture waitPicture = null!;

    public static GamePanel panel = null!;
    public static ref GamePanel? panel2 => ref LoginState.now.panel2;

    /// <summary>With both panels open, the keys go to the second.</summary>
    public static ref bool panel2HasFocus => ref LoginState.now.panel2HasFocus;

    public static ServerSelectScreen serverSelectScreen = null!;
    public static CommandBarScreen? serverButtonScreen;

    /// <summary>Made when it is needed; showing the server list drops it, so the next one reads the stored account again.</summary>
    public static LoginScreen? loginScreen;
    public static ref AccountInfoScreen? accountScreen => ref LoginState.now.accountScreen;

    public static Image? loadingIcon;
    public static Image? imgTextFieldFrame;
    public static readonly Image?[] imgBorders = new Image?[3];

    /// <summary>Width and height of the first border picture, then of the second.</summary>
    public static readonly int[] imgBorderSizes = new int[4];
    public static readonly Image?[] blueFrames = new Image?[7];
    public static readonly Image?[] violetFrames = new Image?[7];

    /// <summary>Everything is painted with this context.</summary>
    public readonly Graphics ownGraphics = new();

    /// <summary>The next update leaves the game for the server list.</summary>
    public bool returnToServerList;

    public GameView() => init();

    public static GameView getInstance() => instance;

    public void init()
    {
        width = DisplayProfile.instance.getLogicalWidth();
        height = DisplayProfile.instance.getLogicalHeight();
        halfWidth = width / 2;
        halfHeight = height / 2;
        isTouch = true;
        isWide240 = width > 239;
        isNarrow = width < 320;
        if (height <= 160)
        {
            UiPainter.commandBarHeight = 15;
            Screen.softKeyHeight = 17;
        }
        instance = this;

        GameFont.loadFonts();
        Screen.lineHeight = GameFont.tahoma8b.getHeight() + 8;
        menu = new CommandMenu();
        messageDialog = new MessageDialog();
        inputDialog = new InputDialog();
        uiPainter = new UiPainter();
        waitPicture = new WaitPicture();
        panel = new GamePanel();

        applyClientType();
        loadSharedImages();
        applySettings();
        Util.init();
        SmallImageCache.initPlaceholder();
        GamePanel.panelWidth = Math.Min(176, width);
        PlayerInfoTicker.getInstance().init();

        serverSelectScreen = new ServerSelectScreen();
        ServerSelectScreen.createClearDataButton();
        serverButtonScreen = new CommandBarScreen();
    }

    /// <summary>A server may have given this client another type; a value that no build has is put right.</summary>
    private static void applyClientType()
    {
        const int lastVariant = 7;
        int stored = LocalStore.loadByteRecord("clienttype");
        if (stored > lastVariant) LocalStore.saveByteRecord("clienttype", SystemUtils.buildVariant);
        else if (stored != -1) SystemUtils.buildVariant = stored;

        bool hasOwnIcon = SystemUtils.buildVariant == lastVariant && string.IsNullOrEmpty(LocalStore.loadString("fake"));
        loadingIcon = (hasOwnIcon ? findImage("/mainImage/wait.png") : null) ?? loadImage("/mainImage/myTexture2df.png");
    }

    private static void loadSharedImages()
    {
        imgTextFieldFrame = loadImage("/mainImage/myTexture2der.png");
        for (int i = 0; i < imgBorders.Length; i++) imgBorders[i] = loadImage("/mainImage/myTexture2dbd" + i + ".png");
        for (int i = 0; i < 2; i++)
        {
            imgBorderSizes[2 * i] = imgBorders[i]?.getWidth() ?? 0;
            imgBorderSizes[2 * i + 1] = imgBorders[i]?.getHeight() ?? 0;
        }
        Command.buttonLeft = loadImage("/mainImage/btn0left.png");
        Command.buttonMiddle = loadImage("/mainImage/btn0mid.png");
        Command.buttonRight = loadImage("/mainImage/btn0right.png");
        Command.focusLeft = loadImage("/mainImage/btn1left.png");
        Command.focusMiddle = loadImage("/mainImage/btn1mid.png");
        Command.focusRight = loadImage("/mainImage/btn1right.png");
        for (int i = 0; i < blueFrames.Length; i++)
        {
            blueFrames[i] = loadImage("/effectdata/blue/" + i + ".png");
            violetFrames[i] = loadImage("/effectdata/violet/" + i + ".png");
        }
        ItemMap.loadImages();
    }

    private static void applySettings()
    {
        GamePanel.graphicsLevel = LocalStore.loadByteRecord("lowGraphic");
        lowGraphic = GamePanel.graphicsLevel == 1;
        if (lowGraphic) AutoPlayPanel.instance.showBackground = false;
        GameScreen.showServerNotices = LocalStore.loadByteRecord("serverchat") != 1;
        Char.showAuras = LocalStore.loadByteRecord("isPaintAura") == 1;
        Char.showEffects = LocalStore.loadByteRecord("isPaintAura2") == 1;
    }

    /// <summary>One tick: the open element on top gets the input, then the current screen and everything timed moves on.</summary>
    public void update()
    {
        if (gameTick % 5 == 0) timeNow = SystemUtils.currentTimeMillis();
        try
        {
            TimedEffectRegistry.updateAll();
            GameClock.update();
            answerAddOn();
            updateKeyboardShift();
            updatePulses();
            if (countdown > 0) countdown--;
            updateTick();
            driftLayers();
            if (currentScreen != null) updateScreen();
            DelayedAction.update();
            InfoDialog.update();
            if (returnToServerList)
            {
                returnToServerList = false;
                resetToLoginScreen(serverSelectScreen);
            }
            handleConnectionEvents();
            if (Main.isResume)
            {
                Main.isResume = false;
                if (currentDialog?.left is { listener: not null } command) command.performAction();
            }
        }
        catch (Exception failure)
        {
            DebugLog.failure("A tick ended early: ", failure);
        }
    }

    /// <summary>The add-on can't open dialogs or log in from its own loops; it asks for it here.</summary>
    private static void answerAddOn()
    {
        var addOn = AutoPlayPanel.instance;
        if (addOn.loginWaitNotice)
        {
            addOn.loginWaitNotice = false;
            startOkDialog("Please wait 20s");
        }
        if (!addOn.loginNow) return;
        addOn.loginNow = false;
        LoginScreen.getInstance().quickAccount = addOn.isGuestSaved;
        connectToServer();
        RequestService.getInstance().sendLogin(addOn.savedUser ?? "", addOn.savedPassword ?? "", AppShell.version, addOn.isGuestSaved ? LoginKind.GUEST : LoginKind.ACCOUNT);
        showLoginWait();
    }

    /// <summary>The login request is on its way, or there is no link to carry it.</summary>
    public static void showLoginWait()
    {
        if (!GameSession.getInstance().isConnected())
        {
            startOkDialog(TextTable.connectFailed);
            return;
        }
        // Over a link that stayed open the last game may still have had something to say.
        dropGame();
        waitPicture.beginTips();
        startWaitDialog();
    }

    /// <summary>An on-screen keyboard that stays open lifts the whole picture.</summary>
    private static void updateKeyboardShift()
    {
        if (!OnScreenKeyboard.visible)
        {
            Graphics.verticalShift = 0;
            keyboardTicks = 0;
            return;
        }
        keyboardTicks++;
        if (keyboardTicks > (Main.isWindowsPhone ? 5 : 10)) Graphics.verticalShift = keyboardShift;
    }

    private static void updatePulses()
    {
        long now = SystemUtils.currentTimeMillis();
        pulse780 = !pulse780 && now - lastPulse780 >= 780;
        if (pulse780) lastPulse780 = now;
        pulse7800 = !pulse7800 && now - lastPulse7800 >= 7800;
        if (pulse7800) lastPulse7800 = now;
    }

    private static void updateTick()
    {
        gameTick++;
        if (gameTick <= lastTick) return;
        gameTick = 0;
        bool isIdle = SystemUtils.currentTimeMillis() - lastKeyTime > idleLimitMs;
        if (isIdle && currentScreen is LoginScreen && !isWaiting()) AppShell.exitApp();
    }

    /// <summary>One frame: the current screen, then everything that lies over it. The argument isn't drawn on.</summary>
    public void paint(Graphics g)
    {
        g = ownGraphics;
        g.reset();
        GameScreen.beginFrame();
        try
        {
            if (!ServerWaits.isPictureShown) currentScreen?.paint(g);
            resetTrans(g);
            paintLayers(g);
            resetTrans(g);
            EffectRegistry.paintLayer4(g);
        }
        catch (Exception failure)
        {
            DebugLog.failure("A picture was not finished: ", failure);
        }
        finally
        {
            GameScreen.endFrame();
        }
    }

    /// <summary>True while the client waits for the server; a pause in that state ends it.</summary>
    public static bool isWaiting() =>
        InfoDialog.waiting || currentDialog == messageDialog && messageDialog.isWaiting || Char.isLoadingMap;

    public static string getPlatformName() => "Pc platform xxx";

    public static bool isEnabled() => true;

    /// <summary>True for a point of the map that the game screen shows, with a little room below.</summary>
    public static bool isInGameCamera(int x, int y) =>
        x >= GameScreen.cameraX && x <= GameScreen.cameraX + GameScreen.viewWidth
        && y >= GameScreen.cameraY && y <= GameScreen.cameraY + GameScreen.viewHeight + 30;

    /// <summary>Dust at a character's feet; this client shows none.</summary>
    public bool startSideEffect(int direction, int x, int y) => false;
}
