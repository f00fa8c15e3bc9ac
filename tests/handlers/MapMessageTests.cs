/*
 * Checks what a map message does to the client: the own character, monsters, NPCs, items,
 * decorations, effects and the ship that brings players. Most tests enter the game through
 * MainRoad, fill a Map with what matters to them and send it, followed by a grid, since the map is
 * not complete before that. The helper enter does both and discards the requests; tests that look
 * at requests or need another grid send the two messages themselves. A second entry is what is
 * tested, so state from the first map can show up where it should not.
 */
namespace Vorlan.Tests;

public class MapMessageTests
{
    /// <summary>What a map message can hold; each list is written with its count.</summary>
    private sealed class Map
    {
        public int x = 200;
        /// <summary>
        /// Above the ground, which begins at 360, and too low to count as an arrival from above.
        /// </summary>
        public int y = 300;
        /// <summary>
        /// Written as the last byte of the message; together with y it decides whether a ship
        /// brings the character.
        /// </summary>
        public int arrivalMode;
        public readonly List<Payload> mobs = [];
        public readonly List<Payload> npcs = [];
        public readonly List<Payload> items = [];
        public readonly List<Payload> decorations = [];
        public readonly List<(string key, string value)> effects = [];

        /// <summary>
        /// The client reads by position, so the order of the lists is fixed. An empty list still
        /// writes its count.
        /// </summary>
        public Payload write()
        {
            var map = new Payload().b(MainRoad.MAP, 0, 1, 0, 0).t("Test map").b(3).s(x, y).b(0);
            // The argument map.b(...) is evaluated before the call, so the count comes in front of
            // its entries.
            writeList(map.b(mobs.Count), mobs);
            // A zero byte stands between the monsters and the count of the NPCs.
            writeList(map.b(0).b(npcs.Count), npcs);
            writeList(map.b(items.Count), items);
            // Decorations and effects are counted in two bytes, the lists before them in one.
            writeList(map.s(decorations.Count), decorations);
            map.s(effects.Count);
            effects.ForEach(effect => map.t(effect.key, effect.value));
            return map.b(0, arrivalMode);
        }

        /// <summary>
        /// Entries are copied without a length of their own; their fields must therefore be
        /// complete, or all that follows shifts.
        /// </summary>
        private static void writeList(Payload map, List<Payload> entries) => entries.ForEach(entry => map.raw(entry.toArray()));
    }

    private static void enter(GameClient client, Map map)
    {
        // The grid must come second: the client asks for it on account of the map message and
        // loads until it is there.
        client.receive(ServerCommand.MAP_INFO, map.write());
        client.receive(ServerCommand.NOT_MAP_COMMAND, MainRoad.grid());
        client.sent();
    }

    /// <summary>
    /// 5 of 10 HP at 400, 360. The last byte chooses between the two classes that template 70 can
    /// become.
    /// </summary>
    private static Payload mob(int templateId, bool isBig = false) => new Payload()
        .b(0, 0, 0, 0, 0, templateId, 0).l(5).b(1).l(10).s(400, 360).b(5, 0, isBig ? 1 : 0);

    /// <summary>
    /// Sent at y 357, like the NPC of MainRoad.mapInfo, which ends up standing at 360.
    /// </summary>
    private static Payload npc(int templateId) => new Payload().b(0).s(300, 357).b(templateId).s(0);

    [Fact]
    public void The_exhausted_lie_on_another_map_until_they_have_HP()
    {
        using var client = new GameClient();
        MainRoad.enterGame(client);
        var me = Char.myChar();
        (me.hp, me.reviveOffered, me.actionStatus) = (0, true, Char.STATUS_DEAD);
        enter(client, new Map());
        // Entering a map must not revive anybody: with 0 HP the character stays dead.
        Assert.True(me.isDead());
        me.hp = 1;
        // The state changes in update, once there is HP again. The offer to revive and its command
        // in the centre have to go at the same time.
        me.update();
        Assert.Equal((false, false, null), (me.isDead(), me.reviveOffered, GameScreen.getInstance().center));
    }

    [Fact]
    public void A_lock_of_the_server_lasts_on_the_next_map()
    {
        using var client = new GameClient();
        MainRoad.enterGame(client);
        // The same message locks with 1 and releases with 0; the player id says whom it concerns.
        void setLock(int starts) => client.receive(ServerCommand.SKILL_HOLD, new Payload().b(starts, 0, 42).i(MainRoad.PLAYER));
        setLock(1);
        enter(client, new Map());
        Assert.True(Char.myChar().isSkillLocked);
        // The release must still work on the new map, or the lock would last for good.
        setLock(0);
        Assert.False(Char.myChar().isSkillLocked);
    }

