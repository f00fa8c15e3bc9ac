namespace Vorlan;

/// <summary>The side-scrolling scenery behind maps and front screens: how it is loaded and how one layer is painted. What each type looks like stands in GameView.SceneryTypes.cs.</summary>
public partial class GameView
{
    /// <summary>For a layer that has no colour band above or below it.</summary>
    private const int noBand = -1;
    private const int maxLayers = 5;

    /// <summary>What moves in each painted frame, 60 a second, takes two steps a tick.</summary>
    private const int driftStepsPerTick = 2;

    /// <summary>This variant of any map uses one and the same set of pictures.</summary>
    private const int mixedVariant = 100;

    /// <summary>Behind this much of the hills' foot there is no dark sky. Their valleys end higher, and the camera lifts them by less.</summary>
    private const int hillFoot = 12;

    public static int bgType = -1;

    /// <summary>False after a load that failed: the screen is black behind everything.</summary>
    public static bool bgEnabled;

    /// <summary>All layers are there.</summary>
    public static bool bgReady;

    public static int bgLayerCount;

    /// <summary>Pictures of the layers; 0 is the nearest, on the ground line.</summary>
    public static Image?[] bgLayers = [];
    public static int[] bgLayerWidth = [];
    public static int[] bgLayerHeight = [];
    public static int[] bgLayerY = new int[maxLayers];

    /// <summary>Colours that go on above and below each layer.</summary>
    public static int[] bgTopColor = [];
    public static int[] bgBottomColor = [];

    /// <summary>A layer moves by the camera's x shifted right by this; 0 stands still.</summary>
    public static int[] bgShiftX = new int[maxLayers];

    /// <summary>Extra offset of a drifting layer and half its growth in a tick; 0 doesn't drift.</summary>
    public static int[] bgScroll = new int[maxLayers];
    public static int[] bgScrollSpeed = new int[maxLayers];

    /// <summary>How far characters and their labels are lifted above the ground of this scenery.</summary>
    public static int groundOffset = 12;

    public static Image? sunImage;
    public static int sunX;
    public static int sunY;
    public static Image? moonImage;
    public static int moonX;
    public static int moonY;

    /// <summary>Places of the fog clouds, or of the decorations of type 16.</summary>
    public static int[] cloudX = new int[5];
    public static int[] cloudY = new int[5];
    public static Image?[]? decorImages;
    public static Image? pillarImage;
    public static Image? lowGraphicImage;

    public static bool lightningOn;

    public static readonly int[] rainBackgrounds = [1, 4, 11];

    /// <summary>Loads the scenery of a type, unless it is there already. Each call may bring rain.</summary>
    public static void loadBackground(int type)
    {
        bgEnabled = true;
        WeatherEffects.fogBandY = MapTiles.pixelHeight - (bgType == 12 ? 100 : 160);
        try
        {
            WeatherEffects.resetMapCounter();
            checkRain(type);
            bool isLoaded = type == MapTiles.loadedBgId && MapTiles.bgVariant == MapTiles.loadedBgVariant;
            if (isLoaded || type == -1) return;

            MapTiles.loadedBgId = (sbyte)type;
            MapTiles.loadedBgVariant = MapTiles.bgVariant;
            bgType = type;
            resetScenery();
            applySceneryType(type);
            if (lowGraphic)
            {
                lowGraphicImage = loadImageStored("/bg/b63.png");
                return;
            }
            loadLayers(type);
            layoutLayers(type);
            placeSky(type);
            bgReady = true;
        }
        catch (Exception failure)
        {
            DebugLog.failure("The scenery was not loaded: ", failure);
            bgEnabled = false;
            bgReady = false;
            MapTiles.loadedBgId = -1;
        }
    }

    private static void resetScenery()
    {
        groundOffset = 12;
        bgShiftX = [1, 2, 3, 7, 8];
        bgScroll = new int[maxLayers];
        bgScrollSpeed = new int[maxLayers];
        bgLayerY = new int[maxLayers];
        bgLayers = [];
        bgTopColor = (int[])StaticTables.backgroundColors.Clone();
        bgBottomColor = (int[])StaticTables.backgroundColors.Clone();
        sunImage = null;
        moonImage = null;
        pillarImage = null;
        decorImages = null;
        lightningOn = false;
    }

    private static void loadLayers(int type)
    {
        bgLayers = new Image?[bgLayerCount];
        bgLayerWidth = new int[bgLayerCount];
        bgLayerHeight = new int[bgLayerCount];
        bgTopColor = new int[bgLayerCount];
        bgBottomColor = new int[bgLayerCount];
        for (int i = 0; i < bgLayerCount; i++)
        {
            var picture = loadImageStored(nameOfLayer(type, i));
            if (picture != null)
            {
                bgTopColor[i] = colorAt(picture, 0);
                bgBottomColor[i] = colorAt(picture, picture.height - 1);
            }
            else if (bgLayerCount > 1)
            {
                picture = loadImageStored("/bg/b" + type + "0.png");
            }
            bgLayers[i] = picture;
            bgLayerWidth[i] = picture?.getWidth() ?? 0;
            bgLayerHeight[i] = picture?.getHeight() ?? 0;
        }
    }

