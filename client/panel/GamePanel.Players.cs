/*
 * Draws four lists about players and offers what can be done with the selected row. The command
 * list of a looked-at player performs its command after the panel has closed, while friends,
 * enemies and rankings open a small menu beside a detail view. Friends and enemies share their
 * painting and menu code and differ only in the list, captions and action codes passed in. The
 * ranking can also serve as a question from the server, and then a pick is sent back instead of
 * opening a menu.
 */
namespace Vorlan;

// Lists of players: friends, enemies and rankings, and what can be done together with one of them.
public partial class GamePanel
{
    /// <summary>What can be done with the player who is looked at.</summary>
    public ObjectList<Command> viewCommands = new();
    public ObjectList<KnownPlayer> friendList = new();
    public ObjectList<KnownPlayer> enemyList = new();
    public ObjectList<PlayerListEntry> rankingList = new();
    /// <summary>Title of the ranking, which goes back to the server with a pick.</summary>
    public string rankingKey = "";
    /// <summary>The server waits for the player to pick a row.</summary>
    public bool rankingPickMode;

    // Another player.

    public void openPlayerCommands(Char target)
    {
        type = playerType;
        // The rows are counted from viewCommands as it stands now. If commands are added later,
        // layoutPlayerCommands has to run again.
        initType(0);
        layoutPlayerCommands();
        viewedChar = target;
    }

    public bool isPlayerOpen => isShow && type == playerType;

    public void layoutPlayerCommands() => setUpList(viewCommands.size());

    public void paintPlayerCommands(Graphics g)
    {
        clipToList(g);
        (int first, int end) = visibleRows(viewCommands.size());
        for (int i = first; i < end; i++)
        {
            int y = rowTop(i);
            Command command = viewCommands.items[i];
            string caption = command.caption ?? "";
            // A command with an empty tag fills its row with the caption alone. Otherwise the
            // caption and the tag share the row as two lines, 10 pixels apart.
            if (command.tag == "")
            {
                paintCaptionRow(g, i, caption);
                continue;
            }
            fillRow(g, i, listW - 1);
            paintCaption(g, GameFont.tahoma7bBrown, caption, y + 1);
            paintCaption(g, GameFont.tahoma7bBrown, command.tag, y + 11);
        }
        paintScrollArrows(g);
    }

    /// <summary>The command is performed once the panel has slid out.</summary>
    private void choosePlayerCommand()
    {
        // Nothing happens without a selected row, or while closeLockTicks still runs.
        if (selected == -1 || closeLockTicks > 0) return;
        // The row and the flag are noted before the closing starts, because the command itself is
        // not performed here.
        chosenRow = selected;
        performAfterClose = true;
        closePanel();
    }

    // Friends and enemies.

    public void openFriendList() => openList(friendType);

    public void openEnemyList() => openList(enemyType);

    /// <summary>
    /// Counts the rows anew from the list; needed whenever friends were added or removed, as the
    /// painting relies on the row count.
    /// </summary>
    public void initFriendRows() => resizeList(friendList.size());

    public void initEnemyRows() => resizeList(enemyList.size());

    public void paintFriendList(Graphics g) => paintPlayerEntries(g, friendList, TextTable.noFriend);

    public void paintEnemyList(Graphics g) => paintPlayerEntries(g, enemyList, TextTable.noEnemy);

    private void paintPlayerEntries(Graphics g, ObjectList<KnownPlayer> entries, string emptyText)
    {
        clipToList(g);
        (int first, int end) = visibleRows(entries.size());
        // The end of the visible rows is 0 only when there are no entries, so the text for an
        // empty list is drawn just then.
        if (end == 0) paintEmptyList(g, emptyText);
        for (int i = first; i < end; i++)
        {
            int y = rowTop(i);
            KnownPlayer entry = entries.items[i];
            Char player = entry.player;
            fillFaceRow(g, i);
            paintPlayerFace(g, player.avatarImageId, player.head, y);
            // What is left of the row beside the face, less 2 pixels at the edge; name and text
            // are both fitted into it.
            int room = listW - faceTextX - 2;
            // Online players have a green name and a blue text; for the others both are grey.
            GameFont nameFont = entry.online ? GameFont.tahoma7bGreen : GameFont.tahoma7Grey;
            paintPlayerName(g, nameFont, player.name, listX + faceTextX, y, room, player.hasBadgeZero);
            (entry.online ? GameFont.tahoma7Blue : GameFont.tahoma7Grey).drawStringFit(g, entry.text, listX + faceTextX, y + 11, GameFont.LEFT, room);
        }
        paintScrollArrows(g);
    }

