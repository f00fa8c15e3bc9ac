namespace Vorlan;

/// <summary>Pays with a prepaid card: its serial number and code, in a form over the running game.</summary>
public class TwoFieldFormScreen : FormScreen, ActionListener
{
    private const int actionClose = 1;
    private const int actionPay = 2;

    /// <summary>Made on first use and dropped when the player leaves, so that the next card begins with an empty form.</summary>
    public static ref TwoFieldFormScreen? instance => ref LoginState.now.cardForm;

    /// <summary>0 serial number, 1 code.</summary>
    public int focus;

    public static TwoFieldFormScreen getInstance() => instance ??= new TwoFieldFormScreen();

    public TwoFieldFormScreen()
    {
        layOutTitle(TextTable.cardPayTitle, GameFont.tahoma7bGreen2, fieldCount: 2);
        y = GameView.height - height - 40;
        layOutFields(new Command(TextTable.close, this, actionClose, null), new Command(TextTable.payCard, this, actionPay, null));
        serialField.hint = TextTable.cardSerial;
        codeField.hint = TextTable.cardCode;
    }

    public TextField serialField => fields[0];
    public TextField codeField => fields[1];

    public override void switchToMe()
    {
        focus = 0;
        base.switchToMe();
    }

    public override void updateKey()
    {
        if (GameView.keyPressed[GameKey.up]) focusField(focus == 0 ? 1 : 0);
        else if (GameView.keyPressed[GameKey.down]) focusField(1);
        else if (GameView.keyPressed[GameKey.TAB]) focusField(1 - focus);

        if (GameView.isPointerJustRelease)
        {
            if (serialField.isPointed) focus = 0;
            else if (codeField.isPointed) focus = 1;
        }
        base.updateKey();
        GameView.clearKeyPressed();
    }

    private void focusField(int field)
    {
        GameView.clearKeyPressed();
        focus = field;
        fields[1 - field].setFocus(false);
        fields[field].setFocus(true);
        if (!GameView.isTouch) right = fields[field].clearCommand;
    }

    public void perform(int action, object? param)
    {
        if (action == actionClose) leave();
        else if (action == actionPay) pay();
    }

    /// <summary>Sends both texts as typed; the answer comes as a notice.</summary>
    private void pay()
    {
        if (serialField.text == "")
        {
            GameView.startOkDialog(TextTable.enterCardSerial);
        }
        else if (codeField.text == "")
        {
            GameView.startOkDialog(TextTable.enterCardCode);
        }
        else
        {
            RequestService.getInstance().sendTopUpCard(serialField.text, codeField.text);
            leave();
        }
    }

    private static void leave()
    {
        GameScreen.getInstance().switchToMe();
        instance = null;
    }
}
