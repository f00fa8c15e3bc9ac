/*
 * Checks the client's life from start to end: set-up on the tenth tick, key input, pausing and
 * quitting, and the reading of start options. The tests drive Main by hand through onStart and
 * onFixedStep, and replace delegates of Host such as quit and showError to catch what would
 * otherwise reach the player or end the process.
 */
namespace Vorlan.Tests.Platform;

public class MainTests
{
    /// <summary>
    /// Starts a client and gives it the stated number of ticks. Main.main is static, so it is
    /// emptied first and onStart doesn't meet an earlier client. Set-up needs at least 10 ticks.
    /// </summary>
    private static Main run(int ticks)
    {
        var main = new Main();
        Main.main = null;
        main.onStart();
        for (int tick = 0; tick < ticks; tick++) main.onFixedStep();
        return main;
    }

    [Fact]
    public void Nothing_but_the_store_runs_before_the_tenth_tick()
    {
        using var host = new TestHost();
        var main = run(9);
        Assert.Null(AppShell.canvas);
        Host.typeText("lost");
        host.paint(_ => main.onEvent(repaint: true));
        Assert.True(host.drawnArea().IsEmpty);

        main.onFixedStep();
        Assert.True(main.setupDone);
        Assert.Equal((1, true, 4), (Main.f, Main.isPC, Main.typeClient));
        Assert.Equal(32, Main.IMEI.Length);
        for (int tick = 1; tick <= 8; tick++) main.onFixedStep();
        Assert.Equal(0, Main.f);
        Assert.DoesNotContain(host.log, line => line.StartsWith("Error", StringComparison.Ordinal));
    }

    [Fact]
    public void The_device_keeps_its_number()
    {
        using var host = new TestHost();
        run(10);
        string id = Main.IMEI;
        // Emptying the static forces the second run to find the number again; otherwise the old
        // value could simply have stayed.
        Main.IMEI = "";
        run(10);
        Assert.Equal(id, Main.IMEI);
    }

    [Fact]
    public void A_failed_set_up_is_shown_and_ends_the_client()
    {
        using var host = new TestHost();
        string? shown = null;
        int? code = null;
        Host.showError = text => shown = text;
        Host.quit = exitCode => code = exitCode;
        Host.createAudioSource = () => throw new InvalidOperationException("broken driver");
        // Set-up fails on tick 10. As quit is replaced, the process lives on and ticks 11 and 12
        // must pass without an exception.
        var main = run(12);
        Assert.False(main.setupDone);
        Assert.Equal(1, code);
        Assert.Contains("broken driver", shown);
    }

    /// <summary>
    /// Letters and digits arrive as their character codes and special keys as negative numbers.
    /// Shift turns - into _ (95) and 2 into @ (64) but leaves 3 as 51. Null means that keyPress was
    /// not called, as for the slash.
    /// </summary>
    [Theory]
    [InlineData('a', false, 97)]
    [InlineData('7', false, 55)]
    [InlineData('-', true, 95)]
    [InlineData('2', true, 64)]
    [InlineData('3', true, 51)]
    [InlineData('=', false, -25)]
    [InlineData(HostKey.LEFT, false, -3)]
    [InlineData(HostKey.RIGHT, false, -4)]
    [InlineData(HostKey.RETURN, false, -5)]
    [InlineData(HostKey.F1, false, -21)]
    [InlineData(HostKey.TAB, false, -26)]
    [InlineData('/', false, null)]
    public void Keys_reach_the_screen_as_game_keys(int key, bool shift, int? code)
    {
        using var host = new TestHost();
        var screen = new KeyScreen();
        GameView.currentScreen = screen;
        host.pressKey(key, shift);
        Assert.Equal(code, screen.key);
    }

    private sealed class KeyScreen : Screen
    {
        public int? key;

        public override void keyPress(int key) => this.key = key;
    }

    [Fact]
    public void A_pause_during_a_wait_ends_the_client()
    {
        using var host = new TestHost();
        int quits = 0;
        Host.quit = _ => quits++;
        var main = Main.main!;
        GameView.messageDialog = new MessageDialog();
        main.onPause(true);
        main.onPause(false);
        Assert.Equal((true, 0), (Main.isResume, quits));
        Char.isLoadingMap = true;
        // With a map loading, the pause itself ends the client. The onQuit that follows must not
        // call quit again, so the count stays 1.
        main.onPause(true);
        main.onQuit();
        Assert.Equal(1, quits);
    }

    [Theory]
    [InlineData("--size 1600x900", 1600, 900)]
    [InlineData("--data here --size 800x600", 800, 600)]
    [InlineData("", 1024, 600)]
    public void Options_are_read(string line, int width, int height)
    {
        var options = StartOptions.parse(line.Split(' ', StringSplitOptions.RemoveEmptyEntries), 1024, 600);
        Assert.Equal((width, height), (options.width, options.height));
        Assert.Equal(line.Contains("--data") ? "here" : null, options.dataFolder);
    }

    /// <summary>
    /// On a Windows command line the backslash in "E:\" escapes the closing quote, so the program
    /// receives E and a colon with a quote mark behind it. The parser must turn that mark back into
    /// the separator.
    /// </summary>
    [Fact]
    public void A_quoted_drive_keeps_its_backslash() =>
        Assert.Equal("E:" + Path.DirectorySeparatorChar, StartOptions.parse(["--data", "E:\""], 1024, 600).dataFolder);

    /// <summary>
    /// Split keeps empty parts here, so "--data " yields an empty folder name, which is refused
    /// like a missing one.
    /// </summary>
    [Theory]
    [InlineData("--size")]
    [InlineData("--data ")]
    [InlineData("--size big")]
    [InlineData("--size 5x5")]
    [InlineData("--size -800x600")]
    [InlineData("--unknown 1")]
    public void Wrong_options_are_refused(string line) => Assert.Throws<FormatException>(() => StartOptions.parse(line.Split(' '), 1024, 600));
}
