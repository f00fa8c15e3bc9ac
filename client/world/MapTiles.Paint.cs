/*
 * Loads the pictures of tiles and water and paints the visible cells of the grid. loadTileSet
 * fills tileImages in one of two shapes, a single strip or one picture a tile, and paintTileAt
 * tells them apart by the array's length. paintTiles draws the ground through paintCell and
 * paintEdge; paintWater lays the surfaces over it, so it has to run afterwards. Numbers in the
 * grid start at 1 and picture indexes at 0, hence the grid's painters pass id - 1.
 */
namespace Vorlan;

/// <summary>Pictures of the tiles and of the water, and how the visible part of the map is painted.</summary>
public static partial class MapTiles
{
    private const int tilesPerSet = 100;

    /// <summary>This set has only water to show.</summary>
    private const int waterOnlySet = 13;

    /// <summary>One picture with all tiles below each other, or one picture for each tile.</summary>
    public static Image?[]? tileImages;

    public static Image? waterFallImage;
    public static Image? waterFallTopImage;
    public static Image? waterSurfaceImage;

    /// <summary>Water surface of the tile sets 5 and 8.</summary>
    public static Image? waterSurfaceImage5;
    public static Image? waterSurfaceImage8;
    public static Image? shadowImage;
    public static Image? lightImage;

    /// <summary>Height of the first water surface met while painting, 0 before that.</summary>
    public static int waterLineY;

    public static void loadImages()
    {
        shadowImage = GameView.loadImage("/mainImage/myTexture2dbong.png");
        lightImage = GameView.loadImage("/bg/light.png");
    }

    public static void loadWaterImages()
    {
        // A picture that is there already is kept; one that came back null is tried again at the
        // next call.
        waterFallImage ??= GameView.loadImageStored("/tWater/wtf.png");
        waterFallTopImage ??= GameView.loadImageStored("/tWater/twtf.png");
        waterSurfaceImage ??= GameView.loadImageStored("/tWater/wts.png");
        waterSurfaceImage5 ??= GameView.loadImageStored("/tWater/wtsN.png");
        waterSurfaceImage8 ??= GameView.loadImageStored("/tWater/wtsN2.png");
        SystemUtils.freeMemory();
    }

    public static void loadTileSetIfChanged()
    {
        // Maps in a row with the same set load it once; loadedTileSet starts at -1, so the first
        // map's set is loaded.
        if (tileSet == loadedTileSet) return;
        loadTileSet();
        loadedTileSet = tileSet;
    }

    /// <summary>Each kind of client has its tiles stored in its own way.</summary>
    public static void loadTileSet()
    {
        string set = "/t/" + tileSet;
        // These two clients try their own files first; when there are none, the null lets them go
        // on to the branches below.
        if (Main.typeClient is Main.IP_JB or Main.IP_APPSTORE && loadPhoneTiles(set) is { } phoneTiles)
        {
            tileImages = phoneTiles;
        }
        else if (Graphics.zoom == 1)
        {
            // The old set is let go before the new one is loaded, so that memory needn't hold
            // both.
            tileImages = null;
            SystemUtils.freeMemory();
            // Numbers below 10 get a leading zero: t_09, then t_10, up to t_100.
            tileImages = loadSingleTiles(n => GameView.loadImage(set + (n < 10 ? "/t_0" : "/t_") + n));
        }
        else if (GameView.loadImageStored(set + "$1.png") != null)
        {
            LocalStore.deleteRecord("x" + Graphics.zoom + "t" + tileSet);
            tileImages = loadSingleTiles(n => GameView.loadImageStored(set + "$" + n + ".png"));
        }
        else if (GameView.loadImageStored(set + ".png") is { } strip)
        {
            tileImages = [strip];
        }
    }

    /// <summary>Null when there are none: then those of all other clients do.</summary>
    private static Image?[]? loadPhoneTiles(string set)
    {
        if (Graphics.zoom == 1) return GameView.loadImage(set + ".png") is { } strip ? [strip] : null;
        return GameView.loadImage(set + "/1.png") == null ? null : loadSingleTiles(n => GameView.loadImage(set + "/" + n + ".png"));
    }

    private static Image?[] loadSingleTiles(Func<int, Image?> load)
    {
        var images = new Image?[tilesPerSet];
        // Files count from 1, the array from 0: tile 7 of the grid is file 7 at index 6.
        for (int i = 0; i < images.Length; i++) images[i] = load(i + 1);
        return images;
    }

    /// <summary>Paints what lies under the characters: far decorations, auras of items, then the visible tiles.</summary>
    public static void paintTiles(Graphics g)
    {
        if (Char.isLoadingMap) return;
        GameScreen.instance?.paintBackgroundItems(g, BackgroundItem.LAYER_BEHIND_TILES);
        for (int i = 0; i < GameScreen.mapItems.size(); i++) GameScreen.mapItems.elementAt(i)?.paintAura(g);

        // The outermost columns repeat their neighbours, and only where the camera reaches them.
        int lastColumn = mapWidth - 1;
        // The end is exclusive, so the loop leaves out column 0 and the last one. On a map 30
        // tiles wide it runs from 1 to 28 at most, and paintEdge does 0 and 29.
        int endX = Math.Min(GameScreen.endTileX, lastColumn);
        int endY = Math.Min(GameScreen.endTileY, mapHeight);
        for (int tx = Math.Max(GameScreen.firstTileX, 1); tx < endX; tx++)
        {
            for (int ty = GameScreen.firstTileY; ty < endY; ty++) paintCell(g, tx, ty);
        }
        if (GameScreen.cameraX < tileSize) paintEdge(g, 0, 1, endY);
        if (GameScreen.cameraMaxX < GameScreen.cameraX) paintEdge(g, lastColumn, lastColumn - 1, endY);
    }

