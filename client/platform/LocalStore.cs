namespace Vorlan;

public static class LocalStore
{
    public static string folder = "";
    public static int status;
    public static sbyte[]? pendingData;
    public static string pendingName = "";
    public const int waitStepMs = 5;
    public const int waitRounds = 500;
    public static void saveRecord(string name, sbyte[]? data) => throw new NotImplementedException();
    public static sbyte[]? loadRecord(string name) => throw new NotImplementedException();
    public static void saveString(string name, string text) => throw new NotImplementedException();
    public static string? loadString(string name) => throw new NotImplementedException();
    public static void saveByteRecord(string name, int value) => throw new NotImplementedException();
    public static int loadByteRecord(string name) => throw new NotImplementedException();
    public static void saveLink(string link) => throw new NotImplementedException();
    public static void deleteRecord(string name) => throw new NotImplementedException();
    public static void clearAll() => throw new NotImplementedException();
    public static void clearPictureRecords() => throw new NotImplementedException();
    public static void update() => throw new NotImplementedException();
    private static void saveRecordDirect(string name, sbyte[] data) => throw new NotImplementedException();
    private static sbyte[]? loadRecordDirect(string name) => throw new NotImplementedException();
    private static void postSave(string name, sbyte[] data) => throw new NotImplementedException();
    private static sbyte[]? postLoad(string name) => throw new NotImplementedException();
}
