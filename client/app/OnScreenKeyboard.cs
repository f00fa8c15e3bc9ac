namespace Vorlan;

public class OnScreenKeyboard
{
    public static bool hideInputLine;
    public static bool visible;
    public bool done;
    public bool active;
    public string text = "";
    public static OnScreenKeyboard? open(string text, KeyboardType type, bool autocorrection, bool multiline, bool secure, bool alert, string placeholder) => throw new NotImplementedException();
    public static void hide() => throw new NotImplementedException();
}

public enum KeyboardType
{
    Default,
    ASCIICapable,
    NumberPad,
}
