/*
 * Plays sounds through two recording audio sources instead of a device and checks which clip was
 * heard, how loud and how often. Each test makes a TestHost and a TestResources, then calls
 * listen, which writes small WAV files, hands out the recorders, loads the sounds and waits for
 * the loader thread. A clip is known by its first sample: sound files hold 100 + id and music
 * files the bare id, so (108, 0.5) is sound 8 at half volume.
 */
namespace Vorlan.Tests.Platform;

public class SoundTests
{
    /// <summary>Notes what is played, as the clip's first sample and the volume.</summary>
    private sealed class Ears : AudioSource
    {
        public readonly List<(int clip, float volume)> heard = new();
        /// <summary>
        /// Set by play and cleared by stop. A clip played once leaves it as it was.
        /// </summary>
        public bool isPlaying { get; private set; }

        public void play(AudioClip clip, float volume, bool loop)
        {
            isPlaying = true;
            playOnce(clip, volume);
        }

        /// <summary>
        /// Rounds to two decimals, so that a computed volume can be compared with a literal such as
        /// 0.21f.
        /// </summary>
        public void playOnce(AudioClip clip, float volume) => heard.Add((clip.samples[0], MathF.Round(volume, 2)));

        public void stop() => isPlaying = false;

        public void update() { }
    }

    /// <summary>
    /// Its file gets three bytes, too few for a WAV header, so decoding it must fail.
    /// </summary>
    private const int damaged = 5;
    /// <summary>
    /// The loop in listen stops below this id: tracks 0 and 1 have files, and this is the first
    /// without one.
    /// </summary>
    private const int missingTrack = 2;

    private static (SoundManager sounds, Ears music, Ears effects) listen(TestResources resources)
    {
        for (int id = 0; id < 31; id++) resources.add("sound/" + id, id == damaged ? [1, 2, 3] : makeWav(100 + id));
        for (int id = 0; id < missingTrack; id++) resources.add("music/" + id, makeWav(id));
        var (music, effects) = (new Ears(), new Ears());
        // The first source asked for becomes the music and the second the effects. A third request
        // would throw on the empty queue, which is how a repeated loadSounds would be caught
        // making more.
        var sources = new Queue<AudioSource>([music, effects]);
        Host.createAudioSource = sources.Dequeue;
        GameView.isPlaySound = true;
        var sounds = SoundManager.getInstance();
        sounds.loadSounds(0);
        // A second time makes nothing new.
        sounds.loadSounds(0);
        AudioPlayer.startLoading();
        // Without the wait the tests would race the loader and might find clips not yet decoded.
        AudioPlayer.loader!.Join();
        return (sounds, music, effects);
    }

