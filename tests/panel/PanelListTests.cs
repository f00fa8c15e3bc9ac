/*
 * Drives the lists of the game panel through a KitHost and checks what a row offers, as menu
 * captions or dialog text, and which messages it sends, as hex text. The helper open prepares a
 * test: it fills in sample data, shows one list and empties the send queue. A test then calls
 * select and choose, which act at once, or taps and presses keys, which go through input handling
 * and may need ticks before their effect shows. The panel, menu, dialogs and player are reached
 * through static members that the tests share.
 */
using Vorlan.Play;
using Vorlan.Tests.Ui;

namespace Vorlan.Tests.Panel;

/// <summary>What the rows of the panel's lists offer and send.</summary>
public class PanelListTests
{
    private static GamePanel panel => GameView.panel;

    /// <summary>Selects a row as the fire key does, without waiting.</summary>
    internal static void select(int row, GamePanel? where = null)
    {
        where ??= panel;
        // Removes the menu and dialog of an earlier selection, so that what offered and dialogText
        // read afterwards comes from this row.
        GameView.menu.shown = false;
        GameView.currentDialog = null;
        where.selected = row;
        // The handler is looked up by the panel's type and is given no row, so where.selected has
        // to be set before this call.
        GamePanel.panelTypes[where.type].select!(where);
    }

    /// <summary>
    /// Gives an empty array while no menu is shown, whatever commands the menu still holds. Line
    /// breaks in captions become spaces, so that expected texts can be written on one line.
    /// </summary>
    internal static string[] offered() =>
        GameView.menu.shown ? GameView.menu.commands.items.Select(command => command.caption!.Replace('\n', ' ')).ToArray() : [];

    internal static void choose(int index) => GameView.menu.commands.items[index].performAction();

    internal static string dialogText() => GameView.currentDialog == null ? "" : string.Join(' ', GameView.messageDialog.lines);

    /// <summary>
    /// Builds the host and the sample data before the list is shown, because the lists read them.
    /// The caller owns the returned host and disposes it.
    /// </summary>
    internal static KitHost open(Action show)
    {
        KitHost kit = new();
        GameScreen.getInstance();
        PanelSamples.fill();
        show();
        panel.show();
        // Takes off the lock that holds back closing, so a test can close the panel without
        // waiting for it to run out.
        panel.closeLockTicks = 0;
        kit.host.g.reset();
        // Comes last, so that sent reports what the test itself causes and not what opening the
        // list has sent.
        GameSession.getInstance().clearSendQueue();
        return kit;
    }

    /// <summary>
    /// The last number is the count of choices: 0 stands for a dialog saying that the potential is
    /// too low, 1 for a question, and more for a menu with that many entries. For stat 0, a
    /// potential of 2,999 pays for nothing, 3,000 leads to the question, 30,900 to two entries and
    /// 399,000 to three.
    /// </summary>
    [Theory]
    [InlineData(0, 2_999, 0)]
    [InlineData(0, 3_000, 1)]
    [InlineData(0, 30_900, 2)]
    [InlineData(0, 399_000, 3)]
    [InlineData(2, 21_000, 1)]
    [InlineData(2, 2_595_000, 3)]
    [InlineData(3, 1_699_999, 0)]
    [InlineData(3, 1_700_000, 3)]
    [InlineData(4, 1_250_000_000, 1)]
    public void A_stat_is_raised_by_as_many_steps_as_the_potential_pays(int stat, long potential, int choices)
    {
        using KitHost kit = open(() => PanelSamples.openTab(2));
        Char.myChar().potential = potential;
        select(stat);
        if (choices > 1)
        {
            Assert.Equal(choices, offered().Length);
            choose(1);
            // The second entry raises the stat by ten steps, which is the 000A at the end; for
            // stat 2 the whole message is -30 1002000A.
            Assert.Equal([$"-30 10{stat:X2}000A"], kit.sent());
            return;
        }
        Assert.StartsWith(choices == 0 ? TextTable.youOnlyHave : TextTable.useQuestion, dialogText());
        // The question has a right button with which to decline, and the refusal has none.
        Assert.Equal(choices == 1, GameView.messageDialog.right != null);
    }

