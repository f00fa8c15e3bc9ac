namespace Vorlan;

/// <summary>Says the same again and again: on the map, to the world, or to everybody on the map in turn.</summary>
public class AutoChat : ActionListener, ChatInputListener
{
    private const string compliment = "Bạn thật tuyệt vời!";
    private const int shortestMapDelay = 5000;
    private const int worldChatPrice = 5;
    private const int unpaidRetryMs = 1000;
    private const int burstPauseMs = 150;
    private const int inboxPauseMs = 2000;

    public static readonly AutoChat instance = new();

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
    public long worldChatLastTime;
    public string worldChatText = "";
    /// <summary>Numbers the lines to the world.</summary>
    public int worldChatCount;
    /// <summary>Gems when the last line was sent: the server takes some for a line that it passes on.</summary>
    public int lastGemTotal;

    // The burst sends the world chat's text quickly, until so many lines have been paid for.

    public bool worldSpamOn;
    public int worldSpamCharged;
    public int worldSpamLimit;

    public bool inboxOn;
    /// <summary>Ids of the players who get the next private lines.</summary>
    public readonly ObjectList<int> inboxQueue = new();
    public string inboxText = "";
    public long inboxLastTime;
    public int inboxCount;

    public bool saveOptions;

    public AutoChat() => loadOptions();

    public void show()
    {
        loadOptions();
        var menu = new AddOnMenu(this);
        menu.add("Auto Chat\n" + delayText(mapChatOn, mapChatDelay), ChatAction.map);
        menu.add("Auto Chat Thế Giới\n" + delayText(worldChatOn, worldChatDelay), ChatAction.world);
        menu.add("Auto Spam Chat Thế Giới\n" + (worldSpamOn ? $"[{worldSpamCharged}/{worldSpamLimit}]" : "[OFF]"), ChatAction.spam);
        menu.addSwitch("Lưu Cài Đặt", saveOptions, ChatAction.save);
        menu.open();
    }

    private static string delayText(bool isOn, long delay) =>
        isOn ? "[" + TextUtils.formatNumberGrouped(delay) + " mili giây]" : "[OFF]";

    public void perform(int action, object? param)
    {
        switch (action)
        {
            case ChatAction.map when !mapChatOn:
                askText(mapTextPrompt, mapChatText);
                break;
            case ChatAction.map:
                mapChatOn = false;
                AddOn.tellSwitch("Auto Chat", false);
                keepOptions();
                break;
            case ChatAction.world when !worldChatOn:
                askText(worldTextPrompt, worldChatText);
                break;
            case ChatAction.world:
                stopWorldChat();
                AddOn.tellSwitch("Auto Chat Thế Giới", false);
                break;
            case ChatAction.spam when !worldSpamOn:
                askText(spamTextPrompt, "");
                break;
            case ChatAction.spam:
                worldSpamOn = false;
                AddOn.tellSwitch("Auto Spam Chat Thế Giới", false);
                break;
            case ChatAction.inbox:
                inboxOn = !inboxOn;
                if (inboxOn) inboxText = compliment.TrimEnd('!');
                AddOn.tellSwitch("Auto Inbox", inboxOn);
                keepOptions();
                break;
            case ChatAction.save:
                saveOptions = !saveOptions;
                AddOn.tellSwitch("Lưu Cài Đặt", saveOptions);
                LocalStore.saveSwitch(Record.save, saveOptions);
                keepOptions();
                break;
        }
    }

    private void askText(string[] prompt, string text)
    {
        AddOn.ask(this, prompt, TextField.ANY);
        AutoPlayPanel.instance.inputBox.textField.setText(text);
    }

