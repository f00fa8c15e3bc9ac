namespace Vorlan;

public partial class GamePanel
{
    public sbyte combineResult = -1;
    public int combineKind;
    public int combineNpcId;
    public int combineCenterX;
    public int combineCenterY;
    public int combineRadius;
    public int combineBaseAngle;
    public int combineAngle;
    public int combineAngleStep;
    public int combineIconCount;
    public int combineSpin;
    public int[] combineIconDx = [];
    public int[] combineIconDy = [];
    public int[] combineIconX = [];
    public int[] combineIconY = [];
    public int combineCycles;
    public int combineStartTicks;
    public int combinePauseTicks;
    public int combineEndTicks;
    public bool combineShrinking;
    public bool combineSpinDone = true;
    public bool combineShowIcons;
    public short combineIconA;
    public short combineIconB;
    public short combineResultIcon;
    public short[] combineIcons = [];
    public void startCombineEffect(int kind) => notYet();
    public void updateCombineEffect() => notYet();
    public void placeCombineIcons() => notYet();
    public void npcSay(int templateId, string text) => notYet();
    public void paintCombineEffect(Graphics g) => notYet();
    public void paintCombineScene(Graphics g) => notYet();
}
