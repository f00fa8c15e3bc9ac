/*
 * Repeats chat lines by itself in four ways: on the map, to the world at a steady pace, to the
 * world as a burst of a set number of paid lines, and privately to players nearby. The menu's
 * perform asks for a text, onChatFromMe then asks for a number, and only a valid number starts the
 * chat. From then on update, called on each tick, sends whatever is due by comparing times. Steady
 * world chat and burst share their text, last time and count of unpaid lines, so starting one ends
 * the other. Both recognise that a line was passed on by a drop in the character's gems.
 */
namespace Vorlan;

/// <summary>Says the same again and again: on the map, to the world, or to everybody on the map in turn.</summary>
public class AutoChat : ActionListener, ChatInputListener, AddOnPart
{
    private const string compliment = "Bạn thật tuyệt vời!";
    /// <summary>
    /// The lower bound for the map, and for both chats the value used when a delay is missing.
    /// </summary>
    private const int shortestMapDelay = 5000;
    /// <summary>A line that hasn't been charged for by then wasn't passed on.</summary>
    private const int chargeMs = 4000;
    /// <summary>
    /// Limits the wait to 4000 &lt;&lt; 4, which is 64,000 ms.
    /// </summary>
    private const int mostDoublings = 4;
    private const int burstPauseMs = 150;
    private const int inboxPauseMs = 2000;

    public static readonly AutoChat instance = new();

    /// <summary>
    /// Answers are matched to questions by the first text, so the titles must differ from one
    /// another.
    /// </summary>
    public readonly string[] mapDelayPrompt = ["Nhập delay chat:", "Mili giây (>=5000ms)"];
    public readonly string[] worldDelayPrompt = ["Nhập delay chat thế giới:", "Mili giây (>=5000ms)"];
    public readonly string[] mapTextPrompt = ["Nhập nội dung chat:", "nội dung"];
    public readonly string[] worldTextPrompt = ["Nhập nội dung chat thế giới:", "nội dung"];
    public readonly string[] spamCountPrompt = ["Nhập số lần spam", "Số lần"];
    public readonly string[] spamTextPrompt = ["Nhập nội dung spam chat thế giới:", "nội dung"];

    public bool mapChatOn;
    public long mapChatDelay;
    public long mapChatLastTime;
    public string mapChatText = "";

    public bool worldChatOn;
    public long worldChatDelay;
    /// <summary>
    /// Written by both the steady chat and the burst, so the one started second still keeps its
    /// distance from the other's last line.
    /// </summary>
    public long worldChatLastTime;
    public string worldChatText = "";
    /// <summary>Numbers the lines to the world.</summary>
    public int worldChatCount;
    /// <summary>Gems when the last line was sent: the server takes some for a line that it passes on.</summary>
    public int lastGemTotal;

    // The burst sends the world chat's text quickly, until so many lines have been paid for.

    public bool worldSpamOn;
    /// <summary>
    /// Counts lines that were paid for, not lines that were sent; the burst ends when this reaches
    /// the limit.
    /// </summary>
    public int worldSpamCharged;
    public int worldSpamLimit;

    public bool inboxOn;
    /// <summary>Ids of the players who get the next private lines.</summary>
    public readonly ObjectList<int> inboxQueue = new();
    public string inboxText = "";
    public long inboxLastTime;
    public int inboxCount;

    public bool saveOptions;

    private readonly AddOnOptions options = new();
    /// <summary>Lines to the world since the last one that was paid for.</summary>
    private int unpaidLines;
    /// <summary>
    /// Rounds of the burst since the last charge; each one lengthens the wait before the next.
    /// </summary>
    private int unpaidRounds;
    /// <summary>
    /// worldChatCount keeps running between bursts, so this start value is needed to tell how many
    /// lines belong to the current one.
    /// </summary>
    private int countBeforeSpam;

