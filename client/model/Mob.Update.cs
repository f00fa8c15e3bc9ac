/*
 * Runs one tick of a monster: update prepares its data and frames, shows its effects, counts down
 * a stun and then calls the method of the current status. Those methods change the status
 * themselves, so standing, moving, resting, attacking, being hurt and dying lead into one another.
 * They share counterA, counterB and counterC under different names: idleTicks, isReturning and
 * fallSpeed are one field, so a change of status has to leave there what the next one expects. The
 * damage of an attack waits in hitPending until the blow lands or a dart takes it over.
 */
namespace Vorlan;

/// <summary>What a monster does in a tick.</summary>
public partial class Mob
{
    private const int stunAnimation = 113;
    private const int chargeDart = 25;
    private const int chargePose = 32;
    private const int deathBlinkTicks = 15;
    private const int targetNear = 80;
    private const int playerNear = 40;
    private const int playerTooNear = 20;
    private const int nearHome = 4;
    private const int deepestDip = 2 * MapTiles.tileSize;

    // Frames of the common set and of the large one.
    private const int frameHurt1 = 10;
    private const int frameHurt2 = 11;
    private const int frameLargeHurt1 = 1;
    private const int frameLargeHurt2 = 15;

    private int bobTicks;
    private bool bobUp;
    /// <summary>
    /// The start value makes the first updateShadow search the ground, even though the constructor
    /// has already made shadowX equal to x.
    /// </summary>
    private int shadowStartY = int.MinValue;

    /// <summary>A control effect keeps it from acting.</summary>
    private bool isControlled => boundSkillId != 0 || hasEffect40 || hasEffect41;

    /// <summary>The map, or its kind, keeps it where it is.</summary>
    private bool canLeavePlace =>
        getTemplate() is { type: not TYPE_STILL } && !flagRooted && !flagFrozen && !flagRooted2;

    public virtual void update()
    {
        if (getTemplate() is not { } template) return;
        // The frames are shared through the template, but the size belongs to the monster: one
        // that finds the data already loaded still has w 0 and only takes the size.
        if (template.data == null) loadData();
        else if (w == 0) takeSize(template.data);
        loadFrameTable();
        showControlEffects();
        feedChargingCharacters();
        // Comes before the isReady check, so a stun runs out even while the rest of the tick is
        // skipped.
        if (isStunned) updateStun();
        if (!isReady()) return;
        // Flyers dip into the ground, their shadows don't.
        if (hasShadow) updateShadow(y - shadowY is > 0 and < deepestDip ? shadowY : y);
        // An attack can be cut short, for instance by startDie; its blow then lands in the first
        // tick with another status. A new monster also starts with hitPending set, but without a
        // target applyHit only clears it.
        if (status != STATUS_ATTACK && hitPending) applyHit();
        if (superLevel > 0) updateAura();
        updateStatus(template);
    }

    private void updateStatus(MobTemplate template)
    {
        // When a guard fails no case matches, so the monster keeps its status and counters and
        // later goes on where it stopped. Dying, dropping in and being hurt have no guard.
        switch (status)
        {
            case STATUS_DEAD:
                updateDeathFall(template);
                break;
            case STATUS_STAND when !isControlled && !isStunned:
                injureTicks = 0;
                updateStand();
                break;
            case STATUS_ATTACK when !isControlled && !isStunned:
                updateAttack();
                break;
            case STATUS_REST when !isControlled && !isStunned:
                injureTicks = 0;
                updateRest();
                break;
            case STATUS_MOVE when !isControlled:
                if (isStunned)
                {
                    if (template.type == TYPE_FLY) bob();
                    break;
                }
                injureTicks = 0;
                updateMove();
                break;
            case STATUS_DROP_IN:
                updateDropIn();
                break;
            case STATUS_HURT:
                updateHurt();
                break;
        }
    }

    private void showControlEffects()
    {
        int tick = GameView.gameTick;
        if (hasEffect40 && tick % 5 == 0) EffectAnimation.createAtTransformed(stunAnimation, x, y, 1, Graphics.TRANSFORM_NONE);
        if (hasEffect41 && tick % 10 == 0) EffectRegistry.addEffect(new Effect(41, x, y, 3, 1, 1));
        if (boundSkillId != 0 && tick % 5 == 0) EffectRegistry.addEffect(new Effect(boundSkillId, x, y + 24, 3, 5, 1));
    }

