using System.Security.Cryptography;

namespace Vorlan.Practice;

/// <summary>A code of six digits, kept so that nobody can read it in the file.</summary>
public sealed record BagLock(byte[] Salt, byte[] Hash)
{
    public static BagLock With(int code)
    {
        byte[] salt = RandomNumberGenerator.GetBytes(16);
        return new BagLock(salt, HashOf(code, salt));
    }

    public bool OpensWith(int code) => CryptographicOperations.FixedTimeEquals(Hash, HashOf(code, Salt));

    private static byte[] HashOf(int code, byte[] salt) => Rfc2898DeriveBytes.Pbkdf2(code.ToString("D6"), salt, 100_000, HashAlgorithmName.SHA256, 32);
}

/// <summary>The lock of the bag. The code that closed it opens it again; then another one can be set.</summary>
public sealed partial class World
{
    private void LockBag(Player player, Request r)
    {
        int code = r.Int(0, 999999);
        var c = player.Character;
        if (c.Lock != null && !c.Lock.OpensWith(code))
        {
            player.Notice(data.Line("wrong code"));
            return;
        }
        c.Lock = c.Lock == null ? BagLock.With(code) : null;
        player.Notice(data.Line(c.Lock == null ? "bag open" : "bag closed"));
    }

    /// <summary>From a locked bag nothing is sold, traded or thrown away; the player hears why.</summary>
    private bool IsLocked(Player player)
    {
        if (player.Character.Lock == null) return false;
        player.Notice(data.Line("bag locked"));
        return true;
    }
}
