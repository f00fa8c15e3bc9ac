namespace Vorlan;

public class LogoScreen : Screen
{
    public static LogoScreen? instance;
    public static int tick;
    public static Image? splashImage;
    public bool settingsLoaded;
    public LogoScreen() => throw new NotImplementedException();
    public static void loadSplashImage() => throw new NotImplementedException();
    public static void resetTick() => throw new NotImplementedException();
    public static void applyStoredServer() => throw new NotImplementedException();
    public override void update() => throw new NotImplementedException();
    public override void paint(Graphics g) => throw new NotImplementedException();
}
