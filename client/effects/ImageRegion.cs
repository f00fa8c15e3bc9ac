namespace Vorlan;

/// <summary>A rectangle of an image sheet, in logical pixels.</summary>
public class ImageRegion
{
    public int id;
    public int srcX;
    public int srcY;
    public int w;
    public int h;
}
