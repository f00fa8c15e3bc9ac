namespace Vorlan;

/// <summary>The vowels of Vietnamese with their tones, and how they are put together.</summary>
public static class VietnameseLetters
{
    /// <summary>One row a vowel: plain, then with acute, grave, hook, tilde and dot below.</summary>
    private static readonly string[] tones =
    [
        "aáàảãạ", "ăắằẳẵặ", "âấầẩẫậ", "eéèẻẽẹ", "êếềểễệ", "iíìỉĩị",
        "oóòỏõọ", "ôốồổỗộ", "ơớờởỡợ", "uúùủũụ", "ưứừửữự", "yýỳỷỹỵ",
    ];

    private const string toneMarks = "\u0301\u0300\u0309\u0303\u0323";
    private const char circumflex = '\u0302';
    private const char breve = '\u0306';
    private const char horn = '\u031B';

    /// <summary>The plain vowel with the tone of that number, 1 to 5, or the letter itself when it takes none.</summary>
    public static char withTone(char letter, int tone)
    {
        foreach (string row in tones)
        {
            if (row[0] == letter) return row[tone];
            if (row[0] == char.ToLowerInvariant(letter)) return char.ToUpperInvariant(row[tone]);
        }
        return letter;
    }

    /// <summary>Finds the plain vowel and the tone of a toned letter; tone 0 for any other.</summary>
    public static (char letter, int tone) splitTone(char letter)
    {
        foreach (string row in tones)
        {
            int tone = row.IndexOf(letter);
            if (tone > 0) return (row[0], tone);
        }
        return (letter, 0);
    }

    /// <summary>Whether the text holds marks that belong to the letter before them.</summary>
    public static bool hasLooseMarks(ReadOnlySpan<char> text)
    {
        foreach (char letter in text)
        {
            if (letter is >= '\u0300' and <= '\u036F') return true;
        }
        return false;
    }

    /// <summary>Joins letters and loose marks, as some systems write them, into single letters.</summary>
    public static string compose(string text)
    {
        if (!hasLooseMarks(text)) return text;
        var letters = new List<char>(text.Length);
        for (int i = 0; i < text.Length;)
        {
            char letter = text[i++];
            int firstMark = i;
            while (i < text.Length && hasLooseMarks(text.AsSpan(i, 1))) i++;
            var marks = text.AsSpan(firstMark, i - firstMark);
            foreach (char mark in marks) letter = withShape(letter, mark);
            foreach (char mark in marks)
            {
                int tone = toneMarks.IndexOf(mark) + 1;
                if (tone > 0) letter = withTone(letter, tone);
            }
            letters.Add(letter);
        }
        return new string(letters.ToArray());
    }

    private static char withShape(char letter, char mark) => (letter, mark) switch
    {
        ('a', circumflex) => 'â',
        ('A', circumflex) => 'Â',
        ('e', circumflex) => 'ê',
        ('E', circumflex) => 'Ê',
        ('o', circumflex) => 'ô',
        ('O', circumflex) => 'Ô',
        ('a', breve) => 'ă',
        ('A', breve) => 'Ă',
        ('o', horn) => 'ơ',
        ('O', horn) => 'Ơ',
        ('u', horn) => 'ư',
        ('U', horn) => 'Ư',
        _ => letter,
    };
}
