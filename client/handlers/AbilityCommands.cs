/*
 * Handles two messages about special abilities, told apart by their first byte. With 0 the panel
 * gets the player's own ability and the auto-play history its text; with 1 the tabs of all
 * abilities are read, stored and opened in the panel. Other values are ignored.
 */
namespace Vorlan;

/// <summary>Special abilities: the own one, and the lists of all that there are.</summary>
public partial class Controller
{
    private void handleAbilities(Message msg)
    {
        switch (msg.reader.readByte())
        {
            case 0: setOwnAbility(msg.reader); break;
            case 1: openAbilityLists(msg.reader); break;
        }
    }

    private static void setOwnAbility(DataReader reader)
    {
        short icon = reader.readShort();
        string text = reader.readUTF();
        GamePanel.abilityIcon = icon;
        GamePanel.abilityText = text;
        AutoPlayPanel.instance.abilityHistory.addElement(text);
    }

    private static void openAbilityLists(DataReader reader)
    {
        int tabs = reader.checkedCount(reader.readByte(), 3);
        string[][] captions = new string[tabs][];
        short[][] icons = new short[tabs][];
        string[][] texts = new string[tabs][];
        for (int tab = 0; tab < tabs; tab++)
        {
            captions[tab] = readTabCaption(reader);
            int count = reader.checkedCount(reader.readByte(), 4);
            icons[tab] = new short[count];
            texts[tab] = new string[count];
            for (int i = 0; i < count; i++)
            {
                icons[tab][i] = reader.readShort();
                texts[tab][i] = reader.readUTF();
            }
        }

        // Stored only when the whole message has been read, so a read that throws leaves the old
        // lists in place, and captions, icons and texts keep matching tab by tab.
        Char.myChar().abilityIcons = icons;
        Char.myChar().abilityLists = texts;
        GameView.panel.tabCaptionsByType[GamePanel.abilityType] = captions;
        GameView.panel.openAbilityList();
        GameView.panel.show();
    }

    /// <summary>A tab has room for two lines; a text of more lines is left out.</summary>
    private static string[] readTabCaption(DataReader reader)
    {
        string[] lines = reader.readUTF().Split('\n');
        // The result has two entries in each case: a single line gets an empty second one, and
        // three lines give two empty ones.
        return lines.Length switch
        {
            1 => [lines[0], ""],
            2 => lines,
            _ => ["", ""],
        };
    }
}
