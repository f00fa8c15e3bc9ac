/*
 * Reads the maps of the world from text and answers questions about places on them. ReadAll finds
 * each title, hands the lines of the block below it to ReadProperty and the drawing to ReadGrid,
 * which needs the size and tile set from the "map" line, so the properties must come before the
 * grid. Exit.Contains tells whether a point is at a way out, and GroundBelow searches the tiles
 * for a footing. Coordinates are divided by TileSize to get columns and rows.
 */
namespace Vorlan.Practice;

public readonly record struct Point(int X, int Y);

/// <summary>A way out of a map.</summary>
public sealed record Exit(int ToMap, int Left, int Top, int Right, int Bottom, string Kind, Point Arrival)
{
    /// <summary>Entered by a tap on its label while standing in it.</summary>
    public bool IsDoor => Kind == "door";

    /// <summary>Seen only by the people whose home it leads to.</summary>
    public bool IsHome => Kind == "home";

    /// <summary>Travellers may stop a little short of an exit.</summary>
    private const int Reach = 48;

    /// <summary>
    /// The borders count as inside. An exit from 0 to 24 across is reached from -48 to 72, two
    /// tiles further on either side.
    /// </summary>
    public bool Contains(Point at) => at.X >= Left - Reach && at.X <= Right + Reach && at.Y >= Top - Reach && at.Y <= Bottom + Reach;
}

public readonly record struct PlacedPerson(int Template, int X, int Y);
public readonly record struct PlacedMonster(int Template, int X, int Y, int Level);
public readonly record struct PlacedThing(int Template, int X, int Y);
public readonly record struct PlacedDecoration(int Template, int TileX, int TileY);

/// <summary>A map as maps.md draws it.</summary>
public sealed record MapTemplate
{
    public const int TileSize = 24;

    public required int Id { get; init; }
    /// <summary>The number that clients hear: some things they show on certain maps only.</summary>
    public required int ShownId { get; init; }
    public required Text Name { get; init; }
    public int Planet { get; private set; }
    public int TileSet { get; internal set; }
    public int Scenery { get; internal set; }
    public int SceneryVariant { get; internal set; }
    public int Width { get; private set; }
    public int Height { get; private set; }
    /// <summary>
    /// Row after row from the top: the tile in column x of row y is at y * Width + x.
    /// </summary>
    public byte[] Tiles { get; private set; } = [];
    public Exit[] Exits { get; private set; } = [];
    public PlacedPerson[] People { get; internal set; } = [];
    public PlacedMonster[] Monsters { get; private set; } = [];
    public PlacedThing[] Things { get; private set; } = [];
    public PlacedDecoration[] Decorations { get; internal set; } = [];
    public int[] Weather { get; internal set; } = [];
    /// <summary>
    /// Null on a map whose block has no "new players" line; AfterDeath works the same way.
    /// </summary>
    public Point? NewPlayers { get; private set; }
    public Point? AfterDeath { get; private set; }

    /// <summary>Reads all maps: a title "## id Name · Name vi", then a block of "key: value; value" lines and the grid.</summary>
    public static List<MapTemplate> ReadAll(string[] lines, TileTable tiles)
    {
        var maps = new List<MapTemplate>();
        for (int i = 0; i < lines.Length; i++)
        {
            if (Table.ReadTitle(lines[i]) is not var (id, name)) continue;
            var map = new MapTemplate { Id = id, ShownId = id, Name = name };
            while (lines[i] != "```") i++;
            // Starts behind the opening fence and takes each line up to "grid: " as a property.
            // The block must have a grid line, or the index runs past the end of the array.
            for (i++; !lines[i].StartsWith("grid: "); i++) map.ReadProperty(lines[i]);
            // The number after "grid: " tells how many rows at the top are left out of the
            // drawing.
            int emptyRows = int.Parse(lines[i]["grid: ".Length..]);
            var rows = lines.Skip(i + 1).TakeWhile(line => line != "```").ToList();
            map.ReadGrid(emptyRows, rows, tiles);
            maps.Add(map);
        }
        return maps;
    }

