namespace Vorlan;

/// <summary>Loads the pictures of the client, and those that a server sent in their place.</summary>
public partial class GameView
{
    /// <summary>The picture of the current zoom level from the client's resources, none when there is no such file.</summary>
    public static Image? loadImage(string name)
    {
        try
        {
            return Image.createFromPath(pathOfImage(name));
        }
        catch (Exception)
        {
            return null;
        }
    }

    /// <summary>Like <see cref="loadImage"/>, for pictures that the client needn't have because a server sends them.</summary>
    public static Image? findImage(string name) => hasImage(name) ? loadImage(name) : null;

    public static bool hasImage(string name) => ResourceLoader.exists(pathOfImage(name), ".png");

    /// <summary>A picture of the interface or a figure by its short name: "btnl" is /mainImage/myTexture2dbtnl.png.</summary>
    public static Image? loadMainImage(string name) => loadImage("/mainImage/myTexture2d" + name + ".png");

    /// <summary>Like <see cref="findImage"/>, with the copy that a server sent earlier in place of a missing file.</summary>
    public static Image? loadImageStored(string name)
    {
        if (findImage(name) is { } image) return image;

        string path = pathOfImage(name);
        string record = "x" + Graphics.zoom + path[(path.LastIndexOf('/') + 1)..];
        try
        {
            if (LocalStore.loadRecord(record) is not { } data) return null;
            if (Image.decode(data) is { } stored) return stored;
            LocalStore.deleteRecord(record);
            // The server sends its files anew only when they don't count as complete.
            LocalStore.deleteRecord("ResVersion");
        }
        catch (Exception failure)
        {
            DebugLog.failure($"The stored picture {name} can't be read: ", failure);
        }
        return null;
    }

    /// <summary>Resources are looked up without their extension.</summary>
    public static string fixImagePath(string path) => path.Replace(".png", "");

    private static string pathOfImage(string name) => fixImagePath(Main.res + "/x" + Graphics.zoom + name);
}
