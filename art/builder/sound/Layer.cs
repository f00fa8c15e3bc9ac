/*
 * Renders one layer of an instrument for one note. The constructor reads the recipe line into
 * fields that playing never changes, so several notes can use a layer at the same time. play first
 * works out the length, lets tones or noise fill the samples, and then multiplies them by the
 * envelope. Both sources take the moving pitch from pitchAt, and noise draws its values from a
 * NoiseSource seeded by the caller.
 */
namespace Vorlan.Art.Sound;

/// <summary>One line of an instrument: "tone ratio:level:ring ..." or "noise" with its filters, and its envelope.</summary>
public class Layer
{
    /// <summary>
    /// In Hz, compared with the pitch before any glide. A partial at this limit can rise about 6
    /// semitones before it reaches 16000 Hz, half the sample rate.
    /// </summary>
    const double HighestPartial = 11000;

    readonly bool isTone;
    /// <summary>
    /// Groups of three in one flat array: ratio to the note, level in dB, ring in seconds. "tone
    /// 1:0:.8 2:-12:.4" gives two partials; a ring of 0 means no decay.
    /// </summary>
    readonly double[] partials = [];
    readonly List<(string kind, double ratio, double q)> filters = [];
    readonly double grains, rise, gain;
    /// <summary>
    /// Null means that the envelope has no such stage.
    /// </summary>
    readonly double? fall, fade;
    readonly double shakeRate, shakeDepth, swayRate, swayDepth;
    readonly Glide glide;

    public Layer(RecipeLine line)
    {
        isTone = line.Words[0].word == "tone";
        if (!isTone && line.Words[0].word != "noise") throw new ArtException(line.Place, "a layer is a tone or a noise");
        if (isTone) partials = line.Words[0].numbers;
        foreach (var (word, numbers) in line.Words)
        {
            // Filters run in the order in which they are written, and only for noise.
            if (word is "low" or "band" or "high") filters.Add((word, numbers[0], numbers.Length > 1 ? numbers[1] : .7));
        }
        grains = line.number("grains", 0);
        rise = line.number("rise", .002);
        gain = line.number("gain", 0);
        fall = line.find("fall")?[0];
        fade = line.find("fade")?[0];
        glide = new Glide(line.find("glide") ?? []);
        if (line.find("shake") is { } shake) (shakeRate, shakeDepth) = (shake[0], shake[1]);
        if (line.find("sway") is { } sway) (swayRate, swayDepth) = (sway[0], sway[1]);
    }

    public float[] play(Note note, uint seed)
    {
        // Held at least as long as the rise, so that a fade cannot begin before full volume is
        // reached.
        double attack = note.Rise ?? rise, held = Math.Max(note.Hold, attack);
        double? decay = note.Fall ?? fall, release = note.Fade ?? fade;
        // Higher notes ring shorter: 1 at 440 Hz, 0.5 at 1760 Hz.
        double ringScale = Math.Sqrt(440 / note.Frequency);
        double end = length(held, decay, release, ringScale);
        float[] samples = new float[(int)(end * Mixer.Rate)];
        if (isTone) tones(note, samples, ringScale);
        else noise(note, samples, seed);
        double level = decibel(gain + note.Gain);
        for (int index = 0; index < samples.Length; index++)
        {
            double time = (double)index / Mixer.Rate, volume = level;
            if (time < attack) volume *= Math.Sin(Math.PI / 2 * time / attack);
            // Down by 60 dB after "fall" seconds, since 10 to the power of -3 is a thousandth.
            if (decay is { } falling) volume *= Math.Pow(10, -3 * time / falling);
            // Reaches zero at held + fading. length ends the samples there at the latest, so the
            // cosine does not turn negative.
            if (release is { } fading && time > held) volume *= Math.Cos(Math.PI / 2 * (time - held) / fading);
            // The sine less 1 runs from -2 to 0, so a depth of 6 swings between full volume and 6
            // dB below it.
            if (swayRate > 0) volume *= Math.Pow(10, swayDepth / 40 * (Math.Sin(2 * Math.PI * swayRate * time) - 1));
            samples[index] *= (float)volume;
        }
        return samples;
    }

