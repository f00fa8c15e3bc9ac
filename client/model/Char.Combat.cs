namespace Vorlan;

// Taking hits, dying, and who may attack whom.
public partial class Char
{
    private const int hurtLength = 6;

    /// <summary>Ticks of the pose and blink after a hit.</summary>
    public sbyte hurtTicks;

    /// <summary>The last hit was a critical one.</summary>
    public bool hitIsCrit;

    /// <summary>The next hit is the deadly one.</summary>
    public ref bool dieAfterHit => ref onMap.dieAfterHit;

    /// <summary>Who has dealt the own character a blow that hasn't landed yet, and the loss that it brings.</summary>
    public ref Char? pendingHitBy => ref onMap.pendingHitBy;

    public ref long pendingDamage => ref onMap.pendingDamage;

    /// <summary>Where a death that waits for the next update happens; both 0 when none does.</summary>
    public ref short pendingDieX => ref onMap.pendingDieX;

    public ref short pendingDieY => ref onMap.pendingDieY;

    public bool isAboutToDie => pendingDieX != 0 || pendingDieY != 0;

    /// <summary>While set, the gauge waits before it follows a loss.</summary>
    public bool hpBarChanged;

    public int hpBarTicks;

    /// <summary>1 while transformed into a giant.</summary>
    public sbyte transformKind;

    /// <summary>Without HP, until it is revived.</summary>
    public bool isExhausted => hp <= 0 && reviveOffered;

    /// <summary>Starts no walk.</summary>
    public bool isMoveLocked =>
        isDead() || isExhausted || isParalysed || isTeleporting
        || isChargingA || isChargingB || chargeReleased || isCastingSpecial;

    /// <summary>Id of the skill by which another character holds this one; 0 free.</summary>
    public ref int boundSkillId => ref onMap.boundSkillId;

    /// <summary>This character holds <see cref="targetChar"/> or <see cref="targetMob"/>.</summary>
    public ref bool hasTarget => ref onMap.hasTarget;

    public ref Char? targetChar => ref onMap.targetChar;
    public ref Mob? targetMob => ref onMap.targetMob;

    /// <summary>Whom it holds is still there and hasn't been freed.</summary>
    private bool hasGrip => targetChar is { boundSkillId: not 0 } || targetMob is { boundSkillId: not 0, status: > Mob.STATUS_DEAD };

    // States that the server puts on a character, named by the skills that cause them.
    public bool hasSkillEffect33;
    public bool hasSkillEffect40;
    public bool hasSkillEffect41;

    /// <summary>Others have bound or stunned it.</summary>
    public bool isHeldBySkill => boundSkillId != 0 || hasSkillEffect40 || hasSkillEffect41 || isParalysed;

    public bool skillEffect39Pending;
    public Effect? skillEffect33;

    /// <summary>Takes a loss and shows it; with no loss, the miss.</summary>
    public void doInjure(long hpDamage, long mpDamage, bool crit, bool forceText)
    {
        hitIsCrit = crit;
        hp = Math.Max(hp - hpDamage, 0);
        mp = Math.Max(mp - mpDamage, 0);
        holdHudBars();
        if (forceText || pkMode != FightMode.PRACTICE) showDamageText(hpDamage, crit);
        if (hpDamage > 0) hurtTicks = hurtLength;
        EffectAnimation.createOnChar(animationHit, this, 1);
        if (dieAfterHit)
        {
            dieAfterHit = false;
            startDie(groundX, groundY);
        }
    }

    /// <summary>Takes a blow that lands with the attacker's missile, or without one when that can't come any more.</summary>
    public void awaitHit(Char attacker, long damage, bool crit, bool deadly)
    {
        takePendingHit();
        pendingHitBy = attacker;
        pendingDamage = damage;
        hitIsCrit = crit;
        dieAfterHit = deadly;
        if (!attacker.isUsingSkill()) takePendingHit();
    }

    private void takePendingHit()
    {
        if (pendingHitBy == null) return;
        pendingHitBy = null;
        doInjure(pendingDamage, 0, hitIsCrit, false);
    }

    /// <summary>Lets the blow that this character has dealt the own one land now.</summary>
    public void landPendingHit()
    {
        if (myCharInstance is { } me && me.pendingHitBy == this) me.takePendingHit();
    }

    private void showDamageText(long damage, bool crit)
    {
        if (damage > 0)
        {
            int style = crit ? GameFont.KIND_YELLOW_BORDER : GameFont.KIND_RED;
            showFlyingText("-" + damage, style);
        }
        else
        {
            int style = isMe ? GameFont.KIND_WHITE_BORDER : GameFont.KIND_WHITE_GREY;
            showFlyingText(TextTable.miss, style);
        }
    }

