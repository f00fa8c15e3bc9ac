/*
 * Builds the places where players, monsters, things and strollers meet, and moves players between
 * them. A place is one zone of one map, made by PlaceOf at the first visit and kept in places.
 * ChangeMap runs LeavePlace, then EnterMap, which sends the map but leaves SeesMap false; only
 * when the client reports through MapIsOpen are the player and the others shown to each other and
 * moves accepted. TickStroller drives the strollers, who walk, pause and speak on their own
 * timers.
 */
namespace Vorlan.Practice;

/// <summary>Maps, the ways between them, and who is where.</summary>
public sealed partial class World
{
    // Monsters are counted from 0; one that had the id of a player on its map would count as that player's.
    public const int FirstStrollerId = 501;
    private static readonly TimeSpan bunEvery = TimeSpan.FromHours(1);
    private const int Bun = 74;

    private static int HomeOf(Character c) => 21 + c.Race;

    private Place PlaceOf(MapTemplate map, int zone)
    {
        if (places.TryGetValue((map.Id, zone), out var place)) return place;
        place = new Place(map, zone);
        // The index in the map's list becomes the monster's id, so ids start from 0 again in each
        // place.
        place.Monsters.AddRange(map.Monsters.Select((m, i) => new Monster(i, m, data.Monsters[m.Template])));
        // Buns are left out here because LayOutBun lays them for one owner at a time, while these
        // things belong to nobody.
        place.Things.AddRange(map.Things.Where(thing => thing.Template != Bun).Select(thing => new Thing(place.NextThingId(), thing.Template, 1, thing.X, thing.Y, Thing.Nobody)));
        // The company lives in zone 0 only; in the other zones its members would appear twice
        // under the same id.
        if (zone == 0) BringCompany(place);
        return places[(map.Id, zone)] = place;
    }

    /// <summary>
    /// The index is taken before the filter, so an id follows the person's position in the whole
    /// list and not on the map: the third companion is 503 wherever they stand.
    /// </summary>
    private void BringCompany(Place place) =>
        place.Strollers.AddRange(data.Companions.Select((person, i) => new Stroller(FirstStrollerId + i, person)).Where(s => s.Person.Map == place.Map.Id));

    /// <summary>Moves a player to another map: the client drops what it was doing, then gets the map.</summary>
    private void ChangeMap(Player player, MapTemplate map, int zone, Point at, Arrival arrival = Arrival.OnFoot)
    {
        const int top = 10;
        // Ships leave and land from the sky, and the traveller with them.
        if (arrival != Arrival.OnFoot) player.Place!.Tell(new Packet(TELEPORT).Int(player.Id).Byte((int)arrival));
        if (arrival == Arrival.ByShip) at = at with { Y = top };
        // Kept on the player because it is read twice later: by DescribeMap for the traveller, and
        // by MapIsOpen for those who watch the arrival.
        player.Arrival = arrival;
        player.Send(new Packet(LEAVE_MAP));
        LeavePlace(player);
        // Must be worked out before EnterMap, which overwrites Character.Map. A change of zone on
        // the same map does not count for the quest goal.
        bool isOtherMap = player.Character.Map != map.Id;
        EnterMap(player, map, zone, at);
        if (isOtherMap) Reached(player, goal => goal.Is("change map"));
    }

    private void EnterMap(Player player, MapTemplate map, int zone, Point at)
    {
        var place = PlaceOf(map, zone);
        // Where nobody was, time stood still.
        foreach (var monster in place.Monsters) WakeUp(place, monster);
        place.Players.Add(player);
        player.Place = place;
        // Until MapIsOpen sets this again, Move ignores the player and newcomers are not shown
        // them.
        player.SeesMap = false;
        SetPosition(player, at);
        player.Character.Map = map.Id;
        if (map.Id == HomeOf(player.Character))
        {
            Rest(player);
            SendStats(player);
        }
        // Saved only after position, map and rest are set, so that the file holds the new place
        // and not the old one.
        Keep(player);
        // Has to come before DescribeMap, which lists the things of the place; a bun laid later
        // would be missing from the player's map.
        LayOutBun(player, place);
        player.Send(DescribeMap(player, place));
    }

    private static void SetPosition(Player player, Point at)
    {
        player.At = at;
        (player.Character.X, player.Character.Y) = (at.X, at.Y);
    }

