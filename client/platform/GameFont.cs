namespace Vorlan;

/// <summary>
/// The fonts of the client. All text is measured, wrapped and drawn through them, in logical pixels. At zoom 1 a font
/// is a picture of its glyphs; at all other zooms a typeface drawn in the colour of a style.
/// </summary>
public partial class GameFont
{
    // Alignment: where x lies in the text.
    public const int LEFT = 0;
    public const int RIGHT = 1;
    public const int CENTER = 2;

    // Kinds of the texts that rise over the map.
    public const int KIND_RED = 0;
    public const int KIND_YELLOW = 1;
    public const int KIND_GREEN = 2;
    public const int KIND_YELLOW_BORDER = 3;
    public const int KIND_WHITE_GREY = 4;
    public const int KIND_ORANGE = 5;
    public const int KIND_YELLOW_BORDER2 = 6;
    public const int KIND_WHITE_BORDER = 7;
    public const int KIND_GREEN_BORDER = 8;
    public const int KIND_RED_BORDER = 9;
    public const int KIND_BLUE_BORDER = 10;

    public const int labelYShift = 1;
    private const int firstOutlinedStyle = 25;
    private const int blackStyle = 31;
    private const int greyStyle = 14;

    /// <summary>Added to every character's width.</summary>
    public int charSpacing;
    public Image? image;
    public string charset = "";
    /// <summary>The place of each glyph in the image: x, y, width, height.</summary>
    public int[][] glyphs = [];
    public FontFace? guiFont;
    public int height;
    /// <summary>The style, 0 to 31, which stands for a typeface, a lift and a colour.</summary>
    public sbyte style;
    /// <summary>How far the text is lifted.</summary>
    public int yOffset;

    /// <summary>A font of glyph pictures.</summary>
    public GameFont(string charset, string imagePath, string glyphPath, int charSpacing)
    {
        this.charset = charset;
        this.charSpacing = charSpacing;
        if (Graphics.zoom == 1) image = GameView.loadImage(imagePath);
        loadGlyphs(glyphPath);
    }

    /// <summary>A typeface in the colour of the style.</summary>
    public GameFont(sbyte style)
    {
        this.style = style;
        var (asset, lift) = style switch
        {
            >= 1 and <= 9 or 19 => ("barmeneb", 1),
            >= 10 and <= 18 => ("chelthm", 2),
            0 or >= 20 and <= 24 => ("chelthm", 0),
            _ => ("staccato", 0),
        };
        yOffset = lift;
        guiFont = FontFace.load($"FontSys/x{Graphics.zoom}/{asset}");
        height = guiFont.lineHeight + 2;
    }

    /// <summary>Reads the glyphs' places. A file that ends early leaves the rest without one.</summary>
    private void loadGlyphs(string path)
    {
        if (ResourceLoader.openResource(path) is not { } reader) return;
        try
        {
            glyphs = new int[reader.reader.checkedCount(reader.readShort(), 0)][];
            for (int i = 0; i < glyphs.Length; i++)
            {
                glyphs[i] = [reader.readShort(), reader.readShort(), reader.readShort(), reader.readShort()];
                height = glyphs[i][3];
            }
        }
        catch (Exception failure)
        {
            DebugLog.failure("A font table can't be read: ", failure);
        }
        reader.close();
    }

    public int getWidth(string text)
    {
        if (guiFont != null) return (int)guiFont.measureWidth(text) / Graphics.zoom;
        int width = 0;
        foreach (char letter in text) width += glyphOf(letter)[2] + charSpacing;
        return width;
    }

    /// <summary>The height of a line.</summary>
    public int getHeight() => guiFont == null ? height : height / Graphics.zoom;

    /// <summary>Draws one line whose top is y.</summary>
    public void drawString(Graphics g, string text, int x, int y, int align) => drawStringBorder(g, text, x, y, align, null);

    /// <summary>Draws one line with a contour, over a shadow in the colour of the border font: for any ground.</summary>
    public void drawStringBorder(Graphics g, string text, int x, int y, int align, GameFont? border)
    {
        if (guiFont != null) drawGuiLabel(g, text, x, y - yOffset, labelStyle(align, border));
        else drawGlyphs(g, text, x, y, align, border);
    }

    public void drawScreenText(Graphics g, string text, int x, int y, int align) => drawString(g, text, x, y, align);