    [Fact]
    public void An_errand_ends_with_its_map()
    {
        using var client = new GameClient();
        MainRoad.enterGame(client);
        // The command refers to a target on the old map, so it must not run on the next one.
        Char.myChar().taskCommand = new Command("", ScreenAction.attackOnArrival);
        enter(client, new Map());
        Assert.Null(Char.myChar().taskCommand);
    }

    [Fact]
    public void Who_has_HP_again_arrives_standing()
    {
        using var client = new GameClient();
        MainRoad.enterGame(client);
        var me = Char.myChar();
        (me.hp, me.reviveOffered, me.actionStatus) = (0, true, Char.STATUS_DEAD);
        client.receive(ServerCommand.LEAVE_MAP);
        // The 70 HP arrive between the two maps, when no map is there to show it. Unlike the test
        // of the exhausted, no update is called: the entry itself has to set the character on its
        // feet.
        client.receive(ServerCommand.CHAR_COMMAND, new Payload().b(5).l(70));
        enter(client, new Map());
        Assert.Equal((70L, false, false, null), (me.hp, me.isDead(), me.reviveOffered, GameScreen.getInstance().center));
    }

    [Fact]
    public void An_unanswered_exit_keeps_whom_the_server_has_put_back()
    {
        using var client = new GameClient();
        MainRoad.enterGame(client);
        client.receive(ServerCommand.LEAVE_MAP);
        // The server answers the exit by putting the character back where it stands, so no map
        // message will follow.
        client.receive(ServerCommand.OWN_POSITION, new Payload().s(Char.myChar().cx, Char.myChar().cy));
        // Set by hand, as if the character had gone into the exit again. One tick before the jump
        // of the clock and one after let the 40 seconds pass between two updates; the wait must
        // end without leading off the map.
        Char.isChangingMap = true;
        client.tick();
        client.host.skipTime(40_000);
        client.tick();
        Assert.Equal((true, false), (GameView.currentScreen is GameScreen, Char.isChangingMap));
    }

    [Fact]
    public void Who_comes_back_while_the_ship_rises_stays()
    {
        using var client = new GameClient();
        MainRoad.enterGame(client);
        client.receive(ServerCommand.TELEPORT, new Payload().i(MainRoad.OTHER_PLAYER).b(1));
        // The ship that takes the player away is still rising. The return that follows has to
        // cancel the leaving, or the end of the ship's flight would remove the player who is back.
        client.receive(ServerCommand.CHAR_LEAVES, new Payload().i(MainRoad.OTHER_PLAYER));
        client.receive(ServerCommand.ADD_CHAR, MainRoad.otherChar);
        // Long enough for the ship to finish and disappear, which the next check confirms.
        client.tick(200);
        Assert.Equal(0, TeleportShip.ships.size());
        Assert.False(Assert.Single(GameScreen.chars.items).leavingInShip);
    }

    [Fact]
    public void Monsters_fan_out_and_keep_their_places()
    {
        using var client = new GameClient();
        MainRoad.enterGame(client);
        // The login brought a single template. Up to 72 are needed here, and 100 is left without
        // one on purpose.
        Array.Resize(ref Mob.templates, 73);
        for (int id = 0; id < Mob.templates.Length; id++) Mob.templates[id] ??= new MobTemplate { id = (sbyte)id };
        Mob.templates[0].type = Mob.TYPE_WALK_1;
        var map = new Map();
        map.mobs.AddRange([mob(0), mob(0), mob(100), mob(70), mob(70, isBig: true), mob(71), mob(72)]);
        enter(client, map);

        List<Mob> mobs = GameScreen.mobs.items;
        // Both monsters were sent at 400. They are moved apart to 410 and 409, looking opposite
        // ways, while shadowX keeps the place that the server named.
        Assert.Equal((410, -1, 400), (mobs[0].x, mobs[0].dir, mobs[0].shadowX));
        Assert.Equal((409, 1, 50), (mobs[1].x, mobs[1].dir, mobs[1].hpPercent));
        // A monster without a template stays in the list as gone. Leaving it out would shift the
        // index of each monster behind it.
        Assert.Equal(Mob.STATUS_GONE, mobs[2].status);
        // Template 70 gives EffectDataMob or, with the last byte set, BigMob; 71 and 72 have
        // classes of their own.
        Assert.Equal(
            [typeof(EffectDataMob), typeof(BigMob), typeof(BigMob71), typeof(BigMob72)],
            mobs[3..].Select(mob => mob.GetType()));
    }

