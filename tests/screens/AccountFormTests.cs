/*
 * Tests the account form and the two-field card form in a TestWorld, which records the requests
 * that would go to the server. Each test builds its form, switches to it, and then works it
 * through button actions, key flags or taps of the host. Results are read from the fields, from
 * the open dialog and from world.sent(). Keys set by press are seen only by the updateKey call
 * that follows, so update and updateKey are called by hand where their order counts.
 */
using Vorlan.Tests.World;

namespace Vorlan.Tests.Screens;

public sealed class AccountFormTests : IDisposable
{
    private readonly TestWorld world = new();

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Joins the wrapped lines with spaces, so a test can compare the whole sentence wherever it
    /// was broken.
    /// </summary>
    private static string notice => GameView.currentDialog == null ? "" : string.Join(" ", GameView.messageDialog.lines);

    private static void press(Screen screen, int key)
    {
        GameView.keyPressed[key] = true;
        screen.updateKey();
    }

    [Fact]
    public void Account_form_is_sent_once_it_is_complete()
    {
        var form = new AccountInfoScreen(sampleValues: 1);
        form.switchToMe();
        world.host.paint(form.paint);
        // The sample values fill the form, so this single empty field is what makes OK refuse.
        form.issuePlaceField.setText("");
        form.okButton.performAction();
        Assert.Equal("Vui lòng điền đầy đủ thông tin", notice);
        Assert.Empty(world.sent());

        GameView.endDialog();
        form.issuePlaceField.setText("Huế");
        form.okButton.performAction();
        string[] request = Assert.Single(world.sent()).Split(' ');
        Assert.Equal("42", request[0]);
        string texts = System.Text.Encoding.UTF8.GetString(Convert.FromHexString(request[1]));
        Assert.StartsWith("\0\u000201\0\u000201\0\u00041990\0", texts);
        Assert.Contains("Huế\0\v01234567890", texts);
    }

    [Fact]
    public void Exit_leaves_the_game_with_its_dark_sky_for_good()
    {
        AutoPlayPanel.instance.autoLogin = true;
        MapTiles.bgVariant = 1;
        GameScreen.getInstance().startFade();
        GameScreen.getInstance().addServerNotice("!Hi");
        new AccountInfoScreen(sampleValues: 0).exitButton.performAction();
        // Fetched again after the exit, so the check is made on whichever instance the game uses
        // from then on.
        var screen = GameScreen.getInstance();
        Assert.Equal((0, false, false), (MapTiles.bgVariant, screen.dimmed, screen.importantNotice));
        Assert.False(AutoPlayPanel.instance.autoLogin);
    }

    [Fact]
    public void Account_form_moves_the_focus()
    {
        var form = new AccountInfoScreen(sampleValues: 0);
        form.switchToMe();
        world.host.paint(form.paint);
        Assert.True(form.fullNameField.isFocus);
        // Up from the first field goes round to the last, and down comes back.
        press(form, GameKey.up);
        Assert.True(form.contactField.isFocus);
        press(form, GameKey.down);
        Assert.True(form.fullNameField.isFocus);

        world.host.press(form.birthMonthField.x + 5, form.birthMonthField.y + 5);
        world.host.release();
        form.update();
        form.updateKey();
        Assert.Equal(2, form.focus);
        form.keyPress('1');
        // The month takes digits only, so the letter leaves "1" as it is.
        form.keyPress('x');
        Assert.Equal("1", form.birthMonthField.text);
    }

    [Fact]
    public void A_tap_on_a_field_leaves_its_neighbour_alone()
    {
        var form = new AccountInfoScreen(sampleValues: 1);
        form.switchToMe();
        world.host.paint(form.paint);
        world.host.tap(form.birthMonthField.x + 5, form.birthMonthField.y + 5);
        form.update();
        Assert.Equal(("01", "01", true), (form.birthDayField.text, form.birthMonthField.text, form.birthMonthField.isFocus));
    }

    [Fact]
    public void Card_needs_serial_number_and_code()
    {
        var form = TwoFieldFormScreen.getInstance();
        form.switchToMe();
        form.center!.performAction();
        Assert.Equal(TextTable.enterCardSerial, notice);
        form.serialField.setText("S1");
        form.center.performAction();
        Assert.Equal(TextTable.enterCardCode, notice);
        Assert.Empty(world.sent());

        form.codeField.setText("C2");
        form.center.performAction();
        // Both texts follow with their lengths: 0002 and 5331 for "S1", 0002 and 4332 for "C2".
        // After sending, the game screen is back and the next form starts empty.
        Assert.Contains("-28 10" + "00025331" + "00024332", world.sent());
        Assert.Same(world.screen, GameView.currentScreen);
        Assert.Equal("", TwoFieldFormScreen.getInstance().serialField.text);
    }

    [Fact]
    public void Keys_of_the_card_form_stay_in_it()
    {
        var form = TwoFieldFormScreen.getInstance();
        form.switchToMe();
        Assert.True(form.serialField.isFocus);
        press(form, GameKey.down);
        // From the opening state it takes two presses to reach the code field; afterwards each
        // press up changes to the other field.
        press(form, GameKey.down);
        Assert.True(form.codeField.isFocus);
        press(form, GameKey.up);
        Assert.True(form.serialField.isFocus);
        press(form, GameKey.up);
        Assert.True(form.codeField.isFocus);

        // A monster close by would be marked if TAB reached the game behind the form. The key must
        // also outlast update(), because only updateKey() moves the focus.
        world.addMob(world.me.cx + 20);
        GameView.keyPressed[GameKey.TAB] = true;
        form.update();
        Assert.Null(world.me.mobFocus);
        form.updateKey();
        Assert.True(form.serialField.isFocus);
    }
}
