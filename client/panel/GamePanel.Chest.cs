namespace Vorlan;

public partial class GamePanel
{
    public int chestItemCount;
    public bool chestMoveOut;
    public void openChest() => notYetOpened();
    public void openSideInventory() => notYetOpened();
    public void showInventoryBeside() => notYet();
    public void paintChest(Graphics g) => notYet();
    public void selectChestRow() => notYet();
}
