namespace Vorlan;

/// <summary>The colours of the font styles.</summary>
public partial class GameFont
{
    public static readonly int[] styleColors =
    [
        0x000000, 0xFF0000, 0x637DFF, 0xFFFFFF, 0xFFAA00, 0x532905, 0x005325, 0x00CC00,
        0x70B474, 0xFFEACC, 0x000000, 0x00FFFF, 0x005325, 0xFFFF00, 0x555555, 0xFF7777,
        0x0080FF, 0x84C729, 0xEFEBEF, 0x7A1125, 0xFFDF2F, 0xE44A55, 0x3EF0E3, 0x474747,
        0xF59C38, 0xFF0000, 0xFFAA00, 0x00CC00, 0xFFFFFF, 0x637DFF, 0xF59C38,
    ];

    /// <summary>The colour of that number; numbers beyond the table are black.</summary>
    private static Color tableColor(int index) => Color.fromRgb(index < styleColors.Length ? styleColors[index] : 0);

    /// <summary>The text colour of the style; the outlined ones have stronger colours than their table entries.</summary>
    private Color textColor => style switch
    {
        25 or 30 => new Color(1, 0, 0),
        26 => new Color(1, 0.92f, 0.016f),
        27 => new Color(0, 1, 0),
        28 => new Color(1, 1, 1),
        29 => new Color(0, 157 / 256f, 212 / 256f),
        _ => tableColor(style),
    };

    /// <summary>Green, yellow, light red, leaf green, gold, turquoise and orange can't be read on pale rows without a contour.</summary>
    private bool isPale => style is 7 or 13 or 15 or 17 or 20 or 22 or 24;

    private Color outlineColor => style switch
    {
        < firstOutlinedStyle => Color.fromRgb(0x2E1F33),
        25 or 30 => new Color(92 / 256f, 0, 0),
        26 => new Color(109 / 256f, 100 / 256f, 1 / 256f),
        27 => new Color(0, 30 / 256f, 0),
        29 => new Color(0, 36 / 256f, 48 / 256f),
        _ => new Color(0, 0, 0),
    };
}
