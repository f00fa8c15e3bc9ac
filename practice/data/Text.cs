namespace Vorlan.Practice;

/// <summary>The client's languages, by their numbers in its server list.</summary>
public enum Language
{
    Vietnamese,
    English,
    Indonesian,
}

/// <summary>A text in the languages of the world; Indonesian players read the English one.</summary>
public readonly record struct Text(string English, string Vietnamese)
{
    public static readonly Text Empty = new("", "");

    public string In(Language language) => language == Language.Vietnamese ? Vietnamese : English;

    public Text Split(int line) => new(English.Split(" | ")[line], Vietnamese.Split(" | ")[line]);
}
