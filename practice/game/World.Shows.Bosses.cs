namespace Vorlan.Practice;

/// <summary>Bosses that go through all their moves, each on a map of the player's own.</summary>
public sealed partial class World
{
    private const int BigToad = 49, Boss70 = 70, Boss71 = 71, Boss72 = 72;

    private void AddBossShows(Dictionary<string, Action<Player, int>> beginnings)
    {
        beginnings["quilts"] = (player, _) => ShowBoss(player, Boss70, QuiltsMoves);
        beginnings["wardrobe"] = (player, _) => ShowBoss(player, Boss71, WardrobeMoves);
        beginnings["steamer"] = (player, _) => ShowBoss(player, Boss72, SteamerMoves);
        beginnings["big"] = (player, _) => ShowBoss(player, BigToad, ToadMoves);
        beginnings["dancer"] = (player, _) => ShowDancer(player);
    }

    private void ShowBoss(Player player, int template, Func<Player, Point, IEnumerable<Packet>> moves)
    {
        var map = CopyOf(player);
        var at = RoomBeside(player, 150, halfWidth: 45);
        SetStage(player, map, new Monster(0, new PlacedMonster(template, at.X, at.Y, 20), data.Monsters[template]));
        InTurn(player, 4000, moves(player, at).Select(move => (Action)(() => player.Send(move))).ToArray());
    }

    private static IEnumerable<Packet> QuiltsMoves(Player player, Point at)
    {
        foreach (int attack in new[] { 0, 1, 2, 4 }) yield return new Packet(101).Byte(attack).Byte(1).Int(player.Id).Long(3);
        yield return new Packet(101).Byte(3).Short(at.X - 100).Short(at.Y);
        yield return new Packet(101).Byte(8).Short(at.X).Short(at.Y);
        yield return new Packet(101).Byte(7);
        yield return new Packet(101).Byte(6).Short(at.X).Short(at.Y);
        yield return new Packet(101).Byte(5);
        yield return new Packet(101).Byte(1).Byte(1).Int(player.Id).Long(3);
        yield return new Packet(101).Byte(9);
    }

    private static IEnumerable<Packet> WardrobeMoves(Player player, Point at)
    {
        yield return new Packet(102).Byte(3).Byte(1).Int(player.Id).Int(3);
        yield return new Packet(102).Byte(5).Short(at.X - 80);
        yield return new Packet(102).Byte(4).Byte(1).Int(player.Id).Int(3);
        yield return new Packet(102).Byte(7);
    }

    private static IEnumerable<Packet> SteamerMoves(Player player, Point at)
    {
        for (int attack = 0; attack <= 2; attack++) yield return new Packet(102).Byte(attack).Byte(1).Int(player.Id).Int(3);
        yield return new Packet(102).Byte(6);
    }

    private static IEnumerable<Packet> ToadMoves(Player player, Point at)
    {
        yield return new Packet(102).Byte(10).Byte(0).Short(at.X - 60).Short(at.Y);
        for (int attack = 11; attack <= 20; attack++)
        {
            yield return new Packet(102).Byte(attack).Byte(0).Byte(1).Int(player.Id).Int(3).Byte(-1);
        }
        yield return new Packet(102).Byte(21).Byte(0).Short(at.X).Short(at.Y);
        yield return new Packet(102).Byte(23).Byte(0);
    }

    /// <summary>The frames of each move of a big monster: stand, walk, ten attacks, two that nobody plays, dying; then when each attack hits, and how that looks.</summary>
    private static void WriteMoves(Packet packet)
    {
        const int attacks = 10, hitAnimation = 80;
        int[] stand = [0, 0, 0, 0, 1, 1, 1, 1], walk = [1, 1, 2, 2, 3, 3], attack = [0, 0, 4, 4, 5, 5, 4, 4];
        int[][] rows = [stand, walk, .. Enumerable.Repeat(attack, attacks), stand, stand, stand, [.. Enumerable.Repeat(4, attacks)], [.. Enumerable.Repeat(hitAnimation, attacks)]];
        packet.List(rows, (p, row) => p.List(row, (frames, frame) => frames.Byte(frame)));
    }

    /// <summary>The special character: its attacks, and how it seizes somebody. Its bar is drawn on this map only.</summary>
    private void ShowDancer(Player player)
    {
        const int dancerMap = 128, specialClan = -100;
        int id = lastPlayerId + 2000;
        SetStage(player, CopyOf(player, dancerMap));
        var at = BesidePlayer(player, 120);
        var figure = FigureOf(data.Companions[2], at) with { Name = "Kelbor" };
        InTurn(player, 4000,
            () => player.Send(Describe(id, figure, Arrival.OnFoot, specialClan)),
            () => player.Send(new Packet(52).Byte(3).Byte(40)),
            () => Attack(0), () => Attack(1), () => Attack(2), () => Attack(3),
            () => player.Send(new Packet(52).Byte(2).Int(id).Int(player.Id)),
            () => player.Send(new Packet(52).Byte(1).Int(player.Id).Short(at.X).Short(at.Y)),
            () => player.Send(new Packet(52).Byte(0).Int(player.Id)),
            () => player.Send(new Packet(52).Byte(3).Byte(0)));

        void Attack(int kind) => player.Send(new Packet(51).Int(id).Byte(kind).Short(player.At.X).Short(player.At.Y).Byte(1).Int(player.Id).Int(3));
    }
}
