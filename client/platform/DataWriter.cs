namespace Vorlan;

public class DataWriter
{
    public sbyte[] buffer = new sbyte[2048];
    public int count;
    public int capacity = 2048;
    public void writeByte(sbyte value) => throw new NotImplementedException();
    public void writeByteFromInt(int value) => throw new NotImplementedException();
    public void writeBoolean(bool value) => throw new NotImplementedException();
    public void writeShort(short value) => throw new NotImplementedException();
    public void writeShortFromInt(int value) => throw new NotImplementedException();
    public void writeInt(int value) => throw new NotImplementedException();
    public void writeChar(char value) => throw new NotImplementedException();
    public void writeUTF(string text) => throw new NotImplementedException();
    public void writeRange(sbyte[]? data, int offset, int length) => throw new NotImplementedException();
    public sbyte[]? toByteArray() => throw new NotImplementedException();
    public void close() => throw new NotImplementedException();
    private void ensureCapacity(int need) => throw new NotImplementedException();
    private void putByte(sbyte value) => throw new NotImplementedException();
}

public class ByteWriter
{
    public readonly DataWriter writer = new();
    public void writeByte(sbyte value) => throw new NotImplementedException();
    public void writeShort(short value) => throw new NotImplementedException();
    public void writeUTF(string text) => throw new NotImplementedException();
    public sbyte[]? toByteArray() => throw new NotImplementedException();
    public void close() => throw new NotImplementedException();
}
