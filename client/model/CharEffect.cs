namespace Vorlan;

/// <summary>A kind of timed status effect.</summary>
public class CharEffectTemplate
{
    /// <summary>Type of an effect that this client doesn't know.</summary>
    public const sbyte TYPE_UNKNOWN = -1;

    public sbyte id;
    public sbyte type;
    public int iconId;
    public string name = "";
}

/// <summary>A timed status effect on a character.</summary>
public class CharEffect
{
    /// <summary>The known kinds by id: none, as no server has sent any yet.</summary>
    public static CharEffectTemplate[] templates = [];

    /// <summary>Start time as the server sent it.</summary>
    public int startTime;

    public int durationSeconds;

    /// <summary>Strength, such as the amount that comes back each time.</summary>
    public short value;

    public CharEffectTemplate template;

    public CharEffect(int templateId, int startTime, int durationMs, int value)
    {
        template = templateId >= 0 && templateId < templates.Length
            ? templates[templateId]
            : new CharEffectTemplate { id = (sbyte)templateId, type = CharEffectTemplate.TYPE_UNKNOWN };
        this.startTime = startTime;
        durationSeconds = durationMs / 1000;
        this.value = (short)value;
    }
}
