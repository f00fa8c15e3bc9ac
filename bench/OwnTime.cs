using System.Diagnostics;
using System.Globalization;

namespace Vorlan.Bench;

/// <summary>
/// Measures a piece of work without the time in which its thread stood in line for a core, so that other programs
/// don't change the figures. Only Linux tells that time; elsewhere all counts.
/// </summary>
public readonly struct OwnTime
{
    private const string schedule = "/proc/thread-self/schedstat";
    private static readonly bool isTold = File.Exists(schedule);

    private readonly double waitedBefore = waitedMs;
    private readonly long start = Stopwatch.GetTimestamp();

    public OwnTime()
    {
    }

    public double elapsedMs
    {
        get
        {
            double elapsed = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            return elapsed - (waitedMs - waitedBefore);
        }
    }

    /// <summary>How long this thread has stood in line since it began.</summary>
    public static double waitedMs => isTold ? long.Parse(File.ReadAllText(schedule).Split(' ')[1], CultureInfo.InvariantCulture) / 1e6 : 0;
}
