/*
 * Decodes Ogg and WAV bytes into clips of interleaved 16-bit samples. decode chooses by the first
 * four bytes and turns a thrown exception into a log line and null, so callers must expect null.
 * Ogg goes through NVorbis, WAV through SDL, whose buffers are freed here by hand.
 */
using System.Runtime.InteropServices;
using NVorbis;
using SDL;
using static SDL.SDL3;

namespace Vorlan;

/// <summary>Decodes the sound files that the client ships.</summary>
public static unsafe class AudioFile
{
    /// <summary>Null when the bytes are neither WAV nor Ogg, or damaged.</summary>
    public static AudioClip? decode(byte[] file)
    {
        try
        {
            return file.AsSpan().StartsWith("OggS"u8) ? decodeOgg(file) : decodeWav(file);
        }
        catch (Exception failure)
        {
            DebugLog.logError(failure.Message);
            return null;
        }
    }

    private static AudioClip decodeOgg(byte[] file)
    {
        using var reader = new VorbisReader(new MemoryStream(file), closeOnDispose: true);
        var samples = new List<short>();
        // Holds 4096 samples per channel; the count that ReadSamples returns covers the channels
        // together.
        float[] block = new float[reader.Channels * 4096];
        while (reader.ReadSamples(block, 0, block.Length) is > 0 and var count)
        {
            // Clamping keeps louder values from overflowing the short: 1.5 becomes 32767, and 0.5
            // becomes 16383.
            for (int i = 0; i < count; i++) samples.Add((short)(Math.Clamp(block[i], -1, 1) * short.MaxValue));
        }
        return new AudioClip(samples.ToArray(), reader.Channels, reader.SampleRate);
    }

    private static AudioClip? decodeWav(byte[] file)
    {
        SDL_AudioSpec spec;
        byte* loaded;
        uint loadedLength;
        // The array stays pinned while SDL reads from it, and true lets SDL close the stream.
        fixed (byte* bytes = file)
            if (!SDL_LoadWAV_IO(SDL_IOFromConstMem((IntPtr)bytes, (nuint)file.Length), true, &spec, &loaded, &loadedLength)) return null;

        // Only the sample format changes, so the channels and rate of spec still hold for the
        // result.
        var wanted = spec with { format = SDL_AudioFormat.SDL_AUDIO_S16LE };
        byte* converted;
        int length;
        bool isConverted = SDL_ConvertAudioSamples(&spec, loaded, (int)loadedLength, &wanted, &converted, &length);
        // Freed before the result is checked, so that a failed conversion doesn't leak it.
        SDL_free((IntPtr)loaded);
        if (!isConverted) return null;
        // The length is in bytes, two for each sample: 8 bytes give 4. ToArray copies them, which
        // allows the free below.
        short[] samples = MemoryMarshal.Cast<byte, short>(new ReadOnlySpan<byte>(converted, length)).ToArray();
        SDL_free((IntPtr)converted);
        return new AudioClip(samples, spec.channels, spec.freq);
    }
}
