namespace Vorlan;

public partial class Char
{
    public string progressText = "";
    public short progressValue;
    public short progressMax;
    public short progressTicks;
    public long progressStartTime;
    public long progressTime;
    public bool appearPending;
    public int levelEffectTicks;
    public int effectFrameIndex;
    public int effectFrame;
    public readonly int[] effectFrameList = [1, 1, 1, 1, 2, 2, 2, 2, 3, 3, 3, 3, 2, 2, 2];
    public void addEffect(Effect effect) => throw new NotImplementedException();
    public void removeEffect(int kind, int id) => throw new NotImplementedException();
    public Effect? findEffect(int id) => throw new NotImplementedException();
    public void updateEffects() => throw new NotImplementedException();
    public void addChatText(string text) => throw new NotImplementedException();
    public void setProgressBar(string caption, int value, int max, int seconds) => throw new NotImplementedException();
    public void startFusion(int kind) => throw new NotImplementedException();
    public void endFusion() => throw new NotImplementedException();
    public void showAppearEffect() => throw new NotImplementedException();
    public void addAppearEffect() => throw new NotImplementedException();
    public void revive() => throw new NotImplementedException();
    public void updateLevelEffects() => throw new NotImplementedException();
    public void levelEffect(int kind) => throw new NotImplementedException();
    public void nextEffectFrame(int[] list) => throw new NotImplementedException();
    public void ensureMob50Data() => throw new NotImplementedException();
}
