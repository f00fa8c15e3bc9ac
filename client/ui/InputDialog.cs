namespace Vorlan;

public class InputDialog : DialogBase
{
    public string[] lines = [];
    public TextField textField;
    public int margin;
    public InputDialog() => throw new NotImplementedException();
    public void show(string prompt, Command okCommand, int inputType) => throw new NotImplementedException();
    public override void show() => throw new NotImplementedException();
    public override void update() => throw new NotImplementedException();
    public override void keyPress(int key) => throw new NotImplementedException();
    public override void paint(Graphics g) => throw new NotImplementedException();
}
