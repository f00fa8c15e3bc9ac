/*
 * Drives three kinds of item work from one menu: repeated use at a chosen delay, buying or selling
 * a number of one kind, and putting on an outfit. perform keeps the chosen entry in currentEntry
 * and opens a question, and onChatFromMe reads the answer as the delay or the count of that entry.
 * Entries with a delay are collected for update, while trades and outfits run as GameClock jobs
 * that yield their pauses and look at the bag again after waiting.
 */
namespace Vorlan;

/// <summary>Uses items at a fixed pace, sells and buys many of a kind, and changes between two outfits.</summary>
public class AutoTradePanel : ActionListener, ChatInputListener, AddOnPart
{
    private const int confirmMs = 100;
    private const int tradePauseMs = 1000;
    private const string refused = "Không thể thực hiện";
    /// <summary>More gold than this hardly fits into the purse.</summary>
    private const long mostGold = 1_963_100_000;

    public static readonly AutoTradePanel instance = new();

    public readonly string[] delayPrompt = ["Nhập delay", "giây"];
    public readonly string[] sellPrompt = ["Nhập số lượng bán", "số lượng"];
    public readonly string[] buyPrompt = ["Nhập số lượng mua", "số lượng"];

    /// <summary>Items that are used again and again.</summary>
    public readonly ObjectList<AutoTradeEntry> entries = new();
    /// <summary>The item that the open question is about.</summary>
    public AutoTradeEntry? currentEntry;

    // The outfits, as the display names of their items.

    public readonly ObjectList<string> outfit1 = new();
    public readonly ObjectList<string> outfit2 = new();

    /// <summary>
    /// Kept so that wearItems can turn down a second start while items are still being put on.
    /// </summary>
    private GameClock.Job? wearJob;

    public bool isWearing => wearJob is { isRunning: true };

    /// <summary>Offers the shop that was open last, the outfits, and each item of the bag.</summary>
    public void show()
    {
        var menu = new AddOnMenu(this);
        if (GameView.panel.shopKind == ShopKind.GOLD_AND_GEMS && Char.myChar().shopItems.Length > 0) menu.add("Mua Nhiều", TradeAction.shopMenu);
        if (outfit1.size() > 0) menu.add("Mặc\nBộ Đồ 1", TradeAction.wear, outfit1);
        if (outfit2.size() > 0) menu.add("Mặc\nBộ Đồ 2", TradeAction.wear, outfit2);
        foreach (Item? item in Char.myChar().bagItems)
        {
            if (item != null) menu.add(item.template.name + "\n[" + item.quantity + "]", TradeAction.itemMenu, item);
        }
        foreach (AutoTradeEntry entry in entries.items)
        {
            // An item that has left the bag has no item menu any more, so its entry can be stopped
            // from here.
            if (!isInBag(entry.templateId)) menu.add("Tự Dùng\n" + entry.name + "\n[ON]", TradeAction.stopUse, entry.templateId);
        }
        menu.open();
    }

    /// <summary>What can be done again and again with an item of the bag.</summary>
    private void showItemMenu(Item item)
    {
        ItemTemplate template = item.template;
        var menu = new AddOnMenu(this);
        // perform matches this param with "is int", and a boxed number of another type wouldn't
        // pass; hence the cast.
        if (hasEntry(template.id)) menu.add("Tự Dùng\n[ON]", TradeAction.stopUse, (int)template.id);
        else menu.add("Tự Dùng\n[OFF]", TradeAction.use, new AutoTradeEntry(template.id, template.name));
        menu.add("Bán Nhiều", TradeAction.trade, new AutoTradeEntry(template.id, (short)item.slotIndex, buyTypeZero: false, isSell: true));
        if (item.isUpgradableType())
        {
            // Outfits hold display names, not slots, so an item stays in its outfit when it moves
            // within the bag, and items of the same name belong to it together.
            bool isIn1 = outfit1.contains(item.getDisplayName());
            bool isIn2 = outfit2.contains(item.getDisplayName());
            menu.add("Bộ Đồ 1\n" + AddOn.switchText(isIn1), isIn1 ? TradeAction.dropFrom1 : TradeAction.addTo1, item);
            menu.add("Bộ Đồ 2\n" + AddOn.switchText(isIn2), isIn2 ? TradeAction.dropFrom2 : TradeAction.addTo2, item);
        }
        menu.open();
    }

    private void showShopMenu()
    {
        var menu = new AddOnMenu(this);
        foreach (Item?[] shelf in Char.myChar().shopItems)
        {
            foreach (Item? item in shelf)
            {
                // Empty places and items without a price are left out. An item with both prices is
                // bought with gold.
                if (item is { goldPrice: > 0 } or { gemPrice: > 0 })
                {
                    menu.add(item.template.name, TradeAction.trade, new AutoTradeEntry(item.template.id, -1, item.goldPrice > 0, isSell: false));
                }
            }
        }
        menu.open();
    }

