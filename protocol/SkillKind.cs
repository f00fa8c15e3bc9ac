namespace Vorlan;

/// <summary>The skills with rules of their own, by the id of their template.</summary>
public static class SkillKind
{
    public const sbyte STUN = 6;
    public const sbyte HEAL_FRIEND = 7;

    /// <summary>Goes on until the character moves.</summary>
    public const sbyte HEAL_SELF = 8;

    public const sbyte COSTS_HP = 9;
    public const sbyte CHARGE_IN_AIR = 10;
    public const sbyte CHARGE = 11;
    public const sbyte SELF_BLAST = 14;

    /// <summary>Needs no distance to the target.</summary>
    public const sbyte CLOSE_TO_BODY = 20;

    public const sbyte BIND = 23;
}

/// <summary>Whom a skill is for: the types of skill templates that aren't for enemies.</summary>
public static class SkillType
{
    public const int FRIEND = 2;
    public const int SELF = 3;
    public const int DEAD = 4;
}
