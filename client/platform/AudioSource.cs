namespace Vorlan;

/// <summary>A place that sound comes from. Made by the host.</summary>
public interface AudioSource
{
    /// <summary>Whether the clip of the last play is still heard.</summary>
    bool isPlaying { get; }

    /// <summary>Plays the clip as the source's only one, again and again if it is to loop.</summary>
    void play(AudioClip clip, float volume, bool loop);

    /// <summary>Plays the clip once, over whatever else the source plays.</summary>
    void playOnce(AudioClip clip, float volume);

    void stop();

    /// <summary>Feeds what plays, once a tick.</summary>
    void update();
}

/// <summary>A decoded sound: the samples of all channels side by side.</summary>
public sealed class AudioClip(short[] samples, int channels, int rate)
{
    public readonly short[] samples = samples;
    public readonly int channels = channels;
    public readonly int rate = rate;

    /// <summary>Decodes a WAV or Ogg file; null when it is neither or damaged.</summary>
    public static AudioClip? decode(byte[] file) => Host.decodeSound(file);
}
