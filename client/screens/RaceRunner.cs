namespace Vorlan;

/// <summary>One of the things that circle over the map until the player picks them.</summary>
public class RaceRunner
{
    public const int NOWHERE = -999;
    private const int skyY = -10;

    // Points of the map.

    public int x;
    public int y;
    public int targetX = NOWHERE;
    public int targetY = NOWHERE;

    /// <summary>Place on the circle.</summary>
    public int pathIndex;
    public int fallSpeed;
    public int driftSpeed = Util.randomRange(2, 5);
    public readonly int driftDir = Util.randomRange(-1, 2);
    public int imageId;
    public bool visible = true;

    /// <summary>Lies on the ground after the player picked it.</summary>
    public bool picked;

    /// <summary>Shows the prize that it turned out to be.</summary>
    public bool prized;

    public bool isFalling => targetY != NOWHERE && !picked;

    /// <summary>Moves to the ground, faster and faster; true when it lands.</summary>
    public bool fall()
    {
        if (y < targetY)
        {
            fallSpeed = Math.Max(fallSpeed, 0);
            y = Math.Min(y + fallSpeed, targetY);
            fallSpeed++;
        }
        else if (y > targetY)
        {
            fallSpeed = Math.Min(fallSpeed, 0);
            y = Math.Max(y + fallSpeed, targetY);
            fallSpeed--;
        }
        picked = y == targetY;
        return picked;
    }

    /// <summary>Nobody wanted it: it whirls off into the sky.</summary>
    public void flyOff()
    {
        if (y > skyY)
        {
            y = Math.Max(y - Math.Max(fallSpeed, 0), skyY);
            fallSpeed++;
            x += driftSpeed * driftDir;
            driftSpeed -= 3;
        }
        if (y == skyY) visible = false;
    }

    /// <summary>Slides to its target and is gone there.</summary>
    public void flyToTarget()
    {
        int way = targetX - x;
        x += Math.Sign(way) * Math.Min(Math.Abs(way), driftSpeed);
        driftSpeed++;
        if (x == targetX) visible = false;
    }
}
