namespace Vorlan;

public class NetSession : Session
{
    public static NetSession getInstance() => throw new NotImplementedException();
    public MessageHandler? handler;
    public bool isMainSession = true;
    public volatile bool connected;
    public volatile bool connecting;
    public volatile bool keyReady;
    public sbyte[]? key;
    public sbyte readPos;
    public sbyte writePos;
    public int connectTime;
    public string host = "";
    public int port;
    public readonly NetSessionSender sender;
    private readonly ObjectList<Message> receivedMessages = new();
    public NetSession() => throw new NotImplementedException();
    public bool isConnected() => throw new NotImplementedException();
    public void setHandler(MessageHandler handler) => throw new NotImplementedException();
    public void connect(string host, int port) => throw new NotImplementedException();
    public void sendMessage(Message message) => throw new NotImplementedException();
    public void close() => throw new NotImplementedException();
    public void update() => throw new NotImplementedException();
    public void clearSendQueue() => throw new NotImplementedException();
    public void runConnect() => throw new NotImplementedException();
    public void doConnect(string host, int port) => throw new NotImplementedException();
    public void doSendMessage(Message message) => throw new NotImplementedException();
    public void onReceiveMessage(Message message) => throw new NotImplementedException();
    public void cleanNetwork() => throw new NotImplementedException();
}

public class NetSessionSender
{
    public readonly ObjectList<Message> sendingMessages = new();
    public NetSessionSender(NetSession session) => throw new NotImplementedException();
    public void run() => throw new NotImplementedException();
}

public class NetSessionReceiver
{
    public NetSessionReceiver(NetSession session) => throw new NotImplementedException();
    public void run() => throw new NotImplementedException();
    public Message? readMessage() => throw new NotImplementedException();
    public void getKey(Message message) => throw new NotImplementedException();
}
