/*
 * Runs a market in memory: the offers of companions and players share one list, and a tab is a
 * filtered view of it. StockMarket fills the list, OpenMarket sends all tabs at once, and Market
 * takes each later request to a page, a sale, a purchase or a collection. Changes are made to the
 * list first and the pages sent afterwards, because pages are built anew from the list each time.
 * A player's sold offer stays in the list, hidden from the public tabs, until the seller collects
 * the money.
 */
namespace Vorlan.Practice;

/// <summary>Something on the market. It has one price: in gold or in gems.</summary>
public sealed record MarketOffer(int Id, string Seller, ItemStack Stack, bool IsForGems, int Price)
{
    /// <summary>
    /// Declared anew with a setter, since a positional property of a record can only be set at
    /// creation. Offers are tied to their owner by this name alone, so it has to equal the name of
    /// the character.
    /// </summary>
    public string Seller { get; set; } = Seller;
    /// <summary>
    /// True hides the offer from the public tabs and turns TAKE_BACK into COLLECT_MONEY as the step
    /// that works.
    /// </summary>
    public bool IsSold { get; set; }
}

/// <summary>The flea market: four tabs with what others sell, and one with the own goods.</summary>
public sealed partial class World
{
    /// <summary>
    /// TabOf gives 0 to 3, so no offer is ever sorted into this tab; WriteMarketTab fills it by
    /// seller instead.
    /// </summary>
    public const int OwnGoodsTab = 4;
    private const int OffersOnPage = 10;
    /// <summary>
    /// Written for the currency that an offer does not use, and as the price of goods that still
    /// lie in the bag.
    /// </summary>
    private const int Unpriced = -1;

    private readonly List<MarketOffer> offers = [];
    /// <summary>
    /// Raised before use, so the first offer gets 1001. Goods in the bag are listed with their slot
    /// number as Id, and the high start keeps the two kinds of number apart.
    /// </summary>
    private int lastOffer = 1000;

    private void StockMarket()
    {
        foreach (var item in data.Items.Values.Where(item => item.Price > 0 && item.Type != ItemTemplate.Recipe))
        {
            // The remainder deals the items out among the companions: with 5 of them, item 12 goes
            // to number 2.
            offers.Add(new MarketOffer(++lastOffer, data.Companions[item.Id % data.Companions.Count].Name, NewStack(item.Id), item.Currency == Currency.Gems, item.Price));
        }
    }

    private bool IsOfCompany(MarketOffer offer) => data.Companions.Exists(companion => companion.Name == offer.Seller);

    /// <summary>
    /// The first fitting case wins, so a thing that can be worn lands in tab 0 whatever its type.
    /// </summary>
    private int TabOf(MarketOffer offer) => data.Items[offer.Stack.Template] switch
    {
        { CanBeWorn: true } => 0,
        { Type: ItemTemplate.Bean } => 1,
        { Id: 30 or 31 or 32 } => 2,
        _ => 3,
    };

    /// <summary>
    /// Reversed, so that the end of the list is the top of the tab: new offers and those put on top
    /// come first.
    /// </summary>
    private MarketOffer[] OffersIn(int tab) => offers.Where(offer => !offer.IsSold && TabOf(offer) == tab).Reverse().ToArray();

    /// <summary>
    /// Rounds up, and an empty tab still has one page: 0 offers give 1, 10 give 19 / 10 = 1, 11
    /// give 20 / 10 = 2.
    /// </summary>
    private static int Pages(MarketOffer[] offers) => Math.Max(1, (offers.Length + OffersOnPage - 1) / OffersOnPage);

    private void OpenMarket(Player player)
    {
        player.ShopKind = ShopKind.MARKET;
        // The shop packet shows page 0 of each tab, so the remembered pages must start there too.
        Array.Clear(player.MarketPages);
        var tabs = data.Lines("market tabs");
        var packet = new Packet(SHOP).Byte(ShopKind.MARKET).Byte(tabs.Length);
        for (int tab = 0; tab < tabs.Length; tab++)
        {
            packet.Text(tabs[tab].In(player.Language)).Byte(tab == OwnGoodsTab ? 1 : Pages(OffersIn(tab)));
            WriteMarketTab(packet, player, tab, page: 0, isInShop: true);
        }
        player.Send(packet);
    }

