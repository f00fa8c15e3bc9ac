namespace Vorlan;

public class TimedNotice
{
    public string text;
    public GameFont font;
    public int lifetime = 20;
    public Char? sender;
    public bool senderFlag;
    public bool online;
    public int countdown;
    public int countdownTotal;
    public long startTime;
    public DateTime createdAt;
    public TimedNotice(string text) => throw new NotImplementedException();
    public TimedNotice(string text, GameFont font, int lifetime) => throw new NotImplementedException();
}
