using System.Drawing;

namespace Vorlan;

/// <summary>Flat shapes in the current colour.</summary>
public partial class Graphics
{
    private const int maxCachedTextures = 400;

    /// <summary>The rounded corners of boxes by their radius, white, to be drawn in any colour.</summary>
    public static readonly ObjectTable<long, Texture> textureCache = new();

    /// <summary>Keeps a texture smaller than the screen. A full cache is emptied as a whole.</summary>
    public static void cacheTexture(long key, Texture texture)
    {
        if (textureCache.size() > maxCachedTextures) textureCache.clear();
        if (texture.width * texture.height < GameView.width * GameView.height) textureCache.put(key, texture);
    }

    public void fillRect(int x, int y, int w, int h)
    {
        if (w <= 0 || h <= 0 || !applyClip()) return;
        Host.renderer.fill(new Rectangle(toScreenX(x), toScreenY(y), w * zoom, h * zoom), currentColor);
    }

    /// <summary>Fills at half opacity, whatever the last argument is. The colour stays.</summary>
    public void fillRectColor(int x, int y, int w, int h, int rgb, int ignored)
    {
        setColorAlpha(rgb, 0.5f);
        fillRect(x, y, w, h);
    }

    /// <summary>An outline one logical pixel thick, whose right and bottom edges lie outside the size.</summary>
    public void drawRect(int x, int y, int w, int h)
    {
        fillRect(x, y, w, 1);
        fillRect(x, y, 1, h);
        fillRect(x + w, y, 1, h + 1);
        fillRect(x, y + h, w + 1, 1);
    }

    /// <summary>A level or upright line is one logical pixel thick; a slanting one is one window pixel thick and opaque.</summary>
    public void drawLine(int x1, int y1, int x2, int y2)
    {
        if (y1 == y2)
        {
            fillRect(Math.Min(x1, x2), y1, Math.Abs(x2 - x1), 1);
        }
        else if (x1 == x2)
        {
            fillRect(x1, Math.Min(y1, y2), 1, Math.Abs(y2 - y1));
        }
        else if (applyClip())
        {
            Host.renderer.drawLine(toScreenX(x1), toScreenY(y1), toScreenX(x2), toScreenY(y2), new Color(colorR, colorG, colorB));
        }
    }

    public void fillRoundedRect(int x, int y, int w, int h, int radius) => fillRoundedRectRadii(x, y, w, h, 10, radius, radius, radius, radius);

    /// <summary>A filled box whose corners have radii in window pixels. The inset has no effect.</summary>
    public void fillRoundedRectRadii(int x, int y, int w, int h, int inset, int rTopLeft, int rTopRight, int rBottomLeft, int rBottomRight)
    {
        if (w <= 0 || h <= 0 || !applyClip()) return;
        var box = new Rectangle(toScreenX(x), toScreenY(y), w * zoom, h * zoom);
        int largest = Math.Min(box.Width, box.Height) / 2;
        rTopLeft = Math.Clamp(rTopLeft, 0, largest);
        rTopRight = Math.Clamp(rTopRight, 0, largest);
        rBottomLeft = Math.Clamp(rBottomLeft, 0, largest);
        rBottomRight = Math.Clamp(rBottomRight, 0, largest);

        int topBand = Math.Max(rTopLeft, rTopRight);
        int bottomBand = Math.Max(rBottomLeft, rBottomRight);
        fillPixels(box.X, box.Y + topBand, box.Width, box.Height - topBand - bottomBand);
        fillPixels(box.X + rTopLeft, box.Y, box.Width - rTopLeft - rTopRight, topBand);
        fillPixels(box.X, box.Y + rTopLeft, rTopLeft, topBand - rTopLeft);
        fillPixels(box.Right - rTopRight, box.Y + rTopRight, rTopRight, topBand - rTopRight);
        fillPixels(box.X + rBottomLeft, box.Bottom - bottomBand, box.Width - rBottomLeft - rBottomRight, bottomBand);
        fillPixels(box.X, box.Bottom - bottomBand, rBottomLeft, bottomBand - rBottomLeft);
        fillPixels(box.Right - rBottomRight, box.Bottom - bottomBand, rBottomRight, bottomBand - rBottomRight);

        fillCorner(box.X, box.Y, rTopLeft, mirror: false, quarterTurns: 0);
        fillCorner(box.Right - rTopRight, box.Y, rTopRight, mirror: true, quarterTurns: 0);
        fillCorner(box.X, box.Bottom - rBottomLeft, rBottomLeft, mirror: true, quarterTurns: 2);
        fillCorner(box.Right - rBottomRight, box.Bottom - rBottomRight, rBottomRight, mirror: false, quarterTurns: 2);
    }

