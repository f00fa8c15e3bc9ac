namespace Vorlan;

/// <summary>Captions on buttons, tabs and headers: a text wider than its place gives way instead of running over the edge.</summary>
public static class FittedText
{
    private const string ending = "…";
    private static readonly Dictionary<(string text, int room), string> shortened = new();

    public static void draw(Graphics g, GameFont font, string text, int x, int y, int align, int room)
    {
        if (font.getWidth(text) > room) text = shorten(font, text, room);
        font.drawString(g, text, x, y, align);
    }

    /// <summary>The longest beginning of the text that fits with "…" behind it.</summary>
    public static string shorten(GameFont font, string text, int room)
    {
        if (shortened.TryGetValue((text, room), out string? known)) return known;
        int length = text.Length;
        while (length > 0 && font.getWidth(string.Concat(text.AsSpan(0, length), ending)) > room) length--;
        if (length > 0 && char.IsHighSurrogate(text[length - 1])) length--;
        if (shortened.Count > 500) shortened.Clear();
        return shortened[(text, room)] = text[..length] + ending;
    }
}
