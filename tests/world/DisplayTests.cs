/*
 * Paints parts of the game screen and reads single pixels back to learn what was drawn and where.
 * Tests replace the pictures by plain red ones, so that a red pixel means that this piece was
 * painted there. Each test makes its own TestWorld, but the pictures and lists set on GameScreen
 * are static and have to be set before painting. For effects that run over time, watchLight
 * alternates ticks with paints and returns the brightness as a list. The last test measures memory
 * instead of pixels.
 */
namespace Vorlan.Tests.World;

/// <summary>What the heads-up display and the screen effects draw, measured on pictures of one colour.</summary>
public class DisplayTests
{
    private const int red = 0xFF0000;

    /// <summary>
    /// The width is 66 * hp / maxHp, so 50 of 100 gives 33. A maximum of 0 must give an empty bar
    /// and not a division by zero.
    /// </summary>
    [Theory]
    [InlineData(100, 100, 66)]
    [InlineData(50, 100, 33)]
    [InlineData(0, 100, 0)]
    [InlineData(100, 0, 0)]      // a maximum that never came
    public void The_HP_bar_is_as_long_as_the_HP(long hp, long maxHp, int width)
    {
        using var world = new TestWorld();
        GameScreen.imgHp = TestHost.makeImage(66, 10, 0xFFFF0000);
        (world.me.hp, world.me.maxHp, world.screen.shownHp) = (hp, maxHp, hp);
        world.host.paint(g => world.screen.paintCharPanel(g, true, world.me));
        // Row 8 runs through the bar, so its red pixels are the bar's length. The next check ties
        // it to its place, which a count alone would not show.
        Assert.Equal(width, Enumerable.Range(0, 512).Count(x => world.host.pixel(x, 8) == red));
        Assert.Equal(width > 0, world.host.pixel(83, 8) == red);
    }

    [Fact]
    public void The_skill_bar_shows_five_slots_and_those_up_to_the_last_skill()
    {
        using var world = new TestWorld();
        GameScreen.imgSkillSlot = TestHost.makeImage(28, 28, 0xFFFF0000);
        // The current slot gets the same red picture, or it would be missing from the count.
        GameScreen.imgSkillSlotCurrent = GameScreen.imgSkillSlot;
        Skill skill = world.learn(1);
        GameScreen.keySkills = [skill, null, null, null, null, null, null, null, null, null];
        Assert.Equal(5, countSlots(world));
        GameScreen.keySkills[7] = skill;
        // The skill at index 7 is the eighth slot, so the empty slots before it are shown too.
        Assert.Equal(8, countSlots(world));
    }

    private static int countSlots(TestWorld world)
    {
        world.host.paint(world.screen.paintHud);
        int y = GameScreen.skillSlotY[0];
        // Looks at the upper left corner of each possible slot, with the height of the first slot
        // used for all.
        return GameScreen.skillSlotX.Count(x => world.host.pixel(GameScreen.skillButtonsX + x, y) == red);
    }

    [Theory]
    [InlineData(720, 2000, 256, 290)]     // straight below
    [InlineData(720, -900, 256, 10)]      // straight above
    [InlineData(1400, 360, 502, 160)]     // far to the right
    public void The_quest_arrow_points_to_an_NPC_out_of_view(int x, int y, int arrowX, int arrowY)
    {
        using var world = new TestWorld();
        GameScreen.questArrowImage = TestHost.makeImage(13, 16, 0xFFFF0000);
        GameScreen.questTargetNpcs = [0];
        Npc.templates = [new NpcTemplate { id = 0, name = "Bean seller" }];
        GameScreen.npcs.addElement(new Npc(0, Char.STATUS_STAND, x, y, 0, 0));
        GameView.gameTick = 5;
        world.host.paint(world.screen.paintQuestArrow);
        Assert.Equal(red, world.host.pixel(arrowX, arrowY));
        // The arrow blinks: it is painted at tick 5 and gone at tick 4, where the pixel is black
        // again.
        GameView.gameTick = 4;
        world.host.paint(world.screen.paintQuestArrow);
        Assert.Equal(0, world.host.pixel(arrowX, arrowY));
    }

    [Fact]
    public void The_battlefield_bar_fills_outwards_from_the_centre()
    {
        using var world = new TestWorld();
        GameScreen.battlefieldPieces = new FrameImage(TestHost.makeImage(6, 90, 0xFFFF0000), 6, 15);
        GameScreen.battlefieldInfo = new BattlefieldInfo(0, MapTiles.mapId, "A", "B", 100, 60) { leftScore = 50, rightScore = 300 };
        world.host.paint(g => world.screen.paintBattlefieldBar(g, 256, 0, 200));
        // The bar is 200 wide around 256, so it reaches from 156 to 355; both outermost columns
        // are checked.
        Assert.Equal((red, red), (world.host.pixel(256 - 100, 5), world.host.pixel(256 + 99, 5)));
    }

