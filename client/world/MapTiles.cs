namespace Vorlan;

/// <summary>The current map: its grid of tiles, what the tiles do, and what stands on them. A server message fills it at each map entry.</summary>
public static partial class MapTiles
{
    /// <summary>Edge of a tile in logical pixels.</summary>
    public const sbyte tileSize = 24;

    public static ref int mapId => ref MapState.now.mapId;
    public static ref int zone => ref MapState.now.zone;
    public static ref sbyte planetId => ref MapState.now.planetId;
    public static ref string mapName => ref MapState.now.mapName;

    /// <summary>Names of all maps by id.</summary>
    public static string[] mapNames = [];

    /// <summary>Name of a map; empty when there is no such map.</summary>
    public static string nameOf(int mapId) => (uint)mapId < (uint)mapNames.Length ? mapNames[mapId] : "";

    /// <summary>The house where a race begins and its bean tree grows.</summary>
    public static bool isHome(int mapId) => mapId is 21 or 22 or 23;

    /// <summary>Size in tiles.</summary>
    public static int mapWidth;
    public static int mapHeight;
    public static int pixelWidth;
    public static int pixelHeight;

    /// <summary>Picture number of each cell, row by row; 0 is empty.</summary>
    public static int[] tileIds = [];

    /// <summary>What each cell does to those who touch it, as bits of <see cref="TileFlag"/>.</summary>
    public static int[] tileTypes = [];

    public static ref int tileSet => ref MapState.now.tileSet;
    public static int loadedTileSet = -1;

    /// <summary>By tile set - 1: flags, and for each flag the tiles that carry it.</summary>
    public static int[][] typeFlagTable = [];
    public static int[][][] typeIdTable = [];

    /// <summary>Type of the scenery behind the map, and its season or hour.</summary>
    public static ref int backgroundType => ref MapState.now.backgroundType;
    public static ref int bgVariant => ref MapState.now.bgVariant;

    /// <summary>Scenery whose pictures are loaded.</summary>
    public static int loadedBgId = -1;
    public static int loadedBgVariant = -1;

    /// <summary>Planet whose map picture is loaded.</summary>
    public static int loadedPlanet = -1;

    /// <summary>The map lies in the dark, and its decorations stand a second time mirrored.</summary>
    public static ref bool mirrored => ref MapState.now.mirrored;

    public static ObjectList<Waypoint> waypoints => MapState.now.waypoints;
    public static readonly ObjectList<BackgroundItem> backgroundTemplates = new();
    public static ObjectList<BackgroundItem> backgroundItems => MapState.now.backgroundItems;

    public const int leftSide = -1;
    public const int rightSide = 1;

    public static readonly int[] noSkillMaps = [21, 22, 23, 39, 40, 41];

    /// <summary>Whether an exit lies at this side of the map, for somebody at this height.</summary>
    public static bool hasExitAt(int side, int y = int.MaxValue)
    {
        for (int i = 0; i < waypoints.size(); i++)
        {
            Waypoint exit = waypoints.items[i];
            if (exit.minY > y && !isLeftThroughTheAir()) continue;
            if (side == leftSide ? exit.minX < tileSize : exit.maxX > pixelWidth - tileSize) return true;
        }
        return false;
    }

    /// <summary>These maps are left anywhere above a line, not only through the rectangle of an exit.</summary>
    public static bool isLeftThroughTheAir() => mapId == 47 || isMapGroup45();

    /// <summary>Reads the packaged grid of a map. Without a whole one nothing changes, and the answer is false.</summary>
    public static bool loadMap(int mapId)
    {
        var file = ResourceLoader.openResource("/mymap/" + mapId);
        if (file == null || file.available() < 2) return false;
        int width = file.readUnsignedByte();
        int height = file.readUnsignedByte();
        int cells = width * height;
        int length = file.available();
        if (length < cells) return false;

        int[] ids = new int[length];
        for (int i = 0; i < cells; i++) ids[i] = file.readUnsignedByte();
        mapWidth = width;
        mapHeight = height;
        tileIds = ids;
        tileTypes = new int[length];
        return true;
    }

