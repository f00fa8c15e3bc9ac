/*
 * Shows one of three views in the clan tab, chosen by flags: search results, members, or the
 * message board. refreshClanList picks the starting view, and refreshClanTab then derives title,
 * buttons and row count from the flags, so it has to run after they change. Rows 0 and 1 hold
 * buttons and title, which puts entry n in row n + 2 for painting and selection alike. Keys and
 * pointer both set selectedButton, which belongs to the row in selected.
 */
namespace Vorlan;

// The clan tab: a list of clans, the members of one, or the board of the own clan. The first row is a row of buttons.
public partial class GamePanel
{
    private const int clanTab = 3;
    private const int headerRow = 1;
    private const int firstEntryRow = 2;
    /// <summary>
    /// Painting and pointer test both use this width, so the buttons stay where they can be hit.
    /// </summary>
    private const int messageButtonWidth = 40;
    private const int longestClanName = 23;
    private const int capsuleIcon = 7223;

    // One of these views is open.
    public bool clanListView;
    /// <summary>
    /// clanListView is tested first, then clanMemberView; with neither set, entries come from the
    /// board.
    /// </summary>
    public bool clanMemberView;
    public bool clanMessageView;
    private (bool, bool, ObjectList<ClanMember>?) shownClanView;

    public ClanRecord[]? clanSearchResults;
    public ObjectList<ClanMember> myClanMembers = new();
    /// <summary>The members of a clan that is looked at; null while the own ones are meant.</summary>
    public ObjectList<ClanMember>? otherClanMembers;
    /// <summary>The clan that is looked at.</summary>
    public ClanRecord? currClan;
    /// <summary>The message whose description is open.</summary>
    public ClanMessage? currClanMessage;
    public string clanTitle = "";
    /// <summary>Shown while the list is empty.</summary>
    public string clanStatusText = "";

    /// <summary>Captions of the buttons in the first row, each with a line for every word.</summary>
    public string[][] clanRowButtons = [];
    /// <summary>
    /// Counts within the selected row: among clanRowButtons in row 0, among a message's options on
    /// the board. -1 means no button.
    /// </summary>
    public int selectedButton = -1;
    /// <summary>The left and right keys move along the buttons of the row, not along the tabs.</summary>
    public bool rowButtonMode;

    /// <summary>
    /// Gives 0 for the title, for clans and members, and for a message without options, so the left
    /// and right keys have nothing to move along there.
    /// </summary>
    private int selectedRowButtons => selected == 0 ? clanRowButtons.Length : clanMessageView ? getSelectedClanMessage()?.options?.Length ?? 0 : 0;

    public bool isClanTab => type == mainType && hasClanTab && currentTab == clanTab;
    /// <summary>
    /// An own member list that is still empty counts as alone too.
    /// </summary>
    private bool isAloneInClan => myClanMembers.size() <= 1;
    private ObjectList<ClanMember> shownMembers => otherClanMembers ?? myClanMembers;

    private int clanEntryCount =>
        clanListView ? clanSearchResults?.Length ?? 0 : clanMemberView ? shownMembers.size() : ClanMessage.messages.size();

    /// <summary>Opens the own clan's board, or a list of clans for who has none.</summary>
    public void refreshClanList()
    {
        GameScreen.clanMessageMark = false;
        bool hasClan = Char.myChar().clan != null;
        clanMessageView = hasClan;
        clanListView = !hasClan;
        clanMemberView = false;
        refreshClanTab();
        selectedButton = -1;
        if (isClanTab)
        {
            // A remembered mark on the button row is dropped, so the tab doesn't open with that
            // row selected.
            if (tabSelected[clanTab] == 0) tabSelected[clanTab] = -1;
            selected = GameView.isTouch ? -1 : tabSelected[clanTab];
        }
        if (hasClan) return;
        // Stays through later refreshes, because refreshClanTab clears the text only outside the
        // list of clans.
        clanStatusText = TextTable.findingClan;
        service.searchClan("");
    }

