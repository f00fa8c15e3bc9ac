/*
 * Reads a player's message field by field, from front to back. The readers get their bytes through
 * Take, which moves the shared position, so they must be called in the order in which the fields
 * lie in the payload. Input that doesn't fit ends in an UnfitRequestException, which World.Receive
 * catches and reports. End, called after the last field, refuses leftovers.
 */
using System.Buffers.Binary;
using System.Text;

namespace Vorlan.Practice;

/// <summary>A request breaks the rules: its length, a range, or the order of requests.</summary>
public sealed class UnfitRequestException(string reason) : Exception(reason);

/// <summary>A request of a player. Its reader is strict: nothing may be missing, out of range or left over.</summary>
public sealed class Request(int command, byte[] payload)
{
    private static readonly UTF8Encoding StrictUtf8 = new(false, throwOnInvalidBytes: true);

    private int position;

    public int Command { get; } = command;
    public byte[] Payload { get; } = payload;
    public int Left => Payload.Length - position;

    /// <summary>
    /// Signed: 0xFF reads as -1, where UnsignedByte gives 255.
    /// </summary>
    public int Byte() => (sbyte)Take(1)[0];

    public int Byte(int least, int most) => InRange(Byte(), least, most);

    public int UnsignedByte() => Take(1)[0];

    public int Short() => BinaryPrimitives.ReadInt16BigEndian(Take(2));

    public int Short(int least, int most) => InRange(Short(), least, most);

    public int Int() => BinaryPrimitives.ReadInt32BigEndian(Take(4));

    public int Int(int least, int most) => InRange(Int(), least, most);

    /// <summary>
    /// A byte other than 0 or 1 is refused, not taken as true.
    /// </summary>
    public bool Flag() => Byte(0, 1) == 1;

    public string Text(int longest = 500)
    {
        int length = Short(0, short.MaxValue);
        string text;
        try
        {
            text = StrictUtf8.GetString(Take(length));
        }
        catch (DecoderFallbackException)
        {
            throw new UnfitRequestException("a text is not UTF-8");
        }
        // The length prefix counts bytes, but this limit counts UTF-16 units: an emoji of four
        // bytes counts as 2.
        if (text.Length > longest) throw new UnfitRequestException($"a text of {text.Length} letters, at most {longest} fit");
        return text;
    }

    /// <summary>Says that everything was read.</summary>
    public void End()
    {
        if (Left > 0) throw new UnfitRequestException($"{Left} bytes too many");
    }

    private ReadOnlySpan<byte> Take(int bytes)
    {
        // Checked before position moves, so a failed read consumes nothing: 4 bytes asked with 2
        // left reports 2 missing.
        if (Left < bytes) throw new UnfitRequestException($"{bytes - Left} bytes are missing");
        position += bytes;
        return Payload.AsSpan(position - bytes, bytes);
    }

    private static int InRange(int value, int least, int most) => value >= least && value <= most
        ? value
        : throw new UnfitRequestException($"{value} is not between {least} and {most}");
}