    /// <summary>Now and then a monster sends a dart of energy to each character that charges.</summary>
    private void feedChargingCharacters()
    {
        // The divisor differs by id: monster 0 has its turn every 15 ticks, monster 5 every 25. It
        // is always odd and so can't be zero.
        if (GameView.lowGraphic || status <= STATUS_DEAD || GameView.gameTick % (mobId * 2 + 15) != 0) return;
        for (int i = 0; i < GameScreen.chars.size(); i++) feed(GameScreen.chars.elementAt(i)!);
        if (Char.myCharInstance != null) feed(Char.myCharInstance);
    }

    private void feed(Char c)
    {
        if (!c.isChargingA || c.frame != chargePose || c.race != 0) return;
        // The dart flies to a Char, so the spot above the character is wrapped in a new one that
        // is given only coordinates.
        var point = new Char { cx = c.cx, cy = c.cy - c.height };
        FollowerEffect.create(x + dir * w, y, FollowerEffect.CHARGE, FollowerEffect.CHARGE, point, chargeDart);
    }

    private void updateStun()
    {
        if (GameView.gameTick % 5 == 0) EffectAnimation.createAtTransformed(stunAnimation, x, y, 1, Graphics.TRANSFORM_NONE);
        long now = SystemUtils.currentTimeMillis();
        // Takes off at most one second per call, however long the pause was. The stun ends below
        // 0, not at 0: from 2 the count goes 1, 0, -1, which is three steps.
        if (now - stunLastTime >= 1000)
        {
            stunLastTime = now;
            stunSeconds--;
            if (stunSeconds < 0)
            {
                stunSeconds = 0;
                isStunned = false;
            }
        }
        bool isFirstFrame = GameView.gameTick % 20 < 6;
        frame = hurtSequence() is { } sequence ? sequence[GameView.gameTick % sequence.Length]
            : hasLargeSet ? isFirstFrame ? frameLargeHurt2 : frameLargeHurt1
            : isFirstFrame ? frameHurt1 : frameHurt2;
    }

    /// <summary>The frames that play while it is hurt, or null for the kinds that switch between two.</summary>
    private int[]? hurtSequence() =>
        hasOwnFrameData() ? framesHurt
        : templateId == smallSetTemplate ? framesAttack1
        : null;

    /// <summary>Lets a blow that hasn't landed yet land now.</summary>
    public void landPendingHit()
    {
        if (hitPending) applyHit();
    }

    private void applyHit()
    {
        // Left set, it would make update land the same blow again after the attack. Only a
        // character receives the damage values; a monster is just told to show that it was hit.
        hitPending = false;
        if (targetChar != null) targetChar.doInjure(attackDamage, attackMpDamage, false, true);
        else targetMob?.setInjure();
    }

    public void updateAura()
    {
        switch (auraKind)
        {
            case 0:
                showAura(114, 25);
                break;
            case 1:
                showAura(132, 4);
                break;
            case 2:
                showAura(131, 7);
                break;
        }
    }

    private void showAura(int animation, int interval)
    {
        if (GameView.gameTick % interval == 0) EffectAnimation.createOnMob(animation, this, 1);
    }

    private void updateDeathFall(MobTemplate template)
    {
        y += fallSpeed;
        flagRooted = flagFrozen = flagRooted2 = false;
        // Every second tick the slide loses 1 but stops at 1 or -1: 4 becomes 3, 2, 1 and stays
        // there.
        if (GameView.gameTick % 2 == 0 && Math.Abs(slideSpeed) > 1) slideSpeed -= Math.Sign(slideSpeed);
        x += slideSpeed;
        frame = hurtSequence() is { } sequence ? sequence[GameView.gameTick % sequence.Length]
            : hasLargeSet ? frameLargeHurt2 : frameHurt2;
        if (deathDone)
        {
            leaveMap(template);
            return;
        }
        // Who falls out of the map lands below it.
        if (y >= MapTiles.pixelHeight || MapTiles.isTileType(x, y, TileFlag.GROUND))
        {
            // Turns the fall into a bounce: a landing speed of 3 gives -3, one of 9 only -4, so
            // the jumps stay low.
            fallSpeed = fallSpeed < 5 ? -fallSpeed : -4;
            // The first landing starts the countdown; later bounces find it above 0 and leave it
            // alone. It reaches 0 fifteen ticks later, and leaveMap follows in the tick after
            // that.
            if (blinkTicks == 0)
            {
                blinkTicks = deathBlinkTicks;
                return;
            }
        }
        else
        {
            fallSpeed++;
        }
        if (blinkTicks > 0 && --blinkTicks == 0) deathDone = true;
    }

