/*
 * Checks how NameRows keeps names and texts from covering each other. take remembers the place of
 * each name and returns how far it must move up, and fallBelow looks for a free place under the
 * names taken so far. The rows are static, so clear comes first.
 */
namespace Vorlan.Tests.World;

public class NameRowsTests
{
    [Fact]
    public void Names_that_would_cover_each_other_stand_one_above_the_other()
    {
        using var host = new TestHost();
        NameRows.clear();
        Assert.Equal(0, NameRows.take(host.g, 100, 50, 40));
        Assert.Equal(12, NameRows.take(host.g, 110, 50, 40));
        // Rows are 12 high. 50 and 38 are taken, so this name goes to 53 - 27 = 26.
        Assert.Equal(27, NameRows.take(host.g, 105, 53, 40));
        Assert.Equal(0, NameRows.take(host.g, 160, 50, 40));
        Assert.Equal(36, NameRows.take(host.g, 105, 50, 40));
        // The four rows from 50 up to 14 are full. A fifth isn't opened: the name stays where it
        // is.
        Assert.Equal(0, NameRows.take(host.g, 105, 50, 40));
    }

    [Theory]
    [InlineData(100, 100)]
    [InlineData(5, 22)]
    [InlineData(-10, 12)] // leaves with its owner
    public void Names_stay_in_the_picture_while_their_owner_does(int owner, int middle)
    {
        using var host = new TestHost();
        // Half the width and 2 pixels make 22, the least distance from the edge. An owner at -10
        // is already outside, so the name goes along: -10 + 22 = 12.
        Assert.Equal(middle, NameRows.keepInView(host.g, owner, 40));
        Assert.Equal(GameView.width - middle, NameRows.keepInView(host.g, GameView.width - owner, 40));
    }

    [Theory]
    [InlineData(60, 12, 62)] // below both names
    [InlineData(70, 12, 70)]
    [InlineData(30, 12, 30)]
    [InlineData(30, 38, 62)] // a notice of two lines
    public void Texts_at_the_edge_go_below_names(int wanted, int height, int top)
    {
        using var host = new TestHost();
        NameRows.clear();
        NameRows.take(host.g, 40, 50, 40);
        NameRows.take(host.g, 200, 62, 40);
        Assert.Equal(top, NameRows.fallBelow(5, wanted, 60, height));
    }
}
