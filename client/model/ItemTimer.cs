namespace Vorlan;

public class ItemTimer
{
    public short iconId;
    public int secondsPart;
    public int minutesPart;
    public long lastUpdateTime;
    public long lastStepTime;
    public bool isTextTimer;
    public bool isUnlimited;
    public string text = "";
    public bool isBar;
    public int totalSeconds;
    public int remainingSeconds;
    public int percent = 100;
    public ItemTimer() => throw new NotImplementedException();
    public ItemTimer(int iconId, int seconds) => throw new NotImplementedException();
    public void setInfo(int iconId, string text, int seconds) => throw new NotImplementedException();
    public void setTime(int seconds) => throw new NotImplementedException();
    public void update() => throw new NotImplementedException();
    public void paint(Graphics g, int x, int y) => throw new NotImplementedException();
    public void paintWithText(Graphics g, int x, int y) => throw new NotImplementedException();
    public static bool existsInCharList(int iconId) => throw new NotImplementedException();
    public static ItemTimer? findInCharList(int iconId) => throw new NotImplementedException();
    public static bool existsInScreenList(int iconId) => throw new NotImplementedException();
    public static ItemTimer? findInScreenList(int iconId) => throw new NotImplementedException();
}
