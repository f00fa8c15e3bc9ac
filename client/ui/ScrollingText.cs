/*
 * Draws a text clipped to a box and, if it is wider than the box, moves it on by one step with
 * each paint. The progress is kept per box in a shared list, where a box is known by its x, y and
 * width, so a caller must pass the same place each frame for the text to run. A different text or
 * text width starts the box over, and reset does so for the known boxes at once.
 */
namespace Vorlan;

/// <summary>One line of text in a box: centred when it fits, else it runs back and forth.</summary>
public static class ScrollingText
{
    private const int pauseFrames = 50;
    private const int maxBoxes = 16;

    /// <summary>State of the text painted last.</summary>
    public static int offset;
    public static int textWidth;
    public static bool isReturning;

    private static readonly List<Box> boxes = new();

    private sealed class Box
    {
        public int x, y, width;
        public string text = "";
        public int textWidth, offset, waitTicks;
        public bool isReturning;
    }

    public static void paint(Graphics g, string text, int x, int y, int w, int h, GameFont font)
    {
        Box box = findBox(x, y, w);
        int width = font.getWidth(text);
        if (box.text != text || box.textWidth != width)
        {
            box.text = text;
            box.textWidth = width;
            restart(box);
        }
        g.setClip(x, y, w, h);
        if (width > w) font.drawString(g, text, x - box.offset, y, GameFont.LEFT);
        else font.drawString(g, text, x + w / 2, y, GameFont.CENTER);
        (int left, int top) = (g.getTranslateX(), g.getTranslateY());
        // The translation is read before the reset and put back after it, so the caller goes on
        // drawing from the same origin.
        GameView.resetTrans(g);
        g.translate(left, top);
        if (width > w) move(box);
        offset = box.offset;
        textWidth = width;
        isReturning = box.isReturning;
    }

    private static Box findBox(int x, int y, int width)
    {
        foreach (Box known in boxes)
        {
            if (known.x == x && known.y == y && known.width == width) return known;
        }
        // The box added first makes room, even if it is still being painted; it would then come
        // back as a new one and start over.
        if (boxes.Count == maxBoxes) boxes.RemoveAt(0);
        Box box = new() { x = x, y = y, width = width };
        boxes.Add(box);
        return box;
    }

    /// <summary>Out to the left after a pause, then in again from the right.</summary>
    private static void move(Box box)
    {
        if (!box.isReturning)
        {
            box.waitTicks++;
            // The first 50 paints only wait; the text starts to move with the 51st.
            if (box.waitTicks <= pauseFrames) return;
            box.offset++;
            if (box.offset < box.textWidth) return;
            box.waitTicks = 0;
            // The text comes back with its first 30 pixels inside the right edge: a box 110 wide
            // gives an offset of -80.
            box.offset = 30 - box.width;
            box.isReturning = true;
        }
        else if (box.offset < 0)
        {
            // The steps grow as the text nears its place. In a box 110 wide the offset goes -80,
            // -65, -43, -10 and then 0, where Math.min stops it from overshooting.
            box.offset = Math.Min(0, box.offset + ((box.width + box.offset) >> 1));
        }
        else
        {
            // The text rests here for 50 paints, and then once more through the pause of the
            // outward run.
            box.waitTicks++;
            if (box.waitTicks < pauseFrames) return;
            box.waitTicks = 0;
            box.isReturning = false;
        }
    }

    public static void reset()
    {
        foreach (Box box in boxes) restart(box);
        offset = 0;
        isReturning = false;
    }

    private static void restart(Box box)
    {
        box.offset = 0;
        box.waitTicks = 0;
        box.isReturning = false;
    }
}