    private void LeavePlace(Player player)
    {
        // Without a place there is nothing to leave, so a second call does no harm.
        if (player.Place is not { } place) return;
        // Pending endings run first, while the player still belongs to the place, and the list is
        // then replaced so that none runs twice.
        player.Endings.ForEach(end => end());
        player.Endings = [];
        foreach (var stroller in place.Strollers.Where(stroller => stroller.Opponent == player)) EndFight(place, stroller, stroller.Person.Says);
        // Walking out of a duel loses it.
        if (player.Opponent is { } opponent) EndDuel(winner: opponent, loser: player);
        if (player.FightMode != FightMode.PEACE) SetFightMode(place, player.Id, FightMode.PEACE);
        place.Players.Remove(player);
        player.Place = null;
        player.DrinksTea = false;
        player.PetHp = 0;
        // Monsters must forget the player, or they would keep a target that is no longer in their
        // place.
        foreach (var monster in place.Monsters.Where(monster => monster.Target == player)) monster.Target = null;
        // Told after the removal, so it goes to those who stay behind.
        place.Tell(new Packet(CHAR_LEAVES).Int(player.Id));
    }

    /// <summary>At home a steamed bun waits once an hour.</summary>
    private void LayOutBun(Player player, Place place)
    {
        // Two conditions hold the bun back: less than an hour since LastBun, or an earlier bun of
        // this player still lying here. The second keeps repeated visits from piling up buns.
        if (Date - player.Character.LastBun < bunEvery || place.Things.Exists(thing => thing.Owner == player.Id && thing.Template == Bun))
        {
            return;
        }
        foreach (var thing in place.Map.Things.Where(thing => thing.Template == Bun))
        {
            place.Things.Add(new Thing(place.NextThingId(), Bun, 1, thing.X, thing.Y, player.Id));
        }
    }

    private Packet DescribeMap(Player player, Place place)
    {
        const int aboveGround = 3;  // the client puts people that much lower, but not the bean tree
        const int inTheLawn = 4;
        const int walking = 5;
        var map = place.Map;
        // The client reads these fields by position, so their order and widths are part of the
        // protocol; a field added or dropped shifts all that follow.
        return new Packet(MAP_INFO)
            .Byte(map.ShownId).Byte(map.Planet).Byte(map.TileSet).Byte(map.Scenery).Byte(0).Text(map.Name.In(player.Language)).Byte(place.Zone)
            .Short(player.At.X).Short(player.At.Y)
            .List(map.Exits, (p, exit) => p.Short(exit.Left).Short(exit.Top).Short(exit.Right).Short(exit.Bottom)
                .Flag(exit.IsDoor).Flag(exit.IsHome).Text(data.MapName(exit.ToMap).In(player.Language)))
            .List(place.Monsters, (p, monster) => p.Byte(0).Byte(0).Byte(0).Byte(0).Byte(0)
                .Byte(monster.Template.Id).Byte(0).Long(monster.Hp).Byte(monster.Placed.Level).Long(monster.Template.Hp)
                .Short(monster.Placed.X).Short(monster.Placed.Y).Byte(monster.IsAlive ? walking : 0).Byte(0).Flag(monster.Template.Id == BigToad))
            .Byte(0)
            .List(map.People, (p, person) => p.Byte(1).Short(person.X).Short(person.Y + (person.Template == BeanTree.Person ? inTheLawn : -aboveGround)).Byte(person.Template).Short(data.People[person.Template].Portrait))
            .List(place.Things, WriteThing)
            .Short(map.Decorations.Length).Each(map.Decorations, (p, d) => p.Short(d.Template).Short(d.TileX).Short(d.TileY))
            .Short(map.Weather.Length).Each(map.Weather, (p, weather) => p.Text("beff").Text(weather.ToString()))
            .Byte(map.SceneryVariant).Byte((int)player.Arrival).Byte(0);
    }

    /// <summary>The map's screen is open: now the others can be shown.</summary>
    private void MapIsOpen(Player player, Request r)
    {
        if (player.Place is not { } place) return;
        // The client may report more than once. A repeat sends the others to this player again,
        // but does not announce the player to them a second time.
        bool isFirst = !player.SeesMap;
        player.SeesMap = true;
        // Sniff only speaks to somebody who already stands on a map: what came with the login was not heard.
        if (!player.HasStoodOnMap && StepOf(player).Guide.English.StartsWith('#')) SendQuest(player);
        player.HasStoodOnMap = true;
        if (isFirst) ShowWay(player);
        // Those whose own map is still loading are skipped; they get this player when their own
        // MapIsOpen runs, so each pair meets once both are ready.
        foreach (var other in place.Players.Where(other => other != player && other.SeesMap))
        {
            player.Send(DescribePlayer(other));
            if (isFirst) other.Send(DescribePlayer(player, player.Arrival));
        }
        foreach (var stroller in place.Strollers) player.Send(DescribeStroller(stroller));
        SendBack(player);
    }

