namespace Vorlan;

/// <summary>A kind of arrow: its images for horizontal, slightly tilted and diagonal flight.</summary>
public class ArrowTemplate
{
    public int id;
    public readonly int[] imageIds = new int[3];
}
