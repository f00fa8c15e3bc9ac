/*
 * Tracks the four kinds of game data through one flag a kind in LoginScreen.pendingDownloads.
 * requestData sets a flag, receiveData clears it once the answer is complete, and askForMap goes
 * on only when none is set. A failure that reaches receiveData leads to one repeat request,
 * remembered in askedAgain; a second one, or a record that can't be written, ends in leaveGame.
 */
namespace Vorlan;

/// <summary>
/// The four kinds of game data. After a login each kind is loaded from the local records when its version is the server's,
/// and asked for otherwise; once all four are there, the client asks for its map.
/// </summary>
public partial class Controller
{
    /// <summary>In the order of <see cref="LoginScreen.pendingDownloads"/>.</summary>
    private enum DataKind
    {
        Game,
        Maps,
        Skills,
        Items,
    }

    private const sbyte noVersion = -1;
    private static readonly DataKind[] dataKinds = Enum.GetValues<DataKind>();
    /// <summary>
    /// The order is that of the blocks in the message: readGameData saves block i under name i, so
    /// a moved name would get the wrong block.
    /// </summary>
    private static readonly string[] gameDataRecords = ["VL_dart", "VL_arrow", "VL_effect", "VL_image", "VL_part", "VL_skill"];
    private bool[] askedAgain => LinkState.now.askedAgain;

    private void checkDataVersions()
    {
        Array.Clear(askedAgain);
        foreach (DataKind kind in dataKinds)
        {
            // requestData sets the flag again, so after the loop just the kinds that were asked
            // for are pending.
            LoginScreen.pendingDownloads[(int)kind] = false;
            if (!isCurrent(kind) || !loadStored(kind)) requestData(kind);
        }
        // Any request has set dataLoaded to false. If it is still true, all data were in memory
        // already and the tables need no second reading.
        askForMap(!GameScreen.dataLoaded);
    }

    private static bool isCurrent(DataKind kind) => kind switch
    {
        DataKind.Game => GameScreen.dataVersion == GameScreen.serverDataVersion,
        DataKind.Maps => GameScreen.mapVersion == GameScreen.serverMapVersion,
        DataKind.Skills => GameScreen.skillVersion == GameScreen.serverSkillVersion,
        _ => GameScreen.itemVersion == GameScreen.serverItemVersion,
    };

    private void requestData(DataKind kind)
    {
        GameScreen.dataLoaded = false;
        // receiveData takes an answer without this flag for data that nobody waits for, and would
        // not go on to the map.
        LoginScreen.pendingDownloads[(int)kind] = true;
        switch (kind)
        {
            case DataKind.Game:
                GameScreen.dataVersion = noVersion;
                requests.requestUpdateData();
                break;
            case DataKind.Maps:
                GameScreen.mapVersion = noVersion;
                requests.requestMapUpdate();
                break;
            case DataKind.Skills:
                GameScreen.skillVersion = noVersion;
                requests.requestSkillUpdate();
                break;
            case DataKind.Items:
                GameScreen.itemVersion = noVersion;
                // Parts of an earlier answer must not count towards the new one, or storeItemData
                // could take an incomplete set for a whole one.
                itemKindsRead.Clear();
                requests.requestItemUpdate();
                break;
        }
    }

    /// <summary>False when the data must come from the server although their version is right.</summary>
    private bool loadStored(DataKind kind)
    {
        try
        {
            // With dataLoaded set, the first three kinds match no case and their version alone
            // decides. Items are read from their records either way.
            switch (kind)
            {
                case DataKind.Game when !GameScreen.dataLoaded:
                    // Only the presence of the records is checked here; the tables are loaded by
                    // loadDataTables, when nothing is pending any more.
                    return Array.TrueForAll(gameDataRecords, name => LocalStore.loadRecord(name) != null);
                case DataKind.Maps when !GameScreen.dataLoaded:
                    readMapTemplates(openRecord("VLmap"));
                    break;
                case DataKind.Skills when !GameScreen.dataLoaded:
                    readSkillData(openRecord("VLskill"));
                    break;
                case DataKind.Items:
                    foreach (int part in storedItemKinds)
                    {
                        int partRead = readItemData(openRecord("VLitem" + part), out sbyte version);
                        if (partRead != part) throw new InvalidDataException($"VLitem{part} holds part {partRead}");
                        GameScreen.itemVersion = version;
                    }
                    break;
            }
            // The readers have put the version found in the record into GameScreen, so a record
            // that holds another version than expected fails here and its data are requested.
            return isCurrent(kind);
        }
        catch (Exception failure)
        {
            // A missing or broken record doesn't stop the login: false makes checkDataVersions
            // request the kind.
            DebugLog.failure("Stored " + kind + " data are asked for again: ", failure);
            return false;
        }
    }

