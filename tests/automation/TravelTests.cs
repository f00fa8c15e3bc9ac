/*
 * Checks AutoMapTravel, MapLink and the exit keys of AutoPlayPanel by setting up a map and
 * comparing the requests that world.sent() returns. A test builds its TestWorld first, then sets
 * the map and its names with travelFrom, places exits with addExit and lets the traveller act once
 * with step. Reading world.sent() also empties it, so an assertion sees only what came after the
 * previous reading. The current map, the menu and the panels are static state shared with the game
 * code, so the order of these calls matters.
 */
using Vorlan.Tests.World;

namespace Vorlan.Tests.Automation;

/// <summary>Routes over the maps, the steps of a travel, and the short cuts to the exits.</summary>
public class TravelTests
{
    /// <summary>
    /// The task number opens or shuts ways: from 21 to 80, task 31 goes over 109 and 105, while
    /// task 30 takes the long way by 68. With task 30 map 109 can't be reached from 21, though it
    /// can from 19.
    /// </summary>
    [Theory]
    [InlineData(24, 26, 99, "24 26")]
    [InlineData(24, 84, 99, "24 84")]
    [InlineData(42, 102, 99, "42 0 1 2 3 27 102")]
    [InlineData(21, 80, 31, "21 0 1 2 24 26 16 17 18 20 19 109 105 80")]
    [InlineData(21, 80, 30, "21 0 1 2 24 26 16 17 18 20 19 68 69 70 71 72 64 65 63 66 67 73 74 75 76 77 81 82 83 79 80")]
    [InlineData(21, 109, 30, "")]
    [InlineData(19, 109, 30, "19 109")]
    [InlineData(0, 5000, 99, "")]
    [InlineData(5000, 0, 99, "")]
    public void Routes_follow_the_order_of_the_ways(int from, int to, int task, string route)
    {
        using var world = new TestWorld();
        MapTiles.mapId = from;
        world.me.currentTask!.taskId = (short)task;
        // A null route is turned into an empty text, which is what the cases with map 5000 expect,
        // whether it is the start or the target.
        Assert.Equal(route, string.Join(' ', new AutoMapTravel().findPath(to) ?? []));
    }

    [Fact]
    public void Travellers_jump_to_the_exit_that_names_the_next_map()
    {
        using var world = new TestWorld();
        AutoMapTravel travel = travelFrom(1);
        addExit(1392, "Map 2");
        // With a second exit on the map the traveller has to choose by name. In the requests
        // below, 0578 is x 1400, between the edges 1392 and 1416 of the right exit, and 0169 and
        // 0168 are y 361 and 360.
        addExit(0, "Map 0");
        travel.startTravel(2);
        step(world, travel);
        // Three reports of the place, the middle one a pixel lower, then the wish to go through.
        Assert.Equal(["-7 000578", "-7 0005780169", "-7 0005780168", "-23"], world.sent());

        // Changing the map id plays the arrival, and the next step ends the travel without another
        // request.
        MapTiles.mapId = 2;
        step(world, travel);
        Assert.False(travel.isTravelling);
        Assert.Empty(world.sent());
    }

    [Fact]
    public void An_exit_is_asked_for_again_only_when_no_map_comes()
    {
        using var world = new TestWorld();
        AutoMapTravel travel = travelFrom(1);
        travel.startTravel(2);
        int requests = 0;
        run(seconds: 10);
        Assert.Equal(0, requests);
        // The way opens, but nobody lets the traveller through. A ship would carry the character first.
        addExit(1392, "Map 2");
        world.me.isTeleporting = true;
        run(seconds: 10);
        Assert.Equal(0, requests);
        world.me.isTeleporting = false;
        run(seconds: 600);
        // Between 80 and 120 requests in 600 seconds means one every 5 to 7.5 seconds.
        Assert.InRange(requests, 80, 120);
        Assert.True(travel.isTravelling);

        // Only "-23" is counted, because reports of the place are sent along with it. The count
        // carries over from one run to the next.
        void run(int seconds) => world.run(seconds * 1000, () =>
        {
            travel.update();
            requests += world.sent().Count(request => request == "-23");
        });
    }

