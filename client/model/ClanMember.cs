namespace Vorlan;

public class ClanMember
{
    public int playerId;
    public short head;
    public short leg;
    public short body;
    public short avatarId = -1;
    public string name = "";
    public sbyte role;
    public string powerText = "";
    public int beansGiven;
    public int beansReceived;
    public int personalCapsules;
    public int capsulesGiven;
    public string joinDate = "";
    public bool hasBadge;
    public ClanMember() => throw new NotImplementedException();
    public static string getRoleText(int role) => throw new NotImplementedException();
}
