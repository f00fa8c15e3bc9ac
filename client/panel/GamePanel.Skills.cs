namespace Vorlan;

public partial class GamePanel
{
    public static readonly long[] critCosts = [];
    public static string? abilityText;
    public static short abilityIcon;
    public void paintSkillTab(Graphics g) => throw new NotImplementedException();
    public void selectSkillRow() => throw new NotImplementedException();
    public void describePotentialRow(int row) => throw new NotImplementedException();
    public void describeSkillRow(SkillTemplate template, Skill? skill, Skill? nextRecord) => throw new NotImplementedException();
}
