/*
 * Drives a whole client against a practice server of its own, calls up panels, bosses and other
 * shows with requests and chat words such as !big, and checks what the client then holds. Start
 * gives a client that stands on an open map, Close puts away what a show left open so that the
 * next one begins from the game screen, and ChangeZone loads another zone. The game's state lies
 * in singletons and static fields, so one client must be disposed before the next is made. Answers
 * arrive while ticks run, so a check on an answer has to follow Until or a number of ticks.
 */
using Vorlan.Practice;

namespace Vorlan.Tests.Practice;

/// <summary>The whole client before everything that the practice server can open and begin.</summary>
public class ShowTests
{
    private static RequestService Requests => RequestService.getInstance();

    /// <summary>
    /// Since the log is cleared here, the search for unread bytes in Dispose covers what is logged
    /// after the login.
    /// </summary>
    private static RunningClient Start()
    {
        var client = new RunningClient();
        client.LogIn("practice");
        client.WaitForMap();
        client.Tick(30);
        // A last message of an earlier test's connection may have failed.
        client.Host.log.Clear();
        return client;
    }

    /// <summary>
    /// Goes through dialog, letter, menu, panel and screen in turn, and passes over a letter, menu
    /// or screen that is not there. A letter is closed by its right command, or by the left one if
    /// it has no right one. The lock count is set to zero before hide is called, so that a panel
    /// opened a moment ago can go as well.
    /// </summary>
    private static void Close(RunningClient client)
    {
        GameView.endDialog();
        if (SpeechBubble.scrollBubble is { } letter) (letter.rightCommand ?? letter.leftCommand)!.performAction();
        if (GameView.menu.shown) GameView.menu.close();
        GameView.panel.closeLockTicks = 0;
        GameView.panel.hide();
        if (GameView.currentScreen is not GameScreen) GameScreen.getInstance().switchToMe();
        client.Tick(5);
    }

    [Fact]
    public void Every_panel_opens_with_what_the_server_sends()
    {
        const int Ann = 501, Clink = 21, Seller = 39, SilkKite = 194;
        using var client = Start();
        // Pairs the panel type to wait for with the request that brings it. Type 1 stands here
        // twice, for two entries of the same seller's menu. The actions run later, in the loop, so
        // the bag is searched for the kite as it is at that moment.
        var panels = new (int Type, Action Ask)[]
        {
            (1, () => Requests.confirmMenuById(Seller, 0, 0)),
            (1, () => Requests.confirmMenuById(Seller, 2, 0)),
            (3, Requests.requestZoneList),
            (11, () => Requests.sendFriendAction(FriendStep.LIST)),
            (12, () => Requests.confirmMenuById(Clink, 0, 0)),
            (13, () => Requests.sendTradeAction(TradeStep.INVITE, Ann)),
            (14, () => Requests.useItem(ItemUse.USE, ItemPlace.BAG, Array.FindIndex(Char.myChar().bagItems, item => item?.template.id == SilkKite))),
            (15, () => Requests.sendMapChat("!ranking")),
            (16, () => Requests.sendEnemyAction(EnemyStep.LIST)),
            (18, () => Requests.sendFlagAction(FlagStep.LIST)),
            (21, Requests.requestPetInfo),
            (9, () => Requests.sendMapChat("!rewards")),
            (25, () => Requests.confirmNpcMenu(5, 0)),
        };
        foreach (var (type, ask) in panels)
        {
            // A menu must be open before one of its entries can be chosen.
            int person = type == 1 ? Seller : type == 12 ? Clink : 0;
            if (person != 0) Requests.requestMenuFromNpc(person);
            // This panel also needs a menu first, but one that is opened by a command of its own
            // and not by a person.
            if (type == 25) Requests.sendCommand112(AbilityStep.OPEN_MENU);
            ask();
            // The type is compared too, so that a panel of another kind does not end the wait.
            client.Until($"panel {type}", () => GameView.panel.isShow && GameView.panel.type == type);
            client.Tick(20);
            client.Save("panel-" + type);
            Close(client);
        }
        Assert.Empty(client.Server.Complaints);
        // The error lines are joined into the compared text, so a failure shows them and not just
        // their number.
        Assert.Equal("", string.Join('\n', client.Host.log.Where(line => line.StartsWith("Error"))));
    }

