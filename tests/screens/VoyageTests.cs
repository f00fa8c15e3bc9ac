/*
 * Measures when the travel screen reports its arrival, which it must do once. A voyage of kind 0
 * runs by the seconds of the clock, while kind 1 and a voyage shortened by a gem run by ticks, at
 * a pace set by the width of the view. start sets the times and the kind before switchToMe, then
 * empties the log of requests.
 */
using Vorlan.Tests.World;

namespace Vorlan.Tests.Screens;

public sealed class VoyageTests : IDisposable
{
    private const string arrived = "-105";

    private readonly TestWorld world = new();
    private readonly TravelScreen voyage = TravelScreen.getInstance();

    public void Dispose() => world.Dispose();

    private void start(int seconds, int kind)
    {
        voyage.elapsedSeconds = 0;
        voyage.totalSeconds = (short)seconds;
        voyage.lastSecondTime = SystemUtils.currentTimeMillis();
        voyage.kind = (sbyte)kind;
        voyage.switchToMe();
        world.sent();
    }

    private void tick(int count = 1)
    {
        for (int i = 0; i < count; i++)
        {
            GameView.gameTick++;
            voyage.update();
        }
    }

    /// <summary>Seconds until the client asks for the end of the voyage.</summary>
    private int secondsUnderWay()
    {
        // The tick comes before the clock moves, so a voyage that ends at once gives 0; -1 means
        // no arrival within 100 seconds.
        for (int second = 0; second < 100; second++)
        {
            tick();
            if (world.sent().Contains(arrived)) return second;
            world.host.skipTime(1000);
        }
        return -1;
    }

    [Theory]
    [InlineData(10, 13)]
    [InlineData(0, 0)]
    public void Space_takes_its_time(int seconds, int expected)
    {
        start(seconds, kind: 0);
        Assert.Equal(expected, secondsUnderWay());
        tick(50);
        Assert.DoesNotContain(arrived, world.sent());
    }

    [Fact]
    public void Water_has_a_speed_of_its_own()
    {
        start(seconds: 30, kind: 1);
        // Two pixels a tick over half the width plus 30: a width of 512 would take 286 / 2 = 143
        // ticks. The clock stands still, so the 30 seconds play no part.
        int ticks = (GameView.width / 2 + 30) / 2;
        tick(ticks - 1);
        Assert.Empty(world.sent());
        tick();
        Assert.Equal([arrived], world.sent());
    }

    [Fact]
    public void Gem_shortens_the_voyage()
    {
        start(seconds: 1000, kind: 0);
        Assert.Null(voyage.center);

        world.me.gemsBound = 1;
        // The command for the gem is decided on opening the screen, so the voyage has to start
        // again after the gem is given.
        start(seconds: 1000, kind: 0);
        voyage.center!.performAction();
        GameView.currentDialog!.left!.performAction();
        Assert.Null(GameView.currentDialog);
        Assert.Null(voyage.center);
        // Three pixels a tick now, with one tick added for the remainder of the division: 286 / 3
        // gives 95, so 96.
        tick((GameView.width / 2 + 30) / 3 + 1);
        Assert.Equal([arrived], world.sent());
    }
}
