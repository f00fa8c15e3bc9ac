/*
 * Plays fights on a small field and checks who may be attacked, what a skill costs, when a blow is
 * sent and how every state ends. MakeField() builds the map, gives the own character a skill and
 * fills the static animation tables; a test then sets a focus, calls useSkill() or tryCharge() and
 * moves time on. SmallMap.tick() runs the updates, while skipTime() moves the clock for cooldowns
 * and charges, so both are often needed. SmallMap.sent() returns the requests so far and empties
 * the list. Many tests pair the own character, who sends requests, with another player, who only
 * shows what the server told.
 */
namespace Vorlan.Tests.Model;

public class CombatTests
{
    private static readonly string[] field = ["..........", "..........", "..........", "..........", "=========="];
    /// <summary>
    /// Four empty rows of 24 pixels lie above the ground, so feet stand at y 96 and anything
    /// smaller is in the air.
    /// </summary>
    private const int floor = 4 * 24;

    private static SmallMap MakeField(int templateId = 0, int costKind = 0)
    {
        SmallMap map = new(field);
        SmallMap.place(map.me, 100, floor);
        map.me.currentSkill = new Skill
        {
            template = new SkillTemplate { id = (sbyte)templateId, type = 1, manaCostKind = costKind },
            skillId = 0,
            coolDown = 500,
            manaUse = 30,
            effectValue = 10,
        };
        // Animations are looked up by their id as index, and 128 is the highest one asked for.
        // With three frames each, the last one is reached on the second tick.
        GameScreen.skillHitTable = Enumerable.Range(0, 140).Select(id => MakeAnimation(id, 3)).ToArray();
        // Ids start at 1, so an effect sits one place before its id.
        GameScreen.effectFrameTable = Enumerable.Range(1, 10).Select(MakeEffect).ToArray();
        // Without darts and arrows every blow lands directly; the test that needs a dart fills the
        // table itself.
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
        Char player = SmallMap.addPlayer(7, 120, floor);
        (map.me.pkMode, player.pkMode) = (own, other);
        // Equal modes 1, 3 or 4 fight each other, and a 5 on either side is enough. Different
        // modes such as 1 and 3 don't fight, nor do two players with mode 0.
        Assert.Equal(isAllowed, map.me.canAttack(player));
        player.actionStatus = Char.STATUS_DEAD;
        // A dead player is out of reach, whatever the modes say.
        Assert.False(map.me.canAttack(player));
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
        Char player = SmallMap.addPlayer(7, 120, floor);
        (map.me.teamFlag, player.teamFlag) = (own, other);
        // Both need a flag, and the flags must differ. Flag 0 counts as none, so 2 against 0 is
        // refused just like 2 against 2.
        Assert.Equal(isAllowed, map.me.canAttack(player));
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
        // Id 7 is the other player, 1 the own character and -9999 nobody. A duel holds even on map
        // 1, while a hunt in either direction works on map 200 but not on map 43.
        MapTiles.mapId = mapId;
        Char player = SmallMap.addPlayer(7, 120, floor);
        map.me.duelTargetId = duel;
        map.me.killTargetId = hunt;
        player.killTargetId = hunted;
        Assert.Equal(isAllowed, map.me.canAttack(player));
    }

    [Theory]
    [InlineData(40, 20, true, 60, 80, 6)]
    [InlineData(500, 500, false, 0, 0, 6)]
    [InlineData(0, 0, false, 100, 100, 0)]
    public void Hits_take_health_and_misses_only_show(long damage, long mpDamage, bool crit, long hp, long mp, sbyte hurtTicks)
    {
        using SmallMap map = MakeField();
        // A travel of -1 marks a free place for flying text. With all five free, the hit's text is
        // sure to land in place 0, where it is checked.
        GameScreen.flyTravel = [-1, -1, -1, -1, -1];
        map.me.doInjure(damage, mpDamage, crit, false);
        // Both values start at 100. A hit of 500 stops at 0 and doesn't go below. A hit of 0 is a
        // miss, which shows a text but leaves no hurt ticks.
        Assert.Equal((hp, mp, hurtTicks), (map.me.hp, map.me.mp, map.me.hurtTicks));
        int style = crit ? GameFont.KIND_YELLOW_BORDER : damage > 0 ? GameFont.KIND_RED : GameFont.KIND_WHITE_BORDER;
        Assert.Equal((damage > 0 ? "-" + damage : TextTable.miss, style), (GameScreen.flyText[0], GameScreen.flyStyle[0]));
    }

