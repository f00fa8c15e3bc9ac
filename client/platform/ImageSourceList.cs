namespace Vorlan;

public class ImageSourceList
{
    public static ObjectList<ImageSourceList> serverList = new();
    public static ObjectList<ImageSourceList> storedList = new();
    public sbyte version;
    public string name;
    public ImageSourceList(string name, sbyte version) => throw new NotImplementedException();
    public static void load() => throw new NotImplementedException();
    public static void save() => throw new NotImplementedException();
}
