/*
 * Drives monsters through attack, injury, death, patrol, drawing and loading of their pictures on
 * the flat map that MapTest builds. The constructor replaces the static templates, a test then
 * adjusts the ones it needs, and makeMob builds a monster from them and enters it in
 * GameScreen.mobs. Time is counted in ticks: run raises GameView.gameTick before each update, so
 * the expected numbers depend on how many updates have run.
 */
namespace Vorlan.Tests.Model;

public class MobTests : MapTest
{
    /// <summary>
    /// The base constructor has already set up the map. xUnit creates the class anew for every test
    /// case, so changes a test makes to these static templates don't reach the next one.
    /// </summary>
    public MobTests()
    {
        Mob.templates = Enumerable.Range(0, 80).Select(id => new MobTemplate
        {
            id = (sbyte)id,
            type = Mob.TYPE_WALK_1,
            speed = 1,
            patrolRange = 100,
            hp = 50,
        }).ToArray();
    }

    /// <summary>A monster of 20 x 30 with one piece for each frame up to 15, standing on the ground.</summary>
    private static Mob makeMob(int templateId = 1, int x = 120, int y = 72, int hp = 50)
    {
        // Data that a test has set beforehand is kept, and an id beyond the table gets none. All
        // 16 frames are the same FramePieces object, so changing one would change them all.
        if (templateId < Mob.templates.Length && Mob.templates[templateId].data == null)
        {
            var data = new EffectData { image = TestHost.makeImage(8, 6), width = 20, height = 30 };
            data.frames = Enumerable.Repeat(new FramePieces(), 16).ToArray();
            Mob.templates[templateId].data = data;
        }
        var mob = new Mob(0, false, false, false, templateId, hp, 50, x, y, Mob.STATUS_STAND, 0);
        GameScreen.mobs.addElement(mob);
        return mob;
    }

    /// <summary>
    /// Near means less than 40 across and less than 60 up or down; the rows sit on both sides of
    /// each limit.
    /// </summary>
    [Theory]
    [InlineData(39, 0, true)]
    [InlineData(40, 0, false)]
    [InlineData(-39, 59, true)]
    [InlineData(0, 60, false)]
    public void Attacks_from_near_stand_beside_their_target(int dx, int dy, bool isNear)
    {
        Mob mob = makeMob();
        mob.attackChar(new Char { cx = mob.x + dx, cy = mob.y + dy });
        int dir = dx > 0 ? 1 : -1;
        Assert.Equal((Mob.STATUS_ATTACK, dir, !isNear), (mob.status, mob.dir, mob.attacksFromAfar));
        // A near attacker jumps to 20 pixels from its target, on the side it came from: for 39
        // that is 120 + 39 - 20 = 139, for -39 it is 101. From afar it keeps its place.
        Assert.Equal(isNear ? 120 + dx - dir * 20 : 120, mob.x);
    }

