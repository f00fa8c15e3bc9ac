/*
 * Runs a whole client against simulated link events and checks what the player gets to see or the
 * server gets to read. A test sets the scene through static state, raises a pending flag of
 * Controller with report or performs a command, and lets client.tick() carry out the consequences.
 * The outcome is read from the notice, the current screen and the requests in client.sent().
 * GameView, Controller, ServerSelectScreen and Char keep their values in static fields, so a test
 * has to set those it depends on before the tick. xUnit builds a new instance for each test case,
 * so each one starts with its own client and ends in Dispose.
 */
using Vorlan.Tests.Net;

namespace Vorlan.Tests.App;

public class CanvasTests : IDisposable
{
    private readonly GameClient client = GameClient.onServerList();

    public void Dispose() => client.Dispose();

    /// <summary>
    /// The pending fields are bit sets with one bit for each session. OR keeps a bit of the other
    /// session that still waits; plain assignment would lose it. The field comes by ref, because
    /// the caller chooses which event is raised.
    /// </summary>
    private static void report(ref int pending, int session) => pending |= session;

    [Fact]
    public void Connecting_stores_the_server_and_introduces_the_client()
    {
        ServerSelectScreen.isListGiven = false;
        ServerSelectScreen.selectedServer = 1;
        report(ref Controller.connectOkPending, Controller.MAIN_SESSION);
        client.tick();
        Assert.Equal(2, ServerSelectScreen.serverState);
        Assert.Equal(1, LocalStore.loadByteRecord("svselect"));
        Assert.StartsWith("-29 02", client.sent()[0]);
        // The tick has to take the bit back as it handles it, or the next tick would meet the same
        // connect again.
        Assert.Equal(0, Controller.connectOkPending);
    }

    [Fact]
    public void What_the_old_game_had_still_to_say_isnt_sent_over_the_next_link()
    {
        // The chat line is queued before the game is left, so it is still unsent when the link
        // changes. Requests read as command, blank, payload; the blank in "44 " keeps longer
        // command numbers from matching.
        RequestService.getInstance().sendMapChat("late");
        GameView.leaveGame(TextTable.connectFailed);
        Assert.DoesNotContain(client.sent(), request => request.StartsWith("44 "));
    }

    [Fact]
    public void Drop_leads_back_to_the_server_list_with_a_notice()
    {
        GameScreen.getInstance().switchToMe();
        Char.isLoadingMap = true;
        report(ref Controller.disconnectPending, Controller.MAIN_SESSION);
        client.tick();
        // The notice and the cleared loading flag are due after the first tick already; the change
        // of screen is given until the second.
        Assert.Equal(TextTable.connectFailed, client.notice);
        Assert.False(Char.isLoadingMap);
        client.tick();
        Assert.Same(GameView.serverSelectScreen, GameView.currentScreen);
        Assert.Null(GameScreen.instance);

        // The list has connected on the way back; when that fails too, the notice must stay readable.
        report(ref Controller.connectFailPending, Controller.MAIN_SESSION);
        client.tick();
        Assert.Equal(TextTable.connectFailed, client.notice);
    }

