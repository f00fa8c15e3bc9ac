/*
 * Checks what the game screen does around the fight: where the camera goes, how skills sit on
 * keys, which bytes a command or a chat line sends, and how notices, rising texts and the HP bar
 * run on from tick to tick. A test sets fields in a new TestWorld, calls methods of the screen or
 * lets ticks pass, and reads the result, much of it from static fields of GameScreen. A sent
 * message is written as its number followed by its bytes in hexadecimal, and world.sent() empties
 * the list.
 */
namespace Vorlan.Tests.World;

/// <summary>Camera, slots, commands and the short displays of the game screen.</summary>
public class GameScreenTests
{
    /// <summary>
    /// The right stop is (mapWidth - 1) * 24 - 512 and wins over the left stop of 24: with 10 tiles
    /// it is 216 - 512 = -296.
    /// </summary>
    [Theory]
    [InlineData(60, 100, 1, 24)]       // held at the left edge
    [InlineData(60, 720, 1, 549)]      // 720 - 256 + 85
    [InlineData(60, 1400, -1, 904)]    // held at the right edge: 59 * 24 - 512
    [InlineData(10, 100, 1, -296)]     // a map narrower than the view ends at its right edge
    public void The_camera_stays_on_the_map(int mapWidth, int x, int dir, int expected)
    {
        using var world = new TestWorld();
        MapTiles.mapWidth = mapWidth;
        (world.me.cx, world.me.dir) = (x, dir);
        GameScreen.setupCamera();
        Assert.Equal(expected, GameScreen.cameraX);
    }

    [Fact]
    public void The_camera_arrives_at_its_target()
    {
        using var world = new TestWorld();
        GameScreen.cameraTargetX = GameScreen.cameraX + 1;
        int ticks = 0;
        // One pixel takes four ticks. The limit of 10 ends the loop should the camera hang short
        // of its target.
        while (GameScreen.cameraX != GameScreen.cameraTargetX && ticks < 10)
        {
            GameScreen.updateCamera();
            ticks++;
        }
        Assert.Equal(4, ticks);
    }

    [Fact]
    public void On_one_map_the_ground_shakes_for_fifteen_ticks()
    {
        using var world = new TestWorld();
        MapTiles.mapId = 137;
        int shaking = 0;
        // The tick counter itself is the loop variable, because the shaking on this map goes by
        // it.
        for (GameView.gameTick = 100; GameView.gameTick < 200; GameView.gameTick++)
        {
            world.screen.update();
            if (GameScreen.shakeTicks >= 1) shaking++;
        }
        Assert.Equal(15, shaking);
    }

    [Fact]
    public void A_dragon_is_seen_as_far_as_the_own_character_stays_in_view()
    {
        using var world = new TestWorld();
        (world.screen.summonX, world.screen.summonY) = (world.me.cx, world.me.cy);
        world.screen.startSpecialMode(false);
        world.screen.update();
        Assert.InRange(world.screen.summonY, GameScreen.cameraY + 100, GameScreen.cameraY + GameScreen.viewHeight);
        // Lifts the dragon further than the view can follow without losing the character. The
        // character then comes first and stays above the bar at the bottom.
        world.screen.summonY -= 300;
        world.screen.update();
        Assert.InRange(world.me.cy, GameScreen.cameraY, GameScreen.cameraY + GameScreen.viewHeight - GameScreen.hudBarHeight);
    }

    [Fact]
    public void New_characters_get_their_skills_on_the_first_keys()
    {
        using var world = new TestWorld();
        world.learn(2);
        world.learn(5);
        world.screen.loadKeySkills(null);
        // null means that no keys are stored. Ten slots are sent: the learned skills 2 and 5, then
        // FF, which is -1, for the empty ones.
        Assert.Equal(["-113 0205FFFFFFFFFFFFFFFF"], world.sent());
    }

    [Fact]
    public void The_skill_bar_appears_with_the_second_skill_on_a_key()
    {
        using var world = new TestWorld();
        world.learn(2);
        world.learn(5);
        world.screen.loadKeySkills([2]);
        world.screen.loadOnScreenSkills([2]);
        world.tick();
        // A negative x keeps the bar off the screen while only one skill has a key.
        Assert.True(GameScreen.skillButtonsX < 0);
        world.screen.loadKeySkills([2, 5]);
        world.tick();
        Assert.True(GameScreen.skillButtonsX > 0);
    }

