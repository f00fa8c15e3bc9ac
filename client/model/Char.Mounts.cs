/*
 * Calls a mount for a character in the air, moves it in, keeps it under the rider and sends it off
 * after landing. checkMountCall decides when to start and setMount places the mount outside the
 * view; updateMount then takes it through the phases called, ridden and leaving, which are held in
 * three flags, and parks it out of view otherwise. checkMount has to run before painting, since
 * the paint methods choose their pictures by the style fields that it sets. The back and front
 * layers are painted by separate calls that share position, direction and animation counters.
 */
namespace Vorlan;

// The creature that flies in and carries the character while it is in the air.
public partial class Char
{
    /// <summary>From this id on a mount is drawn from frames that the server delivers.</summary>
    public const short PART_ID_LIMIT = 30000;

    public const string mountImagePrefix = "mount_";

    // Values of mountDir: the transforms that turn the pictures, which look left.
    private const int mountLeft = Graphics.TRANSFORM_NONE;
    private const int mountRight = Graphics.TRANSFORM_MIRROR;

    private const int cloudMobTemplate = 50;

    /// <summary>
    /// The sheets are static, so all characters paint from the same pictures, which loadMountImages
    /// fills in.
    /// </summary>
    public static Image? imgMount10;
    public static Image? imgMount11;
    public static Image? imgMount20;
    public static Image? imgMount21;
    public static Image? imgMount22;
    public static Image? imgMount23;
    public static Image? imgMount30;
    public static Image? imgMount31;
    public static Image? imgDragon;
    public static Image? imgDragonWing;

    public bool wearsMount;

    /// <summary>A mount with frames of its own; -1 none.</summary>
    public int mountPartId = -1;

    /// <summary>The second sheet of the rider's race.</summary>
    public bool mountStyleA;

    /// <summary>The dragon.</summary>
    public bool mountStyleB;

    /// <summary>The creature of a monster template.</summary>
    public bool mountStyleC;

    /// <summary>
    /// Stays set during the ride as well, which keeps checkMountCall from calling a second mount.
    /// </summary>
    public bool isMountCalled;
    public bool isMountRiding;
    public bool isMountLeaving;
    public int mountX;
    public int mountY;
    public int mountOffsetX;
    public int mountOffsetY;
    public int mountDir;

    /// <summary>Race of the rider.</summary>
    public int mountKind;

    public int mountSpeed;
    /// <summary>
    /// Rows of the sheet, one entry for each update: the cycle lasts 8 updates and shows every row
    /// for two at a time, in the order 0, 1, 2, 1.
    /// </summary>
    public readonly sbyte[] mountFrames = [0, 0, 1, 1, 2, 2, 1, 1];
    public int mountFrameIndex;
    public int mountTicks;

    /// <summary>Where the character was last near the ground, and how far it has come since.</summary>
    public int mountCheckX;

    /// <summary>
    /// Measured sideways only. Above 99 it is no longer updated and stays so until the landing sets
    /// it to 0.
    /// </summary>
    public int mountCheckDistance;

    private readonly NamedFrames mountPartBack = new(mountImagePrefix, "_0");
    private readonly NamedFrames mountPartFront = new(mountImagePrefix, "_1");

    /// <summary>Finds out which mount is worn; false when none is.</summary>
    public bool checkMount()
    {
        // Reset first, so that nothing remains of a mount worn before.
        mountPartId = -1;
        mountStyleA = mountStyleB = mountStyleC = false;
        foreach (Item? item in bodyItems)
        {
            if (item?.template is not { type: 23 or 24 } template) continue;
            // Templates with a part are moved above the limit, away from the plain ids: part 5
            // becomes 30005, and paintMountPart subtracts the limit again.
            int mountId = template.part < 0 ? template.id : PART_ID_LIMIT + template.part;
            switch (mountId)
            {
                case 349 or 350 or 351:
                    mountStyleA = true;
                    break;
                case 396:
                    mountStyleB = true;
                    break;
                case 532:
                    mountStyleC = true;
                    break;
                case >= PART_ID_LIMIT:
                    mountPartId = mountId;
                    break;
            }
            // The first item of type 23 or 24 decides. An id without a case above still counts as
            // a mount and gets the plain sheet of the race.
            return true;
        }
        return false;
    }

