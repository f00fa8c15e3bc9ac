namespace Vorlan.Practice;

/// <summary>The letters of the map grids: which tile of each set they stand for and what it does.</summary>
public sealed class TileTable
{
    public const int SetCount = 12;
    private const int Ground = 2;

    /// <summary>Sets that are the ground of Earth in the colours of other times and countries.</summary>
    private static readonly int[] earthlike = [1, 2, 3, 4, 6, 7, 8, 10, 11];
    private static readonly (string Column, int[] Sets)[] columns = [("Set 1 and alike", earthlike), ("Set 5", [5]), ("Set 9", [9]), ("Set 12", [12])];

    private readonly Dictionary<(int Set, char Letter), byte> numbers = [];
    private readonly Dictionary<(int Set, int Tile), int> flags = [];

    public TileTable(string[] lines)
    {
        foreach (var row in Table.ReadMarkdown("maps.md", lines.SkipWhile(line => line != "## Tiles")))
        {
            char letter = row["Letter"].Trim('`')[0];
            foreach (var (column, sets) in columns)
            {
                foreach (int set in sets)
                {
                    int tile = row.Int(column, 0);
                    if (tile == 0) continue;
                    numbers[(set, letter)] = (byte)tile;
                    flags[(set, tile)] = row.Int("Flags");
                }
            }
        }
    }

    public static bool IsEarthlike(int set) => earthlike.Contains(set);

    public byte Number(int set, char letter) => letter == '.' ? (byte)0
        : numbers.TryGetValue((set, letter), out byte tile) ? tile
        : throw new InvalidDataException($"tile set {set} has no \"{letter}\"");

    public bool Carries(int set, int tile) => (flags.GetValueOrDefault((set, tile)) & Ground) != 0;

    /// <summary>The tiles of a set that have a single flag, for each flag that occurs.</summary>
    public IReadOnlyList<(int Flag, int[] Tiles)> Types(int set) =>
        Enumerable.Range(0, 16).Select(bit => 1 << bit)
            .Select(flag => (flag, flags.Where(f => f.Key.Set == set && (f.Value & flag) != 0).Select(f => f.Key.Tile).Order().ToArray()))
            .Where(type => type.Item2.Length > 0).ToList();
}
