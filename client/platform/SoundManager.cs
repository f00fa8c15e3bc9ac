namespace Vorlan;

/// <summary>The game's vocabulary of sounds: one operation for each occasion, with its sound and volume.</summary>
public partial class SoundManager
{
    private const float musicVolume = 0.3f;
    private const int throttleTicks = 8;
    private const int raceSoundTicks = 15;

    public static SoundManager? instance;
    /// <summary>How loud the effect animations play their sound.</summary>
    public const float effectAnimVolume = 0.5f;
    public static readonly int[] musicIds = [0, 1, 2];
    public static readonly int[] soundIds = Enumerable.Range(0, 31).ToArray();
    public static int musicCounter = 1;
    /// <summary>Counts the sounds played. The race screen times its steps by it.</summary>
    public int playCounter;

    public static SoundManager getInstance() => instance ??= new SoundManager();

    public void loadSounds(int ignored) => AudioPlayer.loadAll(musicIds, soundIds);

    /// <summary>Plays the ship's tune, on every second call.</summary>
    public void playNextMusic()
    {
        musicCounter++;
        if (musicCounter % 2 == 0) AudioPlayer.playMusic(0, musicVolume, loop: false);
    }

    public void playGameMusic() => AudioPlayer.playMusic(1, musicVolume, loop: true);

    public static void playSoundAt(int x, int y, int id, float volume) => AudioPlayer.playSound(id, volume);

    public void soundOff() => stopAll();

    public void stopAll() => AudioPlayer.stopAll();

    public bool isPlaying() => false;

    public void update() { }

    public void playSound0() => playCounted(0, 0.3f);

    public void playSound1() => playCounted(1, 0.2f);

    public void playSound1Quiet() => playCounted(1, 0.1f);

    public void playSound1WithVolume(float volume)
    {
        if (isThrottleOpen()) playCounted(1, volume);
    }

    /// <summary>A kick when the flag is set, else a blow, each in one of two takes.</summary>
    public void playRandomPairSound(bool flag, float volume)
    {
        bool isFirst = Util.randomRange(0, 3) == 0;
        playCounted(flag ? isFirst ? 3 : 10 : isFirst ? 2 : 9, 0.1f);
    }

    public void playSound4() => playCounted(4, 0.2f);

    public void playPanelOpenSound() => playCounted(6, 0.5f);

    public void playMenuOpenSound() => playCounted(7, 0.5f);

    public void playMenuSound() => playCounted(7, 0.5f);

    public void playClickSound() => playCounted(8, 0.5f);

    public void playPanelSound() => playCounted(11, 0.5f);

    public void playSound12() => playCounted(12, 0.5f);

    public void playBubbleSound() => AudioPlayer.playSound(13, 0.5f);

    public void playFollowerSound(int type) => playCounted(type == 13 ? 14 : 16, 0.1f);

    public void playSound15() => playCounted(15, 0.3f);

    public void playSound16() => playCounted(16, 0.3f);

    public void playSound17() => playCounted(17, 0.5f);

    public void playProjectileSound() => playCounted(17, 0.5f);

    public void playSound19() => playCounted(19, 1);

    /// <summary>Called every tick of the race; plays on every fifteenth.</summary>
    public void tickRaceSound()
    {
        playCounter++;
        if (playCounter % raceSoundTicks == 0) AudioPlayer.playSound(19, 0.5f);
    }

    public void playSound20() => AudioPlayer.playSound(20, 0.5f);

    public void playSound21() => playCounted(21, 0.5f);

    public void playSound22() => playCounted(22, 0.5f);

    public void playSound23() => playCounted(23, 0.2f);

    public void playSound24Throttled(float volume)
    {
        if (isThrottleOpen()) playCounted(24, 0.2f);
    }

    public void playSound25() => playCounted(25, 0.5f);

    public void playSound26() => playCounted(26, 0.3f);

    public void playSound27() => playCounted(27, 0.3f);

    public void playRadarSound2() => AudioPlayer.playSound(28, 0.5f);

    public void playRadarSound() => AudioPlayer.playSound(29, 0.5f);

    /// <summary>Sounds that are asked for every tick are heard on every eighth.</summary>
    private static bool isThrottleOpen() => GameView.gameTick % throttleTicks == 0;

    private void playCounted(int id, float volume)
    {
        AudioPlayer.playSound(id, volume);
        playCounter++;
    }
}
