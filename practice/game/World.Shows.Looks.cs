/*
 * Shows off looks, skill states, a pet, things on the ground and a hunt to the player who asks.
 * AddLookShows enters each under a name; many are rows of small steps given to ForAWhile, the last
 * of which takes the change back or sends the real state again. Much of it is only packets, but
 * Jump moves the player, the pet and the hunt keep state in player.PetHp and player.Hunt, and the
 * tired show changes the character itself. StartHunt begins a hunt, and CountHunt carries it on
 * for each monster it is given.
 */
namespace Vorlan.Practice;

public sealed partial class World
{
    private void AddLookShows(Dictionary<string, Action<Player, int>> beginnings)
    {
        const int sniff = 1460, sparkle = 1707, tea = 1537;
        // The place is looked up again in each step, so the closing packet goes to wherever the
        // player is by then.
        beginnings["companion"] = (player, _) => ForAWhile(player, 15_000,
            () => player.Place!.Tell(new Packet(COMPANION_ICON).Int(player.Id).Byte(1).Short(sniff).Byte(1).Byte(1).Byte(0).Short(24).Short(24)),
            () => player.Place!.Tell(new Packet(COMPANION_ICON).Int(player.Id).Byte(0)));
        // The packet with the pictures goes out before the one that names the player. The pictures
        // run on from sparkle: 1707 to 1710.
        beginnings["badge"] = (player, _) => ForAWhile(player, 10_000,
            () => SendAll(player, new Packet(BADGES).Byte(0).Byte(1).Byte(0).Byte(4).Short(sparkle).Short(sparkle + 1).Short(sparkle + 2).Short(sparkle + 3).Byte(100).Short(0).Short(0),
                new Packet(BADGES).Byte(1).Int(player.Id).Byte(0)),
            () => player.Send(new Packet(BADGES).Byte(2).Int(player.Id).Byte(0)));
        // The closing step sends AuraOf(player.Id) and not a fixed number, so the player's own
        // aura comes back.
        beginnings["glow"] = (player, _) => ForAWhile(player, 3000,
            () => player.Send(new Packet(CHAR_EFFECT).Byte(0).Int(player.Id).Short(41).Byte(1).Byte(-1).Short(5).Byte(1)),
            () => player.Send(new Packet(MAP_EFFECT).Byte(3).Byte(2).Byte(18).Short(player.At.X + 60).Short(player.At.Y).Short(5)),
            () => player.Send(new Packet(COLLECTION).Byte(4).Int(player.Id).Short(1).Byte(-1)),
            () => SendAll(player, new Packet(CHAR_EFFECT).Byte(1).Int(player.Id).Short(41), new Packet(COLLECTION).Byte(4).Int(player.Id).Short(AuraOf(player.Id)).Byte(-1)));
        beginnings["giant"] = (player, _) => ForAWhile(player, 10_000,
            () => player.Place!.Tell(new Packet(CHAR_TRANSFORMATION).Byte(0).Int(player.Id).Short(67).Short(65).Short(66).Byte(1)),
            () =>
            {
                // The transformation ends first and the worn things follow, so that the client has
                // the real clothes again.
                player.Place!.Tell(new Packet(CHAR_TRANSFORMATION).Byte(-1).Int(player.Id));
                SendWorn(player);
            });
        beginnings["fusion"] = (player, _) => ForAWhile(player, 15_000,
            () => player.Place!.Tell(new Packet(FUSION).Byte(6).Int(player.Id)),
            () => player.Place!.Tell(new Packet(FUSION).Byte(1).Int(player.Id)));
        // The distances cancel out, so the player ends about where they began. Each jump is
        // reckoned from the position at its own turn.
        beginnings["jump"] = (player, _) => InTurn(player, 3000, () => Jump(player, CHAR_JUMP, 120), () => Jump(player, MOVE_FAST, -120));
        beginnings["states"] = (player, _) => WithSomebody(player, somebody => ShowStates(player, somebody));
        beginnings["pet"] = (player, _) => ShowPet(player);
        beginnings["timers"] = (player, _) => SendAll(player,
            new Packet(TEXT_TIMER).Byte(1).Text(data.Line("beans").In(player.Language)).Short(60), new Packet(ICON_TIMER).Short(tea).Short(60),
            new Packet(OWN_PROGRESS_BAR).Text(data.Line("disciple").In(player.Language)).Short(30).Short(100).Short(20));
        // The amounts are only for show and the character's Gold isn't touched, so SendPurse at
        // the end puts the real sum back.
        beginnings["gold"] = (player, _) => ForAWhile(player, 2000,
            () => player.Send(new Packet(GOLD_TO_COLLECT).Int(500)), () => player.Send(new Packet(GOLD_COLLECTED).Int(300)), () => player.Send(new Packet(GOLD_GAIN).Int(200)),
            () => player.Send(new Packet(CHAR_COMMAND).Byte(CharCommand.COLLECT_GOLD).Int(100)), () => SendPurse(player));
        beginnings["things"] = (player, _) => ShowThings(player);
        beginnings["tired"] = (player, _) => ForAWhile(player, 10_000,
            () =>
            {
                // This changes the character, not just its display, so it has to come before the
                // sends that tell the new values. The closing step does not refill them.
                var c = player.Character;
                (c.Vitality, c.Ki) = (3, 1);
                player.Send(new Packet(AUTO_FIGHT_ALLOWED).Byte(1));
                SendVitality(player);
                SendMoneyAndVitals(player);
            },
            () => SendLeaveToFight(player));
        beginnings["hunt"] = (player, _) => StartHunt(player);
    }

