namespace Vorlan;

/// <summary>Bits of a map tile's type, as <see cref="MapTiles.tileTypeAt"/> answers them.</summary>
public static class TileFlag
{
    /// <summary>Can be stood on.</summary>
    public const int GROUND = 2;

    /// <summary>Stops whoever moves right.</summary>
    public const int WALL_RIGHT = 4;

    /// <summary>Stops whoever moves left.</summary>
    public const int WALL_LEFT = 8;

    public const int PARALLAX = 16;
    public const int WATERFALL = 32;

    /// <summary>Water surface: whoever runs in it is slowed down.</summary>
    public const int WATER = 64;

    public const int WATERFALL_TOP = 128;
    public const int HIDDEN = 256;

    /// <summary>Gives way under somebody's feet right now.</summary>
    public const int PRESSED = 512;

    /// <summary>Gives way when somebody stands on it.</summary>
    public const int SOFT = 1024;

    /// <summary>Stops whoever rises.</summary>
    public const int CEILING = 8192;
}
