namespace Vorlan;

public static partial class TextTable
{
    public const sbyte languageVietnamese = 0;
    public const sbyte languageEnglish = 1;
    public const sbyte languageIndonesian = 2;
    public static sbyte currentLanguage;
    public static void setLanguage(int language) => throw new NotImplementedException();
}
