namespace Vorlan;

/// <summary>The arrow of a character's skill: it closes in on the target by a fraction of the distance each tick.</summary>
public class CharProjectile
{
    private const int lifeTicks = 10;
    private const int snapDistance = 4;
    private const int far = 60;
    private const int longestStep = 200;

    public readonly Char owner;
    public readonly ArrowTemplate template;

    /// <summary>Updates left before it lands in any case.</summary>
    public int life = lifeTicks;

    public int x;
    public int y;
    public int targetX;
    public int targetY;

    /// <summary>Sixteenths of a pixel left over from the last move.</summary>
    public int remX;

    public int remY;

    private Motion motion;

    private CharProjectile(Char owner, ArrowTemplate template, int x, int y)
    {
        this.owner = owner;
        this.template = template;
        this.x = x;
        this.y = y;
    }

    /// <summary>Shoots an arrow, whose ids count from 1; false when there is no such arrow.</summary>
    public static bool launch(Char owner, int arrowId, int x, int y)
    {
        ArrowTemplate?[] table = GameScreen.arrowTable;
        if (arrowId < 1 || arrowId > table.Length || table[arrowId - 1] is not { } template) return false;
        owner.projectile = new CharProjectile(owner, template, x, y);
        return true;
    }

    public void update()
    {
        motion.begin(x, y);
        MapObject? target = owner.mobFocus ?? (MapObject?)owner.charFocus;
        if (target == null)
        {
            finish();
            return;
        }
        targetX = target.getX();
        targetY = target.getY() - target.getHeight() / 4;
        int dx = targetX - x;
        int dy = targetY - y;
        int shift = dx + dy >= far ? 4 : 3;
        approach(ref x, ref remX, dx, shift);
        approach(ref y, ref remY, dy, shift);
        if (life > 0) life--;
        bool hits = Math.Abs(x - targetX) <= target.getWidth() / 4 && Math.Abs(y - targetY) <= target.getHeight() / 4;
        if (hits || life == 0) finish();
    }

    private static void approach(ref int position, ref int remainder, int distance, int shift)
    {
        if (Math.Abs(distance) <= snapDistance)
        {
            position += distance;
            return;
        }
        int move = remainder + distance * 4;
        position += move >> shift;
        remainder = move & 15;
    }

    /// <summary>Lands the skill.</summary>
    public void finish()
    {
        owner.projectile = null;
        owner.applySkillToTargets();
    }

    public void paint(Graphics g)
    {
        motion.look(x, y, longestStep);
        int direction = DartEffect.directionIndex(Util.angle(targetX - x, y - targetY));
        SmallImageCache.drawSmallImage(g, template.imageIds[DartEffect.directionFrames[direction]],
            x + motion.shiftX, y + motion.shiftY,
            DartEffect.directionTransforms[direction], StaticTables.CENTER);
    }
}
