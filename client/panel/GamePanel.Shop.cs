namespace Vorlan;

public partial class GamePanel
{
    public int shopKind = -1;
    public int[] pageCount = [];
    public int[] pageIndex = [];
    public void openShopList(int kind) => notYetOpened();
    public void openConsignList() => notYetOpened();
    public void refreshConsignList() => notYet();
    public void askShopConfirm(int kind, string text, int id) => notYet();
    public void paintShop(Graphics g) => notYet();
    public void selectShopRow() => notYet();
}
