/*
 * Checks characters outside of fights: level and gauge, timed effects, death, focus, box and
 * mount, tried-on parts and what the quest opens on the screen. Most tests build a SmallMap from
 * text rows, put characters on its floor, set fields by hand and let SmallMap.tick() run their
 * updates. Focus, lists of characters and screen state are static, so each of these maps is held
 * in a using block. LoginState.now and MapState.now are replaced to show which state ends with a
 * login or a map.
 */
namespace Vorlan.Tests.Model;

public class CharacterTests
{
    /// <summary>
    /// Two empty rows of 24 pixels lie above the ground, so feet stand at y 48.
    /// </summary>
    private const int floor = 48;
    private static readonly string[] strip = ["..............", "..............", "=============="];

    [Fact]
    public void The_own_character_lasts_as_long_as_its_login()
    {
        LoginState.now = new LoginState();
        var me = Char.myChar();
        Assert.True(me.isMe && me.cameraFollows);
        Assert.Same(me, Char.myChar());
        Assert.False(Char.myPet().isMe);
        // A new login state is enough to get another own character; nothing has to be reset by
        // hand.
        LoginState.now = new LoginState();
        Assert.NotSame(me, Char.myChar());
    }

    [Theory]
    [InlineData(50, 0, 0, "Pupil+0.0%")]
    [InlineData(100, 0, 0, "Pupil+0.0%")]
    [InlineData(220, 0, 1333, "Pupil+13.33%")]
    [InlineData(1000, 1, 0, "Master+0.0%")]
    [InlineData(1012, 1, 120000, "Master+1200.0%")]
    public void Power_gives_a_level_and_the_way_to_the_next(long power, int level, long progress, string text)
    {
        // A level starts at its threshold, and progress counts hundredths of a percent. Power 220
        // is 120 of the 900 points between 100 and 1000, which gives 1333 or 13.33%. Below the
        // first threshold progress stays 0. Above the last one there is no next level, and the 12
        // points of 1012 are divided by 1: 12 * 10000 = 120000.
        GameScreen.powerLevels = [100, 1000];
        Char c = new() { power = power, levelNames = ["Pupil", "Master"] };
        c.updatePowerLevel();
        Assert.Equal((level, progress, text), (c.powerLevel, c.powerLevelProgress, c.getPowerLevelText()));
        // Without any thresholds, level and progress must fall to zero and nothing may be looked
        // up.
        GameScreen.powerLevels = [];
        c.updatePowerLevel();
        Assert.Equal((0, 0L), (c.powerLevel, c.powerLevelProgress));
    }

    [Fact]
    public void The_gauge_sinks_by_half_the_gap_after_a_pause()
    {
        using SmallMap map = new(strip);
        Char player = SmallMap.addPlayer(7, 100, floor);
        player.hpDisplay = 100;
        player.hp = 40;
        player.hpBarChanged = true;
        // For these 20 ticks the gauge still shows the old health, so that the loss can be seen.
        SmallMap.tick(player, 20);
        Assert.Equal(100, player.hpDisplay);
        var shown = new List<long>();
        for (int i = 0; i < 7; i++)
        {
            SmallMap.tick(player);
            shown.Add(player.hpDisplay);
        }
        // Each tick takes half of the remaining gap, rounded down but at least 1. From 55 the gap
        // to 40 is 15, so 7 go and 48 is left; from 41 the half would be 0, yet the last point
        // still goes.
        Assert.Equal([70, 55, 48, 44, 42, 41, 40], shown);
        player.hp = 90;
        SmallMap.tick(player);
        // Gains are shown at once, without pause or steps.
        Assert.Equal(90, player.hpDisplay);
    }

