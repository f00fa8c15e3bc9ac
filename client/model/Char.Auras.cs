/*
 * Paints light behind and in front of the character, chosen by powerLevel, auraId or setEffectId.
 * showsPowerAura and showsOwnAura never hold together, so the first two kinds exclude each other.
 * Both wait until the character has stood still for auraDelay. Only the front painters restart
 * that wait and start the dust, so the back ones depend on them through auraShowTime. Set effects
 * skip all these checks.
 */
namespace Vorlan;

// Light around those who stand still: the aura of a high power level, an aura from the server, and worn sets.
public partial class Char
{
    public const string auraImagePrefix = "aura_";
    public const string setEffectPrefix = "set_eff_";

    /// <summary>An aura appears after this time of standing still, in milliseconds.</summary>
    private const int auraDelay = 1500;

    /// <summary>Options of the player: the own character shows its power in place of its aura; anybody shows power.</summary>
    public static bool showAuras = true;

    public static bool showEffects = true;

    /// <summary>Dust puffs that the next aura still owes.</summary>
    public bool auraFlag1;

    public bool auraFlag2;

    /// <summary>Time from which on auras show, in milliseconds.</summary>
    public long auraShowTime;

    private readonly NamedFrames auraBack = new(auraImagePrefix, "_0");
    private readonly NamedFrames auraFront = new(auraImagePrefix, "_1");
    private readonly NamedFrames setEffectBack = new(setEffectPrefix, "_0");
    private readonly NamedFrames setEffectFront = new(setEffectPrefix, "_1");

    public void paintPowerAuraBack(Graphics g)
    {
        if (!showsPowerAura() || !isStandingStill() || !isAuraTime()) return;
        // Level 15 has no light behind, 18 gets 7598 and 22 gets 7677; paintAuraStrip turns -1
        // away.
        int imageId = powerLevel switch
        {
            < 16 => -1,
            < 19 => 7598,
            < 22 => 7676,
            < 25 => 7677,
            _ => 7678,
        };
        paintAuraStrip(g, imageId);
    }

    public void paintPowerAuraFront(Graphics g)
    {
        if (!showsPowerAura()) return;
        if (!isStandingStill())
        {
            restartAuraDelay();
            return;
        }
        if (powerLevel < 14 || !isAuraTime()) return;
        if (!GameView.lowGraphic && (auraFlag1 || auraFlag2))
        {
            auraFlag1 = auraFlag2 = false;
            startAuraPuffs();
        }
        // Levels below 14 have returned already, so the last case means 16 to 21; from 22 on
        // nothing is painted in front.
        switch (powerLevel)
        {
            case 14:
                paintAuraFrame(g, GameView.blueFrames);
                break;
            case 15:
                paintAuraFrame(g, GameView.violetFrames);
                break;
            case <= 21:
                paintAuraStrip(g, 7599);
                break;
        }
    }

    public void paintAuraBack(Graphics g)
    {
        if (showsOwnAura() && isStandingStill() && isAuraTime()) paintStandingFrames(g, auraBack.find(auraId), cy);
    }

    public void paintAuraFront(Graphics g)
    {
        if (!showsOwnAura() || GameView.lowGraphic) return;
        if (!isStandingStill())
        {
            restartAuraDelay();
            return;
        }
        // Negative until the aura is due: -999 comes 501 ms after the last restart and -499 comes
        // 1001 ms after it, so two bursts of dust precede the aura.
        long timeShown = SystemUtils.currentTimeMillis() - auraShowTime;
        if (auraFlag1 && timeShown >= -999)
        {
            auraFlag1 = false;
            startAuraPuffs();
        }
        if (auraFlag2 && timeShown >= -499)
        {
            auraFlag2 = false;
            startAuraPuffs();
        }
        if (isAuraTime()) paintStandingFrames(g, auraFront.find(auraId), cy + 2);
    }

    public void paintSetEffectBack(Graphics g)
    {
        if (setEffectId != -1) paintStandingFrames(g, setEffectBack.find(setEffectId), cy + 3);
    }

    public void paintSetEffectFront(Graphics g)
    {
        if (setEffectId != -1) paintStandingFrames(g, setEffectFront.find(setEffectId), cy + 8);
    }

    /// <summary>
    /// With an auraId of 3 the own character shows power, if showEffects allows it, while showAuras
    /// is on, and that aura when it is off; others show the aura in both cases.
    /// </summary>
    private bool showsPowerAura() => showEffects && (auraId < 0 || isMe && showAuras);

    private bool showsOwnAura() => auraId >= 0 && !(isMe && showAuras);

    private bool isStandingStill() => actionStatus is STATUS_STAND or STATUS_LANDED;

    /// <summary>
    /// An open panel hides the aura but doesn't stop the clock, so it can be back as soon as the
    /// panel closes.
    /// </summary>
    private bool isAuraTime() => !GameView.panel.isShow && SystemUtils.currentTimeMillis() > auraShowTime;

    /// <summary>
    /// Called on each painted frame without standing still, so the delay counts from the last such
    /// frame.
    /// </summary>
    private void restartAuraDelay()
    {
        auraFlag1 = auraFlag2 = true;
        auraShowTime = SystemUtils.currentTimeMillis() + auraDelay;
    }

    private void startAuraPuffs()
    {
        startDustPuffs();
        levelEffect(1);
    }

    /// <summary>Paints an aura whose four frames stand below each other in a small image.</summary>
    private void paintAuraStrip(Graphics g, int imageId)
    {
        FrameStrip?[] strips = SmallImageCache.entries;
        if (imageId < 0 || imageId >= strips.Length) return;
        if (strips[imageId]?.image is not { } image)
        {
            SmallImageCache.requestImage(imageId);
            return;
        }
        int frameHeight = image.getHeight() / 4;
        // Each row lasts 4 ticks and the cycle 16: tick 22 gives 22 / 4 = 5, then 5 % 4 = 1, the
        // second row.
        int row = GameView.gameTick / 4 % 4;
        g.drawRegion(image, 0, row * frameHeight, image.getWidth(), frameHeight, 0, cx, cy + 2, StaticTables.BOTTOM_HCENTER);
    }

    private void paintAuraFrame(Graphics g, Image?[] frames) =>
        g.drawImage(frames[GameView.gameTick % frames.Length], cx, cy + 9, StaticTables.BOTTOM_HCENTER);

    private void paintStandingFrames(Graphics g, FrameImage? frames, int y)
    {
        // Null or empty frames paint nothing, which also keeps the modulo from dividing by 0.
        if (frames is { frameCount: > 0 })
        {
            int transform = Graphics.transformFor(dir);
            frames.drawFrame(GameView.gameTick / 4 % frames.frameCount, cx, y, transform, StaticTables.BOTTOM_HCENTER, g);
        }
    }
}
