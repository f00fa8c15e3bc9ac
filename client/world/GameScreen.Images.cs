/*
 * Holds the shared pictures of the display as static fields and fills them, along with other start
 * values. loadImages has to run before anything is painted, as the pictures are null until then;
 * it calls loadTouchImages only with touch, so that group stays null elsewhere. It also reads the
 * stored data versions through loadVersion and sets up the joystick. prepareHud follows for a map
 * and sets the bar widths, while drawBar is a helper that builds a bar from pictures passed to it.
 */
namespace Vorlan;

/// <summary>The pictures of the heads-up display, and the set-up that runs before the first map.</summary>
public partial class GameScreen
{
    /// <summary>Setting that names the mark at the top centre.</summary>
    private const string logoSetting = "topLogo";
    /// <summary>
    /// Used when loadString returns null for the setting; any other stored value is taken as the
    /// path.
    /// </summary>
    private const string defaultLogo = "/mainImage/logo-top.png";
    /// <summary>
    /// drawBar sets its pieces this far apart and clips them to the height below, so both must fit
    /// the pictures passed in: narrower pieces would leave gaps, and taller ones would be cut.
    /// </summary>
    private const int barPieceWidth = 15;
    private const int barPieceHeight = 13;

    // Battlefield.

    public static FrameImage? battlefieldPieces;
    public static FrameImage? battlefieldCentre;
    public static Image? imgVersus;
    public static Image? imgLifePip;
    public static Image? imgSmallBars;
    public static Image? imgSmallPanel;

    // Status panel.

    public static Image? imgPanel;
    public static Image? imgSpPanel;
    public static Image? imgHp;
    public static Image? imgHpLost;
    public static Image? imgSp;
    /// <summary>
    /// Comes from the picture "MP", and imgBarEmpty from "mpLost", though the names here don't say
    /// so.
    /// </summary>
    public static Image? imgBarFull;
    public static Image? imgBarEmpty;

    // Buttons.

    public static Image? imgButton;
    public static Image? imgButtonFocus;
    public static Image? imgButtonSmall;
    public static Image? imgButtonSmallFocus;
    public static Image? imgSkillSlot;
    public static Image? imgSkillSlotCurrent;
    public static Image? menuButtonImage;
    public static Image? imgFocusButton;
    /// <summary>
    /// Loaded only with touch, unlike imgFocusButton, which is loaded everywhere.
    /// </summary>
    public static Image? imgFocusButtonPressed;
    /// <summary>
    /// The PC pair is loaded on all platforms, the pair below only with touch; paintChatButton
    /// chooses between them by Main.isPC.
    /// </summary>
    public static Image? imgPcChat;
    public static Image? imgPcChatPressed;
    public static Image? imgChat;
    public static Image? imgChatPressed;
    /// <summary>
    /// The four bean pictures exist only with touch. Without it, paintBeanButton takes the slot
    /// layout, which uses imgSkillSlot and a small icon instead.
    /// </summary>
    public static Image? imgBean;
    public static Image? imgBeanPressed;
    public static Image? imgTouchBean;
    public static Image? imgTouchBeanPressed;
    /// <summary>
    /// Null without touch, as are the joystick pictures; a layout that shows these buttons needs
    /// loadTouchImages first.
    /// </summary>
    public static Image? imgFireButton;
    public static Image? imgFireButtonPressed;
    public static Image? joystickBaseImage;
    public static Image? joystickKnobImage;
    /// <summary>
    /// Loaded even without touch, because loadImages measures captchaKeyWidth from it.
    /// </summary>
    public static Image? imgNut;
    public static Image? imgNutFocus;

    // Marks and bars of other screens.

    public static Image? imgHpRed;
    public static Image? imgHpOrange;
    public static Image? imgHpBarBg;
    public static Image? imgHpGreen;
    public static Image? imgLogo;
    public static Image? questArrowImage;
    public static Image? overlayImage;
    public static Image? imgServerState;
    public static Image? imgLoadFillLeft;
    public static Image? imgLoadFillMiddle;
    public static Image? imgLoadFillRight;
    public static Image? imgLoadBackLeft;
    public static Image? imgLoadBackMiddle;
    public static Image? imgLoadBackRight;

