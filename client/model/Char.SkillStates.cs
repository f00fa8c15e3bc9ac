namespace Vorlan;

// Skills and states that take over a character's tick: paralysis, casts, charges, healing, the short teleport.
public partial class Char
{
    private const int maxChargeMs = 10000;

    /// <summary>A cast or charge that nothing ends stops by itself.</summary>
    private const int maxHeldTicks = 500;

    private const int longestChargeMs = 50000;

    public bool isParalysed;

    /// <summary>Seconds of paralysis left, and the time of the last one counted.</summary>
    public int paralysisSeconds;

    public long paralysisTime;

    /// <summary>A short teleport under way: ticks, then the point where it ends.</summary>
    public ref short[]? skillFrames => ref onMap.skillFrames;

    /// <summary>A short teleport has taken it from one place, and it isn't at the other yet.</summary>
    private bool isBetweenPlaces => skillFrames is [>= 1, ..];

    /// <summary>Charging in the air, and on the spot.</summary>
    public ref bool isChargingA => ref onMap.isChargingA;

    public ref bool isChargingB => ref onMap.isChargingB;

    /// <summary>The charge is on its way to the target.</summary>
    public ref bool chargeReleased => ref onMap.chargeReleased;

    public ref bool isSkillHeld => ref onMap.isSkillHeld;
    public ref long chargeStartTime => ref onMap.chargeStartTime;

    /// <summary>While it heals itself the same storage keeps when it last gained something.</summary>
    private ref long lastHealTime => ref onMap.chargeStartTime;

    /// <summary>Longest charge in milliseconds.</summary>
    public ref int chargeTicks => ref onMap.chargeTicks;

    public ref int chargeCounter => ref onMap.chargeCounter;

    /// <summary>Ticks of the cast or charge.</summary>
    public ref int heldTicks => ref onMap.heldTicks;

    public void stopAttack()
    {
        chargeReleased = false;
        isChargingA = false;
        isChargingB = false;
        isSkillHeld = false;
        if (isMe) GameScreen.getInstance().autoAttack = 0;
    }

    /// <summary>Starts charging: on the spot (kind B) or rising into the air.</summary>
    public void startCharge(bool kindB)
    {
        if (isSkillHeld || (kindB ? isChargingB : isChargingA)) return;
        if (!isMe && lastTold() is { } lastPlace) putAt(lastPlace.x, lastPlace.y);
        chargeTicks = longestChargeMs;
        chargeCounter = 0;
        heldTicks = 0;
        if (isMe)
        {
            GameScreen.getInstance().autoAttack = 0;
            if (!kindB || race == 1) RequestService.getInstance().sendUseSkillType(SkillState.CHARGE);
        }
        if (kindB)
        {
            isChargingB = true;
            chargeStartTime = SystemUtils.currentTimeMillis();
            if (race == 1) SoundManager.getInstance().playSound27();
        }
        else
        {
            isChargingA = true;
            chargeReleased = false;
        }
    }

    /// <summary>Starts charging the current skill when it is one of those that are charged.</summary>
    public void tryCharge()
    {
        if (isMe && isParalysed)
        {
            GameScreen.getInstance().autoAttack = 0;
        }
        else if (currentSkill != null && !(isMe && currentSkill.isCoolingDown))
        {
            int id = currentSkill.template.id;
            if (id is SkillKind.CHARGE_IN_AIR or SkillKind.CHARGE) startCharge(id == SkillKind.CHARGE);
        }
    }

    public bool isChargingSkill() =>
        !chargeReleased && currentSkill?.template.id is SkillKind.CHARGE_IN_AIR or SkillKind.CHARGE;

    private void updateParalysis()
    {
        if (everyTicks(5)) EffectAnimation.createAt(animationStunned, cx, cy, 1);
        frame = frameHurt;
        if (hasSecondPassed(ref paralysisTime) && --paralysisSeconds < 0) endParalysis();
        if (MapTiles.tileTypeAtTile(cx / MapTiles.tileSize, cy / MapTiles.tileSize) != 0) return;
        bobBody();
        levelEffectTicks++;
    }

    private void endParalysis()
    {
        if (!isParalysed) return;
        isParalysed = false;
        chargeTicks = 0;
        if (!isMe) return;
        GameScreen.getInstance().whiteOut = false;
        GameScreen.getInstance().flashCounter = 0;
    }

    private void updateCast()
    {
        frame = frameCharge;
        if (everyTicks(5))
        {
            EffectAnimation.createAt(animationCast, cx, cy - 10, 2);
            EffectAnimation.createAt(animationSmoke, cx, cy + 10, 1);
        }
        if (isHeldTooLong()) isCastingSpecial = false;
    }

    /// <summary>Charging on the spot, until the time is up.</summary>
    private void updateCharge()
    {
        int inAir = myChar().isOnGround() ? 0 : 1;
        playChargingSkill();
        frame = inAir == 1 && race != 2 ? frameFall : frameCharge;
        showChargeLight();
        if (isChargeOver()) releaseCharge(inAir);
        else if (isHeldTooLong()) stopAttack();
    }

    private void playChargingSkill()
    {
        updateSkillHits();
        updateSkillAnimation();
        dropTeleport();
        moveTarget = null;
    }

