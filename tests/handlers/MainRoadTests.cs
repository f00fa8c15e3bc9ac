/*
 * Follows the client from the accepted login to a map it can play on, and checks what it asks for,
 * stores and shows at each step. The payloads come from MainRoad; a test either takes its
 * shortcuts logIn and enterGame or sends the same messages singly to look in between. The later
 * tests break the road off with cut messages, a grid that is late or missing, or a lost link. They
 * expect a usable screen afterwards, which assertAlive checks for most of them.
 */
namespace Vorlan.Tests;

/// <summary>From the login to a playable map, message by message.</summary>
public class MainRoadTests
{
    [Fact]
    public void Payloads_have_the_lengths_of_the_protocol()
    {
        // Guards the builders themselves. The sum is 1 byte, 6 block lengths of 4, and contents of
        // 2, 2, 1262, 2, 1163 and 59 bytes; the 1262 are a count and 180 entries of 7.
        Assert.Equal(2515, MainRoad.gameData().length);
        // 3 bytes, 199 empty names of 2, "Test map" with 10, then 13 for the NPC and 18 for the
        // monster, each with its count.
        Assert.Equal(442, MainRoad.mapTemplates().length);
        Assert.Equal(1443, MainRoad.grid().length);
    }

    [Fact]
    public void New_client_asks_for_all_data_and_then_for_its_map()
    {
        using var client = new GameClient();
        client.receive(ServerCommand.NOT_MAP_COMMAND, MainRoad.loginAccepted);
        // Nothing is stored yet, so every kind of data is asked for: one request for the game
        // data, and one each for maps, skills and items.
        Assert.Equal(["-87", "-28 06", "-28 07", "-28 08"], client.sent());

        client.receive(ServerCommand.GAME_DATA, MainRoad.gameData());
        client.receive(ServerCommand.NOT_MAP_COMMAND, MainRoad.mapTemplates());
        client.receive(ServerCommand.NOT_MAP_COMMAND, MainRoad.skillData);
        // The last item part is held back to show that the client does not go on with incomplete
        // data.
        foreach (Payload part in MainRoad.itemData[..3]) client.receive(ServerCommand.NOT_MAP_COMMAND, part);
        Assert.Empty(client.sent());

        client.receive(ServerCommand.NOT_MAP_COMMAND, MainRoad.itemData[3]);
        // The fourth part completes the data, and just then the client moves on to the requests
        // for its map.
        Assert.Equal(["-28 0D", "-38"], client.sent());
        Assert.DoesNotContain(true, LoginScreen.pendingDownloads);
        Assert.Equal("Test map", MapTiles.mapNames[MainRoad.MAP]);
        Assert.Equal("Hit", GameScreen.classes[0].skillTemplates[0].name);
    }

    [Fact]
    public void Next_login_loads_the_stored_data_and_asks_for_nothing()
    {
        using var client = new GameClient();
        MainRoad.logIn(client);
        client.sent();
        // Empties the static data as a restart would, while the records that logIn caused to be
        // stored stay. What is there afterwards must therefore come from the store.
        MapTiles.mapNames = [];
        GameScreen.classes = [];
        GameScreen.dataLoaded = false;

        client.receive(ServerCommand.NOT_MAP_COMMAND, MainRoad.loginAccepted);
        Assert.Equal(["-28 0D", "-38"], client.sent());
        Assert.Equal(200, MapTiles.mapNames.Length);
        // The class read back from the stored skills, as the list was emptied above.
        Assert.Single(GameScreen.classes);
    }

    [Theory]
    [InlineData("VLmap", "-28 06")]
    [InlineData("VLskill", "-28 07")]
    [InlineData("VLitem1", "-28 08")]
    [InlineData("VL_part", "-87")]
    [InlineData("VL_image", "-87")]
    public void Damaged_stored_data_are_fetched_again(string record, string request)
    {
        using var client = new GameClient();
        MainRoad.logIn(client);
        client.sent();
        GameScreen.dataLoaded = false;
        // Replaces one record by three bytes that cannot be read as such data. The other records
        // stay intact, so exactly one request may follow. VL_part and VL_image both belong to the
        // game data and lead to the same "-87".
        LocalStore.saveRecord(record, [1, 0x55, 0]);

        client.receive(ServerCommand.NOT_MAP_COMMAND, MainRoad.loginAccepted);
        Assert.Equal([request], client.sent());
    }