    /// <summary>Waits out of sight until the server brings it back.</summary>
    private void leaveMap(MobTemplate template)
    {
        deathDone = false;
        if (isTemporary) GameScreen.remove(this);
        // The first two still hold the fall and slide speeds, which the next status would read as
        // something else. blinkTicks has already run down to 0.
        counterA = counterB = x = y = 0;
        hp = template.hp;
        status = STATUS_GONE;
        injureTicks = 0;
    }

    public void updateStand()
    {
        nextFrame(framesStand);
        int type = getTemplate()!.type;
        if (type is >= TYPE_STILL and <= TYPE_FLY_LAND)
        {
            idleTicks++;
            // Walkers wait 10 to 19 ticks, flyers 0 to 2, depending on the id. With mobId 13 a
            // walker may set off when idleTicks is 14, a flyer when it is 2. A target within 80
            // pixels keeps either standing.
            int wait = type < TYPE_FLY ? mobId % 10 + 10 : mobId % 3;
            if (idleTicks > wait && !isNearX(targetChar, targetNear) && !isNearX(targetMob, targetNear)) status = STATUS_MOVE;
        }
        if ((targetChar ?? (MapObject?)targetMob) is { } target && GameView.gameTick % (idleTicks % 20 + 10) == 0)
        {
            dir = x < target.getX() ? 1 : -1;
        }
        // Has the last word over the STATUS_MOVE set above. walk relies on this: it doesn't reset
        // idleTicks, which may already be past the wait.
        if (standTicks > 0)
        {
            status = STATUS_STAND;
            standTicks--;
        }
    }

    private bool isNearX(MapObject? target, int distance) => target != null && Math.Abs(target.getX() - x) <= distance;

    private void updateRest()
    {
        idleTicks++;
        if (idleTicks <= mobId % 5 + 40) return;
        status = STATUS_MOVE;
        idleTicks = 0;
        // Lifts the feet off the tile they were snapped to; dirY is still -1 from landOnGround, so
        // it climbs from here.
        y -= 2;
    }

    protected void updateDropIn()
    {
        injureTicks = 0;
        // The speed grows before the step, so from 0 it falls 1, 2 and 3 pixels, 6 in three ticks.
        // The last step may pass the spawn point, hence the clamp below.
        fallSpeed++;
        y += fallSpeed;
        if (y < spawnY) return;
        y = spawnY;
        status = STATUS_MOVE;
        fallSpeed = 0;
    }

    public void updateMove()
    {
        if (isKilled)
        {
            // Without a known hitter the slide is 0 and it falls straight down.
            startDeathFall(-5, 8 * (injuredBy?.dir ?? 0));
            return;
        }
        if (flagFrozen) return;
        if (flagRooted || flagRooted2)
        {
            nextFrame(framesStand);
            return;
        }
        MobTemplate template = getTemplate()!;
        switch (template.type)
        {
            case TYPE_STILL:
                frame = templateId == smallSetTemplate ? framesStand[GameView.gameTick % framesStand.Length] : 0;
                break;
            case TYPE_WALK_1 or TYPE_WALK_2 or TYPE_WALK_3:
                walk(template);
                break;
            case TYPE_FLY:
                fly(template, template.speed + mobId % 2);
                nextFrame(framesMove);
                break;
            case TYPE_FLY_LAND:
                int step = template.speed + mobId % 2;
                fly(template, step + (GameView.gameTick + mobId) % 2);
                // Has to follow fly: it tests the new place, and its STATUS_REST may replace the
                // STATUS_STAND that fly has just set.
                landOnGround();
                break;
        }
    }

