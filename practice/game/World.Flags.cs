/*
 * Answers flag requests with the list, a change of flag or an image number, and holds each flag by
 * the id of its player or stroller, where 0 means none. A choice goes through ChooseFlag to
 * SetFlag, which stores the number and tells the place; FlagOf and FlagOption read it back, flag n
 * being item 80 + n.
 */
namespace Vorlan.Practice;

/// <summary>Flags: whoever carries one may attack those who carry another. Row 0 of the list puts it away.</summary>
public sealed partial class World
{
    private const int NoFlagItem = 80, FlagCount = 9, FirstFlagImage = 1900;
    private readonly Dictionary<int, int> flags = [];

    private int FlagOf(int id) => flags.GetValueOrDefault(id);

    private int FlagOption(Player player, int option) => data.Items[NoFlagItem + FlagOf(player.Id)].Options.FirstOrDefault(added => added.Id == option).Value;

    private void Flags(Player player, Request r)
    {
        int action = r.Byte(0, 2);
        if (action == FlagStep.LIST)
        {
            player.Send(new Packet(FLAGS).Byte(0).List(Enumerable.Range(NoFlagItem, FlagCount).ToArray(), (p, item) =>
                p.Short(item).List(data.Items[item].Options, (options, option) => options.Byte(option.Id).Short(option.Value))));
            return;
        }
        int flag = r.Byte();
        if (action == FlagStep.CHOOSE)
        {
            ChooseFlag(player, flag);
        }
        else
        {
            // Flags 1 to 8 give images 1900 to 1907; 0 or a number outside the list gets the clear
            // image and no exception.
            player.Send(new Packet(FLAGS).Byte(2).Byte(flag).Short(flag is > 0 and < FlagCount ? FirstFlagImage + flag - 1 : WorldData.ClearImage));
        }
    }

    /// <summary>The company on the map takes the next flag, so that there is somebody to fight.</summary>
    private void ChooseFlag(Player player, int flag)
    {
        if (flag is < 0 or >= FlagCount) throw new UnfitRequestException($"there is no flag {flag}");
        var place = player.Place!;
        SetFlag(place, player.Id, flag);
        SendStats(player);
        // Strollers get the number after the player's, wrapping within 1 to 8: 3 gives 4, and 8
        // gives 8 % 8 + 1 = 1. With 0 they put theirs away too.
        foreach (var stroller in place.Strollers) SetFlag(place, stroller.Id, flag == 0 ? 0 : flag % (FlagCount - 1) + 1);
    }

    private void SetFlag(Place place, int id, int flag)
    {
        flags[id] = flag;
        place.Tell(new Packet(FLAGS).Byte(1).Int(id).Byte(flag));
    }
}
