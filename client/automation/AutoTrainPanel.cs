namespace Vorlan;

public class AutoTrainPanel : ActionListener, ChatInputListener
{
    public static readonly AutoTrainPanel instance = new();
    public readonly string[] mpPrompt = ["Nhập %MP", "%MP"];
    public bool training;
    public ObjectList<int> trainList = new();
    public bool attackSuperMobs;
    public bool gobackOn;
    public bool gobackToPoint;
    public int gobackMap;
    public int gobackZone;
    public int gobackX;
    public int gobackY;
    public int homeMpPercent = 5;
    public long lastEmptyNotice;
    public long lastMoveTime;
    public void show() => MissingFeature.note("automatic training");
    public void showGobackMenu() => throw new NotImplementedException();
    public void perform(int action, object? param) => MissingFeature.note("automatic training");
    public void onChatFromMe(string text, string to) => MissingFeature.note("automatic training");
    public void onCancelChat()
    {
    }
    public void update()
    {
    }
    public void startTraining() => throw new NotImplementedException();
    public void trainStep() => throw new NotImplementedException();
    public Mob? chooseTarget(int mode) => throw new NotImplementedException();
    public bool isAllowedTarget(Mob mob) => throw new NotImplementedException();
    public bool isMpLow() => throw new NotImplementedException();
    public void useVitalityItem() => throw new NotImplementedException();
    public int findGroundY(int x) => throw new NotImplementedException();
    public void teleportTo(int x, int y) => throw new NotImplementedException();
}
