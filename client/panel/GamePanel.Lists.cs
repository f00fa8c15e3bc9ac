namespace Vorlan;

// Tabs, and how the lists behind them are opened and sized.
public partial class GamePanel
{
    private const int normalRowHeight = 24;
    private const int skillRowHeight = 30;
    private const int tabTop = 52;
    private const int tabHeight = 25;
    private const int smallestScroll = 9;

    private static readonly string[][] noCaption = [["", ""]];

    /// <summary>The tabs of each type as it was opened last; a type without them has a single list.</summary>
    public string[][]?[] tabCaptionsByType = new string[panelTypes.Length][][];
    public string[][] mainTabCaptions
    {
        get => tabCaptionsByType[mainType] ?? TextTable.mainTabs;
        set => tabCaptionsByType[mainType] = value;
    }
    public string[][] tabCaptions = [];
    public int currentTab;
    public int tabW;
    public int tabStartX;
    public int tabHover = -1;
    public int[] lastTabOfType = [];
    public int[] tabSelected = [];
    public int[] tabScrollY = [];

    public static string[][] tabCaptionsChest => [TextTable.chestTab, TextTable.inventoryTab];
    public static string[][] tabCaptionsCombine => [TextTable.combineTab, TextTable.inventoryTab];
    public static string[][] tabCaptionsTrade => [TextTable.inventoryTab, TextTable.giveItemTab, TextTable.receiveItemTab];

    /// <summary>Few tabs are wider. The tab that was open last in this type opens again.</summary>
    private void layOutTabs()
    {
        tabCaptions = type == mainType ? mainTabCaptions : tabCaptionsByType[type] ?? noCaption;
        int count = tabCaptions.Length;
        tabW = panelW / 5 + (count < 5 ? 4 : -1);
        tabStartX = listX + listW / 2 - tabW * count / 2;
        tabSelected = new int[Math.Max(count, 1)];
        Array.Fill(tabSelected, GameView.isTouch ? -1 : 0);
        tabScrollY = new int[tabSelected.Length];
        currentTab = Math.Clamp(lastTabOfType[type], 0, Math.Max(0, count - 1));
    }

    public void openMainTabs()
    {
        type = mainType;
        GameView.panel2 = null;
        initType(0);
        setUpMainList();
    }

    /// <summary>Opens a type with a single list, which is there at once.</summary>
    private void openList(int listType)
    {
        type = listType;
        initType(0);
        selected = GameView.isTouch ? -1 : 0;
        panelTypes[type].setUpList?.Invoke(this);
        stopSlide();
    }

    public void updateTabKeys()
    {
        if (isDragging || questScroll is { pressed: true }) return;
        int before = currentTab;
        if (!rowButtonMode)
        {
            if (GameKey.take(GameKey.right)) moveTab(1);
            else if (GameKey.take(GameKey.left)) moveTab(-1);
        }
        updateTabStrip();
        if (currentTab == before) return;
        SoundManager.getInstance().playPanelSound();
        panelTypes[type].setUpList?.Invoke(this);
        selected = tabSelected[currentTab];
    }

    /// <summary>From the last tab the right key leads on into the second panel, and the left key leads back.</summary>
    private void moveTab(int step)
    {
        int last = tabSelected.Length - 1;
        bool isLeadingOn = step > 0 && currentTab == last && GameView.panel2 != null;
        GameView.panel2HasFocus = isLeadingOn || step > 0 && GameView.panel2HasFocus;
        if (isLeadingOn) openTab(last);
        else openTab(currentTab + step > last ? 0 : currentTab + step < 0 ? last : currentTab + step);
    }

    private void openTab(int tab)
    {
        currentTab = tab;
        selectCountdown = 0;
        rowButtonMode = false;
        lastTabOfType[type] = tab;
        selected = tabSelected[tab];
    }

    private void updateTabStrip()
    {
        tabHover = -1;
        for (int i = 0; i < tabCaptions.Length; i++)
        {
            if (!GameView.isPointerClickIn(tabStartX + i * tabW, tabTop, tabW - 1, tabHeight)) continue;
            tabHover = i;
            if (!GameView.isPointerJustRelease) return;
            GameView.isPointerJustRelease = false;
            bool wasOpen = i == currentTab;
            openTab(i);
            if (!wasOpen || flingSpeed != 0) return;
            scrollTarget = 0;
            selected = -1;
            return;
        }
    }

    /// <summary>Sizes the list of the current tab and brings back its scroll position.</summary>
    private void setUpList(int rows, int rowHeight = normalRowHeight, int extra = 0, int smallestLimit = 0)
    {
        rowH = rowHeight;
        rowCount = rows;
        int limit = rowH * rows - listH + extra;
        scrollLimit = limit > 0 ? limit : smallestLimit;
        scrollY = scrollTarget = currentTab < tabScrollY.Length ? Math.Clamp(tabScrollY[currentTab], 0, scrollLimit) : 0;
        selected = GameView.isTouch ? -1 : 0;
    }

    /// <summary>As setUpList, but a list that has become too short for its place begins at the top.</summary>
    private void setUpItemList(int rows)
    {
        if (tabScrollY[currentTab] > normalRowHeight * rows - listH) tabScrollY[currentTab] = 0;
        setUpList(rows);
    }

    /// <summary>As setUpList, but the selection stays on its row.</summary>
    private void resizeList(int rows)
    {
        int row = selected;
        setUpList(rows);
        selected = Math.Min(row, rows - 1);
    }

    /// <summary>
    /// Sizes the open list anew after a message has changed what it shows. The selection stays on its row, but what was
    /// about to be chosen may stand in another one by now.
    /// </summary>
    public void refreshOpenList()
    {
        if (!isShow) return;
        int row = selected;
        if (isClanTab) refreshClanTab();
        else panelTypes[type].setUpList?.Invoke(this);
        list.moveMark(isDragging ? -1 : Math.Min(row, rowCount - 1));
        selectCountdown = 0;
        if (isMainPanel) GameView.panel2?.refreshOpenList();
    }
}
