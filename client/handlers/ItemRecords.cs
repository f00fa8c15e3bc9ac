/*
 * Reads the lists of worn, bag and chest items as well as changes to single slots, and brings the
 * player's character and the panels up to date. readItems makes an array whose index is the slot,
 * and wearItems, fillBag or fillBox puts it in place of the old one. Other values depend on these
 * lists: beanCount on the bag, chestItemCount on the box, and the comparison marks on the worn
 * items. Code that changes a list must renew them too.
 */
namespace Vorlan;

/// <summary>Lists of items: a count, then one record a slot.</summary>
public partial class Controller
{
    /// <summary>
    /// This and the next two are values of template.type, not slot numbers.
    /// </summary>
    private const int bodyClothes = 0;
    private const int legClothes = 1;
    private const int bean = 6;

    /// <summary>Reads one slot; null when it is empty or holds an item that the client does not know.</summary>
    private static Item? readItem(DataReader reader)
    {
        const int emptySlot = -1;
        short templateId = reader.readShort();
        // An empty slot ends after its id, with no quantity, texts or options to read.
        if (templateId == emptySlot) return null;
        int quantity = reader.readInt();
        skipItemTexts(reader);
        // The options are read before the template is looked up, so an unknown item still uses up
        // its bytes and the next slot starts in the right place.
        return withTemplate(new Item { quantity = quantity, itemOption = readItemOptions(reader) }, templateId);
    }

    /// <summary>Servers send two texts with each item that no list shows.</summary>
    public static void skipItemTexts(DataReader reader)
    {
        reader.readUTF();
        reader.readUTF();
    }

    /// <summary>Gives an item its template; null when the client does not know that kind.</summary>
    public static Item? withTemplate(Item item, int templateId)
    {
        ItemTemplate? template = ItemTemplates.get(templateId);
        // The item is left untouched here. handleItemSlot relies on that: an unknown id doesn't
        // spoil the item that lies in the slot.
        if (template == null)
        {
            DebugLog.warning("Item template " + templateId + " is unknown");
            return null;
        }
        item.template = template;
        return item;
    }

    /// <summary>Null when the item has no options.</summary>
    public static ItemOption[]? readItemOptions(DataReader reader)
    {
        ItemOption[] options = readItemOptions(reader, reader.readUnsignedByte());
        return options.Length > 0 ? options : null;
    }

    /// <summary>
    /// For callers that get the count in another way: as a signed byte, or from the bytes left in
    /// the message. An option takes three bytes, one and then two.
    /// </summary>
    public static ItemOption[] readItemOptions(DataReader reader, int count)
    {
        var options = new ItemOption[reader.checkedCount(count, 3)];
        for (int i = 0; i < options.Length; i++) options[i] = new ItemOption(reader.readUnsignedByte(), reader.readUnsignedShort());
        return options;
    }

    /// <summary>Marks an offered item as better or worse than the one that is worn.</summary>
    public static Item? compareWithWorn(Item? item)
    {
        // The pattern fails for a null item as well as for null or empty options; such an item is
        // handed back without a comparison.
        if (item is { itemOption.Length: > 0 }) item.updateCompare();
        return item;
    }

    private static Item?[] readItems(DataReader reader)
    {
        // The 2 is the size of an empty slot, the shortest record there is.
        var items = new Item?[reader.checkedCount(reader.readUnsignedByte(), 2)];
        for (int i = 0; i < items.Length; i++)
        {
            items[i] = readItem(reader);
            items[i]?.slotIndex = i;
        }
        return items;
    }

    /// <summary>Puts clothes on; what they leave bare keeps the look of the race.</summary>
    private static void wearItems(Char owner, Item?[] items)
    {
        int oldLength = owner.bodyItems.Length;
        owner.bodyItems = items;
        // The defaults come first and the clothes then replace them; the other way round they
        // would cover what is worn.
        owner.setDefaultBodyAndLeg();
        foreach (Item? item in items)
        {
            // For an empty slot the left side is null, which equals no type, not even 0, so item
            // is not null behind the test.
            if (item?.template.type == bodyClothes) owner.body = item.template.part;
            else if (item?.template.type == legClothes) owner.leg = item.template.part;
        }
        resizeOpenLists(oldLength, items.Length);
    }

    /// <summary>An open panel sizes its rows when it opens, and again when a list changes its length.</summary>
    private static void resizeOpenLists(int oldLength, int newLength)
    {
        if (oldLength == newLength) return;
        GameView.panel.refreshOpenList();
        GameView.panel2?.refreshOpenList();
    }

    /// <summary>Fills the bag. Comes after the worn items, which the new ones are compared with.</summary>
    private static void fillBag(Char owner, Item?[] items)
    {
        int oldLength = owner.bagItems.Length;
        owner.bagItems = items;
        foreach (Item? item in items) compareWithWorn(item);
        countBeans(owner);
        GameView.panel.updateCombineItems();
        resizeOpenLists(oldLength, items.Length);
    }

