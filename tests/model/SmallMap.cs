namespace Vorlan.Tests.Model;

/// <summary>
/// A small map drawn with letters, and the own character on it. One letter is one tile of 24 pixels:
/// # solid ground with walls, = ground to land on, ^ ceiling, ~ water, o soft ground, anything else is air.
/// Requests go nowhere; <see cref="sent"/> lists them.
/// </summary>
public sealed class SmallMap : IDisposable
{
    private const int solidTile = TileFlag.GROUND | TileFlag.WALL_LEFT | TileFlag.WALL_RIGHT;

    public readonly TestHost host = new();
    public readonly Char me;

    public SmallMap(params string[] rows)
    {
        DisplayProfile.instance = new DisplayProfile();
        GameView.instance = new GameView();
        GameView.panel = new GamePanel();
        GameView.menu = new CommandMenu();
        GameView.gameTick = 1;
        GameView.pulse780 = GameView.pulse7800 = false;

        MapTiles.mapId = 200;
        MapTiles.mapWidth = rows[0].Length;
        MapTiles.mapHeight = rows.Length;
        MapTiles.pixelWidth = MapTiles.mapWidth * MapTiles.tileSize;
        MapTiles.pixelHeight = MapTiles.mapHeight * MapTiles.tileSize;
        MapTiles.tileTypes = string.Concat(rows).Select(typeOf).ToArray();
        MapTiles.tileIds = new int[MapTiles.tileTypes.Length];

        me = Char.myChar();
        me.charId = 1;
        me.hp = me.maxHp = me.mp = me.maxMp = 100;
        GameScreen.viewWidth = GameView.width;
        GameScreen.viewHeight = GameView.height;
        GameScreen.cameraX = GameScreen.cameraY = 0;
        GameSession.getInstance().clearSendQueue();
    }

    private static int typeOf(char tile) => tile switch
    {
        '#' => solidTile,
        '=' => TileFlag.GROUND,
        '^' => TileFlag.CEILING,
        '~' => TileFlag.WATER,
        'o' => TileFlag.GROUND | TileFlag.SOFT,
        _ => 0,
    };

    /// <summary>Puts a character on its feet somewhere; the server knows where the own one is.</summary>
    public static void place(Char c, int x, int y, int status = Char.STATUS_STAND)
    {
        c.cx = c.lastSentX = x;
        c.cy = c.lastSentY = y;
        c.actionStatus = status;
    }

    /// <summary>Adds another player.</summary>
    public static Char addPlayer(int id, int x, int y, int status = Char.STATUS_STAND)
    {
        Char player = new() { charId = id, hp = 100, maxHp = 100 };
        place(player, x, y, status);
        GameScreen.chars.addElement(player);
        return player;
    }

    public static void tick(Char c, int times = 1)
    {
        for (int i = 0; i < times; i++)
        {
            GameView.gameTick++;
            c.update();
        }
    }

    /// <summary>The requests since the last look, such as "-40 0101".</summary>
    public static string[] sent() => SentRequests.take();

    public void Dispose() => host.Dispose();
}
