namespace Vorlan;

/// <summary>
/// The in-game screen: the tile map with everything on it, the camera and the heads-up display.
/// Its state is mostly static, so that message handlers, panel, effects and add-on can reach it.
/// </summary>
public partial class GameScreen : Screen, ChatInputListener
{
    /// <summary>The one game screen, or null until somebody asks for it.</summary>
    public static GameScreen? instance;

    // What stands, walks and lies on the map.

    /// <summary>The other players; the own character is <see cref="Char.myChar"/>.</summary>
    public static readonly ObjectList<Char> chars = new();
    /// <summary>The monsters; the server names them by their index here.</summary>
    public static readonly ObjectList<Mob> mobs = new();
    public static readonly ObjectList<Npc> npcs = new();
    public static readonly ObjectList<ItemMap> mapItems = new();
    public static BeanTree? beanTree;
    /// <summary>A character that the server shows without putting it into <see cref="chars"/>.</summary>
    public static Char? extraChar;
    /// <summary>Countdowns with a text, shown below the own character's timers.</summary>
    public static readonly ObjectList<ItemTimer> timers = new();
    public static readonly ObjectList<FlagImage> flagColors = new();

    // The current quest task: one entry a step.

    public static int[] questTargetNpcs = [];
    public static int[] questTargetMaps = [];

    /// <summary>Notices for the player.</summary>
    public static readonly PlayerInfoTicker mainTicker = new();
    /// <summary>Chat lines of other players.</summary>
    public static readonly PlayerInfoTicker secondTicker = new();

    // The view, in logical pixels; the camera is its top left corner on the map.

    public static int viewWidth;
    public static int viewHeight;
    public static int halfViewWidth;
    public static int halfViewHeight;
    public static int viewHeightTwoThirds;
    public static int viewHeightLess120;
    public static int viewWidthSixth;
    public static int cameraX;
    public static int cameraY;
    public static int cameraTargetX;
    public static int cameraTargetY;
    public static int cameraMaxX;
    public static int cameraMaxY;
    public static int firstTileX;
    public static int firstTileY;
    public static int endTileX;
    public static int endTileY;

    public static bool paintEnabled = true;
    /// <summary>The game data tables in memory are those of the server's versions.</summary>
    public static bool dataLoaded;
    /// <summary>A side screen lies over the map; it also spares the next switch its request.</summary>
    public static bool hudHidden;
    public static bool showSkillBar;
    /// <summary>1 shows the whole display, -1 hides the status panels in the first steps of the tutorial.</summary>
    public static int tutorialHudState;
    /// <summary>Not 0 while the joystick is on.</summary>
    public static int joystickMode;
    public static VirtualJoystick joystick = new();
    /// <summary>Healing beans in the bag.</summary>
    public static int beanCount;

    /// <summary>The own character fights on by itself.</summary>
    public static bool autoFight;
    /// <summary>The server allows the automatic fight.</summary>
    public static bool autoFightEnabled;
    /// <summary>0 off, else the attack on the focus is repeated.</summary>
    public int autoAttack;
    public static int inputUnlockTicks;

    public static bool zoneChangeAsked;
    public static bool clanMessageMark;
    public static sbyte nameIconFlag;
    public static bool hasVciRecord;
    public static bool showServerNotices = true;
    /// <summary>Server clock minus local clock, in milliseconds.</summary>
    public static long serverTimeOffset;
    public static int dragonMapId;
    public static int dragonZoneId;
    /// <summary>Position reports since the last timing sample.</summary>
    public static int moveRequestCount;

    /// <summary>The own character has summoned the dragon: the camera keeps its head in view.</summary>
    public bool specialMode;
    public bool summonActive;
    /// <summary>A white flash is to run and then to show or end the summon.</summary>
    public bool flashPending;

    public readonly Command menuCommand = new("menu", 11000);
    public Command? focusCommand;
    public Command? deathCommand;
    public PromptBar? promptBar;
    /// <summary>The creature of a picture check; while it is there the keys answer it.</summary>
    public Mob? captchaMob;

    private static bool isPanelShown => GameView.panel is { isShow: true };

    /// <summary>A shop page lies over the map, so that the other players need not be drawn.</summary>
    private static bool isShopShown => GameView.panel is { isShow: true } panel && panel.isShop();
}
