/*
 * Drives one boss as a state machine: attack() and startFly() only set the status and store what
 * the move needs, and update() carries it on, one step a tick. Under STATUS_ATTACK the stored
 * attack kind picks the move, and damage falls at a fixed step of its frame list; a flight runs
 * through rise() and then descend(). The dust wave has a counter of its own and runs beside any
 * status. The pictures are static, so loading them for one boss changes what the others are drawn
 * with, while the form flag belongs to each boss.
 */
namespace Vorlan;

/// <summary>
/// The boss of template 70, drawn from effect data in one of two forms. It strikes, throws, flies up and crashes down.
/// The spawn point is where it drifts to, the destination where it lands.
/// </summary>
public class EffectDataMob : BossMob
{
    private const int attackThrow = 0;
    private const int attackRush = 1;
    private const int attackQuake = 2;
    private const int attackFly = 3;
    private const int attackAtOnce = 4;
    private const int attackPose = 7;

    private const int statusFlying = 4;

    private const int firstFormData = 101;
    public const int SECOND_FORM_DATA = 100;

    /// <summary>
    /// Compared with what playAttack() answers, so each step must lie inside the lists of both
    /// forms, or the blow never lands. The rush at 18 just fits the 20 entries of
    /// FRAMES_ATTACK_1_2; the quake at 13 fits the 21 of FRAMES_ATTACK_2_2.
    /// </summary>
    private const int throwStep = 8;
    private const int rushStep = 18;
    private const int quakeStep = 13;
    private const int poseStep = 8;
    private const int outOfSight = -500;
    private const int shakeLength = 5;
    private const int waveSteps = 50;
    private const int waveStepsPerTick = 2;
    private const int barWidth = 50;

    public static readonly int[] FRAMES_STAND = [0, 0, 0, 0, 0, 0, 0, 0, 1, 1, 1, 1];
    public static readonly int[] FRAMES_STAND_2 = [37, 37, 37, 38, 38, 38, 39, 39, 40, 40, 40, 39, 39, 39, 38, 38, 38];

    /// <summary>The throw and the pose.</summary>
    public static readonly int[] FRAMES_ATTACK_0 = [0, 0, 34, 34, 35, 35, 36, 36, 2, 2, 1, 1];

    public static readonly int[] FRAMES_ATTACK_1 = [0, 0, 0, 4, 4, 6, 6, 9, 9, 10, 10, 13, 13, 15, 15, 17, 17, 19, 19, 21, 21, 23, 23];
    public static readonly int[] FRAMES_ATTACK_1_2 = [37, 37, 5, 5, 7, 7, 11, 11, 14, 14, 16, 16, 18, 18, 20, 20, 22, 22, 24, 24];

    /// <summary>The quake, also when it comes down.</summary>
    public static readonly int[] FRAMES_ATTACK_2 = [0, 0, 1, 1, 4, 4, 6, 6, 8, 8, 25, 25, 26, 26, 28, 28, 30, 30, 32, 32, 2, 2, 1, 1];

    public static readonly int[] FRAMES_ATTACK_2_2 = [37, 37, 37, 38, 38, 5, 5, 7, 7, 11, 11, 27, 27, 29, 29, 31, 31, 33, 33, 38, 38];
    public static readonly int[] FRAMES_FLY_UP = [8, 8, 9, 9, 10, 10, 12, 12];

    /// <summary>The pictures of all bosses of this kind; the last one loaded holds.</summary>
    public static EffectData? data;

    public bool secondForm;
    /// <summary>
    /// Read only under statusFlying; rise() clears this one and sets the other when the top is
    /// reached.
    /// </summary>
    public bool rising;
    public bool descending;
    public int flySpeed;

    /// <summary>Dust that runs away to both sides after a quake.</summary>
    public bool waveActive;

    public int waveStep;

    /// <summary>Kind 0 begins in the first form, 1 and 2 in the second one's pictures.</summary>
    public EffectDataMob(int id, int x, int y, int templateId, long hp, long maxHp, int kind)
        : base(id, x, y, templateId, hp, maxHp)
    {
        if (kind is 1 or 2) loadData(SECOND_FORM_DATA);
        else if (kind == 0) loadData(firstFormData);
        if (kind == 2) takeSecondForm();
    }

    /// <summary>
    /// Switches frame lists and heights but loads no pictures; that is left to loadData(). An
    /// attack or flight under way is broken off, as the status becomes standing.
    /// </summary>
    public void takeSecondForm()
    {
        secondForm = true;
        status = STATUS_STAND;
    }

    /// <summary>Loads the pictures 100 or 101; without them the server is asked for those of its template.</summary>
    public void loadData(int dataId)
    {
        data = loadBossData(dataId);
        if (dataId == SECOND_FORM_DATA) status = STATUS_STAND;
    }

    public override int getY() => y - (secondForm ? 20 : 60);

    public override int getWidth() => 60;

    public override int getHeight() => 40;

    /// <summary>Flies up out of sight, then comes down at its destination.</summary>
    public void startFly()
    {
        rising = true;
        status = statusFlying;
    }

    /// <summary>
    /// Starts a move, or with type 4 deals the damage on the spot. Each target needs a damage at
    /// the same index. Types without a case below replace the stored targets, kind and step but
    /// leave the status as it is.
    /// </summary>
    public void attack(Char[] targets, long[] damages, int type)
    {
        if (type == attackAtOnce)
        {
            // An attack under way goes on.
            injure(targets, damages);
            return;
        }
        attackTargets = targets;
        attackDamages = damages;
        attackKind = (sbyte)type;
        frameStep = 0;
        switch (type)
        {
            case attackThrow or attackRush or attackQuake or attackPose:
                status = STATUS_ATTACK;
                break;
            case attackFly:
                startFly();
                break;
        }
    }