    private void Jump(Player player, int command, int distance)
    {
        if (player.IsDead) return;
        // The position changes first because the packet reads player.At; the other way round
        // clients would be told the old spot.
        SetPosition(player, BesidePlayer(player, distance));
        var packet = new Packet(command).Int(player.Id).Short(player.At.X).Short(player.At.Y);
        // Only CHAR_JUMP has the extra byte at its end; MOVE_FAST stops after the position.
        player.Place!.Tell(command == CHAR_JUMP ? packet.Byte(1) : packet);
    }

    /// <summary>One of the company goes through all states, then holds the player and lets go.</summary>
    private void ShowStates(Player player, Stroller stroller)
    {
        const int hold = 32;
        int skill = FirstSkill(stroller.Person.Race).Id;
        // The two hold packets differ in order: the first has the status before both ids, the
        // second has it between them. Status 41 is begun but has no step of its own to end it, so
        // the step that ends all three must stay last.
        ForAWhile(player, 2500,
            () => State(SkillState.SWITCHED_ON), () => State(SkillState.SWITCHED_OFF), () => State(SkillState.CHARGE, 1500), () => State(SkillState.STOP),
            () => State(SkillState.CAST), () => State(SkillState.CHARGE_BLAST, 1500), () => State(SkillState.SHOW_OTHERS),
            () => player.Send(new Packet(SKILL_HOLD).Byte(1).Byte(0).Byte(hold).Int(player.Id).Int(stroller.Id)),
            () => player.Send(new Packet(SKILL_HOLD).Byte(2).Byte(0).Int(player.Id).Byte(hold).Int(stroller.Id)),
            () => Status(33, 1), () => Status(33, 0), () => Status(39, 1), () => Status(39, 0), () => Status(41, 1),
            () => Array.ForEach([33, 39, 41], status => Status(status, 0)));

        // A negative time means that the packet has no time field at all: CHARGE ends with 1500,
        // STOP ends with the skill.
        void State(int kind, int milliseconds = -1)
        {
            var packet = new Packet(SKILL_STATE).Byte(kind).Int(stroller.Id).Short(skill);
            player.Send(milliseconds < 0 ? packet : packet.Short(milliseconds));
        }

        void Status(int status, int starts) => player.Send(new Packet(SKILL_HOLD).Byte(starts).Byte(0).Byte(status).Int(player.Id));
    }

