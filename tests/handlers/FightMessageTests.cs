/*
 * Sends fight messages to a client on a prepared map and checks HP, focus, status and the texts
 * that fly up. Each test gets its client from startFight(), which puts the player, another player
 * and a monster in place, and then reads Char, Mob and GameScreen directly. The monster is named
 * by its index 0 and characters by their id. A blow may be held back until a missile lands or the
 * monster's attack is carried out, so some results show only after update() or a further message.
 */
namespace Vorlan.Tests;

public class FightMessageTests
{
    /// <summary>
    /// An id that no character on the map has.
    /// </summary>
    private const int nobody = 99;
    private const int crit = GameFont.KIND_YELLOW_BORDER;
    private const int mobHurt = GameFont.KIND_ORANGE;
    /// <summary>
    /// For a monster or another player. A miss on the own character is shown in KIND_WHITE_BORDER
    /// instead.
    /// </summary>
    private const int miss = GameFont.KIND_WHITE_GREY;

    /// <summary>
    /// The caller owns the client and has to dispose of it.
    /// </summary>
    private static GameClient startFight()
    {
        var client = new GameClient();
        MainRoad.enterGame(client);
        MainRoad.giveItems(client);
        // A blow still pending changes how the monster's next attack message is taken, so the
        // tests begin without one.
        GameScreen.mobs.items[0].hitPending = false;
        return client;
    }

    /// <summary>
    /// The hex holds the monster's index, eight bytes of HP left, eight bytes of damage and, in
    /// some rows, a critical flag and one more byte. In the first row 32 is 50 both times, and flag
    /// 01 picks the critical style. Without the two last bytes the HP change but no text appears.
    /// The last row names monster 1, so monster 0 keeps its 100.
    /// </summary>
    public static TheoryData<string, long, (string, int)[]> hits => new()
    {
        { "0000000000000000320000000000000032 01 FF", 50, [("-50", crit)] },
        { "0000000000000000320000000000000032 00 FF", 50, [("-50", mobHurt)] },
        { "0000000000000000320000000000000001", 50, [] },
        { "0000000000000000320000000000000032", 50, [] },
        { "0000000000000000640000000000000000 00 FF", 100, [("Miss", miss)] },
        { "0100000000000000320000000000000032 00 FF", 100, [] },
    };

    [Theory]
    [MemberData(nameof(hits))]
    public void Hit_monster_shows_what_it_lost(string payload, long hp, (string, int)[] texts)
    {
        using GameClient client = startFight();
        client.receive(ServerCommand.MOB_HIT, Payload.fromHex(payload));
        // Looks at monster 0 even when the payload names another, which shows that a foreign hit
        // does not fall on it.
        Assert.Equal(hp, GameScreen.mobs.items[0].hp);
        Assert.Equal(texts, client.takeFlyingTexts());
    }

    [Fact]
    public void A_duel_that_begins_ends_the_wait_for_it()
    {
        using GameClient client = startFight();
        InfoDialog.showWait();
        // Subcommand 35 sets the fight mode of the character with this id; 3 is the mode of a
        // duel, 4 that of a practice fight.
        client.receive(ServerCommand.CHAR_COMMAND, new Payload().b(35).i(MainRoad.PLAYER).b(3));
        Assert.Equal(3, Char.myChar().pkMode);
        Assert.False(InfoDialog.waiting);
    }