    [Fact]
    public void The_deadly_hit_starts_the_death_at_the_ground_point()
    {
        using SmallMap map = MakeField();
        (map.me.groundX, map.me.groundY) = (90, floor);
        map.me.pkMode = FightMode.DUEL;
        map.me.dieAfterHit = true;
        map.me.doInjure(100, 0, false, false);
        // The character stands at x 100 but falls towards its ground point at 90. Dying also ends
        // the duel mode and locks movement.
        Assert.Equal((Char.STATUS_DEADFALL, 90, floor, (sbyte)0), (map.me.actionStatus, map.me.destX, map.me.destY, map.me.pkMode));
        Assert.True(map.me.isMoveLocked);
        // Falling and lying are two states, so the death is complete only after some ticks.
        SmallMap.tick(map.me, 60);
        Assert.Equal(Char.STATUS_DEAD, map.me.actionStatus);
    }

    [Theory]
    [InlineData(0, 70)]
    [InlineData(1, 140)] // 30 percent of 200
    [InlineData(2, 1)]
    public void A_skill_costs_by_its_kind_and_cools_down(int costKind, long mpLeft)
    {
        using SmallMap map = MakeField(costKind: costKind);
        (map.me.mp, map.me.maxMp, map.me.vitality) = (costKind == 1 ? 200 : 100, 200, 10);
        map.me.mobFocus = AddMob(120);
        map.me.useSkill(GameScreen.skillHitTable[40], 0);
        Assert.Equal((mpLeft, 9, 40), (map.me.mp, map.me.vitality, map.me.skillPaint!.id));

        // No tick runs here, so the animation is taken away by hand; what refuses the second use
        // is then the cooldown alone.
        map.me.skillPaint = null;
        map.me.useSkill(GameScreen.skillHitTable[40], 0);
        Assert.Null(map.me.skillPaint);
        Assert.True(map.me.currentSkill!.isCoolingDown);
        // Exactly 500 milliseconds, the skill's own cooldown, are enough.
        map.host.skipTime(500);
        map.me.useSkill(GameScreen.skillHitTable[40], 0);
        Assert.NotNull(map.me.skillPaint);
    }

    [Fact]
    public void A_skill_is_refused_where_its_rules_forbid_it()
    {
        using SmallMap map = MakeField(templateId: 9);
        map.me.mobFocus = AddMob(120);
        (string, Action, Action)[] rules =
        [
            ("a tenth of the health", () => map.me.hp = 10, () => map.me.hp = 11),
            ("skills locked", () => map.me.isSkillLocked = true, () => map.me.isSkillLocked = false),
            ("stunned", () => map.me.hasSkillEffect40 = true, () => map.me.hasSkillEffect40 = false),
            ("peaceful map", () => MapTiles.mapId = 21, () => MapTiles.mapId = 200),
        ];
        foreach (var (rule, forbid, allow) in rules)
        {
            // Each rule is set alone and lifted again, so a refusal can only come from that rule.
            // Its name is given to the assertion to show which one failed.
            forbid();
            map.me.useSkill(GameScreen.skillHitTable[40], 0);
            Assert.True(map.me.skillPaint == null, rule);
            allow();
        }
        // The clock has not moved since the refused attempts, so this also shows that a refusal
        // starts no cooldown.
        map.me.useSkill(GameScreen.skillHitTable[40], 0);
        Assert.NotNull(map.me.skillPaint);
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
        map.me.mobFocus = AddMob(120);
        map.me.useSkill(GameScreen.skillHitTable[40], 0);
        // Command -45 carries one byte for the kind of use, and starting the skill must send it
        // just once.
        Assert.Equal([request], SmallMap.sent());
    }

