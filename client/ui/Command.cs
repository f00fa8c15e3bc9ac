namespace Vorlan;

public class Command
{
    public static Image? buttonLeft;
    public static Image? buttonMiddle;
    public static Image? buttonRight;
    public static Image? focusLeft;
    public static Image? focusMiddle;
    public static Image? focusRight;
    public Action<string>? textCallback;
    public string? caption;
    public string[]? captionLines;
    public ActionListener? listener;
    public int action;
    public bool clickSound = true;
    public Image? image;
    public Image? focusImage;
    public int x;
    public int y;
    public int width = Screen.softKeyWidth;
    public int height = Screen.softKeyHeight;
    public int captionOffsetX;
    public bool isFocus;
    public object? param;
    public int layoutType;
    public string tag = "";
    public bool centredMarker;
    public Command() => throw new NotImplementedException();
    public Command(string? caption, int action) => throw new NotImplementedException();
    public Command(string? caption, int action, object? param) => throw new NotImplementedException();
    public Command(string? caption, int action, int x, int y) => throw new NotImplementedException();
    public Command(string? caption, ActionListener? listener, int action, object? param) => throw new NotImplementedException();
    public Command(string? caption, ActionListener? listener, int action, object? param, int x, int y) => throw new NotImplementedException();
    public void performAction() => throw new NotImplementedException();
    public void performText(string text) => throw new NotImplementedException();
    public bool isPointerPressInside() => throw new NotImplementedException();
    public void paint(Graphics g) => throw new NotImplementedException();
    public void setWideLayout() => throw new NotImplementedException();
    public static void paintButtonFrame(Image? left, Image? middle, Image? right, int x, int y, int width, Graphics g) => throw new NotImplementedException();
}