    /// <summary>
    /// Builds a 44 byte header and two equal 16-bit mono samples, 48 bytes in all.
    /// </summary>
    private static sbyte[] makeWav(int sample)
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write("RIFF"u8);
        // Counts what follows this field: 36 more header bytes and 4 bytes of samples.
        writer.Write(36 + 4);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)1);
        writer.Write(32000);
        // Bytes per second: 32000 samples of 2 bytes each.
        writer.Write(64000);
        writer.Write((short)2);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(4);
        writer.Write((short)sample);
        writer.Write((short)sample);
        return ArrayConvert.toSigned(file.ToArray());
    }

    /// <summary>
    /// Each row holds the call, the id and volume expected, and the playCounter left behind, which
    /// stays 0 for sounds that don't count.
    /// </summary>
    public static TheoryData<Action<SoundManager>, int, float, int> occasions => new()
    {
        { s => s.playSound0(), 0, 0.3f, 1 },
        { s => s.playSound1Quiet(), 1, 0.1f, 1 },
        { s => s.playPanelOpenSound(), 6, 0.5f, 1 },
        { s => s.playMenuOpenSound(), 7, 0.5f, 1 },
        { s => s.playClickSound(), 8, 0.5f, 1 },
        { s => s.playBubbleSound(), 13, 0.5f, 0 },
        { s => s.playFollowerSound(13), 14, 0.1f, 1 },
        { s => s.playFollowerSound(2), 16, 0.1f, 1 },
        { s => s.playSound19(), 19, 1, 1 },
        { s => s.playSound20(), 20, 0.5f, 0 },
        { s => s.playRadarSound2(), 28, 0.5f, 0 },
        { _ => SoundManager.playSoundAt(5, 5, 30, SoundManager.effectAnimVolume), 30, 0.5f, 0 },
    };

    [Theory]
    [MemberData(nameof(occasions))]
    public void Each_occasion_has_its_sound(Action<SoundManager> play, int id, float volume, int counted)
    {
        using var host = new TestHost();
        using var resources = new TestResources();
        var (sounds, _, effects) = listen(resources);
        play(sounds);
        // Comparing the whole list also proves that nothing else was played.
        Assert.Equal([(100 + id, volume)], effects.heard);
        Assert.Equal(counted, sounds.playCounter);
    }

    [Fact]
    public void Music_loops_softly_and_the_ships_tune_comes_every_second_time()
    {
        using var host = new TestHost();
        using var resources = new TestResources();
        var (sounds, music, effects) = listen(resources);
        sounds.playGameMusic();
        sounds.playGameMusic();
        // The second call finds the music playing and must not start it again.
        Assert.Equal([(1, 0.01f)], music.heard);
        for (int i = 0; i < 3; i++) sounds.playNextMusic();
        // Sample 0 means track 0 of the music, as sound clips start at 100. It is heard through
        // the effects source, twice in three calls.
        Assert.Equal([(0, 0.21f), (0, 0.21f)], effects.heard);
        sounds.stopAll();
        Assert.False(music.isPlaying);
    }

    [Fact]
    public void Sounds_of_every_tick_are_thinned_out()
    {
        using var host = new TestHost();
        using var resources = new TestResources();
        var (sounds, _, effects) = listen(resources);
        // The loop moves the client's own tick, since the throttling depends on it: 16 ticks give
        // two sounds.
        for (GameView.gameTick = 16; GameView.gameTick < 32; GameView.gameTick++) sounds.playSound24Throttled(1);
        Assert.Equal(2, effects.heard.Count);
        sounds.playCounter = 0;
        for (int i = 0; i < 30; i++) sounds.tickRaceSound();
        // The two from above are still in the list, so 30 calls add only two.
        Assert.Equal(4, effects.heard.Count);
    }

    [Fact]
    public void Sound_can_be_switched_off_and_missing_or_damaged_files_are_silent()
    {
        using var host = new TestHost();
        using var resources = new TestResources();
        var (sounds, music, effects) = listen(resources);
        sounds.playGameMusic();
        sounds.toggleSound();
        Assert.False(music.isPlaying);
        sounds.playClickSound();
        sounds.playGameMusic();
        Assert.Equal((0, 1, 0), (effects.heard.Count, music.heard.Count, LocalStore.loadByteRecord("isPlaySound")));
        sounds.toggleSound();
        Assert.Equal(1, LocalStore.loadByteRecord("isPlaySound"));

        AudioPlayer.playSound(damaged, 1);
        AudioPlayer.startMusic(missingTrack, 1);
        Assert.Empty(effects.heard);
        // The damaged sound is the only entry. The missing track is passed over without a line in
        // the log.
        Assert.Equal(["Warning: Sound /sound/5 can't be decoded"], host.log);
    }

    [Fact]
    public void Other_threads_play_through_the_tick()
    {
        using var host = new TestHost();
        using var resources = new TestResources();
        var (_, _, effects) = listen(resources);
        // TestHost names the main thread "Main", so this one counts as foreign. Join gives up
        // after a millisecond to let update play the request here; a plain Join would leave nobody
        // to serve it.
        var thread = new Thread(() => AudioPlayer.playSound(8, 0.5f)) { Name = "other" };
        thread.Start();
        while (!thread.Join(1)) AudioPlayer.update();
        Assert.Equal([(108, 0.5f)], effects.heard);
    }
}
