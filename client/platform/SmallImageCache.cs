namespace Vorlan;

/// <summary>
/// Draws the small pictures of items, skills, effects and people by their number. They are cut from five sheets, or
/// come one by one from the resources, the local records or the server, which is asked once for each.
/// </summary>
public static class SmallImageCache
{
    private const int sheetCount = 5;
    private const int largestCellValue = 255;
    private const int checkModulus = 127;
    private const int longestWaitMs = 5000;
    /// <summary>The sheet whose pictures are never cut into frames.</summary>
    private const int framelessSheet = 4;

    /// <summary>For each picture its sheet, x, y, width and height.</summary>
    public static int[][]? cells;
    public static Image?[]? sheets;
    /// <summary>The pictures that came one by one.</summary>
    public static FrameStrip?[] entries = [];
    /// <summary>Stands in an entry while its picture is on its way.</summary>
    public static Image? placeholder;
    public static sbyte[]? checkBytes;

    public static void drawSmallImage(Graphics g, int id, int x, int y, int transform, int anchor)
    {
        if (isWaitingForCells()) return;
        if (findCell(id) is { } cell && sheets![cell[0]] is { } sheet)
        {
            g.drawRegion(sheet, cell[1], cell[2], cell[3], cell[4], transform, x, y, anchor);
        }
        else if (findEntry(id) is { } entry)
        {
            entry.drawWhole(g, transform, x, y, anchor);
        }
    }

    /// <summary>Draws one frame of a picture whose frames stand below each other, each as far down as it is wide.</summary>
    public static void drawSmallImageFrame(Graphics g, int id, int frame, int x, int y, int frameWidth, int frameHeight, int transform, int anchor)
    {
        if (isWaitingForCells()) return;
        if (findCell(id) is { } cell && cell[0] != framelessSheet && sheets![cell[0]] is { } sheet)
        {
            g.drawRegion(sheet, cell[1], cell[2] + frame * frameWidth, frameWidth, frameHeight, transform, x, y, anchor);
        }
        else if (findEntry(id) is { } entry)
        {
            entry.drawFrame(g, transform, frame, x, y, frameWidth, frameHeight, anchor);
        }
    }

    /// <summary>Fills the entry from the resources or a stored record, or else asks the server for the picture.</summary>
    public static void requestImage(int id)
    {
        if (!isKnown(id)) return;
        var image = loadResource(id) ?? loadStored(id);
        entries[id] = new FrameStrip(image ?? placeholder);
        if (image != null) return;
        entries[id]!.awaitedUntil = GameView.timeNow + longestWaitMs;
        RequestService.getInstance().requestIcon(id);
    }

    /// <summary>
    /// False while the picture is on its way; a missing one is asked for. One that doesn't come is waited for only for a
    /// while, so that it takes nothing else with it.
    /// </summary>
    public static bool isReady(int id)
    {
        if (isWaitingForCells()) return false;
        if (isOnSheet(id) || !isKnown(id)) return true;
        if (entries[id] == null) requestImage(id);
        return entries[id]!.awaitedUntil <= GameView.timeNow;
    }

    /// <summary>Reads the table of cells that the server sent with the game data.</summary>
    public static void loadCells()
    {
        try
        {
            sbyte[] record = LocalStore.loadRecord("VL_image") ?? throw new FileNotFoundException("VL_image is missing");
            const int cellSize = 9;
            var reader = new DataReader(record);
            int[][] loaded = new int[reader.checkedCount(reader.readShort(), cellSize)][];
            for (int i = 0; i < loaded.Length; i++)
            {
                loaded[i] = [reader.readUnsignedByte(), reader.readShort(), reader.readShort(), reader.readShort(), reader.readShort()];
            }
            cells = loaded;
        }
        catch (Exception failure)
        {
            DebugLog.failure("The table of small pictures can't be read: ", failure);
            GameScreen.dataVersion = -1;
        }
    }

    public static void loadBigSheets()
    {
        if (sheets != null) return;
        sheets = new Image?[sheetCount];
        for (int i = 0; i < sheetCount; i++) sheets[i] = GameView.loadImageStored($"/img/Big{i}.png");
    }

    public static void initPlaceholder() => placeholder = Image.createFromRgb([0], 1, 1, false);

    /// <summary>Forgets the pictures that never came, so that a new connection asks for them again.</summary>
    public static void dropPlaceholders()
    {
        for (int i = 0; i < entries.Length; i++)
        {
            if (entries[i]?.image == placeholder) entries[i] = null;
        }
    }

    /// <summary>In the game no picture is asked for before it is known which ones lie on the sheets.</summary>
    private static bool isWaitingForCells() => sheets != null && cells == null && GameView.currentScreen is GameScreen;

    private static bool isKnown(int id) => (uint)id < (uint)entries.Length;

    /// <summary>The picture's place on a sheet, or null when it has none that can be used.</summary>
    private static int[]? findCell(int id)
    {
        if (sheets == null || cells == null || (uint)id >= (uint)cells.Length) return null;
        int[] cell = cells[id];
        bool isUsable = cell[0] < sheetCount && cell[1] <= largestCellValue && cell[2] <= largestCellValue
            && cell[3] <= largestCellValue && cell[4] <= largestCellValue;
        return isUsable ? cell : null;
    }

    private static bool isOnSheet(int id) => findCell(id) is { } cell && sheets![cell[0]] != null;

    /// <summary>The picture's own entry. A missing one is asked for and not drawn in this frame.</summary>
    private static FrameStrip? findEntry(int id)
    {
        if (!isKnown(id)) return null;
        if (entries[id] is { } entry) return entry;
        requestImage(id);
        return null;
    }

    private static Image? loadResource(int id)
    {
        // Most of these pictures aren't shipped: asking first keeps the log free of them.
        string name = $"/SmallImage/Small{id}.png";
        return ResourceLoader.exists($"{Main.res}/x{Graphics.zoom}{name}") ? GameView.loadImage(name) : null;
    }

    private static Image? loadStored(int id)
    {
        if (Graphics.zoom == 1) return null;
        string name = $"{Graphics.zoom}Small{id}";
        if (LocalStore.loadRecord(name) is not { } record) return null;
        if (checkBytes != null && record.Length % checkModulus != checkBytes[id]) return null;
        if (Image.decode(record) is { } image) return image;
        LocalStore.deleteRecord(name);
        return null;
    }
}
