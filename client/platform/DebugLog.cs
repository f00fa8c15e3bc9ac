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
    private const int maxRememberedLines = 500;
    private static readonly HashSet<string> reportedLines = [];

    /// <summary>Where the lines of the platform log go: the error stream, or a test's list.</summary>
    public static Action<LogLevel, string> output = writeToConsole;

    public static void info(string text) => output(LogLevel.Information, text);

    public static void warning(string text) => output(LogLevel.Warning, text);

    public static void error(string text) => output(LogLevel.Error, text);

    /// <summary>Reports a failure that ended one tick, message or paint. The same failure is reported once.</summary>
    public static void failure(string prefix, Exception failure, LogLevel level = LogLevel.Error)
    {
        string line = $"{prefix}{failure.GetType().Name}: {failure.Message}";
        if (isNew(line)) output(level, failure.StackTrace == null ? line : line + Environment.NewLine + failure.StackTrace);
    }

    /// <summary>For what a server or a damaged file may cause again and again.</summary>
    public static void warnOnce(string text)
    {
        if (isNew(text)) warning(text);
    }

    private static bool isNew(string line)
    {
        lock (reportedLines)
        {
            if (reportedLines.Count >= maxRememberedLines) reportedLines.Clear();
            return reportedLines.Add(line);
        }
    }

    internal static void forgetReportedLines()
    {
        lock (reportedLines) reportedLines.Clear();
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
