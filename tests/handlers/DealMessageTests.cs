/*
 * Tests shops, the market, trades, combining and changes to single items, together with the panels
 * these messages open. start() enters the game and can narrow the view: a wide view puts the
 * second side of a deal into GameView.panel2, a narrow one keeps all in one panel. Tests feed
 * messages to receive(), act through a dialog or panel.perform(), and compare the requests from
 * sent() as hex. That call also empties the record, so it is often made just to forget earlier
 * requests. Several tests hold an Item from a list that is then sent again, as a menu or question
 * does.
 */
namespace Vorlan.Tests;

public class DealMessageTests
{
    private static GameClient start(bool isWide = true)
    {
        var client = new GameClient();
        MainRoad.enterGame(client);
        MainRoad.giveItems(client);
        // Two panel widths still count as narrow, so panel2 isn't opened.
        if (!isWide) GameView.width = 2 * GamePanel.panelWidth;
        return client;
    }

    /// <summary>
    /// The fields between an item's number and its options depend on the kind: 5 and 7 as prices
    /// for 0, one long 9 for 1, a special price of 3 for 3, a text of two letters for 4, and prices
    /// with a quantity of 2 for 8. Kind 5 has none.
    /// </summary>
    [Theory]
    [InlineData(0, "00000005 00000007")]
    [InlineData(1, "0000000000000009")]
    [InlineData(3, "0010 00000003")]
    [InlineData(4, "0002 6F6B")]
    [InlineData(8, "00000005 00000007 00000002")]
    [InlineData(5, "")]
    public void Shops_of_each_kind_read_their_goods(int kind, string fields)
    {
        using GameClient client = start();
        byte[] record = Payload.fromHex(fields).toArray();
        // The first tab announces three goods: clothes, an empty place and the unknown item 999.
        // The unknown one carries the full record too and must be read to its end, otherwise the
        // second tab would start at the wrong byte.
        Payload shop = new Payload().b(kind, 2).t("Clo\nthes").b(3)
            .s(MainRoad.CLOTHES).raw(record).b(1, 6).s(20).b(1, 1).s(64, -1, -1, -1)
            .s(-1)
            .s(999).raw(record).b(0, 0, 0)
            .t("a\nb\nc").b(1).s(MainRoad.BEAN).raw(record).b(0, 0, 0);
        client.receive(ServerCommand.SHOP, shop);

        Item?[][] goods = Char.myChar().shopItems;
        Item clothes = goods[0][0]!;
        Assert.Equal((20, true, 64, -1), (clothes.itemOption![0].param, clothes.isBlink, clothes.headPart, clothes.bodyPart));
        Assert.Equal([null, null], goods[0][1..]);
        Assert.Equal(MainRoad.BEAN, Assert.Single(goods[1])!.template.id);
        Assert.Equal(
            kind switch { 0 => (5, 7, 0L, 0, "", 0), 1 => (0, 0, 9L, 0, "", 0), 3 => (0, 0, 0L, 3, "", 0), 4 => (0, 0, 0L, 0, "ok", 0), 8 => (5, 7, 0L, 0, "", 2), _ => (0, 0, 0L, 0, "", 0) },
            (clothes.goldPrice, clothes.gemPrice, clothes.potentialPrice, clothes.specialPrice, clothes.reason, clothes.quantity));
        // A caption of two lines is split; one of three lines gives two empty ones.
        Assert.Equal([["Clo", "thes"], ["", ""]], GameView.panel.tabCaptions);
        Assert.Equal(kind, GameView.panel.shopKind);
        Assert.NotNull(GameView.panel2);
    }

