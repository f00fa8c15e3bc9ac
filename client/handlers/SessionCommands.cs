namespace Vorlan;

public static partial class Controller2
{
    private static void handleAccountInfo(Message msg)
    {
        sbyte sampleValues = msg.reader.readByte();
        GameView.endDialog();
        GameView.endWaiting();
        GameView.accountScreen ??= new AccountInfoScreen(sampleValues);
        GameView.accountScreen.switchToMe();
    }

    /// <summary>The server sends the player to another one; the server list connects and logs in there.</summary>
    private static void handleChangeServer(Message msg)
    {
        int server = msg.reader.readByte();
        if (server < 0 || server >= ServerSelectScreen.serverNames.Length) return;
        ServerSelectScreen.selectedServer = server;
        GameView.resetToLoginScreen(GameView.serverSelectScreen);
        GameSession.getInstance().close();
        GameView.endDialog();
        ServerSelectScreen.reconnectPending = true;
        ServerSelectScreen.reconnectTicks = 0;
    }

    /// <summary>The login screen counts down, then logs in again.</summary>
    private static void handleLoginWait(Message msg)
    {
        LoginScreen.reloginSeconds = Math.Max((short)0, msg.reader.readShort());
        LoginScreen.reloginLastTime = SystemUtils.currentTimeMillis();
        // Only the login screen counts.
        if (LoginScreen.reloginSeconds > 0 && GameView.currentScreen is not LoginScreen) LoginScreen.getInstance().switchToMe();
        GameView.endDialog();
    }

    private static void handleRelogin(Message msg)
    {
        string user = PlayerAccount.user;
        string password = PlayerAccount.password;
        bool canLogin = GameView.loginScreen != null && user != "" && password != "";
        if (msg.reader.readByte() != 1 || !canLogin) return;
        leaveOldGame();
        GameView.loginScreen!.quickAccount = false;
        // While the add-on logs in by itself, its account goes in place of this one.
        RequestService.getInstance().sendLogin(user, password, AppShell.version, LoginKind.ACCOUNT);
    }

    /// <summary>It must not go on below the wait picture, and a refusal needs a screen with a way on.</summary>
    private static void leaveOldGame()
    {
        GameView.dropGame();
        GameView.loginScreen!.switchToMe();
        Char.isLoadingMap = true;
    }

    private static void handleGuestLogin(Message msg)
    {
        string name = msg.reader.readUTF();
        if (GameView.loginScreen == null) return;
        leaveOldGame();
        GameView.loginScreen.quickAccount = true;
        GameView.connectToServer();
        bool isStored = PlayerAccount.storeGuest(name);
        RequestService.getInstance().sendClientInfo();
        if (!isStored)
        {
            // The answers to a login would take the notice away before it is read: its OK logs in.
            GameView.endWaiting();
            GameView.startOkDialogWithAction(TextTable.cannotStore, CanvasAction.logIn);
            return;
        }
        // While the add-on logs in by itself, its account goes in place of this one.
        RequestService.getInstance().sendLogin(name, "", AppShell.version, LoginKind.GUEST);
    }

    private static void handlePing(Message msg) => RequestService.getInstance().sendPingEcho();

    private static void handlePing2(Message msg) => RequestService.getInstance().sendPingEcho2();

    /// <summary>The server keeps records with the client, each under a number.</summary>
    private static void handleStoredRecord(Message msg)
    {
        switch (msg.reader.readByte())
        {
            case RecordStep.STORE: storeRecord(msg.reader); break;
            case RecordStep.SEND: sendRecord(msg.reader); break;
        }
    }

    private static void storeRecord(DataReader reader)
    {
        const int mostRecords = 500;
        string name = reader.readInt().ToString();
        sbyte[] data = Controller.readBytes(reader, reader.readShort());
        if (LocalStore.loadRecord(name) == null && LocalStore.countNumbered() >= mostRecords)
        {
            DebugLog.warnOnce($"The server may keep {mostRecords} records here, no more.");
            return;
        }
        LocalStore.saveRecord(name, data);
    }

    private static void sendRecord(DataReader reader)
    {
        const int notFound = -1;
        int number = reader.readInt();
        sbyte[]? record = LocalStore.loadRecord(number.ToString());
        RequestService.getInstance().sendServerData(RecordStep.SEND, record == null ? notFound : number, record);
    }

    private static void handleImageSources(Message msg)
    {
        DataReader reader = msg.reader;
        int count = reader.checkedCount(reader.readShort(), 3);
        var sources = new ObjectList<ImageSourceList>();
        for (int i = 0; i < count; i++)
        {
            string name = reader.readUTF();
            sources.addElement(new ImageSourceList(name, reader.readByte()));
        }
        ImageSourceList.serverList = sources;
        ImageSourceList.load();
        ImageSourceList.save();
    }
}
