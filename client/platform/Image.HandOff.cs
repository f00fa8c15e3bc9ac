/*
 * Lets other threads obtain an image through one slot, whose state is status. A post method leaves
 * a creation delegate there and sleeps in short steps; update claims the request, runs the
 * delegate and frees the slot, after which the waiting thread returns result. A post from the
 * thread that runs update can't be served while it sleeps.
 */
namespace Vorlan;

/// <summary>Images for other threads: they leave one request at a time, and the tick carries it out.</summary>
public partial class Image
{
    private const int idle = 0;
    private const int busy = 1;
    private const int emptyRequested = 2;
    private const int pathRequested = 3;
    private const int encodedRequested = 4;
    private const int regionRequested = 5;
    private const int blankRequested = 6;
    public const int waitStepMs = 5;
    public const int waitRounds = 500;

    public static Image? result;
    public static int status;
    private static readonly Lock posting = new();
    private static Func<Image?> pendingCreation = createEmpty;

    public static Image? postCreateEmpty() => post(emptyRequested, createEmpty, "EMPTY IMAGE");

    public static Image? postCreateFromPath(string path) =>
        post(pathRequested, () => createFromPath(path), "IMAGE " + path);

    public static Image? postCreateFromEncoded(byte[] data) =>
        post(encodedRequested, () => createFromEncoded(data), "IMAGE(FromArray)");

    public static Image? postCreateFromRegion(Image source, int x, int y, int width, int height, int transform) =>
        post(regionRequested, () => createFromRegion(source, x, y, width, height, transform), "IMAGE(FromSrcPart)");

    public static Image? postCreateBlank(int width, int height) =>
        post(blankRequested, () => createBlank(width, height), "IMAGE(w,h)");

    /// <summary>Carries out the request of another thread, once a tick. A failure leaves it without an image.</summary>
    public static void update()
    {
        int kind = Volatile.Read(ref status);
        // Values above busy are requests. The exchange claims one only while it is still posted,
        // so a request withdrawn after the time limit isn't run.
        if (kind <= busy || Interlocked.CompareExchange(ref status, busy, kind) != kind) return;
        try
        {
            result = pendingCreation();
        }
        catch (Exception failure)
        {
            DebugLog.failure("Picture for another thread: ", failure);
        }
        finally
        {
            // Follows the assignment of result, which the waiting thread reads once it sees idle.
            // It runs after an exception too, or later posts would be refused.
            Volatile.Write(ref status, idle);
        }
    }

    private static Image? post(int kind, Func<Image?> creation, string what)
    {
        lock (posting)
        {
            if (Volatile.Read(ref status) != idle)
            {
                DebugLog.logError($"CANNOT CREATE {what} WHEN CREATING OTHER IMAGE");
                return null;
            }
            result = null;
            pendingCreation = creation;
            // Written last, so that a tick seeing the request also sees its delegate and the
            // cleared result.
            Volatile.Write(ref status, kind);
        }
        for (int round = 0; round < waitRounds; round++)
        {
            Thread.Sleep(waitStepMs);
            if (Volatile.Read(ref status) == idle) return result;
        }
        DebugLog.logError($"TOO LONG FOR CREATE {what}");
        // After 500 sleeps of 5 ms, at least about 2.5 seconds, this withdraws an unclaimed
        // request; a busy one runs on.
        Interlocked.CompareExchange(ref status, idle, kind);
        return result;
    }
}
