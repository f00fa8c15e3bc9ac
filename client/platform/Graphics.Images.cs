namespace Vorlan;

public partial class Graphics
{
    public const int TRANSFORM_NONE = 0;
    public const int TRANSFORM_FLIP_V = 1;
    public const int TRANSFORM_MIRROR = 2;
    public const int TRANSFORM_ROT180 = 3;
    public const int TRANSFORM_MIRROR_ROT270 = 4;
    public const int TRANSFORM_ROT90 = 5;
    public const int TRANSFORM_ROT270 = 6;
    public const int TRANSFORM_FLIP_V_ROT270 = 7;
    public static int getImageWidth(Image? image) => throw new NotImplementedException();
    public static int getImageHeight(Image? image) => throw new NotImplementedException();
    public void drawImage(Image? image, int x, int y, int anchor) => throw new NotImplementedException();
    public void drawImageTopLeft(Image? image, int x, int y) => throw new NotImplementedException();
    public void drawImageTextureSize(Image? image, int x, int y, int anchor) => throw new NotImplementedException();
    public void drawImageF(Image? image, float x, float y, int anchor) => throw new NotImplementedException();
    public void drawRegion(Image? image, int sx, int sy, int sw, int sh, int transform, int x, int y, int anchor) => throw new NotImplementedException();
    public void drawRegionFlag(Image? image, int sx, int sy, int sw, int sh, int transform, int x, int y, int anchor, bool ignored) => throw new NotImplementedException();
    public void drawRegionF(Image? image, int sx, int sy, int sw, int sh, int transform, float x, float y, int anchor) => throw new NotImplementedException();
    public void paintRegion(Image? image, float sx, float sy, int sw, int sh, int transform, int x, int y, int anchor) => throw new NotImplementedException();
    public void paintRegionF(Image? image, int sx, int sy, int sw, int sh, int transform, float x, float y, int anchor) => throw new NotImplementedException();
    public static System.Drawing.RectangleF intersectRects(System.Drawing.RectangleF a, System.Drawing.RectangleF b) => throw new NotImplementedException();
    public static Image blendImage(Image image, float factor, int rgb) => throw new NotImplementedException();
    public static bool isBlendable(Color c) => throw new NotImplementedException();
}
