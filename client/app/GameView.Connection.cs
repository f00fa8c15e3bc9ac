namespace Vorlan;

/// <summary>How the client connects, and what it does when a session comes up, fails or drops.</summary>
public partial class GameView
{
    /// <summary>Entries of the server list that the first connect falls back to, one for each retry flag.</summary>
    private static readonly int[] fallbackServers = [0, 2];

    /// <summary>What the player had chosen before the fallbacks were tried.</summary>
    private static int? chosenServer;

    /// <summary>Opens the main session unless it is open already.</summary>
    public static void connectToServer()
    {
        var session = GameSession.getInstance();
        if (session.isConnected()) return;
        LinkState.now = new LinkState();
        forgetOldLink();
        session.connect(AppShell.host, AppShell.port);
    }

    /// <summary>What is still to be told of the last links must not end what comes after them.</summary>
    private static void forgetOldLink()
    {
        Interlocked.Exchange(ref Controller.disconnectPending, 0);
        Interlocked.Exchange(ref Controller.connectFailPending, 0);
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
            DebugLog.info("disconnect");
            // What still came over the lost link belongs before the loss: its reason, or a map that nobody stands on any more.
            GameSession.getInstance().update();
            onDisconnected(true);
        }
        if (take(ref Controller.disconnectPending, Controller.SECOND_SESSION))
        {
            DebugLog.info("disconnect");
            onSecondLost(endsLogin: true);
        }
        if (take(ref Controller.connectFailPending, Controller.MAIN_SESSION))
        {
            DebugLog.info("connect fail");
            onConnectionFail();
        }
        if (take(ref Controller.connectFailPending, Controller.SECOND_SESSION))
        {
            DebugLog.info("connect fail");
            onSecondLost(endsLogin: false);
        }
    }

    private static bool take(ref int pending, int session) => (Interlocked.And(ref pending, ~session) & session) != 0;

    private static void onMainConnected()
    {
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

    /// <summary>What the second session still owed is asked for over the main one. One that breaks off in a login ends it, unless it was down already; one that never came up doesn't.</summary>
    private void onSecondLost(bool endsLogin)
    {
        NetSession.getInstance().clearSendQueue();
        forgetOpenRequests();
        if (endsLogin && !RequestService.resourceViaMain && currentScreen is LoginScreen) onDisconnected(false);
        else if (!RequestService.resourceViaMain && ServerSelectScreen.isDownloading) stopDownload();
        else Controller.getInstance().askForMissingData();
    }

    /// <summary>The files that came are worth nothing without the rest: the client has to start anew.</summary>
    public static void breakDownload()
    {
        instance.returnToServerList = true;
        askForRestart();
    }

    private static void askForRestart() => startOkDialogWithAction(TextTable.errorRestart, CanvasAction.exit);

    /// <summary>A download ends with its link: what the server still sends must not count for the next one.</summary>
    public static void stopDownload()
    {
        GameSession.getInstance().close();
        clearSendQueues();
        serverSelectScreen.cancelDownload();
    }

    public void onConnectionFail()
    {
        if (currentScreen is LogoScreen)
        {
            tryFallbackServer();
            return;
        }
        if (!endLink(isMainSession: true)) return;
        // The first failure makes the login form, a later one leads back to the list.
        if (loginScreen == null) LoginScreen.getInstance();
        else returnToServerList = true;
        if (currentScreen is not ServerSelectScreen)
        {
            if (!LinkState.now.hasToldWhy) startOkDialog(TextTable.lostConnection + ServerSelectScreen.selectedName);
            return;
        }
        // A notice stays: it may tell of the loss that led here.
        endWaitDialog();
        // The download that was asked for can't begin.
        if (ServerSelectScreen.isDownloading) serverSelectScreen.showDownloadPrompt();
    }

    public void onDisconnected(bool isMainSession)
    {
        Interlocked.Exchange(ref Controller.connectFailPending, 0);
        returnToServerList = LoginScreen.reloginSeconds == 0;
        if (!endLink(isMainSession)) return;
        bool isSilent = Main.typeClient == Main.WINDOWSPHONE && currentScreen is ServerSelectScreen or LoginScreen;
        if (!isSilent && !LinkState.now.hasToldWhy) startOkDialog(TextTable.connectFailed);
    }

    /// <summary>Drops what the link still had to do. False when the player is told something else, or nothing.</summary>
    private static bool endLink(bool isMainSession)
    {
        clearSendQueues();
        // The place in a login queue needs no link.
        if (LoginScreen.reloginSeconds > 0) return false;
        if (LinkState.now.downloadRunning)
        {
            askForRestart();
            return false;
        }
        Char.isLoadingMap = false;
        if (isMainSession) ServerSelectScreen.serverState = 0;
        return true;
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
        // The next start begins with the server that the player had chosen.
        chooseServer(chosenServer.Value);
        askForRestart();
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
