/*
 * Keeps and shows the items chosen for combining and sends them off. combineItems fills rows 0 to
 * n-1 of the list and the button takes row n, a rule that the list size, painting, keys and
 * selection share. updateCombineItems matches the choice to a changed bag. selectCombineRow either
 * offers to take an item out or sends them all, after storing their templates for the scene that
 * follows.
 */
namespace Vorlan;

// Items that are put together to be upgraded or merged. Below them stands the button that does it.
public partial class GamePanel
{
    private const int hintLineHeight = 14;

    public ObjectList<Item> combineItems = new();
    /// <summary>What to do, shown while nothing is chosen.</summary>
    public string[]? combineHints;
    /// <summary>1 while the pointer is on the button, else -1.</summary>
    public int upgradeButtonState = -1;

    public void openCombine()
    {
        type = combineType;
        tabCaptionsByType[combineType] = hasRoomForTwo ? [TextTable.combineTab] : tabCaptionsCombine;
        initType(0);
        setUpCombineList();
        showInventoryBeside();
        inputEnabled = true;
        combineResult = -1;
    }

    /// <summary>The bag has changed: the list shows the chosen items as they are now, and drops those that are gone.</summary>
    public void updateCombineItems()
    {
        List<Item> chosen = combineItems.items;
        if (chosen.Count == 0) return;
        int before = chosen.Count;
        Item?[] bag = Char.myChar().bagItems;
        for (int i = chosen.Count - 1; i >= 0; i--)
        {
            // An item counts as the same when its slot still holds the same template. The bag's
            // object then replaces the old one and has to be marked as chosen itself. Going from
            // the end keeps the indexes still to come right after a removal.
            if (itemAt(bag, chosen[i].slotIndex) is { } item && item.template == chosen[i].template)
            {
                item.isChosen = true;
                chosen[i] = item;
            }
            else
            {
                chosen.RemoveAt(i);
            }
        }
        // Replaced objects leave the number of rows alone, so only a removal needs this: from 3
        // items to 2, the list goes from 4 rows to 3.
        if (chosen.Count != before && type == combineType && currentTab == 0) refreshCombineList();
    }

    public void refreshCombineList() => setUpList(combineItems.size() + 1, smallestLimit: smallestScroll);

    public void paintCombine(Graphics g)
    {
        clipToList(g);
        int count = combineItems.size();
        if (count == 0)
        {
            paintCombineHints(g);
            return;
        }
        (int first, int end) = visibleRows(count);
        for (int i = first; i < end; i++)
        {
            fillFaceRow(g, i, iconWidth, textX: 36);
            paintItem(g, combineItems.items[i], ref rowAt(i), rowTop(i), OptionLine.All);
        }
        paintUpgradeButton(g, count);
        paintScrollArrows(g);
    }

    private void paintCombineHints(Graphics g)
    {
        if (combineHints == null) return;
        // Centres the block, 5 lower than the middle: with listH 200 and 4 hints the first stands
        // at 5 + 100 - 28 = 77 below listY, the next at 91.
        int y = 5 + listY + listH / 2 - combineHints.Length * hintLineHeight / 2;
        for (int i = 0; i < combineHints.Length; i++) paintCaption(g, GameFont.tahoma7bBrown, combineHints[i], y + hintLineHeight * i);
    }

    private void paintUpgradeButton(Graphics g, int row)
    {
        int y = rowTop(row);
        bool isSelected = row == selected;
        // With keys the choice alone lights the button; on touch it also needs the state that
        // combineKeys sets.
        bool isFocused = isSelected && (upgradeButtonState == 1 || !GameView.isTouch);
        if (isSelected && !GameView.isTouch)
        {
            g.setColor(colorSelected);
            g.fillRect(listX, y, listW, rowH + 1);
        }
        int middle = y + (rowH - 1) / 2;
        g.drawImage(isFocused ? GameScreen.imgButtonFocus : GameScreen.imgButton, listX + listW / 2, middle + 1, Graphics.HCENTER | Graphics.VCENTER);
        paintCaption(g, isFocused ? GameFont.tahoma7bGreen2 : GameFont.tahoma7bBrown, TextTable.upgrade, middle - 4);
    }

    public void selectCombineRow()
    {
        if (currentTab == 1)
        {
            selectBagRow();
            return;
        }
        int count = combineItems.size();
        // An empty list has to stop here, or row 0 would pass for the button and an empty choice
        // would be sent.
        if (selected == -1 || count == 0) return;
        if (selected == count)
        {
            upgradeButtonState = -1;
            selected = GameView.isTouch ? -1 : 0;
            InfoDialog.showWait();
            sentTemplates = templatesOf(combineItems);
            service.sendCombineItems(CombineStep.CHOSEN_ITEMS, combineItems);
            return;
        }
        currItem = combineItems.elementAt(selected);
        ObjectList<Command> commands = new();
        addItemCommand(commands, TextTable.takeOut, PanelAction.removeFromCombined);
        openItemMenu(commands);
    }

    public void combineKeys()
    {
        updateListKeys();
        if (currentTab != 0) return;
        upgradeButtonState = -1;
        if (combineItems.size() == 0 || selected != combineItems.size() || !GameView.isPointerDown) return;
        // The press is used up here, so that later readers of isPointerDown don't act on it as
        // well.
        GameView.isPointerDown = false;
        upgradeButtonState = 1;
    }
}
