namespace Vorlan;

public class MapLink
{
    public int targetMap;
    public int npcTemplateId;
    public int optionIndex;
    public ObjectList<string> optionTexts = new();
    public int maxAttempts;
    public int attempts;
    public long lastTryTime;
    public MapLink(int targetMap, int npcTemplateId, int optionIndex) => throw new NotImplementedException();
    public void travel() => throw new NotImplementedException();
    public Waypoint? findWaypoint() => throw new NotImplementedException();
    public void walkThrough(Waypoint waypoint) => throw new NotImplementedException();
    public string getPopupText(Waypoint waypoint) => throw new NotImplementedException();
    public string getTargetName() => throw new NotImplementedException();
}
