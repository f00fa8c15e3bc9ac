using System.Drawing;

namespace Vorlan;

/// <summary>What letters are drawn with.</summary>
public interface GlyphPainter
{
    /// <summary>Draws a part of a white texture in the colour.</summary>
    void drawTinted(Texture texture, Rectangle source, Rectangle box, bool mirror, int quarterTurns, Color color);
}

/// <summary>Draws textured boxes, fills and lines in window pixels. Implemented by the host.</summary>
public interface Renderer : GlyphPainter
{
    /// <summary>Limits what follows to the rectangle, which must not be empty.</summary>
    void setClip(Rectangle clip);

    void clearClip();

    /// <summary>
    /// Draws a part of the texture into the box. The part is mirrored left to right first and then turned clockwise
    /// by quarter turns; the box is the one it fills after the turn.
    /// </summary>
    void draw(Texture texture, Rectangle source, Rectangle box, bool mirror, int quarterTurns);

    void fill(Rectangle box, Color color);

    /// <summary>Draws a line one pixel thick.</summary>
    void drawLine(int x1, int y1, int x2, int y2, Color color);

    /// <summary>Gives back the graphics memory of textures that nothing refers to any more.</summary>
    void freeUnused();
}

/// <summary>A colour whose channels run from 0 to 1. A byte of a packed colour becomes a channel divided by 256.</summary>
public record struct Color
{
    public float r;
    public float g;
    public float b;
    public float a;

    public Color(float r, float g, float b, float a = 1)
    {
        this.r = r;
        this.g = g;
        this.b = b;
        this.a = a;
    }

    public static Color fromRgb(int rgb, float a = 1) => new((rgb >> 16 & 0xFF) / 256f, (rgb >> 8 & 0xFF) / 256f, (rgb & 0xFF) / 256f, a);

    /// <summary>The channel as the renderer takes it: the inverse of the division, so that a fill meets a picture without a seam.</summary>
    public static byte toByte(float channel) => (byte)Math.Clamp(channel * 256, 0, 255);
}