    /// <summary>Calls the mount once the character has gone far enough through the air.</summary>
    public void checkMountCall()
    {
        if (isMe)
        {
            // Worked out anew for the own character only; for others wearsMount is used as it
            // stands.
            wearsMount = checkMount();
            if (MapTiles.isBattleMap()) wearsMount = false;
        }
        if (!wearsMount) return;
        // The start moves along while the character is less than 21 above the ground. Leaving it
        // at x 500, the character passes the test below at 570 or 430.
        if (groundY - cy < 21) mountCheckX = cx;
        if (mountCheckDistance <= 99)
        {
            mountCheckDistance = Math.Abs(mountCheckX - cx);
            if (mountCheckDistance < 70) return;
        }
        // The call needs more than 30 above the ground, while a ride ends at 23 or less. The gap
        // keeps a flight at the limit from calling and dismissing the mount in turn.
        if (groundY - cy > 30 && !isMountCalled && !isMountLeaving)
        {
            setMount(dir, race);
            isMountCalled = true;
        }
    }

    /// <summary>Puts the mount outside the view, behind the rider.</summary>
    public void setMount(int dir, int race)
    {
        mountDir = dir;
        mountKind = race;
        mountSpeed = 30;
        if (dir < 0)
        {
            mountDir = mountLeft;
            mountOffsetX = -19;
            // A rider who looks left is followed from the right edge, one who looks right from the
            // left edge, so the mount catches up from behind.
            mountX = GameScreen.cameraX + GameView.width + 50;
        }
        else if (dir == 1)
        {
            mountDir = mountRight;
            mountOffsetX = -33;
            mountX = GameScreen.cameraX - 100;
        }
        isMountRiding = false;
        isMountLeaving = false;
        mountY = cy;
        mountOffsetY = -17;
        mountFrameIndex = 0;
        mountTicks = 0;
    }

    public void updateMount()
    {
        mountFrameIndex = (mountFrameIndex + 1) % mountFrames.Length;
        // Runs from 0 to 1000 and begins again; it times the frames of paintMountPart.
        mountTicks = mountTicks < 1000 ? mountTicks + 1 : 0;
        // Riding is tested first because the called flag is still set during the ride.
        if (isMountRiding)
        {
            updateRiddenMount();
        }
        else if (isMountCalled)
        {
            updateCalledMount();
        }
        else if (isMountLeaving)
        {
            updateLeavingMount();
        }
        else
        {
            // Out of view on purpose: for other characters isMountShown goes by the position
            // alone.
            mountX = GameScreen.cameraX - 100;
            mountY = GameScreen.cameraY - 100;
        }
    }

    private void updateCalledMount()
    {
        mountY = cy;
        // How far the mount still has to go in its own direction. It is negative once the rider is
        // behind it, and the mount then also counts as arrived.
        int distance = mountDir == mountRight ? cx - mountX : mountX - cx;
        if (distance >= mountSpeed)
        {
            mountX += mountDir == mountRight ? mountSpeed : -mountSpeed;
            return;
        }
        // The rest is less than one step, so the mount snaps to the rider. A rider who has landed
        // meanwhile is left again by the next updateMount.
        isMountRiding = true;
        isMountLeaving = false;
        mountX = cx;
    }

    private void updateLeavingMount()
    {
        const int leavingSpeed = 20;
        if (mountDir == mountRight && mountX < GameScreen.cameraX + GameView.width + 50) mountX += leavingSpeed;
        else if (mountDir == mountLeft && mountX > GameScreen.cameraX - 100) mountX -= leavingSpeed;
        else isMountCalled = isMountRiding = isMountLeaving = false;
    }

    private void updateRiddenMount()
    {
        // The remaining lines still run in this call, so the mount starts to leave from the
        // rider's present place.
        if (groundY - cy <= 23 && !isMountLeaving)
        {
            isMountCalled = false;
            isMountRiding = false;
            isMountLeaving = true;
            mountCheckDistance = 0;
        }
        // Replaces the pose of the movement, so the rider stands on the mount instead of flying.
        frame = standingFrame();
        updateLevelEffects();
        if (dir == 1)
        {
            mountDir = mountRight;
            mountOffsetX = mountStyleB ? -38 : -31;
        }
        else
        {
            mountDir = mountLeft;
            // A sheet 50 wide spans cx - 19 to cx + 31 when looking left and cx - 31 to cx + 19
            // when looking right, so the rider keeps the same place on the mirrored picture.
            mountOffsetX = -19;
        }
        mountOffsetY = getSkillHitFrames() != null ? -15 : -17;
        mountX = cx;
        mountY = cy;
    }

