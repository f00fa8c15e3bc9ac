namespace Vorlan;

/// <summary>A picture that the server sends by name, or the place kept for it.</summary>
public class ImageCacheEntry
{
    public Image? image;
    /// <summary>The second of the last use.</summary>
    public long lastUse = -1;
    /// <summary>How often a missing picture may still be looked for before the server is asked again.</summary>
    public int requestCountdown;
    /// <summary>The frames standing below each other in the picture.</summary>
    public sbyte frameCount = 1;
}

/// <summary>Keeps the pictures that the server sends by name: in memory while they are used, and as local records.</summary>
public static class NamedImageStore
{
    private const int usesBetweenRequests = 200;

    public static readonly ObjectTable<string, ImageCacheEntry> table = new();

    /// <summary>The entry of that name. Its picture is missing until the server has sent it.</summary>
    public static ImageCacheEntry get(string name, ObjectTable<string, ImageCacheEntry> table)
    {
        if (table.get(name) is not { } entry)
        {
            entry = loadStored(name) ?? new ImageCacheEntry();
            table.put(name, entry);
        }
        entry.lastUse = GameView.timeNow / 1000;
        if (entry.image == null && --entry.requestCountdown <= 0)
        {
            RequestService.getInstance().requestImageByName(name);
            entry.requestCountdown = usesBetweenRequests;
        }
        return entry;
    }

    public static void putImage(string name, Image? image, sbyte frameCount) =>
        table.put(name, new ImageCacheEntry { image = image, frameCount = frameCount, lastUse = 0 });

    /// <summary>Stores the picture as the server sent it, behind a byte for its frames.</summary>
    public static void saveImage(string name, sbyte frameCount, sbyte[] data)
    {
        try
        {
            LocalStore.saveRecord(recordOf(name), [frameCount, .. data]);
        }
        catch (Exception failure)
        {
            DebugLog.warning($"Picture {name} was not saved: {failure.Message}");
        }
    }

    /// <summary>The stored picture, or null. One that can't be decoded is deleted, so that the server is asked again.</summary>
    public static ImageCacheEntry? loadStored(string name)
    {
        if (LocalStore.loadRecord(recordOf(name)) is not { Length: > 0 } record) return null;
        if (Image.decode(record.AsSpan(1)) is { } image) return new ImageCacheEntry { image = image, frameCount = record[0] };
        LocalStore.deleteRecord(recordOf(name));
        return null;
    }

    /// <summary>Forgets the pictures not used for so many minutes, or all.</summary>
    public static void purgeOld(ObjectTable<string, ImageCacheEntry> table, int minutes, bool all)
    {
        if (all)
        {
            table.clear();
            return;
        }
        long oldest = GameView.timeNow / 1000 - minutes * 60;
        var oldNames = new List<string>();
        foreach (var (name, entry) in table.enumerate())
        {
            if (entry.lastUse < oldest) oldNames.Add(name);
        }
        foreach (string name in oldNames) table.remove(name);
    }

    private static string recordOf(string name) => $"{Graphics.zoom}ImgByName_{name}";
}
