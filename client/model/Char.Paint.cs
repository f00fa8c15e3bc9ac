/*
 * Builds a character's picture and fixes the order of its layers. On the map, paint goes from the
 * things behind the body to those before it and leaves out the body during a skill pose, which
 * paintSkillPose draws instead. Both ways lead through paintBodyPlain to paintCharBody, which
 * looks up the parts, measures the figure and paints bag, hat, parts and eyes around a given
 * point. It also serves the after-image, so its measurements are overwritten by each call. The
 * glow of the eyes is advanced by updateEyes and only read while painting.
 */
namespace Vorlan;

// The body, put together from its parts, and the order of all layers of a character.
public partial class Char
{
    public const string hatBackPrefix = "hat_sau_";
    public const string hatFrontPrefix = "hat_truoc_";
    public const string hatSidePrefix = "ngang_";

    private const int redEyedHead = 934;
    private const int giantHeight = 60;

    /// <summary>Closed eyes, shown at a blink.</summary>
    public static Image? imgBlinkEyes;

    public static Image? imgBlinkEyesRace1;
    public static Image? imgBlinkEyesRace2;
    public static FrameImage? redEyeImage;
    private static bool areImagesLoaded;

    /// <summary>
    /// Looked up anew by paintCharBody from head, body and leg. This is the plain head; the Figure
    /// takes the one chosen by getAnimatedHead, which may differ.
    /// </summary>
    public PartTemplate? headTemplate;
    public PartTemplate? bodyTemplate;
    public PartTemplate? legTemplate;

    /// <summary>The last one painted whose pictures were all there.</summary>
    private Figure? wholeFigure;

    /// <summary>
    /// Grows by 2 in a tick and is divided by 4, so each picture of the bag lasts two ticks.
    /// Movement sets it back to 0.
    /// </summary>
    private int idleFrameIndex;

    /// <summary>The tick that the frame of the thing on the back was chosen for.</summary>
    private int bagTick;

    /// <summary>Frames of the glowing eyes; -1 shows none. Two sequences take turns at random.</summary>
    public int[] redEyeFrames = [-1, -1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, -1, -1];

    /// <summary>
    /// Like the first sequence, both of these begin with -1, so resting at index 0 keeps the eyes
    /// dark. Their lengths differ, so the index must return to 0 whenever they are exchanged.
    /// </summary>
    public readonly int[] redEyeFramesA = [-1, -1, -1, -1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, 1, 1, 0, 0, -1, -1, -1, -1];
    public readonly int[] redEyeFramesB = [-1, -1, -1, -1, 0, 0, 1, 1, 1, 0, 0, 1, 1, 1, 0, 0, 1, 1, 1, -1, -1, -1, -1];
    public int redEyeFrameIndex;

    /// <summary>Time of the next glow, in milliseconds.</summary>
    public long redEyeSwitchTime;

    private readonly NamedFrames hatBack = new(hatBackPrefix, "");
    private readonly NamedFrames hatBackSide = new(hatBackPrefix + hatSidePrefix, "");
    private readonly NamedFrames hatFront = new(hatFrontPrefix, "");
    private readonly NamedFrames hatFrontSide = new(hatFrontPrefix + hatSidePrefix, "");

    /// <summary>The key of <see cref="bag"/> in the table of back accessories.</summary>
    private string bagKey = "";

    /// <summary>
    /// The bag that bagKey was made for; the text is built again only when the bag changes, not in
    /// every frame.
    /// </summary>
    private int bagKeyId = -1;

