namespace Vorlan;

public class ChatInputBox : ActionListener
{
    public static ChatInputBox? instance;
    public TextField textField;
    public bool shown;
    public ChatInputListener? listener;
    public long lastSendTime;
    public Command left = null!;
    public Command keyboardCommand = null!;
    public Command right = null!;
    public Command? center;
    public int x;
    public int y;
    public int width;
    public int height;
    public Command keyboardCloseCommand = null!;
    public string target = "";
    public string title = "Chat ";
    public ChatInputBox() => throw new NotImplementedException();
    public static ChatInputBox getInstance() => throw new NotImplementedException();
    public void layoutCommands() => throw new NotImplementedException();
    public void startChat(ChatInputListener listener, string target) => throw new NotImplementedException();
    public void openChat(ChatInputListener listener, string target) => throw new NotImplementedException();
    public void startChatWithKey(int key, ChatInputListener listener, string target) => throw new NotImplementedException();
    public void close() => throw new NotImplementedException();
    public void update() => throw new NotImplementedException();
    public void updateKey() => throw new NotImplementedException();
    public void keyPress(int key) => throw new NotImplementedException();
    public void paint(Graphics g) => throw new NotImplementedException();
    public void perform(int action, object? param) => throw new NotImplementedException();
    public void onKeyboardText(string text) => throw new NotImplementedException();
    public void onKeyboardTextAndClose(string text) => throw new NotImplementedException();
}

public class ChatTab
{
    public string name;
    public int kind;
    public bool unread = true;
    public readonly ObjectList<TimedNotice> messages = new();
    public ChatTab(string name, int kind) => throw new NotImplementedException();
}
