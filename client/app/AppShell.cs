namespace Vorlan;

/// <summary>Made once at the start: binds the sessions to the message handler, makes the canvas and shows the logo screen. Holds what the whole client knows about its server.</summary>
public class AppShell
{
    /// <summary>Address of the main session, replaced by the chosen entry of the server list.</summary>
    public static string host = "127.0.0.1";
    public static int port = 14445;

    /// <summary>Address of the second session, told by the key reply of the first.</summary>
    public static string host2 = "";
    public static int port2;
    public static bool connectSecond;

    public static string version = "0.0.2";
    public static GameView canvas = null!;

    public AppShell() => init();

    public void init()
    {
        DisplayProfile.instance = new DisplayProfile();
        GameSession.getInstance().setHandler(Controller.getInstance());
        NetSession.getInstance().setHandler(Controller.getInstance());
        NetSession.getInstance().isMainSession = false;

        canvas = new GameView();
        LogoScreen.loadSplashImage();
        LogoScreen.resetTick();
        GameView.currentScreen = new LogoScreen();
    }

    /// <summary>Opens a web address in the browser. Anything else that a server may send, such as a path or a program, is refused.</summary>
    public static void platformRequest(string link)
    {
        DebugLog.logVerbose("PLATFORM REQUEST: " + link);
        bool isWebAddress = Uri.TryCreate(link.Trim(), UriKind.Absolute, out var address)
            && (address.Scheme == Uri.UriSchemeHttp || address.Scheme == Uri.UriSchemeHttps);
        if (isWebAddress) Host.openLink(address!.AbsoluteUri);
        else DebugLog.warning("Not a web address, not opened: " + link);
    }

    /// <summary>The orderly way out, wherever the client ends itself. A phone ends it from outside.</summary>
    public static void exitApp()
    {
        if (Main.typeClient == Main.WINDOWSPHONE) return;
        SystemUtils.freeMemory();
        notifyDestroyed();
    }

    public static void notifyDestroyed() => Main.exit();
}
