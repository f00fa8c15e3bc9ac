/*
 * Plays a TestWorld through its host with keys, taps and typed text, and checks what the own
 * character, the screen and the outgoing requests make of them. world.tick runs screen.update and
 * then screen.updateKey, so a press made before a tick is handled at the end of that tick. Tests
 * that call updateKey alone leave out the update in between. tick skips no time: the pauses that
 * decide about double presses, double taps and delays come from host.skipTime. sent() hands over
 * the requests since its last call, so some tests call it just to empty the list.
 */
namespace Vorlan.Tests.World;

/// <summary>Keys, taps and typed text in the running game, on their way from the window to the own character.</summary>
public class KeyboardTests
{
    /// <summary>
    /// The tick after keyUp lets the screen see the release, so the key doesn't count as held in
    /// what the test does next.
    /// </summary>
    private static void hold(TestWorld world, int key, int ticks)
    {
        world.host.keyDown(key);
        world.tick(ticks);
        world.host.keyUp(key);
        world.tick();
    }

    [Fact]
    public void Return_strikes_the_player_in_focus_and_two_quick_presses_go_on()
    {
        using var world = new TestWorld();
        Skill skill = world.learn(1, rangeX: 40);
        Char other = world.addPlayer(7, 730);
        other.pkMode = world.me.pkMode = FightMode.AGAINST_ALL;
        world.me.setFocusObject(other);
        world.host.pressKey(HostKey.RETURN);
        world.tick();
        // The target stands at 730, only 10 pixels away at first. The character ends 20 pixels to
        // the left of it and looks right, towards it.
        Assert.Equal((1, 710), (world.me.dir, world.me.cx));
        Assert.NotEmpty(world.sent());

        // Each pause is the time since the press before. 799 ms still make a pair, 800 don't. A
        // press during the repeated attack ends it, however soon it comes: that is why 100 gives
        // false after the first pair, but true after a press that left the repetition off.
        foreach ((int pause, bool goesOn) in new[] { (799, true), (100, false), (800, false), (100, true), (900, false), (100, true) })
        {
            (world.me.skillPaint, skill.lastUseTime) = (null, 0);
            // Animation and time of last use have just been cleared, so neither a blow in progress
            // nor the cool-down of 500 ms holds up the next press.
            world.host.skipTime(pause);
            world.host.pressKey(HostKey.RETURN);
            world.tick(2);
            Assert.Equal(goesOn, world.screen.autoAttack > 0);
        }
        // The last pair has started the repetition again; a single tick of an arrow key must be
        // enough to end it.
        hold(world, HostKey.LEFT, 1);
        Assert.Equal(0, world.screen.autoAttack);
    }

    [Fact]
    public void Return_just_before_the_own_death_and_after_it_opens_the_menu_of_the_dead()
    {
        using var world = new TestWorld();
        world.learn(1, rangeX: 40);
        world.me.mobFocus = world.addMob(730);
        world.host.pressKey(HostKey.RETURN);
        world.tick();
        (world.me.skillPaint, world.me.reviveOffered) = (null, true);
        world.me.startDie(world.me.cx, world.me.cy);
        // No time is skipped between the two presses, so they are as close as a quick pair. After
        // the death the second one must open the menu all the same, and not start the repeated
        // attack.
        world.screen.resetActionState();
        world.host.pressKey(HostKey.RETURN);
        world.tick();
        Assert.Equal((true, 0), (GameView.menu.shown, world.screen.autoAttack));
    }

    [Fact]
    public void Return_pressed_once_during_a_blow_ends_the_repeated_attack()
    {
        using var world = new TestWorld();
        Skill skill = world.learn(1, rangeX: 400);
        world.me.mobFocus = world.addMob(world.me.cx + 100);
        world.me.skillPaint = new SkillAnimation();
        world.screen.autoAttack = 1;
        world.host.skipTime(1000);
        world.host.pressKey(HostKey.RETURN);
        // The one press stays waiting while the blow lasts. Looking at it five times must not
        // count as further presses, which could switch the repetition on again. The screen's
        // update is left out, so it can't end the blow.
        for (int i = 0; i < 5; i++) world.screen.updateKey();
        Assert.Equal((0, 0), (world.screen.autoAttack, skill.lastUseTime));

        // It still strikes once.
        world.me.skillPaint = null;
        world.screen.updateKey();
        Assert.NotEqual(0, skill.lastUseTime);
    }

