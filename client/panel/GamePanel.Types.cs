/*
 * Maps the number of a panel type to its behaviour, and splits types with tabs further by
 * currentTab. panelTypes is a static table indexed by the type constants; its functions take the
 * panel as an argument, so one table serves the main and the second panel. paintTitleBar, for one,
 * looks up panelTypes[type] and calls its title function. Entries with tabs point to the small
 * methods after the table, whose set-up, paint and select branches must agree on what a tab means.
 * PanelType supplies defaults for properties an entry leaves out.
 */
namespace Vorlan;

public partial class GamePanel
{
    /// <summary>
    /// These numbers are positions in panelTypes. Inserting or moving an entry there without
    /// renumbering would give the later types the behaviour of a neighbour; a new type is best
    /// added at the end.
    /// </summary>
    public const int mainType = 0;
    public const int shopType = 1;
    private const int chestType = 2;
    private const int zoneType = 3;
    private const int mapType = 4;
    /// <summary>
    /// This type shows the bag next to another panel; what choosing a row does depends on the main
    /// panel's type, see selectBesideRow.
    /// </summary>
    private const int besideType = 7;
    public const int worldChatType = 8;
    private const int achievementType = 9;
    private const int playerType = 10;
    private const int friendType = 11;
    private const int combineType = 12;
    private const int tradeType = 13;
    public const int destinationType = 14;
    private const int rankingType = 15;
    private const int enemyType = 16;
    private const int consignType = 17;
    private const int flagType = 18;
    private const int optionType = 19;
    private const int accountType = 20;
    private const int discipleType = 21;
    private const int autoType = 22;
    /// <summary>
    /// The two boss types form a chain: choosing among the names is type 23, and the close button
    /// of type 24 leads back to it through PanelBack.BossNames.
    /// </summary>
    public const int bossNamesType = 23;
    public const int bossRowsType = 24;
    public const int abilityType = 25;
    /// <summary>
    /// Follows 25 with a gap, because position 26 in the table is taken by the chat channels.
    /// </summary>
    private const int privateChatType = 27;

