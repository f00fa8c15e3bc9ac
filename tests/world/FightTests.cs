/*
 * Checks how taps, clicks, keys, skill presses and the automatic fight turn into a focus, a walk,
 * a blow or a sent message. A test opens its own TestWorld, places monsters, NPCs or players round
 * the own character, which stands at x 720, and then calls a method of the screen or feeds input
 * through world.host and lets world.tick() work it off. Time moves by host.skipTime, so pauses
 * cost no real waiting. Results are read from world.me, from static state of GameScreen and
 * GameView, and from world.sent(), which hands over what was sent since its last call.
 */
namespace Vorlan.Tests.World;

/// <summary>Taps, keys and what the own character does about its focus.</summary>
public class FightTests
{
    [Fact]
    public void The_nearest_object_is_hit_and_an_NPC_before_all()
    {
        using var world = new TestWorld();
        Mob far = world.addMob(700);
        Mob near = world.addMob(730);
        Assert.Same(near, world.screen.findObjectAt(728, 350));
        Assert.Same(far, world.screen.findObjectAt(715, 360));   // as near as the other one, but first in the list
        // The reach ends 30 pixels below the ground line at 360: y 390 still finds the monster,
        // 391 finds nothing.
        Assert.Same(far, world.screen.findObjectAt(700, 390));
        Assert.Null(world.screen.findObjectAt(700, 391));
    }

    [Fact]
    public void An_NPC_comes_before_players_but_not_before_a_monster_that_is_nearer()
    {
        using var world = new TestWorld();
        var npc = new Npc(0, Char.STATUS_STAND, 700, TestWorld.groundY, 0, 0);
        GameScreen.npcs.addElement(npc);
        // The player stands right under the tap and the NPC 28 pixels beside it, yet the NPC is
        // taken: here the kind counts before the distance.
        world.addPlayer(7, 728);
        Assert.Same(npc, world.screen.findObjectAt(728, TestWorld.groundY));
        Mob mob = world.addMob(728);
        // Against a monster the distance decides: at 728 it is 0 pixels away and the NPC 28, at
        // 700 it is the other way round.
        Assert.Same(mob, world.screen.findObjectAt(728, TestWorld.groundY));
        Assert.Same(npc, world.screen.findObjectAt(700, TestWorld.groundY));
    }

    /// <summary>Only its label leads through a door, and only while it shows.</summary>
    [Theory]
    [InlineData(true, true, true)]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    public void A_tap_on_the_label_of_a_door_enters_it(bool isOnLabel, bool isVisible, bool enters)
    {
        using var world = new TestWorld();
        PopUp label = new Waypoint(780, TestWorld.groundY - 48, 840, TestWorld.groundY, isEnter: true, isOffline: false, "Cave").label!;
        label.isVisible = isVisible;
        (int x, int y) = isOnLabel ? (label.x + label.w / 2, label.y + 5) : (830, TestWorld.groundY - 10);
        // A tap is given in screen coordinates, so the camera is subtracted from the position on
        // the map.
        world.host.tap(x - GameScreen.cameraX, y - GameScreen.cameraY);
        world.tick();
        // A single tap becomes a walk only when the time for a second click has run out, so 400 ms
        // pass before the result is read.
        world.host.skipTime(400);
        world.tick();
        // One of two things happens: a door that is entered has pressTicks at 10 and no walk
        // begins, while a tap that misses it leaves 0 and sets a walk target.
        Assert.Equal((enters ? 10 : 0, !enters), (label.pressTicks, world.me.moveTarget != null));
    }

    [Fact]
    public void A_boss_can_be_tapped_from_head_to_foot()
    {
        using var world = new TestWorld();
        var boss = new EffectDataMob(0, 680, 360, 70, 100, 100, 0);
        GameScreen.mobs.addElement(boss);
        // The heights reach from 80 to 5 pixels above the y of the boss, 360, and lie 20 pixels
        // beside its x.
        foreach (int y in new[] { 280, 320, 355 }) Assert.Same(boss, world.screen.findObjectAt(700, y));
    }

