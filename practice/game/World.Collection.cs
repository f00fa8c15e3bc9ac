namespace Vorlan.Practice;

/// <summary>The collection book: a card for each kind of monster and each of the company.</summary>
public sealed partial class World
{
    private const int MostInUse = 3;

    private void Collection(Player player, Request r)
    {
        const int list = 0;
        if (r.Byte(0, 1) == list)
        {
            SendCards(player);
            return;
        }
        int id = r.Short();
        if (!player.Character.CardsInUse.Remove(id) && player.Character.CardsInUse.Count < MostInUse) player.Character.CardsInUse.Add(id);
        player.Send(new Packet(127).Byte(1).Short(id).Flag(player.Character.CardsInUse.Contains(id)));
        player.Place!.Tell(new Packet(127).Byte(4).Int(player.Id).Short(player.Character.CardsInUse.Count - 1).Byte(-1));
    }

    /// <summary>The first card is complete, the last ones have not been found yet.</summary>
    private void SendCards(Player player)
    {
        const int rarities = 6, complete = 10;
        var monsters = data.Monsters.Values.Where(monster => monster.CardImage > 0).ToArray();
        int count = monsters.Length + data.Companions.Count;
        var packet = new Packet(127).Byte(0).Short(count);
        for (int i = 0; i < count; i++)
        {
            var monster = i < monsters.Length ? monsters[i] : null;
            var companion = monster == null ? data.Companions[i - monsters.Length] : null;
            int level = Math.Max(0, 3 - i / 3), id = i + 1;
            packet.Short(id).Short(monster?.CardImage ?? FaceOf(companion!.Head)).Byte(i % rarities).Byte(i == 0 ? complete : level * 3).Byte(complete).Flag(monster == null);
            if (companion != null) packet.Short(companion.Head).Short(companion.Body).Short(companion.Leg).Short(-1);
            else packet.Short(monster!.Id);
            packet.Text(monster?.Name.In(player.Language) ?? companion!.Name).Text(companion?.Says.In(player.Language) ?? data.Line("card").In(player.Language))
                .Byte(level).Flag(player.Character.CardsInUse.Contains(id))
                .Byte(2).Byte(HpOption).Short(5 * id).Byte(0).Byte(AttackOption).Short(id).Byte(1);
        }
        player.Send(packet);
    }
}
