namespace Vorlan;

public class DataReader
{
    public sbyte[] buffer;
    public int position;
    public int markPosition;
    public DataReader(sbyte[] buffer) => throw new NotImplementedException();
    public sbyte readByte() => throw new NotImplementedException();
    public sbyte readByteChecked() => throw new NotImplementedException();
    public int readUnsignedByte() => throw new NotImplementedException();
    public bool readBoolean() => throw new NotImplementedException();
    public bool readBool() => throw new NotImplementedException();
    public short readShort() => throw new NotImplementedException();
    public int readUnsignedShort() => throw new NotImplementedException();
    public int readInt() => throw new NotImplementedException();
    public long readLong() => throw new NotImplementedException();
    public string readUTF() => throw new NotImplementedException();
    public void readFully(sbyte[]? data) => throw new NotImplementedException();
    public void read(sbyte[]? data, int offset, int length) => throw new NotImplementedException();
    public int readInto(sbyte[]? data) => throw new NotImplementedException();
    public int available() => throw new NotImplementedException();
    public void mark(int limit) => throw new NotImplementedException();
    public void reset() => throw new NotImplementedException();
    public void close() => throw new NotImplementedException();
    public int checkedCount(int count, int bytesEach) => throw new NotImplementedException();
}
