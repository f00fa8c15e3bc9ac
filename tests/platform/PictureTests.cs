/*
 * Checks the way of pictures from bytes to the screen: decoding, resources, the icon cache with
 * its placeholder and sheets, pictures stored by name, and tinted decorations. The caches are
 * static, so a test makes a TestHost and then sets up the tables it needs before drawing through
 * host.paint. Zoom is 2 here, which is why stored names begin with 2 or x2 and why getWidth gives
 * half of the width in pixels.
 */
using System.Buffers.Binary;

namespace Vorlan.Tests.Platform;

public class PictureTests
{
    /// <summary>
    /// Alpha comes first: opaque red, green and blue, then white at about half strength.
    /// </summary>
    private static readonly uint[] fourPixels = [0xFFFF0000, 0xFF00FF00, 0xFF0000FF, 0x80FFFFFF];

    /// <summary>
    /// Pixels that are not given stay 0, so a large clear picture needs no list.
    /// </summary>
    private static sbyte[] encode(int width, int height, params uint[] pixels)
    {
        var texture = new Texture(width, height);
        pixels.CopyTo(texture.pixels, 0);
        return ArrayConvert.toSigned(texture.encode());
    }

    [Fact]
    public void Pictures_are_decoded_whole()
    {
        using var host = new TestHost();
        sbyte[] png = encode(2, 2, fourPixels);
        var image = Image.createFromBytes(png, 0, png.Length)!;
        Assert.Equal(fourPixels, image.texture.pixels);
        Assert.Equal((2, 2, 1, false), (image.width, image.height, image.getWidth(), image.isBroken));
        // A range that passes the end of the array gives null, not a broken image.
        Assert.Null(Image.createFromBytes(png, 1, png.Length));
        // Added as int, these two wrap round to -2, so a check of their plain sum against the
        // length would let them through.
        Assert.Null(Image.createFromBytes(png, int.MaxValue, int.MaxValue));
        Assert.Null(Image.createFromBytes([], 0, 0));
    }

    [Fact]
    public void What_is_no_picture_is_marked_and_huge_ones_are_not_decoded()
    {
        using var host = new TestHost();
        sbyte[] png = encode(2, 2, fourPixels);
        byte[] huge = ArrayConvert.toUnsigned(png);
        // A PNG's width stands at byte 16, after the 8-byte signature and the length and type of
        // the first chunk, 4 bytes each. The file itself stays tiny, so the stated size has to be
        // judged before decoding.
        BinaryPrimitives.WriteInt32BigEndian(huge.AsSpan(16), Texture.maxSide + 1);
        Assert.True(Image.createFromEncoded(huge)!.isBroken);
        Assert.True(Image.createFromEncoded(ArrayConvert.toUnsigned(encode(4096, 4097)))!.isBroken);
        // Signature and header chunk take 33 bytes, so 40 bytes state a valid size but lack the
        // pixels.
        Assert.True(Image.createFromBytes(png, 0, 40)!.isBroken);
        Assert.True(Image.createFromBytes([1, 2, 3], 0, 3)!.isBroken);
    }

    [Fact]
    public void Images_are_made_from_colours_and_regions()
    {
        using var host = new TestHost();
        var image = Image.createFromRgb([1, 2, 3, 4], 2, 2, false);
        // The rows change places: the last row given, 3 and 4, comes first in the texture. With
        // false the pixels become opaque.
        Assert.Equal([0xFF000003, 0xFF000004, 0xFF000001, 0xFF000002], image.texture.pixels);
        // The region is the texture's second row, 1 and 2. Mirroring swaps them, while ROT180
        // below keeps their order from left to right.
        Assert.Equal([0xFF000002, 0xFF000001], Image.createFromRegion(image, 0, 1, 2, 1, Graphics.TRANSFORM_MIRROR).texture.pixels);
        Assert.Equal([0xFF000001, 0xFF000002], Image.createFromRegion(image, 0, 1, 2, 1, Graphics.TRANSFORM_ROT180).texture.pixels);
        int[] colour = new int[1];
        // Reads the pixel at x 1, y 0, which is 0xFF000004, and returns it without its alpha.
        image.getRGB(colour, 0, 1, 1, 0, 1, 1);
        Assert.Equal(4, colour[0]);
        Assert.Equal(0, Image.createEmpty().getWidth());
    }

