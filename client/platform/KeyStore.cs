namespace Vorlan;

/// <summary>A place of the desktop that keeps a key for this user alone.</summary>
public interface KeyStore
{
    /// <summary>The key, or null when none is kept. It may take as long as the user needs to unlock the store.</summary>
    byte[]? load();

    /// <summary>False when the store doesn't take the key.</summary>
    bool save(byte[] key);
}
