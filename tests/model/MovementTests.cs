/*
 * Moves characters over small maps drawn as text and checks where they end, which status they have
 * and what is sent to the server. A test builds a SmallMap from strings in which one letter is a
 * tile of 24 pixels, so the top of row n lies at y = n * 24. It then places the map's own
 * character or adds another player, sets a speed, a target or a server position, and advances the
 * figure tick by tick before comparing. Keys, map id and map-change flags are static and shared,
 * so the tests touch them after creating the map.
 */
namespace Vorlan.Tests.Model;

public class MovementTests
{
    private const int tile = 24;
    /// <summary>
    /// A height in pixels, 216, not a row index. It is const, like tile, because attribute
    /// arguments must be compile-time constants.
    /// </summary>
    private const int floorRow = 9 * tile;

    /// <summary>
    /// Row 8 has a wall tile at each end, x 0 to 24 and 360 to 384; row 9 is the ground.
    /// </summary>
    private static readonly string[] room =
    [
        "................",
        "................",
        "................",
        "................",
        "................",
        "................",
        "................",
        "................",
        "#..............#",
        "################",
    ];

    /// <summary>
    /// A body stops 11 pixels before the wall: 360 - 11 = 349 on the right, 24 + 11 = 35 on the
    /// left. The longer way, 209 pixels, takes 42 of the 60 ticks; the rest show that the figure
    /// stays put.
    /// </summary>
    [Theory]
    [InlineData(1, 15 * tile - 11)]
    [InlineData(-1, tile + 11)]
    public void Runner_stops_at_a_wall(int dir, int expectedX)
    {
        using SmallMap map = new(room);
        SmallMap.place(map.me, 140, floorRow);
        map.me.dir = dir;
        for (int i = 0; i < 60; i++)
        {
            // A run loses one pixel of speed per tick and would end by itself, so speed and status
            // are renewed each time.
            map.me.vx = dir * 5;
            map.me.actionStatus = Char.STATUS_RUN;
            SmallMap.tick(map.me);
        }
        Assert.Equal((expectedX, floorRow), (map.me.cx, map.me.cy));
    }

    /// <summary>
    /// Speed 4 is used up in steps of 4, 3, 2 and 1, so the run ends at 70. The message carries
    /// that x in hex: 46 is 70.
    /// </summary>
    [Fact]
    public void Runner_slows_down_stands_and_reports_once()
    {
        using SmallMap map = new(room);
        SmallMap.place(map.me, 60, floorRow, Char.STATUS_RUN);
        map.me.vx = 4;
        SmallMap.tick(map.me, 10);
        Assert.Equal(Char.STATUS_STAND, map.me.actionStatus);
        Assert.Equal(60 + 4 + 3 + 2 + 1, map.me.cx);
        Assert.Equal(["-7 000046"], SmallMap.sent());
    }

    /// <summary>
    /// The halves are rounded towards minus infinity, as an arithmetic shift does. Integer division
    /// would turn -5 into -2 instead of -3.
    /// </summary>
    [Theory]
    [InlineData(5, 2)]
    [InlineData(-5, -3)]
    public void Water_halves_the_steps_downwards(int vx, int step)
    {
        using SmallMap map = new("~~~~~~~~", "########");
        SmallMap.place(map.me, 96, tile, Char.STATUS_RUN);
        map.me.vx = vx;
        SmallMap.tick(map.me);
        Assert.Equal(96 + step, map.me.cx);
    }

    /// <summary>
    /// The ledge ends at x 72, so the first step, from 70 to 75, leaves it. The report names the
    /// new x, 4B in hex, and the sideways speed drops from 5 to 3.
    /// </summary>
    [Fact]
    public void Runner_falls_off_a_ledge_and_lands()
    {
        using SmallMap map = new("........", "........", "===.....", "........", "........", "........", "========");
        SmallMap.place(map.me, 70, 2 * tile, Char.STATUS_RUN);
        map.me.vx = 5;
        SmallMap.tick(map.me);
        Assert.Equal((Char.STATUS_FALL, 7, 3), (map.me.actionStatus, map.me.frame, map.me.vx));
        Assert.Equal(["-7 01004B"], SmallMap.sent());
        SmallMap.tick(map.me, 20);
        Assert.Equal((Char.STATUS_STAND, 6 * tile), (map.me.actionStatus, map.me.cy));
        Assert.Single(SmallMap.sent());
    }

