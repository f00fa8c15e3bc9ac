/*
 * Checks how the client answers the messages around a login: refusal, a name for a guest, the
 * waiting queue, stored records and a change of server. A test makes a GameClient, puts the screen
 * or the stored names into the state it needs, and hands messages to the dispatcher with receive.
 * The result is read from the requests in the send queue, from LocalStore and from the screen or
 * dialog that GameView shows. Much of that state is static, so a test sets what it relies on
 * before the first message.
 */
namespace Vorlan.Tests;

public class LoginTests
{
    /// <summary>
    /// Leading byte 4 is the same sub-command as in MainRoad.loginAccepted, here with zeros behind
    /// it. Each use builds a new payload, so none is shared between tests.
    /// </summary>
    private static Payload accepted => new Payload().b(4, 0, 0, 0, 0, 0, 0);

    [Fact]
    public void Refused_login_tells_why_on_a_screen_that_can_be_used()
    {
        using var client = new GameClient();
        // The wait dialog is opened first because a refusal has to close it; left open, it would
        // cover the reason.
        GameView.startWaitDialog();
        client.receive(ServerCommand.LOGIN_REFUSED, new Payload().b(0).t("Wrong password"));
        Assert.False(GameView.isWaiting());
        Assert.Equal(["Wrong password"], GameView.messageDialog.lines);
    }