    [Theory]
    [InlineData(MainRoad.PLAYER, MainRoad.OTHER_PLAYER)]
    [InlineData(MainRoad.OTHER_PLAYER, MainRoad.PLAYER)]
    public void Only_the_own_duel_takes_the_focus_from_a_monster(int first, int second)
    {
        using GameClient client = startFight();
        var me = Char.myChar();
        // The stranger comes first in the list and stands 500 away, so a search that simply took
        // the first character would find him and not the opponent.
        GameScreen.chars.insertElementAt(new Char { charId = 3, cx = me.cx + 500, cy = me.cy, hp = 100 }, 0);
        Mob mob = me.mobFocus = GameScreen.mobs.items[0];
        // A stranger's duel must leave the focus on the monster.
        begin(3);
        Assert.Equal((mob, null), (me.mobFocus, me.charFocus));
        begin(first);
        // The two messages of a duel can come in either order, so the focus is checked once both
        // have arrived.
        begin(second);
        Assert.Equal((null, MainRoad.OTHER_PLAYER), (me.mobFocus, me.charFocus?.charId));

        // Among many fighters the player chooses.
        me.charFocus = GameScreen.chars.items[0];
        begin(4, pkMode: 1);
        // Character 3 is in duel mode too and has been chosen by hand, so a new start of the own
        // duel must not move the focus to the other player.
        begin(MainRoad.PLAYER);
        Assert.Equal(3, me.charFocus.charId);

        void begin(int charId, sbyte pkMode = 3) => client.receive(ServerCommand.CHAR_COMMAND, new Payload().b(35).i(charId).b(pkMode));
    }

    [Theory]
    [InlineData(ScreenAction.acceptDuel, 3)]
    [InlineData(ScreenAction.acceptPractice, 4)]
    public void Who_agrees_to_a_fight_beside_another_one_faces_the_one_who_asked(int agree, sbyte pkMode)
    {
        using GameClient client = startFight();
        var me = Char.myChar();
        Char asker = GameScreen.findCharById(MainRoad.OTHER_PLAYER)!;
        // He stands on the player's own spot and is already in the same mode, so picking the
        // nearest fighter would choose him over the asker.
        GameScreen.chars.addElement(new Char { charId = 3, cx = me.cx, cy = me.cy, hp = 100, pkMode = pkMode });
        me.mobFocus = GameScreen.mobs.items[0];
        // Agreeing has to come before the two mode messages, because it is what ties the coming
        // fight to the asker.
        GameScreen.getInstance().performScreenAction(agree, asker);
        foreach (int id in new[] { asker.charId, me.charId }) client.receive(ServerCommand.CHAR_COMMAND, new Payload().b(35).i(id).b(pkMode));
        Assert.Equal((asker, null), (me.charFocus, me.mobFocus));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(3, true)]
    public void What_falls_beside_a_fighter_leaves_him_his_opponent(sbyte pkMode, bool isKept)
    {
        using GameClient client = startFight();
        var me = Char.myChar();
        Char other = GameScreen.findCharById(MainRoad.OTHER_PLAYER)!;
        me.charFocus = other;
        me.pkMode = other.pkMode = pkMode;
        // One item falls right at the player's feet and belongs to him. In mode 0 that draws the
        // focus away from the other character; in mode 3 the opponent keeps it.
        client.receive(ServerCommand.MOB_DEATH, new Payload().b(0).l(7).b(0, 1).s(5, MainRoad.STONE, (short)me.cx, (short)me.cy).i(MainRoad.PLAYER));
        Assert.Equal(isKept, me.charFocus == other);
    }

    [Fact]
    public void Monster_dies_once_drops_its_items_and_comes_back()
    {
        using GameClient client = startFight();
        Mob mob = GameScreen.mobs.items[0];
        // After the leading fields comes one dropped item: id 5, template STONE, falling to 410,
        // 360 and owned by the player.
        Payload death = new Payload().b(0).l(7).b(0, 1).s(5, MainRoad.STONE, 410, 360).i(MainRoad.PLAYER);
        client.receive(ServerCommand.MOB_DEATH, death);
        Assert.Equal(Mob.STATUS_DEAD, mob.status);
        ItemMap drop = Assert.Single(GameScreen.mapItems.items);
        Assert.Equal((5, MainRoad.PLAYER, 410), (drop.id, drop.ownerId, drop.targetX));

        mob.status = Mob.STATUS_GONE;
        // The same death for a monster already gone must not drop the item a second time.
        client.receive(ServerCommand.MOB_DEATH, death);
        Assert.Single(GameScreen.mapItems.items);
        // The last number becomes the maximum HP, and the monster returns to its spawn point.
        client.receive(ServerCommand.MOB_REVIVAL, new Payload().b(0, 0, 0).l(80));
        Assert.Equal((Mob.STATUS_MOVE, 80L, mob.spawnX), ((sbyte)mob.status, mob.maxHp, mob.x));
    }

