using System.Drawing;

namespace Vorlan.Tests.Platform;

public class GraphicsTests
{
    private const int red = 0xFF0000, green = 0x00FF00, blue = 0x0000FF, white = 0xFFFFFF;

    /// <summary>4 x 2 logical pixels: red and green on top, blue and white below.</summary>
    private static Image makeQuarters()
    {
        var image = Image.createBlank(4 * Graphics.zoom, 2 * Graphics.zoom);
        for (int y = 0; y < image.height; y++)
            for (int x = 0; x < image.width; x++)
                image.texture.pixels[y * image.width + x] =
                    0xFF000000 | (uint)(y < Graphics.zoom ? x < image.width / 2 ? red : green : x < image.width / 2 ? blue : white);
        return image;
    }

    /// <summary>What stands in the corners of the drawn box: top left, top right, bottom left, bottom right.</summary>
    [Theory]
    [InlineData(Graphics.TRANSFORM_NONE, red, green, blue, white)]
    [InlineData(Graphics.TRANSFORM_FLIP_V, blue, white, red, green)]
    [InlineData(Graphics.TRANSFORM_MIRROR, green, red, white, blue)]
    [InlineData(Graphics.TRANSFORM_ROT180, white, blue, green, red)]
    [InlineData(Graphics.TRANSFORM_MIRROR_ROT270, red, blue, green, white)]
    [InlineData(Graphics.TRANSFORM_ROT90, blue, red, white, green)]
    [InlineData(Graphics.TRANSFORM_ROT270, green, white, red, blue)]
    [InlineData(Graphics.TRANSFORM_FLIP_V_ROT270, white, green, blue, red)]
    [InlineData(8, red, green, blue, white)]
    [InlineData(-1, red, green, blue, white)]
    public void RegionsAreMirroredAndTurnedWithAndWithoutClip(int transform, int topLeft, int topRight, int bottomLeft, int bottomRight)
    {
        using var host = new TestHost();
        var image = makeQuarters();
        bool isTurned = transform is >= 4 and <= 7;
        // Turned about its middle, 4 x 2 at (20, 20) covers 2 x 4 at (21, 19).
        var box = isTurned ? new Rectangle(21, 19, 2, 4) : new Rectangle(20, 20, 4, 2);

        host.paint(g => g.drawRegion(image, 0, 0, 4, 2, transform, 20, 20, 0));
        Assert.Equal(new Rectangle(box.X * 2, box.Y * 2, box.Width * 2, box.Height * 2), host.drawnArea());
        int[] corners = [host.pixel(box.X, box.Y), host.pixel(box.Right - 1, box.Y), host.pixel(box.X, box.Bottom - 1), host.pixel(box.Right - 1, box.Bottom - 1)];
        Assert.Equal([topLeft, topRight, bottomLeft, bottomRight], corners);

        host.paint(g =>
        {
            g.setClip(box.X, box.Y, 1, box.Height);
            g.drawRegion(image, 0, 0, 4, 2, transform, 20, 20, 0);
        });
        Assert.Equal(new Rectangle(box.X * 2, box.Y * 2, 2, box.Height * 2), host.drawnArea());
        Assert.Equal(topLeft, host.pixel(box.X, box.Y));
        Assert.Equal(bottomLeft, host.pixel(box.X, box.Bottom - 1));
    }
}
