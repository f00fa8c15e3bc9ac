namespace Vorlan;

/// <summary>What the player types: none of it may act as a hot key.</summary>
public partial class GameView
{
    /// <summary>Text as the system composed it, with capitals and accents, for the field that is being edited.</summary>
    public static void onTextInput(string text)
    {
        if (TextField.activeField is not { } field) return;
        field.typeText(text);
        lastKeyTime = SystemUtils.currentTimeMillis();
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
            // A held Backspace ends with the text: an empty line would close.
            return key.repeated;
        }
        else if (field == null)
        {
            return false;
        }
        lastKeyTime = SystemUtils.currentTimeMillis();
        return true;
    }
}
