/*
 * Moves the character through the air tick by tick: falling, thrown by its death, or flying. A
 * flight ends by setting STATUS_FALL; updateFall then spends the hoverTicks that are left, speeds
 * the fall up and ends it in a standing status. y grows downwards, so a negative vy rises. The own
 * character's flight depends on its speed and the ground near it, while others are held to
 * moveTarget and drop when they drift too long.
 */
namespace Vorlan;

// Falling, the dying fall, and flight, with the ground below.
public partial class Char
{
    private const int maxFallSpeed = 8;

    /// <summary>Ticks for which the character still hangs in the air before it falls.</summary>
    public ref int hoverTicks => ref onMap.hoverTicks;

    /// <summary>Height at which the last flight began: ground above it is passed through.</summary>
    public ref int flyStartY => ref onMap.flyStartY;

    /// <summary>Shifts the painted body while it bobs in the air.</summary>
    public int bodyOffsetY;

    public bool bobUp;
    public int bobTicks;

    public void updateFall()
    {
        if (hasTarget) return;
        levelEffectTicks = 0;
        if (cy + 4 >= MapTiles.pixelHeight)
        {
            landOnMapBottom();
            return;
        }
        if (cy % MapTiles.tileSize == 0 && isOnGround())
        {
            hoverTicks = 0;
            if (isMe)
            {
                reportMove();
                standStill(STATUS_STAND);
                return;
            }
            standStill(STATUS_LANDED);
            frame = 0;
            startDustPuffs();
            levelEffect(1);
        }
        if (hoverTicks > 0)
        {
            hoverTicks--;
            // Of ten ticks four sink and six rise: counting down from 10, the values 9 to 6 add 1
            // and 5 to 0 take 1, so the character ends 2 pixels higher.
            cy += hoverTicks % 10 < 6 ? -1 : 1;
            return;
        }
        cx += vx;
        frame = vy < -4 ? frameRise : frameFall;
        if (!isMe) limitToTarget();
        // Who turns to a tapped point still rises for a moment.
        if (vy < 0 && isUnderCeiling()) vy = 0;
        vy = Math.Min(vy + 1, maxFallSpeed);
        // While a skill is painted the speed still grows, but the height stays.
        if (skillPaintInfo == null) cy += vy;
        stopAtWallInAir();
        if (isLanding()) land();
        else fallOn();
    }

    private void landOnMapBottom()
    {
        actionStatus = STATUS_STAND;
        if (isMe) SoundManager.getInstance().playSound1Quiet();
        vx = 0;
        vy = 0;
        waitTicks = 0;
    }

    /// <summary>
    /// From rest, speed 4 is reached on the fourth tick; slower falls end only on a tile's edge, in
    /// updateFall. Ground above flyStartY doesn't count, unless that is 0, which means no limit.
    /// </summary>
    private bool isLanding() =>
        vy >= 4 && (flyStartY == 0 || MapTiles.snapToTileY(cy + 3) >= flyStartY) && hasGround(cx, cy + 3);

    private void land()
    {
        // Snapped before the dust and the ring, which are placed by cy.
        cy = MapTiles.snapToTileY(cy + 3);
        if (isMe)
        {
            flyStartY = 0;
            standStill(STATUS_STAND);
            SoundManager.getInstance().playSound1Quiet();
        }
        else
        {
            standStill(STATUS_LANDED);
            frame = 0;
        }
        startDustPuffs();
        levelEffect(1);
        if (isMe) reportMove();
    }

    private void fallOn()
    {
        frame = frameFall;
        if (!isMe)
        {
            if (hasGround(cx, cy + 1)) frame = 0;
            if (moveTarget != null && moveTarget.y < cy) standStill(STATUS_LANDED);
        }
        waitTicks = 0;
    }

    private void standStill(int status)
    {
        actionStatus = status;
        vx = 0;
        vy = 0;
        statusTicks = 0;
        airSteps = 0;
        waitTicks = 0;
    }

    /// <summary>
    /// Runs after startDie has set the place of death and zeroed statusTicks; the own character
    /// tells the server only once it is STATUS_DEAD.
    /// </summary>
    public void updateDeadFall()
    {
        isParalysed = false;
        if (isToggleSkillOn) endToggleSkill();
        glideToDest();
        // Who dies on the spot leaps, too.
        if (statusTicks > leapTicks && reachDest())
        {
            actionStatus = STATUS_DEAD;
            if (isMe)
            {
                GameScreen.getInstance().resetActionState();
                RequestService.getInstance().sendCharMove();
            }
        }
        frame = frameHurt;
    }

    public void updateFly()
    {
        checkMountCall();
        if (cy < 0 || isUnderCeiling())
        {
            if (cy < height) cy = height;
            moveTarget = null;
            startFall();
            frame = frameRise;
            return;
        }
        statusTicks++;
        // On every ninth tick another character loses its speed; driftOn, called next, then starts
        // it again at 2 times giantFactor, so it glides on slowly instead of stopping.
        if (statusTicks > 8)
        {
            statusTicks = 0;
            pushSpeed = 0;
            if (!isMe)
            {
                vx = 0;
                vy = 0;
            }
        }
        if (isMe) chooseFlyingFrame();
        else driftOn();
        if (isWallAhead(cy - 1))
        {
            leanAgainstWall();
            if (vy == 0) moveTarget = null;
        }
        int oldY = cy;
        cx += vx * giantFactor();
        cy += vy * giantFactor();
        if (!isMountRiding && cy == oldY) hoverInPlace();
        if (isMe) steerFlight();
    }

