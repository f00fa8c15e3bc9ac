/*
 * Runs a form of nine text fields with an OK and an exit command. The order of the fields array
 * decides how keys move the focus and how sample values are dealt out, while layoutFields sets the
 * order on screen. The focus index takes effect only through focusField, which follows each change
 * of it here. Field positions are set while painting, and the tap test relies on them. Both
 * commands come back through perform, which sends the form or leaves for the login screen.
 */
namespace Vorlan;

/// <summary>Asks the holder of the account for personal details, when the server wants them. They are asked for in Vietnamese only.</summary>
public class AccountInfoScreen : Screen, ActionListener
{
    private const int actionExit = 1003;
    private const int actionOk = 2008;

    private const int boxWidth = 240;
    private const int boxHeight = 233;
    private const int rowStep = 30;
    private const int dateStep = 75;
    private const int lineWidth = 220;
    private const int dateWidth = 70;

    /// <summary>Right of the form, where the screen is wide enough.</summary>
    private const int sideX = 260;
    /// <summary>
    /// Lies outside the array, so focusField takes the focus from the fields and gives it to none.
    /// </summary>
    private const int noField = -1;

    public readonly TextField fullNameField = newField("Họ và tên", lineWidth);
    public readonly TextField birthDayField = newField("Ngày sinh", dateWidth, TextField.NUMERIC);
    public readonly TextField birthMonthField = newField("Tháng sinh", dateWidth, TextField.NUMERIC);
    public readonly TextField birthYearField = newField("Năm sinh", dateWidth, TextField.NUMERIC);
    public readonly TextField addressField = newField("Địa chỉ đăng ký thường trú", lineWidth);
    public readonly TextField idNumberField = newField("Số Chứng minh nhân dân hoặc số hộ chiếu", lineWidth);
    public readonly TextField issueDateField = newField("Ngày cấp", lineWidth);
    public readonly TextField issuePlaceField = newField("Nơi cấp", lineWidth);
    public readonly TextField contactField = newField("Số điện thoại/ địa chỉ email", lineWidth);
    private readonly TextField[] fields;

    /// <summary>The field with the keyboard, in the order of the arrow keys; -1 for none.</summary>
    public int focus;

    public readonly Command okButton;
    public readonly Command exitButton;

    /// <summary>Sample values 1 fills the form in.</summary>
    public AccountInfoScreen(sbyte sampleValues)
    {
        FrontScenery.begin();
        fields =
        [
            fullNameField, birthDayField, birthMonthField, birthYearField, addressField,
            idNumberField, issueDateField, issuePlaceField, contactField,
        ];
        // A date's parts stand side by side.
        birthDayField.eraseReach = birthMonthField.eraseReach = 0;
        if (sampleValues == 1)
        {
            fillIn("Trần Thị Mẫu", "01", "01", "1990", "1 Đường Mẫu", "123456789", "01/01/2005", "TP. Alpha", "01234567890");
        }

        // Below 250 the buttons go to the bottom edge on either side of the middle: at width 240,
        // OK starts at x 40 and exit at 130. They are placed once here, whereas paintForm works
        // out the form's place on each call.
        bool isNarrow = GameView.width < 250;
        okButton = isNarrow
            ? new Command(TextTable.ok, this, actionOk, null, GameView.width / 2 - 80, GameView.height - 25)
            : new Command(TextTable.ok, this, actionOk, null, sideX, GameView.height - 60);
        exitButton = isNarrow
            ? new Command("Thoát", this, actionExit, null, GameView.width / 2 + 10, GameView.height - 25)
            : new Command("Thoát", this, actionExit, null, sideX, GameView.height - 30);
        center = okButton;
        left = exitButton;
    }

    /// <summary>
    /// Static because the field initialisers call it before the constructor body runs. It sets no
    /// position; layoutFields does that later.
    /// </summary>
    private static TextField newField(string title, int width, int inputType = TextField.ANY)
    {
        var field = new TextField { hint = title, width = width, height = lineHeight + 2 };
        field.setInputType(inputType);
        return field;
    }

    /// <summary>
    /// Deals the values out by position in the array, so there must be at least nine, in that
    /// order; fewer would throw.
    /// </summary>
    private void fillIn(params ReadOnlySpan<string> values)
    {
        for (int i = 0; i < fields.Length; i++) fields[i].setText(values[i]);
    }

    public void focusField()
    {
        unfocusAll();
        if (focus >= 0 && focus < fields.Length) fields[focus].setFocus(true);
    }

    public void unfocusAll()
    {
        foreach (TextField field in fields) field.setFocus(false);
    }

    public override void switchToMe()
    {
        SoundManager.getInstance().stopAll();
        // With a keyboard the player can type at once.
        focus = Main.isPC ? 0 : noField;
        focusField();
        base.switchToMe();
    }

    public override void keyPress(int key)
    {
        // At most the first focused field gets the key, and the base screen gets it in either
        // case.
        Array.Find(fields, static field => field.isFocus)?.keyPressed(key);
        base.keyPress(key);
    }

    public override void update()
    {
        foreach (TextField field in fields) field.update();
        MapEffectBase.updateAll();
        FrontScenery.drift();
    }

