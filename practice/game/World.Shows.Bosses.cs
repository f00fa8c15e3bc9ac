/*
 * Stages boss fights and one special character for a player on a copied map. AddBossShows enters
 * them by name, and each boss entry gives ShowBoss a function for its moves and one for its
 * farewell packet. ShowBoss sets the stage and then keeps itself going through Later, one move at
 * a time, sending the packet and hurting the player, until the boss is beaten, loses patience or
 * the player has left the place. ShowDancer plays a fixed row of timed steps instead.
 */
namespace Vorlan.Practice;

/// <summary>Bosses that go through all their moves, each on a map of the player's own.</summary>
public sealed partial class World
{
    /// <summary>
    /// Used both to find room for the boss and to test a step aside, so both ask for the same width
    /// of ground.
    /// </summary>
    private const int BossHalfWidth = 45;
    private const int BigToad = 49, Boss70 = 70, Boss71 = 71, Boss72 = 72;

    private void AddBossShows(Dictionary<string, Action<Player, int>> beginnings)
    {
        beginnings["quilts"] = (player, _) => ShowBoss(player, Boss70, QuiltsMoves, _ => new Packet(BOSS_70_ACTION).Byte(9));
        beginnings["wardrobe"] = (player, _) => ShowBoss(player, Boss71, WardrobeMoves, _ => new Packet(BOSS_ACTION).Byte(7));
        beginnings["steamer"] = (player, _) => ShowBoss(player, Boss72, SteamerMoves, _ => new Packet(BOSS_ACTION).Byte(6));
        // LeaveThing does more than build a packet: it also lays a thing in the place, so it must
        // run just once, when the boss goes.
        beginnings["big"] = (player, _) => ShowBoss(player, BigToad, ToadMoves, LeaveThing);
        beginnings["dancer"] = (player, _) => ShowDancer(player);
    }

    /// <summary>What a boss does next, and how much it hurts.</summary>
    private readonly record struct BossMove(Packet Packet, int Damage = 0);

    /// <summary>It goes through all its moves and strikes on for a while. If it was hit meanwhile it stays until it is beaten.</summary>
    private void ShowBoss(Player player, int template, Func<Player, Point, IEnumerable<BossMove>> moves, Func<Place, Packet> leaving)
    {
        // The patience counts the blows after the list of moves has run out: with 3 moves an
        // unhurt boss makes 18 and then leaves.
        const int pause = 4000, patience = 15;
        var map = CopyOf(player);
        var at = RoomBeside(player, 150, BossHalfWidth);
        var place = SetStage(player, map, new PlacedMonster(template, at.X, at.Y, 20));
        var boss = place.Monsters[0];
        Later(pause, () => Act(0));

        void Act(int next)
        {
            // Each turn schedules the next one, so returning here ends the show once the player is
            // elsewhere.
            if (player.Place != place) return;
            if (!player.SeesMap || player.IsDead)
            {
                // The same move is tried again later, so none is skipped while the player is dead
                // or doesn't see the map.
                Later(pause, () => Act(next));
                return;
            }
            // Anew each time: it strikes where the player is by now.
            var all = moves(player, at).ToArray();
            // This is the blow repeated after the list. FindLastIndex gives -1 when nothing hurts,
            // so every list of moves needs at least one with Damage.
            int blow = Array.FindLastIndex(all, move => move.Damage > 0);
            bool isHit = boss.Hp < boss.Template.Hp;
            // The time limit holds only for a boss at full Hp; one that has lost some stays until
            // it is no longer alive.
            if (!boss.IsAlive || next == all.Length + patience && !isHit)
            {
                if (boss.IsAlive) player.Notice(data.Line("boss bored"));
                foreach (var monster in place.Monsters) monster.AwakeAgain = Now;
                boss.Sleep();
                player.Send(leaving(place));
                return;
            }
            // The toad has 13 moves, 0 to 12. From 13 on it repeats move 11, because move 12 does
            // no damage.
            var move = all[next < all.Length ? next : blow];
            player.Send(move.Packet);
            if (move.Damage > 0) Hurt(player, move.Damage);
            // The counter stops at the limit instead of running past it, so the test for equality
            // above still works after any number of extra blows.
            Later(pause, () => Act(Math.Min(next + 1, all.Length + patience)));
        }
    }

    /// <summary>The first monster of a place goes and leaves something.</summary>
    private Packet LeaveThing(Place place)
    {
        var monster = place.Monsters[0];
        var drop = monster.Template.Drops[0];
        // Needs a monster in the place and a drop in its template. The thing is kept in the place
        // under the same id that the client gets, and it lies where the monster was placed, not
        // where it has walked.
        var thing = new Thing(place.NextThingId(), drop.Item, drop.Quantity, monster.Placed.X, monster.Placed.Y, Thing.Nobody);
        place.Things.Add(thing);
        return new Packet(MOB_REMOVAL).Byte(monster.Index).Short(thing.Id).Short(thing.Template).Short(thing.X).Short(thing.Y);
    }

    private static BossMove Strike(Player player, int command, int attack)
    {
        const int damage = 3;
        var packet = new Packet(command).Byte(attack).Byte(1).Int(player.Id);
        // BOSS_70_ACTION carries the damage as a Long, the other command as an Int. The same
        // number goes into the BossMove, so what the client is told and what ShowBoss takes off
        // agree.
        return new(command == BOSS_70_ACTION ? packet.Long(damage) : packet.Int(damage), damage);
    }