    /// <summary>Fits title, buttons and rows to what the view shows now.</summary>
    public void refreshClanTab()
    {
        if (!clanListView) clanStatusText = "";
        // currClan counts only while otherClanMembers is set; otherwise the title names the
        // player's own clan.
        ClanRecord? clan = otherClanMembers != null ? currClan : Char.myChar().clan;
        clanTitle = clanListView ? TextTable.clanList : clanMemberView ? TextTable.member + " " + clan?.name : TextTable.message;
        clanRowButtons = findClanButtons();
        if (!isClanTab) return;
        var view = (clanListView, clanMemberView, otherClanMembers);
        // Only a change of view, or of the member list looked at, goes back to the top. A refresh
        // of the same view, such as after a new message, keeps the scroll position. The reset
        // comes before resizeList.
        if (view != shownClanView) tabScrollY[clanTab] = 0;
        shownClanView = view;
        resizeList(clanEntryCount + firstEntryRow);
    }

    private string[][] findClanButtons()
    {
        // The buttons depend on the player's own clan and role, even while another clan's members
        // are shown. Their order matters, since selectedButton is only a position: button 1 in a
        // leader's member view is leaving the clan, but for a leader who is alone it is the
        // slogan.
        var me = Char.myChar();
        if (me.clan == null) return [TextTable.findClanTab, TextTable.createClanTab];
        if (!clanMemberView)
        {
            return isAloneInClan ? [TextTable.memberTab] : [TextTable.clanChatTab, TextTable.requestBeanTab, TextTable.memberTab];
        }
        if (me.clanRole != ClanRole.LEADER) return [TextTable.messageTab, TextTable.leaveClanTab];
        return isAloneInClan
            ? [TextTable.messageTab, TextTable.sloganTab, TextTable.iconTab]
            : [TextTable.messageTab, TextTable.leaveClanTab, TextTable.sloganTab, TextTable.iconTab];
    }

    /// <summary>Puts a message on the board. The mark stays with the message that has it.</summary>
    public void addClanMessage(ClanMessage message, int position, bool goesToTop)
    {
        bool isBoard = isClanTab && clanMessageView;
        // The marked message must be taken before the insertion, since afterwards the same row may
        // hold another one. It is then found again by its id: if it moved from index 3 to 4, the
        // mark goes from row 5 to 6. If it is no longer listed the mark goes, and a mark on
        // buttons or title stays in its row.
        ClanMessage? marked = isBoard ? getSelectedClanMessage() : null;
        ClanMessage.add(message, position, goesToTop);
        if (!isBoard) return;
        int row = selected;
        if (marked != null)
        {
            int place = ClanMessage.messages.items.FindIndex(listed => listed.id == marked.id);
            row = place < 0 ? -1 : place + firstEntryRow;
        }
        list.moveMark(row);
    }

    // Painting.

    public void paintClanTab(Graphics g)
    {
        clipToList(g);
        int entries = clanEntryCount;
        // Counts the board's rows anew on each paint, so they follow the shared message list even
        // when no refresh came before.
        if (clanMessageView) rowCount = entries + firstEntryRow;
        if (entries == 0) paintEmptyClanList(g);
        (int first, int end) = visibleRows(entries + firstEntryRow);
        for (int i = first; i < end; i++)
        {
            if (i == 0) paintClanButtons(g);
            else if (i == headerRow) paintClanTitle(g);
            else if (clanListView) paintClan(g, i, clanSearchResults![i - firstEntryRow]);
            else if (clanMemberView) paintMember(g, i, shownMembers.items[i - firstEntryRow]);
            else paintClanMessage(g, i, ClanMessage.messages.items[i - firstEntryRow]);
        }
        paintScrollArrows(g);
    }

    private void paintEmptyClanList(Graphics g)
    {
        paintEmptyList(g, clanStatusText, shift: faceCell);
        // Needs exactly one member, unlike isAloneInClan, so the hint doesn't appear while the own
        // member list is empty.
        if (!clanMessageView || myClanMembers.size() != 1) return;
        string[] lines = TextTable.aloneInClan;
        // Lines are 12 apart, so 6 for each line centres the block: three lines start 18 above the
        // middle.
        int y = listY + faceCell + listH / 2 - lines.Length * 6;
        for (int i = 0; i < lines.Length; i++) paintCaption(g, GameFont.tahoma7bBrown, lines[i], y + 12 * i);
    }

