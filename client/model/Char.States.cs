/*
 * Moves and poses a character for one tick in states such as standing, running, jumping, hopping,
 * sliding and gliding. updateStatus picks the method by actionStatus, and the method leads on to
 * the next state by setting actionStatus itself. The states share vx, vy, statusTicks and
 * waitTicks, so a value left by one is read by the next unless it is reset on the way. The own
 * character ends its moves here and reports them to the server, while others head for moveTarget
 * and then wait for the server. Tile flags tell where walls, ceilings, water and exits are.
 */
namespace Vorlan;

// Standing, running, jumping, and the shorter states between them.
public partial class Char
{
    private const int followerMap = 50;

    /// <summary>Ticks for which a glide or a dying fall leads upwards.</summary>
    private const int leapTicks = 7;

    /// <summary>Step of the somersault, counted up from below 0.</summary>
    public int hopStep;

    /// <summary>On map 50 the first other character stays at the own one's side: on the right, or on the left.</summary>
    public bool followOnRight;

    /// <summary>
    /// Another character forgets its moveTarget on the 51st tick of waiting; updateLanded counts
    /// with the same waitTicks.
    /// </summary>
    public void updateStand()
    {
        const int patienceTicks = 50;
        flyStartY = 0;
        vx = 0;
        vy = 0;
        countIdleTicks();
        frame = standingFrame();
        updateTilesUnderFeet();
        if (!isMe && ++waitTicks > patienceTicks)
        {
            moveTarget = null;
            waitTicks = 0;
        }
        updateLevelEffects();
        if (isMe && MapTiles.mapId == followerMap && GameScreen.chars.size() > 0) leadFollower(GameScreen.chars.firstElement());
    }

    /// <summary>
    /// Runs from 0 to 30 and starts over; standingFrame shows pose 0 for the counts 0 to 4, 15 to
    /// 19 and 30, and pose 1 for the rest.
    /// </summary>
    private void countIdleTicks() => statusTicks = statusTicks >= 30 ? 0 : statusTicks + 1;

    /// <summary>Whoever stands still breathes: two poses in turn.</summary>
    private int standingFrame() => statusTicks % 15 > 4 ? 1 : 0;

    /// <summary>
    /// Once the follower is within 10 pixels of its point the side flips, and the next call sends
    /// it across: around an own character at 300 it paces between about 345 and 255.
    /// </summary>
    private void leadFollower(Char follower)
    {
        int side = follower.followOnRight ? 45 : -45;
        if (follower.actionStatus != STATUS_RUN) follower.moveToFromServer(cx + side, cy, 0);
        if (Math.Abs(cx + side - follower.cx) < 11) follower.followOnRight = !follower.followOnRight;
        if (everyTicks(100)) follower.addChatText("Cắc cùm cum");
    }

    /// <summary>
    /// Moves first, then checks wall, braking, ledge and target. A wall sets vx to 0, so slowDown
    /// lets the own character stand in the same tick; the ledge comes later, so that missing ground
    /// overrules that standing.
    /// </summary>
    public void updateRun()
    {
        isParalysed = false;
        levelEffectTicks = 0;
        endToggleSkill();
        playFootsteps();
        // Taken before the move to notice when the target is passed. With the target at 100, a
        // step of 8 from 95 to 103 shrinks the distance from 5 to 3; the next, to 111, makes it
        // grow and stops the runner.
        int oldDistance = moveTarget == null ? 0 : Math.Abs(cx - moveTarget.x);
        statusTicks++;
        // Keeps statusTicks within 0 to 9, which gives five running poses of two ticks each; 7
        // shows frameRun + 3.
        if (statusTicks > 9)
        {
            statusTicks = 0;
            pushSpeed = 0;
        }
        frame = frameRun + statusTicks / 2;
        bool isInWater = MapTiles.isTileType(cx, cy - 1, TileFlag.WATER);
        int step = vx * giantFactor();
        // The shift rounds down, so in water a step of 5 becomes 2 and -5 becomes -3; vx itself
        // stays as it is.
        cx += isInWater ? step >> 1 : step;
        if (isWallAhead(cy - headHeight))
        {
            if (isMe) leanAgainstWall();
            else stop();
        }
        if (isMe) slowDown();
        if (!isOnGround())
        {
            if (isMe) stepOffLedge();
            else stop();
        }
        if (!isMe && moveTarget != null && Math.Abs(cx - moveTarget.x) > oldDistance) stop();
        GameView.getInstance().startSideEffect(dir, cx - dir * 8, cy);
        updateTilesUnderFeet();
    }

