/*
 * Shows the picture of the current planet in the list area and lets the player drag it or move a
 * cursor over it. openQuestMap opens the list and calls layoutQuestMap, which loads the picture
 * and centres the view on the own place; after that updateKeyPlanetMap moves the view and
 * paintPlanetMap draws it. Places are indexes into three parallel tables of ids, x and y. Points
 * are kept in panel coordinates, and mapViewX and mapViewY are taken off only while painting.
 * closePlanetMap drops the picture and goes back to the main tabs.
 */
namespace Vorlan;

// The map of the planet: a picture to drag, with the own place, the place of the quest and the names of the maps.
public partial class GamePanel
{
    private const int planetWidth = 250;
    private const int planetHeight = 220;
    private const int mapBoxSize = 30;
    private const int cursorStep = 5;
    /// <summary>From this place of each planet ships leave: it is the way to a quest on another planet.</summary>
    private const int harbour = 4;

    /// <summary>The maps of each planet, and their points on its picture.</summary>
    public static readonly int[][] planetMapIds =
    [
        [21, 0, 1, 2, 24, 3, 4, 5, 6, 27, 28, 29, 30, 42, 47, 46],
        [22, 7, 8, 9, 25, 11, 12, 13, 10, 31, 32, 33, 34, 43],
        [23, 14, 15, 16, 26, 17, 18, 20, 19, 35, 36, 37, 38, 44],
    ];

    /// <summary>
    /// Has to keep the length and order of planetMapIds, as does planetMapY: map 24 is entry 4 of
    /// planet 0 and so lies at 61, 88.
    /// </summary>
    public static readonly int[][] planetMapX =
    [
        [39, 42, 105, 93, 61, 93, 142, 165, 210, 100, 165, 220, 233, 10, 125, 125],
        [55, 30, 93, 80, 24, 149, 219, 220, 233, 170, 148, 195, 148, 10],
        [90, 95, 144, 234, 231, 122, 176, 158, 205, 54, 105, 159, 231, 27],
    ];

    public static readonly int[][] planetMapY =
    [
        [28, 60, 48, 96, 88, 131, 136, 95, 32, 200, 189, 167, 120, 110, 20, 20],
        [136, 84, 69, 34, 25, 42, 32, 110, 192, 70, 106, 156, 210, 57],
        [10, 43, 20, 36, 69, 87, 112, 167, 160, 151, 173, 207, 194, 29],
    ];

    /// <summary>Off until the first quest: there is nothing to find yet.</summary>
    public static bool mapImagesOn = true;
    public static Image? imgMap;

    // Upper left corner of the part that shows, on the picture.
    public int mapViewX;
    public int mapViewY;
    public int mapViewMaxX;
    public int mapViewMaxY;
    public int mapViewStartX;
    public int mapViewStartY;
    public bool mapDragActive;

    // Points on the panel, before the picture is moved.
    public int mapCursorX;
    public int mapCursorY;
    public int mapOwnX;
    public int mapOwnY;
    public int mapPickX;
    public int mapPickY;

    /// <summary>
    /// A planetId outside the tables counts as the nearest planet, so the lookups by planet stay in
    /// range.
    /// </summary>
    private static int planet => Math.Clamp(MapTiles.planetId, 0, planetMapIds.Length - 1);

    /// <summary>
    /// Gives -1 for a map that is not on this planet; callers have to test for it before they use
    /// the tables.
    /// </summary>
    private static int findOnPlanet(int mapId) => Array.IndexOf(planetMapIds[planet], mapId);

    public void openQuestMap()
    {
        if (GameScreen.getInstance().isMapIdAbove62() || !mapImagesOn) return;
        if (HintPointer.isTaskStep(2, 0))
        {
            HintPointer.visitedTask2 = true;
            GameScreen.mainTicker.addInfo(TextTable.questFlashingPoint);
        }
        if (HintPointer.isTaskStep(3, 0)) HintPointer.visitedTask3 = true;
        // The list is opened first, because the layout reads its position and size.
        openList(mapType);
        layoutQuestMap();
    }

