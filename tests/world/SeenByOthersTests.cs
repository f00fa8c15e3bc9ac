/*
 * Checks how a character moves that is known only from position reports. In Watch the own
 * character is steered, its reports are handed to a second one with a delay, and the caller looks
 * at each step of that one. The other tests call moveToFromServer with points of their own. The
 * figure seen must not jump twice, turn back, overshoot or fall too early.
 */
namespace Vorlan.Tests.World;

/// <summary>The own position reports lead a second character, as on the screens of others.</summary>
public class SeenByOthersTests
{
    [Theory]
    [InlineData(3, 1)]
    [InlineData(9, 40)]
    public void A_jump_on_the_spot_is_one_jump(int delay, int burst)
    {
        using var world = new TestWorld();
        int jumps = 0;
        bool wasRising = false;
        // A jump is counted when rising begins, not for each tick of it. A late report that lifted
        // the figure again would make it two.
        Char seen = Watch(world, 100, delay, burst, tick => GameView.keyHold[GameKey.up] = tick < 5, (_, dy) =>
        {
            if (dy < 0 && !wasRising) jumps++;
            wasRising = dy < 0;
        });
        Assert.Equal(1, jumps);
        Assert.Equal((world.me.cx, world.me.cy), (seen.cx, seen.cy));
    }

    [Theory]
    [InlineData(3, 1)]
    [InlineData(9, 10)]
    public void A_flight_ends_where_the_player_stands_and_looks(int delay, int burst)
    {
        using var world = new TestWorld();
        Char seen = Watch(world, 200, delay, burst, tick =>
        {
            GameView.keyHold[GameKey.up] = tick < 25;
            // Up ends before left begins, and left before the 200 ticks are over, so there is time
            // to land and for the last reports to arrive. The figure seen may never move to the
            // right.
            GameView.keyHold[GameKey.left] = tick is > 25 and < 60;
        }, (dx, _) => Assert.InRange(dx, int.MinValue, 0));
        Assert.Equal((world.me.cx, world.me.cy, world.me.dir), (seen.cx, seen.cy, seen.dir));
    }

    [Fact]
    public void A_giant_stays_at_the_point_that_he_flies_to()
    {
        using var world = new TestWorld();
        Char giant = world.addPlayer(7, 500);
        (giant.transformKind, giant.cy) = (1, 250);
        giant.moveToFromServer(586, 150, 0);
        for (int tick = 0; tick < 100; tick++)
        {
            world.tick();
            // Neither a step back nor one beyond the target is allowed, in all 100 ticks.
            Assert.InRange(giant.cx, 500, 586);
        }
    }

    [Fact]
    public void A_flight_with_turns_stays_in_the_air_until_nothing_more_is_told()
    {
        using var world = new TestWorld();
        Char flyer = world.addPlayer(7, 500);
        // The points are 39 ticks apart and partly turn back. In these pauses the flyer must wait
        // in the air, as the next report may still come. Only the 100 ticks of silence at the end
        // let him fall to the ground.
        foreach (var (x, y) in new[] { (500, 281), (500, 202), (597, 202), (500, 205), (601, 208) })
        {
            flyer.moveToFromServer(x, y, 0);
            for (int tick = 0; tick < 39; tick++)
            {
                world.tick();
                Assert.NotEqual(Char.STATUS_FALL, flyer.actionStatus);
            }
        }
        world.tick(100);
        Assert.Equal((601, TestWorld.groundY), (flyer.cx, flyer.cy));
    }

    /// <summary>Shows the reports some ticks later, and on a wireless line several at once.</summary>
    private static Char Watch(TestWorld world, int ticks, int delay, int burst, Action<int> steer, Action<int, int> look)
    {
        Char me = world.me;
        Char seen = world.addPlayer(7, me.cx);
        var reports = new Queue<(int tick, int x, int y)>();
        (int x, int y) told = (me.lastSentX, me.lastSentY);
        for (int tick = 0; tick < ticks; tick++)
        {
            steer(tick);
            // Reports go out in order when they are due, but only in ticks that burst divides.
            // With delay 9 and burst 40, a report of tick 5 is due at 14 and arrives at 40,
            // together with all others due by then.
            while (tick % burst == 0 && reports.TryPeek(out var report) && report.tick <= tick)
            {
                reports.Dequeue();
                seen.moveToFromServer(report.x, report.y, 0);
            }
            (int x, int y) old = (seen.cx, seen.cy);
            world.tick();
            look(seen.cx - old.x, seen.cy - old.y);
            // Only a changed position counts as a new report. It is noted after the tick that has
            // sent it, so it can be delivered in a later tick at the earliest.
            if ((me.lastSentX, me.lastSentY) == told) continue;
            told = (me.lastSentX, me.lastSentY);
            reports.Enqueue((tick + delay, told.x, told.y));
        }
        return seen;
    }
}
