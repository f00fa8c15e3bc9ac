namespace Vorlan;

/// <summary>Places of the game keys in the canvas's key arrays. The arrows and fire lie elsewhere than on a phone's keypad.</summary>
public static class GameKeys
{
    public const int KEYPAD_UP = 2;
    public const int KEYPAD_LEFT = 4;
    public const int KEYPAD_FIRE = 5;
    public const int KEYPAD_RIGHT = 6;
    public const int KEYPAD_DOWN = 8;
    public const int SOFT_LEFT = 12;
    public const int SOFT_RIGHT = 13;
    public const int CLEAR = 14;
    public const int ENTER = 15;
    public const int TAB = 16;
    public const int ARROW_UP = 21;
    public const int ARROW_DOWN = 22;
    public const int ARROW_LEFT = 23;
    public const int ARROW_RIGHT = 24;
    public const int PC_FIRE = 25;

    public static int up => Main.isPC ? ARROW_UP : KEYPAD_UP;
    public static int down => Main.isPC ? ARROW_DOWN : KEYPAD_DOWN;
    public static int left => Main.isPC ? ARROW_LEFT : KEYPAD_LEFT;
    public static int right => Main.isPC ? ARROW_RIGHT : KEYPAD_RIGHT;
    public static int fire => Main.isPC ? PC_FIRE : KEYPAD_FIRE;

    /// <summary>Tells whether a key went down, and clears it so that nobody else reacts to it.</summary>
    public static bool take(int key)
    {
        if (!GameView.keyPressed[key]) return false;
        GameView.keyPressed[key] = false;
        return true;
    }

    /// <summary>An arrow in its place on the keyboard or on the keypad.</summary>
    public static bool takeEither(int arrow, int keypad) => take(keypad) | take(arrow);
}
