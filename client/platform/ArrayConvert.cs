namespace Vorlan;

public static class ArrayConvert
{
    public static byte[] toUnsigned(sbyte[] data) => throw new NotImplementedException();
    public static sbyte[] toSigned(byte[] data) => throw new NotImplementedException();
}
