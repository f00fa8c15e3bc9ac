/*
 * Works out what a player can bear and deal, and keeps HP, KI, vitality, power and potential in
 * step with the client. Strength adds worn things to the base values afresh on each call, so
 * nothing needs refreshing when clothes change; only current HP and KI are stored, and SendStats
 * cuts them to the new limits. Recover brings them back over time, Heal at once, and
 * SpendPotential raises the base values themselves.
 */
namespace Vorlan.Practice;

/// <summary>What somebody can bear and deal with everything that is worn.</summary>
public readonly record struct Strength(long Hp, long Ki, long Attack, int Armour, int Critical);

/// <summary>Health, power and what the client shows of them.</summary>
public sealed partial class World
{
    /// <summary>
    /// The numbers by which worn items, the flag and the cards are asked for what they add.
    /// </summary>
    private const int AttackOption = 0, ArmourOption = 1, CriticalOption = 5, HpOption = 6, KiOption = 7;
    /// <summary>
    /// SpendPotential reckons with these and SendStats tells them to the client, so both sides
    /// count alike.
    /// </summary>
    private const int HpStep = 20, KiStep = 20, AttackStep = 1, AttackCostFactor = 10;

    private Strength Strength(Player player)
    {
        var c = player.Character;
        return new(c.BaseHp + Added(player, HpOption), c.BaseKi + Added(player, KiOption), c.BaseAttack + Added(player, AttackOption),
            c.BaseArmour + Added(player, ArmourOption), c.BaseCritical + Added(player, CriticalOption));
    }

    /// <summary>What clothes, the flag and the cards add.</summary>
    private int Added(Player player, int option) =>
        player.Character.Worn.Sum(item => item?.Option(option) ?? 0) + FlagOption(player, option) + CardOption(player.Character, option);

    /// <summary>
    /// Fills both up to the limits but sends nothing; the caller has to tell the client.
    /// </summary>
    private void Rest(Player player) => (player.Character.Hp, player.Character.Ki) = (Strength(player).Hp, Strength(player).Ki);

    private void SendStats(Player player)
    {
        const int speed = 4;
        var c = player.Character;
        var s = Strength(player);
        // Clothes taken off may have lowered the limit: 1200 HP under a new limit of 1000 become
        // 1000. A higher limit gives nothing.
        c.Hp = Math.Min(c.Hp, s.Hp);
        c.Ki = Math.Min(c.Ki, s.Ki);
        // The client reads by position: first the bare base values, then the sums with everything
        // worn, then what is left of HP and KI.
        player.Send(new Packet(OWN_STATS).Long(c.BaseHp).Long(c.BaseKi).Long(c.BaseAttack).Long(s.Hp).Long(s.Ki).Long(c.Hp).Long(c.Ki)
            .Byte(speed).Byte(HpStep).Byte(KiStep).Byte(AttackStep).Long(s.Attack).Int(s.Armour).Byte(s.Critical)
            .Long(c.Potential).Short(AttackCostFactor).Int(c.BaseArmour).Byte(c.BaseCritical));
    }

    private static void SendVitality(Player player) =>
        SendAll(player, new Packet(MAX_VITALITY).Short(Character.MostVitality), new Packet(VITALITY).Short(player.Character.Vitality));

    private static void SendAll(Player player, params ReadOnlySpan<Packet> packets)
    {
        foreach (var packet in packets) player.Send(packet);
    }

    private static void SendPurse(Player player)
    {
        var c = player.Character;
        player.Send(new Packet(PURSE).Long(c.Gold).Int(c.Gems).Int(c.LockedGems));
    }

    /// <summary>
    /// Adds the same amount to both. SpendPotential later lowers Potential only, so Power keeps the
    /// whole sum.
    /// </summary>
    private static void GainPower(Player player, int amount)
    {
        const int powerAndPotential = 2;
        player.Character.Power += amount;
        player.Character.Potential += amount;
        player.Send(new Packet(POWER_GAIN).Byte(powerAndPotential).Int(amount));
    }

