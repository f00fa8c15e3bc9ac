/*
 * Runs duels and practice fights with the company or between two players. AskForFight leads to
 * StartFight; blows then go through HitCompanion or HitOpponent, and HitBack answers for the
 * company until EndFight or EndDuel restores peace. A fight with the company is remembered in the
 * stroller's Opponent alone, a duel in the Opponent of both players. Blows here leave at least 1
 * HP, and a fight ends once a side falls below a fifth of its full HP.
 */
namespace Vorlan.Practice;

/// <summary>Fights with the company. They hit back, and give up before anybody is hurt.</summary>
public sealed partial class World
{
    private void AskForFight(Player player, Request r)
    {
        int action = r.Byte(0, 2), mode = r.Byte(FightMode.DUEL, FightMode.PRACTICE), id = r.Int();
        if (action == DuelStep.ACCEPT || (action == DuelStep.INVITE && Beside(player, id) != null))
        {
            // One of the company agrees by itself after 1.5 seconds, while an accepted invitation
            // starts without a wait.
            Later(action == DuelStep.INVITE ? 1500 : 0, () => StartFight(player, id, mode));
        }
        else if (action == DuelStep.INVITE && player.Place!.Players.Find(other => other.Id == id) is { } other)
        {
            other.Send(Invitation(Introduce(player), mode, other.Language));
        }
        else if (action == DuelStep.INVITE)
        {
            player.Notice(data.Line("gone"));
        }
    }

    private Packet Invitation(Somebody inviter, int mode, Language language) =>
        new Packet(DUEL_INVITATION).Byte(mode).Int(inviter.Id).Int(0).Text(inviter.Figure.Name + data.Line(mode == FightMode.DUEL ? "wants a duel" : "wants to practise").In(language));

    private void StartFight(Player player, int opponentId, int mode)
    {
        // This may run after a delay, so the place and the opponent are looked up again. Another
        // player who has an Opponent already is not drawn into a second duel.
        if (player.Place is not { } place) return;
        if (Beside(player, opponentId) is { } stroller)
        {
            Provoke(player, stroller);
            Speak(place, stroller, data.Line("ready"));
        }
        else if (place.Players.Find(other => other.Id == opponentId) is { Opponent: null } other) (player.Opponent, other.Opponent) = (other, player);
        else return;
        SetFightMode(place, player.Id, mode);
        SetFightMode(place, opponentId, mode);
    }

    /// <summary>An opponent from farther away comes up to the player.</summary>
    private void Provoke(Player player, Stroller stroller)
    {
        // From 150 away or more the stroller jumps to 50 beside the player, on the side it came
        // from: with the player at 600, one at 300 lands at 550 and one at 900 at 650.
        const int armsLength = 50, inView = 150;
        (stroller.Opponent, stroller.Hp, stroller.NextBlow) = (player, Stroller.MostHp, Now + 2000);
        if (player.Place is not { } place || Math.Abs(stroller.X - player.At.X) < inView) return;
        stroller.X = player.At.X + (stroller.X < player.At.X ? -armsLength : armsLength);
        stroller.Y = place.Map.GroundBelow(stroller.X, player.At.Y - 2 * MapTemplate.TileSize, data.Tiles);
        TellMove(place, stroller);
    }

    private static void SetFightMode(Place place, int id, int mode)
    {
        // For one of the company no player is found, and only the packet goes out.
        if (place.Players.Find(player => player.Id == id) is { } player) player.FightMode = mode;
        place.Tell(new Packet(CHAR_COMMAND).Byte(CharCommand.PK_MODE).Int(id).Byte(mode));
    }

    /// <summary>The player may attack somebody without being asked back.</summary>
    private void DeclareFight(Player player, int opponentId)
    {
        if (Beside(player, opponentId) is not { } stroller) return;
        Provoke(player, stroller);
        player.Send(new Packet(FIGHT_DECLARED_BY_OWN).Int(opponentId));
    }

    private void HitCompanion(Player player, Stroller stroller, SkillLevel level)
    {
        // Without a running fight, both must show a flag and the stroller's rest after the last
        // fight must be over.
        bool isEnemy = stroller.Opponent == player || (Now > stroller.RestsUntil && FlagOf(player.Id) != 0 && FlagOf(stroller.Id) != 0);
        if (!isEnemy) return;
        var place = player.Place!;
        var (damage, isCritical) = Blow(player, level);
        damage = Math.Min(damage, stroller.Hp - 1);
        stroller.Hp -= damage;
        // Set before EndFight, which reads it to know whom to tell the result.
        stroller.Opponent = player;
        TellBlow(player, level, stroller.Id, damage, isCritical);
        if (stroller.Hp < Stroller.MostHp / 5) EndFight(place, stroller, data.Line("gives up"), "duel won");
    }

