namespace Vorlan;

public interface ChatInputListener
{
    void onChatFromMe(string text, string to);
    void onCancelChat();
}
