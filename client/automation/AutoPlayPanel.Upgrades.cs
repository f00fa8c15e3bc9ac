namespace Vorlan;

/// <summary>What the add-on buys again and again: stars for a thing, and special abilities.</summary>
public partial class AutoPlayPanel
{
    private const int goldBarTemplate = 457;
    private const int goldBarKeeper = 39;
    private const int upgradeNpc = 21;
    private const long goldForManyStars = 10_000_000_000;
    private const long costOfLaterStars = 180_000_000;
    private const int upgradeTicks = 20;
    private const int goldBarPauseMs = 100;
    private const int keeperTicks = 100;

    private const int abilityNpc = 5;
    private const int abilityPrice = 100;
    private const int rollTicks = 100;
    private const int rollPatienceMs = 10_000;

    // Raising the stars of one bag item.

    public bool autoStar;
    public int starLimit;
    public int starItemIndex;
    private int starItemTemplate;
    /// <summary>Gold for the next star, by the stars that the item has.</summary>
    public readonly int[] starCosts =
        [5_000_000, 10_000_000, 20_000_000, 40_000_000, 60_000_000, 90_000_000, 120_000_000, 240_000_000];
    public bool usingGoldBars;
    public long lastCombineTime;
    public long lastGoldBarTime;
    private Answer goldBar;
    private Answer nextStar;

    // Rolling the special ability until it is the chosen one.

    public bool autoAbility;
    /// <summary>The ability as the player saw it in the list.</summary>
    private string wantedAbility = "";
    public int abilityTargetPercent;
    public ObjectList<string> abilityHistory = new();
    public long lastAbilityTime;
    private int rollLogin;

    // When the last roll began, and how long it may take.

    private string? abilityBefore;
    private int historyBefore;
    private long rollUntil;

    private void startAutoStar(int limit)
    {
        starLimit = limit;
        autoStar = true;
    }

    /// <summary>Pays for one star after the other, with gold or with gold bars that are sold for it.</summary>
    public void updateAutoStar()
    {
        var me = Char.myChar();
        Item? item = (uint)starItemIndex < (uint)me.bagItems.Length ? me.bagItems[starItemIndex] : null;
        if (item == null || item.template.id != starItemTemplate)
        {
            endAutoStar("Không thấy item");
            return;
        }
        int stars = item.getOption107Param();
        if (stars >= starLimit)
        {
            endAutoStar("Xong!");
            return;
        }
        long cost = stars < starCosts.Length ? starCosts[stars] : costOfLaterStars;
        if (usingGoldBars)
        {
            usingGoldBars = me.gold < goldForManyStars
                && (me.gold < cost || findBagSlot(goldBarTemplate, goldBarTemplate) >= 0);
        }
        else
        {
            usingGoldBars = me.gold < cost;
        }
        if (usingGoldBars) sellGoldBar(me);
        else if (AddOn.isTick(upgradeTicks) && !nextStar.isAwaited(LinkState.now.combineResults)) raiseStars(item);
    }

    private void raiseStars(Item item)
    {
        const int yes = 0;
        lastCombineTime = SystemUtils.currentTimeMillis();
        nextStar.expect(LinkState.now.combineResults);
        var chosen = new ObjectList<Item>();
        chosen.addElement(item);
        AnsweredMenus.expect(upgradeNpc);
        RequestService.getInstance().sendCombineItems(CombineStep.CHOSEN_ITEMS, chosen);
        RequestService.getInstance().confirmNpcMenu(upgradeNpc, yes);
    }

    private void endAutoStar(string reason)
    {
        autoStar = false;
        AddOn.tellEnd("Auto", reason);
    }