    /// <summary>A plain filled box: the arcs are ignored.</summary>
    public void fillRoundRect(int x, int y, int w, int h, int arcW, int arcH) => fillRect(x, y, w, h);

    /// <summary>Darkens the rectangle by half. The colour stays.</summary>
    public void dimRect(Image? ignored, int x, int y, int w, int h) => fillRectColor(x, y, w, h, 0, 0);

    /// <summary>Draws the lines as thick as a logical pixel, each in its colour, and empties the list.</summary>
    public void drawLineList(ObjectList<LineItem> lines)
    {
        if (applyClip())
        {
            foreach (var line in lines.items) drawThickLine(line);
        }
        lines.removeAllElements();
    }

    private void drawThickLine(LineItem line)
    {
        var color = new Color(line.colorR, line.colorG, line.colorB, line.colorA);
        int x1 = toScreenX(line.x1), y1 = toScreenY(line.y1), x2 = toScreenX(line.x2), y2 = toScreenY(line.y2);
        for (int i = 0; i < zoom; i++)
        {
            Host.renderer.drawLine(x1 + i, y1 + i, x2 + i, y2 + i, color);
            if (i == 0) continue;
            Host.renderer.drawLine(x1 + i, y1, x2 + i, y2, color);
            Host.renderer.drawLine(x1, y1 + i, x2, y2 + i, color);
        }
    }

    private void fillPixels(int x, int y, int w, int h)
    {
        if (w > 0 && h > 0) Host.renderer.fill(new Rectangle(x, y, w, h), currentColor);
    }

    private void fillCorner(int x, int y, int radius, bool mirror, int quarterTurns)
    {
        if (radius == 0) return;
        if (textureCache.get(radius) is not { } corner)
        {
            corner = makeCorner(radius);
            cacheTexture(radius, corner);
        }
        var whole = new Rectangle(0, 0, radius, radius);
        Host.renderer.drawTinted(corner, whole, whole with { X = x, Y = y }, mirror, quarterTurns, currentColor);
    }

    /// <summary>The top left quarter of a white disc with a soft edge.</summary>
    private static Texture makeCorner(int radius)
    {
        var corner = new Texture(radius, radius);
        for (int y = 0; y < radius; y++)
        {
            for (int x = 0; x < radius; x++)
            {
                float dx = radius - x - 0.5f, dy = radius - y - 0.5f;
                float cover = Math.Clamp(radius + 0.5f - MathF.Sqrt(dx * dx + dy * dy), 0, 1);
                corner.pixels[y * radius + x] = (uint)(cover * 255) << 24 | 0xFFFFFF;
            }
        }
        return corner;
    }
}

/// <summary>One line for drawLineList, in logical pixels.</summary>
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

    public LineItem(int x1, int y1, int x2, int y2, int rgb)
    {
        this.x1 = x1;
        this.y1 = y1;
        this.x2 = x2;
        this.y2 = y2;
        var color = Color.fromRgb(rgb);
        colorR = color.r;
        colorG = color.g;
        colorB = color.b;
        colorA = 255;
    }
}
