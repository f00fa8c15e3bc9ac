namespace Vorlan;

/// <summary>A vehicle carries the player to another place; the server finishes the journey when it has crossed the screen.</summary>
public class TravelScreen : Screen, ActionListener
{
    private const int actionSpeedUp = 1;
    private const int actionYes = 2;
    private const int actionNo = 3;

    /// <summary>Through black space, for as long as the server says; a gem shortens it.</summary>
    private const int spaceVoyage = 0;

    /// <summary>Through blue water, always as fast.</summary>
    private const int waterVoyage = 1;

    private const int streakCount = 20;
    private const int streakEnd = -24;
    private const int streakWidth = 24;
    private const int streakHeight = 14;

    // What comes by, as cells of one picture: small and slow behind the vehicle, big and fast before it.

    private static readonly int[] slowInSpace = [0];
    private static readonly int[] fastInSpace = [1, 1, 0, 1, 2, 0, 1];
    private static readonly int[] slowInWater = [3, 5, 3, 6, 4];
    private static readonly int[] fastInWater = [4, 3, 3, 7];

    private const int startSpeed = 5;

    /// <summary>Way from the middle of the screen at which the journey is over.</summary>
    private static int arrivalOffset => GameView.width / 2 + 30;

    public static ref TravelScreen? instance => ref LoginState.now.travel;

    private static Image? imgSpaceVehicle;
    private static Image? imgWaterVehicle;
    private static Image? imgPassing;
    private static Image? imgStars;
    private static Image? imgPlanets;
    private static Image? imgDust;
    private static Image? imgSea;

    public sbyte kind;
    public short totalSeconds;
    public short elapsedSeconds;
    public long lastSecondTime;

    private readonly int[] streakY = new int[streakCount];
    private readonly int[] smallStreakX = new int[streakCount];
    private readonly int[] bigStreakX = new int[streakCount];
    private int speed;
    private int way;

    // The vehicle glides into the picture, and from there it travels on.

    private int baseX;
    private int travelOffset;
    private bool boosting;
    private bool arrivalSent;

    /// <summary>The server has been asked for the destination.</summary>
    public bool hasArrived => arrivalSent;

    public static TravelScreen getInstance() => instance ??= new TravelScreen();

    public TravelScreen()
    {
        for (int i = 0; i < streakCount; i++)
        {
            streakY[i] = i * (GameView.height / streakCount);
            smallStreakX[i] = Util.random(GameView.width);
            bigStreakX[i] = Util.random(GameView.width);
        }
    }

    private static bool hasGem => Char.myChar().getTotalGems() >= 1;

    public override void switchToMe()
    {
        imgSpaceVehicle ??= GameView.loadImage("/mainImage/myTexture2dfutherShip.png");
        imgWaterVehicle ??= GameView.loadImage("/mainImage/taungam.png");
        imgPassing ??= GameView.loadImage("/voyage/passing.png");
        imgStars ??= GameView.loadImage("/voyage/stars.png");
        imgPlanets ??= GameView.loadImage("/voyage/planets.png");
        imgDust ??= GameView.loadImage("/voyage/dust.png");
        imgSea ??= GameView.loadImage("/voyage/sea.png");
        boosting = false;
        arrivalSent = false;
        center = kind == spaceVoyage && hasGem ? makeSpeedUpButton() : null;
        travelOffset = 0;
        baseX = 0;
        speed = startSpeed;
        way = 0;
        base.switchToMe();
    }

    private Command makeSpeedUpButton()
    {
        var button = new Command(TextTable.speedUp, this, actionSpeedUp, null);
        button.setWideLayout();
        button.x = (GameView.width - button.width) / 2;
        button.y = GameView.height - softKeyHeight - 1;
        return button;
    }

    public void perform(int action, object? param)
    {
        switch (action)
        {
            case actionSpeedUp:
                GameView.startYesNoDialog(
                    TextTable.goToFutureQuestion,
                    new Command(TextTable.yes, this, actionYes, null),
                    new Command(TextTable.no, this, actionNo, null));
                break;
            case actionYes when hasGem:
                boosting = true;
                center = null;
                GameView.endDialog();
                break;
            case actionNo:
                GameView.endDialog();
                break;
        }
    }

    public override void update()
    {
        // The messages that bring the player to the destination must get through.
        Controller.queuePaused = false;
        moveVehicle();
        moveStreaks();
        long now = SystemUtils.currentTimeMillis();
        if (now - lastSecondTime >= 1000)
        {
            elapsedSeconds++;
            lastSecondTime = now;
        }
        if (travelOffset >= arrivalOffset && !arrivalSent)
        {
            arrivalSent = true;
            RequestService.getInstance().requestTransportNow();
        }
        base.update();
    }

    private void moveVehicle()
    {
        int middle = GameView.width / 2;
        if (kind != spaceVoyage) travelOffset += 2;
        else if (boosting) travelOffset += 3;
        else travelOffset = totalSeconds > 0 ? elapsedSeconds * middle / totalSeconds : arrivalOffset;
        if (kind != waterVoyage) baseX = (baseX + (baseX + (baseX + middle) / 2) / 2) / 2;
    }

    private void moveStreaks()
    {
        for (int i = 0; i < streakCount; i++)
        {
            moveStreak(ref smallStreakX[i], speed / 2);
            moveStreak(ref bigStreakX[i], speed);
        }
        way += speed;
        if (GameView.gameTick % 3 == 0) speed = Math.Min(speed + (boosting ? 2 : 1), boosting ? 80 : 25);
    }

    private static void moveStreak(ref int x, int step)
    {
        x -= step;
        // Each keeps its distance to the others, or they would soon fly in columns.
        if (x < streakEnd) x += GameView.width - streakEnd;
    }

    public override void paint(Graphics g)
    {
        bool isSpace = kind == spaceVoyage;
        g.setColor(isSpace ? 0x000000 : 0x2EA4FF);
        g.fillRect(0, 0, GameView.width, GameView.height);
        if (isSpace) paintSpace(g);
        else GameView.paintRow(g, imgSea, way / 16, GameView.height - Graphics.getImageHeight(imgSea));
        paintStreaks(g, smallStreakX, isSpace ? slowInSpace : slowInWater);
        int x = baseX + travelOffset;
        if (isSpace)
        {
            g.drawRegion(imgSpaceVehicle, 0, 0, 72, 95, Graphics.TRANSFORM_FLIP_V_ROT270, x, GameView.height / 2, StaticTables.CENTER);
        }
        else if (kind == waterVoyage)
        {
            g.drawRegion(imgWaterVehicle, 0, 0, 144, 79, Graphics.TRANSFORM_MIRROR, x, GameView.height / 2, StaticTables.CENTER);
        }
        paintStreaks(g, bigStreakX, isSpace ? fastInSpace : fastInWater);
        base.paint(g);
    }

    private void paintSpace(Graphics g)
    {
        int starsHeight = Graphics.getImageHeight(imgStars);
        for (int y = 0; starsHeight > 0 && y < GameView.height; y += starsHeight) GameView.paintRow(g, imgStars, way / 64, y);
        g.drawImage(imgPlanets, GameView.width / 4 - way / 32, GameView.height / 8, 0);
        GameView.paintRow(g, imgDust, way / 16, GameView.height - Graphics.getImageHeight(imgDust));
    }

    private void paintStreaks(Graphics g, int[] left, int[] cells)
    {
        for (int i = 0; i < streakCount; i++)
        {
            g.drawRegion(imgPassing, 0, cells[i % cells.Length] * streakHeight, streakWidth, streakHeight, 0, left[i], streakY[i], 0);
        }
    }
}
