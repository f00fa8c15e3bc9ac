namespace Vorlan;

/// <summary>Looks after the healing beans: eats them, asks the clan for them, gives them away and harvests them.</summary>
public class AutoBeanPanel : ActionListener, ChatInputListener
{
    private const int beanItemType = 6;
    private const int beanTreeNpc = 4;
    private const int fullBox = 20;
    private const int fullBag = 10;
    private const int moveToBox = 1;
    /// <summary>The clan may be asked once in five minutes.</summary>
    private const int requestPauseMs = 301000;

    public static readonly AutoBeanPanel instance = new();

    public readonly string[] hpPercentPrompt = ["Nhập %HP Pean", "%HP"];
    public readonly string[] mpPercentPrompt = ["Nhập %MP Pean", "%MP"];
    public readonly string[] hpPrompt = ["Nhập HP Pean", "HP"];
    public readonly string[] mpPrompt = ["Nhập MP Pean", "MP"];

    public bool autoRequest;
    public long lastRequestTime;
    public bool autoGive;
    public bool autoHarvest;

    // A bean is eaten at this share, or below this amount. The amounts count only beside a share that isn't 0.

    public int hpThreshold;
    public int hpPercent;
    public int mpThreshold;
    public int mpPercent;

    public bool saveSettings;
    /// <summary>The player wants beans for the disciple, too; nobody feeds it yet.</summary>
    public bool forDisciple;

    public AutoBeanPanel() => loadOptions();

    public void show()
    {
        loadOptions();
        var menu = new AddOnMenu(this);
        menu.addSwitch("Auto Đậu\nCho Đệ", forDisciple, BeanAction.disciple);
        menu.addSwitch("Xin Đậu", autoRequest, BeanAction.request);
        menu.addSwitch("Cho Đậu", autoGive, BeanAction.give);
        menu.addSwitch("Thu Đậu", autoHarvest, BeanAction.harvest);
        menu.add("Ăn Đậu Khi HP Dưới: " + TextUtils.formatNumberGrouped(hpThreshold) + "HP", BeanAction.hp);
        menu.add("Ăn Đậu Khi HP Dưới: " + hpPercent + "%", BeanAction.hpPercent);
        menu.add("Ăn Đậu Khi MP Dưới: " + TextUtils.formatNumberGrouped(mpThreshold) + "MP", BeanAction.mp);
        menu.add("Ăn Đậu Khi MP Dưới: " + mpPercent + "%", BeanAction.mpPercent);
        menu.addSwitch("Lưu Cài Đặt", saveSettings, BeanAction.save);
        menu.open();
    }

    public void perform(int action, object? param)
    {
        switch (action)
        {
            case BeanAction.request:
                toggle(ref autoRequest, "Xin Đậu");
                break;
            case BeanAction.give:
                toggle(ref autoGive, "Cho Đậu");
                break;
            case BeanAction.harvest:
                toggle(ref autoHarvest, "Thu Đậu");
                break;
            case BeanAction.hp:
                switchLimit(ref hpThreshold, hpPrompt, "0HP");
                break;
            case BeanAction.hpPercent:
                switchLimit(ref hpPercent, hpPercentPrompt, "0% HP");
                break;
            case BeanAction.mp:
                switchLimit(ref mpThreshold, mpPrompt, "0MP");
                break;
            case BeanAction.mpPercent:
                switchLimit(ref mpPercent, mpPercentPrompt, "0% MP");
                break;
            case BeanAction.save:
                saveSettings = !saveSettings;
                AddOn.tellSwitch("Lưu Cài Đặt", saveSettings);
                LocalStore.saveSwitch(Record.save, saveSettings);
                keepOptions();
                break;
            case BeanAction.disciple:
                forDisciple = !forDisciple;
                AddOn.tellSwitch("Auto Bơm Đậu Cho Đệ", forDisciple);
                break;
        }
    }

    private void toggle(ref bool option, string title)
    {
        option = !option;
        AddOn.tellSwitch(title, option);
        keepOptions();
    }

    /// <summary>Takes a limit away, or asks for one when there is none.</summary>
    private void switchLimit(ref int limit, string[] prompt, string none)
    {
        if (limit == 0)
        {
            AddOn.ask(this, prompt, TextField.NUMERIC);
            return;
        }
        limit = 0;
        AddOn.tell("Auto đậu: " + none);
        keepOptions();
    }

    public void onChatFromMe(string text, string to)
    {
        if (AddOn.isAnswer(text))
        {
            _ = takeAnswer(hpPercentPrompt, ref hpPercent, text) || takeAnswer(mpPercentPrompt, ref mpPercent, text)
                || takeAnswer(hpPrompt, ref hpThreshold, text) || takeAnswer(mpPrompt, ref mpThreshold, text);
        }
    }

    /// <summary>False when the answer is to another question.</summary>
    private bool takeAnswer(string[] prompt, ref int limit, string text)
    {
        if (!AddOn.isAsked(prompt)) return false;
        string unit = prompt[1];
        if (!int.TryParse(text, out int number))
        {
            AddOn.tell(unit + " không hợp lệ, vui lòng nhập lại");
        }
        else if (unit.StartsWith('%'))
        {
            limit = Math.Clamp(number, 1, 99);
            AddOn.tell("Auto pean khi " + unit[1..] + " dưới: " + limit + "%");
        }
        else
        {
            limit = number;
            AddOn.tell("Auto pean khi " + unit + " dưới: " + TextUtils.formatNumberGrouped(number) + unit);
        }
        keepOptions();
        AutoPlayPanel.instance.closeAddOnInput();
        return true;
    }

    public void onCancelChat()
    {
    }

