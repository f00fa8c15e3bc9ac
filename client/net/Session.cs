namespace Vorlan;

/// <summary>A connection to a game server, as the rest of the client sees it.</summary>
public interface Session
{
    /// <summary>True from the start of connecting until the link is closed or lost.</summary>
    bool isConnected();
    void setHandler(MessageHandler handler);
    void connect(string host, int port);
    /// <summary>Queues a message. It leaves as soon as the server's key is there. Safe from any thread.</summary>
    void sendMessage(Message message);
    void close();
}
