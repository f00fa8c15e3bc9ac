namespace Vorlan;

/// <summary>The part of the map that the screen shows: it follows the own character and stays on the map.</summary>
public partial class GameScreen
{
    // The view, in logical pixels; the camera is its top left corner on the map.

    public static int viewWidth;
    public static int viewHeight;
    public static int halfViewWidth;
    public static int halfViewHeight;
    public static int viewHeightTwoThirds;
    public static int viewHeightLess120;
    public static int viewWidthSixth;
    public static int cameraX;
    public static int cameraY;
    public static int cameraTargetX;
    public static int cameraTargetY;
    public static int cameraMaxX;
    public static int cameraMaxY;

    // The tiles in the picture.

    public static int viewTileCols;
    public static int viewTileRows;
    public static int firstTileX;
    public static int firstTileY;
    public static int endTileX;
    public static int endTileY;

    // The camera moves in sixteenths of a pixel; what is left over waits for the next tick.

    public static int cameraFractionX;
    public static int cameraFractionY;

    /// <summary>
    /// Fits the view to the canvas and the current map, and puts the camera on a point,
    /// or on the own character when x and y are both -1.
    /// </summary>
    public static void setupCamera(int x = -1, int y = -1)
    {
        sizeView();
        placeCamera(x, y);
        updateTileRectangle();
        placeChatBox();
        if (GameView.isTouch) placeTouchButtons();
        layoutSkillButtons();
    }

    private static void sizeView()
    {
        viewWidth = GameView.width;
        viewHeight = GameView.height;
        hudBarHeight = 39;
        halfViewWidth = viewWidth / 2;
        halfViewHeight = viewHeight / 2;
        viewHeightTwoThirds = 2 * viewHeight / 3;
        viewHeightLess120 = viewHeight - 120;
        viewWidthSixth = viewWidth / 6;
        viewTileCols = viewWidth / MapTiles.tileSize + 2;
        if (viewWidth % MapTiles.tileSize != 0) viewTileCols++;
        viewTileRows = viewHeight / MapTiles.tileSize + 2;
        cameraMaxX = (MapTiles.mapWidth - 1) * MapTiles.tileSize - viewWidth;
        cameraMaxY = (MapTiles.mapHeight - 1) * MapTiles.tileSize - viewHeight;
    }

    private static void placeCamera(int x, int y)
    {
        var me = Char.myChar();
        if (x == -1 && y == -1)
        {
            cameraX = me.cx - halfViewWidth + me.dir * viewWidthSixth;
            y = me.cy;
        }
        else
        {
            cameraX = x - viewHeightLess120 + me.dir * viewWidthSixth;
        }
        cameraY = y - viewHeightTwoThirds;
        clampCamera();
        cameraTargetX = cameraX;
        cameraTargetY = cameraY;
        cameraFractionX = 0;
        cameraFractionY = 0;
    }

    /// <summary>Moves the camera a quarter of the way to its target.</summary>
    public static void updateCamera()
    {
        if (cameraX != cameraTargetX || cameraY != cameraTargetY)
        {
            Scroll.ease(ref cameraX, cameraTargetX, ref cameraFractionX);
            Scroll.ease(ref cameraY, cameraTargetY, ref cameraFractionY);
            clampCamera();
        }
        updateTileRectangle();
    }

    /// <summary>Keeps the camera on the map; a map narrower than the view ends at its right edge.</summary>
    private static void clampCamera()
    {
        cameraX = Math.Min(Math.Max(cameraX, MapTiles.tileSize), cameraMaxX);
        cameraY = Math.Min(Math.Max(cameraY, 0), cameraMaxY);
    }

    private static void updateTileRectangle()
    {
        firstTileX = Math.Max(cameraX / MapTiles.tileSize - 1, 0);
        endTileX = firstTileX + viewTileCols;
        int topRow = cameraY / MapTiles.tileSize;
        firstTileY = Math.Max(topRow, 0);
        endTileY = Math.Min(topRow + viewTileRows, MapTiles.mapHeight - 1);
    }
}
