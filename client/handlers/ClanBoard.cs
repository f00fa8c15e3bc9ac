/*
 * Reads messages for the clan board and places them there. readClanMessage turns the bytes into a
 * ClanMessage, whose last fields depend on its type; putOnBoard adds the buttons the player may
 * use, sets the unseen mark and passes the message to the panel. handleClanMessage does this for a
 * single message, and handleOwnClan uses the same two methods for a whole list.
 */
namespace Vorlan;

/// <summary>The messages on the own clan's board.</summary>
public partial class Controller
{
    private void handleClanMessage(Message msg)
    {
        InfoDialog.hide();
        (ClanMessage message, bool goesToTop) = readClanMessage(msg.reader);
        putOnBoard(message, 0, goesToTop);
        if (GameView.panel.clanMessageView) GameView.panel.refreshClanTab();
    }

    /// <summary>Reads a message; some bean requests go to the top again when beans have come.</summary>
    private static (ClanMessage message, bool goesToTop) readClanMessage(DataReader reader)
    {
        // The sent time is short by this amount: 700,000,000 becomes 1,700,000,000. The sum is
        // taken in an int and wraps below zero once the sent value exceeds 1,147,483,647.
        const int timeBase = 1_000_000_000;
        var message = new ClanMessage
        {
            type = reader.readByte(),
            id = reader.readInt(),
            playerId = reader.readInt(),
            senderName = reader.readUTF(),
            hasBadge = reader.readBoolean(),
            role = reader.readByte(),
            time = unchecked(reader.readInt() + timeBase),
        };
        bool goesToTop = false;
        switch (message.type)
        {
            case ClanPost.CHAT:
                message.chatLines = wrapClanChat(reader.readUTF());
                message.color = reader.readByte();
                break;
            case ClanPost.BEAN_REQUEST:
                message.beansReceived = reader.readByte();
                message.beansRequested = reader.readByte();
                goesToTop = reader.readByte() == 1;
                break;
        }
        return (message, goesToTop);
    }

    private static string[] wrapClanChat(string text)
    {
        // A text is measured against a narrower width than it is broken at: in a panel 200 wide,
        // up to 140 stays one line and longer text is split at 190.
        bool fits = GameFont.tahoma7.getWidth(text) <= GamePanel.panelWidth - 60;
        return fits ? [text] : GameFont.tahoma7.splitToLines(text, GamePanel.panelWidth - 10);
    }

    /// <summary>Puts a message on the board, and marks that it waits to be seen unless the player looks at the board.</summary>
    private static void putOnBoard(ClanMessage message, int position, bool goesToTop)
    {
        var me = Char.myChar();
        bool isNews = message.type == ClanPost.CHAT || goesToTop;
        switch (message.type)
        {
            case ClanPost.JOIN_REQUEST when me.clanRole == ClanRole.LEADER:
                message.options = [TextTable.cancel, TextTable.receive];
                isNews = true;
                break;
            case ClanPost.BEAN_REQUEST:
                // The donate button is for someone else's request that is still open, such as 3 of
                // 5 beans; at 5 of 5 it is left out.
                if (message.playerId != me.charId && message.beansReceived < message.beansRequested) message.options = [TextTable.donate];
                if (GameView.panel.currClanMessage?.id == message.id)
                {
                    GameView.panel.setReceivedCount(message.beansReceived, message.beansRequested);
                }
                break;
        }
        // Outside the GameScreen a message counts as seen, so no mark is set there.
        bool isSeen = GameView.currentScreen is not GameScreen || GameView.panel is { isShow: true, isClanTab: true };
        GameScreen.clanMessageMark = isNews && !isSeen;
        GameView.panel.addClanMessage(message, position, goesToTop);
    }
}
