namespace Vorlan;

/// <summary>The three parts of a figure in one of the poses of <see cref="Char.FRAME_TABLE"/>.</summary>
public readonly record struct Figure(PartTemplate? head, PartTemplate? leg, PartTemplate? body, int pose)
{
    /// <summary>False while a picture is on its way; all that are missing are asked for.</summary>
    public bool isReady()
    {
        int[][] places = Char.FRAME_TABLE[pose];
        return isReady(head, places[Char.PART_HEAD]) & isReady(leg, places[Char.PART_LEG]) & isReady(body, places[Char.PART_BODY]);
    }

    /// <summary>Paints the figure with its feet at a point.</summary>
    public void paint(Graphics g, int x, int y, int dir)
    {
        int[][] places = Char.FRAME_TABLE[pose];
        head?.paint(g, places[Char.PART_HEAD], x, y, dir);
        leg?.paint(g, places[Char.PART_LEG], x, y, dir);
        body?.paint(g, places[Char.PART_BODY], x, y, dir);
    }

    private static bool isReady(PartTemplate? part, int[] place) =>
        part?.findImage(place) is not { } image || SmallImageCache.isReady(image.imageId);
}
