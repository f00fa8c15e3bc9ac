namespace Vorlan.Tests.Model;

/// <summary>A test on a flat map, 20 tiles wide, whose ground lies at y 72. The player stands far away.</summary>
public abstract class MapTest : IDisposable
{
    private const int tileCount = 20;
    private static readonly string air = new('.', tileCount);

    private readonly SmallMap map;
    protected readonly Char player;

    protected MapTest(params string[] rows)
    {
        map = new SmallMap(rows.Length > 0 ? rows : [air, air, air, new string('=', tileCount)]);
        player = map.me;
        player.cx = player.cy = 10_000;
        MapTiles.shadowImage = null;
        GameView.lowGraphic = false;
        GameView.groundOffset = 12;
        GameView.gameTick = 0;
        GameScreen.shakeTicks = 0;
        // Every small effect has two frames, so that it plays and shows in the lists.
        GameScreen.effectFrameTable = Enumerable.Range(0, 200)
            .Select(id => (EffectFrames?)new EffectFrames { id = id + 1, pieces = [new(), new()] }).ToArray();
    }

    protected TestHost host => map.host;

    /// <summary>Lets the canvas's tick go on and runs a step in each.</summary>
    protected static void run(int ticks, Action step)
    {
        for (int i = 0; i < ticks; i++)
        {
            GameView.gameTick++;
            step();
        }
    }

    public void Dispose() => map.Dispose();
}
