namespace Vorlan;

public partial class GamePanel
{
    public string[] petCommands = [];
    public void openDisciple() => throw new NotImplementedException();
    public void paintDiscipleTab(Graphics g) => throw new NotImplementedException();
    public void paintOrderTab(Graphics g) => throw new NotImplementedException();
    public void selectDiscipleRow() => throw new NotImplementedException();
    public void selectOrderRow() => throw new NotImplementedException();
}
