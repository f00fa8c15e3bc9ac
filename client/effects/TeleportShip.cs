/*
 * Runs a ship through descent, wait and ascent as a state machine over descending, leaving and
 * phaseTicks. updateAll updates the ships of the current map; update picks descend or leave, which
 * move the ship, place its passenger and, for the own character, steer the camera. Only
 * waitOnGround switches from descent to ascent, and disappear ends the ascent by taking the ship
 * off the list. A passenger other than the player is looked up by id on each tick, so the steps
 * have to cope with null.
 */
namespace Vorlan;

/// <summary>
/// The ship that brings a character to a map or takes it away: it comes down, waits on the ground and goes up again.
/// Small ships glide; the big one falls, and leaves a hole where it stands.
/// </summary>
public class TeleportShip
{
    public const int MODE_DEPARTURE = 0;
    public const int MODE_ARRIVAL = 1;

    /// <summary>
    /// The first big kind is also the number of small ones, so smallImages has this length and
    /// windows must have an entry for each kind below it.
    /// </summary>
    private const int bigShip = 3;
    private const int startY = 5;
    private const int groundSearchSteps = 100;
    private const int groundSearchStep = 12;
    private const int bigShipSink = 4;
    private const int passengerHeight = 30;
    private const int landingRange = 49;
    private const int smallShipWait = 11;
    private const int bigShipWait = 31;
    private const int boardingTick = 13;
    private const int ascentTick = 31;
    private const int maxClimb = 30;
    private const int longestStep = 200;
    /// <summary>
    /// A ship that has climbed this high has left the map. The waiting big ship is parked at
    /// exactly this height, by which update knows to make no smoke.
    /// </summary>
    private const int hiddenY = -80;
    private const int hoverLength = 80;

    private const int smokeAnimation = 1;
    private const int impactAnimation = 92;
    private const int dustEffect = 19;

    public static ObjectList<TeleportShip> ships => MapState.now.ships;

    private static readonly Action<TeleportShip> updateOne = static ship => ship.update();

    /// <summary>Where the passenger's head looks out of each kind of small ship.</summary>
    private static readonly (int aside, int up)[] windows = [(15, 40), (7, 55), (18, 52)];

    private static readonly Image?[] smallImages = new Image?[bigShip];
    private static Image? bigImageFlying;
    private static Image? bigImageStanding;
    private static Image? holeImage;

    public readonly int x;
    public int y = startY;

    /// <summary>Where it lands.</summary>
    public readonly int groundY;

    public readonly int headPartId;
    public readonly int mode;

    /// <summary>The passenger is the own character.</summary>
    public readonly bool isMine;

    /// <summary>The passenger, when it is somebody else.</summary>
    public int charId;

    /// <summary>1 faces right.</summary>
    public readonly int dir;

    /// <summary>0 to 2 small ships, from 3 on the big one.</summary>
    public readonly int kind;

    public bool descending = true;
    public bool leaving;

    /// <summary>It flies; this also blows falling leaves and snow away.</summary>
    public bool moving;

    /// <summary>The passenger's head looks out.</summary>
    public bool showPassenger;

    /// <summary>
    /// Set on the first tick on the ground and kept during the ascent, so hitGround runs once and
    /// the hole stays under the big ship.
    /// </summary>
    public bool landed;

    /// <summary>Ticks on the ground, first before it opens and then until it takes off.</summary>
    public int phaseTicks;

    public int fallSpeed = 1;

    /// <summary>Ticks that the big ship has waited above the map.</summary>
    public int hoverTicks;

    private readonly bool hasGround;
    private Motion motion;

    /// <summary>
    /// The y passed in is only where the search for ground begins; the ship itself starts at
    /// startY. For a passenger other than the player, charId has to be set afterwards.
    /// </summary>
    public TeleportShip(int x, int y, int headPartId, int dir, int mode, bool isMine, int kind)
    {
        this.x = x;
        this.headPartId = headPartId;
        this.dir = dir;
        this.mode = mode;
        this.isMine = isMine;
        // A negative kind becomes 0, as kind is an index into windows and smallImages.
        this.kind = Math.Max(kind, 0);
        hasGround = findGround(x, y, out groundY);
        if (isBig) groundY += bigShipSink;
        if (GameScreen.cameraX < x && x < GameScreen.cameraX + GameView.width && groundY > 100 && !SoundManager.getInstance().isPlaying())
        {
            SoundManager.getInstance().playNextMusic();
        }
    }

    private bool isBig => kind >= bigShip;

    /// <summary>The first ground below a point; without any it is the bottom of the map.</summary>
    private static bool findGround(int x, int fromY, out int groundY)
    {
        groundY = fromY;
        // Looks every 12 pixels, from 12 to 1200 below fromY.
        for (int i = 0; i < groundSearchSteps; i++)
        {
            groundY += groundSearchStep;
            if (!MapTiles.isTileType(x, groundY, TileFlag.GROUND)) continue;
            // Goes back to the top edge of the tile: with tiles of 24 pixels, a hit at 112 gives
            // 96.
            groundY -= groundY % MapTiles.tileSize;
            return true;
        }
        groundY = MapTiles.pixelHeight - MapTiles.tileSize;
        return false;
    }

