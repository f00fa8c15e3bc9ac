namespace Vorlan;

public class BigMob71 : Mob
{
    public static Image? imgShadowBig;
    public static EffectData? bossData;
    public int destX;
    public int destY;
    public new int frameStep;
    public new int frame;
    public new bool hasShadow = true;
    public new int shadowX;
    public new int shadowY;
    public new bool shadowSearching;
    public new int shadowSteps;
    public new int bodyOffsetY;
    public Char[] attackTargets = [];
    public int[] attackDamages = [];
    public sbyte attackKind;
    public BigMob71(int index, int x, int y, int templateId, long hp, long maxHp, int extraByte) => throw new NotImplementedException();
    public void loadBossData() => throw new NotImplementedException();
    public void attackChars(Char[] targets, int[] damages, int kind) => throw new NotImplementedException();
    public void moveToX(int x) => throw new NotImplementedException();
    public override int getX() => throw new NotImplementedException();
    public override int getY() => throw new NotImplementedException();
    public override int getWidth() => throw new NotImplementedException();
    public override int getHeight() => throw new NotImplementedException();
    public override void stopMoving() => throw new NotImplementedException();
    public override bool isInvisible() => throw new NotImplementedException();
    public new void nextFrame(int[] seq) => throw new NotImplementedException();
    public override void update() => throw new NotImplementedException();
    public override void paint(Graphics g) => throw new NotImplementedException();
}
