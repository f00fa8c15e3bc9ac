/*
 * Keeps a character supplied with healing beans: it eats them when HP or MP runs low, requests
 * them from the clan, donates them and harvests the tree at home. AddOnJobs calls update on each
 * tick, which starts the steps whose switch is on; eating has no switch and depends on the limits
 * alone. The menu leads from show to perform, which either turns a switch over or asks for a
 * number that comes back through onChatFromMe. Switches and limits are plain fields that
 * AddOnOptions reads, writes and stores through references, so each change must be followed by
 * keep.
 */
namespace Vorlan;

/// <summary>Looks after the healing beans: eats them, asks the clan for them, gives them away and harvests them.</summary>
public class AutoBeanPanel : ActionListener, ChatInputListener, AddOnPart
{
    private const int fullBox = 20;
    private const int fullBag = 10;
    /// <summary>The clan may be asked once in five minutes.</summary>
    private const int requestPauseMs = 301000;
    private const int stepTicks = 20;
    private const int storeTicks = 100;
    /// <summary>
    /// A multiple of storeTicks, because harvestStep gets past its first line only on those ticks.
    /// With 150, the tree would be picked on ticks 300, 600 and so on.
    /// </summary>
    private const int harvestTicks = 200;
    private const int mostRefusedGifts = 8;

    public static readonly AutoBeanPanel instance = new();

    /// <summary>
    /// The first text identifies the question when the answer arrives, so no two titles may be
    /// equal. The second is the hint and also the unit: a leading % makes takeAnswer treat the
    /// number as a share.
    /// </summary>
    public readonly string[] hpPercentPrompt = ["Nhập %HP Pean", "%HP"];
    public readonly string[] mpPercentPrompt = ["Nhập %MP Pean", "%MP"];
    public readonly string[] hpPrompt = ["Nhập HP Pean", "HP"];
    public readonly string[] mpPrompt = ["Nhập MP Pean", "MP"];

    /// <summary>
    /// The switches must stay fields, as the options take references to them.
    /// </summary>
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

    private readonly AddOnOptions options = new();

    // The gift that was offered last, how often in vain, and whose requests the server refuses.

    private (int message, int received) lastGift;
    private int vainGifts;
    private readonly HashSet<int> refusedGifts = [];

    public AutoBeanPanel()
    {
        // Without a record this switch isn't stored, so it is off at each start of the program.
        options.add(BeanAction.disciple, "Auto Đậu\nCho Đệ", () => ref forDisciple, notice: "Auto Bơm Đậu Cho Đệ");
        options.add(BeanAction.request, "Xin Đậu", () => ref autoRequest, Record.request);
        options.add(BeanAction.give, "Cho Đậu", () => ref autoGive, Record.give, isCostly: true);
        options.add(BeanAction.harvest, "Thu Đậu", () => ref autoHarvest, Record.harvest);
        // Loading reads this switch first and leaves all the others as they are when it is off.
        options.addSaving(BeanAction.save, "Lưu Cài Đặt", () => ref saveSettings, Record.save);
        // Amounts are stored as text, while the shares, 0 to 99, go into byte records.
        options.addValue(() => LocalStore.saveString(Record.hp, hpThreshold.ToString()), () => hpThreshold = loadNumber(Record.hp));
        options.addValue(() => LocalStore.saveByteRecord(Record.hpPercent, hpPercent), () => hpPercent = loadPercent(Record.hpPercent));
        options.addValue(() => LocalStore.saveString(Record.mp, mpThreshold.ToString()), () => mpThreshold = loadNumber(Record.mp));
        options.addValue(() => LocalStore.saveByteRecord(Record.mpPercent, mpPercent), () => mpPercent = loadPercent(Record.mpPercent));
        // Comes after the last option, since only what has been added is loaded. Stored jobs thus
        // run before the menu has ever been opened.
        loadOptions();
    }

    /// <summary>What is missing or no number reads as 0.</summary>
    private static int loadNumber(string record) => int.TryParse(LocalStore.loadString(record), out int number) ? number : 0;

    /// <summary>
    /// A missing record reads as -1, which becomes 0 and so means no limit.
    /// </summary>
    private static int loadPercent(string record) => Math.Max(LocalStore.loadByteRecord(record), 0);

