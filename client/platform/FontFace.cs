using System.Drawing;

namespace Vorlan;

/// <summary>
/// One typeface in the size that belongs to a zoom. Measures and draws single lines in window pixels; the glyphs of
/// all faces share a few textures, so that labels are drawn in one batch.
/// </summary>
public sealed class FontFace
{
    /// <summary>Letters stand at the nearest quarter of a pixel.</summary>
    private const int subpixelSteps = 4;
    /// <summary>A text that is too wide is squeezed in steps of a twentieth, so that few sizes of each glyph are kept.</summary>
    private const int squeezeSteps = 20;
    private const int highestKnownLetter = 0x2200;
    private const int blank = -1;
    private const int unknown = -2;

    private const float narrowestSqueeze = 0.8f;
    private const string ellipsis = "…";
    private const int maxKeptTexts = 1000;

    private static readonly Dictionary<string, TrueTypeFont> files = new();
    private static readonly Dictionary<string, FontFace> faces = new();
    private static int faceCount;

    private readonly TrueTypeFont font;
    private readonly float scale;
    private readonly int number = faceCount++;
    private readonly short[] glyphsByLetter = new short[highestKnownLetter];
    private readonly float[] advancesByLetter = new float[highestKnownLetter];
    private readonly Dictionary<int, float> kerning = new();
    private readonly Dictionary<(string text, int room), (string text, float squeeze)> fittedTexts = new();
    private readonly float blankAdvance;

    /// <summary>From the top of a label to the line on which the letters stand.</summary>
    public readonly int baseline;
    /// <summary>The height of a line as the layouts count on it.</summary>
    public readonly int lineHeight;

    private FontFace(TrueTypeFont font, float emSize, int baseline, int lineHeight)
    {
        this.font = font;
        this.baseline = baseline;
        this.lineHeight = lineHeight;
        scale = font.scaleForEm(emSize);
        Array.Fill(glyphsByLetter, (short)unknown);
        blankAdvance = font.advance(font.findGlyph(' ')) * scale;
    }

    /// <summary>
    /// Loads a face by its resource name, such as "FontSys/x2/barmeneb". One file serves all zooms; the sizes put
    /// the letters on whole pixels, so they are not simply multiples.
    /// </summary>
    public static FontFace load(string path)
    {
        if (faces.TryGetValue(path, out var loaded)) return loaded;
        string[] parts = path.Split('/');
        int zoom = parts[1][^1] - '0';
        string name = parts[2];
        if (!files.TryGetValue(name, out var font)) files[name] = font = new TrueTypeFont(readFile(parts[0] + "/" + name));
        var (emSize, baseline, lineHeight) = (name, zoom) switch
        {
            ("staccato", 3) => (43.8f, 31, 46),
            ("staccato", 4) => (58.4f, 42, 62),
            ("staccato", _) => (29.2f, 21, 30),
            ("chelthm", 3) => (26.7f, 28, 34),
            ("chelthm", 4) => (36.5f, 38, 46),
            ("chelthm", _) => (18.25f, 19, 22),
            (_, 3) => (26.7f, 25, 34),
            (_, 4) => (36.5f, 34, 46),
            _ => (18.25f, 17, 22),
        };
        return faces[path] = new FontFace(font, emSize, baseline, lineHeight);
    }

    private static byte[] readFile(string resource)
    {
        using var stream = typeof(FontFace).Assembly.GetManifestResourceStream(resource) ?? throw new FileNotFoundException("No font " + resource);
        byte[] file = new byte[stream.Length];
        stream.ReadExactly(file);
        return file;
    }

    public float measureWidth(ReadOnlySpan<char> text)
    {
        if (VietnameseLetters.hasLooseMarks(text)) text = VietnameseLetters.compose(text.ToString());
        float width = 0;
        char previous = '\0';
        foreach (char letter in text)
        {
            width += advance(previous, letter);
            previous = letter;
        }
        return width;
    }

    /// <summary>How much a line grows by this letter after the previous one; '\0' begins a line.</summary>
    public float advance(char previous, char letter)
    {
        if (char.IsLowSurrogate(letter)) return 0;
        int glyph = glyphOf(letter);
        if (glyph == blank) return blankAdvance;
        float width = advancesByLetter[letter];
        return previous == '\0' ? width : width + kern(glyphOf(previous), glyph);
    }

    /// <summary>
    /// Makes a text fit into the room: squeezed by a fifth at most, and if that is not enough, with "…" in place of its end.
    /// </summary>
    public (string text, float squeeze) fit(string text, int room)
    {
        if (fittedTexts.TryGetValue((text, room), out var fitted)) return fitted;
        string shown = text;
        float squeeze = MathF.Floor(room / measureWidth(text) * squeezeSteps) / squeezeSteps;
        if (squeeze < narrowestSqueeze)
        {
            squeeze = narrowestSqueeze;
            shown = text[..countFitting(text, room / squeeze - measureWidth(ellipsis))].TrimEnd() + ellipsis;
        }
        if (fittedTexts.Count >= maxKeptTexts) fittedTexts.Clear();
        return fittedTexts[(text, room)] = (shown, squeeze);
    }