    public void perform(int action, object? param)
    {
        switch (action)
        {
            case TradeAction.use when param is AutoTradeEntry entry:
                currentEntry = entry;
                AddOn.ask(this, delayPrompt, TextField.NUMERIC);
                break;
            case TradeAction.stopUse when param is int templateId:
                removeEntry(templateId);
                break;
            case TradeAction.trade when param is AutoTradeEntry entry:
                // Has to be stored before the answer comes, since onChatFromMe gets only the text
                // and takes the entry from here.
                currentEntry = entry;
                GameView.panel.hide();
                AddOn.ask(this, entry.isSell ? sellPrompt : buyPrompt, TextField.NUMERIC);
                break;
            case TradeAction.addTo1 when param is Item item:
                outfit1.addElement(item.getDisplayName());
                break;
            case TradeAction.addTo2 when param is Item item:
                outfit2.addElement(item.getDisplayName());
                break;
            case TradeAction.dropFrom1 when param is Item item:
                outfit1.removeElement(item.getDisplayName());
                break;
            case TradeAction.dropFrom2 when param is Item item:
                outfit2.removeElement(item.getDisplayName());
                break;
            case TradeAction.shopMenu:
                showShopMenu();
                break;
            case TradeAction.itemMenu when param is Item item:
                showItemMenu(item);
                break;
            case TradeAction.wear when param is ObjectList<string> outfit:
                wearItems(outfit);
                break;
        }
    }

    public void onChatFromMe(string text, string to)
    {
        if (!AddOn.isAnswer(text) || currentEntry is not { } entry) return;
        bool isDelay = AddOn.isAsked(delayPrompt);
        // An answer to some other question is left alone. From here on every path closes the
        // input, also after a number that can't be read.
        if (!isDelay && !AddOn.isAsked(sellPrompt) && !AddOn.isAsked(buyPrompt)) return;
        if (!int.TryParse(text, out int number))
        {
            AddOn.tell((isDelay ? "Delay" : "Số Lượng") + " Không Hợp Lệ, Vui Lòng Nhập Lại!");
        }
        else if (isDelay)
        {
            entry.delaySeconds = number;
            // lastUseTime is still 0, so the next update already finds the entry due if the bag
            // holds the item.
            entries.addElement(entry);
            AddOn.tell("Auto " + entry.name + ": " + number + " giây");
        }
        else
        {
            // With 0 or less the loop trades nothing and just reports its end.
            entry.count = number;
            GameClock.start("trade", entry.isSell ? sellLoop(entry) : buyLoop(entry), forCharacter: true);
        }
        AutoPlayPanel.instance.closeAddOnInput();
    }

    public void onCancelChat()
    {
    }

    public void changeCharacter() => entries.removeAllElements();

    /// <summary>Uses the first item whose time has come. One that the bag doesn't hold is skipped until there is another.</summary>
    public void update()
    {
        if (entries.size() == 0) return;
        long now = SystemUtils.currentTimeMillis();
        foreach (AutoTradeEntry entry in entries.items)
        {
            // 1000L keeps the product in long. With a delay of 5 and a last use at 10000 the entry
            // is due from 15001 on; with a delay of 0, one millisecond later.
            if (now - entry.lastUseTime <= entry.delaySeconds * 1000L || !isInBag(entry.templateId)) continue;
            entry.lastUseTime = now;
            // The item is named by its template, so it doesn't matter which slot holds it.
            // Returning after one request leaves other due entries to later calls.
            RequestService.getInstance().useItem(ItemUse.USE, ItemPlace.BAG, templateId: entry.templateId);
            return;
        }
    }

    private static bool isInBag(int templateId)
    {
        foreach (Item? item in Char.myChar().bagItems)
        {
            if (item?.template.id == templateId) return true;
        }
        return false;
    }

    public bool hasEntry(int templateId) => entries.items.Exists(entry => entry.templateId == templateId);

    public void removeEntry(int templateId)
    {
        int index = entries.items.FindIndex(entry => entry.templateId == templateId);
        entries.removeElementAt(index);
    }

    /// <summary>Each request counts: it may have been granted even when its answer is lost.</summary>
    private static IEnumerator<int> buyLoop(AutoTradeEntry entry)
    {
        var payment = new Answer();
        while (entry.count > 0 && !payment.isHopeless && !GameScreen.isBagFull())
        {
            // The money before the request is the reference. After a first pause of one second the
            // loop looks every 100 ms whether payment still awaits a change from it.
            payment.expect(moneyOf(Char.myChar()));
            RequestService.getInstance().buyItem(entry.buyTypeZero ? Payment.GOLD : Payment.GEMS, entry.templateId, 0);
            entry.count--;
            yield return tradePauseMs;
            while (payment.isAwaited(moneyOf(Char.myChar()))) yield return confirmMs;
        }
        AddOn.tellEnd("Mua Nhiều", payment.isRefused ? refused : "Xong!");
    }

