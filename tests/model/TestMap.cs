namespace Vorlan.Tests.Model;

/// <summary>
/// A small map for things that stand, fall and fly on it, seen from its top left corner. In its rows "#" is ground,
/// "]" a wall met when moving right, "[" one met when moving left and everything else air. The player stands far away.
/// </summary>
internal static class TestMap
{
    public static void load(params string[] rows)
    {
        MapTiles.mapId = 1;
        MapTiles.mapWidth = rows[0].Length;
        MapTiles.mapHeight = rows.Length;
        MapTiles.pixelWidth = MapTiles.mapWidth * MapTiles.tileSize;
        MapTiles.pixelHeight = MapTiles.mapHeight * MapTiles.tileSize;
        MapTiles.tileIds = new int[MapTiles.mapWidth * MapTiles.mapHeight];
        MapTiles.tileTypes = string.Concat(rows).Select(tile => tile switch
        {
            '#' => TileFlag.GROUND,
            ']' => TileFlag.WALL_RIGHT,
            '[' => TileFlag.WALL_LEFT,
            _ => 0,
        }).ToArray();

        MapTiles.shadowImage = null;

        GameView.gameTick = 0;
        GameView.lowGraphic = false;
        GameView.groundOffset = 12;
        GameScreen.cameraX = GameScreen.cameraY = 0;
        GameScreen.viewWidth = GameView.width;
        GameScreen.viewHeight = GameView.height;
        GameScreen.chars.removeAllElements();
        GameScreen.mobs.removeAllElements();
        GameScreen.npcs.removeAllElements();
        GameScreen.mapItems.removeAllElements();
        EffectRegistry.effects.removeAllElements();
        MapEffectBase.clearAll();
        TeleportShip.ships.removeAllElements();
        // Every small effect has two frames, so that it plays and shows in the lists.
        GameScreen.effectFrameTable = Enumerable.Range(0, 200)
            .Select(id => (EffectFrames?)new EffectFrames { id = id + 1, pieces = [new(), new()] }).ToArray();
        GameView.panel ??= new GamePanel();
        Char.myCharInstance = new Char { isMe = true, charId = 1, cx = 10_000, cy = 10_000, hp = 100, maxHp = 100 };
    }

    /// <summary>Lets the canvas's tick go on and runs a step in each.</summary>
    public static void run(int ticks, Action step)
    {
        for (int i = 0; i < ticks; i++)
        {
            GameView.gameTick++;
            step();
        }
    }
}
