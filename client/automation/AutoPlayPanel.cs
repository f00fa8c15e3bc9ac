namespace Vorlan;

public partial class AutoPlayPanel : ActionListener, ChatInputListener
{
    public static readonly AutoPlayPanel instance = new();
    public readonly ChatInputBox inputBox;
    public readonly string[] menuCaptions = [];
    public readonly string[] speedPrompt = ["Nhập tốc độ Game", "tốc độ (1 - 3)"];
    public readonly string[] starPrompt = ["Nhập số sao tối đa", "số sao"];
    public readonly string[] lockPrompt = ["Nhập charID lock", "charID"];
    public bool showCrystalStars = true;
    public bool showBackground = true;
    public bool showBadge = true;
    public int nameMode = 1;
    public AutoPlayPanel() => inputBox = new ChatInputBox();
    public void show() => throw new NotImplementedException();
    public void showOtherMenu() => throw new NotImplementedException();
    public void showDisplayMenu() => throw new NotImplementedException();
    public void showNameMenu() => throw new NotImplementedException();
    public void showBossNoticeMenu() => throw new NotImplementedException();
    public void openAddOnInput(ChatInputListener listener, string title, string hint, int inputMode) => throw new NotImplementedException();
    public void openAddOnTextInput(ChatInputListener listener, string title, string hint) => throw new NotImplementedException();
    public void closeAddOnInput() => throw new NotImplementedException();
    public void perform(int action, object? param) => throw new NotImplementedException();
    public void onChatFromMe(string text, string to) => throw new NotImplementedException();
    public void onCancelChat() => throw new NotImplementedException();
    public bool handleKey(int key) => throw new NotImplementedException();
    public void teleportTo(int x, int y) => throw new NotImplementedException();
    public bool isInBallMap() => throw new NotImplementedException();
    public void useItemByTemplate(int templateId) => throw new NotImplementedException();
    public void lockOnChar(int charId) => throw new NotImplementedException();
    public bool isRealPlayer(Char? character) => throw new NotImplementedException();
    public void flyToBallKeeper() => throw new NotImplementedException();
}
