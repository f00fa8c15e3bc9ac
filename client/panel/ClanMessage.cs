namespace Vorlan;

public class ClanMessage : ActionListener
{
    public static ObjectList<ClanMessage> messages = new();
    public int id;
    public int type;
    public int playerId;
    public string senderName = "";
    public bool hasBadge;
    public sbyte role;
    public long time;
    public int elapsedSeconds;
    public string[] chatLines = [];
    public sbyte color;
    public int beansReceived;
    public int beansRequested;
    public string[]? options;
    public static void add(ClanMessage message, int position, bool toFront) => throw new NotImplementedException();
    public void update() => throw new NotImplementedException();
    public void paint(Graphics g, int x, int y) => throw new NotImplementedException();
    public void perform(int action, object? param) => throw new NotImplementedException();
}
