using System.IO.Compression;

namespace Vorlan;

/// <summary>The resources that are shipped as one file: a zip archive named "client.pack".</summary>
public sealed class ResourcePack
{
    private readonly Dictionary<string, ZipArchiveEntry> entries = new();

    public readonly string folder;

    /// <summary>Opens the pack of the folder. Without one, or with a damaged one, it is empty.</summary>
    public ResourcePack(string folder)
    {
        this.folder = folder;
        string file = Path.Combine(folder, "client.pack");
        if (!File.Exists(file)) return;
        try
        {
            foreach (var entry in new ZipArchive(File.OpenRead(file)).Entries) entries[entry.FullName] = entry;
        }
        catch (Exception failure)
        {
            DebugLog.error($"{file} can't be read: {failure.Message}");
        }
    }

    /// <summary>The entry's name, with one of the endings if need be; null when there is none.</summary>
    public string? find(string path, ReadOnlySpan<string> extensions)
    {
        if (entries.ContainsKey(path)) return path;
        foreach (string extension in extensions)
        {
            if (entries.ContainsKey(path + extension)) return path + extension;
        }
        return null;
    }

    public byte[] read(string name)
    {
        var entry = entries[name];
        byte[] data = new byte[entry.Length];
        // The archive has a single read position.
        lock (entries)
        {
            using var stream = entry.Open();
            stream.ReadExactly(data);
        }
        return data;
    }
}
