namespace Vorlan;

public static partial class TextTable
{
    public static string continuePlaying = "";
    public static string connectFailed = "";
    public static string noAnswer = "";
    public static string cannotStore = "";
    public static string lowGraphics = "";
    public static string highGraphics = "";
    public static string playedBeforeQuestion = "";
    public static string playedBeforeSuffix = "";
    public static string selectServer = "";
    public static string connecting = "";
    public static string loggingIn = "";
    public static string loading = "";
    public static string downloading = "";
    public static string selectServerShort = "";
    public static string errorRestart = "";
    public static string lostConnection = "";
    public static string cannotConnect = "";
    public static string updateCommand = "";
    public static string server = "";
    public static string restartToUpdateData = "";
    public static string playGame = "";
    public static string noAccount = "";
    public static string downloadDataPrompt = "";
    public static string cancelDownload = "";
    public static string download = "";
    public static string clearData = "";
    public static string clearDataExplanation = "";
    public static string newGame = "";
    public static string playAccount = "";
}
