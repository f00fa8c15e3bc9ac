namespace Vorlan;

/// <summary>
/// A countdown in the corner of the game screen: an icon of the own character with the time left under it, a line of
/// the server, or a bar.
/// </summary>
public class ItemTimer
{
    private const int barIcon = 14;
    private const int unlimited = -1;
    private const int barWidth = 80;
    private const int barHeight = 2;
    private const int barBottom = 80;
    private const int timeBelowIcon = 15;

    /// <summary>Small image, and the key by which timers are found.</summary>
    public short iconId;

    /// <summary>Counts from 60 down to 1.</summary>
    public int secondsPart;

    /// <summary>Below 0 when the time is over.</summary>
    public int minutesPart;

    /// <summary>Milliseconds; the last second that was counted.</summary>
    public long lastStepTime;

    public bool isTextTimer;

    /// <summary>Shows no time and stays until its list is emptied.</summary>
    public bool isUnlimited;

    public string text = "";
    public bool isBar;
    public int totalSeconds;
    public int remainingSeconds;

    /// <summary>What is left of <see cref="totalSeconds"/>.</summary>
    public int percent = 100;

    // The texts are made again only when the time in them has changed.
    private string timeText = "";
    private string lineText = "";
    private (int minutes, int seconds)? shownTime;

    public ItemTimer()
    {
    }

    public ItemTimer(int iconId, int seconds)
    {
        this.iconId = (short)iconId;
        isBar = iconId == barIcon;
        totalSeconds = seconds;
        setTime(seconds);
    }

    /// <summary>Makes it a line of text; -1 seconds show no time and never end.</summary>
    public void setInfo(int iconId, string text, int seconds)
    {
        this.iconId = (short)iconId;
        this.text = text;
        isTextTimer = true;
        isUnlimited = seconds == unlimited;
        isBar = iconId == barIcon;
        totalSeconds = seconds;
        setTime(seconds);
    }

    /// <summary>Starts the time again; the bar still measures against the first duration.</summary>
    public void setTime(int seconds)
    {
        remainingSeconds = seconds;
        secondsPart = seconds % 60;
        minutesPart = seconds / 60;
        lastStepTime = SystemUtils.currentTimeMillis();
        shownTime = null;
    }

    public void update()
    {
        for (long seconds = SystemUtils.takeSeconds(ref lastStepTime); seconds > 0 && minutesPart >= 0; seconds--) stepSecond();
        if (minutesPart >= 0) return;
        if (!isTextTimer) Char.itemTimers.removeElement(this);
        else if (!isUnlimited) GameScreen.timers.removeElement(this);
    }

    private void stepSecond()
    {
        remainingSeconds--;
        secondsPart--;
        if (secondsPart < 1)
        {
            secondsPart = 60;
            minutesPart--;
        }
        if (totalSeconds > 0) percent = (int)(remainingSeconds * 100L / totalSeconds);
    }

    /// <summary>Draws the icon and the time under it.</summary>
    public void paint(Graphics g, int x, int y)
    {
        SmallImageCache.drawSmallImage(g, iconId, x, y, Graphics.TRANSFORM_NONE, StaticTables.CENTER);
        refreshTexts();
        GameFont.tahoma7White.drawStringBorder(g, timeText, x, y + timeBelowIcon, GameFont.CENTER, GameFont.tahoma7Grey);
    }

    /// <summary>Draws the line with its time, or the bar at the bottom of the screen.</summary>
    public void paintWithText(Graphics g, int x, int y)
    {
        if (isBar)
        {
            paintBar(g);
            return;
        }
        refreshTexts();
        GameFont.tahoma7White.drawStringBorder(g, lineText, x, y, GameFont.LEFT, GameFont.tahoma7Grey);
    }

    private void paintBar(Graphics g)
    {
        if (Char.myCharInstance == null) return;
        int x = GameView.width / 2 - barWidth / 2;
        int y = GameView.height - barBottom;
        g.setColor(0x808080);
        g.fillRect(x, y, barWidth, barHeight);
        if (percent <= 0) return;
        g.setColor(0xFFFFFF);
        g.fillRect(x, y, percent * barWidth / 100, barHeight);
    }

    private void refreshTexts()
    {
        if (shownTime == (minutesPart, secondsPart)) return;
        shownTime = (minutesPart, secondsPart);
        timeText = isUnlimited || minutesPart < 0 ? ""
            : minutesPart == 0 ? secondsPart + "s"
            : minutesPart + "'";
        lineText = text + " " + timeText;
    }

    public static bool existsInCharList(int iconId) => findInCharList(iconId) != null;

    public static ItemTimer? findInCharList(int iconId) => find(Char.itemTimers, iconId);

    public static bool existsInScreenList(int iconId) => findInScreenList(iconId) != null;

    public static ItemTimer? findInScreenList(int iconId) => find(GameScreen.timers, iconId);

    private static ItemTimer? find(ObjectList<ItemTimer> timers, int iconId)
    {
        for (int i = 0; i < timers.size(); i++)
        {
            ItemTimer timer = timers.elementAt(i)!;
            if (timer.iconId == iconId) return timer;
        }
        return null;
    }
}
