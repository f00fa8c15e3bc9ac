namespace Vorlan;

public interface Renderer
{
    void setClip(System.Drawing.Rectangle? clip);
    void draw(Texture texture, System.Drawing.RectangleF source, System.Drawing.RectangleF box, bool mirror, int quarterTurns, Color tint);
    void fill(System.Drawing.RectangleF box, Color color);
    void drawLine(float x1, float y1, float x2, float y2, Color color);
    void freeUnused();
}

public struct Color
{
    public float r;
    public float g;
    public float b;
    public float a;
}
