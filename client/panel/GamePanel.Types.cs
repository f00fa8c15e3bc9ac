namespace Vorlan;

public partial class GamePanel
{
    public const int mainType = 0;
    public const int shopType = 1;
    private const int chestType = 2;
    private const int zoneType = 3;
    private const int mapType = 4;
    private const int besideType = 7;
    private const int worldChatType = 8;
    private const int achievementType = 9;
    private const int playerType = 10;
    private const int friendType = 11;
    private const int combineType = 12;
    private const int tradeType = 13;
    private const int destinationType = 14;
    private const int rankingType = 15;
    private const int enemyType = 16;
    private const int consignType = 17;
    private const int flagType = 18;
    private const int optionType = 19;
    private const int accountType = 20;
    private const int discipleType = 21;
    private const int autoType = 22;
    private const int bossNamesType = 23;
    private const int bossRowsType = 24;
    public const int abilityType = 25;
    private const int channelsType = 26;
    private const int privateChatType = 27;

    /// <summary>What each panel type does, by its number. Types with several tabs look at the current tab themselves.</summary>
    public static readonly PanelType[] panelTypes =
    [
        /*  0 main tabs      */ new(p => p.setUpMainList(), (p, g) => p.paintMainHeader(g), (p, g) => p.paintMainRows(g), p => p.updateMainKeys(), p => p.selectMainTab(), PanelBack.Close),
        /*  1 shop           */ new(p => p.refreshShopList(), (p, g) => p.paintShopHeader(g), (p, g) => p.paintShop(g), p => p.updateListKeys(), p => p.selectShopRow(), PanelBack.Close),
        /*  2 chest          */ new(p => p.setUpChestList(), (p, g) => p.paintChestHeaders(g), (p, g) => p.paintChestRows(g), p => p.updateListKeys(), p => p.selectChestRow(), PanelBack.Close),
        /*  3 zones          */ new(p => p.refreshZoneList(), (p, g) => p.paintZoneHeader(g), (p, g) => p.paintZoneList(g), p => p.updateListKeys(), p => p.selectZoneOrDestination(), PanelBack.MainTabs),
        /*  4 planet map     */ new(null, (p, g) => p.paintLocationHeader(g), (p, g) => p.paintPlanetMap(g), p => p.updateMapKeys(), p => p.closePlanetMap(), PanelBack.MainTabs),
        /*  5                */ new(null, null, null, null, null, PanelBack.Close),
        /*  6                */ new(null, null, null, null, null, PanelBack.Close),
        /*  7 bag beside     */ new(p => p.refreshInventoryList(), (p, g) => p.paintOwnHeader(g), (p, g) => p.paintBagList(g), p => p.updateListKeys(), p => p.selectBesideRow(), PanelBack.Close),
        /*  8 world chat     */ new(p => p.refreshWorldChatRows(), (p, g) => p.paintOwnHeader(g), (p, g) => p.paintWorldChat(g), p => p.updateListKeys(), p => p.selectWorldChatRow(), PanelBack.AccountMenu),
        /*  9 achievements   */ new(p => p.refreshAchievementList(), (p, g) => p.paintOwnHeader(g), (p, g) => p.paintAchievementList(g), p => p.updateListKeys(), p => p.selectAchievement(), PanelBack.Close),
        /* 10 other player   */ new(p => p.layoutPlayerCommands(), (p, g) => p.paintViewedHeader(g), (p, g) => p.paintPlayerCommands(g), p => p.updateListKeys(), p => p.choosePlayerCommand(), PanelBack.Close),
        /* 11 friends        */ new(p => p.initFriendRows(), (p, g) => p.paintOwnHeader(g), (p, g) => p.paintFriendList(g), p => p.updateListKeys(), p => p.selectFriend(), PanelBack.AccountMenu),
        /* 12 combine        */ new(p => p.setUpCombineList(), (p, g) => p.paintCombineHeaders(g), (p, g) => p.paintCombineRows(g), p => p.combineKeys(), p => p.selectCombineRow(), PanelBack.Close),
        /* 13 trade          */ new(p => p.setUpTradeList(), (p, g) => p.paintTradeHeaders(g), (p, g) => p.paintTradeRows(g), p => p.updateListKeys(), p => p.selectTradeRow(), PanelBack.Close),
        /* 14 destinations   */ new(p => p.initTransportRows(), (p, g) => p.paintLocationHeader(g), (p, g) => p.paintTransportList(g), p => p.updateListKeys(), p => p.selectZoneOrDestination(), PanelBack.MainTabs),
        /* 15 ranking        */ new(p => p.initRankingRows(), (p, g) => p.paintOwnHeader(g), (p, g) => p.paintRankingList(g), p => p.updateListKeys(), p => p.selectRanking(), PanelBack.Close),
        /* 16 enemies        */ new(p => p.initEnemyRows(), (p, g) => p.paintOwnHeader(g), (p, g) => p.paintEnemyList(g), p => p.updateListKeys(), p => p.selectEnemy(), PanelBack.AccountMenu),
        /* 17 consignment    */ new(p => p.refreshShopList(), (p, g) => p.paintOwnHeader(g), (p, g) => p.paintShop(g), p => p.updateListKeys(), p => p.selectShopRow(), PanelBack.Close),
        /* 18 flags          */ new(p => p.initFlagRows(), (p, g) => p.paintOwnHeader(g), (p, g) => p.paintFlagList(g), p => p.updateListKeys(), p => p.selectFlag(), PanelBack.MainTabs),
        /* 19 options        */ new(p => p.refreshOptionList(), (p, g) => p.paintAccountHeader(g), (p, g) => p.paintOptionList(g), p => p.updateListKeys(), p => p.selectOption(), PanelBack.MainTabs),
        /* 20 account        */ new(p => p.refreshAccountMenu(), (p, g) => p.paintAccountHeader(g), (p, g) => p.paintAccountMenu(g), p => p.updateListKeys(), p => p.selectAccountMenu(), PanelBack.MainTabs),
        /* 21 disciple       */ new(p => p.setUpDiscipleList(), (p, g) => p.paintDiscipleHeaders(g), (p, g) => p.paintDiscipleRows(g), p => p.updateListKeys(), p => p.selectDiscipleRow(), PanelBack.MainTabs),
        /* 22                */ new(null, (p, g) => p.paintAccountHeader(g), null, null, null, PanelBack.Close),
        /* 23 boss groups    */ new(p => p.refreshBossNames(), (p, g) => p.paintOwnHeader(g), (p, g) => p.paintBossNames(g), p => p.updateListKeys(), p => p.selectBossName(), PanelBack.MainTabsSliding),
        /* 24 bosses         */ new(p => p.refreshBossRows(), (p, g) => p.paintOwnHeader(g), (p, g) => p.paintBossRows(g), p => p.updateListKeys(), null, PanelBack.BossNames),
        /* 25 abilities      */ new(p => p.refreshAutoTextList(), (p, g) => p.paintOwnHeader(g), (p, g) => p.paintAbilityList(g), p => p.updateListKeys(), p => p.selectAbility(), PanelBack.Close),
        /* 26 messages       */ new(null, (p, g) => p.paintOwnHeader(g), (p, g) => p.paintChatChannels(g), p => p.updateListKeys(), p => p.selectChatChannel(), PanelBack.Close),
        /* 27 private chat   */ new(null, (p, g) => p.paintOwnHeader(g), (p, g) => p.paintPrivateChat(g), p => p.updateListKeys(), null, PanelBack.Close),
    ];

