namespace Vorlan;

public class Waypoint : ActionListener
{
    public short minX;
    public short minY;
    public short maxX;
    public short maxY;
    public bool isEnter;
    public bool isOffline;
    public PopUp? label;
    public Waypoint(int minX, int minY, int maxX, int maxY, bool isEnter, bool isOffline, string name) => throw new NotImplementedException();
    public void perform(int action, object? param) => throw new NotImplementedException();
}