    [Fact]
    public void Critical_has_a_highest_price()
    {
        using KitHost kit = open(() => PanelSamples.openTab(2));
        Char.myChar().critBase = 20;
        // The price is far above the largest int, about 2.1 billion, so it has to be reckoned as a
        // long.
        Assert.Equal(170_000_000_000, GamePanel.statCost(4, 1));
    }

    [Theory]
    [InlineData(6, "Upgrade|Add Short cut")]
    [InlineData(7, "Add Short cut|Close")]
    [InlineData(8, "Learn")]
    public void A_skill_is_learnt_raised_and_put_on_a_key(int row, string expected)
    {
        using KitHost kit = open(() => PanelSamples.openTab(2));
        select(row);
        Assert.Equal(expected.Split('|'), offered());
        kit.paint();
    }

    /// <summary>
    /// Without a disciple the entry that sends -107 is missing and the rows after it move up by
    /// one: -103 00 is sent from row 4 instead of row 5, and row 5 then sends 29.
    /// </summary>
    [Theory]
    [InlineData(false, 4, "-103 00")]
    [InlineData(true, 4, "-107")]
    [InlineData(true, 5, "-103 00")]
    [InlineData(false, 5, "29")]
    public void Functions_move_up_without_a_disciple(bool hasDisciple, int row, string sent)
    {
        using KitHost kit = open(() =>
        {
            Char.myChar().hasDisciple = hasDisciple;
            PanelSamples.openTab(4);
        });
        select(row);
        Assert.Equal([sent], kit.sent());
    }

    /// <summary>
    /// A lower role number ranks higher. Role 0 may order, dismiss and kick those below it, role 1
    /// may do so to role 2, and a member of higher rank or the player's own row offers no more than
    /// Close.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "Close")]
    [InlineData(0, 1, "Close|Order leader|Dismiss|Kick member")]
    [InlineData(0, 2, "Order coleader|Order leader|Kick member")]
    [InlineData(1, 0, "Close")]
    [InlineData(1, 2, "Order coleader|Kick member")]
    [InlineData(2, 1, "Close")]
    public void Members_are_led_by_those_above_them(int ownRole, int member, string expected)
    {
        using KitHost kit = open(() => PanelSamples.openTab(3));
        var me = Char.myChar();
        me.clanRole = (sbyte)ownRole;
        me.charId = ownRole + 1;
        // Selecting row 0 presses the button chosen here, which brings up the members; their rows
        // start at 2, hence 2 + member below.
        panel.selectedButton = 2;
        select(0);
        select(2 + member);
        Assert.Equal(expected.Split('|'), offered());
        kit.paint();
    }

    [Fact]
    public void The_clan_board_answers_with_its_buttons()
    {
        using KitHost kit = open(() => PanelSamples.openTab(3));
        int lastButtonX = panel.listX + panel.listW - 20;
        // Rows are 24 pixels high, so 3 * 24 + 10 falls inside row 3. The ticks that follow give
        // the tap time to take effect.
        kit.tap(lastButtonX, panel.listY + 3 * 24 + 10);
        kit.tick(12);
        Assert.Equal(["-54 00000002"], kit.sent());
        kit.tap(lastButtonX, panel.listY + 4 * 24 + 10);
        kit.tick(12);
        kit.tap(lastButtonX - 40, panel.listY + 4 * 24 + 10);
        kit.tick(12);
        // The earlier -54 is not in this list, because sent hands out its messages once. Both
        // answers name message 3 and differ in the last byte: 00 for the last button, 01 for the
        // one 40 pixels to its left.
        Assert.Equal(["-49 0000000300", "-49 0000000301"], kit.sent());
    }

