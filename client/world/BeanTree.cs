namespace Vorlan;

public class BeanTree : Npc, ActionListener
{
    public int imageId;
    public int beanCount;
    public int maxBeans;
    public int harvestTarget;
    public int secondsLeft;
    public long lastSecondTime;
    public bool growing;
    public int[] beanSlotX = [];
    public int[] beanSlotY = [];
    public readonly PopUp label = new("", 0, 0);
    public bool refreshLabel;
    public bool harvesting;
    public bool requestPending;
    public int requestTicks;
    public static Image? beanImage;
    public static bool labelShown = true;
    public BeanTree(int index, int status, int x, int y, int templateId, int avatar) : base(index, status, x, y, templateId, avatar) => throw new NotImplementedException();
    public void perform(int action, object? param) => throw new NotImplementedException();
    public override void update() => throw new NotImplementedException();
    public override void paint(Graphics g) => throw new NotImplementedException();
}