    /// <summary>
    /// Keeps vy and hoverTicks, so a rise or a hover carries over into updateFall; a caller that
    /// wants neither must clear them itself.
    /// </summary>
    public void startFall()
    {
        actionStatus = STATUS_FALL;
        vx = 0;
        airSteps = 0;
    }

    /// <summary>Stretched out when flying fast or far, upright otherwise.</summary>
    private void chooseFlyingFrame()
    {
        frame = frameFly;
        if (Math.Abs(vx) > 4) return;
        if (moveTarget == null)
        {
            vy = Math.Clamp(vy, 0, 16);
            frame = frameRise;
            return;
        }
        int distanceX = Math.Abs(cx - moveTarget.x);
        int distanceY = Math.Abs(cy - moveTarget.y);
        // Distances of 40 and 3 give the stretched pose by the first test (40 > 30), 60 and 40 by
        // the second; 40 and 20 give the upright one.
        bool isFarAhead = distanceX > distanceY * 10 || distanceX > distanceY && distanceX >= 49 && distanceY >= 33;
        frame = isFarAhead ? frameFly : frameRise;
    }

    /// <summary>Another character keeps drifting between the positions that it gets, and falls when none comes.</summary>
    private void driftOn()
    {
        int patienceTicks = moveTarget is { isMidway: true } ? 40 : 32;
        frame = frameFly;
        if (Math.Abs(vx) <= 1) vx = giantFactor() * dir * 2;
        limitToTarget(giantFactor());
        if (vy != 0) frame = frameRise;
        // airSteps grows only on slow ticks, as && skips the count at higher speed.
        if (Math.Abs(vx) <= 2 * giantFactor() && ++airSteps > patienceTicks)
        {
            actionStatus = STATUS_FALL;
            vx = 0;
            vy = 0;
            moveTarget?.isMidway = false;
        }
    }

    private void hoverInPlace()
    {
        bobBody();
        levelEffectTicks++;
        if (levelEffectTicks <= 20) return;
        // Set anew on each tick after the first 20, so a flight that ends now starts its fall with
        // ten ticks of hanging, unless steerFlight changes that.
        hoverTicks = 10;
        if (!everyTicks(3)) return;
        bool looksRight = dir == 1;
        EffectAnimation.createAtTransformed(animationWind, looksRight ? cx - 17 : cx + 27, cy + bodyOffsetY + 13, 1,
            looksRight ? Graphics.TRANSFORM_NONE : Graphics.TRANSFORM_MIRROR);
    }

    /// <summary>Ten pixels up and ten down, in turn.</summary>
    private void bobBody()
    {
        bodyOffsetY += bobUp ? -1 : 1;
        bobTicks++;
        if (bobTicks == 10)
        {
            bobTicks = 0;
            bobUp = !bobUp;
        }
    }

    /// <summary>The own flight slows down, ends near the ground, and is reported now and then.</summary>
    private void steerFlight()
    {
        vx -= Math.Sign(vx);
        if (vx == 0 && vy == 0)
        {
            actionStatus = STATUS_FALL;
            startHoverIfNoGround();
            RequestService.getInstance().sendCharMove();
        }
        // Near ground ends even a fast flight. A level one also loses the hover time granted
        // before, and that test must come before vy is cleared.
        if (hasGround(cx, cy + 20) || hasGround(cx, cy + 40))
        {
            if (vy == 0) hoverTicks = 0;
            flyStartY = 0;
            startFall();
            vy = 0;
            statusTicks = 0;
            levelEffect(3);
        }
        if (isFarFromReport()) RequestService.getInstance().sendCharMove();
    }

    /// <summary>High above the ground a flight ends with a moment of hovering.</summary>
    public void startHoverIfNoGround()
    {
        const int searchDepth = 144;
        int mapBottom = MapTiles.tileSize * MapTiles.mapHeight - MapTiles.tileSize;
        for (int depth = 0; depth <= searchDepth; depth += MapTiles.tileSize)
        {
            if (hasGround(cx, cy + depth) || cy + depth > mapBottom) return;
        }
        // Four rounds of updateFall's ten ticks, which lift the character 8 pixels in all.
        hoverTicks = 40;
    }

    /// <summary>Finds the ground below the feet, up to 30 tiles down.</summary>
    public void updateGroundPoint()
    {
        const int maxTiles = 30;
        groundX = cx;
        groundY = cy;
        if (isOnGround()) return;
        // When no ground is found, groundY stays 30 tiles below the feet, and doInjure sends a
        // death there.
        for (int i = 0; i < maxTiles; i++)
        {
            groundY += MapTiles.tileSize;
            if (hasGround(groundX, groundY))
            {
                groundY = MapTiles.snapToTileY(groundY);
                return;
            }
        }
    }
}
