namespace Vorlan;

/// <summary>A banner that slides down from the top of the screen when a battle ends.</summary>
public class SheetEffect
{
    private const int firstSheet = 4;
    private const int types = 3;
    private const int ticksAFrame = 5;
    private const int maxSpeed = 15;

    /// <summary>The numbered effect sheets: width of a frame, height of the sheet and number of frames.</summary>
    public static readonly (int frameWidth, int sheetHeight, int frames)[] SHEETS =
    [
        (68, 264, 4),
        (30, 120, 4),
        (66, 280, 4),
        (0, 0, 1),
        (111, 68, 2),
        (90, 68, 2),
        (125, 68, 2),
        (47, 282, 6),
    ];

    /// <summary>0 a draw, 1 and 2 the winners.</summary>
    public readonly int type;

    /// <summary>Which <see cref="EffectList"/> it belongs to.</summary>
    public readonly int layer;

    public int ticks;
    public readonly FrameImage? image;
    public int x;
    public int y;
    public int fallY;
    public int speed = 10;

    /// <summary>Where the fall ends.</summary>
    public readonly int targetY;

    /// <summary>Ticks that the banner stays.</summary>
    public int life = 100;

    public bool done;

    public SheetEffect(int type, int layer)
    {
        this.type = type;
        this.layer = layer;
        targetY = GameView.height / 3 + 10;
        if (type is >= 0 and < types) image = new FrameImage(firstSheet + type);
    }

    public void update()
    {
        ticks++;
        x = GameView.halfWidth;
        y = fallY;
        if (ticks > life) done = true;
        speed = Math.Min(speed + 1, maxSpeed);
        fallY = Math.Min(fallY + speed, targetY);
    }

    public void paint(Graphics g)
    {
        if (done || image is not { frameCount: > 0 }) return;
        image.drawFrame(ticks / ticksAFrame % image.frameCount, x, y, Graphics.TRANSFORM_NONE, StaticTables.BOTTOM_HCENTER, g);
    }

    /// <summary>Loads an effect sheet, or null.</summary>
    public static Image? getSheetImage(int sheetId) =>
        sheetId >= 0 ? SystemUtils.loadImage("/e/e_" + sheetId + ".png") : null;
}
