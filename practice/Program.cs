/*
 * Starts the practice server from the command line and runs it until the console gives an empty
 * line, its input ends, or SIGINT or SIGTERM arrives. Main checks the port, feeds the --trouble
 * options to one Troubles object and shares that object with the server, so lines typed later act
 * on the same one. The using declarations end the server when Main returns; the signal handlers
 * dispose it when the process is stopped from outside.
 */
using System.Runtime.InteropServices;

namespace Vorlan.Practice;

/// <summary>Runs the server alone: for clients that are started by themselves.</summary>
public static class Program
{
    private const int DefaultPort = 14445;

    public static int Main(string[] args)
    {
        // The first test short-circuits, so --help beside a bad port still ends with exit code 0;
        // a bad port alone ends with 2.
        if (args.Contains("--help") || !ReadPort(args, out int port))
        {
            Console.WriteLine($"""
                Usage: practice [--port NUMBER] [--log] [--moody] [--second] [--trouble "TROUBLE"]...
                  --port  the port for Vietnamese players; English and Indonesian ones take the next two (14445)
                  --log   shows every request
                  --moody answers some requests late and one in twenty never
                  --second  lets clients load their data over a second connection
                  --trouble begins one of these, which can also be typed while the server runs:
                {Troubles.Help}
                """);
            return args.Contains("--help") ? 0 : 2;
        }
        var troubles = new Troubles();
        for (int i = 0; i + 1 < args.Length; i++)
        {
            if (args[i] == "--trouble" && !troubles.Obey(args[i + 1])) Console.Error.WriteLine($"There is no trouble \"{args[i + 1]}\".");
        }
        using var server = new PracticeServer(new PracticeOptions
        {
            Port = port,
            SaveFolder = DefaultSaveFolder,
            Troubles = troubles,
            IsMoody = args.Contains("--moody"),
            HasSecondSession = args.Contains("--second"),
            Log = args.Contains("--log") ? Console.WriteLine : _ => { },
        });
        // Whoever ends the program from outside loses nothing either.
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, _ => server.Dispose());
        using var ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, _ => server.Dispose());
        Console.WriteLine($"Start the client with --servers \"{server.ServerList(Language.English)}\"");
        Console.WriteLine("Type a trouble, or press Enter to stop.");
        // At the end of input ReadLine gives null, which fails the pattern as an empty line does;
        // with no input attached the program stops at once.
        while (Console.ReadLine() is { Length: > 0 } line)
        {
            if (!troubles.Obey(line)) Console.WriteLine(Troubles.Help);
        }
        return 0;
    }

    /// <summary>Where characters are kept between runs.</summary>
    public static string DefaultSaveFolder =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "vorlan-practice");

    private static bool ReadPort(string[] args, out int port)
    {
        port = DefaultPort;
        int at = Array.IndexOf(args, "--port");
        // Without --port the default stays. The upper limit leaves room for the two ports that
        // follow: 65533 passes, with 65534 and 65535 after it, and 65534 is refused.
        return at < 0 || (at + 1 < args.Length && int.TryParse(args[at + 1], out port) && port is > 0 and < 65534);
    }
}
