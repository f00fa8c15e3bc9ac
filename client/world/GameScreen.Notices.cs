namespace Vorlan;

/// <summary>What the server tells: the strip along the bottom edge, and the lines at the left one.</summary>
public partial class GameScreen
{
    private const int noticeLineWidth = 500;
    private const int maxBossSightings = 5;
    private const int maxWaitingNotices = 5;

    // The strip along the bottom edge.

    /// <summary>Notices of the server, the running one first. The important ones began with "!".</summary>
    public static ObjectList<(string text, bool isImportant)> noticeQueue => LoginState.now.noticeQueue;
    public bool noticeRunning;
    public int noticeX;
    public int noticeWidth;
    /// <summary>An important notice runs or waits: the world is dimmed and fireworks go off.</summary>
    public bool importantNotice => noticeQueue.items.Exists(static notice => notice.isImportant);

    public string noticeText = "";
    public string[] noticeLines = [];

    /// <summary>Queues a notice for the strip; "!" in front makes it an important one.</summary>
    public void addServerNotice(string text)
    {
        if (!noticeRunning)
        {
            noticeWidth = GameFont.tahoma7bYellow.getWidth(text);
            noticeRunning = true;
            noticeX = GameView.width;
        }
        bool isImportant = text.StartsWith('!');
        if (isImportant) text = text[1..];
        BossTracker.instance.onServerNotice(text);
        if (text.StartsWith("BOSS", StringComparison.Ordinal) && BossSighting.fromNotice(text) is { } sighting)
        {
            ObjectList<BossSighting> sightings = AutoPlayPanel.instance.bossSightings;
            sightings.addElement(sighting);
            if (sightings.size() > maxBossSightings) sightings.removeElementAt(0);
        }
        noticeQueue.addElement((text, isImportant));
        if (noticeQueue.size() > 1 + maxWaitingNotices) noticeQueue.removeElementAt(1);
    }

    public void updateNotice()
    {
        if (!noticeRunning) return;
        noticeX -= 2;
        if (noticeX >= -noticeWidth) return;
        noticeX = GameView.width;
        noticeQueue.removeElementAt(0);
        if (noticeQueue.size() > 0) noticeWidth = GameFont.tahoma7bYellow.getWidth(noticeQueue.firstElement().text);
        else clearNotices();
    }

    private void clearNotices()
    {
        noticeQueue.removeAllElements();
        noticeRunning = false;
    }

    /// <summary>Sets the lines at the left edge; an empty text removes them.</summary>
    public void setNoticeText(string text)
    {
        noticeText = text;
        noticeLines = GameFont.tahoma7.splitToLines(text, noticeLineWidth);
    }
}