    public void show()
    {
        // While options are kept, this overwrites the fields with the stored values; a change that
        // wasn't stored would be lost here.
        loadOptions();
        var menu = new AddOnMenu(this);
        options.addRow(menu, BeanAction.disciple);
        options.addRow(menu, BeanAction.request);
        options.addRow(menu, BeanAction.give);
        options.addRow(menu, BeanAction.harvest);
        menu.add("Ăn Đậu Khi HP Dưới: " + TextUtils.formatNumberGrouped(hpThreshold) + "HP", BeanAction.hp);
        menu.add("Ăn Đậu Khi HP Dưới: " + hpPercent + "%", BeanAction.hpPercent);
        menu.add("Ăn Đậu Khi MP Dưới: " + TextUtils.formatNumberGrouped(mpThreshold) + "MP", BeanAction.mp);
        menu.add("Ăn Đậu Khi MP Dưới: " + mpPercent + "%", BeanAction.mpPercent);
        options.addRow(menu, BeanAction.save);
        menu.open();
    }

    public void perform(int action, object? param)
    {
        // Actions of limits aren't among the options, so toggle returns false for them and the
        // switch below takes over.
        if (options.toggle(action)) return;
        switch (action)
        {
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
        }
    }

    /// <summary>Takes a limit away, or asks for one when there is none.</summary>
    private void switchLimit(ref int limit, string[] prompt, string none)
    {
        // Nothing is set yet: the number arrives later in onChatFromMe. A limit of 30 needs two
        // selections to be replaced, one that clears it and one that asks.
        if (limit == 0)
        {
            AddOn.ask(this, prompt, TextField.NUMERIC);
            return;
        }
        limit = 0;
        AddOn.tell("Auto đậu: " + none);
        options.keep();
    }

    public void onChatFromMe(string text, string to)
    {
        if (AddOn.isAnswer(text))
        {
            // The chain stops at the first question that matches, so one answer sets at most one
            // limit.
            _ = takeAnswer(hpPercentPrompt, ref hpPercent, text) || takeAnswer(mpPercentPrompt, ref mpPercent, text)
                || takeAnswer(hpPrompt, ref hpThreshold, text) || takeAnswer(mpPrompt, ref mpThreshold, text);
        }
    }

    /// <summary>False when the answer is to another question.</summary>
    private bool takeAnswer(string[] prompt, ref int limit, string text)
    {
        if (!AddOn.isAsked(prompt)) return false;
        string unit = prompt[1];
        // Text that is no number, or too large for an int, leaves the old limit in force.
        if (!int.TryParse(text, out int number))
        {
            AddOn.tell(unit + " không hợp lệ, vui lòng nhập lại");
        }
        else if (unit.StartsWith('%'))
        {
            // Typing 0 gives 1 and 150 gives 99. As 0 means off, a share is only taken away
            // through switchLimit.
            limit = Math.Clamp(number, 1, 99);
            AddOn.tell("Auto pean khi " + unit[1..] + " dưới: " + limit + "%");
        }
        else
        {
            limit = number;
            AddOn.tell("Auto pean khi " + unit + " dưới: " + TextUtils.formatNumberGrouped(number) + unit);
        }
        options.keep();
        AutoPlayPanel.instance.closeAddOnInput();
        return true;
    }

    public void onCancelChat()
    {
    }

    public void changeCharacter()
    {
        // The refusals were met by the previous character and say nothing about the next one.
        refusedGifts.Clear();
        options.changeCharacter();
    }

    public void update()
    {
        // Needs no tick check, since requestStep keeps its own clock.
        if (autoRequest) requestStep();
        if (autoGive && AddOn.isTick(stepTicks)) donateStep();
        if (autoHarvest && MapTiles.isHome(MapTiles.mapId)) harvestStep();
        if (!Char.myChar().reviveOffered && AddOn.isTick(stepTicks)) eatStep();
    }

    public void requestStep()
    {
        long now = SystemUtils.currentTimeMillis();
        if (now - lastRequestTime < requestPauseMs) return;
        // Set whether or not the server accepts the request, so a refused one also waits out the
        // full pause.
        lastRequestTime = now;
        RequestService.getInstance().sendClanMessage(ClanPost.BEAN_REQUEST);
    }

