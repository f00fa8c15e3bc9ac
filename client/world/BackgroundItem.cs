namespace Vorlan;

public class BackgroundItem
{
    public int id;
    public short imageId;
    public int x;
    public int y;
    public int offsetX;
    public int offsetY;
    public sbyte layer;
    public int transform;
    public int parallaxX;
    public int parallaxY;
    public static readonly ObjectTable<string, Image> imageCache = new();
    public static readonly ObjectList<string> usedImageIds = new();
    public static readonly ObjectList<string> loadedImageIds = new();
    public static readonly int[] noBlendImageIds = [];
    public static readonly int[] parallaxImageIds = [];
    public static sbyte[]? imageVersions;
    public bool isBlendSkipped() => throw new NotImplementedException();
    public bool isParallaxImage() => throw new NotImplementedException();
    public void prepareBlendImage() => throw new NotImplementedException();
    public void paint(Graphics g) => throw new NotImplementedException();
    public static bool containsKey(string key) => throw new NotImplementedException();
    public static void resetStatics() => throw new NotImplementedException();
}
