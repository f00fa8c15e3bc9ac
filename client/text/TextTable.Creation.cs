namespace Vorlan;

public static partial class TextTable
{
    public static string gameTitle = "";
    public static string character = "";
    public static string accountServer = "";
    public static string charNameMissing = "";
    public static string charNameTooShort = "";
    public static string charNameTooLong = "";
    public static string charNameMustChange = "";
    public static string charNameLabel = "";
    public static string planet = "";
    public static string[] charPartLabels = ["", "", ""];
    public static string[] raceNames = ["", "", ""];
    public static string newCharacter = "";
    public static string[][] hairStyleNames = [["", "", ""], ["", "", ""], ["", "", ""]];
    public static string notRegistered = "";
}
