using System.Diagnostics;
using Vorlan.Practice;

namespace Vorlan.Bench;

/// <summary>The whole client with a practice server of its own and no window. One in a process: a client can't be started twice.</summary>
public sealed class GameRun : IDisposable
{
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(60);

    private readonly string folder = Directory.CreateTempSubdirectory("vorlan-bench").FullName;
    private readonly PracticeServer server = new(new PracticeOptions());
    private readonly SdlRenderer renderer = SdlRenderer.offscreen(Host.windowWidth, Host.windowHeight);
    private int frames;

    public readonly Main main = new();
    public readonly PictureMemory picture;

    public GameRun()
    {
        LocalStore.folder = folder;
        ServerSelectScreen.useListForThisRun(server.ServerList(Language.English));
        Host.renderer = picture = new PictureMemory(renderer, Host.windowWidth, Host.windowHeight);
        main.onStart();
    }

    /// <summary>From the logo to the front menu.</summary>
    public void download()
    {
        runUntil(() => ServerSelectScreen.downloadButton != null);
        ServerSelectScreen.downloadButton!.performAction();
        runUntil(() => ServerSelectScreen.dataReady && GameView.currentDialog == null);
    }

    /// <summary>From the front menu to a map, with the stored account.</summary>
    public void play()
    {
        GameView.serverSelectScreen.buttons[0].performAction();
        runUntil(() => GameView.currentScreen is GameScreen && !Char.isLoadingMap);
    }

    public void runUntil(Func<bool> isSo)
    {
        long start = Stopwatch.GetTimestamp();
        while (!isSo())
        {
            if (Stopwatch.GetElapsedTime(start) > patience) throw new TimeoutException($"The client stays on {GameView.currentScreen}");
            runFrame();
        }
    }

    /// <summary>At the game's own pace: every second frame has a tick.</summary>
    private void runFrame()
    {
        long start = Stopwatch.GetTimestamp();
        main.onEvent(repaint: false);
        Host.endFrame();
        if (++frames % 2 == 0) main.onFixedStep();
        main.onEvent(repaint: true);
        picture.finish();
        var rest = GameLoop.frameTime - Stopwatch.GetElapsedTime(start);
        if (rest > TimeSpan.Zero) Thread.Sleep(rest);
    }

    public void Dispose()
    {
        GameSession.getInstance().close();
        NetSession.getInstance().close();
        renderer.Dispose();
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
