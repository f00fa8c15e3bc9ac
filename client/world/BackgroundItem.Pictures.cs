namespace Vorlan;

// How decorations are made from their templates and get their pictures.
public partial class BackgroundItem
{
    /// <summary>A decoration in its place on the map; none when the server has told of no such template.</summary>
    public static BackgroundItem? make(int templateId, int tileX, int tileY)
    {
        if (MapTiles.findBackgroundItem(templateId) is not { } template) return null;
        var item = new BackgroundItem
        {
            id = template.id,
            imageId = template.imageId,
            layer = template.layer,
            offsetX = template.offsetX,
            offsetY = template.offsetY,
            x = tileX * MapTiles.tileSize,
            y = tileY * MapTiles.tileSize,
        };
        item.loadImage();
        return item;
    }

    /// <summary>Sees to it that the picture is in the cache, with a place kept for one that the server has to send.</summary>
    public void loadImage()
    {
        string key = imageId.ToString();
        if (!imageCache.containsKey(key))
        {
            var image = loadStoredImage(imageId) ?? GameView.findImage("/mapBackGround/" + key + ".png");
            if (image == null) RequestService.getInstance().requestBackgroundItemImage(imageId);
            keepImage(key, image ?? makePlaceholder());
        }
        if (!usedImageIds.contains(key)) usedImageIds.addElement(key);
        prepareBlendImage();
    }

    public static Image makePlaceholder() => Image.createFromRgb([0], 1, 1, true);

    /// <summary>Puts a picture into the cache, until a map comes that doesn't show it.</summary>
    public static void keepImage(string key, Image image)
    {
        imageCache.put(key, image);
        if (!loadedImageIds.contains(key)) loadedImageIds.addElement(key);
    }

    /// <summary>The copy of an earlier run, unless the server has another one by now.</summary>
    private static Image? loadStoredImage(short id)
    {
        const int checkModulus = 127;
        if (Graphics.zoom == 1 || LocalStore.loadRecord(Graphics.zoom + "bgItem" + id) is not { } record) return null;
        bool isCurrent = imageVersions == null || (uint)id < (uint)imageVersions.Length && record.Length % checkModulus == imageVersions[id];
        return isCurrent ? Image.decode(record) : null;
    }

    /// <summary>Forgets the pictures that the current map doesn't show.</summary>
    public static void dropUnusedImages()
    {
        for (int i = loadedImageIds.size() - 1; i >= 0; i--)
        {
            if (!usedImageIds.contains(loadedImageIds.elementAt(i)!)) dropImage(i);
        }
    }

    /// <summary>Forgets the pictures that never came, so that the next map asks for them again.</summary>
    public static void dropPlaceholders()
    {
        for (int i = loadedImageIds.size() - 1; i >= 0; i--)
        {
            if (imageCache.get(loadedImageIds.elementAt(i)!) is { width: <= placeholderWidth }) dropImage(i);
        }
    }

    private static void dropImage(int index)
    {
        string key = loadedImageIds.elementAt(index)!;
        imageCache.remove(key);
        imageCache.remove(key + "blend" + LAYER_BEHIND_TILES);
        imageCache.remove(key + "blend" + LAYER_BEFORE_CHARACTERS);
        loadedImageIds.removeElementAt(index);
    }
}
