namespace Vorlan;

public static class GameClock
{
    public static Task wait(int milliseconds, CancellationToken stop = default) => throw new NotImplementedException();
    public static void update()
    {
    }
}