    [Fact]
    public void An_answer_on_the_clan_board_goes_to_the_message_that_was_pressed()
    {
        using KitHost kit = open(() => PanelSamples.openTab(3));
        int receiveX = panel.listX + panel.listW - 20, y = panel.listY + 4 * 24 + 10;
        static ClanMessage applicant(int id) => new() { id = id, type = ClanPost.JOIN_REQUEST, options = [TextTable.cancel, TextTable.receive] };
        kit.tap(receiveX, y);
        // The new message goes in at the top and pushes the others down between the tap and its
        // effect. The answer must still name message 3, not the message that has moved under the
        // tapped place.
        panel.addClanMessage(applicant(8), 0, false);
        kit.tick(12);
        Assert.Equal(["-49 0000000300"], kit.sent());

        kit.host.press(receiveX, y);
        kit.tick();
        // Here the message arrives while the pointer is still down, so the row under it has
        // changed before the release, and the press is expected to answer nobody.
        panel.addClanMessage(applicant(9), 0, false);
        kit.host.release();
        kit.tick(12);
        Assert.Empty(kit.sent());
    }

    [Fact]
    public void A_new_line_of_world_chat_leaves_the_mark_on_its_own()
    {
        using KitHost kit = open(() => panel.openWorldChat());
        kit.tap(panel.listX + 60, panel.listY + 24 + 10);
        // The new line goes in above the tapped one, so the mark must move from row 1 to row 2 and
        // the menu must still be about player 2.
        panel.addWorldChatMessage(new TimedNotice("late") { sender = PanelSamples.player(3) });
        kit.tick(12);
        Assert.Equal((2, 2), (panel.selected, ((Char)GameView.menu.commands.items[0].param!).charId));

        panel.selected = panel.worldChatList.size();
        while (panel.selected > 0 && panel.worldChatList.size() < 25) panel.addWorldChatMessage(new TimedNotice("later"));
        // The list keeps 20 lines. The mark on the oldest line moves down with each new one until
        // that line drops out, and then becomes -1, which ends the loop. The bound of 25 ends it
        // too if the list were to grow without limit, so the test fails instead of hanging.
        Assert.Equal((-1, 20), (panel.selected, panel.worldChatList.size()));
    }

    [Fact]
    public void A_choice_that_is_under_way_ends_with_its_list()
    {
        using KitHost kit = open(() => panel.openTrade(PanelSamples.player(1)));
        panel.slideX = panel.slideTargetX;
        int x = panel.listX + 60, offerTab = panel.tabStartX + panel.tabW + 5;
        kit.tap(offerTab, 60);
        panel.giveItems.addElement(new Item { slotIndex = 1 });
        panel.refreshOpenList();
        kit.tap(x, panel.listY + 24 + 10);
        // Below the offered items come three more rows, the second of which locks the offer.
        // Taking the item out moves that row up to row 1, under the waiting tap, which must not
        // lock the trade. The same tap made afterwards does lock it and sends -86 05.
        panel.removeFromOffer(1);
        kit.tick(12);
        Assert.Empty(kit.sent());

        kit.tap(x, panel.listY + 24 + 10);
        kit.tick(12);
        Assert.Equal(["-86 05"], kit.sent());
        kit.tap(panel.tabStartX + 5, 60);
        kit.tap(x, panel.listY + 10);
        // Changes the tab before the tap on row 0 has taken effect; the tap must then neither act
        // on the new tab nor close the panel.
        kit.tap(offerTab, 60);
        kit.tick(12);
        Assert.Equal((true, 0), (panel.isShow, kit.sent().Length));
    }

    [Fact]
    public void Tabs_can_be_tapped_while_the_keys_are_on_a_row_of_buttons()
    {
        using KitHost kit = open(() => PanelSamples.openTab(3));
        panel.slideX = panel.slideTargetX;
        kit.pressKey(HostKey.DOWN);
        Assert.Equal((0, true), (panel.selected, panel.rowButtonMode));
        kit.pressKey(HostKey.RIGHT);
        // While the keys are on the buttons, RIGHT moves from button to button and the tab stays
        // at 3.
        Assert.Equal((3, 1), (panel.currentTab, panel.selectedButton));
        kit.tap(panel.tabStartX + panel.tabW / 2, 60);
        Assert.Equal((0, false), (panel.currentTab, panel.rowButtonMode));
        // The tabs wrap round, so three steps lead from 0 over 4 and 3 to 2. The keys must
        // therefore pass tab 3 without being caught by its buttons.
        for (int i = 0; i < 3; i++) kit.pressKey(HostKey.LEFT);
        Assert.Equal(2, panel.currentTab);
    }

