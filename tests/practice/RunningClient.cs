using Vorlan.Practice;

namespace Vorlan.Tests.Practice;

/// <summary>The whole client, run tick by tick without a display, with a practice server of its own.</summary>
public sealed class RunningClient : IDisposable
{
    private readonly Main main;

    public TestHost Host { get; } = new();
    public PracticeServer Server { get; }

    public RunningClient(string? saveFolder = null, double pace = 1)
    {
        Server = new PracticeServer(new PracticeOptions { SaveFolder = saveFolder, Pace = pace });
        ServerSelectScreen.useListForThisRun(Server.ServerList(Language.English));
        main = Main.main!;
    }

    /// <summary>Runs ticks and frames as the program does, without waiting for the clock.</summary>
    public void Tick(int count = 1)
    {
        for (; count > 0; count--)
        {
            main.onFixedStep();
            main.onEvent(repaint: false);
            Host.paint(_ => main.onEvent(repaint: true));
        }
    }

    /// <summary>Runs until something is so; messages need a moment of real time.</summary>
    public void Until(string what, Func<bool> isSo, int seconds = 20)
    {
        var end = DateTime.UtcNow.AddSeconds(seconds);
        while (!isSo())
        {
            if (DateTime.UtcNow > end)
            {
                Host.save("stuck");
                Assert.Fail($"never: {what}; screen {GameView.currentScreen?.GetType().Name}; log: {string.Join("\n", Host.log.TakeLast(15))}; complaints: {string.Join("; ", Server.Complaints)}");
            }
            Tick();
            Thread.Sleep(2);
        }
    }

    /// <summary>Taps a point of the screen and lets the client see it.</summary>
    public void Tap(int x, int y)
    {
        Host.press(x, y);
        Tick();
        Host.release();
        Tick();
    }

    public void Tap(Command button) => Tap(button.x + button.width / 2, button.y + button.height / 2);

    public void Dispose()
    {
        GameSession.getInstance().close();
        NetSession.getInstance().close();
        Server.Dispose();
        Host.Dispose();
    }
}
