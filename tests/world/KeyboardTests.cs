namespace Vorlan.Tests.World;

/// <summary>Keys, taps and typed text in the running game, on their way from the window to the own character.</summary>
public class KeyboardTests
{
    private static void hold(TestWorld world, int key, int ticks)
    {
        world.host.keyDown(key);
        world.tick(ticks);
        world.host.keyUp(key);
        world.tick();
    }

    [Fact]
    public void Return_strikes_the_player_in_focus_and_a_second_press_goes_on()
    {
        using var world = new TestWorld();
        Skill skill = world.learn(1, rangeX: 40);
        Char other = world.addPlayer(7, 730);
        other.pkMode = world.me.pkMode = 5;
        world.me.setFocusObject(other);
        world.host.pressKey(HostKey.RETURN);
        world.tick();
        Assert.Equal((1, 710), (world.me.dir, world.me.cx));
        Assert.NotEmpty(world.sent());

        // Who goes on tapping goes on fighting; a press after a pause ends it.
        foreach ((int pause, bool goesOn) in new[] { (100, true), (100, true), (700, true), (900, false), (100, true) })
        {
            (world.me.skillPaint, skill.lastUseTime) = (null, 0);
            world.host.skipTime(pause);
            world.host.pressKey(HostKey.RETURN);
            world.tick(2);
            Assert.Equal(goesOn, world.screen.autoAttack > 0);
        }
        hold(world, HostKey.LEFT, 1);
        Assert.Equal(0, world.screen.autoAttack);
    }

    [Fact]
    public void Return_opens_the_menu_of_the_player_one_stands_with()
    {
        using var world = new TestWorld();
        world.me.setFocusObject(world.addPlayer(7, 730));
        world.host.pressKey(HostKey.RETURN);
        world.tick(2);
        Assert.False(GameView.panel.isShow);
        world.me.update();
        world.host.pressKey(HostKey.RETURN);
        world.tick();
        Assert.True(GameView.panel.isShow);
    }

    [Fact]
    public void Return_for_the_one_who_asks_says_yes_once_the_request_could_be_read()
    {
        using var world = new TestWorld();
        Char asker = world.addPlayer(7, 730);
        world.me.setFocusObject(asker);
        world.screen.showPlayerRequestDialog(asker.charId);
        world.host.pressKey(HostKey.RETURN);
        world.tick();
        Assert.NotNull(world.screen.promptBar);
        world.sent();
        world.host.skipTime(700);
        world.host.pressKey(HostKey.RETURN);
        world.tick();
        Assert.Null(world.screen.promptBar);
        Assert.Equal(["-86 0100000007"], world.sent());
    }

    [Fact]
    public void Return_marks_the_nearest_when_nothing_is_marked_or_the_marked_one_was_left_behind()
    {
        using var world = new TestWorld();
        world.addMob(world.me.cx + 150);
        Mob near = world.addMob(world.me.cx - 60);
        world.host.pressKey(HostKey.RETURN);
        world.tick();
        Assert.Same(near, world.me.mobFocus);

        Mob beside = world.addMob(world.me.cx + 10);
        near.x += 2 * GameView.width;
        world.host.pressKey(HostKey.RETURN);
        world.tick();
        Assert.Same(beside, world.me.mobFocus);
    }

