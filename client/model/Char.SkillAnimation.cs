namespace Vorlan;

// Playing a skill's animation frame by frame: its effects, its missile and the hit at the end.
public partial class Char
{
    /// <summary>Stands for hit effects that the game data lack.</summary>
    private static readonly EffectFrames NO_EFFECT = new();

    public ref int skillFrame => ref onMap.skillFrame;

    /// <summary>Up to three effects play with a frame: which, at which picture, and where.</summary>
    public ref EffectFrames? skillEffect1 => ref onMap.skillEffect1;

    public ref EffectFrames? skillEffect2 => ref onMap.skillEffect2;
    public ref EffectFrames? skillEffect3 => ref onMap.skillEffect3;
    public int skillPartIndex1;
    public int skillPartIndex2;
    public int skillPartIndex3;
    public int skillEffX1;
    public int skillEffX2;
    public int skillEffX3;
    public int skillEffY1;
    public int skillEffY2;
    public int skillEffY3;

    /// <summary>The frame has begun: its missile leaves now, and the last frame hits.</summary>
    private ref bool isSkillFrameNew => ref onMap.isSkillFrameNew;

    /// <summary>The animation that the dart belongs to; the dart may land after its end.</summary>
    private ref SkillAnimation? dartAnimation => ref onMap.dartAnimation;

    public void updateSkillAnimation()
    {
        if (isDead() || skillPaint == null) return;
        if (mobFocus is { status: Mob.STATUS_GONE })
        {
            endSkillAnimation();
            mobFocus = null;
            charFocus = null;
            skillTargets = null;
            moveTarget = null;
            projectile = null;
            return;
        }
        SkillAnimationFrame[] frames = getSkillHitFrames() ?? [];
        if (skillFrame >= frames.Length)
        {
            // An arrow on its way keeps the pose up until it lands.
            if (projectile == null) endSkillAnimation();
            else if (!isMe) faceTarget();
            return;
        }
        if (!playSkillFrame(frames)) return;
        bool isLastFrame = isSkillFrameNew && skillFrame == frames.Length - 1;
        isSkillFrameNew = false;
        if (isLastFrame && mayLandSkill()) applySkillToTargets();
        if (!isMe) faceTarget();
    }

    /// <summary>Steps the effects, then the frame; false while the third effect holds everything up.</summary>
    private bool playSkillFrame(SkillAnimationFrame[] frames)
    {
        SkillAnimationFrame current = frames[skillFrame];
        bool isPlaying = stepSkillEffect(current.effect1Id, ref skillEffect1, ref skillPartIndex1);
        isPlaying |= stepSkillEffect(current.effect2Id, ref skillEffect2, ref skillPartIndex2);
        if (stepSkillEffect(current.effect3Id, ref skillEffect3, ref skillPartIndex3)) return false;
        if (!isPlaying)
        {
            skillFrame++;
            isSkillFrameNew = skillFrame < frames.Length;
            if (isSkillFrameNew)
            {
                current = frames[skillFrame];
                startSkillEffect(current.effect1Id, ref skillEffect1, ref skillPartIndex1, ref skillEffX1, ref skillEffY1);
                startSkillEffect(current.effect2Id, ref skillEffect2, ref skillPartIndex2, ref skillEffX2, ref skillEffY2);
                startSkillEffect(current.effect3Id, ref skillEffect3, ref skillPartIndex3, ref skillEffX3, ref skillEffY3);
            }
        }
        if (isSkillFrameNew) launchMissile(current);
        return true;
    }

    /// <summary>Shows an effect's next picture; false at its last one.</summary>
    private static bool stepSkillEffect(int id, ref EffectFrames? effect, ref int partIndex)
    {
        if (id == 0) return false;
        effect = findEffectFrames(id);
        if (effect == null || partIndex >= effect.pieces.Length - 1) return false;
        partIndex++;
        return true;
    }

    private static void startSkillEffect(int id, ref EffectFrames? effect, ref int partIndex, ref int x, ref int y)
    {
        if (id != 0)
        {
            effect = findEffectFrames(id);
            partIndex = 0;
            x = 0;
            y = 0;
        }
    }

    private void launchMissile(SkillAnimationFrame frame)
    {
        const int firstDart = 100;
        if (frame.projectileId >= firstDart) launchDart(frame, frame.projectileId - firstDart);
        else CharProjectile.launch(this, frame.projectileId, cx + frame.projectileDx, cy + frame.projectileDy);
    }