    [Fact]
    public void A_boss_that_stands_still_is_seen_until_it_is_taken_away()
    {
        using GameClient client = startFight();
        var boss = new BigMob71(0, 100, 100, 71, 50, 50) { status = Mob.STATUS_GONE };
        GameScreen.mobs.setElementAt(boss, 0);
        // For this boss the status "gone" is not enough to hide it: it is painted until the
        // removal message comes, and again after its revival.
        Assert.True(isSeen());
        boss.status = Mob.STATUS_STAND;
        client.receive(ServerCommand.MOB_REMOVAL, new Payload().b(0).s(5, MainRoad.STONE, 410, 360));
        Assert.False(isSeen());
        client.receive(ServerCommand.MOB_REVIVAL, new Payload().b(0, 0, 0).l(80));
        Assert.True(isSeen());

        // Judges by what painting leaves on the screen, not by the status.
        bool isSeen()
        {
            client.host.paint(boss.paint);
            return !client.host.drawnArea().IsEmpty;
        }
    }

    [Fact]
    public void Monster_attacks_now_or_when_its_last_blow_has_landed()
    {
        using GameClient client = startFight();
        Mob mob = GameScreen.mobs.items[0];
        var me = Char.myChar();
        client.receive(ServerCommand.MOB_ATTACKS_OWN, new Payload().b(0).l(10));
        // The blow is only noted as 10 damage; the player still has his 100 HP.
        Assert.Equal((Mob.STATUS_ATTACK, 10L, 100L), ((sbyte)mob.status, mob.attackDamage, me.hp));
        // Comes while the first blow is still pending. Afterwards the HP are down by one blow of
        // 10, not by 20, and the MP by the 5 sent here.
        client.receive(ServerCommand.MOB_ATTACKS_OWN, new Payload().b(0).l(10, 5));
        Assert.Equal((90L, 95L), (me.hp, me.mp));

        mob.hitPending = false;
        // For another player the numbers are what he has left, not what he loses: 100 - 60 gives a
        // damage of 40, and his MP become 33.
        client.receive(ServerCommand.MOB_ATTACKS_OTHER, new Payload().b(0).i(MainRoad.OTHER_PLAYER).l(60, 33));
        Assert.Equal((40L, 33L), (mob.attackDamage, GameScreen.findCharById(MainRoad.OTHER_PLAYER)!.mp));
    }

    [Fact]
    public void Targets_that_are_not_on_the_map_are_left_out()
    {
        using GameClient client = startFight();
        Char other = GameScreen.findCharById(MainRoad.OTHER_PLAYER)!;
        // Skill 0 against monster 5, which is not there. With no target left the list stays null
        // rather than empty.
        client.receive(ServerCommand.PLAYER_ATTACK_NPC, new Payload().i(other.charId).b(0, 5));
        Assert.Null(other.pendingHitMobs);
        client.receive(ServerCommand.PLAYER_ATTACK_NPC, new Payload().i(other.charId).b(0, 5, 0));
        Assert.Equal([GameScreen.mobs.items[0]], other.pendingHitMobs!);
        Assert.Equal(1, other.dir);

        // Names one monster and then two characters, one of them unknown. When both kinds are hit,
        // the focus goes to the character and the attacker turns towards him.
        client.receive(ServerCommand.PLAYER_ATTACK_N_P, new Payload().i(other.charId).b(0, 1, 0).i(nobody, MainRoad.PLAYER));
        Assert.Equal([Char.myChar()], other.pendingHitChars!);
        Assert.Equal((null, Char.myChar(), -1), (other.mobFocus, other.charFocus, other.dir));
    }

