namespace Vorlan;

/// <summary>A line with numbers in it. Its text is joined again only when a number or the label has changed.</summary>
public sealed class NumberLine
{
    public string text = "";
    private string label = "";
    private long first;
    private long second;
    private bool isFilled;

    /// <summary>Tells whether the text belongs to older values, and remembers the new ones: then set the text.</summary>
    public bool isOld(string label, long first, long second = 0)
    {
        if (isFilled && this.first == first && this.second == second && ReferenceEquals(this.label, label)) return false;
        this.label = label;
        this.first = first;
        this.second = second;
        return isFilled = true;
    }

    /// <summary>The number alone.</summary>
    public string plain(long number)
    {
        if (isOld("", number)) text = number.ToString();
        return text;
    }

    /// <summary>The number alone, with a point between groups of three digits.</summary>
    public string grouped(long number)
    {
        if (isOld("", number)) text = TextUtils.formatNumberGrouped(number);
        return text;
    }
}
