using static Vorlan.ServerCommand;

namespace Vorlan;

/// <summary>Friends, enemies, chats and clans.</summary>
public partial class RequestService
{
    /// <summary>0 the list (id -1), 1 add, 2 remove.</summary>
    public void sendFriendAction(int action, int playerId) => send(FRIENDS, w =>
    {
        w.writeByteFromInt(action);
        if (playerId != -1) w.writeInt(playerId);
    });

    /// <summary>0 the list, 1 revenge, 2 remove.</summary>
    public void sendEnemyAction(int action, int playerId) => send(ENEMIES, w =>
    {
        w.writeByteFromInt(action);
        if (action is 1 or 2) w.writeInt(playerId);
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

    /// <summary>1 wants to found a clan, 2 founds it, 3 asks for the icons, 4 sets slogan or icon.</summary>
    public void sendClanSetting(int action, int iconId, string? text) => send(CLAN_ICONS, w =>
    {
        w.writeByteFromInt(action);
        if (action is not (2 or 4)) return;
        w.writeByteFromInt(iconId);
        w.writeUTF(text ?? "");
    });

    public void requestClanMembers(int clanId) => send(CLAN_MEMBERS, w => w.writeInt(clanId));

    /// <summary>0 a line of chat, 1 asks for beans, 2 asks to join a clan.</summary>
    public void sendClanMessage(int type, string? text, int clanId) => send(CLAN_MESSAGE, w =>
    {
        w.writeByteFromInt(type);
        if (type == 0) w.writeUTF(text ?? "");
        else if (type == 2) w.writeInt(clanId);
    });

    public void sendClanDonation(int clanMessageId) => send(CLAN_DONATION, w => w.writeInt(clanMessageId));

    /// <summary>0 takes the player in, 1 refuses.</summary>
    public void answerClanJoinRequest(int clanMessageId, int answer) => send(CLAN_JOIN_ANSWER, w =>
    {
        w.writeInt(clanMessageId);
        w.writeByteFromInt(answer);
    });

    public void leaveClan() => send(LEAVE_CLAN);

    /// <summary>0 leader, 1 deputy, 2 member, -1 removes the player.</summary>
    public void setClanMemberRole(int playerId, int role) => send(CLAN_ROLE, w =>
    {
        w.writeInt(playerId);
        w.writeByteFromInt(role);
    });

    /// <summary>0 invites a player; 1 accepts and 2 refuses an invitation.</summary>
    public void sendClanInvite(int action, int playerId, int clanId, int inviteCode) => send(CLAN_INVITATION, w =>
    {
        w.writeByteFromInt(action);
        if (action == 0)
        {
            w.writeInt(playerId);
        }
        else if (action is 1 or 2)
        {
            w.writeInt(clanId);
            w.writeInt(inviteCode);
        }
    });
}
