namespace Vorlan;

public class InfoDialog
{
    public static bool shown;
    public static string text = "";
    public static string? secondText;
    public static int timeLeft;
    public static bool waiting;
    public static void show(string? text, string? secondText, int time) => throw new NotImplementedException();
    public static void showWait() => throw new NotImplementedException();
    public static void hide() => throw new NotImplementedException();
    public static void update() => throw new NotImplementedException();
    public static void paint(Graphics g) => throw new NotImplementedException();
}
