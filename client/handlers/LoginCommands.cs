/*
 * Takes the client from the server list through login, refusal or character creation up to the
 * point where a map can be entered. Two of the handlers read a leading byte that picks the case
 * and pass the same reader on, so a helper continues right behind that byte and must read its
 * fields in message order. An accepted login resets auto-fight and the bookkeeping of awaited map
 * grids, stores the server's versions and has them checked. Handlers that open a screen or dialog
 * first close the wait picture or dialog before it.
 */
namespace Vorlan;

/// <summary>The way from the server list into the game, and the messages that belong to no map.</summary>
public partial class Controller
{
    private static RequestService requests => RequestService.getInstance();

    /// <summary>Ends every wait picture and says why; the screen below it has the way on.</summary>
    private static void stopWaiting(string reason)
    {
        GameView.endWaiting();
        GameView.startOkDialog(reason);
    }

    private static void leaveGame() => GameView.leaveGame(TextTable.connectFailed);

    private void handleNotLoginCommand(Message msg)
    {
        // Any other leading byte is ignored and the rest of the message stays unread.
        if (msg.reader.readByte() == NotLoginCommand.SERVER_LIST) readServerList(msg.reader);
    }

    private void readServerList(DataReader reader)
    {
        // A list that a server sends is not taken over: it only brings back the built-in one.
        reader.readUTF();
        // Read only to move the reader on to the byte behind it.
        reader.readByte();
        sbyte keepList = reader.readByte();

        // Once a list has arrived with keepList 1, that 1 is stored below and later lists stop
        // here. With 0 the next list reloads the built-in one again.
        if (LocalStore.loadByteRecord("AdminLink") == 1) return;
        ServerSelectScreen.loadServerList();
        LocalStore.saveByteRecord("AdminLink", keepList);
    }

    private void handleLoginRefused(Message msg)
    {
        bool guestIsVoid = msg.reader.readBoolean();
        // The text is in the message only when the guest flag is false; reading it in the other
        // case would run past the fields that were sent.
        string reason = guestIsVoid ? TextTable.connectFailed : msg.reader.readUTF();

        GameView.endWaiting();
        if (guestIsVoid) PlayerAccount.forgetGuest();
        // A quick login whose guest account is void tries again at once, without showing the
        // refusal.
        if (guestIsVoid && GameView.loginScreen is { quickAccount: true } login)
        {
            // Lowered before the new attempt, so that it does not run as a quick login, and a
            // further refusal gets as far as the dialog below.
            login.quickAccount = false;
            GameView.endDialog();
            login.doLogin();
            return;
        }
        AutoPlayPanel.instance.refuseLogin();
        GameView.startOkDialog(reason);
        // Notes when the player was told, after the dialog has been started.
        LinkState.now.toldAt = SystemUtils.currentTimeMillis();
    }

    private void handleCreateCharacter(Message msg)
    {
        if (!GameScreen.dataLoaded) GameScreen.getInstance().reloadData();
        GameView.endDialog();
        CreateCharacterScreen.isCreating = true;
        CreateCharacterScreen.getInstance().switchToMe();
    }

    private void handleShowServerList(Message msg)
    {
        GameView.dropGame();
        GameView.endDialog();
        GameView.serverSelectScreen.switchToMe();
    }

    private void handleClientTypeReset(Message msg)
    {
        Main.typeClient = msg.reader.readByte();
        // Has to come before the two saves, or it would wipe the client type and zoom level that
        // must outlast the restart.
        LocalStore.clearAll();
        LocalStore.saveByteRecord("clienttype", Main.typeClient);
        LocalStore.saveByteRecord("lastZoomlevel", Graphics.zoom);
        GameView.endWaiting();
        GameView.startOkDialogWithAction(TextTable.restartToUpdateData, CanvasAction.exit);
    }

