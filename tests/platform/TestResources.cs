namespace Vorlan.Tests;

/// <summary>A resource folder of the test's own, in place of the shipped pack.</summary>
public sealed class TestResources : IDisposable
{
    private readonly string usualFolder = ResourceLoader.folder;

    public readonly string folder = Directory.CreateTempSubdirectory("vorlan-res").FullName;

    public TestResources() => ResourceLoader.folder = folder;

    /// <summary>Adds a file under "res".</summary>
    public void add(string path, sbyte[] data)
    {
        string file = Path.Combine(folder, Main.res, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, ArrayConvert.toUnsigned(data));
    }

    public void add(string path, Texture picture) => add(path, ArrayConvert.toSigned(picture.encode()));

    public void Dispose()
    {
        ResourceLoader.folder = usualFolder;
        Directory.Delete(folder, recursive: true);
    }
}
