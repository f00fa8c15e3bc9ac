namespace Vorlan;

public partial class GameScreen
{
    public void performScreenAction(int action, object? param) => throw new NotImplementedException();
    public void showPrompt(string text, Command left, Command right) => throw new NotImplementedException();
    public void showConfirmDialog(string text, int clanId, int inviteCode) => throw new NotImplementedException();
    public void showInviteDialog(int charId, int ignored, string text, sbyte type) => throw new NotImplementedException();
    public void showPlayerRequestDialog(int charId) => throw new NotImplementedException();
    public void showNpcMenu(string[] captions, Npc npc) => throw new NotImplementedException();
    public void askPickItem() => throw new NotImplementedException();
    public void showDeathMenu() => throw new NotImplementedException();
    public void openMainPanel() => throw new NotImplementedException();
    public void onChatFromMe(string text, string to) => throw new NotImplementedException();
    public void onCancelChat() => throw new NotImplementedException();
}
