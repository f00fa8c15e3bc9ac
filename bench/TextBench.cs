using System.Diagnostics;

namespace Vorlan.Bench;

/// <summary>Measuring and wrapping take time in step with the text's length, not with its square.</summary>
public static class TextBench
{
    private const int letters = 2000;
    private const int growth = 8;
    private const int rounds = 60;
    private static int textNumber;

    public static void run(Table table)
    {
        Graphics.zoom = 2;
        GameFont.loadFonts();
        var font = GameFont.tahoma7;
        add(table, "measure", text => font.getWidth(text));
        add(table, "wrap", text => font.splitToLines(text, 200));
    }

    private static void add(Table table, string what, Action<string> work)
    {
        time(work, letters);
        double ratio = time(work, letters * growth) / time(work, letters);
        table.add($"{what} {letters * growth} letters, in times of {letters} letters", ratio, growth * 1.5);
    }

    /// <summary>The best of many rounds. Each has a text of its own, since the client remembers what it wrapped.</summary>
    private static double time(Action<string> work, int length)
    {
        double best = double.MaxValue;
        for (int round = 0; round < rounds; round++)
        {
            textNumber++;
            string text = string.Concat(Enumerable.Repeat($"Đậu tươi đây {textNumber} chín là biết ngân nga ", length / 30 + 1))[..length];
            long start = Stopwatch.GetTimestamp();
            work(text);
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return best;
    }
}