    [Fact]
    public void A_monster_below_a_bridge_leaves_the_arrow_keys_alone()
    {
        // Three tiles above the ground: 360 - 3 * 24 = 288. The monster on the ground is thus 72
        // pixels lower, more than the skill's rangeY of 50, and can't be reached from the bridge.
        const int bridgeY = TestWorld.groundY - 3 * MapTiles.tileSize;
        using var world = new TestWorld();
        // x counts pixels, so the loop sets the same ten tiles again and again: 600 to 839 are the
        // columns 25 to 34.
        for (int x = 600; x < 840; x++) MapTiles.setTileType(x, bridgeY, TileFlag.GROUND);
        world.me.cy = bridgeY;
        world.learn(1);
        world.me.mobFocus = world.addMob(700);
        world.screen.focusTarget(world.me.mobFocus);
        world.tick(30);
        // Waits of 10 to 14 ticks make the arrow key come at different moments of the attack.
        // autoAttack is set anew in each round because an arrow key ends it.
        for (int pause = 0; pause < 5; pause++)
        {
            world.screen.autoAttack = 1;
            world.tick(10 + pause);
            int x = world.me.cx;
            hold(world, HostKey.RIGHT, 5);
            Assert.True(world.me.cx > x, $"{world.me.cx} from {x}");
        }
    }

    [Fact]
    public void Return_marks_nobody_and_answers_no_request()
    {
        using var world = new TestWorld();
        world.learn(1);
        world.addMob(world.me.cx - 60);
        world.host.pressKey(HostKey.RETURN);
        world.tick();
        Assert.Null(world.me.mobFocus);

        Char asker = world.addPlayer(7, 730);
        world.me.setFocusObject(asker);
        world.screen.showPlayerRequestDialog(asker.charId);
        // After 700 ms a request can be answered, as the next test shows with the y key. So it
        // isn't the delay that keeps the bar open here, but that Return is no answer.
        world.host.skipTime(700);
        world.host.pressKey(HostKey.RETURN);
        world.tick(2);
        Assert.NotNull(world.screen.promptBar);
        Assert.False(GameView.panel.isShow);
    }

    [Fact]
    public void A_request_that_takes_the_place_of_another_isnt_accepted_unread()
    {
        using var world = new TestWorld();
        foreach (int asker in new[] { 7, 8 }) world.screen.showPlayerRequestDialog(world.addPlayer(asker, 730).charId);
        // No time has passed since the second request took the place of the first, so the key that
        // may have been meant for the first is ignored.
        Assert.Empty(accept());
        // Nor does a tap wait for the end of a blow.
        Command button = world.screen.promptBar!.leftCommand;
        world.me.skillPaint = new SkillAnimation();
        // This tap comes too early and during a blow. It must be dropped and not kept until the
        // 700 ms are over, or it would accept a request that nobody has read yet.
        world.host.tap(button.x + 5, button.y + 5);
        world.screen.updateKey();
        world.host.skipTime(700);
        world.screen.updateKey();
        Assert.Empty(world.sent());
        // Now the same key counts. The request ends in 8, the id of the second asker, and nothing
        // is sent for the first.
        Assert.Equal(["-86 0100000008"], accept());

        string[] accept()
        {
            world.host.pressKey('y');
            world.tick();
            return world.sent();
        }
    }

