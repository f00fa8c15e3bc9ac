namespace Vorlan;

/// <summary>
/// Owns the clips of all sounds, which a thread of their own loads at the start, and the sources that play them. After
/// that, sounds are loaded, played and stopped on the main thread; another thread leaves one request at a time, which the
/// tick carries out.
/// </summary>
public static class AudioPlayer
{
    private const int idle = 0;
    private const int busy = 1;
    private const int loadRequested = 2;
    private const int playRequested = 3;
    private const int stopRequested = 4;
    public const int waitStepMs = 5;
    public const int waitRounds = 100;
    /// <summary>The one track that plays once, among the effects, instead of looping.</summary>
    private const int singleTrack = 0;

    public static int status;
    public static int pendingSlot;
    public static string pendingPath = "";
    public static float pendingVolume;
    private static readonly Lock posting = new();

    /// <summary>Plays the looping music.</summary>
    public static AudioSource? musicSource;
    /// <summary>One clip a slot: the music tracks, then the effects.</summary>
    public static AudioClip?[]? clips;
    /// <summary>The source that plays each slot. All effects share one.</summary>
    public static AudioSource?[]? slotSources;
    public static int musicCount;
    private static AudioSource? effectSource;
    public static Thread? loader { get; private set; }

    /// <summary>Makes the sources and the slots, once a run.</summary>
    public static void loadAll(int[] musicIds, int[] soundIds)
    {
        if (clips != null || slotSources != null) return;
        musicSource = Host.createAudioSource();
        effectSource = Host.createAudioSource();
        musicCount = musicIds.Length;
        clips = new AudioClip?[musicIds.Length + soundIds.Length];
        slotSources = new AudioSource?[clips.Length];
    }

    /// <summary>Begins to fill the slots. Without a sound device nobody would hear them.</summary>
    public static void startLoading()
    {
        if (effectSource == null) return;
        loader = new Thread(loadClips) { Name = "sounds", IsBackground = true };
        loader.Start();
    }

    private static void loadClips()
    {
        // The music takes longest and is heard last.
        for (int slot = clips!.Length - 1; slot >= 0; slot--)
        {
            loadSlotDirect(slot < musicCount ? "/music/" + slot : "/sound/" + (slot - musicCount), slot);
        }
    }

    public static void loadSlot(string path, int slot)
    {
        stopSlot(slot);
        if (Main.isMainThread()) loadSlotDirect(path, slot);
        else post(loadRequested, slot, path, 0);
    }

    /// <summary>Plays an effect over all others.</summary>
    public static void playSound(int id, float volume) => playSlot(musicCount + id, volume);

    public static void playSlot(int slot, float volume)
    {
        if (!GameView.isPlaySound) return;
        if (Main.isMainThread()) playSlotDirect(slot, volume);
        else post(playRequested, slot, "", volume);
    }

    /// <summary>Plays music softly behind the effects.</summary>
    public static void playMusic(int id, float volume, bool loop)
    {
        volume -= 0.3f;
        startMusic(id, volume > 0 ? volume : 0.01f);
    }

    /// <summary>Starts a track that loops, unless one already plays.</summary>
    public static void startMusic(int id, float volume)
    {
        if (!GameView.isPlaySound) return;
        if (id == singleTrack) playSlot(singleTrack, volume + 0.2f);
        else if (musicSource is { isPlaying: false } && clips?[id] is { } clip) musicSource.play(clip, volume, loop: true);
    }

    public static void stopSlot(int slot)
    {
        if (Main.isMainThread()) slotSources?[slot]?.stop();
        else post(stopRequested, slot, "", 0);
    }

    public static void stopAll()
    {
        effectSource?.stop();
        musicSource?.stop();
    }

    public static bool isMusicPlaying() => musicSource is { isPlaying: true };

    /// <summary>Keeps the sources playing and carries out the request of another thread, once a tick.</summary>
    public static void update()
    {
        musicSource?.update();
        effectSource?.update();
        int request = Volatile.Read(ref status);
        if (request is idle or busy || Interlocked.CompareExchange(ref status, busy, request) != request) return;
        try
        {
            if (request == loadRequested) loadSlotDirect(pendingPath, pendingSlot);
            else if (request == playRequested) playSlotDirect(pendingSlot, pendingVolume);
            else stopSlot(pendingSlot);
        }
        finally
        {
            Volatile.Write(ref status, idle);
        }
    }

    private static void loadSlotDirect(string path, int slot)
    {
        slotSources![slot] = effectSource;
        if (ResourceLoader.loadBytes(Main.res + path, ".ogg", ".wav") is not { } file) return;
        clips![slot] = AudioClip.decode(file);
        if (clips[slot] == null) DebugLog.warning($"Sound {path} can't be decoded");
    }

    private static void playSlotDirect(int slot, float volume)
    {
        if (clips?[slot] is { } clip) slotSources![slot]?.playOnce(clip, volume);
    }

    private static void post(int request, int slot, string path, float volume)
    {
        lock (posting)
        {
            if (Volatile.Read(ref status) != idle)
            {
                if (request == loadRequested) DebugLog.log($"CANNOT LOAD AUDIO {path} WHEN LOADING {pendingPath}");
                else DebugLog.error(request == playRequested ? "CANNOT START AUDIO WHEN STARTING" : "CANNOT STOP AUDIO WHEN STOPPING");
                return;
            }
            pendingSlot = slot;
            pendingPath = path;
            pendingVolume = volume;
            Volatile.Write(ref status, request);
        }
        for (int round = 0; round < waitRounds; round++)
        {
            Thread.Sleep(waitStepMs);
            if (Volatile.Read(ref status) != idle) continue;
            int ms = waitStepMs * round;
            if (request == loadRequested) DebugLog.log($"Load Audio {path} done in {ms}ms");
            else DebugLog.info(request == playRequested ? $"Start Audio done in {ms}ms" : $"Stop Audio done in {ms}ms");
            return;
        }
        if (request == loadRequested) DebugLog.log("TOO LONG FOR LOAD AUDIO " + path);
        else DebugLog.error(request == playRequested ? "TOO LONG FOR START AUDIO" : "TOO LONG FOR STOP AUDIO");
    }
}
