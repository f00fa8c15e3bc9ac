/*
 * Keeps the faults that the server is to imitate and turns lines of text into them. Obey writes
 * the state, while IsFull, Delay and CopiesOf read it; volatile fields and a concurrent dictionary
 * let this happen on different threads without a lock. Cutting connections and going down are
 * raised as events and leave no state behind here.
 */
using System.Collections.Concurrent;
using System.Globalization;

namespace Vorlan.Practice;

/// <summary>
/// What can go wrong with a server. Each line begins one trouble, also while the server runs: as the option --trouble, at
/// its console, or in the chat after "!".
/// </summary>
public sealed class Troubles
{
    public const string Help = """
        full              takes connections and closes them at once
        slow SECONDS      sends everything that much later
        without MESSAGE   never sends this message: -24, or -28/4 with its first byte; -27 is the key
        twice MESSAGE     sends it twice
        cut               cuts all connections
        down SECONDS      is gone for that long
        fine              ends all troubles
        """;

    /// <summary>
    /// The key is the message as typed, "-24" or "-28/4"; the value is 0 after "without" and 2
    /// after "twice". A message without an entry is sent once.
    /// </summary>
    private readonly ConcurrentDictionary<string, int> copies = new();
    private volatile bool isFull;
    private volatile int delay;

    public bool IsFull => isFull;

    /// <summary>In milliseconds.</summary>
    public int Delay => delay;

    public event Action? Cut;
    public event Action<TimeSpan>? WentDown;

    /// <summary>Does what a line says. False when it is none of those above.</summary>
    public bool Obey(string line)
    {
        string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        switch (words)
        {
            case ["full"]:
                isFull = true;
                return true;
            // When ReadSeconds refuses the number, the guard fails and the line falls through to
            // default, so Obey returns false. "slow 1.5" gives 1500, and "slow 0" takes the delay
            // away.
            case ["slow", var text] when ReadSeconds(text, out var time):
                delay = (int)time.TotalMilliseconds;
                return true;
            case ["without", var message]:
                copies[message] = 0;
                return true;
            // Shares its entry with "without", so for the same message the later line replaces the
            // earlier.
            case ["twice", var message]:
                copies[message] = 2;
                return true;
            case ["cut"]:
                Cut?.Invoke();
                return true;
            case ["down", var text] when ReadSeconds(text, out var time):
                WentDown?.Invoke(time);
                return true;
            case ["fine"]:
                isFull = false;
                delay = 0;
                copies.Clear();
                return true;
            default:
                return false;
        }
    }

    /// <summary>How often a message is sent.</summary>
    public int CopiesOf(Packet packet)
    {
        if (copies.IsEmpty) return 1;
        // An entry for the whole command goes before one with a first byte: after "without -28"
        // and "twice -28/4", a -28 that begins with 4 is sent 0 times.
        if (copies.TryGetValue($"{packet.Command}", out int count)) return count;
        return packet.Length > 0 && copies.TryGetValue($"{packet.Command}/{(sbyte)packet.Payload[0]}", out count) ? count : 1;
    }

    private static bool ReadSeconds(string text, out TimeSpan time)
    {
        bool isNumber = double.TryParse(text, CultureInfo.InvariantCulture, out double seconds) && seconds is >= 0 and <= 3600;
        // FromSeconds throws on NaN and on numbers beyond its range, so a refused number is
        // replaced by 0 before the call.
        time = TimeSpan.FromSeconds(isNumber ? seconds : 0);
        return isNumber;
    }
}