    [Fact]
    public void A_skill_moves_to_the_chosen_slot()
    {
        using var world = new TestWorld();
        Skill skill = world.learn(5);
        // Skill 5 starts in slot 1. The fifth menu row puts it in slot 4, and slot 1 has to be
        // emptied, or 05 would be sent twice.
        world.screen.loadKeySkills([-1, 5]);
        world.screen.showSetKeySkillMenu(skill.template);
        GameView.menu.commands.items[4].performAction();
        Assert.Equal(["-113 FFFFFFFF05FFFFFFFFFF"], world.sent());
    }

    [Fact]
    public void A_command_without_listener_sends_its_request()
    {
        using var world = new TestWorld();
        Char other = world.addPlayer(7, 700);
        // Player 8 is in focus while the commands name player 7, so a command that took the focus
        // instead of its param would send the wrong id.
        world.me.charFocus = world.addPlayer(8, 700);
        var invitation = new ClanInvitation { clanId = 3, inviteCode = 4 };
        // The menu entry sends mapItemId, 673 = 02A1, and not the 5 given to the constructor.
        var guide = new Npc(5, 0, -100, 100, 5, 0) { mapItemId = 673 };
        GameView.menu.selected = 0;
        (int action, object? param, string bytes)[] cases =
        [
            (ScreenAction.acceptDuel, null, "-59 0103FFFFFFFF"),
            (ScreenAction.inviteToDuel, other, "-59 000300000007"),
            (ScreenAction.acceptPractice, other, "-59 010400000007"),
            (ScreenAction.addFriend, other, "-80 0100000007"),
            (ScreenAction.inviteToTrade, other, "-86 0000000007"),
            (ScreenAction.acceptClan, invitation, "-57 010000000300000004"),
            (ScreenAction.inviteToClan, other, "-57 0000000007"),
            (ScreenAction.playerMenuEntry, (other, 300), "-30 4000000007012C"),
            (ScreenAction.npcMenuEntry, guide, "-20 02A1"),
            (ScreenAction.returnHome, null, "-15"),
            (ScreenAction.reviveNow, null, "-16"),
        ];
        foreach (var (action, param, bytes) in cases)
        {
            world.screen.performScreenAction(action, param);
            Assert.Equal([bytes], world.sent());
        }
        // He has left the map meanwhile.
        GameScreen.remove(other);
        // Once the player is gone from the map the same param sends nothing, and neither does an
        // unknown action.
        foreach (int action in new[] { ScreenAction.inviteToDuel, ScreenAction.inviteToClan, ScreenAction.playerMenuEntry, 999999 })
        {
            world.screen.performScreenAction(action, action == ScreenAction.playerMenuEntry ? (other, 300) : other);
            Assert.Empty(world.sent());
        }
    }

    [Fact]
    public void Chat_goes_to_the_map_to_the_last_speaker_or_to_the_add_on()
    {
        using var world = new TestWorld();
        GameScreen.secondTicker.speakerId = 7;
        world.screen.onChatFromMe("hi", "");
        world.screen.onChatFromMe("hi", TextTable.chatPlayer);
        world.screen.onChatFromMe("k5", "");
        world.screen.onChatFromMe("k200", "");
        world.screen.onChatFromMe("ko", "");
        world.screen.onChatFromMe("", "");
        // A text follows its length in two bytes, and for the last speaker his id in four. Of the
        // lines with k, k5 goes out as message 21, k200 sends nothing at all, and ko is plain
        // chat; the empty line is dropped.
        Assert.Equal(["44 00026869", "-72 0000000700026869", "21 05", "44 00026B6F"], world.sent());
    }

    [Fact]
    public void Texts_that_rise_from_one_place_stay_above_each_other()
    {
        using var world = new TestWorld();
        for (int i = 0; i < 3; i++) GameScreen.addFlyingText("-1", 100 + 5 * i, 200, 0, -2, 0);
        GameScreen.addFlyingText("-1", 200, 200, 0, -2, 0);
        GameScreen.addFlyingText("-1", 100, 200, 0, 2, 0);
        // Rising texts that start close together stack by 10: x 100, 105 and 110 get 10, 20 and
        // 30. The one at 200 is too far off and the last one moves the other way, so both begin at
        // 10 again.
        Assert.Equal([10, 20, 30, 10, 10], GameScreen.flyLimit);
        for (int tick = 0; tick < 60; tick++) GameScreen.updateFlyingTexts();
        // A travel of -1 marks a text that has ended.
        Assert.All(GameScreen.flyTravel, travel => Assert.Equal(-1, travel));
    }

