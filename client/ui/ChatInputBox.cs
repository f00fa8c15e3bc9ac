/*
 * Takes one line of chat from the player and hands it to a ChatInputListener. The box is opened by
 * startChat, openChat or startChatWithKey; after that, text comes either key by key through
 * updateKey and keyPress or as a whole from the native keyboard through a callback. Both ways end
 * in deliver, which passes the text on with the current target and empties the field. The right
 * key has two roles, and its caption is kept in step with the text through captionText.
 */
namespace Vorlan;

/// <summary>The line at the bottom of the screen into which the player types for the game; its listener decides what the text means.</summary>
public class ChatInputBox : ActionListener
{
    private const int sendAction = 8000;
    private const int clearAction = 8001;
    private const int sendInterval = 1000;

    public static ChatInputBox? instance;

    public TextField textField;
    public bool shown
    {
        get;
        set
        {
            field = value;
            // The next key is a hot key again, also when it comes before the next tick.
            if (!value) textField.isFocus = false;
        }
    }

    public ChatInputListener? listener;
    /// <summary>
    /// In milliseconds, and written only by send, so text from the native keyboard neither waits
    /// for the interval nor starts it.
    /// </summary>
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

    /// <summary>
    /// The text as it was when last noted; update compares it with the field to notice changes that
    /// did not pass through keyPress.
    /// </summary>
    private string captionText = "";

    public ChatInputBox()
    {
        textField = new TextField
        {
            hint = "chat",
            isFocus = true,
            maxLength = 80,
            showCaret = !Main.isIPhone,
        };
        place();
    }

    /// <summary>
    /// The listener is taken from GameScreen only when the box is first made. TextTable must be
    /// filled by then, because the constructor copies captions into the commands.
    /// </summary>
    public static ChatInputBox getInstance() => instance ??= new ChatInputBox { listener = GameScreen.instance };

    /// <summary>Puts the box and its keys at the bottom of the screen, whose size may have changed since the last time.</summary>
    public void place()
    {
        const int aboveBottom = 35;
        textField.height = Screen.lineHeight + 2;
        // Leaves 3 pixels on each side. On a PC 800 wide the limit gives a field of 250 at x 275,
        // and a box of 270 at x 265, so the field sits 10 inside it.
        textField.width = GameView.width - 6;
        if (Main.isPC) textField.width = Math.Min(textField.width, 250);
        textField.x = GameView.width / 2 - textField.width / 2;
        textField.y = GameView.height - textField.height - aboveBottom;
        width = textField.width + 20;
        if (Main.isPC) width = Math.Min(width, 320);
        height = textField.height + 26;
        x = GameView.width / 2 - width / 2;
        y = textField.y - 18;
        int commandY = GameView.height - Screen.softKeyHeight + 1;
        // Both commands are made anew, which also sets the right caption back to clear. This has
        // to happen before the touch branch, which only moves them.
        left = new Command(TextTable.ok, this, sendAction, null, x, commandY);
        right = new Command(TextTable.clear, this, clearAction, null, x + width - 68, commandY);
        if (GameView.isTouch)
        {
            textField.y -= 5;
            y -= 20;
            height += 30;
            left.x = GameView.width / 2 - 73;
            right.x = GameView.width / 2 + 5;
            left.y = right.y = GameView.height - 30;
        }
        keyboardCommand = new Command { textCallback = onKeyboardText };
        keyboardCloseCommand = new Command { textCallback = onKeyboardTextAndClose };
    }

    public void startChat(ChatInputListener listener, string target)
    {
        textField.setFocus(true);
        this.listener = listener;
        this.target = target;
        // An open dialog keeps the box hidden, but the listener and target have been replaced by
        // then.
        if (GameView.currentDialog == null)
        {
            shown = true;
            openKeyboard(keyboardCloseCommand);
        }
        textField.setText("");
    }

    /// <summary>Opens the box for the listener that it already has.</summary>
    public void openChat(ChatInputListener listener, string target)
    {
        right.caption = TextTable.close;
        this.listener ??= listener;
        this.target = target;
        if (GameView.currentDialog == null)
        {
            shown = true;
            textField.isFocus = true;
            openKeyboard(keyboardCommand);
        }
        textField.setText("");
    }

    private void openKeyboard(Command owner)
    {
        // A PC types with real keys, so nothing is opened there and the focus is left to the
        // caller.
        if (Main.isPC) return;
        NativeKeyboard.open(title, NativeKeyboard.KIND_TEXT, "", owner);
        textField.setFocus(true);
    }