    /// <summary>Works out the map's size in pixels and gives each cell the flags of its tile.</summary>
    public static void loadTileTypes(int tileSet)
    {
        pixelWidth = tileSize * mapWidth;
        pixelHeight = tileSize * mapHeight;
        try
        {
            int[] flagsOfTile = collectFlags(tileSet);
            for (int i = 0; i < mapWidth * mapHeight; i++) tileTypes[i] |= flagsOfTile[tileIds[i]];
        }
        catch (IndexOutOfRangeException failure)
        {
            DebugLog.failure("What the tiles do can't be worked out: ", failure);
            GameView.startOkDialogWithAction(TextTable.errorRestart, CanvasAction.exit);
        }
    }

    private static int[] collectFlags(int tileSet)
    {
        int[] flagsOfTile = new int[256];
        int[] flags = typeFlagTable[tileSet - 1];
        for (int k = 0; k < flags.Length; k++)
        {
            foreach (int tile in typeIdTable[tileSet - 1][k]) flagsOfTile[tile & 0xFF] |= flags[k];
        }
        return flagsOfTile;
    }

    /// <summary>Flags of a cell; 0 outside the map.</summary>
    public static int tileTypeAtTile(int tx, int ty)
    {
        if ((uint)tx >= (uint)mapWidth || (uint)ty >= (uint)mapHeight) return 0;
        int cell = tx + ty * mapWidth;
        return cell < tileTypes.Length ? tileTypes[cell] : 0;
    }

    /// <summary>Flags of the cell under a map pixel; 0 outside the map.</summary>
    public static int tileTypeAt(int px, int py) => px < 0 || py < 0 ? 0 : tileTypeAtTile(px / tileSize, py / tileSize);

    /// <summary>True when the cell under the pixel has all bits of the mask.</summary>
    public static bool isTileType(int px, int py, int mask) => (tileTypeAt(px, py) & mask) == mask;

    public static void setTileType(int px, int py, int mask)
    {
        if (isInside(px, py)) tileTypes[px / tileSize + py / tileSize * mapWidth] |= mask;
    }

    public static void clearTileType(int px, int py, int mask)
    {
        if (isInside(px, py)) tileTypes[px / tileSize + py / tileSize * mapWidth] &= ~mask;
    }

    private static bool isInside(int px, int py) => px >= 0 && py >= 0 && px < mapWidth * tileSize && py < mapHeight * tileSize;

    public static int snapToTileX(int x) => x - x % tileSize;

    public static int snapToTileY(int y) => y - y % tileSize;

    public static BackgroundItem? findBackgroundItem(int id)
    {
        for (int i = 0; i < backgroundTemplates.size(); i++)
        {
            if (backgroundTemplates.elementAt(i) is { } template && template.id == id) return template;
        }
        return null;
    }

    /// <summary>True when a decoration stands on the map so often that some of them should face the other way.</summary>
    public static bool hasManyBackgroundItems(int imageId)
    {
        if (imageId is 156 or 330 or 334 or 345 || mapId is >= 54 and <= 59 or 103) return false;
        int count = 0;
        for (int i = 0; i < backgroundItems.size(); i++)
        {
            if (backgroundItems.elementAt(i)!.imageId == imageId) count++;
        }
        return count > 2;
    }

    public static bool isMapInList() => Array.IndexOf(noSkillMaps, mapId) >= 0;

    public static bool isBattleMap() => mapId is 51 or 103 or 112 or 113 or 129 or 130;

    public static bool isMapGroup39() => mapId is 39 or 40 or 41;

    public static bool isMapGroup45() => mapId is 45 or 46 or 48;

    /// <summary>True on maps that show each decoration a second time, mirrored about their middle.</summary>
    public static bool isMirroredMap() =>
        mirrored || mapId is 45 or 46 or 48 or 51 or 52 or 103 or 112 or 113 or 115 or (>= 117 and <= 121) or 125 or 129 or 130;

    public static bool hasWaterWaves() => mapId is not (>= 54 and <= 57 or 138);

    /// <summary>True while the event with the two score bars takes place on this map.</summary>
    public static bool isBattlefieldMap() => GameScreen.battlefieldInfo is { } info && info.mapId == mapId;
}