    /// <summary>Gives HP and KI back and shows how much.</summary>
    private void Heal(Player player, long hp, long ki)
    {
        var c = player.Character;
        var s = Strength(player);
        // Healing doesn't wake the dead; that is left to Revive.
        if (player.IsDead) return;
        (long hpBefore, long kiBefore) = (c.Hp, c.Ki);
        c.Hp = Math.Min(c.Hp + hp, s.Hp);
        c.Ki = Math.Min(c.Ki + ki, s.Ki);
        // At full HP nothing has changed and the player gets no packet; the same holds for KI.
        if (c.Hp != hpBefore) player.Send(new Packet(CHAR_COMMAND).Byte(CharCommand.OWN_HP).Long(c.Hp));
        if (c.Ki != kiBefore) player.Send(new Packet(CHAR_COMMAND).Byte(CharCommand.OWN_MP).Long(c.Ki));
        TellHp(player);
    }

    /// <summary>
    /// Tells the others in the place, as the player learns the own HP by other packets. Without a
    /// place nothing is sent.
    /// </summary>
    private void TellHp(Player player) =>
        player.Place?.Tell(new Packet(CHAR_COMMAND).Byte(CharCommand.HP).Int(player.Id).Long(player.Character.Hp).Long(Strength(player).Hp), except: player);

    /// <summary>Away from fights everybody recovers slowly. KI comes back under blows, too: without it nobody could end them.</summary>
    private void Recover(Player player)
    {
        const int every = 3000, afterFight = 6000, sleep = 15_000;
        var c = player.Character;
        // Whoever lies dead wakes 15 seconds after the last hurt, with no request needed.
        if (player.IsDead && Now >= player.LastHurt + sleep)
        {
            Revive(player);
            player.Notice(data.Line("awake"));
        }
        // At most one step every three seconds, and none within six seconds of LastFight.
        if (player.IsDead || Now < player.LastFight + afterFight || Now < player.NextRecovery) return;
        player.NextRecovery = Now + every;
        var s = Strength(player);
        // After a fight the client may have counted differently.
        if (c.Hp == s.Hp && c.Ki == s.Ki && c.Vitality == Character.MostVitality && player.LastFight < player.ToldAt) return;
        // A later fight moves LastFight past this, so one more report goes out even when nothing
        // is missing.
        player.ToldAt = Now;
        c.Vitality = Math.Min(c.Vitality + 2, Character.MostVitality);
        SendVitality(player);
        // HP also asks for six seconds since the last hurt; KI below does not. A limit of 1000
        // gives 1000 / 25 + 1 = 41, and the 1 keeps limits under 25 from standing still.
        if (Now >= player.LastHurt + afterFight) c.Hp = Math.Min(c.Hp + s.Hp / 25 + 1, s.Hp);
        c.Ki = Math.Min(c.Ki + s.Ki / 25 + 1, s.Ki);
        SendMoneyAndVitals(player);
        TellHp(player);
    }

    private static void SendMoneyAndVitals(Player player)
    {
        var c = player.Character;
        player.Send(new Packet(CHAR_COMMAND).Byte(CharCommand.MONEY_AND_VITALS).Long(c.Gold).Int(c.Gems).Long(c.Hp).Long(c.Ki).Int(c.LockedGems));
    }

    /// <summary>
    /// Buys point by point, because each point raises the price of the next. With base HP 1000 and
    /// 4100 potential, two points cost 2000 and 2020; the third would cost 2040, and only 80 are
    /// left.
    /// </summary>
    private void SpendPotential(Player player, Request r)
    {
        int stat = r.Byte(Stat.HP, Stat.CRITICAL), points = r.Short(0, short.MaxValue);
        var c = player.Character;
        for (; points > 0; points--)
        {
            // Armour 3 costs 500,000 + 300,000. Critical costs five times more with each point: 50
            // million at 0, 250 million at 1. The long factors keep the products from overflowing
            // an int.
            long cost = stat switch
            {
                Stat.HP => c.BaseHp + 1000,
                Stat.KI => c.BaseKi + 1000,
                Stat.ATTACK => c.BaseAttack * AttackCostFactor,
                Stat.ARMOUR => 500_000 + c.BaseArmour * 100_000L,
                _ => 50_000_000L * (long)Math.Pow(5, c.BaseCritical),
            };
            // Points already bought stay bought; only the rest is dropped.
            if (c.Potential < cost) break;
            c.Potential -= cost;
            _ = stat switch
            {
                Stat.HP => c.BaseHp += HpStep,
                Stat.KI => c.BaseKi += KiStep,
                Stat.ATTACK => c.BaseAttack += AttackStep,
                Stat.ARMOUR => c.BaseArmour++,
                _ => c.BaseCritical++,
            };
        }
        // Sent even when nothing was bought, so the client always gets the true values back.
        SendStats(player);
    }
}
