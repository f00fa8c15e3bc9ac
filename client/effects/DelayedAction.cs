namespace Vorlan;

/// <summary>One action of the game screen that runs after a delay.</summary>
public static class DelayedAction
{
    public static int actionId;

    /// <summary>Milliseconds.</summary>
    public static long dueTime;

    public static bool armed;

    public static void update()
    {
        if (!armed || dueTime >= SystemUtils.currentTimeMillis()) return;
        armed = false;
        if (actionId > 0) GameScreen.getInstance().performScreenAction(actionId, null);
    }
}
