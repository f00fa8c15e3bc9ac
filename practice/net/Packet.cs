using System.Buffers.Binary;
using System.Text;

namespace Vorlan.Practice;

/// <summary>
/// A message to a player: its command, then its fields in order. Numbers are big-endian. Without a command it is a block that
/// goes into another one.
/// </summary>
public sealed class Packet(int command = 0)
{
    private byte[] buffer = new byte[64];

    public int Command { get; } = command;
    public int Length { get; private set; }
    public ReadOnlySpan<byte> Payload => buffer.AsSpan(0, Length);

    /// <summary>A byte, signed or not.</summary>
    public Packet Byte(int value)
    {
        Check(value, sbyte.MinValue, byte.MaxValue);
        Room(1)[0] = (byte)value;
        return this;
    }

    /// <summary>Two bytes, signed or not.</summary>
    public Packet Short(int value)
    {
        Check(value, short.MinValue, ushort.MaxValue);
        BinaryPrimitives.WriteInt16BigEndian(Room(2), (short)value);
        return this;
    }

    public Packet Int(int value)
    {
        BinaryPrimitives.WriteInt32BigEndian(Room(4), value);
        return this;
    }

    public Packet Long(long value)
    {
        BinaryPrimitives.WriteInt64BigEndian(Room(8), value);
        return this;
    }

    public Packet Flag(bool value) => Byte(value ? 1 : 0);

    /// <summary>Two bytes of length, then the text in UTF-8.</summary>
    public Packet Text(string value)
    {
        int length = Encoding.UTF8.GetByteCount(value);
        Check(length, 0, short.MaxValue);
        Short(length);
        Encoding.UTF8.GetBytes(value, Room(length));
        return this;
    }

    /// <summary>Four bytes of length, then the bytes.</summary>
    public Packet Block(ReadOnlySpan<byte> bytes) => Int(bytes.Length).Raw(bytes);

    public Packet Raw(ReadOnlySpan<byte> bytes)
    {
        bytes.CopyTo(Room(bytes.Length));
        return this;
    }

    /// <summary>A group of fields that several messages share.</summary>
    public Packet Add(Action<Packet> write)
    {
        write(this);
        return this;
    }

    /// <summary>A count in one byte, then each item.</summary>
    public Packet List<T>(IReadOnlyCollection<T> items, Action<Packet, T> write) => Byte(items.Count).Each(items, write);

    /// <summary>The items alone, for lists with another kind of count.</summary>
    public Packet Each<T>(IEnumerable<T> items, Action<Packet, T> write)
    {
        foreach (var item in items) write(this, item);
        return this;
    }

    private Span<byte> Room(int bytes)
    {
        if (Length + bytes > buffer.Length) Array.Resize(ref buffer, Math.Max(buffer.Length * 2, Length + bytes));
        Length += bytes;
        return buffer.AsSpan(Length - bytes, bytes);
    }

    private static void Check(int value, int least, int most)
    {
        if (value < least || value > most)
        {
            throw new ArgumentOutOfRangeException(nameof(value), value, $"must lie between {least} and {most}");
        }
    }
}
