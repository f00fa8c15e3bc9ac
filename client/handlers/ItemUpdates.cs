/*
 * Changes a single worn or bag item where it lies, and takes in pages of the market.
 * handleItemSlot keeps the item object and gives it new values, while handleMarketPage replaces
 * all goods of a tab and redraws only if a shop is open. Both read their message to the end before
 * they touch the items.
 */
using static Vorlan.Controller;

namespace Vorlan;

/// <summary>Items that change in their place, and the pages of the market.</summary>
public static partial class Controller2
{
    private const int emptySlot = -1;

    /// <summary>Options with a signed count; null when it is -1.</summary>
    private static ItemOption[]? readOptionalOptions(DataReader reader)
    {
        const int none = -1;
        // The count is signed so that -1 can mean null; a count of 0 gives an empty array instead.
        int count = reader.readByte();
        return count == none ? null : readItemOptions(reader, count);
    }

    private static void handleItemSlot(Message msg)
    {
        DataReader reader = msg.reader;
        int place = reader.readByte();
        int slot = reader.readUnsignedByte();
        short templateId = reader.readShort();
        if (templateId == emptySlot) return;
        int quantity = reader.readInt();
        skipItemTexts(reader);
        ItemOption[]? options = readItemOptions(reader);

        var me = Char.myChar();
        // Any other place gives an empty array, so the slot test below fails and nothing changes.
        Item?[] items = place switch
        {
            ItemPlace.WORN => me.bodyItems,
            ItemPlace.BAG => me.bagItems,
            _ => [],
        };
        // withTemplate stands last because it changes the item: it runs only for a filled slot,
        // and an unknown id ends the method with the item unchanged.
        if (slot >= items.Length || items[slot] is not { } item || withTemplate(item, templateId) == null) return;
        item.setQuantity(quantity);
        // A message without options gives null here, and the item keeps those it had.
        item.itemOption = options ?? item.itemOption;
        if (place != ItemPlace.BAG) return;
        countBeans(me);
        GameView.panel.updateCombineItems();
    }

    private static void handleMarketPage(Message msg)
    {
        DataReader reader = msg.reader;
        InfoDialog.hide();
        int tab = reader.readByte();
        int pageCount = reader.readUnsignedByte();
        int page = reader.readUnsignedByte();
        var goods = new Item?[reader.checkedCount(reader.readUnsignedByte(), 2)];
        for (int i = 0; i < goods.Length; i++) goods[i] = readMarketItem(reader);

        GamePanel panel = GameView.panel;
        panel.pageCount[tab] = pageCount;
        panel.pageIndex[tab] = page;
        // The goods are kept even when another list is open; only the redrawing below depends on
        // that.
        Char.myChar().shopItems[tab] = goods;
        GamePanel.shopTopText = TextTable.whatToBuy;
        // The player may have gone on to another list.
        if (!panel.isShop()) return;
        // The marked row holds something else now.
        if (tab < panel.tabSelected.Length) panel.tabSelected[tab] = -1;
        if (GamePanel.hasRoomForTwo) GameView.panel2?.refreshConsignList();
        panel.refreshShopList();
        panel.scrollY = panel.scrollTarget = 0;
    }

    private static Item? readMarketItem(DataReader reader)
    {
        short templateId = reader.readShort();
        if (templateId == emptySlot) return null;
        var item = new Item();
        readMarketEntry(reader, item);
        item.itemOption = readOptionalOptions(reader);
        readTryOnParts(reader, item);
        // The template is looked up after all fields were read, so an unknown item leaves an empty
        // row and doesn't shift the next one. compareWithWorn lets the null through.
        return compareWithWorn(withTemplate(item, templateId));
    }
}