    /// <summary>
    /// Later calls cover earlier ones, so their order is the layering. Each early return leaves
    /// standing what was painted before it and drops the rest.
    /// </summary>
    public virtual void paint(Graphics g)
    {
        if (appearPending || leavingInShip) return;
        if (isCaptured)
        {
            // The captured character is not painted here, but a camera that follows it must still
            // be led.
            if (cameraFollows) leadCamera();
            return;
        }
        if (!isPaintable()) return;
        loadImagesOnce();
        overheadIcon?.paint(g);
        paintMountBack(g);
        // "&&" binds first: the height counts only on maps of this group, while teleporting stops
        // the painting on any map. Icon and back of the mount are already painted by then.
        if (MapTiles.isMapGroup45() && cy >= MapTiles.pixelHeight - 48 || isTeleporting) return;
        paintTargetLines(g);
        paintPowerAuraBack(g);
        paintAuraBack(g);
        paintEffectsBack(g);
        paintSetEffectBack(g);
        paintTrail(g);
        // Whoever is hidden or between places still shows the lines, auras, back effects and
        // after-image painted so far, but neither name nor body.
        if (actionStatus == STATUS_HIDDEN || isBetweenPlaces) return;
        paintName(g);
        // The game screen paints the poses of skills, over everybody.
        if (!isInSkillPose()) paintBodyPlain(g);
        projectile?.paint(g);
        projectileEffect?.paint(g);
        paintSkillHits(g);
        paintMountFront(g);
        paintEffectsHigh(g);
        paintSetEffectFront(g);
        paintPowerAuraFront(g);
        paintAuraFront(g);
        paintEffectsFront(g);
        paintWaypointArrow(g);
    }

    /// <summary>Moves all that goes along with the body, for one frame.</summary>
    public void shift(int dx, int dy)
    {
        cx += dx;
        cy += dy;
        // The mount has coordinates of its own and would be left behind without this; one that is
        // not being ridden stays where it is.
        if (!isMountRiding) return;
        mountX += dx;
        mountY += dy;
    }

    private static void loadImagesOnce()
    {
        if (areImagesLoaded) return;
        // Set before loading, so the loading is tried only once, even if it throws.
        areImagesLoaded = true;
        imgBlinkEyes = GameView.loadImage("/mainImage/myTexture2dmat-trai-dat.png");
        imgBlinkEyesRace1 = GameView.loadImage("/mainImage/myTexture2dmat-verdan.png");
        imgBlinkEyesRace2 = GameView.loadImage("/mainImage/myTexture2dmat-korvath.png");
        loadMountImages();
    }

    /// <summary>
    /// Without hit frames the length is null, the comparison is false and the character counts as
    /// being in no skill pose.
    /// </summary>
    private bool isInSkillPose() => skillFrame < getSkillHitFrames()?.Length;

    /// <summary>The after-image of a jump to a far point flickers between two poses.</summary>
    private void paintTrail(Graphics g)
    {
        if (trailTicks <= 0) return;
        // With more than 5 ticks left the two poses alternate; in the last 5 the second is left
        // out, so the image blinks before it goes. paintCharBody sets headTopY for the trail here,
        // and the real body painted later sets it again.
        if (everyTicks(2)) paintCharBody(g, trailX, trailY, dir, frameLeap, true);
        else if (trailTicks > 5) paintCharBody(g, trailX, trailY, dir, frameRise, true);
    }

    /// <summary>The body in its present pose, or what shows of somebody invisible.</summary>
    public void paintBodyPlain(Graphics g)
    {
        // A failure in one figure is logged and ends here, so the layers and characters painted
        // after it still appear.
        try
        {
            if (!isInvisible)
            {
                paintCharBody(g, cx, cy + bodyOffsetY, dir, frame, true);
                skillEffect33?.paintAt(g, motion.shiftX, motion.shiftY);
                paintFlagIcon(g);
            }
            else if (isMe)
            {
                // The second picture shows for one tick in 50. Other players see nothing of an
                // invisible character at this place.
                int marker = GameView.gameTick % 50 == 48 ? 1196 : 1195;
                SmallImageCache.drawSmallImage(g, marker, cx, cy - 18, 0, StaticTables.CENTER);
            }
            if (isHidden) SmallImageCache.drawSmallImage(g, 290, cx, cy, 0, StaticTables.BOTTOM_HCENTER);
        }
        catch (Exception e)
        {
            DebugLog.failure("Loi paint char without skill: ", e);
        }
    }

