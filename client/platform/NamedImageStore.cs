namespace Vorlan;

public class ImageCacheEntry
{
    public Image? image;
    public long lastUse = -1;
    public int requestCountdown;
    public sbyte frameCount = 1;
}

public static class NamedImageStore
{
    public static readonly ObjectTable<string, ImageCacheEntry> table = new();
    public static ImageCacheEntry get(string name, ObjectTable<string, ImageCacheEntry> table) => throw new NotImplementedException();
    public static void putImage(string name, Image? image, sbyte frameCount) => throw new NotImplementedException();
    public static void saveImage(string name, sbyte frameCount, sbyte[] data) => throw new NotImplementedException();
    public static ImageCacheEntry? loadStored(string name) => throw new NotImplementedException();
    public static void purgeOld(ObjectTable<string, ImageCacheEntry> table, int minutes, bool all) => throw new NotImplementedException();
}
