namespace Vorlan;

public partial class Controller
{
    private Npc makeSpeaker(int templateId, int x, int y) => throw new NotImplementedException();
    private void handleNpcMenu(Message msg) => throw new NotImplementedException();
    private void handleOpenUiMenu(Message msg) => throw new NotImplementedException();
    private void handleOpenUiSay(Message msg) => throw new NotImplementedException();
    private void handleValueMenu(Message msg) => throw new NotImplementedException();
    private void handleSingleMenu(Message msg) => throw new NotImplementedException();
    private void handleTextInput(Message msg) => throw new NotImplementedException();
    private void handleYesNoQuestion(Message msg) => throw new NotImplementedException();
    private void handleLargeMessage(Message msg) => throw new NotImplementedException();
    private void handleDuelInvitation(Message msg) => throw new NotImplementedException();
    private void handleClanInvitation(Message msg) => throw new NotImplementedException();
    private void handleAlert(Message msg) => throw new NotImplementedException();
    private void handleNotice(Message msg) => throw new NotImplementedException();
    private void handleChatLine(Message msg) => throw new NotImplementedException();
    private void handleTaskGet(Message msg) => throw new NotImplementedException();
    private void handleTaskNextStep(Message msg) => throw new NotImplementedException();
    private void handleTaskUpdate(Message msg) => throw new NotImplementedException();
}
