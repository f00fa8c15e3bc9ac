using static Vorlan.ServerCommand;

namespace Vorlan;

/// <summary>The own items.</summary>
public partial class RequestService
{
    /// <param name="type">One of <see cref="ItemUse"/>.</param>
    /// <param name="place">One of <see cref="ItemPlace"/>.</param>
    /// <param name="index">-1 means the first item of the template.</param>
    public void useItem(int type, int place, int index = -1, int templateId = -1)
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

    /// <param name="code">One of <see cref="ItemMove"/>.</param>
    public void sendItemMove(int code, int index) => send(MOVE_ITEM, w =>
    {
        w.writeByteFromInt(code);
        w.writeByteFromInt(index);
    });

    /// <param name="step">One of <see cref="SaleStep"/>.</param>
    /// <param name="place">One of <see cref="ItemPlace"/>.</param>
    public void sellItem(int step, int place, int index) => send(SELL, w =>
    {
        w.writeByteFromInt(step);
        w.writeByteFromInt(place);
        w.writeShortFromInt(index);
    });

    /// <param name="action">One of <see cref="CombineStep"/>.</param>
    public void sendCombineItems(int action, ObjectList<Item> items) => send(COMBINE, w =>
    {
        w.writeByteFromInt(action);
        if (action != CombineStep.CHOSEN_ITEMS) return;
        w.writeByteFromInt(items.size());
        foreach (var item in items.items) w.writeByteFromInt(item.slotIndex);
    });

    public void pickItemOnMap(int mapItemId) => send(OWN_PICK_UP, w => w.writeShortFromInt(mapItemId));

    public void setLockInventory(int code) => send(BAG_LOCK, w => w.writeInt(code));
}
