/*
 * Acts on the chosen row of the clan tab and builds the descriptions that go with its menus.
 * selectClanRow is the way in: the button row goes to pressClanButton, the title to
 * selectClanTitle, and an entry to the clan, member or message handler of the current view. The
 * flags clanListView, clanMemberView and clanMessageView say which list that is, so a change of
 * view has to set all three. The handlers then ask the service for something, open an input, or
 * open a menu with a description.
 */
namespace Vorlan;

// What the rows and buttons of the clan tab lead to.
public partial class GamePanel
{
    public void selectClanRow()
    {
        // Row 0 is the row of buttons. A choice that is neither that, the title nor an entry, such
        // as -1, does nothing.
        if (selected == 0) pressClanButton(selectedButton);
        else if (selected == headerRow) selectClanTitle();
        else if (selected >= firstEntryRow) selectClanEntry();
        // Cleared only after the handler has run, because selectClanMessage still reads
        // selectedButton. On touch no row stays marked after a tap.
        if (GameView.isTouch) selected = selectedButton = -1;
    }

    private void pressClanButton(int button)
    {
        if (button < 0 || button >= clanRowButtons.Length) return;
        string[] pressed = clanRowButtons[button];
        // Buttons are told apart by reference, since == on string arrays doesn't compare the
        // texts. clanRowButtons must hold the very arrays of TextTable: a copy with the same words
        // would match no branch, and the press would do nothing.
        if (pressed == TextTable.findClanTab)
        {
            openClanSearchInput();
        }
        else if (pressed == TextTable.createClanTab)
        {
            InfoDialog.showWait();
            openClanCreateInput();
            service.sendClanSetting(ClanSetting.WISH_TO_FOUND);
        }
        else if (pressed == TextTable.clanChatTab)
        {
            openClanChatInput();
        }
        else if (pressed == TextTable.requestBeanTab)
        {
            service.sendClanMessage(ClanPost.BEAN_REQUEST);
        }
        else if (pressed == TextTable.memberTab)
        {
            showOwnMembers();
        }
        else if (pressed == TextTable.messageTab)
        {
            showClanMessages();
        }
        else if (pressed == TextTable.leaveClanTab)
        {
            service.leaveClan();
        }
        else if (pressed == TextTable.sloganTab)
        {
            openClanSloganInput();
        }
        else if (pressed == TextTable.iconTab)
        {
            service.sendClanSetting(ClanSetting.LIST_ICONS);
        }
    }

    private void showOwnMembers()
    {
        // Null stands for the own clan: addMemberCommands offers orders only while this is null,
        // and selectClanTitle offers to join only while it isn't.
        otherClanMembers = null;
        currClan = null;
        clanMemberView = true;
        clanMessageView = clanListView = false;
        refreshClanTab();
        updateRowButtonMode();
    }

    private void showClanMessages()
    {
        clanMessageView = true;
        clanMemberView = clanListView = false;
        refreshClanTab();
    }

    /// <summary>The title of a list of clans looks for all again, that of a foreign clan leads into it.</summary>
    private void selectClanTitle()
    {
        if (clanListView)
        {
            service.searchClan("");
        }
        else if (clanMemberView && otherClanMembers != null && currClan != null && Char.myChar().clan == null)
        {
            // The clan goes along with the yes command, so the answer concerns the one named in
            // the question even if currClan changes meanwhile.
            GameView.startYesNoDialog(TextTable.joinClanQuestion + currClan.name,
                new Command(TextTable.yes, this, PanelAction.joinClan, currClan), new Command(TextTable.no, this, PanelAction.closeDialog, null));
        }
    }

    private void selectClanEntry()
    {
        if (clanListView) selectClan();
        else if (clanMemberView) selectMember();
        else if (getSelectedClanMessage() is { } message) selectClanMessage(message);
    }

