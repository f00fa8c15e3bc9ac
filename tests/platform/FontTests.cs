/*
 * Checks the metrics, placement, outlines, fitting and wrapping of GameFont by painting text on a
 * TestHost and measuring the pixels that come out. Each host.paint starts a new picture, so
 * drawnArea covers only the last text. Positions given to the fonts are logical, while drawnArea
 * and pixelAt count device pixels, two for each logical one at the default zoom. The last test
 * loads a bitmap font of its own in place of the usual fonts.
 */
namespace Vorlan.Tests.Platform;

public class FontTests
{
    [Theory]
    [InlineData(2, 1024, 600)]
    [InlineData(3, 1280, 720)]
    [InlineData(4, 1920, 1080)]
    public void Lines_are_as_high_as_the_layouts_count_on(int zoom, int width, int height)
    {
        using var host = new TestHost(zoom, width, height);
        Assert.Equal((12, 12, 16), (GameFont.tahoma7.getHeight(), GameFont.tahoma8b.getHeight(), GameFont.outlineRed.getHeight()));
        // A capital stands from y + 2 to y + 8.5.
        host.paint(g => GameFont.tahoma7bWhite.drawString(g, "E", 20, 20, GameFont.LEFT));
        // The text is drawn at y 20, so the capital spans 22 to 28.5 logical pixels; at zoom 2
        // that is 44 to 57 on the device.
        Assert.Equal(22 * zoom, host.drawnArea().Top, tolerance: 1);
        Assert.Equal(28.5 * zoom, host.drawnArea().Bottom, tolerance: 1.0);
    }

    [Fact]
    public void Text_begins_ends_or_lies_around_its_place()
    {
        using var host = new TestHost();
        var font = GameFont.tahoma7bWhite;
        const string text = "HHHHHHHH";
        int width = font.getWidth(text);
        host.paint(g => font.drawString(g, text, 100, 20, GameFont.LEFT));
        // x 100 is device pixel 200. The range leaves room for the blank margin of the H and for
        // smoothed edges.
        Assert.InRange(host.drawnArea().Left, 198, 201);
        host.paint(g => font.drawString(g, text, 100, 20, GameFont.RIGHT));
        Assert.InRange(host.drawnArea().Right, 195, 198);
        host.paint(g => font.drawString(g, text, 100, 20, GameFont.CENTER));
        // Left and right edge of a text centred on 200 add up to 400, whatever its width.
        Assert.InRange(host.drawnArea().Left + host.drawnArea().Right, 398, 402);
        Assert.InRange(host.drawnArea().Width, width * 2 - 4, width * 2);
    }

    [Fact]
    public void Vietnamese_letters_are_whole_however_they_are_written()
    {
        using var host = new TestHost();
        const string text = "Việt Ấm Ngữ Đồ";
        // Takes four letters apart into a base letter and combining marks, for example ệ into e, a
        // dot below and a circumflex.
        string loose = text.Replace("ệ", "e\u0323\u0302").Replace("Ấ", "A\u0302\u0301").Replace("ữ", "u\u031B\u0303").Replace("ồ", "o\u0302\u0300");
        host.paint(g => GameFont.outlineYellow.drawString(g, text, 10, 10, 0));
        string picture = host.save("vietnamese");
        // The bytes must be read now, since the second save uses the same name and replaces the
        // picture.
        byte[] first = File.ReadAllBytes(picture);
        host.paint(g => GameFont.outlineYellow.drawString(g, loose, 10, 10, 0));
        Assert.Equal(first, File.ReadAllBytes(host.save("vietnamese")));
        Assert.Equal(GameFont.tahoma7.getWidth(text), GameFont.tahoma7.getWidth(loose));
    }

    /// <summary>An outline reaches one logical pixel beyond the letters, a thick one two.</summary>
    [Fact]
    public void Outlines_surround_the_letters()
    {
        using var host = new TestHost();
        host.paint(g => GameFont.outlineBlack!.drawString(g, "l", 20, 20, 0));
        Assert.True(host.drawnArea().IsEmpty);

        host.paint(g => GameFont.outlineRed.drawScreenText(g, "l", 20, 20, 0));
        var outlined = host.drawnArea();
        host.paint(g => GameFont.outlineRed.drawScreenText(g, "l", 20, 20, 0, GameFont.outlineBlack));
        var thick = host.drawnArea();
        // One more logical pixel on each side is 2 * 1 * 2 = 4 device pixels, in width and in
        // height.
        Assert.Equal((outlined.Width + 4, outlined.Height + 4), (thick.Width, thick.Height));

        int middle = (thick.Top + thick.Bottom) / 2;
        var colours = new HashSet<int>();
        for (int x = thick.Left; x < thick.Right; x++) colours.Add(host.pixelAt(x, middle));
        Assert.Contains(0xFF0000, colours);
        Assert.Contains(0x5C0000, colours);
    }

