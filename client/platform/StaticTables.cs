/*
 * Combines one vertical and one horizontal anchor flag of Graphics into each constant, and lists
 * 17 fill colours, so a background type used as index must lie from 0 to 16.
 */
namespace Vorlan;

/// <summary>Common anchors, and the colours behind the scenery.</summary>
public static class StaticTables
{
    public const int TOP_HCENTER = Graphics.TOP | Graphics.HCENTER;
    public const int TOP_LEFT = Graphics.TOP | Graphics.LEFT;
    public const int TOP_RIGHT = Graphics.TOP | Graphics.RIGHT;
    public const int BOTTOM_HCENTER = Graphics.BOTTOM | Graphics.HCENTER;
    public const int BOTTOM_LEFT = Graphics.BOTTOM | Graphics.LEFT;
    public const int BOTTOM_RIGHT = Graphics.BOTTOM | Graphics.RIGHT;
    /// <summary>
    /// The name says it once for both axes: VCENTER and HCENTER together.
    /// </summary>
    public const int CENTER = Graphics.VCENTER | Graphics.HCENTER;
    public const int VCENTER_LEFT = Graphics.VCENTER | Graphics.LEFT;

    /// <summary>Fill colours by background type.</summary>
    public static readonly int[] backgroundColors =
    [
        0x18B0F8, 0x1D92B6, 0x00A9E0, 0xF8F870, 0x18D89C, 0x31E8F7, 0x369493, 0x6ACEAD, 0xDEB06B,
        0x82A7B8, 0xF48B8C, 0x101010, 0xD4E6EB, 0xE8F8F8, 0x18D89C, 0x282848, 0x3E3E3E,
    ];
}