    double length(double held, double? decay, double? release, double ringScale)
    {
        // The earliest of three ends counts: the end of the fade, 1.2 times the fall (72 dB down),
        // and 1.2 times the longest ring.
        double end = double.MaxValue, longest = 0;
        if (release is { } fading) end = held + fading;
        if (decay is { } falling) end = Math.Min(end, 1.2 * falling);
        for (int index = 2; index < partials.Length; index += 3)
        {
            // One partial without decay sets the largest value, which later partials cannot lower,
            // and so takes the ring out of the choice.
            longest = partials[index] == 0 ? double.MaxValue : Math.Max(longest, partials[index]);
        }
        if (longest is > 0 and < double.MaxValue) end = Math.Min(end, 1.2 * longest * ringScale);
        return end < double.MaxValue ? end : held;
    }

    double pitchAt(Note note, double time)
    {
        double semitones = glide.at(time) + note.Glide.at(time);
        // The shake grows to its full depth over the first 0.4 seconds.
        if (shakeRate > 0) semitones += shakeDepth * Math.Min(1, time / .4) * Math.Sin(2 * Math.PI * shakeRate * time);
        return semitones == 0 ? note.Frequency : note.Frequency * Math.Pow(2, semitones / 12);
    }

    void tones(Note note, float[] samples, double ringScale)
    {
        // Worked out once, because all partials follow the same pitch.
        double[] pitches = new double[samples.Length];
        for (int index = 0; index < samples.Length; index++) pitches[index] = pitchAt(note, (double)index / Mixer.Rate);
        for (int partial = 0; partial < partials.Length; partial += 3)
        {
            double ratio = partials[partial], level = decibel(partials[partial + 1]), ring = partials[partial + 2] * ringScale;
            if (ratio * note.Frequency > HighestPartial) continue;
            // The factor for one sample; multiplied over "ring" seconds it comes to a loss of 60
            // dB.
            double lossEach = ring == 0 ? 1 : Math.Pow(10, -3 / (ring * Mixer.Rate)), phase = 0, step = 2 * Math.PI * ratio / Mixer.Rate;
            for (int index = 0; index < samples.Length; index++)
            {
                samples[index] += (float)(level * Math.Sin(phase));
                // Adding up the phase keeps the wave unbroken while the pitch moves; a sine of
                // frequency times time would jump.
                phase += step * pitches[index];
                level *= lossEach;
            }
        }
    }

    void noise(Note note, float[] samples, uint seed)
    {
        var random = new NoiseSource(seed);
        double loudness = Math.Sqrt(8000 / note.Frequency);
        double[] states = new double[filters.Count * 4];
        for (int index = 0; index < samples.Length; index++)
        {
            // With 320 grains a second, about one sample in 100 is a click, and it is 10 times as
            // loud, so the mean power stays the same.
            double value = loudness * (grains > 0 ? random.grain(grains) : random.next());
            if (filters.Count > 0)
            {
                double pitch = pitchAt(note, (double)index / Mixer.Rate);
                for (int filter = 0; filter < filters.Count; filter++)
                {
                    var (kind, ratio, q) = filters[filter];
                    // The limit of .45 keeps the tangent finite, as it grows without bound towards
                    // .5.
                    double g = Math.Tan(Math.PI * Math.Min(ratio * pitch / Mixer.Rate, .45));
                    // Each filter runs twice for a steeper slope, and each run keeps its own two
                    // state values.
                    for (int run = 0; run < 2; run++) value = pass(kind, g, q, value, states.AsSpan(filter * 4 + run * 2, 2));
                }
            }
            samples[index] = (float)value;
        }
    }

    static double pass(string kind, double g, double q, double value, Span<double> state)
    {
        // Solves both integrators of a state variable filter for this sample at once. The high
        // output is what remains of the input after low and band.
        double band = (state[0] + g * (value - state[1])) / (1 + g * (g + 1 / q)), low = state[1] + g * band;
        state[0] = 2 * band - state[0];
        state[1] = 2 * low - state[1];
        return kind switch { "low" => low, "band" => band / q, _ => value - band / q - low };
    }

    public static double decibel(double level) => Math.Pow(10, level / 20);
}

/// <summary>The same noise on every machine.</summary>
public struct NoiseSource(uint seed)
{
    /// <summary>
    /// An odd factor sends different seeds to different states. The seed must not be 0, because the
    /// state would then stay 0.
    /// </summary>
    uint state = unchecked(seed * 2654435761u);

    public double next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return state / 2147483648.0 - 1;
    }

    /// <summary>Mostly silence, and about this many clicks a second.</summary>
    public double grain(double rate) => Math.Abs(next()) < rate / Mixer.Rate ? next() * Math.Sqrt(Mixer.Rate / rate) : 0;
}
