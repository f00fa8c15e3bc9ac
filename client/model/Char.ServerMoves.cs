namespace Vorlan;

// Positions that the server reports or sets.
public partial class Char
{
    /// <summary>Positions still to be reached, in order.</summary>
    public ObjectList<MovePoint> moveQueue => onMap.moveQueue;

    /// <summary>What the character was doing when the last position arrived.</summary>
    public int lastServerStatus;

    /// <summary>The after-image of a jump to a far point.</summary>
    public int trailX;

    public int trailY;
    public int trailTicks;

    /// <summary>A position set by the server, applied by the next update.</summary>
    public ref bool hasPendingPosition => ref onMap.hasPendingPosition;

    public ref short pendingPositionX => ref onMap.pendingPositionX;
    public ref short pendingPositionY => ref onMap.pendingPositionY;
    public ref sbyte pendingPositionKind => ref onMap.pendingPositionKind;

    /// <summary>Takes a position from the server: near ones are walked to, far ones and kind 1 are jumped to.</summary>
    public void moveToFromServer(int x, int y, int kind)
    {
        if (isDead() && hp <= 0)
        {
            // It only tells where it lies, or will lie.
            if (actionStatus == STATUS_DEAD) (cx, cy) = (x, y);
            else (destX, destY) = (x, y);
            return;
        }
        int dx = x - cx;
        int dy = y - cy;
        // The reports of a flight lie farther apart.
        bool flies = !isOnGround() && (actionStatus == STATUS_LANDED ? lastServerStatus : actionStatus) == STATUS_FLY;
        int farthest = flies ? 120 : 100;
        if (kind == 1 || Math.Abs(dx) > farthest || Math.Abs(dy) > 300)
        {
            setTrail(cx, cy, 10);
            cx = x;
            cy = y;
            forgetWay();
            frame = frameLeap;
        }
        else
        {
            int way = dy > 0 ? STATUS_FALL : dy < 0 ? STATUS_JUMP : dx != 0 ? STATUS_RUN : STATUS_STAND;
            moveQueue.addElement(new MovePoint(x, y, way, Math.Sign(dx)) { isMidway = isMidway(x, y) });
            if (actionStatus != STATUS_LANDED) lastServerStatus = actionStatus;
        }
        waitTicks = 0;
        actionStatus = STATUS_LANDED;
    }

    /// <summary>Nearer to the last position one is only told where a way ends.</summary>
    private bool isMidway(int x, int y)
    {
        MovePoint? before = lastTold();
        return Math.Abs(x - (before?.x ?? cx)) + Math.Abs(y - (before?.y ?? cy)) > reportDistance;
    }

    /// <summary>Where the way ends as far as it is known; none once it is done.</summary>
    private MovePoint? lastTold() => moveQueue.size() > 0 ? moveQueue.lastElement() : moveTarget;

    /// <summary>Ends the way there. Another character also stands still: without a point nothing would end its walk.</summary>
    private void putAt(int x, int y)
    {
        cx = x;
        cy = y;
        forgetWay();
        if (!isMe && !isDead()) stop();
    }

    private void forgetWay()
    {
        moveTarget = null;
        moveQueue.removeAllElements();
    }

    public void setTrail(int x, int y, int ticks)
    {
        trailX = x;
        trailY = y;
        trailTicks = ticks;
    }

    public void setPendingPosition(int x, int y, int kind)
    {
        hasPendingPosition = true;
        pendingPositionX = (short)x;
        pendingPositionY = (short)y;
        pendingPositionKind = (sbyte)kind;
        if (isMe)
        {
            GameView.panel.hide();
            GameView.panel2?.hide();
        }
        else
        {
            forgetWay();
            vx = vy = 0;
        }
    }

    private void applyPendingPosition()
    {
        const int kindTeleport = 1;
        hasPendingPosition = false;
        statusTicks = 0;
        cx = pendingPositionX;
        cy = pendingPositionY;
        if (isDead()) (destX, destY) = (cx, cy);
        else airSteps = waitTicks = 0;
        if (pendingPositionKind == kindTeleport)
        {
            if (isMe)
            {
                lastSentX = cx;
                lastSentY = cy;
            }
            moveTarget = null;
            leapTime = 0;
            EffectAnimation.createAt(animationPutAside, cx, cy, 1);
        }
        else
        {
            EffectAnimation.createAt(animationJump, cx, cy, 1);
        }
        if (!isDead()) standOrFall();
    }

    /// <summary>Goes on living where it has been put.</summary>
    private void standOrFall() => actionStatus = isOnGround() ? STATUS_STAND : STATUS_FALL;

    /// <summary>Gets out of the grip of a special character.</summary>
    public void escape()
    {
        if (!isCaptured) return;
        isCaptured = false;
        if (isDead()) return;
        // Whoever held it may have left it in the ground.
        if (isOnGround()) cy = MapTiles.snapToTileY(cy);
        standOrFall();
    }

    /// <summary>Lets the own character glide to where the server puts it.</summary>
    public void setPositionFromServer(int x, int y)
    {
        InfoDialog.hide();
        moveTarget = null;
        if (y == cy || isDead())
        {
            cx = x;
            cy = y;
            // Who is falling dead falls where it has been put.
            if (isDead()) (destX, destY) = (x, y);
            isChangingMap = false;
            return;
        }
        statusTicks = 0;
        destX = x;
        destY = y;
        actionStatus = STATUS_16;
        lastSentX = x;
        lastSentY = y;
    }

    /// <summary>Lets the character die at this point with the next update.</summary>
    public void setPendingDie(int x, int y)
    {
        pendingDieX = (short)x;
        pendingDieY = (short)y;
    }
}
