namespace Vorlan;

public class AutoBeanPanel : ActionListener, ChatInputListener
{
    public static readonly AutoBeanPanel instance = new();
    public readonly string[] hpPercentPrompt = ["Nhập %HP Pean", "%HP"];
    public readonly string[] mpPercentPrompt = ["Nhập %MP Pean", "%MP"];
    public readonly string[] hpPrompt = ["Nhập HP Pean", "HP"];
    public readonly string[] mpPrompt = ["Nhập MP Pean", "MP"];
    public bool autoRequest;
    public long lastRequestTime;
    public bool autoGive;
    public bool autoHarvest;
    public int hpThreshold;
    public int hpPercent;
    public int mpThreshold;
    public int mpPercent;
    public bool saveSettings;
    public bool forDisciple;
    public AutoBeanPanel()
    {
    }
    public void show() => MissingFeature.note("automatic beans");
    public void perform(int action, object? param) => MissingFeature.note("automatic beans");
    public void onChatFromMe(string text, string to) => MissingFeature.note("automatic beans");
    public void onCancelChat()
    {
    }
    public void update()
    {
    }
    public void loadOptions() => throw new NotImplementedException();
    public void storeOptions() => throw new NotImplementedException();
    public long hpPercentNow() => throw new NotImplementedException();
    public long mpPercentNow() => throw new NotImplementedException();
    public bool isHpLow(int threshold, int percent) => throw new NotImplementedException();
    public bool isMpLow(int threshold, int percent) => throw new NotImplementedException();
    public void requestStep() => throw new NotImplementedException();
    public void donateStep() => throw new NotImplementedException();
    public void harvestStep() => throw new NotImplementedException();
    public void eatStep() => throw new NotImplementedException();
}