    [Theory]
    [InlineData(Char.STATUS_STAND, true)]
    [InlineData(Char.STATUS_RUN, false)]
    [InlineData(Char.STATUS_FLY, false)]
    public void Return_enters_an_exit_only_for_who_stands_there(int status, bool enters)
    {
        using var world = new TestWorld();
        new Waypoint(world.me.cx - 30, TestWorld.groundY - 48, world.me.cx + 30, TestWorld.groundY, isEnter: true, isOffline: false, "Cave")
            .label!.isVisible = true;
        (world.me.actionStatus, world.me.vx) = (status, 5);
        // The flag is set directly and only updateKey runs, so no update can change status or
        // speed before the key is looked at. vx is 5 in all three cases, which leaves the status
        // to decide.
        GameView.keyPressed[GameKey.fire] = true;
        world.screen.updateKey();
        Assert.Equal(enters, world.sent().Contains("-23"));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(5, false)]
    public void The_chat_button_takes_taps_only_where_it_is_shown(int pkMode, bool opens)
    {
        using var world = new TestWorld();
        (MapTiles.mapId, world.me.pkMode) = (103, (sbyte)pkMode);
        // The same point is tapped in both cases: with pkMode 0 the chat line opens, with 5 it
        // must stay closed.
        tap(world, GameScreen.chatButtonX + 17, GameScreen.chatButtonY + 17);
        Assert.Equal(opens, ChatInputBox.getInstance().shown);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(20)]
    public void A_tap_on_the_player_list_marks_the_player_in_any_quest(short quest)
    {
        using var world = new TestWorld();
        world.me.currentTask!.taskId = quest;
        // At x 100 the player is 620 pixels from the own character, so the mark can't come from
        // being near.
        Char other = world.addPlayer(7, 100);
        AutoPlayPanel.instance.showPlayerList = true;
        world.tick();
        tap(world, GameView.width - 20, AutoPlayPanel.instance.playerRowY(0) + 5);
        Assert.Same(other, world.me.charFocus);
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
        // At 20 pixels the item is asked for at once, by its id 9. At 45 the character has to walk
        // first, so the target is the item's place.
        if (request != null) Assert.Contains(request, world.sent());
        else Assert.Equal(item.x, world.me.moveTarget!.x);
    }

    [Fact]
    public void The_view_ends_at_the_top_of_the_map()
    {
        using var world = new TestWorld();
        hold(world, HostKey.UP, 120);
        // After 120 ticks upwards the character is in the topmost row of tiles. The camera has to
        // stop at 0 and not follow above the map.
        Assert.InRange(world.me.cy, 0, MapTiles.tileSize);
        Assert.Equal(0, GameScreen.cameraY);
    }

    /// <summary>Keys and taps at random where a ceiling becomes lower, as a cave has it: only the ceiling's own tiles carry its flag.</summary>
    [Theory]
    [InlineData(HostKey.LEFT)]
    [InlineData(HostKey.RIGHT)]
    public void Whoever_slips_past_the_edge_of_a_ceiling_falls_out_again(int towardsLowPart)
    {
        const int step = 30, high = 8, low = 9;
        const int ground = 1, ceiling = 2, rock = 3;
        using var world = new TestWorld();
        for (int x = 0; x < MapTiles.mapWidth; x++)
        {
            // The comparison with step comes first, then the equality. With RIGHT, the columns
            // from 30 on get the ceiling in row 9 and the others in row 8; with LEFT it is the
            // other way round. So towardsLowPart leads under the lower ceiling in both cases.
            int foot = x >= step == (towardsLowPart == HostKey.RIGHT) ? low : high;
            for (int y = 0; y <= foot; y++) MapTiles.tileIds[x + y * MapTiles.mapWidth] = y == foot ? ceiling : rock;
        }
        // Tiles of the first id list become GROUND, those of the second CEILING. Rock is in
        // neither and gets no flag, so it doesn't stop anyone. loadTileTypes comes last because it
        // works out the flags from the ids laid above.
        MapTiles.typeFlagTable = [[TileFlag.GROUND, TileFlag.CEILING]];
        MapTiles.typeIdTable = [[[ground], [ceiling]]];
        MapTiles.loadTileTypes(1);

        // The fixed seed gives the same keys and walks in each run, so a failure can be repeated.
        var random = new Random(1);
        for (int round = 0; round < 60; round++)
        {
            (world.me.cx, world.me.cy, world.me.actionStatus) = (step * MapTiles.tileSize + random.Next(-200, 200), TestWorld.groundY, Char.STATUS_STAND);
            for (int tick = 0; tick < 80; tick++)
            {
                if (random.Next(4) == 0) turnKey(HostKey.UP);
                if (random.Next(4) == 0) turnKey(towardsLowPart);
                if (round % 2 == 0 && tick == 20) world.screen.walkTo(random.Next(500, 900), random.Next(20, 350));
                world.tick();
            }
            world.host.keyUp(HostKey.UP);
            world.host.keyUp(towardsLowPart);
            // With both keys up there are 100 ticks to fall. The higher ceiling begins at 8 * 24 =
            // 192, so a smaller cy means that the character is stuck in the rock above it.
            world.tick(100);
            Assert.True(world.me.cy >= high * MapTiles.tileSize, $"{world.me.cx}, {world.me.cy}");
        }

        // Two calls in three press the key and one lets it go, so keys are held for longer than
        // they are free.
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
        // learn has made the second skill the current one, so the first is chosen again. The call
        // of sent() below drops what this has sent.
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
        // Each key counts once, and in the order of the presses: first the choice of skill 2, then
        // the request of the m key.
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
        // 68656C70 is "help" in ASCII, two hexadecimal digits for each letter.
        Assert.Contains(world.sent(), request => request.EndsWith("68656C70"));
    }

