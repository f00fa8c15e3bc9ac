namespace Vorlan;

/// <summary>A request of another player at the top right, with a button to accept it and a countdown.</summary>
public class PromptBar : ActionListener
{
    private const int shortText = 45;
    private const int shortTime = 15;
    private const int secondMs = 1000;
    private const int smallestWidth = 120;
    private const int margin = 6;
    private const int lineHeight = 12;
    /// <summary>What the game panel, the button and the chat key need beside it.</summary>
    private const int roomForOthers = 270;

    public Command leftCommand = null!;
    public Command rightCommand = null!;
    public string[]? lines;
    public int x;
    public int y;
    public int width = smallestWidth;
    public int height;
    public int secondsLeft;
    public long lastSecondAt;
    public long now;

    private string secondsText = "";
    private string acceptText = "";

    public void show(string text, Command left, Command right)
    {
        int room = Math.Max(smallestWidth, GameView.width - roomForOthers);
        string[] broken = GameFont.tahoma7.splitToLines(text, room - 2 * margin);
        lines = broken.Length == 2 ? broken : [text];
        height = 29;
        width = Math.Clamp(lines.Max(GameFont.tahoma7.getWidth) + 2 * margin, smallestWidth, room);
        leftCommand = left;
        rightCommand = right;
        left.image = right.image = GameScreen.imgNut;
        left.focusImage = right.focusImage = GameScreen.imgNutFocus;
        left.width = right.width = Graphics.getImageWidth(left.image);
        left.height = right.height = Graphics.getImageHeight(left.image);
        lastSecondAt = SystemUtils.currentTimeMillis();
        setSecondsLeft(text.Length < shortText ? shortTime : text.Length / 3);
        ScrollingText.reset();
    }

    private void setSecondsLeft(int seconds)
    {
        secondsLeft = seconds;
        secondsText = seconds.ToString();
        acceptText = (TextField.isQwerty ? TextTable.pressYToAccept : TextTable.pressHashToAccept) + secondsText + ")";
    }

    public void update()
    {
        if (lines == null) return;
        bool hasRoom = width + 155 < GameView.width - 50;
        x = GameView.width - width - (hasRoom ? 55 : 5);
        y = hasRoom ? 5 : 45;
        leftCommand.x = x - 35;
        leftCommand.y = y;
        now = SystemUtils.currentTimeMillis();
        if (now - lastSecondAt >= secondMs)
        {
            lastSecondAt = now;
            setSecondsLeft(secondsLeft - 1);
        }
        if (secondsLeft <= 0) GameScreen.getInstance().promptBar = null;
    }

    /// <summary>The bar lies over the panel and its menus. Whoever says yes there wants to see what comes, so they make room.</summary>
    public void answerOver(object? top)
    {
        bool isKeyPressed = top is not ChatInputBox && TextField.isQwerty && GameView.lastKeyChar == 'y';
        if (!isKeyPressed && !leftCommand.isPointerPressInside()) return;
        GameView.menu.shown = false;
        GameView.panel.hide();
        leftCommand.performAction();
    }

    public void paint(Graphics g)
    {
        bool tellsKey = !GameView.isTouch || Main.isPC;
        PopUp.paintPopupFrame(g, x, y, width, tellsKey ? height + 12 : height, 0xFFFFFF, false);
        if (lines != null) paintText(g, tellsKey ? 6 : 4);
        if (tellsKey) GameFont.tahoma7bBlue.drawString(g, acceptText, x + width / 2, y + height - 4, GameFont.CENTER);
        if (!GameView.isTouch) return;
        leftCommand.paint(g);
        if (tellsKey) return;
        GameFont.tahoma7Yellow.drawStringBorder(g, secondsText, leftCommand.x + leftCommand.width / 2,
            leftCommand.y + leftCommand.height + 5, GameFont.CENTER, GameFont.tahoma7Grey);
    }

    /// <summary>Two lines have room; a longer text runs.</summary>
    private void paintText(Graphics g, int rise)
    {
        int middle = y + height / 2 - rise;
        if (lines!.Length == 1)
        {
            ScrollingText.paint(g, lines[0], x + 5, middle, width - 10, height, GameFont.tahoma7);
            return;
        }
        GameFont.tahoma7.drawString(g, lines[0], x + width / 2, middle - lineHeight / 2, GameFont.CENTER);
        GameFont.tahoma7.drawString(g, lines[1], x + width / 2, middle + lineHeight / 2, GameFont.CENTER);
    }

    public void perform(int action, object? param)
    {
    }
}
