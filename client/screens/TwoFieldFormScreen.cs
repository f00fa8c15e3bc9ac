namespace Vorlan;

public class TwoFieldFormScreen : Screen, ActionListener
{
    public static TwoFieldFormScreen? instance;
    public TextField serialField;
    public TextField codeField;
    public string[] infoLines;
    public int x;
    public int y;
    public int width;
    public int height;
    public int focus;
    public TwoFieldFormScreen() => throw new NotImplementedException();
    public static TwoFieldFormScreen getInstance() => throw new NotImplementedException();
    public override void switchToMe() => throw new NotImplementedException();
    public override void keyPress(int key) => throw new NotImplementedException();
    public override void update() => throw new NotImplementedException();
    public override void updateKey() => throw new NotImplementedException();
    public override void paint(Graphics g) => throw new NotImplementedException();
    public void perform(int action, object? param) => throw new NotImplementedException();
}
