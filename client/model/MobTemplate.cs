namespace Vorlan;

/// <summary>A kind of monster.</summary>
public class MobTemplate
{
    public sbyte id;

    /// <summary>Half the width of the zone in which it walks around its spawn point.</summary>
    public sbyte patrolRange;

    public sbyte speed;

    /// <summary>How it moves: one of the TYPE_ constants of <see cref="Mob"/>.</summary>
    public sbyte type;

    public long hp;
    public string name = "";

    /// <summary>Frames and size; null until a monster of this kind loads them.</summary>
    public EffectData? data;

    /// <summary>Dart that its far attacks throw.</summary>
    public sbyte projectileKind;
}
