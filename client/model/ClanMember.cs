namespace Vorlan;

/// <summary>An entry of a clan's list of members.</summary>
public class ClanMember
{
    public int playerId;
    public short head;
    public short leg;
    public short body;

    /// <summary>Small image of the member; -1: the head part is drawn instead.</summary>
    public short avatarId = -1;

    public string name = "";
    public sbyte role;
    public string powerText = "";
    public int beansGiven;
    public int beansReceived;
    public int personalCapsules;
    public int capsulesGiven;
    public string joinDate = "";

    /// <summary>Badge 0 is shown behind the name.</summary>
    public bool hasBadge;

    public static string getRoleText(int role) => role switch
    {
        ClanRole.LEADER => TextTable.clanLeader,
        ClanRole.DEPUTY => TextTable.clanCoLeader,
        ClanRole.MEMBER => TextTable.member,
        _ => "",
    };
}
