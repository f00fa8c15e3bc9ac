/*
 * Keeps the clan data of the player, the panel and other characters in step with the server. The
 * own clan arrives whole and fills Char.myChar().clan, the panel's member list and the board;
 * later messages change single members, the emblem and slogan, or a clan id. Members of a clan and
 * search results go to the panel, where three view flags are set together so that only the
 * matching list is on. Lists are read completely before the panel is changed.
 */
namespace Vorlan;

/// <summary>Clans: the own one, those that a search has found, their members and emblems.</summary>
public partial class Controller
{
    private void handleOwnClan(Message msg)
    {
        const int noClan = -1;
        DataReader reader = msg.reader;
        InfoDialog.hide();
        int id = reader.readInt();
        // With id -1 the fields below do not follow, so nothing more may be read.
        if (id == noClan)
        {
            forgetClan();
            return;
        }
        string name = reader.readUTF();
        string slogan = reader.readUTF();
        int emblemId = reader.readUnsignedByte();
        string points = reader.readUTF();
        string leaderName = reader.readUTF();
        int memberCount = reader.readUnsignedByte();
        int maxMembers = reader.readUnsignedByte();
        sbyte ownRole = reader.readByte();
        int capsules = reader.readInt();
        sbyte level = reader.readByte();
        ObjectList<ClanMember> members = readClanMembers(reader, memberCount);
        // A board message takes at least 17 bytes: 1 + 4 + 4 for type and ids, 2 for an empty
        // name, 1 + 1 for badge and role, 4 for the time.
        var messages = new (ClanMessage message, bool goesToTop)[reader.checkedCount(reader.readUnsignedByte(), 17)];
        for (int i = 0; i < messages.Length; i++) messages[i] = readClanMessage(reader);

        var me = Char.myChar();
        // An existing record is reused, so fields this message doesn't carry, such as foundedAt,
        // keep their values.
        ClanRecord clan = me.clan ??= new ClanRecord();
        clan.id = id;
        clan.name = name;
        clan.slogan = slogan;
        clan.emblemId = emblemId;
        clan.points = points;
        clan.leaderName = leaderName;
        clan.memberCount = memberCount;
        clan.maxMembers = maxMembers;
        clan.capsules = capsules;
        clan.level = level;
        // The role has to be set before the messages go on the board, since putOnBoard gives join
        // requests their buttons only when clanRole is LEADER.
        me.clanRole = ownRole;
        GamePanel panel = GameView.panel;
        panel.popupList = null;
        panel.myClanMembers = members;
        foreach ((ClanMessage message, bool goesToTop) in messages) putOnBoard(message, -1, goesToTop);
        if (panel.clanListView || panel.clanMemberView || panel.clanMessageView) panel.refreshClanList();
    }

    private static void forgetClan()
    {
        Char.myChar().clan = null;
        ClanMessage.messages.removeAllElements();
        GameView.panel.myClanMembers.removeAllElements();
        GameView.panel.otherClanMembers?.removeAllElements();
        if (GameView.currentScreen is GameScreen) GameView.panel.refreshClanList();
    }

    private static ObjectList<ClanMember> readClanMembers(DataReader reader, int count)
    {
        var members = new ObjectList<ClanMember>();
        for (int i = 0; i < count; i++) members.addElement(readClanMember(reader));
        return members;
    }

    /// <summary>
    /// The assignments run in written order, which is the order of the fields. The same layout
    /// serves full member lists and single changes, so a new field here affects both.
    /// </summary>
    private static ClanMember readClanMember(DataReader reader) => new()
    {
        playerId = reader.readInt(),
        head = reader.readShort(),
        avatarId = reader.readShort(),
        leg = reader.readShort(),
        body = reader.readShort(),
        name = reader.readUTF(),
        role = reader.readByte(),
        powerText = reader.readUTF(),
        beansGiven = reader.readInt(),
        beansReceived = reader.readInt(),
        capsulesGiven = reader.readInt(),
        personalCapsules = reader.readInt(),
        joinDate = TextUtils.formatDateHour(reader.readInt()),
        hasBadge = reader.readBoolean(),
    };

    private void handleClanMemberChange(Message msg)
    {
        GamePanel panel = GameView.panel;
        switch (msg.reader.readByte())
        {
            case 0:
                panel.myClanMembers.addElement(readClanMember(msg.reader));
                countClanMembers();
                break;
            case 1:
                // The byte is a position in the list, not a player id, so myClanMembers has to
                // keep the order in which the members came.
                panel.myClanMembers.removeElementAt(msg.reader.readUnsignedByte());
                countClanMembers();
                break;
            case 2:
                updateClanMember(readClanMember(msg.reader));
                break;
        }
    }

