using System.Diagnostics;

namespace Vorlan;

public enum LogLevel
{
    Information,
    Warning,
    Error,
}

/// <summary>
/// The platform log, with three levels, and the trace calls of the client. Trace texts are not even built
/// unless the symbol CLIENT_TRACE is defined.
/// </summary>
public static class DebugLog
{
    private const int maxRememberedFailures = 500;
    private static readonly HashSet<string> reportedFailures = new();

    /// <summary>Where the lines of the platform log go: the error stream, or a test's list.</summary>
    public static Action<LogLevel, string> output = writeToConsole;

    public static void info(string text) => output(LogLevel.Information, text);

    public static void warning(string text) => output(LogLevel.Warning, text);

    public static void error(string text) => output(LogLevel.Error, text);

    /// <summary>Reports a failure that ended one tick, message or paint. The same failure is reported once.</summary>
    public static void failure(string prefix, Exception failure)
    {
        string line = $"{prefix}{failure.GetType().Name}: {failure.Message}";
        lock (reportedFailures)
        {
            if (reportedFailures.Count >= maxRememberedFailures) reportedFailures.Clear();
            if (!reportedFailures.Add(line)) return;
        }
        error(failure.StackTrace == null ? line : line + Environment.NewLine + failure.StackTrace);
    }

    internal static void forgetFailures()
    {
        lock (reportedFailures) reportedFailures.Clear();
    }

    [Conditional("CLIENT_TRACE")]
    public static void log(string text) => info(text);

    [Conditional("CLIENT_TRACE")]
    public static void logError(string text) => info(text);

    [Conditional("CLIENT_TRACE")]
    public static void logEvent(string text) => info(text);

    [Conditional("CLIENT_TRACE")]
    public static void logTrace(string text) => info(text);

    [Conditional("CLIENT_TRACE")]
    public static void logVerbose(string text) => info(text);

    [Conditional("CLIENT_TRACE")]
    public static void logTiming(string text) => info(text);

    private static void writeToConsole(LogLevel level, string text)
    {
        string name = level switch
        {
            LogLevel.Error => "error: ",
            LogLevel.Warning => "warning: ",
            _ => "",
        };
        Console.Error.WriteLine(name + text);
    }
}
