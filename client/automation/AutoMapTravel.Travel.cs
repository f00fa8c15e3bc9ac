namespace Vorlan;

public partial class AutoMapTravel
{
    public bool isTravelling;
    public int targetMap;
    public bool pickChicken = true;
    public bool harvestBeans;
    public bool useCapsule = true;
    public bool saveOptions;
    public bool capsuleUsed;
    public bool capsuleDone;
    public long capsuleTime;
    public long lastActionTime;
    public void startTravel(int mapId) => throw new NotImplementedException();
    public bool isTravellingNow() => throw new NotImplementedException();
    public void update()
    {
    }
    public void goTo(int mapId) => throw new NotImplementedException();
    public void takeLinkTo(int mapId) => throw new NotImplementedException();
    public void teleportTo(int x, int y) => throw new NotImplementedException();
    public void perform(int action, object? param) => MissingFeature.note("automatic travel");
    public void showPlanetMenu() => throw new NotImplementedException();
    public void showMapMenu(int[] mapIds) => throw new NotImplementedException();
    public void storeOptions() => throw new NotImplementedException();
}