    private void playFootsteps()
    {
        if (isOutsideViewX()) return;
        if (transformKind != 0) SoundManager.getInstance().playSound24Throttled(getFootstepVolume());
        else SoundManager.getInstance().playSound1WithVolume(getFootstepVolume());
    }

    public float getFootstepVolume() => isMe || Math.Abs(cx - myChar().cx) <= 50 ? 0.1f : 0.05f;

    /// <summary>Other characters take double steps while they are giants.</summary>
    private int giantFactor() => !isMe && transformKind == 1 ? 2 : 1;

    /// <summary>The own character runs out, then stands.</summary>
    private void slowDown()
    {
        // Takes 1 off the speed in either direction: a vx of 3 is used up in three ticks, and the
        // fourth makes the character stand.
        if (vx != 0)
        {
            vx -= Math.Sign(vx);
            return;
        }
        if (cx != lastSentX) RequestService.getInstance().sendCharMove();
        pushSpeed = 0;
        actionStatus = STATUS_STAND;
    }

    /// <summary>
    /// Reports the place at the edge before the fall begins, then sets a fixed 3 pixels a tick
    /// forwards, whatever slowDown has left of vx.
    /// </summary>
    private void stepOffLedge()
    {
        reportMove();
        actionStatus = STATUS_FALL;
        frame = frameRise;
        hoverTicks = 0;
        airSteps = 0;
        vx = dir * 3;
    }

    /// <summary>Tells the server where the own character is, unless it knows.</summary>
    private void reportMove()
    {
        if (cx != lastSentX || cy != lastSentY) RequestService.getInstance().sendCharMove();
    }

    /// <summary>Waits where it is for what the server says next.</summary>
    private void stop() => standStill(STATUS_LANDED);

    private bool isWallAhead(int y) => dir == 1
        ? MapTiles.isTileType(cx + halfWidth, y, TileFlag.WALL_RIGHT)
        : MapTiles.isTileType(cx - halfWidth - 1, y, TileFlag.WALL_LEFT);

    /// <summary>
    /// Finds the tile by the same x that isWallAhead has probed. The two must change together, or
    /// the body is set against another tile than the one that stopped it.
    /// </summary>
    private void leanAgainstWall()
    {
        vx = 0;
        cx = dir == 1
            ? MapTiles.snapToTileX(cx + halfWidth) - halfWidth
            : MapTiles.snapToTileX(cx - halfWidth - 1) + MapTiles.tileSize + halfWidth;
    }

    /// <summary>
    /// Speeds are applied before they are corrected, so a limit set here counts from the next tick.
    /// vy climbs to 0 by 1 a tick: from -8 the character rises 8 + 7 + ... + 1, or 36 pixels. At 0
    /// the own character starts to fly and another one stops.
    /// </summary>
    public void updateJump()
    {
        checkMountCall();
        isParalysed = false;
        levelEffectTicks = 0;
        endToggleSkill();
        levelEffect(3);
        cx += vx;
        cy += vy;
        // The -1 becomes 0 in the next statement, so touching the top of the map ends the rise in
        // this very tick.
        if (cy < 0)
        {
            cy = 0;
            vy = -1;
        }
        vy = Math.Min(vy + 1, 0);
        if (!isMe) limitToTarget();
        stopAtWallInAir();
        if (vy == 0)
        {
            if (isMe) startFly();
            else stop();
        }
        // While isChangingMap is set, the exit isn't requested again on each tick spent in it.
        if (isMe && !isChangingMap && isAtOpenExit()) enterWaypoint();
        else if (actionStatus != STATUS_16) finishJumpStep();
    }

    /// <summary>
    /// Runs after startFly, so a ceiling also overrules a flight that began in this tick.
    /// </summary>
    private void finishJumpStep()
    {
        if (cy < 0 || isUnderCeiling())
        {
            actionStatus = STATUS_FALL;
            vy = 1;
            statusTicks = 0;
            airSteps = 0;
            hoverTicks = 0;
            cy = MapTiles.snapToTileY(Math.Max(cy, 0) + 25);
            if (isMe) GameView.clearKeyHold();
        }
        frame = frameRise;
        if (!isMe && moveTarget != null && cy < moveTarget.y) stop();
    }

    private bool isUnderCeiling() => MapTiles.isTileType(cx, cy - height + 24, TileFlag.CEILING);