    public static void add(TeleportShip ship) => ships.addElement(ship);

    /// <summary>
    /// A ship may remove itself from the list while this pass runs.
    /// </summary>
    public static void updateAll() => ListPass.each(ships, updateOne);

    private Char? findPassenger()
    {
        if (isMine) return Char.myCharInstance;
        Char? passenger = GameScreen.findCharById(charId);
        // Whoever is back already doesn't leave again.
        return mode == MODE_DEPARTURE && passenger is { leavingInShip: false } ? null : passenger;
    }

    public void update()
    {
        // Takes the position before this tick's move; paint later passes the position after it and
        // shifts the drawing by the result.
        motion.begin(x, y);
        int tick = GameView.gameTick;
        if (isBig && moving && y != hiddenY && tick % 3 == 0) smoke();
        if (descending) descend();
        else if (leaving) leave();
        if (!isBig && moving && Math.Abs(y - groundY) <= 50 && tick % 5 == 0)
        {
            EffectRegistry.addEffect(new Effect(dustEffect, x, groundY + 20, 2, 1, -1));
        }
    }

    private void smoke()
    {
        // The big ship can touch down in a tick that still counts as moving; the test of
        // phaseTicks keeps it from smoking on the ground.
        if (descending && phaseTicks == 0) EffectAnimation.createAtTransformed(smokeAnimation, x, y, 1, Graphics.TRANSFORM_NONE);
        else if (leaving) EffectAnimation.createAtTransformed(smokeAnimation, x, y + 16, 1, Graphics.TRANSFORM_FLIP_V);
    }

    private void descend()
    {
        moving = true;
        showPassenger = mode == MODE_ARRIVAL;
        if (isBig) fall();
        else sink();
        // The ship has moved by now, so the passenger gets this tick's height, and the touchdown
        // test comes last because it lets the passenger go.
        Char? passenger = findPassenger();
        if (mode == MODE_ARRIVAL && passenger is { isTeleporting: true }) carry(passenger);
        if (hasTouchedDown()) waitOnGround(passenger);
    }

    private void sink()
    {
        int distance = groundY - y;
        // Each tick covers an eighth of what is left, 50 pixels of 400 for example. Below 8 the
        // shift would give 0 and the ship would hang in the air, so it goes on by single pixels.
        if (distance >= 8)
        {
            y += distance >> 3;
            return;
        }
        moving = false;
        y++;
    }

    private void fall()
    {
        if (GameView.gameTick % 2 == 0) fallSpeed++;
        // A step that would go past the ground is cut short, so the ship ends exactly on groundY.
        if (groundY - y >= fallSpeed)
        {
            y += fallSpeed;
            return;
        }
        moving = false;
        y = groundY;
    }

    /// <summary>Keeps the arriving passenger in the ship; the camera follows the player's own.</summary>
    private void carry(Char passenger)
    {
        passenger.cx = x;
        passenger.cy = y - passengerHeight;
        if (!passenger.isDead()) passenger.actionStatus = Char.STATUS_FALL;
        if (!isMine) return;
        followWithCamera();
        // Stays off until leave turns it on again after the wait on the ground.
        GameScreen.mainTicker.isEnabled = false;
    }

    private void followWithCamera()
    {
        GameScreen.cameraTargetX = x - GameScreen.halfViewWidth;
        GameScreen.cameraTargetY = y - GameScreen.viewHeightTwoThirds;
    }

    /// <summary>
    /// Where the search found no ground there is no tile to touch, so height alone decides.
    /// </summary>
    private bool hasTouchedDown() => hasGround
        ? Math.Abs(y - groundY) <= landingRange && MapTiles.isTileType(x, y, TileFlag.GROUND)
        : y >= groundY;

    private void waitOnGround(Char? passenger)
    {
        // The ship is still descending while it waits, so sink adds a pixel on each tick; going
        // back to the tile's edge undoes that.
        if (!isBig) y -= y % MapTiles.tileSize;
        else if (!landed) hitGround();
        else y = groundY;
        landed = true;
        phaseTicks++;
        if (phaseTicks >= (isBig ? bigShipWait : smallShipWait))
        {
            // The same counter now times the ascent, so it has to start again from 0.
            phaseTicks = 0;
            leaving = true;
            descending = moving = false;
        }
        if (mode != MODE_ARRIVAL) return;
        if (passenger != null) passenger.isTeleporting = false;
        showPassenger = false;
    }

    private void hitGround()
    {
        y = groundY;
        EffectAnimation.createAtTransformed(impactAnimation, x + 4, groundY + 14, 1, Graphics.TRANSFORM_NONE);
        GameScreen.shakeTicks = 5;
    }

