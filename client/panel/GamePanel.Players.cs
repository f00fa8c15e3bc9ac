namespace Vorlan;

public partial class GamePanel
{
    public ObjectList<Command> viewCommands = new();
    public void openPlayerCommands(Char target) => notYetOpened();
    public void layoutPlayerCommands() => notYet();
    public void paintPlayerCommands(Graphics g) => notYet();
    public void selectPlayerCommand() => notYet();
    public ObjectList<TimedNotice> friendList = new();
    public ObjectList<TimedNotice> enemyList = new();
    public ObjectList<PlayerListEntry> rankingList = new();
    public ObjectList<Item> flagList = new();
    public string rankingKey = "";
    public bool rankingPickMode;
    public int menuRow;
    public void openFriendList() => notYetOpened();
    public void openEnemyList() => notYetOpened();
    public void openRankingList(int pickMode) => notYetOpened();
    public void openFlagList() => notYetOpened();
    public void initFriendRows() => notYet();
    public void initEnemyRows() => notYet();
    public void initRankingRows() => notYet();
    public void initFlagRows() => notYet();
    public void paintFriendList(Graphics g) => notYet();
    public void paintEnemyList(Graphics g) => notYet();
    public void paintRankingList(Graphics g) => notYet();
    public void paintFlagList(Graphics g) => notYet();
    public void selectFriend() => notYet();
    public void selectEnemy() => notYet();
    public void selectRanking() => notYet();
    public void selectFlag() => notYet();
    public void showRankingDetail(PlayerListEntry entry) => notYet();
}
