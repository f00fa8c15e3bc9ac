namespace Vorlan;

public partial class Char
{
    public int skillFrame;
    public EffectFrames? skillEffect1;
    public EffectFrames? skillEffect2;
    public EffectFrames? skillEffect3;
    public int skillPartIndex1;
    public int skillPartIndex2;
    public int skillPartIndex3;
    public int skillEffX1;
    public int skillEffX2;
    public int skillEffX3;
    public int skillEffY1;
    public int skillEffY2;
    public int skillEffY3;
    public void updateSkillAnimation() => throw new NotImplementedException();
    public void updateSounds() => throw new NotImplementedException();
    public void useCurrentSkill() => throw new NotImplementedException();
    public Skill? getSkill(SkillTemplate template) => throw new NotImplementedException();
}
