namespace Vorlan;

/// <summary>What the player types: none of it may act as a hot key.</summary>
public partial class GameView
{
    private const int typingPauseMs = 1000;

    /// <summary>Until then characters belong to the text, also when its field has closed by itself. 0 once the player has left the text.</summary>
    private static long typingEnd;

    /// <summary>Whether Return is meant for a text. Who leaves a form has answered it, but the chat line stays open beside the game.</summary>
    public static bool isTyping =>
        SystemUtils.currentTimeMillis() < typingEnd
        || TextField.activeField is { text: not "" } line && (typingEnd != 0 || line == ChatInputBox.instance?.textField);

    /// <summary>Text as the system composed it, with capitals and accents, for the field that is being edited.</summary>
    public static void onTextInput(string text)
    {
        if (TextField.activeField is not { } field) return;
        field.typeText(text);
        goOnTyping();
    }

    /// <summary>
    /// Tells whether a pressed key belongs to the text. Backspace and Control+V act at once, as input methods send several
    /// of them in one tick, and letters between them.
    /// </summary>
    public static bool takeForText(in KeyEvent key)
    {
        TextField? field = TextField.activeField;
        bool isCharacter = HostKey.isCharacter(key.key);
        if (field != null && (isCharacter ? key.control : key.key == HostKey.BACKSPACE && field.text != ""))
        {
            field.keyPressed(KeyCodeMap.getKey(key.key));
        }
        else if (!isCharacter)
        {
            bool leavesText = key.key is HostKey.RETURN or HostKey.F1 or HostKey.F2 || key.key == HostKey.BACKSPACE && field != null;
            if (leavesText && !key.repeated) typingEnd = 0;
            // A held Backspace ends with the text: an empty line would close.
            return key.repeated;
        }
        else if (field == null && SystemUtils.currentTimeMillis() >= typingEnd)
        {
            return false;
        }
        goOnTyping();
        return true;
    }

    private static void goOnTyping()
    {
        lastKeyTime = SystemUtils.currentTimeMillis();
        typingEnd = lastKeyTime + typingPauseMs;
    }
}
