namespace Vorlan;

/// <summary>
/// A homing dart of a monster, a boss or the server. It brings the damage that the character takes when it arrives.
/// </summary>
public class FollowerEffect : DartEffect
{
    /// <summary>MP damage of a dart that only shows an animation when it arrives.</summary>
    public const int NO_DAMAGE = -1;

    /// <summary>MP damage of a dart that feeds a charging character.</summary>
    public const int CHARGE = -100;

    private const int reach = 16;
    private const int aimHeight = 10;
    private const int stepLimit = 60;
    private const int maxStepsOnMap0 = 600;
    private const int chargeAnimation = 80;
    private const int hitAnimation = 81;

    public readonly Char target;
    public int steps;

    /// <summary>Damage that the target takes.</summary>
    public readonly long hp;

    public readonly long mp;

    private FollowerEffect(int x, int y, long hp, long mp, Char target, DartTemplate dart, int dartId) : base(dart, x, y)
    {
        this.target = target;
        this.hp = hp;
        this.mp = mp;
        setAngle(Util.angle(target.cx - x, target.cy - y));
        if (isHeard()) SoundManager.getInstance().playFollowerSound(dartId);
    }

    /// <summary>Sends a dart to a character; nothing happens when there is no such dart.</summary>
    public static void create(int x, int y, long hp, long mp, Char target, int dartId)
    {
        if (findDart(dartId) is { } dart) mapEffects.addElement(new FollowerEffect(x, y, hp, mp, target, dart, dartId));
    }

    private bool isHeard() => GameScreen.cameraX <= x && x <= GameScreen.cameraX + GameView.width;

    public override void update()
    {
        motion.begin(x, y);
        for (int i = 0; i < dart.stepsPerTick; i++)
        {
            leaveTrail();
            dx = target.cx - x;
            dy = target.cy - y - aimHeight;
            steps++;
            if (target.isDead())
            {
                x += (target.cx - x) / 2;
                y += (target.cy - y) / 2;
            }
            int maxSteps = MapTiles.mapId == 0 ? maxStepsOnMap0 : stepLimit;
            if (Math.Abs(dx) < reach && Math.Abs(dy) < reach || steps > maxSteps)
            {
                arrive();
                return;
            }
            step();
        }
        ageTrail();
    }

    private void arrive()
    {
        mapEffects.removeElement(this);
        // Darts to a place aim at a substitute with a negative id, which takes no damage.
        bool isRealTarget = target.charId >= 0;
        if (mp == CHARGE)
        {
            if (isRealTarget) EffectAnimation.createOnChar(chargeAnimation, target, 1);
            return;
        }
        if (isRealTarget && mp != NO_DAMAGE) target.doInjure(hp, mp, false, true);
        EffectAnimation.createOnChar(hitAnimation, target, 1);
        if (isHeard()) SoundManager.getInstance().playSound17();
    }
}
