namespace Vorlan;

public class TravelScreen : Screen, ActionListener
{
    public static TravelScreen? instance;
    public static readonly Image?[] vehicleImages = new Image?[2];
    public sbyte kind;
    public short totalSeconds;
    public short elapsedSeconds;
    public long lastSecondTime;
    public int streakCount = 20;
    public int[] smallStreakX = new int[20];
    public int[] smallStreakY = new int[20];
    public int[] bigStreakX = new int[20];
    public int[] bigStreakY = new int[20];
    public int speed = 5;
    public int baseX;
    public int travelOffset;
    public bool boosting;
    public bool arrivalSent;
    public TravelScreen() => throw new NotImplementedException();
    public static TravelScreen getInstance() => throw new NotImplementedException();
    public override void switchToMe() => throw new NotImplementedException();
    public override void update() => throw new NotImplementedException();
    public override void updateKey() => throw new NotImplementedException();
    public override void paint(Graphics g) => throw new NotImplementedException();
    public void perform(int action, object? param) => throw new NotImplementedException();
}