    /// <summary>
    /// The map has no ground, so nothing ends the fall before the cap of 8 pixels per tick shows.
    /// </summary>
    [Fact]
    public void Fall_gets_faster_up_to_eight_pixels()
    {
        using SmallMap map = new(Enumerable.Repeat("....", 20).ToArray());
        SmallMap.place(map.me, 48, 10, Char.STATUS_FALL);
        var steps = new List<int>();
        for (int i = 0; i < 10; i++)
        {
            int y = map.me.cy;
            SmallMap.tick(map.me);
            steps.Add(map.me.cy - y);
        }
        Assert.Equal([1, 2, 3, 4, 5, 6, 7, 8, 8, 8], steps);
    }

    /// <summary>
    /// The ground at y 72 is above flyStartY = 120 and does not hold the figure; the one at y 144
    /// does. Landing resets flyStartY to 0, so the next fall is not affected by it.
    /// </summary>
    [Fact]
    public void After_a_flight_ground_above_its_start_is_passed_through()
    {
        using SmallMap map = new("....", "....", "....", "====", "....", "....", "====");
        SmallMap.place(map.me, 48, 10, Char.STATUS_FALL);
        map.me.flyStartY = 5 * tile;
        SmallMap.tick(map.me, 40);
        Assert.Equal((Char.STATUS_STAND, 6 * tile, 0), (map.me.actionStatus, map.me.cy, map.me.flyStartY));
    }

    [Fact]
    public void Jump_under_a_ceiling_turns_into_a_fall()
    {
        using SmallMap map = new("......", "......", "^^^^^^", "......", "......", "======");
        SmallMap.place(map.me, 72, 5 * tile, Char.STATUS_JUMP);
        map.me.vy = -10;
        // The keys are held beforehand because the end of the jump has to release them. The loop
        // below has no tick limit and relies on that end.
        GameView.keyHold[GameKey.up] = GameView.keyHold[GameKey.right] = true;
        while (map.me.actionStatus == Char.STATUS_JUMP) SmallMap.tick(map.me);
        Assert.Equal((false, false), (GameView.keyHold[GameKey.up], GameView.keyHold[GameKey.right]));
        // The ceiling ends at 72 and stops the feet 8 pixels below it; they go to the row after that.
        Assert.Equal((Char.STATUS_FALL, 1, 4 * tile), (map.me.actionStatus, map.me.vy, map.me.cy));
    }

    /// <summary>
    /// The limits themselves still count as near: 96 pixels across and 24 in height send nothing,
    /// 97 or 25 send a report. dx and dy shift the last report, not the figure.
    /// </summary>
    [Theory]
    [InlineData(96, 24, 0)]
    [InlineData(97, 0, 1)]
    [InlineData(0, 25, 1)]
    public void Flight_begins_with_a_report_only_far_from_the_last_one(int dx, int dy, int reports)
    {
        using SmallMap map = new(room);
        SmallMap.place(map.me, 200, 2 * tile + 12);
        map.me.lastSentX += dx;
        map.me.lastSentY += dy;
        map.me.startFly();
        Assert.Equal((Char.STATUS_FLY, 4, 2 * tile + 12), (map.me.actionStatus, map.me.vx, map.me.cy));
        Assert.Equal(reports, SmallMap.sent().Length);
    }

    /// <summary>
    /// Once the speed of 2 is used up the status is already FALL, but hoverTicks holds the figure
    /// for 40 ticks, in which it ends 8 pixels higher. The fall then starts from rest with steps of
    /// 1, 2 and 3.
    /// </summary>
    [Fact]
    public void Flight_ends_in_a_hover_high_above_the_ground()
    {
        using SmallMap map = new(Enumerable.Repeat("........", 20).ToArray());
        SmallMap.place(map.me, 48, 100, Char.STATUS_FLY);
        map.me.vx = 2;
        SmallMap.tick(map.me, 2);
        Assert.Equal((Char.STATUS_FALL, 40, 100), (map.me.actionStatus, map.me.hoverTicks, map.me.cy));
        SmallMap.tick(map.me, 40);
        Assert.Equal((0, 92), (map.me.hoverTicks, map.me.cy));
        SmallMap.tick(map.me, 3);
        Assert.Equal(92 + 1 + 2 + 3, map.me.cy);
    }