    /// <summary>Shows a change among the own goods and in the list where everybody sees them.</summary>
    private void SendMarketPages(Player player, MarketOffer changed)
    {
        SendMarketPage(player, OwnGoodsTab);
        SendMarketPage(player, TabOf(changed));
    }

    private void SendMarketPage(Player player, int tab)
    {
        int pages = tab == OwnGoodsTab ? 1 : Pages(OffersIn(tab));
        // A sale can shorten a tab while the player looks at its last page. The page is cut to the
        // last one that exists, and the cut value is remembered: page 2 of a tab with 2 pages
        // becomes 1.
        int page = player.MarketPages[tab] = Math.Min(player.MarketPages[tab], pages - 1);
        player.Send(new Packet(MARKET_PAGE).Byte(tab).Byte(pages).Byte(page).Add(p => WriteMarketTab(p, player, tab, page, isInShop: false)));
    }

    /// <summary>The own tab lists what lies in the bag, then what is on sale or sold.</summary>
    private void WriteMarketTab(Packet packet, Player player, int tab, int page, bool isInShop)
    {
        if (tab != OwnGoodsTab)
        {
            // The own tab has no pages and ignores the page number; here at most ten offers are
            // written.
            packet.List(OffersIn(tab).Skip(page * OffersOnPage).Take(OffersOnPage).ToArray(), (p, offer) => Write(p, offer, GoodsState.IN_BAG));
            return;
        }
        var bag = player.Character.Bag;
        // A filled slot is dressed up as an offer so that one writer serves both kinds of row. Its
        // Id is the slot, which comes back as the id in an OFFER request.
        var own = Enumerable.Range(0, bag.Length).Where(slot => bag[slot] != null).Select(slot => new MarketOffer(slot, player.Character.Name, bag[slot]!, false, Unpriced));
        packet.List(own.Concat(offers.Where(offer => offer.Seller == player.Character.Name)).ToArray(), (p, offer) =>
            Write(p, offer, offer.IsSold ? GoodsState.SOLD : offer.Price == Unpriced ? GoodsState.IN_BAG : GoodsState.ON_SALE));

        void Write(Packet p, MarketOffer offer, int state)
        {
            // Both prices are always written, the unused one as -1: an offer for 5 gems sends -1
            // and 5, and goods in the bag send -1 twice.
            p.Short(offer.Stack.Template).Short(offer.Id).Int(offer.IsForGems ? Unpriced : offer.Price).Int(offer.IsForGems ? offer.Price : Unpriced)
                .Byte(state).Int(offer.Stack.Quantity).Flag(offer.Seller == player.Character.Name)
                .List(offer.Stack.Options, (options, option) => options.Byte(option.Id).Short(option.Value));
            // A row in the shop packet is one byte longer than a row in a page packet; the wrong
            // flag would shift everything after it.
            if (isInShop) p.Byte(0);
            p.Byte(0);
        }
    }

    private void Market(Player player, Request r)
    {
        int action = r.Byte(0, 5);
        if (action == MarketStep.SHOW_PAGE)
        {
            int tab = r.Byte(0, OwnGoodsTab);
            player.MarketPages[tab] = r.Byte(0, 127);
            SendMarketPage(player, tab);
            return;
        }
        // A bag slot for OFFER, the number of an offer for the other steps.
        int id = r.Short();
        bool hasPrice = action is MarketStep.OFFER or MarketStep.BUY;
        bool isForGems = hasPrice && r.Byte(Payment.GOLD, Payment.GEMS) == Payment.GEMS;
        // Fields are read only for the steps that carry them, as the request must be read to its
        // end. For BUY the price is read but not used: BuyOffer charges the price in the list.
        int price = hasPrice ? r.Int(1, int.MaxValue) : 0;
        if (action == MarketStep.OFFER)
        {
            PutOnSale(player, id, isForGems, price, r.Int(1, int.MaxValue));
            return;
        }
        // Only the seller may take a thing back or collect the money.
        if (offers.Find(offer => offer.Id == id && (action == MarketStep.BUY || offer.Seller == player.Character.Name)) is not { } offer)
        {
            player.Notice(data.Line("nothing there"));
            SendMarketPage(player, OwnGoodsTab);
            return;
        }
        // A step that does not fit the state, such as TAKE_BACK for a sold offer, changes nothing,
        // but the player still gets both pages afresh.
        switch (action)
        {
            case MarketStep.TAKE_BACK when !offer.IsSold:
                TakeBack(player, offer);
                break;
            case MarketStep.COLLECT_MONEY when offer.IsSold:
                offers.Remove(offer);
                Pay(player, offer, offer.Price);
                break;
            case MarketStep.BUY:
                BuyOffer(player, offer);
                // BuyOffer has sent the pages itself.
                return;
            case MarketStep.PUT_ON_TOP:
                // Moving the offer to the end makes it the first row of its public tab.
                offers.Remove(offer);
                offers.Add(offer);
                break;
        }
        SendMarketPages(player, offer);
    }

