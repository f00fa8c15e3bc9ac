namespace Vorlan;

/// <summary>The way onto a map: its header, the grid when the client has none of its own, and all that is on the map.</summary>
public partial class Controller
{
    private const int edgeBand = 100;

    /// <summary>A map without a packaged grid: its message waits until the server has sent one.</summary>
    private ref Message? pendingMapInfo => ref LinkState.now.pendingMapInfo;

    /// <summary>Grids still on their way for maps that the player has left again.</summary>
    private ref int gridsToSkip => ref LinkState.now.gridsToSkip;

    private void handleMapInfo(Message msg)
    {
        DataReader reader = msg.reader;
        try
        {
            int mapId = reader.readUnsignedByte();
            sbyte planet = reader.readByte();
            sbyte tileSet = reader.readByte();
            sbyte background = reader.readByte();
            reader.readByte();
            string name = reader.readUTF();
            sbyte zone = reader.readByte();

            leaveOldMap();
            MapTiles.mapId = mapId;
            MapTiles.planetId = planet;
            MapTiles.tileSet = tileSet;
            MapTiles.backgroundType = background;
            MapTiles.mapName = name;
            MapTiles.zone = zone;
        }
        catch (Exception)
        {
            leaveGame();
            throw;
        }
        if (MapTiles.loadMap(MapTiles.mapId))
        {
            enterMap(reader);
            return;
        }
        pendingMapInfo = msg;
        msg.mayHaveRest = true;
        askForGrid();
    }

    private void askForGrid()
    {
        LinkState.now.isGridDoubtful = false;
        requests.sendCurrentMapId(MapTiles.mapId);
    }

    /// <summary>The grid that was taken for an old map's may have been this one's.</summary>
    public void askForGridAgain()
    {
        gridsToSkip = 0;
        askForGrid();
    }

    private void leaveOldMap()
    {
        if (pendingMapInfo != null)
        {
            pendingMapInfo = null;
            gridsToSkip++;
        }
        Char.isLoadingMap = true;
        MapState.now = new MapState();
        GameView.endDialog();
    }

    /// <summary>The grid of the map that waits for it.</summary>
    private void readMapGrid(DataReader reader)
    {
        bool isAwaited = !takeOwedGrid() && pendingMapInfo != null;
        int width, height;
        sbyte[] tiles;
        try
        {
            width = reader.readUnsignedByte();
            height = reader.readUnsignedByte();
            tiles = readBytes(reader, width * height);
        }
        catch (Exception)
        {
            if (isAwaited) leaveGame();
            throw;
        }
        if (!isAwaited) return;

        DataReader mapInfo = pendingMapInfo!.reader;
        pendingMapInfo = null;
        MapTiles.mapWidth = width;
        MapTiles.mapHeight = height;
        MapTiles.tileIds = Array.ConvertAll(tiles, tile => (int)(byte)tile);
        MapTiles.tileTypes = new int[tiles.Length];
        enterMap(mapInfo);
    }

    /// <summary>Tells whether this grid belongs to a map that the player has left again.</summary>
    private bool takeOwedGrid()
    {
        if (gridsToSkip == 0) return false;
        gridsToSkip--;
        LinkState.now.isGridDoubtful = true;
        return true;
    }

    /// <summary>Enters the map with whatever its message holds: half a map can be played, a dead window can't.</summary>
    private void enterMap(DataReader reader)
    {
        int arrivalMode = 0;
        try
        {
            arrivalMode = readMapInfo(reader);
        }
        catch (Exception failure)
        {
            DebugLog.failure("Map " + MapTiles.mapId + " is not complete: ", failure);
        }
        try
        {
            finishMapEntry(arrivalMode);
            GameScreen.cameraX = GameScreen.cameraTargetX;
            GameScreen.cameraY = GameScreen.cameraTargetY;
        }
        catch (Exception)
        {
            leaveGame();
            throw;
        }
        finally
        {
            Char.isLoadingMap = false;
            SystemUtils.freeMemory();
        }
    }

