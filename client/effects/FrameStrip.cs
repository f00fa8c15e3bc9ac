namespace Vorlan;

public class FrameStrip
{
    public Image? image;
    public int id;
    public FrameStrip(Image? image, int id) => throw new NotImplementedException();
    public void drawFrame(Graphics g, int transform, int frame, int x, int y, int w, int h, int anchor) => throw new NotImplementedException();
    public void drawWhole(Graphics g, int transform, int x, int y, int anchor) => throw new NotImplementedException();
}
