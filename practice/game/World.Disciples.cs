/*
 * Keeps a player's disciple: what it wears and which order it follows. ShowDisciple sends the
 * whole state, or just the flag of TellWhetherDisciple when there is none, and DressDisciple ends
 * with it after a change. OrderDisciple stores lasting orders and only announces fusions.
 */
namespace Vorlan.Practice;

/// <summary>Somebody who learns from a player and wears what the player spares.</summary>
public sealed class Disciple
{
    public ItemStack?[] Worn { get; init; } = new ItemStack?[ItemTemplate.SlotCount];
    public int Order { get; set; }
}

public sealed partial class World
{
    private static void TellWhetherDisciple(Player player) => player.Send(new Packet(DISCIPLE).Flag(player.Character.Disciple != null));

    private void ShowDisciple(Player player, Request r) => ShowDisciple(player);

    private void ShowDisciple(Player player)
    {
        const int closed = -1;
        if (player.Character.Disciple is not { } disciple)
        {
            TellWhetherDisciple(player);
            return;
        }
        int race = player.Character.Race;
        // Each race owns three neighbouring entries of playerHeads, race 1 those from index 3 to
        // 5; the last matching look is taken, and Last throws if there is none.
        int head = data.Looks.Values.Last(look => look.IsPlayerHead && playerHeads.AsSpan(race * 3, 3).Contains(look.Id)).Id;
        var lines = new[] { data.Line("closed skill"), data.Line("closed skill") };
        // The head, the worn things, the order, the texts and the first skill vary; the other
        // numbers are fixed. The skill count must match what follows: one real skill and two
        // closed ones make 3.
        player.Send(new Packet(DISCIPLE).Byte(2).Short(head).List(disciple.Worn, WriteStack).Long(80).Long(120).Long(60).Long(100).Long(9)
            .Text(data.Line("disciple").In(player.Language)).Text(data.PowerLevels[1].Name.In(player.Language)).Long(1500).Long(300)
            .Byte(disciple.Order).Short(40).Short(100).Byte(1).Int(2)
            .Byte(1 + lines.Length).Short(FirstSkill(race).Id).Each(lines, (p, line) => p.Short(closed).Text(line.In(player.Language))));
    }

    private void OrderDisciple(Player player, Request r)
    {
        int order = r.Byte(DiscipleOrder.FOLLOW, DiscipleOrder.FUSE_FOR_EVER);
        if (player.Character.Disciple is not { } disciple) throw new UnfitRequestException("the player has no disciple");
        // Orders up to GO_HOME are kept, later ones are only told to the place, so after a fusion
        // the earlier order still stands.
        if (order <= DiscipleOrder.GO_HOME) disciple.Order = order;
        else player.Place!.Tell(new Packet(FUSION).Byte(order).Int(player.Id));
        // A fusion that does not last ends by itself.
        if (order == DiscipleOrder.FUSE) Later(30_000, () => player.Place?.Tell(new Packet(FUSION).Byte(1).Int(player.Id)));
    }

    /// <summary>Moves a thing from the bag to the disciple or back.</summary>
    private void DressDisciple(Player player, int slot, bool isFromBag)
    {
        var c = player.Character;
        if (c.Disciple is not { } disciple) throw new UnfitRequestException("the player has no disciple");
        if (isFromBag)
        {
            var stack = c.Bag[FilledSlot(c.Bag, slot)]!;
            var item = data.Items[stack.Template];
            if (!item.CanBeWorn || !item.Fits(c.Race))
            {
                player.Notice(data.Line("wrong race"));
                return;
            }
            (c.Bag[slot], disciple.Worn[item.Slot]) = (disciple.Worn[item.Slot], stack);
            SendBag(player);
        }
        else
        {
            // On the way back slot counts the disciple's worn places, not the bag's.
            Shift(player, disciple.Worn, slot, c.Bag);
        }
        ShowDisciple(player);
    }
}
