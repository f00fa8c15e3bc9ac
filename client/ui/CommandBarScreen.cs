namespace Vorlan;

public class CommandBarScreen : Screen, ActionListener
{
    public int selected;
    public Command[] buttons = [];
    public int buttonWidth = 76;
    public int buttonHeight;
    public int gap = 5;
    public int columns;
    public int rows;
    public CommandBarScreen() => throw new NotImplementedException();
    public override void switchToMe() => throw new NotImplementedException();
    public override void update() => throw new NotImplementedException();
    public override void updateKey() => throw new NotImplementedException();
    public override void paint(Graphics g) => throw new NotImplementedException();
    public void perform(int action, object? param) => throw new NotImplementedException();
}