    [Theory]
    [InlineData(0, 0, new int[0])]
    [InlineData(7, 1, new[] { 16 })]
    [InlineData(7, 2, new[] { 7, 8, 9, 16 })]
    [InlineData(20, 0, new[] { 7, 8, 9, 16 })]
    public void Some_people_turn_up_with_the_quests(int task, int step, int[] shown)
    {
        using var client = new GameClient();
        MainRoad.enterGame(client);
        // Templates 0 to 19 exist, so NPC 90 has none and must not appear, whatever the quest.
        Npc.templates = Enumerable.Range(0, 20).Select(id => new NpcTemplate { id = id }).ToArray();
        // Sets the progress directly; the task itself is there because enterGame has sent a quest.
        // At task 7 step 1 brings NPC 16, and step 2 adds 7, 8 and 9.
        Char.myChar().currentTask!.taskId = (short)task;
        Char.myChar().currentTask!.stepIndex = step;
        var map = new Map();
        map.npcs.AddRange(new[] { 6, 7, 8, 9, 16, 90 }.Select(npc));
        enter(client, map);
        Assert.Equal(shown, GameScreen.npcs.items.Select(npc => npc.template!.id));
    }

    [Fact]
    public void Bean_tree_tells_its_state_and_opens_its_menu()
    {
        using var client = new GameClient();
        MainRoad.enterGame(client);
        Npc.templates = Enumerable.Range(0, 5).Select(id => new NpcTemplate { id = id }).ToArray();
        var map = new Map();
        map.npcs.Add(npc(4));
        // Not sent through enter, which would throw away the request for the tree's state that is
        // checked below.
        client.receive(ServerCommand.MAP_INFO, map.write());
        client.receive(ServerCommand.NOT_MAP_COMMAND, MainRoad.grid());
        Assert.Contains("-34 02", client.sent());

        // 85 empty places make 84 the last valid index. An entry there afterwards can just come
        // from the picture number in the tree's message.
        SmallImageCache.entries = new FrameStrip?[85];
        client.receive(ServerCommand.MAGIC_TREE, new Payload().b(0).s(84).t("Tree").s(1, 2).b(1).s(3, 5).t("").i(60).b(1, 7, 8, 0));
        BeanTree tree = GameScreen.beanTree!;
        Assert.Equal((3, 5, 60, 7), (tree.beanCount, tree.maxBeans, tree.secondsLeft, tree.beanSlotX[0]));
        Assert.NotNull(SmallImageCache.entries[84]);
        // Sub-command 1 carries the rows of the menu without a count; they run to the end of the
        // message.
        client.receive(ServerCommand.MAGIC_TREE, new Payload().b(1).t("Harvest", "Close"));
        Assert.Equal(["Harvest", "Close"], GameView.menu.commands.items.Select(row => row.caption));
    }

    [Theory]
    [InlineData(0, 5, -1)]
    [InlineData(1, 10, 2)]
    [InlineData(1, 11, -1)]
    [InlineData(2, 5, -1)]
    [InlineData(5, 0, 5)]
    public void Ship_brings_whoever_arrives_from_above(int arrivalMode, int y, int shipKind)
    {
        using var client = new GameClient();
        MainRoad.enterGame(client);
        // Differs from the arrival modes tested with it, so that a ship of kind 2 can be told to
        // come from the race. In mode 1 it comes up to y 10 and no longer at 11; mode 5 brings
        // kind 5 instead.
        Char.myChar().race = 2;
        enter(client, new Map { arrivalMode = arrivalMode, y = y });
        Assert.Equal(shipKind, TeleportShip.ships.items.LastOrDefault()?.kind ?? -1);
        Assert.Equal(shipKind != -1, Char.myChar().isTeleporting);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(100, 1)]
    [InlineData(101, -1)]
    [InlineData(1339, -1)]
    [InlineData(1340, -1)]
    public void Own_character_looks_into_the_map(int x, int dir)
    {
        using var client = new GameClient();
        MainRoad.enterGame(client);
        // Starts out looking the wrong way at the edges. The map is 60 * 24 = 1440 wide: up to 100
        // the character turns right, from 1340 on left, and in between it keeps its direction.
        Char.myChar().dir = x <= 1339 ? -1 : 1;
        enter(client, new Map { x = x });
        Assert.Equal(dir, Char.myChar().dir);
    }

