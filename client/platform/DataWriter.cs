using System.Runtime.InteropServices;
using System.Text;

namespace Vorlan;

/// <summary>Appends big-endian values to a growing buffer.</summary>
public class DataWriter
{
    private const int firstCapacity = 2048;
    private const int extraCapacity = 1024;

    public sbyte[] buffer = new sbyte[firstCapacity];
    public int count;
    public int capacity = firstCapacity;

    public void writeByte(sbyte value)
    {
        ensureCapacity(1);
        putByte(value);
    }

    public void writeByteFromInt(int value) => writeByte((sbyte)value);

    public void writeBoolean(bool value) => writeByte(value ? (sbyte)1 : (sbyte)0);

    public void writeShort(short value) => writeShortFromInt(value);

    public void writeShortFromInt(int value)
    {
        ensureCapacity(2);
        putByte((sbyte)(value >> 8));
        putByte((sbyte)value);
    }

    public void writeInt(int value)
    {
        ensureCapacity(4);
        putByte((sbyte)(value >> 24));
        putByte((sbyte)(value >> 16));
        putByte((sbyte)(value >> 8));
        putByte((sbyte)value);
    }

    /// <summary>Writes a zero byte and the low byte of the character.</summary>
    public void writeChar(char value)
    {
        writeByte(0);
        writeByte((sbyte)value);
    }

    /// <summary>Writes a text as readUTF reads it. One that is too long to be read back is refused whole.</summary>
    public void writeUTF(string text)
    {
        int length = Encoding.UTF8.GetByteCount(text);
        if (length > short.MaxValue) throw new ArgumentException($"A text of {length} bytes is too long to send or store");
        writeShortFromInt(length);
        ensureCapacity(length);
        Encoding.UTF8.GetBytes(text, MemoryMarshal.AsBytes(buffer.AsSpan(count, length)));
        count += length;
    }

    public void writeRange(sbyte[]? data, int offset, int length)
    {
        if (data == null || length <= 0) return;
        ensureCapacity(length);
        data.AsSpan(offset, length).CopyTo(buffer.AsSpan(count));
        count += length;
    }

    /// <summary>A copy of what was written, or null when nothing was.</summary>
    public sbyte[]? toByteArray() => count == 0 ? null : buffer.AsSpan(0, count).ToArray();

    public void close() => buffer = null!;

    private void ensureCapacity(int need)
    {
        if (count + need <= capacity) return;
        capacity += need + extraCapacity;
        Array.Resize(ref buffer, capacity);
    }

    private void putByte(sbyte value) => buffer[count++] = value;
}

/// <summary>Builds the contents of a local record.</summary>
public class ByteWriter
{
    public readonly DataWriter writer = new();

    public void writeByte(sbyte value) => writer.writeByte(value);

    public void writeShort(short value) => writer.writeShort(value);

    public void writeUTF(string text) => writer.writeUTF(text);

    public sbyte[]? toByteArray() => writer.toByteArray();

    public void close() => writer.close();
}
