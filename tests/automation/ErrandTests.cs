/*
 * Checks the errands one by one, mostly on panels created for the test, so that their options
 * start fresh, while the world around them stays static. Commands go in through perform, and
 * answers through the helper at the end, which uses the hub's question box. Time passes only where
 * a test calls world.run or skipTime, so waits are checked to within fractions of a second. No
 * server answers: a test plays its part by changing gold, gems, the bag or base values, and by
 * leaving them alone it plays a slow line. The requests are read with world.sent(), which also
 * empties the list.
 */
using Vorlan.Tests.World;

namespace Vorlan.Tests.Automation;

/// <summary>Everything that the add-on does besides travel and fights: things, beans, points, chat, and the login.</summary>
public class ErrandTests
{
    /// <summary>
    /// Panels created by a test still ask their questions in the box of the shared hub. That is why
    /// a question can be seen here, whichever panel asked it.
    /// </summary>
    private static readonly ChatInputBox box = AutoPlayPanel.instance.inputBox;

    /// <summary>
    /// In mode 0 things of owner 1 and -1 are taken, and those of owner 7 only with pickAll. Mode 1
    /// takes nothing but the templates on the list, here 51. Template 673 stays on the ground even
    /// with pickAll.
    /// </summary>
    [Theory]
    [InlineData(0, false, 1, 50, true)]
    [InlineData(0, false, -1, 50, true)]
    [InlineData(0, false, 7, 50, false)]
    [InlineData(0, true, 7, 50, true)]
    [InlineData(1, false, 1, 50, false)]
    [InlineData(1, false, 1, 51, true)]
    [InlineData(0, true, 1, 673, false)]
    public void Pick_up_takes_what_is_wanted(int mode, bool all, int owner, int template, bool isTaken)
    {
        using var world = new TestWorld();
        ItemTemplates.add(item(template).template);
        var pickUp = new AutoPlay { pickUpOn = true, pickMode = mode, pickAll = all };
        pickUp.pickList.addElement(51);
        GameScreen.mapItems.addElement(new ItemMap(owner, 9, template, 760, TestWorld.groundY, 0));
        // What lies beside the dead waits for them.
        world.me.actionStatus = Char.STATUS_DEAD;
        // Six seconds of lying dead bring no request, and must not use up the tries for this item
        // either, since it is asked for right after the character stands again.
        world.run(6000, pickUp.update);
        world.me.actionStatus = Char.STATUS_STAND;
        pickUp.update();
        // A second update without any time in between must not repeat the request; the assertion
        // expects one.
        pickUp.update();
        Assert.Equal(isTaken ? ["-20 0009"] : [], world.sent());
    }

    [Fact]
    public void Pick_up_walks_to_what_lies_farther_away()
    {
        using var world = new TestWorld();
        ItemTemplates.add(item(50).template);
        // One step beyond the reach. The character stands at 720: a thing at 760, as in the test
        // above, is asked for from there, while 761 has to be walked to first.
        GameScreen.mapItems.addElement(new ItemMap(-1, 9, 50, 761, TestWorld.groundY, 0));
        var pickUp = new AutoPlay { pickUpOn = true };
        pickUp.update();
        Assert.Equal(761, world.me.moveTarget?.x);
        Assert.Empty(world.sent());

        // Meanwhile the player can tap its menu, and type a line.
        GameView.keyPressed[GameKey.fire] = GameView.isPointerJustRelease = true;
        ChatInputBox.getInstance().shown = true;
        pickUp.update();
        Assert.True(GameView.isPointerJustRelease && GameView.keyPressed[GameKey.fire]);
        // While the box was open, update left the fire key to the typing. Now it clears that key,
        // but still not the released pointer, which belongs to a tap on the menu.
        ChatInputBox.getInstance().shown = false;
        pickUp.update();
        Assert.True(GameView.isPointerJustRelease && !GameView.keyPressed[GameKey.fire]);
    }

