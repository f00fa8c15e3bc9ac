namespace Vorlan;

public class EffectAnimation : MapEffectBase
{
    public EffectFrames animTemplate;
    public int frame;
    public int x;
    public int y;
    public Char? character;
    public Mob? mob;
    public short loops;
    public int transform;
    public EffectAnimation(EffectFrames animTemplate, int loops) => throw new NotImplementedException();
    public static void createOnChar(int id, Char character, int loops) => throw new NotImplementedException();
    public static void createOnMob(int id, Mob mob, int loops) => throw new NotImplementedException();
    public static void createAt(int id, int x, int y, int loops) => throw new NotImplementedException();
    public static void createAtTransformed(int id, int x, int y, int loops, int transform) => throw new NotImplementedException();
    public override void update() => throw new NotImplementedException();
    public override void paint(Graphics g) => throw new NotImplementedException();
}

public class EffectAnimationLayer0 : MapEffectBase
{
    public EffectFrames animTemplate;
    public int frame;
    public int x;
    public int y;
    public Char? character;
    public Mob? mob;
    public short loops;
    public int transform;
    public EffectAnimationLayer0(EffectFrames animTemplate, int loops) => throw new NotImplementedException();
    public static void createAt(int id, int x, int y, int loops) => throw new NotImplementedException();
    public override void update() => throw new NotImplementedException();
    public override void paint(Graphics g) => throw new NotImplementedException();
}