    [Fact]
    public void Another_view_of_the_clan_tab_begins_at_the_top()
    {
        using KitHost kit = open(() =>
        {
            Char.myChar().clan = null;
            PanelSamples.openTab(3);
        });
        panel.clanSearchResults = Enumerable.Repeat(new ClanRecord(), 30).ToArray();
        panel.refreshClanTab();
        panel.scrollY = panel.scrollTarget = panel.scrollLimit;
        kit.tick();
        panel.refreshClanTab();
        // Refreshing the same view keeps the place to which it was scrolled; a change of view, as
        // below, goes back to 0.
        Assert.Equal(panel.scrollLimit, panel.scrollY);
        panel.clanListView = false;
        panel.clanMemberView = true;
        panel.otherClanMembers = KitHost.list(Enumerable.Repeat(new ClanMember(), 30));
        panel.refreshClanTab();
        // The limit above 0 proves that the new list is long enough to scroll, so the 0 is not
        // merely the result of a short list.
        Assert.Equal((0, true), (panel.scrollY, panel.scrollLimit > 0));
    }

    [Fact]
    public void Opening_the_notices_marks_none_as_read()
    {
        using KitHost kit = open(() => PanelSamples.openTab(4));
        GamePanel.notices = KitHost.list(new NotificationRecord { id = 7 });
        select(3);
        Assert.False(GamePanel.notices.items[0].isRead);
        // The value -1 means that no record is stored under the notice's id.
        Assert.Equal(-1, LocalStore.loadByteRecord("7"));
    }

    [Fact]
    public void A_reward_is_claimed_only_with_the_pointer_on_its_button()
    {
        using KitHost kit = open(() => panel.openAchievementList());
        kit.tap(panel.listX + 20, panel.listY + 30);
        kit.tick(12);
        Assert.Empty(kit.sent());
        for (int i = 0; i < 3; i++) kit.pressKey(HostKey.DOWN);
        kit.pressKey(HostKey.RETURN);
        kit.tick(5);
        kit.tap(panel.listX + panel.listW - 10, panel.listY + 30);
        kit.tick(12);
        // The single message comes from the tap at the right edge. RETURN on a row reached by the
        // arrow keys has added none, though its messages would be in this list as well.
        Assert.Equal(["-76 01"], kit.sent());
    }

    [Fact]
    public void Above_the_members_the_keys_lead_on_to_other_tabs_and_a_tap_leaves_the_clan()
    {
        using KitHost kit = open(() => PanelSamples.openTab(3));
        panel.slideX = panel.slideTargetX;
        panel.clanMemberView = true;
        panel.clanMessageView = false;
        panel.refreshClanTab();
        kit.tap(panel.listX + panel.listW / 2 - panel.tabW / 2, panel.listY + 10);
        kit.tick(12);
        Assert.Equal(["-55"], kit.sent());
        kit.pressKey(HostKey.DOWN);
        kit.pressKey(HostKey.RIGHT);
        // In this view RIGHT goes on to the next tab, unlike on the board, where it moves along
        // the buttons.
        Assert.Equal(4, panel.currentTab);
    }

    [Fact]
    public void The_board_replaces_known_messages_and_drops_what_is_done()
    {
        using KitHost kit = new();
        static ClanMessage message(int id, int received = 0) => new() { id = id, beansReceived = received, beansRequested = 5 };
        for (int i = 0; i < 21; i++) ClanMessage.add(message(i), 0, false);
        // New messages go in at the front and the list holds 20, so after ids 0 to 20 the oldest,
        // 0, has dropped out and 20 is first.
        Assert.Equal((20, 20), (ClanMessage.messages.size(), ClanMessage.messages.items[0].id));
        ClanMessage.add(message(10, received: 5), 0, false);
        // A known id is replaced in its place: with 20 at index 0, id 10 is at index 10. It now
        // has 5 of 5 beans but stays until the next message is added.
        Assert.Equal(10, ClanMessage.messages.items[10].id);
        ClanMessage.add(message(9), 0, true);
        // Message 9 moves to the front instead of being added twice, and the finished message 10
        // goes, which leaves 19.
        Assert.Equal((19, 9), (ClanMessage.messages.size(), ClanMessage.messages.items[0].id));
    }