    /// <summary>
    /// Centres the row of buttons: four of them start two button widths left of the middle. The
    /// pointer test uses the same value.
    /// </summary>
    private int firstButtonX => listX + listW / 2 - tabW * clanRowButtons.Length / 2;

    private void paintClanButtons(Graphics g)
    {
        for (int i = 0; i < clanRowButtons.Length; i++)
        {
            int x = firstButtonX + i * tabW;
            g.setColor(selected == 0 && selectedButton == i ? colorSelected : colorPale);
            g.fillRect(x, listY, tabW - 1, rowH - 1);
            string[] caption = clanRowButtons[i];
            for (int line = 0; line < caption.Length; line++)
            {
                GameFont.tahoma7Grey.drawStringFit(g, caption[line], x + tabW / 2, listY + 11 * line, GameFont.CENTER, tabW - 3);
            }
        }
    }

    private void paintClanTitle(Graphics g)
    {
        fillRow(g, headerRow, listW);
        paintCaption(g, GameFont.tahoma7bBrown, clanTitle, rowTop(headerRow) + 6);
    }

    private void paintClan(Graphics g, int row, ClanRecord clan)
    {
        int y = rowTop(row);
        fillFaceRow(g, row);
        if (findEmblem(clan) is { } icon)
        {
            SmallImageCache.drawSmallImage(g, icon, listX + faceCell / 2, y + (rowH - 1) / 2, Graphics.TRANSFORM_NONE, Graphics.HCENTER | Graphics.VCENTER);
        }
        // Each row has two cached texts, 2 * row and 2 * row + 1. The member view uses the same
        // slots, so the keys given to isOld must tell the contents apart.
        NumberLine name = rowLine(2 * row), members = rowLine(2 * row + 1);
        // A name of 23 characters stays whole; one of 24 is cut to 23 and gets the dots.
        if (name.isOld(clan.name, 0)) name.text = clan.name.Length > longestClanName ? clan.name[..longestClanName] + "..." : clan.name;
        if (members.isOld(clan.name, clan.memberCount, clan.maxMembers)) members.text = clan.memberCount + "/" + clan.maxMembers;
        int room = listW - 34;
        // The member count is drawn at the right end of the same line, so the name gives up its
        // width and a gap of 4.
        GameFont.tahoma7bGreen2.drawStringFit(g, name.text, listX + faceTextX, y, GameFont.LEFT, room - GameFont.tahoma7Green2.getWidth(members.text) - 4);
        GameFont.tahoma7Blue.drawStringFit(g, clan.slogan, listX + faceTextX, y + 11, GameFont.LEFT, room);
        GameFont.tahoma7Green2.drawString(g, members.text, listX + listW - 5, y, GameFont.RIGHT);
    }

    /// <summary>The clan's icon; one that isn't known is asked for once.</summary>
    private static short? findEmblem(ClanRecord clan)
    {
        // Runs when the clan has no record yet or its emblemId has changed. An unknown icon gets
        // an empty record with that id, so the next paint skips this block instead of adding
        // another. Until the record has frames the result is null and no icon is drawn.
        if (clan.emblem?.id != clan.emblemId)
        {
            clan.emblem = BagRecord.findById(clan.emblemId);
            if (clan.emblem == null) BagRecord.add(clan.emblem = new BagRecord { id = clan.emblemId });
        }
        return clan.emblem.frames is { Length: > 0 } frames ? frames[0] : null;
    }

    private void paintMember(Graphics g, int row, ClanMember member)
    {
        int y = rowTop(row);
        fillFaceRow(g, row);
        paintPlayerFace(g, member.avatarId, member.head, y);
        NumberLine power = rowLine(2 * row), capsules = rowLine(2 * row + 1);
        if (power.isOld(member.powerText, 0)) power.text = TextTable.powerLabel + ": " + member.powerText;
        // The text depends on the number alone, so a fixed caption serves as the other half of the
        // key.
        if (capsules.isOld(TextTable.capsuleDonate, member.capsulesGiven)) capsules.text = member.capsulesGiven.ToString();
        int room = listW - 48 - GameFont.tahoma7Blue.getWidth(capsules.text);
        paintPlayerName(g, ClanMessage.fontOfRole(member.role), member.name, listX + faceTextX, y, room, member.hasBadge);
        GameFont.tahoma7Blue.drawStringFit(g, power.text, listX + faceTextX, y + 11, GameFont.LEFT, room);
        SmallImageCache.drawSmallImage(g, capsuleIcon, listX + listW - 7, y + 12, Graphics.TRANSFORM_NONE, Graphics.HCENTER | Graphics.VCENTER);
        GameFont.tahoma7Blue.drawString(g, capsules.text, listX + listW - 15, y + 6, GameFont.RIGHT);
    }