    [Theory]
    [InlineData(0, 55, 25)]
    [InlineData(12, 55, 25)]
    [InlineData(4, 55, 20)]
    [InlineData(17, 55, 20)]
    [InlineData(13, 47, 20)] // a poison: 3 percent
    [InlineData(1, 50, 20)]
    public void Timed_effects_work_with_the_fast_pulse(int type, long hp, long mp)
    {
        using SmallMap map = new(strip);
        SmallMap.place(map.me, 100, floor);
        (map.me.hp, map.me.mp) = (50, 20);
        // The effect's strength is 5. Types 0 and 12 add it to health and mana, 4 and 17 to health
        // only. Type 13 ignores it and takes 3 percent of the full health of 100.
        map.me.charEffects.addElement(new CharEffect(-1, 5) { template = new CharEffectTemplate { type = (sbyte)type } });
        SmallMap.tick(map.me);
        // This tick comes without the pulse and must change nothing, or effects would work on
        // every frame.
        Assert.Equal(50, map.me.hp);
        GameView.pulse780 = true;
        SmallMap.tick(map.me);
        Assert.Equal((hp, mp), (map.me.hp, map.me.mp));
    }

    [Fact]
    public void Others_die_at_zero_health_but_not_npcs()
    {
        using SmallMap map = new(strip);
        Char player = SmallMap.addPlayer(7, 100, floor);
        Char immortal = SmallMap.addPlayer(8, 100, floor);
        // Clan id -100 marks a player who stays standing at zero health, just as NPCs do.
        immortal.clanId = -100;
        Npc npc = new(-1, Char.STATUS_STAND, 150, floor, 0, -1);
        foreach (Char c in new[] { player, immortal, npc })
        {
            c.hp = 0;
            SmallMap.tick(c);
        }
        Assert.Equal(Char.STATUS_DEADFALL, player.actionStatus);
        Assert.Equal((Char.STATUS_STAND, Char.STATUS_STAND), (immortal.actionStatus, npc.actionStatus));
    }

    [Fact]
    public void The_carried_orb_counts_down_on_its_maps()
    {
        using SmallMap map = new(strip);
        BagRecord.byKey.put("44", new BagRecord { frames = [1, 2322] });
        SmallMap.place(map.me, 100, floor);
        map.me.bag = 44;
        SmallMap.tick(map.me);
        // The bag alone starts no countdown; the map has to be one of those where it runs, such as
        // 85.
        Assert.False(map.me.bagTimerOn);
        MapTiles.mapId = 85;
        map.host.skipTime(1000);
        SmallMap.tick(map.me, 3);
        Assert.Equal((true, 300), (map.me.bagTimerOn, map.me.bagTimerSeconds));
    }

    [Fact]
    public void Focus_goes_through_people_things_monsters_and_NPCs_and_round_again()
    {
        using SmallMap map = new(strip);
        SmallMap.place(map.me, 100, floor);
        Char player = SmallMap.addPlayer(7, 170, floor);
        // These three can't be focused: the first because of its id, the second because it is
        // invisible and the third because it is too far away.
        SmallMap.addPlayer(-114, 130, floor);
        SmallMap.addPlayer(9, 140, floor).isInvisible = true;
        SmallMap.addPlayer(10, 2000, floor);
        Mob mob = new() { x = 150, y = floor, status = Mob.STATUS_STAND, hp = 1, maxHp = 1 };
        GameScreen.mobs.addElement(mob);
        Npc npc = new(-1, Char.STATUS_STAND, 120, floor, 0, -1);
        GameScreen.npcs.addElement(npc);
        ItemMap item = new(-1, 9, 0, 160, floor, 0);
        GameScreen.mapItems.addElement(item);

        // The order goes by kind and not by distance: the NPC is the nearest at 20 pixels and yet
        // comes last. The fifth call starts over with the player.
        foreach (MapObject expected in new MapObject[] { player, item, mob, npc, player })
        {
            map.me.findFocus();
            MapObject?[] focus = [map.me.charFocus, map.me.mobFocus, map.me.npcFocus, map.me.itemFocus];
            // Just one of the four focus fields may be set, so every step has to clear the one
            // before.
            Assert.Equal([expected], focus.Where(f => f != null));
        }
        Assert.True(Char.focusLocked);
        // Choosing by hand locks the focus. The lock belongs to the map, so a new MapState
        // releases it.
        MapState.now = new MapState();
        map.me.findFocus();
        Assert.True(map.me.charFocus == null && !Char.focusLocked);
    }

