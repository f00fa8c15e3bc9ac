/*
 * Turns the server's questions, invitations, notices and chat lines into dialogs, bubbles and
 * ticker lines. Each handler takes its fields from the message in the order they were sent and
 * only then touches the screen, usually ending the wait dialog first, since the message may be the
 * answer the player is waiting for. Alerts and notices also leave their time in LinkState.now.
 * Chat lines and notifications build records for their lists, with readSpeaker filling in who
 * spoke.
 */
namespace Vorlan;

/// <summary>Questions, invitations, notices and chat lines.</summary>
public partial class Controller
{
    private void handleTextInput(Message msg)
    {
        string prompt = msg.reader.readUTF();
        short id = msg.reader.readShort();
        GameView.endWaiting();
        GameView.endWaitDialog();
        // The id goes along as the argument of sendInput, next to the text field that the dialog
        // shows.
        var send = new Command(TextTable.accept, GameView.instance, CanvasAction.sendInput, id);
        GameView.inputDialog.show(prompt, send, TextField.ANY);
    }

    private void handleYesNoQuestion(Message msg)
    {
        // Only 0 brings a question. With any other value no text is read, and the message just
        // closes the menu and the wait dialog.
        bool isQuestion = msg.reader.readByte() == 0;
        string question = isQuestion ? msg.reader.readUTF() : "";
        // This second text isn't shown, but it must be read, or CommandTable would report unread
        // bytes.
        if (isQuestion) msg.reader.readUTF();

        GameView.menu.shown = false;
        GameView.endWaitDialog();
        if (!isQuestion) return;
        var yes = new Command(TextTable.yes, GameView.instance, CanvasAction.closeQuestion, null);
        var no = new Command(TextTable.no, GameView.instance, CanvasAction.closeQuestion, null);
        GameView.startYesNoDialog(question, yes, no);
    }

    /// <summary>A large bubble at the centre of the screen, with a link if the server gives one.</summary>
    private void handleLargeMessage(Message msg)
    {
        const int plain = 0;
        const int withLink = 1;
        const int openLink = 1000;
        const int closeAction = 1001;
        DataReader reader = msg.reader;
        short avatar = reader.readShort();
        string text = reader.readUTF();
        int kind = reader.readByte();
        string link = kind == withLink ? reader.readUTF() : "";
        string caption = kind == withLink ? reader.readUTF() : "";

        GameView.endWaitDialog();
        // The NPC stands nowhere on the map; it is made only to give the bubble its avatar.
        SpeechBubble.startScrollBubble(text, bubbleTime, new Npc(-1, 0, 0, 0, 0, 0) { avatarImageId = avatar });
        SpeechBubble bubble = SpeechBubble.scrollBubble!;
        int centre = GameView.width / 2;
        int y = GameView.height - 35;
        // A kind other than 0 or 1 gets neither command here, only the bubble with its text.
        if (kind == plain) bubble.leftCommand = new Command(TextTable.close, bubble, closeAction, null, centre - 35, y);
        if (kind == withLink)
        {
            // The two commands sit on either side of the centre: on a width of 320 the link starts
            // at 85 and the close command at 171.
            bubble.leftCommand = new Command(caption, bubble, openLink, link, centre - 75, y);
            bubble.rightCommand = new Command(TextTable.close, bubble, closeAction, null, centre + 11, y);
        }
    }

    private void handleDuelInvitation(Message msg)
    {
        sbyte kind = msg.reader.readByte();
        int inviterId = msg.reader.readInt();
        // Not used, but it lies before the text, so skipping this read would make readUTF start
        // four bytes too early.
        msg.reader.readInt();
        string text = msg.reader.readUTF();
        GameScreen.getInstance().showInviteDialog(inviterId, text, kind);
    }

    private void handleClanInvitation(Message msg)
    {
        string question = msg.reader.readUTF();
        int clanId = msg.reader.readInt();
        int inviteCode = msg.reader.readInt();
        GameView.endWaitDialog();
        GameScreen.getInstance().showConfirmDialog(question, clanId, inviteCode);
    }

    /// <summary>An alert also ends a login that is under way.</summary>
    private void handleAlert(Message msg)
    {
        string text = msg.reader.readUTF();
        ServerSelectScreen.serverState = 2;
        if (GameView.currentScreen is LoginScreen) GameView.serverSelectScreen.switchToMe();
        stopWaiting(text);
        InfoDialog.hide();
        // An alert sets both times, while handleNotice sets only noticeAt.
        LinkState.now.toldAt = LinkState.now.noticeAt = SystemUtils.currentTimeMillis();
    }

    /// <summary>Also the only answer to some requests: "Your bag is full" ends a wait.</summary>
    private void handleNotice(Message msg)
    {
        GameScreen.mainTicker.addInfo(msg.reader.readUTF());
        LinkState.now.noticeAt = SystemUtils.currentTimeMillis();
        // During a map change the wait dialog stays, because a notice that arrives meanwhile
        // doesn't mean that the map is there.
        if (GameView.isWaiting() && !Char.isChangingMap) GameView.endWaitDialog();
    }

    private void handleChatLine(Message msg)
    {
        DataReader reader = msg.reader;
        string name = reader.readUTF();
        string line = Util.filterText(reader.readUTF());
        bool hasSpeaker = name != "";
        // An empty name means that neither the speaker's fields nor the byte after them are in the
        // message. The line then goes to the main ticker instead of the second one.
        Char? speaker = hasSpeaker ? readSpeaker(reader, name) : null;
        bool isPlainName = hasSpeaker && reader.readByte() == 0;

        GameView.endWaitDialog();
        if (speaker == null)
        {
            GameScreen.mainTicker.addInfo(line);
            return;
        }
        GameScreen.secondTicker.addInfoFrom(line, speaker, isPlainName);
        if (GameView.panel is { isShow: true, type: GamePanel.worldChatType }) GameView.panel.refreshWorldChatRows();
    }

    /// <summary>
    /// The initialisers run from top to bottom and each reads from the message, so their order is
    /// the order of the fields sent and must not be rearranged.
    /// </summary>
    private static Char readSpeaker(DataReader reader, string name) => new()
    {
        name = name,
        charId = reader.readInt(),
        head = reader.readShort(),
        avatarImageId = reader.readShort(),
        body = reader.readShort(),
        bag = reader.readShort(),
        leg = reader.readShort(),
        hasBadgeZero = reader.readBoolean(),
    };

    /// <summary>The panel's list of notifications; those that count as read have a record of their own.</summary>
    private void handleNotifications(Message msg)
    {
        const int noRecord = -1;
        DataReader reader = msg.reader;
        // Six bytes is the least an entry can take: two for the id and two for the length of each
        // text. An entry with both texts empty is exactly that long.
        var notices = new NotificationRecord[readCount(reader, 6)];
        for (int i = 0; i < notices.Length; i++)
        {
            short id = reader.readShort();
            // Whether a notice is read isn't sent; it comes from the local store, under the id as
            // text. A stored value of -1 counts as no record.
            bool isRead = LocalStore.loadByteRecord(id.ToString()) != noRecord;
            notices[i] = new NotificationRecord { id = id, title = reader.readUTF(), text = reader.readUTF(), isRead = isRead };
        }
        // The list is replaced only once all entries are read, so a message that breaks off leaves
        // the old list whole.
        replaceAll(GamePanel.notices, notices);
    }

    private void handleDeleteAccountEntry(Message msg) => SoundManager.showDeleteAccount = msg.reader.readByte() != 0;
}
