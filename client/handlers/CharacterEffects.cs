namespace Vorlan;

public static partial class Controller2
{
    private static void handleCompanionIcon(Message msg) => throw new NotImplementedException();
    public static void readCharEffectMessage(Message message) => throw new NotImplementedException();
    private static void handleSkillHold(Message msg) => throw new NotImplementedException();
    private static void holdChar(DataReader reader, int action) => throw new NotImplementedException();
    private static void holdMob(DataReader reader, int action) => throw new NotImplementedException();
    private static void handleCharMpPercent(Message msg) => throw new NotImplementedException();
    private static void handleFusion(Message msg) => throw new NotImplementedException();
    private static void handleCharJump(Message msg) => throw new NotImplementedException();
    private static void handleOwnRank(Message msg) => throw new NotImplementedException();
    private static void handleMapEffect(Message msg) => throw new NotImplementedException();
    private static void handleIconTimer(Message msg) => throw new NotImplementedException();
    private static void handleFlags(Message msg) => throw new NotImplementedException();
    private static void setCharFlag(DataReader reader) => throw new NotImplementedException();
    private static void addFlagImage(DataReader reader) => throw new NotImplementedException();
}