    private void sellGoldBar(Char me)
    {
        Npc? keeper = GameScreen.findNpcByTemplate(goldBarKeeper);
        if (keeper == null)
        {
            endAutoStar("Không thấy npc");
            return;
        }
        long now = SystemUtils.currentTimeMillis();
        if (Math.Abs(me.cx - keeper.cx) > 50)
        {
            lastGoldBarTime = now;
            if (AddOn.isTick(keeperTicks)) teleportTo(keeper.cx, keeper.cy - 3);
            return;
        }
        if (now - lastGoldBarTime <= goldBarPauseMs || goldBar.isAwaited(me.gold)) return;
        lastGoldBarTime = now;
        int slot = findBagSlot(goldBarTemplate, goldBarTemplate);
        if (slot < 0)
        {
            endAutoStar("Không thấy thỏi vàng");
            return;
        }
        goldBar.expect(me.gold);
        RequestService.getInstance().sellItem(SaleStep.CONFIRM, ItemPlace.BAG, slot);
    }

    /// <summary>Starts to roll for an ability of the list. Choosing the same one again stops that.</summary>
    private void rollFor(string ability)
    {
        if (autoAbility && ability == wantedAbility)
        {
            autoAbility = false;
            AddOn.tellSwitch("Auto " + ability, false);
            return;
        }
        GameView.panel.currentTab = 2;
        GameView.panel.openMainTabs();
        GameView.panel.show();
        wantedAbility = ability;
        abilityTargetPercent = parsePercent(ability.Split(' ').LastOrDefault(isPercent));
        abilityHistory.removeAllElements();
        autoAbility = true;
        rollUntil = 0;
        rollLogin = LoginState.now.number;
        AddOn.tell("Auto " + ability + ": " + abilityTargetPercent);
    }

    /// <summary>Rolls again until the ability is the chosen one with the chosen share.</summary>
    public void updateAutoAbility()
    {
        var me = Char.myChar();
        lastAbilityTime = SystemUtils.currentTimeMillis();
        if (me.gems < abilityPrice)
        {
            autoAbility = false;
            return;
        }
        if (rollLogin != LoginState.now.number)
        {
            // What the last roll brought was lost with the link.
            rollLogin = LoginState.now.number;
            GamePanel.abilityText = null;
            rollUntil = 0;
        }
        if (!AddOn.isTick(rollTicks) || isRollAwaited()) return;
        if (GamePanel.abilityText is { } ability && isChosenAbility(ability)
            && parsePercent(ability.Split(' ').FirstOrDefault(isPercent)) == abilityTargetPercent)
        {
            autoAbility = false;
            return;
        }
        roll();
    }

    /// <summary>The last roll has brought no ability yet. A second one could roll the wanted one away.</summary>
    private bool isRollAwaited()
    {
        // The menu brings the present ability once more; the new one may be the same.
        bool isAnswered = GamePanel.abilityText != abilityBefore || abilityHistory.size() >= historyBefore + 2;
        return !isAnswered && SystemUtils.currentTimeMillis() < rollUntil;
    }

    private void roll()
    {
        const int drawAbility = 2, yes = 0;
        abilityBefore = GamePanel.abilityText;
        historyBefore = abilityHistory.size();
        rollUntil = SystemUtils.currentTimeMillis() + rollPatienceMs;
        bool isKnown = GamePanel.abilityText != null;
        AnsweredMenus.expect(abilityNpc, isKnown ? 2 : 1);
        RequestService.getInstance().sendCommand112(AbilityStep.OPEN_MENU);
        // After a login the present ability may be the wanted one: look first.
        if (!isKnown) return;
        RequestService.getInstance().confirmNpcMenu(abilityNpc, drawAbility);
        RequestService.getInstance().confirmNpcMenu(abilityNpc, yes);
    }

    /// <summary>The first words of an ability, before its numbers, name it.</summary>
    private bool isChosenAbility(string ability)
    {
        string name = string.Join(' ', ability.Split(' ').Take(2).Where(word => !word.Contains('+')));
        return wantedAbility.StartsWith(name.Trim(), StringComparison.Ordinal);
    }

    private static bool isPercent(string word) => word.Contains('%');

    /// <summary>The number before the "%"; 0 when there is none.</summary>
    private static int parsePercent(string? word) =>
        word != null && int.TryParse(word[..word.IndexOf('%')].Replace("+", ""), out int percent) ? percent : 0;
}