    public override void update()
    {
        // Comes before the check for STATUS_GONE, so that a wave already started still runs out.
        // The flag is tested before each step because stepWave() may clear it halfway through the
        // tick.
        for (int i = 0; i < waveStepsPerTick && waveActive; i++) stepWave();
        if (status == STATUS_GONE) return;
        shadowX = x;
        switch (status)
        {
            case STATUS_DEAD:
                stand();
                if (GameView.gameTick % 5 == 0) raiseDust();
                break;
            case STATUS_STAND or STATUS_MOVE:
                stand();
                break;
            case STATUS_ATTACK:
                continueAttack();
                break;
            case statusFlying:
                if (rising) rise();
                else if (descending) descend();
                break;
            case STATUS_DROP_IN:
                updateDropIn();
                break;
        }
    }

    private void stand()
    {
        stepFrame(secondForm ? FRAMES_STAND_2 : FRAMES_STAND);
        glideTo(spawnX, spawnY);
    }

    private void raiseDust()
    {
        int top = secondForm ? y : y - 40;
        EffectAnimation.createAt(167, Util.randomRange(x - 30, x + 30), Util.randomRange(top, top + 20), 1);
    }

    private void continueAttack()
    {
        switch (attackKind)
        {
            case attackPose:
                // Held at 8 before each step, the pose doesn't get to the end of its 12 entries
                // and so doesn't end by itself; it lasts until something sets another status or
                // attack.
                frameStep = Math.Min(frameStep, poseStep);
                stepFrame(FRAMES_ATTACK_0);
                if (GameView.gameTick % 4 == 0) EffectAnimation.createAt(70, x + dir * 15, y - 40, 1);
                break;
            case attackThrow:
                if (playAttack(FRAMES_ATTACK_0) == throwStep) throwAtTargets(30);
                break;
            case attackRush:
                int step = playAttack(secondForm ? FRAMES_ATTACK_1_2 : FRAMES_ATTACK_1);
                if (attackTargets.Length > 0) glideTo(attackTargets[0].cx, attackTargets[0].cy);
                if (step == rushStep) hitTargets(102);
                break;
            case attackQuake:
                if (playAttack(secondForm ? FRAMES_ATTACK_2_2 : FRAMES_ATTACK_2) != quakeStep) break;
                quake();
                injure(attackTargets, attackDamages);
                break;
        }
    }

    /// <summary>Plays a frame of an attack and answers its step; after the last one it stands.</summary>
    private int playAttack(int[] frames)
    {
        // The status changes as the last entry is reached, but the caller still finishes its work
        // for this tick; stand() takes over with the next update.
        if (frameStep + 1 == frames.Length) status = STATUS_STAND;
        faceFirstTarget();
        stepFrame(frames);
        return frameStep;
    }

    private static void injure(Char[] targets, long[] damages)
    {
        for (int i = 0; i < targets.Length; i++) targets[i].doInjure(damages[i], 0, false, false);
    }

    /// <summary>
    /// Shakes the screen and starts the dust, but injures nobody; the quake attack does that
    /// itself. A wave still running isn't restarted, since waveStep is left alone.
    /// </summary>
    private void quake()
    {
        GameScreen.shakeTicks = shakeLength;
        waveActive = true;
    }

    /// <summary>
    /// Speed grows by 1 a tick, so n ticks from rest climb n(n+1)/2 pixels. From y = 300 the 40th
    /// tick brings it to -520, past the limit of -500, and the descent begins.
    /// </summary>
    private void rise()
    {
        flySpeed++;
        y -= flySpeed;
        stepFrame(FRAMES_FLY_UP);
        if (y > outOfSight) return;
        rising = false;
        descending = true;
        flySpeed = 0;
    }

    private void descend()
    {
        flySpeed += 2;
        // Moved sideways while still out of sight, so the jump doesn't show. Only x comes from the
        // destination; the landing height is spawnY.
        x = destX;
        y += flySpeed;
        stepFrame(FRAMES_ATTACK_2);
        // Falling n(n+1) pixels in n ticks, it overshoots: from -520 towards 300 it is at 292
        // after 28 ticks and at 350 after 29, hence the step back to spawnY.
        if (y <= spawnY) return;
        y = spawnY;
        descending = false;
        flySpeed = 0;
        status = STATUS_STAND;
        quake();
    }

    public override void paint(Graphics g) => paintWith(data, g);

    protected override void paintHpBar(Graphics g)
    {
        // Rounded down to whole pixels: 30 of 2000 points give 0, and no bar is drawn. The lower
        // bound of 1 avoids a division by zero.
        int filled = (int)(hp * barWidth / Math.Max(maxHp, 1));
        if (filled > 0) GameScreen.paintBossGauge(g, x - 25, y - 110, filled);
    }

    private void stepWave()
    {
        // Each step sets one puff on either side, 50 pixels further out, measured from where the
        // boss is now. At two steps a tick the 50 steps take 25 ticks and reach 2500 pixels. The
        // pause of -1 removes each puff after one pass.
        waveStep++;
        int puff = attackKind == attackQuake ? 19 : 22;
        EffectRegistry.addEffect(new Effect(puff, x + 50 * waveStep, y + 25, 2, 1, -1));
        EffectRegistry.addEffect(new Effect(puff, x - 50 * waveStep, y + 25, 2, 1, -1));
        if (waveStep < waveSteps) return;
        waveActive = false;
        // Back to 0 so that the next quake starts beside the boss again.
        waveStep = 0;
    }
}