    /// <summary>What each panel type shows and does, by its number. Types with several tabs look at the current tab themselves.</summary>
    public static readonly PanelType[] panelTypes =
    [
        /*  0 main tabs                */ new() { setUpList = p => p.setUpMainList(), paintHeader = (p, g) => p.paintMainHeader(g), paintRows = (p, g) => p.paintMainRows(g), updateKeys = p => p.updateMainKeys(), select = p => p.selectMainTab() },
        /*  1 shop                     */ new() { setUpList = p => p.refreshShopList(), paintHeader = (p, g) => p.paintShopHeader(g), paintRows = (p, g) => p.paintShop(g), select = p => p.selectShopRow() },
        /*  2 chest                    */ new() { title = _ => GameView.panel2 != null ? TextTable.chest : null, setUpList = p => p.setUpChestList(), paintHeader = (p, g) => p.paintChestHeaders(g), paintRows = (p, g) => p.paintChestRows(g), select = p => p.selectChestRow() },
        /*  3 zones                    */ new() { title = _ => TextTable.selectZone, setUpList = p => p.refreshZoneList(), paintHeader = (p, g) => p.paintZoneHeader(g), paintRows = (p, g) => p.paintZoneList(g), select = p => p.selectZoneOrDestination(), back = PanelBack.MainTabs },
        /*  4 planet map               */ new() { title = _ => TextTable.map, paintHeader = (p, g) => p.paintLocationHeader(g), paintRows = (p, g) => p.paintPlanetMap(g), updateKeys = p => p.updateMapKeys(), select = p => p.closePlanetMap(), back = PanelBack.MainTabs },
        /*  5                          */ new() { paintHeader = null, updateKeys = null },
        /*  6                          */ new() { paintHeader = null, updateKeys = null },
        /*  7 bag beside another panel */ new() { title = _ => TextTable.equipment, setUpList = p => p.refreshInventoryList(), paintRows = (p, g) => p.paintBagList(g), select = p => p.selectBesideRow() },
        /*  8 world chat               */ new() { title = _ => "Kênh thế giới" + tapToChat, setUpList = p => p.refreshWorldChatRows(), paintRows = (p, g) => p.paintWorldChat(g), select = p => p.selectWorldChatRow(), back = PanelBack.AccountMenu },
        /*  9 achievements             */ new() { title = _ => TextTable.achievementQuest, setUpList = p => p.refreshAchievementList(), paintRows = (p, g) => p.paintAchievementList(g), select = p => p.selectAchievement() },
        /* 10 another player           */ new() { title = _ => TextTable.actionQuestion, setUpList = p => p.layoutPlayerCommands(), paintHeader = (p, g) => p.paintViewedHeader(g), paintRows = (p, g) => p.paintPlayerCommands(g), select = p => p.choosePlayerCommand() },
        /* 11 friends                  */ new() { title = _ => TextTable.friend, setUpList = p => p.initFriendRows(), paintRows = (p, g) => p.paintFriendList(g), select = p => p.selectFriend(), back = PanelBack.AccountMenu },
        /* 12 combine                  */ new() { title = _ => GameView.panel2 != null ? TextTable.upgrade : null, setUpList = p => p.setUpCombineList(), paintHeader = (p, g) => p.paintCombineHeaders(g), paintRows = (p, g) => p.paintCombineRows(g), updateKeys = p => p.combineKeys(), select = p => p.selectCombineRow() },
        /* 13 trade                    */ new() { title = p => p.isSecondPanel ? TextTable.receiveItem : null, setUpList = p => p.setUpTradeList(), paintHeader = (p, g) => p.paintTradeHeaders(g), paintRows = (p, g) => p.paintTradeRows(g), select = p => p.selectTradeRow() },
        /* 14 destinations             */ new() { title = _ => TextTable.selectDestination, setUpList = p => p.initTransportRows(), paintHeader = (p, g) => p.paintLocationHeader(g), paintRows = (p, g) => p.paintTransportList(g), select = p => p.selectZoneOrDestination(), back = PanelBack.MainTabs },
        /* 15 ranking                  */ new() { title = p => p.rankingKey, setUpList = p => p.initRankingRows(), paintRows = (p, g) => p.paintRankingList(g), select = p => p.selectRanking() },
        /* 16 enemies                  */ new() { title = _ => TextTable.enemy, setUpList = p => p.initEnemyRows(), paintRows = (p, g) => p.paintEnemyList(g), select = p => p.selectEnemy(), back = PanelBack.AccountMenu },
        /* 17 own goods on the market  */ new() { title = _ => TextTable.consign, setUpList = p => p.refreshShopList(), paintRows = (p, g) => p.paintShop(g), select = p => p.selectShopRow() },
        /* 18 flags                    */ new() { title = _ => TextTable.changeFlag, setUpList = p => p.initFlagRows(), paintRows = (p, g) => p.paintFlagList(g), select = p => p.selectFlag(), back = PanelBack.MainTabs },
        /* 19 options                  */ new() { title = _ => TextTable.options, setUpList = p => p.refreshOptionList(), paintHeader = (p, g) => p.paintAccountHeader(g), paintRows = (p, g) => p.paintOptionList(g), select = p => p.selectOption(), back = PanelBack.MainTabs },
        /* 20 account                  */ new() { title = _ => TextTable.account, setUpList = p => p.refreshAccountMenu(), paintHeader = (p, g) => p.paintAccountHeader(g), paintRows = (p, g) => p.paintAccountMenu(g), select = p => p.selectAccountMenu(), back = PanelBack.MainTabs },
        /* 21 disciple                 */ new() { setUpList = p => p.setUpDiscipleList(), paintHeader = (p, g) => p.paintDiscipleHeaders(g), paintRows = (p, g) => p.paintDiscipleRows(g), select = p => p.selectDiscipleRow(), back = PanelBack.MainTabs },
        /* 22                          */ new() { title = _ => TextTable.autoFunction, setUpList = p => p.setUpList(0), paintHeader = (p, g) => p.paintAccountHeader(g), updateKeys = null },
        /* 23 names of bosses          */ new() { title = _ => TextTable.bossNotice, setUpList = p => p.refreshBossNames(), paintRows = (p, g) => p.paintBossNames(g), select = p => p.selectBossName(), back = PanelBack.MainTabsSliding },
        /* 24 where a boss was seen    */ new() { title = _ => TextTable.bossNotice, setUpList = p => p.refreshBossRows(), paintRows = (p, g) => p.paintBossRows(g), back = PanelBack.BossNames },
        /* 25 abilities                */ new() { setUpList = p => p.refreshAutoTextList(), paintRows = (p, g) => p.paintAbilityList(g), select = p => p.selectAbility() },
        /* 26 chat channels            */ new() { title = _ => TextTable.message, paintRows = (p, g) => p.paintChatChannels(g), select = p => p.selectChatChannel() },
        /* 27 private chat             */ new() { title = p => p.privateChatTitle(), paintRows = (p, g) => p.paintPrivateChat(g) },
    ];

    /// <summary>
    /// The role of a panel is not stored in it but found by comparing it with the two references in
    /// GameView. It changes as soon as one of those is assigned, and with panel2 null no panel is
    /// the second one.
    /// </summary>
    private bool isMainPanel => this == GameView.panel;
    private bool isSecondPanel => this == GameView.panel2;
    /// <summary>
    /// The clan tab is the fourth of five. With five captions index 3 is the clan and 4 the
    /// functions; with four captions index 3 is already the functions, which is why the methods
    /// below test this along with the tab number.
    /// </summary>
    private bool hasClanTab => mainTabCaptions.Length > 4;

