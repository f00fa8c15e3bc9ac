namespace Vorlan;

/// <summary>Keeps the names over people apart. Names that stand still take their place first; who walks past one wears the own name above it.</summary>
public static class NameRows
{
    private const int rowHeight = 12;
    private const int gap = 4;

    /// <summary>In a crowd names cover each other: farther up nobody could tell whose they are.</summary>
    private const int highestLift = 40;

    /// <summary>Places of this frame, in screen coordinates.</summary>
    private static readonly List<(int Left, int Right, int Top, int Bottom)> taken = [];

    public static void clear() => taken.Clear();

    /// <summary>Where the middle of a name stands: beside its owner at the edge of the screen, so that it can be read until he has left.</summary>
    public static int keepInView(Graphics g, int centre, int width)
    {
        int half = width / 2 + 2;
        int x = g.getTranslateX() + centre;
        return centre + Math.Clamp(half - x, 0, half) - Math.Clamp(x + half - GameView.width, 0, half);
    }

    /// <summary>Takes the place of a name, and of a mark below it, and returns how far it has to go up for that.</summary>
    public static int take(Graphics g, int centre, int top, int width, int markHeight = 0)
    {
        int left = g.getTranslateX() + centre - width / 2 - gap;
        int right = left + width + 2 * gap;
        int wanted = g.getTranslateY() + top;
        int y = wanted;
        for (int i = 0; i < taken.Count; i++)
        {
            var row = taken[i];
            if (row.Left >= right || row.Right <= left || row.Top >= y + rowHeight + markHeight || row.Bottom <= y) continue;
            y = row.Top - rowHeight - markHeight;
            if (wanted - y > highestLift) return 0;
            i = -1;
        }
        taken.Add((left, right, y, y + rowHeight + markHeight));
        return wanted - y;
    }

    /// <summary>How high a thing of this size has to go, from its middle, to leave the names of the last frame readable.</summary>
    public static int riseAbove(int centre, int middle, int size)
    {
        int half = size / 2;
        for (int i = 0; i < taken.Count; i++)
        {
            var row = taken[i];
            if (row.Left >= centre + half || row.Right <= centre - half || row.Top >= middle + half || row.Bottom <= middle - half) continue;
            middle = row.Top - half;
            i = -1;
        }
        return middle;
    }

    /// <summary>Keeps a place free of the lines that come after.</summary>
    public static void reserve(int left, int top, int width, int height = rowHeight) => taken.Add((left, left + width, top, top + height));

    /// <summary>The first place from here down where text, a line of it or more, leaves the names of this frame readable.</summary>
    public static int fallBelow(int left, int top, int width, int height = rowHeight)
    {
        for (int i = 0; i < taken.Count; i++)
        {
            var row = taken[i];
            if (row.Left >= left + width || row.Right <= left || row.Top >= top + height || row.Bottom <= top) continue;
            top = row.Bottom;
            i = -1;
        }
        return top;
    }
}