    [Theory]
    [InlineData(true, 4)]
    [InlineData(false, 5)]
    public void Market_keeps_the_own_goods_beside_or_in_the_last_tab(bool isWide, int tabs)
    {
        using GameClient client = start(isWide);
        // Five tabs arrive, the last with the player's own goods. In a wide view these move to
        // panel2 and four captions remain; the page counts still cover all five.
        Payload market = new Payload().b(2, 5).repeat(5, (payload, tab) =>
            payload.t("Tab " + tab).b(3, 1).s(MainRoad.STONE, tab).i(5, -1).b(1).i(9).b(1, 0, 0, 0));
        client.receive(ServerCommand.SHOP, market);
        GamePanel panel = GameView.panel;
        Assert.Equal((tabs, isWide), (panel.tabCaptions.Length, GameView.panel2 != null));
        Assert.Equal([3, 3, 3, 3, 3], panel.pageCount);

        // Tab 1 now has four pages and shows page 2. The first of its two goods is missing, and
        // the second must keep index 1.
        client.receive(ServerCommand.MARKET_PAGE, new Payload().b(1, 4, 2, 2).s(-1).s(MainRoad.STONE, 300).i(5, 6).b(0).i(9).b(0, -1, 0));
        Assert.Equal((4, 2), (panel.pageCount[1], panel.pageIndex[1]));
        Item item = Char.myChar().shopItems[1][1]!;
        Assert.Equal((300, 5, 6, 9), (item.itemId, item.goldPrice, item.gemPrice, item.quantity));
        Assert.Null(item.itemOption);
    }

    [Fact]
    public void Another_page_of_the_market_has_no_marked_row()
    {
        using GameClient client = start(isWide: true);
        static Payload goods(Payload payload) => payload.b(1).s(MainRoad.STONE, 300).i(5, -1).b(1).i(9).b(0, 0, 0);
        client.receive(ServerCommand.SHOP, new Payload().b(2, 5).repeat(5, (payload, tab) => goods(payload.t("Tab " + tab).b(3)).b(0)));
        GamePanel panel = GameView.panel;
        // Sets the key and lets the panel handle it at once, as one press would.
        void press(int key)
        {
            GameView.keyPressed[key] = true;
            panel.updateKey();
        }
        press(GameKey.down);
        Assert.Equal(0, panel.selected);
        // A new page arrives for the tab whose row 0 is marked. The old mark would point at other
        // goods.
        client.receive(ServerCommand.MARKET_PAGE, goods(new Payload().b(0, 3, 1)));
        // Going to the next tab and back matters: a mark remembered for the first tab would only
        // return here.
        press(GameKey.right);
        press(GameKey.left);
        Assert.Equal((0, -1), (panel.currentTab, panel.selected));
    }

