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
        Assert.Equal(27, NameRows.take(host.g, 105, 53, 40));
        Assert.Equal(0, NameRows.take(host.g, 160, 50, 40));
        Assert.Equal(36, NameRows.take(host.g, 105, 50, 40));
        Assert.Equal(0, NameRows.take(host.g, 105, 50, 40));
    }
}
