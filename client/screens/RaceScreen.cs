namespace Vorlan;

public class RaceScreen : Screen
{
    public static readonly int[] CAST_FRAMES = [];
    public static readonly int[] BLAST_FRAMES = [];
    public static RaceScreen? instance;
    public static bool autoMode;
    public static int[] buttonX = new int[3];
    public static int buttonY;
    public static FrameImage? beamFrames;
    public static FrameImage? blastFrames;
    public static Image? imgAgain;
    public static Image? imgLeave;
    public RaceRunner[] runners = [];
    public sbyte stage;
    public int currency;
    public int price;
    public short ticketItemId;
    public int tickets;
    public int cost;
    public int groundY;
    public int selectedButton = -1;
    public int lastPicked = -1;
    public long startTime;
    public long claimTime;
    public long lastButtonTime;
    public bool claimSent;
    public bool blastShown;
    public bool anyLanded;
    public int castFrame;
    public int blastStep;
    public int blastFrame;
    public short[] prizes = [];
    public int resultY = -40;
    public int resultSpeed;
    public int circleRadius;
    public int circleX = 360;
    public int circleY;
    public int circleStep = 2;
    public int[] circleDx = new int[175];
    public int[] circleDy = new int[175];
    public int[] circlePointX = new int[175];
    public int[] circlePointY = new int[175];
    public RaceScreen() => throw new NotImplementedException();
    public static RaceScreen getInstance() => throw new NotImplementedException();
    public void start(short[] imageIds, int currency, int price, short ticketItemId) => throw new NotImplementedException();
    public void setPrizes(short[] imageIds) => throw new NotImplementedException();
    public void pick(int index) => throw new NotImplementedException();
    public void pressButton(int button) => throw new NotImplementedException();
    public void handlePointer() => throw new NotImplementedException();
    public void refreshTickets() => throw new NotImplementedException();
    public void setupCircle() => throw new NotImplementedException();
    public void computeCircle() => throw new NotImplementedException();
    public override void switchToMe() => throw new NotImplementedException();
    public override void update() => throw new NotImplementedException();
    public override void updateKey() => throw new NotImplementedException();
    public override void paint(Graphics g) => throw new NotImplementedException();
}

public class RaceRunner
{
    public int x;
    public int y;
    public int targetX = -999;
    public int targetY = -999;
    public int pathIndex;
    public int fallSpeed;
    public int driftSpeed;
    public int driftDir;
    public int imageId;
    public bool visible = true;
    public bool picked;
    public bool prized;
}