    [Fact]
    public void The_chat_line_leaves_taps_arrows_and_Tab_to_the_game()
    {
        using var world = new TestWorld();
        var line = ChatInputBox.getInstance();
        line.openChat(world.screen, "");
        tap(world, GameView.halfWidth, line.y + 5);
        // A single tap acts only when it can't become a double tap any more. Without this pause
        // the missing target would prove nothing.
        world.host.skipTime(400);
        world.tick();
        Assert.Null(world.me.moveTarget);
        tap(world, 100, 150);
        world.host.skipTime(400);
        world.tick();
        // The tap at 100 on the screen is cameraX + 100 on the map; 40 pixels either way are
        // allowed.
        Assert.InRange(world.me.moveTarget!.x, GameScreen.cameraX + 60, GameScreen.cameraX + 140);
        Assert.True(line.shown);

        hold(world, HostKey.LEFT, 5);
        Assert.True(world.me.cx < 720);
        Assert.Null(world.me.moveTarget);
        // One digit comes both as a key and as text. Only the text may reach the line, or it would
        // read 11.
        world.host.pressKey('1');
        world.host.typeText("1");
        world.tick();
        Assert.Equal("1", line.textField.text);

        Mob mob = world.addMob(world.me.cx - 60);
        world.host.pressKey(HostKey.TAB);
        world.tick();
        Assert.Equal((mob, "1"), (world.me.mobFocus, line.textField.text));
    }

    [Theory]
    [InlineData(900, null, false)]
    [InlineData(1000, null, true)]
    [InlineData(100, HostKey.F1, true)]
    [InlineData(100, HostKey.RETURN, true)]
    public void Letters_typed_on_after_the_line_has_closed_are_no_hot_keys(int pause, int? key, bool acts)
    {
        using var world = new TestWorld();
        ChatInputBox.getInstance().openChat(world.screen, "");
        world.tick();
        world.host.typeText("hel");
        ChatInputBox.getInstance().close();
        world.tick(2);
        // Each ignored letter starts the wait anew: 2700 ms pass in this loop and the key still
        // does nothing. After the last letter 900 ms are too short and 1000 are enough, while F1
        // or Return ends the wait at once.
        for (int i = 0; i < 3; i++)
        {
            world.host.skipTime(900);
            world.host.pressKey('a');
            world.tick();
            Assert.False(AutoSkillPanel.instance.autoAttack);
        }
        world.host.skipTime(pause);
        if (key != null) world.host.pressKey(key.Value);
        world.host.pressKey('a');
        world.tick();
        Assert.Equal(acts, AutoSkillPanel.instance.autoAttack);
    }

    [Fact]
    public void A_hot_key_acts_as_soon_as_the_player_has_closed_the_line()
    {
        using var world = new TestWorld();
        ChatInputBox.getInstance().openChat(world.screen, "");
        world.tick();
        world.host.typeText("x");
        // The first Backspace deletes the x, the second finds the line empty and closes it. No
        // time is skipped before the a, so closing by hand must not bring the wait that follows
        // close() in the test above.
        foreach (int key in new[] { HostKey.BACKSPACE, HostKey.BACKSPACE, 'a' })
        {
            world.host.pressKey(key);
            world.tick();
        }
        Assert.True(AutoSkillPanel.instance.autoAttack);
    }

    /// <summary>
    /// Press and release get a tick each, so the screen sees them one after the other. No time is
    /// skipped: who expects a walk has to let the time for a double tap pass afterwards.
    /// </summary>
    private static void tap(TestWorld world, int x, int y)
    {
        world.host.press(x, y);
        world.tick();
        world.host.release();
        world.tick();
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
        // The first tap has set its target although the second was already under way. The second
        // then moves the target by about 300 pixels, the distance between the taps; if it were
        // lost, the difference would be 0.
        Assert.InRange(world.me.moveTarget!.x - first, 250, 350);
    }
}
