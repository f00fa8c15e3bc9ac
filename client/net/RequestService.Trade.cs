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

    /// <param name="action">One of <see cref="TradeStep"/>.</param>
    /// <param name="index">The item's slot in the bag, or <see cref="TradeStep.GOLD_SLOT"/>.</param>
    public void sendTradeAction(int action, int playerId = -1, int index = -1, int quantity = -1) => send(TRADE, w =>
    {
        w.writeByteFromInt(action);
        switch (action)
        {
            case TradeStep.INVITE or TradeStep.ACCEPT:
                w.writeInt(playerId);
                break;
            case TradeStep.OFFER:
                w.writeByteFromInt(index);
                w.writeInt(quantity);
                break;
            case TradeStep.TAKE_BACK:
                w.writeByteFromInt(index);
                break;
        }
    });

    /// <summary>
    /// A step on the market, one of <see cref="MarketStep"/>. The money is gold or gems of <see cref="Payment"/>.
    /// To show a page, the money kind is the tab and the price the page.
    /// </summary>
    public void sendItemMarketAction(int action, int itemId, int moneyKind = -1, int price = -1, int quantity = -1) => send(MARKET_PAGE, w =>
    {
        w.writeByteFromInt(action);
        if (action == MarketStep.SHOW_PAGE)
        {
            w.writeByteFromInt(moneyKind);
            w.writeByteFromInt(price);
            return;
        }
        w.writeShortFromInt(itemId);
        if (action is MarketStep.OFFER or MarketStep.BUY)
        {
            w.writeByteFromInt(moneyKind);
            w.writeInt(price);
        }
        if (action == MarketStep.OFFER) w.writeInt(quantity);
    });
}
