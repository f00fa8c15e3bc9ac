namespace Vorlan;

/// <summary>
/// Arrays hold one entry per race; those of tiles and items are null until
/// CreateCharacterScreen.buildScenes fills them, and setupScene skips a null entry.
/// </summary>
public static class FrameTables
{
    public static readonly string[] SCENE_TILES = [];
    public static readonly string[] SCENE_ITEMS = [];
    public static int[] width = new int[3];
    public static int[] height = new int[3];
    public static int[] pixelWidth = new int[3];
    public static int[] pixelHeight = new int[3];
    public static int[]?[] tiles = new int[3][];
    public static int[]?[] tileFlags = new int[3][];
    public static ObjectList<BackgroundItem>?[] items = new ObjectList<BackgroundItem>?[3];
}