    [Fact]
    public void Broken_answer_is_asked_for_once_more_and_never_stored()
    {
        using var client = new GameClient();
        client.receive(ServerCommand.NOT_MAP_COMMAND, MainRoad.loginAccepted);
        client.sent();

        // The first five bytes of MainRoad.skillData; the message ends in the middle of the length
        // of the class name.
        var broken = Payload.fromHex("0701000100");
        client.receiveBroken(ServerCommand.NOT_MAP_COMMAND, broken);
        Assert.Equal(["-28 07"], client.sent());
        // Without a stored version the next login has to fetch the skills again instead of
        // trusting half of them.
        Assert.Null(LocalStore.loadRecord("VLskillVersion"));

        // The second failure ends the attempts: no further request, no wait dialog, but a dialog
        // that tells the player.
        client.receiveBroken(ServerCommand.NOT_MAP_COMMAND, broken);
        Assert.Empty(client.sent());
        Assert.False(GameView.isWaiting());
        Assert.NotNull(GameView.currentDialog);
    }

    [Fact]
    public void Map_without_a_packaged_grid_waits_for_the_servers_one()
    {
        using var client = new GameClient();
        MainRoad.logIn(client);
        client.receive(ServerCommand.CHAR_COMMAND, MainRoad.ownChar);
        client.receive(ServerCommand.TASK_GET, MainRoad.quest);
        client.receive(ServerCommand.OWN_STATS, MainRoad.ownStats);
        client.sent();

        client.receive(ServerCommand.MAP_INFO, MainRoad.mapInfo);
        // 0A is 10, the sub-command under which the grid comes back, and C7 is map 199.
        Assert.Equal(["-28 0AC7"], client.sent());
        Assert.True(Char.isLoadingMap);

        client.receive(ServerCommand.NOT_MAP_COMMAND, MainRoad.grid());
        // Sent once the grid is in. Other requests may stand beside it, hence Contains.
        Assert.Contains("-39", client.sent());
        Assert.False(Char.isLoadingMap);
        Assert.IsType<GameScreen>(GameView.currentScreen);

        var me = Char.myChar();
        Assert.Equal(("Tester", 200, 360, 100L), (me.name, me.cx, me.cy, me.maxHp));
        Assert.Equal(("Test map", 0), (MapTiles.mapName, MapTiles.zone));
        // One pixel below the surface at 360: 361 / 24 is row 15, the first row of ground.
        Assert.True(MapTiles.isTileType(200, 361, TileFlag.GROUND));
        Mob mob = Assert.Single(GameScreen.mobs.items);
        Assert.Equal((400, 360, 100L), (mob.x, mob.y, mob.hp));
        Npc npc = Assert.Single(GameScreen.npcs.items);
        // The message has the NPC at y 357, and the client stands it on the ground at 360.
        Assert.Equal((300, 360), (npc.cx, npc.cy));
    }

    [Fact]
    public void Grid_for_a_map_already_left_is_skipped()
    {
        using var client = new GameClient();
        MainRoad.logIn(client);
        client.receive(ServerCommand.CHAR_COMMAND, MainRoad.ownChar);
        client.receive(ServerCommand.MAP_INFO, MainRoad.mapInfo);
        // Two entries mean two grids on their way. The first to arrive belongs to the earlier
        // entry and has to be passed over.
        client.receive(ServerCommand.MAP_INFO, MainRoad.mapInfo);
        client.host.skipTime(4000);

        // A grid of 1 x 1 tiles; if it were taken, mapWidth would be 1 and loading would be over.
        client.receive(ServerCommand.NOT_MAP_COMMAND, new Payload().b(10, 1, 1, 5));
        Assert.True(Char.isLoadingMap);
        client.receive(ServerCommand.NOT_MAP_COMMAND, MainRoad.grid());
        Assert.False(Char.isLoadingMap);
        Assert.Equal(60, MapTiles.mapWidth);

        // No entry is waiting now, so a further grid must not replace the map in use.
        client.receive(ServerCommand.NOT_MAP_COMMAND, new Payload().b(10, 1, 1, 5));
        Assert.Equal(60, MapTiles.mapWidth);
    }

