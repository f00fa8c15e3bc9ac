using System.Runtime.InteropServices;

namespace Vorlan;

/// <summary>A picture of the client: pixels made for the current zoom, with their size.</summary>
public partial class Image
{
    public Texture texture = new(1, 1);
    /// <summary>The size in window pixels; 0 for an empty image.</summary>
    public int width;
    public int height;
    /// <summary>The stored bytes were no picture: whoever keeps them drops them and asks again.</summary>
    public bool isBroken;

    private Image()
    {
    }

    private Image(Texture texture)
    {
        this.texture = texture;
        width = texture.width;
        height = texture.height;
    }

    /// <summary>The width in logical pixels.</summary>
    public int getWidth() => width / Graphics.zoom;

    /// <summary>The height in logical pixels.</summary>
    public int getHeight() => height / Graphics.zoom;

    /// <summary>Loads an application picture by its path without ".png". A missing one is an error, logged once.</summary>
    public static Image createFromPath(string path)
    {
        byte[]? file = ResourceLoader.loadBytes(path, ".png");
        var texture = file == null ? null : Texture.decode(file);
        if (texture != null) return new Image(texture);
        DebugLog.warnOnce((file == null ? "No picture " : "No readable picture ") + path);
        throw new FileNotFoundException("NULL POINTER EXCEPTION AT Image __createImage " + path);
    }

    /// <summary>Decodes a part of the bytes; null when the part reaches beyond them.</summary>
    public static Image? createFromBytes(sbyte[] data, int offset, int length)
    {
        if (offset < 0 || length < 0 || (long)offset + length > data.Length) return null;
        return createFromEncoded(MemoryMarshal.AsBytes(data.AsSpan(offset, length)));
    }

    /// <summary>Decodes a PNG picture; null without bytes, a broken image when they are no picture.</summary>
    public static Image? createFromEncoded(ReadOnlySpan<byte> data)
    {
        if (data.IsEmpty) return null;
        return Texture.decode(data) is { } texture ? new Image(texture) : new Image(new Texture(1, 1)) { isBroken = true };
    }

    /// <summary>Decodes a picture of a server or a record; null when the bytes are none.</summary>
    public static Image? decode(ReadOnlySpan<sbyte> data) =>
        createFromEncoded(MemoryMarshal.AsBytes(data)) is { isBroken: false } image ? image : null;

    public static Image createBlank(int width, int height) => new(new Texture(width, height));

    public static Image createEmpty() => new();

    /// <summary>A copy of a part of another image, mirrored when the transform says so.</summary>
    public static Image createFromRegion(Image source, int x, int y, int width, int height, int transform)
    {
        var copy = new Texture(width, height);
        bool mirror = transform == Graphics.TRANSFORM_MIRROR;
        for (int row = 0; row < height; row++)
        {
            for (int column = 0; column < width; column++)
            {
                copy.pixels[row * width + column] = source.texture.pixelAt(mirror ? x + width - 1 - column : x + column, y + row);
            }
        }
        return new Image(copy);
    }

    /// <summary>An opaque image from packed colours, given row by row from the bottom left.</summary>
    public static Image createFromRgb(int[] colors, int width, int height, bool ignored)
    {
        var texture = new Texture(width, height);
        for (int i = 0; i < colors.Length; i++) texture.pixels[(height - 1 - i / width) * width + i % width] = 0xFF000000 | (uint)colors[i];
        return new Image(texture);
    }

    /// <summary>Reads packed colours from column x on, beginning with row y and going up.</summary>
    public void getRGB(int[] data, int offset, int scanLength, int x, int y, int width, int height)
    {
        for (int row = 0; row < height; row++)
        {
            for (int column = 0; column < width; column++)
            {
                data[row * width + column] = (int)(texture.pixelAt(x + column, y - row) & 0xFFFFFF);
            }
        }
    }
}
