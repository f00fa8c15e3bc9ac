using static Vorlan.ServerCommand;

namespace Vorlan;

/// <summary>Attacks, skills, duels and the disciple.</summary>
public partial class RequestService
{
    public const int aimAtNobody = 0;
    public const int aimAtMob = 1;
    public const int aimAtChar = 2;

    /// <summary>Applies the current skill. The kind tells whom it aims at.</summary>
    public void sendSkillAttack(ObjectList<Mob> mobs, ObjectList<Char> chars, int kind)
    {
        if (kind == aimAtNobody) return;
        if (mobs.size() > 0 && chars.size() > 0)
        {
            if (kind is aimAtMob or aimAtChar)
            {
                send(kind == aimAtChar ? PLAYER_ATTACK_P_N : PLAYER_ATTACK_N_P, w =>
                {
                    w.writeByteFromInt(mobs.size());
                    foreach (var mob in mobs.items) w.writeByteFromInt(mob.mobId);
                    foreach (var target in chars.items) w.writeInt(target?.charId ?? -1);
                });
            }
        }
        else if (chars.size() > 0)
        {
            send(ATTACK_CHARS, w =>
            {
                foreach (var target in chars.items) w.writeInt(target.charId);
            });
        }
        else if (mobs.size() > 0)
        {
            send(PLAYER_ATTACK_NPC, w =>
            {
                foreach (var mob in mobs.items)
                {
                    if (mob.isTemporary)
                    {
                        w.writeByteFromInt(-1);
                        w.writeInt(mob.mobId);
                    }
                    else
                    {
                        w.writeByteFromInt(mob.mobId);
                    }
                }
            });
        }
    }

    public void selectSkill(int skillTemplateId) => send(SELECT_SKILL, w => w.writeShortFromInt(skillTemplateId));

    /// <summary>Starts or stops a special skill.</summary>
    /// <param name="type">One of <see cref="SkillState"/>.</param>
    public void sendUseSkillType(int type) => send(SKILL_STATE, w => w.writeByteFromInt(type));

    /// <summary>The skill template of each key slot or on-screen slot, -1 for an empty one.</summary>
    public void sendSkillSlots(sbyte[] slots) => send(SKILL_SLOTS, w => w.writeRange(slots, 0, slots.Length));

    public void sendFusion(int kind) => send(FUSION, w => w.writeByteFromInt(kind));

    /// <param name="action">One of <see cref="DuelStep"/>.</param>
    /// <param name="kind"><see cref="FightMode.DUEL"/> or <see cref="FightMode.PRACTICE"/>.</param>
    public void sendDuelAction(int action, int kind, int playerId) => send(DUEL_INVITATION, w =>
    {
        w.writeByteFromInt(action);
        w.writeByteFromInt(kind);
        w.writeInt(playerId);
    });

    /// <summary>Challenges a player of the ranking; -1 when the list is left.</summary>
    public void sendChallenge(int playerId) => send(CHALLENGE, w => w.writeInt(playerId));

    /// <param name="command">One of <see cref="DiscipleOrder"/>.</param>
    public void sendDiscipleCommand(int command) => send(DISCIPLE_ORDER, w => w.writeByteFromInt(command));

    public void requestPetInfo() => send(DISCIPLE);
}
