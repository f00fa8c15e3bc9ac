namespace Vorlan;

public class AutoTradePanel : ActionListener, ChatInputListener
{
    public static readonly AutoTradePanel instance = new();
    public readonly string[] delayPrompt = ["Nhập delay", "giây"];
    public readonly string[] sellPrompt = ["Nhập số lượng bán", "số lượng"];
    public readonly string[] buyPrompt = ["Nhập số lượng mua", "số lượng"];
    public ObjectList<AutoTradeEntry> entries = new();
    public AutoTradeEntry? currentEntry;
    public ObjectList<string> outfit1 = new();
    public ObjectList<string> outfit2 = new();
    public bool isWearing;
    public void perform(int action, object? param) => MissingFeature.note("automatic trade");
    public void onChatFromMe(string text, string to) => MissingFeature.note("automatic trade");
    public void onCancelChat()
    {
    }
    public void update()
    {
    }
    public bool hasEntry(int templateId) => throw new NotImplementedException();
    public void removeEntry(int templateId) => throw new NotImplementedException();
    public ObjectList<string> getOutfit2() => throw new NotImplementedException();
    public Task buyLoop(AutoTradeEntry entry) => throw new NotImplementedException();
    public Task sellLoop(AutoTradeEntry entry) => throw new NotImplementedException();
    public Task wearItems(ObjectList<string> items) => throw new NotImplementedException();
    public Task runBuyLoop() => throw new NotImplementedException();
    public Task runSellLoop() => throw new NotImplementedException();
}

public class AutoTradeEntry
{
    public int templateId;
    public string name = "";
    public int count;
    public short bagIndex;
    public bool buyTypeZero;
    public bool isSell;
    public int delaySeconds;
    public long lastUseTime;
    public AutoTradeEntry() => throw new NotImplementedException();
    public AutoTradeEntry(int templateId, string name) => throw new NotImplementedException();
    public AutoTradeEntry(int templateId, short bagIndex, bool buyTypeZero, bool isSell) => throw new NotImplementedException();
}

public class AutoTradeTask
{
    public int type;
    public AutoTradePanel panel;
    public AutoTradeTask(int type, AutoTradePanel panel) => throw new NotImplementedException();
    public Task run() => throw new NotImplementedException();
}
