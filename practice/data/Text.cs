using System.Globalization;

namespace Vorlan.Practice;

/// <summary>The client's languages, by their numbers in its server list.</summary>
public enum Language
{
    Vietnamese,
    English,
    Indonesian,
}

/// <summary>A text in the languages of the world.</summary>
public readonly record struct Text(string English, string Vietnamese, string Indonesian)
{
    private static readonly Dictionary<string, string> indonesian = Table.Read("indonesian.tsv").ToDictionary(row => row["English"], row => row["Indonesian"]);

    public static readonly Text Empty = new("", "");

    /// <summary>The Indonesian words stand in indonesian.tsv; what is missing there stays English.</summary>
    public Text(string english, string vietnamese) : this(english, vietnamese, indonesian.GetValueOrDefault(english, english)) { }

    public string In(Language language) => language switch
    {
        Language.Vietnamese => Vietnamese,
        Language.Indonesian => Indonesian,
        _ => English,
    };

    /// <summary>The texts of a list with " | " between them.</summary>
    public Text[] Split() => English.Split(" | ").Zip(Vietnamese.Split(" | "), (english, vietnamese) => new Text(english, vietnamese)).ToArray();

    public static Text Join(string between, params Text[] parts) => new(
        string.Join(between, parts.Select(part => part.English)),
        string.Join(between, parts.Select(part => part.Vietnamese)),
        string.Join(between, parts.Select(part => part.Indonesian)));

    /// <summary>Puts texts or numbers where {0}, {1} stand.</summary>
    public Text With(params object[] values)
    {
        var text = this;
        return new(Fill(Language.English), Fill(Language.Vietnamese), Fill(Language.Indonesian));

        string Fill(Language language) => string.Format(CultureInfo.InvariantCulture, text.In(language),
            Array.ConvertAll(values, value => value switch { Text part => part.In(language), int number => Somebody.Grouped(number), long number => Somebody.Grouped(number), _ => value }));
    }
}
