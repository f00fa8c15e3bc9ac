namespace Vorlan;

// The list under the tabs: selection by key, tap and hold, drag, fling and wheel.
public partial class GamePanel
{
    private const int tapDelay = 10;
    private const int holdDelay = 1;
    private const int pageOverscroll = 50;
    private const int wheelStep = 12;
    private const int bossesPerKey = 3;

    /// <summary>Moves the rows of the open tab.</summary>
    private readonly Scroll list = new() { itemSize = normalRowHeight, selected = -1, keepsSelection = true };

    public ref int listX => ref list.x;
    public ref int listY => ref list.y;
    public ref int listW => ref list.width;
    public ref int listH => ref list.height;
    public ref int rowCount => ref list.itemCount;
    public ref int rowH => ref list.itemSize;
    public ref int selected => ref list.selected;
    public ref int scrollY => ref list.scrollY;
    public ref int scrollTarget => ref list.targetY;
    public ref int scrollLimit => ref list.limitY;
    public ref int flingSpeed => ref list.speed;
    public ref bool isDragging => ref list.pressed;

    public int selectCountdown;
    public bool pageSwipeArmed;
    private ObjectList<Command>? rowCommands;

    public void updateListKeys()
    {
        if (rowCount < 1 || updateRowKeys()) return;
        int before = selected;
        ScrollRelease release = list.updateKey();
        if (isDragging) pageSwipeArmed = false;
        if (release != ScrollRelease.None) pageSwipeArmed = true;
        bool isChosen = release is ScrollRelease.Tapped or ScrollRelease.Held;
        if (selected == -1 && before != -1) selectedButton = -1;
        else if (selected != before || isChosen) updateSelectedButton();
        if (isChosen) selectCountdown = release == ScrollRelease.Tapped ? tapDelay : holdDelay;
        if (release == ScrollRelease.Tapped) SoundManager.getInstance().playPanelSound();
    }

    /// <summary>True when a key has asked for another page: then the pass is over.</summary>
    private bool updateRowKeys()
    {
        if (GameKey.take(GameKey.up))
        {
            if (type == bossRowsType) selected = Math.Max(0, selected - bossesPerKey);
            else if (selected > 0) selected--;
            else if (requestPage(-1)) return true;
            else selected = rowButtonMode ? -1 : rowCount - 1;
        }
        else if (GameKey.take(GameKey.down))
        {
            if (type == bossRowsType) selected = Math.Min(rowCount - 1, selected + bossesPerKey);
            else if (selected < rowCount - 1) selected++;
            else if (requestPage(1)) return true;
            else selected = 0;
        }
        else
        {
            return false;
        }
        tabSelected[currentTab] = selected;
        selectedButton = 0;
        updateRowButtonMode();
        scrollY = scrollTarget = Math.Clamp(rowH * selected - listH / 2, 0, Math.Max(0, scrollLimit));
        return false;
    }

    private void moveList()
    {
        list.updateScroll();
        if (currentTab < tabScrollY.Length) tabScrollY[currentTab] = scrollY;
    }

    /// <summary>A market list that is pulled past its end turns the page.</summary>
    private void swipePage()
    {
        if (!pageSwipeArmed || !hasPages()) return;
        if (scrollY >= -pageOverscroll && scrollY <= scrollLimit + pageOverscroll) return;
        pageSwipeArmed = false;
        requestPage(scrollY < 0 ? -1 : 1);
    }

    private bool hasPages() => isMainPanel && shopKind == ShopKind.MARKET && currentTab < pageCount.Length && currentTab < ownGoodsTab && pageCount[currentTab] > 1;

    private bool requestPage(int step)
    {
        if (!hasPages()) return false;
        int count = pageCount[currentTab];
        InfoDialog.showWait();
        RequestService.getInstance().sendItemMarketAction(MarketStep.SHOW_PAGE, -1, currentTab, (pageIndex[currentTab] + step + count) % count);
        return true;
    }

    /// <summary>The mouse wheel: half a row for each step.</summary>
    public void scrollRows(int steps)
    {
        if (steps == 0) return;
        if ((infoBubble ?? GameView.panel2?.infoBubble) is { isScrollable: true } box && GameView.isMouseIn(box.x, box.y, box.wrapWidth + 2, box.h))
        {
            box.scrollBy(-steps / 4);
        }
        else if (popupList is { shown: true } || type == mainType && currentTab == 0)
        {
            Scroll.turnWheel(steps);
        }
        else if (GameView.panel2 is { isShow: true } beside && GameView.mouseX >= beside.panelX)
        {
            beside.turnList(steps);
        }
        else if (GameView.mouseX <= listW)
        {
            turnList(steps);
        }
    }

    private void turnList(int steps)
    {
        flingSpeed = 0;
        scrollTarget = Math.Clamp(scrollTarget - steps * wheelStep, 0, Math.Max(0, scrollLimit));
    }

    public void paintScrollArrows(Graphics g)
    {
        GameView.resetTrans(g);
        if (rowCount == 0 && !hasPages()) return;
        if (scrollY > normalRowHeight || hasPages()) paintScrollArrow(g, Graphics.TRANSFORM_FLIP_V, listY + 3);
        if (scrollY < scrollLimit || hasPages()) paintScrollArrow(g, Graphics.TRANSFORM_NONE, listY + listH - 8);
    }

    private void paintScrollArrow(Graphics g, int transform, int y) => g.drawRegion(Mob.imgHpSmall, 0, 0, 9, 6, transform, listX + listW - 12, y, 0);

    /// <summary>Rows are drawn from listY on; the scroll position moves them.</summary>
    public void clipToList(Graphics g)
    {
        // Marks on the capitals of the first row reach above it.
        g.setClip(listX, listY - 1, listW, listH + 1);
        g.translate(0, -scrollY);
    }

    /// <summary>The first of so many rows that shows, and the one behind the last.</summary>
    private (int first, int end) visibleRows(int count) =>
        (Math.Max(0, scrollY / rowH), Math.Min(Math.Min(rowCount, count), (scrollY + listH) / rowH + 1));

    /// <summary>Opens a menu below the selected row. Beside the right edge it begins further left.</summary>
    public void openRowMenu(ObjectList<Command> commands)
    {
        CommandMenu menu = GameView.menu;
        if (commands.size() == 0) commands.addElement(new Command(TextTable.close, this, PanelAction.closeMenu, null));
        rowCommands = commands;
        menu.startAtPosition(commands, panelX, rowH * (selected + 1) + listY - scrollY);
        menu.x = Math.Max(0, Math.Min(menu.x, GameView.width - menu.visibleWidth));
    }

    /// <summary>The description of a row stands on its menu, and goes with it whoever closes the menu.</summary>
    private bool isRowMenuOpen => GameView.menu.shown && GameView.menu.commands == rowCommands;

    /// <summary>Closes the menu of a row with the description above it, in this panel or the one beside it.</summary>
    private static void closeRowMenu()
    {
        foreach (GamePanel? panel in (ReadOnlySpan<GamePanel?>)[GameView.panel, GameView.panel2])
        {
            if (panel == null) continue;
            if (panel.isRowMenuOpen) GameView.menu.shown = false;
            panel.infoBubble = null;
        }
    }
}