    private static string nameOfLayer(int type, int layer) => MapTiles.bgVariant == mixedVariant
        ? layer switch { 0 or 1 => "/bg/b100.png", 2 => "/bg/b82-1.png", _ => "/bg/b93.png" }
        : "/bg/b" + type + layer + variantSuffix + ".png";

    private static string variantSuffix => MapTiles.bgVariant == 0 ? "" : "-" + MapTiles.bgVariant;

    /// <summary>Colour in the middle of a row of pixels.</summary>
    private static int colorAt(Image picture, int row)
    {
        int[] pixel = new int[1];
        picture.getRGB(pixel, 0, 1, picture.width / 2, row, 1, 1);
        return pixel[0];
    }

    private static void driftLayers()
    {
        for (int i = 0; i < maxLayers; i++) bgScroll[i] += driftStepsPerTick * bgScrollSpeed[i];
    }

    public static void paintBackground(Graphics g)
    {
        if (!bgEnabled) fillScreen(g, 0x000000);
        if (Char.isLoadingMap) return;
        g.reset();
        if (!AutoPlayPanel.instance.showBackground)
        {
            fillScreen(g, 0x9AC9FF);
            return;
        }
        try
        {
            if (!bgReady) paintPlainScenery(g);
            else if (colorOfDarkMap() is { } color) fillScreen(g, color);
            else paintSceneryType(g);
        }
        catch (Exception failure)
        {
            DebugLog.failure("The scenery was not drawn: ", failure);
            fillScreen(g, 0x000000);
        }
    }

    /// <summary>Some maps lie under ground and show one colour.</summary>
    private static int? colorOfDarkMap()
    {
        if (currentScreen is not GameScreen) return null;
        if (MapTiles.mirrored || MapTiles.mapId is 115 or 117 or 118 or GameScreen.eventMapId or 137) return 0x000000;
        return MapTiles.mapId == 138 ? 0x676767 : null;
    }

    /// <summary>Hills in front of a flat sky, for low graphics.</summary>
    private static void paintPlainScenery(Graphics g)
    {
        fillScreen(g, 0x235653);
        int top = (GameScreen.cameraY >> 3) + height / 2 - 50;
        int pictureHeight = 0;
        if (lowGraphicImage is { } picture && picture.getWidth() > 0)
        {
            pictureHeight = picture.getHeight();
            for (int x = -((GameScreen.cameraX >> 2) % picture.getWidth()); x < GameScreen.viewWidth; x += picture.getWidth())
            {
                g.drawImage(picture, x, top, 0);
            }
        }
        g.setColor(0x4D9677);
        g.fillRect(0, top + pictureHeight, GameScreen.viewWidth, height);
    }

    public static void fillScreen(Graphics g, int color)
    {
        g.setColor(color);
        g.fillRect(0, 0, width, height);
    }

    /// <summary>Paints one layer and the colour bands above and below it.</summary>
    /// <param name="layer">1 is the nearest.</param>
    /// <param name="yShift">The layer moves up by the camera's y shifted right by this; 0 stands still.</param>
    public static void paintBgLayer(Graphics g, int layer, int yShift, int colorAbove, int colorBelow)
    {
        int i = layer - 1;
        if (layer == bgLayers.Length && GameScreen.instance is { } screen && (screen.dimmed || screen.importantNotice))
        {
            paintDimmedSky(g, screen);
            return;
        }
        if (i >= bgLayers.Length || bgLayers[i] is not { } picture || bgLayerWidth[i] < 1) return;
        try
        {
            int lift = Math.Min(GameScreen.cameraY, height) >> yShift;
            int drift = bgScroll[i] - GameScreen.lag(driftStepsPerTick * bgScrollSpeed[i]);
            int offsetX = GameScreen.cameraX + drift >> bgShiftX[i];
            int x = bgShiftX[i] == 0 ? 0 : -(offsetX % bgLayerWidth[i]);
            int y = bgLayerY[i] - (yShift > 0 ? lift : 0);
            for (; x < GameScreen.viewWidth; x += bgLayerWidth[i]) g.drawImage(picture, x, y, 0);

            paintBands(g, i, yShift, lift, colorAbove, colorBelow);
            if (currentScreen is GameScreen) paintStandingPieces(g, layer);
            EffectRegistry.paintBackgroundLayer(g, -offsetX, bgLayerY[i] + bgLayerHeight[i] - lift, i);
        }
        catch (Exception failure)
        {
            DebugLog.failure("A layer of the scenery was not drawn: ", failure);
        }
    }

