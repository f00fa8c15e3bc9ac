namespace Vorlan;

public class PromptBar : ActionListener
{
    public Command leftCommand = null!;
    public Command rightCommand = null!;
    public string[]? lines;
    public int x;
    public int y;
    public int width = 120;
    public int height;
    public int secondsLeft;
    public long lastSecondAt;
    public long now;
    public void show(string text, Command left, Command right) => throw new NotImplementedException();
    public void update() => throw new NotImplementedException();
    public void paint(Graphics g) => throw new NotImplementedException();
    public void perform(int action, object? param) => throw new NotImplementedException();
}