    private void ShowPet(Player player)
    {
        const int bat = 4;
        // Kept for the whole show, so the later packets go to the place where the pet appeared,
        // even if the player has moved on.
        var place = player.Place!;
        // Only the horizontal distance counts: with the player at 200, a monster at 260 wins over
        // one at 100. Without a living monster this is null, and the two steps that need it do
        // nothing.
        var target = place.Monsters.Where(monster => monster.IsAlive).MinBy(monster => Math.Abs(monster.Placed.X - player.At.X));
        player.PetHp = 500;
        place.Tell(new Packet(SUMMONED_MOB).Byte(0).Int(player.Id).Short(bat).Long(player.PetHp));
        // The empty step uses up a turn, so the attack comes one pause later.
        ForAWhile(player, 4000,
            () => { },
            () => { if (target != null) place.Tell(new Packet(SUMMONED_MOB_ATTACK).Int(player.Id).Byte(target.Index)); },
            () => { if (target != null) place.Tell(new Packet(SUMMONED_MOB).Byte(3).Int(player.Id).Int(target.Index).Long(target.Hp).Long(0)); },
            () => Retire(),
            () => place.Tell(new Packet(SUMMONED_MOB).Byte(7).Int(player.Id)));

        void Retire()
        {
            // If PetHp is 0 already, no retreat is told. Setting it to 0 afterwards keeps a second
            // call silent.
            if (player.PetHp > 0) place.Tell(new Packet(SUMMONED_MOB).Byte(6).Int(player.Id));
            player.PetHp = 0;
        }
    }

    /// <summary>Things that lie down, are taken by others or are gone, and things that change in their slot.</summary>
    private void ShowThings(Player player)
    {
        var place = player.Place!;
        // The ids come from the place's own counter, so they differ from those it gives to real
        // things. Nothing is added to place.Things here: these two lie on the client's map only.
        int first = place.NextThingId(), second = place.NextThingId();
        var at = BesidePlayer(player, 40);
        var steps = new List<Action>
        {
            () => SendAll(player, Lying(first), Lying(second)),
            () => player.Send(new Packet(REMOVE_MAP_ITEM).Short(first)),
            () => player.Send(place.Strollers.FirstOrDefault() is { } taker ? new Packet(OTHER_PICK_UP).Short(second).Int(taker.Id) : new Packet(REMOVE_MAP_ITEM).Short(second)),
            () => player.Send(new Packet(OWN_HAT).Byte(0).Short(1)),
            () => player.Send(new Packet(WORN_ITEM_OPTIONS).Byte(0).Int(0).Byte(0).Byte(AttackOption).Short(1)),
            () => player.Send(new Packet(CHAR_COMMAND).Byte(CharCommand.SORT_CHEST)),
        };
        // With an empty bag this is -1 and the slot step is left out. The stack itself is read
        // when the step runs, not now.
        int slot = Array.FindIndex(player.Character.Bag, stack => stack != null);
        if (slot >= 0) steps.Add(() => player.Send(new Packet(ITEM_SLOT).Byte(1).Byte(slot).Add(p => WriteStack(p, player.Character.Bag[slot]))));
        // The worn things and the box are sent anew, so that what the steps before only pretended
        // doesn't stay with the client.
        steps.Add(() =>
        {
            player.Send(new Packet(OWN_HAT).Byte(0).Short(-1));
            SendWorn(player);
            SendBox(player);
        });
        ForAWhile(player, 1500, steps.ToArray());

        Packet Lying(int id) => new Packet(ADD_MAP_ITEM).Short(id).Short(BeanTree.Bean).Short(at.X).Short(at.Y).Int(Thing.Nobody);
    }

    private void StartHunt(Player player)
    {
        // The number goes to the client only; CountHunt just counts up.
        const int wanted = 3;
        // Matches only if there is a hunt already, since null doesn't match. The template is kept
        // and the count goes back to 0.
        if (player.Hunt is var (hunted, _))
        {
            // Clients keep a hunt until the next login: it begins anew.
            player.Hunt = (hunted, 0);
            player.Send(new Packet(HUNT_PROGRESS).Byte(0).Short(0));
            return;
        }
        // Takes the first monster in the list, alive or not, because only its template is kept.
        if (player.Place!.Monsters.FirstOrDefault() is not { } monster)
        {
            player.Notice(data.Line("nothing there"));
            return;
        }
        player.Hunt = (monster.Template.Id, 0);
        player.Send(new Packet(ADD_HUNT_MISSION).Byte(0).Short(0).Short(wanted).Text(monster.Template.Name.In(player.Language)).Text(data.Line("card").In(player.Language)).Byte(monster.Template.Id).Byte(0));
    }

    private static void CountHunt(Player player, Monster monster)
    {
        if (player.Hunt is not var (wanted, count) || wanted != monster.Template.Id) return;
        // The packet carries the new total, not the step: (49, 1) becomes (49, 2), and 2 is sent.
        player.Hunt = (wanted, count + 1);
        player.Send(new Packet(HUNT_PROGRESS).Byte(0).Short(count + 1));
    }
}