    [Fact]
    public void Fighters_see_only_what_they_may_attack()
    {
        using SmallMap map = new(strip);
        SmallMap.place(map.me, 100, floor);
        map.me.pkMode = FightMode.DUEL;
        Mob own = new() { x = 5000, y = floor, status = Mob.STATUS_STAND, hp = 1, maxHp = 1 };
        GameScreen.mobs.addElement(own);
        GameScreen.npcs.addElement(new Npc(-1, Char.STATUS_STAND, 110, floor, 0, -1));
        map.me.mobFocus = own;
        // The answer is taken before the search and serves as the expectation, so the test holds
        // whichever way the rule for monsters goes.
        bool isAttackable = GameScreen.getInstance().canAttackMob(own);
        map.me.findFocus();
        Assert.Equal(isAttackable ? own : null, map.me.mobFocus);
        // The NPC stands only 10 pixels away, but a fighter can't attack it, so it is passed over.
        Assert.Null(map.me.npcFocus);
    }

    [Theory]
    [InlineData(0, floor, false)]
    [InlineData(35, floor, false)]
    [InlineData(36, floor, true)]
    [InlineData(23, floor - 31, false)]
    [InlineData(24, floor - 31, true)]
    [InlineData(0, floor + 5, true)]
    public void A_name_gives_way_to_others(int dx, int y, bool isVisible)
    {
        using SmallMap map = new(strip);
        Char player = SmallMap.addPlayer(7, 100, floor);
        // At the same height a neighbour hides the name up to 35 pixels away. One standing 31
        // pixels higher hides it only up to 23, and one standing 5 pixels lower doesn't hide it.
        SmallMap.addPlayer(8, 100 + dx, y);
        GameView.gameTick = 20;
        player.updateNameVisible();
        Assert.Equal(isVisible, player.nameVisible);
    }

    [Theory]
    [InlineData("[AB]Name", "[AB]")]
    [InlineData("Na[x]me", "")]
    [InlineData("[open", "")]
    [InlineData("", "")]
    public void The_clan_tag_stands_in_front(string name, string tag) => Assert.Equal(tag, new Char { name = name }.getClanTag());

    [Fact]
    public void Sorting_the_box_merges_stacks_and_closes_gaps()
    {
        ItemTemplate bean = MakeTemplate(1, true), coat = MakeTemplate(2, false);
        Item a = new() { template = bean, quantity = 3 }, b = new() { template = coat, quantity = 1 };
        Item c = new() { template = bean, quantity = 4 }, d = new() { template = coat, quantity = 1 };
        Char me = new() { boxItems = [null, a, b, null, c, d] };
        // The beans of c go onto a, 3 + 4 = 7, as their template can be stacked; the two coats
        // stay apart. The order is kept, the free slots move to the end, the array keeps its
        // length and every item left gets its new index.
        me.boxSort();
        Assert.Equal([a, b, d, null, null, null], me.boxItems);
        Assert.Equal((7, 0, 1, 2), (a.quantity, a.slotIndex, b.slotIndex, d.slotIndex));
    }

    private static ItemTemplate MakeTemplate(int id, bool isStackable, int type = 0, int part = -1) =>
        new(id, type, 3, "", "", 0, 0, 0, part, isStackable);

    [Theory]
    [InlineData(23, 396, -1, -1, false, true)]
    [InlineData(23, 350, -1, -1, true, false)]
    [InlineData(24, 7, 5, 30005, false, false)]
    [InlineData(5, 396, -1, -1, false, false)]
    public void The_worn_mount_is_found(int type, int id, int part, int partId, bool styleA, bool styleB)
    {
        // Types 23 and 24 are mounts and type 5 is not. The empty first slot has to be skipped. A
        // template with a part gives 30000 plus that part, so 5 becomes 30005; without a part the
        // item's id chooses the style.
        Char me = new() { bodyItems = [null, new Item { template = MakeTemplate(id, false, type, part) }] };
        Assert.Equal(type != 5, me.checkMount());
        Assert.Equal((partId, styleA, styleB), (me.mountPartId, me.mountStyleA, me.mountStyleB));
    }

