/*
 * Keeps the pack entries of each job in a file whose name is a hash of the job's description, its
 * source and the state that all jobs share. runAll and runSounds both go through getOrMake, which
 * loads the file of a known key and otherwise makes the entries and saves them. Each key asked for
 * is noted in used, and dropUnused deletes the other files, so it must come after all runs.
 */
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Vorlan.Art;

/// <summary>One file of a pack.</summary>
public record PackEntry(string Name, byte[] Data, string Source);

/// <summary>Keeps what each job made, so that a build renders only what has changed.</summary>
public class Cache(string folder)
{
    /// <summary>
    /// Serves as a set, where only the keys count. It is concurrent because the jobs of runAll add
    /// to it in parallel.
    /// </summary>
    readonly ConcurrentDictionary<string, bool> used = new();

    public List<PackEntry> runAll(string art, IReadOnlyList<Job> jobs)
    {
        Directory.CreateDirectory(folder);
        byte[] shared = sharedState(art);
        var results = new List<PackEntry>[jobs.Count];
        try
        {
            // Each job writes to its own index, so the entries keep the order of the list
            // whichever job ends first.
            Parallel.For(0, jobs.Count, index => results[index] = run(art, jobs[index], shared));
        }
        catch (AggregateException faults) when (faults.InnerExceptions.OfType<ArtException>().FirstOrDefault() is { } fault)
        {
            // Parallel.For wraps faults in an AggregateException; Program.Main only catches the
            // ArtException inside. Without one, the wrapper itself goes on to the caller.
            throw fault;
        }
        return results.SelectMany(entries => entries).ToList();
    }

    /// <summary>All sounds and tunes; they are played anew when a recipe has changed.</summary>
    public List<PackEntry> runSounds(string art)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(sharedState(art));
        // The files are sorted, as another order of the same bytes would give another key. One
        // changed file makes all sounds anew.
        foreach (string file in Directory.EnumerateFiles(Path.Combine(art, "sound")).Order()) hash.AppendData(File.ReadAllBytes(file));
        return getOrMake(Convert.ToHexStringLower(hash.GetHashAndReset().AsSpan(0, 16)), "sound", () => new Sound.Band(art).playAll());
    }

    /// <summary>Removes what no job of this run has asked for.</summary>
    public void dropUnused()
    {
        foreach (string file in Directory.EnumerateFiles(folder))
        {
            if (!used.ContainsKey(Path.GetFileName(file))) File.Delete(file);
        }
    }

    List<PackEntry> run(string art, Job job, byte[] shared) => getOrMake(keyOf(art, job, shared), job.Source, () => Workshop.make(art, job));

    List<PackEntry> getOrMake(string key, string source, Func<List<PackEntry>> make)
    {
        // Noted before the lookup, so that entries loaded from the cache also survive dropUnused.
        used[key] = true;
        string file = Path.Combine(folder, key);
        if (File.Exists(file)) return load(file, source);
        var made = make();
        save(file, made);
        return made;
    }

    /// <summary>
    /// Place isn't part of the description, so a job that only moves within its list keeps its key.
    /// </summary>
    static string keyOf(string art, Job job, byte[] shared)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(shared);
        hash.AppendData(Encoding.UTF8.GetBytes(job.describe()));
        hash.AppendData(File.ReadAllBytes(Path.Combine(art, job.Source)));
        return Convert.ToHexStringLower(hash.GetHashAndReset().AsSpan(0, 16));
    }

    /// <summary>What every picture may depend on: this program, the common figure and the colour tables.</summary>
    static byte[] sharedState(string art)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        // This id differs from build to build when the code changes, so a changed builder doesn't
        // take over old results.
        hash.AppendData(typeof(Cache).Module.ModuleVersionId.ToByteArray());
        foreach (string file in Workshop.commonSources) hash.AppendData(File.ReadAllBytes(Path.Combine(art, file)));
        return hash.GetHashAndReset();
    }

    /// <summary>
    /// Must read in the order in which save writes: the count, then name, length and bytes of each
    /// entry. The source isn't stored and comes from the caller.
    /// </summary>
    static List<PackEntry> load(string file, string source)
    {
        using var reader = new BinaryReader(File.OpenRead(file));
        var entries = new List<PackEntry>();
        for (int count = reader.ReadInt32(); count > 0; count--)
        {
            entries.Add(new PackEntry(reader.ReadString(), reader.ReadBytes(reader.ReadInt32()), source));
        }
        return entries;
    }

    static void save(string file, List<PackEntry> entries)
    {
        // getOrMake takes any file under the key for complete, so the entries get that name only
        // once they are written and closed.
        string unfinished = file + "." + Environment.ProcessId;
        using (var writer = new BinaryWriter(File.Create(unfinished)))
        {
            writer.Write(entries.Count);
            foreach (var entry in entries)
            {
                writer.Write(entry.Name);
                writer.Write(entry.Data.Length);
                writer.Write(entry.Data);
            }
        }
        File.Move(unfinished, file, true);
    }
}
