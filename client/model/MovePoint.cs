namespace Vorlan;

/// <summary>A point to walk to and the way to get there.</summary>
public class MovePoint
{
    public int x;
    public int y;

    /// <summary>Horizontal sign: -1, 0 or 1.</summary>
    public int dir;

    /// <summary>1 stand, 2 run, 3 rise, 4 fall.</summary>
    public int kind;

    /// <summary>The way goes on from here: whoever arrives in the air waits there for the next point.</summary>
    public bool isMidway;

    public MovePoint(int x, int y)
    {
        this.x = x;
        this.y = y;
    }

    public MovePoint(int x, int y, int kind, int dir) : this(x, y)
    {
        this.kind = kind;
        this.dir = dir;
    }
}
