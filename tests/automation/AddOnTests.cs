/*
 * Checks the add-on's hub the way a player meets it: the tests press its keys, choose commands
 * with perform, answer its question box with onChatFromMe, and let it work with update. Each test
 * opens a TestWorld first and disposes of it at the end. The outcome is read from the hub's
 * fields, from the game's static state, or from world.sent(), which hands out the requests made
 * since the last call, so a reading also clears the list for the next one. The hub is a single
 * shared object, so several tests switch off again what they switched on. The last test walks
 * through the menus instead of one job.
 */
using Vorlan.Tests.World;

namespace Vorlan.Tests.Automation;

/// <summary>The add-on's hub: questions, keys and the jobs that run on each tick.</summary>
public class AddOnTests
{
    /// <summary>
    /// The same object serves all the tests of this class. A test therefore sets the fields it
    /// depends on itself, as with starItemIndex, rather than expecting a fresh panel.
    /// </summary>
    private static readonly AutoPlayPanel hub = AutoPlayPanel.instance;

    /// <summary>
    /// Answers from 1 to 3 become the time scale; 0.9, 3.1, letters and an empty line leave it at
    /// 1. Command 2 must open the box first, and every answer closes it, also a refused one.
    /// </summary>
    [Theory]
    [InlineData("2.5", 2.5)]
    [InlineData("3", 3)]
    [InlineData("0.9", 1)]
    [InlineData("3.1", 1)]
    [InlineData("fast", 1)]
    [InlineData("", 1)]
    public void The_game_runs_one_to_three_times_as_fast(string answer, double speed)
    {
        using var world = new TestWorld();
        hub.perform(2, null);
        Assert.True(hub.inputBox.shown);
        foreach (char letter in answer) hub.inputBox.textField.keyPressed(letter);
        hub.onChatFromMe(answer, "");
        Assert.Equal(speed, Program.timeScale);
        Assert.False(hub.inputBox.shown);
        // A message is queued just for a refused answer that has some text. So "3.1" gives one,
        // "2.5" gives none because it was accepted, and an empty line counts as giving up and
        // stays silent.
        Assert.Equal(answer.Length > 0 && speed == 1, GameScreen.mainTicker.box.queue.size() > 0);
    }

    [Fact]
    public void A_locked_player_stays_the_focus()
    {
        using var world = new TestWorld();
        Char other = world.addPlayer(7, 700);
        world.me.charFocus = other;
        // The key locks whoever is in focus at that moment. The lines below then lose this focus
        // to a monster, and a single update has to bring the player back and drop the monster,
        // since both can't stay marked. The same key pressed again ends the lock.
        hub.handleKey('i');
        world.me.charFocus = null;
        world.me.mobFocus = world.addMob(700);
        hub.update();
        Assert.Same(other, world.me.charFocus);
        Assert.Null(world.me.mobFocus);
        hub.handleKey('i');
        Assert.False(hub.targetLock);
    }

    [Fact]
    public void The_orb_is_brought_to_its_keeper()
    {
        using var world = new TestWorld();
        MapTiles.mapId = 86;
        BagRecord.byKey.put("44", new BagRecord { frames = [2322] });
        (world.me.bag, world.me.teamFlag, world.me.maxHp) = (44, 8, 100);
        hub.handleKey('h');
        // The order counts as well as the content: one key press sends all four requests at once,
        // without any update in between.
        Assert.Equal(["33 001E", "22 1E0002", "27 0002", "32 001E02"], world.sent());
    }

    /// <summary>
    /// "[A]Zoe" joins fourth but is listed second, next to the other name with the same tag. Those
    /// without a tag follow in the order of their coming, Yen before Wu, and the name that begins
    /// with $ is left out.
    /// </summary>
    [Fact]
    public void The_player_list_keeps_clans_together()
    {
        using var world = new TestWorld();
        foreach (string name in new[] { "[A]Xi", "Yen", "$helper", "[A]Zoe", "Wu" })
        {
            // The id grows with the number of characters present, so that no two of them share
            // one.
            world.addPlayer(GameScreen.chars.size() + 10, 700, name);
        }
        hub.showPlayerList = true;
        hub.update();
        // The flag is needed only while update fills the list. It is taken back before the
        // assertion, so that a failure doesn't leave the shared hub with the list switched on.
        hub.showPlayerList = false;
        Assert.Equal(["[A]Xi", "[A]Zoe", "Yen", "Wu"], hub.playerList.items.Select(player => player.name));
    }

