namespace Vorlan;

/// <summary>A small looping animation that the server defines: a badge beside the names of characters.</summary>
public class TimedEffectRegistry
{
    /// <summary>All badges by their key.</summary>
    public static readonly ObjectTable<int, TimedEffectRegistry> entries = new();

    public int key;
    public readonly ObjectList<int> imageIds = new();
    public int frameIndex;

    /// <summary>Milliseconds between two images.</summary>
    public long frameInterval;

    public long lastSwitchTime;
    public int offsetX;
    public int offsetY;

    /// <summary>Moves all badges on.</summary>
    public static void updateAll()
    {
        foreach (TimedEffectRegistry entry in entries.entries.Values) entry.update();
    }

    public void update()
    {
        long now = SystemUtils.currentTimeMillis();
        if (now - lastSwitchTime <= frameInterval) return;
        lastSwitchTime = now;
        frameIndex = frameIndex < imageIds.size() - 1 ? frameIndex + 1 : 0;
    }

    /// <summary>Draws the badge standing on a point.</summary>
    public void paint(Graphics g, int x, int y) => paint(g, x, y, StaticTables.BOTTOM_HCENTER);

    /// <summary>Draws the badge with key 0, its top left corner at a point: right behind a name.</summary>
    public static void paintFirstAt(Graphics g, int x, int y) => entries.get(0)?.paint(g, x, y, 0);

    private void paint(Graphics g, int x, int y, int anchor)
    {
        if (frameIndex < imageIds.size())
        {
            SmallImageCache.drawSmallImage(g, imageIds.elementAt(frameIndex), x + offsetX, y + offsetY, Graphics.TRANSFORM_NONE, anchor);
        }
    }
}
