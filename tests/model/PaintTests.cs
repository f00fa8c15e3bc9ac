/*
 * Paints figures onto a test surface and reads back single pixels or the drawn area. MakeStudio
 * sets up an empty map and static picture tables in which head, leg and body are plain squares of
 * different colours, so that a pixel's colour tells which part lies there. MakeFigure gives a
 * standing character whose part numbers point into that table. The tests change one condition,
 * paint through the host and compare. Since tables, tick and clock are static, MakeStudio has to
 * run before a test changes them.
 */
namespace Vorlan.Tests.Model;

public class PaintTests
{
    private const int headPart = 0xFF0000;
    private const int legPart = 0x00FF00;
    private const int bodyPart = 0x0000FF;
    private const int X = 200;
    private const int Y = 150;

    /// <summary>Small images 1, 2 and 3 are a red head, a green leg and a blue body of 4 x 4 pixels in every pose.</summary>
    private static SmallMap MakeStudio()
    {
        SmallMap map = new(Enumerable.Repeat("......................", 12).ToArray());
        SmallImageCache.sheets = null;
        // The table is mostly empty but long enough for high picture numbers, such as the 7676
        // that the aura test fills in.
        SmallImageCache.entries = new FrameStrip?[8000];
        int[] colours = [0xFFFFFF, headPart, legPart, bodyPart];
        for (int id = 0; id < colours.Length; id++)
        {
            SmallImageCache.entries[id] = new FrameStrip(TestHost.makeImage(4, 4, 0xFF000000 | (uint)colours[id]));
        }
        // The order is head, leg, body, which MakeFigure relies on with its numbers 0, 1 and 2;
        // the type codes run differently, 0, 2, 1.
        GameScreen.partTable = [MakePart(0, 1), MakePart(2, 2), MakePart(1, 3)];
        GameView.gameTick = 1;
        return map;
    }

    private static PartTemplate MakePart(int type, short imageId)
    {
        PartTemplate part = new(type);
        for (int i = 0; i < part.images!.Length; i++) part.images[i] = new PartImage { imageId = imageId };
        return part;
    }

    private static Char MakeFigure(int dir = 1) => new()
    {
        charId = 7,
        head = 0,
        leg = 1,
        body = 2,
        bag = -1,
        cx = X,
        cy = Y,
        groundX = X,
        groundY = Y,
        dir = dir,
        hp = 100,
        maxHp = 100,
        actionStatus = Char.STATUS_STAND,
    };

    /// <summary>Places of head, leg and body of the standing pose: -13, 34; -8, 10; -9, 16.</summary>
    [Theory]
    [InlineData(1, X - 13, X - 8, X - 9)]
    [InlineData(-1, X + 13 - 4, X + 8 - 4, X + 9 - 4)]
    public void A_figure_is_put_together_around_its_feet(int dir, int headX, int legX, int bodyX)
    {
        using SmallMap map = MakeStudio();
        // Facing left mirrors the places around X. As a place is a left edge, the width of 4 comes
        // off: the head starts at 200 - 13 = 187 facing right and at 200 + 13 - 4 = 209 facing
        // left.
        map.host.paint(g => MakeFigure(dir).paintCharBody(g, X, Y, dir, 0, true));
        Assert.Equal(headPart, map.host.pixel(headX + 1, Y - 34 + 1));
        Assert.Equal(legPart, map.host.pixel(legX + 1, Y - 10 + 1));
        Assert.Equal(bodyPart, map.host.pixel(bodyX + 1, Y - 16 + 1));
        Assert.Equal(0, map.host.pixel(headX - 1, Y - 34 + 1));
    }