    [Fact]
    public void Everything_that_the_server_begins_can_be_seen()
    {
        using var client = Start();
        // What cuts the line comes last and is tried by hand.
        foreach (var row in Table.Read("shows.tsv").Where(row => row["topic"] != "Line"))
        {
            Requests.sendMapChat("!" + row["word"]);
            // Twelve seconds of game time pass in ticks, without real waiting, so that a show can
            // unfold before its picture is taken.
            client.Tick(12 * Program.ticksPerSecond);
            client.Save("show-" + row["word"]);
            Close(client);
        }
        // Looked up after the shows were closed, so the boss has to stay in the tracker beyond his
        // own show.
        Assert.Contains("Kargo", BossTracker.instance.bosses.Keys);
        Assert.Empty(client.Server.Complaints);
        Assert.Equal("", string.Join('\n', client.Host.log.Where(line => line.StartsWith("Error"))));
    }

    [Fact]
    public void What_a_show_changes_on_the_player_ends_with_the_map()
    {
        using var client = Start();
        var me = Char.myChar();
        // The look is a tuple boxed as an object, and tuples are equal when their values are. It
        // is therefore a snapshot that later changes to the player do not touch.
        object before = look();
        foreach (string word in new[] { "companion", "badge", "glow", "giant", "fusion", "pet", "things", "gold", "digits", "battle" })
        {
            Requests.sendMapChat("!" + word);
            client.Tick(7 * Program.ticksPerSecond);
            // One changed value out of the ten in look is enough. A new show that alters something
            // else needs its value added there, or this check fails.
            Assert.NotEqual(before, look());
            ChangeZone(client);
            // The word is the same on both sides and cannot decide the comparison; it is there to
            // name the show in the failure message.
            Assert.Equal((word, before), (word, look()));
        }

        object look() => (me.overheadIcon != null, me.hasBadgeZero, me.auraId, me.head, me.isFused, me.summonedMob != null, me.hatId, me.gold,
            GameScreen.getInstance().noticeText, GameScreen.battlefieldInfo != null);
    }

    [Fact]
    public void Every_show_begins_on_the_map_as_it_is()
    {
        const int pumpkin = 50, keeper = 30;
        using var client = Start();
        int[] people = npcs();
        foreach (string word in new[] { "fruit", "orb", "orb" })
        {
            Requests.sendMapChat("!" + word);
            client.Tick(2 * Program.ticksPerSecond);
            // The show's person must be the last one and the only one added. After fruit the list
            // is the old people and 50, after the first orb the old people and 30, and after the
            // second orb the same again, so what an earlier show brought has to be gone.
            Assert.Equal([.. people, word == "orb" ? keeper : pumpkin], npcs());
        }
        ChangeZone(client);
        Assert.Equal(people, npcs());

        static int[] npcs() => GameScreen.npcs.items.Select(npc => npc!.template!.id).ToArray();
    }

    private static void ChangeZone(RunningClient client)
    {
        // The old state is kept before the request goes out. Without comparing against it the wait
        // would end at once, because no map is being loaded until the answer comes.
        var map = MapState.now;
        Requests.requestChangeZone(-1);
        client.Until("another zone", () => MapState.now != map && !Char.isLoadingMap);
        client.Tick(10);
    }

    // The place on the player's other side has a ledge.
    [Theory]
    [InlineData(494, 1)]
    [InlineData(1242, -1)]
    public void Toad_stays_on_its_ground_and_strikes_at_the_player(int x, int direction)
    {
        // Half the width at which the ground is probed. A toad at x 500 needs ground tiles at 480
        // and at 520, so it may not hang over an edge on either side.
        const int ground = 2, halfToad = 20;
        using var client = Start();
        AutoPlayPanel.instance.teleportTo(x, 336);
        client.Tick(30);
        Requests.sendMapChat("!big");
        client.Tick(16 * Program.ticksPerSecond);
        Mob toad = GameScreen.mobs.items[0]!;
        Assert.Equal(direction, toad.dir);
        Assert.True(MapTiles.isTileType(toad.x - halfToad, toad.y, ground) && MapTiles.isTileType(toad.x + halfToad, toad.y, ground));
    }

