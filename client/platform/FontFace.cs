namespace Vorlan;

public sealed class FontFace
{
    public static FontFace load(string path) => throw new NotImplementedException();
    public float measureWidth(string text) => throw new NotImplementedException();
    public float measureHeight(string text) => throw new NotImplementedException();
    public void draw(Renderer renderer, string text, float x, float y, Color color) => throw new NotImplementedException();
}

public struct LabelStyle
{
    public FontFace font;
    public Color color;
    public int align;
}