    private Packet DescribePlayer(Player player, Arrival arrival = Arrival.OnFoot) => Describe(player.Id, FigureOf(player), arrival);

    private Packet DescribeStroller(Stroller stroller) => Describe(stroller.Id, FigureOf(stroller.Person, new Point(stroller.X, stroller.Y)), Arrival.OnFoot);

    /// <summary>
    /// Players and strollers share this one layout. A clan passed in takes the place of the one
    /// looked up by id.
    /// </summary>
    private Packet Describe(int id, Figure figure, Arrival arrival, int? clan = null) => new Packet(ADD_CHAR).Int(id).Int(clan ?? ClanIdOf(id)).Add(figure.Write)
        .Byte((int)arrival).Byte(0).Short(MountOf(id)).Byte(FlagOf(id)).Byte(0).Short(AuraOf(id)).Byte(-1).Short(-1);

    private Figure FigureOf(Player player)
    {
        var c = player.Character;
        // The last number is the index of the last power level reached, or -1 below the first.
        // With thresholds 0, 100 and 1000, a power of 150 gives 1.
        return new(c.Name, c.Race, HeadOf(c), LookOf(c, ItemTemplate.Jacket), LookOf(c, ItemTemplate.Trousers), BackOf(c), player.At,
            c.Hp, Strength(player).Hp, data.PowerLevels.FindLastIndex(level => c.Power >= level.Power));
    }

    private void Move(Player player, Request r)
    {
        const int runningStep = 600;
        bool flies = r.Byte(0, 1) == 1;
        int x = r.Short();
        // The client leaves Y out when it has not changed, so the last known height is used.
        int y = r.Left > 0 ? r.Short() : player.At.Y;
        // Until the new map is open, players move on the old one.
        if (!player.SeesMap) return;
        var map = player.Place!.Map;
        // Bounds are in pixels while Width and Height count tiles: one tile of slack is allowed at
        // the left, right and bottom, and 500 pixels above the map for flying.
        if (x < -MapTemplate.TileSize || x > (map.Width + 1) * MapTemplate.TileSize || y < -500 || y > (map.Height + 1) * MapTemplate.TileSize)
        {
            throw new UnfitRequestException($"{x}, {y} is outside the map");
        }
        if (Math.Abs(x - player.At.X) > runningStep) options.Log($"{player.Account} jumped from {player.At.X} to {x}");
        SetPosition(player, new Point(x, y));
        player.DrinksTea = false;
        if (flies) SpendFlyingKi(player);
        player.Place.Tell(new Packet(CHAR_MOVE).Int(player.Id).Short(x).Short(y), except: player);
        Reached(player, goal => goal.Is("past") && x > goal.Numbers[0]);
    }

    private static void SpendFlyingKi(Player player)
    {
        const int firstFlyingQuest = 3;
        var c = player.Character;
        // Flying costs nothing before quest 3.
        if (c.Quest < firstFlyingQuest) return;
        // Each flying move takes a hundredth of the base KI, so 500 costs 5, and KI stops at 0.
        c.Ki = Math.Max(c.Ki - c.BaseKi / 100, 0);
        // The message about KI alone would let a number rise each time.
        SendMoneyAndVitals(player);
    }

    private void TakeExit(Player player, Request r)
    {
        var map = player.Place!.Map;
        // The exit is found from the position the server holds; nothing is read from the request.
        var exit = map.Exits.FirstOrDefault(exit => exit.Contains(player.At))
            ?? throw new UnfitRequestException($"there is no exit at {player.At.X}, {player.At.Y}");
        if (MustStayHome(player))
        {
            // The first task ends at home.
            const int wayBack = 80;
            // Sets the player down 80 pixels from the exit on its inner side: left of it in the
            // right half of the map, otherwise right of it. An exit starting at 1000 in the right
            // half gives 920.
            int x = player.At.X > map.Width * MapTemplate.TileSize / 2 ? exit.Left - wayBack : exit.Right + wayBack;
            SetPosition(player, new Point(x, player.At.Y));
            // The server has moved the player by itself, so the client must be told or the two
            // would disagree on the position.
            player.Send(new Packet(OWN_POSITION).Short(x).Short(player.At.Y));
            player.Notice(data.Line("home first"));
            return;
        }
        // exit.Arrival is the point on the target map, not the way of arriving, which stays OnFoot
        // by default.
        ChangeMap(player, data.Maps[exit.ToMap], 0, exit.Arrival);
    }

