namespace Vorlan;

// Using a skill: what it costs, how it looks, and whom it hits.
public partial class Char
{
    public readonly ObjectList<Skill> skills = new();

    /// <summary>Skills offered for the key and on-screen slots.</summary>
    public readonly ObjectList<Skill> keySkills = new();

    /// <summary>The disciple's skills.</summary>
    public Skill?[] skillSlots = [];

    public Skill? currentSkill;
    public int selectedSkillId;

    /// <summary>The skill animation in use, and the variant of it that is played.</summary>
    public ref SkillAnimation? skillPaint => ref onMap.skillPaint;

    public ref SkillAnimation? skillPaintInfo => ref onMap.skillPaintInfo;

    /// <summary>0 plays the animation's frames for the ground, 1 those for the air.</summary>
    public int skillInAir;

    public ref TargetRecord?[]? skillTargets => ref onMap.skillTargets;

    /// <summary>Targets that the server has named for another character's attack.</summary>
    public ref Mob[]? pendingHitMobs => ref onMap.pendingHitMobs;

    public ref Char[]? pendingHitChars => ref onMap.pendingHitChars;

    /// <summary>The arrow and the dart of the current skill.</summary>
    public ref CharProjectile? projectile => ref onMap.projectile;

    public ref ProjectileEffect? projectileEffect => ref onMap.projectileEffect;

    public ref bool attackSent => ref onMap.attackSent;

    /// <summary>Neither moves nor uses skills, also on the next map, until the server ends it.</summary>
    public bool isSkillLocked;

    private const int leapAnswerMs = 3500;

    /// <summary>When a skill has moved the own character; 0 when no answer to that is awaited.</summary>
    public ref long leapTime => ref onMap.leapTime;

    /// <summary>The own position isn't reported until the server has answered a leap. Of a refused one it says nothing.</summary>
    public bool isTeleportSkill => SystemUtils.currentTimeMillis() - leapTime < leapAnswerMs;

    /// <summary>Healing itself until it moves or uses the skill again.</summary>
    public bool isToggleSkillOn;

    public ref bool isCastingSpecial => ref onMap.isCastingSpecial;

    /// <summary>Starts a skill; the own character pays for it and tells the server.</summary>
    public void useSkill(SkillAnimation? animation, int inAir)
    {
        // A blow whose dart is still on its way stays sent: pressed keys don't repeat it.
        if (projectileEffect == null) attackSent = false;
        if (isSkillLocked || isMe && !mayUseSkill() || MapTiles.isMapInList()) return;
        if (isMe && !(payForSkill(currentSkill!) && startOwnSkill(currentSkill!))) return;
        setSkillPaint(substituteAnimation(animation), inAir);
    }

    private bool mayUseSkill()
    {
        if (isDead() || currentSkill == null || currentSkill.template.id == SkillKind.COSTS_HP && hp <= maxHp / 10) return false;
        if (isTargetGone()) stopAttack();
        bool isAnyBound = boundSkillId > 0 || charFocus is { boundSkillId: > 0 } || mobFocus is { boundSkillId: > 0 };
        return !(currentSkill.template.id == SkillKind.BIND && isAnyBound)
            && !hasSkillEffect40 && !hasSkillEffect41
            && projectileEffect == null;
    }

    private bool isTargetGone() =>
        mobFocus == null && charFocus == null
        || mobFocus is { status: Mob.STATUS_GONE or Mob.STATUS_DEAD }
        || charFocus != null && charFocus.isDead();

    /// <summary>Takes the price of a skill; false while it can't be used.</summary>
    internal bool payForSkill(Skill skill)
    {
        if (skill.template.isType2() && charFocus == null || skill.isCoolingDown) return false;
        skill.lastUseTime = SystemUtils.currentTimeMillis();
        mp = skill.template.takesAllMana ? 1 : Math.Max(mp - manaCost(skill), 0);
        vitality--;
        holdMpBar();
        return true;
    }

    private long manaCost(Skill skill) => skill.template.costsPercentOfMana ? maxMp * skill.manaUse / 100 : skill.manaUse;

    public bool hasManaFor(Skill skill) => mp >= manaCost(skill);

    /// <summary>The same for a skill that the game chooses: one that takes all KI is content with 1.</summary>
    public bool hasManaForAutomatic(Skill skill) => skill.template.takesAllMana ? mp >= 1 : hasManaFor(skill);

    /// <summary>Of the skills in these slots that fit and are ready and paid for, the one with the longest pause.</summary>
    public Skill? findStrongestSkill(Skill?[] slots, Func<Skill, bool> isFit)
    {
        Skill? strongest = null;
        foreach (Skill? skill in slots)
        {
            if (skill is { isCoolingDown: false } && isFit(skill) && hasManaForAutomatic(skill) && (strongest == null || skill.coolDown > strongest.coolDown))
            {
                strongest = skill;
            }
        }
        return strongest;
    }