    /// <summary>The pose of a running skill with its effects.</summary>
    public void paintSkillPose(Graphics g)
    {
        levelEffectTicks = 0;
        if (getSkillHitFrames() is not { } frames || skillFrame >= frames.Length) return;
        SkillAnimationFrame skill = frames[skillFrame];
        // paintBodyPlain reads the pose from frame, so it must be set first. The value also stays
        // in the field after painting.
        frame = skill.charFrame;
        paintBodyPlain(g);
        paintSkillEffect(g, skillEffect1, skillPartIndex1, ref skillEffX1, ref skillEffY1, skill.effect1Dx, skill.effect1Dy);
        paintSkillEffect(g, skillEffect2, skillPartIndex2, ref skillEffX2, ref skillEffY2, skill.effect2Dx, skill.effect2Dy);
        paintSkillEffect(g, skillEffect3, skillPartIndex3, ref skillEffX3, ref skillEffY3, skill.effect3Dx, skill.effect3Dy);
    }

    /// <summary>An effect stays where its first frame puts it.</summary>
    private void paintSkillEffect(Graphics g, EffectFrames? effect, int partIndex, ref int x, ref int y, int frameX, int frameY)
    {
        if (effect == null || partIndex >= effect.pieces.Length) return;
        // 0 stands for "not placed yet". The offset is written back through the ref and kept for
        // the following frames, so it must be 0 again when a new skill is to place its effect. An
        // offset that is itself 0 is taken anew from each frame.
        if (x == 0) x = frameX;
        if (y == 0) y = frameY;
        EffectPiece piece = effect.pieces[partIndex];
        int transform = Graphics.transformFor(dir);
        // Facing the other way mirrors both offsets: with cx 100, x 20 and dx 5 the piece lies at
        // 125 for dir 1, otherwise at 75.
        int pieceX = dir == 1 ? cx + x + piece.dx : cx - x - piece.dx;
        SmallImageCache.drawSmallImage(g, piece.imageId, pieceX, cy + y + piece.dy, transform, StaticTables.CENTER);
    }

    /// <summary>
    /// A figure with its feet at a point; lists and dialogs show characters with it, too. While pictures of a new pose or
    /// of new clothes are on their way, the last whole figure stays.
    /// </summary>
    public void paintCharBody(Graphics g, int x, int y, int dir, int frame, bool withBag)
    {
        if (frame < 0 || frame >= FRAME_TABLE.Length) return;
        headTemplate = PartTemplate.find(head);
        legTemplate = PartTemplate.find(leg);
        bodyTemplate = PartTemplate.find(body);
        // Needs the headTemplate found just above, and runs even if the new figure is not ready,
        // so the height may already belong to the new head while the old figure is still shown.
        measureFigure(y, FRAME_TABLE[frame][PART_HEAD]);
        Figure wanted = new(PartTemplate.find(getAnimatedHead(head)), legTemplate, bodyTemplate, frame);
        if (wanted.isReady()) wholeFigure = wanted;
        // Until a first figure has been complete there is nothing to fall back on, and nothing is
        // painted.
        if (wholeFigure is not { } figure) return;

        if (bag >= 0 && actionStatus != STATUS_DEAD)
        {
            // The record is asked for even when withBag is false, so the pictures may arrive
            // before they are needed. The bag is painted first and therefore lies behind the body.
            BagRecord record = findBagRecord() ?? requestBagRecord();
            if (withBag && record.frames is { Length: > 0 } frames) paintBag(g, frames, x, y, dir, true);
        }
        // The pose comes from the figure, not from the frame asked for: an older figure must keep
        // the offsets that its pictures belong to.
        int[][] pose = FRAME_TABLE[figure.pose];
        // Top of the body picture, which hats and the soul hang from. With y 300, dy -3 and a pose
        // offset of 10 it is 287; a missing picture counts as dy 0.
        int bodyY = y + (figure.body?.findImage(pose[PART_BODY])?.dy ?? 0) - pose[PART_BODY][2];
        if (actionStatus == STATUS_DEAD)
        {
            paintDead(g, x, y, dir, figure, bodyY);
        }
        else
        {
            paintHatBack(g, x, bodyY, dir, figure.pose);
            figure.paint(g, x, y, dir);
        }
        paintRedEye(g, x, y, dir, pose[PART_HEAD]);
        paintBlink(g, x, y, dir, figure.pose);
    }

