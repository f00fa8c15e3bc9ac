/*
 * Sets a trouble on the practice server with Obey, takes a step such as download, login, trade or
 * exit, and lets SitOut run the client until the player can act again. What SitOut read on the
 * screen is then compared, and after the word fine the way must be open again. Download and Enter
 * are the plain ways through the start, while GoOn and Travel press whatever a player could press
 * in the test with random troubles. Accounts, versions and screens are static state of the client,
 * so the long test depends on the order of its steps.
 */
namespace Vorlan.Tests.Practice;

/// <summary>
/// A server that is down, full, silent, slow or forgetful, and at the same time pings the client: at each step of the way the
/// player can go on before long, and once the server is well the same step works.
/// </summary>
public class TroubleTests
{
    // The server may still have done something in the first second.
    private const int longestPicture = 21;
    /// <summary>
    /// The longer limit, for a trade or an exit that gets no answer at all.
    /// </summary>
    private const int longestBox = 34;

    /// <summary>
    /// A message dialog that is itself waiting does not count as a notice, because the player
    /// cannot go on from it.
    /// </summary>
    private static bool isNoticeOpen => GameView.currentDialog == GameView.messageDialog && !GameView.messageDialog.isWaiting;

    /// <summary>Somebody is free who can press something: no wait lies over the screen, and no lock on the character.</summary>
    private static bool isFree => isNoticeOpen || !ServerWaits.isPictureShown && !InfoDialog.waiting && GameView.currentScreen switch
    {
        LogoScreen or TravelScreen => false,
        ServerSelectScreen => !ServerSelectScreen.isDownloading,
        GameScreen => !Char.isChangingMap && !Controller.queuePaused,
        _ => true,
    };

    /// <summary>
    /// Has to be read while the dialog is still open, as its text comes from there.
    /// </summary>
    private static string notice => isNoticeOpen ? string.Join(" ", GameView.messageDialog.lines) : InfoDialog.text;

    /// <summary>Lets the client's time pass until the player is free, and gives what he reads then.</summary>
    private static string SitOut(RunningClient client, string step, int longestWait = longestPicture)
    {
        // The step's wait must have begun before isFree is asked, or the loop would end before it
        // started.
        client.Tick(10);
        for (int seconds = 0; !isFree; seconds++)
        {
            // Seconds count from 0 and the limit itself is allowed. With 21, the seconds 0 to 21
            // are run through and the test fails when the count reaches 22.
            if (seconds > longestWait)
            {
                client.Save("trouble");
                Assert.Fail($"{step}: after {seconds} s on {GameView.currentScreen}");
            }
            // A ping each second shows that a server which still talks, but does not answer the
            // step, cannot prolong the wait. It is put straight into the received messages, and
            // just while the connection is ready.
            if (GameSession.getInstance().isReady) GameSession.getInstance().receivedMessages.Enqueue(new Message(ServerCommand.PING, []));
            client.Tick(Vorlan.Program.ticksPerSecond);
        }
        client.Tick(3);
        client.Save("trouble-" + step.Replace('/', '_').Replace(' ', '_'));
        // Kept before endDialog, which closes the notice it is read from.
        string told = notice;
        GameView.endDialog();
        return told;
    }

    [Theory]
    [InlineData("full")]
    [InlineData("down 3600")]
    [InlineData("without -27")]
    [InlineData("without -74")]
    public void The_start_without_an_answer_asks_for_a_restart(string trouble)
    {
        using var client = new RunningClient();
        client.Troubles.Obey(trouble);
        client.Tick(40);
        // Three servers are tried, and each may have brought another language.
        string told = SitOut(client, "start " + trouble, 3 * longestPicture);
        Assert.Equal(TextTable.errorRestart, told);
    }

