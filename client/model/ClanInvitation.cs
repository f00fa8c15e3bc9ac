namespace Vorlan;

/// <summary>An invitation into a clan, kept by the question that asks about it.</summary>
public class ClanInvitation
{
    public int clanId;

    /// <summary>Sent back with the answer.</summary>
    public int inviteCode;
}
