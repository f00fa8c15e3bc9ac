namespace Vorlan;

public class Image
{
    public Texture texture = new(1, 1);
    public int width;
    public int height;
    public bool isBroken;
    public const int waitStepMs = 5;
    public const int waitRounds = 500;
    public static Image? result;
    public static string pendingPath = "";
    public static byte[]? pendingBytes;
    public static Image? pendingSource;
    public static int pendingX;
    public static int pendingY;
    public static int pendingWidth;
    public static int pendingHeight;
    public static int pendingTransform;
    public static int status;
    public static Image createFromPath(string path) => throw new NotImplementedException();
    public static Image? createFromBytes(sbyte[] data, int offset, int length) => throw new NotImplementedException();
    public static Image? createFromEncoded(byte[]? data) => throw new NotImplementedException();
    public static Image createBlank(int width, int height) => throw new NotImplementedException();
    public static Image createEmpty() => throw new NotImplementedException();
    public static Image createFromRegion(Image source, int x, int y, int width, int height, int transform) => throw new NotImplementedException();
    public static Image createFromRgb(int[] colors, int width, int height, bool ignored) => throw new NotImplementedException();
    public int getWidth() => throw new NotImplementedException();
    public int getHeight() => throw new NotImplementedException();
    public void getRGB(int[] data, int offset, int scanLength, int x, int y, int width, int height) => throw new NotImplementedException();
    public static Image? postCreateEmpty() => throw new NotImplementedException();
    public static Image? postCreateFromPath(string path) => throw new NotImplementedException();
    public static Image? postCreateFromEncoded(byte[] data) => throw new NotImplementedException();
    public static Image? postCreateFromRegion(Image source, int x, int y, int width, int height, int transform) => throw new NotImplementedException();
    public static Image? postCreateBlank(int width, int height) => throw new NotImplementedException();
    public static void update() => throw new NotImplementedException();
    private void setPixelSampling() => throw new NotImplementedException();
}
