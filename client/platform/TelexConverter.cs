namespace Vorlan;

public static class TelexConverter
{
    public static string convert(string text) => throw new NotImplementedException();
}
