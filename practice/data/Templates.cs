/*
 * Turns rows of the world's tables into records for people, monsters, items, skills, looks and
 * companions. The From methods make one record from one row, while SkillTemplate.ReadAll gathers
 * several rows into one skill. They lean on Row, which gives "" for a cell that is empty or "-",
 * and whose Int gives -1 there; several cells hold small lists with separators of their own.
 * Malformed numbers throw, so a mistake in a table shows while it is read.
 */
namespace Vorlan.Practice;

/// <summary>A person who stands on a map and talks.</summary>
public sealed record PersonTemplate(int Id, Text Name, int Head, int Body, int Leg, int Portrait, Text[] MenuCaptions, string[] MenuActions, Text[] Lines)
{
    public static PersonTemplate From(Row row)
    {
        // "Talk = talk | Shop = shop" becomes two entries, each a caption and the action behind
        // it.
        string[][] menu = row["menu"].Split(" | ", StringSplitOptions.RemoveEmptyEntries).Select(entry => entry.Split(" = ")).ToArray();
        // Captions are paired by position, so "menu vi" needs at least as many as "menu". An empty
        // menu has no entries and never looks here.
        string[] vietnamese = row["menu vi"].Split(" | ");
        return new(row.Int("id"), row.Text("name"), row.Int("head"), row.Int("body"), row.Int("leg"), row.Int("portrait"),
            menu.Select((entry, i) => new Text(entry[0], vietnamese[i])).ToArray(),
            menu.Select(entry => entry[1]).ToArray(),
            row["says"] == "" ? [] : row.Text("says").Split());
    }
}

/// <summary>What a beaten monster may leave behind.</summary>
public sealed record Drop(int Item, int Quantity, int Percent);

public sealed record MonsterTemplate(int Id, Text Name, int Type, int Hp, int Range, int Speed, int Dart, int Damage, int Power, int Width, int Height, bool DropsTaskItem, Drop[] Drops, int CardImage)
{
    /// <summary>The thing that falls only for players whose task asks for it.</summary>
    public const int TaskItem = 73;

    public static MonsterTemplate From(Row row)
    {
        // "73 | 25 x3 60%; 20 5%" sets DropsTaskItem and gives the drops (25, 3, 60) and (20, 1,
        // 5). Of the part before the bar just its presence counts; the last part must name at
        // least one drop.
        string[] parts = row["drops"].Split(" | ");
        string[] box = row["box"].Split('x');
        return new(row.Int("id"), row.Text("name"), row.Int("type"), row.Int("hp"), row.Int("range"), row.Int("speed"), row.Int("dart"),
            row.Int("damage"), row.Int("power gain"), int.Parse(box[0]), int.Parse(box[1]), parts.Length > 1,
            parts[^1].Split("; ").Select(ReadDrop).ToArray(), row.Int("card"));
    }

    private static Drop ReadDrop(string text)
    {
        // "25 x3 60%" or "20 5%"
        string[] words = text.Split(' ');
        // Three words mean that a quantity is given, and [1..] takes off its "x"; the percentage
        // is the last word either way.
        return new(int.Parse(words[0]), words.Length == 3 ? int.Parse(words[1][1..]) : 1, int.Parse(words[^1].TrimEnd('%')));
    }
}

/// <summary>What an item adds to its wearer.</summary>
public readonly record struct ItemOption(int Id, int Value);

public enum Currency
{
    None,
    Gold,
    Gems,
    Potential,
}

public sealed record ItemTemplate(int Id, Text Name, Text Description, int Type, int Race, int Level, int Power, int Part, bool Stacks, int Icon, Currency Currency, int Price, ItemOption[] Options, string Practice)
{
    public const int Jacket = 0, Trousers = 1, Hat = 5, Bean = 6, Recipe = 7, TaskThing = 8, Gold = 9, Gem = 10, OnBack = 11, Mount = 23, LockedGem = 34;
    private const int EveryRace = 3;
    /// <summary>
    /// The order matters: a type's index here is its worn slot. Types 0 to 5 keep their own number,
    /// 11 takes slot 6, 23 slot 7, 32 slot 8 and 35 slot 9; a type that is not listed, such as
    /// Bean, gets -1. Inserting one in the middle moves the slots after it.
    /// </summary>
    private static readonly int[] Wearable = [0, 1, 2, 3, 4, 5, 11, 23, 32, 35];

    public bool CanBeWorn => Wearable.Contains(Type);
    /// <summary>It stays with the player, or the task could not be done any more.</summary>
    public bool IsForTask => Type == TaskThing;
    public bool IsMoney => Type is Gold or Gem or LockedGem;

    /// <summary>The worn slot of its type, by order of the types.</summary>
    public int Slot => Array.IndexOf(Wearable, Type);
    public static int SlotCount => Wearable.Length;

    public bool Fits(int race) => Race == EveryRace || Race == race;

