namespace Vorlan;

public partial class GamePanel
{
    public string[] petCommands = [];
    public void openDisciple() => notYetOpened();
    public void paintDiscipleTab(Graphics g) => notYet();
    public void paintOrderTab(Graphics g) => notYet();
    public void selectDiscipleRow() => notYet();
    public void selectOrderRow() => notYet();
}
