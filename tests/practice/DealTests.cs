/*
 * Plays the practice server through its requests and checks what it sends back about trade, the
 * market, the bag, duels and clans. Nearly every test opens a PracticeGame of its own, sends
 * through game.Requests and then takes the reply with game.Await, by command and often by kind. A
 * reply is a plain run of numbers and texts, so whoever wants a later field has to read or skip
 * everything before it, in order. Tests about saved things open a second game on the folder of the
 * first.
 */
namespace Vorlan.Tests.Practice;

/// <summary>What players do with goods, with each other and in clans.</summary>
public class DealTests
{
    /// <summary>
    /// Ann is the id of a person, the others are ids of items as game.Bag holds them. Offers, sales
    /// and uses want the slot, which SlotOf finds, while buyItem takes the item id itself.
    /// </summary>
    private const int Ann = 501, Vest = 6, Coat = 7, Bean = 20, Tea = 211, HearthStone = 30;

    /// <summary>
    /// Logs in and takes off the first worn thing, so that game.Bag is filled before a test asks
    /// for slots. The caller disposes the game. Tests that come back to a saved folder log in by
    /// themselves, without this move.
    /// </summary>
    private static PracticeGame Enter(string? saveFolder = null)
    {
        var game = new PracticeGame(saveFolder);
        game.Enter("practice", isNew: false);
        // The server sends the whole bag when something was put into it.
        game.Requests.sendItemMove(ItemMove.WORN_TO_BAG, 0);
        return game;
    }

    [Fact]
    public void Goods_on_the_market_find_a_buyer()
    {
        using var game = Enter();
        // The menu has to be asked for before a choice in it is sent. Choice 2 of this person
        // opens the market, told by a shop whose first byte is 2; choice 0 opens the shop used
        // further down for buying vests.
        game.Requests.requestMenuFromNpc(39);
        game.Requests.confirmMenuById(39, 2, 0);
        Assert.Equal(2, game.Await(ServerCommand.SHOP).readByte());
        game.Requests.sendItemMarketAction(MarketStep.OFFER, game.SlotOf(Vest), Payment.GOLD, 500, 1);
        int id = FindOwnGoods(game, state: 1);
        Assert.NotEqual(-1, id);
        // Sold after a while: the money waits to be taken.
        game.Pass(16);
        // FindOwnGoods sends nothing and only waits for a page. The offer brought one unasked, but
        // now it has to be requested.
        game.Requests.sendItemMarketAction(MarketStep.SHOW_PAGE, -1, 4, 0);
        Assert.Equal(id, FindOwnGoods(game, state: 2));
        game.Requests.sendItemMarketAction(MarketStep.COLLECT_MONEY, id);
        // The purse held 1,000,000,000,000, so the whole price of 500 is paid out and nothing is
        // kept back.
        Assert.Equal(1_000_000_000_500, game.Await(ServerCommand.PURSE).readLong());
    }

    [Fact]
    public void A_choice_goes_to_the_person_whose_menu_it_is()
    {
        const int beanSeller = 39, tinker = 21;
        using var game = Enter();
        game.Requests.requestMenuFromNpc(beanSeller);
        // The tinker's menu is the last one asked for, yet the choice names the bean seller. A
        // server that used the latest menu for any choice would not open the market here.
        game.Requests.requestMenuFromNpc(tinker);
        game.Requests.confirmMenuById(beanSeller, 2, 0);
        Assert.Equal(2, game.Await(ServerCommand.SHOP).readByte());
    }

    [Fact]
    public void An_answer_ends_the_wait_and_no_notice_covers_it()
    {
        // The dialog and the ticker are static state of the client, so this test needs the running
        // client and not just the requests.
        using var client = new RunningClient();
        client.LogIn("practice");
        client.WaitForMap();
        // Counted after the map has loaded, because arriving may already have queued notices. Only
        // what the answer adds can then upset the last check.
        int notices = GameScreen.mainTicker.box.queue.size();
        InfoDialog.showWait();
        RequestService.getInstance().sendPlayerMenuChoice(Ann, 1);
        client.Until("the end of the wait", () => !InfoDialog.waiting);
        Assert.Equal(notices, GameScreen.mainTicker.box.queue.size());
    }

