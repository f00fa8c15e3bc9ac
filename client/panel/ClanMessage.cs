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
    public static void add(ClanMessage message, int position, bool toFront) => GamePanel.notYet();
    public void update() => GamePanel.notYet();
    public void paint(Graphics g, int x, int y) => GamePanel.notYet();
    public void perform(int action, object? param) => GamePanel.notYet();
}
