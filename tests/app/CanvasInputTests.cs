/*
 * Checks how GameView turns keys and pointer events into its static input state, and what reaches
 * the current screen. xUnit makes a new instance for each case, so each starts its own GameClient,
 * shows a fresh KeyLog and disposes of the client at the end. Tests either call GameView directly
 * or act through client.host; soft keys also need client.tick before their commands run.
 */
namespace Vorlan.Tests.App;

public class CanvasInputTests : IDisposable
{
    private sealed class KeyLog : Screen
    {
        public readonly List<int> keys = new();
        public override void keyPress(int key) => keys.Add(key);
    }

    private readonly GameClient client = GameClient.onServerList();
    private readonly KeyLog screen = new();

    /// <summary>
    /// Field initialisers run before this body, so the client exists by the time the screen is
    /// shown.
    /// </summary>
    public CanvasInputTests() => screen.switchToMe();

    public void Dispose() => client.Dispose();

    /// <summary>
    /// Gives the indices that are true, in rising order, so expected places must be listed in that
    /// order too: false, true, true gives 1 and 2.
    /// </summary>
    private static int[] placesIn(bool[] keys) => [.. Enumerable.Range(0, keys.Length).Where(i => keys[i])];

    [Theory]
    [InlineData('7', 7)]
    [InlineData('*', 10)]
    [InlineData('#', 11)]
    [InlineData(-21, 12)]
    [InlineData(-7, 13)]
    [InlineData(-8, 14)]
    [InlineData(-26, 16)]
    [InlineData('q', 17)]
    [InlineData(-38, 21)]
    [InlineData(-2, 22)]
    [InlineData(-3, 23)]
    [InlineData(-4, 24)]
    [InlineData(-5, 15, 25)]
    [InlineData(10, 15, 25)]
    [InlineData('4')]
    [InlineData('a')]
    [InlineData(-25)]
    public void Key_reaches_the_screen_and_its_place(int key, params int[] places)
    {
        // Cases without places, such as 'a', still expect the key on the screen but no entry in
        // either array. Both -5 and 10 set two places, 15 and 25.
        GameView.onKeyPressed(key);
        Assert.Equal([key], screen.keys);
        Assert.Equal(places, placesIn(GameView.keyPressed));
        Assert.Equal(places, placesIn(GameView.keyHold));
    }

    [Fact]
    public void Releasing_return_leaves_the_enter_place_pressed()
    {
        GameView.onKeyPressed(-5);
        GameView.clearKeyPressed();
        GameView.onKeyReleased(-5);
        // Of the two places that -5 sets, only 25 is gone after the release; 15 is expected in
        // both arrays although clearKeyPressed ran in between.
        Assert.Equal([15], placesIn(GameView.keyPressed));
        Assert.Equal([15], placesIn(GameView.keyHold));
        Assert.True(GameView.keyReleased[25]);
    }

    [Fact]
    public void Open_dialog_takes_the_keys()
    {
        GameView.startOkDialog("text");
        GameView.onKeyPressed('a');
        // Without a dialog '7' would set place 7, so the empty arrays show that the dialog kept
        // it.
        GameView.onKeyPressed('7');
        Assert.Empty(screen.keys);
        Assert.Empty(placesIn(GameView.keyPressed));
        Assert.Equal(0, GameView.lastKeyChar);
    }

    [Theory]
    [InlineData(9, true)]
    [InlineData(10, false)]
    public void Moving_too_far_is_no_tap(int distance, bool isTap)
    {
        client.host.press(100, 50);
        // The limit lies between the two cases: a move from 100 to 109 is still a tap, one to 110
        // isn't. Either way the release itself is reported, at the last position.
        client.host.drag(100 + distance, 50);
        client.host.release();
        Assert.Equal(isTap, GameView.isPointerClick);
        Assert.True(GameView.isPointerJustRelease);
        Assert.True(GameView.isPointerHoldIn(100 + distance, 50, 1, 1));
        GameView.clearAllPointerEvent();
        // This rectangle contains the point of release, so false comes from the clearing and not
        // from a miss.
        Assert.False(GameView.isPointerHoldIn(0, 0, 512, 300));
    }

    [Fact]
    public void Losing_the_focus_lets_go_of_everything()
    {
        client.host.press(100, 50);
        GameView.onKeyPressed(-3);
        GameView.releaseAll();
        Assert.Empty(placesIn(GameView.keyHold));
        Assert.False(GameView.isPointerDown);
    }

    [Fact]
    public void Locked_character_stops_arrows()
    {
        GameScreen.getInstance().switchToMe();
        Char.myChar().isParalysed = true;
        // Set by hand, as if held since before the lock. The arrow must leave neither this place
        // nor its own, 23.
        GameView.keyHold[9] = true;
        GameView.onKeyPressed(-3);
        Assert.Empty(placesIn(GameView.keyHold));
        Char.myChar().isParalysed = false;
        // On GameScreen '4' sets place 4, whereas on the plain KeyLog screen it sets none.
        GameView.onKeyPressed('4');
        Assert.Equal([4], placesIn(GameView.keyPressed));
    }

    [Fact]
    public void Soft_keys_react_to_a_tap_on_their_place()
    {
        var pressed = new List<int>();
        screen.left = new Command("left", new Listener(pressed), 1, null);
        screen.center = new Command("centre", new Listener(pressed), 2, null);
        screen.right = new Command("right", new Listener(pressed), 3, null);

        client.host.press(10, 290);
        client.tick();
        // Holding the pointer down only marks the area; the command waits for the release.
        Assert.Equal(0, Screen.pressedArea);
        Assert.Empty(pressed);
        client.host.release();
        client.tick(2);
        client.host.tap(256, 290);
        client.tick();
        client.host.tap(500, 290);
        client.tick();
        GameView.onKeyPressed(-5);
        client.tick();
        // The first three entries are the taps from left to right, the last is -5, which runs the
        // centre command again.
        Assert.Equal([1, 2, 3, 2], pressed);
    }

    private sealed class Listener(List<int> actions) : ActionListener
    {
        public void perform(int action, object? param) => actions.Add(action);
    }
}
