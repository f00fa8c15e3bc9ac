namespace Vorlan;

/// <summary>Keys and pointer as one shared state that screens, dialogs and panels read each tick and clear when they react.</summary>
public partial class GameView
{
    private const int keyCount = 30;

    /// <summary>A held pointer that moves farther than this is a drag, no click.</summary>
    private const int clickTolerance = 9;

    /// <summary>Went down since a reader last cleared it; by the places of <see cref="GameKey"/>.</summary>
    public static readonly bool[] keyPressed = new bool[keyCount];
    public static readonly bool[] keyReleased = new bool[keyCount];
    public static readonly bool[] keyHold = new bool[keyCount];

    /// <summary>Last typed character, 0 for none. It waits until somebody takes it, also when its key is up again.</summary>
    public static int lastKeyChar;
    public static long lastKeyTime;

    public static bool isPointerDown;

    /// <summary>Down and not dragged; with <see cref="isPointerJustRelease"/> it makes a tap.</summary>
    public static bool isPointerClick;
    public static bool isPointerJustRelease;

    /// <summary>A press and its release in one place. A quick one fits between two ticks, so that nobody sees it held.</summary>
    public static bool isTapped => isPointerClick && isPointerJustRelease;

    public static bool isPointerMove;
    public static int pointerX;
    public static int pointerY;
    public static int pointerDownX;
    public static int pointerDownY;

    /// <summary>A press that the game screen has not yet taken as the start of a map drag.</summary>
    public static bool pointerPressedFlag;

    /// <summary>Ring of the last drag positions, for the joystick.</summary>
    public static readonly ScreenPoint?[] pointerTrail = new ScreenPoint?[4];
    public static int pointerTrailIndex;

    public static int mouseX;
    public static int mouseY;

    public static void onPointerPressed(int x, int y)
    {
        pointerOwner = openElement ?? currentScreen;
        isPointerJustRelease = false;
        pointerPressedFlag = true;
        isPointerDown = true;
        isPointerClick = true;
        isPointerMove = false;
        lastKeyTime = SystemUtils.currentTimeMillis();
        typingEnd = 0;
        pointerDownX = pointerX = x;
        pointerDownY = pointerY = y;
    }

    /// <summary>Called every frame while the pointer is held.</summary>
    public static void onPointerDragged(int x, int y)
    {
        if (Math.Abs(x - pointerDownX) > clickTolerance || Math.Abs(y - pointerDownY) > clickTolerance)
        {
            isPointerClick = false;
            isPointerDown = true;
            isPointerMove = true;
        }
        pointerX = x;
        pointerY = y;

        pointerTrailIndex = (pointerTrailIndex + 1) % pointerTrail.Length;
        var point = pointerTrail[pointerTrailIndex] ??= new ScreenPoint();
        point.x = x;
        point.y = y;
    }

    public static void onPointerReleased(int x, int y)
    {
        isPointerDown = false;
        isPointerJustRelease = true;
        isPointerMove = false;
        Screen.pressedArea = -1;
        pointerX = x;
        pointerY = y;
    }

    public static void onMouseMoved(int x, int y)
    {
        mouseX = x;
        mouseY = y;
    }

    public static void onMouseWheel(int value)
    {
        Action<int> turn = findTopLayer()?.wheel ?? Scroll.turnWheel;
        turn(value);
    }

    public static void onKeyPressed(int key)
    {
        lastKeyTime = SystemUtils.currentTimeMillis();
        dropKeysOfOthers(openElement);
        if (isTypedCharacter(key)) lastKeyChar = key;
        applyKeyPress(key);
    }

    public static void onKeyReleased(int key) => applyKeyRelease(key);

    /// <summary>The window lost the focus: no release will arrive for what is held now.</summary>
    public static void releaseAll()
    {
        clearKeyHold();
        lastKeyChar = 0;
        isPointerDown = false;
        isPointerClick = false;
        isPointerMove = false;
        pointerPressedFlag = false;
        Screen.pressedArea = -1;
    }

    public static void clearKeyPressed()
    {
        Array.Clear(keyPressed);
        isPointerJustRelease = false;
    }

    public static void clearKeyHold() => Array.Clear(keyHold);

    /// <summary>Forgets the pressed and the held keys.</summary>
    public static void clearKeys()
    {
        clearKeyHold();
        clearKeyPressed();
    }

    /// <summary>Forgets the keys that steer, but no other and no tap: for what a character also does without being told, such as the next blow.</summary>
    public static void forgetKeys()
    {
        foreach (int key in steeringKeys) keyHold[key] = keyPressed[key] = false;
    }