    /// <summary>Of the dead only the head is left, in a small light.</summary>
    private void paintDead(Graphics g, int x, int y, int dir, Figure figure, int bodyY)
    {
        const int soulImage = 834;
        const int haloImage = 79;
        int[] headPose = FRAME_TABLE[figure.pose][PART_HEAD];
        if (!everyTicks(4)) g.drawImage(ItemMap.flareImage, x, y - height - 11, StaticTables.CENTER);
        // "and" binds tighter than "or": heads 89, 457 and 460 to 466 get the picture 15 pixels
        // lower.
        int soulDrop = head is 89 or 457 or >= 460 and <= 466 ? 15 : 0;
        int transform = Graphics.transformFor(dir);
        SmallImageCache.drawSmallImage(g, soulImage, x, bodyY + soulDrop - 2, transform, StaticTables.TOP_HCENTER);
        SmallImageCache.drawSmallImage(g, haloImage, x, y - height - 8, 0, StaticTables.BOTTOM_HCENTER);
        headTemplate?.paint(g, headPose, x, y, dir);
        // The back of the hat goes over the plain head but under the figure's own head, and the
        // front of the hat over both.
        paintHatBack(g, x, bodyY, dir, figure.pose);
        figure.head?.paint(g, headPose, x, y, dir);
        paintHatFront(g, x, bodyY, dir, figure.pose);
    }

    /// <summary>Height of the figure, for what is shown above it, and the top of its head in this pose.</summary>
    private void measureFigure(int y, int[] headPose)
    {
        int[] standing = FRAME_TABLE[0][PART_HEAD];
        // Measured in the standing pose, so the height does not jump with every movement. A pose
        // offset of 40 with dy -8 gives 42; without a head picture the last height stays.
        if (transformKind == 1 || isFusing) height = giantHeight;
        else if (headTemplate?.findImage(standing) is { } head) height = standing[2] + head.dy + 10;

        if (headTemplate?.findImage(headPose) is not { } image) return;
        // Tall head pictures count 5 pixels less, so that what is shown above them sits closer: dy
        // -25 becomes -20, while -21 stays as it is.
        int lift = Math.Abs(image.dy) <= 21 ? image.dy : image.dy - Math.Sign(image.dy) * 5;
        headTopY = y + lift - headPose[2];
    }

    /// <summary>Standing players blink once in 30 ticks, each at its own time.</summary>
    private void paintBlink(Graphics g, int x, int y, int dir, int frame)
    {
        bool mayBlink = actionStatus == STATUS_STAND && charId > 0 && frame != frameHurt && bag < 0
            && !isChargingSkill() && !isCastingSpecial && skillPaint == null;
        // Adding charId spreads the blinks: number 7 blinks at ticks 23 and 53. Somebody paralysed
        // keeps the eyes closed all the time, as long as the other conditions hold.
        if (!mayBlink || !isParalysed && (charId + GameView.gameTick) % 30 != 0) return;
        Image? eyes = race switch { 1 => imgBlinkEyesRace1, 2 => imgBlinkEyesRace2, _ => imgBlinkEyes };
        if (eyes == null) return;
        int transform = Graphics.transformFor(dir);
        int left = dir == 1 ? x - 2 : x + 2 - eyes.getWidth();
        // The frame number is used as pixels, so the lids rise by one from frame 0 to frame 1. For
        // race 1 they sit one pixel higher still.
        int top = y - frame - (race == 1 ? 23 : 22);
        g.drawRegion(eyes, 0, 0, eyes.getWidth(), eyes.getHeight(), transform, left, top, 0);
    }

    private BagRecord? findBagRecord()
    {
        if (bag != bagKeyId)
        {
            bagKeyId = bag;
            bagKey = bag.ToString();
        }
        return BagRecord.byKey.get(bagKey);
    }

    /// <summary>An empty record keeps its place until the server has sent the pictures.</summary>
    private BagRecord requestBagRecord()
    {
        BagRecord record = new() { id = bag };
        // Stored before the answer comes, so the next frame finds it and does not send another
        // request. bagKey must already fit the bag, which findBagRecord sees to.
        BagRecord.byKey.put(bagKey, record);
        RequestService.getInstance().requestBagImage(bag);
        return record;
    }

