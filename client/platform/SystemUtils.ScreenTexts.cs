/*
 * Draws the texts that GameScreen keeps in parallel arrays, where one index stands for one text
 * across place, travel, hold, style and wording. The painter only reads them, and turns each style
 * into a font and an optional border font just before drawing.
 */
namespace Vorlan;

// How the texts look that rise over the map after a hit, a heal or a gain. GameScreen.FlyingTexts.cs moves them.
public static partial class SystemUtils
{
    public static void paintScreenTexts(Graphics g)
    {
        for (int i = 0; i < GameScreen.flyTravel.Length; i++)
        {
            // A travel of -1 marks a slot with no text, tested first so that its place isn't
            // looked at.
            if (GameScreen.flyTravel[i] == -1 || !GameView.isInGameCamera(GameScreen.flyX[i], GameScreen.flyY[i])) continue;
            var (font, border) = screenTextFonts(GameScreen.flyStyle[i]);
            // Only a text in motion gets the lag offset; a held one stands exactly at its stored
            // height.
            bool isRising = GameScreen.flyTravel[i] > 0 && GameScreen.flyHold[i] == 0;
            int y = GameScreen.flyY[i] - (isRising ? GameScreen.lag(GameScreen.flyDy[i]) : 0);
            font?.drawScreenText(g, GameScreen.flyText[i], GameScreen.flyX[i], y, GameFont.CENTER, border);
        }
    }

    /// <summary>
    /// An unlisted kind yields no font, and the caller then draws nothing.
    /// </summary>
    private static (GameFont? font, GameFont? border) screenTextFonts(int kind) => kind switch
    {
        GameFont.KIND_RED => (GameFont.outlineRed, null),
        GameFont.KIND_YELLOW => (GameFont.outlineYellow, null),
        GameFont.KIND_GREEN => (GameFont.outlineGreen, null),
        GameFont.KIND_YELLOW_BORDER => (GameFont.outlineYellow, GameFont.outlineBlack),
        GameFont.KIND_WHITE_GREY => (GameFont.outlineWhite, GameFont.tahoma7Grey),
        GameFont.KIND_ORANGE => (GameFont.outlineOrange, null),
        GameFont.KIND_YELLOW_BORDER2 => (GameFont.outlineYellow, GameFont.outlineBlack),
        GameFont.KIND_WHITE_BORDER => (GameFont.outlineWhite, GameFont.outlineBlack),
        GameFont.KIND_GREEN_BORDER => (GameFont.outlineGreen, GameFont.outlineBlack),
        GameFont.KIND_RED_BORDER => (GameFont.outlineRed, GameFont.outlineBlack),
        GameFont.KIND_BLUE_BORDER => (GameFont.outlineBlue, GameFont.outlineBlack),
        _ => (null, null),
    };
}
