namespace Vorlan;

/// <summary>Paints the shadow of somebody on the ground, cut off where the ground ends.</summary>
public static class GroundShadow
{
    private const int halfTile = MapTiles.tileSize / 2;

    /// <summary>False on the maps where the shadows of characters and bosses may hang over a ledge.</summary>
    public static bool isCutHere => MapTiles.mapId is not ((>= 114 and <= 120) or 127 or 128);

    /// <summary>Draws a shadow at a height, centred above or below the point where its owner's feet meet the ground.</summary>
    public static void paint(Graphics g, Image? image, int groundX, int groundY, int y, bool isCut = true)
    {
        if (image == null) return;
        int width = Graphics.getImageWidth(image);
        int height = Graphics.getImageHeight(image);
        int left = groundX - width / 2;
        if (left + width < GameScreen.cameraX || left > GameScreen.cameraX + GameScreen.viewWidth) return;
        (int from, int to) = isCut ? findGround(groundX, groundY) : (int.MinValue, int.MaxValue);
        from = Math.Max(from, left);
        to = Math.Min(to, left + width);
        if (from < to) g.drawRegion(image, from - left, 0, to - from, height, Graphics.TRANSFORM_NONE, from, y - height / 2, 0);
    }

    /// <summary>Where a shadow lies in this frame: it goes along with its owner, but not off its ground.</summary>
    public static int follow(in Motion owner, int groundX, int groundY)
    {
        int shownX = groundX + owner.shiftX;
        return MapTiles.isTileType(shownX, groundY, TileFlag.GROUND) ? shownX : groundX;
    }

    /// <summary>The stretch of ground around a point on which a shadow can lie.</summary>
    private static (int from, int to) findGround(int x, int y)
    {
        int tileLeft = x - x % MapTiles.tileSize;
        int tileRight = tileLeft + MapTiles.tileSize;
        if (MapTiles.isTileType(x + halfTile, y + 1, TileFlag.WALL_RIGHT)) return (tileLeft, tileRight);
        int row = (y + 1) / MapTiles.tileSize;
        if (MapTiles.tileTypeAtTile((x - halfTile) / MapTiles.tileSize, row) == 0) return (tileLeft, int.MaxValue);
        if (MapTiles.tileTypeAtTile((x + halfTile) / MapTiles.tileSize, row) == 0
            || MapTiles.isTileType(x - halfTile, y + 1, TileFlag.WALL_LEFT))
        {
            return (tileLeft, tileRight);
        }
        return (int.MinValue, int.MaxValue);
    }
}
