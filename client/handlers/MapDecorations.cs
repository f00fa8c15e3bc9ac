namespace Vorlan;

/// <summary>The scenery of a map and its effects.</summary>
public partial class Controller
{
    /// <summary>The map's weather, which can begin only once the size of the map and the place of the camera are known.</summary>
    private static List<int> weatherToBegin => MapState.now.weatherToBegin;

    /// <summary>Maps that can't be played without their scenery, also with low graphics.</summary>
    private static bool needsDecorations() => MapTiles.isBattleMap() || MapTiles.mapId is >= 45 and <= 48;

    private static void readDecorations(DataReader reader)
    {
        BackgroundItem.usedImageIds.removeAllElements();
        bool isShown = !GameView.lowGraphic || needsDecorations();

        int items = reader.readShort();
        for (int i = 0; i < items; i++)
        {
            int id = reader.readShort();
            int tileX = reader.readShort();
            int tileY = reader.readShort();
            if (isShown) addDecoration(id, tileX, tileY, i);
        }
        if (isShown)
        {
            BackgroundItem.dropUnusedImages();
            Effect.usedIds.removeAllElements();
        }

        int effects = reader.readShort();
        for (int i = 0; i < effects; i++)
        {
            string key = reader.readUTF();
            string value = reader.readUTF();
            if (isShown) addMapEffect(key, value);
        }
        if (isShown) releaseEffectTemplates();
    }

    private static void addDecoration(int id, int tileX, int tileY, int index)
    {
        const int mirrored = 2;
        var item = BackgroundItem.make(id, tileX, tileY);
        if (item == null) return;
        if (MapTiles.mapId != 45 && index % 2 != 0 && MapTiles.hasManyBackgroundItems(item.imageId)) item.transform = mirrored;
        MapTiles.backgroundItems.addElement(item);
    }

    private static void releaseEffectTemplates()
    {
        for (int i = Effect.createdIds.size() - 1; i >= 0; i--)
        {
            string id = Effect.createdIds.elementAt(i)!;
            if (Effect.usedIds.contains(id)) continue;
            Effect.removeTemplate(int.Parse(id));
            Effect.createdIds.removeElementAt(i);
        }
    }

    private static void addMapEffect(string key, string value)
    {
        switch (key)
        {
            case "eff" when GamePanel.graphicsLevel < 1:
                if (parseNumbers(value) is { Length: >= 4 } parts) addAnimatedEffect(parts);
                else DebugLog.warning("Map effect is no list of numbers: " + value);
                break;
            case "beff" when GamePanel.graphicsLevel <= 1:
                if (!int.TryParse(value, out int weather)) DebugLog.warning("Weather is no number: " + value);
                else if (!weatherToBegin.Contains(weather)) weatherToBegin.Add(weather);
                break;
        }
    }

    /// <summary>Template, layer, x, y; then loops and pause; then the play mode; then the first and last frame of the loop.</summary>
    private static void addAnimatedEffect(int[] parts)
    {
        int loops = parts.Length >= 6 ? parts[4] : -1;
        int pause = parts.Length >= 6 ? parts[5] : 1;
        var effect = new Effect(parts[0], parts[2], parts[3], parts[1], loops, pause);
        if (parts.Length >= 7) effect.mode = parts[6];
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
        int[] numbers = new int[parts.Length];
        for (int i = 0; i < parts.Length; i++)
        {
            if (!int.TryParse(parts[i], out numbers[i])) return null;
        }
        return numbers;
    }
}
