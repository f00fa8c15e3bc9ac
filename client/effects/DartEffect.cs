using System.Runtime.InteropServices;

namespace Vorlan;

/// <summary>
/// A homing dart: it turns towards its aim by a few degrees a step, gains speed and leaves a trail. Angles are degrees
/// with y downwards, speeds 1/1024 pixel a step.
/// </summary>
public abstract class DartEffect : MapEffectBase
{
    private const int turnDegrees = 15;
    private const int acceleration = 1024;
    private const int topSpeed = 8192;

    /// <summary>Within this distance a dart doesn't turn back to an aim behind it.</summary>
    private const int turnBackDistance = 64;

    /// <summary>Limits of the drawn directions, from 0 to 360 degrees with y upwards.</summary>
    public static readonly int[] directionBounds = [0, 15, 37, 52, 75, 105, 127, 142, 165, 195, 217, 232, 255, 285, 307, 322, 345, 370];

    /// <summary>The image of a direction: 0 flat, 1 tilted, 2 diagonal.</summary>
    public static readonly sbyte[] directionFrames = [0, 1, 2, 1, 0, 1, 2, 1, 0, 1, 2, 1, 0, 1, 2, 1];

    public static readonly int[] directionTransforms = [0, 0, 0, 7, 6, 6, 6, 2, 2, 3, 3, 4, 5, 5, 5, 1];

    public readonly DartTemplate dart;

    /// <summary>Oldest point first.</summary>
    public readonly List<TrailPoint> trail = new();

    public int angle;
    public int speed;
    public int vx;
    public int vy;
    public int x;
    public int y;

    /// <summary>Distance to the aim.</summary>
    public int dx;

    public int dy;

    protected Motion motion;

    protected DartEffect(DartTemplate dart, int x, int y)
    {
        this.dart = dart;
        this.x = x;
        this.y = y;
        speed = dart.speed;
    }

    /// <summary>The dart with this id, or null.</summary>
    protected static DartTemplate? findDart(int id) =>
        id >= 0 && id < GameScreen.dartTable.Length ? GameScreen.dartTable[id] : null;

    /// <summary>The drawn direction, 0 to 15, of an angle with y upwards.</summary>
    public static int directionIndex(int angle)
    {
        for (int i = 0; i < directionFrames.Length; i++)
        {
            if (directionBounds[i] <= angle && angle <= directionBounds[i + 1]) return i;
        }
        return 0;
    }

    public void setAngle(int angle)
    {
        this.angle = angle;
        vx = speed * Util.cos(angle) >> 10;
        vy = speed * Util.sin(angle) >> 10;
    }

    protected void leaveTrail()
    {
        if (dart.tailImages.Length > 0) trail.Add(new TrailPoint(x, y));
    }

    /// <summary>Turns towards the aim and moves one step.</summary>
    protected void step()
    {
        int wanted = Util.angle(dx, dy);
        int turn = wanted - angle;
        int newAngle = angle;
        if (Math.Abs(turn) < 90 || dx * dx + dy * dy > turnBackDistance * turnBackDistance)
        {
            if (Math.Abs(turn) < turnDegrees) newAngle = wanted;
            else newAngle = Util.fixAngle(angle + (turn is (>= 0 and < 180) or < -180 ? turnDegrees : -turnDegrees));
        }
        if (speed < topSpeed) speed += acceleration;
        setAngle(newAngle);
        x += vx + dx >> 10;
        y += vy + dy >> 10;
    }

    /// <summary>Lets the trail grow older; its oldest points fade.</summary>
    protected void ageTrail()
    {
        int faded = 0;
        foreach (ref TrailPoint point in CollectionsMarshal.AsSpan(trail))
        {
            if (++point.age >= dart.tailImages.Length) faded++;
        }
        trail.RemoveRange(0, faded);
    }

    public override void paint(Graphics g)
    {
        motion.look(x, y);
        g.translate(motion.shiftX, motion.shiftY);
        paintDart(g);
        g.translate(-motion.shiftX, -motion.shiftY);
    }

    private void paintDart(Graphics g)
    {
        int direction = directionIndex(360 - angle);
        int row = dart.headGlowFrames.Length == 0 ? 0 : GameView.gameTick % dart.headGlowFrames.Length;
        ReadOnlySpan<TrailPoint> points = CollectionsMarshal.AsSpan(trail);
        paintTrail(g, dart.tailGlowImages, points[(points.Length / 2)..]);
        paintHead(g, dart.headGlowFrames, row, direction);
        paintTrail(g, dart.tailImages, points);
        paintHead(g, dart.headFrames, row, direction);
        short[] sparks = GameView.gameTick % 2 == 1 ? dart.sparkImagesOdd : dart.sparkImagesEven;
        foreach (ref readonly TrailPoint point in points)
        {
            if (Util.random(100) < dart.sparkPercent) paintPoint(g, sparks, point);
        }
    }

    private void paintHead(Graphics g, short[][] frames, int row, int direction)
    {
        int column = directionFrames[direction];
        if (row < frames.Length && column < frames[row].Length)
        {
            SmallImageCache.drawSmallImage(g, frames[row][column], x, y, directionTransforms[direction], StaticTables.CENTER);
        }
    }

    private static void paintTrail(Graphics g, short[] images, ReadOnlySpan<TrailPoint> points)
    {
        foreach (ref readonly TrailPoint point in points) paintPoint(g, images, point);
    }

    private static void paintPoint(Graphics g, short[] images, in TrailPoint point)
    {
        if (point.age < images.Length)
        {
            SmallImageCache.drawSmallImage(g, images[point.age], point.x, point.y, Graphics.TRANSFORM_NONE, StaticTables.CENTER);
        }
    }
}