    private static void countClanMembers()
    {
        // The count is taken from the list rather than raised or lowered by one, so it can't drift
        // from what the panel holds.
        if (Char.myChar().clan is { } clan) clan.memberCount = GameView.panel.myClanMembers.size();
        GameView.panel.refreshClanTab();
    }

    private static void updateClanMember(ClanMember member)
    {
        ObjectList<ClanMember> members = GameView.panel.myClanMembers;
        // The entry is found by player id and replaced in place, so positions stay valid for later
        // removals; an unknown member is ignored.
        int index = members.items.FindIndex(old => old.playerId == member.playerId);
        if (index == -1) return;
        members.setElementAt(member, index);
        if (member.playerId != Char.myChar().charId) return;
        // The buttons of the clan tab depend on the own role.
        Char.myChar().clanRole = member.role;
        GameView.panel.refreshClanTab();
    }

    private void handleClanMembers(Message msg)
    {
        InfoDialog.hide();
        // The count argument is evaluated before readClanMembers runs, so its byte is read ahead
        // of the first member.
        ObjectList<ClanMember> members = readClanMembers(msg.reader, msg.reader.readUnsignedByte());

        GamePanel panel = GameView.panel;
        panel.otherClanMembers = members;
        panel.clanMemberView = true;
        panel.clanListView = false;
        panel.clanMessageView = false;
        panel.refreshClanTab();
    }

    private void handleClanSearch(Message msg)
    {
        DataReader reader = msg.reader;
        InfoDialog.hide();
        // A clan with four empty strings takes 19 bytes: 4 for the id, 8 for the strings, 3 for
        // emblem and member numbers, 4 for foundedAt.
        var found = new ClanRecord[reader.checkedCount(reader.readUnsignedByte(), 19)];
        for (int i = 0; i < found.Length; i++)
        {
            found[i] = new ClanRecord
            {
                id = reader.readInt(),
                name = reader.readUTF(),
                slogan = reader.readUTF(),
                emblemId = reader.readUnsignedByte(),
                points = reader.readUTF(),
                leaderName = reader.readUTF(),
                memberCount = reader.readUnsignedByte(),
                maxMembers = reader.readUnsignedByte(),
                foundedAt = reader.readInt(),
            };
        }

        GamePanel panel = GameView.panel;
        if (found.Length == 0) panel.clanStatusText = TextTable.clanNotFound;
        // An empty result is stored as null and not as an empty array, with clanStatusText giving
        // the reason.
        panel.clanSearchResults = found.Length == 0 ? null : found;
        panel.clanListView = true;
        panel.clanMemberView = false;
        panel.clanMessageView = false;
        panel.refreshClanTab();
    }

    private void handleClanIcons(Message msg)
    {
        InfoDialog.hide();
        switch (msg.reader.readByte())
        {
            case 1 or 3: readClanEmblems(msg.reader); break;
            case 4: changeOwnClan(msg.reader); break;
        }
    }

    private static void readClanEmblems(DataReader reader)
    {
        var emblems = new BagRecord[reader.checkedCount(reader.readUnsignedByte(), 11)];
        for (int i = 0; i < emblems.Length; i++)
        {
            emblems[i] = new BagRecord
            {
                id = reader.readUnsignedByte(),
                name = reader.readUTF(),
                goldPrice = reader.readInt(),
                gemPrice = reader.readInt(),
            };
        }

        GameView.endDialog();
        BagRecord.requested.removeAllElements();
        foreach (BagRecord emblem in emblems)
        {
            // A known emblem is updated in place and not replaced, so whatever else its record
            // holds is kept.
            if (BagRecord.findById(emblem.id) is not { } known)
            {
                BagRecord.add(emblem);
                continue;
            }
            known.name = emblem.name;
            known.goldPrice = emblem.goldPrice;
            known.gemPrice = emblem.gemPrice;
        }
        if (Char.myChar().clan != null) GameView.panel.openPopupFromInput();
    }

    private static void changeOwnClan(DataReader reader)
    {
        int emblemId = reader.readUnsignedByte();
        string slogan = reader.readUTF();
        if (Char.myChar().clan is not { } clan) return;
        clan.emblemId = emblemId;
        clan.slogan = slogan;
    }

    private void handleCharClan(Message msg)
    {
        int charId = msg.reader.readInt();
        int clanId = msg.reader.readInt();

        var me = Char.myChar();
        if (charId == me.charId)
        {
            // The own clan id lives in the clan record, that of others in Char.clanId. Without a
            // record nothing is stored, as an id alone doesn't make one.
            if (me.clan != null) me.clan.id = clanId;
        }
        else if (GameScreen.findCharById(charId) is { } c)
        {
            c.clanId = clanId;
        }
    }
}