    /// <summary>Leaves out a short teleport, at whose end the server believes the character.</summary>
    private void dropTeleport()
    {
        if (skillFrames == null) return;
        if (isMe) (lastSentX, lastSentY) = (skillFrames[1], skillFrames[2]);
        skillFrames = null;
    }

    private void showChargeLight()
    {
        int middleY = cy - height / 2;
        if (race == 2)
        {
            if (everyTicks(3)) EffectAnimation.createAt(animationCast, cx, middleY + 10, 1);
            if (everyTicks(5)) EffectAnimation.createAt(animationGlow1, cx + Util.randomRange(-20, 20), cy + Util.randomRange(-20, 20), 1);
        }
        else if (race == 1 && everyTicks(2))
        {
            EffectAnimation.createAt(animationChargeLight, cx - dir * 18, middleY + 8, 1);
            EffectAnimation.createAt(animationChargeLight, cx + dir * 23, middleY + 15, 1);
        }
    }

    private bool isChargeOver() => SystemUtils.currentTimeMillis() - chargeStartTime > Math.Min(chargeTicks, maxChargeMs);

    private void releaseCharge(int inAir)
    {
        stopAttack();
        if (race == 2)
        {
            setSkillPaint(findSkillAnimation(isMe ? currentSkillId() : selectedSkillId), inAir);
            if (isMe) RequestService.getInstance().sendUseSkillType(SkillState.SHOW_OTHERS);
            if (!isDead()) GameScreen.getInstance().startScreenShake(cx);
        }
        else if (isMe && race == 1)
        {
            useChargedSkill(inAir);
        }
    }

    private void useChargedSkill(int inAir)
    {
        isSkillHeld = true;
        useSkill(findSkillAnimation(currentSkillId()), inAir);
        // A skill that is refused holds nobody.
        if (skillPaint == null) settleSkill();
    }

    private bool isHeldTooLong() => ++heldTicks >= maxHeldTicks;

    /// <summary>Rises for a moment, then charges in the air until the time is up.</summary>
    private void updateChargeInAir()
    {
        const int risingTicks = 20;
        playChargingSkill();
        chargeCounter++;
        if (MapTiles.isTileType(cx, cy - height, TileFlag.CEILING))
        {
            stopAttack();
            return;
        }
        if (chargeCounter == risingTicks) chargeStartTime = SystemUtils.currentTimeMillis();
        if (chargeCounter <= risingTicks)
        {
            if (actionStatus != STATUS_DEAD) actionStatus = STATUS_JUMP;
            vy = -3;
            frame = frameRise;
            cy += vy;
            return;
        }
        if (isChargeOver())
        {
            isChargingA = false;
            if (isMe)
            {
                chargeReleased = true;
                useChargedSkill(isOnGround() ? 0 : 1);
            }
            return;
        }
        frame = frameFullCharge;
        if (race == 0 && everyTicks(3)) EffectAnimation.createAt(animationFullCharge, cx, cy - height, 2);
        if (isHeldTooLong()) stopAttack();
    }

    private int currentSkillId() => currentSkill?.skillId ?? -1;

    private void updateTeleportAnimation()
    {
        const int arrivalTick = 10;
        const int arrivalAnimation = 38;
        if (isDead()) dropTeleport();
        if (skillFrames == null) return;
        int ticks = skillFrames[0];
        if (ticks < arrivalTick)
        {
            if (ticks == 0) EffectAnimation.createOnChar(animationJump, this, 1);
            skillFrames[0]++;
            return;
        }
        cx = skillFrames[1];
        cy = skillFrames[2];
        skillFrames = null;
        EffectAnimation.createOnChar(animationJump, this, 1);
        if (!isMe) return;
        if (isOnGround()) RequestService.getInstance().sendCharMove();
        else actionStatus = STATUS_FALL;
        setSkillPaint(findSkillAnimation(arrivalAnimation), isOnGround() ? 0 : 1);
    }

    /// <summary>The own healing shows its gain once a second.</summary>
    private void updateToggleSkill()
    {
        if (!isToggleSkillOn) return;
        frame = frameCharge;
        if (everyTicks(4)) EffectAnimation.createAt(animationSmoke, cx, cy + GameView.groundOffset, 1);
        if (!isMe || !hasSecondPassed(ref lastHealTime)) return;
        // Another skill may be chosen meanwhile.
        Skill? healing = currentSkill?.template.id == SkillKind.HEAL_SELF ? currentSkill : skills.items.Find(static skill => skill.template.id == SkillKind.HEAL_SELF);
        if (healing == null) return;
        long hpGain = maxHp * healing.effectValue / 100;
        long mpGain = maxMp * healing.effectValue / 100;
        hp = Math.Min(hp + hpGain, maxHp);
        mp = Math.Min(mp + mpGain, maxMp);
        if (hp < maxHp) showFlyingText($"+{hpGain} {TextTable.hpLabel}", GameFont.KIND_RED, 20);
        if (mp < maxMp) showFlyingText($"+{mpGain} {TextTable.kiLabel}", GameFont.KIND_BLUE_BORDER, 20);
        RequestService.getInstance().sendUseSkillType(SkillState.STILL_ON);
    }
}
