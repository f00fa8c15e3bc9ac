namespace Vorlan;

public partial class AutoMapTravel
{
    public int[] leftExit = new int[2];
    public int[] middleExit = new int[2];
    public int[] rightExit = new int[2];
    public void jumpToLeftExit() => MissingFeature.note("exit shortcuts");
    public void jumpToMiddleExit() => MissingFeature.note("exit shortcuts");
    public void jumpToRightExit() => MissingFeature.note("exit shortcuts");
    public void jumpToExit(int side) => throw new NotImplementedException();
    public void computeExits() => throw new NotImplementedException();
    public void resetExits() => throw new NotImplementedException();
    public int findGroundY(int x) => throw new NotImplementedException();
    public void jumpInBallMap(int side) => throw new NotImplementedException();
    public bool isBallItem(ItemMap item) => throw new NotImplementedException();
}
