namespace Vorlan;

public class TeleportShip
{
    public static ObjectList<TeleportShip> ships = new();
    public static readonly Image?[] images = new Image?[5];
    public static Image? holeImage;
    public int x;
    public int y;
    public int groundY;
    public int headPartId;
    public int mode;
    public bool isMine;
    public int charId;
    public int dir;
    public int kind;
    public bool leaving;
    public bool descending = true;
    public bool startedMusic;
    public bool moving;
    public bool showPassenger;
    public bool landed;
    public bool impactDone;
    public int phaseTicks;
    public int fallSpeed = 1;
    public int hoverTicks;
    public TeleportShip(int x, int y, int headPartId, int dir, int mode, bool isMine, int kind) => throw new NotImplementedException();
    public static void add(TeleportShip ship) => throw new NotImplementedException();
    public void update() => throw new NotImplementedException();
    public void paint(Graphics g) => throw new NotImplementedException();
    public void paintHole(Graphics g) => throw new NotImplementedException();
}
