using System.Net;
using System.Net.Sockets;

namespace Vorlan.Tests.App;

/// <summary>
/// A whole client with its canvas, on the server list. Its server accepts the connection and says nothing, so every
/// request stays in the queue, where the test can read it.
/// </summary>
public sealed class TestClient : IDisposable
{
    private sealed class SilentHandler : MessageHandler
    {
        public void onMessage(Message message) { }
        public void onConnectOK(bool isMainSession) { }
        public void onConnectionFail(bool isMainSession) { }
        public void onDisconnected(bool isMainSession) { }
    }

    private readonly TcpListener server = new(IPAddress.Loopback, 0);

    public readonly TestHost host = new();

    public TestClient()
    {
        server.Start();
        int port = ((IPEndPoint)server.LocalEndpoint).Port;
        ServerSelectScreen.useListForThisRun($"First:127.0.0.1:{port}:1,Second:127.0.0.1:{port}:1,1,0");
        new AppShell();
        GameSession.getInstance().setHandler(new SilentHandler());
        ServerSelectScreen.restoreSelection();
        ServerSelectScreen.useSelectedAddress();
        ServerSelectScreen.useSelectedLanguage();
        LocalStore.saveString("ResVersion", "1");
        GameView.serverSelectScreen.switchToMe();
        takeRequests();
    }

    public GameView canvas => AppShell.canvas;

    public void tick(int count = 1)
    {
        for (int i = 0; i < count; i++) canvas.update();
    }

    public void paint() => host.paint(canvas.paint);

    /// <summary>What was sent since the last call: command and payload of each request, in hexadecimal.</summary>
    public string[] takeRequests() => SentRequests.take();

    /// <summary>The text of the open message dialog, "" when there is none.</summary>
    public string notice => GameView.currentDialog == GameView.messageDialog ? string.Join(" ", GameView.messageDialog.lines) : "";

    public void Dispose()
    {
        GameSession.getInstance().close();
        GameSession.getInstance().clearSendQueue();
        server.Stop();
        host.Dispose();
    }
}
