namespace Vorlan;

/// <summary>The game's code of each key: characters are positive, soft keys and arrows negative.</summary>
public static class KeyCodeMap
{
    /// <summary>The game key code, or 0 for a key that the game doesn't know.</summary>
    public static int getKey(int key) => key switch
    {
        >= 'a' and <= 'z' or >= '0' and <= '9' or ' ' or '-' or '.' or '@' => key,
        HostKey.UP => -1,
        HostKey.DOWN => -2,
        HostKey.LEFT => -3,
        HostKey.RIGHT => -4,
        HostKey.RETURN => -5,
        HostKey.BACKSPACE => -8,
        HostKey.F1 => -21,
        HostKey.F2 => -22,
        HostKey.F3 => -23,
        '=' => -25,
        HostKey.TAB => -26,
        _ => 0,
    };
}
