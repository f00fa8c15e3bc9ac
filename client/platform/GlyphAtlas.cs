using System.Drawing;

namespace Vorlan;

/// <summary>Tells one drawn form of a letter from all others.</summary>
public readonly record struct GlyphKey(int face, int glyph, byte quarter, byte grow, byte squeeze);

/// <summary>Where a glyph's picture lies, and where it stands beside the pen. A blank glyph has no page.</summary>
public readonly record struct GlyphPicture(Texture? page, Rectangle area, int offsetX, int offsetY);

/// <summary>Keeps the pictures of all glyphs that were drawn on a few shared textures.</summary>
public static class GlyphAtlas
{
    private const int pageSize = 512;
    private const int maxPages = 16;

    private static readonly Dictionary<GlyphKey, GlyphPicture> pictures = new();
    private static readonly List<Texture> pages = new();
    private static int nextX;
    private static int nextY;
    private static int rowHeight;

    public static bool tryGet(in GlyphKey key, out GlyphPicture picture) => pictures.TryGetValue(key, out picture);

    public static GlyphPicture add(in GlyphKey key, GlyphMask mask)
    {
        var picture = mask.width == 0 ? default : new GlyphPicture(null, place(mask.width, mask.height), mask.offsetX, mask.offsetY);
        if (mask.width > 0)
        {
            picture = picture with { page = pages[^1] };
            copy(mask, picture.page!, picture.area);
        }
        pictures[key] = picture;
        return picture;
    }

    /// <summary>Finds room in rows, with a free pixel between glyphs. When all pages are full, the atlas begins anew.</summary>
    private static Rectangle place(int width, int height)
    {
        if (nextX + width > pageSize)
        {
            nextX = 0;
            nextY += rowHeight + 1;
            rowHeight = 0;
        }
        if (pages.Count == 0 || nextY + height > pageSize)
        {
            if (pages.Count == maxPages)
            {
                pages.Clear();
                pictures.Clear();
            }
            pages.Add(new Texture(pageSize, pageSize));
            nextX = nextY = rowHeight = 0;
        }
        var area = new Rectangle(nextX, nextY, width, height);
        nextX += width + 1;
        rowHeight = Math.Max(rowHeight, height);
        return area;
    }

    private static void copy(GlyphMask mask, Texture page, Rectangle area)
    {
        for (int y = 0; y < mask.height; y++)
        {
            for (int x = 0; x < mask.width; x++)
            {
                page.pixels[(area.Y + y) * pageSize + area.X + x] = (uint)mask.cover[y * mask.width + x] << 24 | 0xFFFFFF;
            }
        }
        page.markChanged(area);
    }
}

/// <summary>How much of each pixel a glyph covers, and where its top left corner lies from the pen.</summary>
public sealed record GlyphMask(byte[] cover, int width, int height, int offsetX, int offsetY)
{
    /// <summary>The glyph made thicker by the radius on all sides.</summary>
    public GlyphMask grow(int radius)
    {
        if (width == 0) return this;
        int grownWidth = width + 2 * radius, grownHeight = height + 2 * radius;
        byte[] grown = new byte[grownWidth * grownHeight];
        for (int dy = -radius; dy <= radius; dy++)
        {
            for (int dx = -radius; dx <= radius; dx++)
            {
                float share = Math.Clamp(radius + 0.5f - MathF.Sqrt(dx * dx + dy * dy), 0, 1);
                if (share == 0) continue;
                for (int y = 0; y < height; y++)
                {
                    int target = (y + radius + dy) * grownWidth + radius + dx;
                    for (int x = 0; x < width; x++)
                    {
                        byte value = (byte)(cover[y * width + x] * share);
                        if (value > grown[target + x]) grown[target + x] = value;
                    }
                }
            }
        }
        return new GlyphMask(grown, grownWidth, grownHeight, offsetX - radius, offsetY - radius);
    }
}
