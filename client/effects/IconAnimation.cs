namespace Vorlan;

/// <summary>A character's companion: a small animated image that floats beside it.</summary>
public class IconAnimation
{
    private const int defaultSize = 32;
    private const int paintLower = 3;
    private const int vanishAnimation = 60;

    public short imageId;

    /// <summary>1 right, -1 left.</summary>
    public int dir;

    public int frame = Util.randomRange(0, 3);
    public int x;
    public int targetX;

    /// <summary>Sixteenths of a pixel left over from the last move.</summary>
    public int remX;

    public int y;
    public int targetY;
    public int remY;

    /// <summary>From 1 on it has frames of its own and doesn't bob.</summary>
    public int frameKind = -1;

    public int frameWidth;
    public int frameHeight;
    public int[] sequence = [0, 1, 2, 1];
    public int sequenceIndex;
    private Motion motion;

    private int drawnY => y + paintLower + (frameKind < 1 && GameView.gameTick % 10 > 5 ? 1 : 0);

    /// <summary>Gives it frames of its own; kinds below 1 keep the usual ones.</summary>
    public void setFrames(int kind, int[] sequence, int frameWidth, int frameHeight)
    {
        if (kind < 1) return;
        frameKind = kind;
        this.sequence = sequence;
        this.frameWidth = frameWidth;
        this.frameHeight = frameHeight;
    }

    public void update()
    {
        motion.begin(x, y);
        follow();
        if (sequenceIndex >= sequence.Length) sequenceIndex = 0;
        if (GameView.gameTick % 3 != 0 || sequence.Length == 0) return;
        frame = sequence[sequenceIndex];
        sequenceIndex++;
    }

    /// <summary>Glides a quarter of the way to its target.</summary>
    public void follow()
    {
        if (y != targetY) Scroll.ease(ref y, targetY, ref remY);
        if (x != targetX) Scroll.ease(ref x, targetX, ref remX);
    }

    public void paint(Graphics g)
    {
        bool hasOwnFrames = frameKind >= 1;
        motion.look(x, y);
        SmallImageCache.drawSmallImageFrame(g, imageId, frame, x + motion.shiftX, drawnY + motion.shiftY,
            hasOwnFrames ? frameWidth : defaultSize, hasOwnFrames ? frameHeight : defaultSize,
            Graphics.transformFor(dir), StaticTables.CENTER);
    }

    /// <summary>Shows where it disappears.</summary>
    public void vanish() => EffectAnimation.createAt(vanishAnimation, x, drawnY, 1);
}
