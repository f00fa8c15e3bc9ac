namespace Vorlan;

public static class Host
{
    public static int windowWidth = 1024;
    public static int windowHeight = 600;
    public static Renderer renderer = null!;
    public static Func<AudioSource?> createAudioSource = () => null;
    public static Action<string> openLink = _ => { };
    public static Action<int> quit = _ => { };
    public static Func<string> readClipboard = () => "";
    public static float pointerX;
    public static float pointerY;
    public static bool pointerPressed;
    public static bool pointerHeld;
    public static bool pointerReleased;
    public static float wheelDelta;
    public static bool controlHeld;
    public static readonly List<KeyEvent> keyEvents = new();
    public static string typedText = "";
}

public struct KeyEvent
{
    public int key;
    public bool pressed;
    public bool shift;
}
