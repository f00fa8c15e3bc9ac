namespace Vorlan;

public class BossTracker
{
    public static readonly BossTracker instance = new();
    public OrderedDictionary<string, ObjectList<BossInfo>> bosses = new();
    public void onServerNotice(string text) => throw new NotImplementedException();
    public void onBossAppeared(string text) => throw new NotImplementedException();
    public void onBossKilled(string text) => throw new NotImplementedException();
    public int findMapIndex(string mapName) => throw new NotImplementedException();
}

public class BossInfo
{
    public string name = "";
    public string mapName = "";
    public int mapIndex;
    public DateTime? appearTime;
    public DateTime? deathTime;
    public string killer = "";
    public string getMapText() => throw new NotImplementedException();
    public string getKillerText() => throw new NotImplementedException();
    public string getAppearTimeText() => throw new NotImplementedException();
    public string getDeathTimeText() => throw new NotImplementedException();
}

public class BossSighting
{
    public string bossName;
    public string mapName;
    public int mapIndex;
    public DateTime time;
    public BossSighting(string notice) => throw new NotImplementedException();
    public static int findMapIndex(string mapName) => throw new NotImplementedException();
    public void paint(Graphics g, int x, int y, int align) => throw new NotImplementedException();
}
