namespace Vorlan;

public partial class GamePanel
{
    public static readonly int[][] colorRamps = [];
    public static readonly int[] dotSizes = [2, 1, 1];
    public static readonly Image?[] imgOptionBadges = new Image?[4];
    public void paintBagList(Graphics g) => throw new NotImplementedException();
    public void selectBagRow() => throw new NotImplementedException();
    public void paintOptionBadge(Graphics g, int optionId, int x, int y, int w, int h) => throw new NotImplementedException();
    public void paintStarGlow(Graphics g, int optionId, int param, int x, int y, int w, int h) => throw new NotImplementedException();
    public int glowRampOf(int stars) => throw new NotImplementedException();
    public void paintGlowLights(int x, int y, int w, int h, int count, int ramp, Graphics g) => throw new NotImplementedException();
    public int glowOffsetX(int pos, int tick, int w, int h, int inset) => throw new NotImplementedException();
    public int glowOffsetY(int pos, int tick, int w, int h, int inset) => throw new NotImplementedException();
}
