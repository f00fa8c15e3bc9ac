namespace Vorlan;

public partial class RequestService
{
    public void buyItem(int type, int id, int quantity) => throw new NotImplementedException();
    public void sendTradeAction(int action, int playerId = -1, int index = -1, int quantity = -1) => throw new NotImplementedException();
    public void sendItemMarketAction(int action, int itemId, int moneyKind, int price, int quantity) => throw new NotImplementedException();
}
