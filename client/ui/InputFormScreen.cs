namespace Vorlan;

public class InputFormScreen : Screen, ActionListener
{
    public static InputFormScreen? instance;
    public TextField[] fields = [];
    public int x;
    public int y;
    public int width;
    public int height;
    public string[] titleLines = [];
    public int focusIndex;
    public int fieldCount;
    public static InputFormScreen getInstance() => throw new NotImplementedException();
    public static void clearInstance() => throw new NotImplementedException();
    public void showForm(int fieldCount, string title) => throw new NotImplementedException();
    public override void switchToMe() => throw new NotImplementedException();
    public override void keyPress(int key) => throw new NotImplementedException();
    public override void paint(Graphics g) => throw new NotImplementedException();
    public override void update() => throw new NotImplementedException();
    public override void updateKey() => throw new NotImplementedException();
    public void perform(int action, object? param) => throw new NotImplementedException();
}
