namespace Vorlan;

/// <summary>A kind of NPC: its look and its menu.</summary>
public class NpcTemplate
{
    public int id;
    public string name = "";
    public int head;
    public int body;
    public int leg;

    /// <summary>One array an entry: the caption, then its sub-captions.</summary>
    public string[][] menu = [];

    /// <summary>A copy that one NPC may change for itself.</summary>
    public NpcTemplate copy() => (NpcTemplate)MemberwiseClone();
}
