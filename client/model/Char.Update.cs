/*
 * Runs one tick of a character and decides which of its parts may act. update deals with a pending
 * death, the displays and a pending position, then gives the tick to the first state that applies:
 * locked by a skill, paralysed, casting, charging or free. A free character goes through
 * updateFreely, where holds, regeneration, moves, the method for its actionStatus and then its
 * looks follow each other. Several steps return early and skip what comes after them, and later
 * steps overwrite frame, vy or actionStatus, so the order is part of the behaviour.
 */
namespace Vorlan;

// The step of every tick. Its order decides how everybody moves; many states end it early.
public partial class Char
{
    /// <summary>Seconds for which the thing on the character's back may still be held.</summary>
    public int bagTimerSeconds;

    /// <summary>
    /// Decided anew only while a bag record is found on the maps that updateBagTimer checks;
    /// elsewhere it keeps its last value.
    /// </summary>
    public bool bagTimerOn;
    public long bagTimerTime;

    /// <summary>Entered at the bottom of the map: rises until it is well inside.</summary>
    public ref bool isRisingFromBottom => ref onMap.isRisingFromBottom;

    /// <summary>Opens the menu of the player in focus who stands close by.</summary>
    public Command? guideCommand;

    /// <summary>
    /// Built once and then moved about; guideCommand either points to it or is null.
    /// </summary>
    private Command? playerMenuCommand;

    /// <summary>Above the player's head.</summary>
    private const int playerMenuHeight = 30;

    public virtual void update()
    {
        updateBagTimer();
        if (isAboutToDie)
        {
            startDie(pendingDieX, pendingDieY);
            setPendingDie(0, 0);
        }
        // Whoever waits to appear or is captured gets only the bag timer and a pending death in
        // this tick.
        if (appearPending || isCaptured) return;
        updateOverheadIcon();
        // An NPC has no health to lose.
        if (!isMe && hp <= 0 && clanId != -100 && !isDead() && this is not Npc) startDie(cx, cy);
        updateHpDisplay();
        updateProgressBar();
        updateSkillEffects();
        if (charFocus is { cy: < 0 }) charFocus = null;
        updateFusion();
        if (hasPendingPosition)
        {
            applyPendingPosition();
            return;
        }
        updateSounds();
        // The first branch that holds wins, so a locked character doesn't work off its paralysis
        // meanwhile. The lock doesn't count for the dead, who can thus reach updateFreely and sink
        // to the ground.
        if (isSkillLocked && !isDead())
        {
            // Neither moves nor acts.
        }
        else if (isParalysed)
        {
            updateParalysis();
        }
        else if (isCastingSpecial)
        {
            updateCast();
        }
        else if (isChargingB)
        {
            updateCharge();
        }
        else if (isChargingA)
        {
            updateChargeInAir();
        }
        else
        {
            // updateFreely moves the missiles itself; without the return they would fly two steps
            // in one tick.
            updateFreely();
            return;
        }
        // What has been shot flies on whatever its shooter does.
        updateMissiles();
    }

    private void updateMissiles()
    {
        projectile?.update();
        projectileEffect?.update();
    }

    /// <summary>The tick of a character that no skill or state keeps from acting.</summary>
    private void updateFreely()
    {
        updateGuideCommand();
        if (trackGround) updateGroundPoint();
        // A teleport ends the tick before the missiles are moved, so they wait as well.
        if (isTeleporting) return;
        chatBox?.update();
        if (trailTicks > 0) trailTicks--;
        updateSkillAnimation();
        if (summonedMob != null) updateSummonedMob();
        updateMissiles();
        updateSkillHits();
        // Comes before regeneration and moves, so whoever is held gains no health and neither
        // walks nor falls.
        if (updateHold()) return;
        regenerate();
        if (cameraFollows) leadCamera();
        if (isMe)
        {
            if (!updateOwnMove()) return;
        }
        else
        {
            updateNameVisible();
            // A move under way is finished before the next one from the server is taken up.
            if (isStandingStill() || hasFlownToTarget()) followServerMoves();
        }
        updateStatus();
        // Must follow updateStatus, because the states set frames of their own that would replace
        // the hurt pose.
        if (hurtTicks > 0)
        {
            hurtTicks--;
            frame = frameHurt;
        }
        updateTeleportAnimation();
        if (actionStatus != STATUS_FLY) bodyOffsetY = 0;
        updateToggleSkill();
        if (isRisingFromBottom) riseFromBottom();
        updateMount();
        updateEffects();
        updateEyes();
        updateAnimatedHead();
    }

