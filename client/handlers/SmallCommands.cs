/*
 * Stores short server messages in the fields that other code reads: image checks, tile types,
 * notifications and a few values of the own or the viewed character. The handlers don't depend on
 * each other. The larger tables are built in local arrays and assigned when they are complete.
 */
namespace Vorlan;

/// <summary>Small tables and switches.</summary>
public partial class Controller
{
    private void handleSmallImageChecks(Message msg)
    {
        sbyte[] checks = readBytes(msg.reader, msg.reader.readShort());
        SmallImageCache.checkBytes = checks;
        SmallImageCache.count = (short)checks.Length;
        // A fresh array of the same length drops the cached strips, so that none outlives the
        // check values it was loaded under.
        SmallImageCache.entries = new FrameStrip?[checks.Length];
    }

    private void handleBackgroundImageChecks(Message msg)
        => BackgroundItem.imageVersions = readBytes(msg.reader, msg.reader.readShort());

    /// <summary>Which tiles of a set are ground, walls or water.</summary>
    private void handleTileTypes(Message msg)
    {
        DataReader reader = msg.reader;
        var flags = new int[reader.checkedCount(reader.readByte(), 1)][];
        var tiles = new int[flags.Length][][];
        for (int set = 0; set < flags.Length; set++)
        {
            // An entry takes at least five bytes: the int of flags and the count of its tiles.
            flags[set] = new int[reader.checkedCount(reader.readByte(), 5)];
            tiles[set] = new int[flags[set].Length][];
            for (int i = 0; i < flags[set].Length; i++)
            {
                flags[set][i] = reader.readInt();
                // The detour over byte keeps ids above 127 positive: the signed value -56 becomes
                // 200.
                tiles[set][i] = Array.ConvertAll(readBytes(reader, reader.readByte()), tile => (int)(byte)tile);
            }
        }
        // Both tables share their indices, so flags and tiles at the same set and position belong
        // together and must be replaced together.
        MapTiles.typeFlagTable = flags;
        MapTiles.typeIdTable = tiles;
    }

    /// <summary>The panel's list of notifications; those that the player has opened have a record of their own.</summary>
    private void handleNotifications(Message msg)
    {
        const int NO_RECORD = -1;
        DataReader reader = msg.reader;
        // A negative count is taken as zero and gives an empty list.
        var notices = new NotificationRecord[reader.checkedCount(Math.Max((sbyte)0, reader.readByte()), 6)];
        for (int i = 0; i < notices.Length; i++)
        {
            short id = reader.readShort();
            // The id as text is the key of the record; whatever value is stored, its mere presence
            // means read.
            bool isRead = LocalStore.loadByteRecord(id.ToString()) != NO_RECORD;
            notices[i] = new NotificationRecord { id = id, title = reader.readUTF(), text = reader.readUTF(), isRead = isRead };
        }
        replaceAll(GamePanel.notices, notices);
    }

    private void handleOwnHat(Message msg)
    {
        // Only a 0 is followed by a hat id.
        if (msg.reader.readByte() != 0)
            return;
        Char.myChar().hatId = msg.reader.readShort();
        SoundManager.getInstance().buildOptionTexts();
    }

    private void handleDeleteAccountEntry(Message msg) => SoundManager.showDeleteAccount = msg.reader.readByte() != 0;

    private void handlePlayerPower(Message msg)
    {
        Char? viewed = GameView.panel.viewedChar;
        // The value isn't used, but must be read to reach the power behind it.
        msg.reader.readInt();
        long power = viewed == null ? 0 : msg.reader.readLong();
        string title = viewed == null ? "" : msg.reader.readUTF();

        // Also hides the dialog when no character is being viewed.
        InfoDialog.hide();
        if (viewed == null)
            return;
        viewed.power = power;
        viewed.petInfoText = title;
    }
}
