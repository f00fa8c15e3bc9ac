namespace Vorlan;

public class PopUp
{
    public static readonly ObjectList<PopUp> popups = new();
    public static Image? imgCorner;
    public static Image? imgFrame;
    public static Image? imgFrameSelected;
    public int wrapWidth;
    public string[] lines = [];
    public int x;
    public int y;
    public int w;
    public int h;
    public bool questGated;
    public int waitTicks;
    public int pressTicks;
    public Command? command;
    public bool isVisible = true;
    public bool isOffScreen;
    public PopUp(string text, int x, int y) => throw new NotImplementedException();
    public void setLines(string[] lines, int x, int y) => throw new NotImplementedException();
    public static void add(PopUp popup) => throw new NotImplementedException();
    public static void updateAll() => throw new NotImplementedException();
    public static void paintAll(Graphics g) => throw new NotImplementedException();
    public void update() => throw new NotImplementedException();
    public void paint(Graphics g) => throw new NotImplementedException();
    public static void paintBackground(Graphics g, int x, int y, int w, int h, bool highlighted) => throw new NotImplementedException();
    public static void paintPopupFrame(Graphics g, int x, int y, int w, int h, int color, bool imageFrame) => throw new NotImplementedException();
    public static void loadImages() => throw new NotImplementedException();
}
