using System.Buffers.Binary;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Vorlan;

/// <summary>
/// Encrypts remembered passwords with a key that the desktop's key store holds, or else a file that only the user
/// can read. A damaged or foreign record counts as no password.
/// </summary>
public static class PasswordVault
{
    /// <summary>Begins every protected record. Read as the length of a clear text it would be negative.</summary>
    private const short protectedMark = -2;
    private const int markSize = 2;
    private const int keySize = 32;
    private const int nonceSize = 12;
    private const int tagSize = 16;

    /// <summary>The client's own folder among the user's data.</summary>
    public static readonly string userFolder = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Vorlan");

    public static KeyStore? keyStore;
    /// <summary>Holds the key where the desktop has no key store. Only the user can read it.</summary>
    public static string keyFile = Path.Combine(userFolder, "key");

    public static bool isProtected(sbyte[] record) =>
        record.Length >= markSize && BinaryPrimitives.ReadInt16BigEndian(MemoryMarshal.AsBytes(record.AsSpan())) == protectedMark;

    public static sbyte[] protect(string name, string text)
    {
        byte[] key = loadKey() ?? makeKey();
        byte[] clear = Encoding.UTF8.GetBytes(text);
        byte[] record = new byte[markSize + nonceSize + tagSize + clear.Length];
        BinaryPrimitives.WriteInt16BigEndian(record, protectedMark);
        var nonce = record.AsSpan(markSize, nonceSize);
        RandomNumberGenerator.Fill(nonce);
        using var cipher = new AesGcm(key, tagSize);
        cipher.Encrypt(nonce, clear, record.AsSpan(markSize + nonceSize + tagSize), record.AsSpan(markSize + nonceSize, tagSize), Encoding.UTF8.GetBytes(name));
        return ArrayConvert.toSigned(record);
    }

    public static string? reveal(string name, sbyte[] record)
    {
        if (loadKey() is not { } key || record.Length < markSize + nonceSize + tagSize) return null;
        ReadOnlySpan<byte> bytes = MemoryMarshal.AsBytes(record.AsSpan());
        byte[] clear = new byte[record.Length - markSize - nonceSize - tagSize];
        try
        {
            using var cipher = new AesGcm(key, tagSize);
            cipher.Decrypt(bytes.Slice(markSize, nonceSize), bytes[(markSize + nonceSize + tagSize)..], bytes.Slice(markSize + nonceSize, tagSize), clear, Encoding.UTF8.GetBytes(name));
            return Encoding.UTF8.GetString(clear);
        }
        catch (CryptographicException)
        {
            DebugLog.warning("A remembered password can't be deciphered and is forgotten");
            return null;
        }
    }

    private static byte[]? loadKey()
    {
        byte[]? key = File.Exists(keyFile) ? File.ReadAllBytes(keyFile) : askStore(static store => store.load());
        return key?.Length == keySize ? key : null;
    }

    private static byte[] makeKey()
    {
        byte[] key = RandomNumberGenerator.GetBytes(keySize);
        if (askStore(store => store.save(key))) return key;

        Directory.CreateDirectory(Path.GetDirectoryName(keyFile)!);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var file = new FileStream(keyFile, options);
        file.Write(key);
        return key;
    }

    private static T? askStore<T>(Func<KeyStore, T> question)
    {
        try
        {
            return keyStore == null ? default : question(keyStore);
        }
        catch (Exception failure)
        {
            DebugLog.warning("The desktop's key store doesn't answer: " + failure.Message);
            return default;
        }
    }
}
