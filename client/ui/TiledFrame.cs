namespace Vorlan;

/// <summary>
/// A frame of eight square tiles, which lie below each other in one picture: corner, edge and corner of the upper side,
/// the left and the right edge, then the lower side. The edges are joined once, so that each is one draw and not dozens.
/// </summary>
public sealed class TiledFrame(int fillColor)
{
    private const int tile = 10;
    private const int edgeTiles = 32;
    private const int topLeft = 0, top = 1, topRight = 2, left = 3, right = 4, bottomLeft = 5, bottom = 6, bottomRight = 7;

    private readonly Image?[] edges = new Image?[8];
    private Image? source;

    public void paint(Graphics g, Image? tiles, int x, int y, int w, int h)
    {
        if (tiles != source) joinEdges(tiles);
        int lastX = x + w - tile;
        int lastY = y + h - tile;
        paintCorner(g, topLeft, x, y);
        paintCorner(g, topRight, lastX, y);
        paintCorner(g, bottomLeft, x, lastY);
        paintCorner(g, bottomRight, lastX, lastY);
        paintEdge(g, top, x + tile, y, w, true);
        paintEdge(g, left, x, y + tile, h, false);
        paintEdge(g, bottom, x + tile, lastY, w, true);
        paintEdge(g, right, lastX, y + tile, h, false);
        g.setColor(fillColor);
        g.fillRect(x + tile, y + tile, w - 2 * tile, h - 2 * tile);
    }

    private void paintCorner(Graphics g, int index, int x, int y) =>
        g.drawRegion(source, 0, index * tile, tile, tile, Graphics.TRANSFORM_NONE, x, y, 0);

    /// <summary>Whole tiles only: the last one may lie over the far corner.</summary>
    private void paintEdge(Graphics g, int index, int x, int y, int size, bool across)
    {
        int rest = (size - 2 * tile + tile - 1) / tile;
        while (rest > 0)
        {
            int length = Math.Min(rest, edgeTiles) * tile;
            g.drawRegion(edges[index], 0, 0, across ? length : tile, across ? tile : length, Graphics.TRANSFORM_NONE, x, y, 0);
            if (across) x += length;
            else y += length;
            rest -= edgeTiles;
        }
    }

    private void joinEdges(Image? tiles)
    {
        source = tiles;
        Array.Clear(edges);
        if (tiles == null) return;
        foreach (int index in new[] { top, bottom }) edges[index] = join(tiles, index, true);
        foreach (int index in new[] { left, right }) edges[index] = join(tiles, index, false);
    }

    private static Image join(Image tiles, int index, bool across)
    {
        int size = tile * Graphics.zoom;
        int length = size * edgeTiles;
        var edge = Image.createBlank(across ? length : size, across ? size : length);
        Texture to = edge.texture;
        for (int y = 0; y < to.height; y++)
        {
            for (int x = 0; x < to.width; x++) to.pixels[y * to.width + x] = tiles.texture.pixelAt(x % size, index * size + y % size);
        }
        return edge;
    }
}
