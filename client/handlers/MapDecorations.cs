namespace Vorlan;

/// <summary>The scenery of a map and its effects.</summary>
public partial class Controller
{
    /// <summary>Maps that can't be played without their scenery, also with low graphics.</summary>
    private static bool needsDecorations() => MapTiles.isBattleMap() || MapTiles.mapId is >= 45 and <= 48;

    private static void readDecorations(DataReader reader)
    {
        MapTiles.backgroundItems.removeAllElements();
        BackgroundItem.usedImageIds.removeAllElements();
        bool isShown = !GameView.lowGraphic || needsDecorations();

        int items = reader.readShort();
        for (int i = 0; i < items; i++)
        {
            int id = reader.readShort();
            int tileX = reader.readShort();
            int tileY = reader.readShort();
            if (isShown)
                addDecoration(id, tileX, tileY, i);
        }
        if (isShown)
        {
            releaseDecorationImages();
            WeatherEffects.fogBandOn = false;
            WeatherEffects.fogCount = 0;
            EffectRegistry.effects.removeAllElements();
            WeatherEffects.effects.removeAllElements();
            Effect.usedIds.removeAllElements();
        }

        int effects = reader.readShort();
        for (int i = 0; i < effects; i++)
        {
            string key = reader.readUTF();
            string value = reader.readUTF();
            if (isShown)
                addMapEffect(key, value);
        }
        if (isShown)
            releaseEffectTemplates();
    }

    private static void addDecoration(int id, int tileX, int tileY, int index)
    {
        const int MIRRORED = 2;
        BackgroundItem? template = MapTiles.findBackgroundItem(id);
        if (template == null)
            return;
        var item = new BackgroundItem
        {
            id = id,
            imageId = template.imageId,
            layer = template.layer,
            offsetX = template.offsetX,
            offsetY = template.offsetY,
            x = tileX * MapTiles.tileSize,
            y = tileY * MapTiles.tileSize,
        };
        if (MapTiles.mapId != 45 && index % 2 != 0 && MapTiles.hasManyBackgroundItems(item.imageId))
            item.transform = MIRRORED;

        string key = item.imageId.ToString();
        if (!BackgroundItem.imageCache.containsKey(key))
        {
            BackgroundItem.imageCache.put(key, loadDecorationImage(item.imageId));
            BackgroundItem.loadedImageIds.addElement(key);
        }
        if (!BackgroundItem.usedImageIds.contains(key))
            BackgroundItem.usedImageIds.addElement(key);
        item.prepareBlendImage();
        MapTiles.backgroundItems.addElement(item);
    }

    /// <summary>The stored picture, else the packaged one; without both the server is asked and an empty one stands in.</summary>
    private static Image loadDecorationImage(short id)
    {
        Image? image = loadStoredDecoration(id) ?? GameView.loadImage("/mapBackGround/" + id + ".png");
        if (image != null)
            return image;
        requests.requestBackgroundItemImage(id);
        return createPlaceholder();
    }

    private static Image? loadStoredDecoration(short id)
    {
        if (Graphics.zoom == 1)
            return null;
        sbyte[]? record = LocalStore.loadRecord(Graphics.zoom + "bgItem" + id);
        if (record == null)
            return null;
        sbyte[]? versions = BackgroundItem.imageVersions;
        bool isCurrent = versions == null || id >= 0 && id < versions.Length && record.Length % 127 == versions[id];
        return isCurrent ? createImage(record) : null;
    }

    private static void releaseDecorationImages()
    {
        for (int i = BackgroundItem.loadedImageIds.size() - 1; i >= 0; i--)
        {
            string key = BackgroundItem.loadedImageIds.elementAt(i)!;
            if (BackgroundItem.usedImageIds.contains(key))
                continue;
            BackgroundItem.imageCache.remove(key);
            BackgroundItem.imageCache.remove(key + "blend1");
            BackgroundItem.imageCache.remove(key + "blend3");
            BackgroundItem.loadedImageIds.removeElementAt(i);
        }
    }

    private static void releaseEffectTemplates()
    {
        for (int i = Effect.createdIds.size() - 1; i >= 0; i--)
        {
            string id = Effect.createdIds.elementAt(i)!;
            if (Effect.usedIds.contains(id))
                continue;
            Effect.removeTemplate(int.Parse(id));
            Effect.createdIds.removeElementAt(i);
        }
    }

    private static void addMapEffect(string key, string value)
    {
        switch (key)
        {
            case "eff" when GamePanel.graphicsLevel < 1:
                if (parseNumbers(value) is { Length: >= 4 } parts)
                    addAnimatedEffect(parts);
                else
                    DebugLog.warning("Map effect is no list of numbers: " + value);
                break;
            case "beff" when GamePanel.graphicsLevel <= 1:
                if (int.TryParse(value, out int weather))
                    WeatherEffects.addEffect(weather);
                else
                    DebugLog.warning("Weather is no number: " + value);
                break;
        }
    }

    /// <summary>Template, layer, x, y; then loops and pause; then the play mode; then the first and last frame of the loop.</summary>
    private static void addAnimatedEffect(int[] parts)
    {
        int loops = parts.Length >= 6 ? parts[4] : -1;
        int pause = parts.Length >= 6 ? parts[5] : 1;
        var effect = new Effect(parts[0], parts[2], parts[3], parts[1], loops, pause);
        if (parts.Length >= 7)
            effect.mode = parts[6];
        if (parts.Length >= 9)
        {
            effect.loopStart = parts[7];
            effect.loopEnd = parts[8];
        }
        EffectRegistry.addEffect(effect);
    }

    /// <summary>The numbers between the dots; none when one of them is no number.</summary>
    private static int[]? parseNumbers(string text)
    {
        string[] parts = text.Split('.');
        var numbers = new int[parts.Length];
        for (int i = 0; i < parts.Length; i++)
            if (!int.TryParse(parts[i], out numbers[i]))
                return null;
        return numbers;
    }
}
