/*
 * Checks how ItemTimer counts down, leaves its list and draws itself, against a clock that the
 * test moves by hand. A test creates the TestHost before the timer, skips time on it and then
 * calls update, which reads how much has passed. Timers are put into the static lists by the tests
 * themselves, which empty those lists first.
 */
namespace Vorlan.Tests.Model;

public class ItemTimerTests
{
    private const int barIcon = 14;

    /// <summary>
    /// The clock moves before each update, so every call finds one more full second gone.
    /// </summary>
    private static void runSeconds(TestHost host, ItemTimer timer, int seconds)
    {
        for (int i = 0; i < seconds; i++)
        {
            host.skipTime(1000);
            timer.update();
        }
    }

    [Fact]
    public void Counts_from_sixty_down_to_one_and_leaves_its_list()
    {
        using var host = new TestHost();
        Char.itemTimers.removeAllElements();
        var timer = new ItemTimer(300, 65);
        Char.itemTimers.addElement(timer);
        // 65 seconds split into 1 and 5, but 60 seconds show as 0 and 60: the seconds part runs
        // from 60 down to 1.
        Assert.Equal((1, 5), (timer.minutesPart, timer.secondsPart));
        runSeconds(host, timer, 5);
        Assert.Equal((0, 60), (timer.minutesPart, timer.secondsPart));
        // No time has passed since the last update, so calling again must not take a second off.
        timer.update();
        Assert.Equal(60, timer.secondsPart);
        runSeconds(host, timer, 59);
        Assert.Equal((0, 1), (timer.minutesPart, timer.secondsPart));
        Assert.Same(timer, ItemTimer.findInCharList(300));
        runSeconds(host, timer, 1);
        Assert.False(ItemTimer.existsInCharList(300));
    }

    [Fact]
    public void Goes_on_while_the_machine_sleeps()
    {
        using var host = new TestHost();
        var timer = new ItemTimer(300, 200);
        // One update has to catch up on the whole gap. In total 91.5 seconds pass, 91 full ones
        // come off 200, and 109 are left, which is 1:49.
        host.skipTime(90_500);
        timer.update();
        runSeconds(host, timer, 1);
        Assert.Equal((1, 49), (timer.minutesPart, timer.secondsPart));
    }

    [Fact]
    public void Unlimited_lines_stay()
    {
        using var host = new TestHost();
        GameScreen.timers.removeAllElements();
        var line = new ItemTimer();
        line.setInfo(7, "Event", -1);
        GameScreen.timers.addElement(line);
        runSeconds(host, line, 3);
        Assert.True(ItemTimer.existsInScreenList(7));
        host.paint(g => line.paintWithText(g, 10, 10));
        var withoutTime = host.drawnArea();
        // The same line with a limit also draws its time, so it must come out wider.
        line.setInfo(7, "Event", 50);
        host.paint(g => line.paintWithText(g, 10, 10));
        Assert.True(host.drawnArea().Width > withoutTime.Width);
    }

    [Fact]
    public void Restarted_bar_measures_against_its_first_duration()
    {
        using var host = new TestHost();
        var bar = new ItemTimer(barIcon, 10);
        // After one second 4 are left: 40 percent of the first 10, where measuring against the new
        // 5 would give 80.
        bar.setTime(5);
        runSeconds(host, bar, 1);
        Assert.Equal(40, bar.percent);
    }
}
