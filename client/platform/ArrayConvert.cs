using System.Runtime.InteropServices;

namespace Vorlan;

/// <summary>Copies bytes between the client's signed arrays and the unsigned ones of files and pictures.</summary>
public static class ArrayConvert
{
    public static byte[] toUnsigned(sbyte[] data) => MemoryMarshal.AsBytes(data.AsSpan()).ToArray();

    public static sbyte[] toSigned(byte[] data) => MemoryMarshal.Cast<byte, sbyte>(data).ToArray();
}
