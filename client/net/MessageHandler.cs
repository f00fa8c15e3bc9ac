namespace Vorlan;

/// <summary>Receives messages on the main thread, and connection events on the thread of the link.</summary>
public interface MessageHandler
{
    void onMessage(Message message);
    /// <summary>The connect failed, or the link was lost right after it was up.</summary>
    void onConnectionFail(bool isMainSession);
    void onDisconnected(bool isMainSession);
    void onConnectOK(bool isMainSession);
}
