/*
 * Puts an exit on the map and carries out the touch on its label. The constructor stores the area,
 * then adds the label to the pop-ups and the exit to MapTiles.waypoints, unless the exit is
 * hidden. The label's command comes back to perform, which either walks to the area or calls
 * enter. Enter asks for the new map if the character already stands in an exit; otherwise it walks
 * there and leaves a command that calls perform again.
 */
namespace Vorlan;

/// <summary>An exit of the map: an area, and over it a label with the name of the place behind it. Touching the label walks there, or goes through when the character stands inside.</summary>
public class Waypoint : ActionListener
{
    private const int actionWalk = 1;
    private const int actionEnter = 2;

    /// <summary>The area in map pixels.</summary>
    public readonly short minX;
    public readonly short minY;
    public readonly short maxX;
    public readonly short maxY;

    /// <summary>Is gone through by a touch, not by walking into it.</summary>
    public readonly bool isEnter;
    public readonly bool isOffline;
    /// <summary>
    /// Null for a hidden exit, which is in no list either.
    /// </summary>
    public readonly PopUp? label;

    /// <summary>Adds itself to the map's exits, unless this character may not see it.</summary>
    public Waypoint(int minX, int minY, int maxX, int maxY, bool isEnter, bool isOffline, string name)
    {
        // The area has to be set before isHidden and placeOfLabel, which read it.
        this.minX = (short)minX;
        this.minY = (short)minY;
        this.maxX = (short)maxX;
        this.maxY = (short)maxY;
        this.isEnter = isEnter;
        this.isOffline = isOffline;
        if (isHidden()) return;

        var (x, y) = placeOfLabel();
        label = new PopUp(Util.filterText(name), x, y)
        {
            command = new Command(null, this, isWalkedThrough ? actionWalk : actionEnter, this),
            questGated = true,
            isVisible = false,
        };
        PopUp.add(label);
        MapTiles.waypoints.addElement(this);
    }

    private static bool isOnGroundMap => MapTiles.isMapGroup45() || MapTiles.mapId == 47;

    /// <summary>
    /// On ground maps each exit is walked through; elsewhere only one that is neither isEnter nor
    /// isOffline.
    /// </summary>
    private bool isWalkedThrough => isOnGroundMap || !isEnter && !isOffline;

    private int middleX => minX + (maxX - minX) / 2;

    private bool isHidden()
    {
        // The cast turns a negative minX into a large number, so only 0 to 24 hides the exit: -1
        // becomes 65535.
        if (MapTiles.isHome(MapTiles.mapId) && (ushort)minX < 25) return true;
        int race = Char.myChar().race;
        // Maps 0, 7 and 14 belong to races 0, 1 and 2. On map 7, races other than 1 don't get the
        // offline exits.
        bool isOtherHome = MapTiles.mapId == 0 && race != 0 || MapTiles.mapId == 7 && race != 1 || MapTiles.mapId == 14 && race != 2;
        return isOffline && isOtherHome || MapTiles.isMapGroup45() && minY > 150;
    }

    private (int x, int y) placeOfLabel()
    {
        if (isOnGroundMap) return (middleX, maxY - (minX < 101 ? 48 : 24));
        if (!isEnter && !isOffline) return (minX, minY - 24);
        if (MapTiles.isMapGroup39()) return (minX, minY - 16);
        // At the top of the map 16 pixels higher would lie outside, so the label goes down to 32.
        return (middleX, minY == 0 ? 32 : minY - 16);
    }

    public void perform(int action, object? param)
    {
        GameScreen.getInstance().autoAttack = 0;
        if (action == actionWalk)
        {
            // An area more than 24 high is aimed at in its middle, a flatter one at its bottom:
            // 100 to 160 gives 130, 100 to 120 gives 120.
            walkTo(middleX, minY + 24 < maxY ? (minY + maxY) / 2 : maxY);
            RequestService.getInstance().sendCharMove();
        }
        else if (action == actionEnter)
        {
            enter();
        }
    }

    private void enter()
    {
        var me = Char.myChar();
        // Offline exits are looked for first and win if both searches find one. What is found
        // isn't compared with this exit.
        if (me.findOfflineWaypointHere() != null)
        {
            RequestService.getInstance().sendCharMove();
            InfoDialog.showWait();
            RequestService.getInstance().requestMapOffline();
            Char.isChangingMap = true;
        }
        else if (me.findWaypointHere() != null)
        {
            // The position is sent before the request, so that the request follows the character's
            // latest place.
            RequestService.getInstance().sendCharMove();
            RequestService.getInstance().requestChangeMap();
            Char.isChangingMap = true;
            GameView.clearKeys();
            InfoDialog.showWait();
        }
        else
        {
            walkTo((minX + maxX) / 2, maxY);
            // Entering is tried again through this command, as nothing can be requested from
            // outside an exit.
            me.taskCommand = new Command(null, this, actionEnter, null);
        }
    }

    private static void walkTo(int x, int y)
    {
        var me = Char.myChar();
        me.moveTarget = new MovePoint(x, y);
        // Faces right also when already at x, since a difference of 0 is below 1.
        me.dir = me.cx - x < 1 ? 1 : -1;
    }
}
