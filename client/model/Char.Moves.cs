namespace Vorlan;

// Ways to a point: the own character's to where the player tapped, others' along the positions from the server.
public partial class Char
{
    /// <summary>Within this distance to the side the character stands below or above a point.</summary>
    private const int overPoint = 10;

    /// <summary>Whoever is on the way tells the server after more than this, across plus up or down.</summary>
    private const int reportDistance = 69;

    /// <summary>What the own character has told the server last.</summary>
    public int lastSentX;

    public int lastSentY;

    /// <summary>The point on the way to which the character is.</summary>
    public ref MovePoint? moveTarget => ref onMap.moveTarget;

    /// <summary>Performed when the own character arrives.</summary>
    public ref Command? taskCommand => ref onMap.taskCommand;

    /// <summary>Flying is learned with the first tasks; everybody walks.</summary>
    public bool canFly = true;

    public void performPendingCommand()
    {
        Command? command = taskCommand;
        taskCommand = null;
        command?.performAction();
    }

    /// <summary>The own character's way; false when it has left the map.</summary>
    private bool updateOwnMove()
    {
        int leftEnd = marginAt(MapTiles.leftSide);
        int rightEnd = MapTiles.pixelWidth - marginAt(MapTiles.rightSide);
        // Who dies or glides is led by the server, which may lead beyond the end.
        bool isLed = actionStatus is STATUS_DEADFALL or STATUS_16;
        if (!isLed && (cx < leftEnd || cx > rightEnd))
        {
            cx = cx < leftEnd ? leftEnd : rightEnd;
            vx = 0;
        }
        if (!isChangingMap && isAtOpenExit())
        {
            enterWaypoint();
            return false;
        }
        int drift = Math.Abs(cx - lastSentX) + Math.Abs(cy - lastSentY);
        // On the way down only the end counts, but a walk also after a last word from the air.
        bool isToldNow = actionStatus == STATUS_RUN || actionStatus != STATUS_FALL && cy <= lastSentY;
        if (isToldNow && drift > reportDistance) RequestService.getInstance().sendCharMove();
        if (isMoveLocked) moveTarget = null;
        if (moveTarget != null) moveToTap(moveTarget);
        pruneFocus();
        return true;
    }

    /// <summary>An exit is walked into up to the end of the map. Elsewhere, and above it, the view ends a tile before, and nobody moves out of that.</summary>
    private int marginAt(int side)
    {
        const int margin = 10;
        return MapTiles.hasExitAt(side, cy) ? margin : MapTiles.tileSize + margin;
    }

    private void moveToTap(MovePoint target)
    {
        const int nearEnough = 16;
        if (Math.Abs(cx - target.x) <= nearEnough && Math.Abs(cy - target.y) <= nearEnough)
        {
            endTap(target);
            return;
        }
        dir = cx < target.x ? 1 : -1;
        if (isOnGround()) walkToTap(target);
        else flyToTap(target);
    }

    private void endTap(MovePoint target)
    {
        cx = (cx + target.x) / 2;
        cy = target.y;
        dropTap();
        vx = 0;
        vy = 0;
        if (isOnGround()) actionStatus = STATUS_STAND;
        else startFly();
        RequestService.getInstance().sendCharMove();
    }

    /// <summary>Stands above a lower point, and ground at or beside its place keeps the character from getting down to it.</summary>
    public bool isStoppedAbove(int x, int y)
    {
        if (cy >= y || Math.Abs(cx - x) > overPoint || !isOnGround()) return false;
        int besideX = x + (cx < x ? halfWidth : -halfWidth);
        return hasGround(x, cy) || hasGround(besideX, cy) || hasGround(besideX, cy + headHeight);
    }

    private void stopAbove()
    {
        actionStatus = STATUS_STAND;
        vx = 0;
        reportMove();
        dropTap();
    }

    private void dropTap()
    {
        moveTarget = null;
        GameScreen.getInstance().tapPending = false;
        performPendingCommand();
    }

    private void walkToTap(MovePoint target)
    {
        const int takeOffSpeed = -5;
        actionStatus = STATUS_RUN;
        vx = dir * speed;
        vy = 0;
        if (isStoppedAbove(target.x, target.y))
        {
            stopAbove();
            return;
        }
        if (Math.Abs(cx - target.x) <= overPoint)
        {
            SoundManager.getInstance().playSound1();
            actionStatus = STATUS_FLY;
            cx = target.x;
            vx = 0;
            vy = takeOffSpeed;
        }
        if (isWallAhead(cy - headHeight))
        {
            actionStatus = STATUS_FLY;
            vx = dir * speed;
            vy = takeOffSpeed;
        }
    }

