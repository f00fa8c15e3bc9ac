using Vorlan.Tests.World;

namespace Vorlan.Tests.Automation;

/// <summary>The automatic fight, the training, and going back to it.</summary>
public class FightTests
{
    [Theory]
    [InlineData(20, 1000, 1500)]
    [InlineData(0, 300, 415)]
    [InlineData(0, 1000, 1200)]
    public void Attacks_wait_for_their_skill(int template, int coolDown, int wait)
    {
        using var world = new TestWorld();
        var fight = new AutoSkillPanel { autoAttack = true };
        Skill skill = world.learn(template, coolDown: coolDown);
        fight.update();
        Assert.Empty(world.sent());

        world.me.mobFocus = world.addMob(740);
        fight.update();
        Assert.Equal(["54 00"], world.sent());
        Assert.Equal(wait, fight.attackWait(skill));
        world.host.skipTime(wait - 50);
        fight.update();
        Assert.Empty(world.sent());
        world.host.skipTime(51);
        fight.update();
        Assert.Equal(["54 00"], world.sent());
    }

    [Fact]
    public void Skills_of_several_slots_are_all_used()
    {
        using var world = new TestWorld();
        var fight = new AutoSkillPanel { slotRefreshPending = false };
        world.me.mobFocus = world.addMob(740);
        for (int slot = 0; slot < 2; slot++)
        {
            GameScreen.keySkills[slot] = world.learn(slot, rangeX: 100, coolDown: 1);
            (fight.autoUse[slot], fight.autoUseDelay[slot]) = (true, 5000);
        }
        var used = new HashSet<Skill>();
        for (int i = 0; i < 8; i++)
        {
            world.host.skipTime(151);
            fight.update();
            used.UnionWith(world.me.skills.items.Where(skill => skill.lastUseTime > 0));
            (world.me.skillPaint, world.me.attackSent) = (null, false);
        }
        Assert.Equal(2, used.Count);

        // What costs no time is never used by itself.
        GameScreen.keySkills[0]!.coolDown = 0;
        fight.update();
        Assert.Equal(500, fight.autoUseDelay[0]);
    }

    [Fact]
    public void Targets_are_attacked_in_turn()
    {
        using var world = new TestWorld();
        var fight = new AutoSkillPanel { targetSwitch = true };
        world.learn(0, coolDown: 500);
        world.me.pkMode = 5;
        fight.switchTargets.addElement(world.addPlayer(7, 730));
        fight.switchTargets.addElement(new Char { charId = 8 });
        fight.switchTargets.addElement(world.addPlayer(9, 900));
        var sent = new List<string>();
        for (int i = 0; i < 4; i++)
        {
            world.host.skipTime(1000);
            fight.update();
            sent.Add(string.Join(' ', world.sent()) + " " + world.me.charFocus?.charId);
        }
        Assert.Equal(["-60 00000007 7", " ", " 9", "-60 00000007 7"], sent);

        fight.switchTargets.removeAllElements();
        fight.update();
        Assert.False(fight.targetSwitch);
    }

    [Fact]
    public void Only_a_character_without_key_skills_gets_those_of_the_class()
    {
        using var world = new TestWorld();
        Skill skill = world.learn(3);
        world.me.charClass = new SkillClassRecord { skillTemplates = [new SkillTemplate { id = 2 }, skill.template] };
        Array.Clear(GameScreen.keySkills);
        GameView.gameTick = 20;
        var fight = new AutoSkillPanel();
        fight.update();
        Assert.Equal(["-113 FF03FFFFFFFFFFFFFFFF"], world.sent());
        new AutoSkillPanel().update();
        Assert.Empty(world.sent());
    }

    [Fact]
    public void Training_takes_the_nearest_listed_monster_and_waits_for_the_next()
    {
        using var world = new TestWorld();
        Skill skill = world.learn(0, rangeX: 50);
        GameScreen.keySkills[0] = skill;
        GameScreen.getInstance().lastSelectedSkill = skill;
        Mob far = world.addMob(900), near = world.addMob(760), tough = world.addMob(725);
        tough.superLevel = 1;
        (far.spawnX, far.spawnY, far.deathTime) = (900, TestWorld.groundY, 1);
        (near.spawnX, near.spawnY, near.deathTime) = (760, TestWorld.groundY, 2);
        var training = new AutoTrainPanel();
        training.perform(2, null);
        Assert.True(training.training);

        GameView.gameTick = 20;
        training.update();
        Assert.Same(near, world.me.mobFocus);
        Assert.True(skill.lastUseTime > 0);

        // With all of them dead, the character waits where the first one will come back.
        world.me.skillPaint = null;
        world.me.moveTarget = null;
        far.hp = near.hp = 0;
        tough.deathTime = long.MaxValue;
        world.host.skipTime(400);
        training.update();
        Assert.Null(world.me.mobFocus);
        world.host.skipTime(400);
        training.update();
        Assert.Equal(900, world.me.moveTarget?.x);

        training.perform(6, null);
        training.perform(3, null);
        Assert.False(training.training);
    }