    /// <summary>Gives a bean to the newest request that still needs one.</summary>
    public void donateStep()
    {
        if (GameScreen.beanCount <= 0) return;
        foreach (ClanMessage message in ClanMessage.messages.items)
        {
            // Closed once the received beans equal the requested ones; a message that requests
            // none is no bean request.
            bool isOpen = message.beansRequested != 0 && message.beansReceived != message.beansRequested;
            if (isOpen && message.senderName != Char.myChar().name && !refusedGifts.Contains(message.id))
            {
                give(message);
                return;
            }
        }
    }

    private void give(ClanMessage message)
    {
        var gift = (message.id, message.beansReceived);
        // The same message with the same count means that the last bean didn't arrive. Offers with
        // counts 0 to 7 are sent; the ninth reaches 8 and puts the message on the refused list, so
        // that donateStep moves on to others. A changed count starts again at 0.
        vainGifts = gift == lastGift ? vainGifts + 1 : 0;
        lastGift = gift;
        if (vainGifts < mostRefusedGifts) RequestService.getInstance().sendClanDonation(message.id);
        else refusedGifts.Add(message.id);
    }

    /// <summary>At home, fills the storage box from the bag and the bag from the tree.</summary>
    public void harvestStep()
    {
        if (!AddOn.isTick(storeTicks)) return;
        var me = Char.myChar();
        int stock = 0;
        foreach (Item? item in me.boxItems) stock += isBean(item) ? item!.quantity : 0;
        // Gives -1 when the bag holds no beans, and then nothing is moved.
        int slot = Array.FindIndex(me.bagItems, isBean);
        if (stock < fullBox && slot >= 0) RequestService.getInstance().sendItemMove(ItemMove.BAG_TO_CHEST, slot);
        // Both stores must be full to stop the harvest: with 20 in the box and 4 in the bag,
        // picking goes on.
        bool isFull = stock >= fullBox && GameScreen.beanCount >= fullBag;
        if (!isFull && GameScreen.beanTree is { beanCount: > 0 } && AddOn.isTick(harvestTicks)) harvestTree();
    }

    /// <summary>Picks the ripe beans as the tree's menu would.</summary>
    public static void harvestTree()
    {
        const int harvest = 0;
        // Must come before the request, so that the menu the server sends back is already expected
        // and doesn't open.
        AnsweredMenus.expect(BeanTree.npcTemplateId);
        RequestService.getInstance().requestMenuFromNpc(BeanTree.npcTemplateId);
        RequestService.getInstance().confirmMenuById(BeanTree.npcTemplateId, harvest, 0);
    }

    private static bool isBean(Item? item) => item is { template.isBean: true };

    public void eatStep()
    {
        // A share of 0 turns off the amount beside it, too: 5000 HP with 0% never leads to eating.
        bool isNeeded = (hpPercent != 0 && isHpLow(hpThreshold, hpPercent)) || (mpPercent != 0 && isMpLow(mpThreshold, mpPercent));
        if (isNeeded && GameScreen.beanCount > 0) GameScreen.getInstance().useHealBean();
    }

    /// <summary>
    /// Whole percents, rounded down: 309 of 1000 HP counts as 30, so a limit of 30% still applies.
    /// The lower bound of 1 prevents a division by zero.
    /// </summary>
    public long hpPercentNow() => Char.myChar().hp * 100 / Math.Max(Char.myChar().maxHp, 1);

    public long mpPercentNow() => Char.myChar().mp * 100 / Math.Max(Char.myChar().maxMp, 1);

    public bool isHpLow(int threshold, int percent) =>
        Char.myChar().hp > 0 && (percent >= hpPercentNow() || Char.myChar().hp < threshold);

    /// <summary>
    /// Tests HP here as well, because a dead character mustn't eat, whereas MP may be 0.
    /// </summary>
    public bool isMpLow(int threshold, int percent) =>
        Char.myChar().hp > 0 && (percent >= mpPercentNow() || Char.myChar().mp < threshold);

    /// <summary>
    /// Writes even when the player doesn't want options kept; keep is the call that checks this.
    /// </summary>
    public void storeOptions() => options.store();

    public void loadOptions() => options.load();

    private static class Record
    {
        /// <summary>
        /// These names are the keys of stored settings. Renaming one makes the player's saved value
        /// unreachable.
        /// </summary>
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
        /// <summary>
        /// The number travels from the menu row to perform and finds the option there, so each must
        /// be unique within this panel.
        /// </summary>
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
