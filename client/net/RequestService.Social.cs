using static Vorlan.ServerCommand;

namespace Vorlan;

/// <summary>Friends, enemies, chats and clans.</summary>
public partial class RequestService
{
    /// <param name="action">One of <see cref="FriendStep"/>.</param>
    public void sendFriendAction(int action, int playerId = -1) => send(FRIENDS, w =>
    {
        w.writeByteFromInt(action);
        if (playerId != -1) w.writeInt(playerId);
    });

    /// <param name="action">One of <see cref="EnemyStep"/>.</param>
    public void sendEnemyAction(int action, int playerId = -1) => send(ENEMIES, w =>
    {
        w.writeByteFromInt(action);
        if (action != EnemyStep.LIST) w.writeInt(playerId);
    });

    public void requestPlayerInfo(int playerId) => send(PLAYER_POWER, w => w.writeInt(playerId));

    /// <summary>Asks for the server's own menu rows for a player.</summary>
    public void requestPlayerMenu(int playerId) => send(messageSubCommand(CharCommand.PLAYER_MENU), w => w.writeInt(playerId));

    public void sendPlayerMenuChoice(int playerId, int value) => send(messageSubCommand(CharCommand.PLAYER_MENU_CHOICE), w =>
    {
        w.writeInt(playerId);
        w.writeShortFromInt(value);
    });

    public void sendPrivateChat(string text, int playerId) => send(PRIVATE_CHAT, w =>
    {
        w.writeInt(playerId);
        w.writeUTF(text);
    });

    public void sendMapChat(string text) => send(CHAR_CHAT, w => w.writeUTF(text));

    public void sendWorldChat(string text) => send(WORLD_CHAT, w => w.writeUTF(text));

    public void searchClan(string name) => send(CLAN_SEARCH, w => w.writeUTF(name));

    /// <param name="action">One of <see cref="ClanSetting"/>.</param>
    /// <param name="text">The new clan's name, or the slogan.</param>
    public void sendClanSetting(int action, int iconId = -1, string? text = null) => send(CLAN_ICONS, w =>
    {
        w.writeByteFromInt(action);
        if (action is not (ClanSetting.FOUND or ClanSetting.CHANGE)) return;
        w.writeByteFromInt(iconId);
        w.writeUTF(text ?? "");
    });

    public void requestClanMembers(int clanId) => send(CLAN_MEMBERS, w => w.writeInt(clanId));

    /// <param name="type">One of <see cref="ClanPost"/>.</param>
    /// <param name="clanId">The clan that the player asks to join.</param>
    public void sendClanMessage(int type, string? text = null, int clanId = -1) => send(CLAN_MESSAGE, w =>
    {
        w.writeByteFromInt(type);
        if (type == ClanPost.CHAT) w.writeUTF(text ?? "");
        else if (type == ClanPost.JOIN_REQUEST) w.writeInt(clanId);
    });

    public void sendClanDonation(int clanMessageId) => send(CLAN_DONATION, w => w.writeInt(clanMessageId));

    /// <param name="answer">One of <see cref="JoinAnswer"/>.</param>
    public void answerClanJoinRequest(int clanMessageId, int answer) => send(CLAN_JOIN_ANSWER, w =>
    {
        w.writeInt(clanMessageId);
        w.writeByteFromInt(answer);
    });

    public void leaveClan() => send(LEAVE_CLAN);

    /// <param name="role">One of <see cref="ClanRole"/>.</param>
    public void setClanMemberRole(int playerId, int role) => send(CLAN_ROLE, w =>
    {
        w.writeInt(playerId);
        w.writeByteFromInt(role);
    });

    /// <param name="action">One of <see cref="ClanInviteStep"/>.</param>
    public void sendClanInvite(int action, int playerId = -1, int clanId = -1, int inviteCode = -1) => send(CLAN_INVITATION, w =>
    {
        w.writeByteFromInt(action);
        if (action == ClanInviteStep.INVITE)
        {
            w.writeInt(playerId);
        }
        else
        {
            w.writeInt(clanId);
            w.writeInt(inviteCode);
        }
    });
}