    /// <summary>
    /// Neither item ever leaves the ground, as nobody answers. The picking must then pass on from 8
    /// to 9, and later try 8 again rather than give it up for good.
    /// </summary>
    [Fact]
    public void Pick_up_comes_back_to_what_it_couldnt_have()
    {
        using var world = new TestWorld();
        world.me.bagItems = [null];
        GameScreen.mapItems.addElement(new ItemMap(-1, 8, 50, 740, TestWorld.groundY, 0));
        GameScreen.mapItems.addElement(new ItemMap(-1, 9, 50, 740, TestWorld.groundY, 0));
        var pickUp = new AutoPlay { pickUpOn = true };
        var sent = new List<string>();
        world.run(60_000, () =>
        {
            pickUp.update();
            sent.AddRange(world.sent());
        });
        // Joins equal requests that follow each other, since the number of tries for one item
        // doesn't matter here. For example 8, 8, 9, 9, 8 becomes 8, 9, 8.
        string[] turns = [.. sent.Where((request, i) => i == 0 || request != sent[i - 1])];
        Assert.Equal(["-20 0008", "-20 0009", "-20 0008", "-20 0009"], turns);
    }

    /// <summary>
    /// The only slot is taken. A common thing fits in just when it is stackable and the same
    /// template lies there already; types 9 and 10 need no slot and are taken beside a foreign
    /// item.
    /// </summary>
    [Theory]
    [InlineData(0, false, false)]
    [InlineData(0, true, true)]
    [InlineData(9, false, true)]
    [InlineData(10, false, true)]
    public void A_full_bag_takes_money_and_what_lies_on_a_stack(int type, bool isStackable, bool isTaken)
    {
        using var world = new TestWorld();
        var template = new ItemTemplate(76, type, 3, "Item", "", 1, 0, 0, 0, isStackable);
        ItemTemplates.add(template);
        world.me.bagItems = [type == 0 ? new Item { quantity = 1, template = template } : item(1)];
        GameScreen.mapItems.addElement(new ItemMap(-1, 9, 76, 740, TestWorld.groundY, 0));
        new AutoPlay { pickUpOn = true }.update();
        Assert.Equal(isTaken ? ["-20 0009"] : [], world.sent());
    }

    /// <summary>
    /// Each point costs one more than the last. From 12 on, ten points cost 12 + 13 + ... + 21 =
    /// 165, so 164 still buys a single one; a hundred cost 12 + ... + 111 = 6150. For a single
    /// point 12 isn't enough, but 13 is.
    /// </summary>
    [Theory]
    [InlineData(12, 12, 0)]
    [InlineData(12, 13, 1)]
    [InlineData(12, 164, 1)]
    [InlineData(12, 165, 10)]
    [InlineData(12, 6150, 100)]
    public void Points_are_bought_in_batches_that_the_potential_pays(int attack, int potential, int batch)
    {
        using var world = new TestWorld();
        (world.me.attackBase, world.me.potential, world.me.attackCostFactor) = (attack, potential, 1);
        Assert.Equal(batch, new AutoStatPanel().attackBatch());
    }

    [Fact]
    public void Points_go_to_the_asked_values()
    {
        using var world = new TestWorld();
        var stats = new AutoStatPanel();
        (world.me.hpBase, world.me.mpBase, world.me.potential) = (100, 100, 100_000_000);
        stats.perform(13, 0);
        // Points give 20 HP each. 1010 can't be reached from 100 in such steps, and the box stays
        // open for a better answer; 140 can, with two points.
        answer(stats, "1010");
        Assert.True(box.shown);
        answer(stats, "140");
        Assert.False(box.shown);
        stats.mpTarget = 1_000_000;
        // On a slow line nothing is paid for twice.
        world.run(2000, stats.update);
        // Two points of HP lead to 140. For MP the way is long, so a batch of 100 (hexadecimal 64)
        // goes out, and the rest has to wait until the base value has changed.
        Assert.Equal(["-30 10000002", "-30 10010064"], world.sent());
        // Nor when some points are bought by hand meanwhile.
        world.me.hpBase = 120;
        world.run(700, stats.update);
        Assert.Empty(world.sent());
        // Poor characters go on asking, for no points.
        (world.me.potential, world.me.hpBase, world.me.mpBase) = (0, 140, 2100);
        world.run(700, stats.update);
        Assert.Equal(["-30 10010000"], world.sent());
        Assert.True(stats.autoOn);

        // This command buys a number of points at once, without a goal. 7 is sent as it is; 40000,
        // more than the 32767 of a signed two-byte number, brings no request.
        stats.perform(12, 2);
        answer(stats, "7");
        stats.perform(12, 2);
        answer(stats, "40000");
        Assert.Equal(["-30 10020007"], world.sent());
    }

