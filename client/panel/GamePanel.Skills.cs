namespace Vorlan;

public partial class GamePanel
{
    public static readonly long[] critCosts = [];
    public static string? abilityText;
    public static short abilityIcon;
    public void paintSkillTab(Graphics g) => notYet();
    public void selectSkillRow() => notYet();
    public void describePotentialRow(int row) => notYet();
    public void describeSkillRow(SkillTemplate template, Skill? skill, Skill? nextRecord) => notYet();
}
