namespace Vorlan;

public class TimedEffectRegistry
{
    public static ObjectTable<int, TimedEffectRegistry> entries = new();
    public int key;
    public ObjectList<int> imageIds = new();
    public int frameIndex;
    public long frameInterval;
    public long lastSwitchTime;
    public int offsetX;
    public int offsetY;
    public void update() => throw new NotImplementedException();
    public void paint(Graphics g, int x, int y) => throw new NotImplementedException();
    public static void paintFirstAt(Graphics g, int x, int y) => throw new NotImplementedException();
}
