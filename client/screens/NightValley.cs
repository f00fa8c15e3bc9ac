namespace Vorlan;

/// <summary>Black night over a village asleep: behind whatever a player waits for before there is a map to see.</summary>
public static class NightValley
{
    private const int footColour = 0x161A33;

    private static Image? imgStars;
    private static Image? imgValley;

    /// <param name="shift">How far the land has moved to the left; the stars stand still.</param>
    /// <param name="foot">Lower edge of the land.</param>
    public static void paint(Graphics g, int shift, int foot)
    {
        imgStars ??= GameView.loadImage("/voyage/stars.png");
        imgValley ??= GameView.loadImage("/bg/valley.png");
        int starsHeight = Graphics.getImageHeight(imgStars);
        GameView.paintRow(g, imgStars, 0, 0);
        g.setColor(0x000000);
        g.fillRect(0, starsHeight, GameView.width, Math.Max(0, GameView.height - starsHeight));
        GameView.paintRow(g, imgValley, shift, foot - Graphics.getImageHeight(imgValley));
        g.setColor(footColour);
        g.fillRect(0, foot, GameView.width, Math.Max(0, GameView.height - foot));
    }

    public static void paint(Graphics g) => paint(g, 0, GameView.height);

    /// <summary>The title above the middle: it doesn't move from one of these screens to the next.</summary>
    public static void paintTitle(Graphics g) =>
        g.drawImage(LoginScreen.titleLogo, GameView.halfWidth, GameView.halfHeight - 10, Graphics.HCENTER | Graphics.BOTTOM);
}