    [Fact]
    public void Resources_are_found_loose_or_in_the_pack()
    {
        using var host = new TestHost();
        using var resources = new TestResources();
        // The pack must be closed before anything is read from it, since a zip file gets its
        // directory when it is disposed.
        using (var pack = System.IO.Compression.ZipFile.Open(Path.Combine(resources.folder, "client.pack"), System.IO.Compression.ZipArchiveMode.Create))
        {
            foreach (string? name in new[] { "res/mymap/5", "res/mymap/6" })
            {
                using var entry = pack.CreateEntry(name, System.IO.Compression.CompressionLevel.NoCompression).Open();
                entry.Write([0, 1]);
            }
        }
        resources.add("mymap/5", [0, 2]);
        resources.add("x2/bg/sky.png", new Texture(6, 4));
        // mymap/5 lies in both places, and the loose file wins with 2 over the pack's 1; mymap/6
        // is in the pack alone.
        Assert.Equal((2, 1), (ResourceLoader.openResource("/mymap/5")!.readShort(), ResourceLoader.openResource("/mymap/6")!.readShort()));
        Assert.Null(ResourceLoader.openResource("/mymap/7"));
        Assert.Equal(3, Image.createFromPath("res/x2/bg/sky").getWidth());

        // Both tries throw, but the missing picture is logged once, which keeps a repeated request
        // from filling the log.
        for (int i = 0; i < 2; i++) Assert.Throws<FileNotFoundException>(() => Image.createFromPath("res/x2/bg/moon"));
        Assert.Equal(["Warning: No picture res/x2/bg/moon"], host.log);
    }

    [Fact]
    public void Other_threads_get_their_images_from_the_tick()
    {
        using var host = new TestHost();
        // missing starts as an image, so the null checked below must have come from the call
        // itself.
        Image? made = null, missing = Image.createEmpty(), copied = null;
        var thread = new Thread(() =>
        {
            made = Image.postCreateBlank(4, 2);
            missing = Image.postCreateFromPath("res/none");
            copied = Image.postCreateFromRegion(made!, 0, 0, 1, 1, 0);
        });
        // The thread's requests are carried out by update on this thread, so the loop has to run
        // until the thread ends.
        thread.Start();
        while (!thread.Join(1)) Image.update();
        Assert.Equal((4, 1), (made!.width, copied!.width));
        Assert.Null(missing);
    }

    /// <summary>
    /// Prepares the cache for icon numbers 0 to count - 1. Without check values checkBytes is null
    /// and stored pictures are taken unchecked.
    /// </summary>
    private static void setIcons(int count, params sbyte[] checks)
    {
        SmallImageCache.entries = new FrameStrip?[count];
        SmallImageCache.checkBytes = checks.Length == 0 ? null : checks;
        SmallImageCache.initPlaceholder();
    }

    /// <summary>The stored picture's length modulo 127 must be the server's check value.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void Stored_icons_are_used_when_they_pass_the_check(int difference, bool isUsed)
    {
        using var host = new TestHost();
        sbyte[] png = encode(2, 2, fourPixels);
        LocalStore.saveRecord("2Small3", png);
        // Icon 3 is checked against element 3. A length of 80, for example, passes with 80 and
        // fails with 81, and the placeholder then takes the icon's entry.
        setIcons(5, 0, 0, 0, (sbyte)((png.Length + difference) % 127), 0);
        host.paint(g => SmallImageCache.drawSmallImage(g, 3, 10, 10, 0, 0));
        Assert.Equal(isUsed, SmallImageCache.entries[3]!.image != SmallImageCache.placeholder);
        host.paint(g => SmallImageCache.drawSmallImage(g, 3, 10, 10, 0, 0));
        Assert.Equal(isUsed ? 0xFF0000 : 0, host.pixel(10, 10));
    }

    [Fact]
    public void Damaged_icons_are_asked_for_again_and_wrong_numbers_draw_nothing()
    {
        using var host = new TestHost();
        LocalStore.saveRecord("2Small3", [1, 2, 3]);
        setIcons(5);
        host.paint(g =>
        {
            // With five entries, -1, 5 and 30000 lie outside the table and must return without an
            // exception. Icon 3 is in range but its bytes are no picture, so its record is
            // deleted.
            foreach (int id in new[] { 3, -1, 5, 30000 })
            {
                SmallImageCache.drawSmallImage(g, id, 10, 10, 0, 0);
                SmallImageCache.drawSmallImageFrame(g, id, 1, 10, 10, 5, 5, 0, 0);
            }
        });
        Assert.Null(LocalStore.loadRecord("2Small3"));
        Assert.Same(SmallImageCache.placeholder, SmallImageCache.entries[3]!.image);
        SmallImageCache.dropPlaceholders();
        Assert.Null(SmallImageCache.entries[3]);
    }

