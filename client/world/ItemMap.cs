namespace Vorlan;

public class ItemMap : MapObject
{
    public int id;
    public ItemTemplate? template;
    public int ownerId;
    public int x;
    public int y;
    public int targetX;
    public int targetY;
    public int vx;
    public int vy;
    public sbyte status;
    public int auraRadius;
    public int auraCenterX;
    public int auraCenterY;
    public int auraAngle;
    public const int auraStep = 3;
    public const int auraPointCount = 120;
    public int[] auraX = [];
    public int[] auraY = [];
    public int auraIndex;
    public int auraFrame;
    public static Image? flareImage;
    public static Image? auraImage1;
    public static Image? auraImage2;
    public static Image? auraImage3;
    public ItemMap(int ownerId, int id, int templateId, int x, int y, int extra) => throw new NotImplementedException();
    public static ItemMap dropItem(int id, int templateId, int fromX, int fromY, int toX, int toY) => throw new NotImplementedException();
    public void flyTo(int toX, int toY) => throw new NotImplementedException();
    public void update() => throw new NotImplementedException();
    public void prepareAura() => throw new NotImplementedException();
    public void computeAuraPoints() => throw new NotImplementedException();
    public void auraTick() => throw new NotImplementedException();
    public void paint(Graphics g) => throw new NotImplementedException();
    public void paintAura(Graphics g) => throw new NotImplementedException();
    public int getX() => throw new NotImplementedException();
    public int getY() => throw new NotImplementedException();
    public int getWidth() => throw new NotImplementedException();
    public int getHeight() => throw new NotImplementedException();
    public void stopMoving() => throw new NotImplementedException();
    public bool isInvisible() => throw new NotImplementedException();
}