    /// <summary>Does what only this skill does; false when no animation follows.</summary>
    private bool startOwnSkill(Skill skill)
    {
        var service = RequestService.getInstance();
        var sounds = SoundManager.getInstance();
        switch (skill.template.id)
        {
            case SkillKind.STUN:
                service.sendUseSkillType(SkillState.STUN);
                GameScreen.getInstance().flashPending = true;
                sounds.playSound21();
                return true;
            case SkillKind.HEAL_FRIEND:
                sounds.playSound22();
                return true;
            case SkillKind.HEAL_SELF:
                toggleHealing(service);
                return true;
            case 12:
                service.sendUseSkillType(SkillState.SHOW_OTHERS);
                return true;
            case 13:
                startCast(SkillState.CAST);
                return false;
            case SkillKind.SELF_BLAST:
                sounds.playSound23();
                service.sendUseSkillType(SkillState.CHARGE_BLAST);
                startCharge(true);
                return true;
            case 19:
                service.sendUseSkillType(SkillState.USE_19);
                return false;
            case 21:
                service.sendUseSkillType(SkillState.USE_21);
                return false;
            case 24:
                startCast(SkillState.CAST_24);
                return false;
            default:
                return true;
        }
    }

    private void toggleHealing(RequestService service)
    {
        isToggleSkillOn = !isToggleSkillOn;
        if (isToggleSkillOn)
        {
            service.sendUseSkillType(SkillState.SWITCHED_ON);
            lastHealTime = SystemUtils.currentTimeMillis();
        }
        else
        {
            service.sendUseSkillType(SkillState.SWITCHED_OFF);
        }
    }

    /// <summary>Moving and dying end the healing; only the own character tells the server.</summary>
    internal void endToggleSkill()
    {
        if (isToggleSkillOn)
        {
            isToggleSkillOn = false;
            if (isMe) RequestService.getInstance().sendUseSkillType(SkillState.SWITCHED_OFF);
        }
    }

    private void startCast(int useType)
    {
        if (transformKind != 0)
        {
            GameScreen.getInstance().autoAttack = 0;
        }
        else if (!isSkillHeld)
        {
            SoundManager.getInstance().playSound23();
            RequestService.getInstance().sendUseSkillType(useType);
            isCastingSpecial = true;
            heldTicks = 0;
        }
    }

    /// <summary>Some animations stand for others, which come with a jump to the target or an effect.</summary>
    private SkillAnimation? substituteAnimation(SkillAnimation? animation)
    {
        if (transformKind == 1 && animation is { id: >= 35 and <= 41 }) animation = findSkillAnimation(106);
        if (animation is { id: >= 128 and <= 134 })
        {
            animation = findSkillAnimation(animation.id - 65);
            jumpToFocus();
        }
        if (animation is { id: >= 107 and <= 113 })
        {
            animation = findSkillAnimation(animation.id - 44);
            EffectRegistry.addEffect(new Effect(effectSmoke, cx, cy + height / 2, 3, 2, 1));
        }
        return animation;
    }

    private void jumpToFocus()
    {
        if (charFocus != null) putAt(charFocus.cx, charFocus.cy);
        if (mobFocus != null) putAt(mobFocus.x, mobFocus.y);
        EffectAnimation.createAt(animationJump, cx, cy, 1);
        leapTime = SystemUtils.currentTimeMillis();
    }

    /// <summary>Starts an animation from its first frame; basic attacks vary at random.</summary>
    public void setSkillPaint(SkillAnimation? animation, int inAir)
    {
        skillPaint = animation;
        skillPaintInfo = chooseVariant(animation);
        skillInAir = inAir;
        resetSkillLayers();
        skillEffX1 = skillEffX2 = skillEffX3 = 0;
        skillEffY1 = skillEffY2 = skillEffY3 = 0;
        isSkillFrameNew = true;
        vy = 0;
    }

    private SkillAnimation? chooseVariant(SkillAnimation? animation)
    {
        const int variantCount = 7;

        // The first attack of each row of variants, and how many of them an animation picks from.
        (int first, int choices) = animation?.id switch
        {
            >= 0 and <= 6 => (0, animation.id + 4),
            >= 14 and <= 20 => (14, animation.id - 10),
            >= 28 and <= 34 when transformKind == 1 => (105, 0),
            >= 28 and <= 34 => (28, animation.id - 24),
            >= 63 and <= 69 => (63, animation.id - 59),
            >= 107 and <= 109 => (107, animation.id - 103),
            _ => (-1, 0),
        };
        if (first < 0) return animation;
        int variant = choices > 0 ? Math.Clamp(Util.random(choices) - 1, 0, variantCount - 1) : 0;
        return findSkillAnimation(first + variant) ?? animation;
    }

