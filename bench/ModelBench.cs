/*
 * Builds a map by hand, without a server, fills it with 10, 100 and 1,000 characters, and prints
 * time and bytes for a tick and for a paint. The set-up of client, map and pictures fills static
 * state and runs once, before fillMap creates figures that use it. The 1,000 characters of the
 * last pass stay on the map for FrameBench.compare, which alone puts figures into the table.
 */
using System.Diagnostics;

namespace Vorlan.Bench;

/// <summary>
/// One tick and one paint of a map full of characters, with half as many monsters. Both should make no garbage,
/// and cost in step with the numbers; only the check for covered names, every 20 ticks, compares everybody with everybody.
/// </summary>
public static class ModelBench
{
    private const int tile = MapTiles.tileSize;
    private const int mapColumns = 200;
    private const int mapRows = 12;
    /// <summary>
    /// Top edge of the lowest row, which setUpMap makes ground, so the figures stand on it.
    /// </summary>
    private const int floor = (mapRows - 1) * tile;
    private const int visibleWidth = 512;
    private const int visibleHeight = 300;
    private const int warmUpRounds = 200;
    private const int roundCount = 400;

    public static void run(Table table, TextWriter output)
    {
        using var renderer = SdlRenderer.offscreen(1024, 600);
        Host.renderer = renderer;
        setUpClient();
        Graphics g = new();
        output.WriteLine("characters  monsters   tick us  bytes   paint us  bytes");
        foreach (int count in new[] { 10, 100, 1000 })
        {
            fillMap(count, count / 2);
            Action tick = () => tickAll();
            Action paint = () => paintAll(g);
            // The results are dropped: these rounds let code compile and caches fill before the
            // counted ones.
            measure(tick, null, warmUpRounds);
            measure(paint, g, warmUpRounds);
            (double tickTime, long tickBytes) = measure(tick, null, roundCount);
            (double paintTime, long paintBytes) = measure(paint, g, roundCount);
            output.WriteLine($"{count,10}{count / 2,10}{tickTime,10:F1}{tickBytes,7}{paintTime,11:F1}{paintBytes,7}");
        }
        output.WriteLine();
        // compare first paints into a recording; the clear below reaches the real renderer even
        // then. gameTick stands still here, since in this class only measure advances it.
        FrameBench.compare(table, "1,000 characters", renderer, () =>
        {
            renderer.clear();
            g.reset();
            paintAll(g);
        }, 1.5);
    }

    /// <summary>Mean time of a round in microseconds, and the bytes that the last round allocated.</summary>
    private static (double microseconds, long bytes) measure(Action step, Graphics? g, int rounds)
    {
        long time = 0;
        long bytes = 0;
        for (int i = 0; i < rounds; i++)
        {
            GameView.gameTick++;
            long bytesBefore = GC.GetAllocatedBytesForCurrentThread();
            long start = Stopwatch.GetTimestamp();
            step();
            time += Stopwatch.GetTimestamp() - start;
            bytes = GC.GetAllocatedBytesForCurrentThread() - bytesBefore;
            // Null marks a tick, which draws nothing. After a paint the picture is cleared here,
            // outside the measured stretch.
            if (g == null) continue;
            ((SdlRenderer)Host.renderer).clear();
            g.reset();
        }
        // Timer ticks to microseconds per round: 80,000,000 ticks at 1,000,000,000 a second over
        // 400 rounds give 200. Being a mean, it carries its share of work that falls only in some
        // rounds.
        return (time * 1e6 / Stopwatch.Frequency / rounds, bytes);
    }

    private static void tickAll()
    {
        for (int i = 0; i < GameScreen.chars.size(); i++) GameScreen.chars.items[i].update();
        for (int i = 0; i < GameScreen.mobs.size(); i++) GameScreen.mobs.items[i].update();
    }

    /// <summary>
    /// Later figures cover earlier ones: shadows lie under the monsters, and these under the
    /// characters. While a recording is the renderer, the cast at the end gives null and nothing is
    /// finished.
    /// </summary>
    private static void paintAll(Graphics g)
    {
        for (int i = 0; i < GameScreen.chars.size(); i++) GameScreen.chars.items[i].paintShadow(g);
        for (int i = 0; i < GameScreen.mobs.size(); i++) GameScreen.mobs.items[i].paint(g);
        for (int i = 0; i < GameScreen.chars.size(); i++) GameScreen.chars.items[i].paint(g);
        // The library draws a queue when it likes; finishing it here lets every round pay for its own picture.
        (Host.renderer as SdlRenderer)?.finish();
    }

