using System.Runtime.InteropServices;
using System.Text;

namespace Vorlan;

/// <summary>Reads big-endian values from a byte array, which it uses without copying.</summary>
public class DataReader
{
    public sbyte[] buffer;
    public int position;
    public int markPosition;

    public DataReader(sbyte[] buffer) => this.buffer = buffer;

    public int available() => buffer.Length - position;

    public sbyte readByte()
    {
        if (position < buffer.Length) return buffer[position++];
        throw endOfData();
    }

    public sbyte readByteChecked() => readByte();

    public int readUnsignedByte() => readByte() & 0xFF;

    public bool readBoolean() => readByte() > 0;

    public short readShort() => (short)readUnsignedShort();

    public int readUnsignedShort() => (nextByte() << 8) | nextByte();

    public int readInt() => (readUnsignedShort() << 16) | readUnsignedShort();

    public long readLong() => ((long)readInt() << 32) | (uint)readInt();

    /// <summary>Reads a text: a two-byte count, then that many bytes of UTF-8.</summary>
    public string readUTF()
    {
        int count = readShort();
        if (count < 0) throw new InvalidDataException("Text with a negative length");
        if (count > available()) throw endOfData();
        var bytes = MemoryMarshal.AsBytes(buffer.AsSpan(position, count));
        position += count;
        return Encoding.UTF8.GetString(bytes);
    }

    /// <summary>Fills the whole array, or changes nothing when fewer bytes are left.</summary>
    public void readFully(sbyte[]? data)
    {
        if (data != null && data.Length <= available()) read(data, 0, data.Length);
    }

    /// <summary>Reads into a part of the array. When the data ends before, what there was stays stored.</summary>
    public void read(sbyte[]? data, int offset, int length)
    {
        if (data == null || length <= 0) return;
        int present = Math.Min(length, Math.Max(available(), 0));
        buffer.AsSpan(Math.Min(position, buffer.Length), present).CopyTo(data.AsSpan(offset));
        if (present < length) throw endOfData();
        position += length;
    }

    public int readInto(sbyte[]? data)
    {
        if (data == null) return 0;
        read(data, 0, data.Length);
        return data.Length;
    }

    /// <summary>
    /// Passes on a count that was read from the data, unless it is negative or stands for more bytes than are left.
    /// To be asked before an array of that size is made.
    /// </summary>
    public int checkedCount(int count, int bytesEach)
    {
        if (count < 0 || (long)count * bytesEach > available())
        {
            throw new InvalidDataException($"A count of {count} with {available()} bytes left");
        }
        return count;
    }

    public void mark(int limit) => markPosition = position;

    public void reset() => position = markPosition;

    public void close() => buffer = null!;

    private int nextByte() => buffer[position++] & 0xFF;

    private EndOfStreamException endOfData()
    {
        position = buffer.Length;
        return new EndOfStreamException(" loi doc sbyte eof ");
    }
}
