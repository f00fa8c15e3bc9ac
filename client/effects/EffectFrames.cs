namespace Vorlan;

/// <summary>The frames of a small effect, one image each.</summary>
public class EffectFrames
{
    public int id;
    public EffectPiece[] pieces = [];
}

/// <summary>One frame of a small effect.</summary>
public class EffectPiece
{
    public int dx;
    public int dy;
    public int imageId;
}
