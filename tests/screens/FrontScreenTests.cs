/*
 * Tests the way into the game: the server menu, the login and registration form, and the creation
 * of a character. Each test gets its own GameClient standing on the server list, prepares
 * LocalStore and static settings, and then acts by keys, taps or button actions. Answers of the
 * server are played in with client.receive, and what the client asks is read with client.sent(),
 * which empties the list, so that each call sees only the requests since the last. The account
 * lives in the records "acc" and "pass", the guest name in "userAo0"; which of them is filled
 * decides what the first menu button does.
 */
namespace Vorlan.Tests.Screens;

public class FrontScreenTests : IDisposable
{
    private readonly GameClient client = GameClient.onServerList();

    public void Dispose() => client.Dispose();

    private static ServerSelectScreen menu => GameView.serverSelectScreen;

    /// <summary>
    /// Read anew at each use, because the menu makes new captions when it is shown again.
    /// </summary>
    private string[] captions => [.. menu.buttons.Select(button => button.caption!)];

    [Fact]
    public void Menu_begins_with_a_new_game_or_the_stored_account()
    {
        Assert.Equal([TextTable.newGame, TextTable.changeAccount, "Server: First", TextTable.options], captions);
        // The first button is already chosen, so RETURN alone starts a new game and asks the
        // server for a guest.
        client.host.pressKey(HostKey.RETURN);
        client.tick();
        Assert.Equal(["-101 000001"], client.sent());

        string play = TextTable.playAccount + ": ";
        // The length counts the words before the account as well. 23 characters are shown whole;
        // with 24 the caption is cut to 23 and gets three dots.
        foreach ((int length, string end) in new[] { (23, ""), (24, "...") })
        {
            string account = new('a', length - play.Length);
            LocalStore.saveString("acc", account);
            // The stored account reaches the caption only when the menu is shown again.
            menu.switchToMe();
            Assert.Equal((play + account)[..23] + end, captions[0]);
        }
    }

    [Fact]
    public void Download_is_asked_for_once_and_can_be_cancelled()
    {
        menu.showDownloadPrompt();
        client.host.pressKey(HostKey.RETURN);
        client.tick();
        Assert.Empty(client.sent());
        menu.perform(2, null);
        // The second call finds the download running and must not ask the server again.
        menu.perform(2, null);
        Assert.Equal(["-74 01"], client.sent());
        Assert.Equal(TextTable.cancel, ServerSelectScreen.downloadButton!.caption);
        client.tick(300);
        client.paint();
        // Even after 300 ticks without an answer the button must still be painted, or the player
        // could not cancel.
        Assert.NotEqual(0x000000, client.host.pixel(ServerSelectScreen.downloadButton.x + 5, ServerSelectScreen.downloadButton.y + 10));
        // RETURN works the same button in both directions: it stops the download, and pressed
        // again it starts one.
        client.host.pressKey(HostKey.RETURN);
        client.tick();
        Assert.False(ServerSelectScreen.isDownloading);
        Assert.Equal(TextTable.download, ServerSelectScreen.downloadButton.caption);
        Assert.False(ServerSelectScreen.dataReady);
        client.host.pressKey(HostKey.RETURN);
        client.tick();
        Assert.True(ServerSelectScreen.isDownloading);
    }

    [Fact]
    public void Arrow_keys_reach_every_button()
    {
        // Up from the first button goes round to the last, the options, whose two choices then
        // open as a menu.
        client.host.pressKey(HostKey.UP);
        client.tick();
        client.host.pressKey(HostKey.RETURN);
        client.tick();
        Assert.Equal([TextTable.lowGraphics, TextTable.highGraphics], GameView.menu.commands.items.Select(choice => choice.caption));
    }

    [Fact]
    public void Clearing_data_is_asked_first()
    {
        LocalStore.saveString("acc", "me");
        LocalStore.saveString("userAo0", "guest1");
        LocalStore.saveByteRecord("VLmapVersion", 1);
        client.host.tap(500, 290);
        client.tick();
        // The tap alone only asks. The record is still there until the left button of the dialog
        // is pressed.
        Assert.Equal(TextTable.clearDataExplanation, client.notice);
        Assert.Equal(1, LocalStore.loadByteRecord("VLmapVersion"));
        GameView.currentDialog!.left!.performAction();
        // -1 and null are what the store gives for missing records. Map data and account are gone,
        // but the guest name stays, since nothing else leads back to that guest.
        Assert.Equal((-1, null, "guest1"), (LocalStore.loadByteRecord("VLmapVersion"), LocalStore.loadString("acc"), LocalStore.loadString("userAo0")));
        Assert.Equal(TextTable.restartToUpdateData, client.notice);
    }