    private void updateStatus()
    {
        switch (actionStatus)
        {
            case STATUS_STAND:
                updateStand();
                break;
            case STATUS_RUN:
                updateRun();
                break;
            case STATUS_JUMP:
                updateJump();
                break;
            case STATUS_FALL:
                updateFall();
                break;
            case STATUS_DEADFALL:
                updateDeadFall();
                break;
            case STATUS_LANDED:
                updateLanded();
                break;
            case STATUS_9:
                updateHop();
                break;
            case STATUS_FLY:
                updateFly();
                break;
            case STATUS_12:
                updateSlide();
                break;
            case STATUS_DEAD:
                countIdleTicks();
                frame = standingFrame();
                // Who was hit in the air doesn't rest there.
                if (cy < groundY && hasGround(groundX, groundY)) cy = Math.Min(cy + maxFallSpeed, groundY);
                // On the way to another map HP can come back without a word about a revival.
                if (onMap.cameExhausted && hp > 0)
                {
                    endExhaustion();
                    standOrFall();
                }
                break;
            case STATUS_16:
                updateGlide();
                break;
        }
    }

    /// <summary>
    /// Only a character that is hurt and in a rising or falling pose may hang in the air here; for
    /// others, missing ground one pixel below the feet starts a fall.
    /// </summary>
    private void updateLanded()
    {
        const int patienceTicks = 50;
        // Read before the count goes up: an unhurt character that enters with 30 starts again at
        // 0, as in countIdleTicks.
        bool isTired = statusTicks >= 30;
        statusTicks++;
        bool isInAirPose = frame is frameRise or frameFall;
        if (hurtTicks < 1)
        {
            if (isTired) statusTicks = 0;
            frame = statusTicks % 15 >= 5 ? 1 : 0;
            isInAirPose = false;
        }
        else if (lastServerStatus == STATUS_FLY)
        {
            cx += vx;
        }
        else if (frame is 0 or 1)
        {
            frame = statusTicks <= 6 ? 1 : 0;
            if (statusTicks > 10) statusTicks = 0;
        }
        if (!isInAirPose && !hasGround(cx, cy + 1))
        {
            vx = 0;
            vy = 0;
            actionStatus = STATUS_FALL;
            frame = frameRise;
        }
        if (isMe) return;
        waitTicks++;
        // From the 11th tick of waiting another character takes a standing pose, or sinks 5 pixels
        // a tick while it has no ground. On the 51st it forgets its target.
        if (waitTicks > 10)
        {
            if (isOnGround()) frame = standingFrame();
            else cy += 5;
        }
        if (waitTicks > patienceTicks)
        {
            moveTarget = null;
            waitTicks = 0;
        }
    }

    private void updateBagTimer()
    {
        const short timedImage = 2322;
        const int holdSeconds = 301;
        // The count starts only from 0, so a running one isn't set back. A record without the
        // image ends it, but without a bag or off these maps it goes on running down.
        if (bag >= 0 && isMapGroup85To91() && findBagRecord() is { } record)
        {
            bagTimerOn = record.frames != null && Array.IndexOf(record.frames, timedImage) >= 0;
            if (!bagTimerOn) bagTimerSeconds = 0;
            else if (bagTimerSeconds == 0) bagTimerSeconds = holdSeconds;
        }
        if (bagTimerSeconds > 0 && hasSecondPassed(ref bagTimerTime)) bagTimerSeconds--;
    }

    private void updateOverheadIcon()
    {
        if (overheadIcon == null) return;
        if (everyTicks(3))
        {
            int targetX = dir == 1 ? cx - 20 : cx + 20;
            // Aims 20 pixels behind the character's back. The lower bound is applied last, so on a
            // map narrower than 200 pixels the target is 100.
            overheadIcon.targetX = Math.Max(Math.Min(targetX, MapTiles.pixelWidth - 100), 100);
            overheadIcon.targetY = cy - 40;
            overheadIcon.dir = cx < overheadIcon.x ? -1 : 1;
        }
        overheadIcon.update();
    }