    public static ItemTemplate From(Row row)
    {
        // "g 500" is 500 gold. An empty cell splits into one empty word, which gives Currency.None
        // and price 0.
        string[] price = row["price"].Split(' ');
        var currency = price[0] switch { "g" => Currency.Gold, "d" => Currency.Gems, "p" => Currency.Potential, _ => Currency.None };
        // "0=12;6=50" gives option 0 with value 12 and option 6 with value 50; an empty cell gives
        // none.
        var options = row["options"].Split(';', StringSplitOptions.RemoveEmptyEntries).Select(o => o.Split('=')).Select(o => new ItemOption(int.Parse(o[0]), int.Parse(o[1])));
        // An empty "stack" cell reads as -1, so an item stacks just where the table says 1.
        return new(row.Int("id"), row.Text("name"), row.Text("text"), row.Int("type"), row.Int("race"), row.Int("level"), row.Int("power"), row.Int("part"),
            row.Int("stack") == 1, row.Int("icon"), currency, price.Length > 1 ? int.Parse(price[1]) : 0, options.ToArray(), row["practice"]);
    }
}

/// <summary>One level of a skill.</summary>
public sealed record SkillLevel(int Id, int Level, long Potential, int Ki, int CoolDown, int RangeX, int RangeY, int Damage, int HitEffect);

public sealed record SkillTemplate(int Id, int[] Classes, Text Name, Text Description, Text DamageText, int Type, bool KiIsPercent, int MaxLevel, int Icon, List<SkillLevel> Levels)
{
    public static List<SkillTemplate> ReadAll()
    {
        var skills = new List<SkillTemplate>();
        foreach (var row in Table.Read("skills.tsv"))
        {
            // Texts stand in the row of the first level only.
            if (row.Int("level") == 1)
            {
                // The skill starts with an empty list of levels, which this row and the ones after
                // it fill.
                skills.Add(new(row.Int("template"), row.Ints("class"), row.Text("name"), row.Text("text"), row.Text("damage text"), row.Int("type"),
                    row.Int("ki kind") == 1, row.Int("max"), row.Int("icon"), []));
            }
            // Levels join the skill added last, so the rows of a skill must stand together with
            // level 1 first; a table that began with another level would fail here. "potential"
            // must hold a number, as Row.Long has no value for an empty cell.
            skills[^1].Levels.Add(new(row.Int("skill"), row.Int("level"), row.Long("potential"), row.Int("ki"), row.Int("cool-down"),
                row.Int("range x"), row.Int("range y"), row.Int("damage"), row.Int("hit")));
        }
        return skills;
    }
}

/// <summary>A head, body or leg of a figure, with its pictures in order.</summary>
public sealed record Look(int Id, int Kind, int[] Pictures, int RowPicture, int Portrait, bool IsPlayerHead)
{
    /// <summary>
    /// Head to Other index PictureCount and must match the order of the words in From.
    /// </summary>
    public const int Head = 0, Body = 1, Leg = 2, Other = 3;
    public static readonly int[] PictureCount = [3, 17, 14, 2];

    public static Look From(Row row)
    {
        // An unknown word gives -1, and the lookup in PictureCount then throws.
        int kind = Array.IndexOf(["head", "body", "leg", "other"], row["kind"]);
        int[] pictures = ReadPictures(row["pictures"]).ToArray();
        // GameData writes the pictures of a part without their count, so a wrong number here would
        // shift everything that follows in the packet.
        if (pictures.Length != PictureCount[kind]) throw new InvalidDataException($"look {row["part"]} has {pictures.Length} pictures");
        return new(row.Int("part"), kind, pictures, row.Int("row"), row.Int("portrait"), kind == Head && row["race"] != "");
    }

    // "3030 3031 3031", "3100-3116" or "3501 x 17"
    private static IEnumerable<int> ReadPictures(string text)
    {
        // The separators are tried in turn: "3501 x 17" is the same picture 17 times, "3100-3116"
        // is 17 pictures in a row with both ends included, and anything else is a list between
        // spaces.
        if (text.Split(" x ") is [var one, var times]) return Enumerable.Repeat(int.Parse(one), int.Parse(times));
        if (text.Split('-') is [var first, var last]) return Enumerable.Range(int.Parse(first), int.Parse(last) - int.Parse(first) + 1);
        return text.Split(' ').Select(int.Parse);
    }
}

/// <summary>Another player, run by the server.</summary>
public sealed record Companion(string Name, int Race, int Head, int Body, int Leg, int Map, int X, int Y, long Power, Text Says)
{
    /// <summary>
    /// The name is the same in all languages; what the companion says is read as a Text, with its
    /// Vietnamese in "says vi".
    /// </summary>
    public static Companion From(Row row) => new(row["name"], row.Int("race"), row.Int("head"), row.Int("body"), row.Int("leg"), row.Int("map"), row.Int("x"), row.Int("y"), row.Long("power"), row.Text("says"));
}
