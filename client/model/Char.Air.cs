namespace Vorlan;

public partial class Char
{
    public int hoverTicks;
    public int flyStartY;
    public void updateFall() => throw new NotImplementedException();
    public void updateDeadFall() => throw new NotImplementedException();
    public void updateFly() => throw new NotImplementedException();
    public void startHoverIfNoGround() => throw new NotImplementedException();
}
