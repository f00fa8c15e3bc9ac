/*
 * Plays the race screen by key, by touch and through its buttons, inside a test world that
 * supplies the player, the clock and the log of requests. Each test opens the race, mostly through
 * start, and then moves it on in two separate ways: tick runs updates of the screen, while
 * skipTime moves the host's clock. The things stop by the clock, which is why tests that pick by
 * key call letThingsStop first. Reading the log empties it, so each check sees just what was sent
 * since the last one.
 */
using Vorlan.Tests.World;

namespace Vorlan.Tests.Screens;

public sealed class RaceTests : IDisposable
{
    private const int ticket = 457;

    /// <summary>
    /// Initialisers run in textual order, so the world stands before the screen is fetched. xUnit
    /// builds a new instance, and with it a new world, for each test case.
    /// </summary>
    private readonly TestWorld world = new();
    private readonly RaceScreen race = RaceScreen.getInstance();

    public void Dispose() => world.Dispose();

    private void start(int tickets = 0, int gold = 0, int currency = 0)
    {
        world.me.gold = gold;
        var template = new ItemTemplate(ticket, 27, 3, "Ticket", "", 1, 0, 0, 0, true);
        // The bag begins with a null slot either way, so the search for tickets has to step over
        // empty places.
        world.me.bagItems = tickets == 0 ? [null] : [null, new Item { template = template, quantity = tickets }];
        race.start([1, 2, 3, 4, 5, 6, 7], currency, 100, ticket);
        // Drops whatever was sent while the race opened, so that it can't turn up in a later
        // check.
        world.sent();
    }

    private void tick(int count = 1)
    {
        for (int i = 0; i < count; i++)
        {
            GameView.gameTick++;
            race.update();
            race.updateKey();
        }
    }

    private void press(int key)
    {
        // The flag is set once and one tick follows, so the key has to be handled by the updateKey
        // of that tick.
        GameView.keyPressed[key] = true;
        tick();
    }

    private void letThingsStop()
    {
        // Moving the clock alone changes nothing on the screen; the tick lets it notice that the
        // time is up.
        world.host.skipTime(2000);
        tick();
    }

    private string[] raceRequests() => [.. world.sent().Where(request => request.StartsWith("-127"))];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Things_circle_beside_the_player_until_they_stop(bool lowGraphic)
    {
        GameView.lowGraphic = lowGraphic;
        start();
        Assert.Equal((470, TestWorld.groundY, -1), (world.me.cx, world.me.cy, world.me.dir));
        tick();
        (int x, int y) first = (race.runners[0].x, race.runners[0].y);
        // The player stands at 470, so the things circle between 160 and 60 pixels to the left.
        Assert.InRange(first.x, 310, 410);
        Assert.InRange(first.y, GameScreen.cameraY, TestWorld.groundY);
        tick(5);
        Assert.NotEqual(first, (race.runners[0].x, race.runners[0].y));
        letThingsStop();
        first = (race.runners[0].x, race.runners[0].y);
        tick(5);
        Assert.Equal(first, (race.runners[0].x, race.runners[0].y));
    }

    [Fact]
    public void A_chat_line_that_was_open_does_not_keep_the_pointer_away()
    {
        ChatInputBox.getInstance().openChat(world.screen, "");
        start();
        Assert.False(ChatInputBox.getInstance().shown);
    }

    /// <summary>
    /// A pick costs one ticket or, once those are gone, 100 gold: 99 gold buys nothing, and two
    /// tickets with 250 gold give 2 + 2 = 4 picks.
    /// </summary>
    [Theory]
    [InlineData(0, 99, 0)]
    [InlineData(2, 99, 2)]
    [InlineData(2, 250, 4)]
    public void Picks_cost_tickets_then_money(int tickets, int gold, int expected)
    {
        start(tickets, gold);
        letThingsStop();
        for (int key = 1; key <= 7; key++)
        {
            press(key);
            tick(60);
        }
        Assert.Equal(expected, race.runners.Count(runner => runner.picked));
        // At most four of the seven are picked, so 7 is still free and only the empty purse can
        // refuse it.
        press(7);
        Assert.Equal("Not enough gold", GameScreen.mainTicker.box.queue.lastElement().text);
    }

