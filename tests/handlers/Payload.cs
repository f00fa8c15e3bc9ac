/*
 * Collects the bytes of one message in a list, largest byte first, for tests to feed to the game
 * client. The number writers i and s build on b: i splits into two s and s into two b, where the
 * cast to byte keeps the low eight bits. Each writer appends to the same object and returns it, so
 * the order of the calls is the order on the wire.
 */
using System.Buffers.Binary;
using System.Text;

namespace Vorlan.Tests;

/// <summary>Builds the payload of a server message. The operations are named like the types on the wire: byte, short, int, long, text, block.</summary>
internal sealed class Payload
{
    private readonly List<byte> bytes = [];

    public static Payload fromHex(string hex) => new Payload().raw(Convert.FromHexString(hex.Replace(" ", "")));

    public Payload b(params int[] values)
    {
        foreach (int value in values) bytes.Add((byte)value);
        return this;
    }

    /// <summary>
    /// 1490 is 05D2: the shift gives 05, and the cast in b cuts the value itself to D2.
    /// </summary>
    public Payload s(params int[] values)
    {
        foreach (int value in values) b(value >> 8, value);
        return this;
    }

    public Payload i(params int[] values)
    {
        foreach (int value in values) s(value >> 16, value);
        return this;
    }

    public Payload l(params long[] values)
    {
        Span<byte> buffer = stackalloc byte[8];
        foreach (long value in values)
        {
            BinaryPrimitives.WriteInt64BigEndian(buffer, value);
            bytes.AddRange(buffer);
        }
        return this;
    }

    /// <summary>
    /// The length before each text counts UTF-8 bytes, not characters.
    /// </summary>
    public Payload t(params string[] texts)
    {
        foreach (string text in texts)
        {
            byte[] encoded = Encoding.UTF8.GetBytes(text);
            s(encoded.Length).raw(encoded);
        }
        return this;
    }

    /// <summary>A length of four bytes and the data.</summary>
    public Payload block(params byte[] data) => i(data.Length).raw(data);

    public Payload block(Payload data) => block(data.bytes.ToArray());

    public Payload raw(params byte[] data)
    {
        bytes.AddRange(data);
        return this;
    }

    public Payload repeat(int count, Action<Payload, int> write)
    {
        for (int index = 0; index < count; index++) write(this, index);
        return this;
    }

    public int length => bytes.Count;

    public byte[] toArray() => bytes.ToArray();
}
