namespace Vorlan;

/// <summary>The small box at the top of the screen: a short notice, or "please wait" with the loading icon.</summary>
public static class InfoDialog
{
    private const int boxWidth = 150;
    private const int boxHeight = 55;
    private const int textRoom = boxWidth - 8;
    public const int waitTicks = 1000;
    /// <summary>A longer wait shows only when this much of it is left.</summary>
    private const int longestShownWait = 4990;

    public static bool shown;
    public static string text = "";
    public static string? secondText;
    public static int timeLeft;
    public static bool waiting;

    public static void show(string? text, string? secondText, int time)
    {
        if (text == null) return;
        shown = true;
        InfoDialog.text = text;
        InfoDialog.secondText = secondText;
        timeLeft = time;
    }

    /// <summary>Stays until an answer comes, or none for too long.</summary>
    public static void showWait()
    {
        show(TextTable.pleaseWait, null, waitTicks);
        waiting = true;
    }

    public static void hide()
    {
        text = "";
        secondText = null;
        waiting = false;
        timeLeft = 0;
        shown = false;
    }

    public static void update()
    {
        if (timeLeft < 1) return;
        timeLeft--;
        if (timeLeft == 0) hide();
    }

    public static void paint(Graphics g)
    {
        if (!shown || waiting && timeLeft > longestShownWait) return;
        GameView.uiPainter.paintDialogBox(GameView.halfWidth - boxWidth / 2, 10, boxWidth, boxHeight, g);
        GameFont font = GameFont.tahoma8b;
        if (waiting)
        {
            GameView.paintLoadingIcon(GameView.halfWidth - font.getWidth(text) / 2 - 10, 38, g);
            font.drawStringFit(g, text, GameView.halfWidth + 5, 31, GameFont.CENTER, textRoom - 20);
        }
        else if (secondText != null)
        {
            font.drawStringFit(g, text, GameView.halfWidth, 23, GameFont.CENTER, textRoom);
            GameFont.tahoma7Green2.drawStringFit(g, secondText, GameView.halfWidth, 40, GameFont.CENTER, textRoom);
        }
        else
        {
            font.drawStringFit(g, text, GameView.halfWidth, 31, GameFont.CENTER, textRoom);
        }
    }
}
