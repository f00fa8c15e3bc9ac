namespace Vorlan;

/// <summary>Receives what the player types into a chat box.</summary>
public interface ChatInputListener
{
    void onChatFromMe(string text, string to);
    void onCancelChat();
}
