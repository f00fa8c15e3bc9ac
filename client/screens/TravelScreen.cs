/*
 * Moves a vehicle across the screen and asks the server, once, to end the journey. Whoever opens
 * the screen sets kind and the seconds before switchToMe, which reads kind to choose the command
 * and resets the boost, the offset and the sent flag. Each update moves vehicle and streaks,
 * counts seconds and sends the request when travelOffset reaches arrivalOffset; paint draws what
 * update left. A yes in the dialog comes back through perform and sets boosting, which quickens
 * both.
 */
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
    /// <summary>
    /// Lies beyond the widest streak, 18 pixels, so a streak jumps back to the right edge after it
    /// has left the picture whole.
    /// </summary>
    private const int streakEnd = -20;

    /// <summary>Way from the middle of the screen at which the journey is over.</summary>
    private static int arrivalOffset => GameView.width / 2 + 30;

    /// <summary>
    /// A reference into LoginState.now, so the ??= in getInstance stores the new screen there and
    /// not in this class.
    /// </summary>
    public static ref TravelScreen? instance => ref LoginState.now.travel;

    private static Image? imgSpaceVehicle;
    private static Image? imgWaterVehicle;

    public sbyte kind;
    public short totalSeconds;
    public short elapsedSeconds;
    /// <summary>
    /// Time in milliseconds of the last counted second. A pass of update adds at most one second,
    /// however long the gap: 3500 ms raise elapsedSeconds by 1.
    /// </summary>
    public long lastSecondTime;

    // Streaks rush by: small and slow ones behind the vehicle, big and fast ones before it.

    private readonly int[] streakY = new int[streakCount];
    private readonly int[] smallStreakX = new int[streakCount];
    private readonly int[] bigStreakX = new int[streakCount];
    private int speed = 5;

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
            // Rows are fixed and evenly spread, shared by small and big streaks: a height of 320
            // gives steps of 16, from 0 to 304.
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
        boosting = false;
        arrivalSent = false;
        center = kind == spaceVoyage && hasGem ? new Command(TextTable.speedUp, this, actionSpeedUp, null) : null;
        travelOffset = 0;
        base.switchToMe();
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
            // Gems are counted again when the answer comes, so a yes takes effect only while one
            // is still there.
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
        // Water and boost add to the offset reached so far, so a boost starts without a jump.
        // Otherwise time decides: with a middle of 160 and 20 seconds, each second gives 8, so
        // arrivalOffset, 190, is passed at second 24 (192). A total of 0 must not be divided by
        // and counts as arrived.
        if (kind != spaceVoyage) travelOffset += 2;
        else if (boosting) travelOffset += 3;
        else travelOffset = totalSeconds > 0 ? elapsedSeconds * middle / totalSeconds : arrivalOffset;
        // Goes about an eighth of the way to the middle per update: from 0 towards 160 the
        // halvings give 80, 40, 20. Integer division ends the glide a little short, at 153.
        baseX = kind == waterVoyage ? 0 : (baseX + (baseX + (baseX + middle) / 2) / 2) / 2;
    }

    private void moveStreaks()
    {
        for (int i = 0; i < streakCount; i++)
        {
            moveStreak(ref smallStreakX[i], speed / 2);
            moveStreak(ref bigStreakX[i], speed);
        }
        // Without a boost, 20 raises of 1 bring the speed from 5 to 25, which takes 60 ticks.
        if (GameView.gameTick % 3 == 0) speed = Math.Min(speed + (boosting ? 2 : 1), boosting ? 80 : 25);
    }

    private static void moveStreak(ref int x, int step)
    {
        x -= step;
        if (x < streakEnd) x = GameView.width;
    }

    public override void paint(Graphics g)
    {
        bool isSpace = kind == spaceVoyage;
        GameView.fillScreen(g, isSpace ? 0x000000 : 0x2EA4FF);
        paintStreaks(g, smallStreakX, 10, 2, isSpace ? 0xE1DEDE : 0xA9FEFF);
        int x = baseX + travelOffset;
        if (isSpace)
        {
            g.drawRegion(imgSpaceVehicle, 0, 0, 72, 95, Graphics.TRANSFORM_FLIP_V_ROT270, x, GameView.height / 2, StaticTables.CENTER);
        }
        else if (kind == waterVoyage)
        {
            g.drawRegion(imgWaterVehicle, 0, 0, 144, 79, Graphics.TRANSFORM_MIRROR, x, GameView.height / 2, StaticTables.CENTER);
        }
        paintStreaks(g, bigStreakX, 18, 3, isSpace ? 0xE3E3E3 : 0x72FDFF);
        base.paint(g);
    }

    private void paintStreaks(Graphics g, int[] left, int width, int height, int color)
    {
        g.setColor(color);
        for (int i = 0; i < streakCount; i++) g.fillRect(left[i], streakY[i], width, height);
    }
}
