namespace Vorlan;

/// <summary>A task that is rewarded with rubies.</summary>
public class RewardTask
{
    public string title = "";
    public string detail = "";
    public int reward;
    public bool isDone;
    public bool isRewarded;
}
