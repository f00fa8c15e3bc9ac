namespace Vorlan;

/// <summary>A modal box with up to three soft-key commands. While one is open it takes all keys.</summary>
public abstract class DialogBase
{
    private const int KEY_ENTER = 10;
    private const int KEY_UP = -1;
    private const int KEY_DOWN = -2;
    private const int KEY_FIRE = -5;
    private const int KEY_SOFT_LEFT = -6;
    private const int KEY_SOFT_RIGHT = -7;
    private const int KEY_SOFT_LEFT_2 = -21;
    private const int KEY_SOFT_RIGHT_2 = -22;
    private const int KEY_UP_2 = -38;
    private const int KEY_DOWN_2 = -39;

    public Command? left;
    public Command? center;
    public Command? right;

    public virtual void paint(Graphics g)
    {
        GameView.resetTrans(g);
        GameView.uiPainter.paint(g);
        GameView.uiPainter.paintSoftKeys(g, left, center, right);
    }

    /// <summary>Turns a key code into the game key that the dialog's commands answer to.</summary>
    public virtual void keyPress(int key)
    {
        int gameKey = key switch
        {
            KEY_ENTER or KEY_FIRE => GameKey.fire,
            KEY_UP or KEY_UP_2 => GameKey.up,
            KEY_DOWN or KEY_DOWN_2 => GameKey.down,
            KEY_SOFT_LEFT or KEY_SOFT_LEFT_2 => GameKey.LEFT_SOFT,
            KEY_SOFT_RIGHT or KEY_SOFT_RIGHT_2 => GameKey.RIGHT_SOFT,
            _ => -1,
        };
        if (gameKey < 0) return;
        GameView.keyHold[gameKey] = true;
        GameView.keyPressed[gameKey] = true;
    }

    public virtual void update()
    {
        performWhenPressed(center, GameKey.fire);
        performWhenPressed(left, GameKey.LEFT_SOFT);
        performWhenPressed(right, GameKey.RIGHT_SOFT);
        GameView.clearKeys();
    }

    private static void performWhenPressed(Command? command, int key)
    {
        if (command == null) return;
        // Without a caption it isn't drawn, and its place may lie under that of another: only the key counts.
        bool isTapped = !string.IsNullOrEmpty(command.caption) && Screen.isCommandPressed(command);
        if (!isTapped && !GameView.keyPressed[key]) return;
        GameView.keyPressed[key] = false;
        GameView.isPointerClick = false;
        GameView.isPointerJustRelease = false;
        Screen.pressedArea = -1;
        command.performAction();
        Screen.pressedArea = -1;
    }

    public virtual void show()
    {
    }
}