    [Theory]
    [InlineData(0, 0, "Buy with 12,5k gold|Buy many")]
    [InlineData(0, 1, "Buy with 25k gold|Buy with 15 gem|Buy many")]
    [InlineData(1, 0, "Learn with 1,2mil  potential")]
    [InlineData(2, 2, "Buy with 30 gem")]
    [InlineData(4, 0, "Receive|Clear|Receive All")]
    [InlineData(8, 1, "Buy with 25k gold|Buy with 15 gem")]
    public void Each_kind_of_shop_offers_its_own_ways_to_buy(int kind, int row, string expected)
    {
        using KitHost kit = open(() => PanelSamples.openShop(kind));
        select(row);
        Assert.Equal(expected.Split('|'), offered());
        kit.paint();
        choose(0);
        Assert.True(GameView.isWaiting());
        Assert.Single(kit.sent());
    }

    [Fact]
    public void Received_things_are_cleared_one_list_at_a_time()
    {
        using KitHost kit = open(() => PanelSamples.openShop(ShopKind.RECEIVED));
        Item?[] received = Char.myChar().shopItems[0];
        panel.perform(PanelAction.dropReceived, received[0]);
        // A line of chat ends the wait, too.
        GameView.endWaitDialog();
        // The wait dialog has already gone here, so it cannot be what holds back the second
        // request.
        panel.perform(PanelAction.dropReceived, received[1]);
        Assert.Equal(["6 01000000000001"], kit.sent());
    }

    [Fact]
    public void A_shop_without_room_beside_it_sells_from_its_last_tab()
    {
        using KitHost kit = open(() => PanelSamples.openShop(ShopKind.BULK));
        // Without a second panel the player's own goods need a tab in the shop itself, which is
        // tab 3 here.
        GameView.panel2 = null;
        panel.currentTab = 3;
        select(0);
        Assert.Equal([TextTable.sell], offered());
        choose(0);
        Assert.Equal(["7 00000000"], kit.sent());
    }

    [Theory]
    [InlineData(0, 10012)]
    [InlineData(1, 10014, 10018)]
    [InlineData(2, 10015)]
    [InlineData(3, PanelAction.closeMenu)]
    public void Own_goods_on_the_market_are_put_up_taken_back_and_paid_out(int row, params int[] actions)
    {
        using KitHost kit = open(() => PanelSamples.openShop(ShopKind.MARKET));
        select(row, GameView.panel2);
        Assert.Equal(actions, GameView.menu.shown ? GameView.menu.commands.items.Select(command => command.action) : []);
        kit.paint();
    }

    /// <summary>Types an answer; returns whether the box is still there to correct it.</summary>
    private static bool answer(PanelInput input, string text)
    {
        panel.openInput(input, "", "", TextField.ANY);
        // Hands the text straight to the handler, past the limits of the text field, so that
        // answers which the field might not let through are tested as well.
        panel.onChatFromMe(text, "");
        return panel.chatBox!.shown;
    }

