namespace Vorlan;

public partial class Mob
{
    public virtual void paint(Graphics g) => throw new NotImplementedException();
    public bool isInView() => throw new NotImplementedException();
    public void paintShadow(Graphics g) => throw new NotImplementedException();
}
