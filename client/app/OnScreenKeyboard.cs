namespace Vorlan;

/// <summary>Record of a system touch keyboard. A desktop has none: it never opens, and whoever waits for it stays idle.</summary>
public class OnScreenKeyboard
{
    public static bool hideInputLine;
    public static bool visible;

    /// <summary>The user finished typing.</summary>
    public bool done;
    public bool active;
    public string text = "";

    public static OnScreenKeyboard? open(string text, KeyboardType type, bool autocorrection, bool multiline, bool secure, bool alert, string placeholder) => null;
}

public enum KeyboardType
{
    Default,
    ASCIICapable,
    NumberPad,
}
