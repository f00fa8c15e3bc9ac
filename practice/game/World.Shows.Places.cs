/*
 * Shows that play on a changed map: each either puts the player on a private stage through
 * SetStage or only sends packets that the client draws. AddPlaceShows files them by word, and
 * ReadShows joins them with shows.tsv; a negative number means that none was given. Map changes go
 * onto a copy from CopyOf, as data.Maps serves everybody. Shows with several steps hand them to
 * InTurn or ForAWhile, which wait until the player sees the map and stop once the player's Endings
 * list is another one.
 */
namespace Vorlan.Practice;

public sealed partial class World
{
    /// <summary>The ground of Earth that goes with each scenery.</summary>
    private static readonly int[] grounds = [1, 1, 1, 3, 7, 1, 6, 7, 3, 4, 10, 11, 1, 4, 6, 11, 2];

    /// <summary>
    /// One pair for the whole world: players who call without a number step the same counters
    /// onward. Both begin at 0, so the first such call shows 1.
    /// </summary>
    private int lastWeather, lastScenery;

    /// <summary>
    /// The words here and the rows of shows.tsv must match one to one, or ReadShows throws.
    /// </summary>
    private void AddPlaceShows(Dictionary<string, Action<Player, int>> beginnings)
    {
        const int weathers = 16, stars = 4, dots = 9, lake = 6;
        beginnings["weather"] = (player, number) =>
        {
            var map = CopyOf(player);
            // A given number is taken as it stands, and only stepping wraps: after "!weather 5" a
            // bare "!weather" gives 6, and after 15 comes (15 + 1) % 16 = 0.
            map.Weather = [lastWeather = number < 0 ? (lastWeather + 1) % weathers : number];
            // Only there the sky is open to them.
            if (lastWeather is stars or dots) ChangeScenery(map, lake);
            SetStage(player, map);
        };
        beginnings["scenery"] = (player, number) =>
        {
            var map = CopyOf(player);
            // Steps like the weather, but wraps at the length of grounds, 17 entries: after
            // scenery 16 comes 0.
            ChangeScenery(map, lastScenery = number < 0 ? (lastScenery + 1) % grounds.Length : number);
            SetStage(player, map);
        };
        // Calls come at 0, 14 and 28 seconds. Each ends after 12, so two seconds lie between them.
        // The summoner is first the player, then a stroller; the third names another map than the
        // player's.
        beginnings["dragon"] = (player, _) => InTurn(player, 14_000,
            () => CallDragon(player, player.Id, player.Place!.Map.ShownId),
            () => CallDragon(player, FirstStrollerId, player.Place!.Map.ShownId),
            () => CallDragon(player, FirstStrollerId, SkyAnchor));
        beginnings["battle"] = (player, _) => ShowBattle(player);
        beginnings["event"] = (player, _) => ShowEvent(player);
        beginnings["marks"] = (player, _) => MarkMonsters(player);
        beginnings["orb"] = (player, _) => ShowOrb(player);
        beginnings["fruit"] = (player, _) => ShowFruit(player);
    }

    /// <summary>
    /// Writes into the map it is given, so callers must pass a copy and not an entry of data.Maps.
    /// </summary>
    private static void ChangeScenery(MapTemplate map, int scenery)
    {
        (map.Scenery, map.SceneryVariant) = (scenery, 0);
        // Scenery 3 brings ground 3 and scenery 6 ground 6. Maps that are not earthlike, and
        // sceneries beyond the table, keep their tiles.
        if (TileTable.IsEarthlike(map.TileSet) && scenery < grounds.Length) map.TileSet = grounds[scenery];
    }

    /// <summary>The player's map to change for a show, without what an earlier one has changed.</summary>
    private MapTemplate CopyOf(Player player, int? shownId = null) => data.Maps[player.Place!.Map.Id] with { ShownId = shownId ?? player.Place.Map.Id };

    /// <summary>The night over all maps ends with the dragon, wherever the player is by then.</summary>
    private void CallDragon(Player player, int summoner, int map)
    {
        // The flag is true only when somebody other than the player has summoned.
        player.Send(new Packet(SUMMONED_DRAGON).Byte(0).Short(map).Short(0).Byte(player.Place!.Zone).Int(summoner).Text("")
            .Short(player.At.X).Short(player.At.Y).Flag(summoner != player.Id));
        // A bare Later does not look at Endings. As a step of InTurn this packet would be lost
        // after a change of map, and the end would never be told.
        Later(12_000, () => player.Send(new Packet(SUMMONED_DRAGON).Byte(1)));
    }

    /// <summary>
    /// Builds six steps three seconds apart: the start, one for each of three rounds, and two
    /// closing packets. ForAWhile also runs the last one at once if the player leaves early.
    /// </summary>
    private void ShowBattle(Player player)
    {
        const int lives = 3, fullScore = 100;
        string[] sides = Array.ConvertAll(data.Lines("sides of a battle"), side => side.In(player.Language));
        var steps = new List<Action> { () => player.Send(Battle(0).Short(player.Place!.Map.ShownId).Text(sides[0]).Text(sides[1]).Int(fullScore).Short(60).Byte(lives)) };
        for (int i = 1; i <= lives; i++)
        {
            // The steps run long after the loop, when i is already 4, so each needs a copy of its
            // own. Round 3 sends 90 and 60, then 3 lives with 0 left.
            int round = i;
            steps.Add(() => SendAll(player, Battle(1).Int(30 * round).Int(20 * round), Battle(4).Byte(lives).Byte(lives - round)));
        }
        steps.Add(() => player.Send(Battle(5).Short(5)));
        steps.Add(() => player.Send(Battle(2).Byte(random.Next(3))));
        ForAWhile(player, 3000, steps.ToArray());

        static Packet Battle(int sub) => new Packet(BATTLEFIELD).Byte(0).Byte(sub);
    }

