namespace Vorlan;

/// <summary>
/// A character that the server lets leave its ordinary look for attacks with pictures of their own: a dash, a leap from
/// target to target, and an effect that seizes somebody.
/// </summary>
public class SpecialCharacter : Char
{
    // What it does; each has its own frames.
    private const sbyte modeOrdinary = -1;
    private const sbyte modeDash = 0;
    private const sbyte modeLeap = 1;
    private const sbyte modePose = 2;
    private const sbyte modeFlight = 3;

    private const int bodyData = 102;
    private const int attackData = 103;
    private const int dashEffect = 103;
    private const int seizeEffectId = 105;
    private const int puffEffect = 19;
    private const int dashStartStep = 11;
    private const int dashStep = 30;
    private const int leapHeight = 15;
    private const int arrivalDistance = 20;
    private const int lastSeizingFrame = 29;

    public static readonly int[][] PHASE_FRAMES =
    [
        [0, 0, 1, 1, 2, 2, 3, 3, 4, 4, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5, 5],
        [0, 0, 6, 6, 7, 7, 8, 8, 9, 9, 9, 9, 9, 10, 10],
        [0, 0, 1, 1, 2, 2, 3, 3, 4, 4, 5, 5, 6, 6, 7, 7, 8, 8, 9, 9, 10, 10, 11, 11, 12, 12],
        [13, 13, 14, 14, 15, 15, 16, 16],
    ];

    /// <summary>Pictures of the dash and of the leap.</summary>
    public static EffectData? bodySprites;

    /// <summary>Pictures of the pose and of the flight.</summary>
    public static EffectData? attackSprites;

    public sbyte mode = modeOrdinary;

    /// <summary>Place in the frames of the mode, and the frame shown.</summary>
    public int frameStep;

    public int spriteFrame;

    /// <summary>Where it looked before a dash.</summary>
    public int savedDir;

    public bool dashStarted;

    /// <summary>How far the dash has come.</summary>
    public int dashOffset;

    public int targetX;
    public int targetY;
    public Char[] targets = [];
    public int[] damages = [];

    /// <summary>The target that it flies to.</summary>
    public int targetIndex;

    /// <summary>Flies to somebody and brings him back.</summary>
    public Effect? seizeEffect;

    public Char? seized;

    private bool isHolding;

    public SpecialCharacter()
    {
        loadBodySprites();
        loadAttackSprites();
    }

    public void loadBodySprites() => bodySprites = loadSprites(bodyData);

    public void loadAttackSprites() => attackSprites = loadSprites(attackData);

    private static EffectData loadSprites(int dataId)
    {
        var sprites = new EffectData();
        sprites.loadPackagedEffect(dataId);
        return sprites;
    }

    /// <summary>Starts an attack towards a point. The damages belong to the targets in the same order.</summary>
    public void attackChars(int phase, int x, int y, Char[] targets, int[] damages)
    {
        endAttack();
        savedDir = dir;
        mode = phase >= modeDash && phase < PHASE_FRAMES.Length ? (sbyte)phase : modeOrdinary;
        targetX = x;
        targetY = y;
        dir = cx < x ? 1 : -1;
        this.targets = targets;
        this.damages = damages;
    }

    /// <summary>Throws the effect that seizes a character.</summary>
    public void startEffect(int charId)
    {
        isHolding = false;
        seizeEffect = new Effect(seizeEffectId, cx, cy + 20, 2, 1, -1);
        EffectRegistry.addEffect(seizeEffect);
        seized = myCharInstance?.charId == charId ? myCharInstance : GameScreen.findCharById(charId);
    }

    public override void letGo()
    {
        if (isHolding) seized?.escape();
        base.letGo();
    }