    /// <summary>
    /// Follows one upgrade through its stages: the question for the number of stars, one paid try,
    /// the wait for its result, the sale of a bar when the gold is gone, and the end when another
    /// item lies in the slot.
    /// </summary>
    [Fact]
    public void The_star_upgrade_pays_sells_gold_bars_and_ends()
    {
        using var world = new TestWorld();
        Item coat = item(1);
        world.me.bagItems = [coat, item(457)];
        (hub.starItemIndex, hub.usingGoldBars) = (0, false);
        // The command alone starts nothing. autoStar comes on only with the answer, here 2 as the
        // limit of stars.
        hub.perform(10, coat);
        hub.inputBox.textField.setText("2");
        hub.onChatFromMe("2", "");
        Assert.True(hub.autoStar);

        world.me.gold = 6_000_000;
        GameView.gameTick = 20;
        hub.update();
        Assert.Equal(["-81 010100", "32 001500"], world.sent());
        // On a slow line no further star is paid for, also when there is more gold meanwhile.
        world.me.gold += 10;
        GameView.gameTick = 40;
        hub.update();
        Assert.Empty(world.sent());

        world.me.gold = 0;
        // The keeper created below has template number 39, so the table needs 40 entries, 0 to 39,
        // to be indexed by it.
        Npc.templates = [.. Enumerable.Range(0, 40).Select(id => new NpcTemplate { id = id })];
        GameScreen.npcs.addElement(new Npc(0, Char.STATUS_STAND, 730, TestWorld.groundY, 39, 0));
        hub.update();
        // With no gold the hub turns to slot 1, where item 457 lies, and sells from there instead
        // of trying the upgrade again.
        Assert.Equal(["7 01010001"], world.sent());

        // The slot is the same but the item has another template. Without this check the hub would
        // go on paying for a thing that the player never chose.
        world.me.bagItems[0] = item(2);
        hub.update();
        Assert.False(hub.autoStar);
    }

    /// <summary>
    /// The first list holds the near misses: another ability with the right value, the same result
    /// twice in a row, and the right ability with 15 instead of 20. Each of them must lead to
    /// exactly one more roll. In the second list the wanted text has another form, without a
    /// percentage.
    /// </summary>
    [Theory]
    [InlineData("Strong Wind +20%", "Fire Fist +20%", "Fire Fist +20%", "Strong Wind +15%", "Strong Wind +20%")]
    [InlineData("Stone Skin: armour +8", "Strong Wind +20%", "Fire Fist +20%", "Stone Skin: armour +8")]
    public void The_ability_is_rolled_until_it_is_the_chosen_one(string wanted, params string[] rolled)
    {
        using var world = new TestWorld();
        (world.me.gems, world.me.gold) = (1000, 1000);
        GamePanel.abilityText = "Fire Fist +10%";
        hub.perform(11, wanted);
        // Drops whatever the start has sent, so that the loop below counts from an empty list.
        world.sent();
        foreach (string ability in rolled)
        {
            world.run(3400, hub.update);
            Assert.Equal(["112 00", "32 000502", "32 000500"], world.sent());
            // On a slow line nothing more is asked for, as it would roll the wanted one away. A chat line takes gems, too.
            world.me.gems -= 5;
            hub.abilityHistory.addElement(GamePanel.abilityText!);
            world.run(3400, hub.update);
            Assert.Empty(world.sent());
            GamePanel.abilityText = ability;
            hub.abilityHistory.addElement(ability);
        }
        // The loop takes 5 gems a round, at most 20 of the 1000, so it is the matching text and
        // not poverty that ends the rolling here.
        world.run(3400, hub.update);
        Assert.False(hub.autoAbility);
        Assert.Empty(world.sent());
    }

    /// <summary>
    /// Both commands work as switches. The first call starts the job, for the stars after the
    /// answer, and the second one stops it without asking anything. A second call that merely
    /// started again would go on spending.
    /// </summary>
    [Fact]
    public void What_costs_something_ends_at_the_players_word()
    {
        using var world = new TestWorld();
        (world.me.gems, world.me.gold, world.me.bagItems) = (1000, 6_000_000, [item(1)]);
        hub.perform(11, "Strong Wind +20%");
        hub.perform(11, "Strong Wind +20%");
        hub.perform(10, world.me.bagItems[0]);
        hub.inputBox.textField.setText("2");
        hub.onChatFromMe("2", "");
        hub.perform(10, world.me.bagItems[0]);
        Assert.Equal((false, false), (hub.autoAbility, hub.autoStar));
    }

