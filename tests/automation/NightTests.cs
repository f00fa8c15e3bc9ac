using Vorlan.Night;

namespace Vorlan.Tests.Automation;

/// <summary>A piece of the night that the project "night" plays, with a cut line and a slow one.</summary>
public class NightTests
{
    [Fact]
    public void The_add_on_gets_on_by_night()
    {
        using var host = new TestHost();
        // Other tests may have left requests that nobody sent.
        GameSession.getInstance().clearSendQueue();
        string folder = Directory.CreateTempSubdirectory("practice").FullName;
        var mode = Modes.all().Single(mode => mode.name == "timed-use");
        var watch = Night.Night.play(mode, TimeSpan.FromMinutes(4), folder);
        Assert.Empty(watch.faults());
        Assert.InRange(watch.total, 3, 4);
        Directory.Delete(folder, recursive: true);
    }
}
