namespace Vorlan.Practice;

/// <summary>The collection book: a card for each kind of monster and each of the company.</summary>
public sealed partial class World
{
    private const int MostInUse = 3, FoundCards = 9, HpOfCard = 5;

    /// <summary>The first cards are the best; those of level 0 have not been found yet.</summary>
    private static int LevelOfCard(int id) => id <= FoundCards ? 3 - (id - 1) / 3 : 0;

    /// <summary>Every card that was found adds HP, those that are put on add attack.</summary>
    private static int CardOption(Character c, int option) => option switch
    {
        HpOption => FoundCards * HpOfCard,
        AttackOption => c.CardsInUse.Sum(LevelOfCard),
        _ => 0,
    };

    /// <summary>The glow round somebody: one for each number of cards that are put on, -1 without any.</summary>
    private int AuraOf(int id) => (players.Find(player => player.Id == id && player.HasCharacter)?.Character.CardsInUse.Count ?? 0) - 1;

    private void Collection(Player player, Request r)
    {
        if (r.Byte(0, 1) == CollectionStep.LIST)
        {
            SendCards(player);
            return;
        }
        int id = r.Short();
        var inUse = player.Character.CardsInUse;
        if (!inUse.Remove(id))
        {
            if (LevelOfCard(id) == 0 || inUse.Count == MostInUse)
            {
                player.Notice(data.Line(LevelOfCard(id) == 0 ? "card missing" : "cards enough"));
                return;
            }
            inUse.Add(id);
        }
        player.Send(new Packet(COLLECTION).Byte(1).Short(id).Flag(inUse.Contains(id)));
        player.Place!.Tell(new Packet(COLLECTION).Byte(4).Int(player.Id).Short(AuraOf(player.Id)).Byte(-1));
        SendStats(player);
    }

    private void SendCards(Player player)
    {
        const int rarities = 6, complete = 10;
        var monsters = data.Monsters.Values.Where(monster => monster.CardImage > 0).ToArray();
        int count = monsters.Length + data.Companions.Count;
        var packet = new Packet(COLLECTION).Byte(0).Short(count);
        for (int i = 0; i < count; i++)
        {
            var monster = i < monsters.Length ? monsters[i] : null;
            var companion = monster == null ? data.Companions[i - monsters.Length] : null;
            int id = i + 1, level = LevelOfCard(id);
            packet.Short(id).Short(monster?.CardImage ?? FaceOf(companion!.Head)).Byte(i % rarities).Byte(i == 0 ? complete : level * 3).Byte(complete).Flag(monster == null);
            if (companion != null) packet.Short(companion.Head).Short(companion.Body).Short(companion.Leg).Short(-1);
            else packet.Short(monster!.Id);
            packet.Text(monster?.Name.In(player.Language) ?? companion!.Name).Text(companion?.Says.In(player.Language) ?? data.Line("card").In(player.Language))
                .Byte(level).Flag(player.Character.CardsInUse.Contains(id))
                .Byte(2).Byte(HpOption).Short(HpOfCard).Byte(0).Byte(AttackOption).Short(Math.Max(level, 1)).Byte(1);
        }
        player.Send(packet);
    }
}
