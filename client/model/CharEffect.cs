namespace Vorlan;

/// <summary>A kind of timed status effect.</summary>
public class CharEffectTemplate
{
    /// <summary>Type of an effect that this client doesn't know.</summary>
    public const sbyte TYPE_UNKNOWN = -1;

    public sbyte id;
    public sbyte type;
}

/// <summary>A timed status effect on a character.</summary>
public class CharEffect
{
    /// <summary>The known kinds by id: none, as no server has sent any yet.</summary>
    public static CharEffectTemplate[] templates = [];

    /// <summary>Strength, such as the amount that comes back each time.</summary>
    public short value;

    public CharEffectTemplate template;

    public CharEffect(int templateId, int value)
    {
        template = templateId >= 0 && templateId < templates.Length
            ? templates[templateId]
            : new CharEffectTemplate { id = (sbyte)templateId, type = CharEffectTemplate.TYPE_UNKNOWN };
        this.value = (short)value;
    }
}
