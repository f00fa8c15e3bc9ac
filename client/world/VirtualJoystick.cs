namespace Vorlan;

public class VirtualJoystick
{
    public int centerX;
    public int centerY;
    public int knobX;
    public int knobY;
    public int lastKnobX;
    public int lastKnobY;
    public const int radius = 28;
    public int dx;
    public int dy;
    public int distance;
    public int angle;
    public int areaLeft;
    public int areaTop;
    public int areaRight;
    public int areaBottom;
    public bool active;
    public bool smallScreen;
    public bool mediumScreen;
    public bool largeScreen;
    public VirtualJoystick() => throw new NotImplementedException();
    public void update() => throw new NotImplementedException();
    public void paint(Graphics g) => throw new NotImplementedException();
    public bool isTouchInArea() => throw new NotImplementedException();
    public bool isActive() => throw new NotImplementedException();
    public bool isPointerSteady(int threshold) => throw new NotImplementedException();
    public void clearKeys() => throw new NotImplementedException();
}