    [Fact]
    public void Every_step_into_the_game_and_in_it_has_a_way_on()
    {
        using var client = new RunningClient();
        client.Until("the download is offered", () => ServerSelectScreen.downloadButton != null);
        foreach (string trouble in new[] { "without -74/1", "without -74/2", "without -74/3", "without -27", "full" })
        {
            client.Troubles.Obey(trouble);
            // These two troubles strike while a connection is being made. The present one is
            // closed so that the button has to open a new one and meets them.
            if (trouble is "without -27" or "full") GameSession.getInstance().close();
            ServerSelectScreen.downloadButton!.performAction();
            // Without a link nothing has begun that could break.
            Assert.Equal(trouble.Contains("-74") ? TextTable.errorRestart : "", SitOut(client, "download " + trouble));
            // Lifted before the next round, because troubles add up until then.
            client.Troubles.Obey("fine");
        }
        Download(client);

        // The account is stored before the screen is switched to, so that the first button of the
        // list goes on with it and not as a new player.
        LocalStore.saveString("acc", "practice");
        LocalStore.saveString("pass", "practice");
        GameView.serverSelectScreen.switchToMe();
        foreach (string trouble in new[] { "full", "without -27", "without -28/4", "without -87", "without -28/6", "without -28/7", "without -28/8", "without -24", "without -28/10" })
        {
            client.Troubles.Obey(trouble);
            if (trouble is "without -27" or "full") GameSession.getInstance().close();
            // With versions that match, the client need not ask for its data again, and the rounds
            // that hold back a piece of them would test nothing. So they are spoiled in each
            // round.
            GameScreen.dataVersion = GameScreen.mapVersion = GameScreen.skillVersion = GameScreen.itemVersion = -1;
            GameView.serverSelectScreen.buttons[0].performAction();
            Assert.NotEqual("", SitOut(client, "login " + trouble));
            // SitOut ends as soon as the player is free, which may be on another screen, but the
            // next round presses a button of this one.
            client.Until("the server list", () => GameView.currentScreen is ServerSelectScreen);
            client.Troubles.Obey("fine");
        }
        // A slow one gets there, step by step.
        client.Troubles.Obey("slow 15");
        GameScreen.dataVersion = -1;
        Enter(client);
        client.Troubles.Obey("fine");

        // A trade that the server has forgotten can be left, and the wait for its end is over in time.
        const int ann = 501, ownOffer = 1, lockRow = 1;
        RequestService.getInstance().sendTradeAction(TradeStep.INVITE, ann);
        client.Until("the trade", () => GameView.panel.isShow);
        client.Tick(30);
        client.Troubles.Obey("without -86");
        // The lock row is chosen twice with a second in between. Tab and row are set again each
        // time, because the panel may have changed them after the first press.
        for (int press = 0; press < 2; press++)
        {
            GameView.panel.currentTab = ownOffer;
            GameView.panel.selected = lockRow;
            GamePanel.panelTypes[GameView.panel.type].select!(GameView.panel);
            client.Tick(Vorlan.Program.ticksPerSecond);
        }
        Assert.Equal("", SitOut(client, "trade unanswered", longestBox));
        Assert.False(GameView.panel.isShow);
        client.Troubles.Obey("fine");

        // An exit that is never answered leaves the player where he is, one that is begun and not ended leads out.
        client.Troubles.Obey("without -22");
        // Both troubles hold together here, so the change of map does not even begin and the
        // player stays in the game.
        client.Troubles.Obey("without -24");
        GoToExit();
        Assert.Equal("", SitOut(client, "exit unanswered", longestBox));
        Assert.IsType<GameScreen>(GameView.currentScreen);
        client.Troubles.Obey("fine");
        // With -24 alone held back, the change begins and is never finished. The wait for
        // isChangingMap makes sure of that before the time is measured, and the way out is then
        // the server list.
        client.Troubles.Obey("without -24");
        RequestService.getInstance().requestChangeZone(-1);
        client.Until("the map is left", () => Char.isChangingMap);
        Assert.Equal(TextTable.noAnswer, SitOut(client, "exit half answered"));
        Assert.IsType<ServerSelectScreen>(GameView.currentScreen);
        client.Troubles.Obey("fine");
        // The step before ended on the server list, and the voyage has to be started from within
        // the game.
        Enter(client);

        client.Troubles.Obey("without -24");
        RequestService.getInstance().sendMapChat("!voyage 1");
        // The voyage itself is waited for here, so that its length does not count against the
        // limit in SitOut.
        client.Until("the end of the voyage", () => GameView.currentScreen is TravelScreen { hasArrived: true });
        Assert.Equal(TextTable.noAnswer, SitOut(client, "voyage"));
        Assert.IsType<ServerSelectScreen>(GameView.currentScreen);
    }

    /// <summary>What the client still did in the game that it left comes late, and is nobody's fault.</summary>
    [Fact]
    public void Whoever_logs_in_anew_on_a_slow_line_plays_on()
    {
        using var client = new RunningClient();
        client.LogIn("practice");
        client.WaitForMap();
        client.Troubles.Obey("slow 1.5");
        // Half a second after one word the next is sent, while the slow line can still carry what
        // belongs to the earlier login. The left key is never released, so the client goes on
        // walking and reporting meanwhile.
        foreach (string word in new[] { "!again", "!void", "!again" })
        {
            RequestService.getInstance().sendMapChat(word);
            client.Host.keyDown(HostKey.LEFT);
            client.Tick(Vorlan.Program.ticksPerSecond / 2);
        }
        client.Tick(10 * Vorlan.Program.ticksPerSecond);
        client.WaitForMap();
        Assert.Empty(client.Server.Complaints);
    }

    [Theory]
    [InlineData("fine")]
    [InlineData("cut")]
    public void Whoever_has_to_wait_for_a_place_gets_in(string trouble)
    {
        using var client = new RunningClient();
        client.LogIn("queue");
        client.Until("the queue", () => LoginScreen.reloginSeconds > 0);
        client.Tick(Vorlan.Program.ticksPerSecond);
        client.Save("trouble-queue");
        // Given once the queue is reached, so that a cut meets a client that already waits for its
        // place.
        client.Troubles.Obey(trouble);
        client.Until("a character is wanted", () => GameView.currentScreen is CreateCharacterScreen);
    }