    private static void paintEdge(Graphics g, int column, int neighbour, int endY)
    {
        // A map one column wide has no neighbour to copy from and gets no edge.
        if (column < 0 || neighbour < 0 || neighbour >= mapWidth) return;
        for (int ty = GameScreen.firstTileY; ty < endY; ty++)
        {
            int id = tileIds[neighbour + ty * mapWidth];
            if (id != 0) paintTile(g, id - 1, column, ty);
        }
    }

    private static void paintCell(Graphics g, int tx, int ty)
    {
        int cell = tx + ty * mapWidth;
        int id = tileIds[cell];
        int flags = tileTypes[cell];
        int x = tx * tileSize;
        int y = ty * tileSize;
        // The order of the tests matters: hidden beats everything, and waterfalls come before the
        // test for an empty cell, so they show without a tile and also in the water-only set.
        if ((flags & TileFlag.HIDDEN) != 0) return;
        if ((flags & (TileFlag.WATERFALL | TileFlag.WATERFALL_TOP)) != 0)
        {
            var water = (flags & TileFlag.WATERFALL) != 0 ? waterFallImage : waterFallTopImage;
            // Four frames of two ticks each: tick 5 gives frame 2.
            paintWaterFrame(g, water, GameView.gameTick % 8 / 2, x, y);
            return;
        }
        if (id == 0 || tileSet == waterOnlySet) return;
        if ((flags & TileFlag.PARALLAX) != 0)
        {
            int middle = GameScreen.cameraX + GameScreen.halfViewWidth;
            // Shrinks the distance from the middle of the view to 22/24, so these tiles scroll a
            // little slower than the map. One that lies 240 pixels right of the middle is painted
            // at 220.
            paintTileAt(g, id - 1, middle + (x - middle) * (tileSize - 2) / tileSize, y, tileSize);
            return;
        }
        paintTileAt(g, id - 1, x, y, tileSize);
        if ((flags & TileFlag.PRESSED) != 0) paintTileAt(g, id - 1, x, y + 1, tileSize);
    }

    /// <summary>Paints the water surfaces over the tiles, with their ripples and the light on them.</summary>
    public static void paintWater(Graphics g)
    {
        if (GameView.lowGraphic) return;
        var surface = tileSet switch
        {
            5 => waterSurfaceImage5,
            8 => waterSurfaceImage8,
            _ => waterSurfaceImage,
        };
        bool hasWaves = hasWaterWaves();
        // Two frames of four ticks each: tick 6 gives frame 1.
        int ripple = GameView.gameTick % 8 / 4;
        int endX = Math.Min(GameScreen.endTileX, mapWidth);
        int endY = Math.Min(GameScreen.endTileY, mapHeight);
        for (int tx = GameScreen.firstTileX; tx < endX; tx++)
        {
            for (int ty = GameScreen.firstTileY; ty < endY; ty++)
            {
                if ((tileTypes[tx + ty * mapWidth] & TileFlag.WATER) == 0) continue;
                int x = tx * tileSize;
                int y = ty * tileSize;
                if (hasWaves)
                {
                    // Two still copies, 1 and 3 pixels above the cell, lie under the moving
                    // surface, which is painted last and 12 pixels above it.
                    paintWaterFrame(g, surface, 0, x, y - 1);
                    paintWaterFrame(g, surface, 0, x, y - 3);
                }
                paintWaterFrame(g, surface, ripple, x, y - 12);
                // Only the first water cell met adds a line, as 0 means none yet. y is a multiple
                // of 24, so y - 12 can't be 0 itself: row 10 gives 228, and the line is added at
                // 243.
                if (hasWaves && waterLineY == 0)
                {
                    waterLineY = y - 12;
                    WeatherEffects.addWaterLine(waterLineY + 15);
                }
            }
        }
        WeatherEffects.paintWaterLines(g);
    }

    /// <summary>
    /// The frames lie below each other in the picture, so frame 2 starts at 48.
    /// </summary>
    private static void paintWaterFrame(Graphics g, Image? picture, int frame, int x, int y) =>
        g.drawRegion(picture, 0, frame * tileSize, tileSize, tileSize, 0, x, y, 0);

    public static void paintTile(Graphics g, int tileIndex, int tx, int ty) => paintTileAt(g, tileIndex, tx * tileSize, ty * tileSize, tileSize);

    /// <param name="size">Edge of a tile in the strip.</param>
    public static void paintTileAt(Graphics g, int tileIndex, int x, int y, int size)
    {
        // Without a loaded set nothing is painted.
        if (tileImages == null) return;
        // In a strip, index 5 with size 24 is cut out at height 120. Single pictures ignore the
        // size, and an index past their end paints nothing, since grid numbers can go up to 255.
        if (tileImages.Length == 1) g.drawRegion(tileImages[0], 0, tileIndex * size, size, size, 0, x, y, 0);
        else if (tileIndex < tileImages.Length) g.drawImage(tileImages[tileIndex], x, y, 0);
    }
}