    [Fact]
    public void Another_player_leaps_to_whom_he_attacks_now()
    {
        const int leap = 130;
        using GameClient client = startFight();
        // The skill id serves as an index, so the table needs 131 entries to reach 130. As a
        // signed byte the id would be -126, so it must be read as unsigned.
        GameScreen.skillHitTable = Enumerable.Range(0, leap + 1).Select(id => new SkillAnimation { id = id }).ToArray();
        Char other = GameScreen.findCharById(MainRoad.OTHER_PLAYER)!;
        // The earlier focus is the player, so a leap towards the old target would end in the wrong
        // place.
        other.charFocus = Char.myChar();
        client.receive(ServerCommand.PLAYER_ATTACK_NPC, new Payload().i(other.charId).b(leap, 0));
        Assert.Equal(GameScreen.mobs.items[0].x, other.cx);
    }

    /// <summary>
    /// An attack of the other player with skill 0 on a single target for 30 damage. hitKind 0
    /// strikes at once, 1 sends a missile.
    /// </summary>
    private static Payload attack(int target, int hitKind, bool isDeadly) =>
        new Payload().i(MainRoad.OTHER_PLAYER).b(0, 1).i(target).b(1, hitKind).l(30).b(isDeadly ? 1 : 0, 0);

    [Theory]
    [InlineData(0, 70)]
    [InlineData(1, 100)]
    public void Damage_of_an_attack_comes_at_once_or_with_its_missile(int hitKind, int hp)
    {
        using GameClient client = startFight();
        client.receive(ServerCommand.ATTACK_CHARS, attack(MainRoad.PLAYER, hitKind, false));
        Assert.Equal(hp, Char.myChar().hp);
        // Enough updates of the shooter for his missile to arrive. For a blow that struck at once
        // they also show that the 30 are not taken twice: 100 - 30 stays 70.
        for (int i = 0; i < 60; i++) GameScreen.findCharById(MainRoad.OTHER_PLAYER)!.update();
        Assert.Equal(70, Char.myChar().hp);
    }

    /// <summary>Nobody stands there dead with HP left and his keys locked, waiting for a missile.</summary>
    [Theory]
    [InlineData("leaves")]
    [InlineData("dies")]
    [InlineData("attacks again")]
    public void A_deadly_blow_lands_also_when_its_shooter(string does)
    {
        using GameClient client = startFight();
        Char shooter = GameScreen.findCharById(MainRoad.OTHER_PLAYER)!;
        client.receive(ServerCommand.ATTACK_CHARS, attack(MainRoad.PLAYER, 1, true));
        // The keys are locked as soon as the deadly attack is announced, before its missile lands.
        Assert.True(Char.isInputLocked);
        switch (does)
        {
            case "leaves":
                client.receive(ServerCommand.CHAR_LEAVES, new Payload().i(shooter.charId));
                break;
            case "dies":
                client.receive(ServerCommand.CHAR_DEATH, new Payload().i(shooter.charId).b(0).s(300, 360));
                shooter.update();
                break;
            case "attacks again":
                // The second attack is not deadly and must not wipe out the deadly one still on
                // its way.
                client.receive(ServerCommand.ATTACK_CHARS, attack(MainRoad.PLAYER, 1, false));
                break;
        }
        // The server's death message follows in all three cases and must find nothing left that
        // holds up the fall or keeps the keys locked.
        client.receive(ServerCommand.OWN_DEATH, new Payload().b(2).s(210, 360));
        Assert.Equal((Char.STATUS_DEADFALL, 0, false), (Char.myChar().actionStatus, Char.myChar().hp, Char.isInputLocked));
    }

