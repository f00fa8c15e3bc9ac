/*
 * Plays server messages about skills, summoned monsters, companions, flags, battles and bosses to
 * a client and checks the characters and monsters they change. Each test calls start and then
 * sends messages whose fields are written out one by one with Payload; the checks read shared game
 * objects such as Char.myChar(), GameScreen.mobs and other. Later messages act on the state left
 * by earlier ones, so the steps in a test can't be freely reordered.
 */
namespace Vorlan.Tests;

/// <summary>States, holds and monsters that skills and the server put on others.</summary>
public class SkillMessageTests
{
    private const int otherId = MainRoad.OTHER_PLAYER;

    private static GameClient start()
    {
        var client = new GameClient();
        MainRoad.enterGame(client);
        // Repeats the first entry up to index 59, so that the skill numbers sent below, such as
        // 45, have one.
        GameScreen.skillHitTable = Enumerable.Repeat(GameScreen.skillHitTable[0], 60).ToArray();
        return client;
    }

    private static Char other => GameScreen.findCharById(otherId)!;

    /// <summary>
    /// Paint 45 stuns, 30 doesn't. With 45 and charging, the player escapes the stun yet can't
    /// move, as charging locks movement itself; the monster is stunned all the same.
    /// </summary>
    [Theory]
    [InlineData(45, false, true)]
    [InlineData(45, true, false)]
    [InlineData(30, false, false)]
    public void Stuns_hold_whoever_is_not_charging(int skillPaint, bool isCharging, bool isStunned)
    {
        using GameClient client = start();
        var me = Char.myChar();
        me.isChargingB = isCharging;
        // Lists one monster, id 0, and then two characters, of which the first is the player.
        client.receive(ServerCommand.SKILL_STATE, new Payload().b(0).i(otherId).s(skillPaint).b(1, 0, 5, 2).i(MainRoad.PLAYER).b(4).i(77).b(4));
        Assert.Equal((isStunned, isStunned, isCharging || isStunned), (me.isParalysed, GameScreen.getInstance().whiteOut, me.isMoveLocked));
        Assert.Equal(skillPaint == 45, GameScreen.mobs.items[0].isStunned);
    }

    [Fact]
    public void Lasting_skills_start_and_end()
    {
        using GameClient client = start();
        // Without a duration, s gets no values and writes nothing, so the message ends after the
        // short 0.
        void state(int kind, int charId, params int[] duration) =>
            client.receive(ServerCommand.SKILL_STATE, new Payload().b(kind).i(charId).s(0).s(duration));
        state(1, otherId);
        state(1, MainRoad.PLAYER);
        Assert.True(other.isToggleSkillOn);
        Assert.False(Char.myChar().isToggleSkillOn);
        state(3, otherId);
        Assert.False(other.isToggleSkillOn);
        state(4, MainRoad.PLAYER, 5000);
        // The own charge runs 1000 shorter than sent, 5000 - 1000 = 4000; that of the other
        // character below keeps 5000.
        Assert.Equal(4000, Char.myChar().chargeTicks);
        other.race = 2;
        state(4, otherId, 5000);
        Assert.Equal((5000, true, false, false), (other.chargeTicks, other.chargeReleased, other.isChargingA, other.isChargingB));
        state(7, otherId, 3000);
        Assert.Equal((3000, true), (other.chargeTicks, other.isChargingB));
        state(5, otherId);
        Assert.False(other.isChargingB);
    }

