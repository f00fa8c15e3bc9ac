namespace Vorlan;

/// <summary>Places in <see cref="GameView.keyPressed"/> and <see cref="GameView.keyHold"/>. Digits stand at their own value.</summary>
public static class GameKey
{
    public const int STAR = 10;
    public const int HASH = 11;
    public const int LEFT_SOFT = 12;
    public const int RIGHT_SOFT = 13;
    public const int CLEAR = 14;
    public const int ENTER = 15;
    public const int TAB = 16;
    public const int PICK_UP = 17;

    // Diagonal jumps, on devices without arrow keys.

    public const int UP_LEFT = 1;
    public const int UP_RIGHT = 3;

    // Arrows and Return of a computer.

    public const int PC_UP = 21;
    public const int PC_DOWN = 22;
    public const int PC_LEFT = 23;
    public const int PC_RIGHT = 24;
    public const int PC_FIRE = 25;

    // What steers: those keys, or the digit pad on a phone.

    public static int up => Main.isPC ? PC_UP : 2;
    public static int down => Main.isPC ? PC_DOWN : 8;
    public static int left => Main.isPC ? PC_LEFT : 4;
    public static int right => Main.isPC ? PC_RIGHT : 6;
    public static int fire => Main.isPC ? PC_FIRE : 5;

    /// <summary>Tells whether a key went down, and clears it so that nobody else reacts to it.</summary>
    public static bool take(int key)
    {
        if (!GameView.keyPressed[key]) return false;
        GameView.keyPressed[key] = false;
        return true;
    }

    /// <summary>As take, for an arrow or the digit that stands for it on a keypad.</summary>
    public static bool takeEither(int arrow, int digit) => take(digit) | take(arrow);
}
