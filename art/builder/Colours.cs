/*
 * Reads one table: its name stands at the start of a line, and the indented lines below it hold
 * pairs of an old and a new colour. Drawing looks the old ones up as # and six digits in lower
 * case, so they must be written that way.
 */
namespace Vorlan.Art;

/// <summary>Named tables of colours.txt that give a drawing another light or another cloth.</summary>
public static class Colours
{
    public static Dictionary<string, string> read(string art, string name, JobLine asker)
    {
        var colours = new Dictionary<string, string>();
        bool inside = false, found = false;
        foreach (string line in File.ReadLines(Path.Combine(art, "colours.txt")))
        {
            if (line.Length == 0 || line.StartsWith("# ")) continue;
            if (line[0] != ' ')
            {
                // Each heading opens or closes the table, while found stays true once the name has
                // been seen.
                found |= inside = line.Trim() == name;
            }
            else if (inside)
            {
                string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
                for (int index = 0; index + 1 < words.Length; index += 2) colours[words[index]] = words[index + 1];
            }
        }
        return found ? colours : throw new ArtException(asker.Place, $"colours.txt has no table '{name}'");
    }
}