    private void ReadProperty(string line)
    {
        string[] parts = line.Split(": ", 2);
        string[][] entries = parts[1].Split("; ").Select(entry => entry.Split(' ')).ToArray();
        // "exits" holds a word and "map" a size such as 60x20, on which int.Parse would throw, so
        // these two are read from the entries instead.
        int[][] numbers = parts[0] == "exits" || parts[0] == "map" ? [] : entries.Select(entry => entry.Select(int.Parse).ToArray()).ToArray();
        switch (parts[0])
        {
            // "0 1 2 0 60x20" gives planet 0, tile set 1, scenery 2, variant 0, and a map 60 tiles
            // wide and 20 high.
            case "map":
                (Planet, TileSet, Scenery, SceneryVariant) = (int.Parse(entries[0][0]), int.Parse(entries[0][1]), int.Parse(entries[0][2]), int.Parse(entries[0][3]));
                string[] size = entries[0][4].Split('x');
                (Width, Height) = (int.Parse(size[0]), int.Parse(size[1]));
                break;
            case "exits":
                // "2 0 300 24 336 door 60 336" leads to map 2 from the rectangle between (0, 300)
                // and (24, 336), is a door, and has its arrival at (60, 336).
                Exits = entries.Select(e => new Exit(int.Parse(e[0]), int.Parse(e[1]), int.Parse(e[2]), int.Parse(e[3]), int.Parse(e[4]), e[5], new Point(int.Parse(e[6]), int.Parse(e[7])))).ToArray();
                break;
            case "people":
                People = numbers.Select(n => new PlacedPerson(n[0], n[1], n[2])).ToArray();
                break;
            case "monsters":
                Monsters = numbers.Select(n => new PlacedMonster(n[0], n[1], n[2], n[3])).ToArray();
                break;
            case "things":
                Things = numbers.Select(n => new PlacedThing(n[0], n[1], n[2])).ToArray();
                break;
            case "decorations":
                Decorations = numbers.Select(n => new PlacedDecoration(n[0], n[1], n[2])).ToArray();
                break;
            case "weather":
                Weather = numbers.Select(n => n[0]).ToArray();
                break;
            case "new players":
                NewPlayers = new Point(numbers[0][0], numbers[0][1]);
                break;
            case "after death":
                AfterDeath = new Point(numbers[0][0], numbers[0][1]);
                break;
            default:
                // A misspelt key stops the loading instead of leaving a map without its people or
                // monsters.
                throw new InvalidDataException($"map {Id}: what is \"{parts[0]}\"?");
        }
    }

    private void ReadGrid(int emptyRows, List<string> rows, TileTable tiles)
    {
        // Checked before anything is stored, so that the loops below stay inside both the rows and
        // the array. With 10 empty rows and a height of 24, exactly 14 rows must be drawn.
        if (emptyRows + rows.Count != Height || rows.Any(row => row.Length != Width))
        {
            throw new InvalidDataException($"the grid of map {Id} is not {Width} x {Height}");
        }
        // A new array is all zeros, so the empty rows at the top remain tile 0.
        Tiles = new byte[Width * Height];
        for (int y = 0; y < rows.Count; y++)
        {
            for (int x = 0; x < Width; x++) Tiles[(emptyRows + y) * Width + x] = tiles.Number(TileSet, rows[y][x]);
        }
    }

    /// <summary>The height of the ground at a place: the first tile that carries, from a point downwards.</summary>
    public int GroundBelow(int x, int y, TileTable tiles)
    {
        // A place beyond the left or right edge uses the outermost column.
        int column = Math.Clamp(x / TileSize, 0, Width - 1);
        // The search includes the tile that holds the point, so the result can be above it: y 100
        // is in row 4, and if that tile carries, the ground is 96. A y above the map starts at row
        // 0.
        for (int row = Math.Max(y / TileSize, 0); row < Height; row++)
        {
            if (tiles.Carries(TileSet, Tiles[row * Width + column])) return row * TileSize;
        }
        // With no carrying tile down to the bottom, or a y below the map, the height is returned
        // unchanged.
        return y;
    }
}