    private void HitOpponent(Player player, Player opponent, SkillLevel level)
    {
        var c = opponent.Character;
        var (damage, isCritical) = Blow(player, level);
        damage = Math.Min(damage, c.Hp - 1);
        // The HP are lowered directly and not through Hurt, since the cap above leaves no death to
        // settle.
        c.Hp -= damage;
        opponent.LastFight = Now;
        TellBlow(player, level, opponent.Id, damage, isCritical);
        if (c.Hp < Strength(opponent).Hp / 5) EndDuel(winner: player, loser: opponent);
    }

    /// <summary>
    /// Hurt calls this too, when a player with an Opponent dies of other damage.
    /// </summary>
    private void EndDuel(Player winner, Player loser)
    {
        foreach (var player in new[] { winner, loser })
        {
            player.Opponent = null;
            SetFightMode(player.Place!, player.Id, FightMode.PEACE);
            player.Send(new Packet(CLEAR_CUU_SAT));
        }
        winner.Notice(data.Line("duel won").With(loser.Character.Name));
        loser.Notice(data.Line("duel lost").With(winner.Character.Name));
    }

    private static void TellBlow(Player player, SkillLevel level, int targetId, long damage, bool isCritical)
    {
        // The attacker gets zeros where the others get the skill level and a 1; the damage is the
        // same.
        player.Send(new Packet(ATTACK_CHARS).Int(player.Id).Byte(0).Byte(0).Int(targetId).Add(p => WriteDamage(p, damage, isCritical)));
        player.Place!.Tell(new Packet(ATTACK_CHARS).Int(player.Id).Byte(level.Id).Byte(1).Int(targetId).Add(p => WriteDamage(p, damage, isCritical)), except: player);
    }

    private static void WriteDamage(Packet packet, long damage, bool isCritical)
    {
        const int atOnce = 0;
        packet.Byte(1).Byte(atOnce).Long(damage).Flag(false).Flag(isCritical);
    }

    private void HitBack(Place place, Stroller stroller)
    {
        const int blowEvery = 2500, reach = 60, besides = 40;
        if (stroller.Opponent is not { } player || Now < stroller.NextBlow) return;
        // An opponent who left or lies exhausted ends the fight without a result.
        if (player.Place != place || player.IsDead)
        {
            EndFight(place, stroller, stroller.Person.Says);
            return;
        }
        // Set before the distance is checked, so coming closer costs this blow.
        stroller.NextBlow = Now + blowEvery;
        if (Math.Abs(player.At.X - stroller.X) > reach)
        {
            Walk(place, stroller, player.At.X + (stroller.X < player.At.X ? -besides : besides));
            return;
        }
        player.LastFight = Now;
        var c = player.Character;
        // A blow takes a twentieth of the full HP plus 1: of 1000 HP that is 51, so from full
        // health the sixteenth leaves 184, below the 200 where the fight ends.
        long damage = Math.Min(Strength(player).Hp / 20 + 1, c.Hp - 1);
        c.Hp -= damage;
        place.Tell(new Packet(ATTACK_CHARS).Int(stroller.Id).Byte(FirstSkill(stroller.Person.Race).Id).Byte(1).Int(player.Id).Add(p => WriteDamage(p, damage, false)));
        if (c.Hp < Strength(player).Hp / 5) EndFight(place, stroller, data.Line("you give up"), "duel lost");
    }

    private SkillLevel FirstSkill(int race) => data.Skills.First(skill => skill.Classes.Contains(race)).Levels[0];

    private void EndFight(Place place, Stroller stroller, Text lastWords, string? result = null)
    {
        // The opponent is told first, because the reference is cleared just below.
        if (stroller.Opponent is { } player)
        {
            SetFightMode(place, player.Id, FightMode.PEACE);
            player.Send(new Packet(CLEAR_CUU_SAT));
            if (result != null) player.Notice(data.Line(result).With(stroller.Person.Name));
        }
        stroller.Opponent = null;
        // For these 5 seconds flags alone do not make the stroller a target again.
        stroller.RestsUntil = Now + 5000;
        stroller.Hp = Stroller.MostHp;
        SetFightMode(place, stroller.Id, FightMode.PEACE);
        place.Tell(new Packet(CLEAR_CUU_SAT).Int(stroller.Id));
        place.Tell(new Packet(CHAR_COMMAND).Byte(CharCommand.HP).Int(stroller.Id).Long(Stroller.MostHp).Long(Stroller.MostHp));
        // First the result can be read.
        Later(result == null ? 0 : 3500, () => Speak(place, stroller, lastWords));
    }
}