    /// <summary>Draws one line for the map: thick, so that it can be read on any ground.</summary>
    public void drawScreenText(Graphics g, string text, int x, int y, int align, GameFont? border)
    {
        if (guiFont != null && border != null) drawGuiBold(g, text, x, y, align);
        else drawStringBorder(g, text, x, y, align, border);
    }

    /// <summary>Draws one line that has only so much room: narrower letters, and if that isn't enough "…" at the end.</summary>
    public void drawStringFit(Graphics g, string text, int x, int y, int align, int room, GameFont? border = null)
    {
        if (guiFont == null || getWidth(text) <= room)
        {
            drawStringBorder(g, text, x, y, align, border);
            return;
        }
        var label = labelStyle(align, border);
        (text, label.squeeze) = guiFont.fit(text, room * Graphics.zoom);
        drawGuiLabel(g, text, x, y - yOffset, label);
    }

    /// <summary>Whether all of a line shows in so much room, if need be in narrower letters.</summary>
    public bool canFit(string text, int room) =>
        getWidth(text) <= room || guiFont != null && guiFont.fit(text, room * Graphics.zoom).text == text;

    private int[] glyphOf(char letter)
    {
        int index = Math.Max(charset.IndexOf(letter), 0);
        return index < glyphs.Length && glyphs[index] != null ? glyphs[index] : noGlyph;
    }

    private static readonly int[] noGlyph = [0, 0, 0, 0];

    private void drawGlyphs(Graphics g, string text, int x, int y, int align, GameFont? border)
    {
        if (image == null) return;
        if (align == RIGHT) x -= getWidth(text);
        else if (align != LEFT) x -= getWidth(text) >> 1;
        bool hasShadow = border?.image != null && !GameView.lowGraphic;
        foreach (char letter in text)
        {
            int[] glyph = glyphOf(letter);
            int left = glyph[0], top = glyph[1], width = glyph[2], height = glyph[3];
            if (top + height > image.height)
            {
                // Glyphs that found no room below continue in the right half of the picture.
                left = image.width / 2;
                top -= image.height;
            }
            if (hasShadow)
            {
                g.drawRegion(border!.image, left, top, width, height, Graphics.TRANSFORM_NONE, x + 1, y, Graphics.LEFT | Graphics.TOP);
                g.drawRegion(border.image, left, top, width, height, Graphics.TRANSFORM_NONE, x, y + 1, Graphics.LEFT | Graphics.TOP);
            }
            g.drawRegion(image, left, top, width, height, Graphics.TRANSFORM_NONE, x, y, Graphics.LEFT | Graphics.TOP);
            x += width + charSpacing;
        }
    }

    private void drawGuiBold(Graphics g, string text, int x, int y, int align)
    {
        var label = labelStyle(align);
        if (label.outline == 0) label.outlineColor = label.color;
        label.outline += Graphics.zoom;
        drawGuiLabel(g, text, x, y - yOffset, label);
    }

    // Texts begin and end one pixel left of their x, and the caret of the text fields counts on it.
    private static void drawGuiLabel(Graphics g, string text, int x, int y, in LabelStyle label) =>
        g.drawTextLabel(text, label.align is LEFT or RIGHT ? x - 1 : x, y + labelYShift, label);

    /// <summary>The same over a shadow in the colour of the border font.</summary>
    private LabelStyle labelStyle(int align, GameFont? border)
    {
        var label = labelStyle(align);
        if (border != null) addShadow(ref label, border);
        return label;
    }

    private LabelStyle labelStyle(int align)
    {
        var label = new LabelStyle { font = guiFont!, align = align, color = textColor };
        bool isOutlined = isPale || style is >= firstOutlinedStyle and not blackStyle;
        if (!isOutlined) return label;
        // Small letters keep their shape in a thin contour.
        label.outline = isPale ? (Graphics.zoom + 1) / 2 : Graphics.zoom;
        label.outlineColor = outlineColor;
        return label;
    }

    /// <summary>Lays a copy one pixel below the letters, and one contour around both. A grey copy would look like a second text: it melts into the contour.</summary>
    private void addShadow(ref LabelStyle label, GameFont border)
    {
        label.shadowDrop = Graphics.zoom;
        label.outline = Graphics.zoom;
        label.outlineColor = outlineColor;
        label.shadowColor = border.style == 0 || style >= firstOutlinedStyle ? label.color
            : border.style == greyStyle ? outlineColor
            : tableColor(border.style);
    }
}
