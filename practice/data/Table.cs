using System.Globalization;

namespace Vorlan.Practice;

/// <summary>Reads the tables of the world: tab-separated files and the tables inside the .md files.</summary>
public static class Table
{
    /// <summary>The lines of a world file.</summary>
    public static string[] Lines(string file)
    {
        using var stream = typeof(Table).Assembly.GetManifestResourceStream(file)
            ?? throw new FileNotFoundException("world/" + file);
        return new StreamReader(stream).ReadToEnd().Split('\n');
    }

    /// <summary>The rows of a .tsv file; lines that begin with "# " are notes, and \n breaks a line of a text.</summary>
    public static List<Row> Read(string file) =>
        Rows(file, Lines(file).Where(line => line != "" && !line.StartsWith("# ")).Select(line => line.Replace("\\n", "\n").Split('\t')));

    /// <summary>The rows of the first table among these lines of an .md file.</summary>
    public static List<Row> ReadMarkdown(string file, IEnumerable<string> lines) =>
        Rows(file, lines.SkipWhile(line => !line.StartsWith('|')).TakeWhile(line => line.StartsWith('|'))
            .Where(line => !line.StartsWith("|---"))
            .Select(line => line.Trim('|').Split('|').Select(cell => cell.Trim()).ToArray()));

    /// <summary>Reads a line "## id Name · Name vi" of an .md file; null for any other.</summary>
    public static (int Id, Text Name)? ReadTitle(string line)
    {
        if (!line.StartsWith("## ") || !char.IsDigit(line[3])) return null;
        string[] title = line[3..].Split(' ', 2);
        string[] names = title[1].Split(" · ");
        return (int.Parse(title[0]), new Text(names[0], names[1]));
    }

    private static List<Row> Rows(string file, IEnumerable<string[]> cells)
    {
        var all = cells.ToList();
        var columns = all[0].Select((name, index) => (name, index)).ToDictionary(c => c.name, c => c.index, StringComparer.OrdinalIgnoreCase);
        return all.Skip(1).Select(row => new Row(file, columns, row)).ToList();
    }
}

/// <summary>One row of a table; cells are read by the name of their column. "-" is an empty cell.</summary>
public sealed class Row(string file, Dictionary<string, int> columns, string[] cells)
{
    public string this[string column]
    {
        get
        {
            if (!columns.TryGetValue(column, out int index)) throw new InvalidDataException($"{file} has no column \"{column}\"");
            return index < cells.Length && cells[index] != "-" ? cells[index] : "";
        }
    }

    public int Int(string column, int whenEmpty = -1) => this[column] == "" ? whenEmpty : Number(this[column]);

    public int[] Ints(string column, char between = ' ') =>
        this[column].Split(between, StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Select(Number).ToArray();

    public long Long(string column) => long.Parse(this[column], CultureInfo.InvariantCulture);

    public Text Text(string column) => new(this[column], this[column + " vi"]);

    private int Number(string text) => int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number)
        ? number
        : throw new InvalidDataException($"{file}: \"{text}\" is no number in the row \"{cells[0]}\"");
}
