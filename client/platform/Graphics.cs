namespace Vorlan;

public partial class Graphics
{
    public const int HCENTER = 1;
    public const int VCENTER = 2;
    public const int LEFT = 4;
    public const int RIGHT = 8;
    public const int TOP = 16;
    public const int BOTTOM = 32;
    public static int zoom = 1;
    public static readonly ObjectTable<long, Texture> textureCache = new();
    public static int verticalShift;
    public static readonly Color transparentWhite = new() { r = 1, g = 1, b = 1 };
    public float colorR;
    public float colorG;
    public float colorB;
    public float colorA;
    public int clipX;
    public int clipY;
    public int clipWidth;
    public int clipHeight;
    public bool clipActive;
    public bool translated = true;
    public int translateX;
    public int translateY;
    public float translateFX;
    public float translateFY;
    public int clipTranslateX;
    public int clipTranslateY;
    public System.Numerics.Vector2 rotationPivot;
    public System.Drawing.RectangleF rotationRect;
    public System.Numerics.Matrix4x4 savedMatrix;
    public System.Numerics.Vector2 rotationCentre;
    public System.Numerics.Vector2 rotationSize = new(128, 128);
    public System.Numerics.Vector2 rotationOffset;
    public object? lineMaterial;
    public void translate(int dx, int dy) => throw new NotImplementedException();
    public int getTranslateX() => throw new NotImplementedException();
    public int getTranslateY() => throw new NotImplementedException();
    public void setClip(int x, int y, int w, int h) => throw new NotImplementedException();
    public void reset() => throw new NotImplementedException();
    public void createLineMaterial() => throw new NotImplementedException();
    public void setColor(int rgb) => throw new NotImplementedException();
    public void setColorAlpha(int rgb, float alpha) => throw new NotImplementedException();
    public void setColorRgb(Color c) => throw new NotImplementedException();
    public void setColorRgba(Color c, float alpha) => throw new NotImplementedException();
    public static int colorToRgb(Color c) => throw new NotImplementedException();
    public static int blendColor(float f, int rgb1, int rgb2) => throw new NotImplementedException();
    public void fillRect(int x, int y, int w, int h) => throw new NotImplementedException();
    public void fillRectColor(int x, int y, int w, int h, int rgb, int ignored) => throw new NotImplementedException();
    public void drawRect(int x, int y, int w, int h) => throw new NotImplementedException();
    public void drawLine(int x1, int y1, int x2, int y2) => throw new NotImplementedException();
    public void fillRoundedRect(int x, int y, int w, int h, int radius) => throw new NotImplementedException();
    public void fillRoundedRectRadii(int x, int y, int w, int h, int inset, int rTopLeft, int rTopRight, int rBottomLeft, int rBottomRight) => throw new NotImplementedException();
    public void fillRoundRect(int x, int y, int w, int h, int arcW, int arcH) => throw new NotImplementedException();
    public void fillRoundRectPlain(int x, int y, int w, int h, int arcW, int arcH) => throw new NotImplementedException();
    public void drawRoundRect(int x, int y, int w, int h, int arcW, int arcH) => throw new NotImplementedException();
    public void dimRect(Image? ignored, int x, int y, int w, int h) => throw new NotImplementedException();
    public void drawTextLabel(string text, int x, int y, LabelStyle style) => throw new NotImplementedException();
    public static void cacheTexture(long key, Texture texture) => throw new NotImplementedException();
    public void translateF(float dx, float dy) => throw new NotImplementedException();
    public void setColorBytes(float r, float g, float b, float a) => throw new NotImplementedException();
    public static Color rgbToColor(int rgb) => throw new NotImplementedException();
    public void drawTextureAt(Image? image, float x, float y) => throw new NotImplementedException();
    public void drawTextLabelSized(string text, int x, int y, LabelStyle style, int width) => throw new NotImplementedException();
    public void drawLineList(ObjectList<LineItem> lines) => throw new NotImplementedException();
}

public class LineItem
{
    public int x1;
    public int x2;
    public int y1;
    public int y2;
    public float colorR;
    public float colorB;
    public float colorG;
    public float colorA;
    public LineItem(int x1, int y1, int x2, int y2, int rgb) => throw new NotImplementedException();
}
