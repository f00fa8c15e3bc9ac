/*
 * Compares the built packs with the lists of what is needed, in both directions: a wanted entry
 * must be there in the right size, and an entry that nobody wants is a fault as well. Pictures
 * opens a pack and gives names with pixel sizes, Names unfolds the patterns of the list, and Fits
 * compares a size with its rule at the given zoom. The picture tests gather their faults and
 * assert once at the end, so a single run names them all.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Text.RegularExpressions;
using Vorlan.Practice;
using Vorlan.Tests.Practice;

namespace Vorlan.Tests.Art;

/// <summary>The built packs hold what the client reads, in the sizes that it cuts, and nothing else.</summary>
public partial class PackTests
{
    [Theory, InlineData(2), InlineData(3), InlineData(4)]
    public void The_client_finds_each_of_its_pictures_in_the_size_that_it_cuts(int zoom)
    {
        var pictures = Pictures("client.pack", $"res/x{zoom}/");
        // Each line holds a name pattern, a width and a height, split by tabs. The test for an
        // empty line has to come first, because line[0] would throw on it.
        var rows = File.ReadLines(Path.Combine(AppContext.BaseDirectory, "art", "pictures.tsv"))
            .Where(line => line != "" && line[0] != '#').Select(line => line.Split('\t')).ToList();
        var faults = new List<string>();
        var read = new HashSet<string>();
        foreach (string[]? row in rows)
        {
            foreach (string name in Names(row[0]))
            {
                read.Add(name);
                if (!pictures.TryGetValue(name, out var size))
                {
                    faults.Add($"{name} is missing");
                }
                else if (!Fits(size.Width, row[1], zoom) || !Fits(size.Height, row[2], zoom))
                {
                    faults.Add($"{name} is {size.Width} x {size.Height} pixels, wanted {row[1]} x {row[2]}");
                }
            }
        }
        // What is in the pack but was not named by any row is left over.
        faults.AddRange(pictures.Keys.Where(name => !read.Contains(name)).Select(name => $"nobody reads {name}"));
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>Finds pictures that were added to the client's code, but to no list.</summary>
    [Fact]
    public void The_client_starts_without_missing_a_picture()
    {
        using var client = new RunningClient();
        client.Until("the server list", () => GameView.currentScreen is ServerSelectScreen);
        Assert.DoesNotContain(client.Host.log, line => line.Contains("No picture"));
    }

    /// <summary>Nobody plays the sounds 5 and 18 and the third tune.</summary>
    [Fact]
    public void The_client_finds_all_sounds_that_it_plays()
    {
        using var zip = ZipFile.OpenRead(Path.Combine(AppContext.BaseDirectory, "client.pack"));
        var sounds = zip.Entries.Select(entry => entry.FullName).Where(name => name.EndsWith(".wav"));
        // Except also removes repeated ids. Both sides are sorted, so the place in the zip doesn't
        // matter, while a missing or surplus file fails.
        var played = SoundManager.soundIds.Except([5, 18]).Select(id => $"res/sound/{id}.wav").Concat(["res/music/0.wav", "res/music/1.wav"]);
        Assert.Equal(played.Order(), sounds.Order());
    }

    [Theory, InlineData(2), InlineData(3), InlineData(4)]
    public void The_practice_server_has_all_icons_and_decorations(int zoom)
    {
        var faults = new List<string>();
        var icons = Pictures("server.pack", $"x{zoom}/icon/");
        foreach (var row in Table.Read("icons.tsv"))
        {
            for (int id = row.Int("first"); id <= row.Int("last"); id++)
            {
                // Remove takes each icon out as it is found, and what remains at the end was asked
                // for by nobody. An id in two rows would be reported as missing the second time,
                // so the ranges must not overlap.
                if (!icons.Remove(id.ToString(), out var size))
                {
                    faults.Add($"icon {id} is missing: {row["shows"]}");
                }
                else if (SizeText().Match(row["size"]) is { Success: true } wanted)
                {
                    // "up to 32 x 40" becomes -32 and -40 for Fits, which at zoom 2 allows at most
                    // 64 x 80 pixels.
                    string limit = wanted.Groups[1].Success ? "-" : "";
                    if (!Fits(size.Width, limit + wanted.Groups[2].Value, zoom) || !Fits(size.Height, limit + wanted.Groups[3].Value, zoom))
                    {
                        faults.Add($"icon {id} is {size.Width} x {size.Height} pixels, wanted {row["size"]}");
                    }
                }
            }
        }
        faults.AddRange(icons.Keys.Select(id => $"nobody asks for icon {id}"));

        var decorations = Pictures("server.pack", $"x{zoom}/bg/");
        // Several decorations can share a picture, which Remove would find only once. The size is
        // compared with the first of them.
        foreach (var decoration in WorldData.Shared.Decorations.DistinctBy(decoration => decoration.Image))
        {
            if (!decorations.Remove(decoration.Image.ToString(), out var size))
            {
                faults.Add($"decoration {decoration.Image} is missing");
            }
            else if (size != (decoration.Width * zoom, decoration.Height * zoom))
            {
                faults.Add($"decoration {decoration.Image} is {size.Width} x {size.Height} pixels, wanted {decoration.Width} x {decoration.Height}");
            }
        }
        faults.AddRange(decorations.Keys.Select(image => $"nobody places decoration {image}"));
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>Pictures of a pack whose names begin so, with their sizes in pixels.</summary>
    private static Dictionary<string, (int Width, int Height)> Pictures(string pack, string start)
    {
        const string end = ".png";
        using var zip = ZipFile.OpenRead(Path.Combine(AppContext.BaseDirectory, pack));
        // The key is the path without start and end, so res/x2/a.png becomes "a". ToDictionary
        // reads the sizes at once; a lazy result would reach into the archive after it was closed.
        return zip.Entries.Where(entry => entry.FullName.StartsWith(start) && entry.FullName.EndsWith(end))
            .ToDictionary(entry => entry.FullName[start.Length..^end.Length], Size);
    }

    /// <summary>
    /// A PNG begins with 8 bytes of signature, then 4 of length and 4 of type for its header chunk.
    /// Width and height follow at 16 and 20, high byte first, so 24 bytes are enough and nothing is
    /// decoded. A shorter entry makes ReadExactly throw.
    /// </summary>
    private static (int, int) Size(ZipArchiveEntry picture)
    {
        const int widthPlace = 16, heightPlace = 20;
        byte[] head = new byte[heightPlace + 4];
        using var stream = picture.Open();
        stream.ReadExactly(head);
        return (BinaryPrimitives.ReadInt32BigEndian(head.AsSpan(widthPlace)), BinaryPrimitives.ReadInt32BigEndian(head.AsSpan(heightPlace)));
    }

    /// <summary>
    /// The first character sets the rule: "?" takes any size, "-" a largest size, "*" a multiple,
    /// and a bare number the exact size. At zoom 2, "*24" accepts 96 pixels but not 60, since the
    /// unit is 48. An empty text throws.
    /// </summary>
    private static bool Fits(int pixels, string wanted, int zoom) => wanted[0] switch
    {
        '?' => true,
        '-' => pixels <= int.Parse(wanted[1..]) * zoom,
        '*' => pixels % (int.Parse(wanted[1..]) * zoom) == 0,
        _ => pixels == int.Parse(wanted) * zoom,
    };

    /// <summary>All names that a pattern stands for.</summary>
    private static IEnumerable<string> Names(string pattern)
    {
        // Unfolds one group and calls itself for the rest, until no braces are left:
        // "a{1..2}{x,y}" gives a1x, a1y, a2x and a2y. Both ends of a range belong to it. Numbers
        // are written without leading zeros, so {01..03} gives 1, 2, 3.
        if (Choice().Match(pattern) is not { Success: true } choice) return [pattern];
        string[] range = choice.Groups[1].Value.Split("..");
        var words = range.Length == 2
            ? Enumerable.Range(int.Parse(range[0]), int.Parse(range[1]) - int.Parse(range[0]) + 1).Select(number => number.ToString())
            : choice.Groups[1].Value.Split(',');
        return words.SelectMany(word => Names(pattern[..choice.Index] + word + pattern[(choice.Index + choice.Length)..]));
    }

    /// <summary>
    /// The content may hold no braces, so of nested groups the inner one is unfolded first.
    /// </summary>
    [GeneratedRegex(@"\{([^{}]*)\}")]
    private static partial Regex Choice();

    /// <summary>
    /// Bound to the start only, so words may follow the size.
    /// </summary>
    [GeneratedRegex(@"^(up to )?(\d+) x (\d+)")]
    private static partial Regex SizeText();
}
