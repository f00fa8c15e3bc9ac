namespace Vorlan;

public partial class RequestService
{
    public void sendCharMove() => throw new NotImplementedException();
    public void sendMoveTiming(int seconds) => throw new NotImplementedException();
    public void requestChangeMap() => throw new NotImplementedException();
    public void requestMapOffline() => throw new NotImplementedException();
    public void requestZoneList() => throw new NotImplementedException();
    public void requestChangeZone(int zone, int unused = -1) => throw new NotImplementedException();
    public void requestReturnHome() => throw new NotImplementedException();
    public void requestRevive() => throw new NotImplementedException();
    public void requestTeleportToPlayer(int playerId) => throw new NotImplementedException();
}
