namespace Vorlan;

/// <summary>A decoration of the map: a tree, a rock, a house or a piece of sky. Also the template that it is made from.</summary>
public partial class BackgroundItem
{
    /// <summary>Layers 1 and 3 are tinted in the colours of the map; 2 and 4 show their picture as it is.</summary>
    public const int LAYER_BEHIND_TILES = 1;
    public const int LAYER_BEHIND_CHARACTERS = 2;
    public const int LAYER_BEFORE_CHARACTERS = 3;
    public const int LAYER_FRONT = 4;

    private const int mirror = 2;

    /// <summary>Pictures up to this width in pixels only hold the place of one that was asked from the server.</summary>
    private const int placeholderWidth = 4;

    /// <summary>Pictures by image id, "57", and their tinted copies by layer, "57blend1".</summary>
    public static readonly ObjectTable<string, Image> imageCache = new();

    /// <summary>Image ids that the current map shows, and those whose picture is in the cache.</summary>
    public static readonly ObjectList<string> usedImageIds = new();
    public static readonly ObjectList<string> loadedImageIds = new();

    /// <summary>Pictures that keep their own colours.</summary>
    public static readonly int[] noBlendImageIds =
    [
        79, 80, 81, 82, 83, 84, 85, 86, 87, 88, 89, 90, 91, 92, 95, 144,
        99, 100, 101, 102, 103, 104, 105, 106, 107, 108, 109, 110, 111, 112, 113, 114, 115,
        117, 118, 119, 120, 121, 122, 123, 124, 125, 126, 127, 132, 133, 134,
        139, 140, 141, 142, 143, 144, 145, 146, 147, 171, 121, 122, 229, 218,
    ];

    /// <summary>Pictures of the far distance, which hardly move with the camera.</summary>
    public static readonly int[] parallaxImageIds = [79, 80, 81, 85, 86, 90, 91, 92, 99, 100, 101, 102, 103, 104, 105, 106, 107, 108];

    /// <summary>Length modulo 127 of each picture on the server, by image id.</summary>
    public static sbyte[]? imageVersions;

    public int id;
    public short imageId;
    public int x;
    public int y;
    public int offsetX;
    public int offsetY;
    public sbyte layer;

    /// <summary>0 as drawn, 2 mirrored.</summary>
    public int transform;

    public int parallaxX;
    public int parallaxY;

    /// <summary>Where the picture of this item stands in the cache, worked out once.</summary>
    private string? imageKey;

    public bool isBlendSkipped() => Graphics.zoom == 1 || MapTiles.isMapGroup45() || Array.IndexOf(noBlendImageIds, imageId) >= 0;

    public bool isParallaxImage() => Array.IndexOf(parallaxImageIds, imageId) >= 0;

    private string blendKey => imageId + "blend" + layer;

    private bool isTinted => layer is not (LAYER_BEHIND_CHARACTERS or LAYER_FRONT) && !isBlendSkipped();

    /// <summary>Tints the picture for this layer, or takes the tinted copy of an earlier run. Does nothing while the picture is missing.</summary>
    public void prepareBlendImage()
    {
        if (!isTinted || imageCache.containsKey(blendKey)) return;
        if (imageCache.get(imageId.ToString()) is not { } plain || plain.width <= placeholderWidth) return;
        imageCache.put(blendKey, ImageTransform.loadStored(imageId, layer) ?? ImageTransform.makeBlendedImage(plain, layer, imageId));
    }

    /// <summary>Paints the item where the camera sees it; the context is translated by the camera.</summary>
    public void paint(Graphics g)
    {
        const int blastedBuilding = 279;
        const int invisibleImage = 96;
        if (Char.isLoadingMap || imageId == invisibleImage) return;
        if (imageId == blastedBuilding && GameScreen.instance is { isBuildingGone: true }) return;
        imageKey ??= isTinted ? blendKey : imageId.ToString();
        if (imageCache.get(imageKey) is not { } image) return;

        moveWithCamera();
        int w = image.getWidth();
        int h = image.getHeight();
        int left = x + offsetX + parallaxX;
        int top = y + offsetY + parallaxY;
        if (top + h < GameScreen.cameraY || top > GameScreen.cameraY + GameView.height) return;

        if (isInView(left, left + w))
        {
            g.drawRegion(image, 0, 0, w, h, transform, left, top, 0);
            if (imageId == 11 && MapTiles.mapId != 122) paintWaterAtFoot(g, left, top + 24);
        }
        if (MapTiles.isMirroredMap() && hasMirroredCopy())
        {
            int right = MapTiles.pixelWidth - left;
            if (isInView(right - w, right)) g.drawRegion(image, 0, 0, w, h, mirror, right, top, Graphics.RIGHT | Graphics.TOP);
        }
    }

    private static bool isInView(int left, int right) => right >= GameScreen.cameraX && left <= GameScreen.cameraX + GameView.width;

    private void moveWithCamera()
    {
        if (layer == LAYER_FRONT) parallaxX = -GameScreen.cameraX / 2 + 100;
        if (layer == LAYER_BEFORE_CHARACTERS && imageId is 28 or >= 67 and <= 70) parallaxX = -GameScreen.cameraX / 3 + 200;
        if (layer <= LAYER_BEFORE_CHARACTERS && isParallaxImage())
        {
            parallaxX = 50 - (GameScreen.cameraX >> 4);
            parallaxY = (GameScreen.cameraY >> 5) - 15;
        }
    }

    private bool hasMirroredCopy() =>
        imageId >= 138 && imageId is not (156 or 157 or 159 or 165 or (>= 167 and <= 170) or 238 or (>= 241 and <= 265));

    /// <summary>This rock stands in the water.</summary>
    private static void paintWaterAtFoot(Graphics g, int left, int top)
    {
        int ripple = GameView.gameTick % 8 / 4 * MapTiles.tileSize;
        g.setClip(left, top, 48, 14);
        for (int i = 0; i < 2; i++)
        {
            g.drawRegion(MapTiles.waterSurfaceImage, 0, ripple, MapTiles.tileSize, MapTiles.tileSize, 0, left + i * MapTiles.tileSize, top, 0);
        }
        g.setClip(GameScreen.cameraX, GameScreen.cameraY, GameScreen.viewWidth, GameScreen.viewHeight);
    }
}