    [Fact]
    public void A_bordered_text_has_a_copy_below_and_one_contour()
    {
        using var host = new TestHost();
        host.paint(g => GameFont.tahoma7bWhite.drawStringBorder(g, "_", 20, 20, 0, GameFont.tahoma7bBlue));
        var area = host.drawnArea();
        int middle = area.Left + area.Width / 2;
        // Goes down through the middle of the underscore. Comparing exact colours leaves out
        // blended edge pixels, and each of the three must remain once, in this order: contour,
        // text, copy.
        int[] column = [.. Enumerable.Range(area.Top, area.Height).Select(y => host.pixelAt(middle, y))];
        Assert.Equal([0x2E1F33, 0xFFFFFF, 0x637DFF], column.Where(colour => colour is 0x2E1F33 or 0xFFFFFF or 0x637DFF));
        host.paint(g => GameFont.tahoma7bWhite.drawString(g, "_", 20, 20, 0));
        // The contour adds one logical pixel on each side, 4 device pixels in both directions, and
        // the copy below adds 2 more to the height.
        Assert.Equal((area.Width - 4, area.Height - 6), (host.drawnArea().Width, host.drawnArea().Height));
    }

    /// <summary>A line with a contour is kept as one picture; one too long for that looks the same.</summary>
    [Fact]
    public void A_long_line_has_a_contour_too()
    {
        using var host = new TestHost();
        string text = string.Concat(Enumerable.Repeat("orange ", 20));
        host.paint(g => GameFont.numberOrange.drawString(g, text, 20, 20, 0));
        // Device row 60 is 10 logical pixels below the top of the text, and the 60 columns begin
        // where it begins. Both lines start with the same letters, so these samples can be
        // compared.
        int[] longLine = Enumerable.Range(0, 60).Select(x => host.pixelAt(40 + x, 60)).ToArray();
        host.paint(g => GameFont.numberOrange.drawString(g, "orange orange", 20, 20, 0));
        int[] shortLine = Enumerable.Range(0, 60).Select(x => host.pixelAt(40 + x, 60)).ToArray();
        Assert.Contains(shortLine, colour => (colour >> 16 & 0xFF) < 0x60);
        // Blue values may differ by 3, as the two ways of drawing needn't round alike.
        Assert.All(longLine.Zip(shortLine), pair => Assert.InRange(Math.Abs((pair.First & 0xFF) - (pair.Second & 0xFF)), 0, 3));
    }

    [Fact]
    public void A_long_text_is_squeezed_and_then_cut()
    {
        using var host = new TestHost();
        var font = GameFont.tahoma7bWhite;
        foreach (int length in new[] { 8, 9, 10, 14, 10_000 })
        {
            string text = new string('m', length);
            // The room is exactly eight letters wide: length 8 fits as it is, and longer texts
            // have to be narrowed or shortened to the same room.
            int room = font.getWidth("mmmmmmmm");
            host.paint(g => font.drawStringFit(g, text, 10, 10, GameFont.LEFT, room));
            // The lower bound makes sure that the room is used: a text of 10,000 letters still has
            // to fill 85 percent of it.
            Assert.InRange(host.drawnArea().Width, room * 2 * 0.85, room * 2);
        }
    }

    /// <summary>Lines are given with "|" between them; the width is that of a text.</summary>
    [Theory]
    [InlineData("abc def", "abc d", "abc|def")]
    [InlineData("abcdef", "abc", "abc|def")]
    [InlineData("a\n\nb", "abc", "a||b")]
    [InlineData("a\n", "abc", "a")]
    [InlineData("a\bb", "abc", "a|b")]
    [InlineData("", "abc", "")]
    [InlineData("   ", "abc", "")]
    [InlineData("abc  def", "abc", "abc||def")]
    [InlineData("mmm", "i", "m|m|m")]
    public void Text_is_wrapped_at_spaces(string text, string width, string lines)
    {
        using var host = new TestHost();
        var font = GameFont.tahoma7;
        // A word that doesn't fit moves to the next line, one wider than a line is split, and a
        // line takes at least one letter even if that is too wide, as "mmm" shows. Joined like
        // this, no line and one empty line both give "".
        Assert.Equal(lines, string.Join('|', font.splitToLines(text, font.getWidth(width))));
        Assert.Equal(font.splitToLines(text, font.getWidth(width)), font.splitToLineList(text, font.getWidth(width)).items);
    }

