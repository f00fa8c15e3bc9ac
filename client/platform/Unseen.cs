using System.Drawing;

namespace Vorlan;

/// <summary>Takes every picture and shows none: for a game that nobody sees, but whose paints go on to keep its state.</summary>
public sealed class Unseen : Renderer
{
    public void setClip(Rectangle clip) { }

    public void clearClip() { }

    public void draw(Texture texture, Rectangle source, Rectangle box, bool mirror, int quarterTurns) { }

    public void drawTinted(Texture texture, Rectangle source, Rectangle box, bool mirror, int quarterTurns, Color color) { }

    public void fill(Rectangle box, Color color) { }

    public void drawLine(int x1, int y1, int x2, int y2, Color color) { }

    public void freeUnused() { }
}
