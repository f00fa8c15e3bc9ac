namespace Vorlan;

public class Screen
{
    public static int lineHeight;
    public static int softKeyWidth = 68;
    public static int softKeyHeight = 26;
    public static int pressedArea = -1;
    public static int hoverArea = -1;
    public Command? left;
    public Command? center;
    public Command? right;
    public virtual void onLeave() => throw new NotImplementedException();
    public virtual void switchToMe() => throw new NotImplementedException();
    public virtual void keyPress(int key) => throw new NotImplementedException();
    public virtual void paint(Graphics g) => throw new NotImplementedException();
    public virtual void update() => throw new NotImplementedException();
    public virtual void updateKey() => throw new NotImplementedException();
    public static bool isCommandPressed(Command? command) => throw new NotImplementedException();
}
