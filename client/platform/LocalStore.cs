using System.Runtime.InteropServices;

namespace Vorlan;

/// <summary>
/// The client's local state as named records, one file each. Files are touched on the main thread only: other
/// threads leave their request in a single slot, which the tick serves.
/// </summary>
public static class LocalStore
{
    private const int idle = 0;
    private const int busy = 1;
    private const int saveRequested = 2;
    private const int loadRequested = 3;
    public const int waitStepMs = 5;
    public const int waitRounds = 500;
    /// <summary>Ends the names of files still being written. No record's name can hold it.</summary>
    private const char unfinishedMark = '~';

    /// <summary>The folder of the records, which belongs to this client alone.</summary>
    public static string folder = Path.Combine(PasswordVault.userFolder, "records");

    public static int status;
    public static sbyte[]? pendingData;
    public static string pendingName = "";
    private static readonly Lock posting = new();

    /// <summary>By file: names and passwords that the disk didn't take. They hold for this run.</summary>
    private static readonly Dictionary<string, string> unsaved = [];

    /// <summary>Keeps the records below a folder that the player chose, and may hold his own files: clearing deletes all that lies beside a record.</summary>
    public static void keepBelow(string chosen)
    {
        // Earlier clients kept them in the chosen folder itself.
        bool isOld = File.Exists(Path.Combine(chosen, "lastZoomlevel"));
        folder = isOld ? chosen : Path.Combine(chosen, "records");
    }

    /// <summary>Saves the bytes under the name. On the main thread a failure reaches the caller.</summary>
    public static void saveRecord(string name, sbyte[]? data)
    {
        ArgumentNullException.ThrowIfNull(data);
        if (Main.isMainThread()) saveRecordDirect(name, data);
        else postSave(name, data);
    }

    /// <summary>The record's bytes, or null when it is missing or can't be read.</summary>
    public static sbyte[]? loadRecord(string name) => Main.isMainThread() ? loadRecordDirect(name) : postLoad(name);

    /// <summary>
    /// Saves a text; remembered passwords are stored encrypted. A failure is logged and answered with false; a name or
    /// password of the player then holds until the client ends.
    /// </summary>
    public static bool saveString(string name, string text)
    {
        try
        {
            if (!isPassword(name)) saveRecord(name, encode(text));
            else if (!holdsPassword(name, text)) saveRecord(name, PasswordVault.protect(name, text));
            if (isAccount(name)) unsaved.Remove(fileOf(name));
            return true;
        }
        catch (Exception failure)
        {
            DebugLog.warning($"Record {name} was not saved: {failure.Message}");
            if (isAccount(name)) unsaved[fileOf(name)] = text;
            return false;
        }
    }

    /// <summary>The same password would look new each time that it is encrypted.</summary>
    private static bool holdsPassword(string name, string text) =>
        loadRecord(name) is { } data && PasswordVault.isProtected(data) && PasswordVault.reveal(name, data) == text;

    private static sbyte[]? encode(string text)
    {
        var writer = new ByteWriter();
        writer.writeUTF(text);
        return writer.toByteArray();
    }

    /// <summary>The saved text, or null when there is none.</summary>
    public static string? loadString(string name)
    {
        try
        {
            if (isAccount(name) && unsaved.TryGetValue(fileOf(name), out string? text)) return text;
            if (loadRecord(name) is not { } data) return null;
            if (isPassword(name) && PasswordVault.isProtected(data)) return PasswordVault.reveal(name, data);
            return new ResourceReader(data).readUTF();
        }
        catch (Exception failure)
        {
            DebugLog.warning($"Record {name} can't be read: {failure.Message}");
            return null;
        }
    }

    /// <summary>Saves a switch as 1 or 0.</summary>
    public static void saveSwitch(string name, bool isOn) => saveByteRecord(name, isOn ? 1 : 0);

    /// <summary>Saves the low byte of the value. A failure is logged.</summary>
    public static void saveByteRecord(string name, int value)
    {
        try
        {
            saveRecord(name, [(sbyte)value]);
        }
        catch (Exception failure)
        {
            DebugLog.warning($"Record {name} was not saved: {failure.Message}");
        }
    }

    /// <summary>The saved byte, or -1 when there is none.</summary>
    public static int loadByteRecord(string name) => loadRecord(name) is { Length: > 0 } data ? data[0] : -1;

    public static void saveLink(string link) => saveString("VLIPlink", link);

    /// <summary>How many records have a number for a name, as those of the server.</summary>
    public static int countNumbered() =>
        Directory.Exists(folder) ? Directory.EnumerateFiles(folder).Count(file => int.TryParse(Path.GetFileName(file), out _)) : 0;

    public static void deleteRecord(string name)
    {
        try
        {
            string file = fileOf(name);
            if (File.Exists(file)) File.Delete(file);
        }
        catch (Exception failure)
        {
            DebugLog.warning($"Record {name} was not deleted: {failure.Message}");
        }
    }

    /// <summary>Deletes every record. One that resists doesn't save the others; it is reported at the end.</summary>
    public static void clearAll() => deleteFiles(_ => true);

    /// <summary>Deletes every record but the names and passwords of guests, without which their characters are lost.</summary>
    public static void clearAllButGuests() => deleteFiles(name => !isGuest(name));

    /// <summary>Deletes the pictures that were stored for one zoom, and with them the mark that the server's files are complete.</summary>
    public static void clearPictureRecords() => deleteFiles(name => isPictureRecord(name) || name == "ResVersion");

