namespace Vorlan;

public partial class GameScreen
{
    public int tapX;
    public int tapY;
    public bool tapPending;
    public int tapMarkerTicks;
    public int tapCameraX;
    public int tapCameraY;
    public MapObject? findObjectAt(int px, int py) => throw new NotImplementedException();
    public bool canAttackMob(Mob? mob) => throw new NotImplementedException();
    public bool isBlockedAbove(MapObject? target) => throw new NotImplementedException();
    public void focusTarget(MapObject target) => throw new NotImplementedException();
    public void playFocusMarker(MapObject? target) => throw new NotImplementedException();
    public void walkTo(int px, int py) => throw new NotImplementedException();
    public bool handleFirstTap() => throw new NotImplementedException();
    public void handleDoubleTap() => throw new NotImplementedException();
    public void handleTapTimeout() => throw new NotImplementedException();
    public bool hitPopUpAt(int px, int py) => throw new NotImplementedException();
    public bool hitTickerAt(int px, int py) => throw new NotImplementedException();
}
