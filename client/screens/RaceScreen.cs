/*
 * Runs a picking game as a chain of stages, moved on partly by time, partly by the player and
 * partly by the server. start resets everything and shows the screen; update then circles the
 * runners until startTime and afterwards hands each tick to the method of the current stage.
 * Pressing play in Picking leads to Casting, which sends the claim; setPrizes brings
 * PrizesArrived, and the remaining stages follow by themselves. Once the prize box rests, play
 * asks the server for another game. The runners carry the picks: targetY starts a fall, and picked
 * is set on landing.
 */
namespace Vorlan;

/// <summary>
/// A picking game over the map: things circle in the air, the player picks some, the others fly off, and the server
/// tells what the picked ones were.
/// </summary>
public partial class RaceScreen : Screen
{
    /// <summary>
    /// The order counts: stages are compared with &lt;= and &gt;= to decide what play does and what
    /// is drawn.
    /// </summary>
    private enum Stage
    {
        Circling,
        Picking,
        Casting,
        PrizesArrived,
        PrizesShown,
        PrizesTaken,
    }

    private const int autoClaimCount = 7;
    private const int autoClaimTicks = 20;

    public const int PLAY_BUTTON = 0;
    public const int LEAVE_BUTTON = 1;
    public const int AUTO_BUTTON = 2;
    private const int noButton = -1;

    private const int placeX = 470;
    private const int placeY = 408;

    private const int castAnimation = 13;
    private const int castTicks = 20;
    private const int frameGather = 19;
    private const int frameRelease = 20;
    private const int landingEffect = 19;

    /// <summary>The beam's pictures: the first half runs in a loop until the prizes come, the second half ends it.</summary>
    private static readonly int[] blastFrames = [0, 0, 0, 1, 1, 1, 2, 2, 2, 3, 3, 3];

    private const int circleX = 360;
    private const int circleStep = 2;
    private const int circlePoints = 175;
    /// <summary>
    /// Seven runners fill the circle evenly, as 7 * 25 = 175; an eighth would start on the place of
    /// the first.
    /// </summary>
    private const int runnerDistance = 25;

    /// <summary>
    /// Returned by reference, so an assignment such as the one in getInstance writes into
    /// LoginState.now itself.
    /// </summary>
    public static ref RaceScreen? instance => ref LoginState.now.race;

    /// <summary>Claims again and again, from game to game, until the player stops it.</summary>
    public static ref bool autoMode => ref LoginState.now.raceRunsByItself;

    public RaceRunner[] runners = [];
    private Stage stage;

    /// <summary>0 gold, otherwise gems.</summary>
    private int currency;

    /// <summary>Price of a pick without a ticket, and of all such picks.</summary>
    private int price;
    /// <summary>
    /// Worked out anew in each update from the picks beyond the tickets: at price 5, four picks and
    /// one ticket make 5 * (4 - 1) = 15.
    /// </summary>
    private int cost;
    private int ticketItemId;
    private int tickets;

    private int groundY;
    /// <summary>The button that acts when it is pressed again.</summary>
    private int selectedButton = noButton;
    private long startTime;
    private long claimTime;
    private bool claimSent;
    private bool blastShown;
    private int castTick;
    private int blastStep;
    private short[] prizes = [];
    private int resultY;
    private int resultSpeed;

    private readonly int[] circlePointX = new int[circlePoints];
    private readonly int[] circlePointY = new int[circlePoints];

    public static RaceScreen getInstance() => instance ??= new RaceScreen();

    /// <summary>Where the box with the prizes comes to rest.</summary>
    private static int resultRestY => GameView.halfHeight / 3;

    /// <summary>
    /// Equality is enough, because takePrizes stops the box exactly at this height.
    /// </summary>
    private bool hasResult => resultY == resultRestY;

    /// <summary>Begins a game with these pictures; a game of nothing is none.</summary>
    public void start(short[] imageIds, int currency, int price, short ticketItemId)
    {
        // Returning before any field is set leaves a game that is already there untouched.
        if (imageIds.Length == 0) return;
        this.currency = currency;
        this.price = price;
        this.ticketItemId = ticketItemId;
        // Must come before setupCircle, which builds the circle from the camera height set here.
        placePlayer();
        setupCircle();

        runners = new RaceRunner[imageIds.Length];
        for (int i = 0; i < runners.Length; i++)
        {
            runners[i] = new RaceRunner { imageId = imageIds[i], pathIndex = i * runnerDistance % circlePoints };
        }

        stage = Stage.Circling;
        startTime = SystemUtils.currentTimeMillis() + Util.randomRange(1000, 2000);
        claimSent = false;
        blastShown = false;
        selectedButton = noButton;
        cost = tickets = 0;
        castTick = blastStep = 0;
        // The box is 40 high, so it starts just above the screen.
        resultY = -40;
        resultSpeed = 0;
        // Needs tickets at 0 beforehand, since it writes nothing when the bag has no such item.
        refreshTickets();
        switchToMe();
        SoundManager.getInstance().playSound22();
    }

