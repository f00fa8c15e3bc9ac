using System.Globalization;

namespace Vorlan;

/// <summary>Short texts for times and amounts, and the byte blocks of messages and records.</summary>
public static class TextUtils
{
    private const int serverClockOffsetHours = 7;
    /// <summary>From here on times are shown in hours, and from the next in days.</summary>
    private const int hoursFrom = 3660;
    private const int daysFrom = 90000;

    private static readonly NumberFormatInfo dottedGroups = new() { NumberGroupSeparator = "." };

    /// <summary>Minutes and seconds as 01:30, later 2h5' and 1d3h.</summary>
    public static string formatCountdown(int seconds)
    {
        if (seconds >= hoursFrom) return formatHours(seconds);
        int minutes = seconds > 60 ? seconds / 60 : 0;
        return $"{minutes:00}:{seconds - minutes * 60:00}";
    }

    /// <summary>Whole minutes as 5ph, at least one, later 2h5' and 1d3h.</summary>
    public static string formatTimeLeft(int seconds)
    {
        if (seconds >= hoursFrom) return formatHours(seconds);
        return Math.Max(seconds / 60, 1) + "ph";
    }

    private static string formatHours(int seconds) => seconds >= daysFrom
        ? $"{seconds / 86400}d{seconds / 3600 % 24}h"
        : $"{seconds / 3600}h{seconds / 60 % 60}'";

    /// <summary>The amount with a point between groups of three digits.</summary>
    public static string formatNumberGrouped(long amount) => amount.ToString("N0", dottedGroups);

    /// <summary>Day, month, year and hour, in UTC, of seconds since 1970.</summary>
    public static string formatDateHour(int seconds)
    {
        var time = DateTimeOffset.FromUnixTimeSeconds(seconds);
        return $"{time.Day}/{time.Month}/{time.Year} {time.Hour}h";
    }

    /// <summary>The server's hour and minute for milliseconds since 1970.</summary>
    public static string formatClockTime(long time)
    {
        var serverTime = DateTimeOffset.FromUnixTimeMilliseconds(time).AddHours(serverClockOffsetHours);
        return $"{serverTime.Hour}h{serverTime.Minute}m";
    }

    /// <summary>A byte block (a four-byte count, then the bytes), or null when it can't be read.</summary>
    public static sbyte[]? readByteArray(Message message) => readByteArrayFromReader(message.reader);

    public static sbyte[]? readByteArrayFromReader(DataReader reader)
    {
        try
        {
            sbyte[] block = new sbyte[reader.checkedCount(reader.readInt(), 1)];
            reader.readInto(block);
            return block;
        }
        catch (Exception failure)
        {
            DebugLog.failure("A block of bytes can't be read: ", failure);
            return null;
        }
    }

    public static string replace(string text, string oldText, string newText) => oldText.Length == 0 ? text : text.Replace(oldText, newText);

    /// <summary>0 to max - 1.</summary>
    public static int randomInt(int max) => Util.random(max);
}