    /// <summary>
    /// The body does not go straight to the given place: it first rises 42 pixels in 7 ticks, and
    /// takes the coordinates of startDie by the time it is DEAD.
    /// </summary>
    [Fact]
    public void The_dying_rise_then_reach_the_place_of_death()
    {
        using SmallMap map = new(room);
        Char player = SmallMap.addPlayer(7, 100, 150);
        player.startDie(180, floorRow);
        SmallMap.tick(player, 7);
        Assert.Equal(150 - 42, player.cy);
        SmallMap.tick(player, 60);
        Assert.Equal((Char.STATUS_DEAD, 180, floorRow), (player.actionStatus, player.cx, player.cy));
    }

    /// <summary>
    /// Up to 100 pixels across and 300 in height a position is queued; one pixel more, or a kind of
    /// 1, makes the figure jump there. In queued rows kind is not passed on but is the status
    /// expected in the point: RUN on the level, JUMP upwards, FALL downwards, STAND on the spot.
    /// </summary>
    [Theory]
    [InlineData(101, 0, 0, false)]
    [InlineData(0, 301, 0, false)]
    [InlineData(5, 0, 1, false)]
    [InlineData(100, 0, Char.STATUS_RUN, true)]
    [InlineData(-100, -300, Char.STATUS_JUMP, true)]
    [InlineData(0, 300, Char.STATUS_FALL, true)]
    [InlineData(0, 0, Char.STATUS_STAND, true)]
    public void Near_positions_are_queued_and_far_ones_jumped_to(int dx, int dy, int kind, bool isQueued)
    {
        using SmallMap map = new(room);
        Char player = SmallMap.addPlayer(7, 200, 100, Char.STATUS_RUN);
        player.moveToFromServer(200 + dx, 100 + dy, isQueued ? 0 : kind);
        Assert.Equal(Char.STATUS_LANDED, player.actionStatus);
        if (isQueued)
        {
            MovePoint point = Assert.Single(player.moveQueue.items);
            Assert.Equal((200 + dx, 100 + dy, kind, Math.Sign(dx)), (point.x, point.y, point.kind, point.dir));
            // Queueing does not move the figure; the status it had before LANDED is kept in
            // lastServerStatus.
            Assert.Equal((200, Char.STATUS_RUN), (player.cx, player.lastServerStatus));
            return;
        }
        Assert.Empty(player.moveQueue.items);
        Assert.Equal((200 + dx, 100 + dy, 25), (player.cx, player.cy, player.frame));
        Assert.Equal((200, 100, 10), (player.trailX, player.trailY, player.trailTicks));
    }

    /// <summary>
    /// Successive points are near enough to be queued, so the figure really travels: up to the
    /// platform at y 48 and down again to the ground at 120.
    /// </summary>
    [Fact]
    public void Other_players_reach_their_positions_in_order()
    {
        using SmallMap map = new("..........", "..........", "......====", "..........", "..........", "==========");
        Char player = SmallMap.addPlayer(7, 40, 5 * tile);
        int[][] points = [[100, 5 * tile], [160, 2 * tile], [120, 5 * tile], [60, 5 * tile]];
        foreach (int[] point in points)
        {
            player.moveToFromServer(point[0], point[1], 0);
            SmallMap.tick(player, 50);
            Assert.InRange(Math.Abs(player.cx - point[0]), 0, 16);
            Assert.InRange(Math.Abs(player.cy - point[1]), 0, 24);
        }
    }

    [Fact]
    public void A_flyer_skips_to_the_newest_positions()
    {
        using SmallMap map = new(Enumerable.Repeat("..........", 20).ToArray());
        Char player = SmallMap.addPlayer(7, 40, 100, Char.STATUS_FLY);
        // cx stays 40 until the first tick, so the third x is cut from 190 to 140. Uncut, it would
        // be more than 100 pixels away and jumped to instead of queued.
        foreach (int x in new[] { 90, 140, 190 }) player.moveToFromServer(Math.Min(x, player.cx + 100), 100, 0);
        player.lastServerStatus = Char.STATUS_FLY;
        SmallMap.tick(player);
        Assert.Equal((Char.STATUS_FLY, 2), (player.actionStatus, player.moveQueue.size()));
    }

