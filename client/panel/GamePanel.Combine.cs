namespace Vorlan;

public partial class GamePanel
{
    public ObjectList<Item> combineItems = new();
    public string[]? combineHints;
    public int upgradeButtonState = -1;
    public void openCombine() => throw new NotImplementedException();
    public void clearCombineItems() => throw new NotImplementedException();
    public void paintCombine(Graphics g) => throw new NotImplementedException();
    public void selectCombineRow() => throw new NotImplementedException();
    public void combineKeys() => throw new NotImplementedException();
}