    [Fact]
    public void Return_means_the_marked_person_until_one_walks_on()
    {
        using var world = new TestWorld();
        Npc.templates = [new NpcTemplate(), new NpcTemplate { id = 1, name = "Bean seller" }];
        var npc = new Npc(1, Char.STATUS_STAND, world.me.cx + 40, TestWorld.groundY, 1, 0);
        GameScreen.npcs.addElement(npc);
        world.me.setFocusObject(npc);
        world.screen.checkAttack();
        Assert.Contains("33 0001", world.sent());
        InfoDialog.hide();

        Mob near = world.addMob(world.me.cx - 90);
        world.host.pressKey(HostKey.RETURN);
        world.tick();
        Assert.Same(npc, world.me.npcFocus);

        world.me.cx -= 100;
        world.host.pressKey(HostKey.RETURN);
        world.tick();
        Assert.Same(near, world.me.mobFocus);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void Beside_somebody_Return_talks_but_in_a_fight_it_goes_on(bool isFighting, bool strikes)
    {
        using var world = new TestWorld();
        Npc.templates = [new NpcTemplate { id = 18, name = "Scarecrow" }];
        GameScreen.npcs.addElement(new Npc(0, Char.STATUS_STAND, world.me.cx + 20, TestWorld.groundY, 0, 0));
        world.addMob(world.me.cx + 100);
        GameScreen.autoFight = isFighting;
        world.host.pressKey(HostKey.RETURN);
        world.tick();
        Assert.Equal((strikes, !strikes), (world.me.mobFocus != null, world.me.npcFocus != null));
    }

    [Fact]
    public void Beside_somebody_Return_strikes_a_boss_and_takes_what_it_leaves()
    {
        using var world = new TestWorld();
        Npc.templates = [new NpcTemplate { id = 18, name = "Scarecrow" }];
        GameScreen.npcs.addElement(new Npc(0, Char.STATUS_STAND, world.me.cx + 20, TestWorld.groundY, 0, 0));
        var boss = new EffectDataMob(0, world.me.cx + 150, TestWorld.groundY, 70, 100, 100, 0) { status = Mob.STATUS_STAND };
        GameScreen.mobs.addElement(boss);
        world.host.pressKey(HostKey.RETURN);
        world.tick();
        Assert.Same(boss, world.me.mobFocus);

        boss.status = Mob.STATUS_GONE;
        var loot = new ItemMap(-1, 9, 0, world.me.cx + 250, TestWorld.groundY, 0);
        GameScreen.mapItems.addElement(loot);
        world.host.pressKey(HostKey.RETURN);
        world.tick();
        Assert.Same(loot, world.me.itemFocus);
        Assert.Equal(loot.x, world.me.moveTarget?.x);
    }

    [Theory]
    [InlineData(20, "-20 0009")]
    [InlineData(45, null)]
    public void Things_are_picked_up_by_hand(int distance, string? request)
    {
        using var world = new TestWorld();
        var item = new ItemMap(-1, 9, 0, world.me.cx + distance, TestWorld.groundY, 0);
        GameScreen.mapItems.addElement(item);
        world.host.pressKey('q');
        world.tick();
        Assert.Same(item, world.me.itemFocus);
        if (request != null) Assert.Contains(request, world.sent());
        else Assert.Equal(item.x, world.me.moveTarget!.x);
    }

    [Fact]
    public void Return_goes_to_the_door_to_which_the_quest_leads()
    {
        using var world = new TestWorld();
        new Waypoint(world.me.cx + 30, TestWorld.groundY - 48, world.me.cx + 80, TestWorld.groundY, isEnter: true, isOffline: false, "Cave");
        world.me.waypointX = (short)(world.me.cx + 55);
        world.host.pressKey(HostKey.RETURN);
        world.tick(3);
        Assert.Equal(world.me.waypointX, world.me.moveTarget?.x);
    }

    [Fact]
    public void Who_flies_to_the_end_of_the_map_comes_down_to_the_exit()
    {
        using var world = new TestWorld();
        new Waypoint(0, TestWorld.groundY - 48, 24, TestWorld.groundY, isEnter: false, isOffline: false, "Meadow");
        (world.me.cx, world.me.cy, world.me.dir, world.me.canFly, world.me.actionStatus) = (60, TestWorld.groundY - 200, -1, true, Char.STATUS_FLY);
        world.host.keyDown(HostKey.LEFT);
        for (int i = 0; i < 100 && !Char.isChangingMap; i++) world.tick();
        Assert.True(Char.isChangingMap);
    }

    [Fact]
    public void Who_flies_to_the_top_of_the_map_stays_in_the_picture()
    {
        using var world = new TestWorld();
        hold(world, HostKey.UP, 120);
        Assert.True(world.me.cy < world.me.height);
        Assert.True(GameScreen.cameraY <= world.me.cy - world.me.height);
        world.tick(120);
        Assert.True(GameScreen.cameraY >= 0);
    }

    [Fact]
    public void F2_marks_the_person_of_the_quest_beside_one_before_what_lies_nearer()
    {
        using var world = new TestWorld();
        Npc.templates = [new NpcTemplate(), new NpcTemplate { id = 1, name = "Old Gust" }];
        world.addMob(world.me.cx + 5);
        var person = new Npc(0, Char.STATUS_STAND, world.me.cx + 40, TestWorld.groundY, 1, 0);
        GameScreen.npcs.addElement(person);
        GameScreen.questTargetNpcs = [1];
        world.host.pressKey(HostKey.F2);
        world.tick();
        Assert.Same(person, world.me.npcFocus);
    }

    /// <summary>Keys and taps at random where a ceiling becomes lower, as a cave has it: only the ceiling's own tiles carry its flag.</summary>
    [Theory]
    [InlineData(HostKey.LEFT)]
    [InlineData(HostKey.RIGHT)]
    public void Nobody_flies_into_the_rock_above_a_ceiling(int towardsLowPart)
    {
        const int step = 30, high = 8, low = 9;
        const int ground = 1, ceiling = 2, rock = 3;
        using var world = new TestWorld();
        for (int x = 0; x < MapTiles.mapWidth; x++)
        {
            int foot = x >= step == (towardsLowPart == HostKey.RIGHT) ? low : high;
            for (int y = 0; y <= foot; y++) MapTiles.tileIds[x + y * MapTiles.mapWidth] = y == foot ? ceiling : rock;
        }
        MapTiles.typeFlagTable = [[TileFlag.GROUND, TileFlag.CEILING]];
        MapTiles.typeIdTable = [[[ground], [ceiling]]];
        MapTiles.loadTileTypes(1);

        var random = new Random(1);
        for (int round = 0; round < 300; round++)
        {
            (world.me.cx, world.me.cy, world.me.actionStatus) = (step * MapTiles.tileSize + random.Next(-200, 200), TestWorld.groundY, Char.STATUS_STAND);
            for (int tick = 0; tick < 80; tick++)
            {
                if (random.Next(4) == 0) turnKey(HostKey.UP);
                if (random.Next(4) == 0) turnKey(towardsLowPart);
                if (round % 2 == 0 && tick == 20) world.screen.walkTo(random.Next(500, 900), random.Next(20, 350));
                world.tick();
                Assert.True(world.me.cy >= high * MapTiles.tileSize, $"{world.me.cx}, {world.me.cy}");
            }
        }

        void turnKey(int key)
        {
            if (random.Next(3) > 0) world.host.keyDown(key);
            else world.host.keyUp(key);
        }
    }

    [Fact]
    public void Short_presses_during_a_blow_count_when_it_is_over()
    {
        using var world = new TestWorld();
        Skill first = world.learn(1);
        Skill second = world.learn(2);
        GameScreen.keySkills[0] = first;
        GameScreen.keySkills[1] = second;
        world.screen.useSkill(first);
        world.me.skillPaint = new SkillAnimation();
        world.sent();
        world.host.pressKey('2');
        world.host.pressKey('m');
        world.screen.updateKey();
        Assert.Same(first, world.me.currentSkill);
        world.me.skillPaint = null;
        world.tick();
        Assert.Same(second, world.me.currentSkill);
        Assert.Equal(["34 0002", "29"], world.sent());
    }

    [Fact]
    public void The_exhausted_can_answer_and_write()
    {
        using var world = new TestWorld();
        (world.me.hp, world.me.reviveOffered) = (0, true);
        world.screen.center = new Command("Exhausted", ScreenAction.addFriend, world.addPlayer(7, 900));
        world.host.pressKey(HostKey.RETURN);
        world.tick();
        Assert.NotEmpty(world.sent());

        world.screen.center = null;
        ChatInputBox.getInstance().openChat(world.screen, "");
        world.tick();
        world.host.typeText("help");
        world.host.pressKey(HostKey.RETURN);
        world.tick();
        Assert.Contains(world.sent(), request => request.EndsWith("68656C70"));
    }

    [Fact]
    public void With_the_chat_line_open_the_map_still_takes_taps()
    {
        using var world = new TestWorld();
        var line = ChatInputBox.getInstance();
        line.openChat(world.screen, "");
        tap(world, GameView.halfWidth, line.y + 5);
        world.host.skipTime(400);
        world.tick();
        Assert.Null(world.me.moveTarget);
        tap(world, 100, 150);
        world.host.skipTime(400);
        world.tick();
        Assert.InRange(world.me.moveTarget!.x, GameScreen.cameraX + 60, GameScreen.cameraX + 140);
        Assert.True(line.shown);
    }

    private static void tap(TestWorld world, int x, int y)
    {
        world.host.press(x, y);
        world.tick();
        world.host.release();
        world.tick();
    }

    [Fact]
    public void A_press_on_a_button_that_ends_on_the_map_is_no_tap()
    {
        using var world = new TestWorld();
        world.host.press(GameScreen.beanButtonX + 10, GameScreen.beanButtonY + 10);
        world.tick();
        world.host.drag(100, 100);
        world.tick();
        world.host.release();
        world.tick();
        world.host.skipTime(400);
        world.tick();
        Assert.Null(world.me.moveTarget);
    }

    /// <summary>The second one ends in the tick in which the first can't become a double tap any more.</summary>
    [Fact]
    public void A_tap_that_follows_another_one_soon_counts()
    {
        using var world = new TestWorld();
        world.me.canFly = false;
        tap(world, 100, 150);
        world.host.press(400, 150);
        world.tick();
        world.host.skipTime(310);
        world.host.release();
        world.tick();
        int first = world.me.moveTarget!.x;
        world.host.skipTime(400);
        world.tick();
        Assert.InRange(world.me.moveTarget!.x - first, 250, 350);
    }

    [Fact]
    public void Quick_taps_on_different_places_lead_from_one_to_the_next()
    {
        using var world = new TestWorld();
        world.me.canFly = false;
        tap(world, 100, 150);
        tap(world, 400, 150);
        int first = world.me.moveTarget!.x;
        world.host.skipTime(400);
        world.tick();
        Assert.InRange(world.me.moveTarget!.x - first, 250, 350);
    }
}
