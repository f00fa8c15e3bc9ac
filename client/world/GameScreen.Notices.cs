namespace Vorlan;

/// <summary>What the server tells: the strip along the bottom edge, and the lines at the left one.</summary>
public partial class GameScreen
{
    private const int noticeLineWidth = 500;
    private const int maxBossSightings = 5;

    // The strip along the bottom edge.

    /// <summary>Notices of the server, the running one first.</summary>
    public static readonly ObjectList<string> noticeQueue = new();
    public bool noticeRunning;
    public int noticeX;
    public int noticeWidth;
    /// <summary>A notice that began with "!" runs: the world is dimmed and fireworks go off.</summary>
    public bool importantNotice;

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
        if (text.StartsWith('!'))
        {
            text = text[1..];
            importantNotice = true;
        }
        BossTracker.instance.onServerNotice(text);
        if (text.StartsWith("BOSS", StringComparison.Ordinal) && BossSighting.fromNotice(text) is { } sighting)
        {
            ObjectList<BossSighting> sightings = AutoPlayPanel.instance.bossSightings;
            sightings.addElement(sighting);
            if (sightings.size() > maxBossSightings) sightings.removeElementAt(0);
        }
        noticeQueue.addElement(text);
    }

    public void updateNotice()
    {
        if (!noticeRunning) return;
        noticeX -= 2;
        if (noticeX >= -noticeWidth) return;
        noticeX = GameView.width;
        noticeQueue.removeElementAt(0);
        if (noticeQueue.size() > 0) noticeWidth = GameFont.tahoma7bYellow.getWidth(noticeQueue.firstElement());
        else clearNotices();
    }

    private void clearNotices()
    {
        noticeQueue.removeAllElements();
        noticeRunning = false;
        importantNotice = false;
    }

    /// <summary>Sets the lines at the left edge; an empty text removes them.</summary>
    public void setNoticeText(string text)
    {
        noticeText = text;
        noticeLines = GameFont.tahoma7.splitToLines(text, noticeLineWidth);
    }
}