    [Fact]
    public void The_own_attack_is_sent_once_with_the_last_frame()
    {
        using SmallMap map = MakeField();
        Mob mob = map.me.mobFocus = AddMob(120);
        map.me.useSkill(GameScreen.skillHitTable[40], 0);
        SmallMap.tick(map.me);
        Assert.Equal(1, map.me.skillFrame);
        // The first tick reaches frame 1 of 0 to 2. The server must not hear of the blow before
        // its last frame.
        Assert.Empty(SmallMap.sent());
        SmallMap.tick(map.me);
        // The request names the monster by its id, 0. The monster flinches at once, without
        // waiting for an answer.
        Assert.Equal(["54 00"], SmallMap.sent());
        Assert.Equal((Mob.STATUS_HURT, map.me), (mob.status, mob.injuredBy));
        SmallMap.tick(map.me, 2);
        Assert.Null(map.me.skillPaint);
        // The animation ends without telling the blow a second time.
        Assert.Empty(SmallMap.sent());
    }

    [Fact]
    public void A_frame_lasts_as_long_as_its_effects()
    {
        using SmallMap map = MakeField();
        SkillAnimation animation = MakeAnimation(40, 2);
        // The effects have 3 pictures and 1 picture, and the longer one decides. After two ticks
        // frame 0 still shows picture 2, and only the third tick goes on to frame 1.
        animation.groundFrames[0].effect1Id = 3;
        animation.groundFrames[0].effect2Id = 1;
        GameScreen.skillHitTable[40] = animation;
        map.me.mobFocus = AddMob(120);
        map.me.useSkill(animation, 0);
        SmallMap.tick(map.me, 2);
        Assert.Equal((0, 2), (map.me.skillFrame, map.me.skillPartIndex1));
        SmallMap.tick(map.me);
        Assert.Equal(1, map.me.skillFrame);
    }

    [Theory]
    [InlineData(false, "54 00")]
    [InlineData(true, "-60 00000007")]
    public void A_dart_holds_up_the_blow_on_a_player_but_not_on_a_monster(bool isPlayer, string request)
    {
        using SmallMap map = MakeField();
        GameScreen.dartTable = [new DartTemplate { stepsPerTick = 1, speed = 4096 }];
        SkillAnimation animation = MakeAnimation(50, 4);
        // Projectile ids from 100 on lead into the dart table, so 100 is its entry 0.
        animation.groundFrames[2].projectileId = 100;
        // A player can be hit only if the fight mode allows it; the monster needs no such mode.
        map.me.pkMode = FightMode.AGAINST_ALL;
        if (isPlayer) map.me.charFocus = SmallMap.addPlayer(7, 220, floor);
        else map.me.mobFocus = AddMob(220);
        map.me.useSkill(animation, 0);
        SmallMap.tick(map.me, 5);
        Assert.NotNull(map.me.projectileEffect);
        // A blow on a monster is sent while the dart still flies. A blow on a player waits until
        // the dart has arrived and names the target by its id, 7, as an int.
        Assert.Equal(isPlayer ? [] : [request], SmallMap.sent());

        // Pressed once more in vain: it stays one blow.
        map.me.useSkill(animation, 0);
        // By now the dart has landed and the animation is over. The player's request comes only
        // here, and the monster's must not come again.
        SmallMap.tick(map.me, 100);
        Assert.Null(map.me.projectileEffect);
        Assert.Equal(isPlayer ? [request] : [], SmallMap.sent());
    }

    [Fact]
    public void Another_player_hits_the_targets_that_the_server_named()
    {
        using SmallMap map = MakeField();
        Char player = SmallMap.addPlayer(7, 100, floor);
        Mob near = AddMob(105), far = AddMob(130);
        player.useSkill(GameScreen.skillHitTable[40], 0);
        // The targets are given after the skill has begun and are used up by the hit, so the next
        // blow can't strike them again.
        player.pendingHitMobs = [near, far];
        player.mobFocus = near;
        SmallMap.tick(player, 2);
        Assert.Equal((Mob.STATUS_HURT, Mob.STATUS_HURT), (near.status, far.status));
        Assert.Null(player.pendingHitMobs);
        // The attacker stood only 5 pixels from the near monster and steps back to 15, still
        // facing it.
        Assert.Equal((90, 1), (player.cx, player.dir));
        // Only the own character reports blows; those of others came from the server in the first
        // place.
        Assert.Empty(SmallMap.sent());
    }

