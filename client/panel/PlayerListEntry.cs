namespace Vorlan;

/// <summary>A row of a ranking list.</summary>
public class PlayerListEntry
{
    public int headPartId;

    /// <summary>Small image of the player; -1: the head part is drawn instead.</summary>
    public int avatarId = -1;

    public short body;
    public short leg;
    public string name = "";
    public string text = "";
    public int playerId;
    public int rank;
    public string note = "";

    /// <summary>Badge 0 is shown behind the name.</summary>
    public bool hasBadge;
}
