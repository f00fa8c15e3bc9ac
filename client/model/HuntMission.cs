namespace Vorlan;

/// <summary>A mission to kill a number of monsters of one kind.</summary>
public class HuntMission
{
    /// <summary>0 an ordinary monster, else a boss.</summary>
    public int kind;

    public int doneCount;
    public short needCount;
    public string description;
    public int mobTemplateId;

    public HuntMission(int kind, int doneCount, int needCount, string description, int mobTemplateId)
    {
        this.kind = kind;
        this.doneCount = doneCount;
        this.needCount = (short)needCount;
        this.description = description;
        this.mobTemplateId = mobTemplateId;
    }
}
