namespace Vorlan;

public static class DelayedAction
{
    public static int actionId;
    public static long dueTime;
    public static bool armed;
    public static void update() => throw new NotImplementedException();
}
