/*
 * Answers what players do with each other: friends, enemies, private talk, the menu of a player
 * and the ranking. Those addressed may be real players or companions; Find looks up either as a
 * Somebody, and companions get ready-made answers. Friends and enemies are kept as ids on the
 * character and looked up again for each list. The ranking is not stored either but sorted from
 * Everybody whenever it is needed.
 */
namespace Vorlan.Practice;

/// <summary>Friends, enemies, the ranking, and what one can do with another player.</summary>
public sealed partial class World
{
    /// <summary>
    /// The index of a line is the choice number that PlayerMenu sends and PlayerMenuChoice gets
    /// back.
    /// </summary>
    private Text[] KindDeeds => data.Lines("kind deeds");

    private void Friends(Player player, Request r)
    {
        int action = r.Byte(0, 2);
        if (action == FriendStep.LIST)
        {
            SendFriends(player);
            return;
        }
        int id = r.Int();
        // Both steps begin by removing, so adding a friend twice leaves one entry, with a fresh
        // record of how he looks.
        player.Character.Friends.Remove(id);
        player.Character.Acquaintances.RemoveAll(friend => friend.Id == id);
        if (action == FriendStep.ADD)
        {
            player.Character.Friends.Add(id);
            // Only guests are stored as last seen; a companion can be looked up through its id.
            if (CompanionOf(id) == null && Find(id) is { } guest) player.Character.Acquaintances.Add(guest);
            player.Notice(data.Line("new friend"));
        }
        else
        {
            player.Send(new Packet(FRIENDS).Byte(2).Int(id));
        }
    }

    private void SendFriends(Player player)
    {
        // Somebody present goes before the stored record, and an id with neither is left out of
        // the list.
        var friends = player.Character.Friends.Select(id => Find(id) ?? Acquaintance(player, id)).OfType<Somebody>().ToArray();
        player.Send(new Packet(FRIENDS).Byte(0).List(friends, (p, friend) => p.Add(row => WriteRow(row, friend)).Flag(Find(friend.Id) != null).Text(friend.PowerText)));
    }

    /// <summary>A friend who has gone stands in the list as last seen.</summary>
    private static Somebody? Acquaintance(Player player, int id) =>
        player.Character.Acquaintances.Find(friend => friend.Id == id) is { Id: > 0 } friend ? friend : null;

    private void TellFriends(Player player, bool isHere)
    {
        // Friendship is one-sided: those who listed this player are told, whether or not he listed
        // them.
        foreach (var friend in players.Where(other => other.Stage == Stage.Playing && other != player && other.Character.Friends.Contains(player.Id)))
        {
            friend.Send(new Packet(FRIENDS).Byte(3).Int(player.Id).Flag(isHere));
        }
    }

    private void Enemies(Player player, Request r)
    {
        int action = r.Byte(0, 2);
        if (action == EnemyStep.LIST)
        {
            SendEnemies(player);
            return;
        }
        int id = r.Int();
        if (action == EnemyStep.REMOVE)
        {
            player.Character.Enemies.Remove(id);
            SendEnemies(player);
        }
        // The fight is declared only when the visit succeeded, and after a pause.
        if (action == EnemyStep.TAKE_REVENGE && GoTo(player, id)) Later(1000, () => DeclareFight(player, id));
    }

    private void SendEnemies(Player player)
    {
        var line = data.Line("enemy");
        // Enemies that cannot be found now are skipped; unlike friends they have no stored record.
        player.Send(new Packet(ENEMIES).Byte(0).List(player.Character.Enemies.Select(Find).OfType<Somebody>().ToArray(),
            (p, enemy) => p.Add(row => WriteRow(row, enemy)).Text(line.With(enemy.PowerText).In(player.Language)).Flag(true)));
    }

    private void PrivateChat(Player player, Request r)
    {
        int id = r.Int();
        string text = r.Text();
        // A real player gets the text itself. A companion ignores it and answers with its own line
        // after a pause, and for an unknown id nothing is sent.
        if (players.Find(other => other.Id == id) is { } listener)
        {
            listener.Send(ChatLine(Introduce(player), text, isPrivate: true));
        }
        else if (CompanionOf(id) is { } companion)
        {
            Later(1500, () => player.Send(ChatLine(Find(id)!.Value, companion.Says.In(player.Language), isPrivate: true)));
        }
    }

    private void PlayerMenu(Player player, Request r)
    {
        // The id is read only to get past it: the menu is the same for everybody.
        r.Int();
        int choice = 0;
        // The counter numbers the rows from 0 while the list is written, in the order of
        // KindDeeds.
        player.Send(new Packet(CHAR_COMMAND).Byte(CharCommand.PLAYER_MENU).List(KindDeeds, (p, caption) => p.Text(caption.In(player.Language)).Text("").Short(choice++)));
    }

    private void PlayerMenuChoice(Player player, Request r)
    {
        // The upper bound keeps the choice inside KindDeeds. The list of answers is read with the
        // same index, so both need the same order and at least the same length.
        int id = r.Int(), choice = r.Short(0, (short)(KindDeeds.Length - 1));
        if (Beside(player, id) is not { } stroller)
        {
            player.Notice(KindDeeds[choice]);
            return;
        }
        Speak(player.Place!, stroller, data.Lines("answers to them")[choice]);
        // The client waits for more than a bubble, and a notice would cover it.
        SendStats(player);
    }

    /// <summary>
    /// One more than the number of stronger ones, so equals share a rank: powers 900, 500 and 500
    /// give 1, 2 and 2.
    /// </summary>
    private void SendRank(Player player) => player.Send(new Packet(OWN_RANK).Int(Everybody.Count(somebody => somebody.Power > player.Character.Power) + 1));

    /// <summary>The strongest of all. With picks the server hears which row is chosen.</summary>
    private void SendRanking(Player player, bool withPicks)
    {
        // Counts rows, so equals get different numbers here, unlike in SendRank.
        int rank = 0;
        player.Send(new Packet(RANKING).Flag(withPicks).Text(data.Line("ranking").In(player.Language)).List(Everybody.OrderByDescending(somebody => somebody.Power).Take(20).ToArray(), (p, somebody) =>
        {
            var figure = somebody.Figure.Dressed;
            // The last level whose power is reached gives the name, which needs PowerLevels in
            // rising order and a first level that everybody reaches; without a match Last throws.
            p.Int(++rank).Int(somebody.Id).Short(figure.Head).Short(FaceOf(figure.Head)).Short(figure.Body).Short(figure.Leg)
                .Text(figure.Name).Text(somebody.PowerText).Text(data.PowerLevels.Last(level => somebody.Power >= level.Power).Name.In(player.Language)).Byte(0);
        }));
    }

    /// <summary>-1 tells that no row was marked.</summary>
    private void PickFromRanking(Player player, Request r)
    {
        r.Text();
        // Sorted the same way as in SendRanking, so row 0 is the strongest.
        var ranking = Everybody.OrderByDescending(somebody => somebody.Power).ToArray();
        int row = r.Byte(-1, ranking.Length - 1);
        if (row >= 0) player.Notice(All(ranking[row].Figure.Name));
    }

    /// <summary>The challenged one is visited at once. -1 tells that the ranking was closed.</summary>
    private void Challenge(Player player, Request r)
    {
        int id = r.Int(-1, int.MaxValue);
        // The duel starts only after GoTo has succeeded, and after a pause.
        if (id != -1 && GoTo(player, id)) Later(1500, () => StartFight(player, id, FightMode.DUEL));
    }
}
