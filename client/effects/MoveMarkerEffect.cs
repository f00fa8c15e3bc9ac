namespace Vorlan;

public class MoveMarkerEffect : MapEffectBase
{
    public static Image? image1;
    public static Image? image3;
    public int x;
    public int y;
    public int transform;
    public long endTime;
    public bool useImage1;
    public override void update() => throw new NotImplementedException();
    public override void paint(Graphics g) => throw new NotImplementedException();
}
