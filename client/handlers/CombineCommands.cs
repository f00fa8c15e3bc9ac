/*
 * Carries out the COMBINE command, whose first byte picks the step: 0 opens the panel with its two
 * texts, 1 marks the bag items to combine, and 2 to 8 report a result and start its scene. After
 * any step, handleCombine looks for an NPC id at the end of the message and centres the scene on
 * that NPC. The steps share GameView.panel, so what one message sets there is still there for the
 * next.
 */
namespace Vorlan;

/// <summary>Items that an NPC combines: the panel for them, what is chosen, and how it ends.</summary>
public partial class Controller
{
    /// <summary>Who combines when the server names nobody.</summary>
    private const int tinker = 21;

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
        // Two or more bytes left hold the NPC's id; with fewer, the tinker is taken. The step
        // above has already changed the panel, and the length check keeps this late read from
        // failing.
        placeCombineScene(reader.available() >= 2 ? reader.readShort() : tinker);
    }

    private static void showCombineResult(DataReader reader, int action)
    {
        const sbyte success = 0;
        const sbyte failure = 1;
        const int twoIcons = 6;
        const short noIcon = -1;
        (sbyte result, int scene) = action switch
        {
            2 => (success, 0),
            3 => (failure, 0),
            4 => (success, 1),
            5 => (success, 2),
            twoIcons => (success, 3),
            7 => (success, 4),
            _ => (failure, 4),
        };
        // Action 6 carries two icons, this one before the result's, so the two reads must stay in
        // this order. Actions 4, 5 and 7 carry just the result's icon; 2, 3 and 8 carry none.
        short firstIcon = action == twoIcons ? reader.readShort() : noIcon;
        short resultIcon = action is >= 4 and <= 7 ? reader.readShort() : noIcon;

        GameView.endWaitDialog();
        LinkState.now.combineResults++;
        GamePanel panel = GameView.panel;
        panel.combineResult = result;
        panel.combineResultIcon = resultIcon;
        panel.startCombineEffect(scene);
        // The scene has taken the icon of the last chosen item.
        if (action == twoIcons) panel.combineIconA = firstIcon;
    }

    private static void openCombinePanel(string hint, string note)
    {
        GamePanel panel = GameView.panel;
        panel.openCombine();
        panel.combineHints = GameFont.tahoma7bBlue.splitToLines(hint, GamePanel.panelWidth - 14);
        panel.combineTopLines = GameFont.tahoma7.splitToLines(note, GamePanel.headerRoom);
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
                // Slots arrive as signed bytes: slot 200 comes as -56, and the cast makes it 200
                // again.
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
        // If the NPC isn't found, the panel keeps its previous NPC and centre.
        if (GameScreen.findNpcByTemplate(npcTemplateId) is not { } npc) return;
        GamePanel panel = GameView.panel;
        panel.combineNpcId = npcTemplateId;
        panel.combineCenterX = npc.cx - GameScreen.cameraX;
        panel.combineCenterY = npc.cy - GameScreen.cameraY;
    }
}
