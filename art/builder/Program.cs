/*
 * Takes the folder of sources and the output folder, and runs the whole build in a fixed order:
 * read both lists, make or load their entries, clear the cache, write the packs and, if asked, the
 * contact sheets.
 */
namespace Vorlan.Art;

/// <summary>Builds the resource packs from the sources in art/: see art/README.md.</summary>
public static class Program
{
    const string Usage = """
        usage: ArtBuilder ART OUT [--sheet FOLDER]
          ART              the folder art/ of the repository
          OUT              where client.pack and server.pack are written
          --sheet FOLDER   also writes contact sheets, one page a source folder and zoom
        """;

    /// <summary>
    /// Returns 0 when all is written, 1 after a fault in a source or list, and 2 when the arguments
    /// are wrong.
    /// </summary>
    public static int Main(string[] args)
    {
        if (args.Length is not (2 or 4) || args.Length == 4 && args[2] != "--sheet")
        {
            Console.Error.WriteLine(Usage);
            return 2;
        }
        try
        {
            var (art, output) = (args[0], args[1]);
            var cache = new Cache(Path.Combine(output, "cache"));
            var clientJobs = JobList.read(art, "client.txt");
            var serverJobs = JobList.read(art, "server.txt");
            var client = cache.runAll(art, clientJobs);
            var server = cache.runAll(art, serverJobs);
            // Sounds go into the client's pack only.
            client.AddRange(cache.runSounds(art));
            // Only now have all jobs named their keys; any earlier, this would delete results
            // still wanted. A fault above skips it, so the jobs already done stay cached for the
            // next build.
            cache.dropUnused();
            Pack.write(Path.Combine(output, "client.pack"), client);
            Pack.write(Path.Combine(output, "server.pack"), server);
            if (args.Length == 4) ContactSheet.writeAll(art, args[3], [.. client, .. server]);
            return 0;
        }
        catch (ArtException fault)
        {
            // The form that build tools turn into a clickable line.
            Console.Error.WriteLine($"{fault.Message}");
            return 1;
        }
    }
}

/// <summary>A fault in a source or list, with its place.</summary>
public class ArtException(string place, string what) : Exception($"{place}: error ART: {what}");