    private void leave()
    {
        phaseTicks++;
        Char? passenger = findPassenger();
        // Ticks 1 to 30 are for boarding on the ground, and from 31 on the ship climbs.
        if (phaseTicks >= ascentTick) climb();
        else if (mode == MODE_DEPARTURE && passenger != null) board(passenger);
        if (isMine && mode == MODE_DEPARTURE) followWithCamera();
        else if (isMine) GameScreen.mainTicker.isEnabled = true;
        if (y <= hiddenY) disappear(passenger);
    }

    private void climb()
    {
        moving = true;
        // The extra tile gets the ship off the ground: at a distance of 0 the step would stay 0
        // for good. With tiles of 24 pixels the first step is 3, and steps grow to 30 at a
        // distance of 240.
        int distance = groundY - y + MapTiles.tileSize;
        y -= Math.Min(distance >> 3, maxClimb);
    }

    /// <summary>The passenger jumps up to the ship, then rides in it.</summary>
    private void board(Char passenger)
    {
        if (passenger.actionStatus != Char.STATUS_DEAD) passenger.actionStatus = Char.STATUS_JUMP;
        passenger.vy = -3;
        showPassenger = passenger.isTeleporting = phaseTicks >= boardingTick;
        // Only other passengers are moved to the ship; the own character keeps its position.
        if (isMine || !showPassenger) return;
        passenger.cx = x;
        passenger.cy = y;
    }

    /// <summary>Takes the passenger off the map; the big ship waits above it before it goes.</summary>
    private void disappear(Char? passenger)
    {
        // The big ship comes here on each tick of its wait, and hoverTicks sees to it that the
        // passenger is removed just once.
        if (mode == MODE_DEPARTURE && hoverTicks == 0) removePassenger(passenger);
        if (isBig)
        {
            // climb goes on lifting the ship during the wait, so it is put back each time. It
            // leaves the list on the 81st tick.
            y = hiddenY;
            hoverTicks++;
            if (hoverTicks <= hoverLength) return;
        }
        ships.removeElement(this);
    }

    private void removePassenger(Char? passenger)
    {
        if (isMine)
        {
            // The own character isn't taken off the map; instead the message queue runs again and
            // the change of map is flagged.
            Controller.queuePaused = false;
            Char.isChangingMap = true;
        }
        else if (passenger != null)
        {
            GameScreen.remove(passenger);
        }
    }

    public void paint(Graphics g)
    {
        if (Char.isLoadingMap || x < GameScreen.cameraX || x > GameScreen.cameraX + GameView.width) return;
        motion.look(x, y, longestStep);
        g.translate(0, motion.shiftY);
        if (isBig) paintBig(g);
        else paintSmall(g);
        g.translate(0, -motion.shiftY);
    }

    private void paintSmall(Graphics g)
    {
        // The head comes first so that the ship's image covers part of it.
        if (showPassenger) paintHead(g);
        paintImage(g, smallImages[kind] ??= GameView.loadImage("/mainImage/myTexture2dmaybay" + (kind + 1) + ".png"), x, y);
    }

    private void paintHead(Graphics g)
    {
        if (PartTemplate.find(headPartId)?.images?[0] is not { } head) return;
        (int aside, int up) = windows[kind];
        SmallImageCache.drawSmallImage(g, head.imageId, dir == 1 ? x + aside : x - aside, y - up,
            Graphics.transformFor(dir), StaticTables.TOP_HCENTER);
    }

    private void paintBig(Graphics g)
    {
        // The standing image shows from the 11th tick on the ground until tick 19 of the ascent
        // phase, so the ship changes its look 11 ticks before it climbs.
        bool isFlying = descending ? phaseTicks < 11 : phaseTicks > 19;
        if (isFlying)
        {
            paintImage(g, bigImageFlying ??= GameView.loadImage("/mainImage/myTexture2dmaybay4a.png"), x, y);
        }
        else
        {
            paintImage(g, bigImageStanding ??= GameView.loadImage("/mainImage/myTexture2dmaybay4b.png"), dir == 1 ? x - 11 : x + 11, y + 2);
        }
    }

    private void paintImage(Graphics g, Image? image, int imageX, int imageY) =>
        g.drawRegion(image, 0, 0, Graphics.getImageWidth(image), Graphics.getImageHeight(image),
            dir == 1 ? Graphics.TRANSFORM_MIRROR : Graphics.TRANSFORM_NONE, imageX, imageY, StaticTables.BOTTOM_HCENTER);

    /// <summary>The hole under the big ship, painted before the characters.</summary>
    public void paintHole(Graphics g)
    {
        if (!isBig || !landed) return;
        holeImage ??= GameView.loadImage("/mainImage/hole.png");
        g.drawImage(holeImage, x, groundY + 20, StaticTables.BOTTOM_HCENTER);
    }
}
