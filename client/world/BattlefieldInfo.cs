namespace Vorlan;

/// <summary>The score of a battle between two sides.</summary>
public class BattlefieldInfo
{
    /// <summary>The kind of event; kind 0 shows lives, the others scores.</summary>
    public int eventType;

    /// <summary>Score that fills a bar; at least 1.</summary>
    public int maxScore;

    public int leftScore;
    public int rightScore;

    /// <summary>4 draws the second bar picture, everything else the first.</summary>
    public int leftStyle = 4;

    public int rightStyle = 6;

    /// <summary>Life marks of each side.</summary>
    public int lifeCount = 1;

    /// <summary>Life marks that are lit.</summary>
    public int leftCount;

    public int rightCount;
    public string leftName;
    public string rightName;

    /// <summary>The bar is shown on this map only.</summary>
    public short mapId;

    public short countdownSeconds;

    /// <summary>Milliseconds; the countdown runs from here.</summary>
    public long countdownStart;

    public BattlefieldInfo(int eventType, int mapId, string leftName, string rightName, int maxScore, int countdownSeconds)
    {
        this.mapId = (short)mapId;
        this.leftName = leftName;
        this.rightName = rightName;
        this.maxScore = Math.Max(maxScore, 1);
        setCountdown(eventType, countdownSeconds);
    }

    public void setScores(int eventType, int leftScore, int rightScore)
    {
        this.eventType = eventType;
        this.leftScore = leftScore;
        this.rightScore = rightScore;
    }

    public void setSideCounts(int eventType, int leftCount, int rightCount)
    {
        this.eventType = eventType;
        this.leftCount = leftCount;
        this.rightCount = rightCount;
    }

    public void setCountdown(int eventType, int seconds)
    {
        this.eventType = eventType;
        countdownSeconds = (short)seconds;
        countdownStart = GameView.timeNow;
    }
}