    private void TakeBack(Player player, MarketOffer offer)
    {
        // With a full bag the offer stays on sale.
        if (!PutInBag(player.Character, offer.Stack))
        {
            player.Notice(data.Line("bag full"));
            return;
        }
        offers.Remove(offer);
        SendBag(player);
    }

    private bool PutInBag(Character c, ItemStack stack) =>
        data.Items[stack.Template].Stacks ? AddToBag(c, stack.Template, stack.Quantity) : Put(c.Bag, stack);

    /// <summary>For gems a buyer pays free ones, and a seller gets locked ones.</summary>
    private static void Pay(Player player, MarketOffer offer, int amount)
    {
        // A negative amount is a payment, a positive one an income: -5 gems lowers Gems by 5,
        // while 5 gems raise LockedGems. Gold has one purse for both.
        if (offer.IsForGems && amount > 0) player.Character.LockedGems += amount;
        else if (offer.IsForGems) player.Character.Gems += amount;
        else player.Character.Gold += amount;
        SendPurse(player);
    }

    /// <summary>Whatever is offered finds a buyer after a while.</summary>
    private void PutOnSale(Player player, int slot, bool isForGems, int price, int quantity)
    {
        const int soldAfter = 15_000;
        if (IsLocked(player)) return;
        var bag = player.Character.Bag;
        var stack = bag[FilledSlot(bag, slot)]!;
        if (data.Items[stack.Template].IsForTask)
        {
            player.Notice(data.Line("needed"));
            return;
        }
        // Asking for 99 out of a stack of 10 offers 10 and empties the slot.
        quantity = Math.Min(quantity, stack.Quantity);
        var offer = new MarketOffer(++lastOffer, player.Character.Name, new ItemStack { Template = stack.Template, Quantity = quantity, Options = stack.Options }, isForGems, price);
        stack.Quantity -= quantity;
        if (stack.Quantity == 0) bag[slot] = null;
        offers.Add(offer);
        SendBag(player);
        SendMarketPages(player, offer);
        // An offer taken back in the meantime is no longer in the list and so is not marked as
        // sold.
        Later(soldAfter, () => offer.IsSold = offers.Contains(offer));
    }

    private void BuyOffer(Player player, MarketOffer offer)
    {
        var c = player.Character;
        bool canPay = offer.IsForGems ? c.Gems >= offer.Price : c.Gold >= offer.Price;
        // PutInBag comes last because it changes the bag; it must run only when the offer is free
        // and can be paid for. The notice below tests the causes in the same order.
        if (offer.IsSold || !canPay || !PutInBag(c, offer.Stack.Copy()))
        {
            player.Notice(data.Line(offer.IsSold ? "nothing there" : canPay ? "bag full" : offer.IsForGems ? "few gems" : "no gold"));
            SendMarketPage(player, TabOf(offer));
            return;
        }
        Pay(player, offer, -offer.Price);
        if (IsOfCompany(offer))
        {
            // What the company sells it will sell again, in the same place of the list.
            offers[offers.IndexOf(offer)] = offer with { Id = ++lastOffer, Stack = NewStack(offer.Stack.Template) };
        }
        else
        {
            // The money waits for the seller.
            offer.IsSold = true;
        }
        SendBag(player);
        SendMarketPages(player, offer);
        player.Notice(data.Line("bought"));
    }
}
