namespace Vorlan.Tests.Model;

public class CombatTests
{
    private static readonly string[] field = ["..........", "..........", "..........", "..........", "=========="];
    private const int floor = 4 * 24;

    private static SmallMap MakeField(int templateId = 0, int type = 1, int costKind = 0)
    {
        SmallMap map = new(field);
        SmallMap.Place(map.Me, 100, floor);
        map.Me.currentSkill = new Skill
        {
            template = new SkillTemplate { id = (sbyte)templateId, type = type, manaCostKind = costKind },
            skillId = 0,
            coolDown = 500,
            manaUse = 30,
            effectValue = 10,
        };
        GameScreen.skillHitTable = Enumerable.Range(0, 140).Select(id => MakeAnimation(id, 3)).ToArray();
        GameScreen.effectFrameTable = Enumerable.Range(1, 10).Select(MakeEffect).ToArray();
        GameScreen.dartTable = [];
        GameScreen.arrowTable = [];
        return map;
    }

    /// <summary>An effect with as many pictures as its id.</summary>
    private static EffectFrames MakeEffect(int id) =>
        new() { id = id, pieces = Enumerable.Range(0, id).Select(_ => new EffectPiece()).ToArray() };

    private static SkillAnimation MakeAnimation(int id, int frames) => new()
    {
        id = id,
        hitEffectId = 4,
        groundFrames = Enumerable.Range(0, frames).Select(_ => new SkillAnimationFrame { charFrame = 13 }).ToArray(),
        airFrames = Enumerable.Range(0, frames).Select(_ => new SkillAnimationFrame { charFrame = 26 }).ToArray(),
    };

    private static Mob AddMob(int x)
    {
        Mob mob = new() { x = x, y = floor, spawnX = 1000, h = 20, hp = 50, maxHp = 50, status = Mob.STATUS_STAND };
        GameScreen.mobs.addElement(mob);
        return mob;
    }

    [Theory]
    [InlineData(1, 1, true)]
    [InlineData(3, 3, true)]
    [InlineData(4, 4, true)]
    [InlineData(0, 5, true)]
    [InlineData(5, 0, true)]
    [InlineData(1, 3, false)]
    [InlineData(0, 0, false)]
    public void Fight_modes_decide_who_may_be_attacked(sbyte own, sbyte other, bool isAllowed)
    {
        using SmallMap map = MakeField();
        Char player = SmallMap.AddPlayer(7, 120, floor);
        (map.Me.pkMode, player.pkMode) = (own, other);
        Assert.Equal(isAllowed, map.Me.canAttack(player));
        player.actionStatus = Char.STATUS_DEAD;
        Assert.False(map.Me.canAttack(player));
    }

    [Theory]
    [InlineData(8, 0, false)]
    [InlineData(8, 2, true)]
    [InlineData(2, 8, true)]
    [InlineData(2, 2, false)]
    [InlineData(2, 5, true)]
    [InlineData(2, 0, false)]
    public void Flags_decide_among_the_peaceful(sbyte own, sbyte other, bool isAllowed)
    {
        using SmallMap map = MakeField();
        Char player = SmallMap.AddPlayer(7, 120, floor);
        (map.Me.teamFlag, player.teamFlag) = (own, other);
        Assert.Equal(isAllowed, map.Me.canAttack(player));
    }

    [Theory]
    [InlineData(7, -9999, -9999, 1, true)] // a duel, also where nobody is hunted
    [InlineData(-9999, 7, -9999, 200, true)]
    [InlineData(-9999, -9999, 1, 200, true)] // hunted by the other
    [InlineData(-9999, 7, 1, 43, false)]
    [InlineData(8, 8, 8, 200, false)]
    public void Duels_and_hunts_allow_attacks(int duel, int hunt, int hunted, int mapId, bool isAllowed)
    {
        using SmallMap map = MakeField();
        MapTiles.mapId = mapId;
        Char player = SmallMap.AddPlayer(7, 120, floor);
        map.Me.duelTargetId = duel;
        map.Me.killTargetId = hunt;
        player.killTargetId = hunted;
        Assert.Equal(isAllowed, map.Me.canAttack(player));
    }

