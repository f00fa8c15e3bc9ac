namespace Vorlan;

public struct MarkupLine
{
    public string text;
    public int colorCode;
    public int align;
    public int countdown;
    public bool isRule;
    public const int KEEP = -2;
    public static MarkupLine parse(string line) => throw new NotImplementedException();
    public static string plain(string text) => throw new NotImplementedException();
}