    /// <summary>Icon 0 lies on a sheet, 1 on one that is missing, 2 too far right, 3 on a sheet that can't be.</summary>
    [Fact]
    public void Icons_are_cut_from_their_sheet()
    {
        using var host = new TestHost();
        var table = new DataWriter();
        table.writeShort(4);
        // Each row is the sheet's number as a byte, then x, y, width and height as shorts in
        // logical units. At zoom 2 an x of 256 means pixel 512, far beyond the 8-pixel sheet, and
        // sheet 9 is past the five slots.
        foreach (var (sheet, x) in new[] { (0, 2), (1, 0), (0, 256), (9, 0) })
        {
            table.writeByteFromInt(sheet);
            foreach (int value in new[] { x, 0, 2, 4 }) table.writeShortFromInt(value);
        }
        LocalStore.saveRecord("VL_image", table.toByteArray());
        setIcons(4);
        SmallImageCache.loadCells();
        var icons = Image.createBlank(8, 8);
        Array.Fill(icons.texture.pixels, 0xFF00FF00);
        // Turns the lower right quarter blue. Icon 0 covers pixels 4 to 7 across and 0 to 7 down,
        // so its frame 1 of height 2 begins at pixel row 4, in the blue.
        for (int y = 4; y < 8; y++) icons.texture.pixels.AsSpan(y * 8 + 4, 4).Fill(0xFF0000FF);
        SmallImageCache.sheets = [icons, null, null, null, null];

        host.paint(g =>
        {
            SmallImageCache.drawSmallImage(g, 0, 10, 10, 0, 0);
            SmallImageCache.drawSmallImageFrame(g, 0, 1, 20, 10, 2, 2, 0, 0);
            for (int id = 1; id < 4; id++) SmallImageCache.drawSmallImage(g, id, 30, 10, 0, 0);
        });
        Assert.Equal((0x00FF00, 0x0000FF), (host.pixel(10, 10), host.pixel(20, 10)));
        Assert.Equal(4, host.drawnArea().Height / 2);
        // An icon cut from a sheet needs no entry of its own; the other three fall back to one.
        Assert.Equal([false, true, true, true], SmallImageCache.entries.Select(entry => entry != null));

        SmallImageCache.cells = null;
        SmallImageCache.entries[1] = null;
        GameView.currentScreen = new GameScreen();
        host.paint(g => SmallImageCache.drawSmallImage(g, 1, 10, 10, 0, 0));
        Assert.Null(SmallImageCache.entries[1]);
    }

    [Fact]
    public void Named_pictures_are_stored_and_asked_for_now_and_then()
    {
        using var host = new TestHost();
        GameView.timeNow = 5_000_000;
        var table = new ObjectTable<string, ImageCacheEntry>();
        var entry = NamedImageStore.get("eff_12", table);
        // timeNow counts milliseconds and lastUse seconds, hence 5000. The first get makes the
        // entry with a full countdown.
        Assert.Equal((null, 5000, 200), (entry.image, entry.lastUse, entry.requestCountdown));
        // Each get lowers the countdown by one: 199 calls bring 200 to 1, and the next starts it
        // again at 200.
        for (int i = 0; i < 199; i++) NamedImageStore.get("eff_12", table);
        Assert.Equal(1, entry.requestCountdown);
        NamedImageStore.get("eff_12", table);
        Assert.Equal(200, entry.requestCountdown);

        NamedImageStore.saveImage("eff_12", 4, encode(2, 2, fourPixels));
        // An empty table forces the picture to be read from the store, with its frame count.
        var stored = NamedImageStore.get("eff_12", new ObjectTable<string, ImageCacheEntry>());
        Assert.Equal((4, fourPixels[0]), (stored.frameCount, stored.image!.texture.pixels[0]));
        NamedImageStore.saveImage("eff_12", 4, [1, 2, 3]);
        Assert.Null(NamedImageStore.loadStored("eff_12"));
        Assert.Null(LocalStore.loadRecord("2ImgByName_eff_12"));

        // An entry unused for 601 seconds goes, while one at exactly 600 stays.
        NamedImageStore.get("old", table).lastUse = 5000 - 601;
        entry.lastUse = 5000 - 600;
        NamedImageStore.purgeOld(table, 10, false);
        Assert.Equal((true, false), (table.containsKey("eff_12"), table.containsKey("old")));
    }

    /// <summary>What a white pixel becomes in blue, the channel in which all tints differ.</summary>
    [Theory]
    [InlineData(0, 1, 255)]
    [InlineData(1, 1, 184)]
    [InlineData(1, 3, 255)]
    [InlineData(4, 1, 244)]
    [InlineData(4, 3, 249)]
    [InlineData(8, 1, 255)]
    [InlineData(11, 3, 255)]
    [InlineData(12, 3, 217)]
    [InlineData(20, 1, 178)]
    [InlineData(20, 2, 178)]
    [InlineData(12, 2, 255)]
    public void Decorations_are_tinted_by_the_maps_tiles(int tileSet, int layer, int blue)
    {
        using var host = new TestHost();
        MapTiles.tileSet = tileSet;
        var image = TestHost.makeImage(5, 5);
        var tinted = ImageTransform.makeBlendedImage(image, layer, 7);
        Assert.Equal(blue, (int)(tinted.texture.pixels[0] & 0xFF), tolerance: 1);
        // 255 means no tint for this tile set and layer, and then the same image comes back
        // instead of a copy.
        Assert.Equal(blue == 255, ReferenceEquals(image, tinted));

        Assert.Null(ImageTransform.loadStored(7, layer));
        // makeBlendedImage leaves the storing to update, so nothing is found before this call. An
        // untinted picture is stored too, under the zoom, the number 7 and the layer.
        ImageTransform.update();
        Assert.Equal(tinted.texture.pixels, ImageTransform.loadStored(7, layer)!.texture.pixels);
        Assert.NotNull(LocalStore.loadRecord($"x2blend7layer{layer}"));
    }
}
