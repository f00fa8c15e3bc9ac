namespace Vorlan;

// What happens around a character: attached effects, chat, the progress bar, fusion, arrival and revival.
public partial class Char
{
    // Animations of the game data.
    private const int animationSmoke = 1;
    private const int animationOthersHit = 8;
    private const int animationJump = 60;
    private const int animationChargeLight = 70;
    private const int animationHit = 80;
    private const int animationRevived = 109;
    private const int animationWind = 111;
    private const int animationStunned = 113;
    private const int animationGlow1 = 114;
    private const int animationGlow2 = 131;
    private const int animationGlow3 = 132;
    private const int animationFullCharge = 153;
    private const int animationCast = 154;
    private const int animationPutAside = 173;

    // Effect templates.
    private const int effectDust = 19;
    private const int effectSmoke = 23;
    private const int effectHeld = 32;
    private const int effectSkill33 = 33;
    private const int effectFusion = 34;
    private const int effectFusion6 = 38;
    private const int effectSkill39 = 39;
    private const int effectSkill41 = 41;
    private const int effectAppear = 107;

    public readonly ObjectList<Effect> effects = new();

    /// <summary>Blessings and curses with an end, as the server reports them.</summary>
    public readonly ObjectList<CharEffect> charEffects = new();

    /// <summary>An icon that follows the character overhead.</summary>
    public IconAnimation? overheadIcon;

    public InfoBox? chatBox;

    /// <summary>The own character's progress bar, shown while <see cref="progressTicks"/> is above 0.</summary>
    public string progressText = "";

    public short progressValue;
    public short progressMax;

    /// <summary>Seconds left.</summary>
    public short progressTicks;

    /// <summary>Time of the last second counted, in milliseconds.</summary>
    public long progressStartTime;

    /// <summary>The fusion's flashes hide the character.</summary>
    public bool isFusing;

    public const int fusionLength = 50;
    public int fusionTicks;
    public bool isFused;

    /// <summary>The character is about to appear and isn't shown yet.</summary>
    public ref bool appearPending => ref onMap.appearPending;

    /// <summary>Ticks for which the character has stood, hovered or ridden.</summary>
    public int levelEffectTicks;

    public int effectFrameIndex;
    public int effectFrame;
    public readonly int[] effectFrameList = [1, 1, 1, 1, 2, 2, 2, 2, 3, 3, 3, 3, 2, 2, 2];

    /// <summary>Attaches an effect in place of one with the same id.</summary>
    public void addEffect(Effect effect)
    {
        removeEffect(0, effect.id);
        effects.addElement(effect);
    }

    /// <summary>Removes the effect with this id; kind -1 removes all.</summary>
    public void removeEffect(int kind, int id)
    {
        if (kind == -1) effects.removeAllElements();
        else if (findEffect(id) is { } effect) effects.removeElement(effect);
    }

    /// <summary>A curse that takes the keys away.</summary>
    private bool hasLockingEffect() => charEffects.items.Exists(static effect => effect.template.type == 10);

    public Effect? findEffect(int id)
    {
        for (int i = 0; i < effects.size(); i++)
        {
            if (effects.elementAt(i)!.id == id) return effects.elementAt(i);
        }
        return null;
    }

    public void updateEffects()
    {
        // Backwards, as an effect leaves the list when it ends.
        for (int i = effects.size() - 1; i >= 0; i--) effects.elementAt(i)!.update();
    }

    public void addChatText(string text)
    {
        chatBox ??= new InfoBox();
        chatBox.addInfo(text);
    }

    public void setProgressBar(string caption, int value, int max, int seconds)
    {
        progressText = caption;
        progressValue = (short)value;
        progressMax = (short)max;
        progressTicks = (short)seconds;
        progressStartTime = SystemUtils.currentTimeMillis();
    }

    private void updateProgressBar()
    {
        if (progressTicks > 0 && hasSecondPassed(ref progressStartTime)) progressTicks--;
    }

    /// <summary>Starts the light of a fusion; kind 1 ends the fused state.</summary>
    public void startFusion(int kind)
    {
        fusionTicks = 0;
        if (kind is 4 or 5)
        {
            if (isMe) RequestService.getInstance().sendFusion(kind);
            EffectRegistry.addEffect(new Effect(effectFusion, cx, cy + 12, 2, 1, -1));
        }
        else if (kind == 6)
        {
            EffectRegistry.addEffect(new Effect(effectFusion6, cx, cy + 12, 2, 1, -1));
        }
        if (isMe) GameView.panel.hide();
        isFusing = true;
        isFused = kind != 1;
    }

