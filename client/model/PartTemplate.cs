namespace Vorlan;

/// <summary>One body part of a character's look: a picture for each pose.</summary>
public class PartTemplate
{
    private static readonly int[] imageCounts = [3, 17, 14, 2];

    /// <summary>0 head, 1 body, 2 leg, 3 other.</summary>
    public int type;

    /// <summary>Null for any other type; single entries are null until they are filled.</summary>
    public PartImage?[]? images;

    public PartTemplate(int type)
    {
        this.type = type;
        if (type >= 0 && type < imageCounts.Length) images = new PartImage?[imageCounts[type]];
    }

    /// <summary>The part of an id; null without one.</summary>
    public static PartTemplate? find(int id) => (uint)id < (uint)GameScreen.partTable.Length ? GameScreen.partTable[id] : null;

    /// <summary>The image that a pose needs; null when the part has none for it.</summary>
    public PartImage? findImage(int[] pose) => images != null && pose[0] < images.Length ? images[pose[0]] : null;

    /// <summary>
    /// Draws the image that a pose needs. A pose entry, from <see cref="Char.FRAME_TABLE"/>, holds the image's number and
    /// its place to the right of and above the feet.
    /// </summary>
    public void paint(Graphics g, int[] pose, int x, int y, int dir)
    {
        if (findImage(pose) is not { } image) return;
        int imageY = y + image.dy - pose[2];
        if (dir == 1)
        {
            SmallImageCache.drawSmallImage(g, image.imageId, x + pose[1] + image.dx, imageY, Graphics.TRANSFORM_NONE, 0);
        }
        else
        {
            SmallImageCache.drawSmallImage(g, image.imageId, x - pose[1] - image.dx, imageY, Graphics.TRANSFORM_MIRROR, StaticTables.TOP_RIGHT);
        }
    }
}

/// <summary>A small image and its place beside the part's anchor.</summary>
public class PartImage
{
    public short imageId;
    public sbyte dx;
    public sbyte dy;
}
