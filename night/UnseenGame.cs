using System.Diagnostics;
using Vorlan.Practice;

namespace Vorlan.Night;

/// <summary>
/// The whole client and a practice server, which share a clock that the client's ticks move on. Before each tick both
/// sides have everything that the other one sent, so the same game takes the same course on a busy machine.
/// </summary>
public sealed class UnseenGame : IDisposable
{
    /// <summary>What the game reads from its pictures, such as skills that cool down, may be so old.</summary>
    private const int ticksPerPicture = 3;
    private static readonly TimeSpan tickTime = TimeSpan.FromSeconds(1.0 / Vorlan.Program.ticksPerSecond);
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    private readonly Main main = Main.main ??= new Main();
    private int ticks;

    public DrivenTime time { get; }
    public PracticeServer server { get; }

    public UnseenGame(PracticeOptions options, DrivenTime time)
    {
        this.time = time;
        SystemUtils.useTime(time);
        server = new PracticeServer(options with { Time = time });
        ServerSelectScreen.useListForThisRun(server.ServerList(Language.English));
        Host.renderer = new Unseen();
        main.onStart();
    }

    /// <summary>From the logo through the download to the map.</summary>
    public void logIn(string account)
    {
        LocalStore.saveString("acc", account);
        LocalStore.saveString("pass", account);
        runUntil("the offer of the download", () => ServerSelectScreen.downloadButton != null);
        ServerSelectScreen.downloadButton!.performAction();
        runUntil("the server list", () => ServerSelectScreen.dataReady && GameView.currentDialog == null);
        GameView.serverSelectScreen.buttons[0].performAction();
        runUntil("a map", () => isPlaying);
    }

    public static bool isPlaying => GameView.currentScreen is GameScreen && !Char.isLoadingMap;

    public void tick()
    {
        main.onEvent(repaint: false);
        main.onFixedStep();
        if (++ticks % ticksPerPicture == 0) main.onEvent(repaint: true);
        time.advance(tickTime);
        settle();
    }

    public void runUntil(string what, Func<bool> isSo)
    {
        const int mostSeconds = 120;
        long start = time.GetTimestamp();
        while (!isSo())
        {
            if (time.GetElapsedTime(start).TotalSeconds > mostSeconds) throw new TimeoutException($"never: {what}; the client stays on {GameView.currentScreen}");
            tick();
        }
    }

    /// <summary>Waits until nothing is on its way between the two.</summary>
    private void settle()
    {
        if (isSettled()) return;
        long start = Stopwatch.GetTimestamp();
        var wait = new SpinWait();
        while (!isSettled())
        {
            wait.SpinOnce(sleep1Threshold: -1);
            if (Stopwatch.GetElapsedTime(start) > patience) throw new TimeoutException("client and server wait for each other");
        }
    }

    private bool isSettled()
    {
        var session = GameSession.getInstance();
        return session.connected ? session.traffic is var (sent, received) && server.IsSettled(sent, received) : server.IsSettled(0, 0);
    }

    public void Dispose()
    {
        GameSession.getInstance().close();
        server.Dispose();
    }
}
