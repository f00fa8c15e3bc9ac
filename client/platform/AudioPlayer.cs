namespace Vorlan;

/// <summary>
/// Owns the clips of all sounds, which a thread of their own loads at the start, and the sources that play them. Sounds are
/// played on the main thread; another thread leaves one request at a time, which the tick carries out.
/// </summary>
public static class AudioPlayer
{
    private const int idle = 0;
    private const int busy = 1;
    private const int requested = 2;
    private const int waitStepMs = 5;
    private const int waitRounds = 100;
    /// <summary>The one track that plays once, among the effects, instead of looping.</summary>
    private const int singleTrack = 0;

    private static int status;
    private static int pendingSlot;
    private static float pendingVolume;
    private static readonly Lock posting = new();

    /// <summary>Plays the looping music.</summary>
    private static AudioSource? musicSource;
    /// <summary>Plays everything else, one over the other.</summary>
    private static AudioSource? effectSource;
    /// <summary>One clip a slot: the music tracks, then the effects.</summary>
    private static AudioClip?[]? clips;
    private static int musicCount;
    public static Thread? loader { get; private set; }

    /// <summary>Makes the sources and the slots, once a run.</summary>
    public static void loadAll(int[] musicIds, int[] soundIds)
    {
        if (clips != null) return;
        musicSource = Host.createAudioSource();
        effectSource = Host.createAudioSource();
        musicCount = musicIds.Length;
        clips = new AudioClip?[musicIds.Length + soundIds.Length];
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
            string path = slot < musicCount ? "/music/" + slot : "/sound/" + (slot - musicCount);
            if (ResourceLoader.loadBytes(Main.res + path, ".ogg", ".wav") is not { } file) continue;
            clips[slot] = AudioClip.decode(file);
            if (clips[slot] == null) DebugLog.warning($"Sound {path} can't be decoded");
        }
    }

    /// <summary>Plays an effect over all others.</summary>
    public static void playSound(int id, float volume) => playSlot(musicCount + id, volume);

    private static void playSlot(int slot, float volume)
    {
        if (!GameView.isPlaySound) return;
        if (Main.isMainThread()) playSlotDirect(slot, volume);
        else post(slot, volume);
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

    public static void stopAll()
    {
        effectSource?.stop();
        musicSource?.stop();
    }

    /// <summary>Keeps the sources playing and carries out the request of another thread, once a tick.</summary>
    public static void update()
    {
        musicSource?.update();
        effectSource?.update();
        if (Interlocked.CompareExchange(ref status, busy, requested) != requested) return;
        try
        {
            playSlotDirect(pendingSlot, pendingVolume);
        }
        finally
        {
            Volatile.Write(ref status, idle);
        }
    }

    private static void playSlotDirect(int slot, float volume)
    {
        if (clips?[slot] is { } clip) effectSource?.playOnce(clip, volume);
    }

    private static void post(int slot, float volume)
    {
        lock (posting)
        {
            if (Volatile.Read(ref status) != idle)
            {
                DebugLog.error("CANNOT START AUDIO WHEN STARTING");
                return;
            }
            pendingSlot = slot;
            pendingVolume = volume;
            Volatile.Write(ref status, requested);
        }
        for (int round = 0; round < waitRounds; round++)
        {
            Thread.Sleep(waitStepMs);
            if (Volatile.Read(ref status) != idle) continue;
            DebugLog.info($"Start Audio done in {waitStepMs * round}ms");
            return;
        }
        DebugLog.error("TOO LONG FOR START AUDIO");
    }
}
