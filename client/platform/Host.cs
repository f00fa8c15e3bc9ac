namespace Vorlan;

public delegate Texture? PictureDecoder(ReadOnlySpan<byte> file);

/// <summary>
/// What the game has of its surroundings: the window's size and renderer, this frame's input, and a few system
/// services. The program's window fills it in, or a test.
/// </summary>
public static class Host
{
    public static int windowWidth = 1024;
    public static int windowHeight = 600;
    public static Renderer renderer = null!;

    /// <summary>A new source of sound, or null without a sound device.</summary>
    public static Func<AudioSource?> createAudioSource = () => null;
    /// <summary>Decodes a WAV or Ogg file; null when it is neither or damaged.</summary>
    public static Func<byte[], AudioClip?> decodeSound = AudioFile.decode;
    /// <summary>Decodes a PNG picture; null when it is damaged or too large.</summary>
    public static PictureDecoder decodePicture = Png.decode;
    public static Func<Texture, byte[]> encodePicture = Png.encode;
    /// <summary>Opens a web address in the browser. AppShell.platformRequest checks the address first.</summary>
    public static Action<string> openLink = _ => { };
    /// <summary>Ends the program with the exit code.</summary>
    public static Action<int> quit = _ => { };
    /// <summary>Shows a message in a window of its own, for a client that can't draw any.</summary>
    public static Action<string> showError = _ => { };
    public static Func<string> readClipboard = () => "";

    /// <summary>The pointer in pixels of the picture, from its top left.</summary>
    public static float pointerX;
    public static float pointerY;
    /// <summary>Whether the primary button went down in this frame, is held, or went up in this frame.</summary>
    public static bool pointerPressed;
    public static bool pointerHeld;
    public static bool pointerReleased;
    /// <summary>When the button went down or up last, on the clock of the game. A slow frame hears of it later.</summary>
    public static long pointerTime;
    /// <summary>How far the wheel was turned in this frame.</summary>
    public static float wheelDelta;
    public static bool controlHeld;
    /// <summary>The keys that went down or up in this frame, and the text typed between them, in order.</summary>
    public static readonly List<KeyEvent> keyEvents = new();
    /// <summary>Whether the window was left in this frame, so that no release of a held key will come.</summary>
    public static bool focusLost;

    /// <summary>What the pointer did after a release; the next frames take it, so that no click of a slow frame is lost.</summary>
    private static readonly List<PointerState> laterPointer = new();

    private static PointerState newestPointer => laterPointer.Count > 0 ? laterPointer[^1] : new(pointerX, pointerY, pointerHeld, pointerTime);

    public static void movePointer(float x, float y) => changePointer(newestPointer with { x = x, y = y });

    public static void changePointerButton(bool down, long agoMs = 0) =>
        changePointer(newestPointer with { held = down, time = SystemUtils.currentTimeMillis() - agoMs });

    private static void changePointer(PointerState next)
    {
        if (pointerReleased)
        {
            laterPointer.Add(next);
            return;
        }
        (pointerX, pointerY) = (next.x, next.y);
        if (next.held == pointerHeld) return;
        pointerHeld = next.held;
        pointerTime = next.time;
        if (next.held) pointerPressed = true;
        else pointerReleased = true;
    }

    private static void takeLaterPointer()
    {
        int taken = 0;
        while (taken < laterPointer.Count && !pointerReleased) changePointer(laterPointer[taken++]);
        laterPointer.RemoveRange(0, taken);
    }

    public static void turnWheel(float delta) => wheelDelta += delta;

    public static void changeKey(int key, bool down, bool shift, bool repeated = false) =>
        keyEvents.Add(new KeyEvent { key = key, pressed = down, repeated = repeated, shift = shift, control = controlHeld });

    public static void typeText(string text) => keyEvents.Add(new KeyEvent { text = text });

    public static void loseFocus()
    {
        changePointerButton(false);
        controlHeld = false;
        focusLost = true;
    }

    /// <summary>Forgets the input of the frame that was handled.</summary>
    public static void endFrame()
    {
        pointerPressed = false;
        pointerReleased = false;
        wheelDelta = 0;
        focusLost = false;
        keyEvents.Clear();
        takeLaterPointer();
    }

    private readonly record struct PointerState(float x, float y, bool held, long time);
}

/// <summary>One key going down or up, or a text.</summary>
public struct KeyEvent
{
    /// <summary>What the system's keyboard layout or input method has made of the player's keys; null for a key.</summary>
    public string? text;
    /// <summary>One of HostKey, or the character of the key.</summary>
    public int key;
    public bool pressed;
    /// <summary>Goes down once more because it is held.</summary>
    public bool repeated;
    public bool shift;
    public bool control;
}

/// <summary>The keys that stand for no character. All others are known by theirs, letters by the small one.</summary>
public static class HostKey
{
    public const int BACKSPACE = 8;
    public const int TAB = 9;
    public const int RETURN = 13;
    public const int UP = 0x10001;
    public const int DOWN = 0x10002;
    public const int LEFT = 0x10003;
    public const int RIGHT = 0x10004;
    public const int F1 = 0x10011;
    public const int F2 = 0x10012;
    public const int F3 = 0x10013;

    /// <summary>Whether the key types a character.</summary>
    public static bool isCharacter(int key) => key is >= ' ' and < UP;
}