    /// <summary>From (100, floor) on a floor with a wall at the right, as the room has.</summary>
    [Theory]
    [InlineData(160, floorRow, Char.STATUS_RUN, 4)] // walks
    [InlineData(40, floorRow, Char.STATUS_RUN, -4)]
    [InlineData(105, floorRow - 60, Char.STATUS_FLY, 0)] // takes off at once
    [InlineData(105, floorRow + 24, Char.STATUS_STAND, 0)] // solid ground lies between
    public void Tap_starts_the_way_that_leads_to_the_point(int x, int y, int status, int vx)
    {
        using SmallMap map = new(room);
        // A point on the same floor starts a run, one 60 pixels up a flight. One inside the floor
        // starts nothing, and the waiting command is performed at once.
        SmallMap.place(map.me, 100, floorRow);
        map.me.moveTarget = new MovePoint(x, y);
        bool isPerformed = false;
        map.me.taskCommand = new Command("", new Recorder(() => isPerformed = true), 1, null);
        map.me.speed = 4;
        SmallMap.tick(map.me);
        bool isRunning = status == Char.STATUS_RUN;
        // The run's own step takes one pixel off again.
        Assert.Equal(isRunning ? vx - Math.Sign(vx) : vx, map.me.vx);
        Assert.Equal(status == Char.STATUS_STAND, isPerformed);
        if (status != Char.STATUS_FLY) Assert.Equal(status, map.me.actionStatus);
        else Assert.Equal((105, floorRow - 5), (map.me.cx, map.me.cy));
    }

    /// <summary>Over a wall only towards higher points; on a lower platform the character stops above the point.</summary>
    [Theory]
    [InlineData(220, 3 * tile, 220, 3 * tile)] // on the block behind the wall
    [InlineData(170, 7 * tile, 170, 5 * tile)] // below the own platform
    [InlineData(98, 7 * tile, 98, 5 * tile)] // below its left end
    public void Tap_ends_at_or_above_the_point(int x, int y, int endX, int endY)
    {
        using SmallMap map = new(
            "............", "............", "............", "........####", "........####", "....====####", "............", "============");
        // The platform is at y 120, the block beside it rises to 72 and the lowest ground is at
        // 168. The last two points lie under the platform, so the figure stays on it, above them.
        SmallMap.place(map.me, 150, 5 * tile);
        map.me.moveTarget = new MovePoint(x, y);
        SmallMap.tick(map.me, 200);
        Assert.Null(map.me.moveTarget);
        Assert.InRange(map.me.cx, endX - 16, endX + 16);
        Assert.Equal((Char.STATUS_STAND, endY), (map.me.actionStatus, map.me.cy));
        Assert.Equal((map.me.cx, map.me.cy), (map.me.lastSentX, map.me.lastSentY));
    }

    /// <summary>
    /// The tap is 2 pixels beyond the step's edge at x 120, closer than the 11 pixels a body keeps
    /// from a wall. So the height is checked, but not the x.
    /// </summary>
    [Fact]
    public void Tap_at_the_foot_of_a_step_is_reached_from_above()
    {
        using SmallMap map = new("..........", "..........", "..........", "..........", "#####.....", "##########");
        SmallMap.place(map.me, 40, 4 * tile);
        map.me.moveTarget = new MovePoint(5 * tile + 2, 5 * tile);
        SmallMap.tick(map.me, 200);
        Assert.Null(map.me.moveTarget);
        Assert.Equal((Char.STATUS_STAND, 5 * tile), (map.me.actionStatus, map.me.cy));
    }

