namespace Vorlan;

/// <summary>Covers everything while the player waits for a login or a map: what is waited for, a tip, and after a while a way out.</summary>
public class WaitPicture : DialogBase, ActionListener
{
    private const int actionLeave = 1;
    private const int tipTicks = 100;
    private const int margin = 20;

    private readonly Command leaveButton;
    private readonly NumberLine countdown = new();
    private string[] tips = [];
    private string[] tipLines = [];
    private int tip;

    public WaitPicture()
    {
        leaveButton = new Command(TextTable.cancel, this, actionLeave, null, GameView.width / 2 - 35, GameView.height - 30);
    }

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
        if (GameView.gameTick % tipTicks != 0 || tips.Length == 0) return;
        tip = (tip + 1) % tips.Length;
        breakTip();
    }

    public override void update()
    {
        center = ServerWaits.mayLeave ? leaveButton : null;
        leaveButton.caption = TextTable.cancel;
        base.update();
    }

    public void perform(int action, object? param) => GameView.leaveGame(null);

    public override void paint(Graphics g)
    {
        GameView.resetTrans(g);
        NightValley.paint(g);
        NightValley.paintTitle(g);
        int middle = GameView.height / 2;
        GameFont.tahoma7bWhite.drawString(g, waitText(), GameView.halfWidth, middle, GameFont.CENTER);
        GameView.paintLoadingIcon(GameView.halfWidth, middle + 24, g);
        int y = middle + 38;
        GameFont.tahoma7bWhite.drawString(g, ServerWaits.text, GameView.halfWidth, y, GameFont.CENTER);
        if (GameView.currentScreen is LoginScreen)
        {
            y += 8;
            foreach (string line in tipLines)
            {
                GameFont.tahoma7White.drawStringBorder(g, line, GameView.halfWidth, y += GameFont.tahoma7White.getHeight(), GameFont.CENTER, GameFont.tahoma7Grey);
            }
        }
        GameView.uiPainter.paintSoftKeys(g, null, center, null);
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
