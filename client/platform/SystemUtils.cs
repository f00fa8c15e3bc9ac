using System.Globalization;

namespace Vorlan;

/// <summary>The clock, short time and number texts, and what the game asks of its surroundings.</summary>
public static class SystemUtils
{
    private const int mainSessionBit = 1;
    private const int secondSessionBit = 2;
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

    /// <summary>Draws the texts that rise over the map after a hit, a heal or a gain.</summary>
    public static void paintScreenTexts(Graphics g)
    {
        for (int i = 0; i < GameScreen.flyTravel.Length; i++)
        {
            if (GameScreen.flyTravel[i] == -1 || !GameView.isInGameCamera(GameScreen.flyX[i], GameScreen.flyY[i])) continue;
            var (font, border) = screenTextFonts(GameScreen.flyStyle[i]);
            bool isRising = GameScreen.flyTravel[i] > 0 && GameScreen.flyHold[i] == 0;
            int y = GameScreen.flyY[i] - (isRising ? GameScreen.lag(GameScreen.flyDy[i]) : 0);
            font?.drawScreenText(g, GameScreen.flyText[i], GameScreen.flyX[i], y, GameFont.CENTER, border);
        }
    }

    private static (GameFont? font, GameFont? border) screenTextFonts(int kind) => kind switch
    {
        GameFont.KIND_RED => (GameFont.outlineRed, null),
        GameFont.KIND_YELLOW => (GameFont.outlineYellow, null),
        GameFont.KIND_GREEN => (GameFont.outlineGreen, null),
        GameFont.KIND_YELLOW_BORDER => (GameFont.outlineYellow, GameFont.outlineBlack),
        GameFont.KIND_WHITE_GREY => (GameFont.outlineWhite, GameFont.tahoma7Grey),
        GameFont.KIND_ORANGE => (GameFont.outlineOrange, null),
        GameFont.KIND_YELLOW_BORDER2 => (GameFont.outlineYellow, GameFont.outlineBlack),
        GameFont.KIND_WHITE_BORDER => (GameFont.outlineWhite, GameFont.outlineBlack),
        GameFont.KIND_GREEN_BORDER => (GameFont.outlineGreen, GameFont.outlineBlack),
        GameFont.KIND_RED_BORDER => (GameFont.outlineRed, GameFont.outlineBlack),
        GameFont.KIND_BLUE_BORDER => (GameFont.outlineBlue, GameFont.outlineBlack),
        _ => (null, null),
    };

    /// <summary>Called by the sessions' threads; the canvas reacts on its next tick.</summary>
    public static void onConnectOK(bool isMainSession) => Interlocked.Or(ref Controller.connectOkPending, bitOf(isMainSession));

    public static void onConnectionFail(bool isMainSession) => Interlocked.Or(ref Controller.connectFailPending, bitOf(isMainSession));

    public static void onDisconnected(bool isMainSession) => Interlocked.Or(ref Controller.disconnectPending, bitOf(isMainSession));

    private static int bitOf(bool isMainSession) => isMainSession ? mainSessionBit : secondSessionBit;
}
