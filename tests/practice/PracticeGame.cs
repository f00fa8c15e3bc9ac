using Vorlan.Night;
using Vorlan.Practice;

namespace Vorlan.Tests.Practice;

/// <summary>
/// A practice server with the client's own network side connected to it, on a clock that only runs while the test
/// waits. Messages are kept in order; a request that the server finds wrong fails the test.
/// </summary>
public sealed class PracticeGame : MessageHandler, IDisposable
{
    private readonly DrivenTime time = new();
    private readonly TestHost host;
    private readonly Queue<Message> messages = new();
    private readonly GameSession session = GameSession.getInstance();
    private readonly NetSession other = NetSession.getInstance();
    private readonly Language language;
    private static readonly WorldData world = WorldData.Shared;

    public PracticeServer Server { get; }
    public RequestService Requests => RequestService.getInstance();
    public int OwnId { get; private set; }

    public PracticeGame(string? saveFolder = null, Language language = Language.English)
    {
        this.language = language;
        host = new TestHost(time: time);
        Server = new PracticeServer(new PracticeOptions { SaveFolder = saveFolder, Time = time, Random = new Random(0) });
        session.setHandler(this);
        Connect();
    }

    public void Connect()
    {
        session.close();
        session.clearSendQueue();
        session.connect("127.0.0.1", Server.PortOf(language));
        Requests.sendClientInfo();
    }

    /// <summary>Waits for the next message of a command, with a first byte where one is given, and drops those before it.</summary>
    public DataReader Await(int command, int? first = null, string what = "")
    {
        DataReader? found = null;
        Until(() =>
        {
            while (found == null && messages.TryDequeue(out var message))
            {
                if (message.command == command && (first == null || message.reader.buffer[0] == first)) found = message.reader;
            }
            return found != null;
        }, $"no message {command} {first} {what}");
        if (first != null) found!.readByte();
        return found!;
    }

    /// <summary>Lets time go on until something is so, a minute of the game at most.</summary>
    private void Until(Func<bool> isSo, string failure)
    {
        session.update();
        for (int steps = 0; !isSo(); steps++)
        {
            if (steps == 600) Assert.Fail($"{failure}; complaints: {string.Join("; ", Server.Complaints)}");
            Pass(0.1);
        }
    }

    public void Pass(double seconds)
    {
        DrivenGame.pass(time, TimeSpan.FromSeconds(seconds), Server);
        session.update();
    }

    /// <summary>Tells whether a message of the command has come, and drops those up to it.</summary>
    public bool Has(int command)
    {
        session.update();
        while (messages.Any(message => message.command == command))
        {
            if (messages.Dequeue().command == command) return true;
        }
        return false;
    }

    /// <summary>Logs in and goes on to the first map, creating a character where there is none.</summary>
    public DataReader Enter(string account, bool isNew, int race = 0, string name = "Tester")
    {
        Requests.sendLogin(account, "", "0.0.2", LoginKind.GUEST);
        Await(ServerCommand.NOT_MAP_COMMAND, NotMapCommand.LOGIN_ACCEPTED);
        Requests.requestMapTemplate();
        if (isNew)
        {
            Await(ServerCommand.CREATE_CHARACTER);
            Requests.createCharacter(name, race, new[] { 64, 9, 6 }[race]);
        }
        OwnId = Await(ServerCommand.CHAR_COMMAND, CharCommand.OWN_CHAR).readInt();
        Await(ServerCommand.TASK_GET);
        Await(ServerCommand.OWN_STATS);
        var map = Await(ServerCommand.MAP_INFO);
        Requests.sendScreenShown();
        return map;
    }

    /// <summary>Somebody else comes to the server, over the connection that the client has for data.</summary>
    public void Bring(string account)
    {
        other.connect("127.0.0.1", Server.PortOf(language));
        Requests.sendClientInfoSecond();
        var login = Requests.messageNotLogin(NotLoginCommand.LOGIN);
        foreach (string text in new[] { account, "", "0.0.2" }) login.writer.writeUTF(text);
        login.writer.writeByteFromInt(LoginKind.GUEST);
        other.sendMessage(login);
        other.sendMessage(Requests.messageNotMap(NotMapCommand.DATA_ARE_CURRENT));
        other.sendMessage(new Message(ServerCommand.SCREEN_SHOWN));
    }