    [Fact]
    public void Effect_texts_that_are_no_numbers_are_skipped()
    {
        using var client = new GameClient();
        MainRoad.enterGame(client);
        GamePanel.graphicsLevel = 0;
        var map = new Map();
        // Three numbers are too few, an x is no number, and "rain" is no weather type. Four
        // numbers are enough, with -1 loops and a pause of 1 by default; the text with nine gives
        // loops, pause, mode and both loop ends as well.
        map.effects.AddRange([("eff", "12.1.300"), ("eff", "12.1.300.x"), ("eff", "12.1.300.200"), ("eff", "13.1.3.2.3.5.2.6.9"), ("beff", "rain"), ("other", "")]);
        enter(client, map);
        List<Effect> effects = EffectRegistry.effects.items;
        Assert.Equal(2, effects.Count);
        Assert.Equal((12, 1, 300, 200, -1, 1), (effects[0].id, effects[0].layer, effects[0].x, effects[0].y, effects[0].loops, effects[0].pause));
        Assert.Equal((3, 5, 2, 6, 9), (effects[1].loops, effects[1].pause, effects[1].mode, effects[1].loopStart, effects[1].loopEnd));
    }

    [Fact]
    public void Weather_begins_by_the_size_and_the_camera_of_its_own_map()
    {
        using var client = new GameClient();
        MainRoad.enterGame(client);
        (MapTiles.pixelWidth, MapTiles.pixelHeight, GameScreen.cameraY) = (240, 120, 2000);
        // The small size and the low camera set above play the part of a former map. The new one
        // measures 1440 x 576, and the weather must not be laid out before these values are in
        // place.
        var map = new Map();
        map.effects.AddRange([("beff", $"{WeatherEffects.SNOW}"), ("beff", $"{WeatherEffects.AIRSHIP}"), ("beff", $"{WeatherEffects.SNOW}")]);
        enter(client, map);
        WeatherEffects[] weather = [.. WeatherEffects.effects.items];
        // Snow was sent twice but may begin once.
        Assert.Equal([WeatherEffects.SNOW, WeatherEffects.AIRSHIP], weather.Select(effect => effect.type));
        // Some flake has to lie beyond 1200, which a width of 240 could not give; in the same way
        // the height must reach past 500.
        Assert.InRange(weather[0].particleX.Max(), 1200, MapTiles.pixelWidth + 10);
        Assert.InRange(weather[0].particleY.Max(), 500, MapTiles.pixelHeight);
        Assert.InRange(weather[1].shipY, GameScreen.cameraY, GameScreen.cameraY + GameView.height);
    }

    [Theory]
    [InlineData(1, 5)]
    [InlineData(2, 2400)]
    [InlineData(3, 5)]
    public void The_first_airship_crosses_the_picture_however_one_arrives(int arrivalMode, int y)
    {
        // A map of 110 * 24 = 2640 pixels with ground at 2400. Arriving at y 5 leaves a long way
        // down, so a ship placed by the camera's first position would end up out of the picture.
        const int width = 60, height = 110, groundRow = 100;
        using var client = new GameClient();
        MainRoad.enterGame(client);
        var map = new Map { arrivalMode = arrivalMode, y = y };
        map.effects.Add(("beff", $"{WeatherEffects.AIRSHIP}"));
        client.receive(ServerCommand.MAP_INFO, map.write());
        client.receive(ServerCommand.NOT_MAP_COMMAND, new Payload().b(10, width, height)
            .repeat(width * height, (data, cell) => data.b(cell / width >= groundRow ? 1 : 0)));
        WeatherEffects ship = WeatherEffects.effects.items.Single(effect => effect.type == WeatherEffects.AIRSHIP);
        // Gives the arrival time to pass before the ship is compared with where the camera is
        // then.
        client.tick(200);
        Assert.InRange(ship.shipY, GameScreen.cameraY, GameScreen.cameraY + GameView.height);
    }

