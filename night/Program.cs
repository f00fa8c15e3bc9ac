/*
 * Reads the command line and then takes one of two roles. The parent starts its own executable
 * again for each chosen mode, with --one, and prints what that child wrote; the child plays a
 * single night and prints its row and its faults. The verdict travels by exit code: a child
 * returns 1 if its watch has faults, and the parent returns 1 if a child's code isn't 0. Help ends
 * with 0, an argument that fits nothing with 2.
 */
using System.Diagnostics;
using System.Globalization;

namespace Vorlan.Night;

/// <summary>Plays each automatic mode of the add-on through a night, in minutes, and tells which ones don't get on.</summary>
public static class Program
{
    private const string one = "--one", help = "--help", length = "--hours", logged = "--log";

    public static int Main(string[] args)
    {
        var modes = Modes.all();
        double hours = 8;
        var names = new List<string>();
        bool isOne = false, isLogged = false;
        for (int i = 0; i < args.Length; i++)
        {
            // The number is skipped only if it parses, and always with a point, as in "--hours
            // 0.5". Otherwise --hours falls through to the checks below.
            if (args[i] == length && i + 1 < args.Length && double.TryParse(args[i + 1], CultureInfo.InvariantCulture, out hours)) i++;
            else if (args[i] == one) isOne = true;
            else if (args[i] == logged) isLogged = true;
            else if (modes.Exists(mode => mode.name.StartsWith(args[i], StringComparison.Ordinal))) names.Add(args[i]);
            else return explain(modes, args[i] == help);
        }
        // A child gets the full name, so the match is exact here, while the parent goes by
        // beginnings.
        if (isOne) return play(modes.Single(mode => mode.name == names[0]), TimeSpan.FromHours(hours), isLogged);

        Console.WriteLine(Watch.heading);
        bool isFine = true;
        var chosen = modes.Where(mode => names.Count == 0 || names.Exists(name => mode.name.StartsWith(name, StringComparison.Ordinal)));
        // A process plays one game.
        Parallel.ForEach(chosen, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, mode =>
        {
            string[] forOne = [one, mode.name, length, hours.ToString(CultureInfo.InvariantCulture), .. isLogged ? [logged] : Array.Empty<string>()];
            using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, forOne) { RedirectStandardOutput = true })!;
            process.PriorityClass = ProcessPriorityClass.BelowNormal;
            // Reads to the end before waiting, since a child could block on a full pipe. One write
            // for the whole text keeps the rows of parallel modes apart.
            Console.Write(process.StandardOutput.ReadToEnd());
            process.WaitForExit();
            if (process.ExitCode != 0) isFine = false;
        });
        return isFine ? 0 : 1;
    }

    private static int explain(List<Mode> modes, bool isAsked)
    {
        Console.WriteLine($"""
            Usage: night [{length} NUMBER] [{logged}] [MODE ...]
              {length}  how long a night is (8)
              {logged}    writes what happens into a file for each mode
            Without modes all are played. A beginning is enough; these there are:
            {string.Join(' ', modes.Select(mode => mode.name))}
            """);
        return isAsked ? 0 : 2;
    }

    private static int play(Mode mode, TimeSpan length, bool isLogged)
    {
        string folder = Directory.CreateTempSubdirectory("vorlan-night").FullName;
        // Each child has its own folder, so parallel nights don't share records. The log lies
        // outside it and outlasts the delete below.
        LocalStore.folder = Path.Combine(folder, "records");
        // The table has what the server complains about.
        Console.SetError(TextWriter.Null);
        DebugLog.output = (level, text) =>
        {
            if (level == LogLevel.Error) Console.WriteLine($"    {mode.name}: {text}");
        };
        string logFile = Path.Combine(Path.GetTempPath(), $"night-{mode.name}.log");
        using var log = isLogged ? new StreamWriter(logFile) : null;
        var watch = Night.play(mode, length, Path.Combine(folder, "server"), log);
        Directory.Delete(folder, recursive: true);

        string[] faults = [.. watch.faults()];
        Console.WriteLine(string.Join(Environment.NewLine, [watch.ToString(), .. faults.Select(fault => "    FAILS: " + fault), .. isLogged ? ["    " + logFile] : Array.Empty<string>()]));
        return faults.Length == 0 ? 0 : 1;
    }
}