    /// <summary>Shows that another character's attack has hit.</summary>
    public void markHit()
    {
        holdHudBars();
        hurtTicks = hurtLength;
        EffectAnimation.createOnChar(animationOthersHit, this, 1);
        hpBarTicks = 0;
        hpBarChanged = true;
    }

    /// <summary>Lets the own character's gauges wait before they follow a loss.</summary>
    private void holdHudBars()
    {
        if (isMe)
        {
            var screen = GameScreen.getInstance();
            screen.hpHold = true;
            screen.hpHoldTicks = 0;
            holdMpBar();
        }
    }

    private static void holdMpBar()
    {
        var screen = GameScreen.getInstance();
        screen.mpHold = true;
        screen.mpHoldTicks = 0;
    }

    /// <summary>Throws the character towards the place of its death.</summary>
    public void startDie(int x, int y)
    {
        isCastingSpecial = false;
        transformKind = 0;
        if (projectileEffect == null) landPendingHit();
        if (isMe)
        {
            if (dieAfterHit) return;
            for (int i = 0; i < GameScreen.chars.size(); i++) GameScreen.chars.elementAt(i)!.killTargetId = NOBODY;
            GameView.panel.infoBubble = null;
            if (GameView.panel2 != null) GameView.panel2.infoBubble = null;
        }
        endParalysis();
        isCaptured = false;
        boundSkillId = 0;
        endOwnHold();
        hp = 0;
        statusTicks = 0;
        destX = x;
        destY = y;
        actionStatus = STATUS_DEADFALL;
        duelTargetId = NOBODY;
        killTargetId = NOBODY;
        dropBlow();
        pkMode = FightMode.PEACE;
    }

    /// <summary>True when the own character may attack this other one.</summary>
    public bool canAttack(Char? other)
    {
        Char me = myChar();
        return other != null && me.currentSkill is { template.type: not (SkillType.FRIEND or SkillType.DEAD) } && me.isEnemyOf(other, alsoByHunt: true);
    }

    /// <summary>Whatever the skill: by modes and flags, and by duels and hunts when these count, too.</summary>
    public bool isEnemyOf(Char other, bool alsoByHunt) =>
        !other.isDead() && (isAtWarWith(other) || isFlagEnemyOf(other) || alsoByHunt && isInHuntWith(other));

    private bool isAtWarWith(Char other) =>
        pkMode == FightMode.AGAINST_ALL || other.pkMode == FightMode.AGAINST_ALL
        || pkMode == other.pkMode && pkMode is FightMode.MELEE or FightMode.DUEL or FightMode.PRACTICE;

    private bool isInHuntWith(Char other) =>
        isHunting(duelTargetId, other) || !isKillProtectedMap() && (isHunting(killTargetId, other) || isHunting(other.killTargetId, this));

    private static bool isHunting(int targetId, Char target) => targetId >= 0 && targetId == target.charId;

    private bool isFlagEnemyOf(Char other)
    {
        const int flagAgainstAll = 8;
        return teamFlag != 0 && other.teamFlag != 0 && (teamFlag != other.teamFlag || teamFlag == flagAgainstAll);
    }

    public bool canAttackFocus() => mobFocus != null || canAttack(charFocus);

    public void setTargetChar(Char target)
    {
        targetChar = target;
        dir = cx < target.cx ? 1 : -1;
        hasTarget = true;
    }

    public void setTargetMob(Mob target)
    {
        targetMob = target;
        dir = cx < target.x ? 1 : -1;
        hasTarget = true;
    }

    /// <summary>Ends a hold, whichever end of it this character is.</summary>
    public void clearTargetChar()
    {
        if (hasTarget) hasTarget = false;
        else boundSkillId = 0;
        targetChar = null;
        targetMob = null;
    }

    /// <summary>Leaves the map: whom it held is free, and its last blow lands.</summary>
    public virtual void letGo()
    {
        landPendingHit();
        endOwnHold();
    }

    private void endOwnHold()
    {
        if (!hasTarget) return;
        if (targetChar != null) targetChar.boundSkillId = 0;
        targetMob?.clearFlagOnce();
        clearTargetChar();
    }

    /// <summary>Frees the character from all holds and states of others' skills.</summary>
    public void clearTargets()
    {
        boundSkillId = 0;
        hasTarget = false;
        targetChar = null;
        targetMob = null;
        hasSkillEffect33 = false;
        hasSkillEffect40 = false;
        hasSkillEffect41 = false;
        skillEffect33 = null;
    }
}
