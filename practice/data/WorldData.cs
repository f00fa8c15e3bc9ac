/*
 * Loads the tables of the game world once and serves them from memory. The first use of Shared
 * runs the private constructor, which turns the tsv and markdown files into dictionaries by id, or
 * into lists that keep the order of their source. Maps and decorations come from the same lines of
 * maps.md, and maps also need the tile table built from them. After that, callers read the
 * properties or go through the lookups for lines, map names and skills.
 */
namespace Vorlan.Practice;

/// <summary>Everything that the files of the world say. It never changes while the server runs.</summary>
public sealed class WorldData
{
    public const int LastMapName = 133;
    public const int PersonCount = 61;
    public const int MonsterCount = 77;
    public const int ItemCount = 922;
    public const int OptionCount = 108;
    public const int ClearImage = 1722;

    /// <summary>
    /// Lazy runs the constructor once even when several threads ask together. It also keeps an
    /// exception: if a table fails to load, each later use of Shared throws the same one until the
    /// process restarts.
    /// </summary>
    private static readonly Lazy<WorldData> shared = new(() => new WorldData());
    private readonly Dictionary<string, Text> lines;

    public static WorldData Shared => shared.Value;

    public TileTable Tiles { get; }
    public IReadOnlyDictionary<int, MapTemplate> Maps { get; }
    public List<Decoration> Decorations { get; }
    public IReadOnlyDictionary<int, PersonTemplate> People { get; }
    public IReadOnlyDictionary<int, MonsterTemplate> Monsters { get; }
    public IReadOnlyDictionary<int, ItemTemplate> Items { get; }
    public IReadOnlyDictionary<int, Text> Options { get; }
    /// <summary>The class of each race.</summary>
    public List<Text> Classes { get; }
    public List<SkillTemplate> Skills { get; }
    public IReadOnlyDictionary<int, Look> Looks { get; }
    public IReadOnlyDictionary<int, (int Width, int Height)> IconSizes { get; }
    public IReadOnlyDictionary<int, Animation> Animations { get; }
    public IReadOnlyDictionary<int, Dart> Darts { get; }
    public IReadOnlyDictionary<int, SkillPoses> Poses { get; }
    public List<(long Power, Text Name)> PowerLevels { get; }
    public List<Quest> Quests { get; }
    public List<Companion> Companions { get; }

    private WorldData()
    {
        string[] mapLines = Table.Lines("maps.md");
        // Has to come before Maps, which is handed the finished tile table.
        Tiles = new TileTable(mapLines);
        Maps = MapTemplate.ReadAll(mapLines, Tiles).ToDictionary(map => map.Id);
        Decorations = Decoration.ReadAll(mapLines);
        // ToDictionary throws on a repeated id, so a duplicate row stops the whole load instead of
        // replacing the earlier one.
        People = Table.Read("people.tsv").Select(PersonTemplate.From).ToDictionary(person => person.Id);
        Monsters = Table.Read("monsters.tsv").Select(MonsterTemplate.From).ToDictionary(monster => monster.Id);
        Items = Table.Read("items.tsv").Select(ItemTemplate.From).ToDictionary(item => item.Id);
        Options = Table.Read("options.tsv").ToDictionary(row => row.Int("id"), row => row.Text("text"));
        Classes = Table.Read("classes.tsv").Select(row => row.Text("name")).ToList();
        Skills = SkillTemplate.ReadAll();
        Looks = Table.Read("looks.tsv").Select(Look.From).ToDictionary(look => look.Id);
        IconSizes = ReadIconSizes();
        PowerLevels = Table.Read("powers.tsv").Select(row => (row.Long("power"), row.Text("name"))).ToList();
        Quests = Quest.ReadAll(Table.Lines("quests.md"));
        Companions = Table.Read("company.tsv").Select(Companion.From).ToList();
        lines = Table.Read("lines.tsv").ToDictionary(row => row["when"], row => row.Text("text"));

        // A kind with no rows yields an empty group, so its dictionary is empty and nothing fails.
        var effects = Table.Read("effects.tsv").ToLookup(row => row["kind"]);
        Animations = effects["animation"].SelectMany(row => Frames.Ids(row["ids"]).Select(id => (id, new Animation(Frames.Ticks(row["frames"]), row.Int("dx"), row.Int("dy"))))).ToDictionary();
        // Unlike the other two kinds, a dart row has a single id. Its frames need two parts around
        // " | "; with only one, the index 1 throws.
        Darts = effects["dart"].Select(row => (row.Int("ids"), row["frames"].Split(" | "))).ToDictionary(d => d.Item1, d => new Dart(Frames.Ticks(d.Item2[0]), Frames.Ticks(d.Item2[1])));
        Poses = effects["poses"].SelectMany(row => Frames.Ids(row["ids"]).Select(id => (id, row["frames"].Split(" | "))))
            .ToDictionary(p => p.id, p => new SkillPoses(Pose.Ticks(p.Item2[0]), Pose.Ticks(p.Item2[1])));
    }

    /// <summary>What the server says on an occasion, by the first column of lines.tsv.</summary>
    public Text Line(string when) => lines[when];

    /// <summary>The same where lines.tsv has a list.</summary>
    public Text[] Lines(string when) => Line(when).Split();

    /// <summary>
    /// An unknown id gives no error but a line from lines.tsv with the number put in.
    /// </summary>
    public Text MapName(int id) => Maps.TryGetValue(id, out var map) ? map.Name : Line("map without a name").With(id);

    /// <summary>
    /// Goes by the ids of the levels, so any level of a skill leads to the whole skill.
    /// </summary>
    public SkillTemplate? SkillOf(int skillId) => Skills.Find(skill => skill.Levels.Exists(level => level.Id == skillId));

    private static Dictionary<int, (int, int)> ReadIconSizes()
    {
        var sizes = new Dictionary<int, (int, int)>();
        foreach (var row in Table.Read("icons.tsv"))
        {
            // "about 24 x 20"; pieces of figures are cut to any size, most are near this one.
            int[] numbers = row["size"].Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Where(word => word.All(char.IsDigit)).Select(int.Parse).ToArray();
            // "about 24 x 20" leaves the words 24 and 20, hence (24, 20). "24x20" is one word with
            // a letter in it and falls to (18, 12), as does a size ending in "cut". A size
            // starting with "ball" is (20, 16) whatever numbers follow.
            var size = row["size"].StartsWith("ball") ? (20, 16) : numbers.Length >= 2 && !row["size"].EndsWith("cut") ? (numbers[0], numbers[1]) : (18, 12);
            // Both ends count. Where ranges overlap, the later row wins.
            for (int id = row.Int("first"); id <= row.Int("last"); id++) sizes[id] = size;
        }
        return sizes;
    }
}

/// <summary>A picture that maps are decorated with.</summary>
public sealed record Decoration(int Template, int Image, int Layer, int OffsetX, int OffsetY, int Width, int Height)
{
    /// <summary>
    /// The heading must match exactly, or all lines are skipped.
    /// </summary>
    public static List<Decoration> ReadAll(string[] mapLines) =>
        Table.ReadMarkdown("maps.md", mapLines.SkipWhile(line => line != "## Decorations")).Select(row =>
        {
            // Stricter than the icon sizes: "48 x 32" gives 48 and 32, but any other word throws.
            int[] size = row["Size"].Split(" x ").Select(int.Parse).ToArray();
            return new Decoration(row.Int("Template"), row.Int("Image"), row.Int("Layer"), row.Int("dx"), row.Int("dy"), size[0], size[1]);
        }).ToList();
}