    [Fact]
    public void Without_a_way_the_traveller_goes_on_looking_for_one()
    {
        using var world = new TestWorld();
        // No way leads out of map 5000, so the ticker says that none can be found. The travel
        // stays on, and a known map with a fitting exit is enough to resume it.
        AutoMapTravel travel = travelFrom(5000);
        travel.startTravel(2);
        step(world, travel);
        Assert.Equal("Không thể tìm thấy đường đi", GameScreen.mainTicker.box.queue.lastElement().text);
        MapTiles.mapId = 1;
        addExit(1392, "Map 2");
        step(world, travel);
        Assert.Equal("-23", world.sent()[^1]);
    }

    [Fact]
    public void A_travel_ends_at_the_players_word()
    {
        using var world = new TestWorld();
        AutoMapTravel travel = travelFrom(1);
        addExit(1392, "Map 2");
        travel.startTravel(2);
        travel.show();
        // During a travel the first command of the menu ends it. The exit is in place, so a step
        // that sends nothing proves that the travel is over.
        GameView.menu.commands.firstElement().performAction();
        step(world, travel);
        Assert.Empty(world.sent());
        GameView.menu.shown = false;
        travel.show();
        Assert.Equal("Đi Đến\nBản Đồ", GameView.menu.commands.firstElement().caption);
    }

    [Fact]
    public void Travellers_take_what_people_offer_by_place_or_by_caption()
    {
        using var world = new TestWorld();
        AutoMapTravel travel = travelFrom(24);
        travel.takeLinkTo(25);
        Assert.Equal(["33 000A", "32 000000"], world.sent());

        // Here the option is found by caption: "go home" matches " Go\nhome " despite the
        // capitals, the line break and the outer spaces. It stands second in the menu, hence the
        // index 01 after the 000C for 12.
        var link = new MapLink(7, 12, MapLink.none) { maxAttempts = 2 };
        link.optionTexts.addElement("go home");
        link.travel();
        Assert.Equal(["33 000C"], world.sent());
        var menu = new ObjectList<Command>();
        menu.addElement(new Command("Talk more", 0));
        menu.addElement(new Command(" Go\nhome ", 0));
        GameView.menu.startAt(menu);
        link.travel();
        Assert.Empty(world.sent());
        // The call just before came too soon to choose; after more than a second the choice is
        // sent.
        world.host.skipTime(1001);
        link.travel();
        Assert.Equal(["32 000C01"], world.sent());
    }

    /// <summary>
    /// The route 0 1 2 is too short for a capsule, 0 1 2 3 is long enough. One piece of item 194
    /// will do, but item 193 is used only from 11 pieces on.
    /// </summary>
    [Theory]
    [InlineData(2, 194, 1, false)]
    [InlineData(3, 194, 1, true)]
    [InlineData(3, 193, 10, false)]
    [InlineData(3, 193, 11, true)]
    public void Far_travellers_use_a_capsule_when_they_can_spare_one(int target, int item, int quantity, bool isUsed)
    {
        using var world = new TestWorld();
        AutoMapTravel travel = travelFrom(0);
        addExit(1392, "Map 1");
        // The empty first slot checks that the search of the bag gets past null.
        world.me.bagItems = [null, new Item { template = template(item), quantity = quantity }];
        travel.startTravel(target);
        step(world, travel);
        Assert.Equal(isUsed, world.sent().Contains("-43 0001FF" + item.ToString("X4")));
    }

    [Fact]
    public void The_capsule_goes_as_far_along_the_route_as_it_can()
    {
        using var world = new TestWorld();
        AutoMapTravel travel = travelFrom(0);
        addExit(1392, "Map 1");
        world.me.bagItems = [new Item { template = template(194), quantity = 1 }];
        travel.startTravel(4);
        step(world, travel);
        // Map 4 isn't offered, so the farthest offered map on the route is Map 3. It has index 1
        // in the list, which gives "-91 01".
        GameView.panel.transportMapNames = ["To Map 1", "To Map 3", "To Map 2"];
        world.sent();
        step(world, travel);
        Assert.Equal(["-91 01"], world.sent());

        // A list that never comes doesn't hold the traveller for ever.
        travel = travelFrom(0);
        travel.startTravel(4);
        step(world, travel);
        step(world, travel);
        Assert.Equal(["-43 0001FF00C2"], world.sent());
        // With the two steps around it, this makes 6002 ms since the capsule was used. The
        // traveller then gives up the list and takes the exit.
        world.host.skipTime(4000);
        step(world, travel);
        Assert.Equal("-23", world.sent()[^1]);
    }

