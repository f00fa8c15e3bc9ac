/*
 * Fills the shared set of named fonts that the client draws with. loadFonts reads the zoom and
 * runs one of two loaders: at zoom 1 each name gets a glyph picture, at any other zoom a numbered
 * style drawn with a typeface. It then points further names at fonts already made, so several
 * names can share one object, and a change to its charSpacing or yOffset shows under each of them.
 * The zoom must be set and loadFonts called before any of these fields is used, as they hold null
 * until then.
 */
namespace Vorlan;

/// <summary>All fonts by name.</summary>
public partial class GameFont
{
    /// <summary>The characters of the bitmap fonts, in the order of their glyph files.</summary>
    private const string letters = " 0123456789+-*='_?.,<>/[]{}!@#$%^&*():aáàảãạâấầẩẫậăắằẳẵặbcdđeéèẻẽẹêếềểễệfghiíìỉĩịjklmnoóòỏõọôốồổỗộơớờởỡợpqrstuúùủũụưứừửữựvxyýỳỷỹỵzwAÁÀẢÃẠĂẰẮẲẴẶÂẤẦẨẪẬBCDĐEÉÈẺẼẸÊẾỀỂỄỆFGHIÍÌỈĨỊJKLMNOÓÒỎÕỌÔỐỒỔỖỘƠỚỜỞỠỢPQRSTUÚÙỦŨỤƯỨỪỬỮỰVXYÝỲỶỸỴZW";
    /// <summary>
    /// The position of a character here is the index of its entry in the glyph table, so '0' takes
    /// entry 1 and '-' entry 12. A character that is not in the string falls back to entry 0, the
    /// space.
    /// </summary>
    private const string digits = " 0123456789+-";

    /// <summary>
    /// Null at zoom 1. Passed as a border it then means no shadow, while at other zooms its style 0
    /// gives a shadow in the letters' own colour.
    /// </summary>
    public static GameFont? plainBlack;
    public static GameFont tahoma7bRed = null!;
    public static GameFont tahoma7bBlue = null!;
    public static GameFont tahoma7bWhite = null!;
    public static GameFont tahoma7bYellow = null!;
    public static GameFont tahoma7bBrown = null!;
    public static GameFont tahoma7bGreen2 = null!;
    public static GameFont tahoma7bGreen = null!;
    public static GameFont tahoma7bFocus = null!;
    public static GameFont tahoma7bUnfocus = null!;
    public static GameFont tahoma7 = null!;
    public static GameFont tahoma7Blue1 = null!;
    public static GameFont nameBlue = null!;
    public static GameFont tahoma7Green2 = null!;
    public static GameFont tahoma7Yellow = null!;
    public static GameFont tahoma7Grey = null!;
    public static GameFont tahoma7Red = null!;
    public static GameFont tahoma7Blue = null!;
    public static GameFont tahoma7Green = null!;
    public static GameFont tahoma7White = null!;
    public static GameFont tahoma8b = null!;
    public static GameFont numberYellow = null!;
    public static GameFont numberRed = null!;
    public static GameFont numberGreen = null!;
    public static GameFont numberGray = null!;
    public static GameFont numberOrange = null!;
    public static GameFont outlineRed = null!;
    public static GameFont outlineWhite = null!;
    public static GameFont outlineYellow = null!;
    public static GameFont outlineGreen = null!;
    public static GameFont outlineOrange = null!;
    public static GameFont outlineBlue = null!;
    public static GameFont? outlineBlack;
    public static GameFont nameRed = null!;
    public static GameFont nameYellow = null!;
    public static GameFont nameGreen = null!;
    public static GameFont nameGrey = null!;
    public static GameFont infoYellow = null!;
    public static GameFont infoGreen = null!;
    public static GameFont infoWhite = null!;
    public static GameFont tahoma7bGreenAlias = null!;

    /// <summary>Makes all fonts for the current zoom, once it is known.</summary>
    public static void loadFonts()
    {
        // Both loaders must assign the same names, or a name left out of one stays null at that
        // zoom.
        if (Graphics.zoom == 1) loadBitmapFonts();
        else loadStyleFonts();

        // These copy references, so they have to come after the loader. nameRed is missing here
        // because each loader picks a different font for it.
        nameBlue = tahoma7Blue1;
        nameYellow = tahoma7Yellow;
        nameGreen = tahoma7Green;
        nameGrey = tahoma7Grey;
        infoYellow = tahoma7Yellow;
        infoGreen = tahoma7bGreen2;
        infoWhite = tahoma7White;
        tahoma7bGreenAlias = tahoma7bGreen;
    }