    /// <summary>What the character wears on its back; it moves with the body.</summary>
    public void paintBag(Graphics g, short[] frames, int x, int y, int dir, bool animate)
    {
        // Without pictures chooseBagFrame would divide by zero.
        if (frames.Length == 0) return;
        (int offsetX, int offsetY) = findBagOffset();
        SmallImageCache.drawSmallImage(g, frames[chooseBagFrame(frames, animate)],
            dir == 1 ? x - offsetX : x + offsetX, y - offsetY,
            Graphics.transformFor(dir), StaticTables.CENTER);
    }

    private (int x, int y) findBagOffset()
    {
        // The skill pose goes before an injury, and both before the status. The first number is
        // the distance behind the body, so -1 lies slightly in front; the second is the height
        // above the feet.
        if (isInSkillPose()) return (-1, 17);
        if (hurtTicks >= 1) return (5, 18);
        return actionStatus switch
        {
            STATUS_STAND => (8, standingFrame() == 0 ? 17 : 18),
            STATUS_RUN => (7, frame < 4 ? 17 : 18),
            STATUS_JUMP or STATUS_9 => (5, 20),
            STATUS_FALL => (5, frame == frameFly ? 16 : 20),
            STATUS_LANDED => (8, 17),
            STATUS_FLY => frame == frameFly ? (0, 23) : (5, 22),
            _ => (5, 18),
        };
    }

    private int chooseBagFrame(short[] frames, bool animate)
    {
        // A character can be painted several times in one tick, for instance with its after-image;
        // the counter must advance only once.
        if (bagTick != GameView.gameTick)
        {
            bagTick = GameView.gameTick;
            idleFrameIndex = idleFrameIndex >= 10000 ? 0 : idleFrameIndex + 2;
        }
        // With 3 pictures a counter of 10 gives 2, and 12 gives 3 % 3 = 0.
        int index = idleFrameIndex / 4 % frames.Length;
        if (!animate)
        {
            // At rest a third picture, if its id is not negative, takes turns with the second: six
            // ticks of ten against four.
            return frames.Length switch
            {
                3 => frames[2] >= 0 && GameView.gameTick % 10 < 6 ? 2 : 1,
                2 => 1,
                _ => index,
            };
        }
        // On the move only the first two pictures alternate. A cycle that is already past them
        // runs to its end first, and the counter then starts again at 0.
        if (frames.Length > 1 && index <= 1 && !isStandingStill())
        {
            idleFrameIndex = 0;
            return GameView.gameTick % 10 > 5 ? 1 : 0;
        }
        return index;
    }

    private void paintHatBack(Graphics g, int x, int bodyY, int dir, int frame) =>
        paintHat(g, isLeaningFrame(frame) ? hatBackSide : hatBack, x, bodyY, dir, frame);

    private void paintHatFront(Graphics g, int x, int bodyY, int dir, int frame) =>
        paintHat(g, isLeaningFrame(frame) ? hatFrontSide : hatFront, x, bodyY, dir, frame);

    private void paintHat(Graphics g, NamedFrames hat, int x, int bodyY, int dir, int frame)
    {
        // The offsets have a table of their own, so the frame is checked against its length. A
        // hatId of -1 means no hat.
        if (hatId == -1 || frame < 0 || frame >= HAT_OFFSETS.Length) return;
        // Pictures not found or without frames end it here; a count of 0 would break the remainder
        // below.
        if (hat.find(hatId) is not { frameCount: > 0 } frames) return;
        int[] offset = HAT_OFFSETS[frame];
        int transform = Graphics.transformFor(dir);
        // dir serves as a factor to mirror the offset, so it has to be 1 or -1. Each picture lasts
        // four ticks.
        frames.drawFrame(GameView.gameTick / 4 % frames.frameCount, x + offset[0] * dir, bodyY + offset[1],
            transform, StaticTables.BOTTOM_HCENTER, g);
    }

