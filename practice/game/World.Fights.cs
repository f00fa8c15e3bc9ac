/*
 * Carries out attacks, skills, exhaustion and revival. HitMonsters, HitPlayers and SpecialSkill
 * pass through UseSkill, which refuses or charges the skill, before its effect is worked out and
 * applied. A monster brought to 0 HP goes to Beat, which leaves drops and sets when it wakes;
 * TickMonster wakes it and otherwise lets it strike its Target. Hurt handles damage that may kill
 * a player, and ReviveHere or GoHome ends that state. Waits are kept as moments compared with Now.
 */
namespace Vorlan.Practice;

/// <summary>Skills, monsters that hit back, death and revival.</summary>
public sealed partial class World
{
    private const int NoEffect = -1;

    private void ChooseSkill(Player player, Request r)
    {
        int template = r.Short();
        if (KnownSkill(player.Character, template) == null) throw new UnfitRequestException($"the player does not know skill {template}");
        player.Character.ChosenSkill = template;
    }

    private void SkillKeys(Player player, Request r)
    {
        int[] keys = new int[10];
        for (int i = 0; i < keys.Length; i++)
        {
            keys[i] = r.Byte();
            // -1 is an empty key. The keys are stored only after all ten have passed, so a wrong
            // one leaves the old set as it was.
            if (keys[i] != -1 && KnownSkill(player.Character, keys[i]) == null)
            {
                throw new UnfitRequestException($"the player does not know skill {keys[i]}");
            }
        }
        player.Character.SkillKeys = keys;
    }

    /// <summary>The skill template of each key; at first all known skills in turn.</summary>
    private int[] KeysOf(Character c) => c.SkillKeys.Length == 10 ? c.SkillKeys
        : c.Skills.Select(id => data.SkillOf(id)!.Id).Concat(Enumerable.Repeat(-1, 10)).Take(10).ToArray();

    /// <summary>With the keys the client takes the first skill; so the chosen one follows.</summary>
    private void SendSkillKeys(Player player)
    {
        player.Send(new Packet(SKILL_SLOTS).Each(KeysOf(player.Character), (p, key) => p.Byte(key)));
        if (player.Character.ChosenSkill >= 0) player.Send(new Packet(CHAR_COMMAND).Byte(CharCommand.STORED_SLOTS).Text("CSkill").Block([(byte)player.Character.ChosenSkill]));
    }

    /// <summary>
    /// Character.Skills holds ids of levels, not of templates. The result is the template with its
    /// first level found there, or null when the template is unknown or none of its levels is
    /// learned.
    /// </summary>
    private (SkillTemplate Skill, SkillLevel Level)? KnownSkill(Character c, int template)
    {
        var skill = data.Skills.Find(skill => skill.Id == template);
        var level = skill?.Levels.Find(level => c.Skills.Contains(level.Id));
        return level == null ? null : (skill!, level);
    }

    /// <summary>The chosen skill, paid for; null when it is not ready yet or the player too tired.</summary>
    private (SkillTemplate Skill, SkillLevel Level)? UseSkill(Player player, int? template = null)
    {
        var c = player.Character;
        // A skill that is not known gives way to the first learned one, so a character needs at
        // least one.
        var use = KnownSkill(c, template ?? c.ChosenSkill) ?? KnownSkill(c, data.SkillOf(c.Skills[0])!.Id);
        if (player.IsDead || use is not var (skill, level)) return null;
        // The client counts the same time; half of it forgives a slow line.
        if (player.SkillUses.TryGetValue(skill.Id, out long last) && Now < last + level.CoolDown / 2) return null;
        // With KiIsPercent the level's Ki is a share of the full Ki: 10 with a full 500 costs 50;
        // otherwise it is the cost itself.
        long cost = skill.KiIsPercent ? Strength(player).Ki * level.Ki / 100 : level.Ki;
        if (c.Ki < cost)
        {
            player.Send(new Packet(CHAR_COMMAND).Byte(CharCommand.OWN_MP).Long(c.Ki));
            return null;
        }
        // Charged only after the checks have passed, and once for the whole request, however many
        // targets it names.
        c.Ki -= cost;
        c.Vitality = Math.Max(c.Vitality - 1, 0);
        player.SkillUses[skill.Id] = Now;
        player.LastFight = Now;
        return use;
    }