    private void selectClan()
    {
        // currClan is overwritten even when no clan is found, which leaves it null. The menu is
        // never empty, because viewing the members needs no condition.
        currClan = getSelectedClan();
        if (currClan == null) return;
        ObjectList<Command> commands = new();
        if (Char.myChar().clan == null) commands.addElement(new Command(TextTable.requestJoin, this, PanelAction.joinClan, currClan));
        commands.addElement(new Command(TextTable.viewClanMembers, this, PanelAction.viewClanMembers, currClan));
        openRowMenu(commands);
        showClanInfo(currClan);
    }

    private void selectMember()
    {
        if (getSelectedMember() is not { } member) return;
        ObjectList<Command> commands = new();
        addMemberCommands(commands, member);
        openRowMenu(commands);
        showClanMemberInfo(member);
    }

    /// <summary>Leaders name their deputies and followers, deputies look after the members.</summary>
    private void addMemberCommands(ObjectList<Command> commands, ClanMember member)
    {
        var me = Char.myChar();
        // The pattern takes both roles together, so "is LEADER or DEPUTY" is one test joined to
        // the others by &&. Being a deputy alone isn't enough.
        bool mayOrder = me.clan != null && otherClanMembers == null && member.playerId != me.charId && me.clanRole is ClanRole.LEADER or ClanRole.DEPUTY;
        // Together with makeCoLeader below, this gives the menu at least one command in every
        // case. A deputy who chooses another deputy gets close and nothing else: the leader's
        // orders don't apply, and equal roles fail the test for kicking.
        if (!mayOrder || member.role != ClanRole.MEMBER)
        {
            commands.addElement(new Command(TextTable.close, this, PanelAction.closeMenu, member));
        }
        if (!mayOrder) return;
        if (member.role == ClanRole.MEMBER)
        {
            commands.addElement(new Command(TextTable.makeCoLeader, this, PanelAction.makeCoLeader, member));
        }
        if (me.clanRole == ClanRole.LEADER)
        {
            commands.addElement(new Command(TextTable.makeLeader, this, PanelAction.makeLeader, member));
            if (member.role == ClanRole.DEPUTY)
            {
                commands.addElement(new Command(TextTable.dismiss, this, PanelAction.dismissCoLeader, member));
            }
        }
        // A smaller role number counts as the higher rank. The comparison is strict, so an equal
        // can't be removed.
        if (me.clanRole < member.role) commands.addElement(new Command(TextTable.kickMember, this, PanelAction.kickMember, member));
    }

    private void selectClanMessage(ClanMessage message)
    {
        // True only when the press hit one of the message's own buttons. Requests need that, so a
        // press elsewhere on their row matches no case, while a chat message opens its menu
        // wherever it is pressed.
        bool hasPressed = message.options != null && selectedButton >= 0 && selectedButton < message.options.Length;
        switch (message.type)
        {
            case ClanPost.JOIN_REQUEST when hasPressed:
                // Button 0 refuses and any higher one takes the applicant in, so the message's
                // options must keep the refusal first.
                service.answerClanJoinRequest(message.id, selectedButton == 0 ? JoinAnswer.REFUSE : JoinAnswer.TAKE_IN);
                break;
            case ClanPost.BEAN_REQUEST when hasPressed && message.playerId != Char.myChar().charId:
                service.sendClanDonation(message.id);
                break;
            case ClanPost.CHAT:
                ObjectList<Command> commands = new();
                commands.addElement(new Command(TextTable.close, this, PanelAction.closeMenu, message));
                openRowMenu(commands);
                showClanMessageInfo(message);
                break;
        }
    }

    // Descriptions. Texts of players go in as they are typed.

    public void showClanInfo(ClanRecord clan)
    {
        List<string> lines = ["|0|" + MarkupLine.plain(clan.name)];
        foreach (string line in GameFont.tahoma7Green.splitToLines(clan.slogan, listW - 60)) lines.Add("|2|" + MarkupLine.plain(line));
        lines.Add("--");
        lines.Add("|7|" + TextTable.clanLeader + ": " + MarkupLine.plain(clan.leaderName));
        lines.Add("|1|" + TextTable.powerPointsLabel + ": " + clan.points);
        lines.Add("|4|" + TextTable.member + ": " + clan.memberCount + "/" + clan.maxMembers);
        // Only the own clan's level is known.
        if (clan.level > 0) lines.Add("|4|" + TextTable.levelLabel + ": " + clan.level);
        // The text may bring its own colon and blanks. They are cut so that the colon isn't
        // doubled: "Founded: " becomes "Founded" and then "Founded: " again.
        lines.Add("|4|" + TextTable.clanFounded.TrimEnd(' ', ':') + ": " + TextUtils.formatDateHour(clan.foundedAt));
        showDetail(string.Join('\n', lines), iconId: findEmblem(clan) ?? -1);
    }