    public void layoutQuestMap()
    {
        // The picture is loaded only when another planet's was held. closePlanetMap sets
        // loadedPlanet to -1, which no planet equals, so the next opening loads it again.
        if (MapTiles.loadedPlanet != planet)
        {
            imgMap = GameView.loadImageStored("/img/map" + planet + ".png");
            MapTiles.loadedPlanet = planet;
        }
        // When the own map is not on the planet, both coordinates become -1. The view then ends up
        // in the upper left corner, and the cursor stays where it was.
        int place = findOnPlanet(MapTiles.mapId);
        int x = place < 0 ? -1 : planetMapX[planet][place];
        int y = place < 0 ? -1 : planetMapY[planet][place];
        // Never below 0, even if the list is larger than the picture, because Math.Clamp throws
        // when its upper limit is under the lower one.
        mapViewMaxX = Math.Max(0, planetWidth - listW);
        mapViewMaxY = Math.Max(0, planetHeight - listH);
        // Puts the own place in the middle, which may reach past the edge: with listW 170 and x
        // 210 this gives 125, and keepMapInside brings it back to 80.
        mapViewX = x - listW / 2;
        mapViewY = y - listH / 2;
        keepMapInside();
        mapOwnX = x + listX;
        mapOwnY = y + listY;
        if (place >= 0) (mapCursorX, mapCursorY) = (mapOwnX, mapOwnY + 5);
        mapDragActive = false;
        SystemUtils.freeMemory();
    }

    private void keepMapInside()
    {
        mapViewX = Math.Clamp(mapViewX, 0, mapViewMaxX);
        mapViewY = Math.Clamp(mapViewY, 0, mapViewMaxY);
    }

    public void paintPlanetMap(Graphics g)
    {
        // The clip is set before the picture is moved, so that it frames the list and not a part
        // of the picture.
        g.setClip(listX, listY, listW, listH);
        g.translate(-mapViewX, -mapViewY);
        g.drawImage(imgMap, listX, listY, 0);
        if (findHeadImage(Char.myChar().head) is { } head)
        {
            SmallImageCache.drawSmallImage(g, head.imageId, mapOwnX, mapOwnY + 5, Graphics.TRANSFORM_NONE, Graphics.HCENTER | Graphics.VCENTER);
        }
        paintMapName(g, MapTiles.mapName, mapOwnX, mapOwnY, leftBelow: 41);
        int target = findQuestPlace();
        // The flare is left out in one tick of four, which makes it blink.
        if (target >= 0 && GameView.gameTick % 4 > 0)
        {
            g.drawImage(ItemMap.flareImage, placeX(target), placeY(target), Graphics.HCENTER | Graphics.VCENTER);
        }
        if (!GameView.isTouch) paintCursor(g);
        else if (!mapDragActive) paintPick(g);
        // The arrows belong to the edges of the list, so the shift of the picture is undone before
        // they are drawn.
        GameView.resetTrans(g);
        if (target >= 0) paintMapArrows(g, placeX(target), planetMapY[planet][target]);
    }

    private int placeX(int place) => listX + planetMapX[planet][place];

    private int placeY(int place) => listY + planetMapY[planet][place];

    /// <summary>Where the quest leads; -1 when it leads nowhere.</summary>
    private static int findQuestPlace()
    {
        int map = GameScreen.getQuestTargetMap();
        if (map < 0) return -1;
        int place = findOnPlanet(map);
        // A quest map that is not on this planet leads to the harbour, entry 4, which is map 24,
        // 25 or 26.
        return place >= 0 ? place : harbour;
    }

    /// <summary>Names near the edges of the picture begin or end at their point.</summary>
    private void paintMapName(Graphics g, string name, int x, int y, int leftBelow)
    {
        // With leftBelow 41, a name at x 30 begins at its point, one at 100 is centred and one at
        // 230 ends there. With 21, the name at 30 would be centred too.
        int align = x < leftBelow ? GameFont.LEFT : x < 220 ? GameFont.CENTER : GameFont.RIGHT;
        GameFont.tahoma7bYellow.drawStringBorder(g, name, x, y - 12, align, GameFont.tahoma7Grey);
    }

    private void paintCursor(Graphics g)
    {
        g.drawImage(imgHand, mapCursorX, mapCursorY, Graphics.RIGHT | Graphics.TOP);
        int place = findPlaceAt(mapCursorX, mapCursorY);
        if (place >= 0) paintMapName(g, nameOfPlace(place), placeX(place), placeY(place), leftBelow: 21);
    }

    private void paintPick(Graphics g)
    {
        int place = findPlaceAt(mapPickX, mapPickY);
        // Until a release has hit the box of a place there is nothing to show. The hand then goes
        // to the place itself, not to the point that was touched.
        if (place < 0) return;
        g.drawImage(imgHand, placeX(place), placeY(place), Graphics.RIGHT | Graphics.TOP);
        paintMapName(g, nameOfPlace(place), placeX(place), placeY(place), leftBelow: 31);
    }

