/*
 * Shows a one-line request with its accept button and counts down the seconds left to answer. show
 * fills in the text, button and starting time; after that update, once per pass, places the bar
 * and lowers the countdown, and paint draws what those two have set. At zero the bar takes itself
 * off GameScreen, while accept runs the left command as long as the wait set by waitUntilSeen is
 * over.
 */
namespace Vorlan;

/// <summary>A request of another player at the top right, with a button to accept it and a countdown.</summary>
public class PromptBar : ActionListener
{
    private const int shortText = 45;
    private const int shortTime = 15;
    private const int secondMs = 1000;
    private const int timeToSee = 700;

    public Command leftCommand = null!;
    public string[]? lines;
    public int x;
    public int y;
    public int width = 120;
    public int height;
    public int secondsLeft;
    public long lastSecondAt;
    public long now;

    /// <summary>Before this time an answer was meant for the request whose place this one has taken.</summary>
    private long seenAt;

    private string secondsText = "";
    private string acceptText = "";

    /// <summary>
    /// The right command only gets the same images and size as the left one. It is not kept, so the
    /// bar itself can only accept.
    /// </summary>
    public void show(string text, Command left, Command right)
    {
        lines = [text];
        height = 29;
        leftCommand = left;
        left.image = right.image = GameScreen.imgNut;
        left.focusImage = right.focusImage = GameScreen.imgNutFocus;
        left.width = right.width = Graphics.getImageWidth(left.image);
        left.height = right.height = Graphics.getImageHeight(left.image);
        lastSecondAt = SystemUtils.currentTimeMillis();
        // Texts shorter than 45 characters get 15 seconds, longer ones a second for every three
        // characters: 45 gives 15 and 90 gives 30, so the time never drops at the border.
        setSecondsLeft(text.Length < shortText ? shortTime : text.Length / 3);
        ScrollingText.reset();
    }

    /// <summary>
    /// For the next 700 ms accept does nothing, so a press already on its way cannot answer the new
    /// request.
    /// </summary>
    public void waitUntilSeen() => seenAt = SystemUtils.currentTimeMillis() + timeToSee;

    public void accept()
    {
        if (SystemUtils.currentTimeMillis() >= seenAt) leftCommand.performAction();
    }

    /// <summary>
    /// Both texts are built here, when the number changes, so paint can draw them without making
    /// new strings each frame.
    /// </summary>
    private void setSecondsLeft(int seconds)
    {
        secondsLeft = seconds;
        secondsText = seconds.ToString();
        acceptText = (TextField.isQwerty ? TextTable.pressYToAccept : TextTable.pressHashToAccept) + secondsText + ")";
    }

    public void update()
    {
        if (lines == null) return;
        // With the width of 120 the view must be wider than 325 for the place at the top, 55 from
        // the right edge; otherwise the bar goes to the edge and down to 45.
        bool hasRoom = width + 155 < GameView.width - 50;
        x = GameView.width - width - (hasRoom ? 55 : 5);
        y = hasRoom ? 5 : 45;
        leftCommand.x = x - 35;
        leftCommand.y = y;
        now = SystemUtils.currentTimeMillis();
        if (now - lastSecondAt >= secondMs)
        {
            // The mark moves to now, not on by one second, so a gap of 2.5 seconds costs a single
            // count.
            lastSecondAt = now;
            setSecondsLeft(secondsLeft - 1);
        }
        if (secondsLeft <= 0) GameScreen.getInstance().promptBar = null;
    }

    public void paint(Graphics g)
    {
        // Without touch the frame grows by 10 for the line that names the key; with touch the
        // button and the bare seconds are drawn instead.
        int keyLine = GameView.isTouch ? 0 : 10;
        PopUp.paintPopupFrame(g, x, y, width, height + keyLine, 0xFFFFFF, false);
        if (lines == null) return;
        ScrollingText.paint(g, lines[0], x + 5, y + height / 2 - (GameView.isTouch ? 4 : 6), width - 10, height, GameFont.tahoma7);
        if (!GameView.isTouch)
        {
            GameFont.tahoma7bBlue.drawString(g, acceptText, x + width / 2, y + height - 6, GameFont.CENTER);
            return;
        }
        leftCommand.paint(g);
        GameFont.tahoma7Yellow.drawStringBorder(g, secondsText, leftCommand.x + leftCommand.width / 2,
            leftCommand.y + leftCommand.height + 5, GameFont.CENTER, GameFont.tahoma7Grey);
    }

    public void perform(int action, object? param)
    {
    }
}