    [Theory]
    [InlineData(40, 300, 0, 300)]            // out at the left edge
    [InlineData(1420, 300, 1440, 300)]       // out at the right edge
    [InlineData(900, 200, 900, 360)]         // down to the ground
    [InlineData(900, 500, 900, 480)]         // into the ground: its own tile
    public void A_tap_sends_the_character_to_the_ground_below(int x, int y, int targetX, int targetY)
    {
        using var world = new TestWorld();
        // With a waypoint at both edges a tap near one is drawn right out of the map: x 40 becomes
        // 0 and 1420 becomes 60 * 24 = 1440, while the tapped height is kept.
        _ = new Waypoint(0, 336, 24, 384, false, false, "west");
        _ = new Waypoint(MapTiles.pixelWidth - 24, 336, MapTiles.pixelWidth, 384, false, false, "east");
        // Without flight the target has to be ground: y 200 drops to 360, while 500 lies inside
        // the ground and becomes the top of its own tile, 500 / 24 = 20 and 20 * 24 = 480.
        world.me.canFly = false;
        world.screen.walkTo(x, y);
        Assert.Equal((targetX, targetY), (world.me.moveTarget!.x, world.me.moveTarget.y));
    }

    /// <summary>Distance to the monster, reach of the skill; then whether the blow falls, where the character stands and goes.</summary>
    [Theory]
    [InlineData(30, 50, true, 720, null)]     // near enough
    [InlineData(20, 50, true, 720, null)]     // just right: one step back to 20 pixels
    [InlineData(5, 50, true, 705, null)]      // too near: back to 20 pixels
    [InlineData(120, 50, false, 720, 810)]    // too far: to 30 pixels before it
    [InlineData(61, 200, true, 720, null)]
    [InlineData(10, 200, true, 670, null)]    // a missile needs 60 pixels
    [InlineData(40, 200, false, 720, 700)]
    [InlineData(50, 200, true, 720, null)]    // as near as a walk there ends
    public void A_blow_needs_its_distance(int distance, int range, bool hits, int standX, int? walkX)
    {
        using var world = new TestWorld();
        world.learn(1, rangeX: range);
        world.me.mobFocus = world.addMob(720 + distance);
        // checkAttack answers and acts at once: it may move the character back or set a walk
        // target. With a reach of 50 a walk ends 20 pixels inside it, 840 - 30 = 810. With a reach
        // of 200 a monster at 730 puts the character back to 730 - 60 = 670 and the blow falls,
        // while one at 760 first asks for a walk to 760 - 60 = 700.
        Assert.Equal(hits, world.screen.checkAttack());
        Assert.Equal(standX, world.me.cx);
        Assert.Equal(walkX, world.me.moveTarget?.x);
    }

    [Fact]
    public void The_way_to_the_next_target_begins_while_a_dart_still_flies()
    {
        using var world = new TestWorld();
        world.learn(1);
        world.me.mobFocus = world.addMob(840);
        GameScreen.dartTable = [new DartTemplate()];
        // The launch has to succeed, or the test would say nothing about a dart in flight. The
        // blow is then refused, but the walk to 840 - 30 = 810 is set all the same.
        Assert.True(ProjectileEffect.launch(world.me, 0, 720, 340));
        Assert.False(world.screen.checkAttack());
        Assert.Equal(810, world.me.moveTarget?.x);
    }

    [Theory]
    [InlineData(199, false, 680)]
    [InlineData(199, true, 720)]
    [InlineData(40, false, 720)] // where nobody may strike
    public void Nobody_steps_back_from_a_boss_over_a_ledge_or_in_vain(int mapId, bool hasLedge, int standX)
    {
        using var world = new TestWorld();
        MapTiles.mapId = mapId;
        // Takes away the ground at x 680, where the step back would end. The index is the row
        // times mapWidth plus the column, 680 / 24 = 28.
        if (hasLedge) MapTiles.tileTypes[TestWorld.groundY / MapTiles.tileSize * MapTiles.mapWidth + 680 / MapTiles.tileSize] = 0;
        world.learn(1);
        world.me.mobFocus = new EffectDataMob(0, 0, 0, 70, 100, 100, 0) { x = 730, y = TestWorld.groundY };
        Assert.True(world.screen.checkAttack());
        // With the boss at 730 the step back ends at 730 - 50 = 680. Over missing ground or on map
        // 40 the character stays at 720, and the blow counts as possible in all three cases.
        Assert.Equal(standX, world.me.cx);
    }

    [Fact]
    public void A_skill_needs_its_KI()
    {
        using var world = new TestWorld();
        world.learn(1, manaUse: 100);
        Assert.True(world.screen.hasEnoughMpForSkill());
        // One point below the cost of 100 is enough to fail.
        world.me.mp = 99;
        Assert.False(world.screen.hasEnoughMpForSkill());
        // Single also shows that the check that passed before added no message.
        Assert.Equal(TextTable.notEnoughKi, Assert.Single(GameScreen.mainTicker.box.queue.items).text);
    }

