namespace Vorlan;

public partial class GamePanel
{
    public int shopKind = -1;
    public int[] pageCount = [];
    public int[] pageIndex = [];
    public void openShopList(int kind) => throw new NotImplementedException();
    public void openConsignList() => throw new NotImplementedException();
    public void refreshConsignList() => throw new NotImplementedException();
    public void askShopConfirm(int kind, string text, int id) => throw new NotImplementedException();
    public void paintShop(Graphics g) => throw new NotImplementedException();
    public void selectShopRow() => throw new NotImplementedException();
}
