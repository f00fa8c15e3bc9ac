using System.Drawing;

namespace Vorlan;

/// <summary>
/// Keeps lines of text that have a contour as finished pictures: on a crowded map a name then costs one call, not two or
/// four for each letter.
/// </summary>
public static class LineAtlas
{
    private readonly record struct LineKey(string text, FontFace font, uint color, uint outlineColor, uint shadowColor, byte outline, byte shadowDrop, float squeeze);

    /// <summary>Room around the place of a line for marks above, tails below and the contour.</summary>
    private const int margin = 32;

    private static readonly Atlas<LineKey> atlas = new();
    private static readonly Texture canvas = new(Atlas<LineKey>.pageSize, 128);
    private static readonly GlyphPainter painter = new CanvasPainter();

    /// <summary>The picture of a line whose label begins at the pen; false for a line too long to keep.</summary>
    public static bool tryGet(string text, in LabelStyle style, out AtlasPicture picture)
    {
        var key = new LineKey(text, style.font, pack(style.color), pack(style.outlineColor), pack(style.shadowColor),
            (byte)style.outline, (byte)style.shadowDrop, style.squeeze);
        if (atlas.tryGet(key, out picture)) return true;
        if (style.font.measureWidth(text) + 2 * margin > canvas.width) return false;

        Array.Clear(canvas.pixels);
        style.draw(painter, text, margin, margin, 0, canvas.width);
        var drawn = findDrawn();
        picture = atlas.add(key, drawn.Width, drawn.Height, drawn.X - margin, drawn.Y - margin);
        if (picture.page != null) copy(drawn, picture.page, picture.area);
        return true;
    }

    private static uint pack(Color color) =>
        0xFF000000 | (uint)Color.toByte(color.r) << 16 | (uint)Color.toByte(color.g) << 8 | Color.toByte(color.b);

    /// <summary>The smallest area of the canvas that holds the line.</summary>
    private static Rectangle findDrawn()
    {
        int left = canvas.width, top = canvas.height, right = 0, bottom = 0;
        for (int y = 0; y < canvas.height; y++)
        {
            var row = canvas.pixels.AsSpan(y * canvas.width, canvas.width);
            int first = row.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1);
            top = Math.Min(top, y);
            bottom = y + 1;
        }
        return right == 0 ? default : Rectangle.FromLTRB(left, top, right, bottom);
    }

    private static void copy(Rectangle drawn, Texture page, Rectangle area)
    {
        for (int y = 0; y < drawn.Height; y++)
        {
            canvas.pixels.AsSpan((drawn.Y + y) * canvas.width + drawn.X, drawn.Width)
                .CopyTo(page.pixels.AsSpan((area.Y + y) * page.width + area.X));
        }
        page.markChanged(area);
    }

    /// <summary>Lays glyphs over each other on the canvas.</summary>
    private sealed class CanvasPainter : GlyphPainter
    {
        public void drawTinted(Texture texture, Rectangle source, Rectangle box, bool mirror, int quarterTurns, Color color)
        {
            uint tint = pack(color) & 0xFFFFFF;
            for (int y = Math.Max(0, -box.Y); y < source.Height && box.Y + y < canvas.height; y++)
            {
                for (int x = Math.Max(0, -box.X); x < source.Width && box.X + x < canvas.width; x++)
                {
                    uint cover = texture.pixels[(source.Y + y) * texture.width + source.X + x] >> 24;
                    ref uint pixel = ref canvas.pixels[(box.Y + y) * canvas.width + box.X + x];
                    pixel = blend(pixel, tint, cover);
                }
            }
        }

        private static uint blend(uint below, uint color, uint cover)
        {
            if (cover == 0) return below;
            uint rest = (below >> 24) * (255 - cover) / 255;
            uint alpha = cover + rest;
            uint mixed = alpha << 24;
            for (int shift = 0; shift < 24; shift += 8)
            {
                mixed |= ((color >> shift & 0xFF) * cover + (below >> shift & 0xFF) * rest) / alpha << shift;
            }
            return mixed;
        }
    }
}
