namespace Vorlan;

public static class SystemUtils
{
    public static int buildVariant = 4;
    public static string deviceText = "";
    public static long currentTimeMillis() => throw new NotImplementedException();
    public static string abbreviateNumber(long n) => throw new NotImplementedException();
    public static string formatDuration(long startTime, int seconds, bool secondsOnly, bool oneUnit) => throw new NotImplementedException();
    public static void openSupportPage() => throw new NotImplementedException();
    public static Image? loadImage(string path) => throw new NotImplementedException();
    public static FrameImage? loadFrameImage(string name) => throw new NotImplementedException();
    public static void freeMemory() => throw new NotImplementedException();
    public static void paintScreenTexts(Graphics g) => throw new NotImplementedException();
    public static void fillBoxBackground(Graphics g, int x, int y, int w, int h) => throw new NotImplementedException();
    public static void onConnectOK(bool isMainSession) => throw new NotImplementedException();
    public static void onConnectionFail(bool isMainSession) => throw new NotImplementedException();
    public static void onDisconnected(bool isMainSession) => throw new NotImplementedException();
    public static void logUnhandledMessage(string text) => throw new NotImplementedException();
    public static void onSessionReset() => throw new NotImplementedException();
    public static void showAd() => throw new NotImplementedException();
    public static void clearLinkState() => throw new NotImplementedException();
    public static void updateHook() => throw new NotImplementedException();
    public static void onAction999() => throw new NotImplementedException();
    public static void platformClientHook() => throw new NotImplementedException();
    public static void openExtraLinkVariant1() => throw new NotImplementedException();
    public static void openExtraLinkVariant3() => throw new NotImplementedException();
    public static void openExtraLinkVariant6() => throw new NotImplementedException();
}