    [Fact]
    public void A_skill_without_known_pictures_ends_by_itself()
    {
        using SmallMap map = MakeField();
        // This animation has no frames of its own. It has to be dropped, as a skill that never
        // ends would block the character.
        GameScreen.skillHitTable[40] = new SkillAnimation { id = 40 };
        map.me.mobFocus = AddMob(120);
        map.me.useSkill(GameScreen.skillHitTable[40], 0);
        SmallMap.tick(map.me, 2);
        Assert.Null(map.me.skillPaint);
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
        map.me.transformKind = transformKind;
        for (int i = 0; i < 30; i++)
        {
            // The id asked for is only a starting point, and one of its neighbours may be played:
            // 30 gives 28 to 32. Transformed, 30 always gives 105, and 50 never varies. Thirty
            // tries make it likely that a wrong pick is caught.
            map.me.setSkillPaint(GameScreen.skillHitTable[id], 0);
            Assert.InRange(map.me.skillPaintInfo!.id, first, last);
        }
    }

    [Fact]
    public void Charging_in_the_air_rises_sixty_pixels_then_waits_for_its_end()
    {
        using SmallMap map = MakeField(templateId: 10);
        map.me.mobFocus = AddMob(120);
        map.me.tryCharge();
        // The server is told when the charge begins, not when it is let go.
        Assert.Equal(["-45 04"], SmallMap.sent());
        SmallMap.tick(map.me, 20);
        // Up means a smaller y, so the rise of 60 pixels ends at 96 - 60 = 36. The next five ticks
        // must not raise it further.
        Assert.Equal(floor - 60, map.me.cy);
        SmallMap.tick(map.me, 5);
        Assert.Equal((floor - 60, 32, true), (map.me.cy, map.me.frame, map.me.isChargingA));
        // The charge ends by the clock and not by ticks: after more than ten seconds the held
        // skill is played.
        map.host.skipTime(10001);
        SmallMap.tick(map.me);
        Assert.Equal((false, true), (map.me.isChargingA, map.me.skillPaint != null));
    }

    [Fact]
    public void Healing_itself_goes_on_each_second_until_it_moves()
    {
        using SmallMap map = MakeField(templateId: 8);
        (map.me.hp, map.me.maxHp) = (500, 1000);
        map.me.mobFocus = AddMob(120);
        // No animation is needed to start healing. The request for the start is thrown away on the
        // next line, so that only the pulses are checked.
        map.me.useSkill(null, 0);
        SmallMap.sent();
        map.host.skipTime(1000);
        // One second has passed, so three ticks still bring only one pulse: 10 percent of 1000 is
        // 100, and 500 becomes 600.
        SmallMap.tick(map.me, 3);
        Assert.Equal(600, map.me.hp);
        Assert.Equal(["-45 02"], SmallMap.sent());

        Char player = SmallMap.addPlayer(7, 200, floor, Char.STATUS_RUN);
        player.isToggleSkillOn = true;
        // Another player's healing ends when he runs, too, but nothing may be sent for him.
        SmallMap.tick(player);
        Assert.False(player.isToggleSkillOn);
        Assert.Empty(SmallMap.sent());
        map.me.actionStatus = Char.STATUS_RUN;
        SmallMap.tick(map.me);
        // For the own character, moving has to tell the server that the healing is over.
        Assert.Contains("-45 03", SmallMap.sent());
    }

    [Fact]
    public void The_stunned_freeze_and_wake_up()
    {
        using SmallMap map = MakeField();
        map.me.isParalysed = true;
        map.me.paralysisSeconds = 1;
        map.me.vx = 5;
        // One second of stun lasts for two rounds: the character is still frozen when the second
        // begins and is free only after it. During both it keeps its place, in spite of its speed,
        // and its pose 23.
        for (int i = 0; i < 2; i++)
        {
            map.host.skipTime(1000);
            Assert.True(map.me.isParalysed);
            SmallMap.tick(map.me);
            Assert.Equal((100, 23), (map.me.cx, map.me.frame));
        }
        Assert.False(map.me.isParalysed || map.me.isMoveLocked);
    }

    [Fact]
    public void The_held_stay_where_they_are_until_they_are_let_go()
    {
        using SmallMap map = MakeField();
        Char player = SmallMap.addPlayer(7, 200, floor, Char.STATUS_RUN);
        player.boundSkillId = 32;
        player.vx = 5;
        // The grip has two ends: the held player stays put, and the holder takes pose 16 and faces
        // him.
        map.me.setTargetChar(player);
        SmallMap.tick(player, 5);
        SmallMap.tick(map.me);
        Assert.Equal((200, 16, 1), (player.cx, map.me.frame, map.me.dir));
        // Letting go is asked of the held one, yet the holder must lose its target as well. The
        // speed of 5 was kept, so the first free tick leads to 205.
        player.clearTargetChar();
        SmallMap.tick(player);
        SmallMap.tick(map.me);
        Assert.Equal((205, false), (player.cx, map.me.hasTarget));
    }