    [Fact]
    public void An_important_notice_runs_until_it_has_left_the_screen()
    {
        using var world = new TestWorld();
        // The leading ! makes the notice important and is cut off before the text is queued.
        world.screen.addServerNotice("!BOSS Kelbor appear at Hill");
        world.screen.addServerNotice("BOSS without a place");
        Assert.Equal("BOSS Kelbor appear at Hill", GameScreen.noticeQueue.firstElement().text);
        Assert.Equal("Kelbor", Assert.Single(AutoPlayPanel.instance.bossSightings.items).bossName);
        // The first notice stays in the queue until it has run out. The update that removes it
        // also starts the second, which runs but is not important.
        while (GameScreen.noticeQueue.size() == 2)
        {
            Assert.True(world.screen.importantNotice);
            world.screen.updateNotice();
        }
        Assert.Equal((true, false), (world.screen.noticeRunning, world.screen.importantNotice));
        for (int tick = 0; tick < 1000; tick++) world.screen.updateNotice();
        Assert.False(world.screen.noticeRunning);
    }

    [Fact]
    public void Of_many_notices_the_running_one_and_the_newest_stay()
    {
        using var world = new TestWorld();
        for (int i = 0; i < 9; i++) world.screen.addServerNotice(i.ToString());
        // Six of nine remain. 1, 2 and 3 are given up instead of 0, which is already running.
        Assert.Equal(["0", "4", "5", "6", "7", "8"], GameScreen.noticeQueue.items.Select(notice => notice.text));
    }

    [Fact]
    public void A_notice_that_comes_after_a_change_of_map_runs_from_the_edge()
    {
        using var world = new TestWorld();
        world.screen.addServerNotice("!Cut short by the way out");
        // After 100 updates the notice is still under way, so its position and width could pass
        // over to the next one.
        for (int tick = 0; tick < 100; tick++) world.screen.updateNotice();
        world.screen.switchToMe();
        Assert.False(world.screen.importantNotice);

        world.screen.addServerNotice("Welcome");
        Assert.Equal(GameView.width, world.screen.noticeX);
        Assert.Equal(GameFont.tahoma7bYellow.getWidth("Welcome"), world.screen.noticeWidth);
    }

    [Fact]
    public void Lost_HP_runs_out_of_the_bar_and_gained_HP_shows_at_once()
    {
        using var world = new TestWorld();
        (world.screen.shownHp, world.me.hp) = (1000, 0);
        world.me.reviveOffered = false;
        var shown = new List<long>();
        while (world.screen.shownHp > 0)
        {
            world.tick();
            shown.Add(world.screen.shownHp);
        }
        // Half of the difference, rounded down, goes per tick: 125 - 62 = 63. At 1 that half is 0,
        // so at least 1 has to go, or the loop would not end.
        Assert.Equal([500, 250, 125, 63, 32, 16, 8, 4, 2, 1, 0], shown);
    }

    [Fact]
    public void One_object_that_fails_does_not_stop_the_others()
    {
        using var world = new TestWorld();
        var last = new CountingMob();
        // The order matters: the counting monster stands behind one that throws and one that
        // removes itself while the list is walked, and still has to be updated in both ticks.
        GameScreen.mobs.addElement(new FailingMob());
        GameScreen.mobs.addElement(new LeavingMob());
        GameScreen.mobs.addElement(last);
        world.tick(2);
        Assert.Equal(2, last.updates);
        Assert.Equal(2, GameScreen.mobs.size());
        // The monster throws in both ticks but is logged once, so a lasting failure does not flood
        // the log.
        Assert.Single(world.host.log, line => line.Contains("broken on purpose"));
    }

    private sealed class FailingMob : Mob
    {
        public override void update() => throw new InvalidOperationException("broken on purpose");
    }

    private sealed class LeavingMob : Mob
    {
        public override void update() => GameScreen.mobs.removeElement(this);
    }

    private sealed class CountingMob : Mob
    {
        public int updates;
        public override void update() => updates++;
    }
}
