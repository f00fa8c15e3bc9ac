using System.Drawing;

namespace Vorlan;

/// <summary>Pictures and parts of pictures, placed by an anchor and mirrored or turned by one of eight transforms.</summary>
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

    private const uint transparentBlack = 0;
    private const uint transparentWhite = 0x00FFFFFF;

    public static int getImageWidth(Image? image) => image?.getWidth() ?? 0;

    public static int getImageHeight(Image? image) => image?.getHeight() ?? 0;

    public void drawImage(Image? image, int x, int y, int anchor)
    {
        if (image != null) drawRegion(image, 0, 0, image.getWidth(), image.getHeight(), TRANSFORM_NONE, x, y, anchor);
    }

    /// <summary>
    /// Takes the size in window pixels for a logical one: the picture shows once, and its last column and row fill the
    /// rest of the larger box.
    /// </summary>
    public void drawImageTextureSize(Image? image, int x, int y, int anchor)
    {
        if (image != null) drawRegion(image, 0, 0, image.texture.width, image.texture.height, TRANSFORM_NONE, x, y, anchor);
    }

    public void drawImageF(Image? image, float x, float y, int anchor)
    {
        if (image != null) drawRegionF(image, 0, 0, image.getWidth(), image.getHeight(), TRANSFORM_NONE, x, y, anchor);
    }

    /// <summary>Draws the whole picture in its stored size, without clip.</summary>
    public void drawTextureAt(Image? image, float x, float y)
    {
        if (image == null) return;
        Host.renderer.clearClip();
        var whole = new Rectangle(0, 0, image.texture.width, image.texture.height);
        var box = whole with { X = round(x * zoom) + translateX, Y = round(y * zoom) + translateY };
        Host.renderer.draw(image.texture, whole, box, mirror: false, quarterTurns: 0);
    }

    /// <summary>How a picture that looks to the right is drawn for somebody who looks that way.</summary>
    public static int transformFor(int dir) => dir == 1 ? TRANSFORM_NONE : TRANSFORM_MIRROR;

    /// <summary>
    /// Draws a part of the picture. The anchor places the part before it is turned; a turned part keeps its middle.
    /// </summary>
    public void drawRegion(Image? image, int sx, int sy, int sw, int sh, int transform, int x, int y, int anchor) =>
        paintRegion(image, sx * zoom, sy * zoom, sw * zoom, sh * zoom, transform, x * zoom, y * zoom, anchor);

    public void drawRegionF(Image? image, int sx, int sy, int sw, int sh, int transform, float x, float y, int anchor) =>
        paintRegionF(image, sx * zoom, sy * zoom, sw * zoom, sh * zoom, transform, x * zoom, y * zoom, anchor);

    /// <summary>As drawRegion, in window pixels.</summary>
    public void paintRegion(Image? image, float sx, float sy, int sw, int sh, int transform, int x, int y, int anchor)
    {
        if (image == null) return;
        if (translated)
        {
            x += translateX;
            y += translateY;
        }
        if (anchor != 0)
        {
            x += (int)anchorShift(anchor, HCENTER, RIGHT, sw);
            y += (int)anchorShift(anchor, VCENTER, BOTTOM, sh);
        }
        paintBox(image.texture, new Rectangle((int)sx, (int)sy, sw, sh), transform, x, y);
    }

    /// <summary>As paintRegion with a place between the pixels, which is rounded only after the anchor's shift.</summary>
    public void paintRegionF(Image? image, int sx, int sy, int sw, int sh, int transform, float x, float y, int anchor)
    {
        if (image == null) return;
        if (translated)
        {
            x += translateX;
            y += translateY;
        }
        x += anchorShift(anchor, HCENTER, RIGHT, sw);
        y += anchorShift(anchor, VCENTER, BOTTOM, sh);
        paintBox(image.texture, new Rectangle(sx, sy, sw, sh), transform, round(x), round(y));
    }

    private static int round(float v) => (int)MathF.Floor(v + 0.5f);

    private static float anchorShift(int anchor, int centre, int end, int size)
    {
        float shift = (anchor & centre) != 0 ? -size * 0.5f : 0;
        return (anchor & end) != 0 ? shift - size : shift;
    }

    private void paintBox(Texture texture, Rectangle source, int transform, int x, int y)
    {
        if (source.Width <= 0 || source.Height <= 0 || !applyClip()) return;
        var (mirror, quarterTurns) = transform switch
        {
            TRANSFORM_FLIP_V => (true, 2),
            TRANSFORM_MIRROR => (true, 0),
            TRANSFORM_ROT180 => (false, 2),
            TRANSFORM_MIRROR_ROT270 => (true, 3),
            TRANSFORM_ROT90 => (false, 1),
            TRANSFORM_ROT270 => (false, 3),
            TRANSFORM_FLIP_V_ROT270 => (true, 1),
            _ => (false, 0),
        };
        var box = new Rectangle(x, y, source.Width, source.Height);
        if ((quarterTurns & 1) != 0)
        {
            // Turned about its middle, the part stands as high as it was wide.
            int difference = source.Width - source.Height;
            box = new Rectangle(x + (difference >> 1), y + (-difference >> 1), source.Height, source.Width);
        }
        if (source.X >= 0 && source.Y >= 0 && source.Right <= texture.width && source.Bottom <= texture.height)
        {
            Host.renderer.draw(texture, source, box, mirror, quarterTurns);
        }
        else
        {
            paintBeyondEdges(texture, source, box, mirror, quarterTurns);
        }
    }

    /// <summary>Draws a part that reaches beyond the texture, where the nearest edge pixels go on.</summary>
    private static void paintBeyondEdges(Texture texture, Rectangle source, Rectangle box, bool mirror, int quarterTurns)
    {
        Span<(int from, int size, int source, int sourceSize)> columns = stackalloc (int, int, int, int)[3];
        Span<(int from, int size, int source, int sourceSize)> rows = stackalloc (int, int, int, int)[3];
        cutAtEdges(source.X, source.Width, texture.width, columns);
        cutAtEdges(source.Y, source.Height, texture.height, rows);
        foreach (var row in rows)
        {
            foreach (var column in columns)
            {
                if (row.size == 0 || column.size == 0) continue;
                int left = mirror ? source.Width - column.from - column.size : column.from;
                var (x, y) = quarterTurns switch
                {
                    1 => (source.Height - row.from - row.size, left),
                    2 => (source.Width - left - column.size, source.Height - row.from - row.size),
                    3 => (row.from, source.Width - left - column.size),
                    _ => (left, row.from),
                };
                bool onSide = (quarterTurns & 1) != 0;
                var piece = new Rectangle(box.X + x, box.Y + y, onSide ? row.size : column.size, onSide ? column.size : row.size);
                Host.renderer.draw(texture, new Rectangle(column.source, row.source, column.sourceSize, row.sourceSize), piece, mirror, quarterTurns);
            }
        }
    }

    /// <summary>Cuts a stretch of pixels into what lies before, in and behind the texture.</summary>
    private static void cutAtEdges(int start, int length, int textureLength, Span<(int from, int size, int source, int sourceSize)> cuts)
    {
        int before = Math.Clamp(-start, 0, length);
        int behind = Math.Clamp(start + length - textureLength, 0, length);
        int inside = Math.Max(length - before - behind, 0);
        cuts[0] = (0, before, 0, 1);
        cuts[1] = (before, inside, Math.Max(start, 0), inside);
        cuts[2] = (length - behind, behind, textureLength - 1, 1);
    }

    /// <summary>A copy whose visible pixels are drawn towards the colour by the factor. Every alpha stays.</summary>
    public static Image blendImage(Image image, float factor, int rgb)
    {
        var blended = Image.createBlank(image.width, image.height);
        uint[] source = image.texture.pixels;
        uint[] target = blended.texture.pixels;
        Span<byte> red = stackalloc byte[256];
        Span<byte> green = stackalloc byte[256];
        Span<byte> blue = stackalloc byte[256];
        var color = Color.fromRgb(rgb);
        fillBlendTable(red, color.r, factor);
        fillBlendTable(green, color.g, factor);
        fillBlendTable(blue, color.b, factor);
        for (int i = 0; i < target.Length; i++)
        {
            uint pixel = source[i];
            target[i] = isBlendable(pixel)
                ? pixel & 0xFF000000 | (uint)red[(int)(pixel >> 16 & 0xFF)] << 16 | (uint)green[(int)(pixel >> 8 & 0xFF)] << 8 | blue[(int)(pixel & 0xFF)]
                : pixel;
        }
        return blended;
    }

    /// <summary>False for the two values of an empty pixel.</summary>
    public static bool isBlendable(uint pixel) => pixel is not (transparentBlack or transparentWhite);

    private static void fillBlendTable(Span<byte> table, float target, float factor)
    {
        for (int i = 0; i < table.Length; i++)
        {
            float channel = i / 255f;
            table[i] = (byte)MathF.Round(Math.Clamp(channel + (target - channel) * factor, 0, 1) * 255);
        }
    }
}
