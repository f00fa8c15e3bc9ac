namespace Vorlan;

public interface Session
{
    bool isConnected();
    void setHandler(MessageHandler handler);
    void connect(string host, int port);
    void sendMessage(Message message);
    void close();
}
