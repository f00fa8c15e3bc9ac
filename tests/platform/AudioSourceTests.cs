/*
 * Plays clips of constant level through SdlAudioSource and reads back the samples that SDL's disk
 * driver wrote to a temporary file. The constructor sets the driver hints before a test creates
 * its source, and levels() closes the audio subsystem before it reads, so it comes after all
 * playing.
 */
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Vorlan.Tests.Platform;

/// <summary>The real sound device, on the library's driver that writes what would be heard into a file.</summary>
public sealed class AudioSourceTests : IDisposable
{
    private const int rate = 44100;
    private readonly TestHost host = new();
    private readonly string heard = Path.GetTempFileName();

    public AudioSourceTests()
    {
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "disk");
        SDL_SetHint(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, heard);
    }

    public void Dispose()
    {
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        host.Dispose();
        File.Delete(heard);
    }

    private static AudioClip makeClip(short level, int length)
    {
        short[] samples = new short[length];
        Array.Fill(samples, level);
        return new AudioClip(samples, 1, rate);
    }

    /// <summary>The levels that were heard one after the other, as shares of the loudest.</summary>
    private double[] levels()
    {
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        byte[] bytes = File.ReadAllBytes(heard);
        var levels = new List<double>();
        // Reads 16-bit samples, rounds each to a tenth and keeps only changes: silence, full, half
        // and full again become 0, 1, 0.5, 1.
        foreach (short sample in MemoryMarshal.Cast<byte, short>(bytes))
        {
            double level = Math.Round((double)sample / short.MaxValue, 1);
            if (levels.Count == 0 || levels[^1] != level) levels.Add(level);
        }
        return levels.ToArray();
    }

    [Fact]
    public void Effects_are_mixed_at_their_volumes()
    {
        var source = SdlAudioSource.create()!;
        var clip = makeClip(short.MaxValue, rate / 4);
        // Any number of them.
        for (int i = 0; i < 40; i++) source.playOnce(clip, 0.01f);
        source.playOnce(clip, 0.2f);
        Assert.True(source.isPlaying);
        Assert.True(SpinWait.SpinUntil(() => !source.isPlaying, 5000));
        Thread.Sleep(50);
        Assert.Contains(0.6, levels());
    }

    [Fact]
    public void Music_loops_until_it_is_stopped()
    {
        var source = SdlAudioSource.create()!;
        var clip = makeClip(short.MaxValue, rate / 5);
        // The quieter second half separates the turns; at one constant level they would merge into
        // a single entry of levels().
        clip.samples.AsSpan(clip.samples.Length / 2).Fill(short.MaxValue / 2);
        source.play(clip, 1, loop: true);
        // Bytes of 0.7 seconds in 16-bit stereo: 44100 * 2 * 2 * 7 / 10 = 123480, or three and a
        // half turns of 0.2 seconds.
        const int threeTurnsAndMore = rate * 2 * sizeof(short) * 7 / 10;
        Assert.True(SpinWait.SpinUntil(() =>
        {
            source.update();
            return new FileInfo(heard).Length >= threeTurnsAndMore;
        }, 10000));
        Assert.True(source.isPlaying);
        source.stop();
        Assert.False(source.isPlaying);
        double[] turns = levels();
        Assert.True(turns.Count(level => level == 1) >= 3);
    }
}