    /// <summary>The player stands at the right of the circle and looks at it.</summary>
    private void placePlayer()
    {
        var me = Char.myChar();
        me.moveToFromServer(placeX, findGround(placeX, placeY), 1);
        me.dir = -1;
        me.actionStatus = Char.STATUS_STAND;
        groundY = me.cy - 10;
        GameScreen.cameraX = GameScreen.cameraMaxX / 2;
        // Math.Clamp throws when its upper bound is below the lower one, so a negative cameraMaxY
        // counts as 0.
        GameScreen.cameraY = Math.Clamp(me.cy - GameScreen.viewHeightTwoThirds, 0, Math.Max(GameScreen.cameraMaxY, 0));
    }

    /// <summary>The ground at or nearest to a height: not every map has it at the same one.</summary>
    private static int findGround(int x, int y)
    {
        // Searches outwards a tile at a time, so the nearest surface is found first and the upper
        // one wins a tie; without any, the given height is kept.
        for (int way = 0; way <= MapTiles.pixelHeight; way += MapTiles.tileSize)
        {
            if (isSurface(x, y - way)) return y - way;
            if (isSurface(x, y + way)) return y + way;
        }
        return y;
    }

    /// <summary>
    /// Ground with more ground right above it is the inside of the earth, not a place to stand.
    /// </summary>
    private static bool isSurface(int x, int y) =>
        MapTiles.isTileType(x, y, TileFlag.GROUND) && !MapTiles.isTileType(x, y - MapTiles.tileSize, TileFlag.GROUND);

    private void setupCircle()
    {
        int third = GameView.halfHeight / 3;
        // Low screens get a smaller circle: a halfHeight of 90 gives 30 + 10 = 40. The centre is
        // then 60 below the screen's top edge, so the circle's top stays 20 below it.
        int radius = GameView.halfHeight < 123 ? third + 10 : 50;
        int circleY = GameScreen.cameraY + third + 30;
        for (int i = 0; i < circlePoints; i++)
        {
            // Util.cos is scaled by 1024; dividing last keeps the fraction that integer division
            // would otherwise drop.
            circlePointX[i] = circleX + radius * Util.cos(i * circleStep) / 1024;
            circlePointY[i] = circleY - radius * Util.sin(i * circleStep) / 1024;
        }
    }

    /// <summary>The server's answer to a claim: a picture for each prize.</summary>
    public void setPrizes(short[] imageIds)
    {
        prizes = imageIds;
        stage = Stage.PrizesArrived;
    }

    private void refreshTickets()
    {
        foreach (Item? item in Char.myChar().bagItems)
        {
            if (item?.template.id != ticketItemId) continue;
            tickets = item.quantity;
            return;
        }
    }

    /// <summary>
    /// A thing counts from its landing, not from the moment it is chosen.
    /// </summary>
    private int countPicked()
    {
        int count = 0;
        foreach (RaceRunner runner in runners)
        {
            if (runner.picked) count++;
        }
        return count;
    }

    private int freePicks => Math.Min(tickets, countPicked());

    /// <summary>Lets one of the things fall to the ground, when there is a ticket or money for it.</summary>
    public void pick(int index)
    {
        if (index >= runners.Length || runners[index].picked) return;
        SoundManager.getInstance().playSound0();
        // Tickets are used up first. With two tickets and two landed picks the next one needs
        // money: its own price on top of the cost so far.
        if (freePicks >= tickets && !canPay())
        {
            GameScreen.mainTicker.addInfo(TextTable.notEnough + " " + (currency == Payment.GOLD ? TextTable.goldWord : TextTable.gemWord));
            return;
        }
        // Setting the target is what starts the fall; updateFalls does the moving.
        runners[index].targetY = groundY + Util.randomRange(-3, 3);
    }

    private bool canPay()
    {
        var me = Char.myChar();
        // The cast makes the sum a long, so that two large ints can't overflow.
        return (currency == Payment.GOLD ? me.gold : me.getTotalGems()) >= (long)price + cost;
    }

    /// <summary>The first press selects a button, the second one confirms. "Auto" turns at once.</summary>
    public void pressButton(int button)
    {
        if (button == AUTO_BUTTON) autoMode = !autoMode;
        if (button == AUTO_BUTTON || button != selectedButton) selectedButton = button;
        else if (button == LEAVE_BUTTON) GameScreen.getInstance().switchToMe();
        else if (stage <= Stage.Picking) cast();
        else if (hasResult) RequestService.getInstance().sendRaceAction(currency);
    }

