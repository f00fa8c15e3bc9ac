/*
 * Renders the notes in parallel, each into its own array, and then adds them one after another
 * into a left and a right channel. The caller sets peak, room and loopTime before it calls mix. A
 * loopTime above 0 fixes the length, wraps what runs over the end and sends the room round twice.
 * WavFile does the scaling and writing.
 */
namespace Vorlan.Art.Sound;

/// <summary>Plays all notes of a sound or tune into two channels, adds the room and writes a wav file.</summary>
public class Mixer
{
    public const int Rate = 32000;

    /// <summary>
    /// In samples, from about 11 to 40 ms. They are primes, so the echoes seldom fall together;
    /// addRoom counts on exactly eight.
    /// </summary>
    static readonly int[] delays = [367, 461, 577, 691, 823, 967, 1109, 1277];

    public double peak = -6, roomLevel, roomTime;

    /// <summary>Length of a loop in seconds; 0 for what ends.</summary>
    public double loopTime;

    public byte[] mix(List<Note> notes, uint seed, bool music)
    {
        float[][] played = new float[notes.Count][];
        Parallel.For(0, notes.Count, index => played[index] = notes[index].Instrument.play(notes[index], seed + 10 * (uint)index));
        // Without a loop the length reaches to the end of the last note plus the room's tail; Max
        // throws if there are no notes.
        int length = loopTime > 0 ? (int)(loopTime * Rate) : notes.Select((note, index) => start(note) + played[index].Length).Max() + (int)(roomTime * Rate);
        var (left, right) = (new float[length], new float[length]);
        for (int index = 0; index < notes.Count; index++)
        {
            // Pan runs from -1 to 1, and the squares of both factors add up to 2, so the power
            // stays equal. Beyond that range a root is not a number.
            float toLeft = (float)Math.Sqrt(1 - notes[index].Pan), toRight = (float)Math.Sqrt(1 + notes[index].Pan);
            int place = start(notes[index]);
            foreach (float sample in played[index])
            {
                if (place >= length) place %= length;
                left[place] += sample * toLeft;
                right[place++] += sample * toRight;
            }
        }
        if (roomTime > 0) addRoom(left, right);
        return music ? WavFile.write(left, right, peak, loopTime > 0) : WavFile.write(left, right, peak);
    }

    static int start(Note note) => (int)(note.Start * Rate);

    /// <summary>Eight delay lines that feed each other; a loop runs through them twice, so that its end echoes in its beginning.</summary>
    void addRoom(float[] left, float[] right)
    {
        double level = Layer.decibel(roomLevel);
        // The output overwrites the channels, and the second turn of a loop needs the dry input
        // again.
        var (dryLeft, dryRight) = ((float[])left.Clone(), (float[])right.Clone());
        double[][] lines = delays.Select(delay => new double[delay]).ToArray();
        // Longer lines lose more on each pass, so that all of them fall by 60 dB in roomTime.
        double[] losses = delays.Select(delay => Math.Pow(10, -3.0 * delay / Rate / roomTime)).ToArray();
        double[] v = new double[8];
        int time = 0;
        for (int turn = loopTime > 0 ? 0 : 1; turn < 2; turn++)
        {
            for (int index = 0; index < left.Length; index++, time++)
            {
                double mean = 0;
                for (int k = 0; k < 8; k++)
                {
                    // Read before the same slot is written below, which makes the delay exact.
                    // Moving only .55 of the way dulls the echoes.
                    v[k] += .55 * (lines[k][time % delays[k]] - v[k]);
                    // Sums to twice the average of the eight values; taking that from each one
                    // mixes the lines without adding energy.
                    mean += v[k] / 4;
                }
                for (int k = 0; k < 8; k++)
                {
                    lines[k][time % delays[k]] = ((k & 1) == 0 ? dryLeft[index] : dryRight[index]) + (v[k] - mean) * losses[k];
                }
                left[index] = (float)(dryLeft[index] + level * (v[0] - v[2] + v[4] - v[6]));
                right[index] = (float)(dryRight[index] + level * (v[1] - v[3] + v[5] - v[7]));
            }
        }
    }
}