    public void paintMountBack(Graphics g)
    {
        if (!isMountShown()) return;
        if (mountPartId >= PART_ID_LIMIT)
        {
            paintMountPart(g, mountPartBack);
        }
        else if (mountStyleB)
        {
            // The wing belongs to the back layer, the body of the dragon to the front.
            paintMountSheet(g, imgDragonWing, 60, 60);
        }
        else if (!mountStyleC && (isMe || isMountRiding))
        {
            // Race 2 has a sheet only here, race 0 only in paintMountFront, and race 1 has one in
            // both. Other characters' sheets show only during the ride.
            Image? sheet = mountKind switch
            {
                1 => mountStyleA ? imgMount22 : imgMount20,
                2 => mountStyleA ? imgMount31 : imgMount30,
                _ => null,
            };
            paintMountSheet(g, sheet, 50, 40);
        }
    }

    public void paintMountFront(Graphics g)
    {
        if (!isMountShown()) return;
        if (mountPartId >= PART_ID_LIMIT)
        {
            paintMountPart(g, mountPartFront);
        }
        else if (mountStyleB)
        {
            paintMountSheet(g, imgDragon, 60, 60);
        }
        else if (mountStyleC)
        {
            // This creature is painted whole in the front layer; the back layer leaves it out.
            paintCloudMount(g);
        }
        else if (isMe || isMountRiding)
        {
            Image? sheet = mountKind switch
            {
                0 => mountStyleA ? imgMount11 : imgMount10,
                1 => mountStyleA ? imgMount23 : imgMount21,
                _ => null,
            };
            paintMountSheet(g, sheet, 50, 40);
        }
    }

    /// <summary>
    /// Tests the view only from side to side. The own mount also needs one of the phases.
    /// </summary>
    private bool isMountShown() =>
        mountX > GameScreen.cameraX && mountX < GameScreen.cameraX + GameView.width
        && (!isMe || isMountCalled || isMountRiding || isMountLeaving);

    private void paintMountPart(Graphics g, NamedFrames part)
    {
        // Without frames nothing is drawn, and the count above 0 also guards the remainder below.
        // Each frame lasts two ticks: with 4 frames, tick 10 shows frame 1.
        if (part.find(mountPartId - PART_ID_LIMIT) is { frameCount: > 0 } frames)
        {
            frames.drawFrame(mountTicks / 2 % frames.frameCount, mountX, mountY + bodyOffsetY, mountDir, StaticTables.CENTER, g);
        }
    }

    private void paintMountSheet(Graphics g, Image? sheet, int frameWidth, int frameHeight)
    {
        int row = mountFrames[mountFrameIndex];
        // The row picks the strip of the sheet: row 2 at a height of 40 starts at 80.
        g.drawRegion(sheet, 0, frameHeight * row, frameWidth, frameHeight, mountDir,
            mountX + mountOffsetX, mountY + mountOffsetY + bodyOffsetY, 0);
    }

    private void paintCloudMount(Graphics g)
    {
        nextEffectFrame(effectFrameList);
        if (cloudMobTemplate < Mob.templates.Length && Mob.templates[cloudMobTemplate].data is { } data)
        {
            data.paint(g, effectFrame, dir == 1 ? mountX - 8 : mountX + 8, mountY + 35, dir == 1 ? 0 : 1, 2);
        }
        else
        {
            // Nothing is drawn until the data is there; each painting until then comes here again.
            ensureMob50Data();
        }
    }

    /// <summary>Loads the pictures of the mount that a monster template lends, or asks the server for them.</summary>
    public void ensureMob50Data()
    {
        if (cloudMobTemplate < Mob.templates.Length && Mob.templates[cloudMobTemplate].data == null)
        {
            // The Mob serves only to start the loading; the result is looked up in Mob.templates.
            new Mob { templateId = cloudMobTemplate }.loadData();
        }
    }

    private static void loadMountImages()
    {
        imgMount10 = GameView.loadMainImage("thucuoi10");
        imgMount11 = GameView.loadMainImage("thucuoi11");
        imgMount20 = GameView.loadMainImage("thucuoi20");
        imgMount21 = GameView.loadMainImage("thucuoi21");
        imgMount22 = GameView.loadMainImage("thucuoi22");
        imgMount23 = GameView.loadMainImage("thucuoi23");
        imgMount30 = GameView.loadMainImage("thucuoi30");
        imgMount31 = GameView.loadMainImage("thucuoi31");
        imgDragon = GameView.loadMainImage("rong");
        imgDragonWing = GameView.loadMainImage("canhrong");
    }
}