    /// <summary>
    /// The number alone decides typeface, lift and colours: styles 6 and 12 share the colour
    /// 0x005325, but 6 is barmeneb lifted by 1 and 12 is chelthm lifted by 2.
    /// </summary>
    private static void loadStyleFonts()
    {
        plainBlack = new GameFont(0);
        tahoma7bRed = new GameFont(1);
        tahoma7bBlue = new GameFont(2);
        tahoma7bWhite = new GameFont(3);
        tahoma7bYellow = new GameFont(4);
        tahoma7bBrown = new GameFont(5);
        tahoma7bGreen2 = new GameFont(6);
        tahoma7bGreen = new GameFont(7);
        tahoma7bFocus = new GameFont(8);
        tahoma7bUnfocus = new GameFont(9);
        tahoma7 = new GameFont(10);
        tahoma7Blue1 = new GameFont(11);
        tahoma7Green2 = new GameFont(12);
        tahoma7Yellow = new GameFont(13);
        tahoma7Grey = new GameFont(14);
        tahoma7Red = new GameFont(15);
        tahoma7Blue = new GameFont(16);
        tahoma7Green = new GameFont(17);
        tahoma7White = new GameFont(18);
        tahoma8b = new GameFont(19);
        // Styles 20 to 24 use the chelthm face without a lift. The pale ones, 20, 22 and 24, also
        // get a thin contour, 1 window pixel at zoom 2 and 2 at zoom 4.
        numberYellow = new GameFont(20);
        numberRed = new GameFont(21);
        numberGreen = new GameFont(22);
        numberGray = new GameFont(23);
        numberOrange = new GameFont(24);
        // From 25 on the face is staccato, with a contour as many window pixels wide as the zoom.
        outlineRed = new GameFont(25);
        outlineYellow = new GameFont(26);
        outlineGreen = new GameFont(27);
        outlineWhite = new GameFont(28);
        outlineBlue = new GameFont(29);
        outlineOrange = new GameFont(30);
        // Style 31 gets no contour of its own, and its number lies just past the 31 table colours,
        // which makes it black.
        outlineBlack = new GameFont(31);
        nameRed = tahoma7bRed;
    }

    private static void loadBitmapFonts()
    {
        plainBlack = null;
        tahoma7bRed = bitmapFont("tahoma_7b", "red");
        tahoma7bBlue = bitmapFont("tahoma_7b", "blue");
        tahoma7bWhite = bitmapFont("tahoma_7b", "white");
        tahoma7bYellow = bitmapFont("tahoma_7b", "yellow");
        tahoma7bBrown = bitmapFont("tahoma_7b", "brown");
        tahoma7bGreen2 = bitmapFont("tahoma_7b", "green2");
        tahoma7bGreen = bitmapFont("tahoma_7b", "green");
        tahoma7bFocus = bitmapFont("tahoma_7b", "focus");
        tahoma7bUnfocus = bitmapFont("tahoma_7b", "unfocus");
        tahoma7 = bitmapFont("tahoma_7", "");
        tahoma7Blue1 = bitmapFont("tahoma_7", "blue1");
        tahoma7Green2 = bitmapFont("tahoma_7", "green2");
        tahoma7Yellow = bitmapFont("tahoma_7", "yellow");
        tahoma7Grey = bitmapFont("tahoma_7", "grey");
        tahoma7Red = bitmapFont("tahoma_7", "red");
        tahoma7Blue = bitmapFont("tahoma_7", "blue");
        tahoma7Green = bitmapFont("tahoma_7", "green");
        tahoma7White = bitmapFont("tahoma_7", "white");
        // With -1 each character advances one pixel less than its glyph is wide, in measuring,
        // wrapping and drawing alike: three glyphs of 6 pixels take 15.
        tahoma8b = bitmapFont("tahoma_8b", "", charSpacing: -1);
        numberYellow = bitmapFont("number", "yellow");
        numberRed = bitmapFont("number", "red");
        numberGreen = bitmapFont("number", "green");
        numberGray = bitmapFont("number", "gray");
        numberOrange = bitmapFont("number", "orange");
        // At zoom 1 the outlined names reuse plain pictures. Red, yellow, green and orange come
        // from the number family and so know only the characters in digits.
        outlineRed = numberRed;
        outlineWhite = tahoma7bWhite;
        outlineYellow = numberYellow;
        outlineGreen = numberGreen;
        outlineOrange = numberOrange;
        outlineBlue = tahoma7Blue1;
        // A null border makes drawGlyphs leave out the shadow.
        outlineBlack = null;
        nameRed = tahoma7Red;
    }

    /// <summary>
    /// The colours of a family read one glyph table, so their pictures must share one layout. A
    /// border's picture is cut with the text font's coordinates too.
    /// </summary>
    private static GameFont bitmapFont(string family, string color, int charSpacing = 0)
    {
        // "tahoma_7b" with "red" gives tahoma_7b_red, and an empty colour gives the bare family
        // name without an underscore.
        string picture = color.Length == 0 ? family : family + "_" + color;
        return new GameFont(family == "number" ? digits : letters, $"/myfont/{picture}.png", "/myfont/" + family, charSpacing);
    }
}
