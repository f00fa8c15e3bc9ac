namespace Vorlan;

public static class TextIndonesian
{
    public static void fill() => throw new NotImplementedException();
}
