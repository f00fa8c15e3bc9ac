namespace Vorlan;

public class SmallImageCache
{
    public static int[][]? cells;
    public static SmallImageCache? instance;
    public static Image?[]? sheets;
    public static FrameStrip?[] entries = [];
    public static Image? placeholder;
    public static sbyte[]? checkBytes;
    public static short count;
    public static void drawSmallImage(Graphics g, int id, int x, int y, int transform, int anchor) => throw new NotImplementedException();
    public static void drawSmallImageFrame(Graphics g, int id, int frame, int x, int y, int frameWidth, int frameHeight, int transform, int anchor) => throw new NotImplementedException();
    public static void requestImage(int id) => throw new NotImplementedException();
    public static void init() => throw new NotImplementedException();
    public static void loadCells() => throw new NotImplementedException();
    public static void loadBigSheets() => throw new NotImplementedException();
    public static void initPlaceholder() => throw new NotImplementedException();
    public static void update() => throw new NotImplementedException();
    public static void clearHook() => throw new NotImplementedException();
    public static void dropPlaceholders() => throw new NotImplementedException();
}