    private void handleNotMapCommand(Message msg)
    {
        DataReader reader = msg.reader;
        // The byte selects one case; a value without a case does nothing.
        switch (reader.readByte())
        {
            case NotMapCommand.LOGIN_ACCEPTED: acceptLogin(reader); break;
            case NotMapCommand.MAPS: receiveData(DataKind.Maps, reader); break;
            case NotMapCommand.SKILLS: receiveData(DataKind.Skills, reader); break;
            case NotMapCommand.ITEMS: receiveData(DataKind.Items, reader); break;
            case NotMapCommand.MAP_GRID: readMapGrid(reader); break;
            case NotMapCommand.TOP_UP_CARD:
                GameView.endWaiting();
                TwoFieldFormScreen.getInstance().switchToMe();
                break;
            case NotMapCommand.CLEAR_TASK: Char.myChar().clearTaskAndNpcMarks(); break;
            case NotMapCommand.RENAME: askNewCharName(reader); break;
            case NotMapCommand.PK_POINTS: setOwnPkPoints(reader); break;
            case NotMapCommand.PLAIN_NOTICE: showPlainNotice(reader); break;
        }
    }

    /// <summary>
    /// The five leading bytes are versions in a fixed order, the fifth of them unused here. The
    /// power levels follow behind them, so nothing may be read in between.
    /// </summary>
    private void acceptLogin(DataReader reader)
    {
        sbyte dataVersion = reader.readByte();
        sbyte mapVersion = reader.readByte();
        sbyte skillVersion = reader.readByte();
        sbyte itemVersion = reader.readByte();
        reader.readByte();

        LoginScreen? login = GameView.loginScreen;
        login?.rememberCredentials();
        // Only one kind of stored account survives: a quick login forgets the regular one, an
        // ordinary login the guest. Without a login screen both stay as they are.
        if (login is { quickAccount: true }) PlayerAccount.forget();
        else if (login != null) PlayerAccount.forgetGuest();
        // The server may let somebody in before the time in the queue is over.
        LoginScreen.reloginSeconds = 0;
        GameScreen.autoFight = false;
        GameScreen.autoFightEnabled = false;
        GameScreen.serverDataVersion = dataVersion;
        GameScreen.serverMapVersion = mapVersion;
        GameScreen.serverSkillVersion = skillVersion;
        GameScreen.serverItemVersion = itemVersion;
        // Whoever logs in anew over the same link is owed no grids.
        pendingMapInfo = null;
        // A count left over from before would make readMapGrid drop the first grids of the new
        // session as owed to old maps.
        gridsToSkip = 0;
        // Compares what was just stored, so the four server versions must be set before it.
        checkDataVersions();

        // Last: without them nobody is kept out.
        long[] powerLevels = new long[reader.checkedCount(reader.readByte(), 8)];
        for (int i = 0; i < powerLevels.Length; i++) powerLevels[i] = reader.readLong();
        // Assigned only after the whole array is read. With a count of 3, 24 bytes must follow; if
        // they break off, the previous levels stay in force.
        GameScreen.powerLevels = powerLevels;
    }

    private void askNewCharName(DataReader reader)
    {
        int id = reader.readInt();
        GameView.endWaiting();
        GameView.endDialog();
        // The id travels inside the command, so the answer can be matched to this request when the
        // player confirms.
        var send = new Command(TextTable.ok, GameView.instance, CanvasAction.sendNewCharName, id);
        GameView.inputDialog.show(TextTable.charNameMustChange, send, TextField.ANY);
    }

    private void setOwnPkPoints(DataReader reader)
    {
        sbyte points = reader.readByte();
        GameScreen.mainTicker.addInfo(TextTable.pkPointsPrefix + " " + points);
    }

    private void showPlainNotice(DataReader reader)
    {
        string notice = reader.readUTF();
        GameView.endDialog();
        GameScreen.getInstance().resetActionState();
        GameScreen.mainTicker.addInfo(notice);
    }
}
