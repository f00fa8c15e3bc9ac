namespace Vorlan;

/// <summary>Items that an NPC combines: the panel for them, what is chosen, and how it ends.</summary>
public partial class Controller
{
    /// <summary>Who combines when the server names nobody.</summary>
    private const int TINKER = 21;

    private void handleCombine(Message msg)
    {
        DataReader reader = msg.reader;
        int action = reader.readUnsignedByte();
        switch (action)
        {
            case 0: openCombinePanel(reader.readUTF(), reader.readUTF()); break;
            case 1: chooseCombineItems(readBytes(reader, reader.readByte())); break;
            case >= 2 and <= 8: showCombineResult(reader, action); break;
        }
        placeCombineScene(reader.available() >= 2 ? reader.readShort() : TINKER);
    }

    private static void showCombineResult(DataReader reader, int action)
    {
        const sbyte SUCCESS = 0;
        const sbyte FAILURE = 1;
        const int TWO_ICONS = 6;
        const short NO_ICON = -1;
        (sbyte result, int scene) = action switch
        {
            2 => (SUCCESS, 0),
            3 => (FAILURE, 0),
            4 => (SUCCESS, 1),
            5 => (SUCCESS, 2),
            TWO_ICONS => (SUCCESS, 3),
            7 => (SUCCESS, 4),
            _ => (FAILURE, 4),
        };
        short firstIcon = action == TWO_ICONS ? reader.readShort() : NO_ICON;
        short resultIcon = action is >= 4 and <= 7 ? reader.readShort() : NO_ICON;

        GamePanel panel = GameView.panel;
        panel.combineResult = result;
        panel.combineResultIcon = resultIcon;
        panel.startCombineEffect(scene);
        // The scene has taken the icon of the last chosen item.
        if (action == TWO_ICONS) panel.combineIconA = firstIcon;
    }

    private static void openCombinePanel(string hint, string note)
    {
        GamePanel panel = GameView.panel;
        panel.openCombine();
        panel.combineHints = GameFont.tahoma7bBlue.splitToLines(hint, GamePanel.panelWidth);
        panel.combineTopLines = GameFont.tahoma7.splitToLines(note, GamePanel.panelWidth);
        panel.show();
    }

    private static void chooseCombineItems(sbyte[] slots)
    {
        GamePanel panel = GameView.panel;
        panel.clearCombineItems();
        foreach (sbyte slot in slots)
        {
            foreach (Item? item in Char.myChar().bagItems)
            {
                if (item == null || item.slotIndex != (byte)slot) continue;
                item.isChosen = true;
                panel.combineItems.addElement(item);
            }
        }
        panel.refreshOpenList();
    }

    /// <summary>The scene plays around whoever combines.</summary>
    private static void placeCombineScene(int npcTemplateId)
    {
        if (GameScreen.findNpcByTemplate(npcTemplateId) is not { } npc) return;
        GamePanel panel = GameView.panel;
        panel.combineNpcId = npcTemplateId;
        panel.combineCenterX = npc.cx - GameScreen.cameraX;
        panel.combineCenterY = npc.cy - GameScreen.cameraY;
    }
}