    [Fact]
    public void Beans_taken_back_from_the_market_join_the_others()
    {
        using var game = Enter();
        game.Requests.requestMenuFromNpc(39);
        game.Requests.confirmMenuById(39, 2, 0);
        game.Await(ServerCommand.SHOP);
        game.Requests.sendItemMarketAction(MarketStep.OFFER, game.SlotOf(Bean), Payment.GOLD, 500, 3);
        // The argument is worked out first, so the page that follows the offer is read here, and
        // the next line waits for the page that follows the return.
        game.Requests.sendItemMarketAction(MarketStep.TAKE_BACK, FindOwnGoods(game, state: 1));
        game.Await(ServerCommand.MARKET_PAGE, 4);
        // Exactly one slot may hold beans. If the three had come back as a stack of their own, the
        // id would stand in the bag twice.
        Assert.Single(game.Bag, Bean);
    }

    [Fact]
    public void Clans_and_goods_on_the_market_outlive_the_server()
    {
        string folder = Directory.CreateTempSubdirectory("practice").FullName;
        using (var game = Enter(folder))
        {
            // The character begins as a member of a clan and has to leave it before founding one.
            game.Requests.leaveClan();
            game.Requests.sendClanSetting(ClanSetting.FOUND, 1, "Buns");
            game.Await(ServerCommand.CHAR_CLAN);
            game.Requests.sendItemMarketAction(MarketStep.OFFER, game.SlotOf(Vest), Payment.GOLD, 500, 1);
            Assert.NotEqual(-1, FindOwnGoods(game, state: 1));
        }
        using (var game = new PracticeGame(folder))
        {
            game.Enter("practice", isNew: false);
            game.Requests.searchClan("Buns");
            Assert.Equal(1, game.Await(ServerCommand.CLAN_SEARCH).readByte());
            game.Requests.sendItemMarketAction(MarketStep.SHOW_PAGE, -1, 4, 0);
            // The vest was in state 1 before the restart and must be in state 2 now, the state in
            // which the first test collects the money. This test never calls Pass.
            Assert.NotEqual(-1, FindOwnGoods(game, state: 2));
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Whoever_takes_a_new_name_keeps_clan_and_goods()
    {
        using var game = Enter();
        game.Requests.sendItemMarketAction(MarketStep.OFFER, game.SlotOf(Vest), Payment.GOLD, 500, 1);
        game.Requests.sendCharRename("Newly", game.OwnId);
        game.Await(ServerCommand.MAP_INFO);
        game.Requests.sendItemMarketAction(MarketStep.SHOW_PAGE, -1, 4, 0);
        Assert.NotEqual(-1, FindOwnGoods(game, state: 1));
        game.Requests.leaveClan();
        // Waiting for this reply makes sure that the server has handled the leaving before its
        // complaints are looked at.
        game.Await(ServerCommand.OWN_CLAN);
        Assert.Empty(game.Server.Complaints);
    }

    /// <summary>
    /// Returns the id of the first goods in the given state on the next market page of kind 4, or
    /// -1 if there are none. State 1 is on offer, state 2 is sold. Each call uses up one page.
    /// </summary>
    private static int FindOwnGoods(PracticeGame game, int state)
    {
        var page = game.Await(ServerCommand.MARKET_PAGE, 4);
        page.position += 2;
        // The count is unsigned: read as a signed byte, 200 would become -56 and the loop would
        // never run.
        for (int left = page.readUnsignedByte(); left > 0; left--)
        {
            page.readShort();
            int id = page.readShort();
            page.position += 8;
            if (page.readByte() == state) return id;
            page.position += 5;
            int options = page.readByte();
            // Each option takes 3 bytes and one more byte ends the entry. With 2 options that is 7
            // bytes here and 26 for the whole entry; a wrong skip would shift every entry after
            // it.
            page.position += 3 * options + 1;
        }
        return -1;
    }

    [Fact]
    public void A_trade_gives_tea_for_anything()
    {
        using var game = Enter();
        game.Requests.sendTradeAction(TradeStep.INVITE, Ann);
        Assert.Equal(Ann, game.Await(ServerCommand.TRADE, 1).readInt());
        game.Requests.sendTradeAction(TradeStep.OFFER, index: game.SlotOf(Vest), quantity: 0);
        game.Requests.sendTradeAction(TradeStep.LOCK);
        // Ann's side comes once the own side is locked. It begins with her 250 gold, the same sum
        // by which the purse has grown below.
        Assert.Equal(250, game.Await(ServerCommand.TRADE, 6).readInt());
        game.Requests.sendTradeAction(TradeStep.FINISH);
        game.Await(ServerCommand.TRADE, 7);
        Assert.Equal(1_000_000_000_250, game.Await(ServerCommand.PURSE).readLong());
        Assert.DoesNotContain(Vest, game.Bag);
        Assert.Contains(Tea, game.Bag);
    }

    /// <summary>
    /// The first number sent, 12345, locks the open bag, 54321 is turned down, and 12345 opens it
    /// again. The second game starts from the folder, so both the lock and its number must have
    /// been saved.
    /// </summary>
    [Fact]
    public void A_locked_bag_keeps_everything_until_its_own_number_comes()
    {
        string folder = Directory.CreateTempSubdirectory("practice").FullName;
        int vest;
        using (var game = Enter(folder))
        {
            // Kept for the second game, which counts on the vest still lying in the same slot
            // after loading.
            vest = game.SlotOf(Vest);
            Assert.StartsWith("Click! Nothing", Answer(game, 12345));
        }
        using (var game = new PracticeGame(folder))
        {
            game.Enter("practice", isNew: false);
            Assert.StartsWith("That is another number", Answer(game, 54321));
            game.Requests.sellItem(SaleStep.CONFIRM, ItemPlace.BAG, vest);
            game.Requests.useItem(ItemUse.THROW_AWAY, ItemPlace.BAG, vest);
            game.Requests.sendItemMarketAction(MarketStep.OFFER, vest, Payment.GOLD, 500, 1);
            game.Requests.sendTradeAction(TradeStep.INVITE, Ann);
            // One refusal for each of the four requests above. All are taken here, so that none of
            // them is mistaken for the answer to the right number.
            for (int refused = 0; refused < 4; refused++) Assert.StartsWith("Your bag is locked", game.Await(ServerCommand.NOTICE).readUTF());
            Assert.StartsWith("Click! The bag is open", Answer(game, 12345));
            game.Requests.sellItem(SaleStep.ASK_PRICE, ItemPlace.BAG, vest);
            game.Await(ServerCommand.SALE_QUESTION);
        }
        Directory.Delete(folder, recursive: true);

        static string Answer(PracticeGame game, int code)
        {
            game.Requests.setLockInventory(code);
            return game.Await(ServerCommand.NOTICE).readUTF();
        }
    }

    [Fact]
    public void What_finds_no_room_in_the_bag_waits()
    {
        const int beanSeller = 39, presentsShop = 4;
        using var game = Enter();
        game.SlotOf(Vest);
        game.Requests.useItem(ItemUse.YES_TO_FLAGGED, ItemPlace.BAG, game.SlotOf(Tea));
        // Empty slots hold -1, and the one added is the slot the tea gives up. With 11 empty slots
        // that makes 12. Buying exactly this many must fill the bag, which the check after it
        // proves.
        int free = game.Bag.Count(item => item == -1) + 1;
        game.Requests.requestMenuFromNpc(beanSeller);
        game.Requests.confirmMenuById(beanSeller, 0, 0);
        game.Await(ServerCommand.SHOP);
        game.Requests.buyItem(Payment.GOLD, Vest, free + 1);
        // One vest too many and nothing is sold at all: the purse is still whole.
        Assert.Equal(1_000_000_000_000, game.Await(ServerCommand.PURSE).readLong());
        game.Requests.buyItem(Payment.GOLD, Vest, free);
        game.Await(ServerCommand.PURSE);
        Assert.DoesNotContain(-1, game.Bag);

        game.Requests.sendMapChat("!presents");
        Assert.Equal(3, CountPresents());
        // One of the three presents goes in although no slot is empty, and two stay behind.
        Assert.Equal(2, TakeAll());
        game.Requests.useItem(ItemUse.YES_TO_FLAGGED, ItemPlace.BAG, game.SlotOf(Vest));
        // The single slot that the vest leaves is enough for both that waited.
        Assert.Equal(0, TakeAll());

        int TakeAll()
        {
            // Taking presents is sent as a purchase. The server answers with the presents shop
            // anew, so CountPresents reads what is left.
            game.Requests.buyItem(ReceivedItems.TAKE_ALL, 0, 1);
            return CountPresents();
        }

        int CountPresents()
        {
            var shop = game.Await(ServerCommand.SHOP, presentsShop);
            shop.readByte();
            shop.readUTF();
            return shop.readByte();
        }
    }

    [Fact]
    public void Whoever_leaves_the_map_leaves_the_duel()
    {
        using var game = Enter();
        game.Requests.sendDuelAction(DuelStep.INVITE, FightMode.DUEL, Ann);
        Assert.Equal(FightMode.DUEL, AwaitOwnMode());
        game.Requests.sendMapChat("!weather 1");
        Assert.Equal(FightMode.PEACE, AwaitOwnMode());

        // Modes of other people come by the same command, so messages are passed over until one
        // begins with the own id.
        int AwaitOwnMode()
        {
            var mode = game.Await(ServerCommand.CHAR_COMMAND, CharCommand.PK_MODE);
            while (mode.readInt() != game.OwnId) mode = game.Await(ServerCommand.CHAR_COMMAND, CharCommand.PK_MODE);
            return mode.readByte();
        }
    }

    [Fact]
    public void Nobody_begins_without_friends_and_an_enemy()
    {
        using var game = Enter();
        game.Requests.sendFriendAction(FriendStep.LIST);
        Assert.Equal(2, game.Await(ServerCommand.FRIENDS, 0).readByte());
        game.Requests.sendEnemyAction(EnemyStep.LIST);
        Assert.Equal(1, game.Await(ServerCommand.ENEMIES, 0).readByte());
    }

    [Fact]
    public void A_clan_is_left_founded_and_helps_with_beans()
    {
        using var game = Enter();
        game.Requests.leaveClan();
        // The first number is the clan id, or -1 for no clan. Earlier messages about the old clan
        // may still come first and are dropped.
        while (game.Await(ServerCommand.OWN_CLAN).readInt() != -1)
        {
        }
        game.Requests.sendClanSetting(ClanSetting.FOUND, 1, "Buns");
        var clan = game.Await(ServerCommand.OWN_CLAN);
        clan.readInt();
        Assert.Equal("Buns", clan.readUTF());
        const int dan = 504;
        game.Requests.sendClanInvite(ClanInviteStep.INVITE, dan);
        // Other people's clan changes come by this command too; only the one with this id shows
        // that the invitation was taken.
        while (game.Await(ServerCommand.CHAR_CLAN).readInt() != dan)
        {
        }
        game.Requests.leaveClan();
        Assert.Equal(-1, game.Await(ServerCommand.OWN_CLAN).readInt());

        game.Requests.sendClanMessage(ClanPost.JOIN_REQUEST, clanId: 1);
        Assert.Equal(1, game.Await(ServerCommand.OWN_CLAN).readInt());
        game.Requests.sendClanMessage(ClanPost.BEAN_REQUEST);
        // Six messages are expected: the request itself with 0 beans, then one for each bean up to
        // 5.
        for (int beans = 0; beans <= 5; beans++)
        {
            var message = game.Await(ServerCommand.CLAN_MESSAGE, 1);
            message.position += 8;
            message.readUTF();
            message.position += 6;
            Assert.Equal(beans, message.readByte());
        }
    }

    [Fact]
    public void Members_hear_who_joins_and_who_leads_their_clan()
    {
        const int dan = 504;
        using var game = Enter();
        game.Requests.sendClanInvite(ClanInviteStep.INVITE, dan);
        Assert.Equal(("Practice", 4, ClanRole.LEADER), ReadClan());
        // Giving a member the role NONE puts them out of the clan, so four members become three.
        game.Requests.setClanMemberRole(dan, ClanRole.NONE);
        Assert.Equal(("Practice", 3, ClanRole.LEADER), ReadClan());
        // Whoever has just left can't be named.
        game.Requests.setClanMemberRole(dan, ClanRole.LEADER);
        game.Requests.sendClanInvite(ClanInviteStep.INVITE, dan);
        Assert.Equal(("Practice", 4, ClanRole.LEADER), ReadClan());
        game.Requests.setClanMemberRole(Ann, ClanRole.LEADER);
        // There is one leader at a time: naming Ann makes the player a deputy.
        Assert.Equal(("[AB]Ann", 4, ClanRole.DEPUTY), ReadClan());

        (string Leader, int Members, int OwnRole) ReadClan()
        {
            var clan = game.Await(ServerCommand.OWN_CLAN);
            clan.readInt();
            clan.readUTF();
            clan.readUTF();
            clan.readByte();
            clan.readUTF();
            // A tuple is worked out from left to right, so the name is read before the count, as
            // they stand in the message.
            var (leader, members) = (clan.readUTF(), clan.readUnsignedByte());
            clan.readByte();
            return (leader, members, clan.readByte());
        }
    }

    [Fact]
    public void Whoever_asks_a_clan_for_beans_or_a_place_gets_an_answer()
    {
        // Two of these kinds are both 2 but belong to different commands, the messages and the
        // changes of members.
        const int chat = 0, beanRequest = 1, joinRequest = 2, oneIsChanged = 2;
        using var game = Enter();
        // This test doesn't ask for beans itself. The request comes up as time passes, and its
        // first number is the id that the donation must name.
        game.Pass(30);
        game.Requests.sendClanDonation(game.Await(ServerCommand.CLAN_MESSAGE, beanRequest, "from the company").readInt());
        var member = game.Await(ServerCommand.CLAN_MEMBER_CHANGE, oneIsChanged);
        while (member.readInt() != Ann) member = game.Await(ServerCommand.CLAN_MEMBER_CHANGE, oneIsChanged);
        member.position += 8;
        member.readUTF();
        member.position += 1;
        member.readUTF();
        Assert.Equal((0, 1), (member.readInt(), member.readInt()));

        game.Requests.sendMapChat("!newcomer");
        int newcomer = game.Await(ServerCommand.CLAN_MESSAGE, joinRequest).readInt();
        game.Requests.answerClanJoinRequest(newcomer, JoinAnswer.TAKE_IN);
        // Taking somebody in turns the join request into a chat message with the same id.
        Assert.Equal(newcomer, game.Await(ServerCommand.CLAN_MESSAGE, chat).readInt());
        game.Await(ServerCommand.CLAN_MEMBER_CHANGE, 0);

        // A second answer must do nothing, which can't be waited for. The chat line sent after it
        // serves as a mark: the next chat message has to be that one, not the newcomer's again.
        game.Requests.answerClanJoinRequest(newcomer, JoinAnswer.TAKE_IN);
        game.Requests.sendClanMessage(ClanPost.CHAT, "Who was that?");
        Assert.NotEqual(newcomer, game.Await(ServerCommand.CLAN_MESSAGE, chat).readInt());
    }

    [Fact]
    public void A_stone_makes_clothes_better_sooner_or_later()
    {
        using var game = Enter();
        int coat = game.SlotOf(Coat), stone = game.SlotOf(HearthStone);
        for (int tries = 0; tries < 5; tries++)
        {
            var chosen = new ObjectList<Item>();
            chosen.addElement(new Item { slotIndex = coat });
            chosen.addElement(new Item { slotIndex = stone });
            game.Requests.sendCombineItems(CombineStep.CHOSEN_ITEMS, chosen);
            game.Await(ServerCommand.NPC_MENU);
            game.Requests.confirmNpcMenu(21, 0);
            // Chance decides each try, so both results are accepted; what is certain is that each
            // try costs a stone.
            Assert.InRange(game.Await(ServerCommand.COMBINE).readByte(), 2, 3);
        }
        // The result can arrive before the bag has changed, so the bag is looked at again and
        // again for up to five seconds.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            game.Has(0);
            return !game.Bag.Contains(HearthStone);
        }, 5000), "five stones are used up");
        Assert.Contains(Bean, game.Bag);

        var other = new ObjectList<Item>();
        other.addElement(new Item { slotIndex = coat });
        other.addElement(new Item { slotIndex = game.SlotOf(Bean) });
        game.Requests.sendCombineItems(CombineStep.CHOSEN_ITEMS, other);
        string word;
        // Notices from the tries with the stone may still be waiting and are read past.
        do word = game.Await(ServerCommand.NOTICE).readUTF();
        while (!word.StartsWith("One thing to wear"));
    }
}
