/*
 * Plays sounds by queueing their samples in SDL streams bound to one device, which all sources
 * share. Single sounds go whole into voices that are reused once they run empty. A looping clip
 * has a voice of its own, which update refills piece by piece, so update must be called again well
 * within a second or the music breaks off.
 */
using SDL;
using static SDL.SDL3;

namespace Vorlan;

/// <summary>Plays clips through the default sound device, which SDL mixes them for.</summary>
public sealed unsafe class SdlAudioSource : AudioSource
{
    /// <summary>How many seconds of looping music wait in the device's queue.</summary>
    private const int secondsAhead = 1;

    private static SDL_AudioDeviceID device;
    /// <summary>
    /// Marks the attempt, not its success: after a failure the device stays 0 and later calls give
    /// null without trying again.
    /// </summary>
    private static bool isOpened;

    private readonly List<Voice> voices = new();
    private AudioClip? loopedClip;
    private Voice? loop;
    private int loopPosition;

    private SdlAudioSource()
    {
    }

    /// <summary>A new source, or null when the machine has no sound device.</summary>
    public static SdlAudioSource? create()
    {
        if (!isOpened)
        {
            isOpened = true;
            if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
            if (device == 0) DebugLog.info("No sound: " + SDL_GetError());
        }
        return device == 0 ? null : new SdlAudioSource();
    }

    public bool isPlaying => loopedClip != null || voices.Exists(static voice => voice.isBusy);

    public void play(AudioClip clip, float volume, bool loop)
    {
        // This also silences single sounds that are still playing, while playOnce alone adds to
        // them.
        stop();
        if (!loop)
        {
            playOnce(clip, volume);
            return;
        }
        loopedClip = clip;
        loopPosition = 0;
        this.loop = new Voice(clip);
        this.loop.setVolume(volume);
        update();
    }

    public void playOnce(AudioClip clip, float volume)
    {
        var voice = findFreeVoice(clip);
        voice.setVolume(volume);
        voice.put(clip, 0, clip.samples.Length);
        voice.end();
    }

    public void stop()
    {
        // Cleared voices stay in the list for reuse; only the loop's stream is destroyed.
        foreach (var voice in voices) voice.clear();
        loop?.close();
        loop = null;
        loopedClip = null;
    }

    public void update()
    {
        // An empty clip would never fill the queue, and the remainder below would divide by zero.
        if (loopedClip is not { samples.Length: > 0 } clip) return;
        int samplesAhead = clip.rate * clip.channels * secondsAhead;
        while (loop!.queuedSamples < samplesAhead)
        {
            // A mono clip of 30000 samples at a rate of 22050 is queued as 22050, then 7950, after
            // which the position is back at 0.
            int count = Math.Min(samplesAhead, clip.samples.Length - loopPosition);
            loop.put(clip, loopPosition, count);
            loopPosition = (loopPosition + count) % clip.samples.Length;
        }
    }

    private Voice findFreeVoice(AudioClip clip)
    {
        foreach (var voice in voices)
        {
            if (voice.isBusy) continue;
            // The stream still has the format of its last clip, and would play this one at the
            // wrong speed if the rates differ.
            voice.changeFormat(clip);
            return voice;
        }
        var added = new Voice(clip);
        voices.Add(added);
        return added;
    }

    /// <summary>One sound at a time.</summary>
    private sealed class Voice
    {
        private readonly SDL_AudioStream* stream;

        public Voice(AudioClip clip)
        {
            var format = formatOf(clip);
            stream = SDL_CreateAudioStream(&format, null);
            SDL_BindAudioStream(device, stream);
        }

        public bool isBusy => SDL_GetAudioStreamAvailable(stream) > 0;

        /// <summary>
        /// SDL counts bytes; the result counts the samples of all channels together, as
        /// samplesAhead does.
        /// </summary>
        public int queuedSamples => SDL_GetAudioStreamQueued(stream) / sizeof(short);

        public void changeFormat(AudioClip clip)
        {
            var format = formatOf(clip);
            SDL_SetAudioStreamFormat(stream, &format, null);
        }

        public void setVolume(float volume) => SDL_SetAudioStreamGain(stream, volume);

        public void put(AudioClip clip, int from, int count)
        {
            // SDL copies the samples into the stream, so they need to be pinned only during the
            // call.
            fixed (short* samples = clip.samples) SDL_PutAudioStreamData(stream, (IntPtr)(samples + from), count * sizeof(short));
        }

        /// <summary>
        /// Converting the rate can hold back the last samples until more arrive; flushing releases
        /// them.
        /// </summary>
        public void end() => SDL_FlushAudioStream(stream);

        public void clear() => SDL_ClearAudioStream(stream);

        public void close() => SDL_DestroyAudioStream(stream);

        private static SDL_AudioSpec formatOf(AudioClip clip) =>
            new() { format = SDL_AudioFormat.SDL_AUDIO_S16LE, channels = clip.channels, freq = clip.rate };
    }
}