    // Which list, rows and selection belong to the current tab.

    private void setUpMainList()
    {
        // The guard on case 3 lets that tab drop to default when there is no clan tab.
        // paintMainRows has to branch in the same way, or the rows painted wouldn't belong to the
        // list set up here.
        switch (currentTab)
        {
            // The quest tab has no row list to set up; it goes back to the top through its own
            // offset.
            case 0: questScrollOffset = 0; break;
            case 1: refreshInventoryList(); break;
            case 2: refreshSkillList(); break;
            case 3 when hasClanTab: refreshClanList(); break;
            default: refreshFeatureList(); break;
        }
    }

    private void paintMainRows(Graphics g)
    {
        // The same tab numbers as in setUpMainList, with the same guard: tab 3 without a clan tab
        // and tab 4 with one both paint the functions.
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
        // The quest tab handles its keys alone and returns, so updateListKeys doesn't act on a tab
        // that has no rows.
        if (currentTab == 0)
        {
            questTabKeys();
            return;
        }
        updateListKeys();
        // The clan tab needs both: the keys common to lists have run by now, and its own are added
        // to them.
        if (currentTab == 3 && hasClanTab) updateClanKeys();
    }

    private void setUpChestList()
    {
        // Tab 0 is the chest and another tab the bag. paintChestRows makes the same split, so the
        // row count fits what is painted.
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
        // The second panel shows the bag while the main one may show the chest. In that case the
        // row goes to the chest's selection, otherwise to the ordinary one of the bag.
        if (isSecondPanel && GameView.panel.type == chestType) selectChestRow();
        else selectBagRow();
    }

    private void setUpCombineList()
    {
        // Tab 0 holds the items to combine, another tab the bag they come from; paintCombineRows
        // must keep to this.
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
        // Three lists come from two tests. The main panel shows the bag on tab 0, the own offer on
        // tab 1 and the partner's on a further tab. The second panel fails the first test on tab
        // 0, so it gets refreshTradeList(false), the partner's offer.
        if (currentTab == 0 && isMainPanel) refreshInventoryList();
        else refreshTradeList(currentTab == 1);
    }

    private void paintTradeRows(Graphics g)
    {
        // Must use the same conditions as setUpTradeList and selectTradeRow; otherwise a tap would
        // act on another list than the one painted.
        if (currentTab == 0 && isMainPanel) paintBagList(g);
        else paintTrade(g, currentTab == 1);
    }

    private void setUpDiscipleList()
    {
        // Tab 0 is the disciple's items, 1 the orders, and a further tab the own bag. A new tab
        // needs its case here and in paintDiscipleRows, or it falls to the bag.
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
        // The map reads the keys first, and clearing them afterwards keeps the same press from
        // being handled again.
        updateKeyPlanetMap();
        GameView.clearKeyPressed();
    }
}

/// <summary>What a panel type shows and does. It differs from a plain list of the own character only in what is given.</summary>
public class PanelType
{
    /// <summary>A type without a title shows its tabs, which it gets when it opens (see GamePanel.tabCaptionsByType).</summary>
    public Func<GamePanel, string?> title { get; init; } = _ => null;
    /// <summary>
    /// Null for types that set up no list here, such as the planet map and the private chat, so it
    /// has to be tested before a call.
    /// </summary>
    public Action<GamePanel>? setUpList { get; init; }
    /// <summary>
    /// Leaving this out and setting it to null differ: left out, the own character's header is
    /// painted, as for the achievements; null, as in entries 5 and 6, means no header at all.
    /// </summary>
    public Action<GamePanel, Graphics>? paintHeader { get; init; } = (p, g) => p.paintOwnHeader(g);
    public Action<GamePanel, Graphics>? paintRows { get; init; }
    /// <summary>
    /// Lists get the common list keys without naming them. Entries 5, 6 and 22 set null to have no
    /// key handling, while the main tabs, the map and combining put in their own.
    /// </summary>
    public Action<GamePanel>? updateKeys { get; init; } = p => p.updateListKeys();
    /// <summary>What a chosen row leads to.</summary>
    public Action<GamePanel>? select { get; init; }
    /// <summary>
    /// An entry that doesn't set this gets the enum's zero value, Close.
    /// </summary>
    public PanelBack back { get; init; }
}

/// <summary>Where the close button leads.</summary>
public enum PanelBack
{
    /// <summary>
    /// Must keep the value 0, because the shop, the chest, the trade and others rely on it as the
    /// default of PanelType.back.
    /// </summary>
    Close,
    MainTabs,
    MainTabsSliding,
    /// <summary>
    /// Used by the world chat, the friends and the enemies.
    /// </summary>
    AccountMenu,
    BossNames,
}
