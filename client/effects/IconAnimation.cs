namespace Vorlan;

public class IconAnimation
{
    public short imageId;
    public int dir;
    public int frame;
    public int x;
    public int targetX;
    public int remX;
    public int y;
    public int targetY;
    public int remY;
    public int frameKind = -1;
    public int frameWidth;
    public int frameHeight;
    public int[] sequence = [0, 1, 2, 1];
    public int sequenceIndex;
    public IconAnimation() => throw new NotImplementedException();
    public void setFrames(int kind, int[] sequence, int frameWidth, int frameHeight) => throw new NotImplementedException();
    public void update() => throw new NotImplementedException();
    public void follow() => throw new NotImplementedException();
    public void paint(Graphics g) => throw new NotImplementedException();
    public void vanish() => throw new NotImplementedException();
}