    public AutoChat()
    {
        // The burst has no record and never resumes after a restart. Chats marked as costly end
        // when another character enters, while map and private chat go on.
        options.add(ChatAction.map, "Auto Chat", () => ref mapChatOn, Record.map);
        options.add(ChatAction.world, "Auto Chat Thế Giới", () => ref worldChatOn, Record.world, isCostly: true);
        options.add(ChatAction.spam, "Auto Spam Chat Thế Giới", () => ref worldSpamOn, isCostly: true);
        options.add(ChatAction.inbox, "Auto Inbox", () => ref inboxOn, Record.inbox);
        options.addSaving(ChatAction.save, "Lưu Cài Đặt", () => ref saveOptions, Record.save);
        // The options load switches before values, so the switch already has its stored state when
        // loadDelay looks at it.
        options.addValue(() => storeDelay(mapChatOn, Record.mapDelay, mapChatDelay), () => loadDelay(mapChatOn, Record.mapDelay, ref mapChatDelay));
        options.addValue(() => storeDelay(worldChatOn, Record.worldDelay, worldChatDelay), () => loadDelay(worldChatOn, Record.worldDelay, ref worldChatDelay));
        loadOptions();
    }

    public void show()
    {
        loadOptions();
        var menu = new AddOnMenu(this);
        menu.add("Auto Chat\n" + delayText(mapChatOn, mapChatDelay), ChatAction.map);
        menu.add("Auto Chat Thế Giới\n" + delayText(worldChatOn, worldChatDelay), ChatAction.world);
        menu.add("Auto Spam Chat Thế Giới\n" + (worldSpamOn ? $"[{worldSpamCharged}/{worldSpamLimit}]" : "[OFF]"), ChatAction.spam);
        options.addRow(menu, ChatAction.save);
        menu.open();
    }

    private static string delayText(bool isOn, long delay) =>
        isOn ? "[" + TextUtils.formatNumberGrouped(delay) + " mili giây]" : "[OFF]";

    public void perform(int action, object? param)
    {
        // A chat that is off needs a text before it can start. One that is on falls through to the
        // default and is simply turned off.
        switch (action)
        {
            case ChatAction.map when !mapChatOn:
                askText(mapTextPrompt, mapChatText);
                break;
            case ChatAction.world when !worldChatOn:
                askText(worldTextPrompt, worldChatText);
                break;
            case ChatAction.spam when !worldSpamOn:
                askText(spamTextPrompt, "");
                break;
            default:
                options.toggle(action);
                // Runs after the toggle, so it sees the new state and sets the text only when the
                // chat has just been switched on.
                if (action == ChatAction.inbox && inboxOn) inboxText = compliment.TrimEnd('!');
                break;
        }
    }

    private void askText(string[] prompt, string text)
    {
        AddOn.ask(this, prompt, TextField.ANY);
        // Has to follow the opening of the box, whose field it fills with the previous text for
        // editing.
        AutoPlayPanel.instance.inputBox.textField.setText(text);
    }

    /// <summary>Each chat asks for its text first, then for a number.</summary>
    public void onChatFromMe(string text, string to)
    {
        if (!AddOn.isAnswer(text)) return;
        if (AddOn.isAsked(mapTextPrompt))
        {
            // Kept even if the player cancels the next question; the chat itself stays as it was.
            mapChatText = text;
            AddOn.ask(this, mapDelayPrompt, TextField.NUMERIC);
            // Without this return, the checks below would find the title of the new question and
            // read the chat text as its number.
            return;
        }
        if (AddOn.isAsked(worldTextPrompt))
        {
            worldChatText = text;
            AddOn.ask(this, worldDelayPrompt, TextField.NUMERIC);
            return;
        }
        if (AddOn.isAsked(spamTextPrompt))
        {
            worldChatText = text;
            AddOn.ask(this, spamCountPrompt, TextField.NUMERIC);
            return;
        }

        // The questions are told apart before the box is closed, as isAsked looks at the title of
        // that box.
        bool isCount = AddOn.isAsked(spamCountPrompt);
        bool isMapDelay = AddOn.isAsked(mapDelayPrompt);
        if (!isCount && !isMapDelay && !AddOn.isAsked(worldDelayPrompt)) return;
        AutoPlayPanel.instance.closeAddOnInput();
        // Rejects 0 as well as text that is no int, and leaves the chat as it was.
        if (!int.TryParse(text, out int number) || number < 1)
        {
            GameView.startOkDialog(isCount ? "Số lần không hợp lệ!" : "Delay không hợp lệ!");
        }
        else if (isCount)
        {
            startSpam(number);
        }
        else if (isMapDelay)
        {
            startMapChat(number);
        }
        else
        {
            startWorldChat(number);
        }
    }

