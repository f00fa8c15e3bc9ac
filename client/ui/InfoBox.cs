namespace Vorlan;

public class InfoBox
{
    public static Image? imgTail;
    public readonly ObjectList<TimedNotice> queue = new();
    public TimedNotice? current;
    public int wrapWidth = 100;
    public string[]? lines;
    public int lineTicks;
    public int idleTicks;
    public int mode;
    public int boxX;
    public int boxY;
    public int boxW;
    public int boxH;
    public void addInfo(string text, int mode, Char? speaker, bool speakerFlag) => throw new NotImplementedException();
    public void update() => throw new NotImplementedException();
    public void paint(Graphics g, int x, int y, int direction) => throw new NotImplementedException();
    public void clear() => throw new NotImplementedException();
}
