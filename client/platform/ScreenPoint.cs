namespace Vorlan;

/// <summary>A point that can move towards a target, for drag trails.</summary>
public class ScreenPoint
{
    public int x;
    public int y;
    public short targetY;
    public short targetX;
    public short range;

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
