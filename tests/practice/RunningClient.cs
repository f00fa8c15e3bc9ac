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

    /// <summary>Walks until something is so, jumps where the way is blocked, and closes what people say.</summary>
    public void Walk(int key, string what, Func<bool> isSo)
    {
        const int standsFor = 15;
        int lastX = 0, ticks = 0;
        Host.keyDown(key);
        Until(what, () =>
        {
            int x = Char.myChar().cx;
            ticks = x == lastX ? ticks + 1 : 0;
            lastX = x;
            if (ticks == standsFor)
                Host.keyDown(HostKey.UP);
            else if (ticks == standsFor + 3)
                Host.keyUp(HostKey.UP);
            if (Listen())
            {
                Host.keyUp(key);
                Host.keyDown(key);
            }
            return isSo();
        });
        Host.keyUp(key);
        Tick();
    }

    /// <summary>Closes everything that somebody says. False when nobody spoke.</summary>
    public bool Listen()
    {
        if (SpeechBubble.pagedBubble == null)
            return false;
        for (int page = 0; page < 20 && SpeechBubble.pagedBubble != null; page++)
        {
            Tick(3);
            Tap(GameView.halfWidth, GameView.height - 23);
        }
        return true;
    }

    /// <summary>Taps a point of the screen and lets the client see it.</summary>
    public void Tap(int x, int y)
    {
        Host.press(x, y);
        Tick();
        Host.release();
        Tick();
    }

    /// <summary>Walks up to somebody and speaks, as two quick taps do.</summary>
    public void TalkTo(int person)
    {
        for (int i = 0; i < GameScreen.npcs.size(); i++)
            if (GameScreen.npcs.elementAt(i) is { } npc && npc.template?.id == person)
                DoubleTapOnMap(npc.cx, npc.cy - 15);
    }

    public void DoubleTapOnMap(int x, int y)
    {
        Tap(x - GameScreen.cameraX, y - GameScreen.cameraY);
        Tap(x - GameScreen.cameraX, y - GameScreen.cameraY);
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
