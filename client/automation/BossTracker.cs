namespace Vorlan;

/// <summary>Remembers from the server's notices where bosses appeared and who killed them.</summary>
public class BossTracker
{
    public static readonly BossTracker instance = new();

    /// <summary>Appearances by boss name, the newest first; names stay in the order of their first notice.</summary>
    public OrderedDictionary<string, ObjectList<BossInfo>> bosses = new();

    public void onServerNotice(string text)
    {
        if (text.Contains("tiêu diệt", StringComparison.Ordinal)) onBossKilled(text);
        else if (text.StartsWith("BOSS", StringComparison.Ordinal)) onBossAppeared(text);
        if (GameView.panel is not { isShow: true } panel) return;
        if (panel.type == GamePanel.bossNamesType) panel.refreshBossNames();
        else if (panel.type == GamePanel.bossRowsType) panel.refreshBossRows();
    }

    public void onBossAppeared(string text)
    {
        if (parseAppearance(text) is not var (name, mapName)) return;
        rowsOf(name).insertElementAt(
            new BossInfo { name = name, mapName = mapName, mapIndex = findMapIndex(mapName), appearTime = SystemUtils.localTime },
            0);
    }

    public void onBossKilled(string text)
    {
        string[] parts = text
            .Replace(" vừa tiêu diệt ", "|", StringComparison.Ordinal)
            .Replace(" mọi người đều ngưỡng mộ", "", StringComparison.Ordinal)
            .Split('|');
        if (parts.Length < 2) return;
        string name = parts[1].Trim();
        ObjectList<BossInfo> rows = rowsOf(name);
        if (rows.size() == 0) rows.addElement(new BossInfo());
        BossInfo latest = rows.items[0];
        latest.name = name;
        latest.killer = parts[0].Trim();
        latest.deathTime = SystemUtils.localTime;
    }

    /// <summary>Place of a map in the table of map names, -1 when it isn't there.</summary>
    public static int findMapIndex(string mapName) => Array.IndexOf(MapTiles.mapNames, mapName);

    /// <summary>Boss and map of a notice; null when it names no map.</summary>
    internal static (string name, string mapName)? parseAppearance(string text)
    {
        string[] parts = text
            .Replace("BOSS ", "", StringComparison.Ordinal)
            .Replace(" vừa xuất hiện tại ", "|", StringComparison.Ordinal)
            .Replace(" appear at ", "|", StringComparison.Ordinal)
            .Split('|');
        return parts.Length < 2 ? null : (parts[0].Trim(), parts[1].Trim());
    }

    private ObjectList<BossInfo> rowsOf(string name)
    {
        if (!bosses.TryGetValue(name, out ObjectList<BossInfo>? rows))
        {
            rows = new ObjectList<BossInfo>();
            bosses.Add(name, rows);
        }
        return rows;
    }
}

/// <summary>One appearance of a boss and, later, its end.</summary>
public class BossInfo
{
    private const string unknown = "Chưa có thông tin";

    public string name = "";
    public string mapName = "";
    public int mapIndex = -1;
    public DateTime? appearTime;
    public DateTime? deathTime;
    public string killer = "";

    public string getMapText() => mapName.Length > 0 ? mapName : unknown;

    public string getKillerText() => killer.Length > 0 ? killer : unknown;

    public string getAppearTimeText() => timeText(appearTime);

    public string getDeathTimeText() => timeText(deathTime);

    private static string timeText(DateTime? time) =>
        time is { } then ? $"{then:HH}h:{then:mm} ({ageText(SystemUtils.localTime - then)} trước)" : unknown;

    /// <summary>Seconds in the first minute, then minutes; whole hours are left out.</summary>
    internal static string ageText(TimeSpan age) =>
        age.TotalSeconds < 60 ? (int)age.TotalSeconds + "s" : age.Minutes + "ph";
}

/// <summary>A boss notice in the list on the game screen.</summary>
public class BossSighting
{
    public readonly string bossName;
    public readonly string mapName;
    public readonly int mapIndex;
    public readonly DateTime time = SystemUtils.localTime;

    public BossSighting(string bossName, string mapName)
    {
        this.bossName = bossName;
        this.mapName = mapName;
        mapIndex = BossTracker.findMapIndex(mapName);
    }

    /// <summary>The sighting that a notice reports, or null when it names no map.</summary>
    public static BossSighting? fromNotice(string notice) =>
        BossTracker.parseAppearance(notice) is var (name, map) ? new BossSighting(name, map) : null;

    public void paint(Graphics g, int x, int y, int align)
    {
        GameFont font = GameFont.tahoma7Yellow;
        if (mapIndex == MapTiles.mapId) font = isBossHere() ? GameFont.tahoma7bRed : GameFont.tahoma7Red;
        font.drawStringBorder(g, $"{bossName} - {mapName} - {BossInfo.ageText(SystemUtils.localTime - time)} trước", x, y, align, GameFont.tahoma7Grey);
    }

    private bool isBossHere()
    {
        foreach (Char other in GameScreen.chars.items)
        {
            if (other.name == bossName) return true;
        }
        return false;
    }
}
