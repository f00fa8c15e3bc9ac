namespace Vorlan;

public static class Program
{
    public const int tickMs = 20;
    public const int maxCatchUpTicks = 5;
    public static int Main(string[] args) => throw new NotImplementedException();
}
