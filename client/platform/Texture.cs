using System.Drawing;

namespace Vorlan;

/// <summary>The pixels of a picture in memory. The renderer makes its own copy when it first draws them.</summary>
public sealed class Texture
{
    /// <summary>No honest picture is larger.</summary>
    public const int maxSide = 8192;
    public const int maxPixels = 4096 * 4096;

    public readonly int width;
    public readonly int height;
    /// <summary>0xAARRGGBB, not premultiplied, row by row from the top left.</summary>
    public readonly uint[] pixels;

    /// <summary>What the renderer keeps for this texture.</summary>
    internal object? rendererCopy;
    /// <summary>The part of the pixels that the renderer's copy doesn't have yet.</summary>
    internal Rectangle changedArea;

    public Texture(int width, int height) : this(width, height, new uint[width * height])
    {
    }

    public Texture(int width, int height, uint[] pixels)
    {
        this.width = width;
        this.height = height;
        this.pixels = pixels;
    }

    /// <summary>Decodes a PNG picture; null when it is damaged or too large.</summary>
    public static Texture? decode(ReadOnlySpan<byte> png) => Host.decodePicture(png);

    /// <summary>The picture as PNG.</summary>
    public byte[] encode() => Host.encodePicture(this);

    /// <summary>Tells the renderer that these pixels were changed after it may have drawn them.</summary>
    public void markChanged(Rectangle area) => changedArea = changedArea.IsEmpty ? area : Rectangle.Union(changedArea, area);

    /// <summary>A copy that is mirrored left to right first and then turned clockwise by quarter turns.</summary>
    public Texture turn(bool mirror, int quarterTurns)
    {
        var turned = new Texture(width, height, (uint[])pixels.Clone());
        for (int y = 0; mirror && y < height; y++) turned.pixels.AsSpan(y * width, width).Reverse();
        for (; quarterTurns > 0; quarterTurns--) turned = turned.turnOnce();
        return turned;
    }

    private Texture turnOnce()
    {
        var turned = new Texture(height, width);
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++) turned.pixels[x * height + height - 1 - y] = pixels[y * width + x];
        }
        return turned;
    }

    /// <summary>Where a part of this texture lies on such a copy.</summary>
    public Rectangle turn(Rectangle part, bool mirror, int quarterTurns)
    {
        if (mirror) part.X = width - part.Right;
        var (wide, high) = (width, height);
        for (; quarterTurns > 0; quarterTurns--)
        {
            part = new Rectangle(high - part.Bottom, part.X, part.Height, part.Width);
            (wide, high) = (high, wide);
        }
        return part;
    }

    /// <summary>The pixel at the place, or the nearest one when the place lies outside.</summary>
    public uint pixelAt(int x, int y) => pixels[Math.Clamp(y, 0, height - 1) * width + Math.Clamp(x, 0, width - 1)];
}
