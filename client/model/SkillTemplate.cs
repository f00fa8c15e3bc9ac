namespace Vorlan;

/// <summary>One skill of a character class, with an entry for each level.</summary>
public class SkillTemplate
{
    public sbyte id;
    public string name = "";
    public int maxLevel;

    /// <summary>0 a fixed amount, 1 percent of the maximum, 2 everything but 1.</summary>
    public int manaCostKind;

    public bool costsPercentOfMana => manaCostKind == 1;
    public bool takesAllMana => manaCostKind == 2;

    public int type;
    public int iconId;

    /// <summary>The description, wrapped for the panel.</summary>
    public string[] description = [];

    /// <summary>One skill a level, in order.</summary>
    public Skill[] skills = [];

    /// <summary>The effect text; "#" stands for the value of the level.</summary>
    public string damageText = "";

    /// <summary>True for a skill that needs a focused character.</summary>
    public bool isType2() => type == SkillType.FRIEND;

    /// <summary>True for a skill on oneself.</summary>
    public bool isType3() => type == SkillType.SELF;
}

/// <summary>A character class and its skills.</summary>
public class SkillClassRecord
{
    public int id;
    public string name = "";
    public SkillTemplate[] skillTemplates = [];
}
