namespace Vorlan.Practice;

/// <summary>Shows players the way when their task goes on on another map.</summary>
public sealed partial class World
{
    private void ShowWay(Player player)
    {
        // Before, a hand leads new players.
        const int firstQuest = 4;
        if (player.Character.Quest < firstQuest) return;
        var step = StepOf(player);
        var way = WayTo(player.Place!.Map, step.Map[player.Character.Race]);
        player.Send(new Packet(TASK_UPDATE).Short(step.Count > 0 ? player.Character.QuestCount : -1).Short(way.X).Short(way.Y));
    }

    /// <summary>The exit or the ferry that leads nearer to a map; 0, 0 when the player is there or nothing leads there.</summary>
    private Point WayTo(MapTemplate from, int target)
    {
        HashSet<int> seen = [from.Id];
        var next = new Queue<(int Map, Point Way)>(WaysOut(from));
        while (target != from.Id && next.TryDequeue(out var reached))
        {
            if (reached.Map == target) return reached.Way;
            if (!seen.Add(reached.Map)) continue;
            foreach (var (map, _) in WaysOut(data.Maps[reached.Map])) next.Enqueue((map, reached.Way));
        }
        return default;
    }

    private IEnumerable<(int Map, Point Way)> WaysOut(MapTemplate map)
    {
        var exits = map.Exits.Select(exit => (exit.ToMap, new Point((exit.Left + exit.Right) / 2, exit.Bottom)));
        var ferries = map.People.SelectMany(person => data.People[person.Template].MenuActions.Where(action => action.StartsWith("go "))
            .Select(action => (int.Parse(action[3..]), new Point(person.X, person.Y))));
        return exits.Concat(ferries);
    }
}
