/*
 * Checks AutoSkillPanel, which strikes and uses skills, and AutoTrainPanel, which chooses
 * monsters, walks to them and returns to its place. A test teaches the character skills, puts
 * monsters and players at chosen distances, and lets update run over simulated time with
 * world.run. The character starts at x = 720, so a monster at 730 or 760 is near and one at 900 is
 * far. Blows are seen as requests, "54" with the index of a monster or "-60" with the id of a
 * player, or by lastUseTime of a skill. Monsters lose HP only where a test takes them.
 */
using Vorlan.Tests.World;

namespace Vorlan.Tests.Automation;

/// <summary>The automatic fight, the training, and going back to it.</summary>
public class FightTests
{
    /// <summary>
    /// attackWait adds time to the cooldown, and how much depends on the skill: with 1000 ms
    /// template 0 waits 1200 and template 20 waits 1500. The blow must keep to the same number: for
    /// 1200 nothing happens after 1150 ms, and the next one comes after 1201.
    /// </summary>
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

    /// <summary>
    /// A skill used first must not crowd out the one in the other slot. The eight rounds take about
    /// 1.2 seconds, less than the delay of 5000 ms, so the second skill can't simply wait for the
    /// first one to be repeated.
    /// </summary>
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
        GameView.menu.shown = true;
        for (int i = 0; i < 8; i++)
        {
            world.host.skipTime(151);
            fight.update();
            used.UnionWith(world.me.skills.items.Where(skill => skill.lastUseTime > 0));
            (world.me.skillPaint, world.me.attackSent) = (null, false);
        }
        // The player's menu stays open meanwhile.
        Assert.Equal((2, true), (used.Count, GameView.menu.shown));
        GameView.menu.shown = false;

