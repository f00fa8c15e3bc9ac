/*
 * Checks the shared WorldData without running a game. One test follows the numbers by which maps,
 * people, monsters, items, looks, icons and quests refer to each other; others look at the ground
 * under walking monsters, at the map names and at the Indonesian texts. Most of them gather the
 * offending entries in a list and assert that it is empty, so the failure message names the
 * entries to mend. IsOnGround serves the placement checks, while textsIn finds the texts by
 * walking through the fields of the whole world object.
 */
using System.Collections;
using System.Reflection;
using System.Text.RegularExpressions;
using Vorlan.Practice;

namespace Vorlan.Tests.Practice;

/// <summary>The files of practice/world fit together: whoever changes one hears at once what is missing.</summary>
public class WorldDataTests
{
    private readonly WorldData world = WorldData.Shared;

    [Fact]
    public void Everything_that_is_named_exists()
    {
        var missing = new List<string>();
        // Notes a gap instead of asserting at once, so that one run can report several.
        void Need(bool exists, string what)
        {
            if (!exists) missing.Add(what);
        }

        foreach (var map in world.Maps.Values)
        {
            foreach (var exit in map.Exits)
            {
                Need(world.Maps.ContainsKey(exit.ToMap), $"map {exit.ToMap}, exit of {map.Id}");
                // The arrival is judged on the map the exit leads to. Its x must lie within that
                // map, and the ground found from there downwards must be inside the map and less
                // than one tile lower.
                Need(IsOnGround(world.Maps[exit.ToMap], exit.Arrival), $"ground at the arrival from {map.Id} on {exit.ToMap}");
            }
            foreach (var person in map.People)
            {
                Need(world.People.ContainsKey(person.Template), $"person {person.Template} on {map.Id}");
                Need(IsOnGround(map, new Point(person.X, person.Y)), $"ground below person {person.Template} on {map.Id}");
            }
            foreach (var monster in map.Monsters)
            {
                Need(world.Monsters.ContainsKey(monster.Template), $"monster {monster.Template} on {map.Id}");
            }
            foreach (var thing in map.Things) Need(world.Items.ContainsKey(thing.Template), $"item {thing.Template} on {map.Id}");
            foreach (var decoration in map.Decorations)
            {
                Need(world.Decorations.Exists(d => d.Template == decoration.Template), $"decoration {decoration.Template} on {map.Id}");
            }
        }
        foreach (var monster in world.Monsters.Values)
        {
            foreach (var drop in monster.Drops)
            {
                Need(world.Items.ContainsKey(drop.Item), $"item {drop.Item}, dropped by {monster.Name.English}");
            }
        }
        // A head of 0 or less means that the person is not put together from looks, so none are
        // asked for.
        foreach (var person in world.People.Values.Where(person => person.Head > 0))
        {
            foreach (int look in new[] { person.Head, person.Body, person.Leg })
            {
                Need(world.Looks.ContainsKey(look), $"look {look} of {person.Name.English}");
            }
        }
        foreach (var look in world.Looks.Values)
        {
            foreach (int picture in look.Pictures) Need(world.IconSizes.ContainsKey(picture), $"icon {picture} of look {look.Id}");
        }
        foreach (var item in world.Items.Values) Need(world.IconSizes.ContainsKey(item.Icon), $"icon {item.Icon} of {item.Name.English}");
        foreach (var skill in world.Skills)
        {
            foreach (var level in skill.Levels)
            {
                // Poses are kept by the number of the skill level, not of the skill, so each new
                // level needs its own.
                Need(world.Poses.ContainsKey(level.Id) && world.IconSizes.ContainsKey(skill.Icon), $"poses or icon of {skill.Name.English} {level.Level}");
            }
        }
        foreach (var quest in world.Quests)
        {
            foreach (var step in quest.Steps)
            {
                for (int race = 0; race < 3; race++)
                {
                    // A negative person or map means that the step has none for this race, and
                    // there is nothing to compare.
                    if (step.Person[race] >= 0 && step.Map[race] >= 0)
                    {
                        // It is not enough that the person exists: WholeRoadTests looks for the
                        // person among those on the step's map and throws if nobody matches.
                        Need(world.Maps[step.Map[race]].People.Any(person => person.Template == step.Person[race]), $"person {step.Person[race]} of \"{step.Name.English}\" on {step.Map[race]}");
                    }
                }
            }
        }
        Assert.Empty(missing);
    }