    /// <summary>
    /// Target 21 is the map where the traveller already stands: the leg is still picked up, but no
    /// exit is asked for afterwards.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(21)]
    public void The_chicken_leg_at_home_comes_before_the_way(int target)
    {
        using var world = new TestWorld();
        AutoMapTravel travel = travelFrom(21);
        addExit(1392, "Map 0");
        ItemTemplates.add(template(74));
        GameScreen.mapItems.addElement(new ItemMap(world.me.charId, 5, 74, 900, TestWorld.groundY, 0));
        travel.startTravel(target);
        step(world, travel);
        Assert.Equal(["-20 0005"], world.sent());
        // One tick later, with no time passed, the pick-up must not be repeated.
        GameView.gameTick++;
        travel.update();
        Assert.Empty(world.sent());

        GameScreen.mapItems.removeAllElements();
        step(world, travel);
        Assert.Equal(target == 0, world.sent().Contains("-23"));
    }

    /// <summary>
    /// Keys j, k and l stand for the left, middle and right exit, sorted by place and not by order
    /// of adding: with "1000 300", j goes to 300 + 45 = 345. The right one is entered 21 before its
    /// left edge, so 10 gives -11. Without exits fixed places are used.
    /// </summary>
    [Theory]
    [InlineData("0 700 1392", 'j', 45)]
    [InlineData("0 700 1392", 'k', 715)]
    [InlineData("0 700 1392", 'l', 1371)]
    [InlineData("1000 300", 'j', 345)]
    [InlineData("0 10", 'l', -11)]
    [InlineData("", 'j', 60)]
    [InlineData("", 'k', 720)]
    public void Keys_jump_to_the_exits(string exits, char key, int x)
    {
        using var world = new TestWorld();
        world.me.cx = 100;
        MapTiles.mapId = 1;
        foreach (string left in exits.Split(' ', StringSplitOptions.RemoveEmptyEntries)) addExit(int.Parse(left), "Exit");
        // A dead character must stay where it is, so the same key is tried before and after
        // standing up.
        world.me.actionStatus = Char.STATUS_DEAD;
        AutoPlayPanel.instance.handleKey(key);
        Assert.Equal(100, world.me.cx);
        world.me.actionStatus = Char.STATUS_STAND;
        AutoPlayPanel.instance.handleKey(key);
        Assert.Equal(x, world.me.cx);
        Assert.Equal("-23", world.sent()[^1]);
        // On the way to another map keys do nothing.
        Assert.Equal(exits != "", Char.isChangingMap);
    }

    /// <summary>
    /// Names cover maps 0 to 29 only, in the form that addExit must repeat for an exit to be
    /// recognised.
    /// </summary>
    private static AutoMapTravel travelFrom(int mapId)
    {
        MapTiles.mapNames = [.. Enumerable.Range(0, 30).Select(id => "Map " + id)];
        MapTiles.mapId = mapId;
        return new AutoMapTravel();
    }

    /// <summary>
    /// The new Waypoint isn't kept here, as its constructor is what puts it on the map.
    /// </summary>
    private static void addExit(int left, string name) =>
        new Waypoint(left, TestWorld.groundY - 48, left + 24, TestWorld.groundY, isEnter: false, isOffline: false, name);

    /// <summary>The next tick on which a traveller moves on.</summary>
    private static void step(TestWorld world, AutoMapTravel travel)
    {
        // Waits of a second are over after 1001 ms; the tick is set as well, so that each step
        // starts from the same count.
        world.host.skipTime(1001);
        GameView.gameTick = 50;
        travel.update();
    }

    private static ItemTemplate template(int id) => new(id, 0, 3, "Item " + id, "", 1, 0, 0, 0, false);
}