    public override void updateKey()
    {
        bool isUp = GameView.keyPressed[GameKey.up];
        if (isUp || GameView.keyPressed[GameKey.down] || GameView.keyPressed[GameKey.TAB])
        {
            // Up wins over down and TAB. The index wraps: up from 0 gives -1 and becomes 8, down
            // from 8 gives 9 and becomes 0. With no field focused, down leads to 0 and up, by way
            // of -2, to 8.
            focus += isUp ? -1 : 1;
            if (focus < 0) focus = fields.Length - 1;
            else if (focus >= fields.Length) focus = 0;
            focusField();
            // Uses the press up, so that base.updateKey doesn't act on it a second time.
            GameView.clearKeyPressed();
        }
        if (GameView.isPointerJustRelease) focusTappedField();
        base.updateKey();
        GameView.clearKeyPressed();
    }

    /// <summary>
    /// Tests the rectangles from the last layout; a tap beside them all leaves the focus as it was.
    /// </summary>
    private void focusTappedField()
    {
        for (int i = 0; i < fields.Length; i++)
        {
            TextField field = fields[i];
            if (!GameView.isPointerHoldIn(field.x, field.y, field.width, field.height)) continue;
            focus = i;
            focusField();
            return;
        }
    }

    public void perform(int action, object? param)
    {
        if (action == actionOk)
        {
            send();
        }
        else if (action == actionExit)
        {
            AutoPlayPanel.instance.endAutoLogin();
            GameView.resetToLoginScreen(GameView.serverSelectScreen);
        }
    }

    /// <summary>Sends the form as typed, once nothing is missing. The server judges the values.</summary>
    private void send()
    {
        foreach (TextField field in fields)
        {
            if (field.text != "") continue;
            GameView.startOkDialog("Vui lòng điền đầy đủ thông tin");
            return;
        }
        GameView.startOkDialog(TextTable.pleaseWait);
        // The name goes last here, though it is first in the array. The arguments are all strings,
        // so the compiler wouldn't notice a swapped pair.
        RequestService.getInstance().sendAccountInfo(
            birthDayField.text, birthMonthField.text, birthYearField.text, addressField.text, idNumberField.text,
            issueDateField.text, issuePlaceField.text, contactField.text, fullNameField.text);
    }

    public override void paint(Graphics g)
    {
        FrontScenery.paint(g);
        // While a speech bubble is up only the scenery is painted; even the base screen's part is
        // left out.
        if (SpeechBubble.scrollBubble != null || SpeechBubble.pagedBubble != null) return;
        if (GameView.currentDialog == null) paintForm(g);
        g.setColor(0x000000);
        g.fillRect(GameView.width - 40, 4, 36, 11);
        GameFont.tahoma7Grey.drawString(g, AppShell.version, GameView.width - 22, 4, GameFont.CENTER);
        GameView.resetTrans(g);
        if (GameView.currentDialog == null) paintPlaytimeNotice(g);
        base.paint(g);
    }

    private void paintForm(Graphics g)
    {
        // The place is kept in LoginScreen's shared fields. From width 260 on the form stands at x
        // 5 and ends at 245, which leaves sideX free; at width 250 centring gives 5 as well.
        LoginScreen.boxX = GameView.width < 260 ? (GameView.width - boxWidth) / 2 : 5;
        LoginScreen.boxY = (GameView.height - boxHeight) / 2;
        PopUp.paintPopupFrame(g, LoginScreen.boxX, LoginScreen.boxY, boxWidth, boxHeight, -1, true);
        layoutFields(LoginScreen.boxX + 10, LoginScreen.boxY + 15);
        foreach (TextField field in fields) field.paint(g);
    }

    /// <summary>
    /// Each y += rowStep moves on one row and passes the new value, so month and year reuse the
    /// day's row. Their offsets of 75 and 150 end the year at 220, level with the full-width lines.
    /// The contact field, last in the array, stands in the top row.
    /// </summary>
    private void layoutFields(int x, int y)
    {
        place(contactField, x, y);
        place(fullNameField, x, y += rowStep);
        place(birthDayField, x, y += rowStep);
        place(birthMonthField, x + dateStep, y);
        place(birthYearField, x + 2 * dateStep, y);
        place(addressField, x, y += rowStep);
        place(idNumberField, x, y += rowStep);
        place(issueDateField, x, y += rowStep);
        place(issuePlaceField, x, y + rowStep);
    }

    private static void place(TextField field, int x, int y)
    {
        field.x = x;
        field.y = y;
    }

    private static void paintPlaytimeNotice(Graphics g)
    {
        const string daily = "180p 1 ngày";
        // Beside the form there is room for three short lines; otherwise two centred ones go at
        // the top edge.
        if (GameView.width > 250)
        {
            paintNotice(g, "Dưới 18 tuổi", sideX, 10, GameFont.LEFT);
            paintNotice(g, "chỉ có thể chơi", sideX, 25, GameFont.LEFT);
            paintNotice(g, daily, sideX, 40, GameFont.LEFT);
        }
        else
        {
            paintNotice(g, "Dưới 18 tuổi chỉ có thể chơi", GameView.width / 2, 5, GameFont.CENTER);
            paintNotice(g, daily, GameView.width / 2, 15, GameFont.CENTER);
        }
    }

    private static void paintNotice(Graphics g, string text, int x, int y, int align) =>
        GameFont.tahoma7bWhite.drawStringBorder(g, text, x, y, align, GameFont.tahoma7bBrown);
}
