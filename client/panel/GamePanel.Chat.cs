/*
 * Shows the list of chat channels, the world channel's recent lines and one private chat as
 * bubbles. selectChatChannel leads from row 0 to the world channel and from other rows to
 * openPrivateChat, after storing the channel's key in chatPartner, which the private chat's
 * methods use to look up their lines. In the world channel, message n stands in row n + 1 because
 * row 0 is the switch. New world lines enter through addWorldChatMessage, which also keeps the
 * mark on its message.
 */
namespace Vorlan;

// The world channel, and private chats with a channel for each player.
public partial class GamePanel
{
    private const string worldChannel = "Chat thế giới";
    private const string showWorldChatSetting = "viewchat";
    private const int maxWorldChat = 20;
    private const int bubbleLineHeight = 12;

    /// <summary>The channels by their name; the world's is the first.</summary>
    public OrderedDictionary<string, ChatTab> chatTabs = new();
    /// <summary>Name of the private channel that is open.</summary>
    public string chatPartner = "";
    /// <summary>The last lines of the world channel, the newest first.</summary>
    public ObjectList<TimedNotice> worldChatList = new();
    /// <summary>Lines of the world channel also show on the game screen.</summary>
    public bool viewWorldChat
    {
        // The stored setting is read once, on the first get, and any byte but 0 means on. The
        // setter changes only the value in memory; selectWorldChatRow does the saving.
        get => worldChatShown ??= LocalStore.loadByteRecord(showWorldChatSetting) != 0;
        set => worldChatShown = value;
    }

    private bool? worldChatShown;

    public void addWorldChatMessage(TimedNotice notice)
    {
        worldChatList.insertElementAt(notice, 0);
        // The list holds at most 20 lines, so the insertion that makes it 21 drops the one at
        // index 20, the oldest.
        if (worldChatList.size() > maxWorldChat) worldChatList.removeElementAt(maxWorldChat);
        if (type != worldChatType) return;
        bool isLast = selected >= maxWorldChat;
        // The insertion pushed each message down a row, so a mark on row 5 moves to row 6. Row 20
        // held the oldest message, which has just been dropped, so its mark goes. A mark on the
        // switch, or none, stays as it is.
        list.moveMark(selected < 1 ? selected : isLast ? -1 : selected + 1);
    }

    // World channel. The first row switches it on and off.

    public void openWorldChat() => openList(worldChatType);

    public void refreshWorldChatRows() => resizeList(worldChatList.size() + 1);

    public void paintWorldChat(Graphics g)
    {
        clipToList(g);
        int lines = worldChatList.size();
        if (lines == 0) paintEmptyList(g, TextTable.noMessage, shift: faceCell);
        paintWorldChatSwitch(g);
        (int first, int end) = visibleRows(lines + 1);
        // Starts at 1 even when row 0 is visible, since the switch is painted separately. A line
        // without a sender leaves its row blank.
        for (int i = Math.Max(1, first); i < end; i++)
        {
            int y = rowTop(i);
            if (worldChatList.items[i - 1] is not { sender: { } sender } line) continue;
            fillFaceRow(g, i);
            paintPlayerFace(g, sender.avatarImageId, sender.head, y);
            int room = listW - faceTextX - 2;
            paintPlayerName(g, GameFont.tahoma7bGreen2, sender.name, listX + faceTextX, y, room, sender.hasBadgeZero);
            (line.senderFlag ? GameFont.tahoma7Red : GameFont.tahoma7Blue).drawStringFit(g, line.message, listX + faceTextX, y + 11, GameFont.LEFT, room);
        }
        paintScrollArrows(g);
    }

    private void paintWorldChatSwitch(Graphics g)
    {
        int y = rowTop(0);
        g.setColor(colorRow);
        g.fillRect(listX, y, listW, rowH - 1);
        paintSmallButton(g, viewWorldChat ? TextTable.selectToHide : TextTable.selectToShow, y, selected == 0);
        string hint = viewWorldChat ? TextTable.hideWorldChatHint : TextTable.showWorldChatHint;
        GameFont.tahoma7Grey.drawStringFit(g, hint, listX + 5, y + 8, GameFont.LEFT, listW - 50);
    }

    public void selectWorldChatRow()
    {
        if (selected == 0)
        {
            viewWorldChat = !viewWorldChat;
            LocalStore.saveSwitch(showWorldChatSetting, viewWorldChat);
            if (GameView.isTouch) selected = -1;
            return;
        }
        // Row 1 is message 0. When there is no message for the row, the method ends without
        // opening a menu.
        if (worldChatList.elementAt(selected - 1) is not { } line) return;
        ObjectList<Command> commands = new();
        commands.addElement(new Command(TextTable.chat, this, PanelAction.chat, line.sender));
        commands.addElement(new Command(TextTable.makeFriend, this, PanelAction.addFriend, line.sender));
        commands.addElement(new Command(TextTable.goTo, this, PanelAction.goToPlayer, line.sender));
        openRowMenu(commands);
        showChatMessageInfo(line);
    }

    public void showChatMessageInfo(TimedNotice notice)
    {
        // Name and message pass through MarkupLine.plain one by one, before the description's own
        // codes are joined to them. A missing sender gives an empty name.
        string text = "|0|1|" + MarkupLine.plain(notice.sender?.name ?? "") + "\n\n--\n|5|" + MarkupLine.plain(notice.message);
        showDetail(text, notice.sender, notice.sender?.hasBadgeZero == true);
    }

