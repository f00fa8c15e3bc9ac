namespace Vorlan;

public partial class GamePanel
{
    private const int messageButtonWidth = 40;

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
    public void refreshClanTab() => notYet();
    public void selectClanRow() => notYet();
    public void updateClanKeys() => notYet();
    public void paintClanTab(Graphics g) => notYet();
    public ClanRecord? getSelectedClan() => null;
    public ClanMember? getSelectedMember() => null;
    public void showClanInfo(ClanRecord clan) => notYet();
    public void showClanMemberInfo(ClanMember member) => notYet();
    public void showClanMessageInfo(ClanMessage message) => notYet();

    /// <summary>Replaces the last line of the description: how many beans have come.</summary>
    public void setReceivedCount(int have, int need)
    {
        if (infoBubble is not { lines.Length: > 0 } box) return;
        box.lines = [.. box.lines[..^1], TextTable.received + " " + have + "/" + need];
    }

    public void openClanSearchInput() => notYet();
    public void openClanCreateInput() => notYet();
    public void openClanSloganInput() => notYet();
    public void openClanChatInput() => notYet();

    private bool isClanTab => type == mainType && hasClanTab && currentTab == 3;

    /// <summary>The first row and those of the messages have buttons, which the keys then move along.</summary>
    public void updateRowButtonMode()
    {
        if (!isClanTab) return;
        rowButtonMode = false;
        rowButtons = null;
        if (selected == 0)
        {
            rowButtons = [0, 1];
            rowButtonMode = !clanMemberView;
        }
        else if (selected >= 2 && Char.myChar().clan != null)
        {
            rowButtons = [0];
            rowButtonMode = true;
        }
    }

    /// <summary>Finds the button of the selected row that is under the pointer.</summary>
    public void updateSelectedButton()
    {
        if (!isClanTab || selected < 0) return;
        if (selected == 0)
        {
            selectedButton = buttonAt(listX + listW / 2 - tabW, tabW);
        }
        else if (selected >= 2)
        {
            currClanMessage = getSelectedClanMessage();
            if (currClanMessage?.options is { } options) selectedButton = buttonAt(listX + listW - messageButtonWidth * options.Length - 2, messageButtonWidth);
        }
    }

    private static int buttonAt(int left, int width) => GameView.pointerX < left ? -1 : (GameView.pointerX - left) / width;

    public ClanMessage? getSelectedClanMessage() => selected >= 2 ? ClanMessage.messages.elementAt(selected - 2) : null;
}
