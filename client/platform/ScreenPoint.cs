namespace Vorlan;

/// <summary>A point that can wait and step through frames, for drag trails and sparkles.</summary>
public class ScreenPoint
{
    public int x;
    public int y;
    /// <summary>The animation frame; -1 before it starts.</summary>
    public int frame;
    /// <summary>Ticks to wait before the point shows, and those waited so far.</summary>
    public int delay;
    public int counter;
    public short targetY;
    public short targetX;
    public short range;

    public ScreenPoint()
    {
    }

    public ScreenPoint(int x, int y)
    {
        this.x = x;
        this.y = y;
    }

    public ScreenPoint(int x, int y, int frame) : this(x, y) => this.frame = frame;

    /// <summary>
    /// Moves a third of the way down or up to the target. Gives -1 when it was there, 0 on arrival or far away, 8 near it.
    /// </summary>
    public int stepTowardTarget()
    {
        if (x == targetX && y == targetY) return -1;
        if (Math.Abs(targetX - x) < 2 && (targetY - y) / 3 == 0)
        {
            x = targetX;
            y = targetY;
            return 0;
        }
        y += (targetY - y) / 3;
        return range / 7 < Util.distance(x, y, targetX, targetY) ? 0 : 8;
    }
}
