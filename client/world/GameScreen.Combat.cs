namespace Vorlan;

public partial class GameScreen
{
    public Skill? lastSelectedSkill;
    public bool skillJustUsed;
    public long lastBeanTime;
    public void useSkill(Skill? skill, bool fromButton) => throw new NotImplementedException();
    public void selectAndUseSkill(Skill? skill, bool fromButton) => throw new NotImplementedException();
    public void castSelfSkill(Skill? skill) => throw new NotImplementedException();
    public void doAttack(bool automatic, bool forced) => throw new NotImplementedException();
    public bool checkAttack() => throw new NotImplementedException();
    public bool hasEnoughMpForSkill() => throw new NotImplementedException();
    public bool canUseCurrentSkill() => throw new NotImplementedException();
    public void pickUpFocusedItem() => throw new NotImplementedException();
    public void autoFightStep() => throw new NotImplementedException();
    public void useHealBean() => throw new NotImplementedException();
    public void buildCharacterCommands(Char character) => throw new NotImplementedException();
}
