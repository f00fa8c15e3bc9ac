namespace Vorlan;

/// <summary>A message with up to three answers, or a wait box that closes itself.</summary>
public class MessageDialog : DialogBase
{
    private const int normalHeight = 80;
    private const int normalLines = 4;
    private const int bottomGap = 38;
    private const int buttonRow = 50;
    /// <summary>So much of the box lies under the buttons.</summary>
    private const int buttonOverlap = buttonRow - bottomGap;
    private const int waitTime = 5000;
    private const int readTicks = 3 * Program.ticksPerSecond / 5;

    public string[] lines = [];
    public bool showLoadingIcon;
    public int height;
    public int margin;
    public long deadline = -1;
    private int openTicks;

    /// <summary>Nothing is asked: the dialog goes by itself, or with the answer of the server.</summary>
    public bool isWaiting => showLoadingIcon || deadline != -1;

    public int top => GameView.height - height - bottomGap;

    /// <summary>A message too long for the screen gets more width.</summary>
    private const int smallMargin = 10;

    private readonly int usualMargin = GameView.width > 320 ? 80 : GameView.width < 177 ? smallMargin : 35;

    public MessageDialog() => margin = usualMargin;

    /// <summary>Fills the dialog; the caller makes it the current one.</summary>
    public void show(string text, Command? left, Command? center, Command? right)
    {
        // What was pressed for the text before doesn't answer this one.
        GameView.disownInput();
        openTicks = 0;
        this.left = left;
        this.center = center;
        this.right = right;
        showText(text);
        if (GameView.isTouch)
        {
            int middle = (GameView.width - Command.buttonWidth) / 2;
            int step = Command.buttonWidth + 4;
            int side = left != null && center != null || right != null && center != null ? step : step / 2;
            place(left, middle - side);
            place(center, middle);
            place(right, middle + side);
        }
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
        margin = usualMargin;
        wrap(text);
        if (height <= GameView.height - bottomGap) return;
        margin = smallMargin;
        wrap(text);
    }

    private void wrap(string text)
    {
        lines = GameFont.tahoma8b.splitToLines(text, GameView.width - 2 * margin - 20);
        height = lines.Length > normalLines ? lines.Length * GameFont.tahoma8b.getHeight() + 20 + buttonOverlap : normalHeight;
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
        deadline = SystemUtils.currentTimeMillis() + waitTime;
    }

    public override void update()
    {
        takeReturn();
        base.update();
        if (deadline != -1 && SystemUtils.currentTimeMillis() > deadline) GameView.endDialog();
    }

    /// <summary>F2 closes a mere message, as it closes panels. Return says yes, but only to what could be read: who presses it in a fight doesn't mean the question that has just come.</summary>
    private void takeReturn()
    {
        openTicks++;
        if (openTicks <= readTicks && !isWaiting) GameView.keyPressed[GameKey.fire] = false;
        else if (center == null && GameKey.take(GameKey.fire)) GameView.keyPressed[GameKey.LEFT_SOFT] = true;
        else if (left == null && right == null && GameKey.take(GameKey.RIGHT_SOFT)) GameView.keyPressed[GameKey.fire] = true;
    }

    public override void paint(Graphics g)
    {
        g.setClip(0, 0, GameView.width, GameView.height);
        GameView.uiPainter.paintDialogBox(margin, top, GameView.width - 2 * margin, height, g);
        int lineHeight = GameFont.tahoma8b.getHeight();
        int lineY = top + (height - buttonOverlap - lineHeight * lines.Length) / 2;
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
            if (lineY > -lineHeight) GameFont.tahoma7bBrown.drawString(g, line, GameView.width / 2, lineY, GameFont.CENTER);
            lineY += lineHeight;
        }
        base.paint(g);
    }
}
