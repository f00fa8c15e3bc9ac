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

    private static Task<byte[]?>? storedKey;

    /// <summary>Holds the key where the desktop has no key store. Only the user can read it.</summary>
    public static string keyFile = Path.Combine(userFolder, "key");

    /// <summary>
    /// Asks the key store for its key, or gives it a new one. The store may wait until the user has unlocked it, so it has a
    /// thread of its own; until it has answered, and when it refuses, there is only the file.
    /// </summary>
    public static void useStore(KeyStore store) => storedKey = Task.Run(() => askStore(store));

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
        byte[]? key = File.Exists(keyFile) ? File.ReadAllBytes(keyFile) : storedKey is { IsCompleted: true } ? storedKey.Result : null;
        return key?.Length == keySize ? key : null;
    }

    private static byte[] makeKey()
    {
        byte[] key = RandomNumberGenerator.GetBytes(keySize);
        Directory.CreateDirectory(Path.GetDirectoryName(keyFile)!);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var file = new FileStream(keyFile, options);
        file.Write(key);
        return key;
    }

    private static byte[]? askStore(KeyStore store)
    {
        try
        {
            if (store.load() is { } key) return key;
            key = RandomNumberGenerator.GetBytes(keySize);
            return store.save(key) ? key : null;
        }
        catch (Exception failure)
        {
            DebugLog.warning("The desktop's key store doesn't answer: " + failure.Message);
            return null;
        }
    }
}
