namespace Vorlan;

public sealed class Texture
{
    public readonly int width;
    public readonly int height;
    public readonly uint[] pixels;
    public bool changed;
    public Texture(int width, int height) => throw new NotImplementedException();
    public static Texture? decode(byte[] png) => throw new NotImplementedException();
    public byte[] encode() => throw new NotImplementedException();
}
