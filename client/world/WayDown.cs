namespace Vorlan;

/// <summary>Finds the ledge from which somebody gets down to a point. Ground carries whoever comes from above and lets through who rises.</summary>
public static class WayDown
{
    private static readonly (int x, int y)[] steps = [(-1, 0), (1, 0), (0, 1), (0, -1)];

    /// <summary>
    /// Where the way from the ground to a lower point first leads down: the place beside the ledge, so far below it that nobody
    /// lands on it again. None when no way leads there.
    /// </summary>
    public static MovePoint? find(int fromX, int fromY, int toX, int toY)
    {
        // Who stands on a tile has the body in the one above; who floats may dip into the ground.
        int start = cellAt(fromX, MapTiles.snapToTileY(fromY) - 1);
        bool isInGround = MapTiles.isTileType(toX, toY - 1, TileFlag.GROUND);
        int end = cellAt(toX, (isInGround ? MapTiles.snapToTileY(toY - 1) : toY) - 1);
        if (start < 0 || end < 0 || findWay(start, end) is not { } cameFrom) return null;

        int width = MapTiles.mapWidth;
        int ledge = -1;
        for (int cell = end; cell != start; cell = cameFrom[cell])
        {
            if (cell == cameFrom[cell] + width) ledge = cell;
        }
        if (ledge < 0) return null;
        const int tile = MapTiles.tileSize;
        return new MovePoint(ledge % width * tile + tile / 2, (ledge / width + 1) * tile);
    }

    private static int cellAt(int x, int y)
    {
        if (x < 0 || y < 0 || x >= MapTiles.pixelWidth || y >= MapTiles.pixelHeight) return -1;
        return x / MapTiles.tileSize + y / MapTiles.tileSize * MapTiles.mapWidth;
    }

    /// <summary>The shortest way over the tiles: for each of them the one before it.</summary>
    private static int[]? findWay(int start, int end)
    {
        int width = MapTiles.mapWidth;
        int[] cameFrom = new int[width * MapTiles.mapHeight];
        Array.Fill(cameFrom, -1);
        cameFrom[start] = start;
        var open = new Queue<int>([start]);
        while (open.TryDequeue(out int cell))
        {
            if (cell == end) return cameFrom;
            int x = cell % width, y = cell / width;
            foreach (var step in steps)
            {
                int nextX = x + step.x, nextY = y + step.y;
                if (nextX < 0 || nextX >= width || nextY < 0 || nextY >= MapTiles.mapHeight) continue;
                int next = nextX + nextY * width;
                if (cameFrom[next] >= 0 || !isOpen(x, y, step.x, step.y)) continue;
                cameFrom[next] = cell;
                open.Enqueue(next);
            }
        }
        return null;
    }

    private static bool isOpen(int x, int y, int stepX, int stepY)
    {
        int next = MapTiles.tileTypeAtTile(x + stepX, y + stepY);
        if (stepY < 0) return (next & TileFlag.CEILING) == 0;
        int wall = stepX > 0 ? TileFlag.WALL_RIGHT : stepX < 0 ? TileFlag.WALL_LEFT : 0;
        return (next & (TileFlag.GROUND | wall)) == 0;
    }
}
