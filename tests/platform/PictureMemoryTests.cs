/*
 * Compares two ways to draw the same list of things: through PictureMemory, which redraws what has
 * changed, and straight onto a cleared renderer. After each small change to the list both outputs
 * must hold equal pixels. The things are random but come from a fixed seed, so a failure can be
 * repeated; adding or moving a call of random changes every later case.
 */
using System.Drawing;

namespace Vorlan.Tests.Platform;

public class PictureMemoryTests
{
    private const int width = 90;
    private const int height = 60;

    private readonly Random random = new(5);

    /// <summary>Thing by thing changes, and only what has changed is drawn anew, without the calls that a clear pixel needs.</summary>
    [Fact]
    public void A_picture_drawn_in_part_equals_one_drawn_whole()
    {
        using var output = SdlRenderer.offscreen(width, height);
        using var plainOutput = SdlRenderer.offscreen(width, height);
        var picture = new PictureMemory(output, width, height);
        var textures = Enumerable.Range(0, 2).Select(_ => makeTexture()).ToArray();
        var things = Enumerable.Range(0, 20).Select(_ => makeThing(textures)).ToList();
        for (int round = 0; round < 300; round++)
        {
            // Rounds go in threes: the first inserts, the second removes and the third replaces,
            // so the list goes from 20 to 21, to 20 and stays at 20. The index is drawn before the
            // removal and is still valid for Insert, which accepts the end of the list.
            int index = random.Next(things.Count);
            if (round % 3 != 0) things.RemoveAt(index);
            if (round % 3 != 1) things.Insert(index, makeThing(textures));
            picture.clearClip();
            plainOutput.clear();
            foreach (var thing in things)
            {
                thing(picture, false);
                thing(plainOutput, true);
            }
            // The changes reach output here, so finish must come before readPicture.
            picture.finish();
            Assert.Equal(plainOutput.readPicture().pixels, output.readPicture().pixels);
        }
        // The same list once more: false says that nothing had to be drawn anew.
        things.ForEach(thing => thing(picture, false));
        Assert.False(picture.finish());
    }

    /// <summary>Rows without a clear pixel, with nothing else, and with all kinds.</summary>
    private Texture makeTexture()
    {
        var texture = new Texture(20, 16);
        for (int i = 0; i < texture.pixels.Length; i++)
        {
            // Kinds change every three rows: rows 0 to 2 are opaque, 3 to 5 clear and 6 to 8
            // mixed. Pixel 130 lies in row 6, and 6 / 3 % 3 = 2 gives it a random alpha.
            uint alpha = (i / texture.width / 3 % 3) switch { 0 => 0xFF, 1 => 0, _ => (uint)random.Next(256) };
            texture.pixels[i] = alpha << 24 | (uint)random.Next(0x1000000);
        }
        return texture;
    }

    /// <summary>Drawn plainly, a picture is blended as a whole.</summary>
    private Action<Renderer, bool> makeThing(Texture[] textures)
    {
        var texture = textures[random.Next(textures.Length)];
        // Stays inside the 20 x 16 texture: at most 4 + 15 = 19 across and 4 + 11 = 15 down. The
        // box and the clip may pass the edges of the output.
        var source = new Rectangle(random.Next(5), random.Next(5), random.Next(1, 16), random.Next(1, 12));
        var box = new Rectangle(random.Next(-5, width), random.Next(-5, height), source.Width, source.Height);
        var clip = new Rectangle(random.Next(20), random.Next(15), random.Next(40, width), random.Next(30, height));
        var color = new Color(random.NextSingle(), random.NextSingle(), random.NextSingle(), random.Next(1, 3) / 2f);
        bool mirror = random.Next(2) == 0;
        int quarterTurns = random.Next(4);
        if (quarterTurns % 2 != 0) (box.Width, box.Height) = (box.Height, box.Width);
        int kind = random.Next(8);
        // All random values are drawn before this point, so the thing looks the same in every
        // round and on both renderers.
        return (renderer, isPlain) =>
        {
            renderer.setClip(clip);
            if (kind == 0) renderer.drawLine(box.X, box.Y, clip.X, clip.Bottom, color);
            else if (kind == 1) renderer.fill(clip with { Height = 9 }, color);
            else if (kind == 2) renderer.drawTinted(texture, source, box, mirror, quarterTurns, color);
            else if (isPlain) renderer.drawTinted(texture, source, box, mirror, quarterTurns, new Color(1, 1, 1));
            else renderer.draw(texture, source, box, mirror, quarterTurns);
        };
    }
}
