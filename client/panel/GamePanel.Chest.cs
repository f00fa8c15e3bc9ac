namespace Vorlan;

public partial class GamePanel
{
    public int chestItemCount;
    public bool chestMoveOut;
    public void openChest() => throw new NotImplementedException();
    public void openSideInventory() => throw new NotImplementedException();
    public void showInventoryBeside() => throw new NotImplementedException();
    public void paintChest(Graphics g) => throw new NotImplementedException();
    public void selectChestRow() => throw new NotImplementedException();
}