    /// <summary>
    /// Numbers go out in hex: 012345 becomes 3039, 500 becomes 01F4 and 1000 becomes 03E8. A
    /// password needs six digits, so 12345 is too short and -12345 fails on its sign. A stack of 10
    /// allows a quantity of 10 but not 11. Kettle is sent as its length, 0006, and its six bytes.
    /// </summary>
    [Theory]
    [InlineData(PanelInput.ClanCreate, "", false, "")]
    [InlineData(PanelInput.ClanSearch, "Kettle", false, "-47 00064B6574746C65")]
    [InlineData(PanelInput.SecurityPassword, "12345", true, "")]
    [InlineData(PanelInput.SecurityPassword, "-12345", true, "")]
    [InlineData(PanelInput.SecurityPassword, "012345", false, "-104 00003039")]
    [InlineData(PanelInput.BuyMany, "1000", false, "6 00003D000003E8")]
    [InlineData(PanelInput.BuyMany, "1001", true, "")]
    [InlineData(PanelInput.TradeQuantity, "11", false, "")]
    [InlineData(PanelInput.TradeQuantity, "10", false, "-86 02000000000A")]
    [InlineData(PanelInput.TradeGold, "99999999", false, "")]
    [InlineData(PanelInput.TradeGold, "500", false, "-86 02FF000001F4")]
    [InlineData(PanelInput.ConsignGold, "0", false, "")]
    [InlineData(PanelInput.ConsignGold, "500", false, "-100 00000700000001F400000001")]
    [InlineData(PanelInput.ConsignGoldQuantity, "11", true, "")]
    [InlineData(PanelInput.ConsignGoldQuantity, "", false, "")]
    public void Typed_answers_are_checked_before_they_are_sent(PanelInput input, string text, bool stays, string sent)
    {
        using KitHost kit = open(() => PanelSamples.openTab(1));
        panel.currItem = Char.myChar().bagItems[0]!;
        // The ids 7 and 61 differ so that a message shows which one it carries: 0007 when the item
        // goes on the market, 003D when many are bought.
        panel.currItem.itemId = 7;
        panel.currItem.template = new ItemTemplate(61, 6, 3, "Bean", "", 0, 0, 0, -1, true);
        Assert.Equal(stays, answer(input, text));
        Assert.Equal(sent == "" ? [] : [sent], kit.sent());
        // A refused answer is explained in a dialog, an empty one is dropped without a word, and
        // BuyMany leaves a dialog open in both of its cases.
        Assert.Equal(sent == "" && text != "" || input == PanelInput.BuyMany, GameView.currentDialog != null);
        Assert.Equal(sent != "" && input is (PanelInput.ClanSearch or PanelInput.ConsignGold), InfoDialog.waiting);
    }

    [Fact]
    public void A_stack_goes_on_the_market_with_its_quantity_then_its_price()
    {
        using KitHost kit = open(() => PanelSamples.openTab(1));
        panel.currItem = Char.myChar().bagItems[0];
        // Goes through the box's own button, unlike answer, because the step from quantity to
        // price is part of what is tested.
        static void enter(string text)
        {
            panel.chatBox!.textField.setText(text);
            panel.chatBox.left.performAction();
        }
        panel.openInput(PanelInput.ConsignGemQuantity, "", "", TextField.ANY);
        enter("4");
        Assert.False(panel.chatBox!.shown);
        kit.tick(12);
        Assert.Equal((PanelInput.ConsignGemMany, 9), (panel.chatBoxInput, panel.chatBox.textField.maxLength));
        enter("25");
        GameView.messageDialog.left!.performAction();
        // The price of 25 is 0019 in hex and the quantity comes last. The 01 before the price
        // marks gems; a sale for gold has 00 there.
        Assert.Equal(["-100 000000010000001900000004"], kit.sent());
        Assert.True(InfoDialog.waiting);
    }

    [Theory]
    [InlineData("25", true, "-100 000000010000001900000001")]
    [InlineData("25", false, "")]
    [InlineData("0", true, "")]
    public void Nothing_goes_for_gems_before_the_last_question_is_answered(string price, bool agrees, string sent)
    {
        using KitHost kit = open(() => PanelSamples.openTab(1));
        panel.currItem = Char.myChar().bagItems[0];
        Assert.False(answer(PanelInput.ConsignGem, price));
        Assert.Empty(kit.sent());
        var question = (MessageDialog)GameView.currentDialog!;
        (agrees ? question.left ?? question.center : question.right)!.performAction();
        Assert.Equal(sent == "" ? [] : [sent], kit.sent());
        Assert.Equal((null, sent != ""), (GameView.currentDialog, InfoDialog.waiting));
    }

    [Fact]
    public void A_private_line_goes_to_the_one_for_whom_the_box_was_opened()
    {
        using KitHost kit = open(() => panel.openWorldChat());
        select(1);
        choose(0);
        // Moves the rows after the box was opened. The line must still go to player 2, whose id
        // begins the message, followed by the length 0002 and the bytes of "hi".
        panel.addWorldChatMessage(new TimedNotice("late") { sender = PanelSamples.player(3) });
        panel.onChatFromMe("hi", "");
        Assert.Equal(["-72 0000000200026869"], kit.sent());
    }