    [Fact]
    public void Data_that_the_second_link_owed_come_over_the_first()
    {
        using var client = new RunningClient(hasSecondSession: true);
        client.Troubles.Obey("without -87");
        client.LogIn();
        // Makes sure that something is really owed before the server is well again and the second
        // link is given up.
        client.Until("the data are missing", () => LoginScreen.pendingDownloads.Contains(true));
        client.Troubles.Obey("fine");
        // Set before the second link is abandoned, so that the data are asked for over the first
        // one.
        RequestService.resourceViaMain = true;
        NetSession.getInstance().abandon();
        client.Until("a character is wanted", () => GameView.currentScreen is CreateCharacterScreen);
    }

    /// <summary>Troubles at any moment, one upon the other: when they are over, the player gets in by pressing what is offered.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void No_mix_of_troubles_locks_anybody_out(int seed, bool hasSecondSession)
    {
        const int rounds = 30, longestWayBack = 90;
        // An entry that stands twice is drawn twice as often: cut comes up in 2 of 22 draws.
        string[] troubles =
        [
            "full", "cut", "cut", "down 5", "down 15", "slow 3", "slow 8", "twice -24", "twice -28/10", "without -27", "without -74", "without -74/2", "without -28/4",
            "without -87", "without -28/8", "without -28/10", "without -22", "without -24", "without -30", "without -42", "without -65", "without -105",
        ];
        // A fixed seed gives the same choices in each run, so a failure can be repeated.
        var random = new Random(seed);
        using var client = new RunningClient(hasSecondSession: hasSecondSession);
        Download(client);
        LocalStore.saveString("acc", "practice");
        LocalStore.saveString("pass", "practice");
        for (int round = 0; round < rounds; round++)
        {
            var begun = new List<string>();
            // The upper bound is excluded, so a round has one, two or three troubles, which pile
            // up because fine comes after the last.
            for (int count = random.Next(1, 4); count > 0; count--)
            {
                begun.Add(troubles[random.Next(troubles.Length)]);
                client.Troubles.Obey(begun[^1]);
                client.Tick(random.Next(120));
                GoOn(random);
                client.Tick(random.Next(700));
            }
            client.Troubles.Obey("fine");
            // The way back is over when the player is in the game, free and without a dialog, all
            // at the same time.
            for (int seconds = 0; GameView.currentScreen is not GameScreen || !isFree || GameView.currentDialog != null; seconds++)
            {
                Assert.True(seconds < longestWayBack, $"round {round}, {string.Join(", ", begun)}: stuck on {GameView.currentScreen}");
                client.Tick(Vorlan.Program.ticksPerSecond);
                // Nothing is pressed once the player is in the game without a dialog. GoOn would
                // send him travelling again, and the round might never come to rest.
                if (GameView.currentScreen is not GameScreen || GameView.currentDialog != null) GoOn(random);
            }
        }
        Assert.DoesNotContain(client.Host.log, line => line.StartsWith("Error"));
    }

    /// <summary>Does what a player would do next.</summary>
    private static void GoOn(Random random)
    {
        // While the waiting picture lies over the screen a player can press nothing. After that a
        // dialog goes first, since it covers the screen below.
        if (ServerWaits.isPictureShown) return;
        if (GameView.currentDialog is { } dialog)
        {
            (dialog.center ?? dialog.left)!.performAction();
        }
        else if (GameView.currentScreen is ServerSelectScreen list && !ServerSelectScreen.isDownloading)
        {
            (ServerSelectScreen.dataReady ? list.buttons[0] : ServerSelectScreen.downloadButton)!.performAction();
        }
        else if (GameView.currentScreen is LoginScreen login)
        {
            login.play();
        }
        else if (GameView.currentScreen is GameScreen && isFree)
        {
            Travel(random.Next(4));
        }
    }

    /// <summary>
    /// Takes 0 to 3, and whatever is not 0, 1 or 2 means walking to an exit.
    /// </summary>
    private static void Travel(int way)
    {
        var requests = RequestService.getInstance();
        if (way == 0) requests.requestChangeZone(-1);
        else if (way == 1) requests.sendMapChat("!voyage");
        else if (way == 2) requests.sendMapChat("!again");
        else GoToExit();
    }

    /// <summary>
    /// Puts the character at the middle of the exit's lower edge: from minX 100 and maxX 140 he
    /// gets x 120. The ticks that follow must notice him there. A map without such an exit leaves
    /// him where he is.
    /// </summary>
    private static void GoToExit()
    {
        if (MapTiles.waypoints.items.Find(exit => !exit.isEnter) is not { } exit) return;
        var me = Char.myChar();
        (me.cx, me.cy) = ((exit.minX + exit.maxX) / 2, exit.maxY);
    }

    private static void Download(RunningClient client)
    {
        client.Until("the download is offered", () => ServerSelectScreen.downloadButton != null);
        ServerSelectScreen.downloadButton!.performAction();
        client.Until("the server list", () => ServerSelectScreen.dataReady && GameView.currentDialog == null);
    }

    /// <summary>
    /// Needs the server list with a stored account; without one the first button leads to a new
    /// character, and the wait for the map would fail.
    /// </summary>
    private static void Enter(RunningClient client)
    {
        client.Tick(10);
        GameView.serverSelectScreen.buttons[0].performAction();
        client.WaitForMap();
        client.Tick(30);
    }
}
