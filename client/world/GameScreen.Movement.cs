/*
 * Turns held keys into speed, direction and action status of the own character. steer picks one
 * handler by actionStatus, and each handler reads the keys in a fixed order, so the first match
 * wins. The handlers write only vx, vy, dir and status and leave cx alone; the place changes
 * elsewhere. Upward speeds are negative. jump and flyUp both end in rise, which resets airSteps,
 * the counter that limits flaps while rising and turns a long glide into a flight.
 */
namespace Vorlan;

/// <summary>Steers the own character with the keys, by what it is doing.</summary>
public partial class GameScreen
{
    private const int jumpSpeed = -10;
    private const int diagonalJumpSpeed = 4;
    private const int flapSpeed = -7;
    private const int maxFlaps = 7;
    private const int flightReportX = 96;
    private const int flightReportY = 24;

    /// <summary>A key counts while it is held, and at least for one tick.</summary>
    private static bool isHeld(int key) => GameView.keyHold[key] || GameView.keyPressed[key];

    private void steer(Char me)
    {
        if (me.isMoveLocked) return;
        // The diagonal keys of a phone: -1 leaps to the left, 1 to the right.
        int leap = 0;
        if (!Main.isPC && captchaMob == null) leap = isHeld(GameKey.UP_LEFT) ? -1 : isHeld(GameKey.UP_RIGHT) ? 1 : 0;
        // Taken before the switch, so the key is also taken in a state whose handler has no use
        // for it, such as an attack.
        bool fire = GameKey.take(GameKey.fire);
        switch (me.actionStatus)
        {
            case Char.STATUS_STAND:
                if (!skillJustUsed) steerStanding(me, fire, leap);
                break;
            case Char.STATUS_RUN:
                steerRunning(me, fire, leap);
                break;
            case Char.STATUS_JUMP:
                steerRising(me, fire, leap);
                break;
            case Char.STATUS_FALL:
                steerFalling(me, fire);
                break;
            case Char.STATUS_FLY:
                steerFlying(me, fire);
                break;
            case Char.STATUS_ATTACK:
                steerInAttack(me);
                break;
        }
        if (GameView.keyPressed[GameKey.down]) me.hoverTicks = 0;
    }

    private void steerStanding(Char me, bool fire, int leap)
    {
        if (fire)
        {
            doAttack(forced: false);
        }
        else if (isHeld(GameKey.up))
        {
            jump(0);
        }
        else if (leap != 0)
        {
            me.dir = leap;
            jump(leap * diagonalJumpSpeed);
        }
        else if (isHeld(GameKey.left))
        {
            startWalk(me, -1);
        }
        else if (isHeld(GameKey.right))
        {
            startWalk(me, 1);
        }
    }

    /// <summary>Turns first and walks on the next tick, so that a short press only turns.</summary>
    private static void startWalk(Char me, int dir)
    {
        autoFight = false;
        me.hasTarget = false;
        if (me.dir != dir)
        {
            me.dir = dir;
            return;
        }
        // Reports the place before the run starts, and only if it differs from the one last sent.
        if (me.cx != me.lastSentX) RequestService.getInstance().sendCharMove();
        me.actionStatus = Char.STATUS_RUN;
        me.vx = dir * me.speed;
    }

    private void steerRunning(Char me, bool fire, int leap)
    {
        if (fire)
        {
            doAttack(forced: true);
        }
        else if (isHeld(GameKey.up))
        {
            jump(me.vx);
        }
        else if (leap != 0)
        {
            me.dir = leap;
            jump(leap * diagonalJumpSpeed);
        }
        else if (isHeld(GameKey.left))
        {
            // A push works in both directions: with speed 5 and pushSpeed 1 the character runs at
            // -4 to the left and 6 to the right.
            turnOrMove(me, -1, me.pushSpeed - me.speed);
        }
        else if (isHeld(GameKey.right))
        {
            turnOrMove(me, 1, me.pushSpeed + me.speed);
        }
    }

