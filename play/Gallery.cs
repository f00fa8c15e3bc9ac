namespace Vorlan.Play;

/// <summary>Shows every part of the interface kit, one after the other and in each language, with the client's real classes.</summary>
public static class Gallery
{
    public const string option = "--gallery";

    /// <summary>Starts the client and opens the gallery in place of the logo.</summary>
    public static int run(string[] args)
    {
        Vorlan.Program.started = () => new GalleryScreen().open(0);
        return Vorlan.Program.Main([.. args.Where(arg => arg != option)]);
    }
}
