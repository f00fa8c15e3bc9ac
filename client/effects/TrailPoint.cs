namespace Vorlan;

/// <summary>A point that a dart has left behind.</summary>
public struct TrailPoint(int x, int y)
{
    public readonly int x = x;
    public readonly int y = y;

    /// <summary>Ticks since the dart was there; picks the images.</summary>
    public int age;
}