    private void walk(MobTemplate template)
    {
        bool isOddTick = GameView.gameTick % 2 == 1;
        // Slow kinds lose a pixel on odd ticks: speed 2 gives steps of 2 and 1 in turn, speed 1 a
        // step every second tick.
        int step = template.speed > 2 ? template.speed + mobId % 2
            : isOddTick ? Math.Max(template.speed - 1, 0)
            : template.speed;
        x += dir * step;
        if (x > spawnX + template.patrolRange) dir = -1;
        else if (x < spawnX - template.patrolRange) dir = 1;
        if (Char.myCharInstance is { } player && isNearPlayer(player, playerNear) && Math.Abs(x - spawnX) < template.patrolRange)
        {
            dir = x < player.cx ? 1 : -1;
            // Backs away from a player who is too close: with one 15 pixels to the right dir is 1,
            // x drops by 10 and the distance becomes 25.
            if (isNearPlayer(player, playerTooNear)) x -= dir * 10;
            standTicks = 20;
            status = STATUS_STAND;
        }
        nextFrame(w < 31 ? framesMoveSmall : framesMove);
    }

    private bool isNearPlayer(Char player, int distance) => Math.Abs(x - player.cx) < distance;

    private void fly(MobTemplate template, int stepY)
    {
        int wayHome = x > spawnX ? -1 : 1;
        // Standing it may have turned to somebody outside its zone.
        if (Math.Abs(x - spawnX) > template.patrolRange) dir = wayHome;
        x += dir * (template.speed + mobId % 2);
        int phase = GameView.gameTick % 10;
        if (phase > 2) y += dirY * stepY;
        // wayHome dates from before the step, so this stops a flyer that has just crossed the
        // border outwards. One that was already outside has been turned above and flies home
        // without a stop.
        if (dir != wayHome && Math.Abs(x - spawnX) > template.patrolRange)
        {
            status = STATUS_STAND;
            dir = wayHome;
            idleTicks = 0;
            standTicks = GameView.gameTick % 20 + 20;
        }
        // The lower turning point is fixed, the upper one shifts with phase between 20 and 29
        // pixels above the spawn point.
        if (y > spawnY + 24) dirY = -1;
        else if (y < spawnY - phase - 20) dirY = 1;
    }

    private void landOnGround()
    {
        if (!MapTiles.isTileType(x, y, TileFlag.GROUND)) return;
        dirY = -1;
        // Touching the ground turns it upwards in any case, but it settles only in the last four
        // of ten ticks; otherwise it climbs away again.
        if (GameView.gameTick % 10 < 6) return;
        y = MapTiles.snapToTileY(y);
        status = STATUS_REST;
        idleTicks = 0;
    }

    /// <summary>A stunned flyer hangs in the air and moves up and down a little.</summary>
    private void bob()
    {
        // Moves only the painted body, ten ticks down and ten up, which adds up to 0. y stays, and
        // with it the shadow.
        bodyOffsetY += bobUp ? -1 : 1;
        if (++bobTicks < 10) return;
        bobTicks = 0;
        bobUp = !bobUp;
    }

    public void updateAttack()
    {
        int[] sequence = attacksFromAfar ? framesAttack2 : framesAttack1;
        if (frameStep < sequence.Length)
        {
            nextFrame(sequence);
            if (!attacksFromAfar && GameView.gameTick % 2 == 0 && GameScreen.cameraX <= x && x <= GameScreen.cameraX + GameView.width)
            {
                SoundManager.getInstance().playRandomPairSound(false, 0.05f);
            }
        }
        // Read before approachTarget can set it, so the way back begins in the tick after the
        // blow.
        if (isReturning) returnHome(sequence.Length);
        else approachTarget(sequence.Length);
    }

    private void returnHome(int sequenceLength)
    {
        if (canLeavePlace)
        {
            // Covers a quarter of the remaining way per tick: from 100 pixels it goes 25, then 18.
            x += (spawnX - x) / 4;
            y += (spawnY - y) / 4;
            // The last pixels are lost in the division.
            if (Math.Abs(x - spawnX) > nearHome || Math.Abs(y - spawnY) > nearHome) return;
        }
        // Being home isn't enough: the sequence has to play to its end too. A monster that can't
        // leave its place waits only for that.
        if (frameStep < sequenceLength) return;
        status = STATUS_STAND;
        counterA = counterB = frameStep = 0;
    }

