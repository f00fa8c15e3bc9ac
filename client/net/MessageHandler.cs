namespace Vorlan;

public interface MessageHandler
{
    void onMessage(Message message);
    void onConnectionFail(bool isMainSession);
    void onDisconnected(bool isMainSession);
    void onConnectOK(bool isMainSession);
}
