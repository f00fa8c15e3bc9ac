namespace Vorlan;

/// <summary>A mission to kill a number of monsters of one kind.</summary>
public class HuntMission
{
    /// <summary>0 an ordinary monster, else a boss.</summary>
    public int kind;

    public int doneCount;
    public short needCount;
    public string name;
    public string description;
    public int mobTemplateId;

    /// <summary>A further byte of the server's message, kept.</summary>
    public int value;

    public HuntMission(int kind, int doneCount, int needCount, string name, string description, int mobTemplateId, int value)
    {
        this.kind = kind;
        this.doneCount = doneCount;
        this.needCount = (short)needCount;
        this.name = name;
        this.description = description;
        this.mobTemplateId = mobTemplateId;
        this.value = value;
    }
}
