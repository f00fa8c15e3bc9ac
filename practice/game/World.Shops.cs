/*
 * Lists the goods of the shop a player has open, sells them, hands out presents and buys things
 * back for gold. player.ShopKind ties it together: OpenShop sets it, and Goods, WriteGoods and Buy
 * read it, so a purchase is judged by the shop opened last. Buying runs from lookup through the
 * price check and AddToBag to payment, and a refusal on the way leaves the balances as they were.
 * Sell can ask about the price first, SellOne sells at once, and both take the amount from
 * ValueOf.
 */
namespace Vorlan.Practice;

/// <summary>Shops: beans and clothes for gold and gems, recipes for potential, tea for silver leaves.</summary>
public sealed partial class World
{
    /// <summary>
    /// WriteGoods shows the price for this many pieces and Buy multiplies by the same number, so
    /// offer and charge agree.
    /// </summary>
    private const int Sack = 10;

    private void OpenShop(Player player, int kind)
    {
        // Must be set before Goods is called, which picks the items by it. It stays set even when
        // there is no lesson to offer.
        player.ShopKind = kind;
        // Nobody pays for what is learnt already.
        var goods = Array.FindAll(Goods(player), item => item.Type != ItemTemplate.Recipe || KnownSkill(player.Character, SkillOf(item).Id) == null);
        if (kind == ShopKind.LEARNING && goods.Length == 0)
        {
            player.Notice(data.Line("no lesson left"));
            return;
        }
        var tabs = data.Lines("shop tabs");
        var packet = new Packet(SHOP).Byte(kind);
        if (kind == ShopKind.GOLD_AND_GEMS)
        {
            packet.Byte(2)
                .Text(tabs[0].In(player.Language)).List(goods.Where(item => item.CanBeWorn).ToArray(), (p, item) => WriteGoods(p, item, player))
                .Text(tabs[1].In(player.Language)).List(goods.Where(item => !item.CanBeWorn).ToArray(), (p, item) => WriteGoods(p, item, player));
        }
        else
        {
            packet.Byte(1).Text(tabs[1].In(player.Language)).List(goods, (p, item) => WriteGoods(p, item, player));
        }
        player.Send(packet);
    }

    /// <summary>
    /// Items that don't fit the race are left out whatever the kind, and an unknown kind gives an
    /// empty list. Sacks and presents are picked by their position in it, so the order of
    /// data.Items matters too.
    /// </summary>
    private ItemTemplate[] Goods(Player player) => data.Items.Values.Where(item => item.Fits(player.Character.Race) && (player.ShopKind switch
    {
        ShopKind.GOLD_AND_GEMS => item.Currency is Currency.Gold or Currency.Gems && item.Type != ItemTemplate.Recipe,
        ShopKind.LEARNING => item.Currency == Currency.Potential,
        ShopKind.SPECIAL_CURRENCY => item.Id is GingerTea or PotOfTea,
        ShopKind.RECEIVED => player.Character.Presents.Contains(item.Id),
        ShopKind.BULK => item.Stacks && item.Currency == Currency.Gold,
        _ => false,
    })).ToArray();

    private void WriteGoods(Packet packet, ItemTemplate item, Player player)
    {
        const int coinIcon = 1520;
        packet.Short(item.Id);
        // The shop decides the price fields, not the item. In BULK an item priced 5 is written as
        // 50 gold, 0 gems and 10 pieces.
        switch (player.ShopKind)
        {
            case ShopKind.GOLD_AND_GEMS:
                packet.Int(item.Currency == Currency.Gold ? item.Price : 0).Int(item.Currency == Currency.Gems ? item.Price : 0);
                break;
            case ShopKind.LEARNING:
                packet.Long(item.Price);
                break;
            case ShopKind.RECEIVED:
                packet.Text(data.Line("welcome").In(player.Language));
                break;
            case ShopKind.BULK:
                packet.Int(item.Price * Sack).Int(0).Int(Sack);
                break;
            default:
                packet.Short(coinIcon).Int(item.Price);
                break;
        }
        packet.List(item.Options, (p, option) => p.Byte(option.Id).Short(option.Value)).Byte(0);
        bool showsLook = item.Type is ItemTemplate.Jacket or ItemTemplate.Trousers or ItemTemplate.Hat;
        packet.Flag(showsLook);
        if (showsLook)
        {
            // At most one of the four numbers is real: trousers with Part 12 give -1, -1, 12, -1.
            packet.Short(item.Type == ItemTemplate.Hat ? item.Part : -1).Short(item.Type == ItemTemplate.Jacket ? item.Part : -1)
                .Short(item.Type == ItemTemplate.Trousers ? item.Part : -1).Short(-1);
        }
    }

