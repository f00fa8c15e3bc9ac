namespace Vorlan;

public partial class GamePanel
{
    public ObjectList<Item> giveItems = new();
    public ObjectList<Item> receiveItems = new();
    public int giveGold;
    public int receiveGold;
    public bool tradeLocked;
    public bool partnerLocked;
    public static bool tradeAccepted;
    public void openTrade(Char partner) => throw new NotImplementedException();
    public void askTradeGold() => throw new NotImplementedException();
    public void paintTrade(Graphics g, bool ownSide) => throw new NotImplementedException();
    public void selectTradeRow() => throw new NotImplementedException();
    public void tradeKeys() => throw new NotImplementedException();
}