    /// <summary>
    /// While one part's picture is awaited, the pose is not drawn in pieces: the last complete pose
    /// is shown instead, or nothing if there was none yet. The wait is over as soon as timeNow
    /// reaches awaitedUntil.
    /// </summary>
    [Fact]
    public void The_last_whole_figure_stays_while_a_picture_is_on_its_way()
    {
        using SmallMap map = MakeStudio();
        const int running = 2;
        GameScreen.partTable[1]!.images![running] = new PartImage { imageId = 4 };
        // The placeholder stands for a picture asked for but not yet received; only the leg of the
        // running pose is affected.
        SmallImageCache.entries[4] = new FrameStrip(SmallImageCache.placeholder) { awaitedUntil = GameView.timeNow + 1 };
        Char figure = MakeFigure();
        map.host.paint(g => figure.paintCharBody(g, X, Y, 1, running, true));
        Assert.Equal(0, map.host.pixel(X - 10, Y - 33));

        map.host.paint(g => figure.paintCharBody(g, X, Y, 1, 0, true));
        map.host.paint(g => figure.paintCharBody(g, X, Y, 1, running, true));
        // This pixel is the upper left corner of the head in the standing pose, the one painted
        // before.
        Assert.Equal(headPart, map.host.pixel(X - 13, Y - 34));
        Assert.Equal(legPart, map.host.pixel(X - 8, Y - 10));

        // Nobody waits for ever for a picture that the server lacks.
        GameView.timeNow++;
        map.host.paint(g => figure.paintCharBody(g, X, Y, 1, running, true));
        Assert.Equal(headPart, map.host.pixel(X - 10, Y - 33));
    }

    /// <summary>
    /// Combines several gaps: a head number outside the part table, a missing leg picture, a hat
    /// without a picture, a bag without frames and later a frame number of 77. The body must still
    /// be painted, and the host's log is searched because a failure would be noted there.
    /// </summary>
    [Fact]
    public void What_the_game_data_lack_is_left_out()
    {
        using SmallMap map = MakeStudio();
        Char figure = MakeFigure();
        figure.head = 99;
        GameScreen.partTable[1]!.images![1] = null;
        figure.hatId = 5;
        figure.bag = 4;
        BagRecord.byKey.put("4", new BagRecord { frames = [] });
        map.host.paint(figure.paint);
        Assert.Equal(bodyPart, map.host.pixel(X - 8, Y - 15));
        Assert.Equal(0, map.host.pixel(X - 7, Y - 9));
        figure.frame = 77;
        map.host.paint(figure.paint);
        Assert.DoesNotContain(map.host.log, line => line.Contains("Exception"));
    }

    [Fact]
    public void Of_the_dead_only_the_head_shows()
    {
        using SmallMap map = MakeStudio();
        Char figure = MakeFigure();
        figure.actionStatus = Char.STATUS_DEAD;
        map.host.paint(g => figure.paintCharBody(g, X, Y, 1, 0, true));
        Assert.Equal((headPart, 0), (map.host.pixel(X - 12, Y - 33), map.host.pixel(X - 8, Y - 15)));
    }

    /// <summary>
    /// Each state is tried on a fresh figure, so that one cannot hide the effect of another; the
    /// name serves as the message on failure.
    /// </summary>
    [Fact]
    public void Nobody_shows_while_something_hides_them()
    {
        using SmallMap map = MakeStudio();
        (string, Action<Char>)[] states =
        [
            ("appearing", c => c.appearPending = true),
            ("captured", c => c.isCaptured = true),
            ("leaving", c => c.leavingInShip = true),
            ("in a ship", c => c.isTeleporting = true),
            ("fusing", c => c.isFusing = true),
            ("hidden", c => c.actionStatus = Char.STATUS_HIDDEN),
            ("invisible", c => c.isInvisible = true),
            ("out of view", c => c.cx = 3000),
        ];
        foreach (var (state, hide) in states)
        {
            Char figure = MakeFigure();
            hide(figure);
            map.host.paint(figure.paint);
            Assert.True(map.host.drawnArea().IsEmpty, state);
        }
    }

