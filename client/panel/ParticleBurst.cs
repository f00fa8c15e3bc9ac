namespace Vorlan;

public class ParticleBurst
{
    public static readonly int[] COLOURS = [];
    public int x;
    public int y;
    public int angleStep;
    public int count;
    public RandomHelper random = new();
    public ObjectList<LineEffect> particles = new();
    public ParticleBurst(int x, int y, int angleStep = 1, int count = 360) => throw new NotImplementedException();
    public void paint(Graphics g) => throw new NotImplementedException();
}