    [Fact]
    public void Walking_monsters_find_level_ground_on_their_whole_round()
    {
        // Takes the types 1 to 3 and asks for the ground at both ends of the round: a monster at x
        // 300 with range 100 is tested at 200 and 400. The search begins one tile above the
        // monster, so a raised tile there is noticed too, and the ground must be at exactly the
        // monster's height.
        var inTheAir = from map in world.Maps.Values
                       from monster in map.Monsters
                       let template = world.Monsters[monster.Template]
                       where template.Type is >= 1 and <= 3
                       from x in new[] { monster.X - template.Range, monster.X + template.Range }
                       where map.GroundBelow(x, monster.Y - MapTemplate.TileSize, world.Tiles) != monster.Y
                       select $"{template.Name.English} at {monster.X} {monster.Y} on {map.Id}";
        Assert.Empty(inTheAir);
    }

    /// <summary>There is a tile that carries at this height or, for those who land from above, below it.</summary>
    private bool IsOnGround(MapTemplate map, Point at) => at.X >= 0 && at.X < map.Width * MapTemplate.TileSize
        && map.GroundBelow(at.X, at.Y, world.Tiles) < map.Height * MapTemplate.TileSize && map.GroundBelow(at.X, at.Y, world.Tiles) - at.Y < MapTemplate.TileSize;

    [Fact]
    public void Map_names_are_all_different()
    {
        // LastMapName is itself a valid number, hence the + 1.
        var names = Enumerable.Range(0, WorldData.LastMapName + 1).Select(world.MapName).ToList();
        Assert.Equal(names.Count, names.Select(name => name.English).Distinct().Count());
        Assert.Equal(names.Count, names.Select(name => name.Vietnamese).Distinct().Count());
        Assert.Equal(names.Count, names.Select(name => name.Indonesian).Distinct().Count());
        // 19 characters are the most an Indonesian map name may have.
        Assert.DoesNotContain(names, name => name.Indonesian.Length >= 20);
    }

    /// <summary>Whoever writes a new English text gives it a line in indonesian.tsv, with the same marks for numbers and names.</summary>
    [Fact]
    public void Every_text_has_its_Indonesian_one()
    {
        // ToDictionary throws if the same English text has two rows, so a duplicate also fails the
        // test.
        var indonesian = Table.Read("indonesian.tsv").ToDictionary(row => row["english"], row => row["indonesian"]);
        var texts = textsIn(world).Concat(Table.Read("shows.tsv").SelectMany(row => new[] { row.Text("topic"), row.Text("caption") }));
        // Empty texts need no translation, and a text used in several places needs only one row.
        string[] english = texts.Select(text => text.English).Where(text => text != "").Distinct().ToArray();
        // Guards the search itself: if textsIn stopped finding most texts, the check for missing
        // rows would have little left to look at.
        Assert.True(english.Length > 400);
        // A row whose marks differ counts as missing, since a lost {0} or # would drop a number or
        // name from the shown text.
        string[] missing = Array.FindAll(english, text => !indonesian.TryGetValue(text, out string? translation) || marksOf(translation) != marksOf(text));
        Assert.Empty(missing);
        // The other direction: a row whose English text is no longer used must be removed.
        Assert.Empty(indonesian.Keys.Except(english));
    }

    /// <summary>
    /// Sorting lets a translation change the word order: "{0} gets {1}" and "{1} dari {0}" both
    /// give "{0}{1}". A space counts only at the very beginning, and a placeholder only with a
    /// single digit.
    /// </summary>
    private static string marksOf(string text) => string.Concat(Regex.Matches(text, @"^ |[#$%]|\{\d\}").Select(mark => mark.Value).Order());

    /// <summary>
    /// The order of the arms matters. Text must be caught before its fields are walked, and strings
    /// before IEnumerable, to which they also belong. Primitives must end the walk, because an int
    /// holds a field of type int and would be entered for ever. Everything else is opened by
    /// reflection, private fields included, so a new field with texts is found without a change
    /// here. Objects that refer back to each other would make the walk endless.
    /// </summary>
    private static IEnumerable<Text> textsIn(object? thing) => thing switch
    {
        null or string => [],
        Text text => text.Split(),
        IEnumerable things => things.Cast<object?>().SelectMany(textsIn),
        _ when thing.GetType().IsPrimitive => [],
        _ => thing.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic).SelectMany(field => textsIn(field.GetValue(thing))),
    };
}