    public override void update()
    {
        if (seized != null && seizeEffect != null) updateSeizing(seized, seizeEffect);
        if (isAboutToDie || isDead()) endAttack();
        switch (mode)
        {
            case modeOrdinary:
                base.update();
                break;
            case modeDash:
                if (dashStarted && GameView.gameTick % 2 == 0) updateDash();
                break;
            case modeFlight:
                updateFlight();
                break;
        }
        if (mode == modeOrdinary) return;
        stepPhaseFrame(PHASE_FRAMES[mode]);
        // Two steps a tick, but a dash would end halfway.
        if (mode != modeDash) stepPhaseFrame(PHASE_FRAMES[mode]);
    }

    private void updateSeizing(Char victim, Effect effect)
    {
        if (isHolding && !victim.isCaptured)
        {
            // The server has set him free.
            isHolding = false;
            seized = null;
            return;
        }
        if (effect.position > lastSeizingFrame)
        {
            isHolding = true;
            effect.x += (cx - effect.x) / 4;
            effect.y += (cy - effect.y) / 4;
            victim.cx = effect.x;
            victim.cy = effect.y;
            victim.isCaptured = true;
        }
        else
        {
            effect.dir = victim.cx < effect.x ? 1 : 0;
            effect.x += (victim.cx - effect.x) / 3;
            effect.y += (victim.cy - effect.y) / 3;
        }
    }

    private void updateDash()
    {
        bool isRight = cx < targetX;
        dashOffset += isRight ? dashStep : -dashStep;
        int headX = cx + dashOffset;
        EffectRegistry.addEffect(new Effect(dashEffect, headX, cy + 20, 2, 1, -1) { dir = isRight ? 0 : 1 });
        if (isRight ? headX < targetX : headX > targetX) return;
        endAttack();
        dir = savedDir;
        injureAll();
    }

    private void updateFlight()
    {
        if (targetIndex >= targets.Length)
        {
            endAttack();
            return;
        }
        Char target = targets[targetIndex];
        targetX = target.cx;
        targetY = target.cy;
        cx += (targetX - cx) / 3;
        cy += (targetY - cy) / 3;
        if (GameView.gameTick % 5 == 0) addPuff(cy);
        if (Math.Abs(targetX - cx) > arrivalDistance || Math.Abs(targetY - cy) > arrivalDistance) return;
        cx = targetX;
        cy = targetY;
        injure(targetIndex);
        targetIndex++;
        if (targetIndex == targets.Length) endAttack();
    }

    private void injureAll()
    {
        for (int i = 0; i < targets.Length; i++) injure(i);
    }

    private void injure(int index) => targets[index].doInjure(damages[index], 0, false, false);

    private void endAttack()
    {
        mode = modeOrdinary;
        dashStarted = false;
        dashOffset = 0;
        frameStep = 0;
        targetIndex = 0;
    }

    private void addPuff(int y) => EffectRegistry.addEffect(new Effect(puffEffect, cx, y, 2, 1, -1));

    public override void paint(Graphics g)
    {
        if (mode == modeOrdinary)
        {
            base.paint(g);
            return;
        }
        paintShadow(g);
        EffectData? sprites = mode is modeDash or modeLeap ? bodySprites : attackSprites;
        sprites?.paint(g, spriteFrame, cx, cy + GameView.groundOffset + bodyOffsetY, dir == 1 ? 0 : 1, 2);
    }

    /// <summary>Shows the next frame; some steps lead into the next mode.</summary>
    public void stepPhaseFrame(int[] sequence)
    {
        if (mode == modeDash)
        {
            if (frameStep == dashStartStep && !dashStarted)
            {
                dashStarted = true;
                addPuff(cy + 20);
            }
            if (frameStep == sequence.Length - 1)
            {
                // Too far: it strikes from where it is.
                mode = modePose;
                injureAll();
                return;
            }
        }
        else if (mode == modeLeap && frameStep == sequence.Length - 1)
        {
            mode = modeFlight;
            cy -= leapHeight;
            return;
        }
        frameStep = frameStep + 1 < sequence.Length ? frameStep + 1 : 0;
        spriteFrame = sequence[frameStep];
    }
}
