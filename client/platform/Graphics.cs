namespace Vorlan;

/// <summary>
/// The drawing context passed to every paint. Callers work in logical pixels; the context multiplies them by the
/// zoom and adds its translation. It has one clip rectangle and one current colour.
/// </summary>
public partial class Graphics
{
    // Anchors: which point of a picture the given x and y stand for.
    public const int HCENTER = 1;
    public const int VCENTER = 2;
    public const int LEFT = 4;
    public const int RIGHT = 8;
    public const int TOP = 16;
    public const int BOTTOM = 32;

    /// <summary>Window pixels of one logical pixel. Chosen once at the start.</summary>
    public static int zoom = 1;
    /// <summary>How far the interface is lifted while the on-screen keyboard is up, in logical pixels.</summary>
    public static int verticalShift;

    public float colorR;
    public float colorG;
    public float colorB;
    public float colorA;

    // The clip and the translation, in window pixels. A clip stays where the translation was when it was set.
    public int clipX;
    public int clipY;
    public int clipWidth;
    public int clipHeight;
    public bool clipActive;
    public int clipTranslateX;
    public int clipTranslateY;
    public bool translated = true;
    public int translateX;
    public int translateY;

    public void translate(int dx, int dy)
    {
        translateX += dx * zoom;
        translateY += dy * zoom;
        translated = translateX != 0 || translateY != 0;
    }

    public int getTranslateX() => translateX / zoom;

    public int getTranslateY() => verticalShift + translateY / zoom;

    /// <summary>Replaces the clip rectangle; a negative size is an empty one.</summary>
    public void setClip(int x, int y, int w, int h)
    {
        clipTranslateX = translateX;
        clipTranslateY = translateY;
        clipActive = true;
        clipX = x * zoom;
        clipY = y * zoom;
        clipWidth = Math.Max(w, 0) * zoom;
        clipHeight = Math.Max(h, 0) * zoom;
    }

    /// <summary>Ends clip and translation.</summary>
    public void reset()
    {
        clipActive = false;
        translated = false;
        translateX = 0;
        translateY = 0;
    }

    /// <summary>An opaque colour, 0xRRGGBB.</summary>
    public void setColor(int rgb) => setColorAlpha(rgb, 255);

    public void setColorAlpha(int rgb, float alpha) => setColorRgba(Color.fromRgb(rgb), alpha);

    public void setColorRgba(Color c, float alpha)
    {
        colorR = c.r;
        colorG = c.g;
        colorB = c.b;
        colorA = alpha;
    }

    public static Color rgbToColor(int rgb) => Color.fromRgb(rgb);

    public static int colorToRgb(Color c) => ((int)(c.r * 255) & 0xFF) << 16 | ((int)(c.g * 255) & 0xFF) << 8 | ((int)(c.b * 255) & 0xFF);

    /// <summary>Blends the blue channels of two colours into a dark blue, the colour behind the map's sky.</summary>
    public static int blendColor(float f, int rgb1, int rgb2)
    {
        float blue1 = (rgb1 & 0xFF) / 256f;
        float blue2 = (rgb2 & 0xFF) / 256f;
        return (int)Math.Clamp(blue1 + (blue1 + 255 * blue2) * f, 0, 255) & 0xFF;
    }

    private Color currentColor => new(colorR, colorG, colorB, colorA);

    private int toScreenX(int x) => x * zoom + (translated ? translateX : 0);

    private int toScreenY(int y) => y * zoom + (translated ? translateY : 0);

    /// <summary>Hands the clip to the renderer. False when it is empty, so that nothing needs to be drawn.</summary>
    private bool applyClip()
    {
        var renderer = Host.renderer;
        if (!clipActive)
        {
            renderer.clearClip();
            return true;
        }
        if (clipWidth == 0 || clipHeight == 0) return false;
        int x = translated ? clipX + clipTranslateX : clipX;
        int y = translated ? clipY + clipTranslateY : clipY;
        renderer.setClip(new System.Drawing.Rectangle(x, y, clipWidth, clipHeight));
        return true;
    }
}
