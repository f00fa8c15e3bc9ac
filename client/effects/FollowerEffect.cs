namespace Vorlan;

public class FollowerEffect : MapEffectBase
{
    public static readonly RandomHelper random = new();
    public static readonly int[] directionBounds = [];
    public static readonly sbyte[] directionFrames = [];
    public static readonly int[] directionTransforms = [];
    public DartTemplate dart;
    public List<TrailPoint> trail = new();
    public int angle;
    public int speed;
    public int vx;
    public int vy;
    public int x;
    public int y;
    public int dx;
    public int dy;
    public Char? target;
    public int targetX;
    public int targetY;
    public int steps;
    public long hp;
    public long mp;
    public bool crit;
    public FollowerEffect(int x, int y, bool crit, long hp, long mp, Char target, int dartId) => throw new NotImplementedException();
    public FollowerEffect(int x, int y, bool crit, long hp, long mp, int targetX, int targetY, int dartId) => throw new NotImplementedException();
    public static void create(int x, int y, bool crit, long hp, long mp, Char target, int dartId) => throw new NotImplementedException();
    public static int directionIndex(int angle) => throw new NotImplementedException();
    public void setAngle(int angle) => throw new NotImplementedException();
    public override void update() => throw new NotImplementedException();
    public override void paint(Graphics g) => throw new NotImplementedException();
}
