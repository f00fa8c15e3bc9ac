using System.Drawing;

namespace Vorlan;

/// <summary>Tells one drawn form of a letter from all others.</summary>
public readonly record struct GlyphKey(int face, int glyph, byte quarter, byte grow, byte squeeze);

/// <summary>Keeps the white pictures of all glyphs that were drawn.</summary>
public static class GlyphAtlas
{
    private static readonly Atlas<GlyphKey> atlas = new();

    public static bool tryGet(in GlyphKey key, out AtlasPicture picture) => atlas.tryGet(key, out picture);

    public static AtlasPicture add(in GlyphKey key, GlyphMask mask)
    {
        var picture = atlas.add(key, mask.width, mask.height, mask.offsetX, mask.offsetY);
        if (picture.page != null) copy(mask, picture.page, picture.area);
        return picture;
    }

    private static void copy(GlyphMask mask, Texture page, Rectangle area)
    {
        for (int y = 0; y < mask.height; y++)
        {
            for (int x = 0; x < mask.width; x++)
            {
                page.pixels[(area.Y + y) * page.width + area.X + x] = (uint)mask.cover[y * mask.width + x] << 24 | 0xFFFFFF;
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
