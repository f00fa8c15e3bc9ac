namespace Vorlan.Tests;

/// <summary>
/// The client after its start, without a network: the test is the server. Messages go into the dispatcher as they
/// would from the session, requests are taken from the queue of the session.
/// </summary>
internal sealed class GameClient : IDisposable
{
    public readonly TestHost host = new();

    public GameClient()
    {
        Main.setsizeChange();
        TextTable.setLanguage(TextTable.languageEnglish);
        // Other tests may have left requests that nobody sent.
        GameSession.getInstance().clearSendQueue();
    }

    public void receive(sbyte command, Payload? payload = null)
        => Controller.getInstance().onMessage(new Message(command, (sbyte[])(Array)(payload ?? new Payload()).toArray()));

    /// <summary>Lets the dispatcher do what it has put off.</summary>
    public void tick(int count)
    {
        for (; count > 0; count--) Controller.update();
    }

    /// <summary>The requests since the last call, such as "-40 0101".</summary>
    public List<string> takeRequests() => [.. SentRequests.take()];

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
        host.Dispose();
    }
}
