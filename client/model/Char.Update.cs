namespace Vorlan;

public partial class Char
{
    public int tick100;
    public bool bagTimerOn;
    public int bagTimerSeconds;
    public long bagTimerTime;
    public bool hpBarChanged;
    public int hpBarTicks;
    public int bodyOffsetY;
    public bool bobUp;
    public int bobTicks;
    public bool cameraFollows;
    public bool isCaptured;
    public short[]? skillFrames;
    public Command? guideCommand;
    public virtual void update() => throw new NotImplementedException();
}
