/*
 * Runs a player's trade with one of the company, with its state kept in player.Trade.
 * TakeTradeStep reads the step and passes it on: OpenTrade sets a fresh Trade, Offer fills it
 * until it is locked, ShowReturn answers the lock, and Exchange takes the offers and pays.
 * OpenTrade and ShowReturn run from timers, so they check the player's state again when due.
 */
namespace Vorlan.Practice;

/// <summary>A trade with one of the company, who gives tea and gold for anything.</summary>
public sealed class Trade
{
    /// <summary>What is offered of each slot of the bag.</summary>
    public Dictionary<int, (ItemStack Stack, int Quantity)> Items { get; } = [];
    public int Gold { get; set; }
    public bool IsLocked { get; set; }
}

public sealed partial class World
{
    /// <summary>
    /// ShowReturn announces these amounts and Exchange pays them, so both must use the same values.
    /// </summary>
    private const int GoldInReturn = 250, TeaInReturn = 2;

    private void TakeTradeStep(Player player, Request r)
    {
        int step = r.Byte();
        switch (step)
        {
            case TradeStep.INVITE or TradeStep.ACCEPT:
                int partner = r.Int();
                // The partner is read now, while the request is at hand; a delay of 0 still waits
                // for the next Tick.
                Later(step == TradeStep.INVITE ? 1500 : 0, () => OpenTrade(player, partner));
                break;
            case TradeStep.OFFER:
                Offer(player, r.Byte(), r.Int(0, int.MaxValue));
                break;
            case TradeStep.CANCEL when player.Trade != null:
                player.Trade = null;
                player.Send(new Packet(TRADE).Byte(7));
                break;
            case TradeStep.CANCEL:
                break;
            case TradeStep.TAKE_BACK:
                player.Trade?.Items.Remove(r.Byte());
                break;
            case TradeStep.LOCK:
                if (player.Trade is { } trade) trade.IsLocked = true;
                Later(1500, () => ShowReturn(player));
                break;
            case TradeStep.FINISH:
                Exchange(player);
                break;
            default:
                throw new UnfitRequestException($"{step} is no step of a trade");
        }
    }

    private void OpenTrade(Player player, int partner)
    {
        if (player.Place == null) return;
        if (Beside(player, partner) == null)
        {
            // Only the company trades.
            player.Notice(data.Line(player.Place.Players.Exists(other => other.Id == partner) ? "guests don't trade" : "gone"));
            return;
        }
        if (IsLocked(player)) return;
        player.Trade = new Trade();
        player.Send(new Packet(TRADE).Byte(1).Int(partner));
    }

    /// <summary>Things for a task stay with the player: they go back into the bag.</summary>
    private void Offer(Player player, int slot, int quantity)
    {
        if (player.Trade is not { IsLocked: false } trade) return;
        if (slot == TradeStep.GOLD_SLOT)
        {
            // The smaller value is at most quantity, so it fits an int: 500 offered from a purse
            // of 300 counts as 300.
            trade.Gold = (int)Math.Min(quantity, player.Character.Gold);
            return;
        }
        var bag = player.Character.Bag;
        var stack = bag[FilledSlot(bag, slot)]!;
        // The clamp turns 0 into 1, and 50 from a stack of 10 into 10.
        if (data.Items[stack.Template].IsForTask) player.Send(new Packet(TRADE).Byte(2).Byte(slot));
        else trade.Items[slot] = (stack, Math.Clamp(quantity, 1, stack.Quantity));
    }

    private static void ShowReturn(Player player)
    {
        if (player.Trade is { IsLocked: true })
        {
            player.Send(new Packet(TRADE).Byte(6).Int(GoldInReturn).Byte(1).Short(GingerTea).Int(TeaInReturn).Byte(0));
        }
    }

    private void Exchange(Player player)
    {
        if (player.Trade is not { IsLocked: true } trade) throw new UnfitRequestException("the offers are not locked");
        // Cleared before anything is paid, so a second finish fails the check above instead of
        // paying twice.
        player.Trade = null;
        var c = player.Character;
        // The bag may have changed since the offer.
        foreach (var (slot, (stack, quantity)) in trade.Items)
        {
            // A slot that now holds another stack is skipped. With 4 offered, a stack of 10 keeps
            // 6; one that has shrunk to 3 comes to -1 and its slot is emptied.
            if (c.Bag[slot] == stack && (stack.Quantity -= quantity) <= 0) c.Bag[slot] = null;
        }
        // Takes no more than the purse still holds: with 100 offered, 300 becomes 450 and 40
        // becomes 250.
        c.Gold += GoldInReturn - Math.Min(trade.Gold, c.Gold);
        player.Send(new Packet(TRADE).Byte(7));
        SendBag(player);
        AddToBag(player, GingerTea, TeaInReturn);
        SendPurse(player);
        player.Notice(data.Line("traded"));
    }
}