    [Fact]
    public void Whole_game()
    {
        start(tickets: 2);
        letThingsStop();
        // With nothing picked the left key must not start a game: all things stay in view.
        press(GameKey.LEFT_SOFT);
        press(GameKey.LEFT_SOFT);
        tick(100);
        Assert.All(race.runners, runner => Assert.True(runner.visible));

        press(3);
        press(5);
        tick(60);
        int mana = (int)world.me.mp;
        // A right and a left press still leave everything visible; it takes the second left press
        // to hide the things that were not picked.
        press(GameKey.RIGHT_SOFT);
        press(GameKey.LEFT_SOFT);
        tick(60);
        Assert.All(race.runners, runner => Assert.True(runner.visible));
        press(GameKey.LEFT_SOFT);
        tick(60);
        Assert.Equal([3, 5], race.runners.Where(runner => runner.visible).Select(runner => runner.imageId));
        Assert.Empty(raceRequests());
        // The request waits for the clock as well as for ticks, hence none before this and exactly
        // one after it.
        world.host.skipTime(3000);
        tick(50);
        Assert.Equal(["-127 0202"], raceRequests());
        Assert.Equal(mana, world.me.mp);

        // One prize for two picks: the first picked thing, 3, turns into 21 and the second keeps
        // its own picture, 5.
        race.setPrizes([21]);
        tick(10);
        Assert.Equal([21, 5], race.runners.Where(runner => runner.picked).Select(runner => runner.imageId));
        // While the prizes are still showing, the key only clears them away; the next press, with
        // all things hidden, asks for a new round.
        press(GameKey.LEFT_SOFT);
        Assert.Empty(raceRequests());
        tick(60);
        Assert.All(race.runners, runner => Assert.False(runner.visible));
        press(GameKey.LEFT_SOFT);
        Assert.Equal(["-127 00"], raceRequests());

        press(GameKey.RIGHT_SOFT);
        Assert.Same(race, GameView.currentScreen);
        press(GameKey.RIGHT_SOFT);
        Assert.Same(world.screen, GameView.currentScreen);
        Assert.False(world.screen.dimmed);
        Assert.Equal((470, TestWorld.groundY), (world.me.cx, world.me.cy));
    }

    [Fact]
    public void Buttons_take_one_touch_a_second()
    {
        start();
        letThingsStop();
        // This touch uses up the second, so the two that follow at once are ignored. Leaving takes
        // two accepted touches on the right button, one after each skipped second; had an ignored
        // one counted, the screen would be gone too early.
        touch(16);
        touch(GameView.width - 40);
        touch(GameView.width - 40);
        Assert.Same(race, GameView.currentScreen);
        world.host.skipTime(1000);
        touch(GameView.width - 40);
        Assert.Same(race, GameView.currentScreen);
        world.host.skipTime(1000);
        touch(GameView.width - 40);
        Assert.Same(world.screen, GameView.currentScreen);
    }

    private void touch(int x)
    {
        world.host.tap(x + 15, GameView.height - 26);
        tick();
    }

    [Fact]
    public void Auto_claims_until_it_is_stopped()
    {
        start(gold: 0);
        race.pressButton(RaceScreen.AUTO_BUTTON);
        tick(60);
        // Sixty ticks bring three claims although the purse is empty. Reading them also clears the
        // log for the check after the stop.
        Assert.Equal(["-127 0207", "-127 0207", "-127 0207"], raceRequests());
        race.pressButton(RaceScreen.AUTO_BUTTON);
        tick(60);
        Assert.Empty(raceRequests());
    }

    [Fact]
    public void Nothing_to_pick_is_no_game()
    {
        race.start([], 0, 100, ticket);
        Assert.Same(world.screen, GameView.currentScreen);
    }
}