    /// <summary>
    /// Firing does not keep the character from steering or flapping in the same tick, unlike on the
    /// ground.
    /// </summary>
    private void steerRising(Char me, bool fire, int leap)
    {
        autoFight = false;
        if (fire) doAttack(forced: true);
        if (isHeld(GameKey.left) || leap < 0) turnOrMove(me, -1, -me.speed);
        else if (isHeld(GameKey.right) || leap > 0) turnOrMove(me, 1, me.speed);
        bool flap = isHeld(GameKey.up) || leap != 0;
        // A flap sets vy to -7, so a held key has to wait until the rise has slowed to -3 before
        // the next one. airSteps from 0 to 7 pass the test.
        if (flap && canFlyNow(me) && me.airSteps < maxFlaps + 1 && me.vy >= -3)
        {
            me.airSteps++;
            me.vy = flapSpeed;
        }
    }

    private void steerFalling(Char me, bool fire)
    {
        if (fire) doAttack(forced: true);
        // Without the means to fly, a held up key falls through to the sideways keys.
        if (isHeld(GameKey.up) && canFlyNow(me)) flyUp();
        else if (isHeld(GameKey.left)) glide(me, -1);
        else if (isHeld(GameKey.right)) glide(me, 1);
    }

    /// <summary>Drifts sideways while falling; a long fall becomes a flight.</summary>
    private static void glide(Char me, int dir)
    {
        if (me.dir != dir)
        {
            me.dir = dir;
            return;
        }
        me.airSteps++;
        me.vx = dir * me.speed;
        // With airSteps going from 5 to 6 and vy at 7 the fall turns into a flight; vy becomes 0,
        // so the height is held at first.
        if (me.airSteps > 5 && me.vy > 6)
        {
            me.actionStatus = Char.STATUS_FLY;
            me.airSteps = 0;
            me.vy = 0;
        }
    }

    private void steerFlying(Char me, bool fire)
    {
        if (fire) doAttack(forced: true);
        // Without mana the flight can't be steered any more, though an attack is still possible.
        if (!canFlyNow(me)) return;
        if (isHeld(GameKey.up)) flyUp();
        else if (isHeld(GameKey.left)) turnOrMove(me, -1, -(me.speed + 1));
        else if (isHeld(GameKey.right)) turnOrMove(me, 1, me.speed + 1);
    }

    private static void steerInAttack(Char me)
    {
        // Two slower than a run: speed 5 gives 3 to either side.
        if (isHeld(GameKey.left)) turnOrMove(me, -1, 2 - me.speed);
        else if (isHeld(GameKey.right)) turnOrMove(me, 1, me.speed - 2);
    }

    /// <summary>
    /// Turning takes a tick of its own, in which the old vx stays as it was.
    /// </summary>
    private static void turnOrMove(Char me, int dir, int vx)
    {
        autoFight = false;
        if (me.dir != dir) me.dir = dir;
        else me.vx = vx;
    }

    private static bool canFlyNow(Char me) => me.canFly && me.mp > 0;

    /// <summary>Reports where the character stands and lets it leap.</summary>
    public void jump(int vx)
    {
        // The report goes out before rise changes the status, so that it tells of the take-off.
        var me = Char.myChar();
        if (me.cx != me.lastSentX || me.cy != me.lastSentY) RequestService.getInstance().sendCharMove();
        rise(me);
        me.vx = vx;
    }

    /// <summary>Rises from a fall or a flight.</summary>
    public void flyUp()
    {
        autoFight = false;
        var me = Char.myChar();
        // In the air small moves go unreported: 96 across or 24 in height is still too little, 97
        // or 25 is enough. vx is left alone, so the sideways drift goes on.
        if (Math.Abs(me.cx - me.lastSentX) > flightReportX || Math.Abs(me.cy - me.lastSentY) > flightReportY)
        {
            RequestService.getInstance().sendCharMove();
        }
        rise(me);
    }

    private static void rise(Char me)
    {
        me.vy = jumpSpeed;
        me.actionStatus = Char.STATUS_JUMP;
        me.airSteps = 0;
    }
}
