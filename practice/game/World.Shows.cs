namespace Vorlan.Practice;

/// <summary>Everything that only a server can begin, for players and developers who want to see it at once.</summary>
public sealed partial class World
{
    private const int Scarecrow = 18;
    /// <summary>A zone beyond those of the list: whoever is here is alone.</summary>
    private const int StageZone = Place.Zones;

    private sealed record Show(string Word, Text Topic, Text Caption, Action<Player, int> Begin);

    private List<Show> shows = [];

    /// <summary>Joins the words and captions of shows.tsv with what happens.</summary>
    private void ReadShows()
    {
        var beginnings = new Dictionary<string, Action<Player, int>>();
        AddPeopleShows(beginnings);
        AddWordShows(beginnings);
        AddLookShows(beginnings);
        AddScreenShows(beginnings);
        AddPlaceShows(beginnings);
        AddBossShows(beginnings);
        shows = Table.Read("shows.tsv").Select(row => new Show(row["word"], row.Text("topic"), row.Text("caption"), beginnings[row["word"]])).ToList();
        if (shows.Count != beginnings.Count) throw new InvalidDataException("shows.tsv leaves something out");
    }

    private void OpenShows(Player player) => Ask(player, Scarecrow, data.Line("shows"), shows.GroupBy(show => show.Topic)
        .Select(topic => (topic.Key, (Action)(() => Ask(player, Scarecrow, topic.Key, topic.Select(show => (show.Caption, (Action)(() => show.Begin(player, -1)))).ToArray())))).ToArray());

    /// <summary>Takes "!weather 5"; a word that nobody knows is answered with all that there are.</summary>
    private void BeginShow(Player player, string line)
    {
        string[] words = line[1..].Split(' ');
        int number = words.Length > 1 && int.TryParse(words[1], out int given) ? given : -1;
        if (shows.Find(show => show.Word == words[0]) is { } show)
        {
            show.Begin(player, number);
        }
        else
        {
            player.Send(new Packet(LARGE_MESSAGE).Short(data.People[Scarecrow].Portrait).Text(string.Join(" ", shows.Select(show => "!" + show.Word))).Byte(0));
        }
    }

    /// <summary>Does one thing after another as long as the player stays on the map; on a new one only when it is open.</summary>
    private void InTurn(Player player, int pause, params Action[] steps) => GoOn(player, player.Endings, pause, steps, 0);

    /// <summary>The same for what changes the player: the last thing puts all back, and comes at once when the player leaves the map.</summary>
    private void ForAWhile(Player player, int pause, params Action[] steps)
    {
        var end = steps[^1];
        player.Endings.Add(end);
        InTurn(player, pause, [.. steps[..^1], () => { player.Endings.Remove(end); end(); }]);
    }

    private void GoOn(Player player, List<Action> stay, int pause, Action[] steps, int next)
    {
        if (player.Endings != stay || next == steps.Length) return;
        if (player.SeesMap) steps[next++]();
        Later(pause, () => GoOn(player, stay, pause, steps, next));
    }

    /// <summary>A point on the ground near the player.</summary>
    private Point BesidePlayer(Player player, int distance)
    {
        const int edge = 60;
        var map = player.Place!.Map;
        int x = Math.Clamp(player.At.X + distance, edge, map.Width * MapTemplate.TileSize - edge);
        return new Point(x, map.GroundBelow(x, player.At.Y - 3 * MapTemplate.TileSize, data.Tiles));
    }

    /// <summary>A place near the player where somebody broad stands on level ground, if possible on the player's own, in front of nobody, and best of nothing.</summary>
    private Point RoomBeside(Player player, int distance, int halfWidth)
    {
        var map = CopyOf(player);
        int[] distances = [distance, distance * 4 / 3, distance * 5 / 3, distance * 2];
        var places = distances.SelectMany(away => new[] { BesidePlayer(player, away), BesidePlayer(player, -away) }).ToArray();
        var level = places.Where(place => IsLevel(map, place, halfWidth)).DefaultIfEmpty(places[0]).ToArray();
        int ground = map.GroundBelow(player.At.X, player.At.Y, data.Tiles);
        return level.MinBy(place => (place.Y != ground, HasPerson(place), HasDecoration(place)));

        bool HasPerson(Point place) => Array.Exists(map.People, person => Math.Abs(person.X - place.X) < halfWidth + MapTemplate.TileSize);

        bool HasDecoration(Point place) =>
            Array.Exists(map.Decorations, placed => data.Decorations.Find(d => d.Template == placed.Template) is { Layer: 2 } thing
                && Overlaps(place, placed.TileX * MapTemplate.TileSize + thing.OffsetX, thing.Width));

        bool Overlaps(Point place, int left, int width) => left < place.X + halfWidth && left + width > place.X - halfWidth;
    }

    private bool IsLevel(MapTemplate map, Point place, int halfWidth) =>
        Array.TrueForAll([-halfWidth, halfWidth], aside => map.GroundBelow(place.X + aside, place.Y - 2 * MapTemplate.TileSize, data.Tiles) == place.Y);

    /// <summary>Whoever of the company is here; on an empty map the player hears that nothing happens.</summary>
    private void WithSomebody(Player player, Action<Stroller> act)
    {
        if (player.Place!.Strollers.FirstOrDefault() is { } stroller) act(stroller);
        else player.Notice(data.Line("nothing there"));
    }

    /// <summary>Takes the player to a place of his own on a changed map. Its monsters leave the field to a boss.</summary>
    private Place SetStage(Player player, MapTemplate map, PlacedMonster? boss = null)
    {
        var place = places[(map.Id, StageZone)] = new Place(map, StageZone);
        BringCompany(place);
        PlacedMonster[] monsters = boss is { } first ? [first, .. map.Monsters] : map.Monsters;
        place.Monsters.AddRange(monsters.Select((monster, i) => new Monster(i, monster, data.Monsters[monster.Template])));
        if (boss != null) place.Monsters.Skip(1).ToList().ForEach(monster => monster.Sleep());
        ChangeMap(player, map, StageZone, player.At);
        return place;
    }
}