    [Fact]
    public void Another_player_revived_after_a_deadly_dart_lives_on()
    {
        using GameClient client = startFight();
        Char other = GameScreen.findCharById(MainRoad.OTHER_PLAYER)!;
        client.receive(ServerCommand.ATTACK_CHARS, attack(other.charId, 1, true));
        client.receive(ServerCommand.CHAR_REVIVAL, new Payload().i(other.charId).s(300, 360));
        // A scratch of 1 would finish him if the deadly mark of the dart had outlived his revival.
        other.doInjure(1, 0, false, false);
        Assert.NotEqual(Char.STATUS_DEADFALL, other.actionStatus);
    }

    [Fact]
    public void Training_leaves_the_zone_once_when_attacked()
    {
        using GameClient client = startFight();
        GameScreen.autoFight = GameScreen.autoFightEnabled = true;
        // Names the player as target but carries no blow; being attacked is enough.
        Payload attack = new Payload().i(MainRoad.OTHER_PLAYER).b(0, 1).i(MainRoad.PLAYER);
        client.receive(ServerCommand.ATTACK_CHARS, attack);
        client.receive(ServerCommand.ATTACK_CHARS, attack);
        // Two attacks, one request to change the zone: command 21 with the byte -1.
        Assert.Equal(["21 FF"], client.sent());

        // It goes on in the zone that it has reached.
        const int zone = 15;
        // Makes the current map the one to train on, so that the new zone is taken over as the
        // zone to return to.
        AutoTrainPanel.instance.gobackMap = MapTiles.mapId;
        byte[] otherZone = MainRoad.mapInfo.toArray();
        // The byte at this position of the map message is the zone number.
        otherZone[zone] = 3;
        client.receive(ServerCommand.MAP_INFO, new Payload().raw(otherZone));
        client.receive(ServerCommand.NOT_MAP_COMMAND, MainRoad.grid());
        Assert.Equal(3, AutoTrainPanel.instance.gobackZone);
    }

    [Theory]
    [InlineData(MainRoad.PLAYER, 0, false, "Miss", GameFont.KIND_WHITE_BORDER)]
    [InlineData(MainRoad.PLAYER, 12, false, "-12", GameFont.KIND_RED)]
    [InlineData(MainRoad.OTHER_PLAYER, 0, false, "Miss", miss)]
    [InlineData(MainRoad.OTHER_PLAYER, 1200, true, "-1200", crit)]
    public void Hit_characters_show_their_loss(int charId, long damage, bool isCritical, string text, int style)
    {
        using GameClient client = startFight();
        // The 40 are the HP left and are taken as sent, not worked out from the damage: a blow of
        // 1200 also leaves 40. Damage 0 shows as a miss.
        client.receive(ServerCommand.CHAR_HIT, new Payload().i(charId).l(40, damage).b(isCritical ? 1 : 0));
        Assert.Equal(40, Controller.findChar(charId)!.hp);
        Assert.Equal([(text, style)], client.takeFlyingTexts());
    }

    [Fact]
    public void Death_and_revival_of_the_own_character()
    {
        using GameClient client = startFight();
        var me = Char.myChar();
        client.receive(ServerCommand.OWN_DEATH, new Payload().b(2).s(210, 360));
        Assert.True(me.reviveOffered);
        Assert.Equal(Char.STATUS_DEADFALL, me.actionStatus);
        // The player has the death menu open when the revival comes, and it must close by itself.
        GameScreen.getInstance().showDeathMenu();
        client.receive(ServerCommand.OWN_REVIVAL);
        Assert.False(me.reviveOffered || GameView.menu.shown);
        Assert.Equal((Char.STATUS_STAND, 100L), (me.actionStatus, me.hp));

        GameScreen.getInstance().showNpcMenu(["Yes", "No"], GameScreen.npcs.items[0]);
        // A revival closes the death menu but not a menu opened at an NPC.
        client.receive(ServerCommand.OWN_REVIVAL);
        Assert.True(GameView.menu.shown);
    }
}
