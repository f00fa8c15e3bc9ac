using static StbTrueTypeSharp.StbTrueType;

namespace Vorlan;

/// <summary>Reads the glyphs of a TrueType file. Only for fonts that the client ships: damaged ones aren't guarded against.</summary>
public sealed unsafe class TrueTypeFont
{
    private readonly stbtt_fontinfo info;

    public TrueTypeFont(byte[] file) => info = CreateFont(file, 0) ?? throw new InvalidDataException("Not a TrueType font");

    /// <summary>The factor from font units to pixels for an em of this many pixels.</summary>
    public float scaleForEm(float pixels) => stbtt_ScaleForMappingEmToPixels(info, pixels);

    /// <summary>The glyph of a character, or 0 when the font has none.</summary>
    public int findGlyph(int character) => stbtt_FindGlyphIndex(info, character);

    /// <summary>The width of a glyph in font units.</summary>
    public int advance(int glyph)
    {
        int width, bearing;
        stbtt_GetGlyphHMetrics(info, glyph, &width, &bearing);
        return width;
    }

    /// <summary>How much closer or wider a pair stands, in font units.</summary>
    public int kerning(int left, int right) => stbtt_GetGlyphKernAdvance(info, left, right);

    /// <summary>Draws a glyph shifted right by a part of a pixel.</summary>
    public GlyphMask rasterize(int glyph, float scaleX, float scaleY, float shift)
    {
        int left, top, right, bottom;
        stbtt_GetGlyphBitmapBoxSubpixel(info, glyph, scaleX, scaleY, shift, 0, &left, &top, &right, &bottom);
        int width = right - left, height = bottom - top;
        if (width <= 0 || height <= 0) return new GlyphMask([], 0, 0, 0, 0);
        byte[] cover = new byte[width * height];
        fixed (byte* pixels = cover)
            stbtt_MakeGlyphBitmapSubpixel(info, pixels, width, height, width, scaleX, scaleY, shift, 0, glyph);
        return new GlyphMask(cover, width, height, left, top);
    }
}
