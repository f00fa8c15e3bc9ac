/*
 * Gives dialogs their key handling and soft-key bar. keyPress translates raw key codes into flags
 * in the canvas's key arrays, and update compares those flags and the pointer with the three
 * commands. Each press is used up before its command runs, and the remaining keys are cleared at
 * the end of the update.
 */
namespace Vorlan;

/// <summary>A modal box with up to three soft-key commands. While one is open it takes all keys.</summary>
public abstract class DialogBase
{
    private const int keyEnter = 10;
    private const int keyUp = -1;
    private const int keyDown = -2;
    private const int keyFire = -5;
    private const int keySoftLeft = -6;
    private const int keySoftRight = -7;
    private const int keySoftLeft2 = -21;
    private const int keySoftRight2 = -22;
    private const int keyUp2 = -38;
    private const int keyDown2 = -39;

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
            keyEnter or keyFire => GameKey.fire,
            keyUp or keyUp2 => GameKey.up,
            keyDown or keyDown2 => GameKey.down,
            keySoftLeft or keySoftLeft2 => GameKey.LEFT_SOFT,
            keySoftRight or keySoftRight2 => GameKey.RIGHT_SOFT,
            _ => -1,
        };
        // Codes without a game key are ignored here; a dialog that takes typed text has to
        // override this method.
        if (gameKey < 0) return;
        GameView.keyHold[gameKey] = true;
        GameView.keyPressed[gameKey] = true;
    }

    public virtual void update()
    {
        performWhenPressed(center, GameKey.fire);
        performWhenPressed(left, GameKey.LEFT_SOFT);
        performWhenPressed(right, GameKey.RIGHT_SOFT);
        // Clearing all keys keeps them from whatever lies under the dialog.
        GameView.clearKeys();
    }

    private static void performWhenPressed(Command? command, int key)
    {
        if (command == null || !Screen.isCommandPressed(command) && !GameView.keyPressed[key]) return;
        // Key and tap are used up before the action, so neither the commands checked next nor a
        // dialog opened by the action react to the same press.
        GameView.keyPressed[key] = false;
        GameView.isPointerClick = false;
        GameView.isPointerJustRelease = false;
        Screen.pressedArea = -1;
        command.performAction();
        // Reset once more in case the action has marked a soft key.
        Screen.pressedArea = -1;
    }

    public virtual void show()
    {
    }
}