    private int countFitting(string text, float room)
    {
        float width = 0;
        for (int i = 0; i < text.Length; i++)
        {
            width += advance(i == 0 ? '\0' : text[i - 1], text[i]);
            if (width > room) return i;
        }
        return text.Length;
    }

    /// <summary>
    /// Draws a line whose label begins at x and y, as far as it lies between the two ends of what can be seen. Glyphs
    /// can be grown to lie under others as their outline.
    /// </summary>
    public void draw(GlyphPainter painter, string text, float x, int y, Color color, int seenFrom, int seenTo, int grow = 0, float squeeze = 1)
    {
        if (VietnameseLetters.hasLooseMarks(text)) text = VietnameseLetters.compose(text);
        int squeezeStep = (int)MathF.Round(squeeze * squeezeSteps);
        squeeze = (float)squeezeStep / squeezeSteps;
        int line = y + baseline;
        char previous = '\0';
        int margin = lineHeight + grow;
        foreach (char letter in text)
        {
            if (x > seenTo + margin) break;
            float step = advance(previous, letter) * squeeze;
            int glyph = glyphOf(letter);
            if (glyph != blank && x + step > seenFrom - margin)
            {
                // The advance ends where the next letter begins; what the pair comes closer lies before this one.
                float left = x + step - advancesByLetter[letter] * squeeze;
                int quarters = (int)MathF.Floor(left * subpixelSteps + 0.5f);
                int pixel = quarters >> 2;
                var key = new GlyphKey(number, glyph, (byte)(quarters & 3), (byte)grow, (byte)squeezeStep);
                if (!GlyphAtlas.tryGet(key, out var picture)) picture = makeGlyph(key, squeeze);
                if (picture.page != null)
                {
                    var box = new Rectangle(pixel + picture.offsetX, line + picture.offsetY, picture.area.Width, picture.area.Height);
                    painter.drawTinted(picture.page, picture.area, box, mirror: false, quarterTurns: 0, color);
                }
            }
            x += step;
            previous = letter;
        }
    }

    private int glyphOf(char letter)
    {
        if (letter >= highestKnownLetter) return blank;
        int glyph = glyphsByLetter[letter];
        if (glyph != unknown) return glyph;
        glyph = font.findGlyph(letter);
        if (glyph == 0 || letter <= ' ') glyph = blank;
        else advancesByLetter[letter] = font.advance(glyph) * scale;
        glyphsByLetter[letter] = (short)glyph;
        return glyph;
    }

    private float kern(int left, int right)
    {
        if (left == blank) return 0;
        int pair = left << 16 | right;
        if (!kerning.TryGetValue(pair, out float distance)) kerning[pair] = distance = font.kerning(left, right) * scale;
        return distance;
    }

    private AtlasPicture makeGlyph(GlyphKey key, float squeeze)
    {
        var mask = font.rasterize(key.glyph, scale * squeeze, scale, key.quarter / (float)subpixelSteps);
        if (key.grow > 0) mask = mask.grow(key.grow);
        return GlyphAtlas.add(key, mask);
    }
}

/// <summary>Font, colours and place of a text label.</summary>
public struct LabelStyle
{
    public FontFace font;
    public Color color;
    /// <summary>GameFont.LEFT, RIGHT or CENTER: whether the label begins at, ends at or lies around the given x.</summary>
    public int align;
    /// <summary>How far the outline reaches beyond the letters in window pixels; 0 for none.</summary>
    public int outline;
    public Color outlineColor;
    /// <summary>How far below the letters a copy of them lies in window pixels; 0 for none.</summary>
    public int shadowDrop;
    public Color shadowColor;
    /// <summary>The letters' width as a share of their own; 0 counts as 1.</summary>
    public float squeeze;

    /// <summary>Draws a line whose label begins at x and y. Letters and shadow share one outline.</summary>
    public readonly void draw(GlyphPainter painter, string text, float x, int y, int seenFrom, int seenTo)
    {
        float width = squeeze == 0 ? 1 : squeeze;
        if (outline > 0)
        {
            if (shadowDrop > 0) font.draw(painter, text, x, y + shadowDrop, outlineColor, seenFrom, seenTo, outline, width);
            font.draw(painter, text, x, y, outlineColor, seenFrom, seenTo, outline, width);
        }
        if (shadowDrop > 0) font.draw(painter, text, x, y + shadowDrop, shadowColor, seenFrom, seenTo, 0, width);
        font.draw(painter, text, x, y, color, seenFrom, seenTo, 0, width);
    }
}
