/*
 * Fills the friend, enemy and ranking lists of GameView.panel and updates single friends or the
 * viewed character. The list readers build a complete local array first and only then call
 * replaceAll, open the list and show the panel, so a read that throws halfway leaves the old list
 * in place. Friends and enemies share readListedChar for the part of a row that they have in
 * common.
 */
namespace Vorlan;

/// <summary>Lists of people: friends, enemies and rankings.</summary>
public partial class Controller
{
    /// <summary>
    /// The info dialog is hidden before the action is looked at, so even an action without a case
    /// closes it.
    /// </summary>
    private void handleFriends(Message msg)
    {
        DataReader reader = msg.reader;
        sbyte action = reader.readByte();
        InfoDialog.hide();
        switch (action)
        {
            case 0: readFriends(reader); break;
            case 2: removeFriend(reader.readInt()); break;
            case 3: setFriendOnline(reader); break;
        }
    }

    private static void readFriends(DataReader reader)
    {
        // The 20 equals the fewest bytes a row can take: 4 for the id, 10 for five shorts, 2 for
        // each of two empty texts and 1 for each of two booleans. Adapt it when the row changes.
        var friends = new KnownPlayer[reader.checkedCount(reader.readUnsignedByte(), 20)];
        for (int i = 0; i < friends.Length; i++)
        {
            Char friend = readListedChar(reader);
            // For friends the online flag comes before the text, for enemies after it, so the flag
            // needs its own read here.
            bool isOnline = reader.readBoolean();
            friends[i] = new KnownPlayer(friend, TextTable.powerLabel + ": " + reader.readUTF(), isOnline);
        }

        replaceAll(GameView.panel.friendList, friends);
        GameView.panel.openFriendList();
        GameView.panel.show();
    }

    /// <summary>
    /// An unknown id removes nothing, yet the open list is still refreshed.
    /// </summary>
    private static void removeFriend(int playerId)
    {
        GamePanel panel = GameView.panel;
        if (findFriend(playerId) is { } friend) panel.friendList.removeElement(friend);
        panel.refreshOpenList();
    }

    private static void setFriendOnline(DataReader reader)
    {
        int playerId = reader.readInt();
        // It may be missing for somebody who is no friend.
        bool isOnline = reader.available() > 0 && reader.readBoolean();
        if (findFriend(playerId) is { } friend) friend.online = isOnline;
    }

    /// <summary>
    /// Gives null when no friend has this id; both callers then leave the list as it is.
    /// </summary>
    private static KnownPlayer? findFriend(int playerId)
        => GameView.panel.friendList.items.Find(friend => friend.player.charId == playerId);

    private void handleEnemies(Message msg)
    {
        DataReader reader = msg.reader;
        InfoDialog.hide();
        // Only 0 is followed by a list. Other values end here, with the dialog already hidden.
        if (reader.readByte() != 0) return;
        var enemies = new KnownPlayer[reader.checkedCount(reader.readUnsignedByte(), 20)];
        for (int i = 0; i < enemies.Length; i++)
        {
            Char enemy = readListedChar(reader);
            enemies[i] = new KnownPlayer(enemy, reader.readUTF(), reader.readBoolean());
        }

        replaceAll(GameView.panel.enemyList, enemies);
        GameView.panel.openEnemyList();
        GameView.panel.show();
    }

    /// <summary>Somebody who need not be on the map.</summary>
    private static Char readListedChar(DataReader reader) => new()
    {
        charId = reader.readInt(),
        head = reader.readShort(),
        avatarImageId = reader.readShort(),
        body = reader.readShort(),
        leg = reader.readShort(),
        bag = reader.readShort(),
        name = reader.readUTF(),
        hasBadgeZero = reader.readBoolean(),
    };

    private void handleRanking(Message msg)
    {
        DataReader reader = msg.reader;
        sbyte pickMode = reader.readByte();
        string title = reader.readUTF();
        // The smallest row has 23 bytes: two ints, four shorts, three empty texts of 2 bytes each
        // and one boolean. The initializer below assigns from top to bottom, so its order is the
        // order of the message.
        var entries = new PlayerListEntry[readCount(reader, 23)];
        for (int i = 0; i < entries.Length; i++)
        {
            entries[i] = new PlayerListEntry
            {
                rank = reader.readInt(),
                playerId = reader.readInt(),
                headPartId = reader.readShort(),
                avatarId = reader.readShort(),
                body = reader.readShort(),
                leg = reader.readShort(),
                name = reader.readUTF(),
                text = reader.readUTF(),
                note = reader.readUTF(),
                hasBadge = reader.readBoolean(),
            };
        }

        replaceAll(GameView.panel.rankingList, entries);
        GameView.panel.rankingKey = title;
        GameView.panel.openRankingList(pickMode);
        GameView.panel.show();
    }

    /// <summary>
    /// The power belongs to whoever the panel is viewing; the id that comes first is read only to
    /// get past it.
    /// </summary>
    private void handlePlayerPower(Message msg)
    {
        Char? viewed = GameView.panel.viewedChar;
        // With nobody viewed, the power and the title stay unread, so the message is marked as one
        // that may end with bytes left over.
        msg.mayHaveRest = viewed == null;
        msg.reader.readInt();
        long power = viewed == null ? 0 : msg.reader.readLong();
        string title = viewed == null ? "" : msg.reader.readUTF();

        InfoDialog.hide();
        if (viewed == null) return;
        viewed.power = power;
        viewed.petInfoText = title;
    }
}
