namespace Vorlan;

/// <summary>How the client connects, and what it does when a session comes up, fails or drops.</summary>
public partial class GameView
{
    /// <summary>Entries of the server list that the first connect falls back to, one for each retry flag.</summary>
    private static readonly int[] fallbackServers = [0, 2];

    /// <summary>What the player had chosen before the fallbacks were tried.</summary>
    private static int? chosenServer;

    /// <summary>The server list connects once more by itself after a drop; when that fails too, the notice of the drop stays.</summary>
    private static bool isReconnecting;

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
        DebugLog.logTrace("IP2= " + AppShell.host2 + " PORT 2= " + AppShell.port2);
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
            onSecondDropped();
        }
        if (take(ref Controller.connectFailPending, Controller.MAIN_SESSION))
        {
            DebugLog.info("connect fail");
            onConnectionFail(true);
        }
        if (take(ref Controller.connectFailPending, Controller.SECOND_SESSION))
        {
            DebugLog.info("connect fail");
            onSecondFailed();
        }
    }

    private static bool take(ref int pending, int session) => (Interlocked.And(ref pending, ~session) & session) != 0;

    private static void onMainConnected()
    {
        isReconnecting = false;
        Array.Clear(ServerSelectScreen.retryFlags);
        ServerSelectScreen.useSelectedAddress();
        DebugLog.logTrace("Connect ok");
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

    private void onSecondDropped()
    {
        if (RequestService.resourceViaMain) return;
        if (currentScreen is ServerSelectScreen serverList && !ServerSelectScreen.dataReady) serverList.cancelDownload();
        else if (currentScreen is LoginScreen) onDisconnected(false);
    }

    private void onSecondFailed()
    {
        if (RequestService.resourceViaMain) return;
        if (currentScreen is ServerSelectScreen serverList && ServerSelectScreen.downloadRequested) serverList.cancelDownload();
        else if (currentScreen is LoginScreen) onConnectionFail(false);
    }

    public void onConnectionFail(bool isMainSession)
    {
        if (currentScreen is LogoScreen)
        {
            tryFallbackServer();
            return;
        }
        clearSendQueues();
        ServerSelectScreen.waitTicks = 0;
        if (Controller.isDownloading)
        {
            startOkDialogWithAction(TextTable.errorRestart, CanvasAction.exit);
            return;
        }
        LoginScreen.waiting = false;
        if (loginScreen == null) loginScreen = new LoginScreen();
        else returnToServerList = true;
        LoginScreen.serverName = ServerSelectScreen.selectedName;

        if (currentScreen is not ServerSelectScreen serverList)
        {
            startOkDialogWithAction(TextTable.lostConnection + LoginScreen.serverName, CanvasAction.closeNotice);
        }
        else
        {
            if (!isReconnecting) endDialog();
            if (!ServerSelectScreen.dataReady)
            {
                // Without data there is no menu: offer the download, which connects again.
                serverList.showDownloadPrompt();
                startOkDialog(TextTable.connectFailed);
            }
        }
        isReconnecting = false;

        Char.isLoadingMap = false;
        if (isMainSession) ServerSelectScreen.serverState = 0;
        SystemUtils.onSessionReset();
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
        // The next start begins with the player's own server again.
        chooseServer(chosenServer.Value);
        startOkDialogWithAction(TextTable.errorRestart, CanvasAction.exit);
    }

    private static void chooseServer(int server)
    {
        ServerSelectScreen.selectedServer = server;
        ServerSelectScreen.useSelectedAddress();
        ServerSelectScreen.useSelectedLanguage();
        ServerSelectScreen.storeSelection();
    }

    public void onDisconnected(bool isMainSession)
    {
        Interlocked.Exchange(ref Controller.connectFailPending, 0);
        clearSendQueues();
        returnToServerList = true;
        if (Controller.isDownloading)
        {
            startOkDialogWithAction(TextTable.errorRestart, CanvasAction.exit);
            return;
        }
        Char.isLoadingMap = false;
        if (isMainSession) ServerSelectScreen.serverState = 0;

        bool isQuiet = Main.typeClient == Main.WINDOWSPHONE && currentScreen is ServerSelectScreen or LoginScreen;
        if (!isQuiet)
        {
            startOkDialog(TextTable.connectFailed);
            isReconnecting = true;
        }
        SystemUtils.onSessionReset();
    }

    private static void clearSendQueues()
    {
        GameSession.getInstance().clearSendQueue();
        NetSession.getInstance().clearSendQueue();
    }
}