    [Fact]
    public void An_upgrade_is_tried_at_the_same_pace_until_it_succeeds()
    {
        using var world = new TestWorld();
        (world.me.gold, world.me.bagItems) = (6_000_000, [item(1)]);
        hub.perform(10, world.me.bagItems[0]);
        hub.inputBox.textField.setText("2");
        hub.onChatFromMe("2", "");
        int requests = 0;
        // Ten minutes of game time in which every request is answered by raising combineResults at
        // once. Without these answers the hub would wait, as it does on a slow line. About 1810
        // requests in 600,000 ms make one every 331 ms on average, and the narrow range would show
        // both a drift and a doubled pace.
        world.run(600_000, () =>
        {
            hub.update();
            int sent = world.sent().Length;
            requests += sent;
            LinkState.now.combineResults += sent;
        });
        Assert.InRange(requests, 1800, 1820);
        // A limit of 0 is reached by an item without stars, so the next update ends the job and
        // reports it.
        hub.starLimit = 0;
        hub.update();
        Assert.False(hub.autoStar);
        Assert.Equal("Xong!", GameScreen.mainTicker.box.queue.lastElement().text);
    }

    /// <summary>
    /// Options that cost nothing outlive any change of character, while the costly ones last only
    /// as long as the same name comes back: "Lam" keeps them, "Minh" loses them. This must hold
    /// whether or not the player asked for the options to be kept.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void With_another_character_only_what_costs_something_ends(bool isKept)
    {
        using var world = new TestWorld();
        GameClock.update();
        hub.handleKey('a');
        AutoBeanPanel beans = AutoBeanPanel.instance;
        (AutoChat.instance.mapChatOn, AutoPlay.instance.pickUpOn, beans.hpPercent) = (true, true, 50);
        AutoStatPanel.instance.autoOn = AutoChat.instance.worldChatOn = beans.autoGive = hub.autoRevive = hub.autoStar = true;
        if (isKept)
        {
            AutoChat.instance.perform(5, null);
            beans.perform(8, null);
        }
        foreach (var (name, goesOn) in new[] { ("Lam", true), ("Minh", false) })
        {
            LoginState.now = new LoginState();
            // The clock ticks once after the new login and before the name is set, and once more
            // afterwards, so the hub meets a login whose name still changes.
            GameClock.update();
            Char.myChar().name = name;
            GameClock.update();
            // Opening a menu can read kept options back. It is done before the check, since a
            // costly option could otherwise return this way for the wrong character.
            AutoChat.instance.show();
            beans.show();
            Assert.True(AutoSkillPanel.instance.autoAttack && AutoChat.instance.mapChatOn && AutoPlay.instance.pickUpOn && beans.hpPercent == 50);
            bool[] costly = [AutoStatPanel.instance.autoOn, AutoChat.instance.worldChatOn, beans.autoGive, hub.autoRevive, hub.autoStar];
            Assert.All(costly, isOn => Assert.Equal(goesOn, isOn));
        }
    }

    [Fact]
    public void Revival_is_asked_for_only_when_dead()
    {
        using var world = new TestWorld();
        (world.me.gems, world.me.reviveOffered, hub.autoRevive) = (1, true, true);
        GameView.gameTick = 20;
        hub.update();
        Assert.Empty(world.sent());
        world.me.hp = 0;
        // Raised above the ground, so that the revived character has to fall: the last assertion
        // expects full HP and STATUS_FALL, not a character standing in the air.
        world.me.cy -= 100;
        hub.update();
        hub.autoRevive = false;
        Assert.Equal(["-16"], world.sent());
        Assert.Equal((100, Char.STATUS_FALL), (world.me.hp, world.me.actionStatus));
    }

