namespace Vorlan;

/// <summary>How the client connects, and what it does when a session comes up, fails or drops.</summary>
public partial class GameView
{
    /// <summary>Entries of the server list that the first connect falls back to, one for each retry flag.</summary>
    private static readonly int[] fallbackServers = [0, 2];

    /// <summary>What the player had chosen before the fallbacks were tried.</summary>
    private static int? chosenServer;

    /// <summary>When the present main link came up, and how many before it were lost soon or never came up.</summary>
    private static long upSince;
    private static int lostLinks;

    /// <summary>The server list connects again by itself from this time on.</summary>
    public static long reconnectTime { get; private set; }

    /// <summary>Opens the main session unless it is open already.</summary>
    public static void connectToServer()
    {
        var session = GameSession.getInstance();
        if (session.isConnected()) return;
        LinkState.now = new LinkState();
        session.connect(AppShell.host, AppShell.port);
    }

    /// <summary>Opens the second session; the one operation of the canvas that a network thread may call.</summary>
    public static void connectToServer2()
    {
        var session = NetSession.getInstance();
        if (session.isConnected()) return;
        session.connect(AppShell.host2, AppShell.port2);
    }

    /// <summary>Reacts to what the sessions reported since the last tick. A report is taken away before its reaction runs, so one that fails doesn't repeat.</summary>
    private void handleConnectionEvents()
    {
        if (take(ref Controller.connectOkPending, Controller.MAIN_SESSION)) onMainConnected();
        if (take(ref Controller.connectOkPending, Controller.SECOND_SESSION)) onSecondConnected();
        if (take(ref Controller.disconnectPending, Controller.MAIN_SESSION))
        {
            DebugLog.info("Connection lost");
            // What still came over the lost link belongs before the loss: its reason, or a map that nobody stands on any more.
            GameSession.getInstance().update();
            onDisconnected(true);
        }
        if (take(ref Controller.disconnectPending, Controller.SECOND_SESSION))
        {
            DebugLog.info("Second connection lost");
            onSecondLost();
        }
        if (take(ref Controller.connectFailPending, Controller.MAIN_SESSION))
        {
            DebugLog.info("No connection");
            onConnectionFail(true);
        }
        if (take(ref Controller.connectFailPending, Controller.SECOND_SESSION))
        {
            DebugLog.info("No second connection");
            onSecondLost();
        }
    }

    private static bool take(ref int pending, int session) => (Interlocked.And(ref pending, ~session) & session) != 0;

    private static void onMainConnected()
    {
        upSince = SystemUtils.currentTimeMillis();
        ServerSelectScreen.useSelectedAddress();
        ServerSelectScreen.serverState = 2;
        ServerSelectScreen.storeSelection();
        LocalStore.saveLink(AppShell.host + ":" + AppShell.port);
        RequestService.getInstance().sendClientInfo();
        RequestService.getInstance().sendDeviceId();
        forgetOpenRequests();
    }

    /// <summary>Answers that the last link still owed won't come: their pictures are asked for again.</summary>
    private static void forgetOpenRequests()
    {
        SmallImageCache.dropPlaceholders();
        Effect.dropEmptyTemplates();
        Mob.dropEmptyData();
        BagRecord.dropEmpty();
        BackgroundItem.dropPlaceholders();
    }

    private static void onSecondConnected()
    {
        RequestService.getInstance().sendClientInfoSecond();
        RequestService.getInstance().sendDeviceIdSecond();
    }

    /// <summary>What the second session still owed is asked for over the main one.</summary>
    private void onSecondLost()
    {
        NetSession.getInstance().clearSendQueue();
        forgetOpenRequests();
        Controller.getInstance().askForMissingData();
        if (ServerSelectScreen.isDownloading && !RequestService.resourceViaMain) breakDownload(TextTable.connectFailed);
    }

    /// <summary>The download stands still: it is offered again.</summary>
    public static void breakDownload(string reason)
    {
        stopDownload();
        startOkDialog(reason);
    }