    [Fact]
    public void Chat_on_the_map_waits_at_least_five_seconds()
    {
        using var world = new TestWorld();
        var chat = new AutoChat();
        // Two questions follow each other, first for the text and then for the delay. A delay of
        // 1000 is raised to 5000, and the message names the value really used.
        chat.perform(1, null);
        answer(chat, "Hi");
        answer(chat, "1000");
        Assert.Equal("Auto Chat: 5.000 mili giây", GameScreen.mainTicker.box.queue.lastElement().text);
        chat.update();
        // The first line went out at once. 4900 ms later the second isn't due yet, 200 ms more
        // make 5100 and it is.
        world.host.skipTime(4900);
        chat.update();
        Assert.Equal(["44 00024869"], world.sent());
        world.host.skipTime(200);
        chat.update();
        Assert.Single(world.sent());
    }

    [Fact]
    public void Lines_to_the_world_are_repeated_until_they_are_paid_for()
    {
        using var world = new TestWorld();
        world.me.gems = 20;
        var chat = new AutoChat { worldChatOn = true, worldChatDelay = 60000, worldChatText = "Hi" };
        chat.update();
        // The charge for a line may be late.
        world.host.skipTime(3000);
        chat.update();
        Assert.Single(world.sent());
        // 4001 ms after the first line the gems are still 20, so it counts as lost and is sent
        // again, long before the delay of 60,000 ms is over.
        world.host.skipTime(1001);
        chat.update();
        Assert.Single(world.sent());
        // Five gems less mean that the line was paid for. Now the long delay holds, and 8001 ms
        // bring nothing.
        world.me.gems = 15;
        world.host.skipTime(8001);
        chat.update();
        Assert.Empty(world.sent());

        // A burst of two counts what was paid, and has never more lines under way than are missing.
        chat.perform(3, null);
        answer(chat, "Hi");
        answer(chat, "2");
        Assert.False(chat.worldChatOn);
        // Both lines of the burst leave quickly. After one payment a single line is missing, and
        // it is still under way, so the next 300 ms stay quiet. Only when its payment keeps
        // failing to come is it sent once more.
        Assert.Equal(2, linesWithin(900));
        world.me.gems -= 5;
        Assert.Equal(0, linesWithin(300));
        Assert.Equal(1, linesWithin(3600));
        world.me.gems -= 5;
        Assert.Equal(0, linesWithin(5000));
        Assert.False(chat.worldSpamOn);

        // What the player buys meanwhile counts for no lines.
        world.me.gems = 100;
        chat.perform(3, null);
        answer(chat, "Hi");
        answer(chat, "4");
        Assert.Equal(1, linesWithin(150));
        // Fifty gems would pay for ten lines and end the burst of four, if any loss counted. The
        // three lines that follow show that a loss of this size is taken for something else.
        world.me.gems -= 50;
        Assert.Equal(3, linesWithin(900));

        int linesWithin(int millis)
        {
            int lines = 0;
            // Moves in steps of 150 ms and rounds up: 900 makes 6 updates, and 5000 makes 34.
            // Every request counts as a line, so nothing else may send here.
            for (; millis > 0; millis -= 150)
            {
                world.host.skipTime(150);
                chat.update();
                lines += world.sent().Length;
            }
            return lines;
        }
    }

