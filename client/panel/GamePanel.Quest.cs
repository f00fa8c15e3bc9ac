namespace Vorlan;

public partial class GamePanel
{
    public Scroll? questScroll;
    public int questScrollOffset;
    public int questLineCount;
    public int questLineY;
    public int questTextX;
    public int questWrapWidth = 140;
    public int questAnchorRow = -1;
    public int mapButtonState = -1;
    public void selectMainTab() => throw new NotImplementedException();
    public void paintQuestTab(Graphics g) => throw new NotImplementedException();
    public void questTabKeys() => throw new NotImplementedException();
    public void paintWrapped(Graphics g, GameFont font, string text, int x, int y, int align) => throw new NotImplementedException();
    public void paintWrappedList(Graphics g, GameFont font, string[] lines, int x, int y, int align) => throw new NotImplementedException();
}