    /// <summary>A picture again and again from the left to the right edge of the screen.</summary>
    public static void paintRow(Graphics g, Image? picture, int shift, int y)
    {
        if (picture == null) return;
        int pictureWidth = picture.getWidth();
        for (int x = -(shift % pictureWidth); x < width; x += pictureWidth) g.drawImage(picture, x, y, 0);
    }

    /// <summary>Takes the place of the farthest layer at night; an important notice brings fireworks.</summary>
    private static void paintDimmedSky(Graphics g, GameScreen screen)
    {
        (int left, int top) = (g.getTranslateX(), g.getTranslateY());
        g.translate(-left, -top);
        // Below the hills lies the ground, which stays as it is by day. Type 12 has only clouds.
        int nearer = bgLayers.Length - 2;
        int bottom = nearer < 0 || bgType == 12 ? height : top + bgLayerY[nearer] + bgLayerHeight[nearer] - hillFoot;
        g.setColor(screen.fadeColour);
        g.fillRect(0, 0, width, bottom);
        if (bgType is 2 or 4 or 7)
        {
            paintSun(g);
            paintMoon(g);
        }
        if (screen.importantNotice && !lowGraphic) BlackScreenGame.paint(g);
        g.translate(left, top);
    }

    private static void paintBands(Graphics g, int i, int yShift, int lift, int colorAbove, int colorBelow)
    {
        int bottom = bgLayerY[i] + bgLayerHeight[i];
        if (colorAbove != noBand)
        {
            if (i == bgLayerCount - 1)
            {
                fillBand(g, colorAbove, 0, -lift, GameScreen.viewWidth, bgLayerY[i], yShift);
            }
            else
            {
                int bottomOfNearer = bgLayerY[i - 1] + bgLayerHeight[i - 1];
                fillBand(g, colorAbove, 0, bottomOfNearer, GameScreen.viewWidth, bgLayerY[i] - bottomOfNearer, yShift);
            }
        }
        if (colorBelow != noBand)
        {
            // A far layer's colour reaches a little under the next nearer layer.
            int end = i == 0 ? GameScreen.viewHeight : bgLayerY[i - 1] + 80;
            fillBand(g, colorBelow, 0, bottom, GameScreen.viewWidth, end - bottom, yShift);
        }
    }

    /// <summary>Pieces that stand once in the landscape instead of being repeated along it.</summary>
    private static void paintStandingPieces(Graphics g, int layer)
    {
        int cameraX = GameScreen.cameraX;
        int cameraY = Math.Min(GameScreen.cameraY, height);
        if (layer == 3 && MapTiles.mapId == 1 && pillarImage is { } pillar && pillar.getHeight() > 0)
        {
            int pieces = MapTiles.pixelHeight / pillar.getHeight();
            for (int k = 0; k < pieces; k++)
            {
                g.drawImage(pillar, 300 - (cameraX >> bgShiftX[2]), k * pillar.getHeight() - (cameraY >> 3), 0);
            }
        }
        if (layer != 1) return;
        int x = -(cameraX >> bgShiftX[0]);
        if (bgType == 11)
        {
            g.drawImage(moonImage, x + 400, bgLayerY[0] - (cameraY >> 2) + 30, Graphics.HCENTER | Graphics.BOTTOM);
        }
        else if (bgType == 13)
        {
            int y = 30 - (cameraY >> 3) + bgLayerY[0];
            g.drawImage(bgLayers[1], x + 200, y, 0);
            g.drawRegion(bgLayers[1], 0, 0, bgLayerWidth[1], bgLayerHeight[1], Graphics.TRANSFORM_MIRROR, x + 200 + bgLayerWidth[1], y, 0);
        }
    }

    /// <summary>A colour that reaches up to where the camera has moved the layer.</summary>
    public static void fillBand(Graphics g, int color, int x, int y, int w, int h, int yShift)
    {
        int lift = yShift == 0 ? 0 : Math.Min(height, GameScreen.cameraY) >> yShift;
        g.setColor(color);
        g.fillRect(x, y - lift, w, h + lift);
    }

    /// <summary>The sun, and the lightning that lights it up and fades.</summary>
    public static void paintSun(Graphics g)
    {
        g.drawImage(sunImage, sunX, sunY, 0);
        if (lightningOn) GameScreen.paintVeil(g, 1 - gameTick % 200 / 5f);
    }

    public static void paintMoon(Graphics g) => g.drawImage(moonImage, moonX, moonY, 0);

    /// <summary>Some sceneries start with rain, half of the time.</summary>
    public static void checkRain(int type)
    {
        if (Array.IndexOf(rainBackgrounds, type) >= 0 && Util.randomRange(0, 2) == 0) WeatherEffects.addEffect(WeatherEffects.RAIN);
    }

    public static bool isHighZoom() => Graphics.zoom > 1;
}
