namespace Vorlan;

public class ScreenPoint
{
    public int x;
    public int y;
    public int frame;
    public int delay;
    public int counter;
    public short targetY;
    public short targetX;
    public short range;
    public ScreenPoint() => throw new NotImplementedException();
    public ScreenPoint(int x, int y) => throw new NotImplementedException();
    public ScreenPoint(int x, int y, int frame) => throw new NotImplementedException();
    public int stepTowardTarget() => throw new NotImplementedException();
}
