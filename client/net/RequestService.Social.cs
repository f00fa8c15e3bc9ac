namespace Vorlan;

public partial class RequestService
{
    public void sendFriendAction(int action, int playerId) => throw new NotImplementedException();
    public void sendEnemyAction(int action, int playerId) => throw new NotImplementedException();
    public void requestPlayerInfo(int playerId) => throw new NotImplementedException();
    public void requestPlayerMenu(int playerId) => throw new NotImplementedException();
    public void sendPlayerMenuChoice(int playerId, int value) => throw new NotImplementedException();
    public void sendPrivateChat(string text, int playerId) => throw new NotImplementedException();
    public void sendMapChat(string text) => throw new NotImplementedException();
    public void sendWorldChat(string text) => throw new NotImplementedException();
    public void searchClan(string name) => throw new NotImplementedException();
    public void sendClanSetting(int action, int iconId, string? text) => throw new NotImplementedException();
    public void requestClanMembers(int clanId) => throw new NotImplementedException();
    public void sendClanMessage(int type, string? text, int clanId) => throw new NotImplementedException();
    public void sendClanDonation(int clanMessageId) => throw new NotImplementedException();
    public void answerClanJoinRequest(int clanMessageId, int answer) => throw new NotImplementedException();
    public void leaveClan() => throw new NotImplementedException();
    public void setClanMemberRole(int playerId, int role) => throw new NotImplementedException();
    public void sendClanInvite(int action, int playerId, int clanId, int inviteCode) => throw new NotImplementedException();
}
