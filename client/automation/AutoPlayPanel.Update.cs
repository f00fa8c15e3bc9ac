namespace Vorlan;

public partial class AutoPlayPanel
{
    public bool autoStar;
    public int starLimit;
    public int starItemIndex;
    public readonly int[] starCosts = [];
    public bool usingGoldBars;
    public long lastCombineTime;
    public long lastGoldBarTime;
    public bool autoAbility;
    public int abilityRow;
    public int abilityTargetPercent;
    public ObjectList<string> abilityHistory = new();
    public long lastAbilityTime;
    public bool autoRevive;
    public bool targetLock;
    public int lockedCharId;
    public void update() => throw new NotImplementedException();
    public void updateAutoStar() => throw new NotImplementedException();
    public void updateAutoAbility() => throw new NotImplementedException();
    public void updateAutoRevive() => throw new NotImplementedException();
    public void groupPlayersByClan() => throw new NotImplementedException();
}