    private void flyToTap(MovePoint target)
    {
        const int risingSpeed = -5;
        if (target.y < cy + 10)
        {
            actionStatus = STATUS_FLY;
            vy = risingSpeed;
            if (Math.Abs(cy - target.y) <= 10)
            {
                vy = 0;
                cy = target.y;
            }
            vx = Math.Abs(cx - target.x) < 11 ? 0 : dir * speed;
        }
        else
        {
            if (actionStatus is STATUS_RUN or STATUS_FLY) vy = 0;
            actionStatus = STATUS_FALL;
        }
        if (cy < target.y && isWallAhead(cy - headHeight))
        {
            vx = 0;
            vy = 0;
            actionStatus = STATUS_FALL;
            dropTap();
        }
    }

    /// <summary>Leads another character along the positions from the server, one after the other.</summary>
    private void followServerMoves()
    {
        if (moveTarget != null && !arriveAt(moveTarget))
        {
            bool flies = lastServerStatus == STATUS_FLY || frame == frameFly;
            if (!flies || moveQueue.size() == 0)
            {
                closeHalfDistance(moveTarget);
                // The wall of a step would push it back from the edge again and again. Whoever arrives in the air goes on at once, before he falls.
                if (isOnGround() || !arriveAt(moveTarget)) return;
            }
        }
        if (moveQueue.size() == 0) return;
        moveTarget = moveQueue.firstElement();
        moveQueue.removeElementAt(0);
        startMoveTo(moveTarget);
    }

    /// <summary>It lands there, or goes on to the next position; without either it stays in the air.</summary>
    private bool hasFlownToTarget() =>
        actionStatus == STATUS_FLY && moveTarget != null && isCloseTo(moveTarget)
        && (moveQueue.size() > 0 || hasGround(moveTarget.x, moveTarget.y));

    private bool isCloseTo(MovePoint target) => Math.Abs(target.x - cx) <= 16 && Math.Abs(target.y - cy) < 25;

    private bool arriveAt(MovePoint target)
    {
        if (!isCloseTo(target)) return false;
        cx = target.x;
        cy = target.y;
        moveTarget = null;
        if (isOnGround())
        {
            waitTicks = 0;
            actionStatus = STATUS_STAND;
            startDustPuffs();
        }
        else if (target.isMidway && moveQueue.size() == 0)
        {
            standStill(STATUS_FLY);
            moveTarget = target;
        }
        else
        {
            actionStatus = STATUS_FALL;
            vy = 0;
            statusTicks = 0;
        }
        return true;
    }

    private void closeHalfDistance(MovePoint target)
    {
        cx = (cx + target.x) / 2;
        if (target.y > cy)
        {
            frame = frameFall;
            vy = Math.Max(vy, 0);
            cy += vy;
            if (isOnGround()) startDustPuffs();
            vy++;
            if (vy > 16) cy = (cy + target.y) / 2;
        }
        else if (target.y < cy)
        {
            frame = frameRise;
            cy = (cy + target.y) / 2;
        }
        else
        {
            frame = frameRun + GameView.gameTick % 5;
        }
    }

    private void startMoveTo(MovePoint target)
    {
        int distance = Math.Abs(cx - target.x);
        switch (target.kind)
        {
            case STATUS_RUN when hasGround(cx, cy + 12):
                turnTo(target);
                actionStatus = STATUS_RUN;
                vx = dir * speed;
                vy = 0;
                // Behind an edge it falls.
                target.isMidway = false;
                break;
            case STATUS_JUMP when hasGround(cx, cy + 23):
                turnTo(target);
                actionStatus = STATUS_JUMP;
                startDustPuffs();
                vx = dir * (distance / 10);
                vy = -10;
                break;
            case STATUS_RUN or STATUS_JUMP:
            // A level flight comes down a little from report to report.
            case STATUS_FALL when lastServerStatus == STATUS_FLY && !isOnGround() && distance > target.y - cy:
                turnTo(target);
                actionStatus = STATUS_FLY;
                statusTicks = 0;
                airSteps = 0;
                vx = (target.x - cx) / 10;
                vy = (target.y - cy) / 10;
                break;
            case STATUS_FALL:
                turnTo(target);
                actionStatus = STATUS_FALL;
                vx = dir * (distance / 9);
                vy = 0;
                break;
            default:
                cx = target.x;
                cy = target.y;
                moveTarget = null;
                break;
        }
    }

    private void turnTo(MovePoint target)
    {
        if (target.x != cx) dir = target.x > cx ? 1 : -1;
    }
}