    /// <summary>
    /// Such points cannot be taken exactly, so no end position is demanded. What counts is that the
    /// target is dropped, the figure stands and the last report names the place where it stands.
    /// </summary>
    [Theory]
    [InlineData(114, 123)] // into the soil of the edge
    [InlineData(120, 96)] // at the foot, where nobody fits
    public void Tap_beside_the_edge_of_a_step_ends_and_is_reported(int x, int y)
    {
        using SmallMap map = new("..........", "..........", "..........", "====#.....", ".....=====");
        SmallMap.place(map.me, 40, 3 * tile);
        map.me.moveTarget = new MovePoint(x, y);
        SmallMap.tick(map.me, 200);
        Assert.Null(map.me.moveTarget);
        Assert.Equal((Char.STATUS_STAND, map.me.cx, map.me.cy), (map.me.actionStatus, map.me.lastSentX, map.me.lastSentY));
    }

    /// <summary>
    /// The start is 11 pixels from the step's face at x 120, as near as a wall lets a body come,
    /// and one pixel below its top. The goal must be met exactly.
    /// </summary>
    [Fact]
    public void Another_player_stands_at_the_very_edge_of_a_step()
    {
        using SmallMap map = new("..........", "..........", "..........", "#####.....", "##########");
        Char player = SmallMap.addPlayer(7, 131, 4 * tile - 23, Char.STATUS_LANDED);
        player.moveToFromServer(111, 3 * tile, 0);
        SmallMap.tick(player, 60);
        Assert.Equal((111, 3 * tile), (player.cx, player.cy));
    }

    /// <summary>
    /// The platform ends at x 96, so the goal hangs in the air 4 pixels past it. The figure must
    /// reach that x and still drop to the ground at y 120.
    /// </summary>
    [Fact]
    public void Another_player_who_walks_off_an_edge_falls_at_once()
    {
        using SmallMap map = new("..........", "====......", "..........", "..........", "..........", "==========");
        Char player = SmallMap.addPlayer(7, 20, tile);
        player.speed = 6;
        player.moveToFromServer(100, tile, 0);
        SmallMap.tick(player, 40);
        Assert.Equal((100, 5 * tile), (player.cx, player.cy));
    }

    [Fact]
    public void A_giant_in_the_air_beside_a_wall_comes_down()
    {
        using SmallMap map = new("......##..", "......##..", "......##..", "......##..", "==========");
        Char giant = SmallMap.addPlayer(7, 110, 2 * tile, Char.STATUS_FLY);
        giant.transformKind = 1;
        SmallMap.tick(giant, 100);
        Assert.Equal(4 * tile, giant.cy);
    }

    /// <summary>
    /// The step is a single tile, x 120 to 144, one tile above the floor; standing anywhere on it
    /// counts as arrival.
    /// </summary>
    [Fact]
    public void Tap_on_a_step_is_reached_by_air()
    {
        using SmallMap map = new("..........", "..........", "..........", "..........", ".....#....", "==========");
        SmallMap.place(map.me, 40, 5 * tile);
        map.me.moveTarget = new MovePoint(132, 4 * tile);
        SmallMap.tick(map.me, 200);
        Assert.Null(map.me.moveTarget);
        Assert.InRange(map.me.cx, 120, 144);
        Assert.Equal((Char.STATUS_STAND, 4 * tile), (map.me.actionStatus, map.me.cy));
    }

    /// <summary>
    /// dx and dy tell how far the figure is from its last report; a negative dy means higher. Going
    /// 30 pixels up is reported even with 40 across, but going down or having status FALL is not.
    /// </summary>
    [Theory]
    [InlineData(70, 0, Char.STATUS_STAND, 1)]
    [InlineData(69, 0, Char.STATUS_STAND, 0)]
    [InlineData(40, -30, Char.STATUS_STAND, 1)] // higher than the last report
    [InlineData(40, 30, Char.STATUS_STAND, 0)] // lower
    [InlineData(70, 0, Char.STATUS_FALL, 0)]
    public void Drift_is_reported_unless_it_leads_down(int dx, int dy, int status, int reports)
    {
        using SmallMap map = new(Enumerable.Repeat("..........", 20).ToArray());
        SmallMap.place(map.me, 100, 200, status);
        map.me.lastSentX -= dx;
        map.me.lastSentY -= dy;
        // The map has no ground, so the hover has to hold the standing figure up during the tick.
        map.me.hoverTicks = 5;
        SmallMap.tick(map.me);
        Assert.Equal(reports, SmallMap.sent().Length);
    }

