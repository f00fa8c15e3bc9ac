namespace Vorlan;

// The list under the tabs: selection by key, tap and hold, drag, fling and wheel.
public partial class GamePanel
{
    private const int dragDistance = 19;
    private const int longHoldTicks = 5;
    private const int usedPress = -1000;
    private const int tapDelay = 6;
    private const int holdDelay = 1;
    private const int pageOverscroll = 50;
    private const int wheelStep = 12;
    private const int bossesPerKey = 3;
    private const int marketPage = 4;

    public int rowCount;
    public int rowH = normalRowHeight;
    public int selected = -1;
    public int selectCountdown;
    private bool isChosenByTap;
    public int scrollY;
    public int scrollTarget;
    public int scrollLimit;
    public int scrollRemainder;
    public int flingSpeed;
    public bool isDragging;
    public int pressY;
    public int[] dragHistory = new int[3];
    public int holdTicks;
    public bool pressStoppedFling;
    public bool pageSwipeArmed;
    private ObjectList<Command>? rowCommands;

    public void updateListKeys()
    {
        if (rowCount < 1 || updateRowKeys()) return;
        if (GameView.isPointerDown || GameView.isTapped && !isDragging) dragList();
        if (GameView.isPointerJustRelease && isDragging) releaseList();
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
        scrollY = scrollTarget = Math.Clamp(rowH * selected - listH / 2, 0, Math.Max(0, scrollLimit));
        return false;
    }

    private void dragList()
    {
        pageSwipeArmed = false;
        int pointer = GameView.pointerY;
        if (!isDragging)
        {
            if (!GameView.isPointerClickIn(listX, listY, listW, listH)) return;
            Array.Fill(dragHistory, pointer);
            isDragging = true;
            pressY = pointer;
            pressStoppedFling = flingSpeed != 0;
            flingSpeed = 0;
            return;
        }
        holdTicks++;
        if (holdTicks > longHoldTicks && pressY == pointer && !pressStoppedFling)
        {
            pressY = usedPress;
            selectAt(scrollTarget, pointer);
        }
        int moved = pointer - dragHistory[0];
        if (moved != 0 && selected != -1) selected = selectedButton = -1;
        dragHistory[2] = dragHistory[1];
        dragHistory[1] = dragHistory[0];
        dragHistory[0] = pointer;
        scrollTarget = Math.Clamp(scrollTarget - moved, 0, Math.Max(0, scrollLimit));
        bool stretched = scrollY < 0 || scrollY > scrollLimit;
        scrollY -= stretched ? moved / 2 : moved;
    }

    private void releaseList()
    {
        isChosenByTap = true;
        pageSwipeArmed = true;
        GameView.isPointerJustRelease = false;
        int pointer = GameView.pointerY;
        bool tapped = Math.Abs(pointer - dragHistory[0]) <= dragDistance && Math.Abs(pointer - pressY) <= dragDistance && !pressStoppedFling;
        if (tapped)
        {
            flingSpeed = 0;
            pressY = usedPress;
            scrollTarget = Math.Clamp(scrollY, 0, Math.Max(0, scrollLimit));
            selectAt(scrollY, pointer);
            selectCountdown = tapDelay;
            SoundManager.getInstance().playPanelSound();
        }
        else if (selected == -1 && !pressStoppedFling)
        {
            if (scrollY < 0) scrollTarget = 0;
            else if (scrollY > scrollLimit) scrollTarget = Math.Max(0, scrollLimit);
            else flingSpeed = Scroll.flingSpeed(pointer - dragHistory[2]);
        }
        else if (selected != -1 && holdTicks > longHoldTicks)
        {
            selectCountdown = holdDelay;
        }
        holdTicks = 0;
        isDragging = false;
    }

    private void selectAt(int scrolled, int pointer)
    {
        selected = Scroll.itemAt(scrolled + pointer - listY, rowH, rowCount);
        if (selected != -1) updateSelectedButton();
    }

    private void moveList()
    {
        if (!isDragging)
        {
            if (flingSpeed != 0)
            {
                scrollTarget += flingSpeed / 100;
                if (scrollTarget < 0) scrollTarget = 0;
                else if (scrollTarget > scrollLimit) scrollTarget = Math.Max(0, scrollLimit);
                else scrollY = scrollTarget;
                flingSpeed = Scroll.slowDown(flingSpeed);
            }
            if (scrollTarget != scrollY) Scroll.ease(ref scrollY, scrollTarget, ref scrollRemainder);
        }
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

    private bool hasPages() => isMainPanel && shopKind == marketShop && currentTab < pageCount.Length && currentTab < ownGoodsTab && pageCount[currentTab] > 1;

    private bool requestPage(int step)
    {
        if (!hasPages()) return false;
        int count = pageCount[currentTab];
        InfoDialog.showWait();
        RequestService.getInstance().sendItemMarketAction(marketPage, -1, currentTab, (pageIndex[currentTab] + step + count) % count, -1);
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
        g.translate(panelX - slideX, 0);
        if (scrollY > normalRowHeight || hasPages()) paintArrowAbove(g, listY);
        if (scrollY < scrollLimit && scrollLimit > smallestScroll || hasPages()) paintArrowBelow(g, listY + listH);
    }

    // The arrows stand in the middle of the list's edges, between the prices and the names of the rows.

    private void paintArrowAbove(Graphics g, int edge) =>
        g.drawRegion(Mob.imgHpSmall, 0, 0, 9, 6, Graphics.TRANSFORM_FLIP_V, listX + listW / 2, edge - 5, Graphics.HCENTER | Graphics.TOP);

    private void paintArrowBelow(Graphics g, int edge) =>
        g.drawRegion(Mob.imgHpSmall, 0, 0, 9, 6, Graphics.TRANSFORM_NONE, listX + listW / 2, edge - 2, Graphics.HCENTER | Graphics.TOP);

    /// <summary>Rows are drawn from listY on; the scroll position moves them.</summary>
    public void clipToList(Graphics g)
    {
        // Marks on the capitals of the first row reach above it.
        g.setClip(listX, listY - 1, listW, listH + 1);
        g.translate(0, -scrollY);
    }

    public bool isRowVisible(int rowY) => rowY - scrollY >= listY - rowH && rowY - scrollY <= listY + listH;

    /// <summary>Opens a menu below the selected row. Beside the right edge it begins further left.</summary>
    public void openRowMenu(ObjectList<Command> commands)
    {
        CommandMenu menu = GameView.menu;
        if (commands.size() == 0) commands.addElement(new Command(TextTable.close, this, PanelAction.closeMenu, null));
        rowCommands = commands;
        menu.startAtPosition(commands, boxX - 1, rowH * (selected + 1) + listY - scrollY);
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
