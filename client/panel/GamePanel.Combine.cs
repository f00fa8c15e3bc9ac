namespace Vorlan;

public partial class GamePanel
{
    public ObjectList<Item> combineItems = new();
    public string[]? combineHints;
    public int upgradeButtonState = -1;
    public void openCombine() => notYetOpened();
    public void paintCombine(Graphics g) => notYet();
    public void selectCombineRow() => notYet();
    public void combineKeys() => notYet();
}