    private void HitMonsters(Player player, Request r)
    {
        const int ownedByPlayer = -1;
        var place = player.Place!;
        var targets = new List<Monster>();
        var owners = new List<int>();
        // Until the new map is open, players strike on the old one.
        int lastIndex = player.SeesMap ? place.Monsters.Count - 1 : sbyte.MaxValue;
        // An entry is a monster's index, or -1 followed by the id of a pet's owner. While the map
        // is not open the indexes belong to the old one; they are read with the widest bound and
        // dropped.
        while (r.Left > 0)
        {
            int index = r.Byte(ownedByPlayer, lastIndex);
            if (index == ownedByPlayer) owners.Add(r.Int());
            else if (player.SeesMap) targets.Add(place.Monsters[index]);
        }
        if (!player.SeesMap) return;
        if (targets.Count + owners.Count == 0) throw new UnfitRequestException("nobody is hit");
        if (UseSkill(player) is not var (skill, level)) return;
        foreach (var owner in place.Players.Where(owner => owner.PetHp > 0 && owners.Contains(owner.Id))) HitPet(player, owner, level);
        if (targets.Count == 0) return;
        place.Tell(new Packet(PLAYER_ATTACK_NPC).Int(player.Id).Byte(level.Id).Each(targets, (p, monster) => p.Byte(monster.Index)), except: player);
        // This can exhaust the player, but the blow is paid for and still lands.
        if (skill.Id == SkillKind.COSTS_HP) Hurt(player, Strength(player).Hp / 10);
        // IsAlive is asked as the loop reaches each monster, so one named twice and beaten the
        // first time is not beaten again.
        foreach (var monster in targets.Where(monster => monster.IsAlive)) Hit(player, place, monster, skill, level);
    }

    private void HitPet(Player player, Player owner, SkillLevel level)
    {
        var place = player.Place!;
        long damage = Blow(player, level).Damage;
        owner.PetHp = Math.Max(owner.PetHp - damage, 0);
        // The attacker has shown the blow already and only needs what came of it.
        player.Send(new Packet(SUMMONED_MOB).Byte(3).Int(player.Id).Int(owner.Id).Long(owner.PetHp).Long(damage));
        // The two numbers change places here: damage first, then the HP left, the reverse of the
        // attacker's packet.
        place.Tell(new Packet(SUMMONED_MOB).Byte(5).Int(player.Id).Byte(level.Id).Int(owner.Id).Long(damage).Long(owner.PetHp), except: player);
        if (owner.PetHp == 0) place.Tell(new Packet(SUMMONED_MOB).Byte(6).Int(owner.Id));
    }

    private void Hit(Player player, Place place, Monster monster, SkillTemplate skill, SkillLevel level)
    {
        const int angryFor = 1200;
        var (damage, isCritical) = Blow(player, level);
        monster.Hp = Math.Max(monster.Hp - damage, 0);
        if (monster.IsAlive)
        {
            place.Tell(new Packet(MOB_HIT).Byte(monster.Index).Long(monster.Hp).Long(damage).Flag(isCritical).Byte(NoEffect));
            // Only a monster without a target waits 1.2 seconds; later blows do not put off its
            // attack. The last to hit becomes the target.
            if (monster.Target == null) monster.NextAttack = Now + angryFor;
            monster.Target = player;
        }
        else
        {
            Beat(player, place, monster, damage, isCritical);
        }
        Reached(player, goal => goal.Is("hit with", skill.Id));
    }

    private (long Damage, bool IsCritical) Blow(Player player, SkillLevel level)
    {
        var strength = Strength(player);
        // 3 percent come on top of the strength's Critical: with 7 it is 10 of 100.
        bool isCritical = random.Next(100) < strength.Critical + 3;
        // Each division rounds down. Attack 100 with a level of 120 gives 120, a roll of 95 makes
        // 114, and a critical blow 228.
        long damage = strength.Attack * level.Damage / 100 * random.Next(90, 111) / 100 * (isCritical ? 2 : 1);
        // The client takes a damage of 1 for a mere update.
        return (Math.Max(damage, 2), isCritical);
    }

    private void Beat(Player player, Place place, Monster monster, long damage, bool isCritical)
    {
        const int comesBackAfter = 10_000;
        monster.Target = null;
        monster.AwakeAgain = Now + comesBackAfter;
        // The drops are made first, since the packet of the death lists them.
        var drops = DropsOf(player, place, monster);
        place.Tell(new Packet(MOB_DEATH).Byte(monster.Index).Long(damage).Flag(isCritical)
            .List(drops, WriteThing));
        GainPower(player, monster.Template.Power);
        CountHunt(player, monster);
        Reached(player, goal => goal.Is("beat", monster.Template.Id));
    }

