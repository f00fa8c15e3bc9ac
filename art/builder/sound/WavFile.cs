/*
 * Turns two channels of float samples into the bytes of a wav file. The public overload without a
 * loop flag makes a mono sound at the full rate; the other makes stereo music at half the rate.
 * Both meet in the private write, which scales all channels by one factor and puts the header in
 * front. Whatever does not loop is trimmed first.
 */
using System.Text;

namespace Vorlan.Art.Sound;

/// <summary>16-bit wav files, scaled so that the loudest sample has the wanted level.</summary>
public static class WavFile
{
    /// <summary>
    /// 10 ms for a sound, 20 ms for music, which has half the rate.
    /// </summary>
    const int FadeSamples = 320;

    /// <summary>A sound: the mean of both sides.</summary>
    public static byte[] write(float[] left, float[] right, double peak)
    {
        float[] samples = new float[left.Length];
        for (int index = 0; index < samples.Length; index++) samples[index] = (left[index] + right[index]) / 2;
        return write([trim(samples)], Mixer.Rate, peak);
    }

    /// <summary>Music holds nothing above 8 kHz: every second sample is enough.</summary>
    public static byte[] write(float[] left, float[] right, double peak, bool loops)
    {
        float[][] channels = new[] { left, right }.Select(channel => channel.Where((_, index) => index % 2 == 0).ToArray()).ToArray();
        // A loop stays whole, because a cut or a fade would be heard as a gap where it starts
        // again.
        return write(loops ? channels : channels.Select(trim).ToArray(), Mixer.Rate / 2, peak);
    }

    /// <summary>Ends behind the last sample that can be heard, with a short fade.</summary>
    static float[] trim(float[] samples)
    {
        float loudest = samples.Max(Math.Abs);
        // The limit is a thousandth of the loudest sample, 60 dB below it.
        int end = Array.FindLastIndex(samples, sample => Math.Abs(sample) > loudest / 1000) + 1;
        float[] result = samples[..end];
        for (int index = Math.Max(0, end - FadeSamples); index < end; index++)
        {
            // Falls from 1 to nearly 0 at the last sample. A result shorter than the fade starts
            // partway down the curve.
            result[index] *= (float)Math.Cos(Math.PI / 2 * (index - end + FadeSamples) / FadeSamples);
        }
        return result;
    }

    static byte[] write(float[][] channels, int rate, double peak)
    {
        // Both sides of music are trimmed separately, so the shorter one is filled up with zeros
        // below.
        int count = channels.Max(channel => channel.Length), blockSize = 2 * channels.Length;
        // One maximum for all channels keeps the balance between left and right.
        float loudest = channels.Max(channel => channel.Max(Math.Abs));
        // A peak of -6 puts the loudest sample near 16422. Above 0 dB the values would no longer
        // fit into a short. Silence gets 0 instead of a division by zero.
        double scale = loudest > 0 ? Layer.decibel(peak) * short.MaxValue / loudest : 0;
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write(Encoding.ASCII.GetBytes("RIFF"));
        // The bytes that follow this field: 36 of header, then the samples.
        writer.Write(36 + count * blockSize);
        writer.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
        writer.Write(16);
        // Format 1 is plain PCM.
        writer.Write((short)1);
        writer.Write((short)channels.Length);
        writer.Write(rate);
        writer.Write(rate * blockSize);
        writer.Write((short)blockSize);
        writer.Write((short)16);
        writer.Write(Encoding.ASCII.GetBytes("data"));
        writer.Write(count * blockSize);
        // Channels alternate sample by sample, left before right.
        for (int index = 0; index < count; index++)
        {
            foreach (float[] channel in channels) writer.Write((short)Math.Round(index < channel.Length ? channel[index] * scale : 0));
        }
        return file.ToArray();
    }
}
