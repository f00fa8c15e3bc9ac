namespace Vorlan;

public partial class Controller
{
    private void handleOwnClan(Message msg) => throw new NotImplementedException();
    private void handleClanMemberChange(Message msg) => throw new NotImplementedException();
    private void addClanMember(DataReader reader) => throw new NotImplementedException();
    private void removeClanMember(DataReader reader) => throw new NotImplementedException();
    private void updateClanMember(DataReader reader) => throw new NotImplementedException();
    private void handleClanMessage(Message msg) => throw new NotImplementedException();
    private void handleClanMembers(Message msg) => throw new NotImplementedException();
    private void handleClanSearch(Message msg) => throw new NotImplementedException();
    private void handleClanIcons(Message msg) => throw new NotImplementedException();
    private void readClanIcons(DataReader reader) => throw new NotImplementedException();
    private void setOwnEmblem(DataReader reader) => throw new NotImplementedException();
    public void readClanMessage(Message msg, int position) => throw new NotImplementedException();
    private ClanMember readClanMember(DataReader reader) => throw new NotImplementedException();
}
