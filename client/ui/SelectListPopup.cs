namespace Vorlan;

public class SelectListPopup : ActionListener
{
    public static Scroll? scroll;
    public int x;
    public int y;
    public int width;
    public int height;
    public Command left;
    public Command right;
    public int rowHeight = 24;
    public int count;
    public int headerHeight = 50;
    public int slideTarget;
    public int slideOffset;
    public int slideRemainder;
    public bool shown;
    public string clanName = "";
    public int selected;
    public int chosen;
    public SelectListPopup() => throw new NotImplementedException();
    public void show(bool flag) => throw new NotImplementedException();
    public void close() => throw new NotImplementedException();
    public void update() => throw new NotImplementedException();
    public void updateKey() => throw new NotImplementedException();
    public void paint(Graphics g) => throw new NotImplementedException();
    public void perform(int action, object? param) => throw new NotImplementedException();
}