    private void paintClanMessage(Graphics g, int row, ClanMessage message)
    {
        string[] options = message.options ?? [];
        int y = rowTop(row);
        // A message with options doesn't light up as a whole; the selected button shows the mark
        // instead.
        g.setColor(row == selected && options.Length == 0 ? colorSelected : colorRow);
        g.fillRect(listX, y, listW, rowH - 1);
        message.paint(g, listX, y, listW - messageButtonWidth * options.Length);
        for (int i = 0; i < options.Length; i++)
        {
            // Buttons are lined up from the right edge: with two options the centres lie 62 and 22
            // pixels left of it.
            int centre = listX + listW - messageButtonWidth * (options.Length - i) + 18;
            paintSmallButton(g, options[i], centre, y, row == selected && selectedButton == i);
        }
    }

    // Keys and pointer.

    public void updateClanKeys()
    {
        int count = selectedRowButtons;
        int step = GameKey.take(GameKey.right) ? 1 : GameKey.take(GameKey.left) ? -1 : 0;
        // With no button chosen, counting starts from the first, so right leads to button 1 and
        // left to the last. Adding count keeps the remainder from going negative: of three
        // buttons, left from 0 gives (0 - 1 + 3) % 3 = 2.
        if (step != 0 && count > 0) selectedButton = (Math.Max(selectedButton, 0) + step + count) % count;
    }

    /// <summary>A key has marked another row.</summary>
    private void updateRowButtonMode() =>
        rowButtonMode = isClanTab && (selected == 0 ? !clanMemberView : selected >= firstEntryRow && Char.myChar().clan != null);

    /// <summary>Finds the button of the selected row that is under the pointer.</summary>
    public void updateSelectedButton()
    {
        // The row must already be selected when this runs, as only that row's buttons are tested.
        // Without a row selectedButton keeps its value; otherwise a pointer beside the buttons
        // leaves it at -1.
        if (!isClanTab || selected < 0) return;
        selectedButton = -1;
        if (selected == 0)
        {
            selectedButton = buttonAt(firstButtonX, tabW, clanRowButtons.Length);
        }
        else if (selected >= firstEntryRow && clanMessageView)
        {
            if (getSelectedClanMessage()?.options is { } options)
            {
                // The shift by 2 centres each area on its painted button: with two options the
                // first spans 82 to 43 pixels left of the edge, around the centre at 62.
                selectedButton = buttonAt(listX + listW - messageButtonWidth * options.Length - 2, messageButtonWidth, options.Length);
            }
        }
    }

    private static int buttonAt(int left, int width, int count)
    {
        int x = GameView.pointerX - left;
        // The sign is tested before dividing, because integer division rounds towards zero and
        // would make -5 / 40 button 0. With two buttons of 40, x = 79 is button 1 and x = 80 is
        // none.
        return x >= 0 && x < width * count ? x / width : -1;
    }

    /// <summary>
    /// Doesn't check which view is open, so callers test clanMessageView first; in another view the
    /// row would be matched to an unrelated message.
    /// </summary>
    public ClanMessage? getSelectedClanMessage() => ClanMessage.messages.elementAt(selected - firstEntryRow);

    public ClanRecord? getSelectedClan()
    {
        int index = selected - firstEntryRow;
        // Rows 0 and 1 give negative indexes, which the cast makes too large for the array, so
        // buttons, title and no selection all return null.
        return clanSearchResults != null && (uint)index < (uint)clanSearchResults.Length ? clanSearchResults[index] : null;
    }

    /// <summary>
    /// Reads the list the member view paints, so the result may belong to another clan while
    /// otherClanMembers is set.
    /// </summary>
    public ClanMember? getSelectedMember() => shownMembers.elementAt(selected - firstEntryRow);
}
