/*
 * Handles what concerns a map as a whole: leaving it, choosing a zone or destination, the summoned
 * dragon, ships and the tables of tile types. Leaving only marks the state and clears the targets;
 * finishMapEntry later lifts Char.isChangingMap again. The dragon's map and zone are kept in
 * static fields of GameScreen, so isDragonHere can compare them with the current map, also after a
 * change of map. Lists and tables are read completely into local arrays before they replace the
 * ones in use.
 */
namespace Vorlan;

/// <summary>What happens to a whole map: leaving it, its zones, the summoned dragon, ships.</summary>
public partial class Controller
{
    private void handleLeaveMap(Message msg)
    {
        var me = Char.myChar();
        Char.isChangingMap = true;
        // Marks the current MapState only; leaveOldMap puts a fresh one in its place when the next
        // map's header arrives.
        MapState.now.isLeft = true;
        me.mobFocus = null;
        me.npcFocus = null;
        me.charFocus = null;
        me.itemFocus = null;
        // Targets belong to the map being left; a focus kept here would point at something that is
        // not on the next map.
        me.focusCandidates.removeAllElements();
        me.duelTargetId = Char.NOBODY;
        me.killTargetId = Char.NOBODY;

        var screen = GameScreen.getInstance();
        screen.resetActionState();
        screen.center = null;
    }

    private void handleZoneList(Message msg) => GameScreen.getInstance().openZoneList(msg);

    /// <summary>Places to travel to, each with a second line.</summary>
    private void handleTransportList(Message msg)
    {
        DataReader reader = msg.reader;
        int count = reader.checkedCount(reader.readByte(), 4);
        string[] names = new string[count];
        string[] infos = new string[count];
        for (int i = 0; i < count; i++)
        {
            names[i] = reader.readUTF();
            infos[i] = reader.readUTF();
        }

        // Both arrays have the same length and order, so index i names a place and its second
        // line.
        GameView.panel.transportMapNames = names;
        GameView.panel.transportMapInfos = infos;
        GameView.panel.openTransportList();
        GameView.panel.show();
    }

    private void handleResetActionState(Message msg) => GameScreen.getInstance().resetActionState();

    private void handleSummonedDragon(Message msg)
    {
        switch (msg.reader.readByte())
        {
            case 0: summonDragon(msg.reader); break;
            case 1: dismissDragon(); break;
        }
    }

    private static void summonDragon(DataReader reader)
    {
        int mapId = reader.readShort();
        // This short and the string further down are not used, but must be read to reach the
        // fields behind them.
        reader.readShort();
        int zone = reader.readUnsignedByte();
        int summonerId = reader.readInt();
        reader.readUTF();
        int x = reader.readShort();
        int y = reader.readShort();
        bool isBig = reader.readByte() == 1;

        var screen = GameScreen.getInstance();
        screen.bigSummon = isBig;
        screen.summonX = x;
        screen.summonY = y;
        // Map and zone must be stored before isDragonHere is asked below, since it compares
        // exactly these two fields.
        GameScreen.dragonMapId = mapId;
        GameScreen.dragonZoneId = zone;
        // The summoner gets the special mode with true and loses the open panel; others in the
        // same zone get it with false; players elsewhere see at most a fade, and only from zoom 2
        // on.
        if (summonerId == Char.myChar().charId)
        {
            GameView.panel.hide();
            screen.startSpecialMode(true);
        }
        else if (isDragonHere())
        {
            screen.startSpecialMode(false);
        }
        else if (Graphics.zoom >= 2)
        {
            screen.startFade();
        }
    }

    private static void dismissDragon()
    {
        var screen = GameScreen.getInstance();
        if (isDragonHere())
        {
            screen.endSpecialMode();
            return;
        }
        // Players elsewhere never entered the special mode through this summoning, so only the
        // dimming and the size flag are taken back.
        screen.dimmed = false;
        screen.bigSummon = false;
    }

    /// <summary>A character leaves the map. Messages for the own one wait until it has left.</summary>
    private void handleTeleport(Message msg)
    {
        const int shipOfRace = 1;
        const int vanish = 2;
        const int bigShip = 3;
        const int travelTicks = 500;
        const int vanishTicks = 50;

        int charId = msg.reader.readInt();
        int kind = msg.reader.readByte();
        InfoDialog.hide();
        Char? c = findChar(charId);
        // Kind 0 and unknown characters end here, though the info dialog is already hidden by
        // then.
        if (kind == 0 || c == null) return;
        bool isMine = c == Char.myChar();
        if (isMine)
        {
            // Holds back the following messages while the own character is still departing; others
            // depart without stopping the queue.
            queuePaused = true;
            MapState.now.isLeft = true;
            // Vanishing locks input for 50 ticks, any other kind for 500.
            GameScreen.inputUnlockTicks = kind == vanish ? vanishTicks : travelTicks;
            GameScreen.getInstance().center = null;
        }
        switch (kind)
        {
            case vanish:
                c.showAppearEffect();
                break;
            case shipOfRace:
                // The race itself serves as the ship kind: a character of race 2 leaves in ship 2.
                // The big ship passes its own 3 instead.
                leaveInShip(c, isMine, c.race);
                break;
            case bigShip:
                leaveInShip(c, isMine, bigShip);
                break;
        }
    }

    private static void leaveInShip(Char c, bool isMine, int shipKind)
    {
        var ship = new TeleportShip(c.cx, c.cy, c.head, c.dir, TeleportShip.MODE_DEPARTURE, isMine, shipKind);
        if (!isMine)
        {
            // Only another character's ship carries an id and marks its passenger as leaving; the
            // own ship is known by isMine.
            ship.charId = c.charId;
            c.leavingInShip = true;
        }
        TeleportShip.add(ship);
    }

    /// <summary>Which tiles of a set are ground, walls or water.</summary>
    private void handleTileTypes(Message msg)
    {
        DataReader reader = msg.reader;
        int[][] flags = new int[reader.checkedCount(reader.readByte(), 1)][];
        int[][][] tiles = new int[flags.Length][][];
        for (int set = 0; set < flags.Length; set++)
        {
            // An entry takes at least 5 bytes: 4 for the flag and 1 for the number of tiles behind
            // it.
            flags[set] = new int[reader.checkedCount(reader.readByte(), 5)];
            tiles[set] = new int[flags[set].Length][];
            for (int i = 0; i < flags[set].Length; i++)
            {
                flags[set][i] = reader.readInt();
                // Tile numbers are unsigned: the cast to byte turns a signed -56 into 200 before
                // it widens to int.
                tiles[set][i] = Array.ConvertAll(readBytes(reader, reader.readByte()), tile => (int)(byte)tile);
            }
        }
        // The tables run in parallel: the flag at [set][i] applies to all tiles listed at [set][i]
        // in the other one.
        MapTiles.typeFlagTable = flags;
        MapTiles.typeIdTable = tiles;
    }
}
