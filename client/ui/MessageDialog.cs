namespace Vorlan;

public class MessageDialog : DialogBase
{
    public string[] lines = [];
    public bool showLoadingIcon;
    public int height;
    public int margin;
    public long deadline = -1;
    public MessageDialog() => throw new NotImplementedException();
    public void show(string text, Command? left, Command? center, Command? right) => throw new NotImplementedException();
    public void showText(string text) => throw new NotImplementedException();
    public override void show() => throw new NotImplementedException();
    public void showWait() => throw new NotImplementedException();
    public override void update() => throw new NotImplementedException();
    public override void paint(Graphics g) => throw new NotImplementedException();
}
