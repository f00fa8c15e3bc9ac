/*
 * Tests how an Effect steps through the sequence of its template, repeats, hides and leaves, how
 * it follows a wearer, and which templates the cache keeps. The constructor puts template 12 with
 * the frames 10 to 14 into the shared Effect.templates. Most tests then register an effect with
 * add() and step it with play(), which updates that one effect directly and notes its frame after
 * each tick, or "-" while it is hidden. The test of two effects leaving together goes through
 * EffectRegistry.updateAll.
 */
using Vorlan.Tests.Model;

namespace Vorlan.Tests.Effects;

public class EffectTests : MapTest
{
    private const int template = 12;

    public EffectTests()
    {
        Effect.templates.addElement(makeTemplate(template, [10, 11, 12, 13, 14]));
    }

    private static EffectData makeTemplate(int id, short[] sequence) =>
        new() { id = id, image = TestHost.makeImage(4, 6), sequence = sequence };

    private static Effect add(Effect effect)
    {
        EffectRegistry.addEffect(effect);
        return effect;
    }

    private static List<string> play(Effect effect, int ticks)
    {
        var frames = new List<string>();
        run(ticks, () =>
        {
            effect.update();
            frames.Add(effect.visible ? effect.frame.ToString() : "-");
        });
        return frames;
    }

    [Fact]
    public void Plain_effect_waits_on_its_last_frame_and_goes_after_its_passes()
    {
        Effect effect = add(new Effect(template, 50, 50, 2, 2, 3));
        // The frame is noted after the update, so the list starts with 11, not 10. Frame 14 stays
        // for three ticks, then the second pass begins, and where that would reach 14 the effect
        // hides.
        Assert.Equal("11 12 13 14 14 14 11 12 13 - -", string.Join(' ', play(effect, 11)));
        // A hidden effect is still registered after eleven ticks; the twelfth update takes it out.
        Assert.Equal(1, EffectRegistry.effects.size());
        play(effect, 1);
        Assert.Equal(0, EffectRegistry.effects.size());
    }

    [Fact]
    public void Triggered_effect_waits_for_the_player()
    {
        // Until the player comes near, the effect loops over the first two positions, frames 10
        // and 11; loopEnd itself isn't shown.
        Effect effect = add(new Effect(template, 50, 50, 2, -1, 5) { mode = Effect.MODE_TRIGGERED, loopStart = 0, loopEnd = 2 });
        Assert.DoesNotContain(play(effect, 50), frame => frame is "12" or "13" or "14");
        player.cx = player.cy = 100;
        Assert.Contains("13", play(effect, 4));
        Assert.Contains("-", play(effect, 2));
    }

    [Fact]
    public void Once_and_away_effect_leaves_after_its_first_pass()
    {
        // Two effects that end in the same tick show that removing the first doesn't make
        // updateAll skip the second.
        Effect first = add(new Effect(template, 0, 0, 2, 1, -1));
        Effect second = add(new Effect(template, 0, 0, 2, 1, -1));
        run(3, EffectRegistry.updateAll);
        Assert.Equal((3, 3), (first.position, second.position));
        run(1, EffectRegistry.updateAll);
        Assert.Equal(0, EffectRegistry.effects.size());
    }

    [Fact]
    public void Worn_effect_plays_what_its_wearer_does()
    {
        EffectData data = makeTemplate(78, [0]);
        // Each run repeats one number, so the frame tells which run is playing: 22 while the
        // wearer runs and 21 while it stands.
        data.subSequences = [[20, 20], [21, 21], [22, 22]];
        Effect.templates.addElement(data);
        var wearer = new Char { cx = 100, cy = 72, dir = 1, actionStatus = Char.STATUS_RUN };
        var effect = new Effect(78, wearer, 0, -1, 1, true);
        play(effect, 3);
        // The effect sits 15 behind the wearer and 25 above: 100 - 15 = 85 and 72 - 25 = 47. With
        // the wearer turned round it is 100 + 15 = 115.
        Assert.Equal((22, 0, 85, 47), (effect.frame, effect.dir, effect.x, effect.y));
        wearer.actionStatus = Char.STATUS_STAND;
        wearer.dir = -1;
        play(effect, 3);
        Assert.Equal((21, 1, 115), (effect.frame, effect.dir, effect.x));
    }

    [Fact]
    public void Effect_of_a_character_ends_in_its_list()
    {
        var wearer = new Char { cx = 100, cy = 72 };
        var effect = new Effect(template, wearer, 0, 2, 1, false);
        wearer.addEffect(effect);
        play(effect, 12);
        Assert.Equal((100, 72, 0), (effect.x, effect.y, wearer.effects.size()));
    }

    [Fact]
    public void Five_small_effects_share_one_sheet()
    {
        Effect effect = add(new Effect(44, 0, 0, 2, 1, -1));
        Assert.Equal("4 4 4 4 4 5 5 5 5 5 4 4", string.Join(' ', play(effect, 12)));
    }

    [Fact]
    public void Templates_that_are_shown_stay_in_the_full_cache()
    {
        Effect shown = add(new Effect(template, 50, 50, 2, -1, 1));
        for (int id = 300; id < 310; id++) Effect.addTemplate(makeTemplate(id, [0]));
        // The ten new templates push each other out, but not the one on show: it stays with the
        // newest, 309, while 300 is gone. On map 130 the next ten fit in as well, 6 + 10 = 16.
        Assert.Equal(6, Effect.templates.size());
        Assert.NotNull(Effect.findTemplate(template));
        Assert.NotNull(Effect.findTemplate(309));
        Assert.Null(Effect.findTemplate(300));
        MapTiles.mapId = 130;
        for (int id = 400; id < 410; id++) Effect.addTemplate(makeTemplate(id, [0]));
        Assert.Equal(16, Effect.templates.size());
        Assert.Equal("11 12", string.Join(' ', play(shown, 2)));
    }

    [Fact]
    public void Effect_waits_for_its_data_and_then_plays()
    {
        Effect effect = add(new Effect(77, 50, 50, 2, -1, 1));
        play(effect, 3);
        Assert.Equal(0, effect.position);
        // The waiting effect has left an entry under its number without data. Filling that same
        // object is enough to make the effect move on.
        EffectData data = Effect.findTemplate(77)!;
        data.loadFromBytes(EffectDataTests.makeData([[(0, 0, 0)]], [0, 0, 0]));
        data.image = TestHost.makeImage(4, 6);
        play(effect, 1);
        Assert.Equal(1, effect.position);
        host.paint(EffectRegistry.paintLayer2);
        Assert.False(host.drawnArea().IsEmpty);
        host.paint(EffectRegistry.paintLayer3);
        Assert.True(host.drawnArea().IsEmpty);
    }
}
