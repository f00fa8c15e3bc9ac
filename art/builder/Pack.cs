using System.IO.Compression;

namespace Vorlan.Art;

/// <summary>Writes a pack: a zip whose entries are stored as they are, since pictures are compressed already.</summary>
public static class Pack
{
    static readonly DateTimeOffset someDay = new(2026, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public static void write(string file, List<PackEntry> entries)
    {
        var names = new HashSet<string>();
        var content = new MemoryStream();
        using (var zip = new ZipArchive(content, ZipArchiveMode.Create, true))
            foreach (var entry in merge(entries).OrderBy(entry => entry.Name, StringComparer.Ordinal))
            {
                if (!names.Add(entry.Name)) throw new ArtException($"art/{entry.Source}", $"{entry.Name} is made twice");
                var target = zip.CreateEntry(entry.Name, CompressionLevel.NoCompression);
                target.LastWriteTime = someDay;
                using var stream = target.Open();
                stream.Write(entry.Data);
            }
        byte[] bytes = content.ToArray();
        // An unchanged pack keeps its date, so that nothing is copied again.
        if (File.Exists(file) && File.ReadAllBytes(file).AsSpan().SequenceEqual(bytes)) return;
        File.WriteAllBytes(file + ".new", bytes);
        File.Move(file + ".new", file, true);
    }

    /// <summary>Tables to which several sources add their lines become one entry.</summary>
    static IEnumerable<PackEntry> merge(List<PackEntry> entries) =>
        entries.Where(entry => !isTable(entry)).Concat(entries.Where(isTable).GroupBy(entry => entry.Name)
            .Select(group => new PackEntry(group.Key, group.SelectMany(entry => entry.Data).ToArray(), group.First().Source)));

    static bool isTable(PackEntry entry) => entry.Name.EndsWith(".tsv");
}
