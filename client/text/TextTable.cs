namespace Vorlan;

/// <summary>Every text of the client that doesn't come from the server, in the current language.</summary>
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

    /// <summary>Fills the table and changes the title logo; an unknown language is remembered and changes nothing else.</summary>
    public static void setLanguage(int language)
    {
        currentLanguage = (sbyte)language;
        switch (currentLanguage)
        {
            case languageVietnamese:
                LoginScreen.titleLogo = GameView.loadImage("/mainImage/logo1.png");
                TextVietnamese.fill();
                break;
            case languageEnglish:
                LoginScreen.titleLogo = GameView.loadImage("/mainImage/logo1E.png");
                TextEnglish.fill();
                break;
            case languageIndonesian:
                LoginScreen.titleLogo = GameView.loadImage("/mainImage/logo1E.png");
                TextIndonesian.fill();
                break;
            default:
                return;
        }
        ServerSelectScreen.linkText = supportSite;
    }
}
