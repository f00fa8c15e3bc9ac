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
    public void openTrade(Char partner) => notYetOpened();
    public void askTradeGold() => notYet();
    public void paintTrade(Graphics g, bool ownSide) => notYet();
    public void selectTradeRow() => notYet();
    public void tradeKeys() => notYet();
}