    [Fact]
    public void Moved_player_connects_and_logs_in_again()
    {
        LocalStore.saveString("acc", "me");
        LocalStore.saveString("pass", "secret");
        ServerSelectScreen.reconnectPending = true;
        ServerSelectScreen.selectedServer = 1;
        // The wait is 50 ticks until the notice appears and 50 more until the login goes out, so
        // the 49th must still show nothing.
        client.tick(49);
        Assert.Null(GameView.currentDialog);
        client.tick();
        Assert.Equal(TextTable.pleaseWait, client.notice);
        client.tick(50);
        // Each text has its length in front: 0002 6D65 is "me", 0006 736563726574 is "secret". The
        // byte after the texts is 00 for an account; a guest's login has 01 there.
        Assert.Equal(["-29 00" + "00026D65" + "0006736563726574" + "0005302E302E32" + "00", "-38"], client.sent());
        Assert.False(ServerSelectScreen.reconnectPending);
    }

    [Fact]
    public void Moved_guest_without_a_name_there_asks_for_one_first()
    {
        // With neither account nor guest name stored, the same 100 ticks end in the request for a
        // guest.
        ServerSelectScreen.reconnectPending = true;
        client.tick(100);
        Assert.Equal(["-101 000001"], client.sent());
    }

    [Fact]
    public void Empty_form_leads_back_to_the_guest_of_the_server()
    {
        LocalStore.saveString("acc", "me");
        LocalStore.saveString("userAo0", "guest1");
        // Set to a known value so that the request can be compared byte by byte: 0001 61 is this
        // "a".
        LoginScreen.QUICK_PASSWORD = "a";
        // Confirming an empty form drops the stored account "me", so the first menu button then
        // logs in the guest.
        fillIn("", "");
        Assert.Same(menu, GameView.currentScreen);
        Assert.Empty(client.sent());

        menu.buttons[0].performAction();
        Assert.Equal(["-29 00" + "0006677565737431" + "000161" + "0005302E302E32" + "01"], client.sent());
        Assert.True(GameView.loginScreen!.quickAccount);
    }

