namespace Vorlan;

/// <summary>A line of the info box or of a chat.</summary>
public class TimedNotice
{
    public string text;

    /// <summary>Ticks that the info box keeps the line.</summary>
    public int lifetime = 20;

    /// <summary>Who says the line.</summary>
    public Char? sender;

    /// <summary>Chooses the font of the sender's name.</summary>
    public bool senderFlag;

    /// <summary>Tenths of a second that a countdown line still runs; 0 without a countdown.</summary>
    public int countdown;

    public int countdownTotal;

    /// <summary>Milliseconds; the last step of the countdown.</summary>
    public long startTime;

    public readonly DateTime createdAt = SystemUtils.localTime;

    /// <summary>What was said on a chat channel: the servers may put two marks before it, each with a bar behind it.</summary>
    public string message => field ??= text.Split('|', 3) is [_, _, var said] ? said.Trim() : text;

    public TimedNotice(string text) => this.text = text;
}
