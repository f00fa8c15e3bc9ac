namespace Vorlan;

/// <summary>A form of text fields that the server asks the player to fill in, over the running game.</summary>
public class InputFormScreen : Screen, ActionListener
{
    private const int closeAction = 1;
    private const int okAction = 2;
    private const int fieldStep = 35;
    private const int titleLineHeight = 20;

    public static ref InputFormScreen? instance => ref LoginState.now.inputForm;

    public TextField[] fields = [];
    public int x;
    public int y;
    public int width;
    public int height;
    public string[] titleLines = [];
    public int focusIndex;
    public int fieldCount;

    public static InputFormScreen getInstance() => instance ??= new InputFormScreen();

    public static void clearInstance() => instance = null;

    public void showForm(int fieldCount, string title)
    {
        this.fieldCount = fieldCount;
        layOut(title);
        switchToMe();
    }

    private void layOut(string title)
    {
        width = Math.Min(GameView.width - 20, 320);
        x = (GameView.width - width) / 2;
        titleLines = GameFont.tahoma7bBrown.splitToLines(title, width - 20);
        int titleHeight = titleLines.Length * titleLineHeight;
        height = fieldCount * fieldStep + titleHeight + 20;
        y = GameView.height - height - titleHeight - 20;
        fields = new TextField[fieldCount];
        for (int i = 0; i < fieldCount; i++)
        {
            fields[i] = new TextField
            {
                hint = "",
                x = x + 10,
                y = y + titleHeight + 15 + i * fieldStep,
                width = width - 20,
                height = lineHeight + 2,
            };
        }
        left = new Command(TextTable.close, this, closeAction, null);
        center = new Command(TextTable.ok, this, okAction, null);
        right = null;
        if (GameView.isTouch)
        {
            left.x = GameView.width / 2 - 85;
            center.x = GameView.width / 2 + 18;
            left.y = center.y = y + height + 5;
        }
        if (fieldCount == 0) return;
        // With a keyboard the player can type at once.
        fields[0].isFocus = !GameView.isTouch || Main.isPC;
        if (!GameView.isTouch) right = fields[0].clearCommand;
    }

    public override void switchToMe()
    {
        focusIndex = 0;
        base.switchToMe();
    }

    public override void paint(Graphics g)
    {
        GameScreen.getInstance().paint(g);
        GameView.resetTrans(g);
        PopUp.paintPopupFrame(g, x, y, width, height, -1, true);
        for (int i = 0; i < titleLines.Length; i++)
        {
            GameFont.tahoma7bGreen2.drawString(g, titleLines[i], GameView.width / 2, y + 15 + i * titleLineHeight, GameFont.CENTER);
        }
        foreach (TextField field in fields) field.paint(g);
        base.paint(g);
    }

    public override void update()
    {
        // The game below would take the key to change its target.
        if (GameKey.take(GameKey.TAB) && fields.Length > 0) moveFocus(1);
        GameScreen.getInstance().update();
        foreach (TextField field in fields) field.update();
    }

    public override void keyPress(int key)
    {
        foreach (TextField field in fields)
        {
            if (field.isFocus)
            {
                field.keyPressed(key);
                break;
            }
        }
        base.keyPress(key);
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
        focusIndex = (focusIndex + step + fields.Length) % fields.Length;
        int tapped = tappedField();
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