    private List<Thing> DropsOf(Player player, Place place, Monster monster)
    {
        const int apart = 22, farAway = 250;
        var drops = new List<Thing>();
        // A boss follows the player: what it leaves must not lie where it came from.
        int middle = Math.Abs(player.At.X - monster.Placed.X) > farAway ? player.At.X : monster.Placed.X;
        // The task item falls only while the player's present step asks to pick it.
        if (monster.Template.DropsTaskItem && StepOf(player).Goal.Is("pick", MonsterTemplate.TaskItem)) Add(MonsterTemplate.TaskItem, 1);
        foreach (var drop in monster.Template.Drops)
        {
            if (random.Next(100) < drop.Percent) Add(drop.Item, drop.Quantity);
        }
        return drops;

        void Add(int item, int quantity)
        {
            // Drops spread to both sides by their number: +11, -22, +33, -44 from the middle, and
            // at least 30 inside the edges of the map.
            int x = Math.Clamp(middle + (drops.Count % 2 == 0 ? 1 : -1) * apart * (drops.Count + 1) / 2, 30, place.Map.Width * MapTemplate.TileSize - 30);
            int y = place.Map.GroundBelow(x, monster.Placed.Y - MapTemplate.TileSize, data.Tiles);
            var thing = new Thing(place.NextThingId(), item, quantity, x, y, player.Id);
            place.Things.Add(thing);
            drops.Add(thing);
            Later(60_000, () => Vanish(place, thing));
        }
    }

    private static void Vanish(Place place, Thing thing)
    {
        // Remove fails for a thing that is no longer there, and then nobody needs telling.
        if (place.Things.Remove(thing)) place.Tell(new Packet(REMOVE_MAP_ITEM).Short(thing.Id));
    }

    private void TickMonster(Place place, Monster monster)
    {
        const int reach = 250, attackEvery = 2000;
        if (!monster.IsAlive)
        {
            WakeUp(place, monster);
            return;
        }
        if (monster.Target is not { } target || Now < monster.NextAttack) return;
        // The reach is measured from where the monster was placed, on each axis by itself; beyond
        // it the target is given up.
        if (target.IsDead || target.Place != place || Math.Abs(target.At.X - monster.Placed.X) > reach || Math.Abs(target.At.Y - monster.Placed.Y) > reach)
        {
            monster.Target = null;
            return;
        }
        monster.NextAttack = Now + attackEvery;
        var c = target.Character;
        // Damage 100 with a roll of 90 and armour 30 gives 60; thick armour still lets 1 through.
        long damage = Math.Max(monster.Template.Damage * random.Next(80, 121) / 100 - Strength(target).Armour, 1);
        target.Send(new Packet(MOB_ATTACKS_OWN).Byte(monster.Index).Long(damage).Long(0));
        // The HP left are worked out ahead, because Hurt takes them off only below, after the blow
        // has been told.
        place.Tell(new Packet(MOB_ATTACKS_OTHER).Byte(monster.Index).Int(target.Id).Long(Math.Max(c.Hp - damage, 0)), except: target);
        Hurt(target, damage);
    }

    private void WakeUp(Place place, Monster monster)
    {
        if (monster.IsAlive || Now < monster.AwakeAgain) return;
        monster.Hp = monster.Template.Hp;
        place.Tell(new Packet(MOB_REVIVAL).Byte(monster.Index).Byte(0).Byte(0).Long(monster.Hp));
    }

    /// <summary>
    /// Takes HP down to 0 at the lowest and, when that exhausts the player, settles the rest: tea,
    /// position, packets and a running duel. The player must be on a map.
    /// </summary>
    private void Hurt(Player player, long damage)
    {
        var c = player.Character;
        player.LastHurt = Now;
        c.Hp = Math.Max(c.Hp - damage, 0);
        if (!player.IsDead) return;
        player.DrinksTea = false;
        // Whoever flew lies on the ground below, and wakes up there.
        SetPosition(player, player.At with { Y = player.Place!.Map.GroundBelow(player.At.X, player.At.Y, data.Tiles) });
        player.Send(new Packet(OWN_DEATH).Byte(0).Short(player.At.X).Short(player.At.Y).Long(c.Power));
        player.Place.Tell(new Packet(CHAR_DEATH).Int(player.Id).Byte(0).Short(player.At.X).Short(player.At.Y), except: player);
        player.Notice(data.Line("exhausted"));
        if (player.Opponent is { } opponent) EndDuel(winner: opponent, loser: player);
    }

    public void Exhaust()
    {
        foreach (var player in players.Where(player => player is { Place: not null, IsDead: false })) Hurt(player, player.Character.Hp);
    }

