namespace Vorlan;

/// <summary>Breaking a text into lines.</summary>
public partial class GameFont
{
    private const int maxKeptTexts = 500;
    private const char lineFeed = '\n';
    private const char backspace = '\b';

    private readonly Dictionary<(string text, int maxWidth), string[]> wrappedTexts = new();

    /// <summary>The text as lines no wider than the width. The array is kept for the next call: don't change it.</summary>
    public string[] splitToLines(string text, int maxWidth)
    {
        if (wrappedTexts.TryGetValue((text, maxWidth), out string[]? lines)) return lines;
        lines = wrap(text, maxWidth);
        if (wrappedTexts.Count >= maxKeptTexts) wrappedTexts.Clear();
        return wrappedTexts[(text, maxWidth)] = lines;
    }

    /// <summary>The same lines in a list of the caller's own.</summary>
    public ObjectList<string> splitToLineList(string text, int maxWidth)
    {
        var list = new ObjectList<string>();
        list.items.AddRange(splitToLines(text, maxWidth));
        return list;
    }

    /// <summary>
    /// Breaks at the last space of a line that grew too wide, and without one before the letter that made it so. A
    /// letter wider than the line gets a line of its own.
    /// </summary>
    private string[] wrap(string text, int maxWidth)
    {
        var lines = new List<string>();
        int start = 0;
        float width = 0;
        char previous = '\0';
        for (int i = 0; i < text.Length; i++)
        {
            char letter = text[i];
            if (letter is lineFeed or backspace)
            {
                lines.Add(text[start..i]);
                start = i + 1;
            }
            else
            {
                width += guiFont?.advance(previous, letter) ?? glyphOf(letter)[2] + charSpacing;
                previous = letter;
                if (toLogical(width) <= maxWidth) continue;
                int space = text.LastIndexOf(' ', i, i - start + 1);
                int end = space >= 0 ? space : Math.Max(i, start + 1);
                lines.Add(text[start..end]);
                start = space >= 0 ? end + 1 : end;
                i = start - 1;
            }
            width = 0;
            previous = '\0';
        }
        if (!string.IsNullOrWhiteSpace(text[start..])) lines.Add(text[start..]);
        return lines.ToArray();
    }

    private int toLogical(float width) => guiFont == null ? (int)width : (int)width / Graphics.zoom;
}
