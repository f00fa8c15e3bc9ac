namespace Vorlan.Practice;

/// <summary>One direction of the cipher: each byte is XORed with the next byte of the key.</summary>
public sealed class StreamKey(byte[] key)
{
    private int position;

    /// <summary>The key as both ends use it: each byte joined with all before it.</summary>
    public static byte[] Chain(ReadOnlySpan<byte> raw)
    {
        byte[] key = raw.ToArray();
        for (int i = 1; i < key.Length; i++) key[i] ^= key[i - 1];
        return key;
    }

    public void Apply(Span<byte> bytes)
    {
        foreach (ref byte b in bytes)
        {
            b ^= key[position];
            position = (position + 1) % key.Length;
        }
    }
}
