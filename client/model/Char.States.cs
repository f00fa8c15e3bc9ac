namespace Vorlan;

public partial class Char
{
    public bool keysBlocked;
    public bool followOnRight;
    public long followTime;
    public void updateStand() => throw new NotImplementedException();
    public void updateRun() => throw new NotImplementedException();
    public void updateJump() => throw new NotImplementedException();
    public void updateHop() => throw new NotImplementedException();
    public void updateSlide() => throw new NotImplementedException();
    public void updateGlide() => throw new NotImplementedException();
    public void startFly() => throw new NotImplementedException();
    public void updateTilesUnderFeet() => throw new NotImplementedException();
    public bool isInWaypoint() => throw new NotImplementedException();
}