    [Fact]
    public void Narrow_shop_sells_from_its_last_tab()
    {
        using GameClient client = start(isWide: false);
        client.receive(ServerCommand.SHOP, new Payload().b(0, 1).t("Clothes").b(0));
        // In a narrow view the bag becomes the last tab of the shop itself.
        Assert.Equal([["Clothes", ""], TextTable.inventoryTab], GameView.panel.tabCaptions);
        Assert.Null(GameView.panel2);

        client.receive(ServerCommand.SALE_QUESTION, new Payload().b(1).s(3).t("Sell it?"));
        client.sent();
        GameView.currentDialog!.left!.performAction();
        // The request repeats the place 1 and slot 3 of the question, after a leading 01 that
        // marks the consent.
        Assert.Equal(["7 01010003"], client.sent());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Trade_shows_the_partners_offer(bool isWide)
    {
        using GameClient client = start(isWide);
        // Nobody with id 99 is on the map, so no trade may open.
        client.receive(ServerCommand.TRADE, new Payload().b(1).i(99));
        Assert.False(GameView.panel.isShow);
        client.receive(ServerCommand.TRADE, new Payload().b(0).i(MainRoad.OTHER_PLAYER));
        GameScreen.getInstance().promptBar!.leftCommand.performAction();
        client.receive(ServerCommand.TRADE, new Payload().b(1).i(MainRoad.OTHER_PLAYER));
        Assert.Equal(["-86 0100000002", "-79 00000002"], client.sent());

        // Both entries have the same slot, and taking it back must remove just one. As 200 doesn't
        // fit a signed byte, the slot has to be read as unsigned.
        GameView.panel.giveItems.addElement(new Item { slotIndex = 200 });
        GameView.panel.giveItems.addElement(new Item { slotIndex = 200 });
        client.receive(ServerCommand.TRADE, new Payload().b(2, 200));
        Assert.Equal(1, GameView.panel.giveItems.size());

        client.receive(ServerCommand.TRADE, new Payload().b(6).i(500).b(2).s(MainRoad.STONE).i(4).b(0).s(MainRoad.CLOTHES).i(1).b(1, 6).s(30));
        // The partner's goods go to the second panel if there is one, but the lock must be set on
        // the main panel as well.
        GamePanel offer = isWide ? GameView.panel2! : GameView.panel;
        Assert.Equal((500, true, true), (offer.receiveGold, offer.partnerLocked, GameView.panel.partnerLocked));
        Assert.Equal([(MainRoad.STONE, 4, 0), (MainRoad.CLOTHES, 1, 30)], offer.receiveItems.items.Select(item => ((int)item.template.id, item.quantity, item.compare)));
    }

    [Fact]
    public void A_trade_that_has_just_begun_can_end_and_is_cancelled_once()
    {
        using GameClient client = start();
        client.receive(ServerCommand.TRADE, new Payload().b(1).i(MainRoad.OTHER_PLAYER));
        client.sent();
        // The end is sent twice, and the panel then gets 40 updates to finish closing.
        client.receive(ServerCommand.TRADE, new Payload().b(7));
        client.receive(ServerCommand.TRADE, new Payload().b(7));
        for (int i = 0; i < 40; i++) GameView.panel.update();
        Assert.False(GameView.panel.isShow);
        client.receive(ServerCommand.OPEN_UI_SAY, new Payload().s(0).t("Hello"));
        // Neither the second end nor the window that opens afterwards may send another cancel.
        Assert.Equal(["-86 03"], client.sent());
    }

    [Fact]
    public void Clothes_put_on_while_a_shop_is_open_stay_on()
    {
        using GameClient client = start();
        var me = Char.myChar();
        client.receive(ServerCommand.SHOP, new Payload().b(0, 1).t("Clothes").b(0));
        client.receive(ServerCommand.WORN_ITEMS, new Payload().b(0).s(64).b(1).item(MainRoad.CLOTHES, 1));
        client.receive(ServerCommand.CHAR_BAG, new Payload().i(me.charId).s(31));
        // Taken after both messages. Closing the shop must keep this look and not bring back the
        // one from before they came.
        var look = (me.head, me.body, me.bag);
        Assert.Equal((64, 31), (me.head, me.bag));
        GameView.panel.closeAtOnce();
        Assert.Equal(look, (me.head, me.body, me.bag));
    }

    [Fact]
    public void Items_are_combined()
    {
        using GameClient client = start();
        client.receive(ServerCommand.BAG_ITEMS, new Payload().b(0, 2).item(MainRoad.CLOTHES, 1).item(MainRoad.STONE, 3));
        client.receive(ServerCommand.COMBINE, new Payload().b(0).t("Choose", "Note").s(0));
        GamePanel panel = GameView.panel;
        Npc npc = GameScreen.npcs.items[0];
        // The result is placed at the character who combines, in view coordinates, hence without
        // the camera's offset.
        Assert.Equal((0, npc.cx - GameScreen.cameraX), (panel.combineNpcId, panel.combineCenterX));
        client.receive(ServerCommand.COMBINE, new Payload().b(1, 2, 0, 1));
        // Each such message carries the whole choice: the second names slot 1 only, so slot 0 must
        // lose its mark.
        client.receive(ServerCommand.COMBINE, new Payload().b(1, 1, 1));
        Assert.Equal([false, true], Char.myChar().bagItems.Select(item => item!.isChosen));
        Assert.Equal(MainRoad.STONE, Assert.Single(panel.combineItems.items).template.id);

        client.receive(ServerCommand.COMBINE, new Payload().b(6).s(1500, 1501));
        Assert.Equal((0, 1500, 1501), (panel.combineResult, panel.combineIconA, panel.combineResultIcon));
        client.receive(ServerCommand.COMBINE, new Payload().b(8));
        // The message with 8 changes the result to 1 and clears the icon that the message with 6
        // had set; both are counted.
        Assert.Equal((1, -1), (panel.combineResult, panel.combineResultIcon));
        Assert.Equal(2, LinkState.now.combineResults);
    }

    [Fact]
    public void The_list_to_combine_holds_what_is_in_the_bag()
    {
        using GameClient client = start();
        client.receive(ServerCommand.BAG_ITEMS, new Payload().b(0, 2).item(MainRoad.CLOTHES, 1).item(MainRoad.STONE, 3));
        client.receive(ServerCommand.COMBINE, new Payload().b(0).t("Choose", "Note").s(0));
        client.receive(ServerCommand.COMBINE, new Payload().b(1, 2, 0, 1));
        GamePanel panel = GameView.panel;
        // The bag comes again as new objects, with 2 stones in place of 3. The chosen list must
        // hold these new objects, and they must carry the mark, or the panel would show stale
        // quantities.
        client.receive(ServerCommand.BAG_ITEMS, new Payload().b(0, 2).item(MainRoad.CLOTHES, 1).item(MainRoad.STONE, 2));
        Assert.Equal(Char.myChar().bagItems, panel.combineItems.items);
        Assert.All(panel.combineItems.items, item => Assert.True(item.isChosen));

        panel.selected = 2;
        panel.selectCombineRow();
        // Slot 1 runs empty, then slot 0 is given to beans. Neither leaves its former item in the
        // chosen list.
        client.receive(ServerCommand.BAG_ITEMS, new Payload().b(2, 1).i(0));
        client.receive(ServerCommand.BAG_ITEMS, new Payload().b(0, 2).item(MainRoad.BEAN, 1).noItem());
        Assert.Empty(panel.combineItems.items);
        client.receive(ServerCommand.COMBINE, new Payload().b(7).s(1500));
        // The list is empty by now, yet there are two icons, as many as there were items when the
        // row was selected.
        Assert.Equal(2, panel.combineIcons.Length);
    }

    [Fact]
    public void A_menu_knows_its_item_in_a_list_that_was_sent_again()
    {
        using GameClient client = start();
        var me = Char.myChar();
        void send()
        {
            client.receive(ServerCommand.WORN_ITEMS, new Payload().b(0).s(64).b(2).noItem().item(MainRoad.CLOTHES, 1));
            client.receive(ServerCommand.CHEST, new Payload().b(0, 2).noItem().item(MainRoad.STONE, 3));
        }
        // The items are taken from the first lists; the second send() replaces those objects by
        // equal ones, and a menu still holding the old ones must find slot 1 again.
        send();
        (Item worn, Item stored) = (me.bodyItems[1]!, me.boxItems[1]!);
        send();
        client.sent();
        // Who chooses twice, as nothing seems to happen, wants it once.
        for (int i = 0; i < 2; i++)
        {
            GameView.panel.perform(PanelAction.takeOff, worn);
            GameView.panel.perform(PanelAction.chestToBag, stored);
        }
        Assert.Equal(["-40 0501", "-40 0001"], client.sent());
        // The refusal doesn't let the same request go out again for the old item, but a different
        // action for it does. Only after the list has come anew is taking off sent once more.
        client.receive(ServerCommand.NOTICE, new Payload().t("Your bag is full."));
        GameView.panel.perform(PanelAction.takeOff, worn);
        GameView.panel.perform(PanelAction.bodyToChest, worn);
        Assert.Equal(["-40 0301"], client.sent());
        send();
        GameView.panel.perform(PanelAction.takeOff, me.bodyItems[1]);
        Assert.Equal(["-40 0501"], client.sent());
    }

    /// <summary>
    /// With 20 again the item in the slot is still the same one, and one request goes out. With 30
    /// another item has taken its place, and a consent given for the first must send nothing.
    /// </summary>
    [Theory]
    [InlineData(20, 1)]
    [InlineData(30, 0)]
    public void What_was_chosen_or_agreed_to_goes_for_no_other_item(int optionLater, int requests)
    {
        using GameClient client = start();
        GamePanel panel = GameView.panel;
        void send(int option) => client.receive(ServerCommand.BAG_ITEMS, new Payload().b(0, 2).noItem().item(MainRoad.CLOTHES, 1, (6, option)));
        Action[] agreements =
        [
            () => client.receive(ServerCommand.SALE_QUESTION, new Payload().b(1).s(1).t("Sell it?")),
            () => client.receive(ServerCommand.ITEM_USE_QUESTION, new Payload().b(1, 1, 1).t("Throw it away?")),
        ];
        foreach (Action ask in agreements)
        {
            send(20);
            ask();
            client.sent();
            send(optionLater);
            GameView.currentDialog!.left!.performAction();
            Assert.Equal(requests, client.sent().Length);

            // Who chose twice is asked twice.
            ask();
            client.sent();
            GameView.currentDialog!.left!.performAction();
            // The second question is about the item as it is now. If the first consent was
            // refused, this one goes out; if the first was sent, the second must not repeat it.
            Assert.Equal(1 - requests, client.sent().Length);
        }
        foreach (int action in new[] { PanelAction.addToTrade, PanelAction.wear })
        {
            send(20);
            Item item = Char.myChar().bagItems[1]!;
            // The panel gets the item from before this list, as a menu that stayed open would pass
            // it.
            send(optionLater);
            panel.perform(action, item);
            Assert.Equal(requests, client.sent().Length);
        }
        send(20);
        Item chosen = Char.myChar().bagItems[1]!;
        send(optionLater);
        panel.perform(PanelAction.addToCombined, chosen);
        // Adding to the chosen list sends no request, so the size of the list is checked.
        Assert.Equal(requests, panel.combineItems.size());
    }

    [Fact]
    public void Without_tabs_only_the_list_of_abilities_opens()
    {
        using GameClient client = start();
        GameView.panel.openFriendList();
        int type = GameView.panel.type;
        client.receive(ServerCommand.SHOP, new Payload().b(0, 0));
        // A shop without tabs must leave the open friend list as it is, while an empty list of
        // abilities still opens.
        Assert.Equal(type, GameView.panel.type);
        client.receive(ServerCommand.ABILITIES, new Payload().b(1, 0));
        Assert.Equal((GamePanel.abilityType, true), (GameView.panel.type, GameView.panel.isShow));
        // With no tabs there is nothing to step to; either direction, and the painting after it,
        // must cope with a count of zero.
        foreach (int key in new[] { GameKey.left, GameKey.right })
        {
            GameView.keyPressed[key] = true;
            GameView.panel.updateTabKeys();
        }
        client.paint();
    }

    [Fact]
    public void One_slot_changes_in_its_place()
    {
        using GameClient client = start();
        client.receive(ServerCommand.BAG_ITEMS, new Payload().b(0, 2).item(MainRoad.BEAN, 3, (6, 100)).noItem());
        client.receive(ServerCommand.ITEM_SLOT, new Payload().b(1, 0).item(MainRoad.BEAN, 8));
        client.receive(ServerCommand.ITEM_SLOT, new Payload().b(1, 0).noItem());
        client.receive(ServerCommand.ITEM_SLOT, new Payload().b(1, 1).item(MainRoad.STONE, 8));
        Item?[] bag = Char.myChar().bagItems;
        // The message changes an item that is there: the quantity becomes 8. It neither empties
        // slot 0 when it carries no item nor fills the empty slot 1.
        Assert.Equal((8, 1, 8), (bag[0]!.quantity, bag[0]!.itemOption!.Length, GameScreen.beanCount));
        Assert.Null(bag[1]);

        client.receive(ServerCommand.WORN_ITEMS, new Payload().b(0).s(64).b(1).item(MainRoad.CLOTHES, 1));
        client.receive(ServerCommand.WORN_ITEM_OPTIONS, new Payload().b(0).i(70000).b(4, 6).s(5).b(7).s(9));
        Item worn = Char.myChar().bodyItems[0]!;
        // The pairs (6, 5) and (7, 9) make the two entries.
        Assert.Equal(2, worn.optionList!.size());
    }

    [Fact]
    public void Abilities_open_in_tabs()
    {
        using GameClient client = start();
        client.receive(ServerCommand.ABILITIES, new Payload().b(0).s(1600).t("Fast"));
        client.receive(ServerCommand.ABILITIES, new Payload().b(1, 2).t("One\ntab").b(1).s(1600).t("Fast").t("Two").b(0));
        Assert.Equal((1600, "Fast"), (GamePanel.abilityIcon, GamePanel.abilityText));
        // The text arrives twice, as the current ability and as a row in the first tab, but the
        // history must name it once.
        Assert.Equal("Fast", Assert.Single(AutoPlayPanel.instance.abilityHistory.items));
        Assert.Equal([["One", "tab"], ["Two", ""]], GameView.panel.tabCaptions);
        Assert.Equal(1, GameView.panel.rowCount);
    }
}