    [Theory]
    [InlineData(40, 20, true, 60, 80, 6)]
    [InlineData(500, 500, false, 0, 0, 6)]
    [InlineData(0, 0, false, 100, 100, 0)]
    public void Hits_take_health_and_misses_only_show(long damage, long mpDamage, bool crit, long hp, long mp, sbyte hurtTicks)
    {
        using SmallMap map = MakeField();
        GameScreen.flyTravel = [-1, -1, -1, -1, -1];
        map.Me.doInjure(damage, mpDamage, crit, false);
        Assert.Equal((hp, mp, hurtTicks), (map.Me.hp, map.Me.mp, map.Me.hurtTicks));
        int style = crit ? GameFont.KIND_YELLOW_BORDER : damage > 0 ? GameFont.KIND_RED : GameFont.KIND_WHITE_BORDER;
        Assert.Equal((damage > 0 ? "-" + damage : TextTable.miss, style), (GameScreen.flyText[0], GameScreen.flyStyle[0]));
    }

    [Fact]
    public void The_deadly_hit_starts_the_death_at_the_ground_point()
    {
        using SmallMap map = MakeField();
        (map.Me.groundX, map.Me.groundY) = (90, floor);
        map.Me.pkMode = 3;
        map.Me.dieAfterHit = true;
        map.Me.doInjure(100, 0, false, false);
        Assert.Equal((Char.STATUS_DEADFALL, 90, floor, (sbyte)0), (map.Me.actionStatus, map.Me.destX, map.Me.destY, map.Me.pkMode));
        Assert.True(map.Me.isMoveLocked);
        SmallMap.Tick(map.Me, 60);
        Assert.Equal(Char.STATUS_DEAD, map.Me.actionStatus);
    }

    [Theory]
    [InlineData(0, 70)]
    [InlineData(1, 140)] // 30 percent of 200
    [InlineData(2, 1)]
    public void A_skill_costs_by_its_kind_and_cools_down(int costKind, long mpLeft)
    {
        using SmallMap map = MakeField(costKind: costKind);
        (map.Me.mp, map.Me.maxMp, map.Me.vitality) = (costKind == 1 ? 200 : 100, 200, 10);
        map.Me.mobFocus = AddMob(120);
        map.Me.useSkill(GameScreen.skillHitTable[40], 0);
        Assert.Equal((mpLeft, 9, 40), (map.Me.mp, map.Me.vitality, map.Me.skillPaint!.id));

        map.Me.skillPaint = null;
        map.Me.useSkill(GameScreen.skillHitTable[40], 0);
        Assert.Null(map.Me.skillPaint);
        Assert.True(map.Me.currentSkill!.isCoolingDown);
        map.Host.skipTime(500);
        map.Me.useSkill(GameScreen.skillHitTable[40], 0);
        Assert.NotNull(map.Me.skillPaint);
    }

    [Fact]
    public void A_skill_is_refused_where_its_rules_forbid_it()
    {
        using SmallMap map = MakeField(templateId: 9);
        map.Me.mobFocus = AddMob(120);
        (string, Action, Action)[] rules =
        [
            ("a tenth of the health", () => map.Me.hp = 10, () => map.Me.hp = 11),
            ("skills locked", () => map.Me.isSkillLocked = true, () => map.Me.isSkillLocked = false),
            ("stunned", () => map.Me.hasSkillEffect40 = true, () => map.Me.hasSkillEffect40 = false),
            ("peaceful map", () => MapTiles.mapId = 21, () => MapTiles.mapId = 200),
        ];
        foreach (var (rule, forbid, allow) in rules)
        {
            forbid();
            map.Me.useSkill(GameScreen.skillHitTable[40], 0);
            Assert.True(map.Me.skillPaint == null, rule);
            allow();
        }
        map.Me.useSkill(GameScreen.skillHitTable[40], 0);
        Assert.NotNull(map.Me.skillPaint);
    }

    [Theory]
    [InlineData(6, "-45 00")]
    [InlineData(8, "-45 01")]
    [InlineData(12, "-45 08")]
    [InlineData(13, "-45 06")]
    [InlineData(19, "-45 09")]
    [InlineData(21, "-45 0A")]
    [InlineData(24, "-45 0F")]
    public void Special_skills_tell_the_server_how_they_are_used(int templateId, string request)
    {
        using SmallMap map = MakeField(templateId);
        map.Me.mobFocus = AddMob(120);
        map.Me.useSkill(GameScreen.skillHitTable[40], 0);
        Assert.Equal([request], SmallMap.Sent());
    }

    [Fact]
    public void The_own_attack_is_sent_once_with_the_last_frame()
    {
        using SmallMap map = MakeField();
        Mob mob = map.Me.mobFocus = AddMob(120);
        map.Me.useSkill(GameScreen.skillHitTable[40], 0);
        SmallMap.Tick(map.Me);
        Assert.Equal(1, map.Me.skillFrame);
        Assert.Empty(SmallMap.Sent());
        SmallMap.Tick(map.Me);
        Assert.Equal(["54 00"], SmallMap.Sent());
        Assert.Equal((Mob.STATUS_HURT, map.Me), (mob.status, mob.injuredBy));
        SmallMap.Tick(map.Me, 2);
        Assert.Null(map.Me.skillPaint);
        Assert.Empty(SmallMap.Sent());
    }