    /// <summary>Deletes what a killed client had half written. What is young may be another client's, and "notes~" the player's.</summary>
    public static void clearUnfinished() => deleteFiles(name =>
        name.Split(unfinishedMark) is [_, var process] && int.TryParse(process, out _)
        && DateTime.UtcNow - File.GetLastWriteTimeUtc(Path.Combine(folder, name)) > TimeSpan.FromMinutes(1));

    /// <summary>Serves the request of another thread. The first step of every tick.</summary>
    public static void update()
    {
        int request = Volatile.Read(ref status);
        if (request is not (saveRequested or loadRequested)) return;
        Volatile.Write(ref status, busy);
        try
        {
            if (request == loadRequested) pendingData = loadRecordDirect(pendingName);
            else saveRecordDirect(pendingName, pendingData!);
        }
        finally
        {
            Volatile.Write(ref status, idle);
        }
    }

    private static bool isAccount(string name) => name is "acc" or "pass" || isGuest(name);

    private static bool isGuest(string name) =>
        name.StartsWith("userAo", StringComparison.Ordinal) || name.StartsWith("passAo", StringComparison.Ordinal);

    private static bool isPassword(string name) => name == "pass" || name.StartsWith("passAo", StringComparison.Ordinal);

    /// <summary>"x" and a zoom, or a zoom and one of the prefixes of pictures that the server sent.</summary>
    private static bool isPictureRecord(string name)
    {
        if (name.Length < 2) return false;
        if (name[0] == 'x') return char.IsAsciiDigit(name[1]);
        if (!char.IsAsciiDigit(name[0])) return false;
        var rest = name.AsSpan(1);
        return rest.StartsWith("Small") || rest.StartsWith("bgItem") || rest.StartsWith("ImgByName_");
    }

    private static void deleteFiles(Func<string, bool> isChosen)
    {
        if (!Directory.Exists(folder)) return;
        Exception? firstFailure = null;
        foreach (string file in Directory.GetFiles(folder))
        {
            if (!isChosen(Path.GetFileName(file))) continue;
            try
            {
                File.Delete(file);
            }
            catch (Exception failure)
            {
                firstFailure ??= failure;
            }
        }
        if (firstFailure != null) throw new IOException("Some records were not deleted: " + firstFailure.Message, firstFailure);
    }

    /// <summary>Parts of some names come from the server: whatever they hold, the file lies in the folder.</summary>
    private static string fileOf(string name)
    {
        string fileName = Uri.EscapeDataString(name).Replace(unfinishedMark.ToString(), "%7E");
        string root = Path.GetFullPath(folder);
        string file = Path.GetFullPath(Path.Combine(root, fileName));
        if (fileName.Length == 0 || Path.GetDirectoryName(file) != Path.TrimEndingDirectorySeparator(root))
        {
            throw new ArgumentException($"\"{name}\" can't name a record");
        }
        return file;
    }

    /// <summary>
    /// Writes beside the old file and then takes its place, so that no crash leaves half a record. What the record holds
    /// already isn't written again.
    /// </summary>
    private static void saveRecordDirect(string name, sbyte[] data)
    {
        string file = fileOf(name);
        if (loadRecordDirect(name) is { } stored && stored.AsSpan().SequenceEqual(data)) return;
        string unfinished = file + unfinishedMark + Environment.ProcessId;
        Directory.CreateDirectory(folder);
        try
        {
            using (var stream = File.Create(unfinished))
            {
                stream.Write(MemoryMarshal.AsBytes(data.AsSpan()));
                // A power cut must not leave an empty file under the name. Pictures come by the hundred and are asked for again.
                if (!isPictureRecord(name)) stream.Flush(flushToDisk: true);
            }
            File.Move(unfinished, file, overwrite: true);
        }
        catch
        {
            File.Delete(unfinished);
            throw;
        }
    }

    private static sbyte[]? loadRecordDirect(string name)
    {
        try
        {
            string file = fileOf(name);
            return File.Exists(file) ? ArrayConvert.toSigned(File.ReadAllBytes(file)) : null;
        }
        catch (Exception failure)
        {
            DebugLog.warning($"Record {name} can't be read: {failure.Message}");
            return null;
        }
    }

    private static void postSave(string name, sbyte[] data)
    {
        lock (posting)
        {
            if (Volatile.Read(ref status) != idle)
            {
                DebugLog.error($"Cannot save RMS {name} because current is saving {pendingName}");
                return;
            }
            pendingName = name;
            pendingData = data;
            Volatile.Write(ref status, saveRequested);
        }
        if (!waitForTick()) DebugLog.error($"TOO LONG TO SAVE RMS {name}");
    }

    private static sbyte[]? postLoad(string name)
    {
        lock (posting)
        {
            if (Volatile.Read(ref status) != idle)
            {
                DebugLog.error($"Cannot load RMS {name} because current is loading {pendingName}");
                return null;
            }
            pendingName = name;
            pendingData = null;
            Volatile.Write(ref status, loadRequested);
        }
        if (!waitForTick()) DebugLog.error($"TOO LONG TO LOAD RMS {name}");
        return pendingData;
    }

    private static bool waitForTick()
    {
        for (int round = 0; round < waitRounds; round++)
        {
            Thread.Sleep(waitStepMs);
            if (Volatile.Read(ref status) == idle) return true;
        }
        return false;
    }
}
