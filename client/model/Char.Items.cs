namespace Vorlan;

// What a character wears, carries and has stored, and the shop that it looks at.
public partial class Char
{
    public Item?[] bodyItems = [];
    public Item?[] bagItems = [];
    public Item?[] boxItems = [];

    /// <summary>By tab.</summary>
    public Item?[][] shopItems = [];

    /// <summary>Eats the first healing bean of the bag; false when there is none.</summary>
    public bool hasBodyItemType6()
    {
        foreach (Item? item in bagItems)
        {
            if (item is { template.isBean: true })
            {
                RequestService.getInstance().useItem(ItemUse.USE, ItemPlace.BAG, templateId: item.template.id);
                return true;
            }
        }
        return false;
    }

    /// <summary>Merges the stacks of the storage box and closes its gaps.</summary>
    public void boxSort() => boxItems = sortItems(boxItems);

    private static Item?[] sortItems(Item?[] items)
    {
        var sorted = new Item?[items.Length];
        int count = 0;
        foreach (Item? item in items)
        {
            if (item == null) continue;
            if (item.template.isStackable && findStack(sorted, item.template) is { } stack)
            {
                stack.quantity += item.quantity;
                continue;
            }
            item.slotIndex = count;
            sorted[count] = item;
            count++;
        }
        return sorted;
    }

    private static Item? findStack(Item?[] items, ItemTemplate template)
    {
        foreach (Item? item in items)
        {
            if (item?.template.id == template.id) return item;
        }
        return null;
    }
}
