namespace Vorlan;

public class AppShell
{
    public static string host = "127.0.0.1";
    public static int port = 14445;
    public static string host2 = "";
    public static int port2;
    public static string version = "0.0.2";
    public static GameView canvas = null!;
    public static AppShell instance = null!;
    public static bool connectSecond;
    public AppShell() => throw new NotImplementedException();
    public void init() => throw new NotImplementedException();
    public static void platformRequest(string link) => throw new NotImplementedException();
    public static void exitApp() => throw new NotImplementedException();
    public static void notifyDestroyed() => throw new NotImplementedException();
}
