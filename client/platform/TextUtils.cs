namespace Vorlan;

public static class TextUtils
{
    public static string formatCountdown(int seconds) => throw new NotImplementedException();
    public static string formatTimeLeft(int seconds) => throw new NotImplementedException();
    public static string formatNumberGrouped(long amount) => throw new NotImplementedException();
    public static string formatDateHour(int seconds) => throw new NotImplementedException();
    public static string formatClockTime(long time) => throw new NotImplementedException();
    public static sbyte[]? readByteArray(Message message) => throw new NotImplementedException();
    public static sbyte[]? readByteArrayFromReader(DataReader reader) => throw new NotImplementedException();
    public static string replace(string text, string oldText, string newText) => throw new NotImplementedException();
    public static int randomInt(int max) => throw new NotImplementedException();
}
