namespace Vorlan;

public static partial class TextTable
{
    public static string notEnough = "";
    public static string functionInMaintenance = "";
    public static string wait = "";
    public static string pleaseWait = "";
    public static string billionSuffix = "";
    public static string millionSuffix = "";
    public static string menu = "";
    public static string close = "";
    public static string on = "";
    public static string off = "";
    public static string enable = "";
    public static string clear = "";
    public static string view = "";
    public static string continueReading = "";
    public static string next = "";
    public static string use = "";
    public static string sort = "";
    public static string yes = "";
    public static string no = "";
    public static string exitCommand = "";
    public static string ok = "";
    public static string retry = "";
    public static string uncheck = "";
    public static string accept = "";
    public static string cancel = "";
    public static string select = "";
    public static string openLink = "";
    public static string quitQuestion = "";
    public static string back = "";
    public static string goldWord = "";
    public static string gemWord = "";
    public static string rubyWord = "";
    public static string month = "";
    public static string week = "";
    public static string day = "";
    public static string hour = "";
    public static string second = "";
    public static string minute = "";
    /// <summary>Stands right behind the number.</summary>
    public static string minuteShort = "";
    public static string forever = "";
    public static string timesSuffix = "";
    public static string levelLabel = "";
    public static string ago = "";
    public static string free = "";
    public static string freeLine1 = "";
    public static string freeLine2 = "";
    public static string page = "";
    public static string remain = "";
}
