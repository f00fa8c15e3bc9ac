namespace Vorlan;

public class SheetEffect
{
    public static readonly int[][] SHEETS = [];
    public int type;
    public int layer;
    public int ticks;
    public FrameImage? image;
    public int x;
    public int y;
    public int fallY;
    public int speed = 10;
    public int targetY;
    public int life = 100;
    public bool done;
    public SheetEffect(int type, int next, int x, int y, int layer, int dir) => throw new NotImplementedException();
    public void update() => throw new NotImplementedException();
    public void paint(Graphics g) => throw new NotImplementedException();
    public static Image? getSheetImage(int sheetId) => throw new NotImplementedException();
}