    private void startMapChat(int delay)
    {
        // Takes the number as typed: 3000 is stored, the notice says 5000, and chatOnMap raises
        // the field on its first run.
        mapChatDelay = delay;
        mapChatOn = true;
        AddOn.tell("Auto Chat: " + TextUtils.formatNumberGrouped(Math.Max(delay, shortestMapDelay)) + " mili giây");
        options.keep();
    }

    private void startWorldChat(int delay)
    {
        worldChatDelay = delay;
        worldChatOn = true;
        // Both chats count into unpaidLines, so they would spoil each other's reckoning if they
        // ran together.
        worldSpamOn = false;
        // Lets the chat begin with its normal delay rather than a lengthened one left from before.
        unpaidLines = 0;
        AddOn.tell("Auto Chat Thế Giới: " + TextUtils.formatNumberGrouped(delay) + " mili giây");
        options.keep();
    }

    private void startSpam(int lines)
    {
        worldSpamLimit = lines;
        worldSpamCharged = 0;
        countBeforeSpam = worldChatCount;
        worldChatOn = false;
        // The menu reads the stored switches again, so they must know of it.
        options.keep();
        worldSpamOn = true;
        unpaidLines = unpaidRounds = 0;
        // A fresh starting point, so that gems spent before the burst aren't taken for its
        // charges.
        lastGemTotal = Char.myChar().getTotalGems();
        AddOn.tell("Spam Chat Thế Giới: " + lines + " lần");
    }

    public void onCancelChat()
    {
    }

    public void changeCharacter() => options.changeCharacter();

    public void update()
    {
        if (mapChatOn) chatOnMap();
        if (worldChatOn) chatWithWorld();
        if (worldSpamOn) spamWorld();
        if (inboxOn) writeToPlayers();
    }

    private void chatOnMap()
    {
        // Repeated on each tick because a delay below the minimum can come from an answer as well
        // as from the store.
        mapChatDelay = Math.Max(mapChatDelay, shortestMapDelay);
        long now = SystemUtils.currentTimeMillis();
        if (now - mapChatLastTime > mapChatDelay)
        {
            mapChatLastTime = now;
            RequestService.getInstance().sendMapChat(orCompliment(ref mapChatText));
        }
    }

    private void chatWithWorld()
    {
        int gems = Char.myChar().getTotalGems();
        // Any drop in gems counts as payment here, and brings the pause back to the normal delay.
        if (gems < lastGemTotal) unpaidLines = 0;
        lastGemTotal = gems;
        if (gems < GamePanel.worldChatPrice)
        {
            worldChatOn = false;
            // The menu reads the stored switches again.
            options.keep();
            AddOn.tellEnd("Auto Chat Thế Giới", "Bạn không đủ ngọc để chat!");
            return;
        }
        if (worldChatDelay <= 0) worldChatDelay = shortestMapDelay;
        long now = SystemUtils.currentTimeMillis();
        // A line that costs nothing wasn't passed on: it is repeated, but later and later.
        long pause = unpaidLines == 0 ? worldChatDelay : repeatPause(unpaidLines - 1);
        // With no charge, the pauses after successive lines are 4, 8, 16, 32 and then 64 seconds,
        // whatever the chosen delay. The first charge ends this.
        if (now - worldChatLastTime > pause) sendWorldLine(now);
    }

    /// <summary>Sends no more lines than may still be paid for, waits for the charge, and makes up for what wasn't passed on.</summary>
    private void spamWorld()
    {
        int gems = Char.myChar().getTotalGems();
        if (gems < lastGemTotal)
        {
            // The player may have bought something as well.
            int underWay = worldChatCount - countBeforeSpam - worldSpamCharged;
            // If a line cost 5 gems, a drop of 12 would count as 2 lines. A smaller drop than the
            // price counts as 1, but never more are credited than are still under way, so a
            // purchase can't complete the burst by itself.
            int charged = Math.Min(Math.Max((lastGemTotal - gems) / GamePanel.worldChatPrice, 1), underWay);
            worldSpamCharged += charged;
            // A charge may arrive after its round was written off and the count reset, so the
            // result is kept from going below 0.
            unpaidLines = Math.Max(unpaidLines - charged, 0);
            unpaidRounds = 0;
        }
        lastGemTotal = gems;
        int missing = worldSpamLimit - worldSpamCharged;
        // Ends when all lines are paid for, or when the gems no longer cover another one.
        if (gems < GamePanel.worldChatPrice || missing <= 0)
        {
            worldSpamOn = false;
            return;
        }
        long now = SystemUtils.currentTimeMillis();
        // With a limit of 10 and 7 paid, 3 are missing: after 3 unpaid lines the burst waits. Each
        // charge lowers both numbers alike, so it goes on waiting for the rest instead of sending
        // too many.
        bool isRoundOver = unpaidLines >= missing;
        if (now - worldChatLastTime < (isRoundOver ? repeatPause(unpaidRounds) : burstPauseMs)) return;
        if (isRoundOver)
        {
            // The wait has passed without enough charges, so the open lines are taken as lost and
            // a new round may send as many as are missing. The next wait is twice as long, up to
            // the limit.
            unpaidLines = 0;
            unpaidRounds++;
        }
        sendWorldLine(now);
    }

