namespace Vorlan;

public partial class Controller : MessageHandler
{
    public const int MAIN_SESSION = 1;
    public const int SECOND_SESSION = 2;
    public static Controller? instance;
    public static int connectOkPending;
    public static int connectFailPending;
    public static int disconnectPending;
    public static bool isDownloading;
    public static bool queuePaused;
    public static readonly ObjectTable<string, int[][]> mobFrameTables = new();
    public static Controller getInstance() => throw new NotImplementedException();
    public void onMessage(Message message) => throw new NotImplementedException();
    public void onConnectionFail(bool isMainSession) => throw new NotImplementedException();
    public void onDisconnected(bool isMainSession) => throw new NotImplementedException();
    public void onConnectOK(bool isMainSession) => throw new NotImplementedException();
    private void dispatch(Message msg) => throw new NotImplementedException();
    public static Char? findChar(int charId) => throw new NotImplementedException();
    public static sbyte[] readBytes(DataReader reader, int length) => throw new NotImplementedException();
}