    /// <summary>
    /// A last report one pixel above the floor makes the whole walk lie lower than it, and drift
    /// downwards is not reported. Walking 100 pixels must still get a report out.
    /// </summary>
    [Fact]
    public void A_walk_is_reported_after_a_last_word_from_the_air_too()
    {
        using SmallMap map = new("....................", "....................", "====================");
        SmallMap.place(map.me, 60, 2 * tile, Char.STATUS_RUN);
        map.me.lastSentY--;
        SmallMap.tick(map.me);
        for (int i = 0; i < 20; i++)
        {
            (map.me.actionStatus, map.me.vx) = (Char.STATUS_RUN, 5);
            SmallMap.tick(map.me);
        }
        Assert.Equal(2 * tile, map.me.lastSentY);
    }

    /// <summary>
    /// The own character is kept 10 pixels inside a limit. That limit is normally one tile in, 24 +
    /// 10 = 34, but an exit at the figure's height opens the way to the border, which leaves 10. An
    /// exit at y 200 is far below the figure at 24 and has no effect.
    /// </summary>
    [Theory]
    [InlineData(null, 34)] // the view ends a tile before the map
    [InlineData(0, 10)]
    [InlineData(200, 34)] // flies above the exit
    public void Map_edge_stops_the_own_character(int? exitTop, int end)
    {
        using SmallMap map = new("....", "====");
        // The object is not kept here: creating a Waypoint is enough to make it count in the map.
        if (exitTop is { } top) _ = new Waypoint(0, (short)top, 5, (short)(top + 24), false, false, "exit");
        SmallMap.place(map.me, 3, tile);
        SmallMap.tick(map.me);
        Assert.Equal(end, map.me.cx);
    }

    /// <summary>
    /// The goal at x 4 lies beyond the limit of 34 for the own character. If that limit applied
    /// here, neither movement could reach its goal and finish.
    /// </summary>
    [Fact]
    public void A_dying_fall_and_a_glide_may_end_beyond_the_edge()
    {
        using SmallMap map = new("....", "....", "====");
        SmallMap.place(map.me, 60, 2 * tile);
        map.me.setPositionFromServer(4, tile);
        SmallMap.tick(map.me, 60);
        Assert.NotEqual(Char.STATUS_16, map.me.actionStatus);
        map.me.startDie(4, 2 * tile);
        SmallMap.tick(map.me, 60);
        Assert.Equal(Char.STATUS_DEAD, map.me.actionStatus);
    }

    /// <summary>
    /// Map 200 uses the exit's own heights, 40 to 60. Map 47 accepts y up to 40 + 60 = 100, hence
    /// 70 but not 101. Map 45 accepts 70 too, unless pkMode is 3.
    /// </summary>
    [Theory]
    [InlineData(200, 50, true)]
    [InlineData(200, 70, false)]
    [InlineData(47, 70, true)] // up to the sum of both heights
    [InlineData(47, 101, false)]
    [InlineData(45, 70, true)]
    [InlineData(45, 70, false, 3)] // fighters don't leave there
    public void Exits_are_entered_by_their_map_s_rule(int mapId, int y, bool isInside, sbyte pkMode = 0)
    {
        using SmallMap map = new(room);
        // The exit is created under the same map id in each case, so the row's id bears on the
        // question alone.
        MapTiles.mapId = 200;
        _ = new Waypoint(50, 40, 150, 60, false, false, "exit");
        MapTiles.mapId = mapId;
        SmallMap.place(map.me, 100, y);
        map.me.pkMode = pkMode;
        Assert.Equal(isInside, map.me.isInWaypoint());
    }

    /// <summary>
    /// Five ticks in the exit must give just two messages: the position, due because the last
    /// report is set 100 pixels away, and then one request, whose command differs on map 39.
    /// </summary>
    [Theory]
    [InlineData(200, -23)]
    [InlineData(39, -33)]
    public void An_exit_asks_for_the_next_map_once(int mapId, int command)
    {
        using SmallMap map = new(room);
        _ = new Waypoint(50, 0, 150, 300, false, false, "exit");
        MapTiles.mapId = mapId;
        SmallMap.place(map.me, 100, floorRow);
        map.me.lastSentX = 0;
        SmallMap.tick(map.me, 5);
        Assert.Equal([-7, command], SmallMap.sent().Select(sent => int.Parse(sent.Split(' ')[0])));
        Assert.True(Char.isChangingMap && Char.isInputLocked);
    }

