namespace Vorlan;

public static class TextEnglish
{
    public static void fill() => throw new NotImplementedException();
}
