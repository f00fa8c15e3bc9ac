namespace Vorlan;

public partial class GamePanel
{
    public int chosenBoss;
    public void openBossNames() => throw new NotImplementedException();
    public void openBossHistory() => throw new NotImplementedException();
    public void paintBossNames(Graphics g) => throw new NotImplementedException();
    public void selectBossName() => throw new NotImplementedException();
    public void openAbilityList() => throw new NotImplementedException();
    public void paintAbilityList(Graphics g) => throw new NotImplementedException();
    public void selectAbility() => throw new NotImplementedException();
    public void openAchievementList() => throw new NotImplementedException();
    public void paintAchievementList(Graphics g) => throw new NotImplementedException();
    public void selectAchievement() => throw new NotImplementedException();
    public void refreshBossNames() => throw new NotImplementedException();
    public void refreshBossRows() => throw new NotImplementedException();
    public void paintBossRows(Graphics g) => throw new NotImplementedException();
}
