namespace Vorlan;

public partial class RequestService
{
    public void sendSkillAttack(ObjectList<Mob> mobs, ObjectList<Char> chars, int kind) => throw new NotImplementedException();
    public void selectSkill(int skillTemplateId) => throw new NotImplementedException();
    public void sendUseSkillType(int type) => throw new NotImplementedException();
    public void sendSkillSlots(sbyte[] slots) => throw new NotImplementedException();
    public void sendFusion(int kind) => throw new NotImplementedException();
    public void sendDuelAction(int action, int kind, int playerId) => throw new NotImplementedException();
    public void sendChallenge(int playerId) => throw new NotImplementedException();
    public void sendDiscipleCommand(int command) => throw new NotImplementedException();
    public void requestPetInfo() => throw new NotImplementedException();
}
