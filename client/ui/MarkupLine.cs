using System.Globalization;

namespace Vorlan;

/// <summary>
/// One line of a bubble or info box. "|colour|text" and "|colour|alignment|text" set colour and side, "&lt;5&gt;text"
/// counts down from 5, "--" draws a rule. Everything else, also a mark that makes no sense, is text.
/// </summary>
public struct MarkupLine
{
    /// <summary>Colour code of a line without one: it stays as on the line before.</summary>
    public const int KEEP = -2;
    public const int NO_CODE = -1;
    private const char plainMark = '\u0001';

    public string text;
    public int colorCode;
    public int align;
    public int countdown;
    public bool isRule;

    /// <summary>Never fails: bad marks are text.</summary>
    public static MarkupLine parse(string line, bool withCountdown = true)
    {
        MarkupLine parsed = new() { text = line, colorCode = KEEP, align = GameFont.CENTER, countdown = -1 };
        if (line.StartsWith("--", StringComparison.Ordinal))
        {
            parsed.isRule = true;
            return parsed;
        }
        int start = parsed.parseMarks(line);
        if (withCountdown) start = parsed.parseCountdown(line, start);
        parsed.text = line[start..];
        if (parsed.text.StartsWith(plainMark)) parsed.text = parsed.text[1..];
        return parsed;
    }

    /// <summary>Reads colour and alignment; returns where the text begins.</summary>
    private int parseMarks(string line)
    {
        if (!line.StartsWith('|')) return 0;
        int codeEnd = line.IndexOf('|', 1);
        if (codeEnd < 0 || !int.TryParse(line.AsSpan(1, codeEnd - 1), out int code)) return 0;
        colorCode = code == KEEP ? NO_CODE : code;
        int styleEnd = line.IndexOf('|', codeEnd + 1);
        if (styleEnd < 0 || !int.TryParse(line.AsSpan(codeEnd + 1, styleEnd - codeEnd - 1), out int style)) return codeEnd + 1;
        align = style is GameFont.RIGHT or GameFont.CENTER ? style : -1;
        return styleEnd + 1;
    }

    private int parseCountdown(string line, int start)
    {
        int end = start < line.Length && line[start] == '<' ? line.IndexOf('>', start) : -1;
        if (end < 0 || !int.TryParse(line.AsSpan(start + 1, end - start - 1), NumberStyles.None, null, out int seconds)) return start;
        countdown = seconds;
        return end + 1;
    }

    /// <summary>A player's text: shown as typed wherever it stands in a marked text.</summary>
    public static string plain(string text)
    {
        text = text.ReplaceLineEndings(" ");
        return text.AsSpan().ContainsAny('|', '<') || text.StartsWith('-') ? plainMark + text : text;
    }

    /// <summary>Breaks a marked text into lines, each measured in the font in which it is drawn.</summary>
    public static string[] wrap(string text, int width)
    {
        List<string> lines = new();
        GameFont font = GameFont.tahoma7;
        string[] written = text.Split('\n');
        // A line feed at the end begins no line of its own.
        int count = string.IsNullOrWhiteSpace(written[^1]) ? written.Length - 1 : written.Length;
        foreach (string line in written.AsSpan(0, count))
        {
            MarkupLine parsed = parse(line);
            if (parsed.colorCode != KEEP) font = fontOf(parsed.colorCode);
            if (parsed.isRule || parsed.text == "")
            {
                lines.Add(line);
                continue;
            }
            string marks = line[..^parsed.text.Length];
            string[] pieces = font.splitToLines(parsed.text, width);
            if (pieces.Length == 0) lines.Add(marks);
            for (int i = 0; i < pieces.Length; i++) lines.Add(i == 0 ? marks + pieces[0] : plain(pieces[i]));
        }
        return lines.ToArray();
    }

    /// <summary>Parses lines for painting: each knows its colour, also where it only keeps that of the line before.</summary>
    public static MarkupLine[] parseAll(string[] lines, bool withCountdown = true)
    {
        var parsed = new MarkupLine[lines.Length];
        int code = NO_CODE;
        for (int i = 0; i < lines.Length; i++)
        {
            parsed[i] = parse(lines[i], withCountdown);
            if (parsed[i].colorCode == KEEP) parsed[i].colorCode = code;
            code = parsed[i].colorCode;
        }
        return parsed;
    }

    public static GameFont fontOf(int colorCode) => colorCode switch
    {
        0 => GameFont.tahoma7bBrown,
        1 => GameFont.tahoma7bGreen,
        2 => GameFont.tahoma7bBlue,
        3 => GameFont.tahoma7Red,
        4 => GameFont.tahoma7Green,
        5 => GameFont.tahoma7Blue,
        7 => GameFont.tahoma7bRed,
        8 => GameFont.tahoma7bYellow,
        _ => GameFont.tahoma7,
    };
}