    public static void countBeans(Char owner)
    {
        // Counted from zero, so calling it again adds nothing twice: slots with 10 and 5 beans
        // give 15 each time.
        GameScreen.beanCount = 0;
        foreach (Item? item in owner.bagItems)
        {
            if (item?.template.type == bean) GameScreen.beanCount += item.quantity;
        }
    }

    private static void fillBox(Char owner, Item?[] items)
    {
        int oldLength = owner.boxItems.Length;
        owner.boxItems = items;
        GameView.panel.chestItemCount = 0;
        foreach (Item? item in items)
        {
            if (item == null) continue;
            GameView.panel.chestItemCount++;
            // Chest items get an empty array in place of null, unlike those in the bag, which also
            // keeps the next line from failing.
            item.itemOption ??= [];
            if (item.itemOption.Length > 0) item.updateCompare();
        }
        resizeOpenLists(oldLength, items.Length);
    }

    private void handleWornItems(Message msg)
    {
        if (msg.reader.readByte() != 0) return;
        short head = msg.reader.readShort();
        // Everything is read before the character is changed, so a message that breaks off leaves
        // the old clothes on.
        Item?[] items = readItems(msg.reader);

        var me = Char.myChar();
        me.changeParts(() =>
        {
            me.head = head;
            wearItems(me, items);
        });
        // The marks in bag and chest were made against the former clothes and have to be renewed.
        foreach (Item? item in me.bagItems) compareWithWorn(item);
        foreach (Item? item in me.boxItems) compareWithWorn(item);
    }

    private void handleBagItems(Message msg)
    {
        switch (msg.reader.readByte())
        {
            case 0:
                fillBag(Char.myChar(), readItems(msg.reader));
                // All that tells of a purchase for which no money was paid.
                GameView.endWaitDialog();
                break;
            case 2: setBagQuantity(msg.reader); break;
        }
    }

    private static void setBagQuantity(DataReader reader)
    {
        int slot = reader.readUnsignedByte();
        int quantity = reader.readInt();

        Item?[] bag = Char.myChar().bagItems;
        // A slot beyond the bag or an empty one is ignored.
        if (slot < bag.Length && bag[slot] is { } item) setBagQuantity(slot, item, quantity);
    }

    private static void setBagQuantity(int slot, Item item, int quantity)
    {
        // Must come before setQuantity, as it needs the old quantity: from 10 to 7 beans adds -3
        // to the total.
        if (item.template.type == bean) GameScreen.beanCount += quantity - item.quantity;
        item.setQuantity(quantity);
        // An item with nothing left gives its slot free, and later messages for that slot find it
        // empty.
        if (quantity == 0) Char.myChar().bagItems[slot] = null;
        GameView.panel.updateCombineItems();
    }

    private void handleChest(Message msg)
    {
        DataReader reader = msg.reader;
        switch (reader.readByte())
        {
            case 0: fillBox(Char.myChar(), readItems(reader)); break;
            // The byte may be missing, which counts as no; available is asked first so that
            // nothing is read past the end.
            case 1: openChest(reader.available() > 0 && reader.readByte() == 1); break;
            case 2: setChestQuantity(reader); break;
        }
    }

    private static void openChest(bool canMoveOut)
    {
        GameView.panel.openChest();
        GameView.panel.chestMoveOut = canMoveOut;
        GameView.panel.show();
    }

    private static void setChestQuantity(DataReader reader)
    {
        int slot = reader.readUnsignedByte();
        int quantity = reader.readInt();

        Item?[] box = Char.myChar().boxItems;
        Item? item = slot < box.Length ? box[slot] : null;
        // An empty slot ends here, so a repeated 0 for the same slot can't lower chestItemCount
        // twice.
        if (item == null) return;
        item.setQuantity(quantity);
        if (quantity != 0) return;
        box[slot] = null;
        GameView.panel.chestItemCount--;
    }

    /// <summary>Further options of a worn item, to the end of the message.</summary>
    private void handleWornItemOptions(Message msg)
    {
        const int optionLength = 3;
        DataReader reader = msg.reader;
        int slot = reader.readUnsignedByte();
        // This int and the byte after it are not used, but stand before the options and have to be
        // read.
        reader.readInt();
        reader.readByte();
        // No count is sent, so the rest of the message gives it: 12 bytes left make 4 options.
        ItemOption[] options = readItemOptions(reader, reader.available() / optionLength);

        Item?[] worn = Char.myChar().bodyItems;
        if (slot >= worn.Length || worn[slot] is not { } item) return;
        // A new list each time, so the options replace those of an earlier message; itemOption is
        // not touched.
        item.optionList = new ObjectList<ItemOption>();
        Array.ForEach(options, item.optionList.addElement);
    }

    private void handleItemUseQuestion(Message msg)
    {
        int kind = msg.reader.readByte();
        int place = msg.reader.readByte();
        int index = msg.reader.readUnsignedByte();
        string question = msg.reader.readUTF();
        GameView.panel.askItemAction(kind, question, place, index);
    }
}