    [Theory]
    [InlineData("3k", "Power: 3k")]
    [InlineData("Power: 3k", "Power: 3k")]
    public void The_menu_of_a_known_player_tells_the_power_once(string text, string shown)
    {
        using KitHost kit = open(() =>
        {
            panel.enemyList.removeAllElements();
            panel.enemyList.addElement(new KnownPlayer(PanelSamples.player(1), text, online: true));
            panel.openEnemyList();
        });
        select(0);
        Assert.Equal("|5|" + shown, panel.infoBubble!.lines[^1]);
    }

    [Fact]
    public void A_trade_is_offered_locked_and_agreed_to()
    {
        using KitHost kit = open(() => panel.openTrade(PanelSamples.player(1)));
        Item coat = Char.myChar().bagItems[1]!;
        // The body items come first in this list, so bag item 1 is found at bodyItems.Length + 1.
        select(Char.myChar().bodyItems.Length + 1);
        choose(0);
        Assert.True(coat.isChosen);
        panel.currentTab = 1;
        select(0);
        Assert.Equal([TextTable.takeOut, TextTable.close], offered());
        choose(0);
        // With nothing offered three rows remain. One offered item moves them to rows 1 to 3, so
        // row 2 locks the offer and row 3 agrees to the trade.
        Assert.Equal((false, 0, 3), (coat.isChosen, panel.giveItems.size(), panel.rowCount));
        panel.currentTab = 0;
        select(Char.myChar().bodyItems.Length + 1);
        choose(0);
        panel.currentTab = 1;
        select(2);
        select(3);
        // Agreeing does nothing while the partner has not locked; once partnerLocked is set, the
        // same row asks for confirmation.
        Assert.Equal("", dialogText());
        panel.partnerLocked = true;
        select(3);
        Assert.Equal(TextTable.confirmTrade, dialogText());
        kit.paint();
        GameView.messageDialog.left!.performAction();
        Assert.Equal(["-86 020100000000", "-86 0401", "-86 020100000000", "-86 05", "-86 07"], kit.sent());
        Assert.False(coat.isChosen);
    }

    [Fact]
    public void Taking_back_the_lock_ends_the_trade()
    {
        using KitHost kit = open(() => panel.openTrade(PanelSamples.player(1)));
        panel.currentTab = 1;
        select(1);
        select(1);
        // The first selection locks with 05; the second, on the same row, sends 03 twice and no
        // further 05.
        Assert.Equal(["-86 05", "-86 03", "-86 03"], kit.sent());
    }

    [Fact]
    public void The_first_arrow_key_marks_the_first_or_the_last_row()
    {
        using KitHost kit = open(() => PanelSamples.openTab(1));
        panel.scrollY = panel.scrollTarget = 50;
        kit.pressKey(HostKey.DOWN);
        // With no row marked yet, DOWN starts at row 0 and scrolls back to the top instead of
        // starting from the rows in view.
        Assert.Equal((0, 0), (panel.selected, panel.scrollY));
        panel.selected = -1;
        kit.pressKey(HostKey.UP);
        Assert.Equal((panel.rowCount - 1, panel.scrollLimit), (panel.selected, panel.scrollY));
    }

    /// <summary>
    /// With 0 hp the panel still closes but no zone is asked for, so the list of expected messages
    /// is empty.
    /// </summary>
    [Theory]
    [InlineData(100, "21 02")]
    [InlineData(0)]
    public void The_chosen_zone_is_asked_for_once_the_panel_has_gone(long hp, params string[] sent)
    {
        using KitHost kit = open(() => panel.openZoneList());
        Char.myChar().hp = hp;
        select(2);
        Assert.Empty(kit.sent());
        kit.tick(40);
        Assert.False(panel.isShow);
        Assert.Equal(sent, kit.sent());
    }

    [Fact]
    public void The_planet_map_is_dragged_and_names_the_place_that_is_tapped()
    {
        using KitHost kit = open(() => panel.openQuestMap());
        int x = panel.mapViewX;
        kit.host.press(120, 200);
        kit.tick();
        kit.host.drag(60, 200);
        kit.tick();
        kit.host.release();
        kit.tick();
        // Dragging 60 pixels to the left moves the view 60 to the right, but no further than 250 -
        // listW, where the map ends.
        Assert.Equal(Math.Min(x + 60, 250 - panel.listW), panel.mapViewX);
        kit.tap(100, 150);
        // A tapped place is kept in map coordinates, that is, the screen position plus the view's
        // offset.
        Assert.Equal((100 + panel.mapViewX, 150 + panel.mapViewY), (panel.mapPickX, panel.mapPickY));
        kit.paint();
        kit.tap(panel.closeButton);
        Assert.Equal(0, panel.type);
        Assert.Null(GamePanel.imgMap);
    }