    [Fact]
    public void Void_guest_is_forgotten_and_the_remembered_account_logs_in()
    {
        using var client = new GameClient();
        LocalStore.saveString("userAo" + ServerSelectScreen.selectedServer, "guest1");
        LocalStore.saveString("acc", "Lam");
        LocalStore.saveString("pass", "Secret");
        // With quickAccount set, the login under way is the guest's. Refusal kind 1, which carries
        // no text, must then empty the guest name and go on with "acc" and "pass".
        GameView.loginScreen = new LoginScreen { quickAccount = true };
        client.receive(ServerCommand.LOGIN_REFUSED, new Payload().b(1));
        Assert.Equal("", LocalStore.loadString("userAo" + ServerSelectScreen.selectedServer));
        // A text is sent as a two-byte length and its characters: 0003 and 4C616D are "Lam". The
        // rest of the request is left open by StartsWith.
        Assert.Contains(client.sent(), request => request.StartsWith("-29 00" + "0003" + "4C616D"));

        // The same answer to the account's login.
        client.receive(ServerCommand.LOGIN_REFUSED, new Payload().b(1));
        // With the guest name gone there is nothing else to try. A further request here would mean
        // that client and server could refuse and retry without end.
        Assert.Empty(client.sent());
        Assert.Equal((TextTable.connectFailed, false), (client.notice, GameView.isWaiting()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Pictures_alone_hold_nobody_for_ever(bool isOnVoyage)
    {
        using var client = new GameClient();
        if (isOnVoyage)
        {
            client.receive(ServerCommand.TRAVEL, new Payload().s(1).b(0));
            // The loop ends when the ship has arrived or another screen has taken over. Each pass
            // moves the clock by a second and then ticks, as the screen advances in its update.
            while (GameView.currentScreen is TravelScreen { hasArrived: false })
            {
                client.host.skipTime(1000);
                client.tick();
            }
        }
        else
        {
            GameView.startWaitDialog();
        }
        for (int seconds = 0; client.notice == ""; seconds += 10)
        {
            // The update in the pass at 310 seconds is the last one that may bring the notice; at
            // 320 the range check fails. A picture arrives every 10 seconds, so the test fails if
            // pictures restart the wait.
            Assert.InRange(seconds, 0, 310);
            client.receive(ServerCommand.BACKGROUND_IMAGE, new Payload().s(1).i(0));
            ServerWaits.update();
            client.host.skipTime(10_000);
        }
        Assert.Equal(TextTable.noAnswer, client.notice);
    }

    [Theory]
    [InlineData(ServerCommand.NOT_MAP_COMMAND, "1200000007")]
    [InlineData(ServerCommand.TEXT_INPUT, "00024F4B0001")]
    [InlineData(ServerCommand.SHOW_SERVER_LIST, "")]
    public void What_a_login_leads_to_is_not_covered_by_the_wait_picture(sbyte command, string payload)
    {
        using GameClient client = new();
        GameView.startWaitDialog();
        client.receive(command, Payload.fromHex(payload));
        Assert.False(Char.isLoadingMap);
        // The payload text doubles as the expectation: the two messages with content open the
        // input dialog, the empty one for the server list does not.
        Assert.Equal(payload != "", GameView.currentDialog == GameView.inputDialog);
    }

    [Fact]
    public void Guest_name_of_the_server_logs_in()
    {
        using var client = new GameClient();
        GameView.loginScreen = new LoginScreen();
        client.receive(ServerCommand.GUEST_LOGIN, new Payload().t("guest1"));
        Assert.Equal("guest1", LocalStore.loadString("userAo" + ServerSelectScreen.selectedServer));
        // Six characters hold the command and its first byte. The order counts: "-29 02" goes out
        // before the login "-29 00".
        Assert.Equal(["-29 02", "-29 00"], client.sent().Select(request => request[..6]));
    }

    [Theory]
    [InlineData(-1, null)]
    [InlineData(0, null)]
    [InlineData(5, ServerCommand.NOT_MAP_COMMAND)]
    [InlineData(5, ServerCommand.CREATE_CHARACTER)]
    public void Login_queue_is_waited_for_in_the_login_form(int seconds, sbyte? wayIn)
    {
        using var client = new GameClient();
        MainRoad.enterGame(client);
        client.receive(ServerCommand.LOGIN_WAIT, new Payload().s(seconds));
        // A wayIn stands for a case with a real wait. With -1 or 0 seconds no login form may open.
        Assert.Equal(wayIn != null, GameView.currentScreen is LoginScreen);

        // Let in before the time is over, and thrown out again.
        if (wayIn is { } command) client.receive(command, accepted);
        // The loss of the link is reported straight to the controller, in place of the session.
        // Whether or not a wait was running, two ticks later the server list must be there.
        Controller.getInstance().onDisconnected(isMainSession: true);
        client.tick(2);
        Assert.IsType<ServerSelectScreen>(GameView.currentScreen);
    }

    [Fact]
    public void Stored_records_come_back_by_number()
    {
        using var client = new GameClient();
        client.receive(ServerCommand.STORED_RECORD, new Payload().b(0).i(7).s(3).b(1, 2, 3));
        client.receive(ServerCommand.STORED_RECORD, new Payload().b(1).i(7));
        client.receive(ServerCommand.STORED_RECORD, new Payload().b(1).i(-5));
        // Byte 0 stores and byte 1 asks. The answer repeats number 7, the length 0003 and the
        // bytes; for a number without a record it is -1 (FFFFFFFF), whatever number was asked for.
        Assert.Equal(["-110 01000000070003010203", "-110 01FFFFFFFF"], client.sent());

        // No server fills the disk; what it has stored it may change.
        for (int number = 100; number < 599; number++) File.WriteAllText(Path.Combine(client.host.recordFolder, number.ToString()), "");
        // The files 100 to 598 are 499, and record 7 makes 500. Record 7 may still be overwritten
        // with 4, while 8 would be one more and is not stored, so it loads as -1.
        foreach (int number in new[] { 7, 8 }) client.receive(ServerCommand.STORED_RECORD, new Payload().b(0).i(number).s(1).b(4));
        Assert.Equal((4, -1), (LocalStore.loadByteRecord("7"), LocalStore.loadByteRecord("8")));
    }

    [Fact]
    public void Unknown_server_index_moves_nobody()
    {
        using var client = new GameClient();
        ServerSelectScreen.reconnectPending = false;
        client.receive(ServerCommand.CHANGE_SERVER, new Payload().b(100));
        Assert.False(ServerSelectScreen.reconnectPending);
    }

    [Theory]
    [InlineData("guest1", false, "guest1")]
    [InlineData("Lam", false, "")]
    [InlineData("guest1", true, "guest1")]
    public void A_guest_keeps_the_name_when_the_add_on_logs_in(string user, bool hasNoScreen, string kept)
    {
        using var client = new GameClient();
        LocalStore.saveString("userAo" + ServerSelectScreen.selectedServer, "guest1");
        AutoPlayPanel addOn = AutoPlayPanel.instance;
        addOn.chooseAccount(user, "");
        addOn.autoLogin = true;
        GameView.loginScreen = new LoginScreen();
        // The account chosen after the login screen was made must not decide: "guest1" keeps its
        // stored name although "typed" is chosen by now.
        addOn.chooseAccount("typed", "");
        if (hasNoScreen) GameView.loginScreen = null;
        client.receive(ServerCommand.NOT_MAP_COMMAND, accepted);
        Assert.Equal(kept, LocalStore.loadString("userAo" + ServerSelectScreen.selectedServer));

        // A full server refuses for a while.
        for (int refusals = 0; refusals < 8; refusals++)
        {
            // Checked before each refusal, so the automatic login has to survive seven of them and
            // end with the eighth.
            Assert.True(addOn.autoLogin);
            client.receive(ServerCommand.LOGIN_REFUSED, new Payload().b(0).t("Closed"));
        }
        Assert.False(addOn.autoLogin);
    }
}
