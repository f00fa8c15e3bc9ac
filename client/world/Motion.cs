namespace Vorlan;

/// <summary>
/// Where something was a tick ago. There are more frames than ticks: a frame between two ticks shows what moves on its
/// way from there.
/// </summary>
public struct Motion
{
    /// <summary>Whoever gets farther in one tick has jumped.</summary>
    public const int longestStep = 24;

    /// <summary>How much of the next tick has passed in this frame, from 0 to 1.</summary>
    public static double tickShare = 1;

    private int tick;
    private int lastX;
    private int lastY;

    /// <summary>From its place to where this frame shows it.</summary>
    public int shiftX { get; private set; }

    public int shiftY { get; private set; }

    /// <summary>Notes the place at the start of a tick.</summary>
    public void begin(int x, int y)
    {
        tick = GameView.gameTick;
        lastX = x;
        lastY = y;
    }

    /// <summary>Works out the shift for a frame.</summary>
    public void look(int x, int y, int longest = longestStep)
    {
        int dx = lastX - x;
        int dy = lastY - y;
        bool hasJumped = Math.Abs(dx) > longest || Math.Abs(dy) > longest;
        shiftX = hasJumped ? 0 : lag(dx);
        shiftY = hasJumped ? 0 : lag(dy);
    }

    /// <summary>The part of a tick's way that this frame leaves out; none of what stood still in this tick.</summary>
    public readonly int lag(int way) => tick == GameView.gameTick ? (int)Math.Round(way * (1 - tickShare)) : 0;
}