    /// <summary>
    /// The captions appear in the menu in the order given here, and openEntryMenu adds the way to
    /// the player below them.
    /// </summary>
    public void selectFriend() => openEntryMenu(friendList, (TextTable.chat, PanelAction.chat), (TextTable.clear, PanelAction.removeFriend));

    public void selectEnemy() => openEntryMenu(enemyList, (TextTable.revenge, PanelAction.takeRevenge), (TextTable.clear, PanelAction.removeEnemy));

    private void openEntryMenu(ObjectList<KnownPlayer> entries, params ReadOnlySpan<(string caption, int action)> choices)
    {
        // A selected row without an entry, such as -1 or one in an empty list, opens no menu.
        if (entries.elementAt(selected) is not { } entry) return;
        ObjectList<Command> commands = new();
        // Each command carries the player along, so the action does not depend on the row still
        // being selected when it is performed.
        foreach ((string caption, int action) in choices) commands.addElement(new Command(caption, this, action, entry.player));
        commands.addElement(new Command(TextTable.goTo, this, PanelAction.goToPlayer, entry.player));
        openRowMenu(commands);
        showPlayerEntryDetail(entry);
    }

    // Rankings.

    public void openRankingList(int pickMode)
    {
        openList(rankingType);
        // Set at each opening, so that an earlier pick mode does not carry over into a ranking
        // that is only to be read.
        rankingPickMode = pickMode != 0;
    }

    public void initRankingRows() => resizeList(rankingList.size());

    public void paintRankingList(Graphics g)
    {
        clipToList(g);
        (int first, int end) = visibleRows(rankingList.size());
        for (int i = first; i < end; i++)
        {
            int y = rowTop(i);
            PlayerListEntry entry = rankingList.items[i];
            fillFaceRow(g, i);
            paintPlayerFace(g, entry.avatarId, entry.headPartId, y);
            int room = listW - faceTextX - 2;
            // The own row is found by id, not by name, and stands out in red.
            GameFont nameFont = entry.playerId == Char.myChar().charId ? GameFont.tahoma7bRed : GameFont.tahoma7bGreen;
            paintPlayerName(g, nameFont, entry.name, listX + faceTextX, y, room, entry.hasBadge);
            // Each row keeps its rank text in a line of its own, which is joined again only when
            // the rank in that row changes.
            NumberLine rank = rowLine(i);
            if (rank.isOld(TextTable.rank, entry.rank)) rank.text = TextTable.rank + ": " + entry.rank;
            GameFont.tahoma7Green2.drawString(g, rank.text, listX + faceTextX, y + 11, GameFont.LEFT);
            // The text at the right gets what the rank leaves over, with a gap of 8: a room of 120
            // and a rank 40 wide leave 72.
            int left = GameFont.tahoma7Green2.getWidth(rank.text) + 8;
            GameFont.tahoma7Blue.drawStringFit(g, entry.text, listX + listW - 5, y + 11, GameFont.RIGHT, room - left);
        }
        paintScrollArrows(g);
    }

    public void selectRanking()
    {
        if (rankingPickMode)
        {
            // The server gets the index of the row, not the player, so rankingList has to stay in
            // the order in which it came.
            service.sendPanelTextAndByte(rankingKey, selected);
            return;
        }
        if (rankingList.elementAt(selected) is not { } entry) return;
        ObjectList<Command> commands = new();
        // Unlike the commands for friends and enemies, this one carries the list entry and not a
        // Char.
        commands.addElement(new Command(TextTable.playerActions[0], this, PanelAction.challenge, entry));
        openRowMenu(commands);
        showRankingDetail(entry);
    }

    public void showRankingDetail(PlayerListEntry entry)
    {
        // Each line begins with its marks between bars. For rank 3 the second line is "|1|Top 3";
        // the name goes through MarkupLine.plain before it is put among the marks.
        string text = "|0|1|" + MarkupLine.plain(entry.name) + "\n|1|Top " + entry.rank + "\n|1|" + entry.text + "\n|2|" + entry.note;
        showDetail(text, figureOf(entry.headPartId, entry.body, entry.leg), entry.hasBadge);
    }
}
