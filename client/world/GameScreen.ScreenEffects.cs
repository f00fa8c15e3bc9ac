namespace Vorlan;

public partial class GameScreen
{
    public bool whiteOut;
    public int flashCounter;
    public int summonX;
    public int summonY;
    public bool bigSummon;
    public bool dimmed;
    public int fadeColour;
    public bool impactActive;
    public int impactRadius;
    public int impactStep;
    public int impactDistanceX;
    public int impactDistanceY;
    public sbyte eventProgress;
    public bool eventBlast;
    public int progressFrame;
    public static sbyte bossBarValue;
    public void startFade() => throw new NotImplementedException();
    public void showDragonAt(int x, int y) => throw new NotImplementedException();
    public void endSummon() => throw new NotImplementedException();
    public void startScreenShake(int x, int y) => throw new NotImplementedException();
    public void paintScreenOverlay(Graphics g) => throw new NotImplementedException();
}