    /// <summary>Doubles with each repeat, up to a minute.</summary>
    private static int repeatPause(int repeats) => chargeMs << Math.Min(repeats, mostDoublings);

    private void sendWorldLine(long now)
    {
        worldChatLastTime = now;
        // Raised for each line of either chat. It numbers the text and also tells the burst how
        // many lines are under way.
        worldChatCount++;
        unpaidLines++;
        RequestService.getInstance().sendWorldChat(numbered(worldChatCount, orCompliment(ref worldChatText)));
    }

    private void writeToPlayers()
    {
        // Fills the queue on each tick, even during the pause. An id is held only until its line
        // is sent, so players who stay on the map are added again and get their next line in turn.
        foreach (Char character in GameScreen.chars.items)
        {
            if (isInboxTarget(character) && !inboxQueue.contains(character.charId)) inboxQueue.addElement(character.charId);
        }
        long now = SystemUtils.currentTimeMillis();
        // At most one line goes out in a bit over two seconds, however many players wait.
        if (inboxQueue.size() == 0 || now - inboxLastTime <= inboxPauseMs) return;
        inboxLastTime = now;
        inboxCount++;
        RequestService.getInstance().sendPrivateChat(numbered(inboxCount, orCompliment(ref inboxText)), inboxQueue.firstElement());
        inboxQueue.removeElementAt(0);
    }

    /// <summary>Players and bosses with a capital, and the game's own people, get no private lines.</summary>
    public bool isInboxTarget(Char? character) =>
        character is { name: [var first, ..], isDollarNamed: false, isHashNamed: false }
        && !char.IsUpper(first) && first is not ('#' or '$');

    /// <summary>
    /// Also writes the compliment back into the caller's field. Texts aren't stored, so a chat that
    /// is switched on by loading starts with it.
    /// </summary>
    private static string orCompliment(ref string text) => text.Length > 0 ? text : text = compliment;

    /// <summary>The server drops lines that repeat, so each has a number of its own.</summary>
    private static string numbered(int count, string text) => $"{count}: {text} {Util.randomRange(100000, 999999)}";

    public void loadOptions() => options.load();

    public void storeOptions() => options.store();

    private static void storeDelay(bool isOn, string record, long delay)
    {
        // Skipped while the chat is off, which leaves the delay stored earlier untouched.
        if (isOn) LocalStore.saveString(record, delay.ToString());
    }

    /// <summary>A delay that can't be read becomes the shortest one.</summary>
    private static void loadDelay(bool isOn, string record, ref long delay)
    {
        // Text that is no number, 0 and negative values give 5000, while a positive one such as
        // 3000 is taken as it is. When the chat is off, the field isn't changed.
        if (isOn) delay = long.TryParse(LocalStore.loadString(record), out long stored) && stored > 0 ? stored : shortestMapDelay;
    }

    private static class Record
    {
        /// <summary>
        /// Keys of settings already stored for players; a changed name would make the old value
        /// read as missing.
        /// </summary>
        public const string save = "AutoChatIsSaveRms";
        public const string map = "AutoChatIsAutoChatPublic";
        public const string world = "AutoChatIsAutoChatGlobal";
        public const string inbox = "AutoChatIsAutoChatInbox";
        public const string mapDelay = "AutoChatDelayChatPublic";
        public const string worldDelay = "AutoChatDelayChatGlobal";
    }

    private static class ChatAction
    {
        /// <summary>
        /// Links a menu row to its case in perform and to its option, so no number may appear
        /// twice.
        /// </summary>
        public const int map = 1;
        public const int world = 2;
        public const int spam = 3;
        public const int inbox = 4;
        public const int save = 5;
    }
}
