namespace Vorlan;

public partial class GamePanel
{
    public int rowCount;
    public int rowH = 24;
    public int selected = -1;
    public int selectCountdown;
    public int scrollY;
    public int scrollTarget;
    public int scrollLimit;
    public int scrollRemainder;
    public int flingSpeed;
    public bool isDragging;
    public int pressY;
    public int[] dragHistory = new int[3];
    public int holdTicks;
    public bool pressStoppedFling;
    public bool pageSwipeArmed;
    public int holdAnchorRow = -1;
    public void updateListKeys() => throw new NotImplementedException();
    public void scrollRows(int steps) => throw new NotImplementedException();
    public void paintScrollArrows(Graphics g) => throw new NotImplementedException();
    public void clipToList(Graphics g) => throw new NotImplementedException();
    public bool isRowVisible(int rowY) => throw new NotImplementedException();
    public void openRowMenu(ObjectList<Command> commands) => throw new NotImplementedException();
}