    private void ReviveHere(Player player, Request r)
    {
        var c = player.Character;
        if (!player.IsDead) return;
        if (c.Gems + c.LockedGems == 0)
        {
            player.Notice(data.Line("no gems"));
            return;
        }
        // Locked gems go first, so the others are spent only when none of those are left.
        if (c.LockedGems > 0) c.LockedGems--;
        else c.Gems--;
        Revive(player);
        SendPurse(player);
    }

    private void Revive(Player player)
    {
        Rest(player);
        player.Send(new Packet(OWN_REVIVAL));
        player.Place?.Tell(new Packet(CHAR_REVIVAL).Int(player.Id).Short(player.At.X).Short(player.At.Y), except: player);
    }

    private void GoHome(Player player, Request r)
    {
        if (!player.IsDead) return;
        // Revived before the move, so that those on the old map hear of it.
        Revive(player);
        var home = data.Maps[HomeOf(player.Character)];
        ChangeMap(player, home, 0, home.AfterDeath!.Value);
        player.Notice(data.Line("home again"));
    }

    /// <summary>Whoever left the game exhausted, or on a map that is gone, wakes up at home.</summary>
    private void PutHome(Player player)
    {
        var c = player.Character;
        var home = data.Maps[HomeOf(c)];
        (c.Map, c.X, c.Y) = (home.Id, home.AfterDeath!.Value.X, home.AfterDeath.Value.Y);
    }

    private void HitPlayers(Player player, Request r)
    {
        var place = player.Place!;
        var targets = new List<int>();
        while (r.Left > 0) targets.Add(r.Int());
        if (targets.Count == 0) throw new UnfitRequestException("nobody is hit");
        if (UseSkill(player) is not var (skill, level)) return;
        if (skill.Type != SkillType.FRIEND)
        {
            // A fighting skill reaches the company and the player's own duel opponent; other
            // players among the targets are passed over.
            foreach (var stroller in place.Strollers.Where(stroller => targets.Contains(stroller.Id)))
            {
                HitCompanion(player, stroller, level);
            }
            if (player.Opponent is { } opponent && targets.Contains(opponent.Id)) HitOpponent(player, opponent, level);
            return;
        }
        foreach (var friend in place.Players.Where(other => targets.Contains(other.Id)))
        {
            // The level's Damage is here a percentage of the friend's own full HP: 20 with a full
            // 2000 heals 400.
            Heal(friend, Strength(friend).Hp * level.Damage / 100, 0);
        }
        place.Tell(new Packet(ATTACK_CHARS).Int(player.Id).Byte(level.Id).List(targets, (p, id) => p.Int(id)).Byte(0), except: player);
    }

    private void SpecialSkill(Player player, Request r)
    {
        int kind = r.Byte();
        switch (kind)
        {
            // UseSkill stands in the guard, so the skill is charged only for the kind that was
            // asked; a refusal matches no case and nothing happens.
            case SkillState.STUN when UseSkill(player, SkillKind.STUN) is var (_, level):
                StunAround(player, level);
                break;
            case SkillState.SWITCHED_ON when UseSkill(player, SkillKind.HEAL_SELF) is var (_, level):
                player.DrinksTea = true;
                player.Place!.Tell(new Packet(SKILL_STATE).Byte(SkillState.SWITCHED_ON).Int(player.Id).Short(level.Id), except: player);
                DrinkTea(player, level);
                break;
            case SkillState.STILL_ON:
                break;
            case SkillState.SWITCHED_OFF:
                player.DrinksTea = false;
                player.Place!.Tell(new Packet(SKILL_STATE).Byte(SkillState.SWITCHED_OFF).Int(player.Id).Short(0));
                break;
        }
    }

    private void DrinkTea(Player player, SkillLevel level)
    {
        // Each call plans the next a second later; switching off or dying ends the chain at the
        // next one. With 1000 HP and a level of 5 it heals 50 a second.
        if (!player.DrinksTea || player.IsDead) return;
        var s = Strength(player);
        Heal(player, s.Hp * level.Damage / 100, s.Ki * level.Damage / 100);
        Later(1000, () => DrinkTea(player, level));
    }

    private void StunAround(Player player, SkillLevel level)
    {
        const int near = 150;
        var place = player.Place!;
        var stunned = place.Monsters.FindAll(monster => monster.IsAlive && Math.Abs(monster.Placed.X - player.At.X) < near);
        // Damage counts seconds here: 5 keeps the monsters from striking for 5000 milliseconds.
        foreach (var monster in stunned) monster.NextAttack = Now + level.Damage * 1000;
        place.Tell(new Packet(SKILL_STATE).Byte(SkillState.STUN).Int(player.Id).Short(level.Id).List(stunned, (p, monster) => p.Byte(monster.Index).Byte(level.Damage)).Byte(0));
    }
}
