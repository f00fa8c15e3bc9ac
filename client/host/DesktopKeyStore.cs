/*
 * Picks the store that the running system offers and keeps one key in it as bytes. On Windows the
 * key lies encrypted in a file; on macOS and Linux native calls hand it to the system's own store
 * under fixed names. In each store, load gives null when it finds no key. The names and the file's
 * path must stay as they are, or keys saved earlier are no longer found.
 */
using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Vorlan;

/// <summary>The key store that comes with the desktop.</summary>
public static class DesktopKeyStore
{
    /// <summary>Null on systems without one.</summary>
    public static KeyStore? open()
    {
        if (OperatingSystem.IsWindows()) return new WindowsKeyStore(PasswordVault.keyFile + ".protected");
        if (OperatingSystem.IsMacOS()) return new MacKeyStore();
        return OperatingSystem.IsLinux() ? new SecretServiceKeyStore() : null;
    }
}

/// <summary>A file that Windows encrypts for the signed-in user.</summary>
internal sealed class WindowsKeyStore(string file) : KeyStore
{
    /// <summary>
    /// The encryption is tied to the user's account, so a damaged file, or one that another user
    /// wrote, makes Unprotect throw instead of giving null.
    /// </summary>
    public byte[]? load() => OperatingSystem.IsWindows() && File.Exists(file)
        ? ProtectedData.Unprotect(File.ReadAllBytes(file), null, DataProtectionScope.CurrentUser)
        : null;

    public bool save(byte[] key)
    {
        if (!OperatingSystem.IsWindows()) return false;
        // Writing would fail without the folder; creating one that exists does nothing.
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, ProtectedData.Protect(key, null, DataProtectionScope.CurrentUser));
        return true;
    }
}

/// <summary>The keychain of macOS.</summary>
internal sealed partial class MacKeyStore : KeyStore
{
    private const string security = "/System/Library/Frameworks/Security.framework/Security";
    private static ReadOnlySpan<byte> service => "Vorlan"u8;
    private static ReadOnlySpan<byte> account => "remembered passwords"u8;

    public byte[]? load()
    {
        // The lengths are passed along, so the names need no closing zero. The last 0 declines a
        // reference to the item.
        int status = SecKeychainFindGenericPassword(0, (uint)service.Length, service, (uint)account.Length, account, out uint length, out nint data, 0);
        if (status != 0) return null;
        // The keychain allocated the data, so it is copied into managed memory before it is given
        // back.
        byte[] key = new byte[length];
        Marshal.Copy(data, key, 0, key.Length);
        SecKeychainItemFreeContent(0, data);
        return key;
    }

    /// <summary>
    /// This adds and doesn't replace: when an item with these names exists, the status isn't 0, the
    /// result is false and the old key stays.
    /// </summary>
    public bool save(byte[] key) =>
        SecKeychainAddGenericPassword(0, (uint)service.Length, service, (uint)account.Length, account, (uint)key.Length, key, 0) == 0;

    [LibraryImport(security)]
    private static partial int SecKeychainFindGenericPassword(nint keychain, uint serviceLength, ReadOnlySpan<byte> service, uint accountLength, ReadOnlySpan<byte> account, out uint length, out nint data, nint item);

    [LibraryImport(security)]
    private static partial int SecKeychainAddGenericPassword(nint keychain, uint serviceLength, ReadOnlySpan<byte> service, uint accountLength, ReadOnlySpan<byte> account, uint length, ReadOnlySpan<byte> data, nint item);

    [LibraryImport(security)]
    private static partial int SecKeychainItemFreeContent(nint attributes, nint data);
}

/// <summary>The secret service of Linux desktops.</summary>
internal sealed partial class SecretServiceKeyStore : KeyStore
{
    private const string secret = "libsecret-1.so.0";
    private const string glib = "libglib-2.0.so.0";
    public byte[]? load() => ask(() =>
    {
        // 0 means no match or an error alike, since no place for error details is passed.
        nint text = secret_password_lookupv_sync(0, attributes(), 0, 0);
        if (text == 0) return null;
        byte[] key = Convert.FromBase64String(Marshal.PtrToStringUTF8(text)!);
        secret_password_free(text);
        return key;
    });

    /// <summary>
    /// The library takes text that ends at a zero byte, which a raw key may contain, hence Base64.
    /// </summary>
    public bool save(byte[] key) => ask(() => secret_password_storev_sync(0, attributes(), null, "Vorlan", Convert.ToBase64String(key), 0, 0) != 0);

    /// <summary>The library comes with the desktop. Without it, or without the service behind it, there is no store.</summary>
    private static T? ask<T>(Func<T> question) => NativeLibrary.TryLoad(secret, out _) ? question() : default;

    private static nint attributes()
    {
        nint library = NativeLibrary.Load(glib);
        nint table = g_hash_table_new(NativeLibrary.GetExport(library, "g_str_hash"), NativeLibrary.GetExport(library, "g_str_equal"));
        // The table keeps these pointers without copying the strings, so they must stay allocated
        // while it is in use.
        g_hash_table_insert(table, Marshal.StringToCoTaskMemUTF8("application"), Marshal.StringToCoTaskMemUTF8("Vorlan"));
        return table;
    }

    [LibraryImport(glib)]
    private static partial nint g_hash_table_new(nint hash, nint equal);

    [LibraryImport(glib)]
    private static partial int g_hash_table_insert(nint table, nint key, nint value);

    [LibraryImport(secret)]
    private static partial nint secret_password_lookupv_sync(nint schema, nint attributes, nint cancellable, nint error);

    [LibraryImport(secret, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int secret_password_storev_sync(nint schema, nint attributes, string? collection, string label, string password, nint cancellable, nint error);

    [LibraryImport(secret)]
    private static partial void secret_password_free(nint password);
}
