namespace Vorlan.Art.Sound;

/// <summary>How a pitch moves: semitones at points of time, straight lines between them.</summary>
public readonly record struct Glide(double[] Points)
{
    public double at(double time)
    {
        if (Points is not { Length: > 1 }) return 0;
        if (time <= Points[0]) return Points[1];
        for (int index = 2; index < Points.Length; index += 2)
        {
            if (time < Points[index])
            {
                double part = (time - Points[index - 2]) / (Points[index] - Points[index - 2]);
                return Points[index - 1] + part * (Points[index + 1] - Points[index - 1]);
            }
        }
        return Points[^1];
    }
}

/// <summary>One note to be played. Rise, fall and fade replace those of the instrument's layers when they are set.</summary>
public record Note(Instrument Instrument, double Frequency, double Start, double Hold, double Gain, double Pan, Glide Glide, double? Rise, double? Fall, double? Fade)
{
    /// <summary>Options of a line, such as "at .05 for .1 gain -4".</summary>
    public static Note read(Instrument instrument, double frequency, RecipeLine options, double start = 0, double hold = 0) => new(
        instrument, frequency, start + options.number("at", 0), Math.Max(hold, options.number("for", 0)), options.number("gain", 0),
        options.number("pan", 0), new Glide(options.find("glide") ?? []), optional(options, "rise"), optional(options, "fall"), optional(options, "fade"));

    static double? optional(RecipeLine options, string word) => options.find(word) is [var value, ..] ? value : null;

    /// <summary>"c4" to "b9", sharps as in "f#4"; a4 is 440 Hz.</summary>
    public static double pitch(string name, string place)
    {
        int step = name.Length is 2 or 3 ? "c d ef g a b".IndexOf(name[0]) : -1;
        if (step < 0 || !char.IsDigit(name[^1]) || name.Length == 3 && name[1] != '#')
        {
            throw new ArtException(place, $"'{name}' is not a note");
        }
        int semitones = step + (name.Length == 3 ? 1 : 0) + 12 * (name[^1] - '0');
        return 440 * Math.Pow(2, (semitones - 57) / 12.0);
    }
}

/// <summary>A sum of layers, each a set of sines or filtered noise with its own envelope.</summary>
public class Instrument(List<Layer> layers)
{
    public static Instrument read(RecipeBlock block) => new(block.Lines.Select(line => new Layer(Recipes.parse(line.place, line.text))).ToList());

    public float[] play(Note note, uint seed)
    {
        var samples = layers.Select((layer, index) => layer.play(note, seed + (uint)index)).ToList();
        float[] sum = samples.MaxBy(layer => layer.Length)!;
        foreach (float[]? layer in samples)
        {
            if (layer != sum)
            {
                for (int index = 0; index < layer.Length; index++) sum[index] += layer[index];
            }
        }
        return sum;
    }
}