    private void Buy(Player player, Request r)
    {
        const int most = 1000;
        // The way matters only for presents, and a quantity of 0 becomes 1.
        int way = r.Byte(0, 3), id = r.Short(), quantity = Math.Max(r.Int(0, most), 1);
        if (player.ShopKind == ShopKind.RECEIVED)
        {
            TakePresents(player, way, row: id);
            return;
        }
        // By the sack the client names the row.
        bool isSack = player.ShopKind == ShopKind.BULK;
        var goods = Goods(player);
        // For sacks id is a row, otherwise an item's id; a miss in either case throws before
        // anything has changed.
        var item = (isSack ? goods.ElementAtOrDefault(id) : goods.FirstOrDefault(item => item.Id == id)) ?? throw new UnfitRequestException($"item {id} is not for sale here");
        quantity *= isSack ? Sack : 1;
        var c = player.Character;
        // The cast comes before the multiplication, since an int would overflow: 10,000 pieces at
        // 1,000,000 come to 10,000,000,000.
        long price = (long)item.Price * quantity;
        // A price equal to the balance is accepted. The balance chosen here must be the one
        // charged further down, or the check would look at the wrong purse.
        if (price > (item.Currency switch { Currency.Gems => c.Gems, Currency.Potential => c.Potential, _ => c.Gold }))
        {
            player.Notice(item.Currency switch
            {
                Currency.Potential => data.Line("lesson later").With(price),
                Currency.Gems => data.Line("few gems"),
                _ => data.Line("no gold"),
            });
            SendPurse(player);
            return;
        }
        // The goods go into the bag before the payment, so a full bag costs nothing.
        if (!AddToBag(c, item.Id, quantity))
        {
            player.Notice(data.Line("bag full"));
            SendPurse(player);
            return;
        }
        switch (item.Currency)
        {
            case Currency.Gems:
                // By now the price is no higher than Gems, so the cast cuts nothing off.
                c.Gems -= (int)price;
                break;
            case Currency.Potential:
                c.Potential -= price;
                SendStats(player);
                break;
            default:
                c.Gold -= price;
                break;
        }
        SendPurse(player);
        SendBag(player);
        player.Notice(data.Line("bought"));
    }

    private void TakePresents(Player player, int way, int row)
    {
        var c = player.Character;
        // The presents are copied into an array because the loop removes them from the same
        // collection.
        int[] chosen = way == ReceivedItems.TAKE_ALL ? [.. c.Presents] : [Goods(player).ElementAtOrDefault(row)?.Id ?? throw new UnfitRequestException($"there is no present {row}")];
        foreach (int item in chosen)
        {
            // Any other way skips AddToBag, and the present is just removed. With three presents
            // and room for one, TAKE_ALL takes the first, stops at the second and leaves two
            // waiting.
            if (way is ReceivedItems.TAKE or ReceivedItems.TAKE_ALL && !AddToBag(c, item, 1))
            {
                player.Notice(data.Line("bag full"));
                break;
            }
            c.Presents.Remove(item);
        }
        SendBag(player);
        OpenShop(player, ShopKind.RECEIVED);
    }

    private void Sell(Player player, Request r)
    {
        int step = r.Byte(0, 1), place = r.Byte(0, 1), slot = r.Short();
        var slots = SlotsOf(player, place);
        var stack = slots[FilledSlot(slots, slot)]!;
        var item = data.Items[stack.Template];
        if (item.IsForTask)
        {
            player.Notice(data.Line("needed"));
            return;
        }
        if (IsLocked(player)) return;
        long value = ValueOf(item);
        // Asking changes nothing. The step that sells works the value out again, as the request
        // carries no price.
        if (step == SaleStep.ASK_PRICE)
        {
            var question = data.Line("sell").With(item.Name, value);
            player.Send(new Packet(SALE_QUESTION).Byte(place).Short(slot).Text(question.In(player.Language)));
            return;
        }
        // One piece at a time.
        if (--stack.Quantity == 0) slots[slot] = null;
        player.Character.Gold += value;
        SendPurse(player);
        SendBag(player);
        if (place == ItemPlace.WORN) SendWorn(player);
    }

    /// <summary>Half the price; a gem is worth a heap of gold.</summary>
    private static long ValueOf(ItemTemplate item)
    {
        const long goldForGem = 1_000_000;
        // Halving rounds down, and the lower limit keeps cheap things from selling for 0: a gold
        // price of 101 gives 50, 1 gives 1, and 3 gems give 3,000,000.
        return Math.Max(item.Currency == Currency.Gems ? item.Price * goldForGem : item.Price / 2, 1);
    }

    private void SellOne(Player player, int item)
    {
        if (IsLocked(player)) return;
        // Empty slots are null and can't match, so this is the first stack of that template, or
        // -1.
        int slot = Array.FindIndex(player.Character.Bag, stack => stack?.Template == item);
        if (slot < 0)
        {
            player.Notice(data.Line("nothing there"));
            return;
        }
        UseUp(player, slot);
        player.Character.Gold += ValueOf(data.Items[item]);
        SendPurse(player);
    }
}