    /// <summary>
    /// The arrow circles a point 15 pixels above the feet: 30 pixels to the side, or 60 up or down,
    /// giving -75 and 45. With a difference in height of 200 the arrow points up or down, even when
    /// the goal is 800 pixels across.
    /// </summary>
    [Theory]
    [InlineData(300, 0, 30, -15)]
    [InlineData(-150, 0, -30, -15)]
    [InlineData(150, -200, 0, -75)]
    [InlineData(150, 200, 0, 45)]
    [InlineData(800, -200, 0, -75)]
    public void An_arrow_points_to_the_quest(int dx, int dy, int arrowX, int arrowY)
    {
        using SmallMap map = MakeStudio();
        GameScreen.questArrowImage = TestHost.makeImage(13, 16);
        Char figure = MakeFigure();
        (figure.waypointX, figure.waypointY) = ((short)(X + dx), (short)(Y + dy));
        map.host.paint(figure.paintWaypointArrow);
        // The arrow blinks with the game tick: nothing at tick 1, which MakeStudio sets, but drawn
        // at tick 5.
        Assert.True(map.host.drawnArea().IsEmpty);
        GameView.gameTick = 5;
        map.host.paint(figure.paintWaypointArrow);
        Assert.Equal(0xFFFFFF, map.host.pixel(X + arrowX, Y + arrowY));
        // At double scale a picture of 13 x 16 is 26 pixels wide upright and 32 when turned on its
        // side.
        Assert.InRange(map.host.drawnArea().Width, 26, 32);
    }

    [Fact]
    public void An_aura_waits_until_its_bearer_has_stood_still()
    {
        using SmallMap map = MakeStudio();
        Char.showEffects = true;
        SmallImageCache.entries[7676] = new FrameStrip(TestHost.makeImage(10, 40));
        Char figure = MakeFigure();
        figure.powerLevel = 20;
        // The front half goes straight to the same surface, because a second host.paint would
        // start with an empty one and lose the back half.
        bool isShown()
        {
            map.host.paint(figure.paintPowerAuraBack);
            figure.paintPowerAuraFront(map.host.g);
            return !map.host.drawnArea().IsEmpty;
        }
        Assert.True(isShown());
        figure.actionStatus = Char.STATUS_RUN;
        Assert.False(isShown());
        figure.actionStatus = Char.STATUS_STAND;
        Assert.False(isShown());
        // After a run the aura needs 1500 milliseconds of standing; returning to STAND alone does
        // not bring it back.
        map.host.skipTime(1501);
        Assert.True(isShown());
    }

    /// <summary>
    /// Runs update and paint for a hundred figures with hat and aura and demands that a pass
    /// allocates no memory at all, since anything allocated per tick would add up to collector
    /// pauses.
    /// </summary>
    [Fact]
    public void A_quiet_tick_and_paint_make_no_garbage()
    {
        using SmallMap map = MakeStudio();
        foreach (string name in new[] { "hat_sau_3", "hat_truoc_3", "aura_4_0", "aura_4_1" })
        {
            NamedImageStore.putImage(name, TestHost.makeImage(10, 20), 2);
        }
        for (int i = 0; i < 100; i++)
        {
            Char figure = MakeFigure();
            (figure.charId, figure.name, figure.cx) = (i + 10, "Player" + i, 30 + i * 4);
            (figure.hatId, figure.auraId) = (3, 4);
            GameScreen.chars.addElement(figure);
        }
        long garbage = 0;
        // The delegate is created once and measures inside itself, so neither its own creation nor
        // what the host allocates around it is counted.
        Action<Graphics> tickAndPaint = g =>
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            GameView.gameTick++;
            for (int i = 0; i < GameScreen.chars.size(); i++)
            {
                Char figure = GameScreen.chars.items[i];
                // The map is empty and update may let the figure fall, so height and status are
                // put back before painting to keep the passes alike.
                figure.update();
                (figure.cy, figure.actionStatus) = (Y, Char.STATUS_STAND);
                figure.paint(g);
            }
            garbage = GC.GetAllocatedBytesForCurrentThread() - before;
        };
        map.host.paint(tickAndPaint);
        // The runtime needs a moment to compile what runs often without garbage of its own.
        for (int i = 0; i < 500 && garbage > 0; i++) map.host.paint(tickAndPaint);
        // The loop above ends at the first pass without garbage; after 500 tries the last count
        // stands and fails here.
        Assert.Equal(0, garbage);
    }
}