    /// <summary>Shows the states that the server's skill effects have put on the character.</summary>
    private void updateSkillEffects()
    {
        if (hasSkillEffect41 && everyTicks(10)) EffectRegistry.addEffect(new Effect(effectSkill41, cx, cy, 3, 1, 1));
        // The flag is cleared as it is used, so each request shows the effect once.
        if (skillEffect39Pending)
        {
            skillEffect39Pending = false;
            EffectRegistry.addEffect(new Effect(effectSkill39, cx, cy, 3, 3, 1));
        }
        if (hasSkillEffect40 && everyTicks(5)) EffectAnimation.createOnChar(animationStunned, this, 1);
        if (!hasSkillEffect33) return;
        int effectY = headTopY + 73;
        // Kept in a field instead of the registry, so it has to be stepped and moved along right
        // here to stay on the character.
        if (everyTicks(5)) skillEffect33 = new Effect(effectSkill33, cx, effectY, 3, 3, 1);
        if (skillEffect33 == null) return;
        skillEffect33.update();
        skillEffect33.x = cx;
        skillEffect33.y = effectY;
    }

    /// <summary>True for those who are held, stunned, or hold somebody themselves: they do nothing else.</summary>
    private bool updateHold()
    {
        // The dead are not held. After them, being bound or stunned counts before a grip on
        // somebody else, and a lost grip frees its owner in the same tick.
        if (isDead()) return false;
        if (boundSkillId != 0)
        {
            if (everyTicks(5)) EffectRegistry.addEffect(new Effect(effectHeld, cx, cy + 24, 3, 5, 1));
            return true;
        }
        if (hasSkillEffect40 || hasSkillEffect41) return true;
        if (!hasTarget) return false;
        if (!hasGrip)
        {
            endOwnHold();
            return false;
        }
        // Running lets the target go, yet this tick still ends as a hold; the next one finds
        // hasTarget false and lets the character move.
        if (isMe && actionStatus == STATUS_RUN && moveTarget != null)
        {
            targetChar = null;
            targetMob = null;
            hasTarget = false;
        }
        frame = isOnGround() ? frameHold : frameHoldInAir;
        return true;
    }

    private void leadCamera()
    {
        GameScreen.cameraTargetX = cx - GameScreen.halfViewWidth;
        GameScreen.cameraTargetY = cy - GameScreen.viewHeightTwoThirds;
        // Shifts the view ahead of the character: with a half width of 160 and a sixth of 53, a cx
        // of 500 facing right gives 500 - 160 + 53 = 393.
        if (!GameView.isWide240) GameScreen.cameraTargetX += dir * GameScreen.viewWidthSixth;
    }

    private void riseFromBottom()
    {
        const int longestRise = 240;
        // Restores the -8 that updateJump weakens by 1 in each tick, so the rise keeps its speed.
        // On a map 960 pixels high it ends once cy is 720 or less. The own character then enters
        // its fall with vy still at -8, while another stands at once.
        vy = -8;
        actionStatus = STATUS_JUMP;
        if (cy > MapTiles.pixelHeight - longestRise) return;
        isRisingFromBottom = false;
        if (isMe)
        {
            actionStatus = STATUS_FALL;
        }
        else
        {
            vy = 0;
            actionStatus = STATUS_STAND;
        }
    }

    private void updateGuideCommand()
    {
        if (!isMe || !GameView.isTouch) return;
        // Cleared first, so the command is gone in the tick in which the focus is lost or moves
        // out of reach.
        guideCommand = null;
        if (charFocus == null || !offersPlayerMenu(charFocus)) return;
        playerMenuCommand ??= new Command(TextTable.menu, ScreenAction.viewFocusedPlayer);
        playerMenuCommand.caption = TextTable.menu;
        // Turns map into screen coordinates: a player at 300 seen by a camera at 200 gets 100.
        playerMenuCommand.x = charFocus.cx - GameScreen.cameraX;
        playerMenuCommand.y = charFocus.cy - charFocus.height - GameScreen.cameraY - playerMenuHeight;
        guideCommand = playerMenuCommand;
    }

    /// <summary>
    /// Reach is 59 pixels sideways and 39 up or down. Fight mode and exits are judged for the own
    /// character, not for the player, so an exit under its feet goes before this menu.
    /// </summary>
    private bool offersPlayerMenu(Char player) =>
        player.charId >= 0
        && player.cx >= 101 && player.cx < MapTiles.pixelWidth - 100
        && Math.Abs(player.cx - cx) < 60 && Math.Abs(player.cy - cy) < 40
        && !isPkModeFight()
        && MapTiles.mapId is not (51 or 52)
        && GameView.panel.viewCommands.size() > 0
        && GameScreen.getInstance().promptBar == null
        && findWaypointHere() == null && findOfflineWaypointHere() == null;
}
