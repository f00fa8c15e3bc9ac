using System.Globalization;

namespace Vorlan.Art;

/// <summary>One source with all lines that cut pictures out of it.</summary>
public record Job(string List, string Source, IReadOnlyList<JobLine> Lines)
{
    /// <summary>Text that changes whenever the result of the job may change.</summary>
    public string describe() => Source + "\n" + string.Join('\n', Lines.Select(line => string.Join(' ', line.Words)));
}

/// <summary>One line of a list: its words and where it stands.</summary>
public record JobLine(string[] Words, string Place)
{
    public string word(int index) => index < Words.Length ? Words[index] : throw new ArtException(Place, "a word is missing");

    public int number(int index) => parse(word(index));

    /// <summary>A whole number, or a fault that names this line.</summary>
    public int parse(string word) => int.TryParse(word, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int value)
        ? value
        : throw new ArtException(Place, $"'{word}' is not a whole number");

    static readonly string[] options = ["cells", "count", "frames", "play", "colours", "strip", "cut"];

    /// <summary>The words behind the option of this name, up to the next option, or none.</summary>
    public ReadOnlySpan<string> after(string name)
    {
        int index = Array.IndexOf(Words, name);
        if (index < 0) return default;
        var rest = Words.AsSpan(index + 1);
        int end = rest.IndexOfAny(options);
        return end < 0 ? rest : rest[..end];
    }

    public bool has(string name) => Array.IndexOf(Words, name) >= 0;
}

/// <summary>Reads client.txt and server.txt: a source at the start of a line, below it, indented, what is made of it.</summary>
public static class JobList
{
    public static List<Job> read(string art, string list)
    {
        var jobs = new List<Job>();
        List<JobLine>? lines = null;
        int number = 0;
        foreach (string text in File.ReadLines(Path.Combine(art, list)))
        {
            number++;
            string place = $"art/{list}({number})";
            int comment = text.IndexOf('#');
            string line = (comment < 0 ? text : text[..comment]).TrimEnd();
            if (line.Length == 0) continue;
            if (line[0] != ' ')
            {
                if (!File.Exists(Path.Combine(art, line))) throw new ArtException(place, $"there is no {line}");
                jobs.Add(new Job(list, line, lines = []));
            }
            else if (lines is null)
            {
                throw new ArtException(place, "a picture without a source above it");
            }
            else
            {
                lines.Add(new JobLine(line.Split(' ', StringSplitOptions.RemoveEmptyEntries), place));
            }
        }
        return jobs;
    }
}