    public void showClanMemberInfo(ClanMember member)
    {
        int color = member.role switch
        {
            ClanRole.MEMBER => 0,
            ClanRole.DEPUTY => 1,
            ClanRole.LEADER => 7,
            _ => 2,
        };
        List<string> lines =
        [
            "|0|1|" + MarkupLine.plain(member.name),
            "|" + color + "|1|" + ClanMember.getRoleText(member.role),
            "|2|1|" + TextTable.powerLabel + ": " + member.powerText,
            "--",
        ];
        addMemberLines(lines, member);
        lines.Add("|6|" + TextTable.joinDate + ": " + member.joinDate);
        showDetail(string.Join('\n', lines), figureOf(member.head, member.body, member.leg), member.hasBadge);
    }

    private static void addMemberLines(List<string> lines, ClanMember member)
    {
        lines.Add("|5|" + TextTable.capsuleDonate + ": " + member.capsulesGiven);
        lines.Add("|5|" + TextTable.personalCapsule + ": " + member.personalCapsules);
        lines.Add("|4|" + TextTable.giveBean + ": " + member.beansGiven + TextTable.timesSuffix);
        lines.Add("|4|" + TextTable.receiveBean + ": " + member.beansReceived + TextTable.timesSuffix);
    }

    public void showClanMessageInfo(ClanMessage message)
    {
        List<string> lines = ["|0|" + MarkupLine.plain(message.senderName), "|1|" + ClanMember.getRoleText(message.role)];
        // Name and role come from the message itself, so a sender who isn't in myClanMembers is
        // still described, only without the counts and the figure.
        ClanMember? sender = myClanMembers.items.Find(member => member.playerId == message.playerId);
        if (sender != null) addMemberLines(lines, sender);
        lines.Add("--");
        foreach (string line in message.chatLines) lines.Add(MarkupLine.plain(line));
        if (message.type == ClanPost.BEAN_REQUEST)
        {
            // This has to stay the last line, because setReceivedCount replaces whatever stands
            // last.
            lines.Add("|6|" + TextTable.received + " " + message.beansReceived + "/" + message.beansRequested);
        }
        showDetail(string.Join('\n', lines), sender == null ? null : figureOf(sender.head, sender.body, sender.leg), message.hasBadge);
        currClanMessage = message;
    }

    /// <summary>Replaces the last line of the description: how many beans have come.</summary>
    public void setReceivedCount(int have, int need)
    {
        // Without an open box, or with no lines in it, nothing happens. Otherwise the last line
        // goes without a look at what it says, so the caller must know that a bean request is on
        // show. Of 6 lines the first 5 stay, and the sixth then ends in 3/5 for 3 beans of 5.
        if (infoBubble is not { lines.Length: > 0 } box) return;
        box.lines = [.. box.lines[..^1], TextTable.received + " " + have + "/" + need];
    }

    // Inputs.

    public void openClanSearchInput() => openInput(PanelInput.ClanSearch, TextTable.enterClanName, TextTable.clanName, TextField.ANY);

    public void openClanCreateInput() => openInput(PanelInput.ClanCreate, TextTable.enterNewClanName, TextTable.enterClanName, TextField.ANY);

    public void openClanSloganInput() => openInput(PanelInput.ClanSlogan, TextTable.enterClanSlogan, TextTable.enterClanSlogan, TextField.ANY);

    public void openClanChatInput() => openInput(PanelInput.ClanChat, TextTable.clanChat, TextTable.chat, TextField.ANY);
}
