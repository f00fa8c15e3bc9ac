namespace Vorlan;

public partial class GamePanel
{
    public OrderedDictionary<string, ChatTab> chatTabs = new();
    public string chatPartner = "";
    public ObjectList<TimedNotice> worldChatList = new();
    public bool viewWorldChat;
    public void addWorldChatMessage(TimedNotice notice) => throw new NotImplementedException();
    public void openWorldChat() => throw new NotImplementedException();
    public void initWorldChatRows() => throw new NotImplementedException();
    public void refreshWorldChatRows() => throw new NotImplementedException();
    public void paintWorldChat(Graphics g) => throw new NotImplementedException();
    public void selectWorldChatRow() => throw new NotImplementedException();
    public void showChatMessageInfo(TimedNotice notice) => throw new NotImplementedException();
    public void openPrivateChat() => throw new NotImplementedException();
    public void paintPrivateChat(Graphics g) => throw new NotImplementedException();
    public bool hasUnread(string name) => throw new NotImplementedException();
    public bool hasUnreadChat() => throw new NotImplementedException();
    public void clearUnread(string name) => throw new NotImplementedException();
}