    private int findPlaceAt(int x, int y)
    {
        // Each place has a box reaching 15 pixels around its point. Where boxes overlap the lower
        // index wins: maps 47 and 46 share the point 125, 20, so 47 is found.
        for (int i = 0; i < planetMapIds[planet].Length; i++)
        {
            if (Util.inRect(placeX(i) - mapBoxSize / 2, placeY(i) - mapBoxSize / 2, mapBoxSize, mapBoxSize, x, y)) return i;
        }
        return -1;
    }

    private static string nameOfPlace(int place) => MapTiles.nameOf(planetMapIds[planet][place]);

    /// <summary>Arrows at the edges lead to a quest that lies outside the part that shows.</summary>
    private void paintMapArrows(Graphics g, int x, int y)
    {
        int centreX = listX + listW / 2, centreY = listY + listH / 2 - 4;
        // A target beyond a corner gets two arrows, since each edge is tested by itself.
        if (x < mapViewX) paintMapArrow(g, Graphics.TRANSFORM_ROT90, listX + 5, centreY, 0);
        if (x > mapViewX + listW) paintMapArrow(g, Graphics.TRANSFORM_ROT270, listX + listW - 5, centreY, Graphics.RIGHT | Graphics.TOP);
        if (y < mapViewY) paintMapArrow(g, Graphics.TRANSFORM_FLIP_V, centreX, listY + 5, Graphics.HCENTER | Graphics.TOP);
        if (y > mapViewY + listH) paintMapArrow(g, Graphics.TRANSFORM_NONE, centreX, listY + listH - 5, Graphics.HCENTER | Graphics.BOTTOM);
    }

    private static void paintMapArrow(Graphics g, int transform, int x, int y, int anchor) =>
        g.drawRegion(Mob.imgHpSmall, 0, 0, 9, 6, transform, x, y, anchor);

    public void updateKeyPlanetMap()
    {
        moveCursor();
        if (GameView.isPointerDown || GameView.isTapped) dragMap();
        // Keys and drag may both push the view too far. It is limited before the pick is worked
        // out, so that the pick fits what is on the screen.
        keepMapInside();
        if (!GameView.isPointerJustRelease || !mapDragActive) return;
        GameView.isPointerJustRelease = false;
        isDragging = mapDragActive = false;
        // Adds the shift that painting takes off: with mapViewX 80, a release at 60 picks 140. A
        // plain tap gets here too, because isTapped starts a drag.
        mapPickX = mapViewX + GameView.pointerX;
        mapPickY = mapViewY + GameView.pointerY;
    }

    private void dragMap()
    {
        if (!mapDragActive)
        {
            // The start is noted once per drag, and the view is counted from it and not from the
            // last tick. Starting at 20, pressed at 100 and now at 70, the view stands at 50.
            isDragging = mapDragActive = true;
            (mapViewStartX, mapViewStartY) = (mapViewX, mapViewY);
        }
        mapViewX = mapViewStartX + GameView.pointerDownX - GameView.pointerX;
        mapViewY = mapViewStartY + GameView.pointerDownY - GameView.pointerY;
    }

    private void moveCursor()
    {
        // The view follows the cursor only while a key is held; otherwise this would undo a drag
        // in each tick.
        if (GameView.keyHold[GameKey.up])
        {
            mapCursorY = Math.Max(listY, mapCursorY - cursorStep);
            mapViewY = mapCursorY - listY - listH / 2;
        }
        if (GameView.keyHold[GameKey.down])
        {
            mapCursorY = Math.Min(listY + 200, mapCursorY + cursorStep);
            mapViewY = mapCursorY - listY - listH / 2;
        }
        if (GameView.keyHold[GameKey.left])
        {
            mapCursorX = Math.Max(16, mapCursorX - cursorStep);
            mapViewX = mapCursorX - listW / 2;
        }
        if (GameView.keyHold[GameKey.right])
        {
            mapCursorX = Math.Min(planetWidth, mapCursorX + cursorStep);
            mapViewX = mapCursorX - listW / 2;
        }
    }

    public void closePlanetMap()
    {
        imgMap = null;
        MapTiles.loadedPlanet = -1;
        SystemUtils.freeMemory();
        SmallImageCache.loadBigSheets();
        openMainTabs();
        stopSlide();
    }
}
