namespace Vorlan;

/// <summary>Pays with a prepaid card: its serial number and code, in a form over the running game.</summary>
public class TwoFieldFormScreen : Screen, ActionListener
{
    private const int actionClose = 1;
    private const int actionPay = 2;
    private const int titleLineHeight = 20;
    private const int fieldStep = 35;
    private const int widest = 320;

    /// <summary>Made on first use and dropped when the player leaves, so that the next card begins with an empty form.</summary>
    public static ref TwoFieldFormScreen? instance => ref LoginState.now.cardForm;

    public readonly TextField serialField;
    public readonly TextField codeField;
    public readonly string[] infoLines;
    public readonly int x;
    public readonly int y;
    public readonly int width;
    public readonly int height;

    /// <summary>0 serial number, 1 code.</summary>
    public int focus;

    public static TwoFieldFormScreen getInstance() => instance ??= new TwoFieldFormScreen();

    public TwoFieldFormScreen()
    {
        width = GameView.width >= widest + 20 ? widest : GameView.width - 20;
        x = (GameView.width - width) / 2;
        infoLines = GameFont.tahoma7bGreen2.splitToLines(TextTable.cardPayTitle, width - 20);
        int titleHeight = infoLines.Length * titleLineHeight;
        y = GameView.height - titleHeight - 130;
        height = titleHeight + 90;

        serialField = newField(TextTable.cardSerial, y + titleHeight + 15);
        codeField = newField(TextTable.cardCode, serialField.y + fieldStep);
        // With a keyboard the player can type at once.
        serialField.isFocus = !GameView.isTouch || Main.isPC;
        left = new Command(TextTable.close, this, actionClose, null);
        center = new Command(TextTable.payCard, this, actionPay, null);
        if (GameView.isTouch)
        {
            left.x = GameView.width / 2 - 85;
            center.x = GameView.width / 2 + 18;
            left.y = center.y = y + height + 5;
        }
        else
        {
            right = serialField.clearCommand;
        }
    }

    private TextField newField(string caption, int fieldY)
    {
        var field = new TextField { hint = caption, x = x + 10, y = fieldY, width = width - 20, height = lineHeight + 2 };
        field.setInputType(TextField.ANY);
        return field;
    }

    public override void switchToMe()
    {
        focus = 0;
        base.switchToMe();
    }

    public override void keyPress(int key)
    {
        if (serialField.isFocus) serialField.keyPressed(key);
        else if (codeField.isFocus) codeField.keyPressed(key);
        base.keyPress(key);
    }

    public override void update()
    {
        GameScreen.getInstance().update();
        serialField.update();
        codeField.update();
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
        (field == 0 ? codeField : serialField).setFocus(false);
        TextField focused = field == 0 ? serialField : codeField;
        focused.setFocus(true);
        if (!GameView.isTouch) right = focused.clearCommand;
    }

    public override void paint(Graphics g)
    {
        GameScreen.getInstance().paint(g);
        GameView.resetTrans(g);
        PopUp.paintPopupFrame(g, x, y, width, height, -1, true);
        for (int i = 0; i < infoLines.Length; i++)
        {
            GameFont.tahoma7bGreen2.drawString(g, infoLines[i], GameView.width / 2, y + 15 + i * titleLineHeight, GameFont.CENTER);
        }
        serialField.paint(g);
        codeField.paint(g);
        base.paint(g);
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
