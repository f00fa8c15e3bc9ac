namespace Vorlan;

public static class DebugLog
{
    public static void log(string text) => throw new NotImplementedException();
    public static void logError(string text) => throw new NotImplementedException();
    public static void logEvent(string text) => throw new NotImplementedException();
    public static void logTrace(string text) => throw new NotImplementedException();
    public static void logVerbose(string text) => throw new NotImplementedException();
    public static void logTiming(string text) => throw new NotImplementedException();
    public static void info(string text) => throw new NotImplementedException();
    public static void warning(string text) => throw new NotImplementedException();
    public static void error(string text) => throw new NotImplementedException();
    public static void failure(string prefix, Exception failure) => throw new NotImplementedException();
}
