namespace Vorlan;

public partial class GamePanel
{
    public string[]? combineTopLines;
    public static string shopTopText = "";
    public void paintTopArea(Graphics g) => throw new NotImplementedException();
    private void paintCharSummary(Graphics g, Char character) => throw new NotImplementedException();
    private void paintOwnSummary(Graphics g) => throw new NotImplementedException();
    private void paintBagHeader(Graphics g) => throw new NotImplementedException();
    private void paintPotentialHeader(Graphics g) => throw new NotImplementedException();
    private void paintAccountHeader(Graphics g) => throw new NotImplementedException();
    private void paintShopHeader(Graphics g) => throw new NotImplementedException();
    private void paintChestHeader(Graphics g) => throw new NotImplementedException();
    private void paintZoneHeader(Graphics g) => throw new NotImplementedException();
    private void paintLocationHeader(Graphics g) => throw new NotImplementedException();
    private void paintTradeHeader(Graphics g) => throw new NotImplementedException();
    private void paintCombineHeader(Graphics g) => throw new NotImplementedException();
    private void paintPetHeader(Graphics g) => throw new NotImplementedException();
    private void paintPetStatusHeader(Graphics g) => throw new NotImplementedException();
    private void paintClanHeader(Graphics g) => throw new NotImplementedException();
    public void paintTitleBar(Graphics g) => throw new NotImplementedException();
}