    /// <summary>
    /// Only the pose of a skill: the player's current skill is neither paid for nor used.
    /// </summary>
    private void cast()
    {
        if (countPicked() == 0) return;
        stage = Stage.Casting;
        SoundManager.getInstance().playSound23();
        if (castAnimation < GameScreen.skillHitTable.Length) Char.myChar().setSkillPaint(GameScreen.skillHitTable[castAnimation], 0);
        // The earliest time for the claim; updateCast also waits for its 20 ticks.
        claimTime = SystemUtils.currentTimeMillis() + Util.randomRange(2000, 3000);
    }

    public override void switchToMe()
    {
        base.switchToMe();
        GameScreen.hudHidden = true;
        GameScreen.getInstance().startFade();
    }

    public override void onLeave()
    {
        GameScreen.hudHidden = false;
        GameScreen.getInstance().dimmed = false;
    }

    public override void update()
    {
        try
        {
            cost = price * (countPicked() - freePicks);
            refreshTickets();
            GameScreen.getInstance().update();
            if (autoMode && GameView.gameTick % autoClaimTicks == 0) RequestService.getInstance().sendRaceAction(RaceStep.CLAIM, autoClaimCount);
            // The clock alone decides: until startTime no stage is handled, so nothing falls.
            if (SystemUtils.currentTimeMillis() < startTime) circle();
            else updateStage();
        }
        catch (Exception failure)
        {
            DebugLog.failure("Race screen update: ", failure);
        }
    }

    private void circle()
    {
        foreach (RaceRunner runner in runners)
        {
            runner.pathIndex += 2;
            // Steps of 2 from 173 or 174 lead to 175 or 176; both wrap to 0, within the tables.
            if (runner.pathIndex >= circlePoints) runner.pathIndex = 0;
            runner.x = circlePointX[runner.pathIndex];
            runner.y = circlePointY[runner.pathIndex];
        }
    }

    private void updateStage()
    {
        if (stage == Stage.Circling) stage = Stage.Picking;
        switch (stage)
        {
            case Stage.Picking: updateFalls(); break;
            case Stage.Casting: updateCast(); break;
            case Stage.PrizesArrived: endBlast(); break;
            case Stage.PrizesShown: callPrizes(); break;
            case Stage.PrizesTaken: takePrizes(); break;
        }
    }

    private void updateFalls()
    {
        foreach (RaceRunner runner in runners)
        {
            // fall returns true only on landing, and isFalling is false from then on, so effect
            // and sound come once for each thing.
            if (!runner.isFalling || !runner.fall()) continue;
            EffectRegistry.addEffect(new Effect(landingEffect, runner.x - 5, runner.y + 25, layer: 2, loops: 1, pause: -1));
            SoundManager.getInstance().playSound1Quiet();
        }
    }

    private void updateCast()
    {
        foreach (RaceRunner runner in runners)
        {
            if (!runner.picked) runner.flyOff();
        }

        if (castTick < castTicks)
        {
            castTick++;
        }
        else
        {
            blastShown = true;
            SoundManager.getInstance().tickRaceSound();
            if (!claimSent && SystemUtils.currentTimeMillis() >= claimTime)
            {
                claimSent = true;
                RequestService.getInstance().sendRaceAction(RaceStep.CLAIM, countPicked());
            }
        }
        Char.myChar().frame = castTick < castTicks ? frameGather : frameRelease;
        // Loops through steps 0 to 5, the first half of blastFrames, for as long as the answer
        // takes.
        blastStep = (blastStep + 1) % (blastFrames.Length / 2);
    }

    private void endBlast()
    {
        // Jumps to step 6 from wherever the loop was, then plays up to 11; the seventh call
        // reaches 12 and ends the beam.
        blastStep = Math.Max(blastStep + 1, blastFrames.Length / 2);
        if (blastStep < blastFrames.Length) return;
        blastStep = 0;
        blastShown = false;
        stage = Stage.PrizesShown;
        int next = 0;
        foreach (RaceRunner runner in runners)
        {
            // Prizes go to the picked things in runner order; if there are fewer prizes, the
            // remaining things keep their pictures.
            if (!runner.picked || runner.prized || next == prizes.Length) continue;
            runner.imageId = prizes[next++];
            runner.prized = true;
        }
    }

    private void callPrizes()
    {
        foreach (RaceRunner runner in runners)
        {
            // The player's position is taken once, so the things fly to where the player stood at
            // this moment.
            if (runner.visible) runner.targetX = Char.myChar().cx;
        }
        stage = Stage.PrizesTaken;
    }

    private void takePrizes()
    {
        resultSpeed++;
        // Falls faster each tick, from -40 to -39, -37, -34 and so on; Math.Min stops it at the
        // resting height that hasResult waits for.
        resultY = Math.Min(resultY + resultSpeed, resultRestY);
        foreach (RaceRunner runner in runners)
        {
            if (runner.visible) runner.flyToTarget();
        }
    }
}