    /// <summary>Keeps another character from leaving or passing the point that it moves to.</summary>
    private void limitToTarget(int stepFactor = 1)
    {
        if (moveTarget == null) return;
        int distance = (moveTarget.x - cx) / stepFactor;
        bool isLeaving = vx * distance < 0;
        // With 10 pixels to go to the right, a vx of 15 is cut to 10, -4 turns into 10 and 4
        // stays. A stepFactor of 2 halves the gap first, so 9 pixels allow 4.
        if (distance == 0 || isLeaving || Math.Abs(vx) > Math.Abs(distance)) vx = distance;
    }

    /// <summary>
    /// A wall takes away vx but not vy, so the jump goes on upwards along it.
    /// </summary>
    private void stopAtWallInAir()
    {
        if (dir == 1 && MapTiles.isTileType(cx + halfWidth, cy - 1, TileFlag.WALL_RIGHT))
        {
            vx = 0;
            cx = MapTiles.snapToTileX(cx + halfWidth) - halfWidth;
        }
        else if (dir == -1 && MapTiles.isTileType(cx - halfWidth, cy - 1, TileFlag.WALL_LEFT)
            && cx >= MapTiles.snapToTileX(cx - halfWidth) + 12)
        {
            vx = 0;
            cx = MapTiles.snapToTileX(cx - halfWidth + 24) + halfWidth;
        }
    }

    /// <summary>
    /// flyStartY keeps the height from before cy is snapped to its tile.
    /// </summary>
    public void startFly()
    {
        actionStatus = STATUS_FLY;
        flyStartY = cy;
        vx = dir * 4;
        vy = 0;
        statusTicks = 0;
        airSteps = 0;
        cy = MapTiles.snapToTileY(cy) + 12;
        if (isMe && isFarFromReport()) RequestService.getInstance().sendCharMove();
    }

    private bool isFarFromReport() => Math.Abs(cx - lastSentX) > 96 || Math.Abs(cy - lastSentY) >= 25;

    /// <summary>
    /// hopStep is both the vertical speed and the key to the pose. Started at -4, it lifts the
    /// character by 4, 3, 2 and 1 pixels and ends the hop. Here vx is an amount that gets its sign
    /// from dir, unlike in updateRun.
    /// </summary>
    public void updateHop()
    {
        isParalysed = false;
        endToggleSkill();
        int step = hopStep++;
        cx += vx * dir;
        cy += step;
        frame = step switch
        {
            -4 => frameFly,
            -3 => frameKick,
            -2 => frameKick + 1,
            -1 => frameKick + 2,
            _ => statusTicks != 0 ? frameHurt : frameRise,
        };
        if (step != -1) return;
        waitTicks = 0;
        actionStatus = STATUS_LANDED;
        if (moveQueue.size() > 0) moveQueue.firstElement().kind = STATUS_FALL;
        vy = 1;
        statusTicks = 0;
    }

    /// <summary>
    /// Walls and ceiling are checked before the move, the ground after it. The closing loss of 1
    /// also comes off a vx that slideInAir has just set.
    /// </summary>
    public void updateSlide()
    {
        levelEffectTicks = 0;
        statusTicks++;
        bool isBlocked = dir == 1
            ? MapTiles.isTileType(cx + halfWidth, cy - headHeight, TileFlag.WALL_RIGHT)
            : MapTiles.isTileType(cx - halfWidth, cy - headHeight, TileFlag.WALL_LEFT);
        if (isBlocked) vx = 0;
        if (height < cy && isUnderCeiling())
        {
            if (isOnGround()) cy = MapTiles.snapToTileY(cy);
            else startSlideFall(vx);
        }
        cx += vx;
        cy += vy;
        if (cy < 0)
        {
            cy = 0;
            vy = 0;
        }
        slideInAir();
        vx -= Math.Sign(vx);
    }

    private void slideInAir()
    {
        const int maxSpeed = 3;
        if (vy < 0)
        {
            // Skips 0, because that value means resting and would start a new fall where there is
            // no ground.
            vy = vy == -1 ? 1 : vy + 1;
        }
        else if (vy > 0)
        {
            if (vy > 19) vy = maxSpeed;
            else if (statusTicks % 5 == 0) vy = Math.Min(vy + 1, maxSpeed);
            int groundLine = MapTiles.snapToTileY(cy + 3);
            // Only a ground line at or below cy catches the character, so landing doesn't lift it.
            if (hasGround(cx, cy + 3) && groundLine >= cy)
            {
                vx = 0;
                vy = 0;
                cy = groundLine;
            }
        }
        else if (!isOnGround())
        {
            startSlideFall(dir * (speed / 2));
        }
    }

