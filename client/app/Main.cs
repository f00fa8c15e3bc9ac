namespace Vorlan;

public class Main
{
    public const sbyte PC_VERSION = 4;
    public const sbyte IP_APPSTORE = 5;
    public const sbyte WINDOWSPHONE = 6;
    public const sbyte IP_JB = 3;
    public static Main? main;
    public static Graphics g = null!;
    public static AppShell midlet = null!;
    public const string res = "res";
    public static string mainThreadName = "";
    public static bool started;
    public static bool isIpod;
    public static bool isIphone4;
    public static bool isPC;
    public static bool isWindowsPhone;
    public static bool isIPhone;
    public static bool IphoneVersionApp;
    public static string IMEI = "";
    public static int versionIp;
    public static int numberQuit = 1;
    public static int typeClient = 4;
    public static int waitTick;
    public static int f;
    public static bool isResume;
    public static bool isMiniApp = true;
    public static bool isQuitApp;
    public static int a = 1;
    public long fixedTickCount;
    public bool setupDone;
    public void onStart() => throw new NotImplementedException();
    public void onFixedStep() => throw new NotImplementedException();
    public void onEvent(bool repaint) => throw new NotImplementedException();
    public void onPause(bool paused) => throw new NotImplementedException();
    public void onQuit() => throw new NotImplementedException();
    public void onFrame() => throw new NotImplementedException();
    public void handleInput() => throw new NotImplementedException();
    public static void setsizeChange() => throw new NotImplementedException();
    public static void closeKeyBoard() => throw new NotImplementedException();
    public static void exit() => throw new NotImplementedException();
    public static void doClearRMS() => throw new NotImplementedException();
    public static string GetMacAddress() => throw new NotImplementedException();
    public static void setBackup(string text) => throw new NotImplementedException();
}