    [Fact]
    public void Dropped_second_session_does_not_disturb_the_game()
    {
        GameScreen.getInstance().switchToMe();
        // Only the bit of the second session is raised. Two ticks are run, because a drop of the
        // main session may take that long to reach the server list.
        report(ref Controller.disconnectPending, Controller.SECOND_SESSION);
        client.tick(2);
        Assert.IsType<GameScreen>(GameView.currentScreen);
        Assert.Null(GameView.currentDialog);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Broken_download_asks_for_a_restart(bool isDrop)
    {
        bool hasQuit = false;
        // The delegate only records the call, so that the test process goes on living.
        Host.quit = _ => hasQuit = true;
        GameView.serverSelectScreen.showDownloadPrompt();
        ServerSelectScreen.downloadButton!.performAction();
        // This message makes the difference to Download_that_has_not_begun_is_offered_again: once
        // the download is under way, a lost link leads to the restart notice instead of a new
        // offer.
        client.receive(ServerCommand.RESOURCE_DOWNLOAD, new Payload().b(1).s(2));
        // The conditional ref picks the field itself and not a copy of its value, so report writes
        // into Controller.
        report(ref isDrop ? ref Controller.disconnectPending : ref Controller.connectFailPending, Controller.MAIN_SESSION);
        client.tick(2);
        Assert.Equal(TextTable.errorRestart, client.notice);
        GameView.currentDialog!.center!.performAction();
        Assert.True(hasQuit);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Download_that_has_not_begun_is_offered_again(bool isDrop)
    {
        LocalStore.deleteRecord("ResVersion");
        GameView.serverSelectScreen.showDownloadPrompt();
        ServerSelectScreen.downloadButton!.performAction();
        report(ref isDrop ? ref Controller.disconnectPending : ref Controller.connectFailPending, Controller.MAIN_SESSION);
        client.tick(2);
        // A drop is told, a failed connect is not. In both cases the button has to read as a
        // download again, so that the player can retry.
        Assert.Equal(isDrop ? TextTable.connectFailed : "", client.notice);
        Assert.Equal(TextTable.download, ServerSelectScreen.downloadButton!.caption);
    }

    [Fact]
    public void Failed_connect_to_a_chosen_server_closes_the_wait_box()
    {
        GameView.serverSelectScreen.connectSelected();
        Assert.Equal(TextTable.pleaseWait, client.notice);
        report(ref Controller.connectFailPending, Controller.MAIN_SESSION);
        client.tick();
        // The box opened by connectSelected must go with the attempt that it stands for. State 0
        // then allows a new choice, and a login screen exists.
        Assert.Null(GameView.currentDialog);
        Assert.Equal(0, ServerSelectScreen.serverState);
        Assert.NotNull(GameView.loginScreen);
    }

    [Fact]
    public void Lost_link_is_told_on_the_front_screens_too()
    {
        GameView.loginScreen = new LoginScreen();
        foreach (Screen screen in new Screen[] { GameView.loginScreen, GameView.serverSelectScreen })
        {
            screen.switchToMe();
            // The notice of the first pass would satisfy the check of the second one, so it is
            // cleared before each drop.
            GameView.currentDialog = null;
            report(ref Controller.disconnectPending, Controller.MAIN_SESSION);
            client.tick(2);
            Assert.Equal(TextTable.connectFailed, client.notice);
            Assert.Same(GameView.serverSelectScreen, GameView.currentScreen);
        }
    }

    [Theory]
    [InlineData(true, false, true)]
    [InlineData(true, true, false)]
    [InlineData(false, false, false)]
    public void Second_session_counts_in_the_login_form_unless_it_was_down(bool isDrop, bool resourceViaMain, bool isTold)
    {
        // A drop of the second session is told in the login form only while resourceViaMain is
        // false; the row (true, true, false) is the silent drop. A failed connect of that session
        // is not told at all, as the last row shows.
        RequestService.resourceViaMain = resourceViaMain;
        GameView.dropGame();
        GameView.loginScreen = new LoginScreen();
        GameView.loginScreen.switchToMe();
        report(ref isDrop ? ref Controller.disconnectPending : ref Controller.connectFailPending, Controller.SECOND_SESSION);
        client.tick();
        Assert.Equal(isTold ? TextTable.connectFailed : "", client.notice);
    }

    [Fact]
    public void End_of_the_old_link_isnt_taken_for_that_of_the_new_one()
    {
        GameSession.getInstance().close();
        // The end of the closed link is still pending when the new connect begins. The tick sees
        // both, and must not open a notice about a link that was given up already.
        report(ref Controller.disconnectPending, Controller.MAIN_SESSION);
        GameView.connectToServer();
        client.tick();
        Assert.Null(GameView.currentDialog);
    }

    [Fact]
    public void What_the_server_says_at_a_connect_stays_when_the_wait_box_goes()
    {
        // The wait runs out within the two ticks below, while the open dialog is a message and not
        // the wait box. Ending the wait may close only its own box.
        ServerSelectScreen.waitTicks = 1;
        GameView.startOkDialog("Closed until noon");
        client.tick(2);
        Assert.Equal("Closed until noon", client.notice);
    }

    [Fact]
    public void First_connect_tries_other_servers_then_asks_for_a_restart()
    {
        ServerSelectScreen.useListForThisRun("A:127.0.0.1:1:1,B:127.0.0.2:2:1,C:127.0.0.3:3:1,1,1");
        // Index 1 is B on port 2. The first failure leads to A on port 1, the second to C on port
        // 3; the third finds no server left, goes back to B and opens the notice that ends the
        // loop. Ports are noted after each tick, hence 1, 3, 2.
        ServerSelectScreen.selectedServer = 1;
        GameView.currentScreen = new LogoScreen();
        var tried = new List<int>();
        while (GameView.currentDialog == null)
        {
            report(ref Controller.connectFailPending, Controller.MAIN_SESSION);
            client.tick();
            tried.Add(AppShell.port);
        }
        Assert.Equal([1, 3, 2], tried);
        Assert.Equal(1, ServerSelectScreen.selectedServer);
        Assert.Equal(TextTable.errorRestart, client.notice);
    }

    [Fact]
    public void A_silent_server_takes_no_time_from_the_next()
    {
        var session = GameSession.getInstance();
        for (int choice = 0; choice < 2; choice++)
        {
            GameView.serverSelectScreen.connectSelected();
            client.tick();
            // Connecting goes on beside the test and takes real time, which skipTime doesn't
            // shorten, so the test has to wait for it before the clock is moved.
            SpinWait.SpinUntil(() => !session.connecting);
            // Each round moves the clock by 12000 after its own connect. If the second connection
            // were measured from the start of the first, it would be cut here.
            client.host.skipTime(12000);
            client.tick();
            Assert.True(session.isConnected());
        }

        // At the start the client itself goes on to the next.
        session.close();
        GameView.endDialog();
        // The Controller has to hear of the session's events from here on, since the client is to
        // move on by itself.
        session.setHandler(Controller.getInstance());
        using var living = new ScriptedServer();
        // A and B both lead to the silent port in use so far, so the client has to give up two
        // servers before it calls the living one.
        ServerSelectScreen.useListForThisRun($"A:127.0.0.1:{AppShell.port}:1,B:127.0.0.1:{AppShell.port}:1,C:127.0.0.1:{living.Port}:1,1,0");
        GameView.currentScreen = new LogoScreen();
        LogoScreen.tick = 30;
        // A notice ends the loop as well, so a client that gives up fails the assertion below
        // instead of keeping the test running forever.
        while (!living.HasCaller && client.notice == "")
        {
            client.tick();
            SpinWait.SpinUntil(() => !session.connecting);
            client.host.skipTime(1000);
        }
        Assert.True(living.HasCaller);
    }

    [Fact]
    public void Open_dialog_hides_the_menu_from_input_and_screen()
    {
        var choices = new ObjectList<Command>();
        choices.addElement(new Command("entry", 1));
        GameView.menu.startAt(choices, 0);
        // The counter advances when the menu is updated, so an unchanged value shows that the menu
        // got no pass below the dialog.
        int age = GameView.menu.animTick;
        GameView.startOkDialog("text");
        client.tick(3);
        Assert.Equal(age, GameView.menu.animTick);
    }

    [Fact]
    public void Failing_screen_ends_only_its_own_pass()
    {
        new FailingScreen().switchToMe();
        client.tick(2);
        client.paint();
        // Two updates and one paint come to three failures, yet two lines are wanted: a failure
        // that repeats itself must not add a line each time.
        Assert.Equal(2, client.host.log.Count(line => line.Contains("out of order")));
        GameView.serverSelectScreen.switchToMe();
        client.paint();
        Assert.NotEqual(0, client.host.pixel(256, 10));
    }

    private sealed class FailingScreen : Screen
    {
        public override void update() => throw new InvalidOperationException("update out of order");

        public override void paint(Graphics g)
        {
            // The throw leaves this shift and the clip of one pixel behind. A following paint that
            // inherited them would not reach the pixel at 256, 10, which the test reads after the
            // change of screen.
            g.translate(300, 200);
            g.setClip(0, 0, 1, 1);
            throw new InvalidOperationException("paint out of order");
        }
    }

    [Fact]
    public void Idle_login_screen_ends_the_client()
    {
        bool hasQuit = false;
        Host.quit = _ => hasQuit = true;
        GameView.lastKeyTime = SystemUtils.currentTimeMillis();
        GameView.gameTick = 10000;
        client.host.skipTime(21000);
        client.tick();
        // The same idle time has no effect on the server list; it counts on the login screen, and
        // there only while no map is loading.
        Assert.False(hasQuit);
        GameView.loginScreen = new LoginScreen();
        GameView.loginScreen.switchToMe();
        // hasQuit is not set back between the passes, so the case that must not quit has to come
        // first.
        foreach (bool isLoggingIn in new[] { true, false })
        {
            Char.isLoadingMap = isLoggingIn;
            // Each pass needs the counter high again, since ticks change it; after quitting it has
            // to be 0.
            GameView.gameTick = 10000;
            client.tick();
            Assert.Equal(!isLoggingIn, hasQuit);
        }
        Assert.Equal(0, GameView.gameTick);
    }

    [Theory]
    [InlineData("https://vorlan.example/a b", "https://vorlan.example/a%20b")]
    [InlineData("http://vorlan.example", "http://vorlan.example/")]
    [InlineData("file:///etc/passwd", null)]
    [InlineData("/usr/bin/true", null)]
    [InlineData("calc.exe", null)]
    [InlineData("javascript:alert(1)", null)]
    public void Only_web_addresses_are_opened(string link, string? opened)
    {
        // Stays null unless the opener is called, so a null in the rows above means that the link
        // was refused. Accepted links arrive in normal form, with the blank escaped and the root
        // slash added.
        string? address = null;
        Host.openLink = text => address = text;
        client.canvas.perform(CanvasAction.openLink, link);
        Assert.Equal(opened, address);
    }

    /// <summary>
    /// In "-28 250001E240", -28 is the command, 25 a byte that differs by action, and 0001E240 is
    /// 123456 in four bytes. "12345a" and "-12345" have six characters but are no plain digits, so
    /// length alone is not enough. Action 88837 trims blanks and ignores "123a" without a word.
    /// </summary>
    [Theory]
    [InlineData(88839, "12345", "6", "")]
    [InlineData(888361, "12345", "6", "")]
    [InlineData(888361, "12345a", "number", "")]
    [InlineData(888361, "123456", "", "-28 250001E240")]
    [InlineData(888361, "-12345", "number", "")]
    [InlineData(88837, " 123456 ", "", "-28 270001E240")]
    [InlineData(88837, "123a", "", "")]
    public void Protection_codes_are_checked(int action, string typed, string notice, string request)
    {
        // This action comes first because the later ones read their text from inputDialog.
        client.canvas.perform(88836, null);
        GameView.inputDialog.textField.text = typed;
        client.canvas.perform(action, null);
        Assert.Contains(notice, client.notice);
        // Every text contains "", so the check above proves nothing for rows without a notice.
        // This one demands that no notice is open there.
        Assert.Equal(notice == "", client.notice == "");
        Assert.Equal(request == "" ? [] : [request], client.sent());
    }

    [Fact]
    public void Cancelling_the_protection_is_asked_first()
    {
        client.canvas.perform(88836, null);
        GameView.inputDialog.textField.text = "123456";
        client.canvas.perform(88839, null);
        Assert.Equal(TextTable.cancelProtectionQuestion, client.notice);
        GameView.currentDialog!.left!.performAction();
        Assert.Equal(["-28 290001E240"], client.sent());
        // Digits only, but beyond the 2147483647 that an int can hold. The failed conversion has
        // to end in the notice and not in an exception.
        client.canvas.perform(888391, "99999999999");
        Assert.Equal(TextTable.protectPasswordDigitsOnly, client.notice);
    }

    [Fact]
    public void Stored_picture_stands_in_for_a_missing_file()
    {
        // The key is "x2" and the file name without folder and extension, so /nowhere/b03.png is
        // looked up as x2b03. The width 7 proves that the picture came from this record, while
        // loadImage doesn't look there.
        LocalStore.saveRecord("x2b03", ArrayConvert.toSigned(TestHost.makeImage(7, 5).texture.encode()));
        Assert.Null(GameView.loadImage("/nowhere/b03.png"));
        Assert.Equal(7, GameView.loadImageStored("/nowhere/b03.png")!.getWidth());

        LocalStore.saveRecord("x2broken", [1, 2, 3]);
        Assert.Null(GameView.loadImageStored("/nowhere/broken.png"));
        // A record that can't be decoded is deleted, so that it isn't tried again at the next
        // load.
        Assert.Null(LocalStore.loadRecord("x2broken"));
    }
}
