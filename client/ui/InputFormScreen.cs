/*
 * Shows a form of text fields low on the screen and sends the filled fields to the server.
 * showForm lays out title and fields and switches to this screen; update and updateKey turn Tab
 * and the up and down keys into moveFocus; the two commands come back to perform, which returns to
 * the game.
 */
namespace Vorlan;

/// <summary>A form of text fields that the server asks the player to fill in, over the running game.</summary>
public class InputFormScreen : FormScreen, ActionListener
{
    private const int closeAction = 1;
    private const int okAction = 2;

    /// <summary>
    /// A ref to the slot in LoginState.now, so ??= and the null of clearInstance write there.
    /// </summary>
    public static ref InputFormScreen? instance => ref LoginState.now.inputForm;

    public int focusIndex;

    public static InputFormScreen getInstance() => instance ??= new InputFormScreen();

    public static void clearInstance() => instance = null;

    public void showForm(int fieldCount, string title)
    {
        layOutTitle(title, GameFont.tahoma7bBrown, fieldCount);
        y = GameView.height - height - titleHeight - 20;
        layOutFields(new Command(TextTable.close, this, closeAction, null), new Command(TextTable.ok, this, okAction, null));
        switchToMe();
    }

    public override void switchToMe()
    {
        focusIndex = 0;
        base.switchToMe();
    }

    public override void update()
    {
        // The game below would take the key to change its target.
        if (GameKey.take(GameKey.TAB) && fields.Length > 0) moveFocus(1);
        base.update();
    }

    public override void updateKey()
    {
        if (fields.Length > 0)
        {
            if (GameKey.takeEither(GameKey.up, 2)) moveFocus(-1);
            else if (GameKey.takeEither(GameKey.down, 8)) moveFocus(1);
        }
        base.updateKey();
        GameView.clearKeyPressed();
    }

    private void moveFocus(int step)
    {
        // Adding the length keeps the index from going negative: with 3 fields, -1 from field 0
        // gives (0 - 1 + 3) % 3 = 2. Zero fields would divide by zero, so the callers check the
        // length first.
        focusIndex = (focusIndex + step + fields.Length) % fields.Length;
        int tapped = tappedField();
        // A tap let go on a field in this tick wins over the step.
        if (tapped >= 0) focusIndex = tapped;
        GameView.clearKeyPressed();
        for (int i = 0; i < fields.Length; i++) fields[i].isFocus = i == focusIndex;
        if (!GameView.isTouch) right = fields[focusIndex].clearCommand;
    }

    private int tappedField()
    {
        if (!GameView.isPointerJustRelease) return -1;
        return Array.FindIndex(fields, field => field.isPointed);
    }

    public void perform(int action, object? param)
    {
        if (action == closeAction)
        {
            GameScreen.getInstance().switchToMe();
            clearInstance();
        }
        else if (action == okAction)
        {
            // One empty field stops the sending, and the form stays open.
            if (Array.Exists(fields, field => field.text == ""))
            {
                GameView.startOkDialog(TextTable.fillAllFields);
                return;
            }
            RequestService.getInstance().sendInputForm(fields);
            GameScreen.getInstance().switchToMe();
        }
    }
}