    /// <summary>Wherever the map's message ends, the player can go on: on the map with what there was, or on the server list with a reason.</summary>
    [Fact]
    public void Map_message_cut_anywhere_never_leaves_a_dead_window()
    {
        // The bytes before the position: 5 single ones, 2 + 8 for "Test map" and 1 more. From this
        // length on the client must manage to enter the map, even without a position.
        const int header = 16;
        using var client = new GameClient();
        byte[] whole = MainRoad.mapInfo.toArray();
        for (int length = 0; length < whole.Length; length++)
        {
            // One client goes through all lengths. A cut within the header ends on the server
            // list, so the road is walked again before the next length.
            if (GameView.currentScreen is not GameScreen) MainRoad.enterGame(client);
            client.receiveBroken(ServerCommand.LEAVE_MAP);
            // receiveBroken is used because a handler may fail on the cut message; receive would
            // take the logged error for a failed test.
            client.receiveBroken(ServerCommand.MAP_INFO, new Payload().raw(whole[..length]));
            client.receiveBroken(ServerCommand.NOT_MAP_COMMAND, MainRoad.grid());
            assertAlive(isOnMap: length >= header);
        }
    }

    [Fact]
    public void Broken_grid_leads_back_to_the_server_list()
    {
        using var client = new GameClient();
        MainRoad.enterGame(client);
        client.receive(ServerCommand.MAP_INFO, MainRoad.mapInfo);
        // Announces 60 x 24 tiles but brings a single one.
        client.receiveBroken(ServerCommand.NOT_MAP_COMMAND, new Payload().b(10, 60, 24, 1));
        assertAlive(isOnMap: false);
    }

    [Fact]
    public void Grid_that_never_comes_leads_back_to_the_server_list()
    {
        using var client = new GameClient();
        MainRoad.enterGame(client);
        client.receive(ServerCommand.MAP_INFO, MainRoad.mapInfo);
        // After a single tick the client must still be waiting; 21 seconds later the next tick
        // must give up.
        client.tick(1);
        Assert.True(Char.isLoadingMap);
        client.host.skipTime(21000);
        client.tick(1);
        assertAlive(isOnMap: false);
    }

    [Fact]
    public void Link_lost_before_the_grid_leaves_the_server_list_alone()
    {
        using var client = new GameClient();
        MainRoad.enterGame(client);
        client.receive(ServerCommand.MAP_INFO, MainRoad.mapInfo);
        // The reset has to end the wait for the grid as well. Otherwise the time limit would
        // strike later and open a dialog over a server list that has nothing to do with it.
        GameView.resetToLoginScreen(GameView.serverSelectScreen);
        Assert.False(Char.isLoadingMap);
        client.host.skipTime(21000);
        client.tick(1);
        Assert.Null(GameView.currentDialog);
    }

    [Fact]
    public void Nothing_that_lay_over_the_game_lies_over_the_front_screens()
    {
        using var client = new GameClient();
        MainRoad.enterGame(client);
        client.receive(ServerCommand.LARGE_MESSAGE, new Payload().s(1).t("A letter").b(0));
        ChatInputBox.getInstance().startChat(GameScreen.getInstance(), "");
        // The add-on's panel has an input box of its own besides the shared ChatInputBox, so the
        // reset must close both.
        AutoPlayPanel.instance.inputBox.startChat(AutoPlayPanel.instance, "");
        GameView.resetToLoginScreen(GameView.serverSelectScreen);
        Assert.Equal((null, null, false, false),
            (SpeechBubble.scrollBubble, SpeechBubble.scroller, ChatInputBox.instance!.shown, AutoPlayPanel.instance.inputBox.shown));
    }

    private static void assertAlive(bool isOnMap)
    {
        // Each of these flags, if left set, would keep the player from acting.
        Assert.False(Char.isLoadingMap || Char.isInputLocked || Char.isChangingMap);
        Assert.Equal(isOnMap ? typeof(GameScreen) : typeof(ServerSelectScreen), GameView.currentScreen!.GetType());
        // Off the map a dialog must give the reason; on the map none may be in the way.
        Assert.Equal(isOnMap, GameView.currentDialog == null);
    }

    [Fact]
    public void Other_player_appears_once()
    {
        using var client = new GameClient();
        MainRoad.enterGame(client);
        // enterGame has already added this player. The same id again must leave one entry, not
        // two.
        client.receive(ServerCommand.ADD_CHAR, MainRoad.otherChar);
        Char other = Assert.Single(GameScreen.chars.items);
        Assert.Equal(("Other", 250, 360), (other.name, other.cx, other.cy));
    }
}
