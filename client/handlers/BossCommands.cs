namespace Vorlan;

public static partial class Controller2
{
    private static void handleBoss70Action(Message msg) => throw new NotImplementedException();
    private static void handleBossAction(Message msg) => throw new NotImplementedException();
    private static void boss72Action(Message msg, int action) => throw new NotImplementedException();
    private static void boss71Action(Message msg, int action) => throw new NotImplementedException();
    public static void bigMobAction(Message message, int action) => throw new NotImplementedException();
    private static void handleSpecialCharAttack(Message msg) => throw new NotImplementedException();
    private static void handleSpecialCharState(Message msg) => throw new NotImplementedException();
    private static Char[] readTargets(DataReader reader, out int[] damages) => throw new NotImplementedException();
    private static Char[] readTargets(DataReader reader, out long[] damages) => throw new NotImplementedException();
}