    [Fact]
    public void A_world_chat_that_ended_for_lack_of_gems_doesnt_begin_again_with_its_menu()
    {
        using var world = new TestWorld();
        world.me.gems = 5;
        var chat = new AutoChat();
        // Options are kept from here on, before the chat starts. Its end for lack of gems must
        // reach the kept options too, or show could read the chat back as switched on.
        chat.perform(5, null);
        chat.perform(2, null);
        answer(chat, "Hi");
        answer(chat, "60000");
        world.me.gems = 0;
        chat.update();
        chat.show();
        Assert.False(chat.worldChatOn);
    }

    /// <summary>
    /// The bound gems never get less, so no payment ever confirms a line. Waits must then grow, or
    /// the chat would flood the world for free, but they need an upper end so that it doesn't fall
    /// silent.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Lines_to_the_world_that_cost_nothing_become_rare_but_go_on(bool isBurst)
    {
        using var world = new TestWorld();
        world.me.gemsBound = 20;
        var chat = new AutoChat { worldChatOn = !isBurst, worldSpamOn = isBurst, worldSpamLimit = 1, worldChatDelay = 5000, worldChatText = "Hi" };
        Assert.InRange(linesInAnHour(), 59, 62);
        // The second hour goes on with the same chat. Its range fits a wait of about 64 seconds,
        // 3600 / 64 = 56. The first hour has a few more lines, because its waits begin short.
        Assert.InRange(linesInAnHour(), 55, 57);

        int linesInAnHour()
        {
            for (int i = 0; i < 3600; i++)
            {
                chat.update();
                world.host.skipTime(1000);
            }
            return world.sent().Length;
        }
    }

    /// <summary>
    /// After the last receiver the turn begins again with the first: 7, 9, 7. The player with the
    /// capital letter, id 8, is passed over.
    /// </summary>
    [Fact]
    public void Private_lines_go_to_each_player_in_turn()
    {
        using var world = new TestWorld();
        world.addPlayer(7, 700, "ann");
        world.addPlayer(8, 700, "Boss");
        world.addPlayer(9, 700, "bob");
        var chat = new AutoChat();
        chat.perform(4, null);
        var receivers = new List<string>();
        for (int i = 0; i < 3; i++)
        {
            world.host.skipTime(2001);
            chat.update();
            // Cuts the eight digits of the receiver's id out of the request. This relies on a
            // command of three characters and a space before them.
            receivers.Add(Assert.Single(world.sent())[4..12]);
        }
        Assert.Equal(["00000007", "00000009", "00000007"], receivers);
    }

    /// <summary>
    /// Either limit is enough when both are set: 51 HP are above 10 percent but below 60. The
    /// percentage includes its own value, so 50 eats at 50 and not at 51. At 0 HP nothing is eaten,
    /// as the character is dead.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 50, false)]
    [InlineData(1000, 0, 50, false)]
    [InlineData(0, 50, 50, true)]
    [InlineData(0, 50, 51, false)]
    [InlineData(60, 10, 51, true)]
    [InlineData(60, 10, 0, false)]
    public void Beans_are_eaten_when_HP_are_low(int threshold, int percent, int hp, bool isEaten)
    {
        using var world = new TestWorld();
        world.me.bagItems = [item(20, type: 6)];
        (world.me.hp, GameScreen.beanCount, GameView.gameTick) = (hp, 1, 20);
        new AutoBeanPanel { hpThreshold = threshold, hpPercent = percent }.update();
        Assert.Equal(isEaten ? ["-43 0001FF0014"] : [], world.sent());
    }

