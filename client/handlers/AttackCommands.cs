namespace Vorlan;

public partial class Controller
{
    private bool startSkill(Char user, int skillPaintId) => throw new NotImplementedException();
    private void handlePlayerAttackNpc(Message msg) => throw new NotImplementedException();
    private void handlePlayerAttackNP(Message msg) => throw new NotImplementedException();
    private void handleAttackChars(Message msg) => throw new NotImplementedException();
    private void handleCharHit(Message msg) => throw new NotImplementedException();
    private void handleCharRevival(Message msg) => throw new NotImplementedException();
    private void handleSkillState(Message msg) => throw new NotImplementedException();
    private void stunTargets(DataReader reader, int charId, int skillPaintId) => throw new NotImplementedException();
    private void setToggleSkill(int charId, bool on) => throw new NotImplementedException();
    private void startSpecialState(DataReader reader, int charId, int skillPaintId) => throw new NotImplementedException();
    private void stopSkill(int charId) => throw new NotImplementedException();
    private void playSkillAnimation(int charId, int skillPaintId, bool othersOnly) => throw new NotImplementedException();
    private void startCharging(DataReader reader, int charId) => throw new NotImplementedException();
}
