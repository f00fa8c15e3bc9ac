/*
 * Lists the bosses held by BossTracker and, once a name is selected, the appearances recorded for
 * it. The path runs from openBossNames through selectBossName, which stores the row as chosenBoss,
 * to openBossHistory. Both open methods set type before initType and then refresh the row count,
 * and the paint methods read the tracker's data afresh, drawing only the visible rows.
 */
namespace Vorlan;

// What the add-on knows about bosses: their names, and where each has been seen.
public partial class GamePanel
{
    private const int bossRowHeight = 48;

    /// <summary>The boss whose appearances are shown, counted in the order of the names.</summary>
    public int chosenBoss;

    private static OrderedDictionary<string, ObjectList<BossInfo>> bosses => BossTracker.instance.bosses;

    /// <summary>
    /// The cast to uint turns a negative index into a huge one, so a single comparison rejects both
    /// -1 and an index past the end. The result is then null, which refreshBossRows counts as zero
    /// rows.
    /// </summary>
    private ObjectList<BossInfo>? chosenBossRows => (uint)chosenBoss < (uint)bosses.Count ? bosses.GetAt(chosenBoss).Value : null;

    public void openBossNames()
    {
        type = bossNamesType;
        initType(0);
        refreshBossNames();
    }

    public void refreshBossNames() => setUpBossList(bosses.Count, normalRowHeight);

    /// <summary>Names and places of bosses share their scroll position.</summary>
    private void setUpBossList(int rows, int rowHeight)
    {
        tabScrollY[currentTab] = scrollY;
        setUpList(rows, rowHeight);
    }

    public void paintBossNames(Graphics g)
    {
        clipToList(g);
        (int first, int end) = visibleRows(bosses.Count);
        for (int i = first; i < end; i++) paintCaptionRow(g, i, bosses.GetAt(i).Key);
        paintScrollArrows(g);
    }

    public void selectBossName()
    {
        if (selected < 0 || selected >= bosses.Count) return;
        chosenBoss = selected;
        openBossHistory();
    }

    public void openBossHistory()
    {
        type = bossRowsType;
        initType(0);
        refreshBossRows();
    }

    public void refreshBossRows() => setUpBossList(chosenBossRows?.size() ?? 0, bossRowHeight);

    public void paintBossRows(Graphics g)
    {
        clipToList(g);
        if (chosenBossRows is { } boss)
        {
            (int first, int end) = visibleRows(boss.size());
            for (int i = first; i < end; i++) paintBossRow(g, i, boss.items[i]);
        }
        paintScrollArrows(g);
    }

    private void paintBossRow(Graphics g, int row, BossInfo boss)
    {
        fillRow(g, row, listW - 1);
        int first = 4 * row;
        // Two of the lines also tell how long ago something was.
        long now = GameView.timeNow / 1000;
        if (rowLine(first).isOld(boss.name, now)) rowLine(first).text = "Xuất hiện: " + boss.getAppearTimeText();
        if (rowLine(first + 1).isOld(boss.mapName, 0)) rowLine(first + 1).text = "Map: " + boss.getMapText();
        if (rowLine(first + 2).isOld(boss.killer, 0)) rowLine(first + 2).text = "Người tiêu diệt: " + boss.getKillerText();
        if (rowLine(first + 3).isOld(boss.name, now)) rowLine(first + 3).text = "Thời gian chết: " + boss.getDeathTimeText();
        for (int i = 0; i < 4; i++)
        {
            GameFont.tahoma7.drawStringFit(g, rowLine(first + i).text, listX + 5, rowTop(row) + 1 + 11 * i, GameFont.LEFT, listW - 8);
        }
    }
}