    /// <summary>
    /// OK only keeps what was typed and returns to the menu; nothing is sent until a test presses
    /// the first menu button. The form has to be GameView.loginScreen, as the menu and the checks
    /// go on working with that one.
    /// </summary>
    private static void fillIn(string user, string password)
    {
        var login = GameView.loginScreen = new LoginScreen();
        login.switchToMe();
        login.userField.setText(user);
        login.passwordField.setText(password);
        login.okButton.performAction();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_account_that_would_end_a_guest_is_asked_for_first(bool agrees)
    {
        LocalStore.saveString("userAo0", "guest1");
        // A guest name is stored already, so logging in with another account would lose that
        // guest. The menu has to ask before it sends anything.
        fillIn("me", "secret");
        menu.buttons[0].performAction();
        Assert.Equal(TextTable.loseAccountWarning, client.notice);
        Assert.Empty(client.sent());
        (agrees ? GameView.currentDialog!.left : GameView.currentDialog!.right)!.performAction();
        Assert.Null(GameView.currentDialog);
        // Refusing closes the dialog and sends nothing.
        Assert.Equal(agrees ? 1 : 0, client.sent().Length);
    }

    [Fact]
    public void On_a_full_disk_the_player_is_told_and_plays_on()
    {
        // Where a folder stands no file can be written.
        foreach (string record in new[] { "acc", "pass", "userAo0" }) Directory.CreateDirectory(Path.Combine(client.host.recordFolder, record));
        fillIn("me", "secret");
        Assert.Equal(TextTable.cannotStore, client.notice);
        // The account could not be written, yet the menu and the login below go on with the one
        // held in memory.
        Assert.EndsWith(": me", captions[0]);
        menu.buttons[0].performAction();
        Assert.StartsWith("-29 00" + "00026D65" + "0006736563726574", client.sent()[0]);

        fillIn("", "");
        menu.buttons[0].performAction();
        Assert.Equal(["-101 000001"], client.sent());
        // The new guest name cannot be stored either. The login waits until the player has closed
        // the notice, so the name is not used before the warning was read.
        client.receive(ServerCommand.GUEST_LOGIN, new Payload().t("guest1"));
        Assert.Equal(TextTable.cannotStore, client.notice);
        Assert.DoesNotContain(client.sent(), request => request.StartsWith("-29 00"));
        GameView.currentDialog!.center!.performAction();
        Assert.StartsWith("-29 00" + "0006677565737431", client.sent()[0]);
    }

    [Fact]
    public void Account_without_password_asks_for_it()
    {
        // An account without a password can arise from the store alone. doLogin then sends nothing
        // and puts the focus where something is missing.
        LocalStore.saveString("acc", "me");
        var login = new LoginScreen();
        login.doLogin();
        Assert.Empty(client.sent());
        Assert.True(login.passwordField.isFocus);
        Assert.False(login.userField.isFocus);
    }

    [Theory]
    [InlineData(1, "", "secret", "noEmailOrPhone")]
    [InlineData(1, "0912345678", "", "noPassword")]
    [InlineData(1, "a@b.c", "secret", "accountNameTooShort")]
    [InlineData(1, "0123456", "secret", "invalidPhone")]
    [InlineData(1, "12345678", "secret", "invalidPhone")]
    [InlineData(1, "somebody", "secret", "invalidEmail")]
    [InlineData(2, "84123456789", "secret", "invalidEmail")]
    [InlineData(1, "84123456789", "secret", null)]
    [InlineData(1, "me@b.cd", "secret", null)]
    public void Registration_is_checked_before_it_is_sent(int language, string user, string password, string? fault)
    {
        TextTable.setLanguage(language);
        var login = new LoginScreen { registerMode = true };
        login.userField.setText(user);
        login.passwordField.setText(password);
        login.validateRegistration();
        if (fault != null)
        {
            // The property is looked up by its name at run time, so renaming a text in TextTable
            // means changing the cases above as well.
            Assert.Equal(typeof(TextTable).GetProperty(fault)!.GetValue(null), client.notice);
            return;
        }
        // A faultless entry is sent only after the player agrees. Registration has 01 as its first
        // byte where a login has 00.
        GameView.currentDialog!.left!.performAction();
        Assert.StartsWith("-29 01", client.sent()[0]);
    }

    [Fact]
    public void New_account_replaces_the_old_one_only_when_accepted()
    {
        LocalStore.saveString("acc", "old@mail.example");
        LocalStore.saveString("pass", "Old");
        var login = new LoginScreen { quickAccount = true };
        login.userField.setText("New@mail.example");
        login.passwordField.setText("Secret");
        // Sending must leave the stored account alone, since the server may still refuse the new
        // one. rememberCredentials, called here in place of the server's consent, is what replaces
        // account, password and the name saved for auto play.
        login.sendRegistration(login.userField.text);
        Assert.Equal("old@mail.example", LocalStore.loadString("acc"));
        AutoPlayPanel.instance.savedUser = "guest1";
        login.rememberCredentials();
        Assert.Equal("New@mail.example", AutoPlayPanel.instance.savedUser);
        Assert.Equal("New@mail.example", LocalStore.loadString("acc"));
        Assert.Equal("Secret", LocalStore.loadString("pass"));
        Assert.False(login.quickAccount);
    }

    [Fact]
    public void Refused_too_often_the_login_repeats_by_itself()
    {
        LocalStore.saveString("acc", "me");
        LocalStore.saveString("pass", "secret");
        var login = GameView.loginScreen = new LoginScreen();
        login.switchToMe();
        LoginScreen.reloginSeconds = 2;
        // The countdown begins now. skipTime moves the client's clock, so two seconds pass without
        // waiting: the ticks at 0 and 1 second send nothing, the one at 2 seconds logs in.
        LoginScreen.reloginLastTime = SystemUtils.currentTimeMillis();
        for (int second = 0; second < 2; second++)
        {
            client.tick();
            Assert.True(Char.isLoadingMap);
            Assert.Empty(client.sent());
            client.host.skipTime(1000);
        }
        client.tick();
        Assert.StartsWith("-29 00", client.sent()[0]);
    }

    /// <summary>
    /// The limits are tested from both sides: 4 characters are too few, 5 are enough even if the
    /// last is a space, 15 pass and 16 are too many.
    /// </summary>
    [Theory]
    [InlineData("", "charNameMissing")]
    [InlineData("abcd", "charNameTooShort")]
    [InlineData("abcd ", null)]
    [InlineData("abcdefghijklmno", null)]
    [InlineData("abcdefghijklmnop", "charNameTooLong")]
    public void Character_name_has_five_to_fifteen_letters(string name, string? fault)
    {
        CreateCharacterScreen.getInstance().switchToMe();
        CreateCharacterScreen.race = 1;
        CreateCharacterScreen.look = 2;
        CreateCharacterScreen.nameField.setText(name);
        CreateCharacterScreen.getInstance().center!.performAction();
        // The first answer may be long in coming.
        CreateCharacterScreen.getInstance().center!.performAction();
        // A good name must be sent at both presses, so a slow answer does not lock the button.
        // Only the last four hex digits are compared, which leaves the name out of the check.
        if (fault != null) Assert.Equal(typeof(TextTable).GetProperty(fault)!.GetValue(null), client.notice);
        else Assert.Equal(["0120", "0120"], client.sent().Select(request => request[^4..]));
    }

    [Fact]
    public void Race_and_hair_are_chosen_by_tap_and_by_keys()
    {
        var screen = CreateCharacterScreen.getInstance();
        screen.switchToMe();
        // The races stand 78 apart around the middle, 256, so this tap takes the last one, and the
        // ground changes with it.
        client.host.tap(256 + 78, 100);
        client.tick();
        Assert.Equal((2, 9), (CreateCharacterScreen.race, MapTiles.tileSet));
        client.host.tap(256 - 78, 150);
        client.tick();
        Assert.Equal((2, 0), (CreateCharacterScreen.focus, CreateCharacterScreen.look));
        // The first key takes the look from 0 round to 2, two steps down change the row, and the
        // last takes the race from 2 round to 0. Both choices are therefore circular.
        foreach (int key in new[] { -3, -2, -2, -4 })
        {
            GameView.onKeyPressed(key);
            client.tick();
        }
        Assert.Equal((0, 2), (CreateCharacterScreen.race, CreateCharacterScreen.look));
        Assert.False(CreateCharacterScreen.nameField.isFocus);
        // The name field has no focus here, yet typed letters must reach it, before and after the
        // selection moves.
        client.host.typeText("Lê");
        client.tick();
        GameView.onKeyPressed(-1);
        client.tick(3);
        client.host.typeText(" Anna");
        client.tick();
        Assert.Equal("Lê Anna", CreateCharacterScreen.nameField.text);
    }

    [Fact]
    public void Name_of_a_new_character_stays_when_the_link_is_lost()
    {
        CreateCharacterScreen.getInstance().switchToMe();
        client.host.typeText("Anna");
        client.tick();
        // Losing the link goes back to the login, and showing the screen again must not clear what
        // was typed.
        GameView.resetToLoginScreen(GameView.serverSelectScreen);
        CreateCharacterScreen.getInstance().switchToMe();
        Assert.Equal("Anna", CreateCharacterScreen.nameField.text);
    }

    /// <summary>
    /// Only an email gives a suggestion, namely the part before the @; from a phone number none can
    /// be made.
    /// </summary>
    [Theory]
    [InlineData("ann@mail.example", "ann")]
    [InlineData("0912345678", "")]
    public void Account_suggests_a_name(string account, string name)
    {
        GameView.loginScreen = new LoginScreen();
        GameView.loginScreen.userField.setText(account);
        // The suggestion is made while the screen is created, so the account must stand in the
        // login form before this call.
        CreateCharacterScreen.getInstance();
        Assert.Equal(name, CreateCharacterScreen.nameField.text);
    }

    [Theory]
    [InlineData(true, "")]
    [InlineData(false, "me")]
    public void Only_guests_are_warned_and_forgotten_when_they_leave(bool isGuest, string remembered)
    {
        LocalStore.saveString("acc", "me");
        LocalStore.saveString("pass", "secret");
        GameView.loginScreen = new LoginScreen { quickAccount = isGuest };
        GameScreen.getInstance().switchToMe();
        GameView.loginScreen.logout();
        // A guest is asked first, because leaving forgets the account. With a real account there
        // is no dialog, and the account stays stored for the next login.
        if (isGuest) GameView.currentDialog!.left!.performAction();
        Assert.Null(GameView.currentDialog);
        Assert.Same(GameView.loginScreen, GameView.currentScreen);
        Assert.Equal(remembered, LocalStore.loadString("acc"));
        client.host.pressKey(HostKey.TAB);
        client.tick();
        Assert.True(GameView.loginScreen.passwordField.isFocus);
    }

    [Fact]
    public void Guest_who_gives_up_the_registration_plays_on()
    {
        LocalStore.saveString("userAo0", "guest1");
        var login = GameView.loginScreen = new LoginScreen { quickAccount = true };
        SoundManager.getInstance().backToLogin();
        login.cancelButton.performAction();
        // Cancelling the registration logs the guest in again under the stored name instead of
        // leaving the player at the form.
        Assert.StartsWith("-29 00" + "0006677565737431", client.sent()[0]);
        Assert.False(login.registerMode);

        // Refused, the form takes an account.
        client.receive(ServerCommand.LOGIN_REFUSED, new Payload().b(0).t("Closed"));
        GameView.endDialog();
        client.host.pressKey(HostKey.TAB);
        client.tick();
        Assert.True(login.passwordField.isFocus);

        // Let in after all, the guest stays one.
        client.receive(ServerCommand.NOT_MAP_COMMAND, new Payload().b(4, 0, 0, 0, 0, 0, 0));
        // Entering the game must not replace the stored guest name by what the form holds, or the
        // guest could not be found again.
        Assert.Equal("guest1", LocalStore.loadString("userAo0"));
    }
}