    private void ListZones(Player player, Request r)
    {
        const int calm = 0, capacity = 15;
        int map = player.Place!.Map.Id;
        // The player's own zone is appended in case it lies outside the usual range; Distinct
        // drops it when it is already listed.
        player.Send(new Packet(ZONE_LIST).List(Enumerable.Range(0, Place.Zones).Append(player.Place!.Zone).Distinct().ToArray(), (p, zone) =>
        {
            // Only looks the place up, so listing a zone nobody has visited shows 0 and does not
            // create it. Strollers count as people.
            int people = places.TryGetValue((map, zone), out var place) ? place.Players.Count + place.Strollers.Count : 0;
            p.Byte(zone).Byte(calm).Byte(people).Byte(capacity).Byte(0);
        }));
    }

    private void ChangeZone(Player player, Request r)
    {
        int zone = r.Byte();
        // -1 leaves the choice to the server.
        if (zone < 0) zone = (player.Place!.Zone + 1) % Place.Zones;
        // A number that is too high is ignored without an answer.
        if (zone >= Place.Zones) return;
        ChangeMap(player, data.Maps[player.Place!.Map.Id], zone, player.At);
    }

    private void GoToPlayer(Player player, Request r) => GoTo(player, r.Int());

    /// <summary>False when nobody has that id.</summary>
    private bool GoTo(Player player, int id)
    {
        // Players are tried first, and only one who stands in a place matches; otherwise the id is
        // looked up among the companions, and the traveller lands 50 pixels to the left of where
        // that person belongs.
        if (players.Find(other => other.Id == id) is { Place: { } place } friend) ChangeMap(player, place.Map, place.Zone, friend.At);
        else if (CompanionOf(id) is { } companion) ChangeMap(player, data.Maps[companion.Map], 0, new Point(companion.X - 50, companion.Y));
        else return false;
        return true;
    }

    // -- The others

    private void TickStroller(Place place, Stroller stroller)
    {
        const int stepEvery = 2500, chatTime = 8000, near = 70, wordEvery = 25_000;
        // Runs before the steps, since a stroller with an opponent neither walks nor lingers.
        HitBack(place, stroller);
        if (stroller.Opponent == null && Now >= stroller.NextStep)
        {
            // Somebody has come up: there is time for a chat before the next steps.
            stroller.Lingers = stroller.Opponent != null || !stroller.Lingers && place.Players.Exists(player => Math.Abs(player.At.X - stroller.X) < near);
            // A chat lasts 8000; otherwise the next step comes after 2500 to 4999. As a stroller
            // who lingered does not linger twice in a row, it moves on even when somebody stays
            // near.
            stroller.NextStep = Now + (stroller.Lingers ? chatTime : stepEvery + random.Next(stepEvery));
            if (!stroller.Lingers) Stroll(place, stroller);
        }
        if (Now >= stroller.NextWord)
        {
            // NextWord is 0 until the first tick, which only sets the timer, so nobody speaks the
            // moment a place is made.
            bool isFirst = stroller.NextWord == 0;
            stroller.NextWord = Now + wordEvery / 2 + random.Next(wordEvery);
            if (!isFirst) Speak(place, stroller, stroller.Person.Says);
        }
    }

    /// <summary>
    /// The upper bound of Next is exclusive, so a step runs from -50 to 50.
    /// </summary>
    private void Stroll(Place place, Stroller stroller) => Walk(place, stroller, stroller.X + random.Next(-50, 51));

    /// <summary>Nobody of the company goes far from where they belong.</summary>
    private void Walk(Place place, Stroller stroller, int x)
    {
        const int farthest = 100;
        // The limit is measured from where the person belongs, not from the last step, so small
        // steps cannot add up: somebody from 300 stays within 200 to 400.
        stroller.X = Math.Clamp(x, stroller.Person.X - farthest, stroller.Person.X + farthest);
        // The search for ground starts two tiles above the person's own height, so that somewhat
        // higher ground nearby can be found as well.
        stroller.Y = place.Map.GroundBelow(stroller.X, stroller.Person.Y - 2 * MapTemplate.TileSize, data.Tiles);
        TellMove(place, stroller);
    }

    private static void TellMove(Place place, Stroller stroller) =>
        place.Tell(new Packet(CHAR_MOVE).Int(stroller.Id).Short(stroller.X).Short(stroller.Y));

    private static void WriteThing(Packet p, Thing thing) =>
        p.Short(thing.Id).Short(thing.Template).Short(thing.X).Short(thing.Y).Int(thing.Owner);
}
