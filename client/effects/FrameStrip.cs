namespace Vorlan;

/// <summary>An entry of the small-image cache.</summary>
public class FrameStrip
{
    /// <summary>A placeholder until the picture arrives.</summary>
    public Image? image;

    /// <summary>Whoever needs the picture waits for it up to this time, in milliseconds; 0 when it has come.</summary>
    public long awaitedUntil;

    public FrameStrip(Image? image) => this.image = image;

    /// <summary>Draws one of the frames, which lie one width below each other.</summary>
    public void drawFrame(Graphics g, int transform, int frame, int x, int y, int w, int h, int anchor)
    {
        if (Graphics.getImageWidth(image) != 1) g.drawRegion(image, 0, frame * w, w, h, transform, x, y, anchor);
    }

    public void drawWhole(Graphics g, int transform, int x, int y, int anchor) =>
        g.drawRegion(image, 0, 0, Graphics.getImageWidth(image), Graphics.getImageHeight(image), transform, x, y, anchor);
}
