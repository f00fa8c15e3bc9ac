namespace Vorlan;

public static class MobCaptchaPanel
{
    public static Image? image;
    public static int targetY;
    public static int y;
    public static int accY;
    public static int stepY;
    public static int targetX;
    public static int x;
    public static int accX;
    public static int stepX;
    public static bool solved;
    public static int alertTicks;
    public static int frameTicks;
    public static int frame;
    public static int facing = 1;
    public static bool alert;
    public static void loadImages() => throw new NotImplementedException();
    public static void paint(Graphics g, int x, int y) => throw new NotImplementedException();
}
