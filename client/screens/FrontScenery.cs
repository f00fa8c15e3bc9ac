/*
 * Paints a moving landscape by shifting the shared game camera. LoginScreen calls begin once to
 * choose the scenery and place the camera, then drift at each update and paint for each picture.
 * The images are loaded at the first paint and kept.
 */
namespace Vorlan;

/// <summary>The land that drifts by behind the screens before the game: a scenery, and before it a meadow.</summary>
public static class FrontScenery
{
    private const int startX = 100;

    /// <summary>After this way all layers of the scenery and the meadow meet their beginning.</summary>
    private const int wholeWay = 65536;

    private const int tile = 24;
    private const int meadowHeight = 36;

    /// <summary>The things on the meadow come again after this way.</summary>
    private const int meadowWidth = 1024;

    /// <summary>No thing is wider.</summary>
    private const int widestThing = 200;

    private const string lantern = "lantern";
    private const string tree = "tree";
    private const string fence = "fence";

    private static readonly (int x, string name)[] things =
    [
        (30, "house"), (238, lantern), (262, tree), (400, "haystack"), (506, lantern), (540, "stall"),
        (650, fence), (698, fence), (760, tree), (890, lantern), (930, fence), (978, fence),
    ];

    private static readonly Image?[] thingImages = new Image?[things.Length];
    private static Image? lawnImage;
    private static Image? soilImage;

    public static void begin()
    {
        int type = (int)(SystemUtils.currentTimeMillis() % 9);
        // Types 5 and 6 are replaced by 4, so seven sceneries can come up.
        MapTiles.backgroundType = type is 5 or 6 ? 4 : type;
        GameScreen.setupCamera();
        GameScreen.cameraX = startX;
        GameScreen.cameraY = 200;
    }

    public static void drift()
    {
        GameScreen.cameraX++;
        // 65536 is 64 times the meadow width, so the things don't jump when the camera returns to
        // the start.
        if (GameScreen.cameraX >= startX + wholeWay) GameScreen.cameraX = startX;
    }

    public static void paint(Graphics g)
    {
        GameView.paintBackground(g);
        // The lawn stands for all images: once it is loaded, none is loaded again.
        if (lawnImage == null) loadImages();
        int top = GameView.height - meadowHeight;
        for (int i = 0; i < things.Length; i++)
        {
            // Wraps each thing into -200 to 823, so it leaves fully on the left before it returns.
            // The house at 30 with the camera at 300 gives -70, then 954, then x = 754.
            int way = (things[i].x - GameScreen.cameraX + widestThing) % meadowWidth;
            int x = (way < 0 ? way + meadowWidth : way) - widestThing;
            if (x < GameView.width) g.drawImage(thingImages[i], x, top + 2, Graphics.LEFT | Graphics.BOTTOM);
        }
        // Drawn after the things, so the lawn can cover their lowest two pixels.
        GameView.paintRow(g, lawnImage, GameScreen.cameraX, top);
        GameView.paintRow(g, soilImage, GameScreen.cameraX, top + tile);
    }

    private static void loadImages()
    {
        lawnImage = GameView.loadImage("/meadow/lawn.png");
        soilImage = GameView.loadImage("/meadow/soil.png");
        for (int i = 0; i < things.Length; i++) thingImages[i] = GameView.loadImage("/meadow/" + things[i].name + ".png");
    }
}
