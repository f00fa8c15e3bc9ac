using System.Net;
using System.Net.Sockets;

namespace Vorlan.Tests;

/// <summary>
/// The client after its start, without a network: the test is the server. Messages go into the dispatcher as they
/// would from the session, requests are taken from the queue of the session.
/// </summary>
public sealed class GameClient : IDisposable
{
    private sealed class SilentHandler : MessageHandler
    {
        public void onMessage(Message message) { }
        public void onConnectOK(bool isMainSession) { }
        public void onConnectionFail(bool isMainSession) { }
        public void onDisconnected(bool isMainSession) { }
    }

    public readonly TestHost host = new();
    private TcpListener? server;

    public GameClient()
    {
        Main.setsizeChange();
        TextTable.setLanguage(TextTable.languageEnglish);
        // Other tests may have left requests that nobody sent.
        GameSession.getInstance().clearSendQueue();
    }

    /// <summary>A client on the server list. Its server accepts the connection and says nothing, so that every request stays in the queue.</summary>
    public static GameClient onServerList()
    {
        var client = new GameClient { server = new TcpListener(IPAddress.Loopback, 0) };
        client.server.Start();
        int port = ((IPEndPoint)client.server.LocalEndpoint).Port;
        ServerSelectScreen.useListForThisRun($"First:127.0.0.1:{port}:1,Second:127.0.0.1:{port}:1,1,0");
        GameSession.getInstance().setHandler(new SilentHandler());
        ServerSelectScreen.restoreSelection();
        ServerSelectScreen.useSelectedAddress();
        ServerSelectScreen.useSelectedLanguage();
        LocalStore.saveString("ResVersion", "1");
        GameView.serverSelectScreen.switchToMe();
        client.sent();
        return client;
    }

    public GameView canvas => AppShell.canvas;

    public void tick(int count = 1)
    {
        for (; count > 0; count--)
        {
            canvas.update();
            Controller.update();
        }
    }

    public void paint() => host.paint(canvas.paint);

    /// <summary>The text of the open message dialog, "" when there is none.</summary>
    public string notice => GameView.currentDialog == GameView.messageDialog ? string.Join(" ", GameView.messageDialog.lines) : "";

    internal void receive(sbyte command, Payload? payload = null)
    {
        int logged = host.log.Count;
        receiveBroken(command, payload);
        Assert.DoesNotContain(host.log.Skip(logged), line => line.Contains("Controller = "));
    }

    /// <summary>As <see cref="receive"/>, for a message on which a handler fails.</summary>
    internal void receiveBroken(sbyte command, Payload? payload = null)
        => Controller.getInstance().onMessage(new Message(command, (sbyte[])(Array)(payload ?? new Payload()).toArray()));

    /// <summary>The requests since the last call, such as "-40 0101".</summary>
    public string[] sent() => SentRequests.take();

    /// <summary>The texts that flew up since the last call, each with its style.</summary>
    public List<(string text, int style)> takeFlyingTexts()
    {
        var texts = new List<(string, int)>();
        for (int slot = 0; slot < GameScreen.flyTravel.Length; slot++)
        {
            if (GameScreen.flyTravel[slot] != -1) texts.Add((GameScreen.flyText[slot], GameScreen.flyStyle[slot]));
        }
        Array.Fill(GameScreen.flyTravel, -1);
        return texts;
    }

    /// <summary>The notices since the last call.</summary>
    public List<string> takeNotices()
    {
        List<string> texts = GameScreen.mainTicker.box.queue.items.ConvertAll(notice => notice.text);
        GameScreen.mainTicker.clear();
        return texts;
    }

    /// <summary>Who is led back to the server list connects again by itself.</summary>
    public void Dispose()
    {
        GameSession.getInstance().close();
        GameSession.getInstance().clearSendQueue();
        server?.Dispose();
        host.Dispose();
    }
}
