namespace Vorlan;

/// <summary>What the add-on buys again and again: stars for a thing, and special abilities. Both wait for the answer to one try before the next.</summary>
public partial class AutoPlayPanel
{
    private const int goldBarTemplate = 457;
    private const int goldBarKeeper = 39;
    private const int upgradeNpc = 21;
    private const long goldForManyStars = 10_000_000_000;
    private const long costOfLaterStars = 180_000_000;
    private const int upgradePauseMs = 400;
    private const int mostVainTries = 200;
    private const int goldBarPauseMs = 100;
    private const int keeperPauseMs = 2000;

    private const int abilityNpc = 5;
    private const int abilityPrice = 100;
    private const int rollPauseMs = 2000;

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
    /// <summary>Paid tries since the last star: at some number of stars a bench gives no more.</summary>
    private int vainTries;
    private int lastStars;
    private Attempts upgrades;
    private Attempts goldBars;
    private long nextKeeperJump;

    // Rolling the special ability until it is the chosen one.

    public bool autoAbility;
    /// <summary>The ability as the player saw it in the list.</summary>
    private string wantedAbility = "";
    public int abilityTargetPercent;
    public ObjectList<string> abilityHistory = new();
    public long lastAbilityTime;
    private Attempts rolls;

    /// <summary>What the running upgrade or the rolls have cost, told at the end.</summary>
    private long spentGold;
    private long goldBefore;
    private int spentGems;
    private int gemsBefore;
    private int answersBefore;
    private int rollCount;
    private int rollLogin;

    private void startAutoStar(int limit)
    {
        starLimit = limit;
        autoStar = true;
        upgrades = goldBars = default;
        spentGold = vainTries = 0;
        goldBefore = Char.myChar().gold;
    }

    /// <summary>Pays for one star after the other, with gold or with gold bars that are sold for it.</summary>
    public void updateAutoStar()
    {
        var me = Char.myChar();
        spentGold += Math.Max(goldBefore - me.gold, 0);
        goldBefore = me.gold;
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
        else raiseStars(item, stars);
    }

    private void raiseStars(Item item, int stars)
    {
        if (stars != lastStars) (lastStars, vainTries) = (stars, 0);
        if (upgrades.isGivenUp() || vainTries >= mostVainTries)
        {
            endAutoStar("Không thể thực hiện");
            return;
        }
        // The price is paid also when the try fails.
        if (!upgrades.isNext(spentGold * 100 + stars, upgradePauseMs)) return;
        vainTries++;
        lastCombineTime = SystemUtils.currentTimeMillis();
        var chosen = new ObjectList<Item>();
        chosen.addElement(item);
        AnsweredMenus.expect(upgradeNpc);
        RequestService.getInstance().sendCombineItems(1, chosen);
        RequestService.getInstance().confirmNpcMenu(upgradeNpc, 0);
    }

    private void endAutoStar(string reason)
    {
        autoStar = false;
        AddOn.tellEnd("Auto", reason);
        if (spentGold > 0) AddOn.tell("Vàng: -" + TextUtils.formatNumberGrouped(spentGold));
    }

    private void sellGoldBar(Char me)
    {
        Npc? keeper = GameScreen.findNpcByTemplate(goldBarKeeper);
        if (keeper == null)
        {
            endAutoStar("Không thấy npc");
            return;
        }
        if (Math.Abs(me.cx - keeper.cx) > 50)
        {
            if (AddOn.isDue(ref nextKeeperJump, keeperPauseMs)) teleportTo(keeper.cx, keeper.cy - 3);
            return;
        }
        int slot = findBagSlot(goldBarTemplate, goldBarTemplate);
        if (slot < 0 || goldBars.isGivenUp())
        {
            endAutoStar(slot < 0 ? "Không thấy thỏi vàng" : "Không thể thực hiện");
            return;
        }
        if (!goldBars.isNext(me.gold, goldBarPauseMs)) return;
        lastGoldBarTime = SystemUtils.currentTimeMillis();
        RequestService.getInstance().sellItem(1, 1, slot);
    }

    /// <summary>Starts to roll for an ability of the list. Choosing the same one again stops that.</summary>
    private void rollFor(string ability)
    {
        if (autoAbility && ability == wantedAbility)
        {
            endAbilityRolls(AddOn.switchText(false));
            return;
        }
        GameView.panel.currentTab = 2;
        GameView.panel.openMainTabs();
        GameView.panel.show();
        wantedAbility = ability;
        abilityTargetPercent = parsePercent(ability.Split(' ').LastOrDefault(isPercent));
        abilityHistory.removeAllElements();
        autoAbility = true;
        rolls = default;
        spentGems = answersBefore = 0;
        rollLogin = LoginState.now.number;
        gemsBefore = Char.myChar().getTotalGems();
        AddOn.tell("Auto " + ability + ": " + abilityTargetPercent);
    }

    /// <summary>Rolls again until the ability is the chosen one with the chosen share.</summary>
    public void updateAutoAbility()
    {
        var me = Char.myChar();
        lastAbilityTime = SystemUtils.currentTimeMillis();
        countRolls(me);
        if (GamePanel.abilityText is { } ability && isChosenAbility(ability)
            && parsePercent(ability.Split(' ').FirstOrDefault(isPercent)) == abilityTargetPercent)
        {
            endAbilityRolls("Xong!");
        }
        else if (me.gems < abilityPrice)
        {
            endAbilityRolls("Không đủ ngọc!");
        }
        else if (rolls.isGivenUp())
        {
            endAbilityRolls("Không thể thực hiện");
        }
        else if (rolls.isNext(rollCount, rollPauseMs))
        {
            roll();
        }
    }

    /// <summary>A roll is over when it has been paid for and its ability has come.</summary>
    private void countRolls(Char me)
    {
        if (rollLogin != LoginState.now.number)
        {
            // What the last roll brought was lost with the link.
            rollLogin = LoginState.now.number;
            GamePanel.abilityText = null;
            rolls = default;
        }
        int paid = gemsBefore - me.getTotalGems();
        if (paid < abilityPrice || abilityHistory.size() == answersBefore) return;
        spentGems += paid;
        gemsBefore = me.getTotalGems();
        answersBefore = abilityHistory.size();
        rollCount++;
    }

    private void roll()
    {
        bool isKnown = GamePanel.abilityText != null;
        AnsweredMenus.expect(abilityNpc, isKnown ? 2 : 1);
        RequestService.getInstance().sendCommand112(0);
        // After a login the present ability may be the wanted one: look first.
        if (!isKnown) return;
        RequestService.getInstance().confirmNpcMenu(abilityNpc, 2);
        RequestService.getInstance().confirmNpcMenu(abilityNpc, 0);
    }

    private void endAbilityRolls(string reason)
    {
        autoAbility = false;
        AddOn.tellEnd("Auto " + wantedAbility, reason);
        if (spentGems > 0) AddOn.tell("Ngọc: -" + TextUtils.formatNumberGrouped(spentGems));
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
