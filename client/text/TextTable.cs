namespace Vorlan;

/// <summary>
/// The client's own texts in the current language. Those that are Vietnamese in every language stand where they are shown.
/// </summary>
public static partial class TextTable
{
    public const sbyte languageVietnamese = 0;
    public const sbyte languageEnglish = 1;
    public const sbyte languageIndonesian = 2;

    /// <summary>Address of the support web site, the same for all languages.</summary>
    public const string supportSite = "vorlan.example";

    public static sbyte currentLanguage;

    /// <summary>Whether accounts can be registered with a phone number in place of an e-mail address.</summary>
    public static bool takesPhoneNumbers => currentLanguage != languageIndonesian;

    /// <summary>Whether players pay on a web page; elsewhere they type in the numbers of a card.</summary>
    public static bool paysOnWebPage => currentLanguage == languageIndonesian;

    /// <summary>Variant of the client in which the peoples are dragons.</summary>
    private const int dragonVariant = 7;

    private static int textLanguage;

    /// <summary>Changes all texts and the title logo; an unknown language is remembered and changes nothing else.</summary>
    public static void setLanguage(int language)
    {
        currentLanguage = (sbyte)language;
        if (currentLanguage is not (languageVietnamese or languageEnglish or languageIndonesian)) return;
        textLanguage = currentLanguage;
        LoginScreen.titleLogo = GameView.loadImage(currentLanguage == languageVietnamese ? "/mainImage/logo1.png" : "/mainImage/logo1E.png");
        ServerSelectScreen.linkText = supportSite;
    }

    private static string pick(string vietnamese, string english, string indonesian) => textLanguage switch
    {
        languageVietnamese => vietnamese,
        languageEnglish => english,
        _ => indonesian,
    };

    /// <summary>For lists, which are made once: in the order of the languages' numbers.</summary>
    private static T pick<T>(T[] byLanguage) => byLanguage[textLanguage];
}
