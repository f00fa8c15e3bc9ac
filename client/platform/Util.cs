using System.Diagnostics;
using System.Globalization;

namespace Vorlan;

/// <summary>Whole-number geometry, random numbers, and short texts for amounts.</summary>
public static class Util
{
    /// <summary>Sines and cosines are whole numbers of this many parts.</summary>
    private const int fixedOne = 1024;

    public static readonly short[] sinTable = new short[91];
    public static readonly short[] cosTable = new short[91];
    public static readonly int[] tanTable = new int[91];
    public static readonly RandomHelper randomSource = new();

    static Util()
    {
        for (int i = 0; i <= 90; i++) sinTable[i] = (short)Math.Round(Math.Sin(i * Math.PI / 180) * fixedOne);
        init();
    }

    /// <summary>Builds the tables of cosines and tangents from the sines.</summary>
    public static void init()
    {
        for (int i = 0; i <= 90; i++)
        {
            cosTable[i] = sinTable[90 - i];
            tanTable[i] = cosTable[i] == 0 ? int.MaxValue : sinTable[i] * fixedOne / cosTable[i];
        }
    }

    /// <summary>The sine times 1024 of an angle from -360 to 719 degrees.</summary>
    public static int sin(int angle)
    {
        int a = fixAngle(angle);
        return a switch
        {
            < 90 => sinTable[a],
            < 180 => sinTable[180 - a],
            < 270 => -sinTable[a - 180],
            _ => -sinTable[360 - a],
        };
    }

    /// <summary>The cosine times 1024 of an angle from -360 to 719 degrees.</summary>
    public static int cos(int angle)
    {
        int a = fixAngle(angle);
        return a switch
        {
            < 90 => cosTable[a],
            < 180 => -cosTable[180 - a],
            < 270 => -cosTable[a - 180],
            _ => cosTable[360 - a],
        };
    }

    /// <summary>Brings an angle that is less than one turn outside 0 to 359 back into it.</summary>
    public static int fixAngle(int angle) => angle >= 360 ? angle - 360 : angle < 0 ? angle + 360 : angle;

    /// <summary>The direction of a vector in degrees, 0 to 359, clockwise on the screen from the right.</summary>
    public static int angle(int dx, int dy)
    {
        if (dx == 0) return dy >= 1 ? 90 : 270;
        long tangent = Math.Abs((long)dy * fixedOne / dx);
        int a = 0;
        while (a < 90 && tanTable[a] < tangent) a++;
        if (dx < 0) return dy >= 0 ? 180 - a : 180 + a;
        return dy < 0 ? fixAngle(360 - a) : a;
    }

    /// <summary>The whole-number square root, as coarse for small numbers as all distances of the game expect.</summary>
    public static int sqrt(int n)
    {
        if (n < 1) return 0;
        long guess = (n + 1L) / 2;
        while (true)
        {
            long better = n / (2 * guess) + guess / 2;
            if (Math.Abs(guess - better) <= 1) return (int)better;
            guess = better;
        }
    }

    public static int distance(int x1, int y1, int x2, int y2) => sqrt((x1 - x2) * (x1 - x2) + (y1 - y2) * (y1 - y2));

    public static int abs(int n) => Math.Abs(n);

    /// <summary>Whether the point lies in the rectangle, its right and bottom edges included.</summary>
    public static bool inRect(int x, int y, int w, int h, int px, int py) => px >= x && px <= x + w && py >= y && py <= y + h;

    /// <summary>0 to n - 1.</summary>
    public static int random(int n) => randomSource.nextInt(n);

    /// <summary>From the first number to the one before the last; the number itself when both are the same.</summary>
    public static int randomRange(int from, int to) => from == to ? to : from + randomSource.nextInt(to - from);

    /// <summary>1 to n - 1.</summary>
    public static int randomNonZero(int n)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(n, 2);
        while (true)
        {
            int number = randomSource.nextIntAny() % n;
            if (number != 0) return number;
        }
    }

    /// <summary>Splits at every separator. The pieces stand from the start index on; those before it stay empty.</summary>
    public static string[] split(string text, string separator, int start = 0)
    {
        string[] pieces = text.Split(separator);
        if (start == 0) return pieces;
        string[] shifted = new string[start + pieces.Length];
        Array.Fill(shifted, "", 0, start);
        pieces.CopyTo(shifted, start);
        return shifted;
    }

    /// <summary>Every chat, info and name text passes here; none is changed.</summary>
    public static string filterText(string text) => text;

    /// <summary>The number, from 10000 on with a unit and up to two decimals.</summary>
    public static string formatNumberWithUnit(long n) => n switch
    {
        < 10_000 => n.ToString(CultureInfo.InvariantCulture),
        < 1_000_000 => withTwoDecimals(n, 1_000, "k"),
        < 1_000_000_000 => withTwoDecimals(n, 1_000_000, TextTable.millionSuffix),
        _ => withTwoDecimals(n, 1_000_000_000, TextTable.billionSuffix),
    };

    /// <summary>The number, from a million on with a unit and up to one decimal.</summary>
    public static string formatMoneyShort(long n) => n switch
    {
        < 1_000_000 => n.ToString(CultureInfo.InvariantCulture),
        < 1_000_000_000 => withOneDecimal(n, 1_000_000, TextTable.millionSuffix),
        _ => withOneDecimal(n, 1_000_000_000, TextTable.billionSuffix),
    };

    private static string withTwoDecimals(long n, long unitSize, string unit)
    {
        long hundredths = n % unitSize / (unitSize / 100);
        if (hundredths == 0) return n / unitSize + unit;
        return hundredths % 10 == 0
            ? $"{n / unitSize},{hundredths / 10}{unit}"
            : $"{n / unitSize},{hundredths:00}{unit}";
    }

    private static string withOneDecimal(long n, long unitSize, string unit)
    {
        long tenths = n % unitSize / (unitSize / 10);
        return tenths == 0 ? n / unitSize + unit : $"{n / unitSize},{tenths}{unit}";
    }

    [Conditional("CLIENT_TRACE")]
    public static void log(string text) => DebugLog.info(text);

    [Conditional("CLIENT_TRACE")]
    public static void logInfo(string text) => DebugLog.info(text);
}
