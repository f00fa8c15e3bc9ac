namespace Vorlan;

/// <summary>A clan: the own one, or one that a search found.</summary>
public class ClanRecord
{
    public int id;
    public int emblemId;

    /// <summary>The icon with that id, once it has been looked up.</summary>
    public BagRecord? emblem;
    public string name = "";
    public string slogan = "";

    /// <summary>Seconds since 1970.</summary>
    public int foundedAt;

    /// <summary>The clan's points as the server writes them.</summary>
    public string points = "";

    public int memberCount;
    public int maxMembers = 50;
    public string leaderName = "";
    public int level;
    public int capsules;
}
