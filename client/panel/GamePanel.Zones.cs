/*
 * Lists places to go and hands on the chosen one. Both lists are opened by type through openList,
 * and their set-up functions scroll to the top and set the row count. Zone data is read from
 * GameScreen, while the destinations lie in two arrays of the panel. Both types share
 * selectZoneOrDestination, which notes the row and closes the panel; acting on it is left until
 * the panel has closed.
 */
namespace Vorlan;

// Places to go: the zones of the map, and the destinations of a transport capsule.
public partial class GamePanel
{
    /// <summary>
    /// A row with this id keeps its coloured cells but gets neither a number nor a player count.
    /// </summary>
    private const int noZone = -1;
    private const int busyState = 1;

    /// <summary>How full a zone is: free, busy, full.</summary>
    public static readonly int[] zoneColors = [0x00AA00, 0xE0F812, 0xD80000];

    /// <summary>
    /// Parallel to transportMapInfos: the row count comes from the names, and the same index reads
    /// both, so the infos must be at least as long.
    /// </summary>
    public string[] transportMapNames = [];
    public string[] transportMapInfos = [];

    public void openZoneList() => openList(zoneType);

    public void refreshZoneList()
    {
        // Done before the row count is set, so the refreshed list starts at its top.
        tabScrollY[currentTab] = 0;
        setUpList(GameScreen.getInstance().zoneIds.Length);
    }

    public void openTransportList() => openList(destinationType);

    public void initTransportRows()
    {
        tabScrollY[currentTab] = 0;
        setUpList(transportMapNames.Length);
    }

    public void paintZoneList(Graphics g)
    {
        clipToList(g);
        var zones = GameScreen.getInstance();
        (int first, int end) = visibleRows(zones.zoneIds.Length);
        for (int i = first; i < end; i++)
        {
            int y = rowTop(i);
            g.setColor(i == selected ? colorSelected : colorRow);
            g.fillRect(listX + 36, y, listW - 36, rowH - 1);
            // Keeps a state outside the three colours from indexing past them: 5 becomes 2, full,
            // and -1 becomes 0, free.
            int state = Math.Clamp(zones.zoneStates[i], 0, zoneColors.Length - 1);
            g.setColor(zoneColors[state]);
            g.fillRect(listX, y, iconWidth, rowH - 1);
            if (zones.zoneIds[i] != noZone) paintZone(g, zones, i, y, state);
            if (zones.zoneTopNames1[i] != null) paintTopPlayers(g, zones, i, y);
        }
        paintScrollArrows(g);
    }

    private void paintZone(Graphics g, GameScreen zones, int row, int y, int state)
    {
        // A zone row owns four kept texts, so row 3 uses 12 for the number, 13 for the players,
        // and 14 and 15 for the ranks in paintTopPlayers. Another text per row means changing the
        // factor 4 everywhere.
        NumberLine number = rowLine(4 * row), players = rowLine(4 * row + 1);
        if (number.isOld(TextTable.zone, zones.zoneIds[row])) number.text = zones.zoneIds[row].ToString();
        if (players.isOld(TextTable.zone, zones.zonePlayers[row], zones.zoneMaxPlayers[row]))
        {
            players.text = zones.zonePlayers[row] + "/" + zones.zoneMaxPlayers[row];
        }
        (state == busyState ? GameFont.tahoma7Grey : GameFont.tahoma7Yellow).drawString(g, number.text, listX + iconWidth / 2, y + 6, GameFont.CENTER);
        GameFont.tahoma7Green2.drawString(g, players.text, listX + textX, y + 6, GameFont.LEFT);
    }

    /// <summary>The two strongest players of a zone.</summary>
    private void paintTopPlayers(Graphics g, GameScreen zones, int row, int y)
    {
        // Measures the player count that paintZone has put into this line, so paintZone has to
        // come first for the row.
        int room = listW - textX - GameFont.tahoma7Green2.getWidth(rowLine(4 * row + 1).text) - 8;
        paintTopPlayer(g, rowLine(4 * row + 2), zones.zoneTopNames1[row], zones.zoneTopRanks1[row], y + 1, room);
        paintTopPlayer(g, rowLine(4 * row + 3), zones.zoneTopNames2[row], zones.zoneTopRanks2[row], y + 11, room);
    }

    private void paintTopPlayer(Graphics g, NumberLine rankLine, string? name, int rank, int y, int room)
    {
        // The name may be null; an empty string then stands in for it as the key and as the text
        // drawn.
        if (rankLine.isOld(name ?? "", rank)) rankLine.text = "(Top " + rank + ")";
        int rankWidth = GameFont.tahoma7Grey.getWidth(rankLine.text);
        GameFont.tahoma7Grey.drawString(g, rankLine.text, listX + listW - 2, y, GameFont.RIGHT);
        // The name ends where the rank begins and gets what the rank leaves: with room 90 and a
        // rank 30 wide, 60 remain.
        GameFont.tahoma7Grey.drawStringFit(g, name ?? "", listX + listW - 2 - rankWidth, y, GameFont.RIGHT, room - rankWidth);
    }

    public void paintTransportList(Graphics g)
    {
        clipToList(g);
        (int first, int end) = visibleRows(transportMapNames.Length);
        for (int i = first; i < end; i++)
        {
            int y = rowTop(i);
            fillRow(g, i, listW);
            GameFont.tahoma7bBlue.drawStringFit(g, transportMapNames[i], 5, y + 1, GameFont.LEFT, listW - 6);
            GameFont.tahoma7Grey.drawStringFit(g, transportMapInfos[i], 5, y + 11, GameFont.LEFT, listW - 6);
        }
        paintScrollArrows(g);
    }

    /// <summary>The choice is sent once the panel has slid out.</summary>
    public void selectZoneOrDestination()
    {
        // Without a selected row, or while closeLockTicks is still running, the call is ignored.
        if (selected == -1 || closeLockTicks > 0) return;
        // The row and the flag are set before closePanel, so they are in place when the closing
        // applies the choice.
        chosenRow = selected;
        applyOnClose = true;
        GameView.panel.closePanel();
    }
}