    private void launchDart(SkillAnimationFrame frame, int dartId)
    {
        if (mobFocus == null && charFocus == null)
        {
            if (isChargingA || chargeReleased) stopAttack();
            return;
        }
        int x = cx + dir * (frame.projectileDx - 10);
        int y = cy + frame.projectileDy + dartLift();
        if (!ProjectileEffect.launch(this, dartId, x, y)) return;
        dartAnimation = skillPaintInfo;
        playDartSound();
    }

    /// <summary>Darts start a little towards a target that is rather above or below than beside.</summary>
    private int dartLift()
    {
        if (mobFocus is EffectDataMob { secondForm: true }) return -20;
        int distanceX = Math.Abs((mobFocus?.x ?? charFocus!.cx) - cx);
        int distanceY = (mobFocus?.y ?? charFocus!.cy) - cy;
        if (4 * Math.Abs(distanceY) < distanceX) return 0;
        return distanceY < 0 ? -3 : 3;
    }

    private void playDartSound()
    {
        var sounds = SoundManager.getInstance();
        switch (currentSkill?.template.id)
        {
            case 1:
                sounds.playSound19();
                break;
            case 3:
                sounds.playSound15();
                break;
            case 5:
                sounds.playSound16();
                break;
            case SkillKind.CHARGE:
                sounds.playSound26();
                break;
        }
    }

    private bool mayLandSkill()
    {
        if (mobFocus != null) return true;
        if (charFocus == null) return false;
        if (!isMe) return true;
        // On a character the own missile lands the skill itself when it arrives.
        return projectile == null && projectileEffect == null && (canAttack(charFocus) || isCurrentSkillType2());
    }

    private void faceTarget()
    {
        if (mobFocus == null && charFocus == null) return;
        int targetX = mobFocus?.x ?? charFocus!.cx;
        if (Math.Abs(targetX - cx) <= 9) cx += cx < targetX ? -10 : 10;
        dir = cx < targetX ? 1 : -1;
    }

    private void endSkillAnimation()
    {
        if (!isMe)
        {
            actionStatus = isOnGround() ? STATUS_STAND : STATUS_LANDED;
            waitTicks = 0;
            // A blow ends a flight.
            moveTarget?.isMidway = false;
        }
        dropSkillAnimation();
        if (!isOnGround()) hoverTicks = 5;
        if (projectileEffect == null) settleSkill();
    }

    /// <summary>Nothing of the skill is on its way any more: it holds neither its user nor whom it was to hit.</summary>
    public void settleSkill()
    {
        landPendingHit();
        if (!isMe) return;
        isSkillHeld = chargeReleased = false;
        // An attack that hit nobody isn't answered with a position.
        if (!attackSent || isTargetGone()) leapTime = 0;
    }

    /// <summary>Death ends a blow and a charge. A dart on its way still lands.</summary>
    private void dropBlow()
    {
        dropSkillAnimation();
        if (projectileEffect == null)
        {
            pendingHitMobs = null;
            pendingHitChars = null;
        }
        leapTime = 0;
        stopAttack();
    }

    private void dropSkillAnimation()
    {
        skillPaint = null;
        skillPaintInfo = null;
        resetSkillLayers();
    }

    private void resetSkillLayers()
    {
        skillFrame = 0;
        skillEffect1 = skillEffect2 = skillEffect3 = null;
        skillPartIndex1 = skillPartIndex2 = skillPartIndex3 = 0;
    }

    public void updateSounds()
    {
        var sounds = SoundManager.getInstance();
        if (isMe && actionStatus == STATUS_FLY && frame == frameFly && levelEffectTicks > 20 && everyTicks(20)) sounds.playSound4();
        bool isAttacking = isBasicAttackPaint() && skillFrame < getSkillHitFrames()?.Length;
        if (isAttacking && everyTicks(5) && (isMe || !isOutsideViewX()))
        {
            sounds.playRandomPairSound(frame is >= frameKick and < frameFall, isMe ? 0.1f : 0.05f);
        }
    }

    /// <summary>An entry of the game screen's effect table, which counts from 1; none when it isn't there.</summary>
    public static EffectFrames? findEffectFrames(int id) =>
        id > 0 && id <= GameScreen.effectFrameTable.Length ? GameScreen.effectFrameTable[id - 1] : null;
}
