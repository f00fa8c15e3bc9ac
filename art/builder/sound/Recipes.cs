/*
 * Turns the text files of a folder into blocks, and single lines into words with numbers. read
 * hands out the blocks with their lines still as text, and the users of a block call parse on the
 * lines that follow this form. Each line carries its place, file and line number, so that an
 * ArtException raised much later can still point at the source.
 */
using System.Globalization;

namespace Vorlan.Art.Sound;

/// <summary>A line of a recipe, cut into words, each with the numbers behind it: "low 1:.7" is the word low with 1 and 0.7.</summary>
public record RecipeLine(string Place, List<(string word, double[] numbers)> Words)
{
    /// <summary>
    /// The first match wins. Null means that the word is absent, while a word without numbers gives
    /// an empty array, so a bare "loop" is still found.
    /// </summary>
    public double[]? find(string word)
    {
        foreach (var (name, numbers) in Words)
        {
            if (name == word) return numbers;
        }
        return null;
    }

    /// <summary>
    /// Also falls back when the word is there but has no number behind it.
    /// </summary>
    public double number(string word, double missing) => find(word) is [var value, ..] ? value : missing;
}

/// <summary>The blocks of a recipe file: "instrument wood", "sound 8", "music 1", "part earth", each with its indented lines.</summary>
public record RecipeBlock(string Kind, string Name, List<(string place, string text)> Lines);

public static class Recipes
{
    /// <summary>
    /// Runs only while the caller enumerates, so files are opened and errors thrown then, not at
    /// the call.
    /// </summary>
    public static IEnumerable<RecipeBlock> read(string folder)
    {
        RecipeBlock? block = null;
        // Sorted, so that the order of the blocks does not depend on how the file system lists the
        // files.
        foreach (string file in Directory.EnumerateFiles(folder, "*.txt").Order())
        {
            int number = 0;
            foreach (string raw in File.ReadLines(file))
            {
                // Counted before empty lines are skipped, so the number agrees with an editor.
                string place = $"art/sound/{Path.GetFileName(file)}({++number})";
                string line = withoutComment(raw).TrimEnd();
                if (line.Length == 0) continue;
                // Only a blank marks a line as part of a block; one that begins with a tab is read
                // as a head.
                if (line[0] == ' ')
                {
                    (block ?? throw new ArtException(place, "a line without a block above it")).Lines.Add((place, line.Trim()));
                    continue;
                }
                string[] head = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
                if (head.Length != 2) throw new ArtException(place, "a block begins with its kind and its name");
                // A block is complete only when the next head appears; the last one is handed out
                // after the loop.
                if (block is not null) yield return block;
                block = new RecipeBlock(head[0], head[1], []);
            }
        }
        if (block is not null) yield return block;
    }

    public static RecipeLine parse(string place, string text)
    {
        var words = new List<(string, double[])>();
        var numbers = new List<double>();
        string? word = null;
        foreach (string token in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (char.IsLetter(token[0]))
            {
                // Copied, because the list is cleared and used again for the next word.
                if (word is not null) words.Add((word, numbers.ToArray()));
                word = token;
                numbers.Clear();
                continue;
            }
            // Colons and blanks separate alike: "low 1:.7" and "low 1 .7" both give 1 and 0.7.
            foreach (string part in token.Split(':'))
            {
                numbers.Add(double.TryParse(part, NumberStyles.Float, CultureInfo.InvariantCulture, out double value)
                    ? value
                    : throw new ArtException(place, $"'{part}' is not a number"));
            }
        }
        if (word is not null) words.Add((word, numbers.ToArray()));
        return new RecipeLine(place, words);
    }

    /// <summary>A comment begins at the start of a line or behind a blank: f#4 is a note.</summary>
    static string withoutComment(string line)
    {
        if (line.StartsWith('#')) return "";
        int start = line.IndexOf(" #", StringComparison.Ordinal);
        return start < 0 ? line : line[..start];
    }
}
