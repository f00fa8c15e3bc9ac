namespace Vorlan;

public static class ScrollingText
{
    public static int offset;
    public static int waitTicks;
    public static int textWidth;
    public static bool isReturning;
    public static string lastText = "";
    public static void paint(Graphics g, string text, int x, int y, int w, int h, GameFont font) => throw new NotImplementedException();
    public static void reset() => throw new NotImplementedException();
}
