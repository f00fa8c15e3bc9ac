namespace Vorlan;

public static class NativeKeyboard
{
    public const int KIND_TEXT = 0;
    public const int KIND_NUMBER = 1;
    public const int KIND_PASSWORD = 2;
    public static OnScreenKeyboard? keyboard;
    public static Command? owner;
    public static void open(string title, int kind, string text, Command command) => throw new NotImplementedException();
    public static void update() => throw new NotImplementedException();
}
