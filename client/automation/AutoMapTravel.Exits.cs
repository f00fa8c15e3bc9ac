namespace Vorlan;

/// <summary>Jumps to the left, middle or right exit of the map and through it.</summary>
public partial class AutoMapTravel
{
    private const int leftSide = 0;
    private const int rightSide = 1;
    private const int middleSide = 2;
    private const int edge = 60;
    private const int exitInset = 15;

    // Where the exits of the current map are; (0, 0) stands for none.

    public (int x, int y) leftExit;
    public (int x, int y) middleExit;
    public (int x, int y) rightExit;

    public void jumpToLeftExit() => jumpToExit(leftSide);

    public void jumpToMiddleExit() => jumpToExit(middleSide);

    public void jumpToRightExit() => jumpToExit(rightSide);

    public void jumpToExit(int side)
    {
        // The exhausted stay where they lie.
        if (Char.myChar().isDead()) return;
        if (AutoPlayPanel.instance.isInBallMap())
        {
            jumpInBallMap(side);
            return;
        }
        computeExits();
        switch (side)
        {
            case leftSide:
                jumpTo(leftExit, 30, edge);
                break;
            case rightSide:
                jumpTo(rightExit, -30, MapTiles.pixelWidth - edge);
                break;
            case middleSide:
                jumpTo(middleExit, 0, MapTiles.pixelWidth / 2);
                break;
        }
    }

    /// <summary>Jumps beside an exit, or to the ground at another place when there is no exit, and asks for the next map.</summary>
    private void jumpTo((int x, int y) exit, int offset, int otherX)
    {
        bool isExit = exit.x != 0 && exit.y != 0;
        if (isExit) teleportTo(exit.x + offset, exit.y);
        else teleportTo(otherX, findGroundY(otherX));
        if (MapTiles.mapId is 0 or 7 or 14) RequestService.getInstance().requestMapOffline();
        else RequestService.getInstance().requestChangeMap();
        // Another key or step would lead back from the next map.
        Char.isChangingMap = isExit;
    }

    public void computeExits()
    {
        leftExit = middleExit = rightExit = default;
        List<Waypoint> exits = MapTiles.waypoints.items;
        if (exits is [var first, var second])
        {
            bool isInOrder = (isAtLeft(first) && isAtLeft(second)) || (isAtRight(first) && isAtRight(second)) || first.maxX < second.maxX;
            leftExit = leftEndOf(isInOrder ? first : second);
            rightExit = rightEndOf(isInOrder ? second : first);
            return;
        }
        foreach (Waypoint exit in exits)
        {
            if (isAtLeft(exit)) leftExit = leftEndOf(exit);
            else if (exit.maxX > MapTiles.pixelWidth - edge) rightExit = rightEndOf(exit);
            else middleExit = leftEndOf(exit);
        }
    }

    private static bool isAtLeft(Waypoint exit) => exit.maxX < edge;

    private static bool isAtRight(Waypoint exit) => exit.minX > MapTiles.pixelWidth - edge;

    private static (int, int) leftEndOf(Waypoint exit) => (exit.minX + exitInset, exit.maxY);

    private static (int, int) rightEndOf(Waypoint exit) => (exit.maxX - exitInset, exit.maxY);

    /// <summary>Height at which somebody stands on the topmost ground of a column.</summary>
    public static int findGroundY(int x)
    {
        const int top = 74;
        const int bottom = 770;
        for (int y = top; y <= bottom; y += MapTiles.tileSize)
        {
            if (MapTiles.isTileType(x, y, TileFlag.GROUND)) return y - 2;
        }
        return bottom;
    }

    /// <summary>Among the orbs the middle is the orb's keeper for who carries it, and an orb for everybody else.</summary>
    public void jumpInBallMap(int side)
    {
        var me = Char.myChar();
        if (side != middleSide)
        {
            int x = side == leftSide ? edge : MapTiles.pixelWidth - edge;
            teleportTo(x, findGroundY(x));
        }
        else if (AutoPlayPanel.carriesBlackOrb(me) && GameScreen.npcs.items.Find(AutoPlayPanel.isOrbKeeper) is { } keeper)
        {
            me.npcFocus = keeper;
            teleportTo(keeper.cx, keeper.cy - 3);
        }
        else if (GameScreen.mapItems.items.Find(isBallItem) is { } orb)
        {
            me.itemFocus = orb;
            teleportTo(orb.x, orb.y);
        }
    }

    public bool isBallItem(ItemMap item) => item.template?.id is >= 372 and <= 378;
}