    /// <summary>
    /// The colour changes at exactly 30 and 60 percent. A maximum of 0 must give 0 percent instead
    /// of a division by zero.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 0xEC1C24)]
    [InlineData(29, 100, 29, 0xEC1C24)]
    [InlineData(30, 100, 30, 0xFF8000)]
    [InlineData(59, 100, 59, 0xFF8000)]
    [InlineData(60, 100, 60, 0xB6FD36)]
    public void HP_colour_follows_the_percentage(long hp, long maxHp, int percent, int colour)
    {
        var mob = new Mob { hp = hp, maxHp = maxHp };
        mob.updateHpPercent();
        Assert.Equal((percent, colour), (mob.hpPercent, mob.hpBarColor));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_dead_bounce_blink_and_wait_out_of_sight(bool isTemporary)
    {
        // Built the same way as the dying one, it shows that the removal takes out the right
        // monster.
        Mob other = makeMob();
        Mob mob = makeMob();
        mob.isTemporary = isTemporary;
        mob.startDie();
        run(7, mob.update);
        Assert.Equal(15, mob.blinkTicks);
        run(15, mob.update);
        Assert.Equal((true, Mob.STATUS_DEAD), (mob.deathDone, mob.status));
        // One tick after death is done the monster is hidden with its HP filled up again. A
        // temporary one also leaves the list, while the others stay in it.
        run(1, mob.update);
        Assert.Equal((Mob.STATUS_GONE, 50L, true), (mob.status, mob.hp, mob.isInvisible()));
        Assert.Equal(!isTemporary, GameScreen.mobs.contains(mob));
        Assert.True(GameScreen.mobs.contains(other));
    }

    [Fact]
    public void Walkers_stay_in_their_zone_and_stop_beside_the_player()
    {
        Mob mob = makeMob();
        mob.status = Mob.STATUS_MOVE;
        run(10, mob.update);
        // At speed 1, ten ticks bring five pixels.
        Assert.Equal(125, mob.x);
        run(1000, () =>
        {
            mob.update();
            // Home is 120 and the patrol range 100, so 20 to 220, with one pixel allowed for the
            // step that crosses the limit.
            Assert.InRange(mob.x, 19, 221);
        });
        mob.x = 120;
        // The player's cy stays at 10,000, so the distance across alone makes the monster stop and
        // turn to him.
        player.cx = 150;
        run(1, mob.update);
        Assert.Equal((Mob.STATUS_STAND, 1), (mob.status, mob.dir));
    }

    [Fact]
    public void Flyers_stay_in_their_zone_whomever_they_look_at()
    {
        Mob.templates[2].type = Mob.TYPE_FLY;
        Mob mob = makeMob(2, y: 40);
        // A target far to the right must not pull the flyer out of its zone, for which two pixels
        // of overshoot are allowed.
        mob.targetChar = new Char { cx = 10_000 };
        mob.status = Mob.STATUS_MOVE;
        run(3000, () =>
        {
            mob.update();
            Assert.InRange(mob.x, 18, 222);
        });
    }

    [Fact]
    public void Landing_flyers_rest_on_the_ground()
    {
        Mob.templates[2].type = Mob.TYPE_FLY_LAND;
        Mob mob = makeMob(2, y: 40);
        mob.spawnY = 60;
        // Collects every status on the way, since the test asks that both resting and moving occur
        // at some time within 400 ticks, not when.
        var seen = new HashSet<int>();
        run(400, () =>
        {
            mob.update();
            seen.Add(mob.status);
            if (mob.status == Mob.STATUS_REST) Assert.Equal(72, mob.y);
        });
        Assert.Contains(Mob.STATUS_REST, seen);
        Assert.Contains(Mob.STATUS_MOVE, seen);
    }

    [Fact]
    public void A_hit_that_is_cut_off_still_lands()
    {
        Mob mob = makeMob();
        var target = new Char { cx = 125, cy = 72, hp = 100, maxHp = 100 };
        mob.attackChar(target);
        mob.attackDamage = 30;
        // The stun holds the attack before its damage is dealt, so the target still has 100 after
        // five ticks. Being hurt then ends the attack, and the 30 points must still come off.
        mob.isStunned = true;
        mob.stunSeconds = 5;
        run(5, mob.update);
        Assert.Equal(100, target.hp);
        mob.status = Mob.STATUS_HURT;
        run(2, mob.update);
        Assert.Equal(70, target.hp);
    }

    [Fact]
    public void Attack_returns_home_also_for_those_who_cannot_walk()
    {
        foreach (bool isRooted in new[] { false, true })
        {
            Mob mob = makeMob();
            mob.flagRooted = isRooted;
            mob.attackChar(new Char { cx = 150, cy = 72 });
            run(30, mob.update);
            Assert.NotEqual(Mob.STATUS_ATTACK, mob.status);
            // The target at 150 draws the attacker to 130. A rooted monster must be back at
            // exactly 120, as it can't walk the rest; the other need only be on its way.
            Assert.True(isRooted ? mob.x == 120 : mob.x < 130);
        }
    }

    /// <summary>Kinds with the common frames, the large set, the small set and the ones in between.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(58)]
    [InlineData(66)]
    [InlineData(69)]
    [InlineData(76)]
    public void Nobody_stays_hurt(int templateId)
    {
        Mob mob = makeMob(templateId);
        mob.setInjure();
        Assert.Equal(Mob.STATUS_HURT, mob.status);
        run(12, mob.update);
        Assert.NotEqual(Mob.STATUS_HURT, mob.status);
    }

    [Fact]
    public void The_servers_frames_hold_only_when_complete()
    {
        // Set before makeMob, which would otherwise fill in data without this kind.
        Mob.templates[1].data = new EffectData { kind = 2 };
        Mob mob = makeMob();
        int[] usual = mob.framesStand;
        // The fourth row is empty, so the whole table is refused and the monster keeps the very
        // same array as before.
        Controller.mobFrameTables.put("1", [[7], [1], [1], [], [1], [1]]);
        mob.loadFrameTable();
        Assert.Same(usual, mob.framesStand);
        Controller.mobFrameTables.put("1", [[7], [1], [1], [1], [1], [1]]);
        mob = makeMob();
        mob.loadFrameTable();
        Assert.Equal([7], mob.framesStand);
    }

    [Fact]
    public void Pictures_of_the_map_stay_when_many_kinds_are_loaded()
    {
        // Ten kinds that no monster here uses are loaded, so that making two more triggers the
        // clearing. Kind 1 is in use and stays, while kind 20 goes.
        for (int id = 20; id < 30; id++) Mob.templates[id].data = new EffectData();
        Mob first = makeMob(1);
        makeMob(2);
        Assert.NotNull(Mob.templates[1].data);
        Assert.Null(Mob.templates[20].data);
        Mob.templates[1].data = null;
        // A monster whose data has gone gets it back through its own update.
        first.update();
        Assert.NotNull(Mob.templates[1].data);
    }

    [Fact]
    public void An_unknown_kind_is_left_out()
    {
        // 500 lies beyond the 80 templates; being hurt, updated and painted must all cope with
        // that and draw nothing.
        Mob mob = makeMob(500);
        mob.setInjure();
        run(20, mob.update);
        host.paint(mob.paint);
        Assert.True(host.drawnArea().IsEmpty);
    }

    [Fact]
    public void Shadow_lies_on_the_ground_below_and_ends_at_its_edge()
    {
        // Takes the ground away from x 48 on, as tiles are 24 wide.
        MapTiles.clearTileType(2 * MapTiles.tileSize, 72, TileFlag.GROUND);
        MapTiles.shadowImage = TestHost.makeImage(20, 4);
        Mob mob = makeMob(x: 44, y: 20);
        run(1, mob.update);
        Assert.Equal((44, 72), (mob.shadowX, mob.shadowY));
        host.paint(mob.paintShadow);
        // The shadow, 20 wide and centred on 44, would span 34 to 54 but is cut at 48, leaving 14.
        // Its height of 4 is centred on 72, so it starts at 70. The canvas has two pixels to a
        // unit.
        Assert.Equal(new System.Drawing.Rectangle(34 * 2, 70 * 2, 14 * 2, 4 * 2), host.drawnArea());

        // Even from below the surface, the shadow is found at the top of the ground.
        mob.y = 80;
        run(1, mob.update);
        Assert.Equal(72, mob.shadowY);
    }

    [Fact]
    public void A_quiet_tick_allocates_nothing()
    {
        for (int type = 0; type <= Mob.TYPE_FLY_LAND; type++) Mob.templates[type].type = (sbyte)type;
        // Mixes six templates and three aura kinds, so that many paths through update and paint
        // are measured together.
        for (int i = 0; i < 50; i++)
        {
            Mob mob = makeMob(i % 6, 20 + i * 8);
            mob.mobId = i;
            mob.superLevel = 1;
            mob.auraKind = i % 3;
        }
        player.mobFocus = GameScreen.mobs.firstElement();
        // What happens for the first time may cost something, whenever that is.
        long allocated = long.MaxValue;
        // One round without any allocation is enough to pass; up to five are tried so that
        // first-time costs can fall into the earlier ones. The loops go by index and use no
        // lambda, so that measuring adds nothing of its own.
        for (int round = 0; round < 5 && allocated > 0; round++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int tick = 0; tick < 500; tick++)
            {
                GameView.gameTick++;
                for (int i = 0; i < GameScreen.mobs.size(); i++) GameScreen.mobs.elementAt(i)!.update();
                MapEffectBase.updateAll();
                for (int i = 0; i < GameScreen.mobs.size(); i++) GameScreen.mobs.elementAt(i)!.paint(host.g);
            }
            allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Assert.Equal(0, allocated);
    }

    [Fact]
    public void Own_monster_comes_back_to_its_owner_after_an_attack()
    {
        Mob pet = player.summonedMob = makeMob(1, 300);
        (player.cx, player.cy, player.dir) = (300, 72, 1);
        pet.attackMob(makeMob(1, 340));
        run(100, () =>
        {
            // The owner walks off 10 pixels a tick and reaches 100 after 20 ticks, which leaves 80
            // for the pet to finish its attack and catch up.
            player.cx = Math.Max(player.cx - 10, 100);
            player.updateSummonedMob();
            pet.update();
        });
        Assert.NotEqual(Mob.STATUS_ATTACK, pet.status);
        Assert.InRange(Math.Abs(pet.x - player.cx), 0, 60);
    }
}
