namespace Vorlan;

public static class TextVietnamese
{
    public static void fill() => throw new NotImplementedException();
}
