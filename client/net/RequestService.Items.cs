using static Vorlan.ServerCommand;

namespace Vorlan;

/// <summary>The own items: places are 0 worn, 1 bag, 2 storage box.</summary>
public partial class RequestService
{
    /// <summary>
    /// Uses (0) or drops (1) an item, or answers the server's question about it (2, 3).
    /// With an index of -1 the first item of the template is meant.
    /// </summary>
    public void useItem(int type, int place, int index, int templateId)
    {
        if (Char.myChar().actionStatus == Char.STATUS_DEAD) return;
        send(USE_ITEM, w =>
        {
            w.writeByteFromInt(type);
            w.writeByteFromInt(place);
            w.writeByteFromInt(index);
            if (index == -1) w.writeShortFromInt(templateId);
        });
    }

    /// <summary>Moves an item by one of the panel's move codes, 0 (box to bag) to 7 (disciple to bag).</summary>
    public void sendItemMove(int code, int index) => send(MOVE_ITEM, w =>
    {
        w.writeByteFromInt(code);
        w.writeByteFromInt(index);
    });

    /// <summary>Asks for the price (step 0) or sells (1).</summary>
    public void sellItem(int step, int place, int index) => send(SELL, w =>
    {
        w.writeByteFromInt(step);
        w.writeByteFromInt(place);
        w.writeShortFromInt(index);
    });

    public void sendCombineItems(int action, ObjectList<Item> items) => send(COMBINE, w =>
    {
        w.writeByteFromInt(action);
        if (action != 1) return;
        w.writeByteFromInt(items.size());
        foreach (var item in items.items) w.writeByteFromInt(item.slotIndex);
    });

    public void pickItemOnMap(int mapItemId) => send(OWN_PICK_UP, w => w.writeShortFromInt(mapItemId));

    public void setLockInventory(int code) => send(BAG_LOCK, w => w.writeInt(code));
}
