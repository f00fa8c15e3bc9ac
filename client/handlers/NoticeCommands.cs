namespace Vorlan;

public static partial class Controller2
{
    private static void handleServerNotice(Message msg) => throw new NotImplementedException();
    private static void handleDigitRoll(Message msg) => throw new NotImplementedException();
    private static void handleNpcSpeech(Message msg) => throw new NotImplementedException();
    private static void handleOwnProgressBar(Message msg) => throw new NotImplementedException();
    private static void handleNpcState(Message msg) => throw new NotImplementedException();
    private static void handleEventProgress(Message msg) => throw new NotImplementedException();
    private static void handleAutoFightAllowed(Message msg) => throw new NotImplementedException();
    private static void handleInputForm(Message msg) => throw new NotImplementedException();
    private static void handleSkillSlots(Message msg) => throw new NotImplementedException();
}
