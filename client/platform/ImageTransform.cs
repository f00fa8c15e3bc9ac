namespace Vorlan;

/// <summary>
/// Tints the decorations of a map towards the colour of its tile set. Each variant is made once and stored as a
/// picture of its own.
/// </summary>
public static class ImageTransform
{
    private const int nearLayer = 1;
    private const int middleLayer = 2;
    private const int farLayer = 3;
    private const int lastTileSet = 13;

    /// <summary>For each tile set the colour, and how strongly it tints the near and the far layer.</summary>
    private static readonly (int rgb, float near, float far)[] tints =
    [
        (0, 0, 0),
        (0x0C5414, 0.3f, 0),
        (0x0B480B, 0.35f, 0),
        (0x3CB2F7, 0.1f, 0),
        (0xE8F0C8, 0.2f, 0.1f),
        (0x144C02, 0.3f, 0.1f),
        (0x31E8F7, 0.35f, 0.15f),
        (0x066A1E, 0.3f, 0.15f),
        (0, 0, 0),
        (0x6C4100, 0.3f, 0.15f),
        (0xB8D6DB, 0.3f, 0.15f),
        (0xE3F0C8, 0.2f, 0),
        (0, 0.3f, 0.15f),
        (0, 0.3f, 0.15f),
    ];

    private static readonly Queue<(string record, Image image)> unstored = new();

    /// <summary>The image in the map's tint, or the same image where the map has none for the layer.</summary>
    public static Image makeBlendedImage(Image image, int layer, int imageId)
    {
        int tileSet = Math.Clamp(MapTiles.tileSet, 0, lastTileSet);
        var (rgb, near, far) = tints[tileSet];
        float factor = layer switch
        {
            nearLayer => near,
            middleLayer when tileSet == lastTileSet => near,
            farLayer => far,
            _ => 0,
        };
        if (factor > 0) image = Graphics.blendImage(image, factor, rgb);
        unstored.Enqueue((recordOf(imageId, layer), image));
        return image;
    }

    /// <summary>Makes or loads the variants of one image for every decoration of the map that shows it.</summary>
    public static void buildBlendedImages(short imageId, Image image)
    {
        foreach (var item in MapTiles.backgroundItems.items)
        {
            if (item.imageId != imageId || item.isBlendSkipped() || item.layer is 2 or 4) continue;
            string key = $"{imageId}blend{item.layer}";
            if (!BackgroundItem.imageCache.containsKey(key))
            {
                BackgroundItem.imageCache.put(key, loadStored(imageId, item.layer) ?? makeBlendedImage(image, item.layer, imageId));
            }
        }
    }

    /// <summary>The stored variant, or null. One that can't be decoded is deleted and made again.</summary>
    public static Image? loadStored(int imageId, int layer)
    {
        string name = recordOf(imageId, layer);
        if (LocalStore.loadRecord(name) is not { } record) return null;
        if (Image.decode(record) is { } image) return image;
        LocalStore.deleteRecord(name);
        return null;
    }

    /// <summary>The image as PNG, or null when it can't be encoded.</summary>
    public static byte[]? encodePng(Image image)
    {
        try
        {
            return image.texture.encode();
        }
        catch (Exception failure)
        {
            DebugLog.failure("PNG = ", failure);
            return null;
        }
    }

    /// <summary>Stores one new variant a tick, so that entering a map doesn't wait for it. A failure costs only the store.</summary>
    public static void update()
    {
        if (!unstored.TryDequeue(out var variant) || encodePng(variant.image) is not { } png) return;
        try
        {
            LocalStore.saveRecord(variant.record, ArrayConvert.toSigned(png));
        }
        catch (Exception failure)
        {
            DebugLog.warning($"Picture {variant.record} was not saved: {failure.Message}");
        }
    }

    private static string recordOf(int imageId, int layer) => $"x{Graphics.zoom}blend{imageId}layer{layer}";
}
