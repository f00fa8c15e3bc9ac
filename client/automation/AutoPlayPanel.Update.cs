namespace Vorlan;

/// <summary>What the add-on does on each tick, while it is switched on.</summary>
public partial class AutoPlayPanel
{
    private const int goldBarTemplate = 457;
    private const int goldBarKeeper = 39;
    private const int upgradeNpc = 21;
    private const int abilityNpc = 5;
    private const long goldForManyStars = 10_000_000_000;
    private const long costOfLaterStars = 180_000_000;
    private const int reviveEffect = 109;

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

    // Rolling the special ability until it is the chosen one.

    public bool autoAbility;
    public int abilityRow;
    public int abilityTargetPercent;
    public ObjectList<string> abilityHistory = new();
    public long lastAbilityTime;

    public bool autoRevive;
    public bool targetLock;
    public int lockedCharId;

    /// <summary>Runs the jobs that are on. One that fails doesn't keep the others or the game from going on.</summary>
    public void update()
    {
        runWhile(autoStar, "star upgrade", static hub => hub.updateAutoStar());
        runWhile(autoAbility, "ability", static hub => hub.updateAutoAbility());
        runWhile(autoRevive, "revive", static hub => hub.updateAutoRevive());
        runWhile(showPlayerList, "player list", static hub => hub.listPlayers());
        runWhile(targetLock, "target lock", static hub => hub.lockOnChar(hub.lockedCharId));
        runWhile(keeperHpBefore != 0, "orb keeper", static hub => hub.awaitBallKeeper());
        runWhile(true, "stat points", static _ => AutoStatPanel.instance.update());
        runWhile(true, "travel", static _ => AutoMapTravel.instance.update());
        runWhile(true, "chat", static _ => AutoChat.instance.update());
        runWhile(true, "trade", static _ => AutoTradePanel.instance.update());
        runWhile(true, "beans", static _ => AutoBeanPanel.instance.update());
        runWhile(true, "skills", static _ => AutoSkillPanel.instance.update());
        runWhile(true, "pick-up", static _ => AutoPlay.instance.update());
        runWhile(true, "training", static _ => AutoTrainPanel.instance.update());
    }

    private void runWhile(bool isOn, string name, Action<AutoPlayPanel> job)
    {
        if (!isOn) return;
        try
        {
            job(this);
        }
        catch (Exception failure)
        {
            DebugLog.failure("Add-on, " + name + ": ", failure);
        }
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
        if (usingGoldBars)
        {
            sellGoldBar(me);
        }
        else if (GameView.gameTick % 20 == 0)
        {
            lastCombineTime = SystemUtils.currentTimeMillis();
            var chosen = new ObjectList<Item>();
            chosen.addElement(item);
            RequestService.getInstance().sendCombineItems(1, chosen);
            RequestService.getInstance().confirmNpcMenu(upgradeNpc, 0);
            GameView.menu.close();
        }
    }

    private void endAutoStar(string reason)
    {
        autoStar = false;
        // The bench's last question is still open.
        GameView.menu.close();
        AddOn.tell(reason);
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
            if (GameView.gameTick % 100 == 0) teleportTo(keeper.cx, keeper.cy - 3);
            return;
        }
        if (now - lastGoldBarTime <= 100) return;
        lastGoldBarTime = now;
        int slot = findBagSlot(goldBarTemplate, goldBarTemplate);
        if (slot < 0)
        {
            endAutoStar("Không thấy thỏi vàng");
            return;
        }
        RequestService.getInstance().sellItem(1, 1, slot);
    }

    private void startAbilityRolls(int row)
    {
        GameView.panel.currentTab = 2;
        GameView.panel.openMainTabs();
        GameView.panel.show();
        string ability = getAbility(row);
        abilityTargetPercent = parsePercent(ability.Split(' ').LastOrDefault(isPercent)) ?? abilityTargetPercent;
        abilityHistory.removeAllElements();
        autoAbility = true;
        abilityRow = row;
        AddOn.tell("Auto " + ability + ": " + abilityTargetPercent);
    }

    /// <summary>Rolls again until the ability is the chosen one with the chosen share.</summary>
    public void updateAutoAbility()
    {
        lastAbilityTime = SystemUtils.currentTimeMillis();
        if (Char.myChar().gems < 100)
        {
            autoAbility = false;
            return;
        }
        if (GameView.gameTick % 100 != 0) return;
        if (GamePanel.abilityText is { } ability)
        {
            int percent = parsePercent(ability.Split(' ').FirstOrDefault(isPercent)) ?? 0;
            if (percent == abilityTargetPercent && isChosenAbility(ability))
            {
                autoAbility = false;
                return;
            }
        }
        RequestService.getInstance().sendCommand112(0);
        RequestService.getInstance().confirmNpcMenu(abilityNpc, 2);
        RequestService.getInstance().confirmNpcMenu(abilityNpc, 0);
    }

    /// <summary>The first words of an ability, before its numbers, name it.</summary>
    private bool isChosenAbility(string ability)
    {
        string name = string.Join(' ', ability.Split(' ').Take(2).Where(word => !word.Contains('+')));
        return getAbility(abilityRow).StartsWith(name.Trim(), StringComparison.Ordinal);
    }

    private static string getAbility(int row) =>
        Char.myChar().abilityLists is [var abilities, ..] && (uint)row < (uint)abilities.Length ? abilities[row] : "";

    private static bool isPercent(string word) => word.Contains('%');

    /// <summary>The number before the "%", or null when there is none.</summary>
    private static int? parsePercent(string? word) =>
        word != null && int.TryParse(word[..word.IndexOf('%')].Replace("+", ""), out int percent) ? percent : null;

    /// <summary>Asks to revive the own character and lets it stand up at once.</summary>
    public void updateAutoRevive()
    {
        var me = Char.myChar();
        if (me.gems + me.gemsBound <= 0 || !me.reviveOffered || me.hp > 0 || GameView.gameTick % 20 != 0) return;
        RequestService.getInstance().requestRevive();
        me.reviveOffered = false;
        me.actionStatus = Char.STATUS_STAND;
        me.hp = me.maxHp;
        me.mp = me.maxMp;
        me.statusTicks = 0;
        me.vx = 0;
        me.vy = 0;
        EffectAnimation.createOnChar(reviveEffect, me, 2);
        GameScreen.getInstance().center = null;
        GameScreen.showSkillBar = true;
    }

    private void listPlayers()
    {
        playerList.removeAllElements();
        foreach (Char other in GameScreen.chars.items)
        {
            if (isListed(other)) playerList.addElement(other);
        }
        groupPlayersByClan();
    }

    /// <summary>Puts players with the same clan tag side by side, each group at the place of its first player.</summary>
    public void groupPlayersByClan()
    {
        List<Char> players = playerList.items;
        if (players.Count < 3) return;
        for (int first = 0; first < players.Count - 1; first++)
        {
            string tag = players[first].getClanTag();
            int next = first + 1;
            for (int i = next; i < players.Count; i++)
            {
                if (players[i].getClanTag() == tag)
                {
                    Char member = players[i];
                    players.RemoveAt(i);
                    players.Insert(next++, member);
                }
            }
            first = next - 1;
        }
    }
}