    [Fact]
    public void A_frame_lasts_as_long_as_its_effects()
    {
        using SmallMap map = MakeField();
        SkillAnimation animation = MakeAnimation(40, 2);
        animation.groundFrames[0].effect1Id = 3;
        animation.groundFrames[0].effect2Id = 1;
        GameScreen.skillHitTable[40] = animation;
        map.Me.mobFocus = AddMob(120);
        map.Me.useSkill(animation, 0);
        SmallMap.Tick(map.Me, 2);
        Assert.Equal((0, 2), (map.Me.skillFrame, map.Me.skillPartIndex1));
        SmallMap.Tick(map.Me);
        Assert.Equal(1, map.Me.skillFrame);
    }

    [Fact]
    public void A_dart_lands_the_skill_when_it_arrives()
    {
        using SmallMap map = MakeField();
        GameScreen.dartTable = [new DartTemplate { stepsPerTick = 1, speed = 4096 }];
        SkillAnimation animation = MakeAnimation(50, 4);
        animation.groundFrames[2].projectileId = 100;
        Mob mob = map.Me.mobFocus = AddMob(220);
        map.Me.useSkill(animation, 0);
        SmallMap.Tick(map.Me, 4);
        Assert.Equal((true, Mob.STATUS_STAND), (map.Me.projectileEffect != null, mob.status));
        Assert.Empty(SmallMap.Sent());
        SmallMap.Tick(map.Me, 100);
        Assert.Equal((false, Mob.STATUS_HURT), (map.Me.projectileEffect != null, mob.status));
        Assert.Equal(["54 00"], SmallMap.Sent());
    }

    [Fact]
    public void Another_player_hits_the_targets_that_the_server_named()
    {
        using SmallMap map = MakeField();
        Char player = SmallMap.AddPlayer(7, 100, floor);
        Mob near = AddMob(105), far = AddMob(130);
        player.useSkill(GameScreen.skillHitTable[40], 0);
        player.pendingHitMobs = [near, far];
        player.mobFocus = near;
        SmallMap.Tick(player, 2);
        Assert.Equal((Mob.STATUS_HURT, Mob.STATUS_HURT), (near.status, far.status));
        Assert.Null(player.pendingHitMobs);
        Assert.Equal((90, 1), (player.cx, player.dir));
        Assert.Empty(SmallMap.Sent());
    }

    [Fact]
    public void A_skill_without_known_pictures_ends_by_itself()
    {
        using SmallMap map = MakeField();
        GameScreen.skillHitTable[40] = new SkillAnimation { id = 40 };
        map.Me.mobFocus = AddMob(120);
        map.Me.useSkill(GameScreen.skillHitTable[40], 0);
        SmallMap.Tick(map.Me, 2);
        Assert.Null(map.Me.skillPaint);
    }

    [Theory]
    [InlineData(3, 0, 5)]
    [InlineData(30, 28, 32)]
    [InlineData(30, 105, 105, 1)]
    [InlineData(65, 63, 67)]
    [InlineData(50, 50, 50)]
    public void Basic_attacks_vary(int id, int first, int last, sbyte transformKind = 0)
    {
        using SmallMap map = MakeField();
        map.Me.transformKind = transformKind;
        for (int i = 0; i < 30; i++)
        {
            map.Me.setSkillPaint(GameScreen.skillHitTable[id], 0);
            Assert.InRange(map.Me.skillPaintInfo!.id, first, last);
        }
    }

    [Fact]
    public void Charging_in_the_air_rises_sixty_pixels_then_waits_for_its_end()
    {
        using SmallMap map = MakeField(templateId: 10);
        map.Me.mobFocus = AddMob(120);
        map.Me.tryCharge();
        Assert.Equal(["-45 04"], SmallMap.Sent());
        SmallMap.Tick(map.Me, 20);
        Assert.Equal(floor - 60, map.Me.cy);
        SmallMap.Tick(map.Me, 5);
        Assert.Equal((floor - 60, 32, true), (map.Me.cy, map.Me.frame, map.Me.isChargingA));
        map.Host.skipTime(10001);
        SmallMap.Tick(map.Me);
        Assert.Equal((false, true), (map.Me.isChargingA, map.Me.skillPaint != null));
    }