    /// <summary>One head has eyes that glow while it rests.</summary>
    private void paintRedEye(Graphics g, int x, int y, int dir, int[] headPose)
    {
        if (head != redEyedHead || !isStandingStill()) return;
        redEyeImage ??= new FrameImage(GameView.loadImage("/redeye.png"), 14, 10);
        int eyeFrame = redEyeFrames[redEyeFrameIndex];
        if (eyeFrame == -1 || headTemplate?.findImage(headPose) is not { } image) return;
        int eyeY = y + image.dy - headPose[2] + 15;
        int offsetX = headPose[1] + image.dx + 8;
        // Mirrored, the picture hangs by its right corner, so the eyes keep the same distance from
        // x on either side.
        if (dir == 1) redEyeImage.drawFrame(eyeFrame, x + offsetX, eyeY, Graphics.TRANSFORM_NONE, 0, g);
        else redEyeImage.drawFrame(eyeFrame, x - offsetX, eyeY, Graphics.TRANSFORM_MIRROR, StaticTables.TOP_RIGHT, g);
    }

    public void updateEyes()
    {
        if (head != redEyedHead) return;
        // During the pause the index rests at 0, where the sequences hold -1.
        if (GameView.timeNow <= redEyeSwitchTime)
        {
            redEyeFrameIndex = 0;
            return;
        }
        // Each call moves one step on, so the speed of the glow follows from how often this is
        // called. After the last step come a pause of about 2 to 3.5 seconds and a new draw
        // between the two sequences.
        redEyeFrameIndex++;
        if (redEyeFrameIndex < redEyeFrames.Length) return;
        redEyeFrameIndex = 0;
        redEyeSwitchTime = GameView.timeNow + Util.randomRange(2000, 3500);
        redEyeFrames = Util.random(2) == 0 ? redEyeFramesA : redEyeFramesB;
    }

    /// <summary>The flag of a team hops over the head.</summary>
    public void paintFlagIcon(Graphics g)
    {
        if (teamFlag is 0 or -1) return;
        // The flag rests for 11 ticks of 20; in the other 9 the remainder of 4, halved, moves it
        // between 0 and 1 pixel.
        int bob = GameView.gameTick % 20 < 11 ? 0 : GameView.gameTick % 4 / 2;
        int x = dir == 1 ? cx - 10 : cx;
        int transform = dir == 1 ? Graphics.TRANSFORM_MIRROR : Graphics.TRANSFORM_NONE;
        SmallImageCache.drawSmallImage(g, flagImageId, x, cy - height - 30 + bob, transform, 0);
    }

    /// <summary>The shadow on the ground.</summary>
    public void paintShadow(Graphics g)
    {
        const int headWithoutShadow = 377;
        const int legWithoutShadow = 471;
        if (isCaptured || isTeleporting || leavingInShip || isRisingFromBottom) return;
        if (head == headWithoutShadow || leg == legWithoutShadow) return;
        // The ground position is used instead of cx and cy, so the shadow stays below somebody who
        // jumps or flies.
        GroundShadow.paint(g, MapTiles.shadowImage, GroundShadow.follow(motion, groundX, groundY), groundY, groundY, GroundShadow.isCutHere);
    }

    /// <summary>The head alone, standing on a point.</summary>
    public void paintHeadAt(Graphics g, int x, int y, int transform)
    {
        int[] standing = FRAME_TABLE[0][PART_HEAD];
        // Uses the plain head in the standing pose; until its picture is there, nothing is
        // painted.
        if (PartTemplate.find(head)?.findImage(standing) is not { } image) return;
        int headX = x + standing[1] + image.dx - 3;
        SmallImageCache.drawSmallImage(g, image.imageId, headX, y + 3, transform, StaticTables.BOTTOM_LEFT);
    }

    /// <summary>The head alone, left of a point.</summary>
    public void paintHeadIcon(Graphics g, int x, int y)
    {
        if (PartTemplate.find(head)?.findImage(FRAME_TABLE[0][PART_HEAD]) is not { } image) return;
        // The anchor alone places the picture, with its right edge at x and its middle at y; the
        // offsets of pose and picture are left out.
        SmallImageCache.drawSmallImage(g, image.imageId, x, y, Graphics.TRANSFORM_NONE, Graphics.RIGHT | Graphics.VCENTER);
    }
}
