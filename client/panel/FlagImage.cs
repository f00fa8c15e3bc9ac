namespace Vorlan;

/// <summary>The image that marks the characters of a flag.</summary>
public class FlagImage
{
    public sbyte flag;
    public int imageId;

    public FlagImage(int flag, int imageId)
    {
        this.flag = (sbyte)flag;
        this.imageId = imageId;
    }
}