    [Fact]
    public void Healing_itself_goes_on_each_second_until_it_moves()
    {
        using SmallMap map = MakeField(templateId: 8);
        (map.Me.hp, map.Me.maxHp) = (500, 1000);
        map.Me.mobFocus = AddMob(120);
        map.Me.useSkill(null, 0);
        SmallMap.Sent();
        map.Host.skipTime(1000);
        SmallMap.Tick(map.Me, 3);
        Assert.Equal(600, map.Me.hp);
        Assert.Equal(["-45 02"], SmallMap.Sent());

        Char player = SmallMap.AddPlayer(7, 200, floor, Char.STATUS_RUN);
        player.isToggleSkillOn = true;
        SmallMap.Tick(player);
        Assert.False(player.isToggleSkillOn);
        Assert.Empty(SmallMap.Sent());
        map.Me.actionStatus = Char.STATUS_RUN;
        SmallMap.Tick(map.Me);
        Assert.Contains("-45 03", SmallMap.Sent());
    }

    [Fact]
    public void The_stunned_freeze_and_wake_up()
    {
        using SmallMap map = MakeField();
        map.Me.isParalysed = true;
        map.Me.paralysisSeconds = 1;
        map.Me.vx = 5;
        for (int i = 0; i < 2; i++)
        {
            map.Host.skipTime(1000);
            Assert.True(map.Me.isParalysed);
            SmallMap.Tick(map.Me);
            Assert.Equal((100, 23), (map.Me.cx, map.Me.frame));
        }
        Assert.False(map.Me.isParalysed || map.Me.isMoveLocked);
    }

    [Fact]
    public void The_held_stay_where_they_are_until_they_are_let_go()
    {
        using SmallMap map = MakeField();
        Char player = SmallMap.AddPlayer(7, 200, floor, Char.STATUS_RUN);
        player.boundSkillId = 32;
        player.vx = 5;
        map.Me.setTargetChar(player);
        SmallMap.Tick(player, 5);
        SmallMap.Tick(map.Me);
        Assert.Equal((200, 16, 1), (player.cx, map.Me.frame, map.Me.dir));
        player.clearTargetChar();
        SmallMap.Tick(player);
        SmallMap.Tick(map.Me);
        Assert.Equal((205, false), (player.cx, map.Me.hasTarget));
    }

    [Fact]
    public void Whoever_dies_in_a_grip_falls_all_the_same()
    {
        using SmallMap map = MakeField();
        Char player = SmallMap.AddPlayer(7, 200, floor);
        (string, Action)[] grips =
        [
            ("held", () => map.Me.boundSkillId = 32),
            ("holding somebody", () => map.Me.setTargetChar(player)),
            ("stunned", () => map.Me.hasSkillEffect40 = true),
            ("paralysed", () => (map.Me.isParalysed, map.Me.paralysisSeconds) = (true, 60)),
            ("seized", () => map.Me.isCaptured = true),
            ("without skills", () => map.Me.isSkillLocked = true),
        ];
        foreach (var (grip, take) in grips)
        {
            take();
            map.Me.startDie(100, floor - 40);
            SmallMap.Tick(map.Me, 60);
            Assert.True((map.Me.actionStatus, map.Me.cy) == (Char.STATUS_DEAD, floor), grip);
            map.Me.revive();
            map.Me.onMap = new MapStay();
            map.Me.hasSkillEffect40 = false;
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Another_player_killed_while_charging_dies_once(bool onTheSpot)
    {
        using SmallMap map = MakeField();
        Char player = SmallMap.AddPlayer(7, 200, floor);
        player.startCharge(onTheSpot);
        SmallMap.Tick(player, 5);
        player.setPendingDie(200, floor);
        SmallMap.Tick(player, 60);
        Assert.Equal(Char.STATUS_DEAD, player.actionStatus);

        // The dead tell where they lie.
        player.moveToFromServer(210, floor, 0);
        SmallMap.Tick(player);
        Assert.Equal(Char.STATUS_DEAD, player.actionStatus);
    }

    [Fact]
    public void A_charge_whose_dart_never_starts_lets_its_user_go()
    {
        using SmallMap map = MakeField(templateId: 10);
        map.Me.mobFocus = AddMob(120);
        map.Me.tryCharge();
        SmallMap.Tick(map.Me, 21);
        Assert.True(map.Me.isMoveLocked);
        GameScreen.remove(map.Me.mobFocus);
        map.Host.skipTime(10001);
        SmallMap.Tick(map.Me, 20);
        Assert.False(map.Me.isMoveLocked || map.Me.isSkillHeld);
        Assert.True(map.Me.isChargingSkill());
    }
}
