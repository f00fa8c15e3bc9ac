namespace Vorlan;

/// <summary>One frame of effect data: three lists with an entry for each piece.</summary>
public class FramePieces
{
    public short[] dx = [];
    public short[] dy = [];

    /// <summary>Ids of the regions that are drawn.</summary>
    public sbyte[] regionIndex = [];
}