    [Fact]
    public void Repeated_decorations_alternate()
    {
        using var client = new GameClient();
        MainRoad.enterGame(client);
        // One template with picture 57 and an offset of -40. The number returns as 0039 in the
        // request for the picture.
        client.receive(ServerCommand.BACKGROUND_TEMPLATES, new Payload().s(1, 57).b(2).s(0, -40).b(1, 9, 9));
        var map = new Map();
        // Template 0 in five neighbouring columns of row 2. The last is at 4 * 24 = 96 and 2 * 24
        // = 48.
        for (int tile = 0; tile < 5; tile++) map.decorations.Add(new Payload().s(0, tile, 2));
        client.receive(ServerCommand.MAP_INFO, map.write());
        client.receive(ServerCommand.NOT_MAP_COMMAND, MainRoad.grid());

        Assert.Equal([0, 0, 0, 2, 0], MapTiles.backgroundItems.items.Select(item => item.transform));
        Assert.Equal((96, 48, -40), (MapTiles.backgroundItems.items[4].x, MapTiles.backgroundItems.items[4].y, MapTiles.backgroundItems.items[4].offsetY));
        // Five decorations share the picture, but it is asked for once. Single with a value counts
        // the equal requests and lets others stand beside it.
        Assert.Single(client.sent(), "-32 0039");
        // The answer got lost with the link.
        BackgroundItem.dropPlaceholders();
        // With the placeholder gone the picture counts as missing, so the same map has to ask for
        // it again.
        client.receive(ServerCommand.MAP_INFO, map.write());
        client.receive(ServerCommand.NOT_MAP_COMMAND, MainRoad.grid());
        Assert.Single(client.sent(), "-32 0039");

        byte[] png = TestHost.makeImage(20, 20).texture.encode();
        client.receive(ServerCommand.BACKGROUND_IMAGE, new Payload().s(57).block(png));
        client.tick(20);
        Assert.Equal(20, BackgroundItem.imageCache.get("57")!.getWidth());
        // The next map does not use the picture, so the entry has to leave the cache.
        enter(client, new Map());
        Assert.Null(BackgroundItem.imageCache.get("57"));
    }

    [Fact]
    public void Items_lie_on_the_map_once_and_go_to_whoever_picks_them_up()
    {
        using var client = new GameClient();
        MainRoad.enterGame(client);
        MainRoad.giveItems(client);
        var map = new Map();
        // After -2 another two-byte number follows, after 0 none. The second entry repeats id 1
        // and must be skipped, yet read to its end, so that the gold behind it is found.
        map.items.AddRange([new Payload().s(1, MainRoad.STONE, 5, 5).i(-2).s(30), new Payload().s(1, MainRoad.STONE, 9, 9).i(0), new Payload().s(2, MainRoad.GOLD, 5, 5).i(0)]);
        enter(client, map);
        Assert.Equal([1, 2], GameScreen.mapItems.items.Select(item => item.id));

        // The item on the map tells how to read the end of the message: for gold it is 500 in the
        // second number, shown as a flying text; for the stone below it is the quantity 3, shown
        // as a notice.
        client.receive(ServerCommand.OWN_PICK_UP, new Payload().s(2).t("").s(1, 500));
        Assert.Equal(500, Char.myChar().gold);
        Assert.Equal([("+500", GameFont.KIND_YELLOW)], client.takeFlyingTexts());
        client.receive(ServerCommand.OWN_PICK_UP, new Payload().s(1).t("").s(3));
        Assert.Equal(["You have received 3 Item " + MainRoad.STONE], client.takeNotices());
        // A removed item must not stay in focus. The pick-up does not take an item off the list,
        // as gold 2 is still there at the end; REMOVE_MAP_ITEM does.
        Char.myChar().itemFocus = GameScreen.mapItems.items.Find(item => item.id == 1);
        client.receive(ServerCommand.REMOVE_MAP_ITEM, new Payload().s(1));
        Assert.Null(Char.myChar().itemFocus);
        Assert.Equal([2], GameScreen.mapItems.items.Select(item => item.id));
        // Gone before the news of it comes, which is no fault of the message.
        client.receive(ServerCommand.OWN_PICK_UP, new Payload().s(1).t("").s(3));
        // Even without the item the rest of the message has to be read, or the client would log
        // unread bytes.
        Assert.DoesNotContain(client.host.log, line => line.Contains("unread"));
    }

    [Theory]
    [InlineData(0, false, 0, 0)]
    [InlineData(1, true, 500, 1)]
    [InlineData(2, true, 50, 0)]
    [InlineData(3, true, 500, 1)]
    [InlineData(5, true, 500, 0)]
    public void Messages_wait_while_the_own_character_travels(int kind, bool isPaused, int ticks, int ships)
    {
        using var client = new GameClient();
        MainRoad.enterGame(client);
        // Clears ships that the entry may have left, so that the count below belongs to this
        // message.
        TeleportShip.ships.removeAllElements();
        client.receive(ServerCommand.TELEPORT, new Payload().i(MainRoad.PLAYER).b(kind));
        Assert.Equal((isPaused, ticks, ships), (Controller.queuePaused, GameScreen.inputUnlockTicks, TeleportShip.ships.size()));
        // The unlock time is an upper limit: after that many ticks messages must flow again,
        // whether or not a ship came. Kind 0 pauses nothing, and its 0 ticks do nothing.
        client.tick(ticks);
        Assert.False(Controller.queuePaused);
    }
}
