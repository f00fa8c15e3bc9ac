namespace Vorlan;

public class AutoStatPanel : ActionListener, ChatInputListener
{
    public static readonly AutoStatPanel instance = new();
    public readonly string[] attackPrompt = ["Nhập Sức Đánh Mà Bạn Muốn Auto", "Sức Đánh"];
    public readonly string[] hpPrompt = ["Nhập HP Mà Bạn Muốn Auto", "HP"];
    public readonly string[] mpPrompt = ["Nhập MP Mà Bạn Muốn Auto", "MP"];
    public readonly string[] addPrompt = ["Nhập Chỉ Số Mà Bạn Muốn Cộng Thêm", "Chỉ Số"];
    public readonly string[] upToPrompt = ["Nhập Chỉ Số Mà Bạn Muốn Cộng Tới", "Chỉ Số"];
    public bool autoOn;
    public bool allStatsPerTick;
    public long attackTarget;
    public long hpTarget;
    public long mpTarget;
    public int armorTarget;
    public int quickStat;
    public void show() => MissingFeature.note("automatic stat points");
    public void showAutoMenu() => throw new NotImplementedException();
    public void showQuickMenu() => throw new NotImplementedException();
    public void showUpToMenu(int stat) => throw new NotImplementedException();
    public void perform(int action, object? param) => MissingFeature.note("automatic stat points");
    public void onChatFromMe(string text, string to) => MissingFeature.note("automatic stat points");
    public void onCancelChat()
    {
    }
    public void update()
    {
    }
    public void raiseStats() => throw new NotImplementedException();
    public int attackBatch() => throw new NotImplementedException();
    public int hpBatch() => throw new NotImplementedException();
    public int mpBatch() => throw new NotImplementedException();
    public int armorBatch() => throw new NotImplementedException();
}
