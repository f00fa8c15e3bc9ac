namespace Vorlan;

public class ProjectileEffect
{
    public Char owner;
    public DartTemplate dart;
    public List<TrailPoint> trail = new();
    public int angle;
    public int speed;
    public int vx;
    public int vy;
    public int x;
    public int y;
    public int dx;
    public int dy;
    public int steps;
    public int ticks;
    public ProjectileEffect(Char owner, int dartId, SkillAnimation? animation, int x, int y) => throw new NotImplementedException();
    public void setAngle(int angle) => throw new NotImplementedException();
    public void update() => throw new NotImplementedException();
    public void paint(Graphics g) => throw new NotImplementedException();
    public void finish() => throw new NotImplementedException();
}
