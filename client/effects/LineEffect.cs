namespace Vorlan;

/// <summary>
/// A particle of a firework: a spark with a trail of two that flies off at an angle and falls. Its y grows upwards.
/// </summary>
public class LineEffect
{
    private const long stepInterval = 150;
    private const double gravity = 1;

    private readonly int screenWidth = GameView.width;
    private readonly int screenHeight = GameView.height;
    private readonly int originX;
    private readonly int originY;
    private readonly int speed;
    private readonly double cos;
    private readonly double sin;
    private readonly int colour;
    private readonly (int x, int y)[] trail;
    private int step;
    private long lastStepTime = SystemUtils.currentTimeMillis();

    public int x;
    public int y;

    public LineEffect(int originX, int originY, int speed, int angle, int colour)
    {
        this.originX = x = originX;
        this.originY = y = originY;
        this.speed = speed;
        this.colour = colour;
        (sin, cos) = Math.SinCos(angle * Math.PI / 180);
        trail = [(x, y), (x, y)];
    }

    /// <summary>Draws the particle, then moves it on when its time has come.</summary>
    public void paint(Graphics g)
    {
        g.setColor(colour);
        drawDot(g, x, y);
        for (int i = 0; i < trail.Length; i++) drawDot(g, trail[i].x, trail[i].y);
        long now = SystemUtils.currentTimeMillis();
        if (now - lastStepTime < stepInterval) return;
        lastStepTime = now;
        move();
    }

    private void move()
    {
        step++;
        trail[1] = trail[0];
        trail[0] = (x, y);
        // The sine of 180 degrees is a hair off 0: rounding first keeps whole results whole.
        x = originX + (int)Math.Round(speed * step * cos, 6);
        y = originY + (int)Math.Round(speed * step * sin - gravity * step * step / 2, 6);
    }

    private void drawDot(Graphics g, int dotX, int dotY) => g.fillRect(screenWidth - dotX, screenHeight - dotY, 1, 2);
}