    /// <summary>Each chat asks for its text first, then for a number.</summary>
    public void onChatFromMe(string text, string to)
    {
        if (!AddOn.isAnswer(text)) return;
        if (AddOn.isAsked(mapTextPrompt))
        {
            mapChatText = text;
            AddOn.ask(this, mapDelayPrompt, TextField.NUMERIC);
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

        bool isCount = AddOn.isAsked(spamCountPrompt);
        bool isMapDelay = AddOn.isAsked(mapDelayPrompt);
        if (!isCount && !isMapDelay && !AddOn.isAsked(worldDelayPrompt)) return;
        AutoPlayPanel.instance.closeAddOnInput();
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
        mapChatDelay = delay;
        mapChatOn = true;
        AddOn.tell("Auto Chat: " + TextUtils.formatNumberGrouped(Math.Max(delay, shortestMapDelay)) + " mili giây");
        keepOptions();
    }

    private void startWorldChat(int delay)
    {
        worldChatDelay = delay;
        worldChatOn = true;
        worldSpamOn = false;
        AddOn.tell("Auto Chat Thế Giới: " + TextUtils.formatNumberGrouped(delay) + " mili giây");
        keepOptions();
    }

    /// <summary>The menu reads the stored switches again, so they must know of it.</summary>
    private void stopWorldChat()
    {
        worldChatOn = false;
        keepOptions();
    }

    private void startSpam(int lines)
    {
        worldSpamLimit = lines;
        worldSpamCharged = 0;
        stopWorldChat();
        worldSpamOn = true;
        lastGemTotal = Char.myChar().getTotalGems();
        AddOn.tell("Spam Chat Thế Giới: " + lines + " lần");
    }

    public void onCancelChat()
    {
    }

    public void update()
    {
        if (mapChatOn) chatOnMap();
        if (worldChatOn) chatWithWorld();
        if (worldSpamOn) spamWorld();
        if (inboxOn) writeToPlayers();
    }

    private void chatOnMap()
    {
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
        if (gems < worldChatPrice)
        {
            stopWorldChat();
            AddOn.tell("Bạn không đủ ngọc để chat!");
            return;
        }
        if (worldChatDelay <= 0) worldChatDelay = shortestMapDelay;
        long now = SystemUtils.currentTimeMillis();
        bool isUnpaid = gems == lastGemTotal && now - worldChatLastTime > unpaidRetryMs;
        if (isUnpaid || now - worldChatLastTime > worldChatDelay) sendWorldLine(now, gems);
    }

    private void spamWorld()
    {
        int gems = Char.myChar().getTotalGems();
        if (gems < worldChatPrice || worldSpamCharged >= worldSpamLimit)
        {
            worldSpamOn = false;
            return;
        }
        if (gems != lastGemTotal)
        {
            lastGemTotal = gems;
            worldSpamCharged++;
        }
        long now = SystemUtils.currentTimeMillis();
        if (now - worldChatLastTime >= burstPauseMs) sendWorldLine(now, gems);
    }

    private void sendWorldLine(long now, int gems)
    {
        worldChatLastTime = now;
        worldChatCount++;
        lastGemTotal = gems;
        RequestService.getInstance().sendWorldChat(numbered(worldChatCount, orCompliment(ref worldChatText)));
    }

    private void writeToPlayers()
    {
        foreach (Char character in GameScreen.chars.items)
        {
            if (isInboxTarget(character) && !inboxQueue.contains(character.charId)) inboxQueue.addElement(character.charId);
        }
        long now = SystemUtils.currentTimeMillis();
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

    private static string orCompliment(ref string text) => text.Length > 0 ? text : text = compliment;

    /// <summary>The server drops lines that repeat, so each has a number of its own.</summary>
    private static string numbered(int count, string text) => $"{count}: {text} {Util.randomRange(100000, 999999)}";

    public void loadOptions()
    {
        saveOptions = AddOn.isStored(Record.save);
        if (!saveOptions) return;
        mapChatOn = AddOn.isStored(Record.map);
        worldChatOn = AddOn.isStored(Record.world);
        inboxOn = AddOn.isStored(Record.inbox);
        if (mapChatOn) mapChatDelay = loadDelay(Record.mapDelay);
        if (worldChatOn) worldChatDelay = loadDelay(Record.worldDelay);
    }

    public void storeOptions()
    {
        LocalStore.saveSwitch(Record.map, mapChatOn);
        LocalStore.saveSwitch(Record.world, worldChatOn);
        LocalStore.saveSwitch(Record.inbox, inboxOn);
        if (mapChatOn) LocalStore.saveString(Record.mapDelay, mapChatDelay.ToString());
        if (worldChatOn) LocalStore.saveString(Record.worldDelay, worldChatDelay.ToString());
    }

    private void keepOptions()
    {
        if (saveOptions) storeOptions();
    }

    /// <summary>A delay that can't be read becomes the shortest one.</summary>
    private static long loadDelay(string record) =>
        long.TryParse(LocalStore.loadString(record), out long delay) && delay > 0 ? delay : shortestMapDelay;

    private static class Record
    {
        public const string save = "AutoChatIsSaveRms";
        public const string map = "AutoChatIsAutoChatPublic";
        public const string world = "AutoChatIsAutoChatGlobal";
        public const string inbox = "AutoChatIsAutoChatInbox";
        public const string mapDelay = "AutoChatDelayChatPublic";
        public const string worldDelay = "AutoChatDelayChatGlobal";
    }

    private static class ChatAction
    {
        public const int map = 1;
        public const int world = 2;
        public const int spam = 3;
        public const int inbox = 4;
        public const int save = 5;
    }
}
