namespace Vorlan;

public partial class GameScreen
{
    public static Skill?[] keySkills = new Skill?[10];
    public static Skill?[] onScreenSkills = new Skill?[10];
    public static int skillButtonsX;
    public static int skillButtonsY;
    public static int skillSlotStep;
    public static int[] skillSlotX = [];
    public static int[] skillSlotY = [];
    public static int beanButtonX;
    public static int beanButtonY;
    public static int fireButtonX;
    public static int fireButtonY;
    public static int focusButtonX;
    public static int focusButtonY;
    public static int chatButtonX;
    public static int chatButtonY;
    public static int touchButtonBaseY;
    public void loadKeySkills(sbyte[]? templateIds) => throw new NotImplementedException();
    public void loadOnScreenSkills(sbyte[]? templateIds) => throw new NotImplementedException();
    public void loadCurrentSkill(sbyte[]? templateIds) => throw new NotImplementedException();
    public void saveKeySkills() => throw new NotImplementedException();
    public void saveOnScreenSkills() => throw new NotImplementedException();
    public void showSetKeySkillMenu(SkillTemplate template) => throw new NotImplementedException();
    public void showSetOnScreenSkillMenu(SkillTemplate template) => throw new NotImplementedException();
    public void sortSkills() => throw new NotImplementedException();
    public static void layoutSkillButtons() => throw new NotImplementedException();
    public static void layoutJoystickButtons() => throw new NotImplementedException();
}
