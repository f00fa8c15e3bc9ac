namespace Vorlan;

public static partial class Controller2
{
    private static void handleAccountInfo(Message msg) => throw new NotImplementedException();
    private static void handleChangeServer(Message msg) => throw new NotImplementedException();
    private static void handleLoginWait(Message msg) => throw new NotImplementedException();
    private static void handleRelogin(Message msg) => throw new NotImplementedException();
    private static void handleGuestLogin(Message msg) => throw new NotImplementedException();
    private static void handlePing(Message msg) => throw new NotImplementedException();
    private static void handlePing2(Message msg) => throw new NotImplementedException();
    private static void handleStoredRecord(Message msg) => throw new NotImplementedException();
    private static void storeRecord(DataReader reader) => throw new NotImplementedException();
    private static void sendRecord(DataReader reader) => throw new NotImplementedException();
    private static void handleImageSources(Message msg) => throw new NotImplementedException();
    private static void handleAdvert(Message msg) => throw new NotImplementedException();
}