    [Fact]
    public void A_repeated_attack_ends_without_KI_and_with_another_skill()
    {
        using var world = new TestWorld();
        Skill other = world.learn(2);
        Skill skill = world.learn(1, rangeX: 60, manaUse: 10);
        // At 300 pixels with a reach of 60 an attack would have to walk, so a moveTarget left over
        // would betray a repetition that still runs.
        world.me.mobFocus = world.addMob(world.me.cx + 300);
        world.me.mp = 0;
        world.screen.autoAttack = 1;
        world.tick(10);
        Assert.Equal((0, null), (world.screen.autoAttack, world.me.moveTarget));

        // Choosing this skill first makes the press on the other one a change of skill, and that
        // change is what sets autoAttack back to 0.
        world.screen.useSkill(skill);
        world.screen.autoAttack = 1;
        world.screen.useSkill(other);
        Assert.Equal(0, world.screen.autoAttack);
    }

    [Fact]
    public void A_first_press_chooses_a_skill_and_the_next_one_uses_it()
    {
        using var world = new TestWorld();
        Skill first = world.learn(1);
        Skill second = world.learn(2, rangeX: 200);
        world.me.mobFocus = world.addMob(720 + 300);
        world.screen.useSkill(first);
        // Clears the walk and the messages that the first skill may have left, so that the checks
        // below see the second skill alone.
        world.me.moveTarget = null;
        world.sent();
        world.screen.useSkill(second);
        // The first press sends message 34 with the skill's id, 2, in two bytes and goes no
        // further.
        Assert.Equal(["34 0002"], world.sent());
        Assert.Null(world.me.moveTarget);
        world.screen.useSkill(second);
        // The second press attacks. The monster at 1020 is out of reach, so the walk ends 200 - 20
        // pixels before it: 1020 - 180 = 840.
        Assert.Equal(840, world.me.moveTarget!.x);
        // null stands for no skill and leaves the chosen one as it is.
        world.screen.useSkill(null);
        Assert.Same(second, world.me.currentSkill);
    }

    [Fact]
    public void Help_without_a_friend_is_not_chosen()
    {
        using var world = new TestWorld();
        Skill attack = world.learn(1);
        Skill help = world.learn(7, type: 2);
        world.me.mobFocus = world.addMob(720 + 300);
        // This skill is of type 2 and only a monster is in focus, so the press has no effect.
        world.screen.useSkill(help);
        Assert.Null(world.me.moveTarget);
        // Had the help become the chosen skill, this would be a first press that only chooses. A
        // walk after one press shows that the attack was still chosen.
        world.screen.useSkill(attack);
        Assert.NotNull(world.me.moveTarget);
    }

    [Fact]
    public void A_boss_that_has_leapt_away_is_no_target_any_more()
    {
        using var world = new TestWorld();
        world.learn(1, rangeX: 40);
        // The boss is on the character's own x, so the distance cannot be the reason for the
        // refusal; its STATUS_REST is.
        world.me.mobFocus = new BigMob72(0, world.me.cx, TestWorld.groundY, 72, 10, 100) { status = Mob.STATUS_REST };
        Assert.False(world.screen.checkAttack());
        Assert.Null(world.me.mobFocus);
    }

    [Fact]
    public void An_NPC_is_talked_to_once_in_a_while()
    {
        using var world = new TestWorld();
        Npc.templates = [new NpcTemplate { id = 0, name = "Bean seller" }];
        var npc = new Npc(0, Char.STATUS_STAND, 740, TestWorld.groundY, 0, 0);
        GameScreen.npcs.addElement(npc);
        world.me.npcFocus = npc;
        world.screen.checkAttack();
        Assert.Contains("33 0000", world.sent());
        // The dialog is out of the way and the NPC is still in focus, so only the time since the
        // last talk holds back the second call.
        InfoDialog.hide();
        world.screen.checkAttack();
        Assert.Empty(world.sent());
    }

