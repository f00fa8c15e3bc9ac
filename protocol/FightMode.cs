namespace Vorlan;

/// <summary>Whom a character fights.</summary>
public static class FightMode
{
    public const sbyte PEACE = 0;

    /// <summary>Everybody in the same mode.</summary>
    public const sbyte MELEE = 1;

    public const sbyte DUEL = 3;

    /// <summary>A duel whose hits and gains show no texts.</summary>
    public const sbyte PRACTICE = 4;

    public const sbyte AGAINST_ALL = 5;
}
