/*
 * Covers the screen in black and paints the logo, a loading icon and a wait text, with the current
 * tip below them while the login screen is current. beginTips picks the first tip and nextTip
 * moves on; both leave the wrapped lines in tipLines, so that paint need not break text each time.
 * Until beginTips has run there is no tip to show.
 */
namespace Vorlan;

/// <summary>Covers everything while the player waits for a login or a map. A login shows tips meanwhile.</summary>
public class WaitPicture
{
    private const int tipTicks = 100;
    private const int margin = 20;

    private readonly NumberLine countdown = new();
    private string[] tips = [];
    private string[] tipLines = [];
    private int tip;

    /// <summary>A login begins with the first tip.</summary>
    public void beginTips()
    {
        tip = 0;
        tips = TextTable.loginTips;
        breakTip();
    }

    private void breakTip() => tipLines = tip < tips.Length ? GameFont.tahoma7White.splitToLines(tips[tip], GameView.width - 2 * margin) : [];

    public void nextTip()
    {
        // The game tick paces the tips: a call at tick 300 moves on, one at 301 does nothing. The
        // test for no tips also keeps the remainder below from dividing by zero.
        if (GameView.gameTick % tipTicks != 0 || tips.Length == 0) return;
        tip = (tip + 1) % tips.Length;
        breakTip();
    }

    public void paint(Graphics g)
    {
        GameView.resetTrans(g);
        GameView.fillScreen(g, 0x000000);
        int middle = GameView.height / 2;
        g.drawImage(LoginScreen.titleLogo, GameView.halfWidth, middle, Graphics.HCENTER | Graphics.BOTTOM);
        GameView.paintLoadingIcon(GameView.halfWidth, middle + 24, g);
        GameFont.tahoma7bWhite.drawString(g, waitText(), GameView.halfWidth, middle, GameFont.CENTER);
        if (GameView.currentScreen is not LoginScreen) return;
        int y = middle + 36;
        foreach (string line in tipLines)
        {
            GameFont.tahoma7White.drawStringBorder(g, line, GameView.halfWidth, y, GameFont.CENTER, GameFont.tahoma7Grey);
            y += GameFont.tahoma7White.getHeight();
        }
    }

    private string waitText()
    {
        if (LoginScreen.reloginSeconds < 1) return TextTable.pleaseWait;
        if (countdown.isOld(TextTable.pleaseWait, LoginScreen.reloginSeconds))
        {
            countdown.text = $"{TextTable.pleaseWait} {LoginScreen.reloginSeconds}s";
        }
        return countdown.text;
    }
}