    [Fact]
    public void Commands_are_about_the_player_in_focus()
    {
        using var world = new TestWorld();
        Char ann = world.addPlayer(7, 700, "Ann");
        Char dan = world.addPlayer(8, 700, "Dan");
        // Both calls fill the same static list, so the second one has to replace the rows of the
        // first: three remain, not six, with Dan as their param.
        world.screen.buildCharacterCommands(ann);
        world.screen.buildCharacterCommands(dan);
        Assert.Equal([TextTable.makeFriend, TextTable.trade, TextTable.playerActions[0]], GameView.panel.viewCommands.items.Select(row => row.caption));
        Assert.All(GameView.panel.viewCommands.items, row => Assert.Same(dan, row.param));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_skill_chosen_beside_a_player_is_for_him_or_for_nobody(bool isHere)
    {
        using var world = new TestWorld();
        Skill help = world.learn(7, type: 2);
        // The class offers just this one template, which puts the skill in the last row, the one
        // performed below with [^1].
        world.me.charClass = new SkillClassRecord { skillTemplates = [help.template] };
        Char ann = world.addPlayer(7, 700, "Ann");
        Char dan = world.addPlayer(8, 700, "Dan");
        world.screen.buildCharacterCommands(ann);
        // The focus moves to Dan after the rows were built for Ann, so the row has to go by its
        // own param and not by the focus.
        world.me.setFocusObject(dan);
        if (!isHere) GameScreen.chars.removeElement(ann);
        GameView.panel.viewCommands.items[^1].performAction();
        // With Ann on the map the skill turns to her and its pause starts. With her gone Dan stays
        // in focus, but the skill is not spent on him, as the missing pause shows.
        Assert.Equal((isHere ? ann : dan, isHere), (world.me.charFocus, help.isCoolingDown));
    }

    [Fact]
    public void One_bean_in_ten_seconds()
    {
        using var world = new TestWorld();
        // The empty first slot makes the search for a bean pass over null.
        world.me.bagItems = [null, new Item { template = new ItemTemplate(13, 6, 3, "Bean", "", 1, 0, 0, 0, true) }];
        world.screen.useHealBean();
        world.host.skipTime(9000);
        world.screen.useHealBean();
        Assert.Single(world.sent());
        world.host.skipTime(1100);
        world.screen.useHealBean();
        // This try comes 10.1 seconds after the first but only 1.1 after the refused one, so a
        // refused try must not start the wait again.
        Assert.Single(world.sent());
    }

    [Fact]
    public void The_automatic_fight_takes_the_skill_with_the_longest_pause()
    {
        using var world = new TestWorld();
        Skill weak = world.learn(1, coolDown: 500);
        Skill strong = world.learn(2, coolDown: 900);
        Skill charge = world.learn(10, coolDown: 9000);
        Skill costly = world.learn(3, coolDown: 9000, manaUse: 500);
        // The longest coolDown wins among the skills that can be used here: 900 beats 500, while
        // the two with 9000 are passed over, one of them asking for 500 KI. Empty slots are null
        // and have to be skipped.
        GameScreen.keySkills = [weak, strong, charge, costly, null, null, null, null, null, null];
        GameScreen.autoFight = GameScreen.autoFightEnabled = true;
        // The dead monster is the nearer one, 20 pixels against 180, so distance alone would
        // choose it.
        Mob dead = world.addMob(700, hp: 0);
        Mob alive = world.addMob(900);
        world.screen.autoFightStep();
        Assert.Same(alive, world.me.mobFocus);
        Assert.Same(strong, world.me.currentSkill);
        Assert.NotSame(dead, world.me.mobFocus);

        // Its blows take no key from the player.
        GameView.keyPressed[GameKey.left] = true;
        world.screen.autoFightStep();
        world.screen.performScreenAction(ScreenAction.attackOnArrival, null);
        Assert.True(GameView.keyPressed[GameKey.left]);
    }

    [Fact]
    public void The_automatic_fight_waits_while_a_boss_rests()
    {
        using var world = new TestWorld();
        GameScreen.keySkills = [world.learn(1)];
        GameScreen.autoFight = GameScreen.autoFightEnabled = true;
        // The resting boss is the only monster placed here and stands at the character's x, so an
        // empty focus means that it was left out for its status.
        GameScreen.mobs.addElement(new BigMob72(0, world.me.cx, TestWorld.groundY, 72, 10, 100) { status = Mob.STATUS_REST });
        world.screen.autoFightStep();
        Assert.Null(world.me.mobFocus);
    }

    /// <summary>
    /// Two clicks are a pair below 300 ms: 299 still attacks, 300 does not.
    /// </summary>
    [Theory]
    [InlineData(30, true)]
    [InlineData(299, true)]
    [InlineData(300, false)]
    public void One_click_selects_and_walks_and_two_clicks_attack(int pause, bool attacks)
    {
        using var world = new TestWorld();
        world.learn(1, rangeX: 60);
        Mob mob = world.addMob(900);
        (int x, int y) = (900 - GameScreen.cameraX, 350 - GameScreen.cameraY);
        world.host.tap(x, y);
        world.tick();
        Assert.Same(mob, world.me.mobFocus);
        // The focus is set at once, but the walk is held back until it is clear that no second
        // click follows. It then leads to the monster's own x, 900, with no distance kept for a
        // blow.
        Assert.Null(world.me.moveTarget);
        world.host.skipTime(310);
        world.tick();
        Assert.Equal(900, world.me.moveTarget!.x);

        // Ends the walk and lets 600 ms go by, so that the earlier click cannot pair with the next
        // one.
        world.me.moveTarget = null;
        world.host.skipTime(600);
        world.tick();
        (x, y) = (900 - GameScreen.cameraX, 350 - GameScreen.cameraY);
        // The camera may have moved, so the screen position is worked out anew before a tap.
        world.host.tap(x, y);
        world.tick();
        world.host.skipTime(pause);
        world.tick();
        (x, y) = (900 - GameScreen.cameraX, 350 - GameScreen.cameraY);
        world.host.tap(x, y);
        world.tick();
        Assert.Equal(attacks, world.me.taskCommand?.action == ScreenAction.attackOnArrival);
    }

    [Fact]
    public void Two_quick_clicks_on_the_ground_are_no_walk()
    {
        using var world = new TestWorld();
        for (int click = 0; click < 2; click++)
        {
            // No time passes between the clicks, so they are a pair, and no delayed walk may be
            // left over from either of them.
            world.host.tap(900 - GameScreen.cameraX, 350 - GameScreen.cameraY);
            world.tick();
        }
        world.host.skipTime(400);
        world.tick();
        Assert.Null(world.me.moveTarget);
    }

    [Fact]
    public void Only_keys_that_steer_are_lost_to_a_blow_that_goes_on_by_itself()
    {
        using var world = new TestWorld();
        world.learn(1, rangeX: 50);
        world.me.mobFocus = world.addMob(720 + 300);
        GameView.isPointerJustRelease = true;
        // The attack uses up the first two keys, which steer; the soft key and key 4 must survive
        // it, as must the pointer release set above.
        int[] keys = [GameKey.fire, GameKey.left, GameKey.LEFT_SOFT, 4];
        foreach (int key in keys) GameView.keyPressed[key] = true;
        world.screen.doAttack(forced: true);
        // The walk shows that the attack ran at all; without it the surviving keys would prove
        // nothing.
        Assert.NotNull(world.me.moveTarget);
        Assert.True(GameView.isPointerJustRelease);
        Assert.Equal([false, false, true, true], keys.Select(key => GameView.keyPressed[key]));
    }

    [Fact]
    public void A_drag_moves_the_view_and_is_no_tap()
    {
        using var world = new TestWorld();
        // Lets the camera come to rest, so that its later movement is due to the drag alone.
        world.tick(40);
        int start = GameScreen.cameraX;
        world.host.press(300, 150);
        world.tick();
        world.host.drag(260, 150);
        world.tick();
        // The map follows the pointer: 40 pixels to the left move the camera 40 to the right.
        Assert.Equal(start + 40, GameScreen.cameraX);
        world.host.release();
        world.tick();
        world.host.skipTime(400);
        world.tick(2);
        Assert.Null(world.me.moveTarget);
    }

    [Fact]
    public void Arrow_keys_turn_walk_and_jump()
    {
        using var world = new TestWorld();
        world.me.dir = 1;
        world.host.keyDown(HostKey.LEFT);
        world.tick();
        // The first tick only turns the character; it runs when the key stays down.
        Assert.Equal((-1, Char.STATUS_STAND), (world.me.dir, world.me.actionStatus));
        world.tick(3);
        Assert.Equal(Char.STATUS_RUN, world.me.actionStatus);
        Assert.True(world.me.cx < 720);
        world.host.keyUp(HostKey.LEFT);
        world.host.pressKey(HostKey.UP);
        world.tick(2);
        // y grows downwards, so a smaller cy is higher.
        Assert.True(world.me.cy < TestWorld.groundY);
    }
}