    /// <summary>The client draws this event on one map only: in the dark, with the bar in the middle and decorations mirrored.</summary>
    private void ShowEvent(Player player)
    {
        const int eventMap = 120, yard = 21, night = 2, halfKettle = 83, step = 20;
        // Must come before SetStage, which takes player.At as the point of arrival.
        SetPosition(player, new Point(400, 384));
        player.Send(new Packet(EVENT_PROGRESS).Byte(0));
        // Starts from the yard and not from the player's own map. The copy keeps the yard's Id
        // under another ShownId, so a later CopyOf starts from the yard as well.
        SetStage(player, data.Maps[yard] with { ShownId = eventMap, TileSet = night, People = [], Decorations = [new PlacedDecoration(halfKettle, 13, 16)] });
        // Sends 20, 40, 60, 80 and 100, two seconds apart. Here i is a parameter of the lambda, so
        // each step keeps its own.
        InTurn(player, 2000, Enumerable.Range(1, 5).Select(i => (Action)(() => player.Send(new Packet(EVENT_PROGRESS).Byte(i * step)))).ToArray());
    }

    /// <summary>All that can be done to a monster, on the one that stands nearest.</summary>
    private void MarkMonsters(Player player)
    {
        const int sandbag = 1516, hold = 32;
        // Nearest counts sideways only; height is ignored. MinBy gives null when nothing lives
        // here, and the pattern then fails.
        if (player.Place!.Monsters.Where(monster => monster.IsAlive).MinBy(monster => Math.Abs(monster.Placed.X - player.At.X)) is not { Index: var index } monster)
        {
            player.Notice(data.Line("nothing there"));
            return;
        }
        var steps = new List<Action>();
        // Each mark gets two steps, on and off, so that the next begins on a clean monster.
        foreach (int mark in new[] { MOB_FLAG_1, MOB_ROOTED, MOB_FLAG_3, MOB_FROZEN, MOB_ROOTED_2 })
        {
            steps.Add(() => player.Send(new Packet(mark).Byte(index).Byte(1)));
            steps.Add(() => player.Send(new Packet(mark).Byte(index).Byte(0)));
        }
        steps.Add(() => player.Send(new Packet(MOB_HOLD).Byte(1).Byte(index).Short(sandbag)));
        steps.Add(() => player.Send(new Packet(MOB_HOLD).Byte(0).Byte(index)));
        steps.Add(() => player.Send(new Packet(SKILL_HOLD).Byte(1).Byte(1).Byte(hold).Byte(index).Int(player.Id)));
        steps.Add(() => player.Send(new Packet(SKILL_HOLD).Byte(0).Byte(1).Byte(hold).Byte(index)));
        steps.Add(() => player.Send(new Packet(MOB_SUPER_LEVEL).Byte(index).Byte(1)));
        // Only the client is told: monster.Hp stays as it is. With Hp 100 the packets carry 200
        // and 100; the next step sends the template's HP as the maximum again.
        steps.Add(() => SendAll(player, new Packet(MOB_MAX_HP).Byte(index).Long(monster.Hp * 2), new Packet(MOB_MISS).Byte(index).Long(monster.Hp)));
        steps.Add(() => SendAll(player, new Packet(MOB_SUPER_LEVEL).Byte(index).Byte(0), new Packet(MOB_MAX_HP).Byte(index).Long(monster.Template.Hp)));
        InTurn(player, 1500, steps.ToArray());
    }

    /// <summary>The client knows the keepers of orbs by their maps. Whoever takes the orb carries it on the back.</summary>
    private void ShowOrb(Player player)
    {
        const int orbMap = 86, keeper = 30;
        var map = CopyOf(player, orbMap);
        var beside = RoomBeside(player, 60, halfWidth: 24);
        // The copied map still shares its arrays with data.Maps, so People is replaced by a new
        // array and not written into.
        map.People = [.. map.People, new PlacedPerson(keeper, beside.X, beside.Y)];
        var place = SetStage(player, map);
        // The negated distance mirrors the keeper: with the player at 500 and the keeper at 560 it
        // is -60, and the orb lies at 440, unless the edge of the map holds it back.
        var other = BesidePlayer(player, player.At.X - beside.X);
        var thing = new Thing(place.NextThingId(), Orb, 1, other.X, other.Y, Thing.Nobody);
        place.Things.Add(thing);
        // A single step through InTurn serves to wait until the player sees the map. The orb is
        // already in place.Things, under the id sent here.
        InTurn(player, 1000, () => player.Send(new Packet(ADD_MAP_ITEM).Short(thing.Id).Short(Orb).Short(thing.X).Short(thing.Y).Int(Thing.Nobody)));
    }

    private void ShowFruit(Player player)
    {
        const int pumpkin = 50, sprout = 1908, collapse = 101;
        var map = CopyOf(player);
        var at = RoomBeside(player, 70, halfWidth: 32);
        map.People = [.. map.People, new PlacedPerson(pumpkin, at.X, at.Y)];
        SetStage(player, map);
        // Three stages and the collapse, six seconds apart, so the last comes after 18 seconds.
        InTurn(player, 6000, () => Grow(0), () => Grow(1), () => Grow(2), () => player.Send(new Packet(EVENT_PROGRESS).Byte(collapse)));

        // Each stage sends the same three numbers, 1908 to 1910; only the stage, 0 to 2, tells
        // them apart.
        void Grow(int stage) => player.Send(new Packet(NPC_STATE).Short(pumpkin).Byte(3).Short(sprout).Short(sprout + 1).Short(sprout + 2).Byte(stage).Int(0));
    }
}