    /// <summary>
    /// Throws on a missing record, so that it takes the same way through the catch in loadStored as
    /// a broken one.
    /// </summary>
    private static DataReader openRecord(string name)
        => new(LocalStore.loadRecord(name) ?? throw new FileNotFoundException("no record " + name));

    private void handleGameData(Message msg) => receiveData(DataKind.Game, msg.reader);

    private void receiveData(DataKind kind, DataReader reader)
    {
        // Only items come in several parts; until the last one the flag stays set and the map has
        // to wait.
        bool isComplete = true;
        try
        {
            switch (kind)
            {
                case DataKind.Game: readGameData(reader); break;
                case DataKind.Maps: storeMapTemplates(reader); break;
                case DataKind.Skills: storeSkillData(reader); break;
                case DataKind.Items: isComplete = storeItemData(reader); break;
            }
        }
        catch (Exception failure)
        {
            string reason = reasonOf(failure);
            // The order of the test matters, because askAgain sends a request: when storing
            // failed, nothing is requested and the game is left at once.
            if (reason == TextTable.cannotStore || !askAgain(kind)) GameView.leaveGame(reason);
            // Thrown on even after a repeat request. The flag set by requestData stays, so the map
            // waits for the new answer.
            throw;
        }
        if (!isComplete) return;
        if (!LoginScreen.pendingDownloads[(int)kind])
        {
            // Nobody waits for them, so nobody else will read their tables.
            if (kind == DataKind.Game) loadDataTables();
            return;
        }
        LoginScreen.pendingDownloads[(int)kind] = false;
        askForMap(true);
    }

    /// <summary>What the player can do something about: a full disk, or a folder that can't be written.</summary>
    private static string reasonOf(Exception failure) =>
        failure is IOException and not EndOfStreamException or UnauthorizedAccessException ? TextTable.cannotStore : TextTable.connectFailed;

    /// <summary>Data that can't be read are asked for once more in each login.</summary>
    private bool askAgain(DataKind kind)
    {
        if (askedAgain[(int)kind]) return false;
        askedAgain[(int)kind] = true;
        requestData(kind);
        return true;
    }

    /// <summary>
    /// The copy is taken before reading moves the reader on, and saved only after the reading
    /// succeeded, so an unreadable message doesn't replace a stored record. The version is saved
    /// last and so never runs ahead of its data.
    /// </summary>
    private void storeMapTemplates(DataReader reader)
    {
        sbyte[] record = copyRest(reader);
        readMapTemplates(reader);
        LocalStore.saveRecord("VLmap", record);
        LocalStore.saveRecord("VLmapVersion", [GameScreen.mapVersion]);
    }

    /// <summary>
    /// Keeps the same order as the maps; readSkillData sets the skillVersion that is saved at the
    /// end.
    /// </summary>
    private void storeSkillData(DataReader reader)
    {
        sbyte[] record = copyRest(reader);
        readSkillData(reader);
        LocalStore.saveRecord("VLskill", record);
        LocalStore.saveRecord("VLskillVersion", [GameScreen.skillVersion]);
    }

    /// <summary>
    /// Called after each completed answer, but passes only with the last one. With Maps and Items
    /// pending, the arrival of Maps returns here at the first line and that of Items goes on.
    /// </summary>
    private void askForMap(bool loadTables)
    {
        if (LoginScreen.pendingDownloads.Contains(true)) return;
        if (loadTables)
        {
            loadDataTables();
            // A table that could not be read has dropped the version.
            if (GameScreen.dataVersion == noVersion && askAgain(DataKind.Game)) return;
            // Also reached when the game data were already asked for twice; the login then goes on
            // with the tables as they are.
            GameScreen.dataLoaded = true;
        }
        requests.requestMapTemplate();
        SystemUtils.freeMemory();
        requests.sendClientReady();
    }

    /// <summary>The second link was lost with the answers that it owed.</summary>
    public void askForMissingData()
    {
        foreach (DataKind kind in dataKinds)
        {
            // For items this starts all parts afresh, also those that came before the link was
            // lost, since requestData empties itemKindsRead.
            if (LoginScreen.pendingDownloads[(int)kind]) requestData(kind);
        }
    }

    private static void loadDataTables()
    {
        var screen = GameScreen.getInstance();
        screen.loadDartData();
        screen.loadEffectData();
        screen.loadArrowData();
        screen.loadSkillData();
        screen.reloadData();
    }
}