    [Fact]
    public void The_mount_comes_carries_and_leaves()
    {
        using SmallMap map = new(Enumerable.Repeat("....................", 12).Append("====================").ToArray());
        Char me = map.me;
        SmallMap.place(me, 100, 200, Char.STATUS_FLY);
        me.bodyItems = [new Item { template = MakeTemplate(396, false, 23) }];
        int called = 0;
        // Speed and status are set anew before every tick, because the update may change them and
        // the mount comes only to somebody who keeps flying. The limit of 60 stops the loop if it
        // never arrives.
        for (int i = 0; i < 60 && !me.isMountRiding; i++)
        {
            (me.vx, me.vy, me.actionStatus) = (5, 0, Char.STATUS_FLY);
            SmallMap.tick(me);
            if (me.isMountCalled) called++;
        }
        // More than one tick with the call running shows that the mount travels here and does not
        // just appear.
        Assert.True(me.isMountRiding && called > 1);
        Assert.Equal((me.cx, me.cy), (me.mountX, me.mountY));
        // Standing on the ground ends the ride. The mount then leaves by itself, and that must
        // come to an end too.
        SmallMap.place(me, me.cx, 12 * 24);
        SmallMap.tick(me, 2);
        Assert.Equal((false, true), (me.isMountRiding, me.isMountLeaving));
        SmallMap.tick(me, 60);
        Assert.False(me.isMountLeaving);
    }

    [Fact]
    public void Tried_on_parts_are_taken_off_again()
    {
        Char me = new() { head = 64, body = 57, leg = 58, bag = -1 };
        me.savePartsAsPending();
        // A part of -1 leaves what is worn, so the head stays 64.
        me.setParts(-1, 12, 13, 5);
        // The second save must not overwrite the first, or the tried-on parts would come back as
        // the real ones.
        me.savePartsAsPending();
        Assert.Equal((64, 12, 13, 5), (me.head, me.body, me.leg, me.bag));
        me.applyPendingParts();
        // The pending head returns to -1, which shows that nothing is stored and the next try may
        // save again.
        Assert.Equal((64, 57, 58, -1, -1), (me.head, me.body, me.leg, me.bag, me.pendingHead));
    }

    [Theory]
    [InlineData(0, 2, "", -1, false, false)]
    [InlineData(0, 4, "", 1, false, false)]
    [InlineData(0, 5, "right", 1, false, false)]
    [InlineData(2, 0, "left right", 1, true, false)]
    [InlineData(3, 0, "left right", 1, true, true)]
    public void The_quest_opens_the_screen_step_by_step(int taskId, int step, string softKeys, int hud, bool showsSkills, bool canFly)
    {
        using SmallMap map = new(strip);
        GameScreen.tutorialHudState = 1;
        var screen = GameScreen.getInstance();
        screen.focusCommand = new Command();
        // Six texts give valid steps from 0 to 5, and the cases go up to step 5.
        string?[] texts = ["a", "b", "c", "d", "e", "f"];
        map.me.currentTask = new QuestTask(taskId, step, "", "", texts, new short[6], 0, texts);
        Char.updateTaskText(false);
        string shown = string.Join(" ", new[] { screen.left != null ? "left" : "", screen.right != null ? "right" : "" }.Where(k => k != ""));
        Assert.Equal((softKeys, hud, showsSkills, canFly), (shown, GameScreen.tutorialHudState, GameScreen.showSkillBar, map.me.canFly));
    }

    [Fact]
    public void A_quest_without_texts_opens_what_others_open()
    {
        using SmallMap map = new(strip);
        // There is no quest at all at this point, and the call must cope with that.
        Char.updateTaskText(true);
        // Step 0 lies outside these empty arrays, so the texts can't be read, but the quest id 3
        // still has to open flying and the left key.
        map.me.currentTask = new QuestTask(3, 0, "", "", [], [], 0, []);
        Char.updateTaskText(true);
        Assert.True(map.me.canFly && GameScreen.getInstance().left != null);
    }

    [Fact]
    public void Fusion_hides_those_out_of_view_only_for_a_while()
    {
        using SmallMap map = new(strip);
        // The player stands far out of view, where an animation might never be played to its end.
        // Fusing has to stop within 100 ticks all the same.
        Char player = SmallMap.addPlayer(7, 5000, floor);
        player.startFusion(2);
        Assert.True(player.isFusing && player.isFused);
        SmallMap.tick(player, 100);
        Assert.False(player.isFusing);
    }
}