    /// <summary>Reads all that is on the map and answers how the own character arrives.</summary>
    private int readMapInfo(DataReader reader)
    {
        placeOwnChar(reader.readShort(), reader.readShort());
        readWaypoints(reader);
        readMobs(reader);
        reader.readByte();
        readNpcs(reader);
        readMapItems(reader);
        readDecorations(reader);
        MapTiles.bgVariant = reader.readByte();
        int arrivalMode = reader.readByte();
        MapTiles.mirrored = reader.available() > 0 && reader.readByte() != 0;
        return arrivalMode;
    }

    private static void placeOwnChar(int x, int y)
    {
        var me = Char.myChar();
        me.cx = me.lastSentX = me.groundX = x;
        me.cy = me.lastSentY = me.groundY = y;
        int mapRight = MapTiles.mapWidth * MapTiles.tileSize;
        if (x >= 0 && x <= edgeBand) me.dir = 1;
        else if (x >= mapRight - edgeBand && x <= mapRight) me.dir = -1;

        PlayerInfoTicker ticker = GameScreen.mainTicker;
        if (!ticker.isFinished)
        {
            ticker.x = x - GameScreen.cameraX;
            ticker.y = y - GameScreen.cameraY;
        }
    }

    private static void readWaypoints(DataReader reader)
    {
        int count = reader.readByte();
        for (int i = 0; i < count; i++)
        {
            short minX = reader.readShort();
            short minY = reader.readShort();
            short maxX = reader.readShort();
            short maxY = reader.readShort();
            bool isEntrance = reader.readBoolean();
            bool isOffline = reader.readBoolean();
            // A waypoint enters the map's list by itself, unless the own character can't use it.
            _ = new Waypoint(minX, minY, maxX, maxY, isEntrance, isOffline, reader.readUTF());
        }
    }

    private static void readMobs(DataReader reader)
    {
        int count = reader.readByte();
        Mob.mapTemplateIds.removeAllElements();
        for (int i = 0; i < count; i++) GameScreen.mobs.addElement(readMob(reader, i));
        releaseMobData();

        var me = Char.myChar();
        if (me.summonedMob != null && GameScreen.findMobById(me.summonedMob.mobId) == null)
        {
            me.summonedMob.loadData();
            me.summonedMob.x = me.cx;
            me.summonedMob.y = me.cy - 40;
            GameScreen.mobs.addElement(me.summonedMob);
        }
    }

    /// <summary>Drops the pictures of monsters that this map does not have.</summary>
    private static void releaseMobData()
    {
        for (int i = Mob.loadedDataIds.size() - 1; i >= 0; i--)
        {
            string id = Mob.loadedDataIds.elementAt(i)!;
            if (Mob.isTemplateOnMap(id)) continue;
            int template = int.Parse(id);
            if (template < Mob.templates.Length) Mob.templates[template].data = null;
            Mob.loadedDataIds.removeElementAt(i);
        }
    }

    private static void readNpcs(DataReader reader)
    {
        int count = reader.readByte();
        for (int i = 0; i < count; i++)
        {
            sbyte status = reader.readByte();
            short x = reader.readShort();
            short y = reader.readShort();
            sbyte templateId = reader.readByte();
            short avatar = reader.readShort();
            if (templateId < 0 || templateId >= Npc.templates.Length || !isNpcShown(templateId)) continue;
            if (templateId == BeanTree.npcTemplateId)
            {
                GameScreen.beanTree = new BeanTree(i, status, x, y, templateId, avatar);
                GameScreen.npcs.addElement(GameScreen.beanTree);
                requests.sendBeanTreeAction(BeanTreeStep.SEND_STATE);
            }
            else
            {
                GameScreen.npcs.addElement(new Npc(i, status, x, y + 3, templateId, avatar));
            }
        }
    }

    /// <summary>Some people only turn up once the quests have come that far.</summary>
    private static bool isNpcShown(int templateId)
    {
        QuestTask? quest = Char.myChar().currentTask;
        int task = quest?.taskId ?? 0;
        return templateId switch
        {
            6 => false,
            7 or 8 or 9 => task > 7 || task == 7 && quest!.stepIndex >= 2,
            16 => task >= 6,
            _ => true,
        };
    }

    private static void readMapItems(DataReader reader)
    {
        int count = reader.readByte();
        for (int i = 0; i < count; i++)
        {
            ItemMap item = readMapItem(reader);
            if (findMapItem(item.id) == null) GameScreen.mapItems.addElement(item);
        }
    }
}
