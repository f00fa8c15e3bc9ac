/*
 * Checks how one line of markup is split into text, colour, alignment, countdown and rule, and how
 * a long text is wrapped. The parsing tests hand strings straight to MarkupLine.parse. The
 * wrapping test makes a KitHost first, as it measures text widths.
 */
namespace Vorlan.Tests.Ui;

public class MarkupLineTests
{
    /// <summary>
    /// In "|0|9|hello" both marks are taken off the text, and the unknown 9 gives alignment -1. In
    /// "|1|1|a|b|c" two marks are read and the later bars stay text.
    /// </summary>
    [Theory]
    [InlineData("hello", "hello", MarkupLine.KEEP, GameFont.CENTER)]
    [InlineData("|3|hello", "hello", 3, GameFont.CENTER)]
    [InlineData("|0|1|hello", "hello", 0, GameFont.RIGHT)]
    [InlineData("|0|9|hello", "hello", 0, -1)]
    [InlineData("|1|1|a|b|c", "a|b|c", 1, GameFont.RIGHT)]
    [InlineData("|1|a|b", "a|b", 1, GameFont.CENTER)]
    [InlineData("|", "|", MarkupLine.KEEP, GameFont.CENTER)]
    [InlineData("|red|hello", "|red|hello", MarkupLine.KEEP, GameFont.CENTER)]
    [InlineData("<3 hello", "<3 hello", MarkupLine.KEEP, GameFont.CENTER)]
    [InlineData("<3 > 2", "<3 > 2", MarkupLine.KEEP, GameFont.CENTER)]
    public void Marks_that_make_no_sense_are_text(string line, string text, int color, int align)
    {
        var parsed = MarkupLine.parse(line);
        Assert.Equal((text, color, align, -1, false), (parsed.text, parsed.colorCode, parsed.align, parsed.countdown, parsed.isRule));
    }

    [Fact]
    public void A_countdown_and_a_rule_are_told_from_text()
    {
        Assert.Equal((5, " seconds"), (MarkupLine.parse("|2|<5> seconds").countdown, MarkupLine.parse("|2|<5> seconds").text));
        Assert.True(MarkupLine.parse("--").isRule);
    }

    [Theory]
    [InlineData("|1|1|x")]
    [InlineData("--")]
    [InlineData("<5>")]
    [InlineData("1|x")]
    [InlineData("two\n|7|lines")]
    public void A_players_text_stays_as_it_was_typed(string typed)
    {
        // A line break in typed text is expected to become one space.
        string shown = typed.Replace('\n', ' ');
        Assert.Equal(shown, MarkupLine.parse(MarkupLine.plain(typed)).text);
        // The mark put in front must still count: "|1|1|x" behind "|5|" keeps colour 5 and centre,
        // and its own marks show as text.
        var named = MarkupLine.parse("|5|" + MarkupLine.plain(typed));
        Assert.Equal((shown, 5, GameFont.CENTER, -1), (named.text, named.colorCode, named.align, named.countdown));
    }

    [Fact]
    public void Wrapped_lines_keep_the_colour_and_fit_in_their_own_font()
    {
        using KitHost kit = new();
        string[] lines = MarkupLine.wrap("\n|7|1|" + string.Join(' ', Enumerable.Repeat("|1|wide", 30)) + "\n\n--\nend\n\n", 100);
        MarkupLine[] parsed = MarkupLine.parseAll(lines);
        Assert.Equal("", lines[0]);
        // The empty line before the rule is kept, but of the two empty pieces at the end just one
        // remains.
        Assert.Equal(["", "--", "end", ""], lines[^4..]);
        Assert.All(parsed[1..^4], line =>
        {
            Assert.Equal(7, line.colorCode);
            Assert.InRange(GameFont.tahoma7bRed.getWidth(line.text), 1, 100);
        });
    }
}
