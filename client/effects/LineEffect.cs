namespace Vorlan;

public class LineEffect
{
    public int screenWidth;
    public int screenHeight;
    public int speed;
    public int originX;
    public int x;
    public int y;
    public int originY;
    public int angle;
    public int step;
    public int colour;
    public float gravity = 1f;
    public long lastStepTime;
    public long stepInterval = 150;
    public int[] trailX = new int[2];
    public int[] trailY = new int[2];
    public LineEffect(int originX, int originY, int speed, int angle, int colour) => throw new NotImplementedException();
    public void paint(Graphics g) => throw new NotImplementedException();
    public void drawDot(Graphics g, int x, int y, int colour) => throw new NotImplementedException();
}
