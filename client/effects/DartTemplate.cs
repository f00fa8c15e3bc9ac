namespace Vorlan;

/// <summary>
/// Look and speed of a homing dart. The head grids hold a row for each animation step and in it an image for each
/// direction; the other lists are indexed by the age of a trail point.
/// </summary>
public class DartTemplate
{
    public short id;

    /// <summary>Painted over the head.</summary>
    public short[][] headFrames = [];

    /// <summary>The head itself, painted first.</summary>
    public short[][] headGlowFrames = [];

    public short[] tailImages = [];

    /// <summary>Painted under the newer half of the trail.</summary>
    public short[] tailGlowImages = [];

    public short[] sparkImagesEven = [];
    public short[] sparkImagesOdd = [];

    /// <summary>Chance in percent that a trail point sparkles in a frame.</summary>
    public short sparkPercent;

    public short stepsPerTick;

    /// <summary>Speed at the start, in 1/1024 pixel a step.</summary>
    public int speed;
}
