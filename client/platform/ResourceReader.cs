namespace Vorlan;

public class ResourceReader
{
    public const int waitStepMs = 5;
    public const int waitRounds = 500;
    public static ResourceReader? loadedReader;
    public static int loadState;
    public static string loadPath = "";
    public readonly DataReader reader;
    public ResourceReader(string path) => throw new NotImplementedException();
    public ResourceReader(sbyte[] data) => throw new NotImplementedException();
    public static ResourceReader? open(string path) => throw new NotImplementedException();
    public sbyte readByte() => throw new NotImplementedException();
    public int readUnsignedByte() => throw new NotImplementedException();
    public short readShort() => throw new NotImplementedException();
    public string readUTF() => throw new NotImplementedException();
    public int available() => throw new NotImplementedException();
    public void close() => throw new NotImplementedException();
    public static void update() => throw new NotImplementedException();
}

public static class ResourceLoader
{
    public static string folder = AppContext.BaseDirectory;
    public static ResourceReader? openResource(string path) => throw new NotImplementedException();
    public static byte[]? loadBytes(string path, params string[] extensions) => throw new NotImplementedException();
}