    private static IEnumerable<BossMove> QuiltsMoves(Player player, Point at)
    {
        foreach (int attack in new[] { 0, 1, 2, 4 }) yield return Strike(player, BOSS_70_ACTION, attack);
        yield return new(new Packet(BOSS_70_ACTION).Byte(3).Short(at.X - 100).Short(at.Y));
        yield return new(new Packet(BOSS_70_ACTION).Byte(8).Short(at.X).Short(at.Y));
        yield return new(new Packet(BOSS_70_ACTION).Byte(7));
        yield return new(new Packet(BOSS_70_ACTION).Byte(6).Short(at.X).Short(at.Y));
        yield return new(new Packet(BOSS_70_ACTION).Byte(5));
        // Being the last one that hurts, this strike is what ShowBoss repeats; without it that
        // would be attack 4.
        yield return Strike(player, BOSS_70_ACTION, 1);
    }

    private IEnumerable<BossMove> WardrobeMoves(Player player, Point at)
    {
        yield return Strike(player, BOSS_ACTION, 3);
        // From x 500 StepAside tries 420, then 580, and stays at 500 if neither is level.
        yield return new(new Packet(BOSS_ACTION).Byte(5).Short(StepAside(player, at, 80)));
        yield return Strike(player, BOSS_ACTION, 4);
    }

    private static IEnumerable<BossMove> SteamerMoves(Player player, Point at)
    {
        for (int attack = 0; attack <= 2; attack++) yield return Strike(player, BOSS_ACTION, attack);
    }

    private IEnumerable<BossMove> ToadMoves(Player player, Point at)
    {
        const int damage = 3;
        // The direction is reckoned from where the toad stands after its walk, not from where it
        // began. With x 440, a player at 300 gives -1 and one at 440 or beyond gives 1.
        int x = StepAside(player, at, 60), towardsPlayer = player.At.X < x ? -1 : 1;
        yield return new(new Packet(BOSS_ACTION).Byte(23).Byte(0));
        yield return new(new Packet(BOSS_ACTION).Byte(10).Byte(0).Short(x).Short(at.Y));
        for (int attack = 11; attack <= 20; attack++)
        {
            yield return new(new Packet(BOSS_ACTION).Byte(attack).Byte(0).Byte(1).Int(player.Id).Int(damage).Byte(towardsPlayer), damage);
        }
        yield return new(new Packet(BOSS_ACTION).Byte(21).Byte(0).Short(x).Short(at.Y));
    }

    /// <summary>Where a boss can walk without leaving the level ground; its own place when it can't.</summary>
    private int StepAside(Player player, Point at, int distance) =>
        new[] { at.X - distance, at.X + distance }.FirstOrDefault(x => IsLevel(player.Place!.Map, at with { X = x }, BossHalfWidth), at.X);

    /// <summary>The frames of each move of a big monster: stand, walk, ten attacks, two that nobody plays, dying; then when each attack hits, and how that looks.</summary>
    private static void WriteMoves(Packet packet)
    {
        const int attacks = 10, hitAnimation = 80;
        int[] stand = [0, 0, 0, 0, 1, 1, 1, 1], walk = [1, 1, 2, 2, 3, 3], attack = [0, 0, 4, 4, 5, 5, 4, 4];
        // These are 17 rows: 2 + 10 + 3 + 2. The last two hold one entry for each attack, so their
        // length must follow the number of attack rows.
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
        // The name is changed on a copy, so the companion keeps its own. There must be at least
        // three companions.
        var figure = FigureOf(data.Companions[2], at) with { Name = "Kelbor" };
        ForAWhile(player, 4000,
            () => player.Send(Describe(id, figure, Arrival.OnFoot, specialClan)),
            () => Say("dancer begins"),
            () => player.Send(new Packet(SPECIAL_CHAR_STATE).Byte(3).Byte(40)),
            () => Attack(0), () => Attack(1), () => Attack(2), () => Attack(3),
            () => player.Send(new Packet(SPECIAL_CHAR_STATE).Byte(2).Int(id).Int(player.Id)),
            () => player.Send(new Packet(SPECIAL_CHAR_STATE).Byte(1).Int(player.Id).Short(at.X).Short(at.Y)),
            () => player.Send(new Packet(SPECIAL_CHAR_STATE).Byte(0).Int(player.Id)),
            () => Say("dancer ends"),
            () => SendAll(player, new Packet(SPECIAL_CHAR_STATE).Byte(3).Byte(0), new Packet(CHAR_LEAVES).Int(id)));

        void Say(string line) => player.Send(new Packet(CHAR_CHAT).Int(id).Text(data.Line(line).In(player.Language)));
        void Attack(int kind)
        {
            const int damage = 3;
            // A dead player is spared both packet and damage. The position below is read when the
            // blow falls, not when the show is set up.
            if (player.IsDead) return;
            player.Send(new Packet(SPECIAL_CHAR_ATTACK).Int(id).Byte(kind).Short(player.At.X).Short(player.At.Y).Byte(1).Int(player.Id).Int(damage));
            Hurt(player, damage);
        }
    }
}