    [Fact]
    public void Beans_are_stored_harvested_asked_for_and_given()
    {
        using var world = new TestWorld();
        var beans = new AutoBeanPanel { autoHarvest = true };
        MapTiles.mapId = 21;
        world.me.bagItems = [null, item(20, type: 6)];
        GameScreen.beanTree = new BeanTree(0, 1, 100, 100, 4, 0) { beanCount = 3 };
        GameView.gameTick = 200;
        beans.update();
        // The beans in slot 1 of the bag are put away before the tree is harvested, all in a
        // single update.
        Assert.Equal(["-40 0101", "33 0004", "22 040000"], world.sent());

        (beans.autoHarvest, beans.autoRequest, beans.autoGive) = (false, true, true);
        GameScreen.beanCount = 1;
        ClanMessage.add(new ClanMessage { id = 3, senderName = "Ann", beansRequested = 5 }, 0, true);
        ClanMessage.add(new ClanMessage { id = 4, senderName = "Lam", beansRequested = 5 }, 0, true);
        beans.update();
        world.host.skipTime(300_000);
        beans.update();
        // Over both updates there is one request for beans and two gifts, both to message 3.
        // Message 4 comes from the player's own name and gets nothing.
        Assert.Equal(["-51 01", "-54 00000003", "-54 00000003"], world.sent());
        GameScreen.beanCount = 0;
        beans.update();
        Assert.Empty(world.sent());
    }

    /// <summary>
    /// A new panel stands for the next start of the game. Changes alone leave no trace in it, and
    /// after command 8 they are found again. The answer 150 is cut to 99, and that is the value
    /// kept.
    /// </summary>
    [Fact]
    public void Options_are_kept_only_on_request()
    {
        using var world = new TestWorld();
        var beans = new AutoBeanPanel();
        beans.perform(1, null);
        beans.perform(5, null);
        answer(beans, "150");
        Assert.False(new AutoBeanPanel().autoRequest);
        beans.perform(8, null);
        AutoBeanPanel restored = new();
        Assert.Equal((true, 99, 0), (restored.autoRequest, restored.hpPercent, restored.mpPercent));
    }

    [Fact]
    public void Selling_ends_with_another_item_in_the_slot_and_waits_for_the_character()
    {
        using var world = new TestWorld();
        var trade = new AutoTradePanel();
        world.me.bagItems = [item(5)];
        sell();
        run(500);
        // More gold is the sign that the first sale went through. Only then does the second pair
        // of requests, question and confirmation, go out.
        world.me.gold += 10;
        // Other screens of the game don't hold it up.
        GameView.currentScreen = new Screen();
        run(1000);
        Assert.Equal(["7 00010000", "7 01010000", "7 00010000", "7 01010000"], world.sent());
        world.me.bagItems[0] = item(6);
        run(6000);
        Assert.Empty(world.sent());
        // Also between the question and its answer.
        world.me.bagItems[0] = item(5);
        sell();
        run(150);
        // After 150 ms only the question has been sent. The item changes before the confirmation,
        // which must stay away, or the wrong thing would be sold.
        world.me.bagItems[0] = item(6);
        run(6000);
        Assert.Equal(["7 00010000"], world.sent());

        // Two may run.
        world.me.bagItems[0] = item(5);
        sell();
        sell();
        run(250);
        Assert.Equal(4, world.sent().Length);
        // Whoever registers has left the game, and is still known.
        SoundManager.getInstance().backToLogin();
        // Drops what the return to the login screen may have sent itself, so that only requests of
        // the two sales would be seen.
        world.sent();
        run(3000);
        Assert.Empty(world.sent());
        (GameView.currentScreen, LoginState.now) = (world.screen, new LoginState());
        run(3000);
        Assert.Empty(world.sent());

        void sell()
        {
            trade.perform(3, new AutoTradeEntry(5, 0, buyTypeZero: false, isSell: true));
            answer(trade, "9");
        }

        void run(int millis)
        {
            for (; millis > 0; millis -= 50)
            {
                // The test never calls update on the trade. A sale that was started is carried on
                // by the game clock, also while another screen is open.
                GameClock.update();
                world.host.skipTime(50);
            }
        }
    }