    /// <summary>Opens the box with the first character already typed.</summary>
    public void startChatWithKey(int key, ChatInputListener listener, string target)
    {
        right.caption = TextTable.close;
        this.target = target;
        // The key is tried in the field first: one that types nothing leaves it empty, and the box
        // stays closed.
        textField.keyPressed(key);
        captionText = textField.text;
        if (textField.text == "" || GameView.currentDialog != null) return;
        this.listener = listener;
        shown = true;
    }

    /// <summary>
    /// Does not tell the listener, unlike closing with the right key, which calls onCancelChat.
    /// </summary>
    public void close()
    {
        textField.setText("");
        shown = false;
    }

    public void update()
    {
        if (!shown) return;
        textField.update();
        if (textField.text != captionText) updateCaption();
        if (!Main.isPC) return;
        // A tap on the map must not leave the player typing into nothing.
        textField.isFocus = true;
        // Letting go of Return sets its first place alone; only both together are a press.
        if (GameView.keyPressed[GameKey.ENTER] && GameView.keyPressed[GameKey.fire])
        {
            // Return on an empty line sends nothing, but the press is still used up below.
            if (textField.text != "") left.performAction();
            GameView.keyPressed[GameKey.ENTER] = false;
            GameView.keyPressed[GameKey.fire] = false;
        }
        if (GameKey.take(GameKey.CLEAR)) right.performAction();
    }

    public void updateKey()
    {
        if (!shown) return;
        if (GameKey.take(GameKey.LEFT_SOFT) || Screen.isCommandPressed(left)) left.performAction();
        if (GameKey.take(GameKey.RIGHT_SOFT) || Screen.isCommandPressed(right)) right.performAction();
        if (GameView.lastKeyChar != 0)
        {
            keyPress(GameView.lastKeyChar);
            GameView.lastKeyChar = 0;
        }
        // Drops the remaining keys, so that the game does not act on them while the player types.
        GameView.clearKeys();
    }

    public void keyPress(int key)
    {
        if (!shown) return;
        textField.keyPressed(key);
        updateCaption();
    }

    /// <summary>The right key deletes while there is text, and closes the empty box.</summary>
    private void updateCaption()
    {
        captionText = textField.text;
        right.caption = captionText == "" ? TextTable.close : TextTable.clear;
    }

    public void perform(int action, object? param)
    {
        if (action == sendAction) send();
        else if (action == clearAction) clearOrClose();
    }

    private void send()
    {
        long now = SystemUtils.currentTimeMillis();
        // A try that comes too early is dropped and the text stays in the field: after a message
        // at 5000, one at 5999 is refused and one at 6000 goes out.
        if (listener == null || now - lastSendTime < sendInterval) return;
        lastSendTime = now;
        deliver(textField.text);
        textField.clearSharedKeyboard();
    }

    private void clearOrClose()
    {
        if (textField.text == "")
        {
            shown = false;
            listener?.onCancelChat();
        }
        textField.deleteChar();
        captionText = textField.text;
    }

    private void deliver(string text)
    {
        // Called before the field is emptied, so the listener still finds the text there.
        listener?.onChatFromMe(text, target);
        textField.setText("");
        right.caption = TextTable.close;
    }

    public void onKeyboardText(string text)
    {
        textField.setText(text);
        deliver(text);
    }

    public void onKeyboardTextAndClose(string text)
    {
        if (listener != null)
        {
            textField.setText(text);
            deliver(text);
            textField.clearSharedKeyboard();
            // deliver has emptied the field, so the right key takes its closing branch and the
            // listener hears onCancelChat.
            right.performAction();
        }
        shown = false;
    }

    public void paint(Graphics g)
    {
        // On an iPhone the box is not drawn even while shown is true.
        if (!shown || Main.isIPhone) return;
        if (Main.isWindowsPhone) PopUp.paintPopupFrame(g, 0, textField.y - 5, GameView.width, height, -1, true);
        else PopUp.paintPopupFrame(g, x, y, width, height, -1, true);
        if (Main.isPC)
        {
            int titleY = textField.y - (GameView.isTouch ? 17 : 12);
            GameFont.tahoma7bGreen2.drawString(g, title + target, textField.x, titleY, GameFont.LEFT);
            GameView.uiPainter.paintSoftKeys(g, left, null, right);
        }
        textField.paint(g);
    }
}

/// <summary>The lines of one chat channel.</summary>
public class ChatTab
{
    public string name;
    /// <summary>
    /// A new tab counts as unread before it holds a message.
    /// </summary>
    public bool unread = true;
    public readonly ObjectList<TimedNotice> messages = new();

    public ChatTab(string name) => this.name = name;
}
