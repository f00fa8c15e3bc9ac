namespace Vorlan;

public partial class GamePanel
{
    private const string worldChannel = "Chat thế giới";
    private const int maxWorldChat = 20;

    public OrderedDictionary<string, ChatTab> chatTabs = new();
    public string chatPartner = "";
    public ObjectList<TimedNotice> worldChatList = new();
    public bool viewWorldChat;

    public void addWorldChatMessage(TimedNotice notice)
    {
        worldChatList.insertElementAt(notice, 0);
        if (worldChatList.size() > maxWorldChat) worldChatList.removeElementAt(maxWorldChat);
    }

    public void openWorldChat() => notYetOpened();
    public void initWorldChatRows() => notYet();
    public void refreshWorldChatRows() => notYet();
    public void paintWorldChat(Graphics g) => notYet();
    public void selectWorldChatRow() => notYet();
    public void showChatMessageInfo(TimedNotice notice) => notYet();
    public void openPrivateChat() => notYetOpened();
    public void paintPrivateChat(Graphics g) => notYet();
    public bool hasUnread(string name) => false;
    public bool hasUnreadChat() => false;
    public void clearUnread(string name) => notYet();
}
