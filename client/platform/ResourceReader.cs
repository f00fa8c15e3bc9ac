namespace Vorlan;

/// <summary>Reads a data file of the application, or bytes already in memory.</summary>
public class ResourceReader
{
    public readonly DataReader reader;

    /// <summary>Opens the resource of that path; one that is missing is an error.</summary>
    public ResourceReader(string path)
    {
        byte[] data = ResourceLoader.loadBytes(path) ?? throw new FileNotFoundException("No resource " + path);
        reader = new DataReader(ArrayConvert.toSigned(data));
    }

    public ResourceReader(sbyte[] data) => reader = new DataReader(data);

    public static ResourceReader? open(string path)
    {
        byte[]? data = ResourceLoader.loadBytes(path);
        return data == null ? null : new ResourceReader(ArrayConvert.toSigned(data));
    }

    public sbyte readByte() => reader.readByte();

    public int readUnsignedByte() => reader.readUnsignedByte();

    public short readShort() => reader.readShort();

    public string readUTF() => reader.readUTF();

    public int available() => reader.available();

    public void close() => reader.close();
}

/// <summary>
/// Finds the application's resources: a file under "res" beside the program, or else an entry of the resource pack.
/// </summary>
public static class ResourceLoader
{
    /// <summary>The folder that holds "res" and the pack.</summary>
    public static string folder = AppContext.BaseDirectory;

    private static ResourcePack? pack;

    /// <summary>Opens a data file such as "/mymap/5"; null when there is none.</summary>
    public static ResourceReader? openResource(string path) => ResourceReader.open(Main.res + path);

    /// <summary>The contents of the resource with that path, as it stands or with one of the endings.</summary>
    public static byte[]? loadBytes(string path, params ReadOnlySpan<string> extensions)
    {
        try
        {
            if (findFile(path, extensions) is { } file) return File.ReadAllBytes(file);
            return openPack().find(path, extensions) is { } entry ? openPack().read(entry) : null;
        }
        catch (Exception failure)
        {
            DebugLog.warning($"Resource {path} can't be read: {failure.Message}");
            return null;
        }
    }

    public static bool exists(string path, params ReadOnlySpan<string> extensions) =>
        findFile(path, extensions) != null || openPack().find(path, extensions) != null;

    private static string? findFile(string path, ReadOnlySpan<string> extensions)
    {
        string file = Path.Combine(folder, path);
        if (File.Exists(file)) return file;
        foreach (string extension in extensions)
        {
            if (File.Exists(file + extension)) return file + extension;
        }
        return null;
    }

    private static ResourcePack openPack()
    {
        var current = pack;
        if (current?.folder != folder) pack = current = new ResourcePack(folder);
        return current;
    }
}
