namespace Vorlan;

public partial class GameScreen
{
    public static int effectPaintCount;
    public static int shakeTicks;
    public static readonly int[] shakeOffsetsX = [1, -1, 1, -1];
    public static readonly int[] shakeOffsetsY = [1, -1, -1, 1];
    public override void paint(Graphics g) => throw new NotImplementedException();
    public void resetTranslateAndClip(Graphics g) => throw new NotImplementedException();
    public void paintBackgroundItems(Graphics g, int layer) => throw new NotImplementedException();
    public void paintMapEffects(Graphics g) => throw new NotImplementedException();
}
