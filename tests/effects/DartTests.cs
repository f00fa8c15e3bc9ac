/*
 * Tests three kinds of missile, ProjectileEffect, CharProjectile and FollowerEffect, and the
 * choice of a dart's picture by its angle. The constructor fills the static tables in GameScreen
 * and aims the shared owner at the shared target, so that a test only has to launch. fly() then
 * alternates updates and paints until both missile fields of the owner are null. A FollowerEffect
 * doesn't hang on the owner: its test drives the shared list in MapEffectBase instead.
 */
using Vorlan.Tests.Model;

namespace Vorlan.Tests.Effects;

/// <summary>Darts and arrows.</summary>
public class DartTests : MapTest
{
    private readonly Char owner = new() { charId = 3, cx = 100, cy = 72 };
    private readonly Mob target = new() { x = 300, y = 72, w = 20, h = 40 };

    public DartTests()
    {
        // Darts count from 0 and arrows from 1: with these tables dart 2 is refused, and so are
        // arrows 0 and 2, while arrow 1 flies.
        GameScreen.dartTable = [new DartTemplate { speed = 4096, stepsPerTick = 2, tailImages = new short[3] }, new DartTemplate()];
        GameScreen.arrowTable = [new ArrowTemplate()];
        owner.mobFocus = target;
    }

    /// <summary>Counts the ticks until the owner has no missile left.</summary>
    private int fly()
    {
        int ticks = 0;
        // The cap of 1000 ends the loop for a missile that never clears its field, so that a test
        // fails on its count and doesn't hang.
        while ((owner.projectileEffect != null || owner.projectile != null) && ticks < 1000)
        {
            run(1, () =>
            {
                owner.projectileEffect?.update();
                owner.projectile?.update();
            });
            host.paint(g =>
            {
                owner.projectileEffect?.paint(g);
                owner.projectile?.paint(g);
            });
            ticks++;
        }
        return ticks;
    }

    [Theory]
    [InlineData(300, 72)]
    [InlineData(-50, 72)]
    [InlineData(100, 300)]
    public void Dart_finds_its_target(int x, int y)
    {
        (target.x, target.y) = (x, y);
        Assert.True(ProjectileEffect.launch(owner, 0, 100, 50));
        // Kept before fly(), as the owner's field is null once the dart has landed.
        ProjectileEffect dart = owner.projectileEffect!;
        Assert.InRange(fly(), 5, 40);
        Assert.InRange(Math.Abs(dart.x - x), 0, 30);
        Assert.InRange(dart.trail.Count, 1, 8);
    }

    [Fact]
    public void Dart_that_never_arrives_lands_at_last()
    {
        ProjectileEffect.launch(owner, 1, 100, 50);
        // The dart of the second template doesn't arrive and ends by itself on tick 600, well
        // below the cap in fly().
        Assert.Equal(600, fly());
        ProjectileEffect.launch(owner, 0, 100, 50);
        owner.mobFocus = null;
        Assert.Equal(1, fly());
        Assert.False(ProjectileEffect.launch(owner, 2, 100, 50));
        Assert.False(CharProjectile.launch(owner, 0, 100, 50));
        Assert.False(CharProjectile.launch(owner, 2, 100, 50));
    }

    /// <summary>
    /// The aim is target.y - target.h / 4 = 72 - 10 = 62. An arrow that starts there needs one
    /// tick, from 200 away eight, and from 4300 away it is cut off at ten.
    /// </summary>
    [Theory]
    [InlineData(300, 62, 1)]
    [InlineData(100, 62, 8)]
    [InlineData(-4000, 62, 10)]
    public void Arrow_closes_in_and_lands_at_the_latest_on_its_tenth_tick(int x, int y, int ticks)
    {
        CharProjectile.launch(owner, 1, x, y);
        Assert.Equal(ticks, fly());
    }

    [Fact]
    public void Arrow_snaps_to_its_target_when_near()
    {
        // The start is 3 aside and 60 above the aim; one update closes the 3 and covers 15 of the
        // 60.
        CharProjectile.launch(owner, 1, target.x - 3, target.y - target.h / 4 - 60);
        CharProjectile arrow = owner.projectile!;
        arrow.update();
        Assert.Equal((target.x, target.y - target.h / 4 - 45), (arrow.x, arrow.y));
    }

    /// <summary>A dart brings damage, nothing but a flash, or energy; one to a place hurts nobody.</summary>
    [Theory]
    [InlineData(0, 7, 70)]
    [InlineData(FollowerEffect.NO_DAMAGE, 7, 100)]
    [InlineData(FollowerEffect.CHARGE, 7, 100)]
    [InlineData(0, -100, 100)]
    public void Follower_brings_its_damage_when_it_arrives(int mp, int charId, int hpLeft)
    {
        var victim = new Char { charId = charId, cx = 300, cy = 72, hp = 100, maxHp = 100 };
        FollowerEffect.create(100, 50, 30, mp, victim, 0);
        Assert.Equal(100, victim.hp);
        run(30, () =>
        {
            MapEffectBase.updateAll();
            host.paint(g => MapEffectBase.mapEffects.elementAt(0)?.paint(g));
        });
        Assert.Equal(hpLeft, victim.hp);
        Assert.Equal(0, MapEffectBase.mapEffects.size());
        FollowerEffect.create(100, 50, 30, 0, victim, 9);
        Assert.Equal(0, MapEffectBase.mapEffects.size());
    }

    /// <summary>
    /// Sixteen pictures share the circle, so 90 gives 4. The other rows hold the borders: 15 is
    /// still 0, 16 is 1, and between 345 and 350 picture 15 gives way to 0.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(15, 0)]
    [InlineData(16, 1)]
    [InlineData(90, 4)]
    [InlineData(344, 15)]
    [InlineData(345, 15)]
    [InlineData(350, 0)]
    [InlineData(360, 0)]
    public void Angles_have_sixteen_pictures(int angle, int direction) => Assert.Equal(direction, DartEffect.directionIndex(angle));
}
