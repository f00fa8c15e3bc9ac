using System.Diagnostics;
using Vorlan.Practice;

namespace Vorlan.Night;

/// <summary>
/// The whole client and a practice server, which share a clock that the client's ticks move on. Before each tick both
/// sides have everything that the other one sent, so the same game takes nearly the same course on a busy machine.
/// </summary>
public sealed class DrivenGame : IDisposable
{
    private static readonly TimeSpan tickTime = TimeSpan.FromSeconds(1.0 / Vorlan.Program.ticksPerSecond);
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    private readonly Main main = Main.main ??= new Main();
    private int ticks;

    public DrivenTime time { get; }
    public PracticeServer server { get; }
    /// <summary>Pictures take time, and few of them are looked at.</summary>
    public int ticksPerPicture { get; init; } = 3;

    public DrivenGame(PracticeOptions options, DrivenTime time)
    {
        this.time = time;
        SystemUtils.useTime(time);
        server = new PracticeServer(options with { Time = time });
        ServerSelectScreen.useListForThisRun(server.ServerList(Language.English));
        main.onStart();
    }

    /// <summary>From the logo through the download to the map. A busy machine needs more ticks for it, so login and game begin on fixed ones.</summary>
    public void logIn(string account)
    {
        const int loginTick = 300, firstTick = 600;
        LocalStore.saveString("acc", account);
        LocalStore.saveString("pass", account);
        runUntil("the offer of the download", () => ServerSelectScreen.downloadButton != null);
        ServerSelectScreen.downloadButton!.performAction();
        runUntil("the server list", () => ServerSelectScreen.dataReady && GameView.currentDialog == null);
        runUntil("the login", () => ticks >= loginTick);
        GameView.serverSelectScreen.buttons[0].performAction();
        runUntil("a map", () => isPlaying && ticks >= firstTick);
    }

    public static bool isPlaying => GameView.currentScreen is GameScreen && !Char.isLoadingMap;

    public void tick()
    {
        main.onEvent(repaint: false);
        main.onFixedStep();
        if (++ticks % ticksPerPicture == 0) paint();
        pass(time, tickTime, server);
    }

    public void paint() => main.onEvent(repaint: true);

    public void runUntil(string what, Func<bool> isSo)
    {
        const int mostSeconds = 120;
        long start = time.GetTimestamp();
        while (!isSo())
        {
            if (time.GetElapsedTime(start).TotalSeconds > mostSeconds)
            {
                throw new TimeoutException($"never: {what}; the client stays on {GameView.currentScreen}");
            }
            tick();
        }
    }

    /// <summary>Lets time go on while nothing is on its way between client and server, neither before nor after it.</summary>
    public static void pass(DrivenTime time, TimeSpan length, PracticeServer server)
    {
        settle(server);
        time.advance(length);
        settle(server);
    }

    private static void settle(PracticeServer server)
    {
        if (isSettled(server)) return;
        long start = Stopwatch.GetTimestamp();
        var wait = new SpinWait();
        while (!isSettled(server))
        {
            wait.SpinOnce(sleep1Threshold: -1);
            if (Stopwatch.GetElapsedTime(start) > patience) throw new TimeoutException("client and server wait for each other");
        }
    }

    private static bool isSettled(PracticeServer server) =>
        GameSession.getInstance().traffic is var (sent, received) && NetSession.getInstance().traffic is var (sentToo, receivedToo)
        && server.IsSettled(sent + sentToo, received + receivedToo);

    public void Dispose()
    {
        GameSession.getInstance().close();
        NetSession.getInstance().close();
        server.Dispose();
    }
}
