namespace Vorlan;

public interface AudioSource
{
    bool isPlaying { get; }
    void play(AudioClip clip, float volume, bool loop);
    void playOnce(AudioClip clip, float volume);
    void stop();
}

public sealed class AudioClip
{
    public readonly float[] samples;
    public readonly int channels;
    public readonly int rate;
    public AudioClip(float[] samples, int channels, int rate) => throw new NotImplementedException();
    public static AudioClip? decode(byte[] data) => throw new NotImplementedException();
}
