namespace Vorlan;

public static class AudioPlayer
{
    public const int waitStepMs = 5;
    public const int waitRounds = 100;
    public static int status;
    public static int pendingSlot;
    public static string pendingPath = "";
    public static float pendingVolume;
    public static AudioSource? musicSource;
    public static AudioClip?[]? clips;
    public static AudioSource?[]? slotSources;
    public static int musicCount;
    public static void loadAll(int[] musicIds, int[] soundIds) => throw new NotImplementedException();
    public static void loadSlot(string path, int slot) => throw new NotImplementedException();
    public static void playSound(int id, float volume) => throw new NotImplementedException();
    public static void playSlot(int slot, float volume) => throw new NotImplementedException();
    public static void playMusic(int id, float volume, bool loop) => throw new NotImplementedException();
    public static void startMusic(int id, float volume) => throw new NotImplementedException();
    public static void stopSlot(int slot) => throw new NotImplementedException();
    public static void stopAll() => throw new NotImplementedException();
    public static bool isMusicPlaying() => throw new NotImplementedException();
    public static void update() => throw new NotImplementedException();
}
