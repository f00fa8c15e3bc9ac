namespace Vorlan;

public class FrameImage
{
    public Image? image;
    public int frameWidth;
    public int frameHeight;
    public int frameCount;
    public int sheetId = -1;
    public FrameImage(Image? image, int frameWidth, int frameHeight) => throw new NotImplementedException();
    public FrameImage(int sheetId) => throw new NotImplementedException();
    public void drawFrame(int frame, int x, int y, int transform, int anchor, Graphics g) => throw new NotImplementedException();
}
