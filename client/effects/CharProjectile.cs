namespace Vorlan;

public class CharProjectile
{
    public Char owner;
    public ArrowTemplate template;
    public int life;
    public int x;
    public int y;
    public int targetX;
    public int targetY;
    public int remX;
    public int remY;
    public CharProjectile(Char owner, ArrowTemplate template) => throw new NotImplementedException();
    public void update() => throw new NotImplementedException();
    public void paint(Graphics g) => throw new NotImplementedException();
    public void finish() => throw new NotImplementedException();
    public static int directionIndex(int angle) => throw new NotImplementedException();
}
