/*
 * Plays a boss as a state machine: each update moves the shadow, then acts on the status. An
 * attack enters through attackChars, and while the status is STATUS_ATTACK, playAttack looks its
 * kind up with findAttack, steps the frames, follows the first target and strikes at the hit step.
 * Subclasses supply the pictures, the attacks and the dust, and may override how it walks.
 */
namespace Vorlan;

/// <summary>A boss that brings its pictures with the client and has built-in attacks.</summary>
public abstract class PackagedBoss : BossMob
{
    private const int hitAnimation = 102;
    private const int dustAnimation = 167;
    private const int dartHeight = 25;

    private static readonly int[] standFrames = [0, 0, 0, 0, 0, 0, 1, 1, 1, 1, 1, 1];

    protected PackagedBoss(int index, int x, int y, int templateId, long hp, long maxHp)
        : base(index, x, y, templateId, hp, maxHp)
    {
        shadowX = this.x;
        shadowY = y;
    }

    /// <summary>One of its attacks: the frames, the step that hits, and how it moves towards its first target.</summary>
    protected record Attack(int[] frames, int hitStep, bool followsX = false, bool followsY = false, bool isThrown = false);

    public abstract EffectData? bossData { get; }

    public void attackChars(Char[] targets, int[] damages, int kind) => startAttack(targets, damages, kind);

    /// <summary>
    /// Null for a kind it doesn't know; playAttack then goes back to standing without a hit.
    /// </summary>
    protected abstract Attack? findAttack(int kind);

    /// <summary>Walks on; who can't walk stands.</summary>
    protected virtual void updateWalk() => status = STATUS_STAND;

    protected abstract void raiseDust();

    public override void update()
    {
        if (status == STATUS_GONE) return;
        updateShadow(y);
        switch (status)
        {
            case STATUS_DEAD:
                stepFrame(standFrames);
                if (GameView.gameTick % 5 == 0) raiseDust();
                glide();
                break;
            case STATUS_STAND:
                stepFrame(standFrames);
                glide();
                break;
            case STATUS_ATTACK:
                playAttack();
                break;
            case STATUS_MOVE:
                injureTicks = 0;
                updateWalk();
                break;
            case STATUS_DROP_IN:
                updateDropIn();
                break;
        }
    }

    private void playAttack()
    {
        if (findAttack(attackKind) is not { } attack)
        {
            status = STATUS_STAND;
            return;
        }
        // Tested before the frame is stepped. The rest of this call still runs, so a hit due now
        // still lands.
        if (frameStep + 1 == attack.frames.Length) status = STATUS_STAND;
        faceFirstTarget();
        stepFrame(attack.frames);
        if (attackTargets.Length > 0) follow(attack, attackTargets[0]);
        if (frameStep != attack.hitStep) return;
        if (attack.isThrown) throwAtTargets(dartHeight);
        else hitTargets(hitAnimation);
    }

    private void follow(Attack attack, Char target)
    {
        if (!attack.followsX) return;
        // Covers a quarter of the gap a tick: from 60 towards 100 it goes to 70, then 77. Integer
        // division stops it once the gap is under 4.
        x += (target.cx - x) / 4;
        destX = x;
        if (attack.followsY) y += (target.cy - y) / 4;
        else destY = y;
    }

    /// <summary>
    /// Both top and bottom are distances from y, upwards and downwards, so pass them as positive
    /// numbers.
    /// </summary>
    protected void raiseDust(int halfWidth, int top, int bottom) =>
        EffectAnimation.createAtTransformed(dustAnimation, Util.randomRange(x - halfWidth, x + halfWidth),
            Util.randomRange(y - top, y + bottom), 1, Graphics.TRANSFORM_NONE);

    public override void paint(Graphics g) => paintWith(bossData, g);
}