    /// <summary>
    /// A purchase is judged by the gold. If it falls from 10 to 5 the deal is done; if nothing
    /// changes within the seven seconds, the last message has to say that it failed.
    /// </summary>
    [Theory]
    [InlineData(false, "Không thể thực hiện")]
    [InlineData(true, "Xong!")]
    public void A_refused_purchase_isnt_called_done(bool isPaid, string end)
    {
        using var world = new TestWorld();
        var trade = new AutoTradePanel();
        (world.me.bagItems, world.me.gold) = ([null], 10);
        trade.perform(3, new AutoTradeEntry(5, -1, buyTypeZero: true, isSell: false));
        answer(trade, "1");
        world.run(7000, () =>
        {
            GameClock.update();
            if (isPaid) world.me.gold = 5;
        });
        Assert.Equal(end, GameScreen.mainTicker.box.queue.lastElement().text);
    }

    [Fact]
    public void One_item_is_used_at_a_time_and_outfits_are_put_on()
    {
        using var world = new TestWorld();
        var trade = new AutoTradePanel();
        world.me.bagItems = [item(5), item(6)];
        foreach (int template in new[] { 5, 6, 7 })
        {
            trade.perform(1, new AutoTradeEntry(template, "Item"));
            answer(trade, "2");
        }
        // Three updates without any time between them: one item goes out for 5 and one for 6,
        // though two of each were asked for. Entry 7 has nothing in the bag and sends nothing.
        trade.update();
        trade.update();
        trade.update();
        Assert.Equal(["-43 0001FF0005", "-43 0001FF0006"], world.sent());

        // Who has nothing left of it can still switch it off.
        trade.show();
        GameView.menu.commands.items.Find(row => row.caption == "Tự Dùng\nItem\n[ON]")!.performAction();
        Assert.False(trade.hasEntry(7));

        world.me.bagItems = [item(1), item(2), item(3)];
        trade.perform(4, world.me.bagItems[0]);
        trade.perform(4, world.me.bagItems[2]);
        // Dressing is already under way when the loop calls it again and again. The calls must not
        // start it anew: two pieces make two requests, slot 2 before slot 0.
        trade.wearItems(trade.outfit1);
        for (int i = 0; i < 5; i++)
        {
            trade.wearItems(trade.outfit1);
            GameClock.update();
            world.host.skipTime(101);
        }
        Assert.Equal(["-40 0402", "-40 0400"], world.sent());
    }

    [Fact]
    public void The_login_is_repeated_until_it_is_switched_off()
    {
        using var world = new TestWorld();
        AutoPlayPanel hub = AutoPlayPanel.instance;
        ServerSelectScreen.resources = ResourceState.Ready;
        (hub.autoLogin, hub.savedUser, hub.loginWaitNotice) = (false, null, false);
        hub.perform(8, null);
        LoginState.now = new LoginState();
        // No name is saved yet, so there is nobody to log in. Next a name is there, but the
        // server's wait of 60 seconds holds the login back. Only with both settled does the notice
        // come.
        Assert.False(isNoticeDue());
        hub.savedUser = "ann";
        LoginScreen.reloginSeconds = 60;
        Assert.False(isNoticeDue());
        LoginScreen.reloginSeconds = 0;
        Assert.True(isNoticeDue());
        // The flag stays set once it was raised, so it is cleared before checking that switching
        // off keeps it away.
        hub.loginWaitNotice = false;
        hub.perform(8, null);
        Assert.False(isNoticeDue());

        bool isNoticeDue()
        {
            // Ten steps of 500 ms, five seconds in all, in which the clock carries on the login.
            for (int i = 0; i < 10; i++)
            {
                GameClock.update();
                world.host.skipTime(500);
            }
            return hub.loginWaitNotice;
        }
    }

    /// <summary>Types an answer into the add-on's box and sends it.</summary>
    private static void answer(ChatInputListener listener, string text)
    {
        // The text goes to both places, since the listener gets it as an argument but may read the
        // field as well. Key handling of the box is passed by.
        box.textField.setText(text);
        listener.onChatFromMe(text, "");
    }

    /// <summary>
    /// The quantity is 1, and the type can be chosen because some jobs look for it, as those for
    /// beans do with type 6.
    /// </summary>
    private static Item item(int templateId, int type = 0) =>
        new() { quantity = 1, template = new ItemTemplate(templateId, type, 3, "Item " + templateId, "", 1, 0, 0, 0, false) };
}
