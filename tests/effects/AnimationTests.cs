/*
 * Checks how long effects live, which frame they show and how they leave their lists. The tests
 * put effects into static lists such as MapEffectBase.mapEffects and EffectList.layer0, call
 * updateAll once per tick and then look at the list sizes. Badges go by the clock instead, so
 * their test moves the host's time.
 */
using Vorlan.Tests.Model;

namespace Vorlan.Tests.Effects;

/// <summary>Animations of small images, and the lists that keep effects.</summary>
public class AnimationTests : MapTest
{
    /// <summary>
    /// A pass of effect 5 takes two ticks, so three passes take 6. Zero loops still play one pass.
    /// </summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(1, 2)]
    [InlineData(3, 6)]
    public void Plays_its_passes(int loops, int ticks)
    {
        EffectAnimation.createAt(5, 0, 0, loops);
        run(ticks - 1, MapEffectBase.updateAll);
        Assert.Equal(1, MapEffectBase.mapEffects.size());
        run(1, MapEffectBase.updateAll);
        Assert.Equal(0, MapEffectBase.mapEffects.size());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-3)]
    [InlineData(201)]
    [InlineData(9)]
    public void Impossible_animations_are_not_created(int id)
    {
        // Index 8 belongs to id 9, which thus has an entry, but one without frames.
        GameScreen.effectFrameTable[8] = new EffectFrames();
        EffectAnimation.createAt(id, 0, 0, 1);
        EffectAnimation.createOnMob(id, new Mob(), 1);
        EffectAnimationLayer0.createOnPanel(id, 0, 0, 1);
        Assert.Equal((0, 0), (MapEffectBase.mapEffects.size(), MapEffectBase.panelEffects.size()));
    }

    [Fact]
    public void Goes_with_the_character_that_leaves()
    {
        // A hundred passes of two ticks would last 200 ticks, so the effect that is gone after 11
        // wasn't played out. Its character isn't on the map, while the player's effect remains.
        EffectAnimation.createOnChar(5, new Char(), 100);
        EffectAnimation.createOnChar(5, player, 100);
        run(10, MapEffectBase.updateAll);
        Assert.Equal(2, MapEffectBase.mapEffects.size());
        run(1, MapEffectBase.updateAll);
        Assert.Equal(1, MapEffectBase.mapEffects.size());
    }

    /// <summary>
    /// Counts before it calls the action, so an effect that removes itself still has its update
    /// counted.
    /// </summary>
    private class Counter(Action<Counter>? onUpdate = null) : MapEffectBase
    {
        public int updates;

        public override void update()
        {
            updates++;
            onUpdate?.Invoke(this);
        }
    }

    [Fact]
    public void Nobody_misses_a_tick_when_others_leave()
    {
        ObjectList<MapEffectBase> list = MapEffectBase.topEffects;
        var first = new Counter();
        var leaving = new Counter(list.removeElement);
        // Removing an entry that was already updated shifts the later ones forward; a plain loop
        // by index would then skip "last". The effect before this one removes itself, which shifts
        // them too.
        var removingFirst = new Counter(_ => list.removeElement(first));
        var last = new Counter();
        foreach (Counter counter in new[] { first, leaving, removingFirst, last }) list.addElement(counter);
        MapEffectBase.updateAll();
        Assert.Equal([1, 1, 1, 1], new[] { first, leaving, removingFirst, last }.Select(counter => counter.updates));
        Assert.Equal([removingFirst, last], list.items);
    }

    [Fact]
    public void Badges_switch_their_images()
    {
        var badge = new TimedEffectRegistry { key = 0, frameInterval = 100 };
        TimedEffectRegistry.entries.put(0, badge);
        // A badge without images must survive both an update and a paint.
        TimedEffectRegistry.updateAll();
        host.paint(g => TimedEffectRegistry.paintFirstAt(g, 0, 0));
        for (int id = 1; id <= 3; id++) badge.imageIds.addElement(id);
        var seen = new List<int>();
        for (int i = 0; i < 4; i++)
        {
            host.skipTime(101);
            // The second update comes at the same moment and must not move the badge on. With
            // three images the index goes 1, 2 and back to 0.
            TimedEffectRegistry.updateAll();
            TimedEffectRegistry.updateAll();
            seen.Add(badge.frameIndex);
        }
        Assert.Equal([1, 2, 0, 1], seen);
    }

    [Fact]
    public void Banner_slides_down_stays_and_goes()
    {
        var banner = new SheetEffect(1, 0);
        EffectList.addLayer0(banner);
        var steps = new List<int>();
        for (int i = 0; i < 6; i++)
        {
            int before = banner.fallY;
            EffectList.updateAll();
            steps.Add(banner.fallY - before);
        }
        // The speed grows by one each tick until it reaches 15.
        Assert.Equal([11, 12, 13, 14, 15, 15], steps);
        // These bring the count to 100 updates, after which the banner still rests at its place;
        // update 101 removes it.
        for (int i = 0; i < 94; i++) EffectList.updateAll();
        Assert.Equal((GameView.height / 3 + 10, 1), (banner.y, EffectList.layer0.size()));
        EffectList.updateAll();
        Assert.Equal(0, EffectList.layer0.size());
    }

    /// <summary>
    /// An image lower than one frame still counts as one frame. Asking for frame 9 of 4 draws the
    /// last, index 3.
    /// </summary>
    [Theory]
    [InlineData(64, 40, 1, 9, 0)]
    [InlineData(10, 40, 4, 9, 3)]
    [InlineData(10, 40, 4, 1, 1)]
    public void Frames_are_limited_to_those_of_the_image(int frameHeight, int imageHeight, int frames, int asked, int drawn)
    {
        Image image = TestHost.makeImage(5, imageHeight, 0xFF000000);
        // Only the top row of the expected frame is white on black, so a white pixel at the
        // drawing position shows which frame was taken.
        Array.Fill(image.texture.pixels, 0xFFFFFFFF, drawn * frameHeight * image.width * Graphics.zoom, image.width);
        var strip = new FrameImage(image, 5, frameHeight);
        Assert.Equal(frames, strip.frameCount);
        host.paint(g => strip.drawFrame(asked, 10, 10, 0, 0, g));
        Assert.Equal(0xFFFFFF, host.pixel(10, 10));
        // Without an image nothing is drawn, and nothing fails.
        host.paint(g => new FrameImage(null, 5, 5).drawFrame(0, 10, 10, 0, 0, g));
        Assert.True(host.drawnArea().IsEmpty);
    }
}
