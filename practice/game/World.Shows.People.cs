/*
 * Lets a player see dealings with others: invitations, clan requests, rankings, fights, arrivals
 * and talk. AddPeopleShows enters each under a name, and those that need a partner get a stroller
 * from WithSomebody. The simple ones send one packet or hand over to another method, while fights,
 * ships and chatter are timed steps through InTurn or Later. ShowFights only sends packets,
 * whereas ComeAndGo also moves the stroller.
 */
namespace Vorlan.Practice;

public sealed partial class World
{
    private void AddPeopleShows(Dictionary<string, Action<Player, int>> beginnings)
    {
        beginnings["trade"] = (player, _) => WithSomebody(player, somebody => player.Send(new Packet(TRADE).Byte(0).Int(somebody.Id)));
        beginnings["duel"] = (player, _) => WithSomebody(player, somebody => player.Send(Invitation(Find(somebody.Id)!.Value, FightMode.DUEL, player.Language)));
        beginnings["practise"] = (player, _) => WithSomebody(player, somebody => player.Send(Invitation(Find(somebody.Id)!.Value, FightMode.PRACTICE, player.Language)));
        beginnings["attack"] = (player, _) => WithSomebody(player, somebody => Attack(player, somebody));
        // Takes the second clan in the list, so there must be at least two.
        beginnings["clan"] = (player, _) => InviteToClan(player, clans[1]);
        beginnings["newcomer"] = (player, _) => AskToJoin(player);
        beginnings["ranking"] = (player, _) => SendRanking(player, withPicks: false);
        beginnings["pick"] = (player, _) => SendRanking(player, withPicks: true);
        beginnings["company"] = (player, _) => WithSomebody(player, somebody => ShowFights(player, somebody));
        beginnings["ships"] = (player, _) => WithSomebody(player, somebody => ComeAndGo(player, somebody));
        beginnings["chatter"] = (player, _) => Chatter(player);
    }

    private void Attack(Player player, Stroller stroller)
    {
        Provoke(player, stroller);
        player.Send(new Packet(FIGHT_DECLARED_BY_OTHER).Int(stroller.Id));
    }

    private void AskToJoin(Player player)
    {
        // Needs a clan of the player's own and somebody with neither a clan nor a request on its
        // board. The first such person is taken, so while that request stays there the next call
        // finds somebody else or ends in the notice.
        if (ClanOf(player.Id) is { } clan && Everybody.Where(somebody => ClanOf(somebody.Id) == null && !HasAsked(clan, somebody)).ToArray() is [var newcomer, ..])
        {
            Post(clan, ClanPost.JOIN_REQUEST, newcomer);
            // Only a leader found among the players gets a notice. Without a leader the id
            // compared is null, nobody matches and nothing is sent.
            players.Find(member => member.Id == clan.Leader?.Who.Id)?.Notice(data.Line("wants to join").With(newcomer.Figure.Name));
        }
        else
        {
            player.Notice(data.Line("nothing there"));
        }

        static bool HasAsked(Clan clan, Somebody somebody) => clan.Board.Exists(note => note.Kind == ClanPost.JOIN_REQUEST && note.Sender.Id == somebody.Id);
    }

    /// <summary>All ways in which the fights of others are told.</summary>
    private void ShowFights(Player player, Stroller stroller)
    {
        int skill = FirstSkill(stroller.Person.Race).Id;
        // There may be fewer than two or none, and then the attacks are told with a shorter or
        // empty list.
        var monsters = player.Place!.Monsters.Where(monster => monster.IsAlive).Take(2).ToArray();
        var other = player.Place.Strollers[^1];
        // No Hp is changed, but the numbers agree: 120 from the attack and 80 from the hit make
        // the MostHp - 200 told with it, and the hit of 0 after that leaves the same Hp.
        Action[] steps =
        [
            () => player.Send(new Packet(PLAYER_ATTACK_NPC).Int(stroller.Id).Byte(skill).Each(monsters, (p, monster) => p.Byte(monster.Index))),
            () => player.Send(new Packet(PLAYER_ATTACK_N_P).Int(stroller.Id).Byte(skill).List(monsters, (p, monster) => p.Byte(monster.Index)).Int(other.Id)),
            () => player.Send(new Packet(ATTACK_CHARS).Int(stroller.Id).Byte(skill).Byte(1).Int(other.Id).Add(p => WriteDamage(p, 120, true))),
            () => player.Send(new Packet(CHAR_HIT).Int(other.Id).Long(Stroller.MostHp - 200).Long(80).Flag(false).Byte(NoEffect)),
            () => player.Send(new Packet(CHAR_HIT).Int(other.Id).Long(Stroller.MostHp - 200).Long(0).Flag(false).Byte(NoEffect)),
            () => player.Send(new Packet(CHAR_DEATH).Int(other.Id).Byte(0).Short(other.X).Short(other.Y)),
            () => player.Send(new Packet(CHAR_REVIVAL).Int(other.Id).Short(other.X).Short(other.Y)),
        ];
        // Whoever is alone on the map has only monsters to strike.
        InTurn(player, 2000, other == stroller ? steps[..1] : steps);
    }

    /// <summary>Somebody leaves and comes back in all ways that there are.</summary>
    private void ComeAndGo(Player player, Stroller stroller)
    {
        const int bigShip = 3, otherShip = 5, top = 10;
        InTurn(player, 6000, () => Leave((int)Arrival.ByShip), () => Come(Arrival.ByShip), () => Leave((int)Arrival.OutOfNowhere), () => Come(Arrival.OutOfNowhere),
            () => Leave(bigShip), () => Come((Arrival)otherShip));

        void Leave(int kind)
        {
            player.Send(new Packet(TELEPORT).Int(stroller.Id).Byte(kind));
            // The empty step holds CHAR_LEAVES back by one turn, so the client gets time for the
            // departure before the figure is gone. The pause is half of the 6000 between the outer
            // steps.
            InTurn(player, 3000, () => { }, () => player.Send(new Packet(CHAR_LEAVES).Int(stroller.Id)));
        }

        void Come(Arrival arrival)
        {
            // Added to Now as the time of the next step, so that the stroller doesn't walk off
            // while it is still landing.
            const int landing = 5000;
            var at = BesidePlayer(player, 90);
            (stroller.X, stroller.Y, stroller.NextStep) = (at.X, at.Y, Now + landing);
            // Except out of nowhere, the client is told a start at the top: Y 10, while the
            // stroller itself keeps the ground height, say 336.
            player.Send(Describe(stroller.Id, FigureOf(stroller.Person, arrival == Arrival.OutOfNowhere ? at : at with { Y = top }), arrival));
        }
    }

    private void Chatter(Player player)
    {
        for (int i = 0; i < data.Companions.Count; i++)
        {
            // Declared inside the loop so that each delayed line keeps its own id; i is shared by
            // all rounds and would have reached its end by then. The third companion speaks after
            // 6000.
            int id = FirstStrollerId + i;
            Later(3000 * i, () => player.Send(ChatLine(Find(id)!.Value, CompanionOf(id)!.Says.In(player.Language))));
        }
    }
}
