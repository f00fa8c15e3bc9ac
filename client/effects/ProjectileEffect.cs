namespace Vorlan;

/// <summary>The homing dart of a character's skill; the skill lands when the dart arrives.</summary>
public class ProjectileEffect : DartEffect
{
    private const int reach = 20;

    /// <summary>The dart aims this far before its target, on the owner's side.</summary>
    private const int aimGap = 10;

    /// <summary>A dart that circles its target lands after this many steps or ticks.</summary>
    private const int maxFlight = 600;

    public readonly Char owner;
    public int steps;
    public int ticks;

    private ProjectileEffect(Char owner, DartTemplate dart, int x, int y) : base(dart, x, y)
    {
        this.owner = owner;
        if (findTarget() is { } target) setAngle(Util.angle(target.getX() - x, target.getY() - y));
    }

    /// <summary>Sends a dart from its owner to what that has in focus; false when there is no such dart.</summary>
    public static bool launch(Char owner, int dartId, int x, int y)
    {
        if (findDart(dartId) is not { } dart) return false;
        owner.projectileEffect = new ProjectileEffect(owner, dart, x, y);
        return true;
    }

    private MapObject? findTarget() => owner.mobFocus ?? (MapObject?)owner.charFocus;

    public override void update()
    {
        motion.begin(x, y);
        if (findTarget() is not { } target)
        {
            finish();
            return;
        }
        if (fly(target) || ++ticks >= maxFlight) finish();
        else ageTrail();
    }

    /// <summary>Makes the steps of one tick; true when the dart has reached its target.</summary>
    private bool fly(MapObject target)
    {
        for (int i = 0; i < dart.stepsPerTick; i++)
        {
            leaveTrail();
            dx = target.getX() + (target.getX() < owner.cx ? aimGap : -aimGap) - x;
            dy = target.getY() - target.getHeight() / 2 - y;
            if (Math.Abs(dx) < reach && Math.Abs(dy) < reach || ++steps > maxFlight) return true;
            step();
        }
        return false;
    }

    /// <summary>Lands the skill and lets its owner go.</summary>
    public void finish()
    {
        if (!owner.chargeReleased && GameScreen.cameraX <= x && x <= GameScreen.cameraX + GameView.width)
        {
            SoundManager.getInstance().playProjectileSound();
        }
        owner.applySkillToTargets();
        if (owner.chargeReleased)
        {
            owner.chargeReleased = false;
            GameScreen.getInstance().startScreenShake(x);
        }
        owner.projectileEffect = null;
        owner.isSkillHeld = false;
        owner.skillPaint = null;
        owner.skillPaintInfo = null;
        owner.settleSkill();
    }

    public override void paint(Graphics g)
    {
        base.paint(g);
        g.setColor(0xFF0000);
    }
}
