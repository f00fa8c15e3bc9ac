namespace Vorlan;

public partial class Controller
{
    public void handleCharCommand(Message msg) => throw new NotImplementedException();
    private void loadOwnChar(DataReader reader) => throw new NotImplementedException();
    public void addSkill(Skill skill) => throw new NotImplementedException();
    private void changeClass(DataReader reader) => throw new NotImplementedException();
    private void readSkillList(DataReader reader) => throw new NotImplementedException();
    private void setMoneyAndVitals(DataReader reader) => throw new NotImplementedException();
    private void setOwnHp(DataReader reader) => throw new NotImplementedException();
    private void setOwnMp(DataReader reader) => throw new NotImplementedException();
    private void sortBox() => throw new NotImplementedException();
    private void transferGold(DataReader reader) => throw new NotImplementedException();
    private void learnSkill(DataReader reader) => throw new NotImplementedException();
    private void readStoredSlots(DataReader reader) => throw new NotImplementedException();
    private void upgradeSkill(DataReader reader) => throw new NotImplementedException();
    private void readPlayerMenu(DataReader reader) => throw new NotImplementedException();
    private void handleOwnDeath(Message msg) => throw new NotImplementedException();
    private void handleOwnRevival(Message msg) => throw new NotImplementedException();
    private void handlePowerGain(Message msg) => throw new NotImplementedException();
    private void handleGoldToCollect(Message msg) => throw new NotImplementedException();
    private void handleGoldCollected(Message msg) => throw new NotImplementedException();
    private void handleGoldGain(Message msg) => throw new NotImplementedException();
    private void handleAddHuntMission(Message msg) => throw new NotImplementedException();
    private void handleHuntProgress(Message msg) => throw new NotImplementedException();
    private void handleOwnStats(Message msg) => throw new NotImplementedException();
    private void handleLevelNames(Message msg) => throw new NotImplementedException();
    private void handleOwnPosition(Message msg) => throw new NotImplementedException();
    private void handleMaxVitality(Message msg) => throw new NotImplementedException();
    private void handleVitality(Message msg) => throw new NotImplementedException();
    private void handleActivePoints(Message msg) => throw new NotImplementedException();
    private void handleAchievements(Message msg) => throw new NotImplementedException();
    private void readAchievements(DataReader reader) => throw new NotImplementedException();
    private void handleTextTimer(Message msg) => throw new NotImplementedException();
}