    /// <summary>Loads the pictures and the versions of the stored game data; runs once at the start.</summary>
    public static void loadImages()
    {
        battlefieldPieces = new FrameImage(GameView.loadImage("/mainImage/i_pve_bar_0.png"), 6, 15);
        battlefieldCentre = new FrameImage(GameView.loadImage("/mainImage/i_pve_bar_1.png"), 38, 21);
        imgVersus = GameView.loadImage("/mainImage/i_vs.png");
        imgLifePip = GameView.loadImage("/mainImage/i_charlife.png");
        imgSmallBars = GameView.loadImage("/mainImage/i_hp.png");
        imgSmallPanel = GameView.loadImage("/mainImage/i_khung.png");
        imgButton = GameView.loadMainImage("btnl");
        imgButtonFocus = GameView.loadMainImage("btnlf");
        imgButtonSmall = GameView.loadMainImage("btnl2");
        imgButtonSmallFocus = GameView.loadMainImage("btnlf2");
        imgPanel = GameView.loadMainImage("panel");
        imgSpPanel = GameView.loadImage("/mainImage/panel2.png");
        imgHp = GameView.loadMainImage("HP");
        imgSp = GameView.loadImage("/mainImage/SP.png");
        imgHpLost = GameView.loadMainImage("hpLost");
        imgBarEmpty = GameView.loadMainImage("mpLost");
        imgBarFull = GameView.loadMainImage("MP");
        imgSkillSlot = GameView.loadMainImage("skill");
        imgSkillSlotCurrent = GameView.loadMainImage("skill2");
        menuButtonImage = GameView.loadMainImage("menu");
        imgFocusButton = GameView.loadMainImage("focus");
        imgHpRed = GameView.loadImage("/mainImage/tm-do.png");
        imgHpOrange = GameView.loadImage("/mainImage/tm-vang.png");
        imgHpBarBg = GameView.loadImage("/mainImage/tm-xam.png");
        imgHpGreen = GameView.loadImage("/mainImage/tm-xanh.png");
        imgLogo = GameView.loadImage(LocalStore.loadString(logoSetting) ?? defaultLogo);
        imgPcChat = GameView.loadImage("/pc/chat.png");
        imgPcChatPressed = GameView.loadImage("/pc/chat2.png");
        // Depends on GameView.isTouch, which must therefore have its final value before the
        // pictures are loaded.
        if (GameView.isTouch) loadTouchImages();
        imgNut = GameView.loadMainImage("nut");
        imgNutFocus = GameView.loadMainImage("nutF");
        // Has to follow the loading of imgNut, whose width it takes.
        captchaKeyWidth = Graphics.getImageWidth(imgNut);
        questArrowImage = GameView.loadMainImage("arrow3");
        overlayImage = GameView.loadImage("/bg/trans.png");
        imgServerState = GameView.loadMainImage("stat");
        imgLoadFillLeft = GameView.loadMainImage("lineColor20");
        imgLoadFillMiddle = GameView.loadMainImage("lineColor21");
        imgLoadFillRight = GameView.loadMainImage("lineColor22");
        imgLoadBackLeft = GameView.loadMainImage("lineColor00");
        imgLoadBackMiddle = GameView.loadMainImage("lineColor01");
        imgLoadBackRight = GameView.loadMainImage("lineColor02");

        // Every entry starts at -1 instead of 0, the default of an array.
        Array.Fill(flyTravel, -1);
        // The current value is passed as the fallback, so a version without a stored record stays
        // as it is.
        dataVersion = loadVersion("VLdataVersion", dataVersion);
        mapVersion = loadVersion("VLmapVersion", mapVersion);
        skillVersion = loadVersion("VLskillVersion", skillVersion);
        itemVersion = loadVersion("VLitemVersion", itemVersion);
        MobCaptchaPanel.loadImages();
        // A PC starts without the joystick and its buttons, other platforms with layout 1, which
        // paintBeanButton also looks at.
        joystickMode = Main.isPC ? 0 : 1;
        joystick = new VirtualJoystick();
    }

    private static void loadTouchImages()
    {
        imgChat = GameView.loadMainImage("chat");
        imgChatPressed = GameView.loadMainImage("chat2");
        imgFocusButtonPressed = GameView.loadMainImage("focus2");
        imgBean = GameView.loadMainImage("Pea0");
        imgBeanPressed = GameView.loadMainImage("Pea1");
        joystickBaseImage = GameView.loadMainImage("analog1");
        joystickKnobImage = GameView.loadMainImage("analog2");
        imgTouchBean = GameView.loadMainImage("Pea2");
        imgTouchBeanPressed = GameView.loadMainImage("Pea3");
        imgFireButton = GameView.loadMainImage("firebtn0");
        imgFireButtonPressed = GameView.loadMainImage("firebtn1");
    }

    /// <summary>
    /// Only the first byte of the record counts, so a version lies between -128 and 127. A missing
    /// or empty record gives the fallback.
    /// </summary>
    private static sbyte loadVersion(string record, sbyte fallback) =>
        LocalStore.loadRecord(record) is { Length: > 0 } bytes ? bytes[0] : fallback;

    /// <summary>Prepares the display for a map.</summary>
    public static void prepareHud()
    {
        Util.init();
        setHudConstants();
    }

    /// <summary>
    /// Sets fixed values and reads nothing, so it may be called again for each map.
    /// </summary>
    public static void setHudConstants()
    {
        hudTextWidth = 84;
        hpBarWidth = 66;
        mpBarWidth = 59;
        spBarWidth = 61;
    }

    public static void loadWaterImages() => MapTiles.loadWaterImages();

    /// <summary>Draws a bar of three pieces, filled up to a width.</summary>
    public static void drawBar(Image? left, Image? middle, Image? right, int x, int y, int width, int fillWidth, Graphics g)
    {
        // The fill comes from the clip alone: the whole bar is drawn each time, and what lies
        // beyond fillWidth is cut off. At 0 nothing shows.
        g.setClip(x, y, fillWidth, barPieceHeight);
        // Sets the middle pieces that fit in whole steps. For a width of 80 that is 80 / 15 - 2 =
        // 3 pieces, at 15, 30 and 45, which reach to 60.
        for (int piece = 1; piece <= width / barPieceWidth - 2; piece++) g.drawImage(middle, x + piece * barPieceWidth, y, 0);
        g.drawImage(left, x, y, 0);
        // Closes the gap that a width not divisible by 15 leaves. At 80 this piece covers 50 to
        // 65, where the right end begins; at 75 it falls on the last piece of the loop. From a
        // width of 45 on, it leaves the left end uncovered.
        g.drawImage(middle, x + width - 2 * barPieceWidth, y, 0);
        g.drawImage(right, x + width - barPieceWidth, y, 0);
        // Sets the clip to the camera's view in map coordinates and doesn't bring back the
        // caller's own, so a caller that paints in screen pixels must set its clip again.
        g.setClip(cameraX, cameraY, viewWidth, viewHeight);
    }
}
