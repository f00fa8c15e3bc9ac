namespace Vorlan;

// What the player has stored. A wide screen shows the bag beside it in a panel of its own, a narrow one in a second tab.
public partial class GamePanel
{
    public int chestItemCount;
    /// <summary>The server lets items be thrown out of the chest.</summary>
    public bool chestMoveOut;

    public static bool hasRoomForTwo => 2 * panelWidth < GameView.width;

    public void openChest()
    {
        type = chestType;
        tabCaptionsByType[chestType] = hasRoomForTwo ? [TextTable.chestTab] : tabCaptionsChest;
        initType(0);
        setUpChestList();
        showInventoryBeside();
    }

    /// <summary>The bag in a second panel on the right, if there is room for it.</summary>
    public void showInventoryBeside()
    {
        if (!hasRoomForTwo) return;
        GamePanel beside = GameView.panel2 = new GamePanel();
        beside.openSideInventory();
        beside.show();
    }

    public void openSideInventory()
    {
        type = besideType;
        initType(1);
        refreshInventoryList();
    }

    public void refreshChestList() => setUpList(Char.myChar().boxItems.Length, smallestLimit: smallestScroll);

    public void paintChest(Graphics g)
    {
        clipToList(g);
        Item?[] stored = Char.myChar().boxItems;
        (int first, int end) = visibleRows(stored.Length);
        for (int i = first; i < end; i++) paintItemRow(g, stored[i], ref rowAt(i), rowTop(i), i == selected, isWorn: true, OptionLine.AllCounted);
        paintScrollArrows(g);
    }

    /// <summary>Selects in the chest, or in the bag beside it.</summary>
    public void selectChestRow()
    {
        currItem = null;
        if (selected < 0) return;
        ObjectList<Command> commands = new();
        var me = Char.myChar();
        int worn = me.bodyItems.Length;
        if (isMainPanel && currentTab == 0)
        {
            menuPlace = ItemPlace.CHEST;
            currItem = itemAt(me.boxItems, selected);
            addItemCommand(commands, TextTable.takeOut, PanelAction.chestToBag);
            if (currItem?.isUpgradableType() == false) addItemCommand(commands, TextTable.use, PanelAction.useFromChest);
            if (chestMoveOut) addItemCommand(commands, TextTable.moveOut, PanelAction.throwFromChest);
        }
        else if (selected < worn)
        {
            menuPlace = ItemPlace.WORN;
            currItem = me.bodyItems[selected];
            addItemCommand(commands, TextTable.moveToChestOneLine, PanelAction.bodyToChest);
        }
        else
        {
            menuPlace = ItemPlace.BAG;
            currItem = itemAt(me.bagItems, selected - worn);
            addItemCommand(commands, TextTable.moveToChest, PanelAction.bagToChest);
            addItemCommand(commands, TextTable.use, currItem?.isUpgradableType() == true ? PanelAction.wear : PanelAction.use);
        }
        tryOn(currItem);
        openItemMenu(commands);
    }

    private static Item? itemAt(Item?[] items, int index) => (uint)index < (uint)items.Length ? items[index] : null;

    /// <summary>Shows how the player looks with an item.</summary>
    private static void tryOn(Item? item)
    {
        if (item != null) Char.myChar().setParts(item.headPart, item.bodyPart, item.legPart, item.bagPart);
    }

    /// <summary>Shows menu and description of the chosen item; without an item the description goes.</summary>
    private void openItemMenu(ObjectList<Command> commands)
    {
        if (currItem == null)
        {
            infoBubble = null;
            return;
        }
        openRowMenu(commands);
        showItemDetail(currItem);
    }
}
