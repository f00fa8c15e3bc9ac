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
    public static double waitedMs => isTold ? read(1) : 0;

    /// <summary>How long this thread has worked since it began; where that isn't told, all threads.</summary>
    public static double workedMs => isTold ? read(0) : Environment.CpuUsage.TotalTime.TotalMilliseconds;

    private static double read(int field) => long.Parse(File.ReadAllText(schedule).Split(' ')[field], CultureInfo.InvariantCulture) / 1e6;
}