        // What costs no time is never used by itself.
        GameScreen.keySkills[0]!.coolDown = 0;
        fight.update();
        // The update has replaced the 5000 ms set for this slot by 500, and this is how the test
        // sees that a skill without a cooldown was met.
        Assert.Equal(500, fight.autoUseDelay[0]);
    }

    /// <summary>The skill, and whether a friend is marked before the monster.</summary>
    [Theory]
    [InlineData(21, 3, false)]
    [InlineData(7, 2, false)]
    [InlineData(7, 2, true)]
    public void After_a_skill_without_an_enemy_the_fight_goes_on(int template, int type, bool hasFriend)
    {
        using var world = new TestWorld();
        // Learned before skill 0, because the skill learned last becomes the current one. The
        // lines below take it as the last selected skill, to which the fight has to return.
        Skill other = GameScreen.keySkills[1] = world.learn(template, type: type, coolDown: 60_000);
        GameScreen.keySkills[0] = world.learn(0);
        GameScreen.getInstance().lastSelectedSkill = world.me.currentSkill;
        Mob mob = world.addMob(740);
        world.me.setFocusObject(hasFriend ? world.addPlayer(7, 730) : mob);
        var fight = new AutoSkillPanel { slotRefreshPending = false, autoAttack = true };
        fight.autoUse[1] = true;
        world.run(2000, fight.update);
        // A skill of type 3 needs nobody and is used in any case. One of type 2 needs a friend:
        // with the monster in focus it must stay unused, which the missing cooldown shows.
        Assert.Equal(type == 3 || hasFriend, other.isCoolingDown);
        world.me.setFocusObject(mob);
        world.sent();
        world.run(2000, fight.update);
        // The other skill cools down for a minute and can't come again here. A blow within these
        // two seconds proves that the fight took up skill 0 again and didn't stay with the other
        // one.
        Assert.Contains("54 00", world.sent());
    }

    /// <summary>
    /// Without a friend in focus nothing may be sent, not even while the fight is on, although a
    /// player stands near. With one, the two seconds bring a single request instead of one for
    /// every update.
    /// </summary>
    [Theory]
    [InlineData(false, true, 0)]
    [InlineData(true, false, 1)]
    public void A_skill_for_friends_is_chosen_once_for_somebody(bool hasFriend, bool isFighting, int requests)
    {
        using var world = new TestWorld();
        GameScreen.keySkills[1] = world.learn(7, type: 2, coolDown: 60_000);
        GameScreen.keySkills[0] = world.learn(0);
        GameScreen.getInstance().lastSelectedSkill = world.me.currentSkill;
        Char player = world.addPlayer(7, 730);
        if (hasFriend) world.me.setFocusObject(player);
        var fight = new AutoSkillPanel { slotRefreshPending = false, autoAttack = isFighting };
        fight.autoUse[1] = true;
        world.run(2000, fight.update);
        Assert.Equal(requests, world.sent().Length);

        // Blows at enemies, marked in turn, go on with the skill for them.
        (fight.autoAttack, fight.targetSwitch) = (false, true);
        fight.switchTargets.addElement(player);
        world.run(2000, fight.update);
        Assert.Equal(GameScreen.keySkills[0], world.me.currentSkill);
    }

    /// <summary>
    /// With 5 HP the skill can't be paid for, so its use comes to nothing. The fight must not try
    /// it forever: the first two seconds are thrown away, and in the next five a normal blow has to
    /// appear.
    /// </summary>
    [Fact]
    public void A_refused_skill_does_not_hold_up_the_fight()
    {
        using var world = new TestWorld();
        GameScreen.keySkills[1] = world.learn(SkillKind.COSTS_HP, type: 3, coolDown: 60_000);
        GameScreen.keySkills[0] = world.learn(0);
        GameScreen.getInstance().lastSelectedSkill = world.me.currentSkill;
        world.me.setFocusObject(world.addMob(740));
        world.me.hp = 5;
        var fight = new AutoSkillPanel { slotRefreshPending = false, autoAttack = true };
        fight.autoUse[1] = true;
        world.run(2000, fight.update);
        world.sent();
        world.run(5000, fight.update);
        Assert.Contains("54 00", world.sent());
    }

    [Fact]
    public void A_weak_boss_gets_the_skill_of_the_fifth_slot()
    {
        using var world = new TestWorld();
        // The bomb has to lie at index 4, the fifth slot. Skill 0 is learned after it and is
        // therefore the current one, so the panel must change to the bomb by itself.
        Skill bomb = GameScreen.keySkills[4] = world.learn(14, type: 3);
        world.learn(0);
        world.me.charFocus = world.addPlayer(7, 730, "Boss");
        var fight = new AutoSkillPanel { slotRefreshPending = false, bombHp = 99 };
        GameView.menu.shown = true;
        world.run(500, step);
        Assert.Equal(0, bomb.lastUseTime);
        // The limit includes its own value: 99 HP with bombHp at 99 is enough. Before that the
        // boss had more, and half a second passed without the bomb.
        world.me.charFocus.hp = 99;
        world.run(500, step);
        Assert.True(bomb.lastUseTime > 0 && GameView.menu.shown);
        GameView.menu.shown = false;

        void step()
        {
            fight.update();
            GameClock.update();
        }
    }

    /// <summary>
    /// Distance decides before life does: while the far monster is dead nothing is sent, although
    /// the near one at 740 could be struck. Once it has 1 HP it gets the blow, as index 1.
    /// </summary>
    [Fact]
    public void The_disciple_gets_help_against_the_monster_farthest_away()
    {
        using var world = new TestWorld();
        Skill skill = world.learn(0, manaUse: 10, coolDown: 500);
        world.addMob(740);
        Mob far = world.addMob(900, hp: 0);
        var fight = new AutoSkillPanel { slotRefreshPending = false, attackForDisciple = true, discipleNeedsHelp = true };
        fight.update();
        Assert.Empty(world.sent());
        far.hp = 1;
        fight.update();
        Assert.Equal(["54 01"], world.sent());
        // One blow settles the call for help: the flag is cleared, 10 of the 100 MP are paid, and
        // the cooldown starts as it does for a blow by hand.
        Assert.Equal((90, false), (world.me.mp, fight.discipleNeedsHelp));
        Assert.True(skill.isCoolingDown);
    }

    /// <summary>
    /// The mode of the other player decides, together with the skill and the map. A skill of type 2
    /// turns the answer round, as it is meant for friends. On map 113 a player in DUEL is attacked
    /// and one in MELEE isn't.
    /// </summary>
    [Theory]
    [InlineData(1, 1, FightMode.PEACE, false)]
    [InlineData(1, 1, FightMode.AGAINST_ALL, true)]
    [InlineData(1, 2, FightMode.PEACE, true)] // a skill for friends
    [InlineData(1, 2, FightMode.AGAINST_ALL, false)]
    [InlineData(1, 4, FightMode.AGAINST_ALL, true)]
    [InlineData(113, 1, FightMode.DUEL, true)]
    [InlineData(113, 1, FightMode.MELEE, false)]
    public void The_automatic_fight_has_rules_of_its_own_for_players(int mapId, int skillType, sbyte mode, bool isAttacked)
    {
        using var world = new TestWorld();
        world.learn(0, type: skillType);
        Char player = world.addPlayer(7, 730);
        MapTiles.mapId = mapId;
        player.pkMode = mode;
        // The player himself may attack for this alone.
        world.me.duelTargetId = 7;
        Assert.Equal(isAttacked, new AutoSkillPanel().canAttackChar(player));
    }

    /// <summary>
    /// Every turn costs its second, whether or not a blow was possible: 7 is struck, 8 isn't on the
    /// map and leaves the focus empty, 9 is marked but too far away, and then 7 is next again.
    /// </summary>
    [Fact]
    public void Targets_are_attacked_in_turn()
    {
        using var world = new TestWorld();
        var fight = new AutoSkillPanel { targetSwitch = true };
        world.learn(0, coolDown: 500);
        world.me.pkMode = FightMode.AGAINST_ALL;
        fight.switchTargets.addElement(world.addPlayer(7, 730));
        fight.switchTargets.addElement(new Char { charId = 8 });
        fight.switchTargets.addElement(world.addPlayer(9, 900));
        var sent = new List<string>();
        for (int i = 0; i < 4; i++)
        {
            world.host.skipTime(1000);
            fight.update();
            // Joins the requests and the id in focus, so a turn with neither leaves a single
            // space.
            sent.Add(string.Join(' ', world.sent()) + " " + world.me.charFocus?.charId);
        }
        Assert.Equal(["-60 00000007 7", " ", " 9", "-60 00000007 7"], sent);

        // Nobody is left to take turns, and the next update switches the job off instead of
        // running on an empty list.
        fight.switchTargets.removeAllElements();
        fight.update();
        Assert.False(fight.targetSwitch);
    }

    [Fact]
    public void Only_a_character_without_key_skills_gets_those_of_the_class()
    {
        using var world = new TestWorld();
        Skill skill = world.learn(3);
        // The class has templates 2 and 3, but only 3 was learned. In the request below, the
        // second place holds 03 and all others FF, so the unlearned skill leaves its place empty
        // and the learned one doesn't move up.
        world.me.charClass = new SkillClassRecord { skillTemplates = [new SkillTemplate { id = 2 }, skill.template] };
        Array.Clear(GameScreen.keySkills);
        var fight = new AutoSkillPanel();
        fight.update();
        // The server's own may come a moment after the map.
        Assert.Empty(world.sent());
        world.run(700, fight.update);
        Assert.Equal(["-113 FF03FFFFFFFFFFFFFFFF"], world.sent());
        new AutoSkillPanel().update();
        Assert.Empty(world.sent());
    }

    /// <summary>
    /// Three monsters test the choice. The one at 725 is nearest but has a superLevel and is passed
    /// over, so 760 wins against 900. It lies 40 away, within the range of 50, and is struck in the
    /// same update.
    /// </summary>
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
        // The far monster died first, at 1 against 2, and so should be the first to return. The
        // highest possible time keeps the tough one out of this comparison.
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

    /// <summary>
    /// Both ways must work with a letter open and a player marked: the training's own update, and
    /// the step of the game screen when the server leads the fight. The focus on the player has to
    /// be given up for the monster.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Neither_a_letter_nor_a_player_in_focus_keeps_the_blows_from_the_monster(bool isLedByServer)
    {
        using var world = new TestWorld();
        Skill skill = GameScreen.keySkills[0] = world.learn(0, rangeX: 50);
        GameScreen.getInstance().lastSelectedSkill = skill;
        world.addMob(730);
        world.me.charFocus = world.addPlayer(7, 730);
        SpeechBubble.startPagedBubble("Mail", 100, null);
        // The shared panel is used because the step of the game screen gets no panel from the
        // test.
        var training = AutoTrainPanel.instance;
        training.perform(2, null);
        GameScreen.autoFightEnabled = isLedByServer;
        if (isLedByServer) world.screen.autoFightStep();
        else world.run(1400, training.update);
        Assert.Equal((true, null), (skill.lastUseTime > 0, world.me.charFocus));
    }

    [Fact]
    public void Training_and_what_it_picks_up_take_no_key_from_the_player()
    {
        using var world = new TestWorld();
        Skill skill = GameScreen.keySkills[0] = world.learn(0, rangeX: 50);
        world.addMob(730);
        GameScreen.mapItems.addElement(new ItemMap(-1, 9, 50, 740, TestWorld.groundY, 0));
        AutoPlay.instance.pickUpOn = true;
        AutoTrainPanel.instance.perform(2, null);
        // Held down for the whole ten seconds. Walking to the item and striking work without the
        // key array, so the key must still be down at the end.
        GameView.keyPressed[GameKey.left] = true;
        world.run(10_000, AutoTrainPanel.instance.update);
        Assert.Contains("-20 0009", world.sent());
        Assert.True(skill.lastUseTime > 0 && GameView.keyPressed[GameKey.left]);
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
        // A running animation stands for a blow. The character is moved to the monster at 900 all
        // the same, but no second blow starts in this step, so lastUseTime stays 0.
        world.me.skillPaint = new SkillAnimation();
        GameScreen.autoFightEnabled = true;
        training.trainStep();
        // Static, so it is switched off before the assertion and doesn't outlast a failing test.
        GameScreen.autoFightEnabled = false;
        Assert.Equal((900, 0L), (world.me.cx, GameScreen.keySkills[0]!.lastUseTime));
    }

    /// <summary>
    /// Covers the whole round: home when KI runs out, back to the map, then to the zone, and, with
    /// command 10, to the exact point too. Command 9 remembers just map and zone, so the character
    /// stays where it arrives.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Going_back_leads_home_for_KI_and_back_to_the_place(bool toPoint)
    {
        using var world = new TestWorld();
        AutoMapTravel travel = AutoMapTravel.instance;
        var training = new AutoTrainPanel();
        (MapTiles.mapId, MapTiles.zone) = (1, 3);
        training.perform(toPoint ? 10 : 9, null);
        GameScreen.autoFight = true;

        world.me.mp = 4;
        world.run(2000, training.update);
        // 4 of 100 MP send the character home to map 21, and the fight is switched off for the
        // way. 5 are enough to start back, as the second half shows.
        Assert.Equal((21, true, false), (travel.targetMap, travel.isTravelling, GameScreen.autoFight));

        // It stays there only until the KI is above the share.
        MapTiles.mapId = 21;
        world.run(2000, training.update);
        Assert.Equal(21, travel.targetMap);
        world.me.mp = 5;
        training.update();
        Assert.Equal(1, travel.targetMap);

        // A full zone keeps nobody from the place, and is asked for again.
        (MapTiles.mapId, MapTiles.zone, world.me.cx) = (1, 0, 500);
        world.sent();
        world.run(6700, training.update);
        // Zone 3 was remembered but the character arrived in zone 0. As no answer comes, the
        // request is repeated; in these 6.7 seconds it goes out twice and not with every update.
        Assert.Equal(2, world.sent().Count(request => request == "21 03"));
        // With a point the character is back at 720, where the command was given. Without one it
        // remains at 500, and the fight is already on again.
        Assert.Equal((toPoint ? 720 : 500, !toPoint), (world.me.cx, GameScreen.autoFight));

        // The point is held during the training, too.
        world.addMob(900);
        training.trainList.addElement(0);
        (GameScreen.autoFight, training.training, world.me.cx) = (true, true, 800);
        world.run(3400, training.update);
        Assert.Equal(toPoint ? 720 : 800, world.me.cx);
    }

    /// <summary>
    /// Nobody takes HP from the near monster, as on a server that refuses the blows. After 4
    /// seconds it is still the target, after 8 the far one is. When that one dies, the near one
    /// gets another chance, or the training would run out of monsters.
    /// </summary>
    [Fact]
    public void A_monster_that_loses_no_HP_is_left_until_another_one_was_beaten()
    {
        using var world = new TestWorld();
        GameScreen.keySkills[0] = world.learn(0, rangeX: 50);
        Mob near = world.addMob(730), far = world.addMob(900);
        var training = new AutoTrainPanel();
        training.perform(2, null);
        Assert.Equal(near, targetAfter(4000));
        Assert.Equal(far, targetAfter(4000));
        far.hp = 0;
        Assert.Equal(near, targetAfter(2000));

        Mob? targetAfter(int millis)
        {
            world.run(millis, training.update);
            return world.me.mobFocus;
        }
    }

    [Fact]
    public void A_boss_at_rest_doesnt_hold_up_the_training()
    {
        using var world = new TestWorld();
        GameScreen.keySkills[0] = world.learn(0, rangeX: 50);
        // Put into the list directly, since it has to be a BigMob72. It is nearer than the monster
        // at 900, but at rest, and must be passed over at once.
        GameScreen.mobs.addElement(new BigMob72(0, 730, TestWorld.groundY, 72, 10, 100) { status = Mob.STATUS_REST });
        Mob other = world.addMob(900);
        var training = new AutoTrainPanel();
        training.perform(2, null);
        world.run(3000, training.update);
        Assert.Equal(other, world.me.mobFocus);
    }

    /// <summary>
    /// Time counts against a monster only when a blow was possible. Three hindrances follow each
    /// other, each much longer than the patience seen in the test above: too few MP, a skill still
    /// cooling down, and a chat line being typed.
    /// </summary>
    [Fact]
    public void A_monster_is_left_only_when_the_next_blow_was_possible()
    {
        using var world = new TestWorld();
        GameScreen.keySkills[0] = world.learn(0, rangeX: 50, manaUse: 5, coolDown: 20_000);
        Mob near = world.addMob(730);
        world.addMob(900);
        var training = new AutoTrainPanel();
        world.me.mp = 4;
        training.perform(2, null);
        world.run(20_000, training.update);
        Assert.Equal(near, world.me.mobFocus);
        world.me.mp = 100;
        // The cooldown of 20,000 ms starts now, so the 19,000 ms that follow lie wholly inside it.
        GameScreen.keySkills[0]!.lastUseTime = SystemUtils.currentTimeMillis();
        near.hp--;
        world.run(19_000, training.update);
        Assert.Equal(near, world.me.mobFocus);
        // The player writes a long line.
        ChatInputBox.getInstance().openChat(world.screen, "");
        world.run(20_000, training.update);
        Assert.Equal(near, world.me.mobFocus);
    }

    /// <summary>
    /// Twenty seconds in which the character can't strike, by an effect or by death, lie between
    /// two short fights. If they counted, the near monster would be given up for the one at 900.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_monster_is_left_for_a_time_without_blows(bool isDead)
    {
        using var world = new TestWorld();
        GameScreen.keySkills[0] = world.learn(0, rangeX: 50);
        Mob near = world.addMob(730);
        world.addMob(900);
        var training = new AutoTrainPanel();
        training.perform(2, null);
        world.run(3000, training.update);
        (world.me.hasSkillEffect40, world.me.actionStatus) = (!isDead, isDead ? Char.STATUS_DEAD : Char.STATUS_STAND);
        world.run(20_000, training.update);
        (world.me.hasSkillEffect40, world.me.actionStatus) = (false, Char.STATUS_STAND);
        world.run(2000, training.update);
        Assert.Equal(near, world.me.mobFocus);
    }

    [Fact]
    public void Training_doesnt_disturb_the_own_healing()
    {
        using var world = new TestWorld();
        Skill skill = GameScreen.keySkills[0] = world.learn(0, rangeX: 50, manaUse: 5);
        GameScreen.getInstance().lastSelectedSkill = skill;
        world.addMob(730);
        var training = new AutoTrainPanel();
        training.perform(2, null);
        (world.me.isToggleSkillOn, world.me.mp) = (true, 49);
        world.run(2000, training.update);
        Assert.Equal(0, skill.lastUseTime);
        // Otherwise it strikes as soon as a blow can be paid.
        (world.me.isToggleSkillOn, world.me.mp) = (false, 5);
        world.run(2000, training.update);
        Assert.NotEqual(0, skill.lastUseTime);
    }

    /// <summary>
    /// The training itself stays switched on through a new login. The fight starts again by itself
    /// only if going back was chosen; otherwise it waits until something else turns it on.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void After_a_login_the_training_waits_for_the_next_fight_or_for_going_back(bool goesBack)
    {
        using var world = new TestWorld();
        world.addMob(730);
        var training = new AutoTrainPanel();
        training.perform(2, null);
        if (goesBack) training.perform(9, null);
        // Runs once under the old login, so that the new one below is a change for the panel and
        // not its first sight of the game.
        training.update();

        LoginState.now = new LoginState();
        GameScreen.autoFight = false;
        world.run(3400, training.update);
        Assert.Equal((true, goesBack), (training.training, GameScreen.autoFight));
    }

    /// <summary>
    /// With a cooldown of 1000 ms the wait is 1200, so two minutes allow 120,000 / 1200 = 100
    /// blows. The lower bound of 90 makes sure that a target which keeps its HP doesn't slow the
    /// fight down. The skill costs no MP, so these can't end it either.
    /// </summary>
    [Fact]
    public void Blows_go_on_while_the_target_isnt_hurt_and_end_with_its_life()
    {
        using var world = new TestWorld();
        var fight = new AutoSkillPanel { autoAttack = true };
        world.learn(0, manaUse: 0, coolDown: 1000);
        world.me.mobFocus = world.addMob(740);
        world.run(120_000, fight.update);
        Assert.InRange(world.sent().Length, 90, 101);
        world.me.mobFocus.hp = 0;
        world.run(2000, fight.update);
        Assert.Empty(world.sent());
    }
}
