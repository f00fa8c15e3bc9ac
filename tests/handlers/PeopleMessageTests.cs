/*
 * Feeds server messages about friends, enemies, rankings and clans to a game client, then checks
 * the panel lists, the player's clan fields, the clan board and the requests that went out. Each
 * test calls start for a client that is already in the game, and reads the results from static
 * objects such as GameView.panel and Char.myChar(). Messages within a test build on one another,
 * so their order matters.
 */
namespace Vorlan.Tests;

public class PeopleMessageTests
{
    private const int friend = 70;

    private static GameClient start()
    {
        var client = new GameClient();
        MainRoad.enterGame(client);
        MainRoad.giveItems(client);
        return client;
    }

    /// <summary>
    /// Writes the fields that friends and enemies share. What follows differs: a friend goes on
    /// with the online byte and then the power text, an enemy with the text and then the byte.
    /// </summary>
    private static Payload person(Payload payload, int id, string name) => payload.i(id).s(64, -1, 57, 58, -1).t(name).b(0);

    /// <summary>
    /// The 58 comes before the 57 here, unlike in person, and the clan test expects leg 58 and body
    /// 57. Of the numbers, 2 ends up as beansReceived, 3 as capsulesGiven, and 86400 seconds after
    /// the start of 1970 as the join date 2/1/1970 0h.
    /// </summary>
    private static Payload member(Payload payload, int id, int role) =>
        payload.i(id).s(64, -1, 58, 57).t("Member " + id).b(role).t("5k").i(1, 2, 3, 4, 86400).b(1);

    private static Payload clanMessage(int type, int id, int sender, params int[] rest) =>
        new Payload().b(type).i(id, sender).t("Sender").b(0, 2).i(0).b(rest);

    [Fact]
    public void Friends_come_go_and_leave()
    {
        using GameClient client = start();
        Payload list = person(new Payload().b(0, 2), friend, "Bob").b(0).t("3k");
        client.receive(ServerCommand.FRIENDS, person(list, 71, "Cid").b(1).t("9k"));
        GamePanel panel = GameView.panel;
        Assert.Equal([("Bob", "Power: 3k", false), ("Cid", "Power: 9k", true)], panel.friendList.items.Select(row => (row.player.name, row.text, row.online)));
        Assert.True(panel.isShow);

        client.receive(ServerCommand.FRIENDS, new Payload().b(3).i(friend).b(1));
        // An id that isn't in the list, with no online byte after it, must leave Bob's row as it
        // is.
        client.receive(ServerCommand.FRIENDS, new Payload().b(3).i(99));
        Assert.True(panel.friendList.items[0].online);
        client.receive(ServerCommand.FRIENDS, new Payload().b(2).i(friend));
        Assert.Equal("Cid", Assert.Single(panel.friendList.items).player.name);
        Assert.Equal(1, panel.rowCount);
    }

    [Fact]
    public void Enemies_and_rankings_fill_their_lists()
    {
        using GameClient client = start();
        client.receive(ServerCommand.ENEMIES, person(new Payload().b(0, 1), 72, "dan").t("beat you").b(1));
        Assert.Equal(("beat you", true), (GameView.panel.enemyList.items[0].text, GameView.panel.enemyList.items[0].online));

        client.receive(ServerCommand.RANKING, new Payload().b(1).t("Strongest").b(1).i(1, 72).s(64, -1, 57, 58).t("dan", "9k", "since noon").b(0));
        PlayerListEntry entry = Assert.Single(GameView.panel.rankingList.items);
        Assert.Equal((1, 72, "dan", "9k", "since noon"), (entry.rank, entry.playerId, entry.name, entry.text, entry.note));
        GameView.panel.selected = 0;
        // Takes out what was sent so far, so that the check below sees only the ranking request:
        // 0009 for the length of Strongest, its nine letters, then 00.
        client.sent();
        GameView.panel.selectRanking();
        Assert.Equal(["-96 00095374726F6E6765737400"], client.sent());
    }

