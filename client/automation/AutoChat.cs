namespace Vorlan;

public class AutoChat : ActionListener, ChatInputListener
{
    public static readonly AutoChat instance = new();
    public readonly string[] mapDelayPrompt = ["Nhập delay chat:", "Mili giây (>=5000ms)"];
    public readonly string[] worldDelayPrompt = ["Nhập delay chat thế giới:", "Mili giây (>=5000ms)"];
    public readonly string[] mapTextPrompt = ["Nhập nội dung chat:", "nội dung"];
    public readonly string[] worldTextPrompt = ["Nhập nội dung chat thế giới:", "nội dung"];
    public readonly string[] spamCountPrompt = ["Nhập số lần spam", "Số lần"];
    public readonly string[] spamTextPrompt = ["Nhập nội dung spam chat thế giới:", "nội dung"];
    public bool mapChatOn;
    public long mapChatDelay;
    public long mapChatLastTime;
    public string mapChatText = "";
    public bool worldChatOn;
    public long worldChatDelay;
    public long worldChatLastTime;
    public string worldChatText = "";
    public int worldChatCount;
    public int lastGemTotal;
    public bool worldSpamOn;
    public int worldSpamCharged;
    public int worldSpamLimit;
    public bool inboxOn;
    public ObjectList<int> inboxQueue = new();
    public string inboxText = "";
    public long inboxLastTime;
    public int inboxCount;
    public bool saveOptions;
    public AutoChat()
    {
    }
    public void show() => MissingFeature.note("automatic chat");
    public void perform(int action, object? param) => MissingFeature.note("automatic chat");
    public void onChatFromMe(string text, string to) => MissingFeature.note("automatic chat");
    public void onCancelChat()
    {
    }
    public void update()
    {
    }
    public void loadOptions() => throw new NotImplementedException();
    public void storeOptions() => throw new NotImplementedException();
    public bool isInboxTarget(Char? character) => throw new NotImplementedException();
}