    /// <summary>A download ends with its link: what the server still sends must not count for the next one.</summary>
    public static void stopDownload()
    {
        GameSession.getInstance().close();
        NetSession.getInstance().close();
        clearSendQueues();
        serverSelectScreen.showDownloadPrompt();
    }

    public void onConnectionFail(bool isMainSession)
    {
        if (currentScreen is LogoScreen) tryFallbackServer();
        else loseLink(TextTable.lostConnection + ServerSelectScreen.selectedName);
    }

    public void onDisconnected(bool isMainSession)
    {
        Interlocked.Exchange(ref Controller.connectFailPending, 0);
        if (currentScreen is LogoScreen) tryFallbackServer();
        else loseLink(TextTable.connectFailed);
    }

    /// <summary>
    /// The main link is gone. Whoever waited for it or played reads why and comes to the server list. Whoever only stands
    /// before the front screens isn't disturbed: the list connects again, and so does a login.
    /// </summary>
    private void loseLink(string notice)
    {
        clearSendQueues();
        ServerSelectScreen.serverState = 0;
        delayReconnect();
        // The place in the queue needs no link.
        if (LoginScreen.reloginSeconds > 0) return;
        if (ServerSelectScreen.isDownloading)
        {
            breakDownload(notice);
            return;
        }

        bool isBeforeGame = currentScreen is ServerSelectScreen or CommandBarScreen or LoginScreen;
        bool isAwaited = ServerWaits.isPictureShown || ServerSelectScreen.waitTicks > 0 || LoginScreen.isRegistrationOpen;
        ServerSelectScreen.waitTicks = 0;
        if (isBeforeGame && !isAwaited) return;
        returnToServerList = !isBeforeGame || ServerWaits.isPictureShown;
        Char.isLoadingMap = false;
        if (!LinkState.now.hasToldWhy) startOkDialog(notice);
    }

    /// <summary>Puts off the next connect that nobody asked for, longer each time that a link didn't hold.</summary>
    private static void delayReconnect()
    {
        const int steadyMs = 20000, longestPower = 6;
        long now = SystemUtils.currentTimeMillis();
        bool wasSteady = now - upSince > steadyMs && upSince != 0;
        upSince = 0;
        lostLinks = wasSteady ? 1 : Math.Min(lostLinks + 1, longestPower);
        reconnectTime = now + (1000 << lostLinks);
    }

    /// <summary>The very first connect failed: the client still shows its logo, and the player can't choose yet.</summary>
    private static void tryFallbackServer()
    {
        ServerSelectScreen.restoreBuiltInList();
        chosenServer ??= ServerSelectScreen.selectedServer;
        for (int i = 0; i < fallbackServers.Length; i++)
        {
            int server = fallbackServers[i];
            if (ServerSelectScreen.retryFlags[i] || server >= ServerSelectScreen.serverNames.Length) continue;
            ServerSelectScreen.retryFlags[i] = true;
            chooseServer(server);
            connectToServer();
            return;
        }
        leaveLogo();
    }

    /// <summary>No server answers at the start. The player goes on to the front menu, or to the download, with the server chosen before.</summary>
    public static void leaveLogo()
    {
        // What is open may be the link to a fallback.
        GameSession.getInstance().close();
        if (chosenServer is { } server) chooseServer(server);
        delayReconnect();
        LogoScreen.splashImage = null;
        SmallImageCache.loadBigSheets();
        serverSelectScreen.showWithoutConnect();
        startOkDialog(TextTable.connectFailed);
    }

    private static void chooseServer(int server)
    {
        ServerSelectScreen.selectedServer = server;
        ServerSelectScreen.useSelectedAddress();
        ServerSelectScreen.useSelectedLanguage();
        ServerSelectScreen.storeSelection();
    }

    private static void clearSendQueues()
    {
        GameSession.getInstance().clearSendQueue();
        NetSession.getInstance().clearSendQueue();
    }
}