    private static ReadOnlySpan<int> steeringKeys => Main.isPC
        ? [GameKey.PC_UP, GameKey.PC_DOWN, GameKey.PC_LEFT, GameKey.PC_RIGHT, GameKey.PC_FIRE]
        : [GameKey.UP_LEFT, 2, GameKey.UP_RIGHT, 4, 5, 6, 8];

    public static void clearAllPointerEvent()
    {
        isPointerClick = false;
        isPointerDown = false;
        pointerPressedFlag = false;
        isPointerJustRelease = false;
        if (GameScreen.instance is { } gameScreen)
        {
            gameScreen.dragging = false;
            gameScreen.lastTapTime = 0;
        }
    }

    /// <summary>True while the pointer is held inside the rectangle or was just released there, edges included.</summary>
    public static bool isPointerHoldIn(int x, int y, int w, int h) =>
        (isPointerDown || isPointerJustRelease) && isInside(pointerX, pointerY, x, y, w, h);

    public static bool isPointerClickIn(int x, int y, int w, int h) => isPointerHoldIn(x, y, w, h);

    /// <summary>The same for a press that also began there.</summary>
    public static bool isPressIn(int x, int y, int w, int h) => isPointerHoldIn(x, y, w, h) && isInside(pointerDownX, pointerDownY, x, y, w, h);

    public static bool isMouseIn(int x, int y, int w, int h) => isInside(mouseX, mouseY, x, y, w, h);

    public static void applyKeyPress(int key)
    {
        object? top = openElement;
        if (top is DialogBase dialog)
        {
            dialog.keyPress(key);
            lastKeyChar = 0;
            return;
        }
        if (top == null) currentScreen?.keyPress(key);

        int place = placeOfKey(key);
        if (place < 0 || isDigitIgnored(place)) return;
        if (top == null && isMovementKey(place) && isCharacterLocked(place))
        {
            clearKeys();
            return;
        }
        keyHold[place] = true;
        keyPressed[place] = true;
        if (place == GameKey.PC_FIRE)
        {
            keyHold[GameKey.ENTER] = true;
            keyPressed[GameKey.ENTER] = true;
        }
    }

    public static void applyKeyRelease(int key)
    {
        int place = placeOfKey(key);
        if (place < 0 || isDigitIgnored(place)) return;
        keyHold[place] = false;
        bool isReported = place <= GameKey.RIGHT_SOFT || place == GameKey.PICK_UP || place == GameKey.PC_FIRE;
        if (isReported) keyReleased[place] = true;
        if (place == GameKey.PC_FIRE)
        {
            keyHold[GameKey.ENTER] = true;
            keyPressed[GameKey.ENTER] = true;
        }
    }

    /// <summary>Place of a key code in the key arrays, -1 for a key that is no game key.</summary>
    private static int placeOfKey(int key) => key switch
    {
        >= '0' and <= '9' => key - '0',
        '*' => GameKey.STAR,
        '#' => GameKey.HASH,
        -6 or -21 => GameKey.LEFT_SOFT,
        -7 or -22 => GameKey.RIGHT_SOFT,
        -8 => GameKey.CLEAR,
        -26 => GameKey.TAB,
        'q' => GameKey.PICK_UP,
        -1 or -38 => GameKey.PC_UP,
        -2 or -39 => GameKey.PC_DOWN,
        -3 => GameKey.PC_LEFT,
        -4 => GameKey.PC_RIGHT,
        -5 or 10 => GameKey.PC_FIRE,
        _ => -1,
    };

    /// <summary>The character can't move. The chat line still takes keys, and so does the screen's centre key.</summary>
    private static bool isCharacterLocked(int place) =>
        currentScreen is GameScreen or RaceScreen && Char.myChar().isMoveLocked
        && ChatInputBox.instance is not { shown: true } && (place != GameKey.PC_FIRE || currentScreen.center == null);

    private static bool isMovementKey(int place) => place is >= GameKey.PC_UP and <= GameKey.PC_FIRE;

    /// <summary>Most digits are hot keys: they count only where the game is played, and not while a chat line is typed.</summary>
    private static bool isDigitIgnored(int place)
    {
        if (place is not (>= 1 and <= 6 or 8) || currentScreen is RaceScreen) return false;
        bool isPlaying = currentScreen is GameScreen && digitKeysInGame && ChatInputBox.instance is not { shown: true };
        return !isPlaying;
    }

    private static bool isTypedCharacter(int key) => key is >= '0' and <= '9' or >= 'A' and <= 'z' or 8 or 10 or 13 or 31 or 32;

    private static bool isInside(int px, int py, int x, int y, int w, int h) => x <= px && px <= x + w && y <= py && py <= y + h;
}