    public void Walk(int x, int y) => Walk(session, x, y);

    public void WalkOther(int x, int y) => Walk(other, x, y);

    private static void Walk(Session who, int x, int y)
    {
        var message = new Message(ServerCommand.CHAR_MOVE);
        message.writer.writeByteFromInt(0);
        message.writer.writeShortFromInt(x);
        message.writer.writeShortFromInt(y);
        who.sendMessage(message);
    }

    /// <summary>Takes the exit at a place and returns the new map's id.</summary>
    public int Leave(int x, int y)
    {
        Walk(x, y);
        Requests.requestChangeMap();
        Await(ServerCommand.LEAVE_MAP);
        int map = Await(ServerCommand.MAP_INFO).readUnsignedByte();
        Requests.sendScreenShown();
        return map;
    }

    /// <summary>Goes to a map by exits and ferries, as a player would.</summary>
    public void GoTo(int from, int to)
    {
        foreach (var (map, way) in FindWay(from, to))
        {
            if (way is Exit exit)
            {
                Leave((exit.Left + exit.Right) / 2, exit.Bottom);
                continue;
            }
            int ferry = world.Maps[map].People.First(person => person.Template is 10 or 11 or 12).Template;
            Requests.requestMenuFromNpc(ferry);
            Await(ServerCommand.NPC_MENU);
            Requests.confirmNpcMenu(ferry, (int)way);
            Await(ServerCommand.MAP_INFO);
            Requests.sendScreenShown();
        }
    }

    /// <summary>The shortest way: on each map an exit, or the number of a ferry's menu entry.</summary>
    private static List<(int Map, object Way)> FindWay(int from, int to)
    {
        var cameBy = new Dictionary<int, (int Map, object Way)> { [from] = default };
        var next = new Queue<int>([from]);
        while (next.TryDequeue(out int map) && map != to)
        {
            var ferry = world.Maps[map].People.Select(person => world.People[person.Template]).FirstOrDefault(person => person.Id is 10 or 11 or 12);
            var ways = world.Maps[map].Exits.Select(exit => (exit.ToMap, (object)exit))
                .Concat(ferry?.MenuActions.Select((action, i) => (int.Parse(action[3..]), (object)i)) ?? []);
            foreach (var (target, way) in ways)
            {
                if (cameBy.TryAdd(target, (map, way))) next.Enqueue(target);
            }
        }
        var path = new List<(int, object)>();
        for (int map = to; map != from; map = cameBy[map].Map) path.Insert(0, cameBy[map]);
        return path;
    }

    public void Hit(int monster)
    {
        var message = new Message(ServerCommand.PLAYER_ATTACK_NPC);
        message.writer.writeByteFromInt(monster);
        session.sendMessage(message);
    }

    public void onMessage(Message message)
    {
        messages.Enqueue(message);
        if (message.command == ServerCommand.BAG_ITEMS && message.reader.buffer[0] == 0) ReadBag(new DataReader(message.reader.buffer));
    }

    /// <summary>The item in each slot of the bag, -1 for none.</summary>
    public int[] Bag { get; private set; } = [];

    /// <summary>Waits until an item is in the bag and returns its slot.</summary>
    public int SlotOf(int item)
    {
        Until(() => Bag.Contains(item), $"item {item} never comes into the bag");
        return Array.IndexOf(Bag, item);
    }

    private void ReadBag(DataReader reader)
    {
        reader.readByte();
        Bag = new int[reader.readUnsignedByte()];
        for (int slot = 0; slot < Bag.Length; slot++)
        {
            Bag[slot] = reader.readShort();
            if (Bag[slot] == -1) continue;
            reader.readInt();
            reader.readUTF();
            reader.readUTF();
            for (int options = reader.readUnsignedByte(); options > 0; options--) reader.position += 3;
        }
    }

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
