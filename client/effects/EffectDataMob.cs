namespace Vorlan;

public class EffectDataMob : Mob
{
    public static readonly int[] FRAMES_STAND = [];
    public static readonly int[] FRAMES_STAND_2 = [];
    public static readonly int[] FRAMES_ATTACK_0 = [];
    public static readonly int[] FRAMES_ATTACK_1 = [];
    public static readonly int[] FRAMES_ATTACK_1_2 = [];
    public static readonly int[] FRAMES_ATTACK_2 = [];
    public static readonly int[] FRAMES_ATTACK_2_2 = [];
    public static readonly int[] FRAMES_FLY_UP = [];
    public static EffectData? data;
    public static Image? shadowImage;
    public bool secondForm;
    public bool shadowOn = true;
    public int animIndex;
    public int flyTargetX;
    public int flyTargetY;
    public bool rising;
    public bool descending;
    public int flySpeed;
    public sbyte attackType;
    public Char[] targets = [];
    public long[] damages = [];
    public bool waveActive;
    public int waveStep;
    public EffectDataMob(int id, int x, int y, int templateId, long hp, long maxHp, int kind) => throw new NotImplementedException();
    public void loadData(int dataId) => throw new NotImplementedException();
    public void startFly() => throw new NotImplementedException();
    public void attack(Char[] targets, long[] damages, int type) => throw new NotImplementedException();
    public override void update() => throw new NotImplementedException();
    public override void paint(Graphics g) => throw new NotImplementedException();
    public override int getX() => throw new NotImplementedException();
    public override int getY() => throw new NotImplementedException();
    public override int getWidth() => throw new NotImplementedException();
    public override int getHeight() => throw new NotImplementedException();
    public override void stopMoving() => throw new NotImplementedException();
    public override bool isInvisible() => throw new NotImplementedException();
}