    private void startSlideFall(int fallVx)
    {
        actionStatus = STATUS_FALL;
        vx = fallVx;
        vy = 1;
        statusTicks = 0;
        airSteps = 0;
    }

    public void updateGlide()
    {
        InfoDialog.hide();
        GameView.clearAllPointerEvent();
        moveTarget = null;
        glideToDest();
        if (reachDest())
        {
            actionStatus = STATUS_STAND;
            waitTicks = 0;
            isChangingMap = false;
            RequestService.getInstance().sendCharMove();
        }
        frame = frameHurt;
    }

    /// <summary>Leaps up a little, then closes in on the destination.</summary>
    private void glideToDest()
    {
        // Steps 0 to 6 lift the character by 9 down to 3 pixels, 42 in all, wherever destY is. A
        // full leap needs statusTicks to start at 0.
        int step = statusTicks++;
        cx += (destX - cx) / 4;
        cy += step < leapTicks ? step - 9 : (destY - cy) / 4;
    }

    /// <summary>Takes the last pixels to the destination at once; false while it is farther away.</summary>
    private bool reachDest()
    {
        // A quarter of a gap below 4 is 0 in whole numbers, so without this jump x would stop
        // short of destX.
        if (Math.Abs(destX - cx) > 3 || Math.Abs(destY - cy) > 9) return false;
        cx = destX;
        cy = destY;
        return true;
    }

    /// <summary>Soft ground gives way where somebody stands on it.</summary>
    public void updateTilesUnderFeet()
    {
        if (GameView.lowGraphic) return;
        // Marks a pair of tiles, at cy + 1 and cy - 2. releaseTile clears the same pair on both
        // neighbouring columns, so the offsets must stay equal in both places.
        if (MapTiles.isTileType(cx, cy + 1, TileFlag.SOFT))
        {
            MapTiles.setTileType(cx, cy + 1, TileFlag.PRESSED);
            MapTiles.setTileType(cx, cy - 2, TileFlag.PRESSED);
        }
        releaseTile(cx - MapTiles.tileSize);
        releaseTile(cx + MapTiles.tileSize);
    }

    private void releaseTile(int x)
    {
        if (MapTiles.isTileType(x, cy + 1, TileFlag.PRESSED))
        {
            MapTiles.clearTileType(x, cy + 1, TileFlag.PRESSED);
            MapTiles.clearTileType(x, cy - 2, TileFlag.PRESSED);
        }
    }

    /// <summary>True where the own character leaves the map.</summary>
    public bool isInWaypoint()
    {
        bool isGroup45 = MapTiles.isMapGroup45();
        // Stands before the teleport check, so the lowest 48 pixels count as an exit even then.
        if (isGroup45 && cy >= MapTiles.pixelHeight - 48) return true;
        if (isTeleporting) return false;
        for (int i = 0; i < MapTiles.waypoints.size(); i++)
        {
            Waypoint waypoint = MapTiles.waypoints.elementAt(i)!;
            if (MapTiles.isLeftThroughTheAir()
                && cy <= waypoint.minY + waypoint.maxY && cx > waypoint.minX && cx < waypoint.maxX)
            {
                return !isGroup45 || pkMode == FightMode.PEACE;
            }
            // Exits with isEnter are left to findEnterWaypoint.
            if (!waypoint.isEnter && isInside(waypoint)) return true;
        }
        return false;
    }

    /// <summary>
    /// Asking has a side effect: outside the exits it clears isExitShut. A shut exit thus stays
    /// shut until the character has been seen outside.
    /// </summary>
    private bool isAtOpenExit()
    {
        bool isAtExit = isInWaypoint();
        if (!isAtExit) MapState.now.isExitShut = false;
        return isAtExit && !MapState.now.isExitShut;
    }

    private bool isInside(Waypoint waypoint) =>
        cx >= waypoint.minX && cx <= waypoint.maxX && cy >= waypoint.minY && cy <= waypoint.maxY;

    /// <summary>Reports the own character's position, asks for the next map and waits for it.</summary>
    private static void enterWaypoint()
    {
        var service = RequestService.getInstance();
        service.sendCharMove();
        if (MapTiles.isMapGroup39()) service.requestMapOffline();
        else service.requestChangeMap();
        isChangingMap = true;
        GameView.clearKeys();
        InfoDialog.showWait();
    }
}
