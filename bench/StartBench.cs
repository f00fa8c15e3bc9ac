using System.Diagnostics;
using System.Globalization;
using SDL;
using static SDL.SDL3;

namespace Vorlan.Bench;

/// <summary>
/// The time to the splash and to the client's own first picture, and the peak memory, against an empty window of the
/// same library. Only the programs' own time counts, not what .NET takes before. No display is used: what the system's own
/// windows take comes on top.
/// </summary>
public static unsafe class StartBench
{
    public const string emptyWindow = "--empty-window";
    public const string splash = "--splash";
    public const string client = "--client";
    private const int rounds = 7;
    private static readonly (double ms, double megabytes) unmeasured = (double.MaxValue, double.MaxValue);
    private static OwnTime begun;

    public static void run(Table table)
    {
        var (empty, first, full) = (unmeasured, unmeasured, unmeasured);
        // By turns, so that both meet the same moods of the machine.
        for (int round = 0; round < rounds; round++)
        {
            empty = least(empty, measure(emptyWindow));
            first = least(first, measure(splash));
            full = least(full, measure(client));
        }
        table.add($"start to first picture: {first.ms:0} ms, empty window {empty.ms:0} ms", first.ms / empty.ms, 2.5);
        table.add($"start to loaded client: {full.ms:0} ms, empty window {empty.ms:0} ms", full.ms / empty.ms, 16);
        table.add($"peak memory: {full.megabytes:0} MB, empty window {empty.megabytes:0} MB", full.megabytes / empty.megabytes, 4);
    }

    /// <summary>The part of a process that was started to be measured.</summary>
    public static int runMeasured(string kind)
    {
        begun = new OwnTime();
        if (kind is splash or client)
        {
            string folder = Directory.CreateTempSubdirectory("vorlan-bench").FullName;
            if (kind == splash) Vorlan.Program.shown = report;
            Vorlan.Program.started = () =>
            {
                if (kind == client) report();
                Host.quit(0);
            };
            int code = Vorlan.Program.Main(["--data", folder]);
            Directory.Delete(folder, recursive: true);
            return code;
        }
        SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
        var window = SDL_CreateWindow("", Host.windowWidth, Host.windowHeight, 0);
        var renderer = SDL_CreateRenderer(window, "software");
        SDL_RenderClear(renderer);
        SDL_RenderPresent(renderer);
        report();
        SDL_Quit();
        return 0;
    }

    private static void report()
    {
        double ms = begun.elapsedMs;
        using var process = Process.GetCurrentProcess();
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"measured {ms} {process.PeakWorkingSet64 / 1048576.0}"));
    }

    internal static (double ms, double megabytes) measure(string kind)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, kind) { RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment["SDL_VIDEODRIVER"] = "dummy";
        start.Environment["SDL_AUDIO_DRIVER"] = "dummy";
        using var process = Process.Start(start)!;
        process.ErrorDataReceived += (_, _) => { };
        process.BeginErrorReadLine();
        string[] figures = process.StandardOutput.ReadToEnd().Split('\n').First(line => line.StartsWith("measured ", StringComparison.Ordinal)).Split(' ');
        process.WaitForExit();
        return (double.Parse(figures[1], CultureInfo.InvariantCulture), double.Parse(figures[2], CultureInfo.InvariantCulture));
    }

    private static (double ms, double megabytes) least((double ms, double megabytes) a, (double ms, double megabytes) b) =>
        (Math.Min(a.ms, b.ms), Math.Min(a.megabytes, b.megabytes));
}
