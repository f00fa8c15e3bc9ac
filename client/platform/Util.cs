namespace Vorlan;

public static class Util
{
    public static readonly short[] sinTable = new short[91];
    public static readonly short[] cosTable = new short[91];
    public static readonly int[] tanTable = new int[91];
    public static readonly RandomHelper randomSource = new();
    public static void init() => throw new NotImplementedException();
    public static int sin(int angle) => throw new NotImplementedException();
    public static int cos(int angle) => throw new NotImplementedException();
    public static int fixAngle(int angle) => throw new NotImplementedException();
    public static int angle(int dx, int dy) => throw new NotImplementedException();
    public static int sqrt(int n) => throw new NotImplementedException();
    public static int distance(int x1, int y1, int x2, int y2) => throw new NotImplementedException();
    public static int abs(int n) => throw new NotImplementedException();
    public static bool inRect(int x, int y, int w, int h, int px, int py) => throw new NotImplementedException();
    public static int random(int n) => throw new NotImplementedException();
    public static int randomRange(int from, int to) => throw new NotImplementedException();
    public static int randomNonZero(int n) => throw new NotImplementedException();
    public static string[] split(string text, string separator, int start = 0) => throw new NotImplementedException();
    public static string filterText(string text) => throw new NotImplementedException();
    public static string formatNumberWithUnit(long n) => throw new NotImplementedException();
    public static string formatMoneyShort(long n) => throw new NotImplementedException();
    public static void log(string text) => throw new NotImplementedException();
    public static void logInfo(string text) => throw new NotImplementedException();
    public static void logDebug(string text) => throw new NotImplementedException();
    public static void paintDebug(Graphics g) => throw new NotImplementedException();
    public static void updateHook() => throw new NotImplementedException();
}