    [Theory]
    [InlineData(0, 24, 14)]
    [InlineData(1, 25, 0)]
    [InlineData(2, 26, 0)]
    public void A_quest_on_another_planet_marks_the_harbour(sbyte planet, int harbour, int questMap)
    {
        using KitHost kit = open(() =>
        {
            (MapTiles.planetId, MapTiles.mapId) = (planet, harbour);
            panel.openQuestMap();
        });
        // The target maps are indexed by step, so zeros fill the places before the current one: at
        // step 2 the array is 0, 0, questMap. The flare gets a single plain colour, so that one
        // pixel is enough to find it.
        int step = Char.myChar().currentTask!.stepIndex;
        (GameScreen.questTargetMaps, ItemMap.flareImage, GameView.gameTick) = ([.. new int[step], questMap], TestHost.makeImage(60, 60, 0xFF12FF34), 1);
        kit.host.paint(panel.paintPlanetMap);
        Assert.Equal(0x12FF34, kit.host.pixel(panel.mapOwnX - panel.mapViewX + 12, panel.mapOwnY - panel.mapViewY + 14));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    [InlineData(2, 0)]
    [InlineData(3, 0)]
    [InlineData(4, 1)]
    public void Combining_plays_to_its_end_and_gives_the_panel_back(int kind, int result)
    {
        using KitHost kit = open(() => panel.openCombine());
        // OfType leaves out empty bag slots, which are null.
        foreach (Item item in Char.myChar().bagItems[..2].OfType<Item>()) panel.combineItems.addElement(item);
        panel.combineResult = (sbyte)result;
        panel.combineResultIcon = 1500;
        panel.startCombineEffect(kind);
        kit.tick(60);
        kit.paint();
        Assert.False(panel.inputEnabled);
        // A combineResult of -1 means that the effect has ended. The bound of 1000 rounds keeps an
        // effect that does not end from hanging the test; the checks after the loop then fail.
        for (int i = 0; i < 1000 && panel.combineResult != -1; i++)
        {
            GameView.gameTick++;
            kit.tick();
        }
        kit.paint();
        Assert.True(panel.inputEnabled);
        // Kind 4 ends with the panel closed, the other kinds with it still open.
        Assert.Equal(kind != 4, panel.isShow);
    }

    [Fact]
    public void An_item_is_chosen_for_combining_only_once()
    {
        using KitHost kit = open(() => panel.openCombine());
        Item item = Char.myChar().bagItems[0]!;
        panel.perform(6000, item);
        // Choosing the same item again must neither add it twice nor take it out; that is left to
        // action 6001.
        panel.perform(6000, item);
        Assert.Same(item, Assert.Single(panel.combineItems.items));
        panel.perform(6001, item);
        Assert.Equal((0, false), (panel.combineItems.size(), item.isChosen));
    }

    [Fact]
    public void A_panel_that_is_hidden_while_something_is_combined_takes_input_again()
    {
        using KitHost kit = open(() => panel.openCombine());
        panel.combineResult = 0;
        panel.startCombineEffect(4);
        panel.hide();
        Assert.Equal((true, -1), (panel.inputEnabled, panel.combineResult));
        panel.combineResult = 0;
        panel.startCombineEffect(4);
        // An effect started while the panel is hidden must not switch input off, as it does on a
        // visible panel.
        Assert.True(panel.inputEnabled);
    }

    [Fact]
    public void An_option_reads_differently_once_it_is_chosen()
    {
        using KitHost kit = open(() => panel.openOptionList());
        for (int row = 0; row < 3; row++)
        {
            string before = GamePanel.optionTexts[row];
            select(row);
            Assert.NotEqual(before, GamePanel.optionTexts[row]);
        }
    }
}
