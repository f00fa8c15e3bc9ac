/*
 * Runs bosses tick by tick on the small map of MapTest and checks when they hit, how they move and
 * how they are found. The constructor fills the static templates and adds one target before each
 * test, since xUnit builds a new instance for every case. Bosses are made by the tests, ordered
 * about with calls such as attackChars or moveTo, and then driven by run(ticks, update), which
 * makes the exact tick of a hit visible.
 */
namespace Vorlan.Tests.Model;

public class BossTests : MapTest
{
    private readonly Char target = new() { charId = 5, cx = 200, cy = 72, hp = 1000, maxHp = 1000 };

    public BossTests()
    {
        // The bosses below use template ids up to 72, and a template is found by its index, so the
        // array has to reach that far.
        Mob.templates = Enumerable.Range(0, 80).Select(id => new MobTemplate { id = (sbyte)id, speed = 5, data = new EffectData() }).ToArray();
        GameScreen.chars.addElement(target);
    }

    private static BigMob makeBigMob()
    {
        int[][] table = Enumerable.Repeat(new[] { 1, 2, 3, 4 }, 17).ToArray();
        table[15] = [2, 0];
        table[16] = [102, 102];
        // The key is the template id as text. The table has to be there before the boss runs its
        // first tick below.
        Controller.mobFrameTables.put("40", table);
        var boss = new BigMob(0, 100, 72, 40, 1000, 1000);
        run(1, boss.update);
        return boss;
    }

    [Theory]
    [InlineData(1, 0, 2)]
    [InlineData(2, 0, 4)]
    [InlineData(1, 3, 2)] // the sequence before had come farther
    public void Big_boss_hits_on_the_step_of_its_table(int kind, int step, int ticks)
    {
        BigMob boss = makeBigMob();
        boss.frameStep = step;
        boss.attackChars([target], [100], kind, 1);
        boss.setInjure();
        // Stopping one tick early and then adding one pins the hit to an exact tick. The injury
        // just before must not break off the attack.
        run(ticks - 1, boss.update);
        Assert.Equal(1000, target.hp);
        run(1, boss.update);
        Assert.Equal(900, target.hp);
        // Four more ticks show that the blow lands once and that the boss stands again.
        run(4, boss.update);
        Assert.Equal((Mob.STATUS_STAND, 900L), (boss.status, target.hp));
    }

    [Fact]
    public void Big_boss_walks_to_points_nearby_and_jumps_to_its_place()
    {
        BigMob boss = makeBigMob();
        // A y of -1 keeps the present height, 72. The 40 pixels to x 140 are walked, while the 100
        // pixels from 400 to 300 further down are jumped at once.
        boss.moveTo(140, -1);
        Assert.Equal((140, 72, Mob.STATUS_MOVE), (boss.destX, boss.destY, boss.status));
        run(4, boss.update);
        Assert.Equal((140, Mob.STATUS_STAND), (boss.x, boss.status));
        boss.x = 400;
        boss.moveTo(300, 72);
        Assert.Equal((300, Mob.STATUS_STAND), (boss.x, boss.status));
    }

    [Fact]
    public void Boss_without_its_table_stands_still()
    {
        // Two rows are too few for this boss, so it must neither hit in 20 ticks nor fail while
        // painting.
        Controller.mobFrameTables.put("41", [[1], [1]]);
        var boss = new BigMob(0, 100, 72, 41, 1000, 1000);
        boss.attackChars([target], [100], 1, 1);
        run(20, boss.update);
        host.paint(boss.paint);
        Assert.Equal(1000, target.hp);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void Boss_72_comes_closer_or_throws(int kind, bool comesCloser)
    {
        GameScreen.dartTable = Enumerable.Range(0, 30).Select(_ => (DartTemplate?)new DartTemplate { stepsPerTick = 1 }).ToArray();
        var boss = new BigMob72(0, 0, 72, 72, 1000, 1000);
        boss.attackChars([target], [100], kind);
        run(21, boss.update);
        Assert.Equal(comesCloser, boss.x > 150);
        // Kind 1 throws something that is still under way after 21 ticks, so the target has lost
        // nothing yet.
        Assert.Equal(comesCloser ? 900 : 1000, target.hp);
        Assert.Equal(!comesCloser, MapEffectBase.mapEffects.items.Any(effect => effect is FollowerEffect));
        Assert.Equal(Mob.STATUS_STAND, boss.status);
    }

    [Fact]
    public void Flying_boss_crashes_down_where_it_was_sent()
    {
        var boss = new EffectDataMob(0, 100, 72, 70, 1000, 1000, 0);
        boss.destX = boss.spawnX = 300;
        boss.startFly();
        int highest = 0;
        run(80, () =>
        {
            boss.update();
            // Heights grow downwards, so the highest point is the smallest y.
            highest = Math.Min(highest, boss.y);
        });
        Assert.InRange(highest, -540, -500);
        Assert.Equal((300, 72, Mob.STATUS_STAND, 5), (boss.x, boss.y, boss.status, GameScreen.shakeTicks));
        run(60, boss.update);
        Assert.Equal(100, EffectRegistry.effects.size());
    }

    [Fact]
    public void Messages_find_the_first_boss_of_a_kind()
    {
        Assert.Null(Mob.findBigMob72());
        var first = new BigMob72(0, 0, 72, 72, 1, 0);
        GameScreen.mobs.addElement(new Mob());
        GameScreen.mobs.addElement(first);
        GameScreen.mobs.addElement(new BigMob72(2, 0, 72, 72, 1, 1));
        Assert.Same(first, Mob.findBigMob72());
        Assert.Null(Mob.getBigMobAt(1));
        // An index outside the list gives null instead of failing.
        Assert.Null(Mob.getBigMobAt(-1));
        Char.myChar().setFocusObject(first);
        first.hide();
        host.paint(first.paint);
        Assert.Equal(-1000, first.getX());
        // Who still looked at it would walk out of the map.
        Assert.Null(Char.myChar().mobFocus);
    }
}