    // Channels.

    public void paintChatChannels(Graphics g)
    {
        clipToList(g);
        (int first, int end) = visibleRows(chatTabs.Count);
        for (int i = first; i < end; i++)
        {
            ChatTab channel = chatTabs.GetAt(i).Value;
            string name = i == 0 ? TextTable.worldChat : channel.name;
            paintCaptionRow(g, i, name);
            // Blinks by painting the caption again in red over the normal one, during ticks 16 to
            // 29 of every 30.
            if (channel.unread && GameView.gameTick % 30 > 15) paintCaption(g, GameFont.tahoma7bRed, name, rowTop(i) + 6);
        }
        paintScrollArrows(g);
    }

    public void selectChatChannel()
    {
        if (selected == 0)
        {
            openWorldChat();
        }
        else if (selected > 0 && selected < chatTabs.Count)
        {
            chatPartner = chatTabs.GetAt(selected).Key;
            openPrivateChat();
        }
    }

    public bool hasUnreadChat()
    {
        for (int i = 0; i < chatTabs.Count; i++)
        {
            if (chatTabs.GetAt(i).Value.unread) return true;
        }
        return false;
    }

    public void clearUnread(string name)
    {
        if (chatTabs.TryGetValue(name, out ChatTab? channel)) channel.unread = false;
    }

    // Private chat.

    private ObjectList<TimedNotice>? privateLines => chatTabs.TryGetValue(chatPartner, out ChatTab? channel) ? channel.messages : null;

    public void openPrivateChat()
    {
        // The channel counts as read from the moment it opens, before its rows are set up.
        clearUnread(chatPartner);
        type = privateChatType;
        initType(0);
        setUpList(privateLines?.size() ?? 0);
    }

    /// <summary>The channel's partner, known from what they said.</summary>
    private int findPartnerId()
    {
        if (privateLines is { } messages)
        {
            foreach (TimedNotice message in messages.items)
            {
                // Own lines are skipped, so a channel in which the partner hasn't spoken yet
                // yields nobody.
                if (message.sender is { } sender && sender.charId != Char.myChar().charId) return sender.charId;
            }
        }
        return nobody;
    }

    /// <summary>Bubbles: the own lines on the right, those of the partner on the left, the time beside them.</summary>
    public void paintPrivateChat(Graphics g)
    {
        clipToList(g);
        if (privateLines is not { } messages || messages.size() == 0)
        {
            paintEmptyList(g, TextTable.noMessage, shift: faceCell);
            paintScrollArrows(g);
            return;
        }
        int y = listY + 2;
        int count = Math.Min(rowCount, messages.size());
        // Bubbles differ in height, so each top follows from the heights above it plus a gap of 7.
        // Hidden bubbles must be measured too, or the later ones would move up.
        for (int i = 0; i < count; i++) y += paintBubble(g, messages.items[i], rowLine(i), y) + 7;
        // Replaces a limit based on equal rows: content that ends 300 below listY in a list 200
        // high can scroll by 100.
        scrollLimit = Math.Max(0, y - listY - listH);
        paintScrollArrows(g);
    }

    /// <summary>Returns the height of the bubble's text.</summary>
    private int paintBubble(Graphics g, TimedNotice message, NumberLine time, int y)
    {
        GameFont font = GameFont.tahoma7;
        // The 60 pixels held back leave room for the time beside the bubble.
        string[] lines = font.splitToLines(message.message, listW - 60);
        int width = 0;
        foreach (string line in lines) width = Math.Max(width, font.getWidth(line));
        int height = lines.Length * (font.getHeight() + 2);
        // Skips only the drawing; the caller still needs the height to place the next bubble.
        if (!isBubbleVisible(y, height)) return height;
        if (time.isOld(chatPartner, message.createdAt.Ticks)) time.text = message.createdAt.ToString("HH:mm");
        bool isOwn = message.sender?.charId == Char.myChar().charId;
        // A message without a sender compares as not own and goes to the left.
        int x = isOwn ? listX + listW - width - 12 : listX + 2;
        // Both times keep 3 pixels from the bubble: the left one starts at listX + 2 and is width
        // + 10 wide, so it ends at listX + width + 12.
        if (isOwn) font.drawString(g, time.text, x - 3, y, GameFont.RIGHT);
        else font.drawString(g, time.text, listX + width + 15, y, GameFont.LEFT);
        g.setColor(0x664400);
        // The white shape lies one pixel inside the dark one, which leaves a thin border.
        g.fillRoundedRect(x, y, width + 10, height + 4, 8);
        g.setColor(0xFFFFFF);
        g.fillRoundedRect(x + 1, y + 1, width + 8, height + 2, 7);
        for (int i = 0; i < lines.Length; i++) font.drawString(g, lines[i], x + 5, y + 2 + bubbleLineHeight * i, GameFont.LEFT);
        return height;
    }

    /// <summary>
    /// The 4 is the frame's extra height around the text. With listY 50 and scrollY 100, a bubble
    /// at y 130 with height 12 ends at 146, above the visible edge at 150, and isn't drawn.
    /// </summary>
    private bool isBubbleVisible(int y, int height) => y + height + 4 > listY + scrollY && y < listY + scrollY + listH;
}
