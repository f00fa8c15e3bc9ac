namespace Vorlan;

/// <summary>Opens the device's own keyboard for a command and hands it the finished text.</summary>
public static class NativeKeyboard
{
    public const int KIND_TEXT = 0;
    public const int KIND_NUMBER = 1;
    public const int KIND_PASSWORD = 2;

    public static OnScreenKeyboard? keyboard;
    public static Command? owner;

    public static void open(string title, int kind, string text, Command command)
    {
        owner = command;
        OnScreenKeyboard.hideInputLine = false;
        KeyboardType type = kind is KIND_TEXT or KIND_PASSWORD ? KeyboardType.ASCIICapable : KeyboardType.NumberPad;
        keyboard = OnScreenKeyboard.open(text, type, false, false, kind == KIND_PASSWORD, false, title);
    }

    public static void update()
    {
        if (keyboard is not { done: true }) return;
        try
        {
            owner?.performText(keyboard.text);
        }
        catch (Exception)
        {
            return; // The keyboard stays, and the next tick tries again.
        }
        keyboard.text = "";
        keyboard = null;
    }
}
