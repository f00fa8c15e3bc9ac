using System.Text.Json.Serialization;

namespace Vorlan.Practice;

/// <summary>Somebody's place in a clan; the name stays when the player comes back under another number.</summary>
public sealed class ClanMember(Somebody who, int role, DateTimeOffset since)
{
    public Somebody Who { get; set; } = who;
    public int Role { get; set; } = role;
    public int BeansGiven { get; set; }
    public int BeansReceived { get; set; }
    public DateTimeOffset Since { get; } = since;
}

/// <summary>Something on a clan's board: chat, a request for beans, or somebody who wants to join.</summary>
public sealed class ClanNote(int id, int kind, Somebody sender, int role, DateTimeOffset sent, string text = "")
{
    public const int BeansWanted = 5;

    public int Id { get; } = id;
    public int Kind { get; } = kind;
    public Somebody Sender { get; } = sender;
    public int Role { get; } = role;
    public string Text { get; } = text;
    public int Beans { get; set; }
    public DateTimeOffset Sent { get; } = sent;
}

public sealed class Clan(int id, string name, Text slogan, int emblem, DateTimeOffset founded)
{
    public int Id { get; } = id;
    public string Name { get; } = name;
    public Text Slogan { get; set; } = slogan;
    public int Emblem { get; set; } = emblem;
    public DateTimeOffset Founded { get; } = founded;
    public List<ClanMember> Members { get; init; } = [];
    /// <summary>The newest first.</summary>
    public List<ClanNote> Board { get; init; } = [];

    [JsonIgnore]
    public ClanMember? Leader => Members.Find(member => member.Role == ClanRole.LEADER) ?? Members.FirstOrDefault();
    /// <summary>Empty when everybody has left.</summary>
    [JsonIgnore]
    public string LeaderName => Leader?.Who.Figure.Name ?? "";
    [JsonIgnore]
    public long Power => Members.Sum(member => member.Who.Power);
}