    public void update()
    {
        if (autoRequest) requestStep();
        if (autoGive && GameView.gameTick % 20 == 0) donateStep();
        if (autoHarvest && MapTiles.mapId is 21 or 22 or 23) harvestStep();
        if (!Char.myChar().reviveOffered && GameView.gameTick % 20 == 0) eatStep();
    }

    public void requestStep()
    {
        long now = SystemUtils.currentTimeMillis();
        if (now - lastRequestTime >= requestPauseMs)
        {
            lastRequestTime = now;
            RequestService.getInstance().sendClanMessage(ClanMessage.BEAN_REQUEST, "", -1);
        }
    }

    /// <summary>Gives a bean to the newest request that still needs one.</summary>
    public void donateStep()
    {
        foreach (ClanMessage message in ClanMessage.messages.items)
        {
            bool isOpen = message.beansRequested != 0 && message.beansReceived != message.beansRequested;
            if (isOpen && message.senderName != Char.myChar().name)
            {
                RequestService.getInstance().sendClanDonation(message.id);
                return;
            }
        }
    }

    /// <summary>At home, fills the storage box from the bag and the bag from the tree.</summary>
    public void harvestStep()
    {
        if (GameView.gameTick % 100 != 0) return;
        var me = Char.myChar();
        int stock = 0;
        foreach (Item? item in me.boxItems) stock += isBean(item) ? item!.quantity : 0;
        int slot = Array.FindIndex(me.bagItems, isBean);
        if (stock < fullBox && slot >= 0) RequestService.getInstance().sendItemMove(moveToBox, slot);
        bool isFull = stock >= fullBox && GameScreen.beanCount >= fullBag;
        if (GameView.gameTick % 200 == 0 && !isFull && GameScreen.beanTree is { beanCount: > 0 }) harvestTree();
    }

    /// <summary>Picks the ripe beans as the tree's menu would, and closes that menu when it comes.</summary>
    public static void harvestTree()
    {
        RequestService.getInstance().requestMenuFromNpc(beanTreeNpc);
        RequestService.getInstance().confirmMenuById(beanTreeNpc, 0, 0);
        GameClock.start("bean tree", closeTreeMenu(), Char.myChar());
    }

    private static IEnumerator<int> closeTreeMenu()
    {
        const int stepMs = 50;
        const int patienceMs = 3000;
        for (int waited = 0; waited < patienceMs; waited += stepMs)
        {
            yield return stepMs;
            if (GameView.menu is { shown: true, commands.items: [{ action: CanvasAction.beanTreeMenuRow }, ..] })
            {
                GameView.menu.close();
                yield break;
            }
        }
    }

    private static bool isBean(Item? item) => item?.template.type == beanItemType;

    public void eatStep()
    {
        bool isNeeded = (hpPercent != 0 && isHpLow(hpThreshold, hpPercent)) || (mpPercent != 0 && isMpLow(mpThreshold, mpPercent));
        if (isNeeded && GameScreen.beanCount > 0) GameScreen.getInstance().useHealBean();
    }

    public long hpPercentNow() => Char.myChar().hp * 100 / Math.Max(Char.myChar().maxHp, 1);

    public long mpPercentNow() => Char.myChar().mp * 100 / Math.Max(Char.myChar().maxMp, 1);

    public bool isHpLow(int threshold, int percent) =>
        Char.myChar().hp > 0 && (percent >= hpPercentNow() || Char.myChar().hp < threshold);

    public bool isMpLow(int threshold, int percent) =>
        Char.myChar().hp > 0 && (percent >= mpPercentNow() || Char.myChar().mp < threshold);

    private void keepOptions()
    {
        if (saveSettings) storeOptions();
    }

    public void storeOptions()
    {
        LocalStore.saveSwitch(Record.request, autoRequest);
        LocalStore.saveSwitch(Record.give, autoGive);
        LocalStore.saveSwitch(Record.harvest, autoHarvest);
        LocalStore.saveString(Record.hp, hpThreshold.ToString());
        LocalStore.saveByteRecord(Record.hpPercent, hpPercent);
        LocalStore.saveString(Record.mp, mpThreshold.ToString());
        LocalStore.saveByteRecord(Record.mpPercent, mpPercent);
    }

    public void loadOptions()
    {
        saveSettings = AddOn.isStored(Record.save);
        if (!saveSettings) return;
        autoRequest = AddOn.isStored(Record.request);
        autoGive = AddOn.isStored(Record.give);
        autoHarvest = AddOn.isStored(Record.harvest);
        // What is missing or no number reads as 0.
        _ = int.TryParse(LocalStore.loadString(Record.hp), out hpThreshold);
        hpPercent = Math.Max(LocalStore.loadByteRecord(Record.hpPercent), 0);
        _ = int.TryParse(LocalStore.loadString(Record.mp), out mpThreshold);
        mpPercent = Math.Max(LocalStore.loadByteRecord(Record.mpPercent), 0);
    }

    private static class Record
    {
        public const string save = "AutoPeanIsSaveRms";
        public const string request = "AutoPeanIsAutoRequestPean";
        public const string give = "AutoPeanIsAutoSendPean";
        public const string harvest = "AutoPeanIsAutoHarvestPean";
        public const string hp = "AutoPeanHP";
        public const string hpPercent = "AutoPeanPercentHP";
        public const string mp = "AutoPeanMP";
        public const string mpPercent = "AutoPeanPercentMP";
    }

    private static class BeanAction
    {
        public const int request = 1;
        public const int give = 2;
        public const int harvest = 3;
        public const int hp = 4;
        public const int hpPercent = 5;
        public const int mp = 6;
        public const int mpPercent = 7;
        public const int save = 8;
        public const int disciple = 9;
    }
}