    /// <summary>The frames of the animation in use; null while none is.</summary>
    public SkillAnimationFrame[]? getSkillHitFrames()
    {
        if (skillPaint == null || skillPaintInfo == null) return null;
        return skillInAir == 0 ? skillPaintInfo.groundFrames : skillPaintInfo.airFrames;
    }

    public bool isBasicAttackPaint() =>
        skillPaint is { id: >= 0 and <= 6 or >= 14 and <= 20 or >= 28 and <= 34 or >= 63 and <= 69 };

    /// <summary>Lands the skill: marks its targets, and tells the server for the own character.</summary>
    public void applySkillToTargets()
    {
        SkillAnimation? animation = projectileEffect != null ? dartAnimation : skillPaintInfo;
        if (animation == null) return;
        EffectFrames hitEffect = findEffectFrames(animation.hitEffectId) ?? NO_EFFECT;
        if (isMe)
        {
            applyOwnSkill(hitEffect);
        }
        else if (pendingHitMobs != null)
        {
            skillTargets = Array.ConvertAll(pendingHitMobs, mob => new TargetRecord { mob = mob, effect = hitEffect });
            pendingHitMobs = null;
        }
        else if (pendingHitChars != null)
        {
            skillTargets = Array.ConvertAll(pendingHitChars, c => new TargetRecord { character = c, effect = hitEffect });
            pendingHitChars = null;
        }
    }

    private void applyOwnSkill(EffectFrames hitEffect)
    {
        ObjectList<Mob> mobs = new();
        ObjectList<Char> chars = new();
        if (charFocus != null)
        {
            chars.addElement(charFocus);
            skillTargets = [new TargetRecord { character = charFocus, effect = hitEffect }];
        }
        else if (mobFocus != null)
        {
            mobs.addElement(mobFocus);
            skillTargets = [new TargetRecord { mob = isCurrentSkillType3() ? null : mobFocus, effect = hitEffect }];
        }
        else
        {
            skillTargets = [];
            stopAttack();
        }
        if (!isCurrentSkillType3() && !attackSent)
        {
            int kind = mobFocus != null ? RequestService.aimAtMob : charFocus != null ? RequestService.aimAtChar : RequestService.aimAtNobody;
            RequestService.getInstance().sendSkillAttack(mobs, chars, kind);
            attackSent = true;
        }
    }

    /// <summary>Hits the targets of the skill that has landed and plays the pictures of the hits.</summary>
    public void updateSkillHits()
    {
        for (int i = 0; i < skillTargets?.Length; i++)
        {
            if (skillTargets[i] is { } target)
            {
                if (!target.applied)
                {
                    target.applied = true;
                    hit(target);
                }
                target.frameIndex++;
                if (target.frameIndex >= target.effect.pieces.Length) skillTargets[i] = null;
            }
        }
        if (everyTicks(2))
        {
            stepEffectFrames(ref effectBack, ref effectBackIndex);
            stepEffectFrames(ref effectFront, ref effectFrontIndex);
        }
    }

    private void hit(TargetRecord target)
    {
        if (target.mob is { } mob)
        {
            mob.setInjure();
            mob.injuredBy = this;
            GameScreen.addMarker(mob.x, mob.y - mob.h / 2, dir);
        }
        else if (target.character is { } character)
        {
            if (character.charId >= 0) character.markHit();
            GameScreen.addMarker(character.cx, character.cy - character.height / 2, dir);
        }
    }

    private static void stepEffectFrames(ref EffectFrames? effect, ref int index)
    {
        if (effect != null && index >= 0 && ++index >= effect.pieces.Length)
        {
            effect = null;
            index = -1;
        }
    }

    public bool isCurrentSkillType2() => currentSkill?.template.isType2() == true;

    public bool isCurrentSkillType3() => currentSkill?.template.isType3() == true;

    /// <summary>The own character's current skill, on the ground or in the air.</summary>
    public void useCurrentSkill()
    {
        GameScreen.getInstance().autoAttack = 0;
        useSkill(findSkillAnimation(currentSkill?.skillId ?? -1), myChar().isOnGround() ? 0 : 1);
    }

    /// <summary>What this character has learned of a skill.</summary>
    public Skill? getSkill(SkillTemplate template)
    {
        for (int i = 0; i < skills.size(); i++)
        {
            if (skills.elementAt(i)!.template.id == template.id) return skills.elementAt(i);
        }
        return null;
    }

    public static SkillAnimation? findSkillAnimation(int id) =>
        id >= 0 && id < GameScreen.skillHitTable.Length ? GameScreen.skillHitTable[id] : null;
}
