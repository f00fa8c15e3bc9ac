using static Vorlan.ServerCommand;

namespace Vorlan;

/// <summary>Shops, trades between players, and the market.</summary>
public partial class RequestService
{
    /// <param name="type">One of <see cref="Payment"/>; in the list of received items one of <see cref="ReceivedItems"/>.</param>
    /// <param name="id">The item's template; among received items and in a bulk shop the row.</param>
    public void buyItem(int type, int id, int quantity) => send(BUY, w =>
    {
        w.writeByteFromInt(type);
        w.writeShortFromInt(id);
        w.writeInt(quantity);
    });

    /// <summary>A step of a trade: 0 invite, 1 accept, 2 offer (index -1 is gold), 3 cancel, 4 take back, 5 lock, 7 done.</summary>
    public void sendTradeAction(int action, int playerId = -1, int index = -1, int quantity = -1) => send(TRADE, w =>
    {
        w.writeByteFromInt(action);
        switch (action)
        {
            case 0 or 1:
                w.writeInt(playerId);
                break;
            case 2:
                w.writeByteFromInt(index);
                w.writeInt(quantity);
                break;
            case 4:
                w.writeByteFromInt(index);
                break;
        }
    });

    /// <summary>
    /// A step on the market: 0 put on sale, 1 cancel, 2 take the money, 3 buy, 5 to the top.
    /// For a page (4) the money kind is the tab and the price the page.
    /// </summary>
    public void sendItemMarketAction(int action, int itemId, int moneyKind, int price, int quantity) => send(MARKET_PAGE, w =>
    {
        w.writeByteFromInt(action);
        if (action is 0 or 1 or 2 or 3 or 5) w.writeShortFromInt(itemId);
        if (action is 0 or 3)
        {
            w.writeByteFromInt(moneyKind);
            w.writeInt(price);
        }
        if (action == 0) w.writeInt(quantity);
        if (action == 4)
        {
            w.writeByteFromInt(moneyKind);
            w.writeByteFromInt(price);
        }
    });
}