    [Fact]
    public void Whoever_dies_in_a_grip_falls_all_the_same()
    {
        using SmallMap map = MakeField();
        Char player = SmallMap.addPlayer(7, 200, floor);
        (string, Action)[] grips =
        [
            ("held", () => map.me.boundSkillId = 32),
            ("holding somebody", () => map.me.setTargetChar(player)),
            ("stunned", () => map.me.hasSkillEffect40 = true),
            ("paralysed", () => (map.me.isParalysed, map.me.paralysisSeconds) = (true, 60)),
            ("seized", () => map.me.isCaptured = true),
            ("without skills", () => map.me.isSkillLocked = true),
            ("in a short teleport", () => map.me.skillFrames = [0, 150, floor - 40]),
        ];
        foreach (var (grip, take) in grips)
        {
            take();
            // The death starts 40 pixels above the ground. A grip that still stopped movement
            // would leave the body hanging there.
            map.me.startDie(100, floor - 40);
            SmallMap.tick(map.me, 60);
            Assert.True((map.me.actionStatus, map.me.cy) == (Char.STATUS_DEAD, floor), grip);
            map.me.revive();
            // Revival, a fresh MapStay and the flags below clear every grip, so that the next
            // round starts with its own alone.
            map.me.onMap = new MapStay();
            map.me.hasSkillEffect40 = map.me.isSkillLocked = false;
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Another_player_killed_while_charging_dies_once(bool onTheSpot)
    {
        using SmallMap map = MakeField();
        Char player = SmallMap.addPlayer(7, 200, floor);
        player.startCharge(onTheSpot);
        SmallMap.tick(player, 5);
        // The death is only noted and has to be carried out by the update, in both forms of the
        // charge, without being lost or repeated.
        player.setPendingDie(200, floor);
        SmallMap.tick(player, 60);
        Assert.Equal(Char.STATUS_DEAD, player.actionStatus);

        // The dead tell where they lie.
        player.moveToFromServer(210, floor, 0);
        SmallMap.tick(player);
        Assert.Equal((Char.STATUS_DEAD, 210), (player.actionStatus, player.cx));
    }

    [Fact]
    public void Another_player_who_strikes_in_the_air_comes_down()
    {
        using SmallMap map = MakeField();
        Char player = SmallMap.addPlayer(7, 200, floor);
        player.moveToFromServer(200, floor - 80, 0);
        // Each blow comes 30 ticks after the one before. If every blow held him in the air anew,
        // he would never reach the floor.
        for (int blow = 0; blow < 4; blow++)
        {
            SmallMap.tick(player, 30);
            player.useSkill(GameScreen.skillHitTable[40], 0);
        }
        Assert.Equal(floor, player.cy);
    }

    [Fact]
    public void Another_player_who_charges_dashes_rises_or_is_put_elsewhere_ends_his_walk()
    {
        (Action<Char> act, int x)[] cases =
        [
            (static player => player.startCharge(true), 180),
            (static player => player.useSkill(GameScreen.skillHitTable[128], 0), 70), // beside the target
            (static player => player.setPendingPosition(60, floor, 0), 60),
            (static player => player.revive(), 132),
            (static player => player.setPendingPosition(60, floor - 48, 0), 60),
            (static player => { player.cy -= 48; player.revive(); }, 132),
        ];
        foreach (var (act, x) in cases)
        {
            using SmallMap map = MakeField();
            Char player = SmallMap.addPlayer(7, 120, floor);
            player.speed = 4;
            player.mobFocus = AddMob(60);
            player.moveToFromServer(150, floor, 0);
            player.moveToFromServer(180, floor, 0);
            // Three ticks at speed 4 lead from 120 to 132, with the rest of the walk to 150 and
            // 180 still waiting. A charge finishes that walk. A dash, a new position or a revival
            // must drop it, or the player would wander off afterwards, and whoever is left in the
            // air must still fall.
            SmallMap.tick(player, 3);
            act(player);
            SmallMap.tick(player, 60);
            Assert.Equal((x, floor), (player.cx, player.cy));
        }
    }

    [Fact]
    public void Walks_are_told_again_when_a_leap_stays_unanswered()
    {
        using SmallMap map = MakeField();
        map.me.mobFocus = AddMob(120);
        map.me.useSkill(GameScreen.skillHitTable[128], 0);
        SmallMap.tick(map.me, 60);
        SmallMap.sent();
        // The move gives the client something to tell, so the silence below comes from the leap
        // and not from standing still.
        map.me.cx += 40;
        RequestService.getInstance().sendCharMove();
        Assert.Empty(SmallMap.sent());
        // A leap whose answer never comes must not silence the character forever; after 3.5
        // seconds moves are told again.
        map.host.skipTime(3500);
        RequestService.getInstance().sendCharMove();
        Assert.Single(SmallMap.sent());
    }

    [Fact]
    public void Whoever_charges_through_a_short_teleport_tells_the_whole_place()
    {
        using SmallMap map = MakeField();
        // This first call fixes the place that the server knows, before the teleport changes both
        // coordinates.
        RequestService.getInstance().sendCharMove();
        map.me.startCharge(true);
        map.me.skillFrames = [0, 150, floor - 40];
        SmallMap.tick(map.me);
        // The charge has to be over before a move is told.
        map.me.stopAttack();
        SmallMap.sent();
        RequestService.getInstance().sendCharMove();
        // After a zero byte come x and y, each as four hex digits; leaving out either would put
        // the character in the wrong place for others.
        Assert.Equal([$"-7 00{map.me.cx:X4}{map.me.cy:X4}"], SmallMap.sent());
    }

    /// <summary>A blow that has leapt to its target, and a charge.</summary>
    [Theory]
    [InlineData(0, 128)]
    [InlineData(14, 40)]
    public void Death_ends_the_own_blow(int templateId, int animation)
    {
        using SmallMap map = MakeField(templateId);
        map.me.mobFocus = AddMob(120);
        map.me.useSkill(GameScreen.skillHitTable[animation], 0);
        SmallMap.tick(map.me);
        map.me.startDie(100, floor);
        // Dying has to end the blow at once and not with a later tick, as an unfinished leap would
        // go on with a dead character.
        Assert.False(map.me.isUsingSkill() || map.me.isTeleportSkill);
        SmallMap.tick(map.me, 60);
        // The dead begin none either.
        map.host.skipTime(1000);
        // The clock has gone well past the cooldown of 500, so only death can refuse this use.
        map.me.useSkill(GameScreen.skillHitTable[0], 0);
        SmallMap.sent();
        map.me.revive();
        SmallMap.tick(map.me, 20);
        Assert.False(map.me.isMoveLocked);
        // Nothing of the old blow may be left after the revival, neither a lock nor a late
        // request.
        Assert.Empty(SmallMap.sent());
    }

    [Theory]
    [InlineData("nothing", true, true)]
    [InlineData("target dies", false, true)]
    [InlineData("skill is refused", false, false)]
    public void A_charge_without_a_dart_holds_its_user_no_longer_than_it_can_hit(string meanwhile, bool isHeld, bool isPlayed)
    {
        using SmallMap map = MakeField(templateId: 10);
        map.me.mobFocus = AddMob(120);
        map.me.tryCharge();
        SmallMap.tick(map.me, 21);
        // While charging, the character is locked in every case; the cases differ only in how that
        // lock ends.
        Assert.True(map.me.isMoveLocked);
        // With its target dead the skill is still played, but there is nothing left to hit and so
        // no reason to hold the user.
        if (meanwhile == "target dies") map.me.mobFocus.status = Mob.STATUS_DEAD;
        // This effect makes the held skill be refused when the charge runs out. The lock must go
        // then too, although no animation will come to release it.
        map.me.hasSkillEffect41 = meanwhile == "skill is refused";
        map.host.skipTime(10001);
        SmallMap.tick(map.me);
        Assert.Equal((isHeld, isPlayed), (map.me.isMoveLocked, map.me.skillPaint != null));
        SmallMap.tick(map.me, 20);
        // The first case was still held above, and 20 ticks must be enough to free it as well.
        Assert.False(map.me.isMoveLocked || map.me.isSkillHeld);
        // This stays true after the charge is over, so it can't be used to ask whether one is
        // running.
        Assert.True(map.me.isChargingSkill());
    }
}