    [Fact]
    public void Own_monster_comes_fights_and_goes()
    {
        using GameClient client = start();
        var me = Char.myChar();
        Mob enemy = GameScreen.mobs.items[0];
        (me.cx, me.dir) = (500, -1);
        client.receive(ServerCommand.SUMMONED_MOB, new Payload().b(0).i(MainRoad.PLAYER).s(0).l(50));
        Mob mine = me.summonedMob!;
        // The monster stands 40 from its owner on the side of dir -1: 500 - 40 = 460.
        Assert.Equal((460, 30, true), (mine.x, me.summonedMobTicks, mine.isTemporary));
        client.receive(ServerCommand.SUMMONED_MOB, new Payload().b(0).i(99).s(0).l(50));
        // The monster takes its owner's id as mobId, and a second message for 99 adds no second
        // one.
        client.receive(ServerCommand.SUMMONED_MOB, new Payload().b(0).i(99).s(0).l(50));
        Assert.Equal([0, MainRoad.PLAYER, 99], GameScreen.mobs.items.Select(mob => mob.mobId));

        client.receive(ServerCommand.SUMMONED_MOB, new Payload().b(3).i(MainRoad.PLAYER, 0).l(70, 30));
        Assert.Equal((70, enemy), (enemy.hp, mine.targetMob));
        // Kind 5 has damage before hp, 20 and then 50, while kind 3 above has hp before damage, 70
        // and then 30.
        client.receive(ServerCommand.SUMMONED_MOB, new Payload().b(5).i(otherId).b(0).i(0).l(20, 50));
        Assert.Equal((50, enemy), (enemy.hp, other.mobFocus));
        Assert.Equal([("-30", GameFont.KIND_ORANGE), ("-20", GameFont.KIND_ORANGE)], client.takeFlyingTexts());

        client.sent();
        client.receive(ServerCommand.SUMMONED_MOB, new Payload().b(5).i(MainRoad.PLAYER).b(0).i(0).l(20, 30));
        // The server has already settled this strike, so applying it must not send an attack as
        // well.
        me.applySkillToTargets();
        Assert.Empty(client.sent());

        client.receive(ServerCommand.SUMMONED_MOB, new Payload().b(7).i(99));
        client.receive(ServerCommand.SUMMONED_MOB, new Payload().b(7).i(MainRoad.PLAYER));
        Assert.Null(me.summonedMob);
        Assert.Same(enemy, Assert.Single(GameScreen.mobs.items));
    }

    [Fact]
    public void Declared_fights_can_be_fought()
    {
        using GameClient client = start();
        var me = Char.myChar();
        client.receive(ServerCommand.FIGHT_DECLARED_BY_OTHER, new Payload().i(otherId));
        Assert.Equal([other.name + TextTable.attacksYouSuffix], client.takeNotices());
        Assert.Same(other, me.charFocus);
        Assert.True(me.canAttack(other));
        client.receive(ServerCommand.CLEAR_CUU_SAT, new Payload().i(otherId));
        Assert.False(me.canAttack(other));
        client.receive(ServerCommand.FIGHT_DECLARED_BY_OWN, new Payload().i(otherId));
        Assert.True(me.canAttack(other));
        client.receive(ServerCommand.CLEAR_CUU_SAT);
        Assert.Equal(Char.NOBODY, me.killTargetId);
    }

    [Fact]
    public void Skills_hold_characters_and_monsters()
    {
        using GameClient client = start();
        var me = Char.myChar();
        Mob mob = GameScreen.mobs.items[0];
        // Character ids are spelled as three zeros and a last byte, which works for ids up to 255.
        // The monster's id in the last calls takes one byte.
        void hold(params int[] bytes) => client.receive(ServerCommand.SKILL_HOLD, new Payload().b(bytes));
        // First comes the one held, here the player, then the holder.
        hold(1, 0, 32, 0, 0, 0, MainRoad.PLAYER, 0, 0, 0, otherId);
        Assert.Equal((32, me), (me.boundSkillId, other.targetChar));
        hold(2, 0, 0, 0, 0, MainRoad.PLAYER, 42, 0, 0, 0, otherId);
        Assert.Equal((0, false), (me.boundSkillId, me.isSkillLocked));
        // Skill 42 locks the player's skills, and the message names no holder.
        hold(1, 0, 42, 0, 0, 0, MainRoad.PLAYER);
        Assert.True(me.isSkillLocked);
        hold(1, 1, 32, 0, 0, 0, 0, otherId);
        Assert.Equal((32, mob), (mob.boundSkillId, other.targetMob));
        hold(0, 1, 32, 0);
        // The check on hasTarget needs an update of the holder after the monster is released.
        other.update();
        Assert.Equal((0, false), (mob.boundSkillId, other.hasTarget));
    }

