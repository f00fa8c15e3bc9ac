namespace Vorlan;

public partial class GamePanel
{
    public ObjectList<Command> viewCommands = new();
    public void openPlayerCommands(Char target) => throw new NotImplementedException();
    public void layoutPlayerCommands() => throw new NotImplementedException();
    public void paintPlayerCommands(Graphics g) => throw new NotImplementedException();
    public void selectPlayerCommand() => throw new NotImplementedException();
    public ObjectList<TimedNotice> friendList = new();
    public ObjectList<TimedNotice> enemyList = new();
    public ObjectList<PlayerListEntry> rankingList = new();
    public ObjectList<Item> flagList = new();
    public string rankingKey = "";
    public bool rankingPickMode;
    public int menuRow;
    public void openFriendList() => throw new NotImplementedException();
    public void openEnemyList() => throw new NotImplementedException();
    public void openRankingList(int pickMode) => throw new NotImplementedException();
    public void openFlagList() => throw new NotImplementedException();
    public void initFriendRows() => throw new NotImplementedException();
    public void initEnemyRows() => throw new NotImplementedException();
    public void initRankingRows() => throw new NotImplementedException();
    public void initFlagRows() => throw new NotImplementedException();
    public void paintFriendList(Graphics g) => throw new NotImplementedException();
    public void paintEnemyList(Graphics g) => throw new NotImplementedException();
    public void paintRankingList(Graphics g) => throw new NotImplementedException();
    public void paintFlagList(Graphics g) => throw new NotImplementedException();
    public void selectFriend() => throw new NotImplementedException();
    public void selectEnemy() => throw new NotImplementedException();
    public void selectRanking() => throw new NotImplementedException();
    public void selectFlag() => throw new NotImplementedException();
    public void showRankingDetail(PlayerListEntry entry) => throw new NotImplementedException();
}