    private static void setUpClient()
    {
        LocalStore.folder = Directory.CreateTempSubdirectory("vorlan-bench").FullName;
        Graphics.zoom = 2;
        GameFont.loadFonts();
        DisplayProfile.instance = new DisplayProfile();
        GameView.instance = new GameView();
        GameView.panel = new GamePanel();
        // Everybody stands in view, whatever ran before.
        GameView.width = GameScreen.viewWidth = visibleWidth;
        GameView.height = GameScreen.viewHeight = visibleHeight;
        GameScreen.cameraX = GameScreen.cameraY = 0;
        setUpMap();
        setUpPictures();
    }

    private static void setUpMap()
    {
        MapTiles.mapId = 200;
        (MapTiles.mapWidth, MapTiles.mapHeight) = (mapColumns, mapRows);
        (MapTiles.pixelWidth, MapTiles.pixelHeight) = (mapColumns * tile, mapRows * tile);
        MapTiles.tileTypes = new int[mapColumns * mapRows];
        // Tiles lie row after row, so the last row starts at 200 * 11 = 2200 and takes 200
        // entries; the rest keep 0.
        Array.Fill(MapTiles.tileTypes, TileFlag.GROUND, mapColumns * (mapRows - 1), mapColumns);
    }

    /// <summary>One picture for every part of a figure, and one kind of monster that walks.</summary>
    private static void setUpPictures()
    {
        var picture = Image.createBlank(40, 40);
        SmallImageCache.entries = [new FrameStrip(picture, 0)];
        // Position 1 holds type 2 and position 2 type 1; 1 and 2 are the numbers that fillMap
        // writes to leg and body.
        GameScreen.partTable = [makePart(0), makePart(2), makePart(1)];
        MobTemplate walker = new() { patrolRange = 40, speed = 1, type = Mob.TYPE_WALK_1, hp = 100, data = new EffectData { image = picture } };
        walker.data.loadFromBytes(makeFrames(12));
        Mob.templates = [walker];
    }

    private static PartTemplate makePart(int type)
    {
        PartTemplate part = new(type);
        for (int i = 0; i < part.images!.Length; i++) part.images[i] = new PartImage();
        return part;
    }

    /// <summary>Frames of one piece of 20 x 20 pixels each, played in order.</summary>
    private static sbyte[] makeFrames(int count)
    {
        // The fields carry no names, so their order must match what loadFromBytes reads. Six bytes
        // come first, then the count, six bytes for each frame, and the count again with the
        // playing order 0, 1, 2 and so on: 12 frames make 6 + 2 + 72 + 2 + 24 = 106 bytes.
        DataWriter writer = new();
        foreach (int value in new[] { 1, 0, 0, 0, 20, 20 }) writer.writeByteFromInt(value);
        writer.writeShortFromInt(count);
        for (int i = 0; i < count; i++)
        {
            writer.writeByteFromInt(1);
            writer.writeShortFromInt(-10);
            writer.writeShortFromInt(-20);
            writer.writeByteFromInt(0);
        }
        writer.writeShortFromInt(count);
        for (int i = 0; i < count; i++) writer.writeShortFromInt(i);
        return writer.toByteArray()!;
    }

    private static void fillMap(int characters, int monsters)
    {
        MapState.now = new MapState();
        for (int i = 0; i < characters; i++)
        {
            // cx stays between 20 and 491. As 37 and 472 share no divisor, 472 characters get
            // different places before one repeats: number 13 stands at 20 + 481 % 472 = 29. A
            // thousand put two or three on each place.
            GameScreen.chars.addElement(new Char
            {
                charId = i + 10,
                name = "Player " + i,
                leg = 1,
                body = 2,
                bag = -1,
                hp = 100,
                maxHp = 100,
                cx = 20 + i * 37 % (visibleWidth - 40),
                cy = floor,
                actionStatus = Char.STATUS_STAND,
            });
        }
        for (int i = 0; i < monsters; i++)
        {
            // From 40 to 471; number 9 gets 40 + 477 % 432 = 85.
            int x = 40 + i * 53 % (visibleWidth - 80);
            GameScreen.mobs.addElement(new Mob(i, false, false, false, false, false, 0, 0, 100, 1, 100, x, floor, Mob.STATUS_MOVE, 0));
        }
    }
}
