/*
 * Shows speech bubbles and menus for NPCs. Each handler reads its message and then looks for a
 * speaker: an NPC on the map or in focus, or in some cases one from makeSpeaker. Several menus are
 * dropped when AnsweredMenus.take returns true. Rows become commands whose action tells the canvas
 * what was chosen.
 */
namespace Vorlan;

/// <summary>What NPCs say, and the menus that the server opens.</summary>
public partial class Controller
{
    /// <summary>Long enough to stay until the player has answered.</summary>
    private const int bubbleTime = 100000;

    private const int guideNpc = 5;
    private const int noAvatar = -2;

    /// <summary>Somebody who is not on the map and lives only as long as the talk; without an avatar it has the guide's face.</summary>
    private static Npc makeSpeaker(int templateId, int x, int y, int avatar)
    {
        if (avatar == noAvatar) avatar = GameScreen.mainTicker.iconTable[Char.myChar().race][2];
        return new Npc(templateId, 0, x, y, templateId, avatar);
    }

    /// <summary>
    /// The avatar is optional and stands last, so this may be called only after the other fields;
    /// fewer than two bytes left means there is none.
    /// </summary>
    private static int readAvatar(DataReader reader) => reader.available() >= 2 ? reader.readShort() : noAvatar;

    private void handleNpcMenu(Message msg)
    {
        DataReader reader = msg.reader;
        int templateId = reader.readShort();
        string text = reader.readUTF();
        string[] captions = readTexts(reader, reader.readByte());
        int avatar = readAvatar(reader);
        // take stands first and therefore runs even while another menu is open.
        if (AnsweredMenus.take(templateId) || GameView.menu.shown) return;

        Npc? focused = Char.myChar().npcFocus;
        // The focus can outlast the NPC, so it must also still be in the list of the map.
        bool isFocused = focused?.template?.id == templateId && GameScreen.npcs.contains(focused);
        Npc speaker = isFocused ? focused! : makeSpeaker(templateId, -100, 100, avatar);
        // In this order: a menu that opens takes the bubbles away.
        GameScreen.getInstance().showNpcMenu(captions, speaker);
        SpeechBubble.createBubble(text, bubbleTime, speaker);
    }

    private void handleOpenUiMenu(Message msg)
    {
        var menu = new ObjectList<Command>();
        // No count is sent; the rows go on to the end of the message.
        while (msg.reader.available() > 0)
        {
            menu.addElement(new Command(msg.reader.readUTF(), GameView.instance, CanvasAction.serverMenuRow, null));
        }
        if (AnsweredMenus.take(AnsweredMenus.anybody)) return;

        InfoDialog.hide();
        GameView.clearKeys();
        Npc? npc = GameScreen.askedNpc ?? Char.myChar().npcFocus;
        if (npc == null) return;
        // The NPC's own rows follow those of the server. A missing template or menu adds none.
        foreach (string[] entry in npc.template?.menu ?? [])
        {
            // The first text is the caption, and the whole entry goes along as the argument. An
            // empty entry has no caption and is skipped.
            if (entry.Length > 0) menu.addElement(new Command(entry[0], GameView.instance, CanvasAction.npcMenuRow, entry));
        }
        GameView.menu.startAt(menu, speaker: npc);
    }

    private void handleOpenUiSay(Message msg)
    {
        DataReader reader = msg.reader;
        int templateId = reader.readShort();
        string text = Util.filterText(reader.readUTF());
        int avatar = readAvatar(reader);

        GameView.endWaitDialog();
        // An NPC on the map speaks for itself, and the avatar from the message is then unused.
        Npc? speaker = GameScreen.findNpcByTemplate(templateId);
        if (speaker == null)
        {
            speaker = makeSpeaker(templateId, 0, 0, avatar);
            if (templateId == guideNpc) speaker.charId = guideNpc;
        }
        SpeechBubble.startPagedBubble(text, bubbleTime, speaker);
        GameView.panel.hide();
    }

    /// <summary>A menu that can't be closed without an answer.</summary>
    private void handleValueMenu(Message msg)
    {
        DataReader reader = msg.reader;
        // This text isn't shown, but the count stands behind it.
        reader.readUTF();
        int count = reader.readByte();
        var menu = new ObjectList<Command>();
        for (int i = 0; i < count; i++)
        {
            string caption = reader.readUTF();
            // The short after each caption is the value that its row carries.
            menu.addElement(new Command(caption, GameView.instance, CanvasAction.valueMenuRow, reader.readShort()));
        }
        GameView.menu.startAtMarked(menu);
    }

    private void handleSingleMenu(Message msg)
    {
        var menu = new ObjectList<Command>();
        menu.addElement(new Command(msg.reader.readUTF(), GameView.instance, CanvasAction.singleMenuRow, null));
        if (AnsweredMenus.take(AnsweredMenus.anybody)) return;
        // Unlike in handleOpenUiMenu, the menu opens even if no speaker is found.
        GameView.menu.startAt(menu, speaker: GameScreen.askedNpc ?? Char.myChar().npcFocus);
    }
}