    /// <summary>
    /// Although the goal is lower, the way begins with a rise of 42 pixels in 7 ticks, as in dying.
    /// isChangingMap is set first because it has to be cleared by the end.
    /// </summary>
    [Fact]
    public void Server_position_at_another_height_is_glided_to()
    {
        using SmallMap map = new(room);
        SmallMap.place(map.me, 100, 100);
        Char.isChangingMap = true;
        map.me.setPositionFromServer(200, floorRow);
        SmallMap.tick(map.me, 7);
        Assert.Equal(100 - 42, map.me.cy);
        SmallMap.tick(map.me, 60);
        Assert.Equal((Char.STATUS_STAND, 200, floorRow, false), (map.me.actionStatus, map.me.cx, map.me.cy, Char.isChangingMap));
    }

    /// <summary>
    /// A height difference of 5 pixels is too small for a glide, so a single tick puts the figure
    /// in place.
    /// </summary>
    [Fact]
    public void A_slight_correction_by_the_server_makes_no_leap()
    {
        using SmallMap map = new(room);
        SmallMap.place(map.me, 100, floorRow + 5);
        map.me.setPositionFromServer(102, floorRow);
        SmallMap.tick(map.me);
        Assert.Equal((Char.STATUS_STAND, 102, floorRow), (map.me.actionStatus, map.me.cx, map.me.cy));
    }

    /// <summary>
    /// The ground under the new place decides between STAND and FALL, and the first step down does
    /// not come in this tick. lastSentX follows, so the move is not taken for drift.
    /// </summary>
    [Theory]
    [InlineData(floorRow, Char.STATUS_STAND)]
    [InlineData(100, Char.STATUS_FALL)]
    public void Pending_position_is_taken_with_the_next_tick(int y, int status)
    {
        using SmallMap map = new(room);
        SmallMap.place(map.me, 300, floorRow);
        map.me.setPendingPosition(100, y, 1);
        SmallMap.tick(map.me);
        Assert.Equal((100, y, status, 100), (map.me.cx, map.me.cy, map.me.actionStatus, map.me.lastSentX));
        Assert.False(map.me.hasPendingPosition);
    }

    /// <summary>
    /// The two x lie in neighbouring tiles, and tile + 1 looks one pixel into the ground. A pressed
    /// tile must be released once the feet are on another.
    /// </summary>
    [Fact]
    public void Soft_ground_gives_way_under_the_feet()
    {
        using SmallMap map = new("....", "oooo");
        GameView.lowGraphic = false;
        SmallMap.place(map.me, 36, tile);
        SmallMap.tick(map.me);
        Assert.True(MapTiles.isTileType(36, tile + 1, TileFlag.PRESSED));
        SmallMap.place(map.me, 60, tile);
        SmallMap.tick(map.me);
        Assert.False(MapTiles.isTileType(36, tile + 1, TileFlag.PRESSED));
        Assert.True(MapTiles.isTileType(60, tile + 1, TileFlag.PRESSED));
    }

    /// <summary>
    /// The search covers 30 * 24 = 720 pixels from y 10. Row 40 begins at 960, out of reach, so
    /// groundY becomes the end of the search, 730. The parameter floorRow is a row index and hides
    /// the constant, which is in pixels.
    /// </summary>
    [Theory]
    [InlineData(3, 3 * tile)]
    [InlineData(40, 10 + 720)]
    public void Ground_is_looked_for_thirty_tiles_down(int floorRow, int groundY)
    {
        using SmallMap map = new(Enumerable.Range(0, 45).Select(row => row == floorRow ? "====" : "....").ToArray());
        SmallMap.place(map.me, 48, 10);
        map.me.updateGroundPoint();
        Assert.Equal(groundY, map.me.groundY);
    }

    /// <summary>
    /// Passes a performed command on to a delegate, so that a test can notice it; both arguments
    /// are ignored.
    /// </summary>
    private sealed class Recorder(Action act) : ActionListener
    {
        public void perform(int action, object? param) => act();
    }
}
