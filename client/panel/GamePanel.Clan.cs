namespace Vorlan;

public partial class GamePanel
{
    public bool clanListView;
    public bool clanMemberView;
    public bool clanMessageView;
    public ClanRecord[]? clanSearchResults;
    public ObjectList<ClanMember> myClanMembers = new();
    public ObjectList<ClanMember>? otherClanMembers;
    public ClanRecord? currClan;
    public ClanMember? currMember;
    public ClanMessage? currClanMessage;
    public string clanTitle = "";
    public string clanStatusText = "";
    public string[][] clanRowButtons = [];
    public bool rowButtonMode;
    public int[]? rowButtons;
    public int selectedButton = -1;
    public void refreshClanTab() => throw new NotImplementedException();
    public void selectClanRow() => throw new NotImplementedException();
    public void updateClanKeys() => throw new NotImplementedException();
    public void updateRowButtonMode() => throw new NotImplementedException();
    public void updateSelectedButton() => throw new NotImplementedException();
    public void paintClanTab(Graphics g) => throw new NotImplementedException();
    public ClanRecord? getSelectedClan() => throw new NotImplementedException();
    public ClanMember? getSelectedMember() => throw new NotImplementedException();
    public ClanMessage? getSelectedClanMessage() => throw new NotImplementedException();
    public void showClanInfo(ClanRecord clan) => throw new NotImplementedException();
    public void showClanMemberInfo(ClanMember member) => throw new NotImplementedException();
    public void showClanMessageInfo(ClanMessage message) => throw new NotImplementedException();
    public void setReceivedCount(int have, int need) => throw new NotImplementedException();
    public void openClanSearchInput() => throw new NotImplementedException();
    public void openClanCreateInput() => throw new NotImplementedException();
    public void openClanSloganInput() => throw new NotImplementedException();
    public void openClanChatInput() => throw new NotImplementedException();
}
