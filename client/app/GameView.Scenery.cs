namespace Vorlan;

public partial class GameView
{
    public static int bgType = -1;
    public static bool bgEnabled;
    public static bool bgReady;
    public static int bgLayerCount;
    public static Image?[] bgLayers = [];
    public static int[] bgLayerWidth = [];
    public static int[] bgLayerHeight = [];
    public static int[] bgLayerY = new int[5];
    public static int[] bgTopColor = [];
    public static int[] bgBottomColor = [];
    public static int[] bgShiftX = new int[5];
    public static int[] bgScroll = new int[5];
    public static int[] bgScrollSpeed = new int[5];
    public static int groundOffset = 12;
    public static Image? sunImage;
    public static int sunX;
    public static int sunY;
    public static Image? moonImage;
    public static int moonX;
    public static int moonY;
    public static int[] cloudX = new int[5];
    public static int[] cloudY = new int[5];
    public static Image?[]? decorImages;
    public static Image? pillarImage;
    public static Image? lowGraphicImage;
    public static bool lightningOn;
    public static bool lightningActive;
    public static int lightningTicks;
    public static readonly int[] rainBackgrounds = [1, 4, 11];
    public static void loadBackground(int type) => throw new NotImplementedException();
    public static void layoutLayers(int type) => throw new NotImplementedException();
    public static void paintBackground(Graphics g) => throw new NotImplementedException();
    public static void paintBgLayer(Graphics g, int layer, int yShift, int colorAbove, int colorBelow) => throw new NotImplementedException();
    public static void fillBand(Graphics g, int color, int x, int y, int w, int h, int yShift) => throw new NotImplementedException();
    public static void paintSun(Graphics g) => throw new NotImplementedException();
    public static void paintMoon(Graphics g) => throw new NotImplementedException();
    public static void checkRain(int type) => throw new NotImplementedException();
    public static bool isHighZoom() => throw new NotImplementedException();
}
