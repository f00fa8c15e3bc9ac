using System.Globalization;

namespace Vorlan;

/// <summary>The clock, short time and number texts, and what the game asks of its surroundings.</summary>
public static partial class SystemUtils
{
    /// <summary>How far the system's clock must be ahead before the game's clock follows it, as after a sleep.</summary>
    private const long clockJumpMs = 2000;

    public static int buildVariant = 4;
    public static string deviceText = "";

    private static TimeProvider timeSource = TimeProvider.System;
    private static long timerStart = timeSource.GetTimestamp();
    private static long clockStart = utcMillis();

    /// <summary>Lets the game run on another time than the system's, before it starts.</summary>
    internal static void useTime(TimeProvider source)
    {
        timeSource = source;
        timerStart = source.GetTimestamp();
        clockStart = utcMillis();
    }

    /// <summary>
    /// Milliseconds since 1970 in UTC. Never runs backwards, so that a corrected system clock locks no countdown.
    /// </summary>
    public static long currentTimeMillis()
    {
        long elapsed = (long)timeSource.GetElapsedTime(timerStart).TotalMilliseconds;
        long start = Volatile.Read(ref clockStart);
        long behind = utcMillis() - (start + elapsed);
        if (behind > clockJumpMs) Interlocked.CompareExchange(ref clockStart, start + behind, start);
        return Volatile.Read(ref clockStart) + elapsed;
    }

    /// <summary>The whole seconds since a time, which moves on by them. They are many when the machine was asleep.</summary>
    public static long takeSeconds(ref long since)
    {
        long seconds = (currentTimeMillis() - since) / 1000;
        since += seconds * 1000;
        return seconds;
    }

    /// <summary>The time of day where the player lives.</summary>
    public static DateTime localTime => timeSource.GetLocalNow().DateTime;

    public static DateTime utcTime => timeSource.GetUtcNow().UtcDateTime;

    private static long utcMillis() => timeSource.GetUtcNow().ToUnixTimeMilliseconds();

    /// <summary>The number, from 1000 on with "k", "m" or "b" and up to two decimals.</summary>
    public static string abbreviateNumber(long n)
    {
        string sign = n < 0 ? "-" : "";
        ulong value = n < 0 ? (ulong)-(n + 1) + 1 : (ulong)n;
        if (value < 1_000) return sign + value.ToString(CultureInfo.InvariantCulture);
        var (unitSize, unit) = value switch
        {
            >= 1_000_000_000 => (1_000_000_000UL, "b"),
            >= 1_000_000 => (1_000_000UL, "m"),
            _ => (1_000UL, "k"),
        };
        ulong hundredths = value % unitSize / (unitSize / 100);
        string decimals = hundredths == 0 ? "" : hundredths % 10 == 0 ? $",{hundredths / 10}" : $",{hundredths:00}";
        return $"{sign}{value / unitSize}{decimals}{unit}";
    }

    /// <summary>The time left until the start time plus the duration; empty when less than a second is left.</summary>
    public static string formatDuration(long startTime, int seconds, bool secondsOnly, bool oneUnit)
    {
        long left = (startTime + seconds * 1000L - currentTimeMillis()) / 1000;
        if (left < 1) return "";
        if (secondsOnly) return left.ToString(CultureInfo.InvariantCulture);
        long days = left / 86400;
        long hours = left / 3600 % 24;
        long minutes = left / 60 % 60;
        long rest = left % 60;
        if (oneUnit) return days > 0 ? days + "d" : hours > 0 ? hours + "h" : minutes > 0 ? minutes + "m" : rest + "s";
        if (days > 0) return hours > 0 ? $"{days}d{hours:00}h" : days + "d";
        if (hours > 0) return minutes > 0 ? $"{hours}h{minutes:00}m" : hours + "h";
        return minutes > 0 ? $"{minutes}m{rest:00}" : rest.ToString("00", CultureInfo.InvariantCulture);
    }

    public static void openSupportPage() => AppShell.platformRequest(Deployment.supportPage);

    public static Image? loadImage(string path) => GameView.loadImage(path);

    /// <summary>The server's picture of that name, cut into its frames; null while it has not arrived.</summary>
    public static FrameImage? loadFrameImage(string name)
    {
        var entry = NamedImageStore.get(name, NamedImageStore.table);
        if (entry.image is not { } image) return null;
        return new FrameImage(image, image.getWidth(), image.getHeight() / Math.Max((int)entry.frameCount, 1));
    }

    /// <summary>
    /// Begins to drop what nothing refers to any more, while the game goes on. Textures of dropped pictures leave the
    /// graphics card after the next frame.
    /// </summary>
    public static void freeMemory() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);

    /// <summary>Called by the sessions' threads; the canvas reacts on its next tick.</summary>
    public static void onConnectOK(bool isMainSession) => Interlocked.Or(ref Controller.connectOkPending, bitOf(isMainSession));

    public static void onConnectionFail(bool isMainSession) => Interlocked.Or(ref Controller.connectFailPending, bitOf(isMainSession));

    public static void onDisconnected(bool isMainSession) => Interlocked.Or(ref Controller.disconnectPending, bitOf(isMainSession));

    private static int bitOf(bool isMainSession) => isMainSession ? Controller.MAIN_SESSION : Controller.SECOND_SESSION;
}
