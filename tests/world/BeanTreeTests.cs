/*
 * Runs a bean tree on its own, without ticking the world around it. The constructor prepares a
 * tree with 3 of 5 beans and 90 seconds to go, and tests change what they need before they call
 * tick. The label, the bean count and the requests sent are then read back. xUnit makes a new
 * object for each case, so no tree is shared.
 */
namespace Vorlan.Tests.World;

/// <summary>The bean tree between two messages of the server: it counts, asks and is picked.</summary>
public sealed class BeanTreeTests : IDisposable
{
    private readonly TestWorld world = new();
    private readonly BeanTree tree;

    public BeanTreeTests()
    {
        tree = new BeanTree(0, 1, 100, 100, 4, 0)
        {
            beanCount = 3,
            maxBeans = 5,
            secondsLeft = 90,
            refreshLabel = true,
            beanSlotX = new int[5],
            beanSlotY = new int[5],
            lastSecondTime = SystemUtils.currentTimeMillis(),
        };
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// gameTick is raised by hand before each update, because the tree's requests follow a rhythm
    /// of ticks.
    /// </summary>
    private void tick(int count = 1)
    {
        for (int i = 0; i < count; i++)
        {
            GameView.gameTick++;
            tree.update();
        }
    }

    [Fact]
    public void Label_counts_down_to_the_next_bean()
    {
        tick();
        Assert.Equal(["3/5", "01:30"], tree.label.lines);
        world.host.skipTime(1000);
        tick();
        Assert.Equal(["3/5", "01:29"], tree.label.lines);
        // The machine was asleep.
        world.host.skipTime(60_000);
        // The whole gap is taken off in a single tick: 89 - 60 = 29.
        tick();
        Assert.Equal(["3/5", "00:29"], tree.label.lines);
    }

    [Fact]
    public void Label_of_a_full_tree_says_that_it_can_be_harvested()
    {
        tree.beanCount = 5;
        tick();
        Assert.Equal([TextTable.canHarvest, "5/5"], tree.label.lines);
    }

    [Fact]
    public void A_tree_without_a_picture_still_shows_its_label()
    {
        // The table has one picture, so -1 lies outside it; painting must neither fail nor lose
        // the label.
        SmallImageCache.cells = [[0, 0, 0, 20, 20]];
        tree.imageId = -1;
        tick();
        world.host.paint(tree.paint);
        Assert.Equal(["3/5", "01:30"], tree.label.lines);
    }

    /// <summary>
    /// Forty ticks hold two turns of 20, so a tree that still lacks beans asks twice. A full one
    /// that is growing asks once, and a full one at rest not at all.
    /// </summary>
    [Theory]
    [InlineData(3, false, 2)]
    [InlineData(5, true, 1)]
    [InlineData(5, false, 0)]
    public void Asks_every_20_ticks_when_the_time_is_over_and_something_is_due(int beans, bool isGrowing, int requests)
    {
        (tree.beanCount, tree.growing, tree.secondsLeft) = (beans, isGrowing, 0);
        tick(40);
        Assert.Equal(requests, world.sent().Count(request => request.StartsWith("-34")));
    }

    /// <summary>
    /// Starting from 3 beans, targets 0 and -1 both end at none after 3 ticks. A target of 4 is
    /// above the count, yet one bean still goes before the harvest ends.
    /// </summary>
    [Theory]
    [InlineData(-1, 3)]
    [InlineData(0, 3)]
    [InlineData(2, 1)]
    [InlineData(4, 1)]
    public void Loses_a_bean_a_tick_until_the_harvest_is_over(int target, int ticks)
    {
        (tree.harvestTarget, tree.harvesting) = (target, true);
        tick(ticks - 1);
        Assert.True(tree.harvesting);
        tick();
        Assert.Equal((false, 3 - ticks, true), (tree.harvesting, tree.beanCount, tree.label.isVisible));
    }
}