    [Fact]
    public void The_light_of_a_summon_grows_and_ends_on_white()
    {
        using var world = new TestWorld();
        world.screen.startSpecialMode(isCaller: false);
        List<int> light = watchLight(world, () => world.screen.flashPending);
        Assert.Equal((26, 0xFF), (light.Count, light[^1]));
        // Sorting changes nothing, so the light never falls from one tick to the next. The range
        // at index 12 rules out a sudden jump from dark to white.
        Assert.Equal(light.Order(), light);
        Assert.InRange(light[12], 0x60, 0xE0);
        Assert.True(world.screen.dimmed);
    }

    /// <summary>The brightness after each tick. Some ticks are seen in several frames, which changes nothing.</summary>
    private static List<int> watchLight(TestWorld world, Func<bool> isOn)
    {
        var light = new List<int>();
        // One tick goes first, so that the effect has begun before the first picture is measured.
        world.tick();
        while (isOn() && light.Count < 200)
        {
            // Paints one, two or three frames in turn for a tick. If painting moved the effect on,
            // the light would grow unevenly or end too early.
            for (int frame = 0; frame <= light.Count % 3; frame++) world.host.paint(world.screen.paint);
            // The lowest byte is the blue part, taken as the brightness of one point. The limit of
            // 200 above ends the loop if the effect never does.
            light.Add(world.host.pixel(400, 250) & 0xFF);
            world.tick();
        }
        return light;
    }

    [Fact]
    public void The_light_of_a_fusion_grows_and_fades_once()
    {
        using var world = new TestWorld();
        world.me.isFusing = true;
        List<int> light = watchLight(world, () => world.me.isFusing);
        int brightest = light.IndexOf(light.Max());
        Assert.InRange(brightest, 20, 30);
        // Rising up to the first brightest tick and falling from there on leaves room for just one
        // flash.
        Assert.Equal(light[..brightest].Order(), light[..brightest]);
        Assert.Equal(light[brightest..].OrderDescending(), light[brightest..]);
    }

    [Fact]
    public void Clan_mates_out_of_view_are_listed_on_their_side()
    {
        using var world = new TestWorld();
        world.me.clan = new ClanRecord { id = 5 };
        int[] rows = [95, 107];
        // The picture before anybody joins is kept, because the background at these two points
        // isn't known beforehand.
        int[] empty = paintGauges();
        world.addPlayer(7, 1400, "Ann").clanId = 5;
        world.addPlayer(8, 1410, "Bob").clanId = 5;
        // Cid stands at the player's own place, in view, unlike the two far to the right.
        world.addPlayer(9, world.me.cx, "Cid").clanId = 5;
        int[] listed = paintGauges();
        Assert.All(rows, (_, i) => Assert.NotEqual(empty[i], listed[i]));

        int[] paintGauges()
        {
            world.host.paint(world.screen.paint);
            return Array.ConvertAll(rows, y => world.host.pixel(GameView.width - 15, y));
        }
    }

    [Fact]
    public void A_quiet_frame_allocates_nothing()
    {
        using var world = new TestWorld();
        world.learn(1);
        for (int i = 0; i < 5; i++) world.addPlayer(10 + i, 650 + 30 * i);
        // Code that has not been compiled for good yet allocates a little; it is given some time.
        long allocated = -1;
        // A round without any allocation is enough to pass; up to 40 are tried, with a pause after
        // each for compiling in the background.
        for (int round = 0; round < 40 && allocated != 0; round++)
        {
            // Counts the bytes of this thread alone, so work on other threads doesn't disturb the
            // measurement.
            long before = GC.GetAllocatedBytesForCurrentThread();
            // Paints straight into the host's Graphics: passing screen.paint to host.paint would
            // create a delegate, which is itself an allocation.
            paintFrames(world, world.host.g, 20);
            allocated = GC.GetAllocatedBytesForCurrentThread() - before;
            Thread.Sleep(20);
        }
        Assert.Equal(0, allocated);
    }

    private static void paintFrames(TestWorld world, Graphics g, int count)
    {
        for (int i = 0; i < count; i++)
        {
            world.tick();
            world.screen.paint(g);
            g.reset();
        }
    }
}