    [Fact]
    public void Boss_comes_to_the_ground_on_which_the_player_stands()
    {
        const int skyAnchor = 24, landing = 488, ground = 792, steamer = 72;
        // The folder is made before the client, which hands it to its server and deletes it on
        // Dispose. The name used to log in must be the one the character was saved under, guest1.
        using var client = new RunningClient(RunningClient.SaveTraveller(skyAnchor));
        client.LogIn("guest1");
        client.WaitForMap();
        // The saved character stands at y 384. He is moved to 792 so that the boss must go by
        // where the player is now and not by where he came in.
        AutoPlayPanel.instance.teleportTo(landing, ground);
        client.Tick(30);
        Requests.sendMapChat("!steamer");
        client.Until("the boss", () => GameScreen.mobs.items.Exists(mob => mob!.templateId == steamer));
        // Reads the first monster of the list, so the boss has to be at its head.
        Assert.Equal(ground, GameScreen.mobs.items[0]!.y);
    }

    [Fact]
    public void Who_was_hurt_or_tired_recovers()
    {
        using var client = Start();
        var me = Char.myChar();
        Requests.sendMapChat("!tired");
        client.Until("no KI is left", () => me.mp == 1);
        AutoMapTravel.instance.startTravel(21);
        client.Until("home", () => MapTiles.mapId == 21 && !Char.isLoadingMap);
        // No tick lies between the end of the wait and this check, so the KI must be full by the
        // time the map is open. Further down, on the same map, HP and KI have to come back with
        // time alone.
        Assert.Equal(me.maxMp, me.mp);
        Requests.sendMapChat("!dancer");
        client.Until("the dancer strikes", () => me.hp < me.maxHp);
        client.Until("all HP are back", () => me.hp == me.maxHp);
        Requests.sendMapChat("!tired");
        client.Until("no KI is left", () => me.mp == 1);
        client.Until("all KI is back", () => me.mp == me.maxMp);
    }

    [Fact]
    public void Who_may_fight_alone_still_may_after_being_tired()
    {
        const int whistle = 521;
        using var client = Start();
        AutoPlayPanel.instance.useItemByTemplate(whistle);
        // The leave must have been given before the player is tired, or the last check would say
        // nothing about keeping it.
        client.Until("the leave", () => GameScreen.autoFightEnabled);
        Requests.sendMapChat("!tired");
        client.Tick(12 * Program.ticksPerSecond);
        Assert.True(GameScreen.autoFightEnabled);
    }

    [Fact]
    public void Data_come_over_a_second_connection_when_the_server_offers_one()
    {
        using var client = new RunningClient(hasSecondSession: true);
        client.LogIn("practice");
        client.WaitForMap();
        Assert.True(NetSession.getInstance().isConnected());
        // The two lines differ in what stands before the mark: no name for the looks, the
        // account's name for the open map.
        Assert.Contains(client.Requests, line => line.StartsWith(" > looks"));
        client.Until("the server hears of the map", () => client.Requests.Any(line => line.StartsWith("practice > the map is open")));
        Assert.Empty(client.Server.Complaints);
    }

    [Fact]
    public void Second_connection_goes_to_the_chosen_server_too()
    {
        using var client = new RunningClient(hasSecondSession: true);
        client.Until("both connections", () => NetSession.getInstance().isReady);
        // The first connection brings the second one with its key.
        client.Troubles.Obey("without -27");
        GameView.serverSelectScreen.connectSelected();
        // Checked without a tick in between, so connectSelected itself must have dropped the old
        // second connection.
        Assert.False(NetSession.getInstance().isConnected());
        client.Troubles.Obey("fine");
        GameView.serverSelectScreen.connectSelected();
        client.Until("both connections again", () => NetSession.getInstance().isReady);

        // Its end must not throw anybody out of the form.
        SoundManager.getInstance().backToLogin();
        Assert.False(NetSession.getInstance().isConnected());
    }
}
