namespace Vorlan;

/// <summary>A target of the skill that a character is using.</summary>
public class TargetRecord
{
    /// <summary>Piece of the hit effect that is shown.</summary>
    public int frameIndex;

    public Mob? mob;
    public Char? character;

    /// <summary>The hit effect; set by whoever makes the record.</summary>
    public EffectFrames effect = null!;

    /// <summary>The hit has been applied.</summary>
    public bool applied;

    public int currentImageId() => effect.pieces[frameIndex].imageId;
}