    [Fact]
    public void Clan_comes_whole_and_its_members_change()
    {
        using GameClient client = start();
        Payload clan = new Payload().i(5).t("Kettles", "Steam!").b(200).t("9k", "Ann").b(2, 50, 2).i(77).b(3);
        // The result can be dropped, because member appends to clan itself. The 2 that opens b(2,
        // 50, 2) announces these two members.
        member(member(clan, MainRoad.PLAYER, 2), friend, 0);
        client.receive(ServerCommand.OWN_CLAN, clan.b(0));
        var me = Char.myChar();
        ObjectList<ClanMember> members = GameView.panel.myClanMembers;
        Assert.Equal((5, "Kettles", 200, 77, 3, 2), (me.clan!.id, me.clan.name, me.clan.emblemId, me.clan.capsules, me.clan.level, me.clanRole));
        Assert.Equal((57, 58, 2, 3, "2/1/1970 0h"), (members.items[1].body, members.items[1].leg, members.items[1].beansReceived, members.items[1].capsulesGiven, members.items[1].joinDate));

        client.receive(ServerCommand.CLAN_MEMBER_CHANGE, member(new Payload().b(2), MainRoad.PLAYER, 0));
        Assert.Equal((0, 0, 2), (me.clanRole, members.items[0].role, members.size()));
        client.receive(ServerCommand.CLAN_MEMBER_CHANGE, member(new Payload().b(0), 80, 2));
        Assert.Equal(3, me.clan.memberCount);
        // Removal names a position, not a player: 1 is the friend, so the player and 80 stay.
        client.receive(ServerCommand.CLAN_MEMBER_CHANGE, new Payload().b(1, 1));
        Assert.Equal([MainRoad.PLAYER, 80], members.items.Select(member => member.playerId));

        client.receive(ServerCommand.OWN_CLAN, new Payload().i(-1));
        Assert.Null(me.clan);
        Assert.Equal(0, members.size());
    }

    [Fact]
    public void Clan_board_offers_what_can_be_answered()
    {
        using GameClient client = start();
        Char.myChar().clanRole = ClanRole.LEADER;
        client.receive(ServerCommand.CLAN_MESSAGE, clanMessage(ClanPost.BEAN_REQUEST, 1, friend, 0, 5, 0));
        Assert.False(GameScreen.clanMessageMark);
        client.receive(ServerCommand.CLAN_MESSAGE, clanMessage(ClanPost.BEAN_REQUEST, 2, MainRoad.PLAYER, 0, 5, 0));
        client.receive(ServerCommand.CLAN_MESSAGE, clanMessage(ClanPost.JOIN_REQUEST, 3, friend));
        Assert.True(GameScreen.clanMessageMark);
        List<ClanMessage> board = ClanMessage.messages.items;
        // New posts go to the front. A join request gives a leader two options, somebody else's
        // bean request one and the player's own none.
        Assert.Equal([(3, 2), (2, 0), (1, 1)], board.Select(message => (message.id, message.options?.Length ?? 0)));

        // A post with a known id replaces the old one and moves to the front, so the board still
        // has three.
        client.receive(ServerCommand.CLAN_MESSAGE, clanMessage(ClanPost.BEAN_REQUEST, 1, friend, 4, 5, 1));
        Assert.Equal([1, 3, 2], board.Select(message => message.id));
        Char.myChar().clanRole = ClanRole.MEMBER;
        client.receive(ServerCommand.CLAN_MESSAGE, clanMessage(ClanPost.JOIN_REQUEST, 4, friend));
        Assert.Null(board[0].options);
        Assert.False(GameScreen.clanMessageMark);

        int count = board.Count;
        client.receive(ServerCommand.OWN_CLAN, new Payload().i(5).t("Kettles", "Steam!").b(200).t("9k", "Ann").b(0, 50, 2).i(77).b(3, 0));
        Assert.Equal(count, board.Count);
    }

    [Fact]
    public void Clan_emblems_are_asked_for_once()
    {
        using GameClient client = start();
        client.receive(ServerCommand.CLAN_ICONS, new Payload().b(1, 3).b(200).t("Pot").i(5, 0).b(7).t("Lid").i(0, 2).b(200).t("Kettle").i(9, 1));
        // The second 200 overwrites Pot in its place and causes no second request; C8 is 200.
        Assert.Equal([(200, "Kettle", 9), (7, "Lid", 0)], BagRecord.requested.items.Select(emblem => (emblem.id, emblem.name, emblem.goldPrice)));
        Assert.Equal(["-62 C8", "-62 07"], client.sent());
    }
}
