namespace Vorlan;

/// <summary>Typing Vietnamese on a Latin keyboard: two keys make one letter, a repeated key takes it back.</summary>
public static class TelexConverter
{
    private const string toneKeys = "sfrxj";

    /// <summary>The text with its last two characters put together where they form a Telex pair.</summary>
    public static string convert(string text)
    {
        if (text.Length < 2) return text;
        string? replacement = convertPair(text[^2], text[^1]);
        return replacement == null ? text : text[..^2] + replacement;
    }

    private static string? convertPair(char letter, char key)
    {
        string? shaped = (letter, key) switch
        {
            ('a', 'a') => "â",
            ('â', 'a') => "aa",
            ('e', 'e') => "ê",
            ('ê', 'e') => "ee",
            ('o', 'o') => "ô",
            ('ô', 'o') => "oo",
            ('d', 'd') => "đ",
            ('đ', 'd') => "dd",
            ('a', 'w') => "ă",
            ('ă', 'w') => "aw",
            ('o', 'w') => "ơ",
            ('ơ', 'w') => "ow",
            ('u', 'w') => "ư",
            ('ư', 'w') => "uu",
            _ => null,
        };
        if (shaped != null) return shaped;

        int tone = toneKeys.IndexOf(key) + 1;
        if (tone == 0 || char.IsUpper(letter)) return null;
        var (plain, present) = VietnameseLetters.splitTone(letter);
        if (present == tone) return plain.ToString() + key;
        if (present != 0) return null;
        char toned = VietnameseLetters.withTone(letter, tone);
        return toned == letter ? null : toned.ToString();
    }
}
