namespace Vorlan;

public static class BlackScreenGame
{
    public static readonly ObjectList<ParticleBurst> bursts = new();
    public static bool flying;
    public static int step;
    public static long lastStepTime;
    public const int stepInterval = 150;
    public static readonly RandomHelper random = new();
    public static void paint(Graphics g) => throw new NotImplementedException();
}