    [Fact]
    public void Every_wrapped_line_fits_and_nothing_is_lost()
    {
        using var host = new TestHost();
        // Words of 1 to 13 letters, with the letter changing each time: i = 14 gives "oo".
        string text = string.Join(' ', Enumerable.Range(0, 300).Select(i => new string((char)('a' + i % 26), i % 13 + 1)));
        string[] lines = GameFont.tahoma7.splitToLines(text, 60);
        Assert.All(lines, line => Assert.InRange(GameFont.tahoma7.getWidth(line), 0, 60));
        // Spaces are taken out on both sides, because a line break may swallow one or fall inside
        // a word.
        Assert.Equal(text.Replace(" ", ""), string.Concat(lines).Replace(" ", ""));
    }

    /// <summary>At zoom 1 the glyphs come from a picture; those that found no room go on in its right half.</summary>
    [Fact]
    public void Bitmap_fonts_draw_from_their_picture()
    {
        using var host = new TestHost(zoom: 1, width: 200, height: 100);
        using var resources = new TestResources();
        // Thirteen glyphs of 6 pixels would need a height of 78, but the picture has 60. Glyph 10,
        // listed at y 60, is therefore looked up at (4, 0), the top of the right half.
        const int glyphWidth = 4, glyphHeight = 6, glyphsBelow = 10;
        var glyphs = new DataWriter();
        glyphs.writeShort(13);
        for (short i = 0; i < 13; i++)
        {
            glyphs.writeShort(0);
            glyphs.writeShort((short)(i * glyphHeight));
            glyphs.writeShort(glyphWidth);
            glyphs.writeShort(glyphHeight);
        }
        resources.add("myfont/number", glyphs.toByteArray()!);
        // The glyph of a digit is a column of as many pixels, shifted right by the half of the picture it is in.
        var picture = new Texture(2 * glyphWidth, glyphsBelow * glyphHeight);
        for (int glyph = 1; glyph <= 10; glyph++)
        {
            var (x, y) = glyph < glyphsBelow ? (0, glyph * glyphHeight) : (glyphWidth, 0);
            // Digit d uses glyph d + 1, so "1" is 2 pixels high, "3" is 4, and "9", glyph 10,
            // stops at the full 6.
            for (int row = 0; row < Math.Min(glyph, glyphHeight); row++) picture.pixels[(y + row) * picture.width + x] = 0xFFFFFFFF;
        }
        resources.add("x1/myfont/number_red.png", picture);
        // Has to follow both resources.add calls, as the fonts are read from what they added.
        GameFont.loadFonts();

        Assert.Same(GameFont.numberRed, GameFont.outlineRed);
        Assert.Null(GameFont.plainBlack);
        Assert.Equal((3 * glyphWidth, 0, glyphHeight), (GameFont.numberRed.getWidth("1\t2"), GameFont.numberRed.getWidth(""), GameFont.numberRed.getHeight()));
        host.paint(g => GameFont.numberRed.drawString(g, "1?3", 50, 10, GameFont.RIGHT));
        // Three glyphs of 4 pixels end at 50 and so start at 38; the unknown "?" takes its width
        // too. The column of the "3" stands at 46, which makes 9 pixels from the first column to
        // the last.
        Assert.Equal(new System.Drawing.Rectangle(38, 10, 9, 4), host.drawnArea());
        host.paint(g => GameFont.numberRed.drawString(g, "9", 50, 10, GameFont.CENTER));
        Assert.Equal(new System.Drawing.Rectangle(48, 10, 1, 6), host.drawnArea());

        host.paint(g => GameFont.numberRed.drawStringBorder(g, "1", 50, 10, GameFont.LEFT, GameFont.numberRed));
        // The border is a copy one pixel to the right and below, so 1 x 2 grows to 2 x 3. With
        // lowGraphic, set next, the copy is left out.
        Assert.Equal(new System.Drawing.Rectangle(50, 10, 2, 3), host.drawnArea());
        GameView.lowGraphic = true;
        host.paint(g => GameFont.numberRed.drawStringBorder(g, "1", 50, 10, GameFont.LEFT, GameFont.numberRed));
        Assert.Equal(new System.Drawing.Rectangle(50, 10, 1, 2), host.drawnArea());
    }
}
