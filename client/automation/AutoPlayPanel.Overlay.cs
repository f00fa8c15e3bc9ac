namespace Vorlan;

public partial class AutoPlayPanel
{
    public bool showBossNotices;
    public ObjectList<BossSighting> bossSightings = new();
    public bool showPlayerList;
    public ObjectList<Char> playerList = new();
    public int listWidth = 142;
    public int rowHeight = 10;
    public void paint(Graphics g) => throw new NotImplementedException();
    public void paintBossSightings(Graphics g) => throw new NotImplementedException();
    public void paintPlayerList(Graphics g) => throw new NotImplementedException();
    public void paintCharDetails(Graphics g, Char character) => throw new NotImplementedException();
    public bool handleChatCommand(string text) => throw new NotImplementedException();
}
