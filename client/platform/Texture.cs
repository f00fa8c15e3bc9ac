using System.Drawing;

namespace Vorlan;

/// <summary>The pixels of a picture in memory. The renderer makes its own copy when it first draws them.</summary>
public sealed class Texture
{
    /// <summary>No honest picture is larger.</summary>
    public const int maxSide = 8192;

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

    /// <summary>The pixel at the place, or the nearest one when the place lies outside.</summary>
    public uint pixelAt(int x, int y) => pixels[Math.Clamp(y, 0, height - 1) * width + Math.Clamp(x, 0, width - 1)];
}
