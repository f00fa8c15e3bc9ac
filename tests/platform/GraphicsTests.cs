/*
 * Paints with Graphics on a TestHost and compares the covered area and single pixels with values
 * worked out by hand. Coordinates handed to Graphics and to host.pixel are logical; drawnArea and
 * host.pixelAt use device pixels, twice as many at the default zoom. The tests at the end check
 * blending, colour conversion and the texture cache by their return values and contents alone.
 * Images that depend on Graphics.zoom are made after the host, which sets it.
 */
using System.Drawing;

namespace Vorlan.Tests.Platform;

public class GraphicsTests
{
    private const int red = 0xFF0000, green = 0x00FF00, blue = 0x0000FF, white = 0xFFFFFF;

    /// <summary>4 x 2 logical pixels: red and green on top, blue and white below.</summary>
    private static Image makeQuarters()
    {
        // The texture is made in device pixels, 8 x 4 at zoom 2, so that it measures 4 x 2 when
        // drawn.
        var image = Image.createBlank(4 * Graphics.zoom, 2 * Graphics.zoom);
        for (int y = 0; y < image.height; y++)
        {
            for (int x = 0; x < image.width; x++)
            {
                image.texture.pixels[y * image.width + x] =
                    0xFF000000 | (uint)(y < Graphics.zoom ? x < image.width / 2 ? red : green : x < image.width / 2 ? blue : white);
            }
        }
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
    public void Regions_are_mirrored_and_turned_with_and_without_clip(int transform, int topLeft, int topRight, int bottomLeft, int bottomRight)
    {
        using var host = new TestHost();
        var image = makeQuarters();
        // Codes 4 to 7 swap width and height. Codes outside 0 to 7, such as 8 and -1, must draw
        // the region unchanged.
        bool isTurned = transform is >= 4 and <= 7;
        // Turned about its middle, 4 x 2 at (20, 20) covers 2 x 4 at (21, 19).
        var box = isTurned ? new Rectangle(21, 19, 2, 4) : new Rectangle(20, 20, 4, 2);

        host.paint(g => g.drawRegion(image, 0, 0, 4, 2, transform, 20, 20, 0));
        Assert.Equal(new Rectangle(box.X * 2, box.Y * 2, box.Width * 2, box.Height * 2), host.drawnArea());
        int[] corners = [host.pixel(box.X, box.Y), host.pixel(box.Right - 1, box.Y), host.pixel(box.X, box.Bottom - 1), host.pixel(box.Right - 1, box.Bottom - 1)];
        Assert.Equal([topLeft, topRight, bottomLeft, bottomRight], corners);

        // The clip leaves only the left logical column. Its two corners must keep their colours,
        // which fails if the clip squeezes or shifts the region instead of cutting it.
        host.paint(g =>
        {
            g.setClip(box.X, box.Y, 1, box.Height);
            g.drawRegion(image, 0, 0, 4, 2, transform, 20, 20, 0);
        });
        Assert.Equal(new Rectangle(box.X * 2, box.Y * 2, 2, box.Height * 2), host.drawnArea());
        Assert.Equal(topLeft, host.pixel(box.X, box.Y));
        Assert.Equal(bottomLeft, host.pixel(box.X, box.Bottom - 1));
    }

    [Theory]
    [InlineData(0, 20, 20)]
    [InlineData(Graphics.LEFT | Graphics.TOP, 20, 20)]
    [InlineData(Graphics.HCENTER | Graphics.VCENTER, 18, 19)]
    [InlineData(Graphics.RIGHT | Graphics.BOTTOM, 16, 18)]
    [InlineData(Graphics.HCENTER | Graphics.RIGHT, 14, 20)]
    [InlineData(Graphics.VCENTER | Graphics.BOTTOM, 20, 17)]
    public void Anchors_place_a_region(int anchor, int left, int top)
    {
        using var host = new TestHost();
        var image = makeQuarters();
        host.paint(g => g.drawImage(image, 20, 20, anchor));
        // Anchor flags add up: for the width of 4, HCENTER takes off 2 and RIGHT 4, so both
        // together put the left edge at 20 - 2 - 4 = 14.
        Assert.Equal(new Rectangle(left * 2, top * 2, 8, 4), host.drawnArea());
    }

    [Fact]
    public void Odd_widths_are_centred_on_whole_pixels()
    {
        using var host = new TestHost(zoom: 3);
        var image = TestHost.makeImage(5, 2);
        host.paint(g => g.drawRegion(image, 0, 0, 5, 2, 0, 50, 50, Graphics.HCENTER));
        // At zoom 3 the middle is 150 and half the width 7.5, so the left edge falls on 142.5 and
        // is drawn at 143. In the second call, y 50.5 becomes 151.5 and is drawn at 152.
        Assert.Equal(new Rectangle(143, 150, 15, 6), host.drawnArea());
        host.paint(g => g.drawRegionF(image, 0, 0, 5, 2, 0, 50, 50.5f, Graphics.HCENTER));
        Assert.Equal(new Rectangle(143, 152, 15, 6), host.drawnArea());
    }

    /// <summary>A clip stays where the translation was, except while there is no translation at all.</summary>
    [Theory]
    [InlineData(0, 0, 10)]
    [InlineData(3, 0, 13)]
    [InlineData(3, 5, 13)]
    [InlineData(3, -3, 10)]
    public void A_clip_remembers_its_translation(int before, int after, int left)
    {
        using var host = new TestHost();
        host.paint(g =>
        {
            g.setColor(white);
            g.translate(before, 0);
            g.setClip(10, 10, 20, 20);
            g.translate(after, 0);
            // Larger than the screen in each case, so the drawn area is the clip itself. With 3
            // before and 5 after, it stays at 10 + 3 = 13; with 3 and -3 the translation is gone
            // and the clip counts from 10.
            g.fillRect(-100, -100, 600, 400);
        });
        Assert.Equal(new Rectangle(left * 2, 20, 40, 40), host.drawnArea());
    }

    [Fact]
    public void A_second_clip_replaces_the_first_and_an_empty_one_hides_everything()
    {
        using var host = new TestHost();
        host.paint(g =>
        {
            g.setColor(white);
            g.setClip(10, 10, 5, 5);
            g.setClip(0, 0, 50, 50);
            g.fillRect(0, 0, 100, 100);
        });
        // The second clip alone, 50 x 50 logical pixels; an intersection of both would leave only
        // 10 x 10 device pixels at (20, 20).
        Assert.Equal(new Rectangle(0, 0, 100, 100), host.drawnArea());
        foreach (int size in new[] { 0, -5 })
        {
            host.paint(g =>
            {
                g.setClip(10, 10, size, 20);
                g.fillRect(0, 0, 100, 100);
                // Shapes, images and text are each tried, since an empty clip has to hold for all
                // three.
                g.drawImage(makeQuarters(), 10, 10, 0);
                GameFont.tahoma7White.drawString(g, "text", 10, 10, GameFont.LEFT);
            });
            Assert.True(host.drawnArea().IsEmpty);
        }
    }

    [Fact]
    public void The_keyboard_shift_lifts_what_goes_back_to_the_origin()
    {
        using var host = new TestHost();
        Graphics.verticalShift = 94;
        var g = new Graphics();
        g.translate(5, 7);
        g.translate(5, 7);
        // getTranslateY reports the shift on top of the real translation: 7 + 7 + 94 = 108.
        Assert.Equal((10, 14 + 94), (g.getTranslateX(), g.getTranslateY()));
        g.translate(-g.getTranslateX(), -g.getTranslateY());
        // Going back by 108 from 14 gives -94, and the move to the origin takes off the shift once
        // more, which makes -188.
        Assert.Equal((0, -188, true), (g.translateX, g.translateY, g.translated));
        // getTranslateY is now -188 + 94 = -94, so the step is 94 + 94 = 188 and ends at zero;
        // only then is translated false again.
        g.translate(-g.getTranslateX(), Graphics.verticalShift - g.getTranslateY());
        Assert.False(g.translated);
    }

    /// <summary>
    /// Areas are in device pixels, and default stands for nothing drawn. A rectangle's outline
    /// includes its far edge, so 10 x 5 covers 11 x 6 logical pixels. A straight line leaves out
    /// its far end and a line of no length draws nothing, while a slanting line reaches its end
    /// with a single device pixel.
    /// </summary>
    public static TheoryData<Action<Graphics>, Rectangle> shapes => new()
    {
        { g => g.fillRect(10, 20, 5, 6), new(20, 40, 10, 12) },
        { g => g.fillRect(10, 20, 5, 0), default },
        { g => g.fillRect(10, 20, -1, 5), default },
        { g => g.drawRect(0, 0, 10, 5), new(0, 0, 22, 12) },
        { g => g.drawLine(10, 0, 0, 0), new(0, 0, 20, 2) },
        { g => g.drawLine(3, 5, 3, 2), new(6, 4, 2, 6) },
        { g => g.drawLine(3, 3, 3, 3), default },
        { g => g.drawLine(0, 0, 10, 10), new(0, 0, 21, 21) },
        { g => g.fillRoundedRect(10, 10, 20, 10, 8), new(20, 20, 40, 20) },
        { g => g.drawLineList(lineList(new LineItem(0, 0, 10, 4, white))), new(0, 0, 22, 10) },
    };

    [Theory]
    [MemberData(nameof(shapes))]
    public void Shapes_cover_their_pixels(Action<Graphics> draw, Rectangle area)
    {
        using var host = new TestHost();
        host.paint(g =>
        {
            g.setColor(white);
            draw(g);
        });
        Assert.Equal(area, host.drawnArea());
    }

    private static ObjectList<LineItem> lineList(LineItem line)
    {
        var lines = new ObjectList<LineItem>();
        lines.addElement(line);
        return lines;
    }

    [Fact]
    public void Colours_and_alphas_reach_the_pixels()
    {
        using var host = new TestHost();
        host.paint(g =>
        {
            g.setColor(0x336699);
            g.fillRect(0, 0, 40, 10);
            g.fillRectColor(10, 0, 10, 10, 0xFFFFFF, 77);
            // No colour is set before this call: fillRectColor leaves its colour and alpha behind,
            // so this box has to match the one at x 10.
            g.fillRect(30, 0, 10, 10);
            // Slanting lines are opaque, whatever the alpha.
            g.drawLine(0, 20, 10, 30);
            g.dimRect(null, 20, 0, 10, 10);
        });
        Assert.Equal(0x336699, host.pixel(0, 0));
        Assert.Equal(host.pixel(10, 0), host.pixel(30, 0));
        // Blue goes halfway from 0x99 to 0xFF, which is 0xCC; dimRect halves 0x99 to about 0x4C.
        // One step either way is left for rounding.
        Assert.InRange(host.pixel(10, 0) & 0xFF, 0xCB, 0xCD);
        Assert.InRange(host.pixel(20, 0) & 0xFF, 0x4B, 0x4D);
        Assert.Equal(white, host.pixelAt(10, 50));
    }

    [Fact]
    public void Rounded_corners_are_cut_by_their_own_radius()
    {
        using var host = new TestHost();
        host.paint(g =>
        {
            g.setColor(white);
            g.fillRoundedRectRadii(0, 0, 50, 50, 10, 0, 10, 20, 40);
        });
        int[] cutOnDiagonal = new int[4];
        for (int i = 0; i < 4; i++)
        {
            // Walks from each corner towards the middle until a pixel is fully white. Even i start
            // at the left, odd at the right; the first two start at the top, the others at the
            // bottom.
            while (host.pixelAt(i % 2 == 0 ? cutOnDiagonal[i] : 99 - cutOnDiagonal[i], i < 2 ? cutOnDiagonal[i] : 99 - cutOnDiagonal[i]) != white)
            {
                cutOnDiagonal[i]++;
            }
        }
        // A corner of radius r is cut on the diagonal by r * (1 - 1 / √2), about 0.29 r: the radii
        // 10, 20 and 40 give 2.9, 5.9 and 11.7 device pixels, rounded up to whole ones.
        Assert.Equal([0, 3, 6, 12], cutOnDiagonal);
    }

    [Fact]
    public void A_region_beyond_the_picture_repeats_its_edge()
    {
        using var host = new TestHost();
        var image = makeQuarters();
        host.paint(g => g.drawImageTextureSize(image, 10, 10, 0));
        // The texture's 8 x 4 pixels are taken as a logical size, so the box is twice as wide and
        // high as the picture. The picture keeps its scale at the top left, and its last column
        // and row fill the rest.
        Assert.Equal(new Rectangle(20, 20, 16, 8), host.drawnArea());
        Assert.Equal([red, green, green, blue, white, white], new[] { host.pixelAt(20, 20), host.pixelAt(27, 20), host.pixelAt(35, 20), host.pixelAt(20, 27), host.pixelAt(27, 23), host.pixelAt(35, 27) });

        host.paint(g => g.drawRegion(image, -2, 0, 4, 2, Graphics.TRANSFORM_MIRROR, 10, 10, 0));
        Assert.Equal(new Rectangle(20, 20, 8, 4), host.drawnArea());
        // The region starts two columns left of the picture; mirrored, these lie at the right and
        // show the red edge.
        Assert.Equal(red, host.pixelAt(27, 20));
    }

    [Fact]
    public void Blending_tints_visible_pixels_and_keeps_their_alpha()
    {
        using var host = new TestHost();
        var image = Image.createBlank(4, 1);
        uint[] pixels = [0, 0x00FFFFFF, 0xFFFFFFFF, 0x80000000];
        pixels.CopyTo(image.texture.pixels, 0);
        var blended = Graphics.blendImage(image, 0.3f, 0x0C5414);
        // White becomes 255 * 0.7 + 12 * 0.3 = 182, or 0xB6, in red. Pixels with alpha 0 stay as
        // they are, even 0x00FFFFFF, and half-transparent black is tinted but keeps 0x80.
        Assert.Equal([0, 0x00FFFFFF, 0xFFB6CCB8, 0x80041906], blended.texture.pixels);
        Assert.Equal(0xFFFFFFFF, image.texture.pixels[2]);
    }

    /// <summary>
    /// A channel comes back one lower, 0x80 as 0x7F and 0xFF as 0xFE, while 0 stays 0. Comparisons
    /// with a converted colour have to allow for that.
    /// </summary>
    [Theory]
    [InlineData(0x808080, 0x7F7F7F)]
    [InlineData(0xFF0000, 0xFE0000)]
    public void Colours_lose_a_step_on_the_way_back(int rgb, int back) => Assert.Equal(back, Graphics.colorToRgb(Graphics.rgbToColor(rgb)));

    /// <summary>
    /// Blue is 0xEB = 235, and 0.4 of it is 94, one above the result; red 0x12 and green 0x34 leave
    /// no trace in it.
    /// </summary>
    [Fact]
    public void Only_the_blue_channel_is_blended() => Assert.Equal(93, Graphics.blendColor(0.4f, 0, 0x1234EB));

    [Fact]
    public void A_full_texture_cache_is_emptied_whole()
    {
        using var host = new TestHost();
        // Keys 0 to 400 make 401 entries, which are all kept. The next texture finds the cache
        // over its limit, empties it and is then the only entry.
        for (int key = 0; key <= 400; key++) Graphics.cacheTexture(key, new Texture(1, 1));
        Assert.Equal(401, Graphics.textureCache.size());
        Graphics.cacheTexture(1000, new Texture(1, 1));
        Assert.Equal(1, Graphics.textureCache.size());
        // A texture as large as the screen isn't kept at all.
        Graphics.cacheTexture(1001, new Texture(GameView.width, GameView.height));
        Assert.False(Graphics.textureCache.containsKey(1001));
    }
}
