/*
 * Upgrades one wearable thing from the bag for gold, with or without a stone that makes success
 * certain. Combine checks the chosen slots and asks the player; only the answer starts
 * CombineItems, which looks into the slots again, takes the gold and calls Upgrade to decide the
 * outcome. Between question and answer nothing but the slot numbers is kept.
 */
namespace Vorlan.Practice;

/// <summary>Tinker Clink's bench, where clothes get better.</summary>
public sealed partial class World
{
    private const int Tinker = 21, LevelOption = 72, StarsOption = 102, SlotsOption = 107;
    private const int UpgradeStone = 14, MostStars = 9, UpgradePrice = 500;

    private void Combine(Player player, Request r)
    {
        if (r.Byte() != CombineStep.CHOSEN_ITEMS) return;
        int[] slots = new int[r.UnsignedByte()];
        for (int i = 0; i < slots.Length; i++) slots[i] = FilledSlot(player.Character.Bag, r.UnsignedByte());
        var chosenItems = Array.ConvertAll(slots, slot => data.Items[player.Character.Bag[slot]!.Template]);
        bool hasStone = Array.Exists(chosenItems, item => item.Type == UpgradeStone);
        // The add-on brings a thing alone and wants more stars for it.
        if (chosenItems.Count(item => item.CanBeWorn) != 1 || chosenItems.Length > (hasStone ? 2 : 1))
        {
            player.Notice(data.Line("no upgrade"));
            return;
        }
        Ask(player, Tinker, data.Line(hasStone ? "sure upgrade price" : "upgrade price").With(UpgradePrice), (data.Line("ok"), () => CombineItems(player, slots)), (data.Line("no"), DoNothing));
    }

    /// <summary>
    /// The slot numbers are read afresh, so what lies there now counts; emptied slots drop out, and
    /// a stone that has gone leaves the upgrade to chance.
    /// </summary>
    private void CombineItems(Player player, int[] slots)
    {
        var c = player.Character;
        var stacks = slots.Select(slot => c.Bag[slot]).OfType<ItemStack>().ToArray();
        // The bag may have changed since the question.
        if (Array.Find(stacks, stack => data.Items[stack.Template].CanBeWorn) is not { } thing)
        {
            player.Notice(data.Line("nothing there"));
            return;
        }
        if (c.Gold < UpgradePrice || thing.Option(SlotsOption) >= MostStars)
        {
            player.Notice(data.Line(c.Gold < UpgradePrice ? "no gold" : "best already"));
            return;
        }
        // Paid before the outcome is known, so a failure costs the gold too.
        c.Gold -= UpgradePrice;
        SendPurse(player);
        Upgrade(player, Array.Find(stacks, stack => data.Items[stack.Template].Type == UpgradeStone), thing);
    }

    private void Upgrade(Player player, ItemStack? stone, ItemStack thing)
    {
        const int success = 2, failure = 3, sceneTime = 8000, firstChance = 95, harderWithEachStar = 7;
        // A stone settles it without a roll. Otherwise the chance is 95 percent less 7 for each
        // point of SlotsOption: 95 at 0, 39 at 8.
        bool succeeds = stone != null || random.Next(100) < firstChance - thing.Option(SlotsOption) * harderWithEachStar;
        if (succeeds)
        {
            // On the first upgrade of a thing without options this must come before Raise, which
            // would otherwise put a level option first for Strengthen to grow.
            Strengthen(thing);
            foreach (int option in new[] { LevelOption, StarsOption, SlotsOption }) Raise(thing, option);
        }
        if (stone != null) UseUp(player, Array.IndexOf(player.Character.Bag, stone));
        player.Send(new Packet(COMBINE).Byte(succeeds ? success : failure).Short(Tinker));
        SendBag(player);
        Later(sceneTime, () => player.Notice(data.Line(succeeds ? "upgrade done" : "upgrade failed")));
    }

    /// <summary>What it adds grows by a tenth.</summary>
    private static void Strengthen(ItemStack thing)
    {
        const int part = 10;
        // Whole numbers round down, but the gain is at least 1: 25 becomes 27 and 5 becomes 6.
        if (thing.Options.Count > 0) thing.Options[0] = thing.Options[0] with { Value = thing.Options[0].Value + Math.Max(thing.Options[0].Value / part, 1) };
    }

    private static void Raise(ItemStack thing, int option)
    {
        int index = thing.Options.FindIndex(o => o.Id == option);
        if (index < 0) thing.Options.Add(new ItemOption(option, 1));
        else thing.Options[index] = new ItemOption(option, thing.Options[index].Value + 1);
    }
}