    /// <summary>
    /// The rows share owner 2 and image 05D2, which is 1490. The third announces 03 frames and
    /// lists 00 01 02; the second breaks off after the first of them, so the icon keeps its usual
    /// frames. The expected -1 stands for those.
    /// </summary>
    [Theory]
    [InlineData("000000 02 01 05D2", -1)]
    [InlineData("000000 02 01 05D2 01 03 00", -1)]
    [InlineData("000000 02 01 05D2 01 03 000102 0018 0010", 3)]
    public void Companion_keeps_its_usual_frames_without_own_ones(string message, int frames)
    {
        using GameClient client = start();
        client.receive(ServerCommand.COMPANION_ICON, Payload.fromHex(message));
        Assert.Equal((1490, frames), (other.overheadIcon!.imageId, other.overheadIcon.frameKind < 1 ? -1 : other.overheadIcon.sequence.Length));
        client.receive(ServerCommand.COMPANION_ICON, new Payload().i(otherId).b(0));
        client.receive(ServerCommand.COMPANION_ICON, new Payload().i(otherId).b(0));
        Assert.Null(other.overheadIcon);
    }

    [Theory]
    [InlineData(1, -20)]
    [InlineData(-1, 20)]
    public void Companion_floats_behind_its_owner_wherever_the_player_looks(int ownerDir, int distance)
    {
        using GameClient client = start();
        client.receive(ServerCommand.COMPANION_ICON, Payload.fromHex("000000 02 01 05D2"));
        other.dir = ownerDir;
        // The player looks the other way, so a target computed from the wrong character would have
        // the opposite sign.
        Char.myChar().dir = -ownerDir;
        GameView.gameTick = 3;
        other.update();
        Assert.Equal(other.cx + distance, other.overheadIcon!.targetX);
    }

    [Fact]
    public void Flags_badges_and_effects_show_on_characters()
    {
        using GameClient client = start();
        var me = Char.myChar();
        client.receive(ServerCommand.FLAGS, new Payload().b(1).i(MainRoad.PLAYER).b(3));
        // The image of flag 3 isn't known yet, so the client asks for it: 02 and the flag.
        Assert.Equal(["-103 0203"], client.sent());
        client.receive(ServerCommand.FLAGS, new Payload().b(2, 3).s(1500));
        Assert.Equal((3, 1500, 0), (me.teamFlag, me.flagImageId, other.flagImageId));

        Payload badges = new Payload().b(0, 2).b(0, 2).s(1, 2).b(100).s(3, 4).b(9, 0, 100).s(0, 0);
        client.receive(ServerCommand.BADGES, badges);
        // Sent twice, since the image list must be replaced, not grown to 1, 2, 1, 2.
        client.receive(ServerCommand.BADGES, badges);
        Assert.Equal([1, 2], TimedEffectRegistry.entries.get(0)!.imageIds.items);
        client.receive(ServerCommand.BADGES, new Payload().b(1).i(otherId).b(0));
        Assert.True(other.hasBadgeZero);
        client.receive(ServerCommand.BADGES, new Payload().b(2).i(otherId).b(0));
        Assert.False(other.hasBadgeZero);

        // The message ends after loops and layer; the effect is still added, with 0 for id and
        // place and -1 for pause.
        client.receive(ServerCommand.MAP_EFFECT, new Payload().b(2, 1));
        Effect effect = EffectRegistry.effects.lastElement();
        Assert.Equal((2, 1, 0, 0, 0, -1), (effect.loops, effect.layer, effect.id, effect.x, effect.y, effect.pause));
        client.receive(ServerCommand.CHAR_EFFECT, new Payload().b(0).i(otherId).s(30).b(1, -1).s(5).b(1));
        // Effect 30 on the same character replaces the earlier one: layer 0 remains, not 1 and 0.
        client.receive(ServerCommand.CHAR_EFFECT, new Payload().b(0).i(otherId).s(30).b(0, -1).s(5).b(1));
        Assert.Equal(0, Assert.Single(other.effects.items).layer);
    }

