namespace Vorlan;

public partial class GamePanel
{
    public int chosenBoss;
    public void openBossNames() => notYetOpened();
    public void openBossHistory() => notYetOpened();
    public void paintBossNames(Graphics g) => notYet();
    public void selectBossName() => notYet();
    public void openAbilityList() => notYetOpened();
    public void paintAbilityList(Graphics g) => notYet();
    public void selectAbility() => notYet();
    public void openAchievementList() => notYetOpened();
    public void paintAchievementList(Graphics g) => notYet();
    public void selectAchievement() => notYet();
    public void refreshBossNames() => notYet();
    public void refreshBossRows() => notYet();
    public void paintBossRows(Graphics g) => notYet();
}
