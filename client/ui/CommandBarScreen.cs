/*
 * Lets the player choose a server by pointer or keys. Each switch to the screen rebuilds the
 * buttons from the current server names, centred as a grid. A button's action number is
 * firstAction plus its index in that list, and perform subtracts it again to store the choice,
 * connect and go to the server screen. The key selection is an index into the same array, so
 * moving it up or down is a step of one whole row.
 */
namespace Vorlan;

/// <summary>The list of servers as a grid of buttons over the scenery.</summary>
public class CommandBarScreen : Screen, ActionListener
{
    /// <summary>
    /// Command.performAction hands on only actions above zero, so a bare index would lose the first
    /// server.
    /// </summary>
    private const int firstAction = 100;

    public int selected;
    public Command[] buttons = [];
    public int buttonWidth = 76;
    public int buttonHeight;
    public int gap = 5;
    public int columns;
    public int rows;

    public CommandBarScreen() => FrontScenery.begin();

    public override void switchToMe()
    {
        SoundManager.getInstance().stopAll();
        base.switchToMe();
        selected = ServerSelectScreen.selectedServer;
        layOutButtons(ServerSelectScreen.serverNames);
    }

    private void layOutButtons(string[] names)
    {
        gap = 5;
        buttonWidth = 76;
        buttonHeight = softKeyHeight;
        int stepX = buttonWidth + gap;
        int stepY = buttonHeight + gap;
        // Three columns take 3 * 81 = 243 pixels, so they need a screen wider than that.
        columns = 3 * stepX < GameView.width ? 3 : 2;
        // Rounds up: 7 names in 3 columns give (7 + 2) / 3 = 3 rows, the last with one button.
        rows = (names.Length + columns - 1) / columns;
        int left = GameView.halfWidth - columns * stepX / 2;
        int top = GameView.halfHeight - rows * stepY / 2;
        buttons = new Command[names.Length];
        for (int i = 0; i < names.Length; i++)
        {
            buttons[i] = new Command(names[i], this, firstAction + i, null, left + stepX * (i % columns), top + stepY * (i / columns));
        }
    }

    public override void update()
    {
        FrontScenery.drift();
        foreach (Command button in buttons)
        {
            if (button.isPointerPressInside()) button.performAction();
        }
        // This must follow the loop, because isPointerPressInside clears isFocus. The unsigned
        // comparison rejects a negative index and an empty array in one test.
        if ((uint)selected < (uint)buttons.Length) buttons[selected].isFocus = true;
    }

    public override void updateKey()
    {
        // The soft keys take the fire key for themselves, so look at it first.
        bool fire = GameView.keyPressed[GameKey.fire];
        base.updateKey();
        moveSelection();
        if ((uint)selected < (uint)buttons.Length && (fire || GameView.keyPressed[5])) buttons[selected].performAction();
        GameView.clearKeyPressed();
    }

    private void moveSelection()
    {
        // Without buttons, columns may still be 0 and the division below would fail, as would
        // Math.Clamp with an upper bound of -1.
        if (buttons.Length == 0) return;
        int column = selected % columns;
        int row = selected / columns;
        if (GameKey.takeEither(GameKey.left, 4)) selected -= column > 0 ? 1 : 0;
        else if (GameKey.takeEither(GameKey.right, 6)) selected += column < columns - 1 ? 1 : 0;
        else if (GameKey.takeEither(GameKey.up, 2)) selected -= row > 0 ? columns : 0;
        else if (GameKey.takeEither(GameKey.down, 8)) selected += row < rows - 1 ? columns : 0;
        // The last row may be short. With 7 names in 3 columns, going down from index 5 gives 8,
        // which is pulled back to 6.
        selected = Math.Clamp(selected, 0, buttons.Length - 1);
    }

    public override void paint(Graphics g)
    {
        FrontScenery.paint(g);
        foreach (Command button in buttons) button.paint(g);
        base.paint(g);
    }

    public void perform(int action, object? param)
    {
        ServerSelectScreen.selectedServer = action - firstAction;
        GameView.serverSelectScreen.connectSelected();
        GameView.serverSelectScreen.switchToMe();
    }
}