    [Fact]
    public void Battlefield_keeps_score_and_lives()
    {
        using GameClient client = start();
        // No battle has started, so these scores have nowhere to go; they count when sent again
        // after the start.
        client.receive(ServerCommand.BATTLEFIELD, new Payload().b(0, 1).i(5, 6));
        client.receive(ServerCommand.BATTLEFIELD, new Payload().b(0, 0).s(MainRoad.MAP).t("Pots", "Lids").i(0).s(90).b(3));
        client.receive(ServerCommand.BATTLEFIELD, new Payload().b(0, 1).i(5, 6));
        client.receive(ServerCommand.BATTLEFIELD, new Payload().b(0, 4).b(2, 1));
        BattlefieldInfo battle = GameScreen.battlefieldInfo!;
        Assert.Equal((1, 5, 6, 3, 2, 1), (battle.maxScore, battle.leftScore, battle.rightScore, battle.lifeCount, battle.leftCount, battle.rightCount));
        client.receive(ServerCommand.BATTLEFIELD, new Payload().b(0, 2, 2));
        Assert.Null(GameScreen.battlefieldInfo);
        Assert.Equal(2, EffectList.layer2.items[0].type);
    }

    [Fact]
    public void Bosses_follow_the_server()
    {
        using GameClient client = start();
        // No such boss is there yet, and the message must pass without one.
        client.receive(ServerCommand.BOSS_70_ACTION, new Payload().b(9));
        var boss = new EffectDataMob(1, 300, 300, 70, 10, 10, 0);
        var big = new BigMob(2, 300, 300, 0, 10, 10);
        GameScreen.mobs.addElement(boss);
        GameScreen.mobs.addElement(big);
        var me = Char.myChar();
        me.hp = 100;
        // Two targets: 99 with 7, then the player with 30, which leaves 100 - 30 = 70 hp. The
        // entry for 99 has to be read through to reach the player's.
        client.receive(ServerCommand.BOSS_70_ACTION, new Payload().b(4, 2).i(99).l(7).i(MainRoad.PLAYER).l(30));
        Assert.Equal(70, me.hp);
        client.receive(ServerCommand.BOSS_70_ACTION, new Payload().b(8).s(400, 350));
        Assert.Equal((400, 350, Mob.STATUS_STAND), (boss.spawnX, boss.destY, boss.status));
        EffectData? firstForm = EffectDataMob.data;
        client.receive(ServerCommand.BOSS_70_ACTION, new Payload().b(6).s(320, 330));
        Assert.Equal((320, 330), (boss.x, boss.y));
        Assert.NotSame(firstForm, EffectDataMob.data);
        client.receive(ServerCommand.BOSS_ACTION, new Payload().b(15, 2, 1).i(otherId, 5).b(-1));
        Assert.Equal((5, other), (big.attackKind, Assert.Single(big.attackTargets)));
        big.x = 360;
        client.receive(ServerCommand.MOB_HIT, new Payload().b(2).l(10, 0).b(0, -1));
        Assert.Equal(360, big.x);
        // Now that the boss exists, 9 moves it out to -1000.
        client.receive(ServerCommand.BOSS_70_ACTION, new Payload().b(9));
        Assert.Equal(-1000, boss.x);

        client.receive(ServerCommand.SPECIAL_CHAR_STATE, new Payload().b(1).i(otherId).s(50, 60));
        Assert.Equal((true, 50), (other.isCaptured, other.cx));
    }
}
