namespace Vorlan;

public abstract class DialogBase
{
    public Command? left;
    public Command? center;
    public Command? right;
    public virtual void paint(Graphics g) => throw new NotImplementedException();
    public virtual void keyPress(int key) => throw new NotImplementedException();
    public virtual void update() => throw new NotImplementedException();
    public virtual void show() => throw new NotImplementedException();
}
