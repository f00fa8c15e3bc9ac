namespace Vorlan;

public class SpecialCharacter : Char
{
    public static EffectData? bodySprites;
    public static EffectData? attackSprites;
    public static readonly int[][] PHASE_FRAMES = [];
    public sbyte mode = -1;
    public int frameStep;
    public int spriteFrame;
    public int savedDir;
    public bool dashStarted;
    public int dashOffset;
    public int targetX;
    public int targetY;
    public Char[] targets = [];
    public int[] damages = [];
    public int targetIndex;
    public Effect? seizeEffect;
    public Char? seized;
    public SpecialCharacter() => throw new NotImplementedException();
    public void loadBodySprites() => throw new NotImplementedException();
    public void loadAttackSprites() => throw new NotImplementedException();
    public void attackChars(int phase, int x, int y, Char[] targets, int[] damages) => throw new NotImplementedException();
    public void startEffect(int charId) => throw new NotImplementedException();
    public override void update() => throw new NotImplementedException();
    public override void paint(Graphics g) => throw new NotImplementedException();
    public void stepPhaseFrame(int[] sequence) => throw new NotImplementedException();
}