    /// <summary>
    /// One sum for both currencies lets buyLoop watch for the payment without asking whether gold
    /// or gems are spent.
    /// </summary>
    private static long moneyOf(Char me) => me.gold + me.getTotalGems();

    private static IEnumerator<int> sellLoop(AutoTradeEntry entry)
    {
        var payment = new Answer();
        bool isPurseFull = false;
        yield return confirmMs;
        while (entry.count > 0 && !payment.isHopeless && !isPurseFull)
        {
            // The slot was noted when the menu was built, and the bag may have changed since then
            // or during the last pause. Without this check another item could be sold from it.
            if (!isInSlot(entry))
            {
                AddOn.tellEnd("Bán Nhiều", "Không Tìm Thấy Item!");
                yield break;
            }
            payment.expect(Char.myChar().gold);
            // Announced before the price is asked, so that the question is already expected when
            // it arrives.
            AnsweredMenus.expect(AnsweredMenus.saleQuestion);
            RequestService.getInstance().sellItem(SaleStep.ASK_PRICE, ItemPlace.BAG, entry.bagIndex);
            yield return confirmMs;
            // A lost link may lie between the question and the answer.
            if (!isInSlot(entry)) continue;
            // A sale takes two requests, and only a confirmed one lowers count. If the item has
            // left the slot after the first, the loop starts over with the same count and ends at
            // the check above while the item is still missing.
            RequestService.getInstance().sellItem(SaleStep.CONFIRM, ItemPlace.BAG, entry.bagIndex);
            yield return tradePauseMs;
            entry.count--;
            while (payment.isAwaited(Char.myChar().gold)) yield return confirmMs;
            // Tested after each sale: above 1963100000 gold the loop ends even if count isn't used
            // up.
            isPurseFull = Char.myChar().gold > mostGold;
        }
        AddOn.tellEnd("Bán Nhiều", payment.isRefused ? refused : "Xong!");
    }

    private static bool isInSlot(AutoTradeEntry entry)
    {
        Item?[] bag = Char.myChar().bagItems;
        // As uint a negative index becomes huge (-1 turns into 4294967295), so one comparison
        // rejects both ends. An empty slot gives null, which equals no template id.
        return (uint)entry.bagIndex < (uint)bag.Length && bag[entry.bagIndex]?.template.id == entry.templateId;
    }

    /// <summary>Puts on every item of the bag that belongs to the outfit.</summary>
    public void wearItems(ObjectList<string> outfit)
    {
        if (isWearing)
        {
            AddOn.tell("Đang Mặc Đồ!");
            return;
        }
        wearJob = GameClock.start("outfit", wearLoop(outfit), forCharacter: true);
    }

    private static IEnumerator<int> wearLoop(ObjectList<string> outfit)
    {
        for (int slot = Char.myChar().bagItems.Length - 1; slot >= 0; slot--)
        {
            // After a new login it is another bag.
            Item?[] bag = Char.myChar().bagItems;
            // slot was counted from the first bag, so a shorter one has to be ruled out.
            // beginChange stands last so that it is called just for items of the outfit, and the
            // pause follows only a request that was sent.
            if (slot < bag.Length && bag[slot] is { } item && outfit.contains(item.getDisplayName()) && item.beginChange(ItemMove.BAG_TO_WORN))
            {
                RequestService.getInstance().sendItemMove(ItemMove.BAG_TO_WORN, slot);
                yield return confirmMs;
            }
        }
    }

    private static class TradeAction
    {
        public const int use = 1;
        public const int stopUse = 2;
        public const int trade = 3;
        public const int addTo1 = 4;
        public const int addTo2 = 5;
        public const int dropFrom1 = 6;
        public const int dropFrom2 = 7;
        public const int itemMenu = 8;
        public const int shopMenu = 9;
        public const int wear = 10;
    }
}

/// <summary>An item that is used, sold or bought again and again.</summary>
public class AutoTradeEntry
{
    public readonly int templateId;
    /// <summary>
    /// Stays empty for trades; the messages and menus of repeated use show it.
    /// </summary>
    public readonly string name = "";
    /// <summary>How many are still to be sold or bought.</summary>
    public int count;
    /// <summary>
    /// The slot to sell from. Buying passes -1, and for repeated use it stays 0 and isn't read.
    /// </summary>
    public readonly short bagIndex;
    /// <summary>Pays with gold, else with gems.</summary>
    public readonly bool buyTypeZero;
    public readonly bool isSell;
    public int delaySeconds;
    public long lastUseTime;

    public AutoTradeEntry(int templateId, string name)
    {
        this.templateId = templateId;
        this.name = name;
    }

    /// <summary>
    /// For a trade: count follows with the answer, and isSell chooses the prompt and then between
    /// sellLoop and buyLoop.
    /// </summary>
    public AutoTradeEntry(int templateId, short bagIndex, bool buyTypeZero, bool isSell)
    {
        this.templateId = templateId;
        this.bagIndex = bagIndex;
        this.buyTypeZero = buyTypeZero;
        this.isSell = isSell;
    }
}
