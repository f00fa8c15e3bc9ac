namespace Vorlan;

public class PlayerInfoTicker
{
    public static PlayerInfoTicker? instance;
    public int[][] iconTable = [new int[3], new int[3], new int[3]];
    public readonly InfoBox box = new();
    public int direction;
    public int blinkFrame;
    public int blinkTicks;
    public int targetY;
    public int y;
    public int yFraction;
    public int targetX;
    public int x;
    public int xFraction;
    public bool isFinished;
    public bool isEnabled = true;
    public int pressTicks;
    public int speakerId;
    public static PlayerInfoTicker getInstance() => throw new NotImplementedException();
    public void init() => throw new NotImplementedException();
    public void addInfo(string text, int mode) => throw new NotImplementedException();
    public void addInfoFrom(string text, Char speaker, bool speakerFlag) => throw new NotImplementedException();
    public void clear() => throw new NotImplementedException();
    public void update() => throw new NotImplementedException();
    public void paint(Graphics g) => throw new NotImplementedException();
}
