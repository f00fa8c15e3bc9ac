namespace Vorlan;

/// <summary>A number as text, made anew only when the number changes, for displays that are painted on every frame.</summary>
public struct NumberText
{
    private long number;
    private string? text;

    /// <summary>The number in digits.</summary>
    public string plain(long value)
    {
        if (text == null || number != value)
        {
            number = value;
            text = value.ToString();
        }
        return text;
    }

    /// <summary>The number with a point between groups of three digits.</summary>
    public string grouped(long value)
    {
        if (text == null || number != value)
        {
            number = value;
            text = TextUtils.formatNumberGrouped(value);
        }
        return text;
    }
}
