namespace Vorlan;

/// <summary>The splash at the start. After a moment it loads settings, sounds and the server list, and connects; the server's first answer replaces it.</summary>
public class LogoScreen : Screen
{
    private const int splashTicks = 30;

    public static int tick;

    /// <summary>Not drawn itself: while it is there, there is a splash.</summary>
    public static Image? splashImage;
    private bool settingsLoaded;

    /// <summary>No server has answered yet.</summary>
    public static bool isConnecting => GameView.currentScreen is LogoScreen { settingsLoaded: true };

    public static void loadSplashImage()
    {
        splashImage = GameView.loadImage("/gamelogo.png");
        // The language, and with it the title, is only known after the splash.
        LoginScreen.titleLogo ??= GameView.loadImage("/mainImage/logo1E.png");
    }

    public static void resetTick() => tick = 0;

    public override void update()
    {
        if (tick == splashTicks && !settingsLoaded)
        {
            settingsLoaded = true;
            loadSettings();
        }
        tick++;
        ServerSelectScreen.pressClearData();
    }

    private static void loadSettings()
    {
        int serverChat = LocalStore.loadByteRecord("serverchat");
        if (serverChat != -1) GameScreen.showServerNotices = serverChat == 0;
        int sound = LocalStore.loadByteRecord("isPlaySound");
        if (sound != -1) GameView.isPlaySound = sound == 1;
        if (GameView.isPlaySound) SoundManager.getInstance().loadSounds(MapTiles.mapId);
        SoundManager.getInstance().buildOptionTexts();
        ServerSelectScreen.loadStoredServerList();
    }

    /// <summary>Connects to the server of the last run, or to the one that the list gives a new player.</summary>
    public static void applyStoredServer()
    {
        ServerSelectScreen.restoreSelection();
        ServerSelectScreen.useSelectedAddress();
        ServerSelectScreen.useSelectedLanguage();
        GameView.connectToServer();
    }

    public override void paint(Graphics g)
    {
        if (tick < splashTicks)
        {
            if (splashImage != null) paintSplash(g);
            return;
        }
        GameView.fillScreen(g, 0x000000);
        GameView.paintLoadingIcon(GameView.halfWidth, GameView.halfHeight, g);
        if (ServerSelectScreen.clearDataButton != null) ServerSelectScreen.paintCornerText(g, TextTable.clearData, GameView.height - 15);
    }

    private static void paintSplash(Graphics g)
    {
        GameView.fillScreen(g, 0xFFFFFF);
        ServerSelectScreen.paintTitle(g, GameView.halfHeight);
    }
}