    /// <summary>
    /// Newer appearances stand first, so the kill belongs to Village and leaves the row of Hill
    /// open. Both wordings of an appearance are understood. A notice that only begins like one must
    /// not add a boss, which the last assertion checks.
    /// </summary>
    [Fact]
    public void A_kill_closes_the_newest_appearance_of_a_boss()
    {
        using var world = new TestWorld();
        MapTiles.mapNames = ["Hill", "Village"];
        var tracker = new BossTracker();
        tracker.onServerNotice("BOSS Kelbor vừa xuất hiện tại Hill");
        tracker.onServerNotice("BOSS Kelbor appear at Village");
        tracker.onServerNotice("Lam vừa tiêu diệt Kelbor mọi người đều ngưỡng mộ");
        tracker.onServerNotice("BOSS somewhere");
        ObjectList<BossInfo> rows = tracker.bosses["Kelbor"];
        Assert.Equal([("Village", 1, "Lam"), ("Hill", 0, "")], rows.items.Select(row => (row.mapName, row.mapIndex, row.killer)));
        Assert.EndsWith("(0s trước)", rows.items[0].getDeathTimeText());
        Assert.Single(tracker.bosses);
    }

    [Fact]
    public void The_tired_take_the_big_tea_first()
    {
        using var world = new TestWorld();
        world.me.bagItems = [item(211), item(212)];
        AutoTrainPanel.instance.useVitalityItem();
        // Slot 1 is used although slot 0 holds a tea too, so the choice goes by the item and not
        // by its place in the bag.
        Assert.Equal(["-43 000101"], world.sent());
    }

    [Fact]
    public void Nothing_is_allocated_while_all_is_off()
    {
        using var world = new TestWorld();
        world.me.vitality = 100;
        // Warms everything up first: compiling the methods and creating objects on first use would
        // otherwise count as memory taken by a tick.
        tick(400);
        // The runtime itself may need memory once.
        Assert.Contains(0, Enumerable.Range(0, 5).Select(_ => allocatedBy(() => tick(400))).ToArray());

        static long allocatedBy(Action action)
        {
            // Counts for this thread alone, so tests that run beside this one don't spoil the
            // number. The delegate was created by the caller, before the first reading.
            long before = GC.GetAllocatedBytesForCurrentThread();
            action();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }

        static void tick(int count)
        {
            for (int i = 0; i < count; i++)
            {
                GameView.gameTick++;
                GameClock.update();
                hub.update();
            }
        }
    }

    private static Item item(int templateId) =>
        new() { template = new ItemTemplate(templateId, 0, 3, "Item " + templateId, "", 1, 0, 0, 0, false) };

    /// <summary>Goes through all menus, each row in a game of its own. It opens another menu, asks, tells, or reads differently afterwards.</summary>
    [Fact]
    public void Every_row_of_every_menu_does_something()
    {
        var idle = new List<string>();
        // Walks the menus level by level. A path lists the rows to choose from the main menu on:
        // [2, 0] is its third row and then the first row of the menu that this opens. The empty
        // path only opens the main menu.
        var paths = new Queue<int[]>([[]]);
        int rows = 0;
        while (paths.TryDequeue(out int[]? path))
        {
            using var world = new TestWorld();
            world.learn(1);
            GameScreen.keySkills[0] = world.me.currentSkill;
            hub.show();
            string[] captions = [];
            string caption = "";
            foreach (int row in path)
            {
                captions = captionsOfMenu();
                caption = captions[row];
                // Closed before the row is performed, so that a menu seen open afterwards was
                // opened by this row and isn't left over.
                GameView.menu.shown = false;
                GameView.menu.commands.items[row].performAction();
            }
            if (GameView.menu.shown)
            {
                // Menus of maps are long and all alike.
                for (int row = 0; row < Math.Min(GameView.menu.commands.size(), 10); row++) paths.Enqueue([.. path, row]);
                continue;
            }
            rows++;
            bool isTold = hub.inputBox.shown || GameView.currentDialog != null || GameView.panel.isShow || world.me.moveTarget != null
                || GameScreen.mainTicker.box.queue.size() > 0 || world.sent().Length > 0;
            if (isTold) continue;
            hub.show();
            // Repeats the path without its last step, to see the same menu again after the row has
            // done its work. A switch shows itself by a changed caption; if all captions are as
            // before, the row is reported.
            foreach (int row in path[..^1]) GameView.menu.commands.elementAt(row)?.performAction();
            if (captionsOfMenu().SequenceEqual(captions)) idle.Add(caption);
        }
        Assert.Empty(idle);
        // Guards the walk itself: with too few rows the list of idle ones would be empty for the
        // wrong reason.
        Assert.InRange(rows, 50, 500);
    }

    private static string[] captionsOfMenu() => [.. GameView.menu.commands.items.Select(command => command.caption!)];
}