    [Fact]
    public void With_the_servers_leave_training_follows_the_monster_even_during_a_blow()
    {
        using var world = new TestWorld();
        GameScreen.keySkills[0] = world.learn(0, rangeX: 50);
        Mob mob = world.addMob(900);
        var training = new AutoTrainPanel();
        training.trainList.addElement(mob.mobId);
        world.me.mobFocus = mob;
        world.me.skillPaint = new SkillAnimation();
        GameScreen.autoFightEnabled = true;
        training.trainStep();
        GameScreen.autoFightEnabled = false;
        Assert.Equal((900, 0L), (world.me.cx, GameScreen.keySkills[0]!.lastUseTime));
    }

    [Fact]
    public void Going_back_leads_home_for_KI_and_back_to_the_place()
    {
        using var world = new TestWorld();
        AutoMapTravel travel = AutoMapTravel.instance;
        var training = new AutoTrainPanel { gobackOn = false };
        world.me.vitality = 100;
        (MapTiles.mapId, MapTiles.zone) = (1, 3);
        training.perform(10, null);
        GameScreen.autoFight = true;

        world.me.mp = 4;
        GameView.gameTick = 100;
        training.update();
        Assert.Equal((21, true, false), (travel.targetMap, travel.isTravelling, GameScreen.autoFight));

        // It stays there until the KI is full.
        MapTiles.mapId = 21;
        world.me.mp = 50;
        training.update();
        Assert.Equal(21, travel.targetMap);
        world.me.mp = 100;
        training.update();
        Assert.Equal(1, travel.targetMap);

        (MapTiles.mapId, MapTiles.zone, world.me.cx) = (1, 0, 500);
        world.sent();
        training.update();
        training.update();
        Assert.Equal(["21 03"], world.sent());

        // Back at its point the character trains on, and may leave it.
        MapTiles.zone = 3;
        training.update();
        Assert.Equal((720, true), (world.me.cx, GameScreen.autoFight));
        world.me.cx = 800;
        world.host.skipTime(5000);
        training.update();
        Assert.Equal(800, world.me.cx);
    }

    [Fact]
    public void A_monster_that_loses_no_HP_is_left_until_another_one_was_beaten()
    {
        using var world = new TestWorld();
        GameScreen.keySkills[0] = world.learn(0, rangeX: 50);
        Mob near = world.addMob(730), far = world.addMob(900);
        var training = new AutoTrainPanel();
        training.perform(2, null);
        Assert.Equal(near, targetAfter(4000));
        Assert.Equal(far, targetAfter(3000));
        far.hp = 0;
        Assert.Equal(near, targetAfter(1000));

        Mob? targetAfter(int millis)
        {
            for (; millis > 0; millis -= 100)
            {
                world.host.skipTime(100);
                training.update();
            }
            return world.me.mobFocus;
        }
    }

    [Fact]
    public void Who_has_no_KI_left_rests_away_from_the_monster()
    {
        using var world = new TestWorld();
        GameScreen.keySkills[0] = world.learn(0, manaUse: 5);
        Mob mob = world.addMob(730);
        var training = new AutoTrainPanel();
        training.perform(2, null);
        Assert.Equal((mob, 0), targetWith(ki: 5));
        Assert.Equal((null, 430), targetWith(ki: 4));
        Assert.Null(targetWith(ki: 49).focus);
        Assert.Equal(mob, targetWith(ki: 50).focus);

        (Mob? focus, int x) targetWith(int ki)
        {
            world.me.mp = ki;
            world.host.skipTime(400);
            training.update();
            return (world.me.mobFocus, world.me.moveTarget?.x ?? 0);
        }
    }

    [Theory]
    [InlineData(199, true)]
    [InlineData(21, false)]
    public void Training_goes_on_after_a_login_where_it_was(int map, bool goesOn)
    {
        using var world = new TestWorld();
        world.addMob(730);
        var training = new AutoTrainPanel();
        training.perform(2, null);
        training.update();

        LoginState.now = new LoginState();
        MapTiles.mapId = map;
        training.update();
        Assert.Equal((goesOn, goesOn), (training.training, GameScreen.autoFight));
    }

    [Fact]
    public void A_target_that_no_blow_hurts_gets_fewer_and_fewer()
    {
        using var world = new TestWorld();
        var fight = new AutoSkillPanel { autoAttack = true };
        world.learn(0, manaUse: 0);
        world.me.mobFocus = world.addMob(740);
        int blows = 0;
        for (int i = 0; i < 6000; i++)
        {
            fight.update();
            blows += world.sent().Length;
            world.host.skipTime(100);
        }
        Assert.InRange(blows, 8, 20);
        world.me.mobFocus.hp--;
        fight.update();
        Assert.Single(world.sent());
        world.me.mobFocus.hp = 0;
        world.host.skipTime(1000);
        fight.update();
        Assert.Empty(world.sent());
    }
}
