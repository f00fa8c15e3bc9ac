namespace Vorlan;

public class AutoPlay : ActionListener, ChatInputListener
{
    public static readonly AutoPlay instance = new();
    public readonly string[] rangePrompt = ["Nhập khoảng cách nhặt", "khoảng cách (>50)"];
    public readonly string[] idPrompt = ["Nhập ID của item", "ID"];
    public bool pickUpOn;
    public int pickMode;
    public bool pickAll;
    public bool teleportToItem;
    public int pickRange = 50;
    public ObjectList<int> pickList = new();
    public long lastPickTime;
    public void show() => MissingFeature.note("automatic pick-up");
    public void perform(int action, object? param) => MissingFeature.note("automatic pick-up");
    public void onChatFromMe(string text, string to) => MissingFeature.note("automatic pick-up");
    public void onCancelChat()
    {
    }
    public void update()
    {
    }
    public void chooseItem() => throw new NotImplementedException();
    public bool isWanted(ItemMap item) => throw new NotImplementedException();
    public void pickStep() => throw new NotImplementedException();
    public void teleportTo(int x, int y) => throw new NotImplementedException();
    public void showItemTemplateList() => throw new NotImplementedException();
}
