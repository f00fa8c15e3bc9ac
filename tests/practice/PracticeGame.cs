using Vorlan.Practice;

namespace Vorlan.Tests.Practice;

/// <summary>
/// A practice server with the client's own network side connected to it. Messages are kept in order; a request
/// that the server finds wrong fails the test.
/// </summary>
public sealed class PracticeGame : MessageHandler, IDisposable
{
    private readonly TestHost host = new();
    private readonly Queue<Message> messages = new();
    private readonly GameSession session = GameSession.getInstance();

    public PracticeServer Server { get; }
    public RequestService Requests => RequestService.getInstance();
    public int OwnId { get; private set; }

    public PracticeGame(string? saveFolder = null, double pace = 20)
    {
        Server = new PracticeServer(new PracticeOptions { SaveFolder = saveFolder, Pace = pace });
        session.setHandler(this);
        Connect();
    }

    public void Connect()
    {
        session.close();
        session.clearSendQueue();
        session.connect("127.0.0.1", Server.PortOf(Language.English));
        Requests.sendClientInfo();
    }

    /// <summary>Waits for the next message of a command, with a first byte where one is given, and drops those before it.</summary>
    public DataReader Await(int command, int? first = null)
    {
        DataReader? found = null;
        Assert.True(SpinWait.SpinUntil(() =>
        {
            session.update();
            while (found == null && messages.TryDequeue(out var message))
                if (message.command == command && (first == null || message.reader.buffer[0] == first))
                    found = message.reader;
            return found != null;
        }, 10000), $"no message {command} {first}; complaints: {string.Join("; ", Server.Complaints)}");
        if (first != null)
            found!.readByte();
        return found!;
    }

    /// <summary>Tells whether a message of the command has come, and drops those up to it.</summary>
    public bool Has(int command)
    {
        session.update();
        while (messages.Any(message => message.command == command))
            if (messages.Dequeue().command == command)
                return true;
        return false;
    }

    /// <summary>Logs in and goes on to the first map, creating a character where there is none.</summary>
    public DataReader Enter(string account, bool isNew)
    {
        Requests.sendLogin(account, "", "0.0.2", 1);
        Await(-28, 4);
        Requests.requestMapTemplate();
        if (isNew)
        {
            Await(2);
            Requests.createCharacter("Tester", 0, 64);
        }
        OwnId = Await(-30, 0).readInt();
        Await(40);
        Await(-42);
        var map = Await(-24);
        Requests.sendScreenShown();
        return map;
    }

    public void Walk(int x, int y)
    {
        var message = new Message(-7);
        message.writer.writeByteFromInt(0);
        message.writer.writeShortFromInt(x);
        message.writer.writeShortFromInt(y);
        session.sendMessage(message);
    }

    /// <summary>Takes the exit at a place and returns the new map's id.</summary>
    public int Leave(int x, int y)
    {
        Walk(x, y);
        Requests.requestChangeMap();
        Await(-22);
        int map = Await(-24).readUnsignedByte();
        Requests.sendScreenShown();
        return map;
    }

    public void Hit(int monster)
    {
        var message = new Message(54);
        message.writer.writeByteFromInt(monster);
        session.sendMessage(message);
    }

    public void onMessage(Message message) => messages.Enqueue(message);
    public void onConnectOK(bool isMainSession) { }
    public void onConnectionFail(bool isMainSession) { }
    public void onDisconnected(bool isMainSession) { }

    public void Dispose()
    {
        session.close();
        Server.Dispose();
        host.Dispose();
        Assert.Empty(Server.Complaints);
    }
}
