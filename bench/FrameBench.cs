/*
 * Times a paint through the drawing context against a replay of the same draw calls, and reports
 * the ratio and the bytes allocated. compare works for whatever paint it is given: it records the
 * calls once, then runs paint and replay by turns. run prepares one such paint, whose positions
 * come from a fixed sequence, so that the recording and the later frames hold the same calls.
 * Zoom, view size and renderer are static state, and compare leaves Host.renderer on the picture
 * it was given.
 */
using System.Diagnostics;

namespace Vorlan.Bench;

/// <summary>Frames through the drawing context, against the same picture drawn by the library as cheaply as it can.</summary>
public static unsafe class FrameBench
{
    private const int rounds = 200;

    private static readonly Image[] pictures = new Image[200];
    private static readonly string[] labels = new string[150];

    public static void run(Table table)
    {
        Graphics.zoom = 2;
        GameView.width = Host.windowWidth / Graphics.zoom;
        GameView.height = Host.windowHeight / Graphics.zoom;
        GameFont.loadFonts();
        makePictures();
        var g = new Graphics();

        using var renderer = SdlRenderer.offscreen(Host.windowWidth, Host.windowHeight);
        compare(table, "busy frame", new PictureMemory(renderer, Host.windowWidth, Host.windowHeight), () => paint(g), 1.5);
    }

    /// <summary>Paints whole pictures and replays them by turns, so that both meet the same moods of the machine. The best round counts.</summary>
    public static void compare(Table table, string what, PictureMemory picture, Action paint, double limit)
    {
        using var recorded = new RecordedFrame();
        Host.renderer = recorded;
        paint();
        Host.renderer = picture;

        var (contextTime, sparingTime) = (double.MaxValue, double.MaxValue);
        long bytes = 0;
        for (int round = 0; round < rounds; round++)
        {
            long bytesBefore = GC.GetAllocatedBytesForCurrentThread();
            long start = Stopwatch.GetTimestamp();
            picture.forget();
            paint();
            picture.finish();
            contextTime = Math.Min(contextTime, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            // Overwritten in each round, so the last one counts and one-time allocations of
            // earlier rounds stay out.
            bytes = GC.GetAllocatedBytesForCurrentThread() - bytesBefore;

            start = Stopwatch.GetTimestamp();
            recorded.replay();
            sparingTime = Math.Min(sparingTime, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        table.add($"{what}, {recorded.count} calls: {contextTime:0.00} ms, sparingly {sparingTime:0.00} ms", contextTime / sparingTime, limit);
        table.add($"{what}: bytes allocated", bytes, 0);
    }

    private static void makePictures()
    {
        var random = new Random(1);
        for (int i = 0; i < pictures.Length; i++)
        {
            pictures[i] = Image.createBlank(random.Next(64, 256), random.Next(64, 256));
            uint[] pixels = pictures[i].texture.pixels;
            // Next() leaves the top bit clear, so by itself it gives an alpha of 0 to 127. Of
            // every 48 pixels the first 16 stay so and need blending; the other 32 become opaque.
            for (int p = 0; p < pixels.Length; p++) pixels[p] = (uint)random.Next() | (p / 16 % 3 == 0 ? 0 : 0xFF000000);
        }
        for (int i = 0; i < labels.Length; i++) labels[i] = $"Thuyền trưởng {i}";
    }

    /// <summary>1,500 parts of 200 pictures, 150 labels, 100 boxes and 40 clips, always the same.</summary>
    private static void paint(Graphics g)
    {
        var random = new FixedNumbers();
        g.reset();
        for (int part = 0; part < 1500; part++)
        {
            if (part % 37 == 0) g.setClip(random.next(100), random.next(50), 300, 200);
            var picture = pictures[part / 5 % pictures.Length];
            // Mirroring wins where both rules fit: part 30 is mirrored, part 10 turned. That makes
            // 500 mirrored, 100 turned and 900 plain.
            int transform = part % 3 == 0 ? Graphics.TRANSFORM_MIRROR : part % 10 == 0 ? Graphics.TRANSFORM_ROT90 : Graphics.TRANSFORM_NONE;
            // The region ends at 30 at most (7 + 23), within pictures that are at least 64 wide
            // and high.
            g.drawRegion(picture, random.next(8), random.next(8), 8 + random.next(16), 8 + random.next(16), transform, random.next(500), random.next(290), 0);
            if (part % 15 == 0)
            {
                g.setColorAlpha(random.next(0xFFFFFF), 0.5f);
                g.fillRect(random.next(500), random.next(290), 30, 10);
            }
            if (part % 10 == 0) GameFont.tahoma7bWhite.drawString(g, labels[part / 10], random.next(400), random.next(290), GameFont.LEFT);
        }
    }

    /// <summary>The same numbers in every frame, without an object.</summary>
    private struct FixedNumbers
    {
        private uint state;

        public int next(int limit)
        {
            state = state * 1664525 + 1013904223;
            // The low bits of such a sequence repeat soon, so they are dropped. From state 0 the
            // first step gives 1013904223, shifted 3960563, and with a limit of 100 the result is
            // 63. A limit of 0 would divide by zero.
            return (int)((state >> 8) % (uint)limit);
        }
    }
}
