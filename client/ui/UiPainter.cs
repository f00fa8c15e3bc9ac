namespace Vorlan;

public class UiPainter
{
    public const int colorDialogFill = 0xF0E6C3;
    public const int colorDarkText = 0x3C1400;
    public static readonly Image?[] imgOrnaments = new Image?[6];
    public static int commandBarHeight = 24;
    public static int lastCaptionWidth;
    public static void loadImages() => throw new NotImplementedException();
    public void paintSoftKeys(Graphics g, Command? left, Command? center, Command? right) => throw new NotImplementedException();
    public void paintTextBox(Graphics g, int x, int y, int w, int h, string[] lines) => throw new NotImplementedException();
    public void paintRoundBox(int x, int y, int w, int h, Graphics g) => throw new NotImplementedException();
    public void paintDialogBox(int x, int y, int w, int h, Graphics g) => throw new NotImplementedException();
    public void paintBox(int x, int y, int w, int h, Graphics g) => throw new NotImplementedException();
    public void paint(Graphics g) => throw new NotImplementedException();
}