    private void approachTarget(int sequenceLength)
    {
        MobTemplate template = getTemplate()!;
        // Outside their zone these kinds don't wait for the sequence: the flag makes the condition
        // below strike in this same tick.
        if ((templateId < 73 || templateId == smallSetTemplate) && Math.Abs(x - spawnX) > template.patrolRange) isReturning = true;
        bool hasTarget = targetChar != null || targetMob != null;
        int targetX = targetChar?.cx ?? targetMob?.x ?? x;
        int targetY = targetChar?.cy ?? targetMob?.y ?? y;
        // Flyers close in on the target's height by a twentieth per tick: 100 pixels give 5, fewer
        // than 20 give none. Without a target targetY is y and nothing moves.
        if (template.type is TYPE_FLY or TYPE_FLY_LAND && !flagRooted) y += (targetY - y) / 20;
        attackTicks++;
        if (attackTicks >= sequenceLength || isReturning)
        {
            isReturning = true;
            if (attacksFromAfar) throwAtTarget(template, targetX, targetY);
            else applyHit();
        }
        if (hasTarget) dir = x < targetX ? 1 : -1;
    }

    private void throwAtTarget(MobTemplate template, int targetX, int targetY)
    {
        // The dart carries the damage from here on; left set, update would apply it a second time.
        hitPending = false;
        if (targetChar == null && targetMob == null) return;
        Char aim = targetChar ?? new Char { charId = -100, cx = targetX, cy = targetY };
        FollowerEffect.create(x + dir * w, y, attackDamage, attackMpDamage, aim, template.projectileKind);
    }

    public void updateHurt()
    {
        int[]? sequence = hurtSequence();
        (int first, int last) = hasLargeSet ? (frameLargeHurt1, frameLargeHurt2) : (frameHurt1, frameHurt2);
        if (GameView.gameTick % 4 == 0)
        {
            frame = sequence != null ? sequence[GameView.gameTick % sequence.Length]
                : frame == first ? last : first;
        }
        injureTicks--;
        // Kinds with two frames stay hurt until the last one shows, even when injureTicks has run
        // out. With the 4 from setInjure the fourth call is the earliest end, after three pushes
        // of 2 pixels.
        if (injureTicks > 0 || sequence == null && frame != last)
        {
            MobTemplate template = getTemplate()!;
            if (injuredBy != null && template.type != TYPE_STILL && Math.Abs(x - spawnX) < template.patrolRange) x += 2 * injuredBy.dir;
            return;
        }
        endHurt();
    }

    private void endHurt()
    {
        if (injuredBy != null && isKilled || hp == 0)
        {
            // The speeds go into counterA and counterB, so only the other branch may clear the
            // counters.
            startDeathFall(-3, 2 * (injuredBy?.dir ?? 0));
        }
        else
        {
            status = STATUS_MOVE;
            if (injuredBy != null)
            {
                dir = -injuredBy.dir;
                if (Math.Abs(x - injuredBy.cx) < 24) status = STATUS_STAND;
            }
            counterA = counterB = counterC = injureTicks = 0;
        }
        injuredBy = null;
    }

    /// <summary>
    /// Keeps the shadow on the first ground from a height downwards; tiles are asked only when it has moved. Over an
    /// abyss there is none.
    /// </summary>
    protected void updateShadow(int fromY)
    {
        // Compares the monster's own place, not fromY, which can stay the same while y changes.
        if (shadowX == x && shadowStartY == y) return;
        shadowX = x;
        shadowStartY = y;
        shadowY = fromY;
        while (shadowY < MapTiles.pixelHeight && !MapTiles.isTileType(shadowX, shadowY, TileFlag.GROUND)) shadowY += MapTiles.tileSize;
        // The steps keep the offset within a tile that fromY had; this takes the shadow to the
        // tile's upper edge. A start that is already ground keeps its exact height.
        if (shadowY != fromY) shadowY -= shadowY % MapTiles.tileSize;
    }
}