    private bool isMainPanel => this == GameView.panel;
    private bool isSecondPanel => this == GameView.panel2;
    private bool hasClanTab => mainTabCaptions.Length > 4;

    // Which list, rows and selection belong to the current tab.

    private void setUpMainList()
    {
        switch (currentTab)
        {
            case 0: questScrollOffset = 0; break;
            case 1: refreshInventoryList(); break;
            case 2: refreshSkillList(); break;
            case 3 when hasClanTab: refreshClanList(); break;
            default: refreshFeatureList(); break;
        }
    }

    private void paintMainRows(Graphics g)
    {
        switch (currentTab)
        {
            case 0: paintQuestTab(g); break;
            case 1: paintBagList(g); break;
            case 2: paintSkillTab(g); break;
            case 3 when hasClanTab: paintClanTab(g); break;
            default: paintFunctionTab(g); break;
        }
    }

    private void updateMainKeys()
    {
        if (currentTab == 0)
        {
            questTabKeys();
            return;
        }
        updateListKeys();
        if (currentTab == 3 && hasClanTab) updateClanKeys();
    }

    private void setUpChestList()
    {
        if (currentTab == 0) refreshChestList();
        else refreshInventoryList();
    }

    private void paintChestRows(Graphics g)
    {
        if (currentTab == 0) paintChest(g);
        else paintBagList(g);
    }

    private void selectBesideRow()
    {
        if (isSecondPanel && GameView.panel.type == chestType) selectChestRow();
        else selectBagRow();
    }

    private void setUpCombineList()
    {
        if (currentTab == 0) refreshCombineList();
        else refreshInventoryList();
    }

    private void paintCombineRows(Graphics g)
    {
        if (currentTab == 0) paintCombine(g);
        else paintBagList(g);
    }

    private void setUpTradeList()
    {
        if (currentTab == 0 && isMainPanel) refreshInventoryList();
        else refreshTradeList(currentTab == 1);
    }

    private void paintTradeRows(Graphics g)
    {
        if (currentTab == 0 && isMainPanel) paintBagList(g);
        else paintTrade(g, currentTab == 1);
    }

    private void setUpDiscipleList()
    {
        switch (currentTab)
        {
            case 0: refreshPetItemList(); break;
            case 1: refreshPetCommandList(); break;
            default: refreshInventoryList(); break;
        }
    }

    private void paintDiscipleRows(Graphics g)
    {
        switch (currentTab)
        {
            case 0: paintDiscipleTab(g); break;
            case 1: paintOrderTab(g); break;
            default: paintBagList(g); break;
        }
    }

    private void updateMapKeys()
    {
        updateKeyPlanetMap();
        GameView.clearKeyPressed();
    }
}

/// <summary>The routines of a panel type; one that is missing does nothing.</summary>
public record PanelType(
    Action<GamePanel>? setUpList,
    Action<GamePanel, Graphics>? paintHeader,
    Action<GamePanel, Graphics>? paintRows,
    Action<GamePanel>? updateKeys,
    Action<GamePanel>? select,
    PanelBack back);

/// <summary>Where the close button leads.</summary>
public enum PanelBack
{
    Close,
    MainTabs,
    MainTabsSliding,
    AccountMenu,
    BossNames,
}
