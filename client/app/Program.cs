namespace Vorlan;

public static class Program
{
    public const int tickMs = 20;
    public const int maxCatchUpTicks = 5;

    /// <summary>Speed of the game; the add-on sets it from 1 to 3.</summary>
    public static double timeScale = 1;
    public static int Main(string[] args) => throw new NotImplementedException();
}
