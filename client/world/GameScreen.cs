namespace Vorlan;

/// <summary>
/// The in-game screen: the tile map with everything on it, the camera and the heads-up display.
/// Its state is mostly static, so that message handlers, panel, effects and add-on can reach it.
/// </summary>
public partial class GameScreen : Screen, ChatInputListener
{
    /// <summary>The one game screen, or null until somebody asks for it.</summary>
    public static ref GameScreen? instance => ref LoginState.now.gameScreen;

    // What stands, walks and lies on the map.

    /// <summary>The other players; the own character is <see cref="Char.myChar"/>.</summary>
    public static ObjectList<Char> chars => MapState.now.chars;
    /// <summary>The monsters; the server names them by their index here.</summary>
    public static ObjectList<Mob> mobs => MapState.now.mobs;
    public static ObjectList<Npc> npcs => MapState.now.npcs;
    public static ObjectList<ItemMap> mapItems => MapState.now.mapItems;
    public static ref BeanTree? beanTree => ref MapState.now.beanTree;
    /// <summary>Countdowns with a text, shown below the own character's timers.</summary>
    public static ObjectList<ItemTimer> timers => LoginState.now.timers;
    public static ObjectList<FlagImage> flagColors => LoginState.now.flagColors;

    // The current quest task: one entry a step.

    public static ref int[] questTargetNpcs => ref LoginState.now.questTargetNpcs;
    public static ref int[] questTargetMaps => ref LoginState.now.questTargetMaps;

    /// <summary>Notices for the player.</summary>
    public static PlayerInfoTicker mainTicker => LoginState.now.mainTicker;
    /// <summary>Chat lines of other players.</summary>
    public static PlayerInfoTicker secondTicker => LoginState.now.secondTicker;

    public static ref bool paintEnabled => ref LoginState.now.paintEnabled;
    /// <summary>The game data tables in memory are those of the server's versions.</summary>
    public static bool dataLoaded;
    /// <summary>A side screen lies over the map; it also spares the next switch its request.</summary>
    public static ref bool hudHidden => ref LoginState.now.hudHidden;
    public static ref bool showSkillBar => ref LoginState.now.showSkillBar;
    /// <summary>1 shows the whole display, -1 hides the status panels in the first steps of the tutorial.</summary>
    public static ref int tutorialHudState => ref LoginState.now.tutorialHudState;
    /// <summary>Not 0 while the joystick is on.</summary>
    public static int joystickMode;
    public static VirtualJoystick joystick = new();
    /// <summary>Healing beans in the bag.</summary>
    public static ref int beanCount => ref LoginState.now.beanCount;

    /// <summary>The own character fights on by itself.</summary>
    public static ref bool autoFight => ref LoginState.now.autoFight;
    /// <summary>The server allows the automatic fight.</summary>
    public static ref bool autoFightEnabled => ref LoginState.now.autoFightEnabled;
    /// <summary>0 off, else the attack on the focus is repeated.</summary>
    public int autoAttack;
    public static ref int inputUnlockTicks => ref LoginState.now.inputUnlockTicks;

    public static ref bool zoneChangeAsked => ref LoginState.now.zoneChangeAsked;
    public static ref bool clanMessageMark => ref LoginState.now.clanMessageMark;
    public static ref sbyte nameIconFlag => ref LoginState.now.nameIconFlag;
    public static bool showServerNotices = true;
    /// <summary>Server clock minus local clock, in milliseconds.</summary>
    public static ref long serverTimeOffset => ref LoginState.now.serverTimeOffset;
    public static ref int dragonMapId => ref LoginState.now.dragonMapId;
    public static ref int dragonZoneId => ref LoginState.now.dragonZoneId;
    /// <summary>Position reports since the last timing sample.</summary>
    public static ref int moveRequestCount => ref LoginState.now.moveRequestCount;

    /// <summary>The own character has summoned the dragon, whose menu waits for its wish.</summary>
    public bool specialMode;
    /// <summary>A dragon is here: the camera keeps its head in view.</summary>
    public bool summonActive;
    /// <summary>A white flash is to run and then to show or end the summon.</summary>
    public bool flashPending;

    public readonly Command menuCommand = new("menu", ScreenAction.openPanel);
    public Command? focusCommand;
    public PromptBar? promptBar;
    /// <summary>The creature of a picture check; while it is there the keys answer it.</summary>
    public Mob? captchaMob;

    private static bool isPanelShown => GameView.panel is { isShow: true };

    /// <summary>A shop page lies over the map, so that the other players need not be drawn.</summary>
    private static bool isShopShown => GameView.panel is { isShow: true } panel && panel.isShop();
}
