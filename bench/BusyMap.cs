/*
 * Measures ticks and frames of a crowded map and adds each figure to a table together with its
 * limit. run fills the map, warms up, times ticks and frames one by one, and then calls the
 * helpers for allocations, renderer calls and unseen frames. The helpers work on the map that run
 * has left behind, so they come after the timed loop. They also swap the shared Host.renderer for
 * a while and put it back before others paint.
 */
using System.Diagnostics;

namespace Vorlan.Bench;

/// <summary>
/// A crowded map in the real game: 30 more players, 20 more monsters and a damage number on every tick.
/// A tick and its frame must fit into a sixtieth of a second on one core without a graphics card.
/// </summary>
public static class BusyMap
{
    private const int players = 30;
    private const int monsters = 20;
    /// <summary>
    /// These frames do the same work as the measured ones but are not recorded, so that first-time
    /// costs such as compiling stay out of the figures.
    /// </summary>
    private const int warmUpFrames = 300;
    private const int measuredFrames = 1000;
    private const int rounds = 200;
    /// <summary>
    /// About 16.67 ms; a tick may take a quarter of it, about 4.17 ms.
    /// </summary>
    private const double longestFrameMs = 1000 / 60.0;
    private const int mostCalls = 2500;

    public static void run(Table table, GameRun game)
    {
        var main = game.main;
        // The fixed seed gives the same texts in the same order on each run, which keeps the
        // figures comparable.
        var random = new Random(1);
        crowd(players, monsters);
        var tickTimes = new List<double>();
        var frameTimes = new List<double>();
        for (int frame = -warmUpFrames; frame < measuredFrames; frame++)
        {
            var me = Char.myChar();
            // Added before the clock starts, so the cost of making the text is not part of the
            // tick.
            GameScreen.addFlyingText(damageTexts[random.Next(damageTexts.Length)], me.cx + random.Next(-200, 200), me.cy - 60, 0, -2, random.Next(4));
            var tickTime = new OwnTime();
            main.onFixedStep();
            double tickMs = tickTime.elapsedMs;
            var frameTime = new OwnTime();
            main.onEvent(repaint: true);
            // Finishing the picture counts as part of the frame, so it has to come before the time
            // is read.
            game.picture.finish();
            double frameMs = frameTime.elapsedMs;
            if (frame < 0) continue;
            tickTimes.Add(tickMs);
            frameTimes.Add(frameMs);
        }
        tickTimes.Sort();
        frameTimes.Sort();
        // Index 990 of 1000 sorted times: 990 others are no longer than this one.
        int slow = measuredFrames * 99 / 100;
        table.add($"busy map, tick: median {tickTimes[measuredFrames / 2]:0.00} ms, 99 % within", tickTimes[slow], longestFrameMs / 4);
        table.add($"busy map, frame: median {frameTimes[measuredFrames / 2]:0.00} ms, 99 % within", frameTimes[slow], longestFrameMs);
        countDraws(table, main);
        // In the largest window the figure varies more from run to run.
        double mostTimes = Host.windowWidth > 1920 ? 1.25 : 1.15;
        FrameBench.compare(table, "busy map", game.picture, () => main.onEvent(repaint: true), mostTimes);
        compareUnseen(table, main, game.picture);
    }

    /// <summary>A frame that nobody sees, and one behind the wait picture, against the whole frame, by turns.</summary>
    private static void compareUnseen(Table table, Main main, PictureMemory picture)
    {
        // All three kinds are painted in each round, so a slow spell of the machine touches them
        // alike. The smallest time of each is kept, as it was disturbed least.
        var unseen = new Unseen();
        var (seenTime, unseenTime, waitTime) = (double.MaxValue, double.MaxValue, double.MaxValue);
        for (int round = 0; round < rounds; round++)
        {
            seenTime = Math.Min(seenTime, paint());
            Host.renderer = unseen;
            long start = Stopwatch.GetTimestamp();
            main.onEvent(repaint: true);
            unseenTime = Math.Min(unseenTime, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            // The picture must be back before paint runs, because paint finishes that picture.
            Host.renderer = picture;
            Char.isLoadingMap = true;
            waitTime = Math.Min(waitTime, paint());
            // Left on, it would make the next round time the wait picture as the whole frame.
            Char.isLoadingMap = false;
        }
        // A share of the whole frame's time depends less on the speed of the machine than
        // milliseconds do.
        table.add($"busy map, frame of an unseen window: {unseenTime:0.00} ms, as a share", unseenTime / seenTime, 0.3);
        table.add($"busy map, frame behind the wait picture: {waitTime:0.00} ms, as a share", waitTime / seenTime, 0.5);

        double paint()
        {
            // The clock covers forget and finish as well, which the unseen frame above does
            // without.
            long start = Stopwatch.GetTimestamp();
            picture.forget();
            main.onEvent(repaint: true);
            picture.finish();
            return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
    }

    /// <summary>What one more tick and frame allocate, and how many calls the frame makes.</summary>
    private static void countDraws(Table table, Main main)
    {
        var usual = Host.renderer;
        using var recorded = new RecordedFrame();
        // Counts this thread only. The recorder is made before this point, so its own memory is
        // left out.
        long before = GC.GetAllocatedBytesForCurrentThread();
        main.onFixedStep();
        main.onEvent(repaint: true);
        long bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        // Set only after the bytes are read, so that what the recorder allocates while painting
        // does not count.
        Host.renderer = recorded;
        main.onEvent(repaint: true);
        Host.renderer = usual;
        table.add("busy map, frame: calls to the renderer", recorded.count, mostCalls);
        // The limit is 0: a tick and a frame on a warmed-up map may allocate nothing.
        table.add("busy map, tick and frame: bytes allocated", bytes, 0);
    }

    private static readonly string[] damageTexts = ["-7", "-12", "-128", "-1284"];

    /// <summary>Puts other players, half of whom look left, and monsters around the own character, and nobody else.</summary>
    public static void crowd(int players, int monsters)
    {
        // Seeded afresh on each call, so the same numbers of players and monsters get the same
        // offsets from the own character.
        var random = new Random(1);
        var me = Char.myChar();
        // Emptied first, so a second call replaces the crowd instead of adding to it.
        GameScreen.chars.removeAllElements();
        GameScreen.mobs.removeAllElements();
        for (int i = 0; i < players; i++)
        {
            // Everybody stands at the own character's height, at most 250 to either side, and
            // wears the same parts. Even numbers get dir 1, odd ones -1.
            GameScreen.chars.addElement(new Char
            {
                charId = 100000 + i,
                name = "Player " + i,
                clanId = -1,
                hp = 100,
                maxHp = 100,
                actionStatus = Char.STATUS_STAND,
                dir = i % 2 == 0 ? 1 : -1,
                cx = me.cx + random.Next(-250, 250),
                cy = me.cy,
                head = me.head,
                body = me.body,
                leg = me.leg,
                bag = me.bag,
            });
        }
        for (int i = 0; i < monsters; i++)
        {
            // Ids count up from 1000, so no two monsters of a crowd share one.
            GameScreen.mobs.addElement(new Mob(
                mobId: 1000 + i, flagRooted: false, flagFrozen: false, flagRooted2: false,
                templateId: 1, hp: 90, maxHp: 90,
                pointX: me.cx + random.Next(-250, 250), pointY: me.cy, status: Mob.STATUS_MOVE, superLevel: 0));
        }
    }
}