    public void endFusion()
    {
        isFusing = false;
        fusionTicks = 0;
    }

    private void updateFusion()
    {
        if (isFusing && ++fusionTicks >= fusionLength) endFusion();
        if (isFused && everyTicks(25)) EffectAnimation.createOnChar(animationGlow1, this, 1);
    }

    /// <summary>Hides the character behind the light of its arrival or departure.</summary>
    public void showAppearEffect()
    {
        appearPending = true;
        EffectRegistry.addEffect(new Effect(effectAppear, cx, cy + 25, 3, 15, 1));
    }

    public void addAppearEffect()
    {
        appearPending = false;
        EffectRegistry.addEffect(new Effect(effectAppear, cx, cy + 25, 3, 10, 1));
    }

    public void revive()
    {
        dieAfterHit = false;
        pendingHitBy = null;
        hp = maxHp;
        mp = maxMp;
        forgetWay();
        stop();
        standOrFall();
        EffectAnimation.createOnChar(animationRevived, this, 2);
        if (isMe) endExhaustion();
    }

    /// <summary>The own character has HP again: no revival is offered any more.</summary>
    public void endExhaustion()
    {
        reviveOffered = false;
        GameScreen.getInstance().center = null;
        GameScreen.showSkillBar = true;
        // The menu that offers it closes; any other stays.
        if (GameView.menu.commands.items.Exists(static command => command.action == ScreenAction.waitWhileDead)) GameView.menu.shown = false;
    }

    /// <summary>Dust and sparks around those of high power who stand still or ride.</summary>
    public void updateLevelEffects()
    {
        if (GameView.panel.isShow || isFusing || hasPendingPosition || isDollarNamed || isHashNamed || transformKind == 1) return;
        if (auraId >= 0 && !(isMe && showAuras)) return;
        levelEffectTicks++;
        if (powerLevel is < 9 or > 13) return;
        if (levelEffectTicks is 40 or 50 && !GameView.lowGraphic)
        {
            startDustPuffs();
            levelEffect(1);
        }
        if (levelEffectTicks > 50) startLevelSparks();
    }

    private void startLevelSparks()
    {
        bool isStrong = powerLevel > 12;
        if (everyTicks(25) && (race == 0 || race == 2 && isStrong)) EffectAnimation.createOnChar(animationGlow1, this, 1);
        if (everyTicks(4) && (race == 1 || race == 0 && isStrong)) EffectAnimation.createOnChar(animationGlow3, this, 1);
        if (everyTicks(7) && (race == 2 || race == 1 && isStrong)) EffectAnimation.createOnChar(animationGlow2, this, 1);
    }

    /// <summary>The ring of dust of high power: kind 1 at the feet, kind 3 on the ground when the feet are close to it.</summary>
    public void levelEffect(int kind)
    {
        if (GameView.lowGraphic || powerLevel < 9) return;
        if (kind == 1) EffectRegistry.addEffect(new Effect(effectDust, cx - 5, cy + 20, 2, 1, -1));
        else if (kind == 3 && groundY - cy <= 5) EffectRegistry.addEffect(new Effect(effectDust, cx - 5, groundY + 20, 2, 1, -1));
    }

    public void nextEffectFrame(int[] list)
    {
        effectFrameIndex = effectFrameIndex + 1 < list.Length ? effectFrameIndex + 1 : 0;
        effectFrame = list[effectFrameIndex];
    }

    /// <summary>Two dust puffs that drift apart.</summary>
    private void startDustPuffs()
    {
        var view = GameView.getInstance();
        view.startSideEffect(-1, cx + 8, cy);
        view.startSideEffect(1, cx - 8, cy);
    }

    /// <summary>True on every n-th tick of the game.</summary>
    private static bool everyTicks(int n) => GameView.gameTick % n == 0;

    /// <summary>True at most once a second; the time stamp then moves on to now.</summary>
    private static bool hasSecondPassed(ref long lastTime)
    {
        long now = SystemUtils.currentTimeMillis();
        if (now - lastTime < 1000) return false;
        lastTime = now;
        return true;
    }
}
