/*
 * Shows a wrapped message above the bottom of the screen with up to three commands, or a wait box
 * with a time limit. show with a text sets the commands, wraps the text and clears the wait state,
 * while show without arguments makes the dialog current. showWait does both and sets a deadline,
 * which update checks against the clock to end the dialog.
 */
namespace Vorlan;

/// <summary>A message with up to three answers, or a wait box that closes itself.</summary>
public class MessageDialog : DialogBase
{
    private const int normalHeight = 80;
    private const int normalLines = 4;
    private const int bottomGap = 38;
    private const int buttonRow = 50;
    private const int waitTime = 5000;

    public string[] lines = [];
    public bool showLoadingIcon;
    public int height;
    public int margin;
    public long deadline = -1;

    /// <summary>Nothing is asked: the dialog goes by itself, or with the answer of the server.</summary>
    public bool isWaiting => showLoadingIcon || deadline != -1;

    private int top => GameView.height - height - bottomGap;

    /// <summary>A message too long for the screen gets more width.</summary>
    private const int smallMargin = 10;

    /// <summary>
    /// Read once, when the dialog is built: 80 above a width of 320, 35 from 177 to 320, and 10
    /// below that.
    /// </summary>
    private readonly int usualMargin = GameView.width > 320 ? 80 : GameView.width < 177 ? smallMargin : 35;

    public MessageDialog() => margin = usualMargin;

    /// <summary>Fills the dialog; the caller makes it the current one.</summary>
    public void show(string text, Command? left, Command? center, Command? right)
    {
        // What was pressed for the text before doesn't answer this one.
        GameView.disownInput();
        this.left = left;
        this.center = center;
        this.right = right;
        showText(text);
        if (GameView.isTouch)
        {
            place(left, GameView.width / 2 - 73);
            place(center, GameView.width / 2 - 35);
            place(right, GameView.width / 2 + 5);
        }
        // Both wait marks are cleared last, so a caller that wants the icon or a deadline must set
        // it after this call.
        deadline = -1;
        showLoadingIcon = false;
    }

    private static void place(Command? command, int x)
    {
        if (command == null) return;
        command.x = x;
        command.y = GameView.height - buttonRow;
    }

    public void showText(string text)
    {
        // Each text starts from the usual margin again, else one long message would leave the
        // later ones wide.
        margin = usualMargin;
        wrap(text);
        if (height <= GameView.height - bottomGap) return;
        margin = smallMargin;
        wrap(text);
    }

    private void wrap(string text)
    {
        lines = GameFont.tahoma8b.splitToLines(text, GameView.width - 2 * margin - 20);
        // Up to 4 lines share the fixed height of 80; 6 lines of a font 12 high would need 6 * 12
        // + 20 = 92.
        height = lines.Length > normalLines ? lines.Length * GameFont.tahoma8b.getHeight() + 20 : normalHeight;
    }

    public override void show()
    {
        GameView.currentDialog = this;
        deadline = -1;
    }

    public void showWait()
    {
        show(TextTable.pleaseWait, null, null, null);
        GameView.currentDialog = this;
        // Set after show, which has just put the deadline back to -1.
        deadline = SystemUtils.currentTimeMillis() + waitTime;
    }

    public override void update()
    {
        base.update();
        if (deadline != -1 && SystemUtils.currentTimeMillis() > deadline) GameView.endDialog();
    }

    public override void paint(Graphics g)
    {
        g.setClip(0, 0, GameView.width, GameView.height);
        GameView.uiPainter.paintDialogBox(margin, top, GameView.width - 2 * margin, height, g);
        int lineHeight = GameFont.tahoma8b.getHeight();
        // Centres the block of lines in the box, whatever their number.
        int lineY = top + (height - lineHeight * lines.Length) / 2;
        if (showLoadingIcon)
        {
            GameView.paintLoadingIcon(GameView.width / 2, lineY - 6, g);
            lineY += 6;
        }
        else
        {
            lineY -= 2;
        }
        foreach (string line in lines)
        {
            // Even the wider box can be taller than the screen; lines wholly above the top edge
            // are skipped but still counted in lineY.
            if (lineY > -lineHeight) GameFont.tahoma7bBrown.drawString(g, line, GameView.width / 2, lineY, GameFont.CENTER);
            lineY += lineHeight;
        }
        base.paint(g);
    }
}
